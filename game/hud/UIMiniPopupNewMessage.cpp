#include "game/hud/UIMiniPopupNewMessage.h"

FIELDS(UIMiniPopupNewMessage, _txtMessage, _btnAction, _flag, _holderBonus, _textRewardAmount, _textRewardDesc,
       _textRewardAmountIcon, _toggle, _currentData, checkingFamilyInfo, rewardAmountOfGems, invitedSquadName,
       invitedSquadID, _invitationId)
OPERATIONS(UIMiniPopupNewMessage, Close, OnAction, OnShowFamilyInfo)

void UIMiniPopupNewMessage::AddMessage(const Shared<NewMessageData>& data) { UNBUILT; }
void UIMiniPopupNewMessage::Open() { UNBUILT; }
void UIMiniPopupNewMessage::Close() { UNBUILT; }
void UIMiniPopupNewMessage::OnAction() { UNBUILT; }
void UIMiniPopupNewMessage::OnShowFamilyInfo() { UNBUILT; }
