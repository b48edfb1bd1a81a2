#include "game/hud/HoveringPeople.h"

#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyRecords.h"
#include "game/alliance/UnitDonations.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/social/BattleLogViews.h"
#include "game/social/BattleReportRecords.h"
#include "game/social/ChatRecords.h"
#include "game/social/InboxRecords.h"
#include "game/social/MessageReader.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(HoveringTroopDonations_Type, Default, AllianceWar)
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
FIELDS(HoveringFamilyAdministration, BASE(HoveringPopup), _buttonVisit, _buttonSendDM, _buttonPromote, _buttonDemote,
       _buttonKick, _buttonProfile, _buttonGiveBossRole, _userId)
OPERATIONS(HoveringFamilyAdministration, OnButtonKick, OnButtonPromote, OnButtonDemote, OnButtonGiveBossRole,
           OnButtonVisit, OnButtonSendMessage, ShowProfile)
FIELDS(HoveringFamilyOptions, BASE(HoveringPopup), _buttonMessage, _buttonEdit, _buttonLeave)
OPERATIONS(HoveringFamilyOptions, OnButtonGlobalMessage, OnButtonEditFamily, OnButtonLeaveFamily)
FIELDS(HoveringRankPrivalagies, BASE(HoveringPopup), RankPrivsPrefab, listItemParent, isInit, _objects)
FIELDS(HoveringTroopDonations, BASE(HoveringPopup), _availableUnitAmount, _availableUnitCapacity, _availableUnits,
       _donatedUnits, _unitPrefab, _availableUnitList, _donatedUnitList, hoverType, DonationStatus)

HoveringUserInfo* HoveringUserInfo::Init(const std::string& userId, const std::string& userName, bool hasSquad,
                                         bool disableInvite, bool showTraps, bool showAdmin) {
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
    UNBUILT;
}
void HoveringUserInfo::Close() { UNBUILT; }
void HoveringBattleLogReplay::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot,
                                   bool showArrows) {
    UNBUILT;
}
void HoveringBattleLogReplay::Close() { UNBUILT; }
HoveringMessage* HoveringMessage::Init(const Shared<ServerMessageObject>& data, const std::string& inviteId) {
    return UNBUILT;
}
HoveringReplayOptions* HoveringReplayOptions::Initialize(const Shared<ServerChatResponse>& data) { return UNBUILT; }
void HoveringReplayOptions::OnReplay() { UNBUILT; }
HoveringFamilyAdministration* HoveringFamilyAdministration::Init(const Shared<FamilyMember>& member) { return UNBUILT; }
void HoveringFamilyAdministration::OnButtonKick() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonPromote() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonDemote() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonGiveBossRole() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonVisit() { UNBUILT; }
void HoveringFamilyAdministration::OnButtonSendMessage() { UNBUILT; }
void HoveringFamilyAdministration::ShowProfile() { UNBUILT; }
HoveringFamilyOptions* HoveringFamilyOptions::Init() { return UNBUILT; }
void HoveringFamilyOptions::OnButtonGlobalMessage() { UNBUILT; }
void HoveringFamilyOptions::OnButtonEditFamily() { UNBUILT; }
void HoveringFamilyOptions::OnButtonLeaveFamily() { UNBUILT; }
HoveringRankPrivalagies* HoveringRankPrivalagies::Initialize() { return UNBUILT; }
void HoveringRankPrivalagies::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot,
                                   bool showArrows) {
    UNBUILT;
}
HoveringTroopDonations* HoveringTroopDonations::Init(const Shared<UnitDonationStatus>& status,
                                                     HoveringTroopDonations_Type type, bool viewOnly) {
    return UNBUILT;
}
void HoveringTroopDonations::Refresh(bool initRefresh) { UNBUILT; }
void HoveringTroopDonations::AddToDonatedList(const Shared<CharacterInfo>& item) { UNBUILT; }
void HoveringTroopDonations::Close() { UNBUILT; }
