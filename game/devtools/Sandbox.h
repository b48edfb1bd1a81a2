#pragma once
#include "game/Game.h"

class AttachmentData;
class BuildingData;
class CharacterData;
class UIButton;
struct HeroInstanceInfo;

// The camera of the sandbox: pan, pinch, taps, all by itself.
class SimpleCameraSandbox : public Component {
public:
    static Ref<SimpleCameraSandbox> Instance;

    bool invertMovement = false;
    bool registerTouch = true;
    bool registerMultiTouch = true;
    Ref<Camera> GameCamera;
    Ref<SceneObject> GameCameraPivot, audioListenerPivot;
    float minZoom = 5, maxZoom = 30;
    float minX = -5, maxX = 5, minY = -15, maxY = 25;
    float moveSmooth = 0.02f;
    float dragSpeed = 2;
    float fingerHoldActivationTime = 0.6f;
    bool invertDrag = false;
    bool forceTouch = false;
    float distPercent = 0.03f;
    bool allowInputControl = false;
    float tweenLength = 2;
    float zoomVelocity = 0;
    std::function<void(Vector3, bool, bool)> OnClick;
    std::function<void(Vector3)> OnHold, OnDrag, OnRelease;

    void ZoomIn();
    void ZoomOut();
    void OnZoomInFromDistance();
    void OnHardReset();
    void SetInstantZoom(float value);
    void StartDynamicFollow(Ptr<SceneObject> obj);
    void MoveToWorldPosition(const Vector3& target, bool instant);
    Vector3 GetWorldPositionFromScreen(const Vector3& screenPos);
    bool IsOverUI(const Vector3& screenPosition);
    void OnCancelTouches();
    void OnCreated() override;
    void OnFrame() override;
};

// The panels on which a tester sets up units and gear.
class SandboxItem : public Component {
public:
    int id = 0;
    Ref<Image> image;
    Ref<Label> name;
    Ref<TextInput> levelInput;
    Ref<Toggle> useInBattleToggle;
};

class SanboxSoldierItem : public SandboxItem {
public:
    Ref<TextInput> capoHitpoints, capoDemage, capoRange, capoMovementSpeed, amount;

    void Initialize(Ptr<CharacterData> data);
    void OnButtonGetLevelData();
};

class SanboxMachineryItem : public SandboxItem {
public:
    Ref<TextInput> capoHitpoints, capoDemage, capoRange, capoMovementSpeed, amount;

    void Initialize(Ptr<CharacterData> data);
    void OnButtonGetLevelData();
};

class SandboxArtileryItem : public SandboxItem {
public:
    void Initialize(Ptr<CharacterData> data);
    void OnButtonGetLevelData();
};

class SandboxCapoItem : public SandboxItem {
public:
    Ref<TextInput> capoHitpoints, capoDemage, capoRange, capoMovementSpeed;
    Ref<DropDown> weaponDropdown, legsDropdown, torsoDropdown;
    Ref<TextInput> weaponLevel, legsLevel, torsoLevel;

    void SetHeroInfo(const Shared<HeroInstanceInfo>& info);
    Shared<HeroInstanceInfo> GetHeroInfo();
    void OnSelectedHero(Ptr<CharacterData> heroData);
    void Initialize(Ptr<CharacterData> data);
    void OnButtonGetLevelData();
};

class SandboxWeaponItem : public Component {
public:
    Ref<Image> weaponAvatar;
    Ref<Label> weaponName;
    Ref<TextInput> weaponLevel, weaponDamage, weaponFireRate, weaponHandling, weaponRange;

    void Initialize(Ptr<AttachmentData> data);
    void OnButtonGetLevelData();
};

class SandboxArmorItem : public Component {
public:
    Ref<Image> weaponAvatar;
    Ref<Label> weaponName;
    Ref<TextInput> weaponLevel, weaponDamage, weaponFireRate;

    void Initialize(Ptr<AttachmentData> data);
    void OnButtonGetLevelData();
};

class SandboxMissionButton : public Component {};

// What a debug button does, as data.
class DebugButton : public DataAsset {
public:
    virtual void Activate() {}
    void CallActivate() { Activate(); }
    void Lul() {}
};

class DebugButtonBuild : public DebugButton {
public:
    Ref<::BuildingData> BuildingData;

    void Activate() override;
};

class DebugButtonCallPopup : public DebugButton {
public:
    void Activate() override;
};

class DebugLevel : public DebugButton {};

class SODebugButton : public Component {
public:
    Ref<DebugButton> _data;
    std::string DebugDataAddressKey;

    void OnClick();
};

class UIDebugTimeSlider : public Component {
public:
    void OnValueChanged(float value);
};

struct TextFieldHelper {
    static int GetInt(Ptr<TextInput> field);  // 0 when the text is no whole number
    static int GetInt(Ptr<DropDown> field);
};
