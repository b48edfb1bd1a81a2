#include "game/characters/models/CharacterLevelRenderer.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/render/ui/RenderComponents.h"

FIELDS(CullingAnimatorEntity, boundingSphereSize)
FIELDS(CharacterLevelRenderer, BASE(CullingAnimatorEntity), TargetPoint, ProjectileSpawnPos, ProjectileSpawnPosExtra,
       unitShadow, ObjectsToDisableWhenDeath, ObjectDisableWhenDeathDelay, characterGroup, releaseIsGround,
       TargetIsGround, TargetIsProjectileStartPoint, bodyPoint, weaponPoint)
FIELDS(BillyLevel, BASE(CharacterLevelRenderer))
FIELDS(FrankieLevel, BASE(CharacterLevelRenderer))
FIELDS(HeroTestLevel, BASE(CharacterLevelRenderer))
FIELDS(JackLevel, BASE(CharacterLevelRenderer))
FIELDS(JonnyLevel, BASE(CharacterLevelRenderer))
FIELDS(MarcoLevel, BASE(CharacterLevelRenderer))
FIELDS(MedicLevel, BASE(CharacterLevelRenderer))
FIELDS(SplitterLevel, BASE(CharacterLevelRenderer))
FIELDS(StrongmanLevel, BASE(CharacterLevelRenderer))
FIELDS(TankLevel, BASE(CharacterLevelRenderer))
FIELDS(UnitLevelRenderer, BASE(CharacterLevelRenderer))

Ref<CharacterLevelRenderer> CharacterLevelRenderer::Instance;

void CullingAnimatorEntity::OnCullGroupStateChanged(bool visible) { UNBUILT; }
void CullingAnimatorEntity::OnFirstFrame() { UNBUILT; }
void CullingAnimatorEntity::OnFrame() { UNBUILT; }
void CullingAnimatorEntity::OnDestroyed() { UNBUILT; }
void CharacterLevelRenderer::OnDead() { UNBUILT; }
void CharacterLevelRenderer::OnManageShadow(bool visible) { UNBUILT; }
void CharacterLevelRenderer::Initialize(Ptr<CharacterData> data, LodQualityEnum quality,
                                        const Shared<HeroInstanceInfo>& info) {
    UNBUILT;
}
void CharacterLevelRenderer::InitializeFromExistence(Ptr<CharacterLevelRenderer> instance) { UNBUILT; }
void CharacterLevelRenderer::InitializeCustom(const Shared<HeroInstanceInfo>& info, LodQualityEnum quality, bool forUI,
                                              Ptr<CsUnit> unit) {
    UNBUILT;
}
Vector3 CharacterLevelRenderer::GetTargetPoint(Ptr<CsObject> source, Ptr<CsBaseVisuals> target) { return UNBUILT; }
void CharacterLevelRenderer::ShootAt(const Vector3& target, float attackDelay, float projectileTime,
                                     Ptr<CsObject> source) {
    UNBUILT;
}
void CharacterLevelRenderer::ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime,
                                     Ptr<CsObject> source, Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    UNBUILT;
}
void CharacterLevelRenderer::ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source,
                                     Ptr<CsObject> target, Ptr<CsBaseVisuals> csTargetBaseVisuals,
                                     Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    UNBUILT;
}
const List<Ref<Animator>>& CharacterLevelRenderer::animators() {
    static List<Ref<Animator>> none;
    UNBUILT;
    return none;
}
void CharacterLevelRenderer::InitOnSpawn(Ptr<CsUnit> unit) { UNBUILT; }
void CharacterLevelRenderer::SetRogueSoloState(Ptr<CsUnit> unit, bool activated) { UNBUILT; }
std::string CharacterLevelRenderer::GetDefaultProjecile(Ptr<CsUnit> unit) { return UNBUILT; }
Ptr<SpriticleBulletData> CharacterLevelRenderer::GetAttackVisual(Ptr<CsUnit> unit) { return UNBUILT; }
void CharacterLevelRenderer::SetColorScheme(int colorSchemeId) { UNBUILT; }
void CharacterLevelRenderer::RefreshColorScheme() { UNBUILT; }
void CharacterLevelRenderer::SetMaterial(MaterialType type) { UNBUILT; }
void CharacterLevelRenderer::ResetMaterial() { UNBUILT; }
void CharacterLevelRenderer::SetDeathMaterial() { UNBUILT; }
void CharacterLevelRenderer::SetCloneMaterial() { UNBUILT; }
void CharacterLevelRenderer::SetDeployBoost() { UNBUILT; }
void CharacterLevelRenderer::SetOpponentMaterial() { UNBUILT; }
void CharacterLevelRenderer::SetHologramMaterial() { UNBUILT; }
void CharacterLevelRenderer::SetRimSettings(const Shared<RimSettings>& settings) { UNBUILT; }
void CharacterLevelRenderer::LerpColor(Ptr<engine::SkinnedRenderer> renderer, const Color& color, float time) {
    UNBUILT;
}
Routine CharacterLevelRenderer::PlayAttackSound(Ref<CsBaseVisuals> target, Ref<CsBaseVisuals> source,
                                                float travelTime) {
    return UNBUILT;
}
void CharacterLevelRenderer::StopAudioLoops() { UNBUILT; }
void CharacterLevelRenderer::FixLights() { UNBUILT; }
void CharacterLevelRenderer::InitMaterialTypeSelection() { UNBUILT; }
void CharacterLevelRenderer::OnCreated() { UNBUILT; }
void CharacterLevelRenderer::OnFirstFrame() {
    CullingAnimatorEntity::OnFirstFrame();
    UNBUILT;
}
void CharacterLevelRenderer::OnDisabled() { UNBUILT; }
