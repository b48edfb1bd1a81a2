/*
 * Gives several unit kinds their own way to appear, shoot and die by overriding the hooks of
 * CharacterLevelRenderer. Flying kinds start an engine loop as they spawn; at death they stop it,
 * play a sound and let Fall bring the body down. The phage holds a beam on its target instead:
 * ShootAt starts it through PhageEffects, PhageBeam::OnFrame stretches it to the target, and it
 * goes out when the phage walks or dies or the target is lost.
 */
#include "game/characters/models/UnitKindModels.h"

#include "game/account/Audio.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/records/Visuals.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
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

static void Say(CharacterLevelRenderer& model, Ptr<AudioData> sound) {
    if (sound) sound->Play(model.Object());
}
// Unlike Say, this keeps what Play returns. Sounds started with Say aren't in _audioLoops, so a
// death hook can stop the loops and then play its last sounds.
static void StartLoop(CharacterLevelRenderer& model, Ptr<AudioData> sound) {
    if (auto loop = sound ? sound->Play(model.Object()) : nullptr) model._audioLoops.Add(loop);
}

// ---- On foot

void InfantryLevel::ToggleBulletObject(bool value) {
    if (bulletObject) bulletObject->SetActive(value);
}
void InfantryLevel::OnManageUnitVisibility(bool value) {
    Object()->SetActive(value);
    // Hidden even when the unit is shown, so a bullet left on earlier doesn't come back with it.
    ToggleBulletObject(false);
}
void InfantryLevel::OnFirstFrame() {
    CharacterLevelRenderer::OnFirstFrame();
    ToggleBulletObject(false);
}
// Puts the body at the given point and slides it back to its local zero. Without an appearOffset
// the unit's own object moves, and so ends at its parent's origin.
void CritterLevel::OnAppearAnimation(const Vector3& appearPoint) {
    auto body = appearOffset ? appearOffset.Get() : Object();
    // An older slide still running would pull the body against the new one.
    Tweens::CancelTarget(body);
    body->SetPosition(appearPoint);
    Tweens::MoveLocal(body, {}, 0.33f);
}

// ---- In the air. The holder carries the body: it spins down when the machine dies.

static Ptr<SceneObject> HolderOf(CharacterLevelRenderer& model, const Ref<SceneObject>& holder) {
    // Falling back on the model itself means that Fall has something to move even without a
    // holder.
    return holder ? holder.Get() : model.Object();
}
// Only the parent's own local height counts, and without a parent it is 0. For a parent at 4, the
// death hooks let the body fall to -4.
static float HeightOver(const SceneObject& ground) { return ground.Parent() ? ground.Parent()->LocalPosition().y : 0; }

// Moves the holder's height between two local values and plays the explosion at the end. A spin
// above 0 also turns the holder and centres it on its parent in x and z; a spin of 0 keeps its
// sideways place and its angles.
static void Fall(CharacterLevelRenderer& model, Ref<SceneObject> holder, float from, float to, float spin,
                 Ref<AudioData> explosion) {
    // The start pose is read once and captured by value, so each step is worked out from it and
    // errors don't add up.
    Vector3 place = spin > 0 ? Vector3() : holder->LocalPosition(), angles = holder->LocalEuler();
    auto step = [=](float height) {
        // The holder may be gone before the tween ends.
        if (!holder) return;
        holder->SetLocalPosition({place.x, height, place.z});
        // The turn follows the height, not the time: with a spin of 3, a height of -4 adds 12
        // degrees.
        if (spin > 0) holder->SetLocalEuler({angles.x, angles.y + spin * std::fabs(height), angles.z});
    };
    // SineIn starts slowly and gathers speed, as a fall does. The callback holds a plain reference
    // to the model, so it must not run after the model is gone.
    Tweens::Value(from, to, 1, step).Owner(&model).Easing(engine::Ease::SineIn).OnComplete([&model, explosion] {
        Say(model, explosion);
    });
}

// The fallback list can hold a null spawn point, so callers test each muzzle.
static List<Ref<SceneObject>> MuzzlesOf(CharacterLevelRenderer& model, const List<Ref<SceneObject>>& own) {
    return own.Empty() ? List<Ref<SceneObject>>{model.ProjectileSpawnPos} : own;
}

void HelicopterLevel::InitForCombat() {
    // Fall leaves the holder turned, so a model used again is set straight here.
    if (holderToManageAngles) holderToManageAngles->SetLocalRotation({});
}
void HelicopterLevel::SpawnAnimationExtra() { StartLoop(*this, Database::Audio()->helliIdle); }
void HelicopterLevel::DeathAnimationExtra() {
    StopAudioLoops();
    Say(*this, Database::Audio()->droneDieGlitch);
    Fall(*this, HolderOf(*this, holderToManageAngles), 0, -HeightOver(*Object()), 3, Database::Audio()->helliExplode);
}
void HelicopterLevel::ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime, Ptr<CsObject> source,
                              Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    for (auto& muzzle : MuzzlesOf(*this, listOfProjectileSpawnPos)) {
        // A missing muzzle or projectile skips only this shot; the other muzzles still fire.
        auto shot = muzzle ? Projectile::New("HELICOPTER_SHOOT") : nullptr;
        if (!shot) continue;
        shot->Initialize(muzzle->Position())->SetCombatTarget(target)->SetTravelTime(attackDelay);
        shot->SetReleaseFollowPoint(muzzle)->Release();
    }
}

void FlyingWhaleLevel::SpawnAnimationExtra() { StartLoop(*this, Database::Audio()->zeppelinEngine); }
void FlyingWhaleLevel::DeathAnimationExtra() {
    StopAudioLoops();
    Say(*this, Database::Audio()->zeppelinDie);
    // With no spin, the whale sinks level instead of whirling down like the drones.
    Fall(*this, HolderOf(*this, holderBase), 0, -HeightOver(*Object()), 0, Database::Audio()->zeppelinExplode);
}
void FlyingWhaleLevel::ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                               Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    Say(*this, Database::Audio()->zeppelinRelease);
    // The shot drops straight down, taking only its height from the target: from (3, 8, 5) towards
    // a point at height 0 it goes to (3, 0, 5).
    Vector3 below = Object()->Position();
    below.y = position.y;
    CharacterLevelRenderer::ShootAt(below, travelTime, nullptr, nullptr, nullptr, nullptr);
}

void HealcopterLevel::SpawnAnimationExtra() {
    if (flames) flames->SetActive(false);
    StartLoop(*this, Database::Audio()->droneEngine);
}
void HealcopterLevel::DeathAnimationExtra() {
    StopAudioLoops();
    // Lit only from death on; spawning and disabling both put them out.
    if (flames) flames->SetActive(true);
    Say(*this, Database::Audio()->droneDie);
    Say(*this, Database::Audio()->HealerDroneGlitch);
    Fall(*this, HolderOf(*this, holderToManageAngles), 0, -HeightOver(*Object()), 3, Database::Audio()->droneExplode);
}
void HealcopterLevel::OnDisabled() {
    CharacterLevelRenderer::OnDisabled();
    if (flames) flames->SetActive(false);  // it may stand in the player's camp next
}
void HealcopterLevel::ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                              Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    // Comes before the test for heal, so the attack is heard even when there is no heal effect to
    // show.
    StartRoutine(PlayAttackSound(csTargetBaseVisuals, csSourcetBaseVisuals, travelTime));
    if (!heal) return;
    for (auto& muzzle : MuzzlesOf(*this, listOfProjectileSpawnPos))
        if (muzzle) StartRoutine(heal->Spawn(source, nullptr, muzzle->Position(), position, 1));
}

void SkyfireLevel::SpawnAnimationExtra() {
    StartLoop(*this, Database::Audio()->droneEngine);
    // Must match the height where the fall starts in DeathAnimationExtra, or the body would jump
    // as it dies.
    if (holderToManageAngles) holderToManageAngles->SetLocalPosition({0, flyHeight, 0});
}
void SkyfireLevel::DeathAnimationExtra() {
    StopAudioLoops();
    Say(*this, Database::Audio()->droneDieGlitch);
    auto holder = HolderOf(*this, holderToManageAngles);
    // The height of the world's origin as the holder's parent sees it: for an upright, unscaled
    // parent 2 above it, this is -2.
    float ground = holder->Parent() ? holder->Parent()->ToLocal({}).y : 0;
    // Without a holder nothing was raised at spawn, so the model falls from 0.
    Fall(*this, holder, holderToManageAngles ? flyHeight : 0, ground, 3, Database::Audio()->droneExplode);
}

// ---- The kart

void BoomKartLevel::ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime, Ptr<CsObject> source,
                            Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    // The kart sends out no projectile: its attack here is just a sound after the delay.
    Tweens::After(attackDelay, this, [this] { Say(*this, Database::Audio()->CritterExplode); });
}

// ---- The phage and its beams

static BuildingType KindOf(Ptr<CsObject> target) {
    // Gives None for a null target and for a unit alike, so callers that must tell these from a
    // building test for it themselves, as GetBeam does.
    return target && target->IsBuilding() ? target->baseStats.buildingType : BuildingType::None;
}
// Compared by number, so renumbering BuildingType would change which buildings get the oil beam.
static bool IsOil(BuildingType type) { return int(type) == 33 || int(type) == 34; }

void PhageBeam::Activate(Ptr<SceneObject> sourceTransform, Ptr<CsObject> target, const Vector3& offsetSource,
                         const Vector3& offsetTarget) {
    _target = target;
    // The factor and size depend only on the kind of target, so they are worked out once here and
    // then reused by OnFrame.
    distanceFactor = GetDistanceOffset(target);
    buildingVisualSize = GetBuildingVisualSize(target);
    _sourceTransform = sourceTransform;
    _offsetSource = offsetSource;
    _offsetTarget = offsetTarget;
    SetActive(true);
    // Called last, so a listener finds the beam active with its target and offsets in place.
    if (OnBeamActivated) OnBeamActivated();
}
void PhageBeam::Deactivate() {
    SetActive(false);
    _target = nullptr;
    // By now the target is cleared, so a listener can't learn from the beam what it was on.
    if (OnBeamDeactivated) OnBeamDeactivated();
}
float PhageBeam::GetDistanceOffset(Ptr<CsObject> target) const {
    auto kind = KindOf(target);
    if (kind == BuildingType::VelmoGoldStorage) return 1.2f;
    if (kind == BuildingType::VelmoGoldCollector) return 1.35f;
    return IsOil(kind) ? 1.5f : defaultDistanceFactor;
}
float PhageBeam::GetBuildingVisualSize(Ptr<CsObject> target) const {
    auto kind = KindOf(target);
    return kind == BuildingType::VelmoGoldStorage ? 0.2f : int(kind) == 33 ? 0.4f : 0;
}
void PhageBeam::OnFrame() {
    // The target may die or the source vanish between frames; the beam then ends itself before it
    // reads their positions.
    if (!_target || !_target->IsAlive() || !_sourceTransform) return Deactivate();
    // The offsets are added to positions as they stand, so they don't turn with the phage or the
    // beam.
    Vector3 start = _sourceTransform->Position() + _offsetSource;
    Vector3 end = CSimulationDraw::GetPos(_target->MidPoint()) + _offsetTarget;
    Object()->SetPosition(start);
    Object()->LookAt(end);
    SetDistance(Distance(start, end));
}
// Takes off the building's size, then applies the factor for its kind. For a gold storage 5 away
// that is (5 - 0.2) * 1.2 = 5.76, which becomes the z scale of the parts and the local z of the
// impact.
void PhageBeam::SetDistance(float distance) {
    _distance = distance - buildingVisualSize;
    _d = _distance * distanceFactor;
    for (auto& part : _scaleByDistance)
        if (part) part->SetLocalScale({part->LocalScale().x, part->LocalScale().y, _d});
    if (_impactFXTransform) {
        Vector3 place = _impactFXTransform->LocalPosition();
        _impactFXTransform->SetLocalPosition({place.x, place.y, _d});
    }
    if (!_pullingResourceFX) return;
    _pullingResourceFX->SetLifetime(_d);  // until it arrives
    // Placed after the impact has moved, so the flow begins where the beam now ends.
    _pullingResourceFX->Object()->SetLocalPosition(_impactFXTransform ? _impactFXTransform->LocalPosition()
                                                                      : Vector3());
}

static void Show(const Ref<SceneObject>& part, bool shown) {
    if (part) part->SetActive(shown);
}
void PhageEffects::Init(Ptr<SceneObject> beamSpawnPositionTransform, Ptr<SceneObject> bodyTransform) {
    for (auto& part : {_go_buffEffect, _go_goldExtractVFX, _go_oilExtractVFX}) Show(part, false);
    if (_ps_deathVFX) _ps_deathVFX->Object()->SetActive(false);  // of who had this model before
    ToggleAllBeams(false);
    _beamSpawnPositionTransform = beamSpawnPositionTransform;
    _bodyTransform = bodyTransform;
}
// With isActive false, exceptBeam is the one beam left on. This sets SetActive directly and not
// through Deactivate, so OnBeamDeactivated isn't called and the beam keeps its target.
void PhageEffects::ToggleAllBeams(bool isActive, Ptr<PhageBeam> exceptBeam) {
    for (auto& beam : {_beamGold, _beamOil, _beamCommon})
        if (beam) beam->SetActive(isActive || beam == exceptBeam);
}
void PhageEffects::ToggleDefBuff(bool value) { Show(_go_buffEffect, value); }
Ptr<PhageBeam> PhageEffects::GetBeam(Ptr<CsObject> target) const {
    auto kind = KindOf(target);
    // A null target counts as a unit and gets the gold beam.
    bool isUnit = !target || !target->IsBuilding();
    if (isUnit || kind == BuildingType::VelmoGoldStorage || kind == BuildingType::VelmoGoldCollector) return _beamGold;
    return IsOil(kind) ? _beamOil : _beamCommon;
}
void PhageEffects::StartBeam(Ptr<CsObject> target) {
    auto beam = GetBeam(target);
    // Sparing the chosen beam means that a new target of the same kind doesn't switch it off and
    // on again.
    ToggleAllBeams(false, beam);
    if (beam) beam->Activate(_beamSpawnPositionTransform, target, _offsetSource, _offsetTarget);
}
void PhageEffects::ToggleExtractEffect(Ptr<SceneObject> vfxGo, bool active) {
    if (!vfxGo) return;
    vfxGo->SetActive(active);
    vfxGo->SetParent(active ? _bodyTransform.Get() : Object());
    // Must follow SetParent: a local position is measured from the parent, so this centres the
    // effect on its new one.
    vfxGo->SetLocalPosition({});
}
void PhageEffects::PlayDeathEffect() {
    if (!_ps_deathVFX) return;
    if (_bodyTransform) _ps_deathVFX->Object()->SetPosition(_bodyTransform->Position());
    // Init switched this object off, so it has to be on again before Play.
    _ps_deathVFX->Object()->SetActive(true);
    _ps_deathVFX->Play();
}

void PhageLevelRenderer::Initialize(Ptr<CharacterData> data, LodQualityEnum quality,
                                    const Shared<HeroInstanceInfo>& info) {
    // Goes first, so that the spawn and body points passed on below are read after the base has
    // done its setup.
    CharacterLevelRenderer::Initialize(data, quality, info);
    if (!phageEffects) phageEffects = Object()->GetBelow<PhageEffects>(true);
    if (phageEffects) phageEffects->Init(ProjectileSpawnPos ? ProjectileSpawnPos.Get() : Object(), bodyPoint);
}
void PhageLevelRenderer::ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                                 Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) {
    StartRoutine(PlayAttackSound(csTargetBaseVisuals, csSourcetBaseVisuals, travelTime));
    // The attack sound plays in any case, but a beam needs both sides alive, as OnFrame would end
    // one on a dead target at once.
    bool bothLive = source && target && source->IsAlive() && target->IsAlive();
    if (bothLive && phageEffects) phageEffects->StartBeam(target);
}
void PhageLevelRenderer::OnInstantAnimationChanged(InstantCharacterAnimation state) {
    // Walking means that the attack is over, while the beam alone would hold on until its target
    // was lost.
    if (state == InstantCharacterAnimation::Walk && phageEffects) phageEffects->ToggleAllBeams(false);
}
void PhageLevelRenderer::OnDead() {
    CharacterLevelRenderer::OnDead();
    if (!phageEffects) return;
    // The beams and the buff go out before the death effect plays, so they don't stay lit on a
    // dead phage.
    phageEffects->ToggleAllBeams(false);
    phageEffects->ToggleDefBuff(false);
    phageEffects->PlayDeathEffect();
}
void PhageLevelRenderer::OnBuffActivated(CsBuffId buffId) {
    // Other buffs have no look of their own here and are ignored.
    if (buffId == CsBuffId::PhageGroup && phageEffects) phageEffects->ToggleDefBuff(true);
}
void PhageLevelRenderer::OnBuffRemoved(CsBuffId buffId) {
    if (buffId == CsBuffId::PhageGroup && phageEffects) phageEffects->ToggleDefBuff(false);
}
