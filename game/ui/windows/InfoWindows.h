#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

enum class UIWindowInfoPopup_Type {
    Default = 0,
    Network = 1,
    AnotherDeviceLogged = 2,
    StorageOverload = 3,
    UpgradeConfirmation = 4,
    ShieldProtection = 5
};

// Tells the player one thing, with one button. Its view is `UIInfoView`.
class UIWindowInfoPopup : public UIWindow {
public:
    using Type = UIWindowInfoPopup_Type;

    std::function<void()> callback;  // by every close but that of the button
    std::function<void()> doneCallback;

    UIWindowInfoPopup();
    void Initialize(const std::string& title, const std::string& info, std::function<void()> doneCallback = {},
                    std::function<void()> closeCallback = {}, Type type = Type::Default, int theme = 1);
    void SetUpgradeCost(int cost, const std::string& resourceType);
    void Close() override;

private:
    void Finish();  // by the button
};

// An explanation over the whole screen. Its view is `UIInfoFullscreenView`.
class UIWindowInfoFullscreen : public UIWindow {
public:
    UIWindowInfoFullscreen();
    using UIWindow::Open;
    void Open(const std::string& title, const std::string& description, const std::string& description2,
              const std::string& imageId);
};

// A window whose owner fills the view through callbacks.
class UIWindowGeneric : public UIWindow {
public:
    Event<UIView*> OnOpen, OnClose;
    Ref<UIView> currentView;

    void InitGeneric(std::function<void(UIView*)> onOpen, std::function<void(UIView*)> onClose);
    void InitView(UIView* view) override;
    void Close() override;
};

// A window with a row of tab buttons; opening it selects the first.
class UITabbedWindow : public UIWindow {
public:
    Ref<SceneObject> TabsList;
    List<Ref<UIGameButton>> AllTabs;
    Ref<UIGameButton> currentTab;

    void OnTabSelected(UIGameButton* button);
    virtual void OnButtonSelected(UIGameButton* button) {}

    void OnCreated() override;
    void Open() override;
};
