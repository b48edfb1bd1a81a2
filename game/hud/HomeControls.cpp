#include "game/hud/HomeControls.h"

#include "game/alliance/FamilyFlag.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/social/InboxRecords.h"
#include "game/ui/widgets/SmallButtons.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIMiniPopupNewMessage, BASE(Component), _txtMessage, _btnAction, _flag, _holderBonus, _textRewardAmount,
       _textRewardDesc, _textRewardAmountIcon, _toggle, _currentData, checkingFamilyInfo, rewardAmountOfGems,
       invitedSquadName, invitedSquadID, _invitationId)
OPERATIONS(UIMiniPopupNewMessage, Close, OnAction, OnShowFamilyInfo)
FIELDS(UIReturnToBase, BASE(Component), txtDistance, direction, btnReturnToBase, offsetExpand, minX, maxX, minZ, maxZ,
       originPosition, gameCamera, parentCamera)
OPERATIONS(UIReturnToBase, OnReturnToBase)
FIELDS(UIHomeExtraButtons, BASE(Component), _canvasGroup, _buttons, _delayOnShow, _delayOnHide, _visible)
OPERATIONS(UIHomeExtraButtons, ToggleVisibility)
FIELDS(UIHomeExtraExtraButtons, BASE(Component), _canvasGroup, _delayOnShow, _delayOnHide, _visible)
OPERATIONS(UIHomeExtraExtraButtons, ToggleVisibility)
FIELDS(UIHomePlacementConfirm, BASE(Component))
OPERATIONS(UIHomePlacementConfirm, Confirm, Cancel)
FIELDS(UINewsWorldButton, BASE(Component), _content, _multiplier, _minScale, _maxScale)
OPERATIONS(UINewsWorldButton, OnZoomChange)

void UIMiniPopupNewMessage::AddMessage(const Shared<NewMessageData>& data) { UNBUILT; }
void UIMiniPopupNewMessage::Open() { UNBUILT; }
void UIMiniPopupNewMessage::Close() { UNBUILT; }
void UIMiniPopupNewMessage::OnAction() { UNBUILT; }
void UIMiniPopupNewMessage::OnShowFamilyInfo() { UNBUILT; }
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
