#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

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

class UIWindowUserName : public UIWindow {
public:
    std::string _requestedName;

    UIWindowUserName() { viewAssetPath = "ui/account/UIUsernameView"; }
    void Open() override;
    void RequestChangeName(const std::string& username);
};
