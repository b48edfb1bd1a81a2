/*
 * Thanks the player for the feedback and offers to rate the game in the store. OnOpen fills in the
 * texts, and Rate leads to the store page.
 */
#include "game/account/UIWindowFeedbackThankYou.h"

#include "game/boot/HelloServer.h"
#include "game/core/util/GameUtility.h"
#include "game/ui/localization/Words.h"

FIELDS(UIFeedbackThanksView, BASE(UIView), buttonText, AndroidTip, description)
FIELDS(UIWindowFeedbackThankYou, BASE(UIWindow))
OPERATIONS(UIFeedbackThanksView, Rate)

UIWindowFeedbackThankYou::UIWindowFeedbackThankYou() {
    viewAssetPath = "ui/account/UIFeedbackThanksView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

void UIFeedbackThanksView::OnOpen() {
    UIView::OnOpen();
    // The same translated store name goes into both the tip and the description.
    std::string store = Words("google_play_store");
    buttonText->SetText(Words("feedback_rate_on", Words("google_play")));
    AndroidTip->SetActive(true);
    GameUtility::SafeText(AndroidTip->GetBelow<Label>(true), Words("feedback_redirected_to", store));
    description->SetText(Words("feedback_ty_template", Words("game_name"), store));
}
void UIFeedbackThanksView::Rate() {
    // Closed first, so the player doesn't find this window again on coming back from the store.
    controller->Close();
    HelloServer::OpenStoreURL();
}
