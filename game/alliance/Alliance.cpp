#include "game/alliance/Alliance.h"

#include "game/alliance/FamilyInfo.h"
#include "game/data/player/Player.h"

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
void Alliance::SetUnseenJoinRequests(const List<Shared<AllianceJoinAcceptData>>& requests) { UNBUILT; }

std::string AllianceDetails::Privacy() const { return _data->IsOpen() ? "open" : "invite"; }
void AllianceDetails::Initialize(const Shared<FamilyInfo>& family) { UNBUILT; }
void AllianceDetails::ShowStatusInfo() { UNBUILT; }
void AllianceDetails::ShowSettings() { UNBUILT; }
