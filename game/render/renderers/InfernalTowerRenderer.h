#pragma once
#include "game/render/renderers/DefenseBuildingRenderer.h"

class AudioEvent;
class CsBaseVisuals;
class CsBuilding;
class SpriticleBulletData;
class SpriticleLineRenderer;

// A beam tower for one target or for many.
class InfernalTowerRenderer : public DefenseBuildingRenderer {
public:
    Ref<SceneObject> fxPosition;
    Ref<SpriticleBulletData> idleSpriticle, singleTargetFX, areaTargetFX;
    Ref<SceneObject> movablePart;
    Ref<SpriticleLineRenderer> spriticleLinePrefab;
    List<Ref<CsBaseVisuals>> targets;  // a slot for each beam
    List<Ref<SpriticleLineRenderer>> createdSpriticles;
    Ref<AudioEvent> _audioLoop;
    Vector3 targetOffset{0, 0.5f, 0};
    float idleTime = 0;  // seconds until the next sparks

    int TowerState() const;
    void SetState(bool state, bool instant);  // true: one target
    void ShopState();
    void ResetToNormalState(bool state);  // the same, at once and in its own size
    void SetStunnedState(bool isStunned);
    void ClearFx();
    void ClearSounds();
    void ClearSpriticles(bool destroy);
    void RunSpriticle();
    void SetRandomTime();

    void InitForCombat(Ptr<CsBuilding> data) override;
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    Routine AttackTarget(Ref<CsBuilding> source, List<Ref<CsBaseVisuals>> newTargets, float attackDelay,
                         float projectileTime) override;
    void RemoveAttackTargets() override;
    void OnEnabled() override;
    void OnFrame() override;
    void OnDisabled() override;
    void OnDestroyed() override;

private:
    void PlaceBeam(SpriticleLineRenderer& beam, CsBaseVisuals& target, float width);  // 0: as wide as it is
    void AimBeams(const List<Ref<CsBaseVisuals>>& newTargets, float width);
    void Sound(Ptr<AudioData> loop);
    void Shoot(const Ref<SpriticleBulletData>& bullets, Ref<CsBuilding> source, float projectileTime);
    void FollowTargets();
    void Spark();
};
