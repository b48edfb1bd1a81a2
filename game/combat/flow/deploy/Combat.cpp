#include "game/combat/flow/deploy/Combat.h"

FIELDS(Combat, BASE(BaseBehaviour))
void Combat::OnWorldTouch(const Vector3& position) { UNBUILT; }
bool Combat::DeployOne(const Vector3& position, Ptr<CombatInventoryItem> item) { return UNBUILT; }
void Combat::SelectNextCombatInventoryItem() { UNBUILT; }
void Combat::OnWorldTouchWithAbilty(const Vector3& position, Ptr<CombatInventoryHero> hero) { UNBUILT; }
bool Combat::CanAttack() { return UNBUILT; }
void Combat::RequestOnlineCombat(bool isFromNextButton) { UNBUILT; }
bool Combat::IsCombat() const { return UNBUILT; }
bool Combat::IsCombatWarmUp() const { return UNBUILT; }
Ptr<Infantry> Combat::OnActualSquadUnitSpawn(const Vector3& position, int squadUnitType,
                                             const Shared<UnitRecruitmentCombatContainer>& invItem) {
    return UNBUILT;
}
Ptr<Character> Combat::OnActualAirUnitSpawn(const Vector3& position, int unitType,
                                            const Shared<UnitRecruitmentCombatContainer>& invItem, bool isClone) {
    return UNBUILT;
}
void Combat::OnActualHeroSpawn(Ptr<Hero> hero, const Vector3& position,
                               const Shared<UnitRecruitmentCombatContainer>& invItem) {
    UNBUILT;
}
Ptr<Infantry> Combat::DeploySingleFollowerSafe(const Vector3& position, int squadUnitType,
                                               const Shared<UnitRecruitmentCombatContainer>& invItem, bool isClone) {
    return UNBUILT;
}
bool Combat::CanUseToDeploy(Ptr<Chunk> chunk) { return UNBUILT; }
void Combat::OnForceSpawnWithType(const Vector3& position, int type) { UNBUILT; }
Vector3 Combat::RandomCircle(float angle, const Vector3& centre, float radius) { return UNBUILT; }
void Combat::SetData(int winRankChange, int defeatRankChange) { UNBUILT; }
void Combat::OnForceTraps() { UNBUILT; }
void Combat::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void Combat::SubscribeWorld() { UNBUILT; }
void Combat::UnsubscribeWorld() { UNBUILT; }
void Combat::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void Combat::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    UNBUILT;
}
void Combat::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    UNBUILT;
}
