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

void UIShineFx::SetIsActive(bool active) { UNBUILT; }
void UIShineFx::Shine(Ptr<SceneObject> child, bool first) { UNBUILT; }

void UIFlareFx::Run(const Color& color, float delay) { UNBUILT; }

void UIExoticFx::OnEnabled() { UNBUILT; }
void UIExoticFx::OnDisabled() { UNBUILT; }

void UIInnerGlowFx::SetIsActive(bool active) { UNBUILT; }

void UIGlowUtil::OnEnabled() { UNBUILT; }
void UIGlowUtil::OnDisabled() { UNBUILT; }

void UIElementGoldOutline::OnManageFrame(bool visible) { UNBUILT; }
void UIElementGoldOutline::OnQuickFrame(bool visible) { UNBUILT; }

void SelectableFrameAnimator::AnimateSelection(bool selected) { UNBUILT; }

void BlinkingImage::StartBlink() { UNBUILT; }
void BlinkingImage::OnFirstFrame() { UNBUILT; }
void BlinkingImage::OnDisabled() { blink.Stop(); }
Routine BlinkingImage::StartBlinking() {
    UNBUILT;
    co_return;
}

void UIImageFlicker::OnEnabled() { UNBUILT; }
void UIImageFlicker::OnDisabled() { UNBUILT; }

void UICanvasGroupAlphaLoop::OnEnabled() { UNBUILT; }
void UICanvasGroupAlphaLoop::OnDisabled() { UNBUILT; }

void UILoopPosition::OnCreated() { originalPosition = Object()->LocalPosition(); }
void UILoopPosition::OnEnabled() { UNBUILT; }
void UILoopPosition::OnDisabled() { UNBUILT; }

void ScaleTweenAction::Action(Ptr<SceneObject> target) { UNBUILT; }
void ScaleTweenAction::OnEnabled() {
    BaseBehaviour::OnEnabled();
    if (_onEnable) Action();
}
