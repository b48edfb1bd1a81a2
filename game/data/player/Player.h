/*
 * Gives the rest of the game one static entry point to the current player, so callers needn't know
 * which hub record holds an answer. Accessors hand out shared records, and the questions below
 * them are computed from those records on each call. The session fields are the only state
 * declared here. Most types are only declared, so a caller that looks inside a returned record
 * must include its header.
 */
#pragma once
#include "game/data/player/League.h"

class Combat;
class DistrictLogic;
class PowerLevelManager;
// Returned by value from SaveData, so a caller of that method needs the complete type.
class SimpleUserSettingsClass;
class World;
struct ContentUnlockRequirements;
struct FamilyInfo;
struct HandledNetworkResponse;
struct InventoryInfo;
struct PlayerInfo;
struct PowerContainer;
struct RechargeDeal;
struct ShopPacks;
struct VipInfo;
// Declared without a base, this has int as its underlying type, and the full definition must
// agree.
enum class BuildingType;

// The current player, as every part of the game asks about them. What hangs on the hub is none without it.
struct Player {
    // True means that the donations were already viewed, whatever the player record still lists.
    static Session<bool> _offlineDonationsWatched;
    static Session<bool> _offlineVisitsWatched;
    static Session<int> LeagueChanged;  // +1 promoted, -1 relegated
    static Session<Shared<ShopPacks>> ShopPacksData;
    static Session<int> ShopDoubleGoldIndex;  // the pack that gives the purchase bonus

    static Shared<PlayerInfo> Current();
    static Ptr<::Combat> Combat();
    static Ptr<World> PrimaryWorld();
    static Shared<InventoryInfo> Inventory();
    static void SetInventory(const Shared<InventoryInfo>& inventory);
    static Shared<VipInfo> Vip();
    static Shared<FamilyInfo> Family();
    static Ptr<PowerLevelManager> Power();
    static Ptr<DistrictLogic> DistrictData();
    static Shared<ContentUnlockRequirements> Unlocks();
    static SimpleUserSettingsClass SaveData();  // loaded anew on every call
    static bool IsFirstSessionEver();
    static int Rank();
    // Sets the number alone. Use UpdateRank to keep LeagueChanged and the best rank in step.
    static void SetRank(int rank);
    static int BestRank();
    static void SetBestRank(int rank);
    // Derived from the rank on each call, never stored.
    static ::League League();
    static bool HasUnclaimedDailyLoginReward();
    static Shared<RechargeDeal> RechargePackData();
    static void SetRechargePackData(const Shared<RechargeDeal>& deal);
    static int FamilyChips();
    static int64_t Gold();
    static int HeadquarterLevel();        // 0 when there is none
    static int HeadquarterVisualLevel();  // 1 when there is none
    static bool HasBlackMarket();
    static bool OldMasterLeague() { return false; }

    // ---- Family
    static bool hasFamily();
    static bool hasActiveHelpRequest();
    static int getMyStatusInFamily();
    static bool CanRequestTroops();
    static bool CanRequestTroopHelp();
    static bool CanRequestBuildingHelp();
    static bool hasOfflineDonations();
    // Only false has an effect: it marks the donations as watched. True leaves the flag as it was,
    // since |= can't clear it.
    static void SetHasOfflineDonations(bool value) { _offlineDonationsWatched |= !value; }
    static bool hasOfflineVisitors();
    // Works like the setter for donations; ResetOfflineVisitsWatched is the way to clear this
    // flag.
    static void SetHasOfflineVisitors(bool value) { _offlineVisitsWatched |= !value; }
    static void ResetOfflineVisitsWatched();

    // ---- What is open
    static bool TournamentsUnlocked();
    static bool SoloTournamentsUnlocked();
    // Opens from league index 6.
    static bool MasterLeagueUnlocked() { return League().league > 5; }
    static bool VIPUnlocked();
    static bool GearDismantleUnlocked();
    static bool MultiplayerUnlocked();
    static bool EventCenterUnlocked();
    static bool DailyQuestsUnlocked();
    static bool MaxCoreLevelReached();
    static bool DailyDeliveryUnlocked();

    // ---- Identity
    static bool IsInitialized();
    static bool HasThisId(const std::string& id);
    static bool HasThisTag(const std::string& tag);
    static bool HasThisSquad(const std::string& id);
    static bool IsPartOfThisSquad(const std::string& squadId) { return HasThisSquad(squadId); }
    static bool ThisMemberIsParOfMySquad(const std::string& id);
    static std::string GetFamilyName();
    static Shared<PowerContainer> GetCurrentRank();
    static int GetAvailableBuildingAmount(BuildingType type);

    // ---- Changes
    static void UpdateRank(int amount);
    // An absent value for the cooldowns keeps the stored ones; an empty list clears them.
    static void SetFamily(const Json& json, const std::optional<List<int64_t>>& benefitCooldowns);
    static void SetFamily(const Json& json, const Json& benefitCDsJson = {});  // without a family: leaves it
    static void OnJoinFamilyAcceptedMessage(const HandledNetworkResponse& response, const std::string& alternativeName);
    static void OnReceivedRechargeData(const Json& json);
};
