#include "game/account/UIWindowFeedbackThankYou.h"

FIELDS(UIFeedbackThanksView, BASE(UIView), buttonText, AndroidTip, description)
OPERATIONS(UIFeedbackThanksView, Rate)
void UIFeedbackThanksView::Rate() { UNBUILT; }
void UIFeedbackThanksView::OnOpen() { UNBUILT; }
