#pragma once
#include "game/ui/windows/InfoWindows.h"

class RequirementsContainer;
class UIButton;

// The content of the information popup: a title, a text, a picture for some kinds, and one button.
class UIInfoView : public UIView {
public:
    Ref<Label> _title, _info;
    Ref<UIButton> _button, _upgradeButton;
    Ref<SceneObject> _networkGraphic, _shieldGraphic, _anotherDeviceLoggedGraphic, _storageOverloadGraphic;
    Ref<RequirementsContainer> requirementContainer;
    std::function<void()> _doneCallback;

    void Init(const std::string& title, const std::string& info, UIWindowInfoPopup_Type type, int theme,
              std::function<void()> doneCallback);
    void SetUpgradeCost(int cashReq, const std::string& resourceType);
    void Back() override;  // the button too
};

// The content of an explanation over the whole screen. All texts are keys.
class UIInfoFullscreenView : public UIView {
public:
    Ref<Label> title, description, description2;
    Ref<Image> background;
    engine::AnyAssetHandle _backgroundLoadOp;

    void Init(const std::string& title, const std::string& description, const std::string& description2,
              const std::string& imageId);
    void OnClose() override;
};
