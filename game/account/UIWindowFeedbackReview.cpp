/*
 * Takes the player's opinion of the game and sends it over the game's connection, unlike the
 * ordinary feedback form, which uploads to the web server. The counter and the length check are
 * borrowed from UIFeedbackView, so both forms follow the same rules. The answer comes back to
 * OnSendMessageResultData, which closes the window on success.
 */
#include "game/account/UIWindowFeedbackReview.h"

#include "game/account/UIWindowFeedback.h"
#include "game/core/hub/SystemMessages.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"

FIELDS(UIWindowFeedbackReview, BASE(UIWindow))
FIELDS(UIFeedbackReviewView, BASE(UIView), inputField, charCount)
OPERATIONS(UIFeedbackReviewView, UpdateCharLimit, OnSendMessage, OnLaterPressed)

UIWindowFeedbackReview::UIWindowFeedbackReview() {
    viewAssetPath = "ui/account/UIFeedbackReviewView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

void UIFeedbackReviewView::OnOpen() {
    UIView::OnOpen();
    UpdateCharLimit();
}
void UIFeedbackReviewView::UpdateCharLimit() { UIFeedbackView::ShowRoom(*charCount, *inputField); }
void UIFeedbackReviewView::OnSendMessage() {
    std::string text = inputField->Text();
    if (!UIFeedbackView::MaySend(text)) return;
    // The tag is added after the check, so it can't help a text that is too short to pass.
    Network::HandledRequest()->SendFeedback(text + "[RATE_APP]",
                                            Bound(this, &UIFeedbackReviewView::OnSendMessageResultData));
}
void UIFeedbackReviewView::OnSendMessageResultData(HandledNetworkResponse& response) {
    // On failure the window and the text stay, so the player can press again without retyping.
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    inputField->SetText("");
    controller->Close();
    SystemMessages::AddMessage(Words("info_feedThanks"));
}
void UIFeedbackReviewView::OnLaterPressed() { controller->Close(); }
