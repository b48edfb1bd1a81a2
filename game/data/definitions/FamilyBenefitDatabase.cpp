/*
 * Turns the server's JSON into benefits, actions and contribution levels, and indexes the first
 * two by id. The icons take another path: they come from the asset's own list and go into a map
 * when one is first asked for. Searches by action key or bounty pack walk the parsed list instead
 * of a map.
 */
#include "game/data/definitions/FamilyBenefitDatabase.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/util/TextHelpers.h"
#include "game/ui/localization/Words.h"

ENUM(BenefitActionType, BUILDING_HR, BUILDING_HELP_BONUS, DAILY_CONTRIBUTION_LIMIT, FAMILY_SIZE, UNLOCK, TROOP_HR_LIMIT,
     TROOP_HELP_BONUS, FAMILY_CHIP_EARNING, BUILD_TIME, RECRUIT_TIME, CAPO_HEAL, RESEARCH_TIME, FAMILY_CASH_EARNING,
     CONTRIBUTIONS_SIZE, CONTRIBUTIONS_REFRESH_TIME, CONTRIBUTIONS_SIZE_PERCENT, CAPO_HELP, TARGET_LINK)
FIELDS(BenefitItemData::Level, level, price, isPercentage, value, secondaryIsPercentage, secondaryValue)
FIELDS(BenefitItemData, id, name, tier, description, category, prereq, levels, contributionGoal, actionKey, effect2Name,
       effect2Value, isPercentage, value, secondaryIsPercentage, secondaryValue, actionType)
FIELDS(BenefitActionData, id, name, effect, affectedValue)
FIELDS(BenefitLevelData, contributionSize, cooldown, contributionValue)
FIELDS(BenefitTierUnlocks, tier, completionScore)
FIELDS(BenefitSystemData, benefits, benefitActions, benefitLevels, tierUnlocks, contributionLimit, familyChipsRate,
       benefitUnlock)
FIELDS(FamilyBenefitDatabase, BASE(DataAsset), data, defaultGraphic, BenefitIcons)

Session<bool> FamilyBenefitDatabase::didInit = false;

std::string BenefitItemData::Name() const { return Words(name); }
std::string BenefitItemData::Description() const { return Words(description); }
Shared<BenefitItemData::Level> BenefitItemData::GetLevel(int level) const {
    // Of three levels, 5 gives levels[2]. From 0 up the list must hold at least one level; below 0
    // the caller gets a fresh record, not a null.
    return level < 0 ? New<Level>() : levels[std::min(level, MaxLevel() - 1)];
}

void FamilyBenefitDatabase::OnParseServerData(const std::string& json) {
    ReadInto(data, Json::Parse(json));
    // Both maps are emptied first, so that ids of an earlier configuration don't linger in them.
    actionMap.Clear();
    for (auto& action : data.benefitActions) actionMap.Add(action->id, action);
    benefitMap.Clear();
    for (auto& benefit : data.benefits) {
        benefitMap.Add(benefit->id, benefit);
        // A key that names no action type counts as BUILDING_HR, but actionKey keeps its text, so
        // GetBenefitsByActionType still finds the benefit under its own key.
        if (!TryParse(benefit->actionKey, benefit->actionType)) benefit->actionType = BenefitActionType::BUILDING_HR;
    }
}
List<Shared<BenefitItemData>> FamilyBenefitDatabase::GetBenefitsByActionType(const std::string& actionType) const {
    return data.benefits.Where([&](auto& benefit) { return benefit->actionKey == actionType; });
}
Shared<BenefitLevelData> FamilyBenefitDatabase::GetLevel(int finishedBenefits) const {
    // With 4 entries, 7 finished benefits use index 3. The list must not be empty.
    return data.benefitLevels[Clamp(finishedBenefits, 0, data.benefitLevels.Count() - 1)];
}
// An unknown pack gives an empty text, and a benefit without levels is passed over before its
// first level is touched.
std::string FamilyBenefitDatabase::GetBenefitIdByBountyPackId(const std::string& packId) const {
    for (auto& benefit : data.benefits)
        if (!benefit->levels.Empty() && benefit->levels[0]->value == packId) return benefit->id;
    return "";
}
void FamilyBenefitDatabase::InitializeBenefitImageData() {
    // While the flag is set the map stays as it is, so later changes to BenefitIcons don't show.
    if (didInit) return;
    BenefitImageData.Clear();
    for (auto& pair : BenefitIcons) BenefitImageData.Add(pair->id, pair->graphic);
    didInit = true;
}
Ptr<Sprite> FamilyBenefitDatabase::GetBenefitIcon(const std::string& benefitId) {
    InitializeBenefitImageData();
    if (auto icon = BenefitImageData.Find(benefitId)) return *icon;
    Log::Error("no benefit entry found");
    return defaultGraphic;
}
