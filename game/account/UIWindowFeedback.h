#pragma once
#include "game/account/Attachment.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

// What the player writes to the makers, perhaps with a picture. It goes to the web server, not over the game's
// connection.
class UIWindowFeedback : public UIWindow {
public:
    UIWindowFeedback();
    void Send(const std::string& message, const Attachment& picture);

private:
    Routine Upload(Ref<UIView> form, std::string message, std::string jpeg);
};

class UIFeedbackView : public UIView {
public:
    Ref<Label> charCount;
    Ref<TextInput> inputField;
    Ref<AttachmentField> picture;
    Ref<UIGameButton> sendButton;

    void OnOpen() override;
    void UpdateCharLimit() { ShowRoom(*charCount, *inputField); }
    void OnSendMessage();

    // For all forms that take such a message.
    static void ShowRoom(Label& count, const TextInput& input);
    static bool MaySend(const std::string& text);  // or says why not
};
