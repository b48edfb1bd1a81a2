/*
 * Fills the rows for hit points, stored resources, production, starting ability points and troop
 * room. Each value is set against that of the highest level, so the bar tells how far the building
 * has come, except where a placed storage, camp or hideout shows what it holds against its present
 * limit. In an upgrade the value of the next level is passed along as well and the live amounts
 * give way to the plain values of the levels. Amounts from the player's own world are used just
 * for buildings that IsMine accepts, and a missing instance counts as the player's own.
 */
#include "game/basescreens/stats/GeneralStats.h"

#include "game/army/RecruitmentManager.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/world/buildings/BoosterEffect.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/World.h"

FIELDS(UIStatsHitpoints, BASE(UIStatBuilding))
FIELDS(UIStatsPedestal, BASE(UIStatBuilding))
FIELDS(UIStatsResourceBuildingCapacity, BASE(UIStatBuilding))
FIELDS(UIStatsProducerRate, BASE(UIStat), bonusGroup, bonusText)
FIELDS(UIStatStartingAbilityPoints, BASE(UIStat))
FIELDS(UIStatUnitCapacity, BASE(UIStat))

// And not a neighbour's, who is visited: nothing tells there what lies in storages and camps.
static bool IsMine(Ptr<Velmo::Building> building) { return !building || BoosterEffect::CountsFor(*building); }

// ---- Hit points

static bool IsAltar(BuildingData& building) { return building.buildingType == BuildingType::VelmoHeroPedestal; }
// Shared by the ordinary row and the altar's. With 1000 at this level, 1200 at the next and 4000
// at the highest, an upgrade shows an increase of 200 over a bar filled to 0.25. Without a next
// level the increase stays empty.
static void ShowHitpoints(UIStatBuilding& row, const char* title) {
    auto next = row.NextLevelData();
    row.SetCurrent(Words(title), float(row.LevelData->hitpoints), row.MaxLevelData->hitpoints,
                   next ? std::optional<float>(next->hitpoints) : std::nullopt, ValueFormatType::Int, true);
}
bool UIStatsHitpoints::ShouldShow(Ptr<BuildingData> building) {
    // A new type of trap must be added here, or it gets a row for hit points.
    static const List<BuildingType> traps = {
        BuildingType::AirBomb,    BuildingType::Mine,      BuildingType::EnergyTrap, BuildingType::BarracksTrap,
        BuildingType::TrapSpring, BuildingType::DroneTrap, BuildingType::CapoMine};
    // The altar is left out because UIStatsPedestal shows the same number under its own title;
    // otherwise it would have two rows.
    return building->buildingGroup() != BuildingGroup::Decoration && !IsAltar(*building) &&
           !traps.Contains(building->buildingType);
}
void UIStatsHitpoints::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    ShowHitpoints(*this, "hitpoints");
}
bool UIStatsPedestal::ShouldShow(Ptr<BuildingData> building) { return IsAltar(*building); }
void UIStatsPedestal::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    ShowHitpoints(*this, "pedestal_hitpoints");
}

// ---- Resources

bool UIStatsResourceBuildingCapacity::ShouldShow(Ptr<BuildingData> building) {
    return building->buildingGroup() == BuildingGroup::Resource;
}
void UIStatsResourceBuildingCapacity::InitBuilding(Ptr<BuildingData> building, Ptr<Velmo::Building> buildingInstance) {
    GameUtility::SafeSprite(StatImage, Database::Sprites()->GetResourceSprite(building->resourceType()));
    // Set anew at each InitBuilding, because OnEvent later reads it without being told the
    // building. It stays null for a visited building, so events don't touch that row.
    placed = IsMine(buildingInstance) ? As<ResourceBuilding>(buildingInstance) : nullptr;
    if (placed) return ShowAmounts(false);
    // A definition alone and a visited building both get the capacity of the level, with no stored
    // amount and no increase.
    if (!buildingInstance || !IsMine(buildingInstance))
        SetCurrent(Words("capacity"), float(LevelData->capacity), MaxLevelData->capacity, {}, ValueFormatType::Int,
                   true);
}
// Called on opening and again on each change of the amount. A change passes true, which keeps the
// bar from playing its animation anew each time.
void UIStatsResourceBuildingCapacity::ShowAmounts(bool amountChanged) {
    int64_t stored = placed->capacity(), limit = placed->maxCapacity();
    std::string title = Beside(
        Words("capacity"), Format("{0}/{1}", GameUtility::NumberToString(stored), GameUtility::NumberToString(limit)));
    auto next = NextLevelData();
    // The title tells stored and limit in both cases, but the bar differs. With 300 stored, a
    // limit of 1000, 1500 at the next level and 4000 at the highest, an upgrade fills it to
    // 1000/4000 = 0.25 and adds 500, while the info window fills it to 300/1000 = 0.3.
    if (upgradeOpenType())
        SetCurrent(title, float(limit), MaxLevelData->capacity,
                   next ? std::optional<float>(next->capacity) : std::nullopt, ValueFormatType::Int, !amountChanged);
    else
        SetCurrent(title, float(stored), double(limit), {}, ValueFormatType::Int, !amountChanged);
}
void UIStatsResourceBuildingCapacity::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    // Resource buildings that are not a Velmo::Producer keep the numbers they had on opening.
    if (eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED" && As<Velmo::Producer>(placed)) ShowAmounts(true);
}

// What statues and consumables add to the production; 0.25 is a quarter more.
static float ProductionBonus(BuildingType type) {
    using Consumable = MarketPlaceDatabase::ConsumableType;
    // OnBuilding lets just two types through, so whatever is not the gold collector is the oil
    // rig.
    bool isGold = type == BuildingType::VelmoGoldCollector;
    float used = Managers::Consumables()->EffectOf(isGold ? Consumable::GoldCollector : Consumable::OilRig);
    // The gold bonus is already a share, while a consumable's effect comes in percent: 0.1 and 25
    // give 0.35. Oil gets nothing from the first.
    return (isGold ? Player::PrimaryWorld()->GetGoldProductionBonus() : 0) + used / 100;
}
void UIStatsProducerRate::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                     const StatTarget& targetSub) {
    // The building can be null when a character is opened with another target beside it. Returning
    // is enough, as Open has hidden the row.
    auto type = building ? building->buildingType : BuildingType::None;
    if (type != BuildingType::VelmoOilRig && type != BuildingType::VelmoGoldCollector) return;
    GameUtility::SafeSprite(StatImage, Database::Sprites()->GetResourceSprite(building->resourceType()));
    float rate = float(building->GetLevelData(level)->productionRate);
    float most = float(building->maxLevelData()->productionRate);
    // The next level is looked up just in an upgrade. Zero means none, since SetProgress shows no
    // increase for an upgrade under 0.01.
    float next = upgradeOpenType() ? float(building->GetLevelData(level + 1)->productionRate) : 0;
    SetCurrentProgress(Words("rate"), rate, next, most, false, false, Words("per_hour"));
    // A visited collector must not show the player's own bonus, and an upgrade compares bare
    // levels.
    float bonus = upgradeOpenType() || !IsMine(buildingInstance) ? 0 : ProductionBonus(type);
    if (!upgradeOpenType()) {  // the increase stands in its place
        GameUtility::SafeActive(bonusGroup, bonus > 0);
        // Rounded down, so 0.259 reads as +25%. For no bonus the text is written too, but its
        // group is hidden.
        GameUtility::SafeText(bonusText, Format("+{0}%", ToInt(std::floor(bonus * 100))));
    }
    if (_fillBar && _fillBar->Boost) {
        _fillBar->Boost->Object()->SetActive(bonus > 0);
        // The boosted part is measured on the same scale as the bar: a rate of 1000 with a bonus
        // of 0.25 and 4000 at the highest level gives 1250/4000 = 0.3125, against 0.25 for the
        // plain rate.
        if (bonus > 0) _fillBar->SetBar(_fillBar->Boost, (1 + bonus) * rate / most);
    }
    Toggle(true);
}

// ---- Heroes and troops

void UIStatStartingAbilityPoints::OnBuilding(Ptr<BuildingData> building, int level,
                                             Ptr<Velmo::Building> buildingInstance, const StatTarget& targetSub) {
    // Dereferences the building, so it may be called only after the null check in the next
    // statement.
    auto points = [&](int of) { return float(building->GetLevelData(of)->startingAbilityPoints); };
    // The highest level decides, not the present one: an altar that gives no points yet still
    // shows its 0 and what an upgrade brings.
    bool shown = building && IsAltar(*building) && points(building->MaximumLevel()) > 0;
    Toggle(shown);
    if (!shown) return;
    SetCurrentProgress(Words("starting_ability_points"), points(level), upgradeOpenType() ? points(level + 1) : 0,
                       points(building->MaximumLevel()));
}

// What stands in all camps, and what they hold.
static std::pair<int, int> CampPlaces() {
    int taken = 0, all = 0;
    auto camps = Player::PrimaryWorld()->GetAllArmyCamps();
    // The list of camps may be null, in which case both sums stay 0.
    for (auto* camp : camps ? *camps : List<RallyPoint*>()) {
        taken += camp->takenSpots;
        all += camp->levelData()->unitMaximumCapacity;
    }
    // When recruitment finds no free place, the camps count as full whatever their own sums say.
    // Two camps with 20 and 25 places and 18 and 24 taken give 42 of 45, but 45 of 45 once no
    // place is free.
    return {Managers::Recruitment()->FreeSpaceInArmy() < 1 ? all : taken, all};
}
void UIStatUnitCapacity::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                    const StatTarget& targetSub) {
    static const List<BuildingType> types = {BuildingType::MachineBase, BuildingType::VelmoRallyPoint,
                                             BuildingType::FamilyHideout};
    bool shown = building && types.Contains(building->buildingType);
    Toggle(shown);
    if (!shown) return;
    auto places = [&](int of) { return building->GetLevelData(of)->unitMaximumCapacity; };
    // These values of the definition stand unless one of the two cases below replaces them. They
    // are what the shop and an upgrade show.
    int current = places(level), most = places(building->MaximumLevel());
    auto hideout = As<FamilyHideout>(buildingInstance);
    // A hideout counts even in a visited world, as its numbers come from the building itself and
    // not from the player's camps.
    bool isHousing = buildingInstance && !upgradeOpenType() &&  // and not still in the shop
                     (hideout || IsMine(buildingInstance));
    // One camp tells the sum of all camps, since the army is spread over them.
    if (isHousing && building->buildingType == BuildingType::VelmoRallyPoint) std::tie(current, most) = CampPlaces();
    if (hideout && isHousing) {
        current = hideout->CurrentCapacity();
        // The bar of a hideout is full when this level's places are taken, not those of the
        // highest level.
        most = places(level);
    }
    std::string title = Words("total_unit_capacity");
    if (isHousing) title += " " + GameUtility::NumberToString(current) + "/" + GameUtility::NumberToString(most);
    // In an upgrade isHousing is false, so current is this level's room and the increase is the
    // difference of two levels.
    SetCurrentProgress(title, float(current), upgradeOpenType() ? float(places(level + 1)) : 0, float(most));
}
