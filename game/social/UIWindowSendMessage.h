/*
 * Declares the window for writing a message and the view that holds the input. The window's Open()
 * with a recipient passes everything on to the view's Init(), and the view keeps it until the
 * button is pressed.
 */
#pragma once
#include "game/net/Packets.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

enum class UIWindowSendMessage_MessageType { Private = 0, Family = 1 };

// Writes a message to a player, or to the whole family.
class UIWindowSendMessage : public UIWindow {
public:
    using MessageType = UIWindowSendMessage_MessageType;

    UIWindowSendMessage() {
        viewAssetPath = "ui/social/UISendMessageView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    using UIWindow::Open;
    // An overload, not an override. On its own it would hide the inherited Open(), which the using
    // line keeps callable.
    void Open(const std::string& userId, const std::string& userName, UIWindowSendMessage_MessageType type);
};

class UISendMessageView : public UIView {
public:
    Ref<Label> title;
    std::string userId, userName;
    Ref<UIGameButton> sendButton;
    Ref<TextInput> inputField;
    UIWindowSendMessage_MessageType type = UIWindowSendMessage_MessageType::Private;

    void Init(const std::string& id, const std::string& name, UIWindowSendMessage_MessageType messageType);
    void ValidateInput(const std::string& text);
    void OnButtonSendMessage();

private:
    ResponseCallback OnSent(const std::string& notice);
};
