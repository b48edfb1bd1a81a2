#include "game/hud/HomeControls.h"

FIELDS(UIReturnToBase, txtDistance, direction, btnReturnToBase, offsetExpand, minX, maxX, minZ, maxZ, originPosition,
       gameCamera, parentCamera)
OPERATIONS(UIReturnToBase, OnReturnToBase)
FIELDS(UIHomeExtraButtons, _canvasGroup, _buttons, _delayOnShow, _delayOnHide, _visible)
OPERATIONS(UIHomeExtraButtons, ToggleVisibility)
FIELDS(UIHomeExtraExtraButtons, _canvasGroup, _delayOnShow, _delayOnHide, _visible)
OPERATIONS(UIHomeExtraExtraButtons, ToggleVisibility)
FIELDS(UIHomePlacementConfirm)
OPERATIONS(UIHomePlacementConfirm, Confirm, Cancel)
FIELDS(UINewsWorldButton, _content, _multiplier, _minScale, _maxScale)
OPERATIONS(UINewsWorldButton, OnZoomChange)
void UIReturnToBase::OnReturnToBase() { UNBUILT; }
void UIReturnToBase::OnFirstFrame() { UNBUILT; }
void UIReturnToBase::OnFrame() { UNBUILT; }
void UIReturnToBase::OnDestroyed() { UNBUILT; }
void UIHomeExtraButtons::ToggleVisibility(bool show) { UNBUILT; }
void UIHomeExtraExtraButtons::ToggleVisibility(bool show) { UNBUILT; }
void UIHomePlacementConfirm::Show(std::function<void(bool)> onClicked) { UNBUILT; }
void UIHomePlacementConfirm::Hide() { UNBUILT; }
void UIHomePlacementConfirm::ForceCancel() {
    if (instance) instance->Cancel();
}
void UIHomePlacementConfirm::Confirm() { UNBUILT; }
void UIHomePlacementConfirm::Cancel() { UNBUILT; }
void UIHomePlacementConfirm::OnCreated() { UNBUILT; }
void UINewsWorldButton::OnZoomChange(float value) { UNBUILT; }
