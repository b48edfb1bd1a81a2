#include "game/combat/flow/CSimulationWorld.h"

#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/sim/records/Kinds.h"

FIELDS(CSimulationWorld, BASE(Component), combatDraw)
FIELDS(CSimulationObjectPool, BASE(Component))

Ref<CSimulationWorld> CSimulationWorld::Instance;
Shared<CombatVillageDataJson> CSimulationWorld::villageData;
Json CSimulationWorld::villageJSON;

void CSimulationWorld::Init() {
    UNBUILT;
}
void CSimulationWorld::ResetCombatField() {
    UNBUILT;
}
void CSimulationWorld::FinishCombat() {
    UNBUILT;
}
void CSimulationWorld::Clear() {
    UNBUILT;
}
void CSimulationWorld::OnStartBattle(const Shared<DataObject>& data) {
    UNBUILT;
}
void CSimulationWorld::AddDeploy(const Vector3& position, CombatInventoryItem* container) {
    UNBUILT;
}
void CSimulationWorld::AddDeploy(const Vector3& position, const Shared<UnitRecruitmentCombatContainer>& data,
                                 TeamType team) {
    UNBUILT;
}
void CSimulationWorld::AddFlag(const Vector3& position, const std::string& flag) {
    UNBUILT;
}
void CSimulationWorld::AddAbility(const Vector3& position, CombatInventoryHero* container) {
    UNBUILT;
}
List<Vector3> CSimulationWorld::GetDeployableChunks(const Vector3& position, float radius) {
    return UNBUILT;
}
int2 CSimulationWorld::GetSorvikPos(const Vector3& position) const {
    return UNBUILT;
}
Vector3 CSimulationWorld::GetSorvikVector3(int2 cell) const {
    return UNBUILT;
}
int2 CSimulationWorld::CurrentMousePos() const {
    return UNBUILT;
}
int CSimulationWorld::maxSizeWidth() const {
    return UNBUILT;
}
int CSimulationWorld::maxSizeHeight() const {
    return UNBUILT;
}
void CSimulationWorld::GenerateChunks() {
    UNBUILT;
}
void CSimulationWorld::OnFirstFrame() {
    UNBUILT;
}
void CSimulationWorld::OnEnabled() {
    UNBUILT;
}
void CSimulationWorld::OnDisabled() {
    UNBUILT;
}
void CSimulationWorld::OnFixedTick() {
    UNBUILT;
}
void CSimulationObjectPool::OnFirstFrame() {
    UNBUILT;
}
void CSimulationObjectPool::OnDestroyed() {
    UNBUILT;
}
