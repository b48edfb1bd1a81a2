#include "game/characters/models/UnitKindModels.h"

#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/Visuals.h"
#include "game/render/ui/RenderComponents.h"

FIELDS(InfantryLevel, BASE(CharacterLevelRenderer), bulletObject)
FIELDS(CritterLevel, BASE(InfantryLevel), appearOffset)
FIELDS(HelicopterLevel, BASE(CharacterLevelRenderer), holderToManageAngles, listOfProjectileSpawnPos)
FIELDS(FlyingWhaleLevel, BASE(CharacterLevelRenderer), holderBase, holderVec)
FIELDS(HealcopterLevel, BASE(CharacterLevelRenderer), holderToManageAngles, listOfProjectileSpawnPos, flames, heal)
FIELDS(SkyfireLevel, BASE(CharacterLevelRenderer), holderToManageAngles, listOfProjectileSpawnPos, flyHeight)
FIELDS(BoomKartLevel, BASE(CharacterLevelRenderer))
FIELDS(PhageBeam, _scaleByDistance, _impactFXTransform, _pullingResourceFX, defaultDistanceFactor)
FIELDS(PhageEffects, _offsetSource, _offsetTarget, _go_buffEffect, _beamGold, _beamOil, _beamCommon, _go_goldExtractVFX,
       _go_oilExtractVFX, _ps_deathVFX)
FIELDS(PhageLevelRenderer, BASE(CharacterLevelRenderer), phageEffects)

void InfantryLevel::OnManageUnitVisibility(bool value) { UNBUILT; }
void InfantryLevel::ToggleBulletObject(bool value) { UNBUILT; }
void InfantryLevel::OnFirstFrame() {
    CharacterLevelRenderer::OnFirstFrame();
    UNBUILT;
}
void CritterLevel::OnAppearAnimation(const Vector3& appearPoint) { UNBUILT; }
void HelicopterLevel::InitForCombat() { UNBUILT; }
void HelicopterLevel::SpawnAnimationExtra() { UNBUILT; }
void HelicopterLevel::DeathAnimationExtra() { UNBUILT; }
void HelicopterLevel::ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime, Ptr<CsObject> source,
                              Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    UNBUILT;
}
void FlyingWhaleLevel::SpawnAnimationExtra() { UNBUILT; }
void FlyingWhaleLevel::DeathAnimationExtra() { UNBUILT; }
void FlyingWhaleLevel::ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                               Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    UNBUILT;
}
void HealcopterLevel::SpawnAnimationExtra() { UNBUILT; }
void HealcopterLevel::DeathAnimationExtra() { UNBUILT; }
void HealcopterLevel::ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                              Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    UNBUILT;
}
void SkyfireLevel::SpawnAnimationExtra() { UNBUILT; }
void SkyfireLevel::DeathAnimationExtra() { UNBUILT; }
void BoomKartLevel::ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime, Ptr<CsObject> source,
                            Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    UNBUILT;
}
void PhageBeam::Activate(Ptr<SceneObject> sourceTransform, Ptr<CsObject> target, const Vector3& offsetSource,
                         const Vector3& offsetTarget) {
    UNBUILT;
}
void PhageBeam::Deactivate() { UNBUILT; }
void PhageBeam::SetDistance(float distance) { UNBUILT; }
float PhageBeam::GetDistanceOffset(Ptr<CsObject> target) const { return UNBUILT; }
float PhageBeam::GetBuildingVisualSize(Ptr<CsObject> target) const { return UNBUILT; }
void PhageBeam::OnFrame() { UNBUILT; }
void PhageEffects::Init(Ptr<SceneObject> beamSpawnPositionTransform, Ptr<SceneObject> bodyTransform) { UNBUILT; }
void PhageEffects::ToggleAllBeams(bool isActive, Ptr<PhageBeam> exceptBeam) { UNBUILT; }
void PhageEffects::ToggleDefBuff(bool value) { UNBUILT; }
void PhageEffects::StartBeam(Ptr<CsObject> target) { UNBUILT; }
Ptr<PhageBeam> PhageEffects::GetBeam(Ptr<CsObject> target) const { return UNBUILT; }
void PhageEffects::ToggleExtractEffect(Ptr<SceneObject> vfxGo, bool active) { UNBUILT; }
void PhageEffects::PlayDeathEffect() { UNBUILT; }
void PhageLevelRenderer::Initialize(Ptr<CharacterData> data, LodQualityEnum quality,
                                    const Shared<HeroInstanceInfo>& info) {
    UNBUILT;
}
void PhageLevelRenderer::ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                                 Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    UNBUILT;
}
void PhageLevelRenderer::OnInstantAnimationChanged(InstantCharacterAnimation state) { UNBUILT; }
void PhageLevelRenderer::OnDead() { UNBUILT; }
void PhageLevelRenderer::OnBuffActivated(CsBuffId buffId) { UNBUILT; }
void PhageLevelRenderer::OnBuffRemoved(CsBuffId buffId) { UNBUILT; }
