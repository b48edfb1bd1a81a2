/*
 * Declares what single kinds of buildings add to the common renderers. Changes of state come in
 * through calls such as OnManageState, OnResearchStarted and SetPedastal, while the overrides tie
 * in with the life of the scene and the effects setting. What has to be shown again after a change
 * of either is kept in plain fields.
 */
#pragma once
#include "game/render/renderers/DefenseBuildingRenderer.h"
#include "game/render/renderers/ProducerRenderer.h"
#include "game/render/renderers/RecruitBuildingRenderer.h"
#include "game/render/renderers/StorageRenderer.h"

class MaterialTextureRunner;
enum class UnitFactoryGroup;

// The looks of single kinds of buildings.

class LandPlotRenderer : public BuildingRenderer {};
class GoldProductionStatueRenderer : public BuildingRenderer {};

class RallyPointRenderer : public BuildingRenderer {
public:
    void SetCustomPercentage(int current, int max) {}
    void OnUnitAmountChange(float capPercent) {}
};

// Set up as data through FIELDS; an entry without a Pedestal is logged and passed over.
struct PedestalToType {
    int charcterType = 0;  // the hero's character id
    Ref<SceneObject> Pedestal;
};

// Each hero has a pedestal of its own; the first one stands for all others.
class HeroPedestalRenderer : public BuildingRenderer {
public:
    List<PedestalToType> Pedestals;

    void SetPedastal(int characterType);
};

class FamilyHideoutRenderer : public DefenseBuildingRenderer {
public:
    Ref<SceneObject> familyHolder;  // its light
    Ref<SceneObject> baseBroken;    // until it is repaired
    Ref<SceneObject> baseFine;
    // Kept so that the right model can be chosen again in ActivateBuildingContainer.
    bool isBroken = false;

    void OnManageState(bool broken);
    void ActivateBuildingContainer() override;
};

class BuilderInfoRenderer : public BuildingRenderer {
public:
    Ref<Label> vipLevelText;

    void OnInitialized(Ptr<Velmo::Environment> environment) override;
    void InitializeWhenRendering() override;
};

class GoldStorageRenderer : public StorageRenderer {
public:
    void OnVFXSettingChanged(bool val) override;
};

class GoldCollectorRenderer : public ProducerRenderer {
public:
    // The routine picks one at random each time; an empty list means that no routine is started.
    List<Ref<MaterialTextureRunner>> _smoke;

    void OnEnabled() override;
};

// Shows only the training of its own factory's units.
class FactoryRenderer : public RecruitBuildingRenderer {
public:
    void OnUnitRecruited(Ptr<CharacterData> unit) override;
    void OnRecruitmentStopped(Ptr<CharacterData> unit) override;
    void OnRecruitmentStarted(Ptr<CharacterData> unit) override;

protected:
    // The one thing a factory has to supply; IsOurs compares it with the unit's own group.
    virtual UnitFactoryGroup Group() const = 0;
    bool IsOurs(Ptr<CharacterData> unit) const;
};
class InfantryFactoryRenderer : public FactoryRenderer {
protected:
    UnitFactoryGroup Group() const override;
};
class VehicleFactoryRenderer : public FactoryRenderer {
protected:
    UnitFactoryGroup Group() const override;
};
class AircraftFactoryRenderer : public FactoryRenderer {
protected:
    UnitFactoryGroup Group() const override;
};

// Its dish turns to and fro, and glows while something is researched.
class LaboratoryRenderer : public BuildingRenderer {
public:
    Ref<ParticleSystem> _signalVfx, _antenaVfx, _fakeRoomVfx;
    Ref<SceneObject> _rotatableObject;
    float _rotationSpeed = 10;  // degrees a second
    float _minYRotation = 0;
    float _maxYRotation = 90;
    float _currentYRotation = 0;
    bool _isIncreasing = true;
    // Says whether research is going on, not whether the effects play, which depends on the
    // effects setting too.
    bool _isResearching = false;

    void OnResearchStarted();
    void OnResearchFinished();

    void OnFrame() override;
    void OnVFXSettingChanged(bool val) override;
};

class HeadquartersRenderer : public BuildingRenderer {
public:
    Ref<SceneObject> baseBroken;
    Ref<SceneObject> baseFine;
    Ref<MaterialTextureRunner> _textureRunner;
    // The middle around which the runner is shifted; filled in OnCreated if there is a runner.
    Vector3 _defaultRunnerPosition;

    void OnManageState(bool isBroken);
    void OnSetBaseColor(const std::string& element) {}
    void OnManageGlowState(bool isGlowing, bool withAnimation) {}

    void OnCreated() override;
    void OnEnabled() override;
};
