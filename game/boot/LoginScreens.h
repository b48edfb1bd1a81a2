#pragma once
#include "game/Game.h"

class UIButton;
enum class LoginType;
struct HandledNetworkResponse;
namespace engine {
struct SignInUser;
}

// The login options of the first scene: as a guest, or with an account elsewhere.
class UILoadingLogin : public Component {
public:
    Ref<SceneObject> buttons;
    Ref<SceneObject> appleButton;
    Ref<SceneObject> googleButton;

    void PlayAsGuest();
    void LinkGoogle();
    void LinkApple();
    void LinkFacebook() {}
    void OpenReportBug();
    void OpenLanguages();

    void OnFirstFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnLinked(bool linked);
    Routine Link(int provider);
};

// Signs the player in, and shows itself only when the server asks for an invite code.
class UIInviteCodeInput : public Component {
public:
    Ref<UIButton> acceptButton;
    Ref<SceneObject> invalidIndicator;
    Ref<TextInput> input;
    LoginType _loginType{};
    std::function<void()> _onAccept;
    Shared<engine::SignInUser> _web3UserInfo;

    void Open(std::function<void()> onAccept, LoginType loginType, const Shared<engine::SignInUser>& web3UserInfo = {});
    void CheckInput(const std::string& value);
    void Accept();
    void OnCloseClick();
    void Close();

private:
    void SignIn(LoginType loginType, bool waitForNetwork, void (UIInviteCodeInput::*next)(HandledNetworkResponse&));
    void OnOpened(HandledNetworkResponse& answer);
    void OnAccepted(HandledNetworkResponse& answer);
    void OnLinkedClick();
    void OnGuestFound(HandledNetworkResponse& answer);
    void OnLinked(HandledNetworkResponse& answer);
    void ShowFailure(const std::string& code);
    void Finish();
};

// The two-button dialog of the first scene.
class UILoadingDisconnected : public Component {
public:
    Ref<Label> _title;
    Ref<Label> _info;
    Ref<SceneObject> _icon;
    Ref<Label> _closeButtonText;
    Ref<SceneObject> _acceptButton;
    std::function<void()> _closeAction;
    std::function<void()> _confirmAction;

    void Show(const std::string& title, const std::string& info, const std::string& closeText,
              std::function<void()> closeAction = {}, const std::string& confirmText = "",
              std::function<void()> confirmAction = {}, bool isShowIcon = false);
    bool IsQuestion() const { return _confirmAction != nullptr; }
    void OnCloseClicked();
    void OnAcceptClicked();
};

// The spinner of the whole game. One Hide ends any number of Shows.
class UILoadingIndicator : public Component {
public:
    static Ref<UILoadingIndicator> Instance;

    Ref<SceneObject> content;
    Ref<SceneObject> background;
    Ref<UIRect> logo;
    Ref<UIRect> innerLine;
    Ref<UIRect> outerLine;
    Ref<UIRect> gradient;

    static void Show();
    static void Hide();

    void OnCreated() override;

private:
    void Turn(bool shown);
};
