/*
 * Finds building definitions by id, kind or resource, and hands out the pieces that buildings
 * share: wall joints and construction scaffolds. AllBuildings is the stored list, and
 * _allBuildingDictionary is the index made from it when the asset loads. Lookups by id, kind and
 * resource read the index alone, so a change to the list shows after CreateBuildingDataDictionary
 * has run again. A kind is first turned into an id by a fixed table. The developer tools at the
 * end walk the list itself.
 */
#include "game/data/definitions/BuildingDatabase.h"

#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/render/renderers/WorldObjectScafolding.h"
#include "game/world/defence/Barrier.h"
#include "game/world/objects/BuildingGenerator.h"

// The index by id, the combat configuration and the two pedestal maps are missing from these lists
// on purpose of use: they are filled while the program runs, from the list, the server's answer
// and pedestal_map.
FIELDS(PedestalMappingItemData, pedestalId, heroId)
FIELDS(PedestalMappingData, pedestal_map)
FIELDS(BuildingDatabase, BASE(DataAsset), dynamicBasePrefab, Scafolding1x1, Scafolding2x2, Scafolding3x3, Scafolding4x4,
       Scafolding5x5, FocusOnBuilding, wallConnection, wallConnectionVertical, wallConnectionHorizontal, AllBuildings,
       findById, bData, JSONTEMPLATE)
OPERATIONS(BuildingDatabase, OnExport)

void PedestalMappingData::OnDeserialized() {
    // Emptied first so that the same object can be read again, since adding an id that is still
    // there would fail. A pair of pedestal 1 and hero 8000 then answers both ways: 1 gives 8000,
    // and 8000 gives 1.
    Dictionary.Clear();
    PedestalIds.Clear();
    for (auto& item : pedestal_map) {
        Dictionary.Add(item.pedestalId, item.heroId);
        PedestalIds.Add(item.heroId, item.pedestalId);
    }
}

void BuildingDatabase::CreateBuildingDataDictionary() {
    _allBuildingDictionary.Clear();
    for (auto& building : AllBuildings) {
        // The first building with an id keeps it. A later one is logged and left out of the index,
        // though it stays in AllBuildings.
        if (_allBuildingDictionary.Contains(building->_id))
            Log::Error(Format("Building [{0}] already added!!!", building->_id));
        else
            _allBuildingDictionary.Add(building->_id, building);
    }
}
Ptr<BuildingData> BuildingDatabase::GetBuildingDataById(int id) const {
    // An unknown id gives nullptr instead of failing, and the lookups by kind, resource and level
    // rely on that.
    return _allBuildingDictionary.Get(id, nullptr);
}
bool BuildingDatabase::GetBuildingData(int uniqueIdentifier, Ptr<BuildingData>& buildingData) const {
    // The caller's pointer is overwritten in either case, so after a false it is null and no
    // longer holds its earlier value.
    buildingData = GetBuildingDataById(uniqueIdentifier);
    return buildingData != nullptr;
}

int BuildingDatabase::GetUniqueBuildingType(BuildingType type) {
    using enum BuildingType;
    // Two kinds may share a definition: MiniNuke and BarracksTrap both give 5403, so an id doesn't
    // always lead back to one kind.
    static constexpr std::pair<BuildingType, int> ids[] = {{VelmoHeadquarters, 5000},
                                                           {VelmoLaboratory, 5500},
                                                           {VelmoHeroPedestal, 5600},
                                                           {Armory, 5103},
                                                           {VelmoGoldStorage, 5200},
                                                           {VelmoGoldCollector, 5201},
                                                           {VelmoTurret, 5300},
                                                           {VelmoSniperTower, 5301},
                                                           {VelmoVehicleFactory, 5104},
                                                           {VelmoAircraftFactory, 5105},
                                                           {VelmoFlameTower, 5304},
                                                           {MachineBase, 5111},
                                                           {VelmoWall, 5310},
                                                           {VelmoMortar, 5302},
                                                           {AirBomb, 5401},
                                                           {Mine, 5400},
                                                           {MiniNuke, 5403},
                                                           {InventoryHouse, 5555},
                                                           {Flag, 6000},
                                                           {VelmoRallyPoint, 5112},
                                                           {HiddenCannon, 5307},
                                                           {VelmoAntiAirMissiles, 5308},
                                                           {SomeDefenseBuilding, 5309},
                                                           {CapoMine, 5209},
                                                           {BarracksTrap, 5403},
                                                           {VelmoOilStorage, 5211},
                                                           {VelmoOilRig, 5210},
                                                           {TrapSpring, 5404},
                                                           {BlackMarket, 5502},
                                                           {ShiftCanon, 5315},
                                                           {DroneTrap, 5405},
                                                           {BombTower, 5316},
                                                           {AirSweeper, 5317},
                                                           {InfernalTower, 5318},
                                                           {VelmoInfantryFactory, 5106},
                                                           {VelmoRocketTower, 5311},
                                                           {VelmoIceTower, 5312}};
    for (auto& [known, id] : ids)
        if (known == type) return id;
    // No kind in the table has the id 0, so a lookup with it finds nothing as long as no building
    // is stored under 0.
    return 0;
}
Ptr<BuildingData> BuildingDatabase::GetStorageData(ResourceType resourceType) const {
    // Cash leads to the same definition as VelmoGoldStorage and Flowers to that of
    // VelmoOilStorage. Other resources have no storage, and callers must expect nullptr.
    return resourceType == ResourceType::Cash      ? GetBuildingDataById(5200)
           : resourceType == ResourceType::Flowers ? GetBuildingDataById(5211)
                                                   : nullptr;
}
Shared<BuildingLevelData> BuildingDatabase::GetBuildingLevelData(BuildingType buildingType, int level) const {
    auto building = GetBuildingDataByType(buildingType);
    // A kind without a definition gives nullptr; which level answers for a number out of range is
    // up to the definition.
    return building ? building->GetLevelData(level) : nullptr;
}
Shared<NetworkFiles_BuildingCombatConfigData> BuildingDatabase::BuildingCombatConfigData() {
    // The defaults serve until OnReceivedBuildingConfig puts another configuration in place.
    // Whoever kept the earlier pointer goes on seeing the old values, so ask again instead of
    // storing it.
    if (!_buildingCombatConfig) {
        // The values are matched to the fields by position, so reordering the record's fields
        // would change their meaning without an error.
        NetworkFiles_BuildingCombatConfigData defaults{25, 2, 2, 0, 2, 2};
        _buildingCombatConfig = New<NetworkFiles_BuildingCombatConfigData>(defaults);
    }
    return _buildingCombatConfig;
}

static Ptr<SceneObject> WallPiece(const List<Ref<SceneObject>>& pieces, int level) {
    // Levels count from 1, pieces from 0. With three pieces, levels 0 and 1 give the first, 3 the
    // third, and 7 the third again. The list must not be empty.
    return pieces[Clamp(level - 1, 0, pieces.Count() - 1)];
}
Ptr<SceneObject> BuildingDatabase::OnGetWallConnection(int index) const { return WallPiece(wallConnection, index); }
Ptr<SceneObject> BuildingDatabase::OnGetWallExtra(int index, bool vertical) const {
    return WallPiece(vertical ? wallConnectionVertical : wallConnectionHorizontal, index);
}
static Ptr<SceneObject> MakeScaffold(const BuildingDatabase& data, int side, Ptr<SceneObject> parent) {
    // Sides without a scaffold of their own, such as 6, take the 3x3 one.
    auto& scaffold = side == 1   ? data.Scafolding1x1
                     : side == 2 ? data.Scafolding2x2
                     : side == 4 ? data.Scafolding4x4
                     : side == 5 ? data.Scafolding5x5
                                 : data.Scafolding3x3;
    // An unset scaffold gives no object, so both callers have to cope with nullptr.
    if (!scaffold) return nullptr;
    auto object = scaffold->Copy(parent);
    // Puts the copy at the parent's origin, whatever offset the prefab was saved with.
    object->SetLocalPosition({});
    return object;
}
void BuildingDatabase::CreateConstructionScafolding(Ptr<CsBuildingVisuals> building, Ptr<SceneObject> parent) {
    auto& stats = building->Data()->baseStats;
    // In battle, walls, untargetable objects such as traps, and anything one cell wide are shown
    // without a scaffold.
    if (stats.objectType == CsObjectType::Wall || stats.objectType == CsObjectType::Untargetable || stats.size.x == 1)
        return;
    // The scaffold prefab must carry a WorldObjectScafolding, which is started here at once; the
    // other overload returns the object and leaves that to its caller.
    if (auto scaffold = MakeScaffold(*this, stats.size.x, parent))
        scaffold->Get<WorldObjectScafolding>()->StartConstruction(nullptr);
}
Ptr<SceneObject> BuildingDatabase::CreateConstructionScafolding(Ptr<Velmo::Building> building,
                                                                Ptr<SceneObject> parent) {
    // On the base just barriers go without, so a building of one cell does get its 1x1 scaffold
    // here, unlike in battle.
    return As<Barrier>(building) ? nullptr : MakeScaffold(*this, building->buildingData->size(), parent);
}

void BuildingDatabase::GetBuildingDataById() {
    // Cleared first, so an id that isn't found leaves bData empty instead of showing the previous
    // result. It searches the list, not the index, and stops taking matches after the first.
    bData = nullptr;
    for (auto& building : AllBuildings)
        if (!bData && building->_id == findById) bData = building;
}
void BuildingDatabase::OnExport() {
    for (auto& building : AllBuildings) {
        // A decoration is told by three signs together: the kind Obstacle, the group Obstacle and
        // the mark in its name. Missing one of them keeps it out of the export.
        if (building->buildingType != BuildingType::Obstacle || building->_buildingGroup != BuildingGroup::Obstacle ||
            !Contains(building->name, "[Decoration]"))
            continue;
        // Each decoration gets its own text under its id: building 20001 of size 2 has both
        // placeholders filled with 20001 and 2 and is saved as "Decors/20001".
        std::string id = ToText(building->_id), text = Replace(JSONTEMPLATE, "{buildingId}", id);
        FileSaveManager::SaveSettings(Replace(text, "{buildingSize}", ToText(building->size())), "Decors/" + id);
    }
}
