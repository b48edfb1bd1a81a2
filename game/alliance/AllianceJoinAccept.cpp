#include "game/alliance/AllianceJoinAccept.h"

#include "game/social/InboxRecords.h"

FIELDS(AllianceJoinAcceptDataUser, id, name, avatar, avatarFrame, rank, vipLevel, premium)
FIELDS(AllianceJoinAcceptData, message, id, createdAt, user)
FIELDS(AllianceGetJoinRequestsResponse, data)
FIELDS(AllianceJoinAcceptReceivedResponse, type, data)
FIELDS(AllianceJoinAccept, isUpdating, AllData, didFirstTime)
FIELDS(InviteUserData, id, power, vipLevel, hasPremium, invited, avatar, avatarFrame, name, rank, invitationSent)
FIELDS(InviteUserList, users)
FIELDS(OfflineInvites, invites)

Session<Shared<OfflineInvites>> MessageHelper::_offlineInvites;

void AllianceJoinAccept::LoadData() { UNBUILT; }
void AllianceJoinAccept::OnInitialDataReceived(HandledNetworkResponse& response) { UNBUILT; }
void AllianceJoinAccept::OnExtraDataReceived(const Json& response) { UNBUILT; }
Shared<ServerChatResponse> AllianceJoinAccept::GetResponseMsg(const Shared<AllianceJoinAcceptData>& singleData) {
    return UNBUILT;
}
void AllianceJoinAccept::RemoveAll() {
    AllData.Clear();
    didFirstTime = isUpdating = false;
}

void MessageHelper::ProcessMessage(const std::string& message, bool processInstantly) { UNBUILT; }
void MessageHelper::OnReceivedOfflineInvites(const Shared<OfflineInvites>& data) { UNBUILT; }
void MessageHelper::CheckForNewInvites() { UNBUILT; }
void MessageHelper::GetFamilyData(const std::string& id, std::function<void(Shared<FamilyInfo>)> onSuccess) { UNBUILT; }
