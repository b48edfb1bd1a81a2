#include "game/account/UIWindowFeedbackThankYou.h"

FIELDS(UIFeedbackThanksView, BASE(UIView), buttonText, AndroidTip, description)
FIELDS(UIWindowFeedbackThankYou, BASE(UIWindow))
OPERATIONS(UIFeedbackThanksView, Rate)
void UIFeedbackThanksView::Rate() { UNBUILT; }
void UIFeedbackThanksView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
