#pragma once
#include "game/ui/windows/UIWindow.h"

class HalfCircleBar;
struct ShieldCooldowns;

// The player's shield: how long it lasts, and which kinds can't be bought again yet.
class UIShield : public Component {
public:
    static inline Ref<UIShield> Instance;

    Ref<SceneObject> DefaultShield, CheapShield, MidShield, PimpShield;
    Ref<Label> _textTime;
    List<Shared<ShieldCooldowns>> cooldownShields;
    Ref<HalfCircleBar> _specProgressBar;
    float shieldTotalCooldownTime = 0;
    int _seconds = -1;
    bool anyShieldActive = false;
    float ShieldTimeLeft = -1;
    Event<int> OnShieldTimeChanged;  // seconds; -1 at the end

    void OnSetShieldData(float shieldTime, const std::string& shieldType = "");
    void OnBreakShield();
    void OnUpdateShieldTime(float value);
    bool ShieldActive() const { return ShieldTimeLeft > 0; }
    void OnSetShieldCooldown(int shieldID, int64_t shieldTime);
    bool ShieldOnCooldown(int id) const;
    bool ShieldHasCoolDown(int id) const { return ShieldOnCooldown(id); }
    std::string OnGetShieldCooldownTime(int id) const;
    void OnManageShieldVisual(const std::string& value);
    void OnSetShieldVisual(bool isVisible) {}
    void OnCreated() override;
    void OnFrame() override;
};

// Tells that somebody attacks the base right now.
class UIUnderAttack : public Component {
public:
    Ref<Label> attackerText;
    List<engine::AssetRef<Sprite>> sprites;
    Ref<Image> underAttackUIImage;
    int spriteIndex = -1;

    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override;
};

enum class UIWindowShieldsPopup_Type { DetailsActive = 0, DetailsShopItem = 1 };

// Explains the player's shield, or one in the shop.
class UIWindowShieldsPopup : public UIWindow {
public:
    using Type = UIWindowShieldsPopup_Type;

    std::function<void()> callback, doneCallback;

    UIWindowShieldsPopup() { viewAssetPath = "ui/hud/UIShieldsView"; }
    void Initialize(const std::string& title, const std::string& desc, int64_t cooldownTime,
                    const std::string& shieldID, std::function<void()> onDone, std::function<void()> closeCallback,
                    UIWindowShieldsPopup_Type type);
    void Close() override;
};

class UIShieldsView : public UIView {
public:
    Ref<Image> _shieldICon;
    Ref<Label> _titleShopItem, _titleShieldActive, _descShopItem, _descCooldownShopItem, _descCooldownShieldActive;
    Ref<SceneObject> _contentShieldDetailsShopItem, _contentShieldActive, _warningShieldNone, _warningShieldCooldown,
        _objPageExampleShieldActive, _objPageExampleShieldInActive;
    bool isNextPage = false;
    std::function<void()> _doneCallback;

    void Init(const std::string& title, const std::string& desc, int64_t cooldownTime, const std::string& shieldID,
              UIWindowShieldsPopup_Type type, std::function<void()> doneCallback);
    void Back() override;
    void OnBtnNextPageClicked();
    void OnBtnPreviousPageClicked();
    void OnBtnRemoveShieldClicked();
    void OnShieldTimeChanged(int seconds);
    void OnClose() override;
};

// Warns that an attack ends the shield.
class UIWindowShieldEnd : public UIWindow {
public:
    std::function<void()> responseEvent;

    UIWindowShieldEnd() { viewAssetPath = "ui/hud/UIShieldEndView"; }
    UIWindowShieldEnd* SetResponseEvent(std::function<void()> callback);
    void OnButtonOk();
};
