#pragma once
#include "game/render/renderers/EnvironmentRenderer.h"

class AudioData;
class BuildingData;
class ColorScheme;
class ColorSchemeCollection;
class CsBaseVisuals;
class CsBuilding;
class RBDController;
enum class RBDAnimationType;
enum class ResourceType;
enum class TrapState;
namespace Velmo {
class DecorationSpawner;
}

// A mesh whose animation is baked into a texture.
struct VatMeshInfo {
    Ref<engine::MeshRenderer> mesh;
    bool autoPlay = false;
};

// The look of every building: skins, damage, destruction, and the little things that grow around it. Its virtual
// operations are what the home base and the battle ask of each kind.
class BuildingRenderer : public EnvironmentRenderer {
public:
    Ref<CsBuilding> data;  // in battle
    bool useSecondMat = false;
    int visualLevel = 0;
    Ref<SceneObject> _destructionSite;
    Ref<RBDController> rbdController;
    Ref<ColorSchemeCollection> _buildingColorSchemes;
    Ref<ColorScheme> _currentColorScheme;
    Ref<Velmo::DecorationSpawner> _decorationSpawner;
    Ref<::BuildingData> _buildingData;
    List<Ref<BuildingRenderer>> _otherBuildingRenderers;  // near it, itself included
    bool buildingProcessActive = false;
    Color blinkColor;
    Tween blinkingTween;
    Vector2 bounceVector;
    Tween bouncingTween;
    List<Ref<SceneObject>> visualEffects;  // follow the effects switch
    engine::SoundSwitch materialSwitch;
    static constexpr const char* AUTO_PLAY_PROPERTY = "_B_autoPlayback";
    List<VatMeshInfo> vatMeshes;
    int _currentColorSchemeId = 0;

    Ptr<::BuildingData> BuildingData();
    void InitializeBuildingData(Ptr<::BuildingData> buildingData);

    // ---- What the kinds answer
    virtual bool StartsHidden() const { return false; }
    virtual void OnBuildingStartMove();
    virtual void OnBuildingMoved();
    virtual void OnUpgradeBegin();
    virtual void OnUpgradeEnd();
    virtual void OnBuildingMoveBackToOriginalPosition();
    virtual void SetTrapState(TrapState state) {}
    virtual void Idle() {}
    virtual void CombatDie(Ptr<CsBuilding> source) {}
    virtual void PointAt(const Vector3& target) {}
    virtual Vector3 AnimateAttack();  // where the shot starts
    virtual std::string ProjectileId() const { return "TURRET_SHOOT"; }
    virtual Ptr<SceneObject> Rotor() const { return nullptr; }
    virtual Ptr<SceneObject> GunRotor() const { return nullptr; }
    virtual Routine AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                 float projectileTime);
    virtual Routine AttackTarget(Ref<CsBuilding> source, List<Ref<CsBaseVisuals>> targets, float attackDelay,
                                 float projectileTime);
    virtual void RemoveAttackTargets() {}
    virtual void InitForCombat(Ptr<CsBuilding> data);
    virtual void SetCapacityAmount(int64_t current, int64_t max, ResourceType resource) {}
    virtual void OnRemoveBuilding();
    virtual void PlayRbdDestruction();
    virtual void ActivateBuildingContainer();
    virtual void DeactivateBuildingContainer();
    virtual void DeactivateVfxContainer();
    virtual void ActivateVfxContainer();
    virtual void PlayDestructionSound();
    virtual engine::SoundSwitch MiddlewareMaterialSwitch() const { return materialSwitch; }
    // The first part below the root (none: this object) whose name contains the text.
    virtual Ptr<SceneObject> Assign(const std::string& name, Ptr<SceneObject> optionalRoot = nullptr) const;

    // ---- Looks
    void SetColorScheme(int colorSchemeId);
    void RefreshColorScheme();
    void StartBlink(const Color& color, float time);
    void StartBounce(Vector2 direction, float time, float intensity);
    void SetBlinkColors(const Color& color);
    void SetBlinkIntensity(float intensity);
    void SetBounceProgress(float progress);
    void SetCustomMaterials(Ptr<Material> mat);
    void SetDefaultMaterials();
    void ToggleVatAnim(bool shouldPlay);
    void ToggleAllVfx(bool shouldActive);
    void CreateResourceParticles(ResourceType resource);
    void PlayVFXExplosion(RBDAnimationType type);
    void InitMaterialTypeSelection();

    // ---- The small things around it, which keep clear of its neighbours'
    void SpawnDecorations(bool checkPlaced);
    void DestroyDecorations();
    void AssignDecorationSpawner();
    List<Vector3> GetAllDecorationPosition();
    void SetOtherBuildingRenderersList(bool updateOther, bool updateOld);

    void OnFirstFrame() override;
    void OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void OnVFXSettingChanged(bool val) override;

protected:
    void Request(Ptr<AudioData> sound) const;  // played from here; it may be missing

private:
    void ShowPart(const char* name, bool shown);
    Tween Swing(float time, engine::Ease back, void (BuildingRenderer::*write)(float));
};

class DecorationRenderer : public BuildingRenderer {};
class DecorRenderer : public BuildingRenderer {};
class BlackMarketRenderer : public BuildingRenderer {};
class BuilderBotRenderer : public BuildingRenderer {};
