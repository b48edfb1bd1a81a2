/*
 * Answers questions about a family's roles, rights, perks, wars and exchange packs from what the
 * server sent. The parse methods replace that data, and the getters work out their answers on each
 * call, combining it with the player's status and the family's perk levels from Player. Role and
 * war getters therefore need their data to be there first, while perk definitions receive their
 * levels by id in OnParseServerData. RefreshMatrix builds a separate readable picture of roles and
 * rights.
 */
#include "game/data/definitions/FamilyDatabase.h"

#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyExchange.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyContractDatabase.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/player/Player.h"
#include "game/shop/UIWindowNewShop.h"
#include "game/ui/localization/Words.h"

ENUM(PerkType, familyCapacity, capoHeal, upgradeTime, helpRequest)
FIELDS(RoleSettings, settingId, enabled, limitPer24Hours, godfatherLeavePrice, inactiveGodfatherPrice,
       godfatherLeaveTimeout, inactiveGodfatherTimeout)
FIELDS(Role, role, priority, settings)
FIELDS(FamilyCashRewardData, buildingHelp, troopHelp, artilleryHelp, capoHelp, gifts, pvpBattles, familyEvent,
       familyWarBattles, familyWarPayouts)
FIELDS(FamilyChipsRewardData, contributions, openGift, troopDonation, pvpBattles, familyEvents, familyWarBattles,
       familyWarPayouts)
FIELDS(ServerFamilyData, roles, perks, familyCash, familyChips)
FIELDS(ServerFamilyShopData, items)
FIELDS(FamilyDatabase::FamilyWarsStructureData, key, teamSize, enableReplays, donationsLimit, attacksLimit, inviteRoles)
FIELDS(FamilyDatabase::Loot, hqLevel, cash, energy)
FIELDS(FamilyDatabase::FamilyWarsStructureDataContainer, data, loot)
FIELDS(PerkLevel, level, capacity, limit, familyLevel, perkPoints, upgradeTimeInSeconds, donationTier,
       timeToReduceInPercents)
FIELDS(Perk, id, name, description, levels)
FIELDS(PerkUpgradeData, current, upgrade)
FIELDS(FamilyPerkData, BASE(DataAsset), data, icon, id, KEY(type, "effect"))
FIELDS(FamilyExperianceLevel, level, experience, shopSlots)
FIELDS(MultiplayerReward, league, familyExperience)
FIELDS(CashTier, tier, amount, privilegeToken, perkPoints, tokens)
FIELDS(GoldTier, BASE(CashTier))
FIELDS(FamilyDatabase::RoleAttributes, roleIndex, name, color, icon)
FIELDS(FamilyDatabase, BASE(DataAsset), rightsMeanings, rolesMeanings, serverFamilyData, serverFamilyShopData,
       familyBounties, familyPerks, flagDatabase, familyContractDatabase, roleAttributes, ignorePrivsOnUI,
       warsContainer)

List<int> FamilyDatabase_FamilyWarsStructureData::GetRoles() const {
    List<int> roles;
    // The text "0,2" gives the roles 0 and 2.
    for (auto& part : Split(inviteRoles, ',')) {
        auto role = ParseInt(part);
        // One part that isn't a number fails the whole list, instead of quietly leaving a role
        // out.
        if (!role) throw Error("not a role: " + part);
        roles.Add(*role);
    }
    return roles;
}
// Only an exact level matches; there is no fallback to the nearest one.
Shared<FamilyDatabase_Loot> FamilyDatabase_FamilyWarsStructureDataContainer::GetLootData(int level) const {
    for (auto& entry : loot)
        if (entry->hqLevel == level) return entry;
    return nullptr;
}

// Goes by the level's own number, whereas GetCurrentLevelData and GetNextLevelData go by position.
// The two agree only if the list runs from level 0 without gaps.
Shared<PerkLevel> FamilyPerkData::GetLevelData(int level) const {
    for (auto& entry : data.levels)
        if (entry->level == level) return entry;
    return nullptr;
}
// An upgrade counts from its end on, also before the server tells of it.
static int FamilyLevel(const FamilyPerkData& definition) {
    auto perk = Player::Family()->GetFamilyPerkById(definition.id);
    // The condition adds 1 or 0. With level 3 and an end date set, the result is 3 during the
    // upgrade and 4 once it is over; an end date of 0 adds nothing.
    return perk->level + (perk->upgradeEndDate > 0 && !perk->upgradeInProgress());
}
// Levels count from 0, so with 5 entries level 4 is the highest.
bool FamilyPerkData::maxLevelReached() const { return FamilyLevel(*this) >= data.levels.Count() - 1; }
Shared<PerkLevel> FamilyPerkData::GetCurrentLevelData() const {
    // A level outside the list uses its nearest end. The list must hold at least one entry.
    return data.levels[Clamp(FamilyLevel(*this), 0, data.levels.Count() - 1)];
}
Shared<PerkLevel> FamilyPerkData::GetNextLevelData() const {
    // Of 5 entries, level 2 leads to index 3, while level 4 stays at index 4, so at the maximum
    // the next level equals the current one.
    return data.levels[std::min(FamilyLevel(*this) + 1, data.levels.Count() - 1)];
}
PerkUpgradeData FamilyPerkData::GetUpgradeData() const {
    // Picks the one field that this type of perk improves. The whole numbers are converted because
    // a lambda without a declared return type needs the same type from each return.
    auto value = [this](const PerkLevel& level) {
        switch (type) {
            case PerkType::familyCapacity:
                return float(level.capacity);
            case PerkType::capoHeal:
            case PerkType::upgradeTime:
                return level.timeToReduceInPercents;
            case PerkType::helpRequest:
                return float(level.limit);
        }
        // Reached only when type is none of the four cases.
        return 0.0f;
    };
    return {value(*GetCurrentLevelData()), value(*GetNextLevelData())};
}

std::string FamilyDatabase_RoleAttributes::Name() const { return Words(name); }

bool FamilyDatabase::GetMyFamilyRightsByType(AllianceRoles_AllianceRightsType right) const {
    int status = Player::getMyStatusInFamily();
    // Rights are matched by text, so the name of the enum value has to equal the server's
    // settingId, or the right counts as missing.
    std::string name = ToText(right);
    for (auto& role : serverFamilyData->roles) {
        if (role->role != status) continue;
        for (auto& setting : role->settings)
            if (setting->settingId == name) return setting->enabled;
        // The player's role is found but doesn't list the right, which denies it without a look at
        // further roles.
        return false;
    }
    return false;
}
int FamilyDatabase::GetRoleImportanceByRoleId(int role) const {
    for (auto& entry : serverFamilyData->roles)
        if (entry->role == role) return entry->priority;
    // Smaller numbers weigh more, so this puts an unknown role behind those with a priority below
    // 999.
    return 999;
}
// The position is the status number, and the name becomes part of the localisation keys: status 1
// gives "alliance_role_adviser" and "role_adviser_desc". Another role also needs the limit of 6
// raised in both methods below.
static constexpr const char* roleNames[] = {"boss", "adviser", "commander", "officer", "soldier", "member"};
std::string FamilyDatabase::GetRoleName(int status) {
    bool known = status >= 0 && status < 6;
    return Words(known ? std::string("alliance_role_") + roleNames[status] : "role_not_defined");
}
std::string FamilyDatabase::GetRoleContent(int status) {
    bool known = status >= 0 && status < 6;
    return Words(Format("role_{0}_desc", known ? roleNames[status] : "defined"));
}
Color FamilyDatabase::GetRoleColor(int status) { return Database::Colors()->GetFamilyRoleColor(status); }
// The reference points into roleAttributes, which must hold at least one entry for the fallback.
const FamilyDatabase::RoleAttributes& FamilyDatabase::GetRoleAttributes(int index) const {
    auto attributes = roleAttributes.Find([index](auto& entry) { return entry.roleIndex == index; });
    return attributes ? *attributes : roleAttributes.First();
}
Ptr<FamilyPerkData> FamilyDatabase::GetPerkDataById(const std::string& id) const {
    for (auto& perk : familyPerks)
        if (perk->id == id) return perk;
    return nullptr;
}
Ptr<FamilyContractRewardTierData> FamilyDatabase::GetContractRewardTierById(int id) const {
    for (auto& tier : familyContractDatabase->contractRewardTiers)
        if (tier->tierId == id) return tier;
    return nullptr;
}
std::string FamilyDatabase::GetExchangePackName(const std::string& id) const {
    // The received bundles go first; the fixed name for "super-bundle" counts only if none of them
    // has that key.
    if (_exchangeData)
        for (auto& bundle : _exchangeData->bundles)
            if (bundle->key == id) return bundle->name;
    return id == "super-bundle" ? "super_bundle_name" : "";
}
Shared<FamilyDatabase::FamilyWarsStructureData> FamilyDatabase::GetCurrentWarData(const std::string& warId) const {
    for (auto& war : warsContainer->data)
        if (war->key == warId) return war;
    // An unknown id yields the settings of another war, so compare the key where the difference
    // matters.
    return warsContainer->data.First();
}
void FamilyDatabase::OnParseServerData(const Shared<ServerFamilyData>& data) {
    serverFamilyData = data;
    // A perk without a definition is skipped, and a definition that the server doesn't mention
    // keeps its former data.
    for (auto& perk : data->perks)
        if (auto definition = GetPerkDataById(perk->id)) definition->data = *perk;
}
void FamilyDatabase::OnParseWarsData(const std::string& text) {
    // The text is read completely before the assignment, so if reading throws, the previous
    // container stays in place.
    warsContainer =
        New<FamilyWarsStructureDataContainer>(FromJson<FamilyWarsStructureDataContainer>(Json::Parse(text)));
}
void FamilyDatabase::RefreshMatrix() {
    // Without roles the former table and texts stay. The check also guards roles[0] below.
    if (!serverFamilyData || serverFamilyData->roles.Empty()) return;
    roleTable.Clear();
    rolesMeanings.clear();
    rightsMeanings.clear();
    auto& roles = serverFamilyData->roles;
    // The numbers in brackets are the column numbers of roleTable.
    for (int i = 0; i < roles.Count(); i++) rolesMeanings += Format("[{0}]{1}   ", i, GetRoleName(roles[i]->role));
    // The first role decides the rows and their labels, so each role needs at least as many
    // settings, in the same order.
    for (int i = 0; i < roles[0]->settings.Count(); i++) {
        rightsMeanings += Format("[{0}]{1}   ", i, roles[0]->settings[i]->settingId);
        List<bool> row;
        // After the loops roleTable[2][1] tells whether the second role has the third right.
        for (auto& role : roles) row.Add(role->HasSetting(i));
        roleTable.Add(row);
    }
}
