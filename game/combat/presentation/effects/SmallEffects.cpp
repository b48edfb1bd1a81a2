/*
 * Fills in small components that change how particles, sprites, materials, bones and transforms
 * look. Some act once when called, some set a timer that destroys their object or returns it to a
 * pool, and two turn it on each frame. Those that gather particle systems share one search below
 * their own object. ProducerBoostEffect also follows another object's events, so it has to let go
 * of them before it is destroyed.
 */
#include "game/combat/presentation/effects/SmallEffects.h"

#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/render/ui/RenderComponents.h"
#include "game/world/buildings/Producer.h"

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

// ---- Particles -----------------------------------------------------------------------------------------------------

static List<Ref<ParticleSystem>> ParticlesBelow(Ptr<SceneObject> object) {
    List<Ref<ParticleSystem>> found;
    for (auto* system : object->GetAllBelow<ParticleSystem>(true)) found.Add(system);
    return found;
}

void ParticleGroup::GetParticles() { particleSystems = ParticlesBelow(Object()); }
// A system of a single particle is a lasting look, not a stream.
static void SetStreaming(const ParticleGroup& group, bool streaming) {
    for (auto& system : group.particleSystems)
        if (system->maximum > 1) system->SetEmitting(streaming);
}
void ParticleGroup::Play() {
    // StopSlowly leaves emission off, so it has to come back on before the systems play again.
    SetStreaming(*this, true);
    for (auto& system : particleSystems) system->Play();
}
// Only emission ends; particles already there live out their time, and systems of a single
// particle go on unchanged.
void ParticleGroup::StopSlowly() { SetStreaming(*this, false); }
void ParticleGroup::SetDuration(float dur) {
    for (auto& system : particleSystems) system->duration = dur;
}

// The ring runs from the middle to where the explosion ends.
void ExplosionCtrl::Init(const Settings& settings) {
    _settings = settings;
    if (smokes) smokes->SetActive(settings.hasSmoke);
    if (other) other->SetActive(settings.hasOther);
    if (systemSmokeUp) systemSmokeUp->Object()->SetActive(settings.hasSmokeUp);
    if (!systemRadius) return;
    systemRadius->Object()->SetActive(settings.hasRadius);
    // Distance over time: radius 6 with a lifetime.y of 0.5 gives speed 12. lifetime.y must not be
    // zero.
    systemRadius->SetStartSpeed(settings.radius / systemRadius->lifetime.y);
    systemRadius->SetStartColor(Database::Colors()->GetColorByType(settings.color));
}
void ExplosionCtrl::TestSetScheme() {
    // All three named systems have to exist on or below this object, as each result is used at
    // once.
    testScheme = New<ExplosionColorScheme>();
    testScheme->radius = FindThings<ParticleSystem>("gradientCircle")->colorOverLife;
    testScheme->sideSmokes = FindThings<ParticleSystem>("SmokeSide")->colorOverLife;
    testScheme->upSmokes = FindThings<ParticleSystem>("Smoke_Upward")->colorOverLife;
}

void SimpleSmoke::Initialize(const Vector3& targetPosition, float returnToPoolAfter) {
    effectParticles->Play();
    Object()->SetPosition(targetPosition);
    _returnToPoolAfter = returnToPoolAfter;
    Tweens::After(returnToPoolAfter, this, [this] { Pooling::ReturnObject(Object()); });
}

void PSUpgradeEffect::OnCreated() {
    Component::OnCreated();
    _ps = ParticlesBelow(Object());
}
// They come from all over the building.
void PSUpgradeEffect::SetPSMeshes(Ptr<engine::MeshRenderer> mr) {
    for (auto& system : _ps) {
        system->shape = engine::ParticleShape::Box;
        // Read once, so a mesh that changes its size needs another call. The bounds are in world
        // space and follow its scale.
        system->shapeSize = mr->WorldBounds().Size();
    }
}
void PSUpgradeEffect::PlayPS() { Object()->Get<ParticleSystem>()->Play(); }

void QuickParticle::OnSetSize(float x, float z) { assignedParticle->shapeSize = {x, 1, z}; }
void QuickParticle::OnFirstFrame() {
    Component::OnFirstFrame();
    // Counted from the first frame, so a lifetime set right after creation still takes effect.
    Tweens::After(lifetime, this, [this] { Object()->Destroy(); });
}

// ---- A faster producer ---------------------------------------------------------------------------------------------

void ProducerBoostEffect::SetProducer(Ptr<Velmo::Producer> producer) {
    // Has to run before _producer changes, since it takes the listener off the old one. A null
    // producer therefore only detaches.
    Unsubscribe();
    if (!producer) return;
    _producer = producer;
    Subscribe();
    Object()->SetParent(producer->Object(), false);
    Object()->SetLocalPosition({});
    Object()->SetLocalRotation({});
}
void ProducerBoostEffect::Subscribe() {
    if (_producer) _producer->onEvent.AddListener(this, &ProducerBoostEffect::OnProducerEvent);
}
void ProducerBoostEffect::Unsubscribe() {
    if (_producer) _producer->onEvent.RemoveListener(this, &ProducerBoostEffect::OnProducerEvent);
    _producer = nullptr;
}
void ProducerBoostEffect::OnProducerEvent(const std::string& eventType, const Shared<DataObject>&) {
    if (eventType == "PRODUCER_BOOST_FINISHED" || eventType == "MONOBEHAVIOUR_DESTROYING") Kill();
}
void ProducerBoostEffect::Kill() {
    // First, or the producer would keep a listener whose object is gone.
    Unsubscribe();
    Object()->Destroy();
}
void ProducerBoostEffect::OnFirstFrame() {
    Component::OnFirstFrame();
    // SetProducer has to come before the first frame, as an effect without a producer removes
    // itself here.
    if (!_producer) Kill();
}

// ---- Others --------------------------------------------------------------------------------------------------------

void DestroySceneObject::OnCreated() {
    Component::OnCreated();
    Tweens::After(_destroyDelay, this, [this] { Kill(); });
}

void GameSpriteFader::SetAlpha(float value) {
    alpha = value;
    SetAlpha();
}
void GameSpriteFader::SetAlpha() {
    // Both fields keep the clamped value: 1.4 is stored and shown as 1.
    lastSetFadeValue = alpha = Clamp01(alpha);
    for (auto& renderer : renderers)
        if (renderer) renderer->color.a = alpha;
    for (auto& text : texts)
        if (text) text->color.a = alpha;
    for (auto& renderer : materialRenders) {
        if (!renderer) continue;
        // The colour is read and written whole, so the material keeps its red, green and blue.
        Color color = renderer->Own()->GetColor();
        color.a = alpha;
        renderer->Own()->SetColor(color);
    }
}

void MuzzleFlash::Flash() {
    if (_alphaFade) _alphaFade->FadePercentage(1, 0);
}
void MuzzleFlash::Hide() {
    if (_alphaFade) _alphaFade->SetPercentage(0, true);
}

void AnimatorEvents::DoCameraShakeForTutorialIntro() {
    Velmo::Game::Instance->ShakeScreen(1, 0.25f, ScreenShakeOrigin::CombatAttack);
}

void BoneTransferer::Copy(Ptr<engine::SkinnedRenderer> other, const List<Ref<engine::SkinnedRenderer>>& targets) {
    // Bones are matched by name and not by position in the list, so two models may list them in a
    // different order.
    Map<std::string, Ref<SceneObject>> skeleton;
    for (auto& bone : other->bones) skeleton.Set(bone->name, bone);
    for (auto& target : targets) {
        for (auto& bone : target->bones) {
            if (!bone) {
                ::Log::Error("Bone is null");
                continue;
            }
            if (!skeleton.Contains(bone->name)) ::Log::Error("failed to get bone: " + bone->name);
            // Replaced in its own slot, because skin weights refer to bones by index. A name that
            // the skeleton lacks leaves an empty reference there.
            bone = skeleton.Get(bone->name, {});
        }
        target->rootBone = other->rootBone;
    }
}

void TrailRotator::OnFrame() {
    Vector3 center = Object()->Parent()->Position();
    // One degree about the vertical axis each frame, however long the frame is, so 360 frames make
    // a full circle.
    Quaternion turn = Quaternion::Euler({0, 1, 0});
    Object()->SetPosition(center + turn * (Object()->Position() - center));
    Object()->SetRotation(turn * Object()->Rotation());
}
void AutoRotate::OnFrame() {
    // Multiplied on the right, so axis is taken in the object's own frame. Speed -50 and a frame
    // of 0.02 seconds turn it by -1 degree.
    Object()->SetLocalRotation(Object()->LocalRotation() * Quaternion::AngleAxis(Speed * Time::Delta(), axis));
}
