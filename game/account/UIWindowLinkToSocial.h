#pragma once
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;
enum class UserDataSyncCtrl_SignInProviderType;

class UILinkToSocialView : public UIView {
public:
    Ref<Label> titleText, subTitleText1, subTitleText2, subTitleText3, instructionText;
    Ref<SceneObject> signInWithGoogleButton, signInWithFacebookButton, signInWithAppleButton;

    void Initialize(bool isRequired);
    void OnGoogle();
    void OnFacebook();
    void OnApple();
};

// Links the account to a login elsewhere, so that it outlives the device.
class UIWindowLinkToSocial : public UIWindow {
public:
    UIWindowLinkToSocial();
    void Initialize(bool isRequired);  // required: the player wanted something that needs a linked account
    // Families and the market want a linked account. Where nobody can sign in, nobody is sent to do so.
    static bool MustLink();
    static bool AsksFirst();  // opens it for whoever must
    // Signs in there, links the account and says what became of it. The window may be closed.
    void Link(UserDataSyncCtrl_SignInProviderType type, std::function<void()> linked = {});

private:
    Routine SignInAndLink(UserDataSyncCtrl_SignInProviderType type, std::function<void()> linked = {});
    static bool Explain(HandledNetworkResponse& answer);
};
