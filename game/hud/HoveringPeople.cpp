#include "game/hud/HoveringPeople.h"

FIELDS(HoveringUserInfo_ButtonStruct, name, show, style)
FIELDS(HoveringUserInfo, BASE(HoveringPopup), _buttonVisit, _buttonFamilyShow, _buttonInviteToFamily,
       _buttonSendMessage, _buttonProfile, _buttonDebug, _templateButton, _buttonPromote, _buttonDemote,
       _buttonGiveBossRole, toClean, _battleReportData, _chatMessageData, _familyId, _showTraps, _userId, _userName,
       closeAll)
OPERATIONS(HoveringUserInfo, Visit, ShowFamilyInfo, Invite, Report, Mute, OnButtonPromote, OnButtonDemote,
           OnButtonGiveBossRole, SendMessage, ShowProfile, OnDebugFight)
FIELDS(HoveringBattleLogUser, BASE(HoveringPopup), ui)
FIELDS(HoveringBattleLogReplay, BASE(HoveringPopup), replay)
FIELDS(HoveringMessage, BASE(HoveringPopup), header, messageView)
FIELDS(HoveringReplayOptions, BASE(HoveringPopup), MarkButton, assignedReplayID, assignedData)
OPERATIONS(HoveringReplayOptions, OnReplay)

Ptr<HoveringUserInfo> HoveringUserInfo::Init(const std::string& userId, const std::string& userName, bool hasSquad,
                                             bool disableInvite, bool showTraps, bool showAdmin) {
    return UNBUILT;
}
Ptr<HoveringUserInfo> HoveringUserInfo::Init(const std::string& userId, const std::string& familyId,
                                             const std::string& userName, bool closeAllBeforeShowInfo,
                                             const Shared<BattleReportData>& reportData,
                                             const Shared<ServerChatResponse>& messageData, bool showTraps,
                                             bool showAdmin) {
    return UNBUILT;
}
bool HoveringUserInfo::IsAnythingVisible() const { return UNBUILT; }
void HoveringUserInfo::Visit() { UNBUILT; }
void HoveringUserInfo::ShowFamilyInfo() { UNBUILT; }
void HoveringUserInfo::Invite() { UNBUILT; }
void HoveringUserInfo::Report() { UNBUILT; }
void HoveringUserInfo::Mute() { UNBUILT; }
void HoveringUserInfo::OnButtonPromote() { UNBUILT; }
void HoveringUserInfo::OnButtonDemote() { UNBUILT; }
void HoveringUserInfo::OnButtonGiveBossRole() { UNBUILT; }
void HoveringUserInfo::SendMessage() { UNBUILT; }
void HoveringUserInfo::ShowProfile() { UNBUILT; }
void HoveringUserInfo::OnDebugFight() { UNBUILT; }
void HoveringUserInfo::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot, bool showArrows) {
    HoveringPopup::Open(position, pivotPosition, forceToPivot, showArrows);
    UNBUILT;
}
void HoveringUserInfo::Close() {
    HoveringPopup::Close();
    UNBUILT;
}
void HoveringBattleLogReplay::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot,
                                   bool showArrows) {
    HoveringPopup::Open(position, pivotPosition, forceToPivot, showArrows);
    UNBUILT;
}
void HoveringBattleLogReplay::Close() {
    HoveringPopup::Close();
    UNBUILT;
}
Ptr<HoveringMessage> HoveringMessage::Init(const Shared<ServerMessageObject>& data, const std::string& inviteId) {
    return UNBUILT;
}
Ptr<HoveringReplayOptions> HoveringReplayOptions::Initialize(const Shared<ServerChatResponse>& data) { return UNBUILT; }
void HoveringReplayOptions::OnReplay() { UNBUILT; }
