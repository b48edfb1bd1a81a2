/*
 * Decorates widgets with small, mostly looping animations: shines, flares, glows, frames, blinking
 * and swaying. Most components start their tweens when enabled or told to, and cancel them when
 * disabled or told to stop. Since many loops have no end of their own, that cancelling is what
 * ends them. Starting values are set again before many of the loops, because a cancelled tween can
 * leave its object partway. Apart from the blinking, which is a routine, the motions run on
 * unscaled time.
 */
#include "game/ui/effects/WidgetEffects.h"

FIELDS(UIShineFx::MinMax, min, max)
FIELDS(UIShineFx, _lifeTime, _size, _delay)
FIELDS(UIFlareFx, _horizontal, _radial)
FIELDS(UIExoticFx, _highlight, _highlight2)
FIELDS(UIInnerGlowFx, _sides, _pulseSpeed)
FIELDS(UIGlowUtil, _shineOverlay, _borderShine, _speed)
FIELDS(UIElementGoldOutline, OutlineLeft, OutlineRight, OutlineTop, OutlineBottom)
FIELDS(SelectableFrameAnimator, SideHolder)
FIELDS(BlinkingImage, image)
OPERATIONS(BlinkingImage, StartBlink)
FIELDS(UIImageFlicker)
FIELDS(UICanvasGroupAlphaLoop, startValue, endValue, loopTime)
FIELDS(UILoopPosition, MoveVector)
FIELDS(ScaleTweenAction, BASE(BaseBehaviour), _onEnable, _tweenType, _delay, _time, _vector)

using engine::Ease;

static float Among(float low, float high) { return Random::Shared().Range(low, high); }
// Swings for ever, so whoever starts one has to cancel it.
static Tween Pulse(const Tween& tween) { return tween.Easing(Ease::SineInOut).Unscaled().ThereAndBack(-1); }

// ---- Lights --------------------------------------------------------------------------------------------------------

void UIShineFx::SetIsActive(bool active) {
    // exchange hands back the old state, so repeating the same state neither restarts nor cancels
    // anything.
    if (std::exchange(_isActive, active) == active) return;
    for (Ptr<SceneObject> child : Object()->Children()) active ? Shine(child, true) : Tweens::Cancel(child);
}
// One round for one child; on completion it calls itself with fresh random values, so the loop has
// no fixed pattern.
void UIShineFx::Shine(Ptr<SceneObject> child, bool first) {
    auto group = child->Need<CanvasGroup>();
    child->SetLocalScale(0);
    child->SetLocalRotation({});
    group->SetAlpha(0);
    float life = Among(_lifeTime.min, _lifeTime.max), size = Among(_size.min, _size.max);
    // The first round may start at once, later ones wait at least the minimum: a _delay of 1 to 3
    // gives 0 to 3 first, then 1 to 3.
    float delay = Among(first ? 0 : _delay.min, _delay.max);
    child->Rect()->SetSizeDelta({size, size});
    Tweens::Scale(child, 1, life)
        .Delay(delay)
        .Easing(Ease::SineInOut)
        .Unscaled()
        .ThereAndBack()
        .Owner(this)
        .OnStart([this, child] {  // laid out by now
            // Half the size, to spread both ways from the anchor: an area of 200 by 100 gives x
            // from -100 to 100 and y from -50 to 50.
            Vector2 room = Object()->Rect()->Size() / 2;
            child->Rect()->SetAnchoredPosition({Among(-room.x, room.x), Among(-room.y, room.y)});
        })
        .OnComplete([this, child] { Shine(child, false); });
    // Lasts 2 * life to span both growing and shrinking. A life of 0.5 turns 180 degrees in one
    // second.
    Tweens::Turn(child, Vector3::Forward, life * 360, 2 * life).Delay(delay).Easing(Ease::SineInOut).Unscaled();
    Tweens::Alpha(group, 1, life).Delay(delay).Unscaled().ThereAndBack();
}

static void Flash(Ptr<CanvasGroup> part, float delay, Ease ease, float fadeTime) {
    Tweens::Cancel(part->Object());
    Tweens::Alpha(part, 1, 0.25f).Delay(delay).Unscaled();
    Tweens::Scale(part->Object(), 1, 0.25f).Delay(delay).Easing(ease).Unscaled();
    // Starts as the rise ends, so the two alpha tweens follow each other instead of competing.
    Tweens::Alpha(part, 0, fadeTime).Delay(delay + 0.25f).Unscaled();
}
void UIFlareFx::Run(const Color& color, float delay) {
    Object()->SetActive(true);
    for (auto& part : {_horizontal, _radial}) {
        // Hidden and small already before the delay, so nothing of an earlier flash shows while
        // waiting.
        part->SetAlpha(0);
        part->Object()->SetLocalScale(0.25f);
        part->Get<Image>()->SetColor(color);
    }
    // Counted from the end of the delay, the radial part peaks at 0.25 seconds and is gone at
    // 0.75; the horizontal one peaks at 0.35 and is gone at 0.6.
    auto flash = [this] {
        Flash(_horizontal, 0.1f, Ease::BackOut, 0.25f);
        Flash(_radial, 0, Ease::SineOut, 0.5f);
    };
    Tweens::After(delay, this, flash, true);
}

void UIExoticFx::OnEnabled() {
    float delay = Among(0, 0.5f);
    for (auto& highlight : {_highlight, _highlight2}) {
        highlight->SetLocalScale(1);
        Pulse(Tweens::Scale(highlight, 2, 1.5f).Delay(delay));
        // Half of one 1.5 second stroke, so the second highlight is midway when the first turns
        // round.
        delay += 0.75f;
    }
}
void UIExoticFx::OnDisabled() {
    for (auto& highlight : {_highlight, _highlight2}) Tweens::Cancel(highlight);
}

void UIInnerGlowFx::SetIsActive(bool active) {
    if (std::exchange(_isActive, active) == active) return;
    Tweens::Cancel(Object());
    for (int i = 0; i < _sides.Count(); i++) {
        Ptr<SceneObject> side = _sides[i]->Object();
        // Cancelled in both cases: switching off needs it, and switching on must not stack a
        // second pulse.
        Tweens::Cancel(side);
        if (!active) continue;
        side->SetLocalScale(1);
        // The order of _sides matters: the first two shrink in height, the rest in width.
        Pulse(Tweens::Scale(side, i < 2 ? Vector3(1, 0.5f, 1) : Vector3(0.5f, 1, 1), _pulseSpeed));
    }
    if (active) Pulse(Tweens::Alpha(Object()->Need<CanvasGroup>(), 0.5f, _pulseSpeed));
}

// Its own size is known once it was laid out.
static Routine FitShine(Ref<UIGlowUtil> glow) {
    co_await EndOfFrame();
    // The widget may be destroyed during the wait, so the reference is tested again before use.
    if (!glow) co_return;
    Vector2 size = glow->Object()->Rect()->Size();
    // The width takes the shorter side and the height three quarters of the longer: 300 by 100
    // gives 100 by 225.
    glow->_borderShine->SetSizeDelta({std::min(size.x, size.y), std::max(size.x, size.y) * 0.75f});
}
void UIGlowUtil::OnEnabled() {
    StartRoutine(FitShine(this));
    // _speed is a duration, so a larger value is slower: 2 makes one full turn take 6 seconds.
    Tweens::Turn(_borderShine->Object(), Vector3::Forward, -360, 3 * _speed).Unscaled().Cycles(-1);
    if (!_shineOverlay) return;
    Tweens::Cancel(_shineOverlay->Object());
    _shineOverlay->SetColor(Color::Clear);
    Pulse(Tweens::Colorize(_shineOverlay, Color::White.WithAlpha(0.15f), _speed));
}
void UIGlowUtil::OnDisabled() {
    Tweens::Cancel(_borderShine->Object());
    if (_shineOverlay) Tweens::Cancel(_shineOverlay->Object());
}

// ---- Frames --------------------------------------------------------------------------------------------------------

void UIElementGoldOutline::OnManageFrame(bool visible) {
    // The left edge stands for all four, as they are always changed together. One already at the
    // wanted end needs no tween; one halfway continues from where it is.
    float now = OutlineLeft->LocalScale().y, end = visible ? 1 : 0;
    if (visible ? now >= 1 : now <= 0) return;
    Ease ease = visible ? Ease::SineOut : Ease::SineIn;
    for (auto& edge : {OutlineLeft, OutlineRight, OutlineTop, OutlineBottom}) Tweens::Cancel(edge);
    for (auto& edge : {OutlineLeft, OutlineRight}) Tweens::ScaleY(edge, end, 0.2f).Easing(ease).Unscaled();
    for (auto& edge : {OutlineTop, OutlineBottom}) Tweens::ScaleX(edge, end, 0.2f).Easing(ease).Unscaled();
}
void UIElementGoldOutline::OnQuickFrame(bool visible) {
    float end = visible ? 1 : 0;
    // A tween still running would overwrite the scale set below.
    for (auto& edge : {OutlineLeft, OutlineRight, OutlineTop, OutlineBottom}) Tweens::Cancel(edge);
    for (auto& edge : {OutlineLeft, OutlineRight}) edge->SetLocalScale({1, end, 1});
    for (auto& edge : {OutlineTop, OutlineBottom}) edge->SetLocalScale({end, 1, 1});
}

void SelectableFrameAnimator::AnimateSelection(bool selected) {
    for (Ptr<SceneObject> side : SideHolder->Children()) {
        Tweens::Cancel(side);
        Vector2 size = side->Rect()->Size();
        // Stretches each side along its longer direction: one of 4 by 40 grows fivefold in height
        // and keeps its width.
        Vector3 grown = size.x < size.y ? Vector3(1, 5, 1) : Vector3(5, 1, 1);
        if (selected)
            Tweens::Scale(side, grown, 0.25f).Easing(Ease::CircOut).Unscaled();
        else
            side->SetLocalScale(0);
    }
}

// ---- Blinking and swaying ------------------------------------------------------------------------------------------

void BlinkingImage::StartBlink() {
    // Two routines at once would fight over the colour.
    blink.Stop();
    blink = StartRoutine(StartBlinking());
}
// The colour that blinking returns to, read once before any blink called later can change it.
void BlinkingImage::OnFirstFrame() { color = image->GetColor(); }
void BlinkingImage::OnDisabled() { blink.Stop(); }
Routine BlinkingImage::StartBlinking() {
    // Red, normal, red, normal, half a second each; the even number of steps makes it end on the
    // normal colour.
    for (int step = 0; step < 4; step++) {
        image->SetColor(step % 2 == 0 ? Color(1, 0, 0, 1) : color);
        co_await Seconds(0.5);
    }
}

void UIImageFlicker::OnEnabled() {
    _cg = Object()->Need<CanvasGroup>();
    _cg->SetTouchable(false);
    Flicker();
}
// Each round picks a new brightness, pace and number of swings, then starts the next on
// completion, until OnDisabled cancels it.
void UIImageFlicker::Flicker() {
    Tweens::Alpha(_cg, Among(0.75f, 1), Among(0.075f, 0.125f))
        .Easing(Ease::BounceInOut)
        .Unscaled()
        .ThereAndBack(Random::Shared().Range(1, 3))
        .Owner(this)
        .OnComplete([this] { Flicker(); });
}
void UIImageFlicker::OnDisabled() { Tweens::Cancel(_cg); }

void UICanvasGroupAlphaLoop::OnEnabled() {
    auto group = Get<CanvasGroup>();
    if (!group) return;
    group->SetAlpha(startValue);
    Tweens::Alpha(group, endValue, loopTime).Unscaled().ThereAndBack(-1);
}
void UICanvasGroupAlphaLoop::OnDisabled() { Tweens::Cancel(Object()); }

// Home is read once, here: after a cancelled sway the object may stand elsewhere, and reading it
// on enabling would let it drift.
void UILoopPosition::OnCreated() {
    Vector2 place = Object()->Rect()->AnchoredPosition();
    originalPosition = {place.x, place.y, 0};
}
void UILoopPosition::OnEnabled() {
    Object()->Rect()->SetAnchoredPosition(originalPosition.XY());
    // From home at (10, 20), a MoveVector of (0, 5, 0) sways between (10, 20) and (10, 25), one
    // second each way.
    Tweens::MoveAnchored(Object()->Rect(), (originalPosition + MoveVector).XY(), 1).Unscaled().ThereAndBack(-1);
}
void UILoopPosition::OnDisabled() { Tweens::Cancel(Object()); }

void ScaleTweenAction::Action(Ptr<SceneObject> target) {
    // Starts from whatever scale the target has, as none is set beforehand; _vector is the final
    // scale, not a factor.
    Tweens::Scale(target, _vector, _time).Delay(_delay).Easing(_tweenType).Unscaled();
}
void ScaleTweenAction::OnEnabled() {
    BaseBehaviour::OnEnabled();
    if (_onEnable) Action();
}
