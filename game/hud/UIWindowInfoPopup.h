#pragma once
#include "game/ui/windows/UIWindow.h"

class RequirementsContainer;
class UIButton;

enum class UIWindowInfoPopup_Type {
    Default = 0,
    Network = 1,
    AnotherDeviceLogged = 2,
    StorageOverload = 3,
    UpgradeConfirmation = 4,
    ShieldProtection = 5
};

// The content of the information popup: a title, a text, a picture for some kinds, and one button.
class UIInfoView : public UIView {
public:
    Ref<Label> _title, _info;
    Ref<UIButton> _button, _upgradeButton, _closeButton;
    Ref<SceneObject> _networkGraphic, _shieldGraphic, _anotherDeviceLoggedGraphic, _storageOverloadGraphic;
    Ref<RequirementsContainer> requirementContainer;
    std::function<void()> _doneCallback;

    void Init(const std::string& title, const std::string& info, UIWindowInfoPopup_Type type, int theme,
              std::function<void()> doneCallback);
    void SetUpgradeCost(int cashReq, const std::string& resourceType);
    void Back() override;  // the button too
    void Cancel();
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
