#pragma once
#include "game/world/defence/DefenseBuilding.h"

// Blows fliers away, in the direction to which the player turned it: in steps of 45 degrees.
class AirSweeper : public DefenseBuilding, public IBuildingRotateable {
public:
    int rotationIndex = 0;  // 0 to 7
    int _nextIndex = 0;     // asked of the server

    float Angle() const { return 360 - 45.0f * Clamp(rotationIndex, 0, 7); }
    void SetState(int value, bool updateRange, bool instant);
    void UpdateRendererRotation();
    int State() const override { return rotationIndex; }
    void ActivateState(int newState, bool useAnimation) override;
    void InitFromJson(const BuildingDataJson& json) override;
    int SwitchState() override;
    int CurrentState() const override { return rotationIndex; }
};

// Burns one target, or several at once.
class InfernalTower : public DefenseBuilding, public IBuildingSwitchable {
public:
    bool isSingleTarget = true;

    void SetState(bool value);
    void UpdateRendererState();
    int State() const override { return isSingleTarget ? 0 : 1; }
    void ActivateState(int newState, bool useAnimation) override;
    void InitFromJson(const BuildingDataJson& json) override;
    int SwitchState() override;
    int CurrentState() const override { return State(); }
};

// A power line over the ground, between a tower and what it feeds. It bends where its points do.
class PowerLinePath : public Component {
public:
    float controlLength = 0.539f;  // how far a bend reaches, in shares of the stretch beside it
    Ref<Material> live, dead;

    void SetPoints(const List<Vector3>& points);
    void SetLive(bool isLive);
};

// Widens the range of the defence to which the player linked it, while it stands. Without a link its line runs to the
// headquarters.
class ElectricityTower : public DefenseBuilding {
public:
    Ref<PowerLinePath> creator;
    Ref<Velmo::Building> linkTarget;

    void SetLinkTarget(const std::string& linkedBuilding);  // its unique id
    void RefreshConnection();
    void UpdateLineToHeadquarters();
    void EnableLine(Ptr<Chunk> endPoint, const Vector3& originPosition);
    void DisableLine();

    void OnMoved() override;
    void OnDie(ObjectDeathReason reason) override;
};

// Nobody sees it before its first shot.
class HiddenLaser : public DefenseBuilding {
public:
    bool _shown = false;
    bool didBoostAttackAnim = false;

    void OnForceShow();
    void OnShowAtHome();
    void PlayLaserAudioLoop();

    void OnFirstFrame() override;
    void OnDie(ObjectDeathReason reason) override;
    void OnAttackTargetExit(Ptr<WorldObject> troop) override;
    void OnAttackTargetRemoved(Ptr<WorldObject> troop) override;
    void OnAttack(Ptr<WorldObject> troop) override;
};
