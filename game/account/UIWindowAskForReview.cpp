#include "game/account/UIWindowAskForReview.h"

FIELDS(UIWindowAskForReview, BASE(UIWindow))
FIELDS(UIReviewRequestView, BASE(UIView), rendererObject, _textTitle, _textCoreLevel, _rewardParent, _rewardItemPrefab,
       Stars, shouldAnimate, canPressAnswer, appearanceLenght, appearanceDelay, afterDelay)
OPERATIONS(UIReviewRequestView, OnAppRated, OnButtonReview, OnButtonFeedback)
void UIWindowAskForReview::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIReviewRequestView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIReviewRequestView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIReviewRequestView::OnAppRated(int stars) { UNBUILT; }
void UIReviewRequestView::OnButtonReview() { UNBUILT; }
void UIReviewRequestView::OnButtonFeedback() { UNBUILT; }
