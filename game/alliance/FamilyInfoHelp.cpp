/*
 * Keeps the family's help requests, the number of those the player can still answer, and both
 * directions of help. Count is the one place here that moves that number and the badge together,
 * and the methods that add, remove or complete a request go through it. Helping runs from
 * RespondToAllHelpRequests through SendHelp to OnSendHelpResponses, with the sent ids kept in
 * _helpIds between them. Being helped arrives in OnHelped, which notes the helper and, if the
 * request is the player's own, shortens the process behind it.
 */
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyShop.h"
#include "game/army/ProcessesManager.h"
#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/EnvironmentData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/ChatManager.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

// ---- Who needs help, and how many of them the badge counts ---------------------------------------------------------

static void Count(int change) {
    // The total changes even when there are no badges yet. The badge takes positive amounts both
    // ways, so a change of -2 becomes a removal of 2.
    FamilyInfo::_helpRequestCount = FamilyInfo::_helpRequestCount + change;
    auto badges = NotificationRegistry::Instance;
    if (!badges || change == 0) return;
    change > 0 ? badges->AddToSequence(FamilyInfo::helpRequestNotificationKey, change)
               : badges->RemoveFromSequence(FamilyInfo::helpRequestNotificationKey, -change);
}

void FamilyInfo::AddHelpRequest(const Shared<HelpRequest>& hr) {
    helpRequests.Add(hr);
    // Requests that the player cannot answer are listed as well, but they do not count.
    if (hr->UserCanHelp()) Count(1);
}
void FamilyInfo::RemoveHelpRequest(const Shared<HelpRequest>& hr) {
    auto request = hr;  // may be the list's own entry
    // Counts down only if the request really was in the list, so removing it twice lowers the
    // badge once.
    if (helpRequests.Remove(request) && request->UserCanHelp()) Count(-1);
}
void FamilyInfo::UpdateOrAddHelpRequest(const Shared<HelpRequest>& helpRequest) {
    // A known request keeps its place and its object in the list. OnHelped and OnSendHelpResponses
    // pass that very object after changing it, so for them the call mainly serves to update the
    // chat.
    if (!GetHelpRequestById(helpRequest->id)) AddHelpRequest(helpRequest);
    if (ChatManager::Instance) ChatManager::Instance->OnHelpRequest(helpRequest);
}
void FamilyInfo::RemoveHelpRequestById(const std::string& helpRequestId) {
    // This copy keeps the request alive while the steps below use its id and take it out of the
    // list.
    auto request = GetHelpRequestById(helpRequestId);
    if (!request) return;
    // The id is tried first and the process id second, and one cached entry at most is dropped.
    // After that, CanRequestHelpForJSON no longer finds it and allows asking again.
    int sent = cachedHelpRequests.FindIndex([&](auto& entry) { return entry->id == request->id; });
    if (sent < 0) sent = cachedHelpRequests.FindIndex([&](auto& entry) { return entry->pID == request->processId; });
    if (sent >= 0) cachedHelpRequests.RemoveAt(sent);
    if (ChatManager::Instance) ChatManager::Instance->OnRemoveHelpRequestById(request->id);
    RemoveHelpRequest(request);
}
void FamilyInfo::InitHelpNotifications() {
    // Adds the current number to what is counted already, so the total must be 0 before this.
    Count(helpRequests.CountOf([](auto& request) { return request->UserCanHelp(); }));
}
void FamilyInfo::ResetHelpNotifications() { Count(-_helpRequestCount); }

bool FamilyInfo::CanRequestHelpForJSON(const Shared<FamilyInfo_CachedHR>& cachedHR) const {
    // Null can never be requested; otherwise the id and level together must not have been sent
    // before.
    return cachedHR && !cachedHelpRequests.Any([&](auto& sent) { return *sent == *cachedHR; });
}

// ---- Helping -------------------------------------------------------------------------------------------------------

void FamilyInfo::RespondToAllHelpRequests() {
    // Clears what an earlier round may have left, for instance one that failed and kept its ids.
    _helpReward = 0;
    _helpIds.Clear();
    for (auto& request : helpRequests)
        if (request->UserCanHelp()) _helpIds.Add(request->id);
    _helpCount = _helpIds.Count();
    SendHelp();
}
void FamilyInfo::SendHelp() {
    // The family is looked up again when the answer comes, as the player may have left by then;
    // with no family the answer is dropped.
    Network::HandledRequest()->RequestBuildingUpgradeDonates(_helpIds, Free([](HandledNetworkResponse& answer) {
                                                                 if (auto family = Player::Family())
                                                                     family->OnSendHelpResponses(answer);
                                                             }));
}
void FamilyInfo::OnSendHelpResponses(HandledNetworkResponse& obj) {
    // After a failure nothing has been changed yet, so the requests and the badge stay and the
    // player can try again.
    if (!obj.IsSuccessfull) return SystemMessages::AddMessage(obj.errorMessage());
    auto answer = obj.GetData<FamilyHelpReqAnswerBase>();
    // The count goes to 0 before the requests change. Adding the player as a helper below alters
    // what UserCanHelp says, and one recount at the end replaces step-by-step corrections.
    ResetHelpNotifications();
    Set<std::string> helped;
    for (auto& item : answer.requests) {
        // The request may have been removed while the answer was on its way; such an item is
        // passed over.
        auto request = GetHelpRequestById(item->id);
        if (!request) continue;
        request->helpers.Add(Player::Current()->id);
        UpdateOrAddHelpRequest(request);
        // A set, so the message counts members and not requests: three requests from two members
        // give 2.
        helped.Add(request->userId);
        if (item->creditReward < 1) continue;
        SystemMessages::AddRewardMessage("familyTokens", "", item->creditReward, "");
        Player::Inventory()->AddItem("4", item->creditReward, CollectionItemType::keys);
    }
    if (!helped.Empty()) SystemMessages::AddMessage(Words("you_helped_members", helped.Count()));
    // Takes out everything that was asked for, including requests that the answer does not
    // mention.
    helpRequests.RemoveAll([&](auto& request) { return _helpIds.Contains(request->id); });
    _helpIds.Clear();
    InitHelpNotifications();  // some may have come meanwhile
    if (auto hideout = Hideout(); hideout && hideout->AmountIndicator()) hideout->AmountIndicator()->HideSendHelp();
    GameUI::GetWindow<UIWindowFamilyShop>()->RefreshForChanges();
}

// ---- Being helped --------------------------------------------------------------------------------------------------

void FamilyInfo::OnProcessHelpDonationData(const std::string& processId, int64_t timeToReduce) {
    Managers::Processes()->SpeedUpProcessById(processId, int(timeToReduce));
}
void FamilyInfo::OnHelped(const FamilyUpdateResponse& help) {
    auto request = GetHelpRequestById(help.requestId);
    if (!request) return;
    // Has to be read before the helper is added, as that can change the answer.
    bool couldHelp = request->UserCanHelp();
    request->helpers.Add(help.userId);
    // Only the step from "can help" to "cannot" lowers the count. A request that the player could
    // not answer before was never in it.
    if (couldHelp && !request->UserCanHelp()) Count(-1);  // full without the player
    UpdateOrAddHelpRequest(request);
    // From here on it concerns the player's own request; for others, the list and the chat are all
    // there is to update.
    if (!Player::HasThisId(request->userId)) return;
    auto home = Player::PrimaryWorld();
    // Without a home world, object data or the object itself there is just no message, while the
    // process is still shortened below.
    auto building = home && request->objectMeta ? home->GetEnvironment(request->objectMeta->id) : nullptr;
    if (building) {
        // The helper may no longer be a member, in which case the message has an empty name.
        auto helper = GetMemberById(help.userId);
        SystemMessages::AddMessage(
            Words("info_familyHelp", helper ? helper->name : "", building->data()->Name(), request->objectMeta->level));
    }
    OnProcessHelpDonationData(request->processId, help.timeToReduce);
}
