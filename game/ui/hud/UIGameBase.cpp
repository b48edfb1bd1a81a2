#include "game/ui/hud/UIGameBase.h"

ENUM(OrientationType, None, Top, Bottom, Left, Right)
FIELDS(UIGameBase, BASE(Component), id, _speed, appearDelay, offset, AnimationAlignment, DesignAligment, doScaleUp,
       _scaleSpeed, scaleUpBefore, scaleUpAfter, scaleTransform, hasShimmer, effectShimmer, disableOnHide,
       IgnoreFromChatToggle, IgnoreFromTutorialLogic, _contentPivot, IncludeInHomeScreen)

UIRect* UIGameBase::ContentPivot() { return UNBUILT; }
Vector2 UIGameBase::GetOffset(OrientationType side) const { return UNBUILT; }
void UIGameBase::FadeIn() { UNBUILT; }
void UIGameBase::FadeInNoDelay() { UNBUILT; }
void UIGameBase::FadeInInstant() { UNBUILT; }
void UIGameBase::FadeOut(std::function<void()> callback) { UNBUILT; }
void UIGameBase::FadeOutInstant() { UNBUILT; }
void UIGameBase::Toggle(bool active) { UNBUILT; }
void UIGameBase::SetInteractable(bool value) { UNBUILT; }
