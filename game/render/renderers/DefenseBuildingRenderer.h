#pragma once
#include "game/combat/sim/records/Visuals.h"
#include "game/render/renderers/BuildingRenderer.h"

class AudioEvent;
class CsBaseVisuals;
class ExplosionCtrl;
class ProjectileBase;
class ThrowerReferencesBase;
class WorldObject;

// A defence that aims: a head that turns, one or two guns that pitch, and the kick of a shot.
class DefenseBuildingRenderer : public BuildingRenderer {
public:
    bool hasRotatableBase = true;
    Ref<SceneObject> _rotatableBase;
    bool hasRotatableWeapon = true;
    bool hasRecoilWeapon = false;
    List<Ref<SceneObject>> _rotatableWeapons;
    Vector3 rotationAxis{1, 0, 0};
    float WeaponShootAnimSpeed = 0;  // seconds
    float WeaponShootAmplitude = 0;
    float RecoilSpeed = 0;      // seconds
    float RecoilAmplitude = 0;  // the larger, the smaller the kick
    Ref<SceneObject> _projectileSpawnPoint;
    bool IsThrower = false;
    Ref<ThrowerReferencesBase> _throwerReferences;
    List<Vector3> _defaultGunHolderPos;
    Vector3 _defaultBasePos;
    Vector3 _targetPos;
    Ref<WorldObject> _tempTarget;  // for developers: followed while `_run` is set
    bool _run = false;

    bool HasRotatableBase() const { return hasRotatableBase && _rotatableBase; }
    bool HasRotatableWeapon() const { return hasRotatableWeapon && !_rotatableWeapons.Empty(); }

    virtual void SetAttackTarget(Ptr<WorldObject> attackTarget, float damage);
    virtual void OnTargetDeath(Ptr<CsBaseVisuals> target) {}

    // Gives the direction; turns `rotationTarget` when asked.
    static Vector3 RotateBuildingToLookAt(const Vector3& targetPosition, Ptr<SceneObject> currentPosition,
                                          Ptr<SceneObject> rotationTarget, float rotation, float attackDelay,
                                          bool rotate);
    static float GetLookRotation(const Vector3& direction, float customOffset);
    Vector3 GetTargetPoint(Ptr<CsBaseVisuals> target);
    Ptr<ProjectileBase> MakeProjectile(const std::string& id);  // null when the pool has none
    Ptr<ExplosionCtrl> SpawnSplash(const Vector3& position, float radius, ColorType type, bool noExplosion);
    Ptr<ExplosionCtrl> SpawnSplash(const Vector3& position, int radius, ColorType type, bool noExplosion) {
        return nullptr;
    }
    void ToUpgradeState();
    void LaunchShootAnimation();
    void AssignDefenseBuildingReferences();

    void Idle() override;
    void OnUpgradeBegin() override;
    void PointAt(const Vector3& target) override;
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDestroyed() override;

protected:
    void RotateToTarget(const Vector3& attackTarget, float rotateDuration);
    static Tween TurnTo(Ptr<SceneObject> part, const Vector3& angles, float seconds);
    static void Recoil(Ptr<SceneObject> part, const Vector3& rest, const Vector3& way, float seconds);
    Vector3 SpawnPoint() const;  // of its shots
    // A sound that goes on until it is ended; asked for again and again.
    void KeepLoop(Ref<AudioEvent>& voice, Ptr<AudioData> sound) const;
    static void EndLoop(Ref<AudioEvent>& voice);
};

class GeneratorRenderer : public DefenseBuildingRenderer {};

struct TransformEx {
    // The first object below the parent, each child before its own children.
    static Ptr<SceneObject> FirstChildOrDefault(Ptr<SceneObject> parent,
                                                std::function<bool(Ptr<SceneObject>)> predicate);
};
