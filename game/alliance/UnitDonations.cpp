#include "game/alliance/UnitDonations.h"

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

void AllianceUnitDonations::LoadData() { UNBUILT; }
void AllianceUnitDonations::OnInitialDataReceived(HandledNetworkResponse& response) { UNBUILT; }
void AllianceUnitDonations::CreateDonation(const Json& serverData) { UNBUILT; }
void AllianceUnitDonations::UpdateDonation(const Json& serverData) { UNBUILT; }
void AllianceUnitDonations::RemoveDonation(const Json& serverData) { UNBUILT; }
Shared<ServerChatResponse> AllianceUnitDonations::GetResponseMsg(
    const Shared<RequestAllUnitsDonationsResponseElement>& singleData) {
    return UNBUILT;
}
std::string AllianceUnitDonations::GetDonationText(const std::string& userId) { return UNBUILT; }
void AllianceUnitDonations::RemoveAll() {
    if (AllData) AllData->requests.Clear();
    didFirstTime = false;
}

int UIUnitDonate::UnitLevel() const { return UNBUILT; }
void UIUnitDonate::SetAmount(int amount) { UNBUILT; }
void UIUnitDonate::Init(Ptr<CharacterData> data, int amount, HoveringTroopDonations_Type type) { UNBUILT; }
void UIUnitDonate::Init(Ptr<CharacterData> data, int amount, int level, HoveringTroopDonations_Type type) { UNBUILT; }
void UIUnitDonate::Donate() { UNBUILT; }

void ButtonRequestDonation::OnButtonRequestDonation() { UNBUILT; }
