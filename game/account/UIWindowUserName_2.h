#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

// The same with a promotion code, for new players.
class UIUsername2View : public UIView {
public:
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

class UIWindowUserName_2 : public UIWindow {
public:
    std::string _requestedName;

    UIWindowUserName_2() { viewAssetPath = "ui/account/UIUsername2View"; }
    void Open() override;
    void RequestChangeName(const std::string& username);
    void PrefillUsername();
};
