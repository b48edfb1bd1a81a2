#pragma once
#include "game/render/renderers/DefenseBuildingRenderer.h"

class CsBaseVisuals;
class CsBuilding;

// A launcher that the player turns to one of eight directions.
class AirSweeperRenderer : public DefenseBuildingRenderer {
public:
    using BuildingRenderer::AttackTarget;

    float _attackRotation = 0;                    // degrees
    int _rotationIndex = 0;                       // 0 to 7
    static constexpr float rotationSpeed = 0.5f;  // seconds of a turn
    static constexpr float rotationAngle = 45;
    Ref<SceneObject> gun, holderForRotation;

    static int GetRotationAngle(int index) { return 360 - 45 * std::clamp(index, 0, 7); }
    void SetRotation(int rotationIndex, bool instant);
    void SetRotationByAngle(int angle, float rotationSpeed, bool instant);
    float attackRotation() const { return _attackRotation; }
    void SetAttackRotation(float value);

    void InitForCombat(Ptr<CsBuilding> data) override;
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
};

// Lobs a toxic shot that leaves a puddle; so does the falling tower.
class BombTowerRenderer : public DefenseBuildingRenderer {
public:
    using BuildingRenderer::AttackTarget;

    Ref<SceneObject> yRotor;
    Ref<SceneObject> gun;
    Vector3 _defaultGunPos;

    Vector3 spawnPt() const;
    void FixRefs();

    void Idle() override;
    Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                         float projectileTime) override;
    void CombatDie(Ptr<CsBuilding> source) override;
    void OnFirstFrame() override;
};
