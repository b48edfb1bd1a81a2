/*
 * Holds the model of families: roles with their rights, perks with their levels, war settings and
 * loot, and the database that ties them together. The server's records arrive through the On...
 * methods, and the getters search them by id, key or level. Perk definitions belong to the asset,
 * but take their levels from the server and their progress from the player's family. An unknown id
 * gives null, a default or the first entry, depending on the getter.
 */
#pragma once
#include "game/Game.h"

class FamilyContractDatabase;
class FamilyContractRewardTierData;
class FamilyFlagDatabase;
struct ExhangeData;
struct NetworkFiles_FamilyBountiesDataContainer;
struct UIWindowNewShop_NewFamilyShopItem;
enum class AllianceRoles_AllianceRightsType;

// ---- What the server says about families

struct RoleSettings {  // one right of a role
    std::string settingId;
    bool enabled = false;
    int limitPer24Hours = 0;
    int godfatherLeavePrice = 0;  // of taking over from a boss who left or is inactive
    int inactiveGodfatherPrice = 0;
    int godfatherLeaveTimeout = 0;
    int inactiveGodfatherTimeout = 0;

    bool isOvertake() const { return settingId == "overtake"; }
    bool isKickMember() const { return settingId == "kick_member"; }
};
struct Role {
    // The same number as the player's status in the family and the argument of GetRoleName, from 0
    // for the boss to 5 for a member.
    int role = 0;
    int priority = 0;  // the smaller, the more important
    List<Shared<RoleSettings>> settings;

    // The index is a position in settings and must lie within the list.
    bool HasSetting(int index) const { return settings[index]->enabled; }
};
struct FamilyCashRewardData {  // family cash earned by each action
    int buildingHelp = 0;
    int troopHelp = 0;
    int artilleryHelp = 0;
    int capoHelp = 0;
    int gifts = 0;
    int pvpBattles = 0;
    int familyEvent = 0;
    int familyWarBattles = 0;
    int familyWarPayouts = 0;
};
struct FamilyChipsRewardData {
    int contributions = 0;
    int openGift = 0;
    int troopDonation = 0;
    int pvpBattles = 0;
    int familyEvents = 0;
    int familyWarBattles = 0;
    int familyWarPayouts = 0;
};
struct Perk;
struct ServerFamilyData {
    List<Shared<Role>> roles;
    List<Shared<Perk>> perks;
    List<Shared<FamilyCashRewardData>> familyCash;
    List<Shared<FamilyChipsRewardData>> familyChips;
};
struct ServerFamilyShopData {
    List<Shared<UIWindowNewShop_NewFamilyShopItem>> items;
};

struct FamilyDatabase_FamilyWarsStructureData {  // the settings of one kind of war
    std::string key;
    int teamSize = 0;
    std::string enableReplays;
    int donationsLimit = 0;
    int attacksLimit = 0;
    std::string inviteRoles;  // "0,1,2"

    // Throws when a part of inviteRoles isn't a number.
    List<int> GetRoles() const;
};
struct FamilyDatabase_Loot {
    int hqLevel = 0;
    int cash = 0;
    int energy = 0;
};
struct FamilyDatabase_FamilyWarsStructureDataContainer {
    List<Shared<FamilyDatabase_FamilyWarsStructureData>> data;
    List<Shared<FamilyDatabase_Loot>> loot;

    // Null when no entry has exactly this level.
    Shared<FamilyDatabase_Loot> GetLootData(int level) const;
};

// ---- Perks

enum class PerkType { familyCapacity = 0, capoHeal = 1, upgradeTime = 2, helpRequest = 3 };

struct PerkLevel {
    int level = 0;
    // Counts for familyCapacity perks; limit serves helpRequest, and timeToReduceInPercents serves
    // capoHeal and upgradeTime.
    int capacity = 0;
    int limit = 0;
    int familyLevel = 0;
    int perkPoints = 0;
    int upgradeTimeInSeconds = 0;
    int donationTier = 0;
    float timeToReduceInPercents = 0;
};
struct Perk {
    std::string id;
    std::string name;
    std::string description;
    List<Shared<PerkLevel>> levels;
};
// What a perk gives now and after its next upgrade, such as 20 and 25 for a capacity; both are
// equal at the highest level.
struct PerkUpgradeData {
    float current = 0;
    float upgrade = 0;
};
class FamilyPerkData : public DataAsset {
public:
    // Replaced as a whole by the server's perk with the same id.
    Perk data;
    Ref<Sprite> icon;
    // Links the definition to the server's perk and to the family's own progress, so it must match
    // both.
    std::string id;
    PerkType type = PerkType::familyCapacity;

    Shared<PerkLevel> GetLevelData(int level) const;
    // With the family's level of the perk:
    bool maxLevelReached() const;
    Shared<PerkLevel> GetCurrentLevelData() const;
    // Gives the last level again once the maximum is reached, not null.
    Shared<PerkLevel> GetNextLevelData() const;
    // Takes the last entry by position, so the levels must be listed in rising order.
    Shared<PerkLevel> GetMaxLevelData() const { return data.levels.Last(); }
    PerkUpgradeData GetUpgradeData() const;
};

// ---- Shapes that no table holds

struct FamilyExperianceLevel {
    int level = 0;
    int experience = 0;
    int shopSlots = 0;
};
struct MultiplayerReward {
    int league = 0;
    int familyExperience = 0;
};
struct CashTier {
    int tier = 0;
    int amount = 0;
    int privilegeToken = 0;
    int perkPoints = 0;
    int tokens = 0;
};
// Adds no fields, but keeps gold tiers a type of their own.
struct GoldTier : CashTier {};

struct FamilyDatabase_RoleAttributes {
    int roleIndex = 0;
    std::string name;  // localisation key
    Color color;
    Ref<Sprite> icon;

    std::string Name() const;
};

// Roles and rights, perks, wars, bounties and exchange of families.
class FamilyDatabase : public DataAsset {
public:
    using RoleAttributes = FamilyDatabase_RoleAttributes;
    using FamilyWarsStructureData = FamilyDatabase_FamilyWarsStructureData;
    using FamilyWarsStructureDataContainer = FamilyDatabase_FamilyWarsStructureDataContainer;
    using Loot = FamilyDatabase_Loot;

    static constexpr int maxSlots = 6;

    // Rights are checked against serverFamilyData and not against this table, so an outdated table
    // changes no decision.
    List<List<bool>> roleTable;  // by right, then role; for inspection, as the next two
    std::string rightsMeanings;
    std::string rolesMeanings;
    // The checks of rights and of importance need it set.
    Shared<ServerFamilyData> serverFamilyData;
    Shared<ServerFamilyShopData> serverFamilyShopData;
    Shared<NetworkFiles_FamilyBountiesDataContainer> familyBounties;
    List<Ref<FamilyPerkData>> familyPerks;
    Ref<FamilyFlagDatabase> flagDatabase;
    Ref<FamilyContractDatabase> familyContractDatabase;
    List<RoleAttributes> roleAttributes;
    List<AllianceRoles_AllianceRightsType> ignorePrivsOnUI;
    // May be null; GetExchangePackName then knows only its fixed name.
    Shared<ExhangeData> _exchangeData;
    // GetCurrentWarData and GetCurrentLootData need it set.
    Shared<FamilyWarsStructureDataContainer> warsContainer;

    // Judges by the player's own status; an unknown status or right gives false.
    bool GetMyFamilyRightsByType(AllianceRoles_AllianceRightsType right) const;
    int GetRoleImportanceByRoleId(int role) const;  // 999 for an unknown one
    // Static, as the name depends only on a fixed list and the localisation, not on the server's
    // roles.
    static std::string GetRoleName(int status);
    static std::string GetRoleContent(int status);
    static Color GetRoleColor(int status);
    const RoleAttributes& GetRoleAttributes(int index) const;  // else the first
    Ptr<FamilyPerkData> GetPerkDataById(const std::string& id) const;
    // Null for an unknown tier.
    Ptr<FamilyContractRewardTierData> GetContractRewardTierById(int id) const;
    // Empty for an unknown pack.
    std::string GetExchangePackName(const std::string& id) const;
    Shared<FamilyWarsStructureData> GetCurrentWarData(const std::string& warId) const;  // else the first
    Shared<Loot> GetCurrentLootData(int level) const { return warsContainer->GetLootData(level); }

    void OnParseServerData(const Shared<ServerFamilyData>& data);
    void OnParseServerShopData(const Shared<ServerFamilyShopData>& data) { serverFamilyShopData = data; }
    void OnParseWarsData(const std::string& text);
    void OnExchangeDataReceived(const Shared<ExhangeData>& data) { _exchangeData = data; }
    // Call it after new roles arrive, since OnParseServerData doesn't do so.
    void RefreshMatrix();
};
