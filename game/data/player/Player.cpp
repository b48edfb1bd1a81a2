/*
 * Answers questions about the current player by reading records that hang on the hub and comparing
 * them with limits from the database. The accessors at the top fetch those records, and the later
 * checks build on them: a feature gate compares the headquarters level or league with an unlock
 * limit, and a family benefit needs membership first. The changes at the end write to the same
 * records and then tell the screens and badges. There, order matters: the record is replaced
 * before anything that displays it is refreshed.
 */
#include "game/data/player/Player.h"

#include "game/account/Analytics.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupNewAliance.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/events/EventManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/BattleLogData.h"
#include "game/data/records/ShopPacks.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/districts/DistrictLogic.h"

Session<bool> Player::_offlineDonationsWatched = false;
Session<bool> Player::_offlineVisitsWatched = false;
// UpdateRank writes this only when the league index changes, so a later gain inside the same
// league leaves the earlier value standing.
Session<int> Player::LeagueChanged = 0;
Session<Shared<ShopPacks>> Player::ShopPacksData;
Session<int> Player::ShopDoubleGoldIndex = 0;

// The next league is the next lower division, or after the last one the league above. Divisions count through all
// leagues; here only their place within one matters. The first two leagues have one each.
League League::GetNextLeague() const {
    // Turns the running division number into a place from 1 to 3. Division 9 gives (9 - 1) % 3 + 1
    // = 3, so League(4, 9) is followed by League(4, 2), while division 7 gives place 1 and moves
    // on to League(5, 3). A missing division counts as place 1.
    int place = division && league > 1 ? (*division - 1) % 3 + 1 : 1;
    if (place != 1) return League(league, place - 1);
    // The cap keeps the index inside the league database. The division returned is a place within
    // the league, not a running number.
    return League(std::min(league + 1, Database::LeagueDatabase()->LeagueCount - 1), 3);
}

// Accessors that go through this give null while there is no hub. Those that read the instance
// directly need it to exist already.
static Ptr<Velmo::Game> Hub() { return Velmo::Game::Instance; }

Shared<PlayerInfo> Player::Current() { return Hub() ? Hub()->playerInfo : nullptr; }
Ptr<::Combat> Player::Combat() { return Hub() ? Hub()->Combat() : nullptr; }
Ptr<World> Player::PrimaryWorld() { return Velmo::Game::Instance->PrimaryWorld(); }
Shared<InventoryInfo> Player::Inventory() { return Velmo::Game::Instance->inventoryInfo; }
void Player::SetInventory(const Shared<InventoryInfo>& inventory) { Velmo::Game::Instance->inventoryInfo = inventory; }
Shared<VipInfo> Player::Vip() { return Velmo::Game::Instance->vipInfo; }
Shared<FamilyInfo> Player::Family() { return Hub() ? Hub()->familyInfo : nullptr; }
Ptr<PowerLevelManager> Player::Power() { return Hub() ? Hub()->PowerManager : nullptr; }
Ptr<DistrictLogic> Player::DistrictData() { return Velmo::Game::Instance->DistrictLogic; }
Shared<ContentUnlockRequirements> Player::Unlocks() { return Database::PlayerDatabase()->contentUnlockRequirements; }
SimpleUserSettingsClass Player::SaveData() {
    return FileSaveManager::LoadSettings<SimpleUserSettingsClass>("SimpleUserSettings");
}
// True only if the server sent an explicit false. Without a connector, or with the key absent or
// not a boolean, the answer is false, so a player isn't taken for a newcomer by mistake.
bool Player::IsFirstSessionEver() {
    auto connector = Network::Connector();
    if (!connector) return false;
    Json hadOne = connector->HomeDownloader->homeData["hadFirstSession"];
    return hadOne.IsBool() && !hadOne.Bool();
}
// The rank functions read through Current() without a check, so they need a loaded player whose
// rank record is present.
int Player::Rank() { return Current()->rank->current; }
void Player::SetRank(int rank) { Current()->rank->current = rank; }
int Player::BestRank() { return Current()->rank->best; }
void Player::SetBestRank(int rank) { Current()->rank->best = rank; }
::League Player::League() { return GameUtility::RankToLeague(Rank()); }
bool Player::HasUnclaimedDailyLoginReward() { return Current()->dailyReward->canClaim; }
Shared<RechargeDeal> Player::RechargePackData() { return Current()->rechargeDeal; }
void Player::SetRechargePackData(const Shared<RechargeDeal>& deal) { Current()->rechargeDeal = deal; }
int Player::FamilyChips() { return Inventory()->GetItemCount("4"); }
int64_t Player::Gold() { return PrimaryWorld()->rubyContainer.current(); }

static Ptr<Velmo::Building> Headquarters() {
    return Player::PrimaryWorld()->GetBuildingByType(BuildingType::VelmoHeadquarters);
}
// Level 0 keeps every gate with a positive limit closed while there is no headquarters.
int Player::HeadquarterLevel() {
    auto headquarters = Headquarters();
    return headquarters ? headquarters->level() : 0;
}
int Player::HeadquarterVisualLevel() {
    auto headquarters = Headquarters();
    return headquarters ? headquarters->levelData()->visualLevel : 1;
}
bool Player::HasBlackMarket() { return PrimaryWorld()->GetBuildingByType(BuildingType::BlackMarket) != nullptr; }

// ---- Family

static bool HasBenefit(const std::string& id) {
    // Membership is tested first, so the benefits manager is asked only for players in a family.
    return Player::hasFamily() && Managers::Benefits()->BenefitIsUnlocked(id);
}

// The id decides, not the pointer: leaving a family puts an empty FamilyInfo in place, so the
// record can exist without membership.
bool Player::hasFamily() {
    auto family = Family();
    return family && !family->id.empty();
}
bool Player::hasActiveHelpRequest() {
    return hasFamily() && Family()->helpRequests.Any([](auto& request) { return HasThisId(request->userId); });
}
// Gives 0 both without a family and when the member list doesn't contain the player.
// PlayerInfo::familyOvertakeSettings looks up the role by this number.
int Player::getMyStatusInFamily() {
    auto member = Family() ? Family()->GetCurrentPlayerMemberInfo() : nullptr;
    return member ? member->status : 0;
}
bool Player::CanRequestTroops() { return HasBenefit("ACA1"); }
bool Player::CanRequestTroopHelp() { return HasBenefit("ADA1"); }
bool Player::CanRequestBuildingHelp() { return HasBenefit("AGA1"); }
// The list in the player record stays as it is after viewing; the watched flag alone hides it.
bool Player::hasOfflineDonations() { return !_offlineDonationsWatched && !Current()->offlineDonations.Empty(); }
bool Player::hasOfflineVisitors() { return !_offlineVisitsWatched && !Current()->attacksSinceLastLogin.Empty(); }
// Visits still in the record count as unseen again after this.
void Player::ResetOfflineVisitsWatched() {
    Log::Debug("ResetOfflineVisitsWatched");
    _offlineVisitsWatched = false;
}

// ---- What is open

bool Player::TournamentsUnlocked() { return League().league >= Unlocks()->tournaments_unlock_league; }
bool Player::SoloTournamentsUnlocked() { return HeadquarterLevel() >= Unlocks()->solo_tournament_hq_requirement; }
bool Player::VIPUnlocked() { return HeadquarterLevel() >= Unlocks()->vip_unlock_level; }
// Strictly greater, unlike VIPUnlocked, which uses the same limit: with a limit of 5, VIP opens at
// level 5 and dismantling at level 6.
bool Player::GearDismantleUnlocked() { return HeadquarterLevel() > Unlocks()->vip_unlock_level; }
// The limit is the last closed level here: with 3 it opens at level 4. The event center follows
// the same rule.
bool Player::MultiplayerUnlocked() { return HeadquarterLevel() > Unlocks()->multiplayer_unlock_level; }
bool Player::EventCenterUnlocked() { return HeadquarterLevel() > Unlocks()->events_unlock_level; }
bool Player::DailyQuestsUnlocked() { return HeadquarterLevel() >= Unlocks()->daily_quest_unlock_level; }
bool Player::MaxCoreLevelReached() { return HeadquarterLevel() >= Unlocks()->core_max_level_cap; }
// Depends on a completed mission, not on the headquarters level. The id is turned into text
// because missions are looked up that way.
bool Player::DailyDeliveryUnlocked() {
    return DistrictData()->IsMissionCompleted(ToText(Unlocks()->daily_delivery_missions_id));
}

// ---- Identity

bool Player::IsInitialized() {
    auto player = Current();
    return player && !player->id.empty();
}
// An empty id never matches, since the player must have a non-empty one before the comparison is
// made.
bool Player::HasThisId(const std::string& id) { return IsInitialized() && Current()->id == id; }
bool Player::HasThisTag(const std::string& tag) { return IsInitialized() && Current()->tag == tag; }
bool Player::HasThisSquad(const std::string& id) { return hasFamily() && Family()->id == id; }
bool Player::ThisMemberIsParOfMySquad(const std::string& id) { return hasFamily() && Family()->GetMemberById(id); }
std::string Player::GetFamilyName() { return Family() ? Family()->name : ""; }
// Returns the power record, not the rank record that Rank() reads.
Shared<PowerContainer> Player::GetCurrentRank() { return Current()->power; }
// Without a headquarters this asks for the count at level 0.
int Player::GetAvailableBuildingAmount(BuildingType type) {
    return Database::Buildings()->GetBuildingDataByType(type)->GetAvailableCount(HeadquarterLevel());
}

// ---- Changes

void Player::UpdateRank(int amount) {
    int rank = Rank() + amount;
    // Both leagues are worked out before SetRank, because League() derives from the stored rank
    // and would otherwise give the new league twice. Only the league index is compared, so a new
    // division alone doesn't count as a change.
    int before = League().league, after = GameUtility::RankToLeague(rank).league;
    if (before != after) LeagueChanged = after > before ? 1 : -1;
    SetRank(rank);
    // The best rank only rises; a negative amount lowers the current one and leaves it alone.
    if (BestRank() < rank) SetBestRank(rank);
}
// Replaces the family record, then loads what depends on it. The caller has already reset the old
// family's notifications.
static void JoinFamily(const Json& json, const std::optional<List<int64_t>>& benefitCooldowns) {
    auto family = New<FamilyInfo>(FromJson<FamilyInfo>(json));
    Velmo::Game::Instance->familyInfo = family;
    if (!family->id.empty()) Managers::Benefits()->LoadHomeData(json["benefits"], json["projects"]);
    // No value means that the message said nothing about cooldowns, so the stored ones stay.
    if (benefitCooldowns) Player::Current()->familyContributionTimeout = *benefitCooldowns;
    AnalyticsTracking::JoinedFamily();
    // The home screen may not exist yet when a family arrives, hence the checks along the way.
    auto home = HudManager::Instance ? HudManager::Instance->Home.Get() : nullptr;
    if (home && home->newMessage && home->newMessage->Object()->IsActive()) home->newMessage->Close();
}
static void LeaveFamily() {
    // An empty record rather than null, because SetFamily uses Family() right after this without a
    // check.
    Velmo::Game::Instance->familyInfo = New<FamilyInfo>();
    if (auto benefits = Managers::Benefits()) benefits->LoadHomeData({});
    EventManager::TriggerEvent(GameEvent::LeftFamily);
}
// The old family's notifications are reset while its record is still reachable, and those of the
// new one are set up after the swap. Reversing this would reset the new family's and leave the old
// ones behind.
void Player::SetFamily(const Json& json, const std::optional<List<int64_t>>& benefitCooldowns) {
    if (auto before = Family()) {
        before->ResetHelpNotifications();
        before->ResetGiftNotifications();
    }
    json.IsNone() ? LeaveFamily() : JoinFamily(json, benefitCooldowns);
    auto family = Family();
    family->InitHelpNotifications();
    family->InitGiftNotifications();
    if (family->bounties) family->bounties->UpdateNotification();
    if (Current()->familyDailyReward) Current()->familyDailyReward->UpdateNotifications();
    if (auto hideout = FamilyInfo::Hideout()) hideout->InitAmountIndicator();  // shows the flag
    if (auto badges = NotificationRegistry::Instance) badges->CheckAllianceWarNotifications();
}
void Player::SetFamily(const Json& json, const Json& benefitCDsJson) {
    // A missing list and an empty one differ: without a list the optional stays empty and the old
    // cooldowns are kept, while an empty list replaces them with none. This matters only when
    // joining.
    std::optional<List<int64_t>> cooldowns;
    if (benefitCDsJson.IsList()) {
        cooldowns.emplace();
        for (auto& end : benefitCDsJson.Items()) cooldowns->Add(end.Long());
    }
    SetFamily(json, cooldowns);
}
void Player::OnJoinFamilyAcceptedMessage(const HandledNetworkResponse& response, const std::string& alternativeName) {
    // Without squad data the request was merely sent and awaits an answer. With it the player was
    // accepted, but this method only shows the message and closes the invitation; it doesn't set
    // the family.
    Json squad = response.responseObject["squadData"];
    if (squad.IsNone()) return SystemMessages::AddMessage(Words("info_familySentReq", alternativeName));
    std::string name = squad["name"].Text();
    SystemMessages::AddMessage(Words("info_alliance_approve", name.empty() ? alternativeName : name));
    auto invitation = GameUI::GetWindow<UIPopupNewAliance>();
    if (invitation->isOpen()) invitation->Close();
}
void Player::OnReceivedRechargeData(const Json& json) {
    if (!Current()) return;  // the home data brings it
    // Stored before the two refreshes below, so that they find the new deal in the player record.
    SetRechargePackData(New<RechargeDeal>(FromJson<RechargeDeal>(json)));
    HudManager::Instance->Home->OnManagerRechargePack();
    NotificationRegistry::Instance->UpdateRechargeDeal();
}
