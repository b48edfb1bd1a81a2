#include "game/account/UIWindowFeedbackReview.h"

FIELDS(UIWindowFeedbackReview, BASE(UIWindow))
void UIWindowFeedbackReview::Open() {
    UIWindow::Open();
    UNBUILT;
}

FIELDS(UIFeedbackReviewView, BASE(UIView), inputField, charCount)
OPERATIONS(UIFeedbackReviewView, UpdateCharLimit, OnSendMessage, OnLaterPressed)
void UIFeedbackReviewView::UpdateCharLimit() { UNBUILT; }
void UIFeedbackReviewView::OnSendMessage() { UNBUILT; }
void UIFeedbackReviewView::OnLaterPressed() { UNBUILT; }
void UIFeedbackReviewView::OnSendMessageResultData(HandledNetworkResponse& response) { UNBUILT; }
