/*
 * Keeps the list of players who ask to join the family, and shows the player invitations from
 * other families. Join requests come as a whole list or one at a time; both paths update AllData,
 * the badge and the chat, and match requests by id. Invitations are either shown at once, after
 * the family's data is fetched, or queued until CheckForNewInvites takes the first one not yet
 * seen on this device. The flags isAsking and isPutOff and the open window hold back the next one.
 */
#include "game/alliance/AllianceJoinAccept.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupFamilyOptions.h"
#include "game/alliance/UIWindowFamilyInvite.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/PendingPopups.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/ChatManager.h"
#include "game/social/InboxRecords.h"
#include "game/social/SimpleChatManager.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"

FIELDS(AllianceJoinAcceptDataUser, id, name, avatar, avatarFrame, rank, vipLevel, premium)
FIELDS(AllianceJoinAcceptData, message, id, createdAt, user)
FIELDS(AllianceGetJoinRequestsResponse, data)
FIELDS(AllianceJoinAcceptReceivedResponse, type, data)
FIELDS(AllianceJoinAccept, isUpdating, AllData, didFirstTime)
FIELDS(InviteUserData, id, power, vipLevel, hasPremium, invited, avatar, avatarFrame, name, rank, invitationSent)
FIELDS(InviteUserList, users)
FIELDS(OfflineInvites, invites)

Session<Shared<OfflineInvites>> MessageHelper::_offlineInvites;
Session<bool> MessageHelper::isAsking, MessageHelper::isPutOff;

// ---- Who wants to join ---------------------------------------------------------------------------------------------

static bool Has(const List<Shared<AllianceJoinAcceptData>>& list, const AllianceJoinAcceptData& request) {
    // Compares ids and not pointers, because each answer is parsed into new objects.
    return list.Any([&](auto& known) { return known->id == request.id; });
}
void AllianceJoinAccept::LoadData() {
    auto network = Network::UnhandledRequest();
    // Without a family there is no list to ask for, and isUpdating stays as it was.
    if (!network || !Player::hasFamily()) return;
    isUpdating = true;
    network->RequestGetJoinList();
}
void AllianceJoinAccept::OnInitialDataReceived(HandledNetworkResponse& response) {
    isUpdating = false;
    // After a failure the old list and didFirstTime stay, so the next list that arrives is
    // compared with the last good one or still counts as the first.
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    auto before = std::exchange(AllData, response.GetData<AllianceGetJoinRequestsResponse>().data);
    if (ChatManager::Instance) ChatManager::Instance->simpleManager->OnAddAllianceJoinRequests(AllData);
    // The first list goes to the badge as a whole. Later ones only adjust it by the difference:
    // from a, b to b, c takes one away for a and adds one for c, while b isn't counted twice.
    if (!std::exchange(didFirstTime, true)) return Alliance::SetUnseenJoinRequests(AllData);
    auto badges = NotificationRegistry::Instance;
    for (auto& request : before)
        if (!Has(AllData, *request)) badges->RemoveJoinRequestNotif_Single();
    for (auto& request : AllData)
        if (!Has(before, *request)) badges->AddJoinRequestNotif(1);
}
void AllianceJoinAccept::OnExtraDataReceived(const Json& response) {
    auto request = FromJson<AllianceJoinAcceptReceivedResponse>(response).data;
    if (!request) return;
    // A request that is already known is neither stored nor counted again, but its line still goes
    // to the chat below.
    if (!Has(AllData, *request)) {
        AllData.Add(request);
        if (!isUpdating) NotificationRegistry::Instance->AddJoinRequestNotif(1);  // the list counts its own
    }
    if (ChatManager::Instance) ChatManager::Instance->AddToChat(GetResponseMsg(request));
    auto popup = GameUI::GetWindow<UIPopupFamilyOptions>();
    // Opens the approval screen again so that it includes the new request, but only if the popup
    // is open on that screen.
    if (popup->isOpen() && UIPopupFamilyOptions::lastOpenScreen == 1) popup->OpenApprove();
}
void AllianceJoinAccept::Remove(const List<std::string>& ids) {
    AllData.RemoveAll([&](auto& request) { return ids.Contains(request->id); });
}
void AllianceJoinAccept::RemoveAll() {
    AllData.Clear();
    // With didFirstTime cleared, the next list is treated as a first one and not compared with the
    // emptied list.
    didFirstTime = isUpdating = false;
}
Shared<ServerChatResponse> AllianceJoinAccept::GetResponseMsg(const Shared<AllianceJoinAcceptData>& singleData) {
    auto line = New<ServerChatResponse>();
    // The chat line takes the id of the request, so the two can be matched later.
    line->id = line->_id = singleData->id;
    // A message of nothing but spaces counts as empty and gets the standard text.
    line->msg = Trim(singleData->message).empty() ? Words("message_join_squad") : singleData->message;
    line->action = "process-invite";
    line->room = "alliance";
    line->time = singleData->createdAt;
    // A request without a user leaves the sender's fields at their defaults.
    if (auto user = singleData->user) {
        line->user->id = user->id;
        line->user->name = user->name;
        line->user->avatar = user->avatar;
        line->user->vipLevel = user->vipLevel;
        line->user->hasPremium = user->premium;
    }
    return line;
}

// ---- Invitations ---------------------------------------------------------------------------------------------------

void MessageHelper::ProcessMessage(const Shared<NewMessageData>& invitation, bool processInstantly) {
    // Whoever already has a family gets no invitations, neither shown nor queued.
    if (!invitation->IsFamilyInvite() || !invitation->squad || Player::hasFamily()) return;
    if (processInstantly)
        return GetFamilyData(invitation->squad->id, [invitation](const Shared<FamilyInfo>& family) {
            PendingPopups::ShowOnceFree([=] {
                // Asked again because the popup may wait its turn, and the player may have joined
                // a family since the request was sent.
                if (!Player::hasFamily()) GameUI::GetWindow<UIWindowFamilyInvite>()->Open(family, invitation);
            });
        });
    if (!_offlineInvites) _offlineInvites = New<OfflineInvites>();
    _offlineInvites->invites.Add(invitation);
}
void MessageHelper::OnReceivedOfflineInvites(const Shared<OfflineInvites>& data) {
    _offlineInvites = data;
    CheckForNewInvites();
}
void MessageHelper::CheckForNewInvites() {
    // isAsking covers the time between the request and its answer, when the window isn't open yet
    // and a second call would otherwise fetch another invitation.
    if (!_offlineInvites || isAsking || isPutOff || !Player::Current()->auto_invites) return;
    if (GameUI::GetWindow<UIWindowFamilyInvite>()->isOpen()) return;  // the next one follows when it is answered
    // The search also writes: Remember stores the first unseen invitation and ends the search
    // there. With A seen and B and C new, B is stored and returned, and C stays unseen for a later
    // call.
    auto next = _offlineInvites->invites.Find(Remember);
    if (next) ProcessMessage(*next, true);
}
bool MessageHelper::Remember(const Shared<NewMessageData>& invitation) {
    auto seen = FileSaveManager::LoadSettings<OfflineInvites>(CacheSeenInvites);
    // Invitations are recognised by invitation_id, so a second invitation from the same family
    // under another id is shown again.
    if (seen.invites.Any([&](auto& known) { return known->invitation_id == invitation->invitation_id; })) return false;
    seen.invites.Add(invitation);
    FileSaveManager::SaveRecord(seen, CacheSeenInvites);
    return true;
}
void MessageHelper::GetFamilyData(const std::string& id, std::function<void(Shared<FamilyInfo>)> onSuccess) {
    isAsking = true;
    auto answered = [onSuccess](HandledNetworkResponse& answer) {
        // Cleared before the result is checked, so that a failed request doesn't block later
        // invitations.
        isAsking = false;
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        onSuccess(New<FamilyInfo>(answer.GetData<FamilyInfo>()));
    };
    // Other requests are on their way while the player comes home.
    HandledNetworkAsyncRequests::SendAside("SquadData", New<DataPacket>(Json::Object("id", id)), Free(answered));
}
