/*
 * Points the player to things in the tutorial with an arrow, a finger, a glow, a mask of five
 * panels and a highlight. The first four can look a target up by id in the TutorialRegistry and
 * try again each frame until it is there, so they may be asked for before it exists. Seen() gives
 * the target's place as a part of the screen, which the arrow, finger and glow multiply by their
 * canvas size and the mask uses as anchors. The highlight is given its rectangle or object
 * directly. Fades run as tweens beside OnFrame(), so a new state has to cancel the old fade first.
 */
#include "game/tutorial/Pointers.h"

#include "engine/draw/Graphics.h"
#include "game/core/hub/Game.h"
#include "game/core/util/GameUtility.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/districts/DistrictsWorld.h"

ENUM(HighLightType, none, round, round2, square, square2)
FIELDS(TutorialArrow, ArrowPivot, GlowPivot, GlowToggler, _anim, _anim2, fingerCanvasGroup, _arrowloop, lerpSpeed,
       standardLerpToTargetFromMid, sizeMagnijs, buildingsizeConst)
OPERATIONS(TutorialArrow, ShowArrow, HideArrow, ResetPositionInLerp)
FIELDS(TutorialFinger, DefaultAnimator, TutorialRecruit, TextCenter, ArrowPivot, handImage, _anim, mainCanvasGroup,
       fingerParent)
OPERATIONS(TutorialFinger, HideArrow, ToggleFingerParent, Test, Test2)
FIELDS(TutorialGlow, focus, ArrowPivot, SizePivot, GlowerObject)
OPERATIONS(TutorialGlow, ShowGlow, HideGlow)
FIELDS(UIFocus, offset, canvasGroup, mask)
OPERATIONS(UIFocus, SetState)
FIELDS(UIFocusMask, uicam, ToggleParent, left, right, top, bottom, middle, mainCanvasGroup, sizeMagnijs,
       buildingsizeConst, doAnimation, arrow, currentSize, targetSize, speed)
OPERATIONS(UIFocusMask, FadeOut, OnValueChanged)
FIELDS(BackgroundHighlightController, updateInEditor, uiCamera, gameCamera, highlightPosition, highlightSize,
       panelBackground, panelHighlight, panelHighlightSideRight, panelHighlightSideLeft, panelHighlightSideUp,
       panelHighlightSideBottom, trigger, highlightSprites, highlightType, arrow, bckgColor, targetRect, targetObj)

// ---- Where a target is seen: (0, 0) is the screen's lower left, (1, 1) its upper right ------------------------------

static Vector2 PartOf(Vector2 whole, Vector2 length) { return {length.x / whole.x, length.y / whole.y}; }
// Without a camera the answer is (0, 0), so the pointer goes to the lower left corner.
static Vector2 Seen(Ptr<Camera> camera, const Vector3& point) {
    return camera ? camera->WorldToViewport(point).XY() : Vector2();
}
static Vector2 Seen(const TutorialTarget& target) {
    switch (target.targetCamera) {
        case JobTargetCamera::world:
            return Seen(Velmo::Game::Instance->MainCamera(), target.Object()->Position());
        case JobTargetCamera::district:
            // The district's world need not exist when this is asked, and a null camera is handled
            // by the Seen() above.
            return Seen(DistrictsWorld::Instance ? DistrictsWorld::Instance->mainCam.Get() : nullptr,
                        target.Object()->Position());
        case JobTargetCamera::ui:
            break;
    }
    Ptr<UIRect> rect = target.Object()->Rect();
    // The centre in pixels, divided by the screen's size on each axis: (480, 270) on a screen of
    // 1920 by 1080 gives (0.25, 0.25).
    return PartOf(engine::Graphics::Size(), rect->LocalToScreen(rect->Area().Center()));
}
// Turns a part of the screen into a position on the pointer's own canvas, whose units need not be
// pixels. The product is measured from the lower left, so the pointer has to be anchored there.
static Vector2 CanvasSize(Ptr<UIRect> pointer) { return pointer->ParentRect()->Size(); }

// ---- The arrow -----------------------------------------------------------------------------------------------------

void TutorialArrow::ShowPivots(bool shown) {
    ArrowPivot->Object()->SetActive(shown);
    GlowPivot->Object()->SetActive(shown);
}
void TutorialArrow::ShowArrow() {
    // An arrow that is already shown isn't faded in anew, and ShowArrowNow() then merely gives it
    // another target.
    if (arrowIsShowing) return;
    arrowIsShowing = lerpAlphaIn = true;
    Tweens::Cancel(fingerCanvasGroup);
    fingerCanvasGroup->SetAlpha(0);
    _anim->Rebind();
    // Stays off until OnFrame() has a target to point at.
    _anim->SetEnabled(false);
}
void TutorialArrow::ShowArrowNow(Ptr<TutorialTarget> target, const std::string& id, bool showCircle) {
    _showCircle = showCircle;
    this->target = target;
    nameToFindButtonIfNull = id;
    ShowArrow();
    // Starts a quarter of the way along. On a canvas 1920 wide with a target at x = 1600, the way
    // begins at 960 and the arrow is first seen at 960 + 0.25 * 640 = 1120.
    positionInLerp = 0.25f;
    didEnable = false;
    _anim2->Object()->SetActive(false);
    GlowToggler->SetActive(showCircle);
    animFromTop = Contains(id, "Environment/") || (target && target->Id == "Environment/Place/Yes");
    // With no target yet the arrow fades out, but arrowIsShowing stays true, so OnFrame() goes on
    // looking for the id.
    if (!target) Tweens::Alpha(fingerCanvasGroup, 0, 0.5f).OnComplete([this] { ShowPivots(false); });
}
void TutorialArrow::HideArrow() {
    if (!arrowIsShowing) return;
    lerpAlphaIn = arrowIsShowing = false;
    nameToFindButtonIfNull = "";
    target = nullptr;
    // From here on OnFrame() does nothing, so the arrow fades out where it last stood, and the
    // pivots are switched off when that is done.
    Tweens::Cancel(fingerCanvasGroup);
    if (fingerCanvasGroup->Alpha() > 0) ShowPivots(true);
    Tweens::Alpha(fingerCanvasGroup, 0, 0.25f).OnComplete([this] { ShowPivots(false); });
}
void TutorialArrow::ResetPositionInLerp() {
    if (!dynamic_cast<TutorialDialogueLogic*>(Tutorial::Dialogue().Get())) return;
    // Plays the last quarter of the way again. didEnable is left as it is, so an arrow that had
    // arrived doesn't repeat its arrival. OnFrame() is run at once to move it before the next
    // frame.
    positionInLerp = 0.75f;
    if (arrowIsShowing) OnFrame();
}

void TutorialArrow::OnFrame() {
    if (!arrowIsShowing) return;
    // Drives both the fade and the way. With standardLerpToTargetFromMid at 1.5 and
    // DeltaTimescale() at 1, the way from 0.25 to 1 takes half a second.
    const float step = Time::Delta() * standardLerpToTargetFromMid * GameUtility::DeltaTimescale();
    if (lerpAlphaIn) {
        fingerCanvasGroup->SetAlpha(std::min(1.0f, fingerCanvasGroup->Alpha() + step));
        lerpAlphaIn = fingerCanvasGroup->Alpha() < 1;
    }
    if (!target) {
        target = TutorialRegistry::GetTargetObjectById(nameToFindButtonIfNull);
        if (!target) return ShowPivots(false);
        // Ends the fade that ShowArrowNow() began for want of a target, which would otherwise
        // switch the pivots off at its end. The pointing starts with the next frame.
        Tweens::Cancel(fingerCanvasGroup);
        lerpAlphaIn = true;
        return;
    }
    _anim->SetEnabled(true);
    // An inactive target hides the arrow only if it belongs to the interface. In the world or the
    // district the arrow stays, and nothing is shown during loading.
    ShowPivots(!UISingletonManager::IsLoadingShown() &&
               (target->IsActive() || target->targetCamera != JobTargetCamera::ui));
    PointAt(Seen(*target));
    positionInLerp += step;
    if (positionInLerp >= 1) OnLerpReachedTarget();
}

// It comes from the middle of the screen and points along its way, or falls from the upper edge. Who has moved the
// base out of sight sees at the screen's edge where it is.
void TutorialArrow::PointAt(Vector2 place) {
    const Vector2 canvas = CanvasSize(ArrowPivot);
    // A positive margin lets the place go past the edge and a negative one keeps it inside: 0.075
    // allows -0.075 to 1.075, and -0.02 allows 0.02 to 0.98.
    auto within = [&](float margin) {
        return Vector2(Clamp(place.x, -margin, 1 + margin), Clamp(place.y, -margin, 1 + margin));
    };
    const bool isBelow = animFromTop || target->targetCamera == JobTargetCamera::district;
    // The place is unchanged by a clamp without margin only if it is on the screen, so an arrow
    // falls only onto what is in sight.
    const bool falls = isBelow && within(0) == place;
    if (!falls) place = within(isBelow ? -0.02f : 0.075f);
    // A falling arrow starts at the upper edge straight above its target, so only its height
    // changes.
    const Vector2 end = place * canvas, start = falls ? Vector2(end.x, canvas.y) : canvas * 0.5f;
    const Vector2 now = Lerp(start, end, Clamp01(positionInLerp));
    ArrowPivot->SetAnchoredPosition(now);
    GlowPivot->SetAnchoredPosition(end);
    const Vector2 toMiddle = canvas * 0.5f - now;
    // The 270 degrees turn the direction to the middle into one that leads away from it. For a
    // target to the right, toMiddle points left, which is 180 degrees, and 180 + 270 = 450 is a
    // quarter turn from the falling arrow's 0. The target's rotationOffset counts only here, not
    // when falling.
    const float angle =
        falls ? 0 : std::atan2(toMiddle.y, toMiddle.x) * RadiansToDegrees + 90 + 180 + target->rotationOffset;
    ArrowPivot->Object()->SetLocalRotation(Quaternion::Euler(0, 0, angle));
}
void TutorialArrow::OnLerpReachedTarget() {
    // Held at 1, so this is reached in each later frame too. didEnable lets the arrival play once
    // for each ShowArrowNow().
    positionInLerp = 1;
    if (didEnable) return;
    didEnable = true;
    _anim->Play("Default");
    auto arrival = _anim2->Object()->Need<CanvasGroup>();
    _anim2->Object()->SetActive(true);
    arrival->SetAlpha(0);
    Tweens::Alpha(arrival, 1, 0.25f);
}

// ---- The finger ----------------------------------------------------------------------------------------------------

void TutorialFinger::Begin(Ptr<engine::AnimationController> moves) {
    isWorkin = true;
    // Below zero no return is pending, as OnFrame() counts down only what is above zero.
    cooldown = -1;
    fingerParent->SetActive(true);
    // The text may still be pulsing from an earlier call, so it is stopped and made invisible.
    // Only the recruiting case shows it again.
    Tweens::Cancel(TextCenter);
    TextCenter->Need<CanvasGroup>()->SetAlpha(0);
    _anim->SetController(moves);
    _anim->Rebind();
}
void TutorialFinger::ShowArrowNow(const std::string& id, bool doNotSpawn) {
    const bool isRecruiting = id == "RecruitmentUnit/9002";
    // Forgotten, so that OnFrame() looks the new id up and doesn't go on pointing at the old
    // target.
    target = nullptr;
    buttonTarget = id;
    isDynamic = true;
    _doNotSpawn = doNotSpawn;
    Begin(isRecruiting ? TutorialRecruit : DefaultAnimator);
    if (!isRecruiting) return;
    // The pulse may have been stopped halfway, so it starts again from 1 and swings to 1.1 and
    // back.
    TextCenter->SetLocalScale(1);
    Tweens::Scale(TextCenter, 1.1f, 0.5f).ThereAndBack(-1);
    Tweens::Alpha(TextCenter->Need<CanvasGroup>(), 1, 0.5f);
}
void TutorialFinger::ShowArrowNow(const Vector3& worldPoint) {
    isDynamic = false;
    Begin(DefaultAnimator);
    ArrowPivot->Object()->SetActive(true);
    mainCanvasGroup->SetAlpha(1);
    targetWorld = worldPoint;
    // There is nothing to look for, so the finger is placed at once and isn't seen for a frame
    // where it stood before.
    OnFrame();
}
void TutorialFinger::ToggleFingerParent(bool state) {
    fingerParent->SetActive(state);
    // Hiding is for a second only: OnFrame() counts this down, then shows the finger again and
    // starts its animation afresh.
    if (!state) cooldown = 1;
}
void TutorialFinger::HideArrow() {
    isWorkin = isDynamic = false;
    buttonTarget = "";
    target = nullptr;
    cooldown = -1;
    ArrowPivot->Object()->SetActive(false);
    Tweens::Cancel(TextCenter);
    TextCenter->SetLocalScale(1);
    TextCenter->Need<CanvasGroup>()->SetAlpha(0);
}

void TutorialFinger::OnFrame() {
    if (!isWorkin) return;
    _anim->speed = GameUtility::DeltaTimescale();
    // One search a frame, with the pivot hidden while it finds nothing. The finger is placed in
    // the frame after the target was found.
    if (isDynamic && !target) {
        target = TutorialRegistry::GetTargetObjectById(buttonTarget);
        ArrowPivot->Object()->SetActive(target != nullptr);
        return;
    }
    const Vector2 place = isDynamic ? Seen(*target) : Seen(Velmo::Game::Instance->MainCamera(), targetWorld);
    ArrowPivot->SetAnchoredPosition(place * CanvasSize(ArrowPivot));
    if (cooldown <= 0) return;
    cooldown -= Time::Delta();
    if (cooldown > 0) return;
    cooldown = -1;
    fingerParent->SetActive(true);
    _anim->Rebind();
}

// ---- The glow, and the hole in the dark around it ------------------------------------------------------------------

void TutorialGlow::ShowGlow(const std::string& id) {
    // Has to come before the target is replaced, since the old one must be told to switch its
    // attention elements off.
    HideGlow();
    nameToFindButtonIfNull = id;
    shouldShow = true;
    target = TutorialRegistry::GetTargetObjectById(id);
    if (target) Attend(true);
}
void TutorialGlow::Attend(bool shown) {
    SizePivot->Object()->SetActive(shown);
    focus->SetState(shown);
    if (target) target->ToggleFocusAttentionElements(shown);
}
void TutorialGlow::HideGlow() {
    // Attend() needs the target, so it comes before the pointer is cleared. Without a glow nothing
    // is faded out.
    if (shouldShow) Attend(false);
    shouldShow = false;
    target = nullptr;
}
void TutorialGlow::OnFrame() {
    if (!shouldShow) return;
    if (!target) {
        target = TutorialRegistry::GetTargetObjectById(nameToFindButtonIfNull);
        return;
    }
    const bool isShown = !UISingletonManager::IsLoadingShown() && target->IsActive();
    // Only on a change, because SetState() starts its half-second tweens anew at each call and the
    // fade would never end.
    if (SizePivot->Object()->IsActive() != isShown) Attend(isShown);
    if (!isShown) return;
    // As large as the target is seen, whatever canvas that stands on.
    const Rect area = target->Object()->Rect()->Area();
    auto corner = [&](Vector2 local) { return target->Object()->Rect()->LocalToScreen(local); };
    const Vector2 canvas = CanvasSize(ArrowPivot);
    // From corners in pixels to a part of the screen, then to canvas units. A target of 480 by 108
    // pixels on a 1920 by 1080 screen is 0.25 by 0.1 of it, which on a canvas of 1280 by 720 makes
    // 320 by 72.
    const Vector2 size = PartOf(engine::Graphics::Size(), corner(area.Max()) - corner(area.Min())) * canvas;
    const Vector2 place = Seen(*target) * canvas;
    SizePivot->SetSize(size);
    ArrowPivot->SetAnchoredPosition(place);
    focus->SetPosition(place.x, place.y)->SetSize(size.x, size.y);
}

Ptr<UIFocus> UIFocus::SetPosition(float x, float y) {
    mask->SetAnchoredPosition({x, y});
    return this;
}
Ptr<UIFocus> UIFocus::SetSize(float width, float height) {
    // The offset is added once to each axis, not once to each side: with an offset of 20, a width
    // of 300 becomes 320.
    mask->SetSize({width + offset, height + offset});
    return this;
}
void UIFocus::SetState(bool active) {
    // Switched on before the fade, so that it can be seen. When closing, the object is switched
    // off only after the fade is done.
    if (active) canvasGroup->Object()->SetActive(true);
    Tweens::Cancel(Object());
    Tweens::Alpha(canvasGroup, active ? 1 : 0, 0.5f).OnComplete([this, active] {
        if (!active) canvasGroup->Object()->SetActive(false);
    });
    if (!active) return;
    Tweens::Cancel(mask->Object());
    // The hole closes in on the target, from twice its size to its own in half a second.
    mask->Object()->SetLocalScale(2);
    Tweens::Scale(mask->Object(), 1, 0.5f);
}
Routine UIFocus::Reset() {
    Object()->SetActive(false);
    co_await EndOfFrame();
    Object()->SetActive(true);
}
void UIFocus::OnFirstFrame() {
    // The dark has to be the first child of the mask, and this object needs a parent, whose size
    // the dark takes over.
    _background = mask->Object()->Child(0)->Rect();
    _parentRect = Object()->Parent()->Rect();
}
// The dark stays where it is while the hole moves and grows over it.
void UIFocus::OnLateFrame() {
    if (!_background) return;
    // The lower bound keeps the divisions below from dividing by zero.
    const float scale = std::max(0.01f, mask->Object()->LocalScale().x);
    _background->SetSizeDelta(_parentRect->Size());
    // The dark is a child of the mask, so the mask's shift and scale are undone here. With a
    // parent of 1920 by 1080 and the mask at (400, 300) with scale 2, it goes to (280, 120):
    // doubled and added to the mask's place, that is the parent's middle, (960, 540).
    _background->SetAnchoredPosition((_parentRect->Size() * 0.5f - mask->AnchoredPosition()) / scale);
    _background->Object()->SetLocalScale(1 / scale);
}

// ---- The dark of five panels ---------------------------------------------------------------------------------------

Vector2 UIFocusMask::nestedRectSize() const { return Object()->Parent()->Rect()->Size(); }

// The hole's full size before currentSize is applied. In the world it follows the zoom: with
// buildingsizeConst 100 and sizeMagnijs 1 it is 300 when the camera's size equals
// FlooredMinZoom(), and 150 when the camera's size is twice that.
static Vector2 HoleFor(const UIFocusMask& mask) {
    switch (mask.t->targetCamera) {
        case JobTargetCamera::world: {
            auto camera = SimpleCamera::Instance;
            float size =
                mask.buildingsizeConst * 3 * (camera->FlooredMinZoom() / camera->GameCamera->size * mask.sizeMagnijs);
            return {size, size};
        }
        case JobTargetCamera::district:
            return {550, 250};
        case JobTargetCamera::ui:
            break;
    }
    // A hole of no size lets the panels meet, so everything is dark. Other targets get 110 more on
    // each axis, which is 55 on each side.
    return mask.t->Id == "FAKE-BLACK-SCREEN" ? Vector2() : mask.t->Object()->Rect()->Size() + Vector2(110, 110);
}
void UIFocusMask::OnFrame() {
    if (!doAnimation) return;
    if (!t) t = TutorialRegistry::GetTargetObjectById(arrow);
    // Until the target is found the panels stay where they were last laid.
    if (!t) return;
    // Half the hole as a part of the parent, since it is used for anchors. A hole of 550 by 250 in
    // a parent of 1920 by 1080 gives about 0.143 by 0.116, so around the middle it spans 0.357 to
    // 0.643 across.
    const Vector2 place = Seen(*t), half = PartOf(nestedRectSize(), HoleFor(*this) * 0.5f * currentSize);
    auto lay = [](Ptr<UIRect> panel, Vector2 from, Vector2 to) {
        panel->SetAnchors(from, to);
        panel->SetAnchoredPosition({});
    };
    // Left and right take the full height, top and bottom only the hole's width, so the four meet
    // at the corners without darkening any place twice.
    lay(left, {0, 0}, {place.x - half.x, 1});
    lay(right, {place.x + half.x, 0}, {1, 1});
    lay(top, {place.x - half.x, place.y + half.y}, {place.x + half.x, 1});
    lay(bottom, {place.x - half.x, 0}, {place.x + half.x, place.y - half.y});
    lay(middle, place - half, place + half);
}

// ---- A highlight that content drives -------------------------------------------------------------------------------

static List<Ptr<Image>> Panels(const BackgroundHighlightController& highlight) {
    List<Ptr<Image>> images;
    for (auto& panel : {highlight.panelHighlight, highlight.panelHighlightSideRight, highlight.panelHighlightSideLeft,
                        highlight.panelHighlightSideUp, highlight.panelHighlightSideBottom})
        if (panel) images.Add(panel->Object()->Need<Image>());
    return images;
}
Routine BackgroundHighlightController::DoFade(float alpha) {
    // All panels start from this one's alpha, so one that differs jumps to it first. Panels()
    // skips missing panels, but this one has to be there.
    const float start = panelHighlight->Object()->Need<Image>()->Alpha();
    for (float part = 0; part < 1;) {
        // Capped at 1, so the last step lands exactly on the wanted alpha, after about half a
        // second.
        part = std::min(1.0f, part + Time::Delta() / 0.5f);
        for (auto& image : Panels(*this)) image->SetAlpha(Lerp(start, alpha, part));
        co_await NextFrame();
    }
}
void BackgroundHighlightController::SetPenelOffset(Ptr<UIRect> rect) { rect->SetOffsetMax({}); }
void BackgroundHighlightController::OnFrame() {
    if (updateInEditor)
        for (auto& image : Panels(*this)) image->SetColor(bckgColor);
    if (!targetRect && !targetObj) return;
    Vector2 place;
    // The object wins if both targets are set. Its place is counted from the panel's middle: seen
    // at (0.75, 0.5), on a panel of 1920 by 1080, it gives (480, 0).
    if (targetObj)
        place = (Seen(gameCamera, targetObj->Position()) - Vector2(0.5f, 0.5f)) * panelBackground->Size();
    else
        panelBackground->ScreenToLocal(targetRect->LocalToScreen(targetRect->Area().Center()), place);
    trigger->Object()->SetLocalPosition({place.x, place.y, 0});
    // The swing repeats by itself. Started again in each frame, it would be put back to zero every
    // time and the arrow would never move.
    if (Tweens::IsTweening(arrow)) return;
    arrow->SetAnchoredPosition({});
    Tweens::MoveAnchoredY(arrow, 10, 0.5f).Easing(engine::Ease::SineInOut).ThereAndBack(-1);
}
