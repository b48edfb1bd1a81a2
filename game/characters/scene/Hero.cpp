#include "game/characters/scene/Hero.h"

#include "game/characters/models/VisualizationLogic.h"
#include "game/world/objects/WorldObject.h"

FIELDS(Hero, BASE(Character), holderContent)
FIELDS(Mira, BASE(Hero))
FIELDS(TheDoctor, BASE(Hero))
FIELDS(BigAxeKing, BASE(Hero))
FIELDS(Kasumi, BASE(Hero))
FIELDS(Spectre, BASE(Hero))
FIELDS(GorillaKing, BASE(Hero))
FIELDS(DogeKing, BASE(Hero))
FIELDS(CopyCat, BASE(Hero))
FIELDS(AbilityLogic)

Routine Hero::RestartWalking() { return UNBUILT; }
void Hero::OnSkillDisabled() { UNBUILT; }
Shared<HeroInstanceInfo> Hero::Info() const { return UNBUILT; }
Ptr<::AbilityLogic> Hero::AbilityLogic() { return UNBUILT; }
void Hero::SetInCombatMode(bool value) { UNBUILT; }
void Hero::RefreshLevelVisuals() { UNBUILT; }
std::string Hero::BuildCustomDescription(const AbilityInfo& info) { return UNBUILT; }
void Hero::Speak(Ptr<AudioData> data) { UNBUILT; }
void Hero::DoAbilityAnimation() { UNBUILT; }
void Hero::StopAbilityAnimation() { UNBUILT; }
void Hero::DisableMoving() { UNBUILT; }
void Hero::AsignUIButton(Ptr<CombatInventoryHero> inventoryButton) { UNBUILT; }
void Hero::OnAnimationChanged(HeroState state) { UNBUILT; }
void Hero::ClearAbilityProjectile() { UNBUILT; }
void Hero::OnResetCombatFlags() { UNBUILT; }
Vector3 Hero::ProjectileSpawnPoint() const { return UNBUILT; }
bool Hero::IsReplay() const { return UNBUILT; }
float Hero::Damage() { return UNBUILT; }
float Hero::WModGetDamage(Ptr<WorldObject> target) { return UNBUILT; }
void Hero::WModApplyDebuffs(Ptr<WorldObject> target) { UNBUILT; }
void Hero::WModApplyEffects(Ptr<WorldObject> target, float damage) { UNBUILT; }
float Hero::WModGetAbilityDuration(float duration) { return UNBUILT; }
void Hero::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void Hero::OnFirstTimeAppear() { UNBUILT; }
void Hero::OnHitpointsChanged(float hitpoints) { UNBUILT; }
void Hero::OnDie(ObjectDeathReason reason) { UNBUILT; }
bool Hero::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                           bool dealDamageToShield, bool rolledCrit) {
    return UNBUILT;
}
void Hero::RefreshLevelRenderer() { UNBUILT; }
void Hero::CreateLevelRenderer() { UNBUILT; }
void Hero::CalculateCombatStats() { UNBUILT; }
void Hero::ModifyCombatStats() { UNBUILT; }
void Hero::OnSpawnCompleted() { UNBUILT; }
void Hero::CombatEnded() { UNBUILT; }
void Hero::OnStoppedBattle() { UNBUILT; }
void Hero::OnCharacterAddedToCombat(bool spawnFromCombatDeploy) { UNBUILT; }
void AbilityLogic::SetAbility(Ptr<CharacterAbilityData> ability, int index, int hLevel, bool hasAbility) { UNBUILT; }
bool AbilityLogic::HasTimeAbility() const { return UNBUILT; }
int AbilityLogic::RequiredTokensToActivate() const { return UNBUILT; }
bool AbilityLogic::EnoughTokens() const { return UNBUILT; }
void AbilityLogic::DisableAbility() { UNBUILT; }
void AbilityLogic::UseSingleAbilityCharge() { UNBUILT; }
void AbilityLogic::CheckDistanceConditions(const Vector3& attackTargetPos, const Vector3& currentPos) { UNBUILT; }
void AbilityLogic::OnFrame() { UNBUILT; }
