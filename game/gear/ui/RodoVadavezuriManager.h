#pragma once
#include "game/Game.h"

class AttachmentRenderer;
class CapoLevelRendererHighPoly;
class CharacterData;
struct HeroInstanceInfo;
enum class CapoAttachmentType;

struct CapoTypeSettings {  // how a hero stands on the stage
    int type = 0;
    Color main, glow;
    Vector3 positionOffset{0, 0.13f, 0};
};

// The stage of the hero collection: one hero on a platform, framed whole or by a gear slot.
class RodoVadavezuriManager : public BaseBehaviour {
public:
    inline static Ref<RodoVadavezuriManager> instance;

    Ref<SceneObject> _cameraHolder;
    Ref<Camera> _camera, _cameraUI;
    Ref<SceneObject> _capoHolder;
    Ref<Image> backgroundBase, backgroundGlow;
    Ref<SceneObject> airParticles;
    float _focusTime = 0.25f;
    float _rotationSpeed = 1;
    Vector3 _cameraPositionForCapo;
    Vector3 _cameraPositionForWeapon, _cameraRotationForWeapon;
    Vector3 _cameraPositionForTorsoArmor, _cameraRotationForTorsoArmor;
    Vector3 _cameraPositionForLegsArmor, _cameraRotationForLegsArmor;
    float initialRotation = -90;
    List<Shared<CapoTypeSettings>> CapoSettings;
    Ref<SceneObject> _platformPrefabUnknownHero, _platformPrefabBjorn, _platformPrefabSupport, _platformPrefabAssault;
    Ref<SceneObject> _platformPrefabSpectre, _platformPrefabKasumi, _platformPrefabTheProphet, _platformPrefabCopyCat;
    Ref<CapoLevelRendererHighPoly> _currentCapo;
    Ref<SceneObject> _currentPlatform;
    Vector3 _camPosition, _camWeaponPosition, _camRotation;
    bool _focusedOnAttachment = false;
    int _currentAttachmentType = 0;
    float _previousInputPosition = 0, _cameraRotationInertia = 0;
    bool _capoForUI = false, _playFoley = false;
    Shared<HeroInstanceInfo> _info;
    Ref<CharacterData> _data;
    Map<std::string, engine::AssetHandle<SceneObject>> _asyncOpHandles;  // by asset

    static Ptr<CapoLevelRendererHighPoly> CurrentCapo() { return instance ? instance->_currentCapo : nullptr; }
    static void SetCurrentCapo(Ptr<CapoLevelRendererHighPoly> capo);
    float RotationSpeed() const { return _rotationSpeed; }
    float NormalizedInputPosition() const;
    Vector3 CamPosition() const;
    Vector3 CamAttachmentPosition() const;
    Vector3 CamAttachmentRotation() const;
    Ptr<Camera> CameraUI() const { return _cameraUI; }
    void SetCameraUI(Ptr<Camera> camera) { _cameraUI = camera; }

    void InitCapo(const Shared<HeroInstanceInfo>& info, bool playFoley, bool showForUI);
    void FocusOnCapo();
    void ChangeCameraFocus(CapoAttachmentType attachmentType);
    void SetAssignedGear();
    void ResetCapoRotation(float angle);
    void OnUpdateRotationManual(Vector3 delta);
    void OnResetRotationManual() {}
    Shared<CapoTypeSettings> GetSettigsByCapo(int type) const;
    Ptr<SceneObject> GetPlatformPrefab(Ptr<CharacterData> data) const;

    void OnCreated() override;
};

// Makes the turnable pictures of single gear pieces.
class GearRenderer : public Component {
public:
    inline static Ref<GearRenderer> instance;

    Ref<AttachmentRenderer> prefab;

    Ptr<AttachmentRenderer> GetRenderer(const std::string& id, CapoAttachmentType type);

    void OnCreated() override { instance = this; }
};

class UIGearRender : public Component {
public:
    std::string id;
    CapoAttachmentType type{};
    Ref<AttachmentRenderer> _renderer;
    Ref<RawImage> _rawImage;

    Ptr<AttachmentRenderer> Renderer() const { return _renderer; }
    void SetId(const std::string& id, CapoAttachmentType type);
    void Clear();
    void ApplyTexture();
    void OnInputBegan();
    void OnInput();
    void OnInputEnded();
};

// A shadow that follows an object on the floor.
class RodoVadavezuriShadow : public Component {
public:
    Ref<SceneObject> _target;

    void Init(Ptr<SceneObject> target);
    void Remove();
};
class RodoVadavezuriShadowTarget : public Component {};
class CapoWindowCommands : public Component {};
class CardInfoManager : public Component {};

// Dresses any hero in any gear of its class.
class DressingRoom : public Component {
public:
    Ref<Image> _background, _foreground;
    Ref<Button> _hero, _torso, _legs, _weapons;
    Ref<SceneObject> _loadedCharacter;
};
