/*
 * Keeps the family's open requests for units and lets the player answer them. Server messages
 * change the list in AllData, and each change then goes on to OnChanged, the chat and the open
 * popups. Asking runs from AskForUnits through the message window to SendRequest. Giving runs
 * through UIUnitDonate::Donate, which changes the local counts only after the server has agreed.
 * The popup and the pending answer share one UnitDonationStatus object, so both see the same free
 * space.
 */
#include "game/alliance/UnitDonations.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupSendTroops.h"
#include "game/alliance/UIWindowRequestTroopMessage.h"
#include "game/alliance/UiWindowDonationRequest.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/alliance/war/AllianceWarNode.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/UIUnit.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/ProfileRecords.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/RewardItemUtility.h"
#include "game/social/ChatManager.h"
#include "game/social/SimpleChatManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/FamilyHideout.h"

FIELDS(RequestAllUnitsDonationsResponseElement, donationId, userId, usedCapacity, freeCapacity, totalCapacity,
       createdAt, message)
FIELDS(RequestAllUnitsDonationsResponse, requests)
FIELDS(RequestRemoveDonation, userId, donationId)
FIELDS(AllianceUnitDonations, AllData)
FIELDS(UnitDonatadInfo, _id, _unitCapacity, _units, _level)
FIELDS(UnitDonationStatus, user_id, maxDonations, donationsMade, usedCapacity, freeCapacity, donatedUnits)
FIELDS(UIUnitDonate, _unit, _txtAmount, _txtCapacity)
OPERATIONS(UIUnitDonate, Donate)
FIELDS(ButtonRequestDonation, BASE(ButtonItemBase))
OPERATIONS(ButtonRequestDonation, OnButtonRequestDonation)
FIELDS(ButtonDontaionRecover)

// ---- Who needs units -----------------------------------------------------------------------------------------------

void AllianceUnitDonations::LoadData() {
    // The constructor calls this, so a player without a family at that moment sends nothing and
    // needs another call after joining one.
    auto network = Network::UnhandledRequest();
    if (network && Player::hasFamily()) network->RequestAllUnitsDonations();
}
void AllianceUnitDonations::OnInitialDataReceived(HandledNetworkResponse& response) {
    // A failed answer leaves the list as it was; listeners and the chat hear nothing.
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    // The answer replaces the whole list, so elements that somebody still holds from the old one
    // get no more updates.
    AllData = New<RequestAllUnitsDonationsResponse>(response.GetData<RequestAllUnitsDonationsResponse>());
    OnChanged.Raise();
    if (ChatManager::Instance) ChatManager::Instance->simpleManager->OnAddUnitDonations(AllData->requests);
}

void AllianceUnitDonations::CreateDonation(const Json& serverData) {
    // News of a request can come before the first full list, or after that list failed to load.
    if (!AllData) AllData = New<RequestAllUnitsDonationsResponse>();
    auto request = New<RequestAllUnitsDonationsResponseElement>(
        FromJson<RequestAllUnitsDonationsResponseElement>(serverData["data"]));
    AllData->requests.Add(request);
    OnChanged.Raise();
    if (ChatManager::Instance) ChatManager::Instance->AddToChat(GetResponseMsg(request));
}
// Others give, too, while the player still chooses.
static void RefreshRoom(const RequestAllUnitsDonationsResponseElement& news) {
    // Matches by user and not by donation id, because the popup's status knows only the user. War
    // popups are left out: their space belongs to a base on the board, not to a family request.
    auto popup = HoveringPopups::TroopDonations();
    auto status = popup ? popup->DonationStatus : nullptr;
    if (!status || status->user_id != news.userId || popup->hoverType != HoveringTroopDonations_Type::Default) return;
    // Written even while the popup is closed, since the status object stays with it. These are the
    // server's totals, not differences: with 10 used and news of 15, the result is 15.
    status->usedCapacity = news.usedCapacity;
    status->freeCapacity = news.freeCapacity;
    if (popup->IsOpen) popup->Refresh(true);
    GameUI::GetWindow<UIPopupSendTroops>()->RefreshForChanges();
}
void AllianceUnitDonations::UpdateDonation(const Json& serverData) {
    auto news = FromJson<RequestAllUnitsDonationsResponseElement>(serverData["data"]);
    // Only the two capacities change; message, total and creation time stay. An unknown id changes
    // nothing in the list, but the popup is still told below.
    if (auto known = Find(news.donationId)) {
        known->usedCapacity = news.usedCapacity;
        known->freeCapacity = news.freeCapacity;
    }
    OnChanged.Raise();
    RefreshRoom(news);
    if (ChatManager::Instance) ChatManager::Instance->RefreshChatMessage(news.donationId);
}
void AllianceUnitDonations::RemoveDonation(const Json& serverData) {
    auto gone = FromJson<RequestRemoveDonation>(serverData["data"]);
    // The chat line goes only along with a known request, whereas the popups below close by user
    // id, even if the list did not hold the donation.
    if (auto known = Find(gone.donationId)) {
        AllData->requests.Remove(known);
        if (ChatManager::Instance) ChatManager::Instance->RemoveMessageById(gone.donationId);
    }
    OnChanged.Raise();
    auto isAbout = [&](const Shared<UnitDonationStatus>& status) { return status && status->user_id == gone.userId; };
    if (auto popup = HoveringPopups::TroopDonations(); popup->IsOpen && isAbout(popup->DonationStatus)) popup->Close();
    // The window for sending several units keeps a status of its own, so it is checked apart from
    // the popup.
    auto several = GameUI::GetWindow<UIPopupSendTroops>();
    if (several->isOpen() && isAbout(several->status)) several->Close();
}
void AllianceUnitDonations::RemoveAll() {
    if (AllData) AllData->requests.Clear();
    OnChanged.Raise();
}
Shared<RequestAllUnitsDonationsResponseElement> AllianceUnitDonations::Find(const std::string& donationId) const {
    // Null stands both for a list that has not arrived and for an unknown id, so callers need just
    // one check.
    if (!AllData) return nullptr;
    auto known = AllData->requests.Find([&](auto& request) { return request->donationId == donationId; });
    return known ? *known : nullptr;
}

Shared<ServerChatResponse> AllianceUnitDonations::GetResponseMsg(
    const Shared<RequestAllUnitsDonationsResponseElement>& singleData) {
    auto line = New<ServerChatResponse>();
    // The donation id serves as the message id, which is how RefreshChatMessage and
    // RemoveMessageById can later be called with a donation id alone.
    line->id = line->_id = singleData->donationId;
    line->SetMessage(GetDonationText(singleData->userId));
    line->action = "unit-donation-request";
    line->room = "alliance";
    line->time = singleData->createdAt;
    line->user->id = singleData->userId;
    auto member = Player::Family() ? Player::Family()->GetMemberById(singleData->userId) : nullptr;
    // Somebody who is no longer in the family, or a family not loaded yet, still gives a usable
    // line, with the id but without name, avatar or power.
    if (!member) return line;
    line->user->name = member->name;
    line->user->avatar = member->avatar;
    line->user->status = member->status;
    line->user->hasPremium = member->hasPremium;
    line->user->vipLevel = member->vipLevel;
    line->user->power = int(member->power);
    return line;
}
std::string AllianceUnitDonations::GetDonationText(const std::string& userId) {
    auto member = Player::Family() ? Player::Family()->GetMemberById(userId) : nullptr;
    return Replace(Words("alliance_unit_donation"), "[name]", member ? member->name : "...");
}

void AllianceUnitDonations::AskForUnits() {
    // The flag goes up in SendRequest and not here, so closing the message window without sending
    // does not block the next attempt.
    if (isAsking) return;
    auto warn = [](const char* reason) { SystemMessages::AddWarningMessage(Words(reason)); };
    // The checks run from the general to the particular, and the first that fails gives the only
    // warning. The hideout must exist before it can be asked about its capacity.
    if (!Player::CanRequestTroops()) return warn("w_benefit_locked");
    auto hideout = As<FamilyHideout>(FamilyInfo::Hideout());
    if (!hideout) return warn("family_hideout_missing");
    if (!hideout->CanRequest())
        return warn(hideout->CantRequestBecauseOfCapacity() ? "donation_capacity_reached" : "cant_request_troops");
    // The callback keeps a bare pointer to this object, which must therefore outlive the window
    // and the answer to the request.
    GameUI::GetWindow<UIWindowRequestTroopMessage>()->Open(
        [this](const std::string& message, int price) { SendRequest(message, price); });
}
void AllianceUnitDonations::SendRequest(const std::string& message, int price) {
    isAsking = true;
    auto sent = [this](HandledNetworkResponse& answer) {
        // Lowered before the result is looked at; otherwise one failed request would keep
        // AskForUnits blocked.
        isAsking = false;
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        Velmo::Environment::Deselect(false);
        // An answer without "expire" leaves the earlier expiry time in place.
        if (Json expire = answer.responseObject["expire"]; expire.Present())
            Velmo::Game::Instance->UnitRequestExpire = expire.Long();
    };
    // The server learns only whether there is a price, not how much: 50 is sent as true, 0 as
    // false. An empty message becomes UsualMessage.
    Network::HandledRequest()->RequestUnitDonation(message.empty() ? UsualMessage : message, price > 0, Free(sent));
}

void ButtonRequestDonation::OnButtonRequestDonation() {
    // Without a connector nothing is sent; the window closes in both cases.
    if (auto connector = Network::Connector()) connector->RequestDonation(assignedData->itemId);
    GameUI::GetWindow<UiWindowDonationRequest>()->Close();
}

// ---- Giving them ---------------------------------------------------------------------------------------------------

int UIUnitDonate::UnitLevel() const { return _assignedLevel != -1 ? _assignedLevel : Data->Level(); }
void UIUnitDonate::SetAmount(int amount) {
    // The row hides itself when nothing is left: 3 shows "x3", while 0 hides the whole object.
    _availableAmount = amount;
    _txtAmount->SetText(Format("x{0}", amount));
    Object()->SetActive(amount > 0);
}
void UIUnitDonate::Init(Ptr<CharacterData> data, int amount, HoveringTroopDonations_Type type) {
    // The level -1 means "none given", and UnitLevel then reads the level from Data.
    Init(data, amount, -1, type);
}
void UIUnitDonate::Init(Ptr<CharacterData> data, int amount, int level, HoveringTroopDonations_Type type) {
    _type = type;
    _assignedLevel = level;
    Data = data;
    _unit->Init(data, data->IsAvailableForUser(), level);
    _txtCapacity->SetText(data->unitCapacity);
    // Comes last because it also decides whether the row is visible.
    SetAmount(amount);
}

// Who gets it, and in the war which base.
static Json Receiver(const UnitDonationStatus& status, bool isWar) {
    // A family request is addressed by the user in the status. In a war the receiver is the owner
    // of the selected node, and both war ids go along; this needs an open board with a selected
    // node and loaded war data.
    if (!isWar) return Json::Object("userId", status.user_id);
    auto war = AllianceWar::WarData();
    return Json::Object("userId", AllianceWar::Board()->SelectedNode->UserData->id, "warId", war->warId, "squadWarId",
                        war->squadWarId);
}
// The player may look at another base by now.
static void TellBoard(const std::string& userId, bool isFull) {
    // Looks the member up again by id, since the war data may have been replaced while the answer
    // was on its way. Only the player's own team is searched.
    auto war = AllianceWar::WarData();
    int index = 0;
    auto member = war ? war->GetPlayerTournamentTeamData(userId, index) : nullptr;
    if (!member) return;
    member->donationFull = isFull;
    if (auto board = AllianceWar::Board()) board->RefreshNodes();
}
void UIUnitDonate::TakeThanks(const HandledNetworkResponse& answer) {
    // The reward is optional. Its item id comes as a number, but the inventory wants text.
    Json item = answer.responseObject["item"];
    if (item.Present()) RewardItemUtility::AddToInventory(ToText(item["item"].Int()), item["amount"].Int(), "", true);
}

void UIUnitDonate::Donate() {
    // The shared pointer is held until the answer comes, so the counts go to the right receiver
    // even if the popup has moved on.
    auto status = HoveringPopups::TroopDonations()->DonationStatus;
    int room = Data->unitCapacity;
    auto refuse = [](const char* reason) { SystemMessages::AddWarningMessage(Words(reason)); };
    if (status->DonationLimitReached()) return refuse("donation_limit_reached");
    // One press gives one unit, so its whole size must fit. With 4 free, a unit of size 5 is
    // refused; with 5 free it goes in and leaves 0.
    if (status->freeCapacity < room) return refuse("donation_capacity_reached");

    bool isWar = _type == HoveringTroopDonations_Type::AllianceWar;
    CharacterInfo unit;
    unit.id = Data->id();
    unit.level = Data->Level();
    unit.amount = 1;
    Json fields = Json::Object("units", ToJson(List<CharacterInfo>{unit}));
    // Must come before the callback is built, which copies "userId" out of the merged fields.
    fields.Merge(Receiver(*status, isWar));
    // The popup may have been closed, or be about somebody else by now.
    auto given = [status, unit, room, isWar, userId = fields["userId"].Text()](HandledNetworkResponse& answer) {
        // Nothing has been counted yet, so a refusal by the server needs no undoing.
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        Managers::Recruitment()->OnRemoveReadyUnit(unit.id, 1);
        status->donationsMade++;
        status->usedCapacity += room;
        status->freeCapacity -= room;
        if (auto& donated = Player::Current()->unitDonations) donated->donated++;
        // In a war the board marks the base as full once no space is left; elsewhere the giver may
        // get a reward.
        isWar ? TellBoard(userId, status->freeCapacity < 1) : TakeThanks(answer);
        auto popup = HoveringPopups::TroopDonations();
        // Compares the objects, not the user ids: a popup opened anew with another status is left
        // alone.
        if (!popup->IsOpen || popup->DonationStatus != status) return;
        popup->AddToDonatedList(unit);
        popup->Refresh();
        // Asked again after Refresh, so that a popup which has closed meanwhile is not closed
        // twice.
        if (popup->IsOpen && status->freeCapacity < 1) popup->Close();
    };
    Network::Ask(isWar ? "AllianceWar/DonateUnit" : "DonateUnits", fields, Free(given), false);
}
