#pragma once
#include "game/world/objects/WorldObject.h"

class AirSweeper;
class ConstructionProcess;
class DefenseBuilding;
class ElectricityTower;
class EnvironmentData;
class EnvironmentRenderer;
class FlagBase;
class Foundation;
class GoldStorage;
class HeroPedestal;
class ResourceBuilding;
class Trap;
class VehicleFactory;
struct EnvironmentImportData;
struct EnvironmentOutImportData;

enum class EnvironmentType { Building = 2000, Resource = 3000, Obstacle = 4000, Decoration = 5000 };

namespace Velmo {
class Building;
class Environment;
class Producer;
class Storage;
class Turret;

namespace Events {
// The dispatchers of the two selections.
class EventDispatcherEnvironment
    : public Constant::Events::Listeners<Constant::Events::Repeats::Kept, Ptr<Environment>> {};
class EventDispatcherEnvironmentOut
    : public Constant::Events::Listeners<Constant::Events::Repeats::Kept, const Shared<EnvironmentOutImportData>&> {};
}  // namespace Events

// The base of everything that stands on the cells of a grid. The whole game has one selection, whatever the world.
//
// Who makes one places it first, then calls `SetImportData`, and `InitializeImportData` once everything of its world
// exists.
class Environment : public WorldObject {
public:
    int _buildIndex = 1;
    std::string _hashId;  // the server's id
    bool _isProcessing = false;
    bool _isMoving = false;
    bool IsBuilt = false;  // false while a new one is still being positioned
    List<Ref<ElectricityTower>> linkedParent;
    Shared<EnvironmentImportData> importData;
    std::string specID;
    std::string decorationId;
    Ref<SceneObject> effectsContainer;
    Ref<::Foundation> Foundation;
    int _battleID = -1;

    static Ref<Environment> _selected;
    static Events::EventDispatcherEnvironment onSelected;
    static Events::EventDispatcherEnvironment onDeselecting;  // also with none, when nothing was selected
    static Session<bool> IsMoving;                            // the last one that was told so
    static Ref<Building> waitForSelectBuilding;               // is linked to what is selected next
    static Session<bool> waitForSelect;

    // ---- What the kinds fill
    virtual int State() const { return 0; }
    virtual void ActivateState(int newState, bool useAnimation) {}
    virtual std::string Caption() const;
    virtual bool IsMovable() const { return true; }
    virtual void OnInserted() {}
    virtual void OnMoved();
    virtual void OnDeselected() {}
    virtual void Select(bool fromInput);
    virtual void RemoveInstantly();
    virtual void SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team);
    virtual void InitLocally() {}
    virtual void InitializeImportData();
    virtual Vector3 GetScreenSpacePosition() const;

    // ---- Identity
    const std::string& hashId() const { return _hashId; }
    void SetUniqueIdentifier(const std::string& uniqueIdentifier) { _hashId = uniqueIdentifier; }
    int battleID() const { return _battleID; }
    void SetBattleID(int id) { _battleID = id; }
    int buildIndex() const { return _buildIndex; }
    Ptr<EnvironmentData> data() const;
    EnvironmentType environmentType() const;  // fails for all but buildings
    bool isSynchronized() const;
    void LogHashId() const;

    // ---- The selection
    static bool IsSelected() { return _selected != nullptr; }
    static Ptr<Environment> selected() { return _selected; }
    bool isSelected() const { return IsSelected() && _selected == this; }
    static void Deselect(bool forced) { Deselect(_selected, forced); }
    static void Deselect(Ptr<Environment> environment, bool forced);  // always ends the current selection
    void PlaySelectAudio(Ptr<Building> building);

    // ---- Its cells
    bool isPlaced() const;
    void SetChunks(const List<Ref<Chunk>>& chunks, bool regenerateChunkZoning);
    void ClearChunks();
    bool ContainsChunk(Ptr<const Chunk> chunk) const;
    bool ContainsWorldChunk(Ptr<const Chunk> chunk) const;  // of another copy of the grid
    Vector3 OffsetLocalPosition() const;                    // centres it on its footprint
    void OnRefreshPosition() { SetLocalPosition(OffsetLocalPosition()); }
    Zone zone() const;
    bool IsVerticalWall() const;
    bool Is1x1() const;

    // ---- Moving
    bool isMoving() const { return _isMoving; }
    void SetIsMoving(bool moving);
    void RevertBuilding();
    void OnShowMoveButtons(bool fromShop, bool notFinalPosition);
    void OnShowMoveButtonsFromDrag();

    // ---- Processes
    bool IsProcessingOutsidePrimaryWorld() const { return _isProcessing; }
    void SetProcessingFlag(bool processing);
    Ptr<ConstructionProcess> builderProcess() const;  // null when there is none
    bool builderProcessActive() const;
    bool isBuildingConstructionProcessActive() const;  // it is being built, not upgraded
    bool isCreate() const { return isBuildingConstructionProcessActive(); }
    Ptr<ConstructionProcess> removeProcess() const;  // of an obstacle
    bool removeProcessActive() const;
    bool EnvironmentIsBroken() const;  // a hideout that isn't repaired

    // ---- Looks and links
    Ptr<SceneObject> EffectsContainer();  // made on first use
    Ptr<EnvironmentRenderer> GetEnvironmentRenderer() const;
    Ptr<SceneObject> GetRenderer() const;  // the object it is on
    void AddLinkedParent(Ptr<ElectricityTower> tower);
    void RemoveLinkedParent(Ptr<ElectricityTower> tower);
    void OnInitEnvironment(const std::string& replayId);

    // ---- Kinds
    bool isBuilding() const;
    bool isHQ() const;
    bool isMainBase() const { return isHQ(); }
    bool isHeroAltar() const;
    bool isCapoBase() const { return isHeroAltar(); }
    bool isLaboratory() const;
    bool isHeroesClub() const { return isLaboratory(); }
    bool isCapoClub() const { return isLaboratory(); }
    bool isTrap() const;
    bool isStealthy() const;
    bool isFlag() const;
    bool isDock() const;
    bool isAllianceWar() const;
    bool isDecor() const;
    bool isDefensiveBuilding() const;
    bool isResourceBuilding() const;
    bool isProducer() const;
    bool isStorage() const;
    bool isHoneyStorage() const;
    bool isBank() const { return isHoneyStorage(); }
    bool isBusiness() const;
    bool isAirDefense() const;
    bool isTurret() const;
    bool isMortar() const;
    bool isAircraftFactory() const;
    bool isWeaponStorage() const { return isAircraftFactory(); }
    bool isInfantryFactory() const;
    bool isVehicleFactory() const;
    bool isArtilleryResearch() const { return isVehicleFactory(); }
    bool isArtillery() const;
    bool isArtilleryBase() const;
    bool isHiddenCannon() const;
    bool isRangerTower() const;
    bool isFlameTower() const;
    bool isWall() const;
    bool IsObstacle() const;
    bool isMine() const;
    bool isEnergyTrap() const;
    bool isMiniNuke() const;

    // The object as its kind. The first eight fail for any other.
    Ptr<Producer> GetProducer();
    Ptr<Storage> GetStorage();
    Ptr<GoldStorage> GetHoneyStorage();
    Ptr<HeroPedestal> GetHeroAltar();
    Ptr<ResourceBuilding> GetResourceBuilding();
    Ptr<FlagBase> GetFlagBuilding();
    Ptr<Trap> GetTrap();
    Ptr<VehicleFactory> GetArtilleryResearch();
    Ptr<Turret> GetTurret();
    Ptr<DefenseBuilding> GetDefensiveBuilding();
    Ptr<Building> GetBuilding();
    Ptr<Building> GetWall();

    void Destroy() override;
    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
};

// The counterpart for what stands outside the plot; only its selection is told.
class EnvironmentOut : public WorldObject {
public:
    static Ref<EnvironmentOut> _selected;
    static Events::EventDispatcherEnvironmentOut onSelected;
    static Events::EventDispatcherEnvironmentOut onDeselecting;

    static bool IsSelected() { return _selected != nullptr; }
    static Ptr<EnvironmentOut> selected() { return _selected; }
};
}  // namespace Velmo
