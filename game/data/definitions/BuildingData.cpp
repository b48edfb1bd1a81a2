/*
 * Turns the configuration of a building into level records, and answers from them what the shop,
 * the home world and the combat simulation ask. OnParse comes first: it fills the list of levels
 * and then the values shared by all levels, and the lookups by level, headquarters or power read
 * that list. Looks are chosen separately from a list of templates, which may have another length
 * than the list of levels. Build joins these parts: it checks the rules, makes the object, finds
 * it a place and leaves it selected for moving.
 */
#include "game/data/definitions/BuildingData.h"

#include "base/Digest.h"
#include "game/account/Audio.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/boot/GameLogic.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/economy/vip/VipInfo.h"
#include "game/market/SkinLogic.h"
#include "game/render/quality/ColorScheme.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/rules/Buildings.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/GoldBuildings.h"
#include "game/world/defence/Barrier.h"
#include "game/world/defence/DefenseBuilding.h"
#include "game/world/grid/World.h"
#include "game/world/objects/HomeFacts.h"
#include "game/worldentry/worlds/LandNFT.h"

FIELDS(Rules::BuildingRequirement, id, amount, level)
FIELDS(BuildingLevelData, hitpoints, power, switchResource, constructionCost, constructionTime, mainBaseReq,
       visualLevel, powerRequired, upgradeReq, unlockCapo, unlockArtillery, unlockFollower, startingAbilityPoints,
       damage, pushDistance, armCost, _effectDuration, spawnUnitsCap, spawnInterval, spawnUnits, spawnUnitLevel,
       gunsmithTokenSlots, maxAttachmentLevel, productionRate, boostCost, capacity, goldProductionBonus,
       unitMaximumCapacity)
FIELDS(BuildingData, BASE(EnvironmentData), _rangeMin, _rangeMax, _delay, _splash, _attackSpeed, spawnUnit, _available,
       _useLocalLevelData, _levels, useAddressablesForLevels, LevelPrefabs, LevelPrefabRefs, buildingColorSchemes,
       AttackShoot, selectAudio, placeAudio, switchGroup, IncludeInBuilder, _buildingGroup, buildingType, _renderLevel,
       _constructionResource, _hitpointsOffset, _defenseType, _damageType, _resourceType, BoostingParticle,
       positionRelativeColor, sheetData)

static List<int> Ids(const std::string& text) {
    // Parts that don't parse as a number are dropped, so "12,,7" gives 12 and 7, and an empty text
    // gives an empty list.
    List<int> ids;
    for (auto& part : Split(text, ','))
        if (auto id = ParseInt(part)) ids.Add(*id);
    return ids;
}
void BuildingLevelData::UpdateBuildingLevelData(const LevelInfo& info) {
    visualLevel = info.visualLevel;
    spawnUnitsCap = info.spawnUnitsCap;
    spawnInterval = info.spawnInterval;
    spawnUnits = info.spawnUnits;
    spawnUnitLevel = info.spawnUnitLevel;
    hitpoints = info.hitpoints;
    power = info.power;
    constructionTime = info.buildTime;
    constructionCost = info.buildCost;
    switchResource = info.switchResource;
    mainBaseReq = info.baseLevelReq;
    powerRequired = info.powerRequired;
    // The same configured number feeds two fields: damage loses its fraction while pushDistance
    // keeps it, so 12.7 becomes 12 and 12.7.
    damage = std::trunc(info.damage);
    pushDistance = info.damage;
    capacity = info.capacity;
    armCost = info.reArmCost;
    productionRate = info.rate;
    goldProductionBonus = info.goldProductionBonus;
    boostCost = info.boostCost;
    startingAbilityPoints = info.startingAbilityPoints;
    // The three unlock lists are replaced, not extended, so applying a configuration again doesn't
    // double the ids.
    unlockArtillery = Ids(info.unlockArtillery);
    unlockFollower = Ids(info.unlockFollower);
    unlockCapo = Ids(info.unlockCapo);
    _effectDuration = info.duration;
    gunsmithTokenSlots = info.gunsmithTokenSlots;
    maxAttachmentLevel = info.maxAttachmentLevel;
    unitMaximumCapacity = info.unitMaximumCapacity;
    // The headquarters level goes in along with the listed requirements, so a change to
    // baseLevelReq reaches both mainBaseReq and this list.
    upgradeReq = Rules::Requirements(info.upgradeReq, info.baseLevelReq);
}
const List<int>& BuildingLevelData::GetUnlockId(CharacterGroup group) const {
    // The method returns a reference, so the empty answer has to outlive the call; a local list
    // would leave the caller with a dangling one.
    static const List<int> none;
    switch (group) {
        case CharacterGroup::Hero:
            return unlockCapo;
        case CharacterGroup::Infantry:
            return unlockFollower;
        case CharacterGroup::AircraftAndVehicles:
            return unlockArtillery;
        default:
            return none;
    }
}
int BuildingLevelData::ConstructionTime() const {
    // Worked out anew on each call from the player's current VIP modifier and family discount, so
    // the result can change between two calls. ConstructionTimeOriginal gives the unreduced value.
    return Rules::ReducedTime(constructionTime, Player::Vip()->GetMyModifierValue(VipPerkEnum::BuildSpeed),
                              Managers::Benefits()->GetBuildingTimeDiscount());
}

// ---- Configuration

static LevelInfo OnlyLevel(const BasicData& data) {
    // Stands in for a configuration without levels: time, price and resource come from the
    // building itself, and the fields not set here keep the defaults of LevelInfo.
    LevelInfo level;
    level.buildTime = data.buildTime;
    level.buildResource = data.buildResource;
    level.buildCost = data.buildCost;
    level.switchResource = data.switchResource;
    level.hitpoints = 1;
    return level;
}
void BuildingData::OnParse(const Shared<BasicData>& dataToParse) {
    auto levels = dataToParse->levels;
    if (levels.Empty()) {
        levels.Add(OnlyLevel(*dataToParse));
        // Level records from before are dropped here, so in this case a new record is made below
        // and those who hold an old one don't see the new numbers.
        _levels.Clear();
    }
    // There is at least one level by now, since the branch above adds one to an empty list; the
    // first level's resource stands for the whole building.
    _constructionResource = levels[0].ResourceType();
    // In place: who holds a level sees its new numbers.
    for (int i = 0; i < levels.Count(); i++) {
        // Grows the list one place at a time. With 3 records and 5 configured levels, positions 3
        // and 4 are added; with 2 configured levels, the loop further down removes the third
        // record. Null entries already in the list are filled by the next line.
        if (i == _levels.Count()) _levels.Add(nullptr);
        if (!_levels[i]) _levels[i] = New<BuildingLevelData>();
        _levels[i]->UpdateBuildingLevelData(levels[i]);
    }
    while (_levels.Count() > levels.Count()) _levels.RemoveAt(_levels.Count() - 1);
    // Has to follow the loop, because UpdateBuildingLevelData overwrites unlockCapo and would wipe
    // these ids. That same overwriting keeps them from piling up when OnParse runs again.
    _levels[0]->unlockCapo.AddRange(Ids(dataToParse->unlockHeroes));
    // This call is virtual and comes last, so an override finds the levels already filled in.
    UpdateBuildingData(dataToParse);
}
void BuildingData::UpdateBuildingData(const Shared<BasicData>& dataToParse) {
    auto& data = *dataToParse;
    // Shares the configuration object instead of copying it, so later changes to that object show
    // through sheetData.
    sheetData = dataToParse;
    _delay = data.delay;
    _available = data.available;
    _description = data.desc;
    _name = data.name;
    _removeCost = data.removeCost;
    _removeTime = data.removeTime;
    _removeResource = data.removeResource;
    // Walls keep the size they already have; other buildings take the configured one, limited to
    // the width of the grid.
    if (_buildingGroup != BuildingGroup::Walls) _size = std::min(data.size, Rules::Grid::Width);
    // A splash of zero or less leaves the value that was there before, unlike the neighbouring
    // fields, which are always overwritten.
    if (data.splash > 0) _splash = data.splash;
    // A positive rangeMax makes the pair count; otherwise the single range is the maximum and the
    // minimum is 0. So 3 and 10 give 3 to 10, while a rangeMax of 0 with a range of 7 gives 0 to
    // 7.
    _rangeMin = data.rangeMax > 0 ? data.rangeMin : 0;
    _rangeMax = data.rangeMax > 0 ? data.rangeMax : data.range;
    spawnUnit = data.spawnUnit;
    _attackSpeed = data.attackSpeed;
}
CsObjectType BuildingData::CombatObjectType() const {
    // Groups without a case, traps among them, come out as None. Obstacles and decorations are
    // marked Untargetable instead.
    switch (_buildingGroup) {
        case BuildingGroup::Resource:
            return CsObjectType::Resource;
        case BuildingGroup::Defence:
            return CsObjectType::Defense;
        case BuildingGroup::Walls:
            return CsObjectType::Wall;
        case BuildingGroup::Army:
            return CsObjectType::Army;
        case BuildingGroup::Obstacle:
        case BuildingGroup::Decoration:
            return CsObjectType::Untargetable;
        default:
            return CsObjectType::None;
    }
}
static float ProjectileTime(BuildingType type) {
    // In seconds; the caller converts it to simulation time. A type without its own case gets 0.2.
    switch (type) {
        case BuildingType::VelmoFlameTower:
            return 0.3f;
        case BuildingType::VelmoMortar:
        case BuildingType::VelmoAntiAirMissiles:
            return 0.7f;
        default:
            return 0.2f;
    }
}
std::optional<CsBaseStats> BuildingData::GetCombatSimulationData(int level) const {
    auto data = GetLevelData(level);
    // There is no data only when the building has no levels at all, since GetLevelData clamps the
    // level.
    if (!data) return {};
    CsBaseStats stats;
    stats.id = _id;
    // The level is passed on as asked for, while the numbers come from the clamped one: with 10
    // levels, a request for 12 carries level 12 and the hitpoints of level 10.
    stats.level = level;
    stats.maximumHealth = data->hitpoints;
    stats.damagePerHit = CSConverter::Round(data->damage);
    stats.attackRate = CSConverter::Seconds(_attackSpeed);
    stats.minAttackRange = _rangeMin;
    stats.attackRange = _rangeMax;
    stats.splashRadius = CSConverter::Distance(_splash);
    stats.attackPriority = CsObjectType::None;
    stats.movementType = MovementType::Ground;
    stats.attackTargetingType = _defenseType;
    stats.objectType = CombatObjectType();
    stats.buildingType = buildingType;
    stats.size = {size(), length()};
    stats.capacity = data->capacity;
    stats.attackAnimationDelay = CSConverter::Seconds(0.25f);
    stats.projectileTravelTime = CSConverter::Seconds(ProjectileTime(buildingType));
    // Zero means that the building spawns nothing, and the field then keeps its default.
    if (spawnUnit != 0) stats.spawnUnit = CharacterType(spawnUnit);
    stats.spawnLevel = data->spawnUnitLevel;
    stats.unitCap = data->spawnUnitsCap;
    stats.spawnInterval = CSConverter::Seconds(data->spawnInterval);
    stats.spawnAmount = data->spawnUnits;
    // Must come after the general ranges, because it replaces attackRange: a trap goes by its
    // trigger radius there, and its maximum range becomes dieRange.
    if (auto trap = As<const TrapData>(this)) {
        stats.dieRange = CSConverter::Distance(_rangeMax);
        stats.attackRange = trap->triggerRadius();
    }
    return stats;
}

// ---- Levels

Shared<BuildingLevelData> BuildingData::GetLevelData(int level, bool CanBeNull) const {
    // Levels count from 1 and positions from 0. With 10 levels, 0 gives the first record and 14
    // the tenth; only an empty list gives null.
    return _levels.Empty() ? nullptr : _levels[Clamp(level, 1, _levels.Count()) - 1];
}
List<int> BuildingData::GetUnitIdsSorted(CharacterGroup group) const {
    // The order is that of the levels which unlock the units, and within a level that of its own
    // list. The ids are not compared with each other, and repeated ones stay.
    List<int> ids;
    for (auto& level : _levels) ids.AddRange(level->GetUnlockId(group));
    return ids;
}

int BuildingData::GetAvailableCount(int level) const {
    bool isDecoration = buildingType == BuildingType::Decor || buildingType == BuildingType::VelmoGoldProductionStatue;
    // For a decoration that the player has as a special building, the limit comes from the
    // player's own data and the headquarters level plays no part.
    if (isDecoration && Player::Current()->SpecialBuildingExists(_id))
        return Player::Current()->MaximumAvailableBuildings(ToText(_id));
    return Rules::AllowedCount(_available, level);
}
int BuildingData::GetUnlockCount(int level) const {
    if (_available.Empty()) return 0;
    // How many more may stand at this level than at the one before: 2 allowed at level 4 and 3 at
    // level 5 give 1 for level 5. Where the player's own limit applies, both counts are equal and
    // the result is 0 above level 1.
    return level <= 1 ? _available[0] : GetAvailableCount(level) - GetAvailableCount(level - 1);
}
int BuildingData::FirstCoreLevelWhenAvailable() const {
    // Looks for the first entry that is exactly 1: {0, 0, 1, 2} gives level 3. Without such an
    // entry the number of entries is returned.
    int first = _available.IndexOf(1);
    return first < 0 ? _available.Count() : first + 1;
}
int BuildingData::GetMainBaseLevelAtLargerAvaiable(int amount) const {
    // With {1, 1, 3} and an amount of 1 the answer is level 3. When no entry is larger this
    // throws, so a caller has to know beforehand that a higher count exists.
    for (int i = 0; i < _available.Count(); i++)
        if (_available[i] > amount) return i + 1;
    throw Error("No larger that this amount.");
}
int BuildingData::MaxLevelByHQ(int hqLevel) const {
    // Returns a position, so the building level is one more: requirements of 1, 3 and 5 with
    // headquarters 4 give 1, which is level 2. The result is also 0 when no level fits, so 0 alone
    // doesn't prove that the first level is allowed.
    int last = 0;
    for (int i = 0; i < _levels.Count(); i++)
        if (_levels[i]->mainBaseReq <= hqLevel) last = i;
    return last;
}
int BuildingData::FirstLevelByHQ(int hqLevel) const {
    // Stops at the first level that fits, where MaxLevelByHQ goes on to the last. Here too 0 can
    // mean that none fits.
    for (int i = 0; i < _levels.Count(); i++)
        if (_levels[i]->mainBaseReq <= hqLevel) return i;
    return 0;
}
int BuildingData::GetMainBaseRequiredLevel(int buildingLevel) const {
    auto level = GetLevelData(buildingLevel);
    return level ? level->mainBaseReq : 1;
}
int BuildingData::CurrentBuildingCount() const { return Player::PrimaryWorld()->GetBuildingCount(this); }

int BuildingData::GetCurrentPowerpoints(int level) const {
    // Adds up all levels up to and including the given one: powers of 10, 15 and 20 give 25 for
    // level 2. Level 0 gives 0, and a level past the end gives the full sum.
    int sum = 0;
    for (int i = 0; i < level && i < _levels.Count(); i++) sum += _levels[i]->power;
    return sum;
}
std::string BuildingData::ImagePath(int level, bool isThumbnail) const {
    // The level is used without clamping, so the caller chooses one that has an image. Id 5104 at
    // level 3 gives "5104-3", with "-thumbnail" added for the small one.
    return Format(isThumbnail ? "{0}-{1}-thumbnail" : "{0}-{1}", _id, level);
}
std::string BuildingData::Type() const {
    using enum BuildingType;
    // Built once, on the first call. The category depends on buildingType alone and not on
    // _buildingGroup, so a new type must be entered here or it is shown as undefined.
    static const std::pair<const char*, Set<BuildingType>> categories[] = {
        {"defenses",
         {VelmoHeadquarters, VelmoTurret, VelmoSniperTower, VelmoFlameTower, VelmoWall, VelmoMortar, HiddenCannon,
          VelmoAntiAirMissiles, SomeDefenseBuilding, ShiftCanon, BombTower, AirSweeper, InfernalTower, VelmoRocketTower,
          VelmoIceTower}},
        {"army",
         {VelmoLaboratory, VelmoHeroPedestal, Armory, VelmoVehicleFactory, VelmoAircraftFactory, MachineBase,
          VelmoRallyPoint, VelmoInfantryFactory}},
        {"resources", {VelmoGoldStorage, VelmoGoldCollector, VelmoOilStorage, VelmoOilRig, BlackMarket}},
        {"traps", {AirBomb, Mine, EnergyTrap, MiniNuke, CapoMine, BarracksTrap, TrapSpring, DroneTrap}}};
    for (auto& [key, types] : categories)
        if (types.Contains(buildingType)) return Words(key);
    return Words("undefined");
}
Ptr<BuildingData> BuildingData::GetResearchBuilding(CharacterGroup group) {
    // These ids must match entries in the building database; 0 marks a group without a research
    // building and gives null without a lookup.
    int id = group == CharacterGroup::Hero                  ? 5500
             : group == CharacterGroup::Infantry            ? 5112
             : group == CharacterGroup::AircraftAndVehicles ? 5104
                                                            : 0;
    return id ? Database::Buildings()->GetBuildingDataById(id) : nullptr;
}

// ---- Scene objects

int BuildingData::GetLevelIndex(int level) const {
    // Only the list that the flag selects counts. With 4 templates, level 6 gives position 3 and
    // level 0 gives position 0; -1 tells the caller that there are none.
    int count = useAddressablesForLevels ? LevelPrefabRefs.Count() : LevelPrefabs.Count();
    return count == 0 ? -1 : Clamp(level - 1, 0, count - 1);
}
Ptr<SceneObject> BuildingData::GetLevelPrefab(int levelIndex) {
    // GetLevelIndex expects a level, so one is added to the position; it takes it off again and
    // clamps the result to the list.
    int index = GetLevelIndex(levelIndex + 1);
    if (index < 0) return nullptr;
    if (useAddressablesForLevels) return LevelPrefabRefs[index].LoadNow();
    return LevelPrefabs[index];
}
// The look at that position, else the last one that there is.
static Ptr<SceneObject> LookOrLast(BuildingData& data, int position) {
    if (auto look = data.GetLevelPrefab(position)) return look;
    Log::Debug(Format("building {0} has no look at {1}", data.id(), position));
    // The flag is part of the loop condition, so only the list in use is searched. References are
    // tested with IsSet first, and just the one that is chosen gets loaded.
    for (int i = data.LevelPrefabRefs.Count() - 1; data.useAddressablesForLevels && i >= 0; i--)
        if (data.LevelPrefabRefs[i].IsSet()) return data.LevelPrefabRefs[i].LoadNow();
    for (int i = data.LevelPrefabs.Count() - 1; !data.useAddressablesForLevels && i >= 0; i--)
        if (data.LevelPrefabs[i]) return data.LevelPrefabs[i];
    return nullptr;
}
Ptr<SceneObject> BuildingData::GetPrefabBuildDependant(int level, Ptr<Velmo::Building> b) {
    return LookOrLast(*this, level);
}
Ptr<SceneObject> BuildingData::GetPrefabBuildDependant(int level, Ptr<CsBuilding> b) {
    return LookOrLast(*this, level);
}
Ptr<BuildingRenderer> BuildingData::GetPrefabInstance(int level, Ptr<Velmo::Building> b) {
    int index = GetLevelIndex(level);
    if (index < 0) {
        Log::Error(Format("building {0} has no looks", _id));
        return nullptr;
    }
    // The index is already a template position, which is what LookOrLast takes; passing the level
    // would pick the next look.
    auto look = LookOrLast(*this, index);
    if (!look) return nullptr;
    auto object = look->Copy();
    auto renderer = object->Get<BuildingRenderer>();
    if (!renderer) {
        // The copy already exists at this point, so it is destroyed before giving up; otherwise it
        // would stay behind without an owner.
        object->Destroy();
        return nullptr;
    }
    // This is the template position, counted from 0, unlike visualLevel in the level data, which
    // counts from 1.
    renderer->visualLevel = index;
    // Relies on the template of a gold collector having a child that has a child itself; a change
    // to that hierarchy has to be matched here.
    if (As<GoldCollectorData>(this)) object->FirstChild()->FirstChild()->SetLocalPosition({0, 0.02f, 0});
    return renderer;
}
Ptr<BuildingRenderer> BuildingData::GetPrefabInstance(Ptr<CsBuilding> b) {
    auto level = GetLevelData(b->baseStats.level);
    // A combat level isn't a look: several levels may share one, so the level data translates it
    // first. Without levels the first look is used.
    return GetPrefabInstance(level ? level->visualLevel : 1);
}
Ptr<Velmo::Building> BuildingData::GetBuildingInstance() { return As<Velmo::Building>(GetPrefabInstance()); }
Ptr<BuildingRenderer> BuildingData::GetVisualForCombat(Ptr<CsBuilding> building) {
    auto settings = WorldSettingsData::Current();
    // In the defence tutorial only turrets get a visual, so callers must expect null even for a
    // building that has looks.
    if (settings.IsDefenseTutorial() && buildingType != BuildingType::VelmoTurret) return nullptr;
    // The order decides: an alliance war or solo tournament attack takes the alliance ground even
    // if the tutorial check would hold as well, and the world's own id is used only when neither
    // applies.
    auto ground = settings.isAllianceWarAttack || settings.isSoloTournamentAttack ? WorldId::AllianceWar
                  : CSimulationHacks::IsTutorialAttack1()                         ? WorldId::primary
                                                                                  : WorldIdOf(settings);
    auto renderer = GetPrefabInstance(building);
    if (renderer) renderer->RefreshBaseMesh(ground, size());
    return renderer;
}

// ---- Buying one

// Tells the player what is in the way; that no builder is free also when `silent`.
static bool MayBuild(const BuildingData& data, bool silent) {
    std::string why = HomeFacts::WhyNotBuild(data);
    if (!why.empty() && (!silent || why == Rules::NoBuilder))
        SystemMessages::AddWarningMessage(HomeFacts::Explain(why, data));
    // The answer doesn't depend on whether a message was shown: a silent call can return false
    // without telling the player why.
    return why.empty();
}
// Between the houses nobody would see it, least of all a wall: it begins where nothing stands around.
static bool PlaceInSight(World& world, Ptr<Velmo::Environment> object) {
    // A wall must keep clear of others by two cells, other objects by one.
    int around = object->isWall() ? 2 : 1;
    Vector2Int middle{world.maxSizeWidth() / 2, world.maxSizeHeight() / 2};
    List<int> open;
    for (int place = 0; place < world.totalChunks; place++) {
        auto isTaken = [](auto& cell) { return !cell || cell->environment(); };
        auto isCrowded = [&](auto& cell) { return !cell || world.GetChunks(cell->id(), around).Any(isTaken); };
        // CanPlace comes first, so the search around each cell of the footprint is made only for
        // places that are possible at all. A cell that doesn't exist counts as taken.
        if (world.CanPlace(object, place) && !world.GetEnvironmentChunks(place, object->data()).Any(isCrowded))
            open.Add(place);
    }
    open.SortBy([&](int place) {
        int x = world.GetLength(place) - middle.x, y = world.GetWidth(place) - middle.y;
        // The squared distance sorts the same way as the distance and needs no root: with the
        // middle at 20, 20 a place at 23, 24 gives 9 + 16 = 25.
        return x * x + y * y;
    });
    // False when no place is open enough; Build then tries PlaceNearMiddle, which isn't held to
    // this spacing.
    return !open.Empty() && world.Place(object, open.First(), true);
}
bool BuildingData::Build(bool silent, int posIndex, const std::string& specID, const std::string& decorationId,
                         int level, bool isSwitchResource) {
    // Checked before anything is created, so a refusal leaves nothing to clean up.
    if (!MayBuild(*this, silent)) return false;
    auto object = EnvironmentData::GetPrefabInstance();
    if (!object) return false;
    // Environment objects that aren't buildings skip skin, level and payment choice, but are
    // placed like the rest.
    if (auto building = As<Velmo::Building>(object)) {
        GameLogic::Instance()->SkinLogic->Dress(*building);
        building->SetLevel(level, true);
        building->SetSwitchResource(isSwitchResource);
    }
    object->specID = specID;
    object->decorationId = decorationId;

    auto world = Player::PrimaryWorld();
    // A negative posIndex means that the caller has no place in mind; otherwise the position is
    // split into its two coordinates and the search starts from there.
    bool placed = posIndex < 0
                      ? PlaceInSight(*world, object) || world->PlaceNearMiddle(object)
                      : world->PlaceNearPosition(object, {world->GetLength(posIndex), world->GetWidth(posIndex)});
    if (!placed) {
        // The object was made before its place was known, so it has to be removed when none is
        // found.
        object->Destroy();
        SystemMessages::AddWarningMessage(Words("warning_noFreeSpots"));
        return false;
    }
    // Whatever was selected before is let go first, so that the move buttons appear for the new
    // object alone.
    Velmo::Environment::Deselect(false);
    object->OnShowMoveButtons(true, posIndex >= 0);
    // The new object gets a fresh identifier and its level here, and InitializeImportData follows
    // because it works on the data set by this call.
    object->SetImportData(New<EnvironmentImportData>(0, 0.0f, level, 0, false, "", "", 0, 0, true, false, 0), NewGuid(),
                          TeamType::Friendly);
    object->InitializeImportData();
    auto defence = As<DefenseBuilding>(object);
    if (defence) defence->ToggleRangeRenderer(true);
    if (auto wall = As<Barrier>(object)) wall->RefreshSections();
    Managers::Events()->SimpleSystemEvent->Raise(defence ? "Shop/Defenses/DefenseBuilding"
                                                         : "Shop/Resources/BusinessManager");
    return true;
}
void BuildingData::OnDestroyed() {
    // Gives back the references that GetLevelPrefab and LookOrLast load on demand. Templates held
    // directly in LevelPrefabs aren't loaded that way and need no release here.
    if (useAddressablesForLevels)
        for (auto& model : LevelPrefabRefs) model.Release();
}
