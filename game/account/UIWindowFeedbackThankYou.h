#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowFeedbackThankYou : public UIWindow {
public:
    UIWindowFeedbackThankYou() { viewAssetPath = "ui/account/UIFeedbackThanksView"; }
};

class UIFeedbackThanksView : public UIView {
public:
    Ref<Label> buttonText;
    Ref<SceneObject> AndroidTip;
    Ref<Label> description;

    void Rate();
    void OnOpen() override;
};
