/*
 * Declares the views and windows for choosing a name, linking a login, deleting the account and
 * showing subscriptions. A view holds references to its widgets, while the requests with a name or
 * a callback belong to the windows. The members are public and keep their spelling because the
 * registration lists them by name.
 */
#pragma once
#include "game/net/Packets.h"
#include "game/ui/windows/UIWindow.h"

// Declaring these is enough, as the classes below only hold references to them.
class SocialSubscriptionItem;
class UIButton;
class UIGameButton;
struct HomeDataJson_SubEventData;

// Choosing a user name.
class UIUsernameView : public UIView {
public:
    static constexpr int Minimum = 4, Maximum = 16;
    static constexpr int FREE_CHANGE = 2;

    Ref<SceneObject> notToUseButton;
    Ref<TextInput> nameInput;
    Ref<Label> realInputField, titleTextUsername, titleTextUsername2, noteText, priceText;
    Ref<SceneObject> priceParent;
    Ref<UIGameButton> ButtonObj;
    Ref<SceneObject> ExitBtn;
    Ref<Label> errorText, availableText, firstNameFreeNoteText, changeNameLater;
    bool nothingEntered = false;

    void OnOpen() override;
    void OnAccept();
    void OnStartEdit();
    void OnEndEdit();
};

// The same with a promotion code, for new players.
class UIUsername2View : public UIView {
public:
    // The same bounds as in UIUsernameView but kept apart, so a change to one pair has to be made
    // in the other if both screens shall agree.
    static constexpr int Minimum = 4, Maximum = 16;

    Ref<TextInput> nameInput;
    Ref<Label> realInputField, titleTextUsername;
    Ref<UIGameButton> ButtonObj, ButtonPromotion;
    Ref<TextInput> codeInput;
    Ref<Label> realInputFieldCode, textPromoCode;
    bool nothingEntered = false, nothingEnteredCode = false;

    void OnOpen() override;
    void OnAccept();
    void OnStartEdit();
    void OnEndEdit();
    void FocusCode();
};

class UIWindowUserName : public UIWindow {
public:
    std::string _requestedName;

    void Open() override;
    void RequestChangeName(const std::string& username);
};

class UIWindowUserName_2 : public UIWindow {
public:
    std::string _requestedName;

    void Open() override;
    void RequestChangeName(const std::string& username);
    void PrefillUsername();
};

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
    // Registered as an operation, so content can call it by name as well as code.
    void Initialize(bool isRequired);
};

class UIDeleteAccountView : public UIView {
public:
    Ref<TextInput> usernameInput;
    Ref<UIButton> removeButton;
    Ref<SceneObject> deleteAccountContainer, finishedDeleteContainer;
    bool _isFinishedDeleted = false;

    void OnOpen() override;
    void OnDelete();
};

class UIWindowDeleteAccount : public UIWindow {
public:
    // Not among the registered operations, so it is reached from code only.
    void Delete(const std::string& username, ResponseCallback callback);
};

class UISocialSubscriptionsView : public UIView {
public:
    // Shared by all views of this class and independent of their lifetime. It starts out empty,
    // and it isn't a registered field, so content can't fill it.
    static Shared<HomeDataJson_SubEventData> Data;  // what the home data says of subscriptions

    Ref<Label> title, descr;
    Ref<SceneObject> itemPrefab, itemParent;
    List<Ref<SocialSubscriptionItem>> items;

    void OnOpen() override;
};
