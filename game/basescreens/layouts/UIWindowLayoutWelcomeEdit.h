#pragma once
#include "game/ui/windows/UIWindow.h"

// Greets the player on the first visit to the layout editor.
class UIWindowLayoutWelcomeEdit : public UIWindow {
public:
    UIWindowLayoutWelcomeEdit() {
        viewAssetPath = "ui/basescreens/UILayoutWelcomeEdit";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    void Init(std::function<void()> cbClose);
};

class UILayoutWelcomeEdit : public UIView {
public:
    Ref<SceneObject> _goContent;
    std::function<void()> callbackClose;

    void Init(std::function<void()> cbClose);
    void Close();
    void Back() override { Close(); }
};
