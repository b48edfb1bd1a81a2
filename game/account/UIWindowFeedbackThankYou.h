/*
 * A window that thanks for feedback, and its view, whose button leads to the store.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowFeedbackThankYou : public UIWindow {
public:
    UIWindowFeedbackThankYou();
};

class UIFeedbackThanksView : public UIView {
public:
    Ref<Label> buttonText;
    Ref<SceneObject> AndroidTip;
    Ref<Label> description;

    void Rate();
    void OnOpen() override;
};
