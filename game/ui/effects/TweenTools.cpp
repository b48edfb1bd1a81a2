/*
 * Builds each animation from its component's settings and runs it forward or back. OnBegin records
 * the end values, Animate makes the bare tween for one direction, and SetUp adds delay, cycles,
 * easing and events. OnPlay keeps the tween it made and also returns it, which lets TweenGroup
 * gather the tweens of several components into one sequence.
 */
#include "game/ui/effects/TweenTools.h"

namespace Tweens::Plugins {
ENUM(E_TypeFloat, ActiveObject)
ENUM(T_TypePosPath, DoPositionPath, DoLocalPositionPath)
ENUM(T_TypeScale, Normal, Punch, Shake)
ENUM(T_TypeSequences, Append, Join)
ENUM(TweenPath::PathType, Linear, CatmullRom, CubicBezier)
FIELDS(TweenToolUI, isStart, isEnable, target, duration, delay, loop, loopType, ease, OnStart, OnComplete)
FIELDS(TweenFade, BASE(TweenToolUI), targetCanvas, value)
OPERATIONS(TweenFade, Play, PlayBack, OnStop)
FIELDS(TweenFloat, BASE(TweenToolUI), from, to, isShow, type)
OPERATIONS(TweenFloat, Play, PlayBack, OnStop)
FIELDS(TweenMove, BASE(TweenToolUI), typePath, from, to)
OPERATIONS(TweenMove, OnPlayMove, OnBack, OnStop)
FIELDS(TweenPath, BASE(TweenToolUI), typePath, pathType, pathMode, paths)
OPERATIONS(TweenPath, OnBack, OnStop)
FIELDS(TweenRotation, BASE(TweenToolUI), typePath, rotateMode, rotate)
OPERATIONS(TweenRotation, OnBack, OnStop)
FIELDS(TweenScale, BASE(TweenToolUI), typeScale, vibrate, scaleTarget)
OPERATIONS(TweenScale, OnPlayScale, OnBack, OnStop)
FIELDS(TweenTransparent, BASE(TweenToolUI), color)
OPERATIONS(TweenTransparent, OnPlayTransparent, OnBack, OnStop)
FIELDS(ListTweenItem, itemObj, itemType)
FIELDS(GroupTweenItem, groupObj, groupType)
FIELDS(TweenGroup, isStart, isEnable, delay, loop, loopType, listItem, OnStart, OnComplete)
OPERATIONS(TweenGroup, OnPlay, OnBack, OnStop)

void TweenToolUI::OnBegin() {
    // Runs before the overrides read their start values, so they can count on a target.
    if (!target) target = Object();
}
Tween TweenToolUI::OnPlay() {
    // Rewinding has to come before cancelling: it puts the target back at its start, so that a
    // replay does not begin from halfway.
    tween.Rewind();
    tween.Cancel();
    return tween = SetUp(Animate(true));
}
void TweenToolUI::OnBack() { SetUp(Animate(false)); }
void TweenToolUI::OnStop() { CancelTarget(target); }
Tween TweenToolUI::SetUp(const Tween& made) {
    return made.Delay(delay)
        .Cycles(loop, loopType)
        .Easing(ease)
        .Unscaled()
        .Owner(this)
        .OnStart([this] { OnStart.Run(); })
        .OnComplete([this] {
            // Listeners run first, so whatever OnEnd sets has the last word.
            OnComplete.Run();
            OnEnd();
        });
}
void TweenToolUI::OnCreated() { OnBegin(); }
void TweenToolUI::OnEnabled() {
    if (isEnable) OnPlay();
}
void TweenToolUI::OnFirstFrame() {
    if (isStart) OnPlay();
}
void TweenToolUI::OnDestroyed() { tween.Cancel(); }

void TweenFade::OnBegin() {
    TweenToolUI::OnBegin();
    if (!targetCanvas) targetCanvas = Get<CanvasGroup>();
    // Read once, at creation: playing back returns to this alpha, not to the one before the latest
    // play.
    previous = targetCanvas->Alpha();
}
Tween TweenFade::Animate(bool forward) { return Alpha(targetCanvas, forward ? value : previous, duration); }

Tween TweenFloat::Animate(bool forward) {
    // The count runs from from to to in both directions; only the outcome differs. With isShow
    // true, forward activates the target and back deactivates it; with isShow false it is the
    // reverse. As long as from is below to, the switch comes at the end.
    return Value(from, to, duration, [this, shown = isShow == forward](float value) {
        if (value >= to && type == E_TypeFloat::ActiveObject) target->SetActive(shown);
    });
}

static Vector3 PlaceOf(const Ref<SceneObject>& object, T_TypePosPath type) {
    return type == T_TypePosPath::DoPositionPath ? object->Position() : object->LocalPosition();
}

void TweenMove::OnBegin() {
    TweenToolUI::OnBegin();
    // A missing marker is replaced by the target's own current place.
    next = PlaceOf(to ? to : target, typePath);
    previous = PlaceOf(from ? from : target, typePath);
}
Tween TweenMove::OnPlay() {
    // Reads the markers again for each play, so markers that have moved since are followed.
    OnBegin();
    return TweenToolUI::OnPlay();
}
Tween TweenMove::Animate(bool forward) {
    auto move = typePath == T_TypePosPath::DoPositionPath ? Move : MoveLocal;
    return move(target, forward ? next : previous, duration);
}

Tween TweenPath::Animate(bool forward) {
    List<Vector3> points;
    for (auto& point : paths) points.Add(PlaceOf(point, typePath));
    // Reversed before the target's place goes in front, so both directions set out from where the
    // target stands: from P through A, B, C, or from P through C, B, A.
    if (!forward) points.Reverse();
    points.Insert(0, PlaceOf(target, typePath));
    engine::MotionPath path(engine::PathKind(pathType), points);
    return MoveAlong(target, path, duration, typePath == T_TypePosPath::DoLocalPositionPath, pathMode);
}

void TweenRotation::OnBegin() {
    TweenToolUI::OnBegin();
    next = rotate;
    // Kept from the first call only. OnPlay calls this again each time, and a later reading would
    // take an already turned object for the start.
    if (!previous) previous = typePath == T_TypePosPath::DoPositionPath ? target->Euler() : target->LocalEuler();
}
Tween TweenRotation::OnPlay() {
    OnBegin();
    return TweenToolUI::OnPlay();
}
Tween TweenRotation::Animate(bool forward) {
    auto turn = typePath == T_TypePosPath::DoPositionPath ? Rotate : RotateLocal;
    return turn(target, forward ? next : *previous, duration, rotateMode);
}

void TweenScale::OnBegin() {
    TweenToolUI::OnBegin();
    next = scaleTarget;
    if (!previous) previous = target->LocalScale();
}
// Unlike the base, keeps the returning tween, so the next OnPlay rewinds and cancels it and
// OnDestroyed cancels it too.
void TweenScale::OnBack() { tween = SetUp(Animate(false)); }
Tween TweenScale::Animate(bool forward) {
    Vector3 end = forward ? next : *previous;
    if (typeScale == T_TypeScale::Normal) return Scale(target, end, duration);
    if (typeScale == T_TypeScale::Punch) return PunchScale(target, end, duration, vibrate, forward ? 1 : 0);
    // A shake has no end value, so end plays no part here.
    return ShakeScale(target, Vector3::One, duration, forward ? 10 : vibrate);
}
void TweenScale::OnEnd() {
    // Normal is left out because its tween stops at its own end value; setting scaleTarget would
    // undo a play back.
    if (typeScale != T_TypeScale::Normal) Object()->SetLocalScale(scaleTarget);
}

Ptr<Image> TweenTransparent::Picture() const {
    Ptr<Image> image = target->Get<Image>();
    if (!image) Log::Error("Object not found Image !!!");
    return image;
}
void TweenTransparent::OnBegin() {
    TweenToolUI::OnBegin();
    next = color;
    if (previous) return;
    if (auto image = Picture()) previous = image->GetColor();
}
// Without an image the result is an empty Tween. The fallback to the current colour covers an
// image that was not there yet when OnBegin looked for one.
Tween TweenTransparent::Animate(bool forward) {
    auto image = Picture();
    return image ? Colorize(image, forward ? next : previous.value_or(image->GetColor()), duration) : Tween();
}

// ---- Several -------------------------------------------------------------------------------------------------------

static void Add(const Tween& sequence, const Tween& part, T_TypeSequences type) {
    // Append starts after everything already in the sequence, Join starts together with the part
    // added last.
    type == T_TypeSequences::Append ? sequence.Append(part) : sequence.Join(part);
}

void TweenGroup::OnPlay() {
    Log::Info("Tween Play");
    // A sequence still under way starts over instead of being built a second time. After
    // completion isAnimation is false, so the next play builds a new one from the parts' present
    // settings.
    if (isAnimation && mySequence.IsAlive()) return mySequence.Restart();
    isAnimation = true;
    InitSequence();
    for (auto& item : listItem) {
        // Each group becomes a sequence of its own, which is then placed in the main one. If the
        // first group holds A and a joined B, and the second is appended with C, then A and B run
        // together and C follows.
        Tween together = Sequence();
        for (auto& part : item.groupObj) Add(together, part.itemObj->OnPlay(), part.itemType);
        Add(mySequence, together, item.groupType);
    }
    mySequence.Play();
}
void TweenGroup::InitSequence() {
    // Paused while OnPlay fills it; OnPlay starts it once all groups are in.
    mySequence = Sequence()
                     .Pause()
                     .Cycles(loop, loopType)
                     .Delay(delay)
                     .Unscaled()
                     .Owner(this)
                     .OnStart([this] { OnStart.Run(); })
                     .OnComplete([this] {
                         isAnimation = false;
                         OnComplete.Run();
                     });
}
void TweenGroup::OnBack() {
    Log::Info("Tween Back");
    // No sequence is built here: every part is sent back at once, with its own delay, whatever the
    // item and group types say.
    for (auto& item : listItem)
        for (auto& part : item.groupObj) part.itemObj->OnBack();
}
void TweenGroup::OnStop() {
    Log::Info("Tween Stop");
    // isAnimation stays true; it is the IsAlive test in OnPlay that makes the next play build
    // anew.
    mySequence.Cancel();
}
void TweenGroup::OnEnabled() {
    if (isEnable) OnPlay();
}
void TweenGroup::OnFirstFrame() {
    if (isStart) OnPlay();
}
}  // namespace Tweens::Plugins
