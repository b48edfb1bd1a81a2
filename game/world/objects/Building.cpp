#include "game/world/objects/Building.h"

#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/data/definitions/BuildingData.h"
#include "game/devtools/Diagnostics.h"
#include "game/net/Packets.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/grid/World.h"

FIELDS(UpgradeRequestResponse, process_id, worker_id, endDate, goldRemoved)
using BuildingHRProcessType = Velmo::Building::HRProcessType;
ENUM(BuildingHRProcessType, None, Building, Troops)
FIELDS(Velmo::Building, BASE(Velmo::Environment), _level, _isVisible, destructionAffectTroops, destructionEffectorZone,
       shouldShowOnBattleFinish, buildingData, _wallDestruction, fireObjects, LevelIndicatorTemp)

void Velmo::Building::InitFromJson(const BuildingDataJson& json) {
    myJson = New<BuildingDataJson>(json);
    offlineDamage = json.offlineDamage;
}
void Velmo::Building::Destroy() {
    if (_world) _world->SetBuildingDirty();
    Environment::Destroy();
}

namespace Velmo {
void Building::MoveRenderer(const Vector3& pos) { UNBUILT; }
bool Building::SetLevel(int level, bool updateGraphics) { return UNBUILT; }
void Building::OnPurchaseSuccess(const Json& json) { UNBUILT; }
void Building::VisualStateSetNormal() { UNBUILT; }
void Building::VisualStateSetConstruct() { UNBUILT; }
void Building::VisualStateSetDestruct() { UNBUILT; }
int Building::id() const { return buildingData->id(); }
Shared<BuildingLevelData> Building::levelData() const { return buildingData->GetLevelData(level()); }
Shared<BuildingLevelData> Building::nextLevelData() const { return buildingData->GetLevelData(nextLevel()); }
Shared<BuildingLevelData> Building::maxLevelData() const { return buildingData->maxLevelData(); }
int Building::maxLevelValue() const { return UNBUILT; }
int Building::maxLevelValueByHQ() const { return UNBUILT; }
int Building::upgradeMainBaseRequired() const { return UNBUILT; }
bool Building::upgradeResourceEnough() const { return UNBUILT; }
bool Building::upgradeResourceCapacityEnough() const { return UNBUILT; }
bool Building::maxLevelReached() const { return UNBUILT; }
bool Building::canUpgrade() const { return UNBUILT; }
bool Building::AnyUpgradeAvailable() { return UNBUILT; }
bool Building::BuildingIsDoingCharacterUpgrade() { return UNBUILT; }
std::string Building::CurrentProcessId() { return UNBUILT; }
void Building::SetIsVisible(bool visible) { UNBUILT; }
void Building::SetCustomLevel(int visualLevel) { UNBUILT; }
void Building::ClearLevelRenderer() { UNBUILT; }
void Building::MarketingSetBaseMesh(WorldId worldId) { UNBUILT; }
void Building::MoveRendererGlobal(const Vector3& pos) { UNBUILT; }
void Building::MoveRendererG(const Vector3& pos) { UNBUILT; }
Vector3 Building::VirtualRootChunkPosition() const { return UNBUILT; }
void Building::OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped) { UNBUILT; }
void Building::InitAmountIndicator() { UNBUILT; }
void Building::DisableIndicator() { UNBUILT; }
void Building::OnRefeshAmountIndicator() { UNBUILT; }
bool Building::Upgrade(bool instantUpgrade, ResourceType _overrideResource) { return UNBUILT; }
bool Building::UpgradeInstantly(bool makeCostZero, bool doInstantClaim) { return UNBUILT; }
bool Building::CancelUpgrade() { return UNBUILT; }
void Building::OnRecheck(bool value) { UNBUILT; }
void Building::StartProcess(int64_t workTime, int64_t maxSeconds, Ptr<Environment> environment,
                            const std::string& processID, const std::string& type) {
    UNBUILT;
}
void Building::OnUpgradeStarted() { UNBUILT; }
void Building::OnUpgradeFinished(bool isInstant) { UNBUILT; }
void Building::OnUpgradeCancelled() { UNBUILT; }
void Building::StartScafolding(const std::string& _processID) { UNBUILT; }
void Building::KeepConstruction() { UNBUILT; }
void Building::OnClaimConstruction() { UNBUILT; }
void Building::OnDestroyScafolding() { UNBUILT; }
void Building::OnRemoveAllFire() { UNBUILT; }
void Building::RefreshDebris() {
    if (_wallDestruction) _wallDestruction->SetActive(!isAlive());
}
void Building::SimulateRestoration() { UNBUILT; }
void Building::DebugRestoration() { UNBUILT; }
bool Building::CanBeAttacked() const { return UNBUILT; }
BuildingRace Building::buildingRace() const { return UNBUILT; }
bool Building::BelongsToGroup(BuildingGroup group) const { return UNBUILT; }
bool Building::BelongsToRace(BuildingRace race) const { return UNBUILT; }
void Building::OnPurchaseResponse(HandledNetworkResponse& response) { UNBUILT; }
bool Building::IsHelpRequestPossible() { return UNBUILT; }
bool Building::isUpgradeHelpReqPossible() { return UNBUILT; }
bool Building::isUnitUpgradeHelpReqPossible() { return UNBUILT; }
Shared<FamilyInfo_CachedHR> Building::CreateHelpRequestJSON(bool forBuilding) { return UNBUILT; }
void Building::OnAskForHelpRequest() { UNBUILT; }
void Building::RefreshHelpReqState() { UNBUILT; }
Vector3 Building::healthPosition() const { return UNBUILT; }
void Building::OnHitpointsChanged(float hitpoints) {
    Environment::OnHitpointsChanged(hitpoints);
    RefreshDebris();
}
void Building::OnDie(ObjectDeathReason reason) { UNBUILT; }
void Building::EnableMarker() { UNBUILT; }
bool Building::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                               bool dealDamageToShield, bool rolledCrit) {
    if (auto hud = HudManager::Instance; hud && hud->Combat && hud->Combat->dpsMeter)
        hud->Combat->dpsMeter->OnHit(amount);
    if (_ParentBuilding)
        return _ParentBuilding->RemoveHitpoints(amount, doVisuals, attacker, isAbility, dealDamageToShield, rolledCrit);
    return Environment::RemoveHitpoints(amount, doVisuals, attacker, isAbility, dealDamageToShield, rolledCrit);
}
void Building::RefreshLevelRenderer() { UNBUILT; }
void Building::CalculateCombatStats() { UNBUILT; }
void Building::OnMoved() { UNBUILT; }
void Building::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) {
    UNBUILT;
}
void Building::OnFirstFrame() {
    Environment::OnFirstFrame();
    UNBUILT;
}
}  // namespace Velmo

namespace Velmo {
void Building::CreateConstructionProgressEffect() { UNBUILT; }
}  // namespace Velmo
