/*
 * Describes a cannon whose aim is shared out over three holders and whose firing state outlives
 * the single shot. AttackTarget writes that state and OnFrame reads it, to turn the barrel and to
 * end the shooting.
 */
#pragma once
#include "game/render/renderers/DefenseBuildingRenderer.h"

class AudioEvent;
class CsBaseVisuals;
class CsBuilding;
class SpriticleBulletData;

// A rotary cannon that fires at the ground or at the air.
class ShiftTowerRenderer : public DefenseBuildingRenderer {
public:
    using BuildingRenderer::AttackTarget;

    Ref<SceneObject> gun, barrel;
    // The first takes the heading, the second the pitch of the mode, the third the pitch that is
    // left.
    Ref<SceneObject> holderForRotateBase, holderForRotateX, holderForRotateX2;
    List<Ref<SceneObject>> projectileSpawnPoints;
    Ref<Animator> animator;
    Ref<SpriticleBulletData> bulletData;
    Ref<AudioEvent> _shiftloop;
    Vector3 _defaultGunPos;
    // Further back than the cooldown, so at time 0 no shot counts as recent.
    float _lastShot = -4;
    bool _isShooting = false;
    bool groundState = true;
    float _bonux = 0;           // extra pitch of the mode
    // Replaced in InitForCombat when the attack interval is above 0.
    float rotationSpeed = 100;  // degrees per second
    Vector3 rotateAxis{1, 0, 0};
    // When false the barrel turns the negative way round rotateAxis.
    bool directionIsPositive = false;
    static constexpr float cooldown = 1;  // seconds until the barrel stops

    bool IsShooting() const { return _isShooting; }
    void SetIsShooting(bool shooting);
    void SetState(bool isGround);
    void SetStateInstant(bool isGround);

    void InitForCombat(Ptr<CsBuilding> data) override;
    void Idle() override;
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void OnFirstFrame() override;
    void OnFrame() override;
};
