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
    if (!target) target = Object();
}
engine::Tween TweenToolUI::OnPlay() {
    tween.Rewind();
    return tween;
}
void TweenToolUI::OnCreated() { OnBegin(); }
void TweenToolUI::OnEnabled() {
    if (isEnable) OnPlay();
}
void TweenToolUI::OnFirstFrame() {
    if (isStart) OnPlay();
}
void TweenToolUI::OnDestroyed() { tween.Cancel(); }

void TweenFade::OnBegin() { UNBUILT; }
engine::Tween TweenFade::OnPlay() { return UNBUILT; }
void TweenFade::OnStop() { UNBUILT; }
void TweenFade::OnBack() { UNBUILT; }

void TweenFloat::OnBegin() { UNBUILT; }
engine::Tween TweenFloat::OnPlay() { return UNBUILT; }
void TweenFloat::OnStop() { UNBUILT; }
void TweenFloat::OnBack() { UNBUILT; }

void TweenMove::OnBegin() { UNBUILT; }
engine::Tween TweenMove::OnPlay() { return UNBUILT; }
void TweenMove::OnStop() { UNBUILT; }
void TweenMove::OnBack() { UNBUILT; }

void TweenPath::OnBegin() { UNBUILT; }
engine::Tween TweenPath::OnPlay() { return UNBUILT; }
void TweenPath::OnStop() { UNBUILT; }
void TweenPath::OnBack() { UNBUILT; }

void TweenRotation::OnBegin() { UNBUILT; }
engine::Tween TweenRotation::OnPlay() { return UNBUILT; }
void TweenRotation::OnStop() { UNBUILT; }
void TweenRotation::OnBack() { UNBUILT; }

void TweenScale::OnBegin() { UNBUILT; }
engine::Tween TweenScale::OnPlay() { return UNBUILT; }
void TweenScale::OnStop() { UNBUILT; }
void TweenScale::OnBack() { UNBUILT; }

void TweenTransparent::OnBegin() { UNBUILT; }
engine::Tween TweenTransparent::OnPlay() { return UNBUILT; }
void TweenTransparent::OnStop() { UNBUILT; }
void TweenTransparent::OnBack() { UNBUILT; }

void TweenGroup::OnPlay() { UNBUILT; }
void TweenGroup::OnBack() { UNBUILT; }
void TweenGroup::OnStop() { UNBUILT; }
void TweenGroup::InitSequence() { UNBUILT; }
void TweenGroup::OnEnabled() {
    if (isEnable) OnPlay();
}
void TweenGroup::OnFirstFrame() {
    if (isStart) OnPlay();
}
}  // namespace Tweens::Plugins
