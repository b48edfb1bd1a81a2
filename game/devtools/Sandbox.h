#pragma once
#include "game/Game.h"

class AttachmentData;
class BuildingData;
class CharacterData;
struct HeroInstanceInfo;

// The camera of the sandbox: one finger pans, two zoom, and it tells taps and holds.
class SimpleCameraSandbox : public Component {
public:
    static Ref<SimpleCameraSandbox> Instance;

    Ref<Camera> GameCamera;  // orthographic
    Ref<SceneObject> GameCameraPivot;
    float minZoom = 5, maxZoom = 30;
    float minX = -5, maxX = 5, minY = -15, maxY = 25;
    float dragSpeed = 2;
    float fingerHoldActivationTime = 0.6f;  // seconds
    float distPercent = 0.03f;              // of the shorter side, what counts as a move
    float tweenLength = 2;
    std::function<void(Vector3, bool, bool)> OnClick;
    std::function<void(Vector3)> OnHold, OnDrag, OnRelease;

    void ZoomIn() { ZoomTo(15); }
    void ZoomOut() { ZoomTo(30); }
    void OnHardReset();
    void SetInstantZoom(float value) { GameCamera->size = value; }
    void MoveToWorldPosition(const Vector3& target, bool instant);
    Vector3 GetWorldPositionFromScreen(const Vector3& screenPos);
    static bool IsOverUI(const Vector3& screenPosition);
    void OnCancelTouches() { tap_.reset(); }
    void OnCreated() override;
    void OnFrame() override;

private:
    void ZoomTo(float size);
    void Begin(Vector2 finger);
    void Follow(Vector2 finger);
    void Pan(Vector2 place);
    void Pinch(Vector2 first, Vector2 second);
    void Glide();
    void TellTap();

    static constexpr float tapWait = 0.15f;  // seconds, in which it may still become a drag
    struct Tap {
        Vector2 place;
        float since = 0;
    };
    std::optional<Tap> tap_;  // not told yet
    Vector2 start_, last_, velocity_;
    float heldSince_ = -1;  // below 0: not resting, or told already
    float pinch_ = 0, pinchSize_ = 0;
    bool isDown_ = false, isDragging_ = false, isIgnored_ = false;
};

// The panels on which a tester looks at units and gear, level by level.
class SandboxItem : public Component {
public:
    Ref<Image> image;
    Ref<Label> name;
    Ref<TextInput> levelInput;
    Ref<CharacterData> data;

    virtual void Initialize(Ptr<CharacterData> shown);
    void OnButtonGetLevelData();

protected:
    virtual void ShowLevel(int level);
};
class SandboxArtileryItem : public SandboxItem {};

class SanboxSoldierItem : public SandboxItem {
public:
    Ref<TextInput> capoHitpoints, capoDemage, capoRange, capoMovementSpeed, amount;

    void Initialize(Ptr<CharacterData> shown) override;

protected:
    void ShowLevel(int level) override;
};
class SanboxMachineryItem : public SanboxSoldierItem {};

// A hero with gear. Designers of maps set the heroes of a base with it.
class SandboxCapoItem : public SanboxSoldierItem {
public:
    Ref<DropDown> weaponDropdown, legsDropdown, torsoDropdown;
    Ref<TextInput> weaponLevel, legsLevel, torsoLevel;

    void SetHeroInfo(const Shared<HeroInstanceInfo>& info);
    Shared<HeroInstanceInfo> GetHeroInfo();
    void OnSelectedHero(Ptr<CharacterData> heroData);
    void Initialize(Ptr<CharacterData> shown) override;
};

class SandboxWeaponItem : public Component {
public:
    Ref<Image> weaponAvatar;
    Ref<Label> weaponName;
    Ref<TextInput> weaponLevel, weaponDamage, weaponFireRate, weaponHandling, weaponRange;
    Ref<AttachmentData> data;

    void Initialize(Ptr<AttachmentData> shown);
    void OnButtonGetLevelData();

protected:
    virtual void ShowLevel(int level);
};
// Its damage and fire rate are the hit points and the handling.
class SandboxArmorItem : public SandboxWeaponItem {
protected:
    void ShowLevel(int level) override;
};

class SandboxMissionButton : public Component {};

// What a debug button does, as data.
class DebugButton : public DataAsset {
public:
    virtual void Activate() {}
    void CallActivate() { Activate(); }
    void Lul();  // writes the debug replay into the log
};

class DebugButtonBuild : public DebugButton {
public:
    int BuildingData = 0;  // its id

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
    void OnCreated() override;
};

class UIDebugTimeSlider : public Component {
public:
    void OnValueChanged(float value) { Time::SetScale(value); }
};

struct TextFieldHelper {
    static int GetInt(Ptr<TextInput> field);  // 0 when the text is no whole number
    static int GetInt(Ptr<DropDown> field);
};
