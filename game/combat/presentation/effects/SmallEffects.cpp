#include "game/combat/presentation/effects/SmallEffects.h"

#include "game/render/ui/RenderComponents.h"

FIELDS(ParticleGroup, particleSystems)
FIELDS(ExplosionCtrl::Settings, color, hasSmoke, hasOther, hasSmokeUp, hasRadius, radius)
FIELDS(ExplosionCtrl, scaler, smokes, other, systemRadius, systemSmokeSides, systemSmokeUp, systemBlackPuddle)
FIELDS(SimpleSmoke, effectParticles)
FIELDS(PSUpgradeEffect)
FIELDS(ProducerBoostEffect)
FIELDS(DestroySceneObject, _destroyDelay)
FIELDS(GameSpriteFader, renderers, texts, materialRenders, alpha)
FIELDS(MuzzleFlash, _alphaFade)
FIELDS(SparkController)
FIELDS(QuickParticle, assignedParticle, id, lifetime)
FIELDS(AnimatorEvents, eventToInvoke)
OPERATIONS(AnimatorEvents, OnAnimationTriggerred, DoCameraShakeForTutorialIntro)
FIELDS(BoneTransferer, source, targets)
FIELDS(TrailRotator)
FIELDS(AutoRotate, axis, Speed)
FIELDS(UnitsStateVfx, StateName, EffectToAdd, EffectDuration)
FIELDS(BuildingVfx, vfx, building, instantiatedVfx)
FIELDS(GroundImpactVfx, ImpactName, GroundEffectToAdd, HitEffectsToAdd, ProjectileTrailsToAdd, EffectDuration,
       BulletActivationDelay)
FIELDS(TestSplineModifications)

void ParticleGroup::GetParticles() { UNBUILT; }
void ParticleGroup::Play() { UNBUILT; }
void ParticleGroup::StopSlowly() { UNBUILT; }
void ParticleGroup::SetDuration(float dur) { UNBUILT; }
void ExplosionCtrl::TestSetScheme() { UNBUILT; }
void SimpleSmoke::Initialize(const Vector3& targetPosition, float returnToPoolAfter) { UNBUILT; }
void PSUpgradeEffect::SetPSMeshes(Ptr<engine::MeshRenderer> mr) { UNBUILT; }
void PSUpgradeEffect::PlayPS() { UNBUILT; }
void PSUpgradeEffect::OnCreated() { UNBUILT; }
void ProducerBoostEffect::SetProducer(Ptr<Velmo::Producer> producer) { UNBUILT; }
void ProducerBoostEffect::Subscribe() { UNBUILT; }
void ProducerBoostEffect::Unsubscribe() { UNBUILT; }
void ProducerBoostEffect::OnProducerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void ProducerBoostEffect::Kill() { UNBUILT; }
void ProducerBoostEffect::OnFirstFrame() { UNBUILT; }
void DestroySceneObject::OnCreated() { UNBUILT; }
void GameSpriteFader::SetAlpha(float value) { UNBUILT; }
void GameSpriteFader::SetAlpha() { UNBUILT; }
void MuzzleFlash::Flash() { UNBUILT; }
void MuzzleFlash::Hide() { UNBUILT; }
void QuickParticle::OnSetSize(float x, float z) { UNBUILT; }
void QuickParticle::OnFirstFrame() { UNBUILT; }
void AnimatorEvents::DoCameraShakeForTutorialIntro() { UNBUILT; }
void BoneTransferer::Copy(Ptr<engine::SkinnedRenderer> other, const List<Ref<engine::SkinnedRenderer>>& targets) {
    UNBUILT;
}
void TrailRotator::OnFrame() { UNBUILT; }
void AutoRotate::OnFrame() { UNBUILT; }
