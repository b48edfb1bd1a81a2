#pragma once
#include "game/ui/windows/UIWindow.h"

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

// An explanation over the whole screen. Its view is `UIInfoFullscreenView`.
class UIWindowInfoFullscreen : public UIWindow {
public:
    UIWindowInfoFullscreen();
    using UIWindow::Open;
    void Open(const std::string& title, const std::string& description, const std::string& description2,
              const std::string& imageId);
};
