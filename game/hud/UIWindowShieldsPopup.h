/*
 * Declares the window that explains a shield and the view that draws it. The window keeps the
 * callbacks of its caller, while the view holds the widgets and one closure for the way back.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

enum class UIWindowShieldsPopup_Type { DetailsActive = 0, DetailsShopItem = 1 };

// Explains the player's shield, or one in the shop.
class UIWindowShieldsPopup : public UIWindow {
public:
    using Type = UIWindowShieldsPopup_Type;

    // callback runs on Close, however it comes about; doneCallback runs only when the player
    // leaves through the view's Back, and after callback.
    std::function<void()> callback, doneCallback;

    UIWindowShieldsPopup();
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
    // Empty before Init and again after the first Back.
    std::function<void()> _doneCallback;

    void Init(const std::string& title, const std::string& desc, int64_t cooldownTime, const std::string& shieldID,
              UIWindowShieldsPopup_Type type, std::function<void()> doneCallback);
    void Back() override;
    void OnBtnNextPageClicked();
    void OnBtnPreviousPageClicked();
    void OnBtnRemoveShieldClicked();
    void OnShieldTimeChanged(int seconds);
    void OnEnabled() override;
    void OnDisabled() override;

private:
    // Exactly one of the two warnings is meant to show: the cooldown one while time is left.
    void ShowWarning(bool lasts);
    void ShowPage(bool next);
};
