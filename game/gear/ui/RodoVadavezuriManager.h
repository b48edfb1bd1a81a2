#pragma once
#include "engine/content/AssetHandle.h"
#include "engine/ui/PointerEvents.h"
#include "game/Game.h"

class AttachmentRenderer;
class CapoLevelRendererHighPoly;
class CharacterData;
struct HeroInstanceInfo;
enum class CapoAttachmentType;

struct CapoTypeSettings {  // how a hero stands on the stage
    int type = 0;
    Color main, glow;  // of the air behind it
    Vector3 positionOffset{0, 0.13f, 0};
};

// The stage of the hero collection: one hero on a platform, framed whole or by a gear slot. A finger turns it.
class RodoVadavezuriManager : public BaseBehaviour {
public:
    inline static Ref<RodoVadavezuriManager> instance;

    Ref<SceneObject> _cameraHolder;
    Ref<Camera> _camera, _cameraUI;  // for the whole screen, and for a picture in a window
    Ref<SceneObject> _capoHolder;
    Ref<engine::SpriteRenderer> backgroundGlow;
    float _focusTime = 0.25f;
    float _rotationSpeed = 1;  // degrees for a drag across the screen
    Vector3 _cameraPositionForCapo;
    Vector3 _cameraPositionForWeapon, _cameraRotationForWeapon;  // the rotation is the hero's
    Vector3 _cameraPositionForTorsoArmor, _cameraRotationForTorsoArmor;
    Vector3 _cameraPositionForLegsArmor, _cameraRotationForLegsArmor;
    float initialRotation = -90;
    List<Shared<CapoTypeSettings>> CapoSettings;  // the first one is for all others
    Ref<CapoLevelRendererHighPoly> _currentCapo;
    Shared<HeroInstanceInfo> _info;
    Ref<CharacterData> _data;

    static Ptr<CapoLevelRendererHighPoly> CurrentCapo() { return instance ? instance->_currentCapo : nullptr; }
    Ptr<Camera> CameraUI() const { return _cameraUI; }

    void InitCapo(const Shared<HeroInstanceInfo>& info, bool playFoley, bool showForUI);
    void Clear();
    void FocusOnCapo();
    void ChangeCameraFocus(CapoAttachmentType attachmentType);
    void SetAssignedGear();
    void ResetCapoRotation(float angle);
    void OnUpdateRotationManual(Vector3 delta);
    Shared<CapoTypeSettings> GetSettigsByCapo(int type) const;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    void Show(Ptr<SceneObject> model);

    engine::AssetHandle<SceneObject> load_;
    std::optional<float> held_;  // where the finger was, as a part of the screen's width
    float inertia_ = 0;          // degrees a frame
    bool speaks_ = false;
};

// Makes the turnable pictures of single gear pieces.
class GearRenderer : public Component {
public:
    inline static Ref<GearRenderer> instance;

    Ref<AttachmentRenderer> prefab;

    Ptr<AttachmentRenderer> GetRenderer(const std::string& id, CapoAttachmentType type);

    void OnCreated() override { instance = this; }
};

// One of them in a window. A finger turns it.
class UIGearRender : public Component, public engine::PointerDown, public engine::Dragging, public engine::PointerUp {
public:
    std::string id;
    CapoAttachmentType type{};
    Ref<AttachmentRenderer> _renderer;
    Ref<RawImage> _rawImage;

    Ptr<AttachmentRenderer> Renderer() const { return _renderer; }
    void SetId(const std::string& id, CapoAttachmentType type);
    void Clear();
    void ApplyTexture();

    void OnPointerDown(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
    void OnPointerUp(engine::PointerEvent& event) override;
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override { Clear(); }
    void OnFrame() override;
};

// A shadow that follows an object on the floor.
class RodoVadavezuriShadow : public Component {
public:
    Ref<SceneObject> _target;

    void Init(Ptr<SceneObject> target);
    void Remove();
    void OnFrame() override;
};
class RodoVadavezuriShadowTarget : public Component {};
class CapoWindowCommands : public Component {};
class CardInfoManager : public Component {};
