/*
 * Sends a typed message, with a picture if there is one, to the login server as a web form.
 * OnSendMessage checks the text, locks the button and hands text and attachment to the window,
 * whose Upload routine waits for the answer. Success closes the form, failure unlocks the button.
 * ShowRoom and MaySend are static and take what they need as arguments, so other forms can apply
 * the same rules.
 */
#include "game/account/UIWindowFeedback.h"

#include "engine/files/Settings.h"
#include "engine/net/Web.h"
#include "game/boot/HelloServer.h"
#include "game/core/hub/SystemMessages.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowFeedback, BASE(UIWindow))
FIELDS(UIFeedbackView, BASE(UIView), charCount, inputField, picture, sendButton)
OPERATIONS(UIFeedbackView, UpdateCharLimit, OnSendMessage)

// ---- Writing -------------------------------------------------------------------------------------------------------

void UIFeedbackView::OnOpen() {
    UIView::OnOpen();
    UpdateCharLimit();
}
void UIFeedbackView::ShowRoom(Label& count, const TextInput& input) {
    constexpr int Limit = 255;
    // An empty field shows 255, one with ten characters 245. This only displays the number; it
    // doesn't cut the text.
    count.SetText(Named(Words("w_feedbackCharsRemains"), ToText(Limit - Length16(input.Text()))));
}
bool UIFeedbackView::MaySend(const std::string& text) {
    constexpr std::string_view SetKey = "_SetKey ";
    // On a test device such a text is a command: what follows the prefix is stored as a setting,
    // and false keeps it from being sent as feedback.
    if (HelloServer::IsTestDevice && text.starts_with(SetKey)) {
        std::string key = text.substr(SetKey.size());
        engine::Settings::SetText("test_device_key", key);
        SystemMessages::AddMessage("Test key set: " + key);
        return false;
    }
    // Six is the shortest length that passes: "hello" is refused, "hello!" is sent.
    bool isLongEnough = Length16(text) > 5;
    if (!isLongEnough) SystemMessages::AddWarningMessage(Words("info_feedShort"));
    return isLongEnough;
}
void UIFeedbackView::OnSendMessage() {
    std::string text = inputField->Text();
    if (!MaySend(text)) return;
    sendButton->SetIsInteractable(false);
    controller->As<UIWindowFeedback>()->Send(text, picture->attachment);
}

// ---- Sending -------------------------------------------------------------------------------------------------------

UIWindowFeedback::UIWindowFeedback() {
    viewAssetPath = "ui/account/UIFeedbackView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
void UIWindowFeedback::Send(const std::string& message, const Attachment& picture) {
    StartRoutine(Upload(view, message, picture.Jpeg()));
}
// Text and picture are taken by value because the routine goes on after Send has returned, when
// references to its arguments could dangle.
Routine UIWindowFeedback::Upload(Ref<UIView> form, std::string message, std::string jpeg) {
    // Writing the text as JSON escapes quotes and line breaks; substr then drops the outer quotes.
    // So say "hi" is sent as say \"hi\".
    std::string quoted = Json(message).Write();
    List<engine::WebPart> parts{{"message", quoted.substr(1, quoted.size() - 2)}};
    if (!jpeg.empty()) parts.Add({"file", jpeg, "picture.jpg", "image/jpeg"});
    auto request = engine::WebRequest::PostParts(HelloServer::LoginServer() + "/user/feedback", parts);
    request->SetHeader("Authorization", "Bearer " + HelloServer::Token());
    request->timeout = 60;
    co_await request->Send();

    Json answer = Json::TryParse(request->Data());
    if (request->Succeeded() && answer["success"].Bool()) {
        // The player may have closed the window during the upload and opened it again with another
        // view. That newer form must stay open.
        if (form && form == view) Close();
        SystemMessages::AddMessage(Words("info_feedThanks"));
        co_return;
    }
    // The words stay where they are, for another try.
    std::string reason = answer["message"].Text();
    // The server's reason is a key to translate. Without one, as when no readable answer came, the
    // request's own error is shown.
    SystemMessages::AddWarningMessage(reason.empty() ? request->Error() : Words(reason));
    if (form) form->As<UIFeedbackView>()->sendButton->SetIsInteractable(true);
}
