/*
 * Decides which stat rows a building gets and fills them with its numbers. Rows based on
 * UIStatBuilding share one OnBuilding, at the end of the code: it stores the data of the current,
 * highest and next level, asks ShouldShow, and calls InitBuilding only if the answer is yes.
 * Several others override OnBuilding themselves, mostly by way of ShowProgress, which draws a bar.
 * The small predicates at the top sort buildings by group, by type and by whether they do damage,
 * and the rows combine them.
 */
#include "game/basescreens/stats/BuildingStats.h"

#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

// BASE shows which route a row takes: under UIStatBuilding it supplies ShouldShow and
// InitBuilding, while the rows directly under UIStat that are filled here override OnBuilding. The
// four classes that list hybrid serve two rows each, the ordinary one and the hybrid one, and the
// flag picks both the title and the condition or value.
FIELDS(UIStatBuilding, BASE(UIStat))
FIELDS(UIStatDamageRadius, BASE(UIStatBuilding))
FIELDS(UIStatsDuration, BASE(UIStatBuilding))
FIELDS(UIStatDefenseTriggerRadius, BASE(UIStatBuilding))
FIELDS(UIStatDefenseDmgType, BASE(UIStatBuilding), hybrid)
FIELDS(UIStatDefenseTargets, BASE(UIStatBuilding), hybrid)
FIELDS(UIStatDefenseRange, BASE(UIStatBuilding), hybrid)
FIELDS(UIStatDefenseMaxTargets, BASE(UIStatBuilding), hybrid)
FIELDS(UIStatsDamage, BASE(UIStatBuilding))
FIELDS(UIStatPushStrength, BASE(UIStatBuilding))
FIELDS(UIStatBarracksSpawnUnitsCap, BASE(UIStatBuilding))
FIELDS(UIStatBarracksSpawnInterval, BASE(UIStat))
FIELDS(UIStatBarracksSpawnUnitLevel, BASE(UIStat))
FIELDS(UIStatBarracksSpawnUnits, BASE(UIStat))
FIELDS(UIStatProductionBonus, BASE(UIStat))
FIELDS(UIStatCapoLevelCap, BASE(UIStat))
FIELDS(UIStatPowerPoints, BASE(UIStat))
FIELDS(UIStatBonusAbilityPts, BASE(UIStatBuilding))
FIELDS(UIStatMaxGearUpgradeLevel, BASE(UIStatBuilding))
FIELDS(UIStatCritterCount, BASE(UIStatBuilding))
FIELDS(UIStatCritterLevel, BASE(UIStatBuilding))
FIELDS(UIStatDefenseFavoriteTarget, BASE(UIStatBuilding))
FIELDS(UIStatUnitShockCapacity, BASE(UIStatBuilding))
FIELDS(UIStatsDamageArea, BASE(UIStatBuilding))

template <class Kind>
static std::string KindText(Kind kind) {
    // The enum's own text in lower case is the key of the word, so renaming an enum value also
    // changes which translation is looked up.
    return Words(ToLower(ToText(kind)));
}
static bool IsOneOf(const BuildingData& building, std::initializer_list<BuildingType> types) {
    return std::find(types.begin(), types.end(), building.buildingType) != types.end();
}
// Asks for the group, whereas IsTriggered goes by type. A building can therefore satisfy both, and
// the order in which the rows test them matters.
static bool IsTrap(const BuildingData& building) { return building.buildingGroup() == BuildingGroup::Traps; }
static bool IsDefence(const BuildingData& building) { return building.buildingGroup() == BuildingGroup::Defence; }
// These wait for somebody to come near, whatever their group.
static bool IsTriggered(const BuildingData& building) {
    return IsOneOf(building, {BuildingType::EnergyTrap, BuildingType::BarracksTrap, BuildingType::TrapSpring,
                              BuildingType::DroneTrap});
}
// A number of the level, with what the next one adds.
template <class Read>
static void ShowLevels(UIStatBuilding& row, const char* title, Read read,
                       ValueFormatType format = ValueFormatType::Int) {
    // There may be no next level. The row then gets an empty optional instead of a number, which
    // keeps "no further level" apart from a next value of 0.
    auto next = row.NextLevelData();
    row.SetCurrent(Words(title), read(*row.LevelData), read(*row.MaxLevelData),
                   next ? std::optional<float>(read(*next)) : std::nullopt, format);
}

// ---- How it attacks

static bool Harms(const BuildingData& building) { return building.DmgType() != DamageType::NoDamage; }
static void ShowCells(UIStat& row, const char* title, float cells) {
    // Whole numbers lose their decimals: 3.0 is shown as an integer, 2.5 as a float.
    bool isWhole = cells == std::trunc(cells);
    row.SetCurrent(Words(title), cells, {}, {}, isWhole ? ValueFormatType::Int : ValueFormatType::Float);
}

bool UIStatDamageRadius::ShouldShow(Ptr<BuildingData> building) {
    // A trap that does no damage gets no radius. The second condition can't bring it back, since
    // it asks for area damage.
    bool isTrap = IsTrap(*building) && Harms(*building);
    return isTrap || (IsTriggered(*building) && building->DmgType() == DamageType::Area);
}
void UIStatDamageRadius::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    ShowCells(*this, "damageRadius", building->rangeMax());
}
bool UIStatsDuration::ShouldShow(Ptr<BuildingData> building) {
    // Unlike the radius, this is shown for every trap, harmless ones included, because the delay
    // before it goes off has a meaning without damage.
    return IsTrap(*building) || (IsTriggered(*building) && building->DmgType() == DamageType::Area);
}
void UIStatsDuration::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    SetCurrent(Words("detonation_time"), building->delay(), {}, {}, ValueFormatType::Float, false,
               Words("seconds_abbr"));
}
bool UIStatDefenseTriggerRadius::ShouldShow(Ptr<BuildingData> building) { return IsTriggered(*building); }
void UIStatDefenseTriggerRadius::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    // IsTriggered goes by type, so the data need not be a TrapData. When the cast gives null, the
    // building's ordinary range stands in for the trigger radius.
    auto trap = As<TrapData>(building);
    ShowCells(*this, "triggerRange", trap ? trap->triggerRadius() : building->rangeMax());
}

bool UIStatDefenseDmgType::ShouldShow(Ptr<BuildingData> building) {
    // These exceptions count only for the defence group. A building of the trap group passes the
    // first test below, even if its type is in this list.
    bool isOther = IsOneOf(*building, {BuildingType::SomeDefenseBuilding, BuildingType::BarracksTrap,
                                       BuildingType::TrapSpring, BuildingType::FamilyHideout});
    return IsTrap(*building) || (IsDefence(*building) && !isOther);
}
void UIStatDefenseDmgType::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    // The hybrid row doesn't read the building's damage type: it is area damage by definition, in
    // text and picture alike.
    auto type = hybrid ? DamageType::Area : building->DmgType();
    ShowWords(Words(hybrid ? "hybrid_dmgType" : "dmgType"), KindText(type));
    auto icons = Database::Sprites();
    // The picture is optional. Only area damage has its own; every other type, NoDamage included,
    // gets the one for single targets.
    if (StatImage) StatImage->SetSprite(type == DamageType::Area ? icons->statDmgTypeArea : icons->statDmgTypeSingle);
}

bool UIStatDefenseTargets::ShouldShow(Ptr<BuildingData> building) {
    // The hybrid case is settled first, so none of the rules below apply to it. Traps come next,
    // before triggered buildings are turned away, so a triggered building of the trap group still
    // shows its targets.
    if (hybrid) return IsDefence(*building) && building->buildingType == BuildingType::ShiftCanon;
    if (IsTrap(*building)) return true;
    return IsDefence(*building) && !IsTriggered(*building) && building->buildingType != BuildingType::VelmoHeroPedestal;
}
void UIStatDefenseTargets::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    auto type = hybrid ? AttackType::GroundAndAir : building->defenseType();
    ShowWords(Words(hybrid ? "hybrid_targets" : "targets"), KindText(type));
    auto icons = Database::Sprites();
    Map<AttackType, Ref<Sprite>> pictures = {{AttackType::Ground, icons->statTargetGround},
                                             {AttackType::Air, icons->statTargetAir},
                                             {AttackType::GroundAndAir, icons->statTargetAll}};
    // Without a StatImage the lookup is skipped. A type that has no entry in the map leaves the
    // picture as it was, so a new attack type needs an entry here.
    if (auto picture = StatImage ? pictures.Find(type) : nullptr) StatImage->SetSprite(*picture);
}

bool UIStatDefenseRange::ShouldShow(Ptr<BuildingData> building) {
    return IsDefence(*building) && !IsTriggered(*building) &&
           (!hybrid || building->buildingType == BuildingType::ShiftCanon);
}
void UIStatDefenseRange::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    // The hybrid row takes its far limit from the sheet's otherRange, but the near limit below is
    // the same for both rows.
    std::string range = ToText(hybrid ? building->sheetData->otherRange : building->rangeMax());
    // A near limit above 0 turns the text into a span, minimum first, then a dash and the maximum.
    // With 0 only the maximum is shown.
    if (building->rangeMin() > 0) range = ToText(building->rangeMin()) + "-" + range;
    ShowWords(Words(hybrid ? "hybrid_range" : "range"), range);
}

bool UIStatDefenseMaxTargets::ShouldShow(Ptr<BuildingData> building) {
    // The check for sheetData protects InitBuilding, which reads maxTargets from it unchecked and
    // relies on being called only after a yes from here.
    return building->sheetData && IsDefence(*building) && !IsTriggered(*building) &&
           (!hybrid || building->buildingType == BuildingType::InfernalTower);
}
void UIStatDefenseMaxTargets::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    ShowWords(Words(hybrid ? "hybrid_maxTargets" : "maxTargets"), ToText(building->sheetData->maxTargets));
}

// One blow of a trap, or what a defence does in a second.
bool UIStatsDamage::ShouldShow(Ptr<BuildingData> building) {
    return (IsTrap(*building) || IsDefence(*building)) && Harms(*building);
}
void UIStatsDamage::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    float speed = building->AttackSpeed();
    // AirBomb and Mine strike once as well, though they are not among the types IsTriggered knows.
    bool isOnce = IsTriggered(*building) || IsOneOf(*building, {BuildingType::AirBomb, BuildingType::Mine});
    // A speed of 0 or less also ends up here, which keeps the division below from dividing by
    // zero.
    if (isOnce || speed <= 0) return ShowLevels(*this, "damage", [](auto& level) { return level.damage; });
    // AttackSpeed acts as the seconds between blows, so a larger number means less damage per
    // second: 50 damage at 0.8 is 62.5, shown as 62. The speed is the building's and the same for
    // all levels; only the damage changes from one to the next.
    ShowLevels(*this, "damage_second", [=](auto& level) { return std::trunc(level.damage / speed); });
}
bool UIStatPushStrength::ShouldShow(Ptr<BuildingData> building) {
    return building->buildingType == BuildingType::AirSweeper;
}
void UIStatPushStrength::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    // The stored distance is divided by 100 for each level before it is shown with two decimals.
    ShowLevels(
        *this, "push_strength", [](auto& level) { return level.pushDistance / 100; }, ValueFormatType::FloatTwoPoints);
}

// ---- Who comes out of it

static bool SendsUnits(Ptr<BuildingData> building) {
    // The null check is for the rows that call this from their own OnBuilding, where nothing has
    // tested the building yet.
    return building && IsOneOf(*building, {BuildingType::SomeDefenseBuilding, BuildingType::BarracksTrap});
}
bool UIStatBarracksSpawnUnitsCap::ShouldShow(Ptr<BuildingData> building) { return SendsUnits(building); }
void UIStatBarracksSpawnUnitsCap::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    ShowLevels(*this, "unitAmount", [](auto& level) { return float(level.spawnUnits); });
    // ShowLevels has no parameter for a unit, so the word goes in by a call of its own.
    SetProgressValueType(Beside("", Words("units")));
}

// The same for rows that show their value with a bar.
template <class Read>
static void ShowProgress(UIStat& row, bool shown, Ptr<BuildingData> building, int level, const char* title, Read read,
                         ValueFormatType format = ValueFormatType::Int, const std::string& unit = "") {
    // Toggling comes first and a hidden row stops there. The code below may thus rely on a
    // building, since callers pass shown as false when it is null.
    row.Toggle(shown);
    if (!shown) return;
    auto at = [&](int of) { return float(read(*building->GetLevelData(of))); };
    // The next level is read only if the row is open for an upgrade; otherwise 0 is passed in its
    // place. The highest level is always read, as the far end of the bar.
    row.SetCurrentProgress(Words(title), at(level), row.upgradeOpenType() ? at(level + 1) : 0,
                           at(building->MaximumLevel()), false, false, unit, format);
}
void UIStatBarracksSpawnInterval::OnBuilding(Ptr<BuildingData> building, int level,
                                             Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    // The tests run from left to right: first that there is a building, then its type, and only
    // then the data of the level. An interval of 0 at this level hides the row.
    bool shown = building && IsOneOf(*building, {BuildingType::SomeDefenseBuilding, BuildingType::FamilyHideout}) &&
                 building->GetLevelData(level)->spawnInterval > 0;
    ShowProgress(
        *this, shown, building, level, "spawn_interval", [](auto& at) { return at.spawnInterval; },
        ValueFormatType::Seconds);
}
void UIStatBarracksSpawnUnitLevel::OnBuilding(Ptr<BuildingData> building, int level,
                                              Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    ShowProgress(*this, SendsUnits(building), building, level, "unitLevel", [](auto& at) { return at.spawnUnitLevel; });
}
void UIStatBarracksSpawnUnits::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                          const StatTarget& targetSub) {
    // Reads the same spawnUnits under the same title as UIStatBarracksSpawnUnitsCap, but shows it
    // with a bar and takes the unit as an argument.
    ShowProgress(
        *this, SendsUnits(building), building, level, "unitAmount", [](auto& at) { return at.spawnUnits; },
        ValueFormatType::Int, Words("units"));
}

// ---- The rest

void UIStatProductionBonus::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                       const StatTarget& targetSub) {
    bool shown = building && building->buildingType == BuildingType::VelmoGoldProductionStatue;
    // The bonus is stored as a fraction, so 0.15 becomes 15 for the percentage format.
    ShowProgress(
        *this, shown, building, level, "production_bonus", [](auto& at) { return at.goldProductionBonus * 100; },
        ValueFormatType::Percentage);
}
void UIStatCapoLevelCap::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                    const StatTarget& targetSub) {
    // Only switches the row on or off by building type; a null building switches it off.
    Toggle(building && building->buildingType == BuildingType::VelmoLaboratory);
}

void UIStatBuilding::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                const StatTarget& targetSub) {
    // With no building the row stays exactly as it was, shown or hidden. The rows with their own
    // OnBuilding differ here: they hide.
    if (!building) return;
    Data = building;
    // The level data must be in place before ShouldShow and InitBuilding run, because ShowLevels
    // reads it from the row and dereferences the current and highest levels unchecked.
    LevelData = building->GetLevelData(level);
    MaxLevelData = building->GetLevelData(building->MaximumLevel());
    // Null at the highest level: with a maximum of 10, level 9 gets the data of level 10 and level
    // 10 gets nothing.
    _nextLevelData = level < building->MaximumLevel() ? building->GetLevelData(level + 1) : nullptr;
    bool shown = ShouldShow(building);
    // Filling comes before toggling, so the row already holds this building's values when it is
    // switched on. A row that isn't wanted is not filled, which lets InitBuilding count on
    // whatever ShouldShow has checked.
    if (shown) InitBuilding(building, buildingInstance);
    Toggle(shown);
}
