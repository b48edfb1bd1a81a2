/*
 * Shows a question with two answers and reports the chosen one to the callback given to Open. Both
 * buttons end in Answer, which hides the view first.
 */
#include "game/hud/UIAlertChatView.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIAlertChatView, _headerText, _descriptionText, _positiveText, _negativeText, _buttonYellow, _buttonCancel)
OPERATIONS(UIAlertChatView, OnClick, OnCancel)

void UIAlertChatView::Open(const std::string& positiveText, const std::string& negativeText,
                           const std::string& headerText, const std::string& descriptionText,
                           std::function<void(bool)> responseCallback) {
    _positiveText->SetText(positiveText);
    _negativeText->SetText(negativeText);
    _headerText->SetText(headerText);
    _descriptionText->SetText(descriptionText);
    _responseCallback = std::move(responseCallback);
    Object()->SetActive(true);
}
void UIAlertChatView::Answer(bool yes) {
    Object()->SetActive(false);
    // Emptied before the call, so a question is answered once at most and the callback may open
    // the next one.
    if (auto callback = std::exchange(_responseCallback, {})) callback(yes);
}
