/*
 * Asks for one line of text and passes it to a callback. Send and Close both end in Answer, which
 * reports once and then closes the window.
 */
#include "game/hud/UIWindowTextInput.h"

#include "game/ui/localization/LocalizationManager.h"

FIELDS(UIWindowTextInput, BASE(UIWindow))

UIWindowTextInput::UIWindowTextInput() {
    viewAssetPath = "ui/hud/UITextInputView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

void UIWindowTextInput::Open(const std::string& defaultText, const std::string& headerText,
                             const std::string& buttonText,
                             std::function<void(bool, const std::string&)> responseCallback) {
    // The last question ends here, also when this one is asked within its answer.
    if (isOpen()) {
        ignoreNextCloseEvent = true;
        Close();
    }
    Open();
    // Stored only now, because the Close above answers the earlier question with false and would
    // otherwise use up the new callback.
    callback = std::move(responseCallback);
    if (auto shown = ViewInstance<UITextInputView>()) shown->Init(defaultText, headerText, buttonText);
}

// The callback is taken out first, so an answer that opens the next question can store its own.
// That opening replaces the view, view no longer equals asked, and the new question stays open.
void UIWindowTextInput::Answer(bool sent, const std::string& text) {
    Ref<UIView> asked = view;
    if (auto answer = std::exchange(callback, {})) answer(sent, text);
    if (view == asked) UIWindow::Close();  // The answer may have asked the next question.
}

void UIWindowTextInput::Send(const std::string& message) { Answer(true, message); }
// Goes through Answer, so closing without a text still reports false; after Send the callback is
// already empty.
void UIWindowTextInput::Close() { Answer(false, ""); }

FIELDS(UITextInputView, BASE(UIView), _headerText, _buttonText, _input)
OPERATIONS(UITextInputView, Send)

void UITextInputView::OnOpen() { UIView::OnOpen(); }
void UITextInputView::OnClose() { UIView::OnClose(); }

void UITextInputView::Init(const std::string& inputPlaceholder, const std::string& headerText,
                           const std::string& buttonText) {
    _headerText->SetText(Words(headerText));
    _buttonText->SetText(Words(buttonText));
    bool isKey = LocalizationManager::HasLocalizedValue(inputPlaceholder);  // else a text that is already written
    _input->SetText(isKey ? Words(inputPlaceholder) : inputPlaceholder);
}

void UITextInputView::Send() { controller->As<UIWindowTextInput>()->Send(_input->Text()); }
