#include "game/account/UIWindowFeedbackReview.h"

#include "engine/files/Settings.h"
#include "game/boot/HelloServer.h"
#include "game/core/hub/SystemMessages.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(UIWindowFeedbackReview, BASE(UIWindow))
FIELDS(UIFeedbackReviewView, BASE(UIView), inputField, charCount)
OPERATIONS(UIFeedbackReviewView, UpdateCharLimit, OnSendMessage, OnLaterPressed)

static std::string Words(const std::string& key) { return LocalizationManager::GetLocalizedValue(key); }

void UIFeedbackReviewView::OnOpen() {
    UIView::OnOpen();
    UpdateCharLimit();
}
void UIFeedbackReviewView::UpdateCharLimit() {
    constexpr int Limit = 255;
    charCount->SetText(Format("{0}: {1}", Words("w_feedbackCharsRemains"), Limit - Length16(inputField->Text())));
}
void UIFeedbackReviewView::OnSendMessage() {
    constexpr std::string_view SetKey = "_SetKey ";
    std::string text = inputField->Text();
    if (HelloServer::IsTestDevice && text.starts_with(SetKey)) {
        std::string key = text.substr(SetKey.size());
        engine::Settings::SetText("test_device_key", key);
        return SystemMessages::AddMessage("Test key set: " + key);
    }
    if (Length16(text) <= 5) return SystemMessages::AddWarningMessage(Words("info_feedShort"));
    Network::HandledRequest()->SendFeedback(text + "[RATE_APP]",
                                            Bound(this, &UIFeedbackReviewView::OnSendMessageResultData));
}
void UIFeedbackReviewView::OnSendMessageResultData(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    inputField->SetText("");
    controller->Close();
    SystemMessages::AddMessage(Words("info_feedThanks"));
}
void UIFeedbackReviewView::OnLaterPressed() { controller->Close(); }
