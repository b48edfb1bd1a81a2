#include "game/hud/UIAlertChatView.h"

FIELDS(UIAlertChatView, _headerText, _descriptionText, _positiveText, _negativeText, _buttonYellow, _buttonCancel)
OPERATIONS(UIAlertChatView, OnClick, OnCancel)
void UIAlertChatView::Open(const std::string& positiveText, const std::string& negativeText,
                           const std::string& headerText, const std::string& descriptionText,
                           std::function<void(bool)> responseCallback) {
    UNBUILT;
}
void UIAlertChatView::OnClick() { UNBUILT; }
void UIAlertChatView::OnCancel() { UNBUILT; }
