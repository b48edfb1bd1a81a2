#include "game/combat/presentation/visuals/CsBaseVisuals.h"

FIELDS(CsBaseVisuals, IndicatorContainer)
FIELDS(CsBuildingVisuals, BASE(CsBaseVisuals), holderForAliveStuff, debugHolder, blinker)

Lasting<Event<Ptr<CsBaseVisuals>>> CsBaseVisuals::OnDied;

Vector3 CsBaseVisuals::GetRandomBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    return UNBUILT;
}
Vector3 CsBaseVisuals::GetBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    return UNBUILT;
}
void CsBaseVisuals::OnSpawn(Ptr<CsObject> data) { UNBUILT; }
void CsBaseVisuals::RefreshOther(bool forceUpdate) { UNBUILT; }
void CsBaseVisuals::OnDie() { UNBUILT; }
Ptr<CombatInstance> CsBaseVisuals::CurrentCombat() { return UNBUILT; }
void CsBaseVisuals::OnRefresh(bool forceUpdate) { UNBUILT; }
void CsBaseVisuals::SetBarState(bool value, float amount) { UNBUILT; }
Ptr<HPBarMesh> CsBaseVisuals::GetHealthBar() { return UNBUILT; }
Ptr<HPBarMesh> CsBaseVisuals::GetEngeryBar() { return UNBUILT; }
void CsBaseVisuals::SetEnergyBarState(HPBarType state) { UNBUILT; }
void CsBaseVisuals::DebugStun() { UNBUILT; }
void CsBaseVisuals::DebugUnStun() { UNBUILT; }
void CsBaseVisuals::DebugKill() { UNBUILT; }
void CsBaseVisuals::DebugEnemy() { UNBUILT; }
void CsBaseVisuals::DebugSelect() { UNBUILT; }
void CsBaseVisuals::DebugDraw() { UNBUILT; }
void CsBaseVisuals::OnFrame() { UNBUILT; }
Ptr<CsBuilding> CsBuildingVisuals::Data() const { return UNBUILT; }
Ptr<BuildingRenderer> CsBuildingVisuals::GetBuildingRenderer(Ptr<CsBuilding> building, Ptr<BuildingData> buildingData) {
    return UNBUILT;
}
void CsBuildingVisuals::CreateCustomLevelRenderer(int level) { UNBUILT; }
void CsBuildingVisuals::CreateBooster() { UNBUILT; }
void CsBuildingVisuals::QuickHacks() { UNBUILT; }
void CsBuildingVisuals::Explosion() { UNBUILT; }
void CsBuildingVisuals::DebugText(const std::string& text, float time, const Color& color) { UNBUILT; }
Vector2 CsBuildingVisuals::RoundToNearestCardinal(const Vector2& v) { return UNBUILT; }
void CsBuildingVisuals::SetMaterial(MaterialType type) { UNBUILT; }
void CsBuildingVisuals::Blink(ColorType color, float rate) { UNBUILT; }
Vector3 CsBuildingVisuals::GetRandomBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    return UNBUILT;
}
void CsBuildingVisuals::SetRotation(int rotation) { UNBUILT; }
void CsBuildingVisuals::PlayAttackAnimation(Ptr<CsBaseVisuals> target) { UNBUILT; }
void CsBuildingVisuals::RemoveAttackTargets() { UNBUILT; }
void CsBuildingVisuals::PlayAttackAnimation(const List<Ref<CsBaseVisuals>>& targets) { UNBUILT; }
void CsBuildingVisuals::SetStunnedState(bool isStunned) { UNBUILT; }
void CsBuildingVisuals::CreateLevelRenderer() { UNBUILT; }
void CsBuildingVisuals::OnSpawn(Ptr<CsObject> data) { UNBUILT; }
void CsBuildingVisuals::RefreshOther(bool forceUpdate) { UNBUILT; }
void CsBuildingVisuals::OnDie() { UNBUILT; }
void CsBuildingVisuals::OnDamage(float damagePercent, const Vector2& damageDirection) { UNBUILT; }
void CsBuildingVisuals::OnEnabled() { UNBUILT; }
void CsBuildingVisuals::OnDisabled() { UNBUILT; }
void CsBuildingVisuals::OnFrame() {
    CsBaseVisuals::OnFrame();
    UNBUILT;
}
void CsBuildingVisuals::OnDestroyed() { UNBUILT; }
