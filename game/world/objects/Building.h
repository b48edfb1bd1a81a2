#pragma once
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/world/objects/Environment.h"

class BuildingData;
class BuildingRenderer;
class WorldBuildingInfo;
enum class BuildingGroup;
enum class BuildingRace;
enum class WorldId;
struct BuildingDataJson;
struct BuildingLevelData;
struct EquippedItemData;
struct FamilyInfo_CachedHR;
struct HandledNetworkResponse;
struct UnitUpgradeData;
enum class TeamType;

// The answer to an upgrade.
struct UpgradeRequestResponse {
    std::string process_id;
    std::string worker_id;
    int64_t endDate = 0;  // Unix milliseconds
    int goldRemoved = 0;
};

namespace Velmo {
// A placed building, the base of every kind. It keeps its level and its level model, asks the server for upgrades,
// follows their timer, and tells the rest of the game what each finished one unlocked.
class Building : public Environment {
public:
    // What help is asked for.
    enum class HRProcessType { None = 0, Building = 1, Troops = 2 };

    int _level = 1;
    bool _isVisible = true;
    Ref<ConstructionProcess> upgradeProcess;  // the current or the last one
    bool ClaimableUpgradePending = false;
    bool destructionAffectTroops = false;
    float destructionEffectorZone = 0;
    bool shouldShowOnBattleFinish = false;  // counts for a battle even when it is hidden, a wall or a trap
    Ref<BuildingData> buildingData;
    Ref<BuildingRenderer> _renderer;
    bool shouldPlayConstructAnim = false;
    int builderFakeChunkID = 0;
    std::string finishBuildingProcessID;  // still to be told as seen
    bool isWaitingServerAnswer = false;
    Ref<WorldBuildingInfo> _amountIndicator;
    Ref<SceneObject> _constructionProgressEffect;
    Ref<Building> _ParentBuilding;  // takes this one's damage
    Ref<SceneObject> _wallDestruction;
    List<Ref<SceneObject>> fireObjects;
    Shared<BuildingDataJson> myJson;
    float offlineDamage = 0;  // 0 to 1
    bool upgraded = false;
    bool isSwitchResource = false;
    bool isProcessing = false;
    Ref<SceneObject> LevelIndicatorTemp;
    int _currentColorSchemeId = 0;

    // ---- What the kinds fill
    virtual void RecheckForBooster() {}
    virtual Shared<UnitUpgradeData> GetUnitUpgradeData() { return {}; }
    virtual void InitFromJson(const BuildingDataJson& json);
    virtual void OnUpgrade() {}
    virtual void OnConstructionFinish() { SetProcessingFlag(false); }
    virtual void OnLevelChanged() {}
    virtual void MoveRenderer(const Vector3& pos);
    virtual bool SetLevel(int level, bool updateGraphics);
    virtual void OnPurchaseSuccess(const Json& json);
    void RaiseModel();
    virtual void VisualStateSetNormal();
    virtual void VisualStateSetConstruct();
    virtual void VisualStateSetDestruct();

    // ---- Level
    int id() const;
    int level() const { return _level; }
    int nextLevel() const { return _level + 1; }
    Shared<BuildingLevelData> levelData() const;
    Shared<BuildingLevelData> nextLevelData() const;
    Shared<BuildingLevelData> maxLevelData() const;
    int maxLevelValue() const;
    int maxLevelValueByHQ() const;
    int upgradeMainBaseRequired() const;  // headquarters level
    bool upgradeResourceEnough() const;
    bool upgradeResourceCapacityEnough() const;
    bool maxLevelReached() const;
    bool canUpgrade() const;
    bool AnyUpgradeAvailable();
    bool BuildingIsDoingCharacterUpgrade();
    std::string CurrentProcessId();

    // ---- Looks
    bool isVisible() const { return _isVisible; }
    void SetIsVisible(bool visible);  // its health bar too
    Ptr<BuildingRenderer> renderer() const { return _renderer; }
    void SetCustomLevel(int visualLevel);
    void ClearLevelRenderer();
    void MarketingSetBaseMesh(WorldId worldId);
    void MoveRendererGlobal(const Vector3& pos);
    void MoveRendererG(const Vector3& pos);
    Vector3 VirtualRootChunkPosition() const;  // of the root cell below the model while it is dragged
    int currentColorSchemeId() const { return _currentColorSchemeId; }
    void SetColorSchema(int colorSchemaId) { _currentColorSchemeId = colorSchemaId; }
    void OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped);
    Ptr<WorldBuildingInfo> AmountIndicator() const { return _amountIndicator; }
    void InitAmountIndicator();
    void DisableIndicator();
    void OnRefeshAmountIndicator();
    bool GetSwitchResource() const { return isSwitchResource; }
    void SetSwitchResource(bool value) { isSwitchResource = value; }

    // ---- Upgrades. True when a request went out, or a process was running.
    bool Upgrade(bool instantUpgrade, ResourceType _overrideResource = ResourceType::None);
    bool UpgradeInstantly(bool makeCostZero, bool doInstantClaim);
    bool CancelUpgrade();
    void OnRecheck(bool value);
    void StartProcess(int64_t workTime, int64_t maxSeconds, Ptr<Environment> environment, const std::string& processID,
                      const std::string& type);
    void OnUpgradeStarted();
    void OnUpgradeReadyToClaim() { InitAmountIndicator(); }
    void OnUpgradeFinished(bool isInstant);
    void OnUpgradeCancelled();
    void StartScafolding(const std::string& _processID);  // finished while nobody looked
    void KeepConstruction();
    void OnClaimConstruction();
    void OnDestroyScafolding();
    void CreateConstructionProgressEffect();

    // ---- Combat
    void SetParentBuilding(Ptr<Building> building) { _ParentBuilding = building; }
    void OnRemoveAllFire();
    void RefreshDebris();
    void SimulateRestoration();  // of what was destroyed while the player was away
    void DebugRestoration();
    bool CanBeAttacked() const;
    BuildingRace buildingRace() const;
    bool BelongsToGroup(BuildingGroup group) const;
    bool BelongsToRace(BuildingRace race) const;

    // ---- Purchases and help
    void OnPurchaseResponse(HandledNetworkResponse& response);
    bool IsHelpRequestPossible();
    bool isUpgradeHelpReqPossible();
    bool isUnitUpgradeHelpReqPossible();
    Shared<FamilyInfo_CachedHR> CreateHelpRequestJSON(bool forBuilding);
    void OnAskForHelpRequest(const std::string& message = "Need Help!");
    void RefreshHelpReqState();

    Vector3 healthPosition() const override;
    Vector3 healthRotation() const override { return {}; }
    void OnHitpointsChanged(float hitpoints) override;
    void OnDie(ObjectDeathReason reason) override;
    using WorldObject::EnableMarker;
    void EnableMarker() override;
    bool RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                         bool dealDamageToShield, bool rolledCrit) override;
    void RefreshLevelRenderer() override;
    void CalculateCombatStats() override;
    void OnMoved() override;
    void SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) override;
    void Destroy() override;
    void OnFirstFrame() override;
};
}  // namespace Velmo
