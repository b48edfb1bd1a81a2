#include "game/alliance/UnitDonations.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UiWindowDonationRequest.h"
#include "game/basescreens/selection/EnvironmentSelectionInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringFamily.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/ChatManager.h"
#include "game/social/SimpleChatManager.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/world/buildings/FamilyHideout.h"

FIELDS(RequestAllUnitsDonationsResponseElement, donationId, userId, usedCapacity, freeCapacity, totalCapacity,
       createdAt, message)
FIELDS(RequestAllUnitsDonationsResponse, requests)
FIELDS(RequestRemoveDonation, userId, donationId)
FIELDS(AllianceUnitDonations, didFirstTime, AllData)
FIELDS(UnitDonatadInfo, _id, _unitCapacity, _units, _level)
FIELDS(UnitDonationStatus, user_id, maxDonations, donationsMade, usedCapacity, freeCapacity, donatedUnits)
FIELDS(UIUnitDonate, _unit, _txtAmount, _txtCapacity)
OPERATIONS(UIUnitDonate, Donate)
FIELDS(ButtonRequestDonation, BASE(ButtonItemBase))
OPERATIONS(ButtonRequestDonation, OnButtonRequestDonation)
FIELDS(ButtonDontaionRecover)

// ---- Who needs units -----------------------------------------------------------------------------------------------

void AllianceUnitDonations::LoadData() {
    auto network = Network::UnhandledRequest();
    if (network && Player::hasFamily()) network->RequestAllUnitsDonations();
}
void AllianceUnitDonations::OnInitialDataReceived(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    AllData = New<RequestAllUnitsDonationsResponse>(response.GetData<RequestAllUnitsDonationsResponse>());
    if (std::exchange(didFirstTime, true)) return;
    if (ChatManager::Instance) ChatManager::Instance->simpleManager->OnAddUnitDonations(AllData->requests);
}

void AllianceUnitDonations::CreateDonation(const Json& serverData) {
    if (!AllData) AllData = New<RequestAllUnitsDonationsResponse>();
    auto request = New<RequestAllUnitsDonationsResponseElement>(
        FromJson<RequestAllUnitsDonationsResponseElement>(serverData["data"]));
    AllData->requests.Add(request);
    if (ChatManager::Instance) ChatManager::Instance->AddToChat(GetResponseMsg(request));
}
static void RefreshHideoutInfo() {
    if (!As<FamilyHideout>(Velmo::Environment::selected())) return;
    if (auto home = GameUI::Home())
        if (auto info = home->Object()->GetBelow<EnvironmentSelectionInfo>(true)) info->OnRefreshForce();
}
void AllianceUnitDonations::UpdateDonation(const Json& serverData) {
    auto news = FromJson<RequestAllUnitsDonationsResponseElement>(serverData["data"]);
    if (auto known = Find(news.donationId)) {
        known->usedCapacity = news.usedCapacity;
        known->freeCapacity = news.freeCapacity;
    }
    RefreshHideoutInfo();
    if (ChatManager::Instance) ChatManager::Instance->RefreshChatMessage(news.donationId);
}
void AllianceUnitDonations::RemoveDonation(const Json& serverData) {
    auto gone = FromJson<RequestRemoveDonation>(serverData["data"]);
    if (auto known = Find(gone.donationId)) {
        AllData->requests.Remove(known);
        if (ChatManager::Instance) ChatManager::Instance->RemoveMessageById(gone.donationId);
    }
    if (auto popup = HoveringPopups::TroopDonations(); popup && popup->Object()->IsActive()) popup->Close();
}
void AllianceUnitDonations::RemoveAll() {
    if (AllData) AllData->requests.Clear();
    didFirstTime = false;
}
Shared<RequestAllUnitsDonationsResponseElement> AllianceUnitDonations::Find(const std::string& donationId) const {
    if (!AllData) return nullptr;
    auto known = AllData->requests.Find([&](auto& request) { return request->donationId == donationId; });
    return known ? *known : nullptr;
}

Shared<ServerChatResponse> AllianceUnitDonations::GetResponseMsg(
    const Shared<RequestAllUnitsDonationsResponseElement>& singleData) {
    auto line = New<ServerChatResponse>();
    line->id = line->_id = singleData->donationId;
    line->SetMessage(GetDonationText(singleData->userId));
    line->action = "unit-donation-request";
    line->room = "alliance";
    line->time = singleData->createdAt;
    line->user->id = singleData->userId;
    auto member = Player::Family() ? Player::Family()->GetMemberById(singleData->userId) : nullptr;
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
    return Replace(LocalizationManager::GetLocalizedValue("alliance_unit_donation"), "[name]",
                   member ? member->name : "...");
}

void ButtonRequestDonation::OnButtonRequestDonation() {
    if (auto connector = Network::Connector()) connector->RequestDonation(assignedData->itemId);
    GameUI::GetWindow<UiWindowDonationRequest>()->Close();
}

// ---- Giving them ---------------------------------------------------------------------------------------------------

int UIUnitDonate::UnitLevel() const { return UNBUILT; }
void UIUnitDonate::SetAmount(int amount) { UNBUILT; }
void UIUnitDonate::Init(Ptr<CharacterData> data, int amount, HoveringTroopDonations_Type type) { UNBUILT; }
void UIUnitDonate::Init(Ptr<CharacterData> data, int amount, int level, HoveringTroopDonations_Type type) { UNBUILT; }
void UIUnitDonate::Donate() { UNBUILT; }
