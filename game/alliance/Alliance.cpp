#include "game/alliance/Alliance.h"

#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/FamilyInfo.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/ui/badges/NotificationRegistry.h"

FIELDS(AllianceDetails, name, tag, members, rankPoints, minPower, description, privacy, status, avatar, roleIcon,
       isTagEnclosed)
OPERATIONS(AllianceDetails, TakeOver, Leave, ShowStatusInfo, ShowSettings)

Session<std::string> Alliance::LastSelectedMemberId;

Shared<FamilyInfo> Alliance::Data() { return Player::Family(); }
void Alliance::Edit() { UNBUILT; }
void Alliance::SendMessage() { UNBUILT; }
void Alliance::OnButtonSendMessage() { UNBUILT; }
void Alliance::Leave() { UNBUILT; }
void Alliance::OnButtonPromote(const std::string& id) { UNBUILT; }
void Alliance::OnButtonDemote(const std::string& id) { UNBUILT; }
void Alliance::OnButtonGiveBossRole(const std::string& id) { UNBUILT; }
void Alliance::OnButtonKick(const std::string& id) { UNBUILT; }
void Alliance::OnButtonVisit(const std::string& id) { UNBUILT; }
void Alliance::TakeOver() { UNBUILT; }
void Alliance::AcceptInvite(const std::string& invitationId, const std::string& familyName) { UNBUILT; }
void Alliance::SetUnseenJoinRequests(const List<Shared<AllianceJoinAcceptData>>& requests) {
    auto seen = ParseLong(Player::Current()->GetDynamicVariableValue(LAST_JOIN_REQUEST));
    if (!seen || !NotificationRegistry::Instance) return;
    int unseen = requests.CountOf([&](auto& request) { return request->createdAt > *seen; });
    if (unseen > 0) NotificationRegistry::Instance->AddJoinRequestNotif(unseen);
}

std::string AllianceDetails::Privacy() const { return _data->IsOpen() ? "open" : "invite"; }
void AllianceDetails::Initialize(const Shared<FamilyInfo>& family) { UNBUILT; }
void AllianceDetails::ShowStatusInfo() { UNBUILT; }
void AllianceDetails::ShowSettings() { UNBUILT; }
