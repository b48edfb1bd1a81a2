/*
 * Turns a defence's head and guns towards a target, kicks them on a shot, and supplies
 * projectiles, splashes and looping sounds. PointAt and SetAttackTarget both go through
 * RotateToTarget, which also stores the position that the head's kick reads later, so aiming has
 * to come before LaunchShootAnimation. The resting places of the parts are taken on the first
 * frame, and each kick starts from them.
 */
#include "game/render/renderers/DefenseBuildingRenderer.h"

#include "game/account/Audio.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/combat/presentation/defences/DefenceRenderers.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/world/objects/Building.h"

using engine::Ease;

FIELDS(DefenseBuildingRenderer, BASE(BuildingRenderer), hasRotatableBase, _rotatableBase, hasRotatableWeapon,
       hasRecoilWeapon, _rotatableWeapons, rotationAxis, WeaponShootAnimSpeed, WeaponShootAmplitude, RecoilSpeed,
       RecoilAmplitude, _projectileSpawnPoint, IsThrower, _throwerReferences)
FIELDS(GeneratorRenderer, BASE(DefenseBuildingRenderer))

// ---- Aiming. Heads and guns point along their own +z.

static Vector3 DirectionTo(const Vector3& target, const Vector3& from) {
    Vector3 way = target - from;
    // Two points that practically coincide give the zero vector, which avoids dividing by a length
    // of almost nothing.
    return way.Length() > 0.00001f ? way.Normalized() : Vector3::Zero;
}
static Vector3 LookAngles(const Vector3& direction) {
    // The zero vector has no direction to look along, so it gives angles of zero.
    if (direction == Vector3::Zero) return {};
    Vector3 angles = Quaternion::Look(direction, Vector3::Up).EulerDegrees();
    // Negative angles are raised by one full turn: -90 becomes 270, while 90 stays as it is.
    auto positive = [](float degrees) { return degrees < 0 ? degrees + 360 : degrees; };
    return {positive(angles.x), positive(angles.y), positive(angles.z)};
}

float DefenseBuildingRenderer::GetLookRotation(const Vector3& direction, float customOffset) {
    // The offset is taken off after the angle was made positive, so the result can be negative
    // again: a yaw of 10 with an offset of 30 gives -20.
    return LookAngles(direction).y - customOffset;
}
Vector3 DefenseBuildingRenderer::RotateBuildingToLookAt(const Vector3& targetPosition, Ptr<SceneObject> currentPosition,
                                                        Ptr<SceneObject> rotationTarget, float rotation,
                                                        float attackDelay, bool rotate) {
    Vector3 direction = DirectionTo(targetPosition, currentPosition->Position());
    // Only the yaw is used, so the head stays level however high or low the target is.
    if (rotate) TurnTo(rotationTarget, {0, GetLookRotation(direction, rotation), 0}, attackDelay);
    return direction;
}
Tween DefenseBuildingRenderer::TurnTo(Ptr<SceneObject> part, const Vector3& angles, float seconds) {
    // A turn still under way is dropped first, so that two of them don't steer the same part.
    Tweens::Cancel(part);
    return Tweens::RotateLocal(part, angles, seconds);
}
void DefenseBuildingRenderer::RotateToTarget(const Vector3& attackTarget, float rotateDuration) {
    // Kept for LaunchShootAnimation, which has no target of its own to kick along.
    _targetPos = attackTarget;
    if (HasRotatableWeapon())
        for (auto& gun : _rotatableWeapons) {
            // Each gun aims from its own position, so two guns side by side get slightly different
            // angles.
            Vector3 angles = LookAngles(DirectionTo(attackTarget, gun->Position()));
            // The axis works as a mask on the angles: with the default {1, 0, 0}, angles of (350,
            // 40, 0) become (350, 0, 0), so the gun only pitches and leaves the yaw to the head.
            TurnTo(gun, {angles.x * rotationAxis.x, angles.y * rotationAxis.y, angles.z * rotationAxis.z},
                   rotateDuration);
        }
    if (HasRotatableBase())
        RotateBuildingToLookAt(attackTarget, _rotatableBase, _rotatableBase, 0, rotateDuration, true);
}
void DefenseBuildingRenderer::SetAttackTarget(Ptr<WorldObject> attackTarget, float damage) {
    // The position is read once, at the call; following a moving target takes repeated calls, as
    // OnFrame makes.
    RotateToTarget(attackTarget->Object()->Position(), 0.25f);
}
void DefenseBuildingRenderer::PointAt(const Vector3& target) { RotateToTarget(target, 0.25f); }

void DefenseBuildingRenderer::Idle() {
    BuildingRenderer::Idle();
    if ((building() && building()->IsProcessingOutsidePrimaryWorld()) || !HasRotatableBase()) return;
    // One call makes one slow turn to a random yaw; the guns keep the pitch they had.
    TurnTo(_rotatableBase, {0, Velmo::Game::CombatRandomRange(-180, 180), 0}, 2);
}
void DefenseBuildingRenderer::OnUpgradeBegin() {
    BuildingRenderer::OnUpgradeBegin();
    ToUpgradeState();
}
void DefenseBuildingRenderer::ToUpgradeState() {
    if (HasRotatableBase()) TurnTo(_rotatableBase, {0, 1, 0}, 0.5f);
}

// ---- Shots

// A part is pushed away from its place and comes back.
void DefenseBuildingRenderer::Recoil(Ptr<SceneObject> part, const Vector3& rest, const Vector3& way, float seconds) {
    Tweens::CancelTarget(part);
    // The part goes back to its place before the new kick, because a shot may come while the last
    // kick still runs, and the way back would then end at a displaced point. With a time of zero
    // the part just rests there.
    part->SetLocalPosition(rest);
    if (seconds > 0) Tweens::MoveLocal(part, rest + way, seconds).Easing(Ease::CircOut).ThereAndBack();
}
void DefenseBuildingRenderer::LaunchShootAnimation() {
    if (HasRotatableWeapon())
        for (int i = 0; i < std::min(_rotatableWeapons.Count(), _defaultGunHolderPos.Count()); i++)
            Recoil(_rotatableWeapons[i], _defaultGunHolderPos[i], {0, 0, WeaponShootAmplitude}, WeaponShootAnimSpeed);
    if (!hasRecoilWeapon || !_rotatableBase || RecoilAmplitude == 0) return;
    // The unit direction is divided by the amplitude: with 4, (0.6, 0, 0.8) becomes (0.15, 0,
    // 0.2). Zero was ruled out above, and the height is dropped below so that the head moves only
    // sideways.
    Vector3 way = DirectionTo(_targetPos, Object()->Position()) / RecoilAmplitude;
    Recoil(_rotatableBase, _defaultBasePos, {way.x, 0, way.z}, RecoilSpeed);
}

Vector3 DefenseBuildingRenderer::GetTargetPoint(Ptr<CsBaseVisuals> target) {
    auto figure = target->Object()->GetBelow<CharacterLevelRenderer>();
    if (!figure || !figure->TargetPoint) return target->Object()->Position();
    auto& random = Random::Shared();
    // Shots at a figure are spread by up to half a unit in x and y; targets without such a point
    // are hit at their exact position.
    return figure->TargetPoint->Position() + Vector3{random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f), 0};
}
Ptr<ProjectileBase> DefenseBuildingRenderer::MakeProjectile(const std::string& id) {
    auto projectile = Projectile::New(id);
    if (projectile) projectile->SetOwner(_environment);
    return projectile;
}
Ptr<ExplosionCtrl> DefenseBuildingRenderer::SpawnSplash(const Vector3& position, float radius, ColorType type,
                                                        bool noExplosion) {
    auto splash = Database::PrefabsS()->CreateCustomExplosion(position);
    // `noExplosion` switches three of the flags off together; the fourth flag, the colour and the
    // radius are passed on either way.
    if (splash) splash->Init({type, !noExplosion, !noExplosion, !noExplosion, true, radius});
    return splash;
}
Vector3 DefenseBuildingRenderer::SpawnPoint() const {
    return _projectileSpawnPoint ? _projectileSpawnPoint->Position() : Object()->Position();
}

void DefenseBuildingRenderer::KeepLoop(Ref<AudioEvent>& voice, Ptr<AudioData> sound) const {
    // The first call starts the sound and keeps its voice; later calls start it again only once it
    // has run out, so asking every frame doesn't pile up voices. With no sound the voice stays
    // null.
    if (!voice)
        voice = sound ? sound->Play(Object()) : nullptr;
    else if (!voice->IsBusy())
        voice->Play();
}
void DefenseBuildingRenderer::EndLoop(Ref<AudioEvent>& voice) {
    if (voice) voice->Stop();
    // Forgetting the voice lets the next KeepLoop start afresh, perhaps with another sound.
    voice = nullptr;
}

// For who makes a template: finds the parts by their usual names.
void DefenseBuildingRenderer::AssignDefenseBuildingReferences() {
    _rotatableBase = Assign("Yrotation_Head");
    if (!_rotatableBase) _rotatableBase = Assign("Head_LOD0");
    _projectileSpawnPoint = Assign("ProjectileSpawn");
    static constexpr const char* guns[][2] = {{"gun", nullptr},
                                              {"Gun_LOD0", "Gun_LOD1"},
                                              {"XYZrotation_Head_L", "XYZrotation_Head_R"},
                                              {"Xrotation_Head", nullptr},
                                              {"Xrotation_Gun", nullptr}};
    _rotatableWeapons.Clear();
    // Rows are tried in order and the first whose left name is found wins, so guns from two rows
    // are never mixed. The right name is optional.
    for (auto& names : guns) {
        auto first = Assign(names[0]), second = names[1] ? Assign(names[1]) : nullptr;
        if (!first) continue;
        _rotatableWeapons.Add(first);
        if (second) _rotatableWeapons.Add(second);
        break;
    }
    if (auto thrower = Assign("Flamethrower")) {
        IsThrower = true;
        _throwerReferences = thrower->Get<ThrowerReferencesBase>();
    }
}

// ---- Its life

void DefenseBuildingRenderer::OnEnabled() {
    BuildingRenderer::OnEnabled();
    if (_throwerReferences) _throwerReferences->Hide();
}
void DefenseBuildingRenderer::OnFirstFrame() {
    BuildingRenderer::OnFirstFrame();
    _defaultGunHolderPos.Clear();
    // Taken before the first kick can move a gun, and in the order of the guns, since
    // LaunchShootAnimation pairs both lists by index.
    if (HasRotatableWeapon())
        for (auto& gun : _rotatableWeapons) _defaultGunHolderPos.Add(gun->LocalPosition());
    if (HasRotatableBase()) _defaultBasePos = _rotatableBase->LocalPosition();
    // The event belongs to the class and not to one target, so OnTargetDeath hears of deaths that
    // this defence had no part in.
    CsBaseVisuals::OnDied.Add(this, &DefenseBuildingRenderer::OnTargetDeath);
}
void DefenseBuildingRenderer::OnFrame() {
    if (_run && _tempTarget) SetAttackTarget(_tempTarget, 0);
}
void DefenseBuildingRenderer::OnDestroyed() {
    // The shared event outlives this object, and without this it would still call it after its
    // end.
    CsBaseVisuals::OnDied.RemoveOwner(this);
    BuildingRenderer::OnDestroyed();
}

Ptr<SceneObject> TransformEx::FirstChildOrDefault(Ptr<SceneObject> parent,
                                                  std::function<bool(Ptr<SceneObject>)> predicate) {
    for (auto* child : parent->RawChildren()) {
        if (predicate(child)) return child;
        // A match deep under the first child comes before the second child itself; the parent is
        // not tested.
        if (auto found = FirstChildOrDefault(child, predicate)) return found;
    }
    return nullptr;
}
