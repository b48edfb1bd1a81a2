/*
 * Gives several unit kinds their own answers to the hooks of CharacterLevelRenderer for spawning,
 * dying, shooting and buffs. The overrides let a caller work through the base type without knowing
 * the kind. The phage is split in three: its renderer takes the hooks and refers to a
 * PhageEffects, which refers to three PhageBeam components and hands out one of them by target.
 */
#pragma once
#include "game/characters/models/CharacterLevelRenderer.h"

// The models of units that look or shoot in a way of their own.

class InfantryLevel : public CharacterLevelRenderer {
public:
    Ref<SceneObject> bulletObject;  // carried while an attack is prepared

    void OnManageUnitVisibility(bool value);
    void ToggleBulletObject(bool value);

    // Preparing turns the bullet object on and the attack's beginning turns it off, so the two
    // hooks have to come in pairs and in this order. A prepared attack that never begins leaves
    // the object on.
    void OnPrepareForAttack() override { ToggleBulletObject(true); }
    void OnAttackBegin() override { ToggleBulletObject(false); }
    void OnFirstFrame() override;
};

// Derives from InfantryLevel and not from the common base, so the bullet hooks and the first frame
// step apply to it as well.
class CritterLevel : public InfantryLevel {
public:
    Ref<SceneObject> appearOffset;  // jumps in from there

    void OnAppearAnimation(const Vector3& appearPoint);
};

class HelicopterLevel : public CharacterLevelRenderer {
public:
    Ref<SceneObject> holderToManageAngles;
    List<Ref<SceneObject>> listOfProjectileSpawnPos;

    using CharacterLevelRenderer::ShootAt;
    void InitForCombat() override;
    void SpawnAnimationExtra() override;
    void DeathAnimationExtra() override;
    // Declaring one ShootAt hides the base's other overloads of that name in C++. The using
    // declaration above brings them back, so a call with other arguments through this type still
    // compiles.
    void ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime, Ptr<CsObject> source,
                 Ptr<CsBaseVisuals> csSourcetBaseVisuals) override;
};

class FlyingWhaleLevel : public CharacterLevelRenderer {
public:
    Ref<SceneObject> holderBase;
    Vector3 holderVec;  // where the holder is while it flies

    using CharacterLevelRenderer::ShootAt;
    void SpawnAnimationExtra() override;
    void DeathAnimationExtra() override;
    // Replaces the form that takes a point and a travel time. The form that takes the target's
    // visuals and an attack delay stays as the base has it.
    void ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                 Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) override;
};

class HealcopterLevel : public CharacterLevelRenderer {
public:
    Ref<SceneObject> holderToManageAngles;
    List<Ref<SceneObject>> listOfProjectileSpawnPos;
    Ref<SceneObject> flames;
    Ref<SpriticleBulletData> heal;

    using CharacterLevelRenderer::ShootAt;
    void SpawnAnimationExtra() override;
    void DeathAnimationExtra() override;
    void ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                 Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) override;
    void OnDisabled() override;
};

// Has no ShootAt of its own, so its shots take the base's way and no using declaration is needed.
class SkyfireLevel : public CharacterLevelRenderer {
public:
    Ref<SceneObject> holderToManageAngles;
    List<Ref<SceneObject>> listOfProjectileSpawnPos;
    float flyHeight = 0.75f;

    void SpawnAnimationExtra() override;
    void DeathAnimationExtra() override;
};

class BoomKartLevel : public CharacterLevelRenderer {
public:
    // Switches the whole object of the model, not just what draws it.
    void OnManageUnitVisibility(bool value) { Object()->SetActive(value); }

    using CharacterLevelRenderer::ShootAt;
    void ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime, Ptr<CsObject> source,
                 Ptr<CsBaseVisuals> csSourcetBaseVisuals) override;
};

// The beam with which a phage pulls at its target.
class PhageBeam : public Component {
public:
    List<Ref<SceneObject>> _scaleByDistance;
    Ref<SceneObject> _impactFXTransform;
    Ref<ParticleSystem> _pullingResourceFX;
    Ref<CsObject> _target;
    Ref<SceneObject> _sourceTransform;
    Vector3 _offsetSource, _offsetTarget;
    // Empty until somebody assigns them. Calling an empty std::function throws, so test each one
    // before the call.
    std::function<void()> OnBeamActivated, OnBeamDeactivated;
    float defaultDistanceFactor = 1;
    float _distance = 0;
    float _d = 0;
    float distanceFactor = 0.8f;
    float buildingVisualSize = 0;

    void Activate(Ptr<SceneObject> sourceTransform, Ptr<CsObject> target, const Vector3& offsetSource,
                  const Vector3& offsetTarget);
    void Deactivate();
    // Touches the object alone: the stored target and source stay, and neither callback is raised
    // from here.
    void SetActive(bool value) { Object()->SetActive(value); }
    void SetDistance(float distance);
    float GetDistanceOffset(Ptr<CsObject> target) const;
    float GetBuildingVisualSize(Ptr<CsObject> target) const;

    void OnFrame() override;
};

class PhageEffects : public Component {
public:
    // Both offsets lift along y only, the target's end higher (0.25) than the source's (0.07).
    Vector3 _offsetSource{0, 0.07f, 0};
    Vector3 _offsetTarget{0, 0.25f, 0};
    Ref<SceneObject> _go_buffEffect;
    Ref<PhageBeam> _beamGold, _beamOil, _beamCommon;
    Ref<SceneObject> _go_goldExtractVFX, _go_oilExtractVFX;
    Ref<ParticleSystem> _ps_deathVFX;
    Ref<SceneObject> _beamSpawnPositionTransform, _bodyTransform;

    void Init(Ptr<SceneObject> beamSpawnPositionTransform, Ptr<SceneObject> bodyTransform);
    // Without a second argument exceptBeam is null, so no beam is named as the exception.
    void ToggleAllBeams(bool isActive, Ptr<PhageBeam> exceptBeam = nullptr);
    void ToggleDefBuff(bool value);
    void StartBeam(Ptr<CsObject> target);
    Ptr<PhageBeam> GetBeam(Ptr<CsObject> target) const;
    void ToggleExtractEffect(Ptr<SceneObject> vfxGo, bool active);
    void PlayDeathEffect();
};

class PhageLevelRenderer : public CharacterLevelRenderer {
public:
    Ref<PhageEffects> phageEffects;

    using CharacterLevelRenderer::ShootAt;
    // A default argument follows the static type of the caller's pointer and not the override that
    // runs, so a default given here and one in the base have to agree.
    void Initialize(Ptr<CharacterData> data, LodQualityEnum quality,
                    const Shared<HeroInstanceInfo>& info = {}) override;
    void ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                 Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals) override;
    void OnInstantAnimationChanged(InstantCharacterAnimation state) override;
    void OnDead() override;
    void OnBuffActivated(CsBuffId buffId) override;
    void OnBuffRemoved(CsBuffId buffId) override;
};
