#pragma once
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
