#pragma once
#include "game/ui/windows/UIWindow.h"

class UILinkToSocialView : public UIView {
public:
    Ref<Label> titleText, subTitleText1, subTitleText2, subTitleText3, instructionText;
    Ref<SceneObject> signInWithGoogleButton, signInWithFacebookButton, signInWithAppleButton;

    void OnGoogle();
    void OnFacebook();
    void OnApple();
};

class UIWindowLinkToSocial : public UIWindow {
public:
    UIWindowLinkToSocial() { viewAssetPath = "ui/account/UILinkToSocialView"; }
    void Initialize(bool isRequired);
};
