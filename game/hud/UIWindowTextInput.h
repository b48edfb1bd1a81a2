#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Asks for one line of text. Every opening is answered once: with the text, or with false when it was closed.
class UIWindowTextInput : public UIWindow {
public:
    std::function<void(bool sent, const std::string& text)> callback;

    UIWindowTextInput();
    using UIWindow::Open;
    // All texts are keys; the default one may be empty.
    void Open(const std::string& defaultText, const std::string& headerText, const std::string& buttonText,
              std::function<void(bool, const std::string&)> responseCallback);
    void Send(const std::string& message);
    void Close() override;

private:
    void Answer(bool sent, const std::string& text);
};

// The content of the window that asks for one line of text.
class UITextInputView : public UIView {
public:
    Ref<Label> _headerText, _buttonText;
    Ref<TextInput> _input;

    void OnOpen() override;
    void OnClose() override;
    void Init(const std::string& inputPlaceholder, const std::string& headerText, const std::string& buttonText);
    void Send();
};
