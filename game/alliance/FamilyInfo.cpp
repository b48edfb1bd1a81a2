#include "game/alliance/FamilyInfo.h"

#include "game/alliance/AllianceRoles.h"
#include "game/data/player/Player.h"

FIELDS(JoinRequestData, count, list)
FIELDS(FamilyInfo_CachedHR, id, pID, level)
FIELDS(FamilyInfo_ExchangeHistoryData, user, timestamp, type, key, claimed)
FIELDS(FamilyShopItemData, itemId, slotNumber, createdAt, addedBy, isBought, weaponLevel, familyCash)
FIELDS(FamilyShopHistoryItemData, userId, date, price, currency, itemId, itemType, amount)
FIELDS(FamilyShopRequestData, itemId, requestedBy)
FIELDS(FamilyInfo, id, name, tag, description, emblem, type, level, experiance, min_power, power, goldCoins,
       blackCredits, techPoints, godfatherLeaveDate, maxMembers, max_members, weekDealResetDate, completionScore,
       giftCount, joinRequestCount, flag, elo, members, perks, cachedHelpRequests, helpRequests, familyShopItems,
       shopHistory, requestedShopItems, revenges, exchanges, bounties)

Lasting<Event<>> FamilyInfo::OnRemoveMember;
Session<int> FamilyInfo::_helpRequestCount;

Shared<FamilyMember> FamilyInfo::GetMemberById(const std::string& id) const {
    auto found = members.Find([&](auto& entry) { return entry->id == id; });
    return found ? *found : nullptr;
}
Shared<FamilyMember> FamilyInfo::GetCurrentPlayerMemberInfo() const {
    auto found = members.Find([&](auto& entry) { return Player::HasThisId(entry->id); });
    return found ? *found : nullptr;
}
bool FamilyInfo::isMember() const { return bool(GetCurrentPlayerMemberInfo()); }
int FamilyInfo::GetStatusIdByPlayerId(const std::string& playerId) const {
    auto member = GetMemberById(playerId);
    return member ? member->status : -1;
}
Shared<FamilyMember> FamilyInfo::GetBoss() const {
    auto found = members.Find([&](auto& entry) { return entry->status == AllianceRoles::BOSS; });
    return found ? *found : nullptr;
}
int FamilyInfo::CommanderCount() const {
    return members.Where([](auto& member) { return member->status == AllianceRoles::COMMANDER; }).Count();
}
int FamilyInfo::OfficerCount() const {
    return members.Where([](auto& member) { return member->status == AllianceRoles::OFFICER; }).Count();
}
bool FamilyInfo::FamilyHasAdviser() const {
    return members.Any([](auto& member) { return member->status == AllianceRoles::ADVISER; });
}
Shared<FamilyPerk> FamilyInfo::GetFamilyPerkById(const std::string& id) const {
    auto found = perks.Find([&](auto& entry) { return entry->id == id; });
    return found ? *found : nullptr;
}
Shared<HelpRequest> FamilyInfo::GetHelpRequestById(const std::string& id) const {
    auto found = helpRequests.Find([&](auto& entry) { return entry->id == id; });
    return found ? *found : nullptr;
}
bool FamilyInfo::DidCurrentPlayerAlreadyAttacked(const std::string& replayId) const { return UNBUILT; }
bool FamilyInfo::CanTakeOver(int64_t& timeRemaining, bool& isOnlineNow) const { return UNBUILT; }
bool FamilyInfo::UpdateOrAddMemberById(const Shared<FamilyMember>& data) { return UNBUILT; }
void FamilyInfo::RemoveMember(const std::string& id, const std::string& reason) { UNBUILT; }
void FamilyInfo::LeaveSquad(bool kicked) { UNBUILT; }
void FamilyInfo::SetNewBoss() { UNBUILT; }
void FamilyInfo::UpdatePerk(const Shared<FamilyUpdateResponse>& responseData) { UNBUILT; }
void FamilyInfo::SetFavoritePerkById(const std::string& id) {
    for (auto& perk : perks) perk->favorite = perk->id == id;
}
void FamilyInfo::UpdatePerkUpgradeById(const std::string& id, int64_t start, int64_t end) { UNBUILT; }
void FamilyInfo::UpdateXp(const Shared<FamilyUpdateResponse>& responseData) {
    level = responseData->data->level;
    experiance = responseData->data->experiance;
}
void FamilyInfo::AddAttackToRevengeList(const std::string& replayId, const std::string& playerId) { UNBUILT; }
void FamilyInfo::InitGiftNotifications() { UNBUILT; }
void FamilyInfo::OnSquadUpdatedMessage(const Json& serverData) { UNBUILT; }
void FamilyInfo::OnJoinedFamily() { UNBUILT; }
void FamilyInfo::AddHelpRequest(const Shared<HelpRequest>& hr) { UNBUILT; }
void FamilyInfo::RemoveHelpRequest(const Shared<HelpRequest>& hr) { UNBUILT; }
void FamilyInfo::UpdateOrAddHelpRequest(const Shared<HelpRequest>& helpRequest) { UNBUILT; }
void FamilyInfo::RemoveHelpRequestById(const std::string& helpRequestId) { UNBUILT; }
void FamilyInfo::InitHelpNotifications() { UNBUILT; }
void FamilyInfo::ResetHelpNotifications() { UNBUILT; }
bool FamilyInfo::CanRequestHelpForJSON(const Shared<FamilyInfo_CachedHR>& cachedHR) const {
    return cachedHR && !cachedHelpRequests.Any([&](auto& sent) { return *sent == *cachedHR; });
}
void FamilyInfo::OnProcessHelpDonationData(const std::string& processId, int64_t timeToReduce) { UNBUILT; }
void FamilyInfo::RespondToAllHelpRequests() { UNBUILT; }
void FamilyInfo::SendHelp() { UNBUILT; }
void FamilyInfo::OnSendHelpResponses(HandledNetworkResponse& obj) { UNBUILT; }
