/*
 * Declares the view that asks for a name and a promotion code, and its window, which can report a
 * taken code through codeTaken.
 */
#pragma once
#include "game/account/UIWindowUserName.h"

// The same with a promotion code, for new players.
class UIUsername2View : public UIView {
public:
    Ref<TextInput> nameInput, codeInput;
    Ref<Label> titleTextUsername, textPromoCode;
    Ref<UIGameButton> ButtonObj, ButtonPromotion;

    void OnOpen() override;
    void OnAccept();
    void FocusCode();
    void SendCode();

private:
    // codeIsAsked lasts from sending a code to its answer; nameWaits holds an accept pressed
    // meanwhile.
    bool codeIsAsked = false, nameWaits = false;

    bool IsCodeAlone() const;
    void Check();
    void ShowTaken(const std::string& code);
};

class UIWindowUserName_2 : public UIWindowUserName {
public:
    std::function<void()> codeTaken;

    UIWindowUserName_2() { viewAssetPath = "ui/account/UIUsername2View"; }
};
