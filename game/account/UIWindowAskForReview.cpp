/*
 * Asks the player once for a star rating and leads on by the answer. The window counts the starts
 * of the game in the settings and opens itself at the chosen one. The view lets its stars twinkle
 * until one is tapped, then shows the rating for a moment and goes to the thanks or to the written
 * feedback.
 */
#include "game/account/UIWindowAskForReview.h"

#include "game/account/UIWindowFeedbackReview.h"
#include "game/account/UIWindowFeedbackThankYou.h"
#include "game/boot/HelloServer.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/render/ui/VoduveRenderer.h"
#include "game/ui/localization/Words.h"

FIELDS(UIWindowAskForReview, BASE(UIWindow))
FIELDS(UIReviewRequestView, BASE(UIView), _textTitle, Stars, appearanceLenght, appearanceDelay, afterDelay)
OPERATIONS(UIReviewRequestView, OnAppRated, OnButtonReview, OnButtonFeedback)

UIWindowAskForReview::UIWindowAskForReview() {
    viewAssetPath = "ui/account/UIReviewRequestView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
bool UIWindowAskForReview::OnWorldReady() {
    // The world can become ready several times in one run, but only the first time counts as a
    // start.
    if (std::exchange(_isCounted, true)) return false;
    auto& settings = *SystemController::Settings;
    settings.reviewPopupSessionCount++;
    settings.Save();
    // Compared for equality: a count of 4 becomes 5 and asks, a count of 5 becomes 6 and passes
    // by.
    if (settings.reviewPopupSessionCount != askedInSession) return false;
    Open();
    return true;
}
void UIWindowAskForReview::GoogleReviewFlow() { GoTo(GameUI::GetWindow<UIWindowFeedbackThankYou>()); }

void UIReviewRequestView::OnOpen() {
    UIView::OnOpen();
    if (VoduveRenderer::Instance) VoduveRenderer::Instance->PlayCharacter(0);
    _textTitle->SetText(Words("rate_desc2", Words("game_name")));
    twinkling_ = StartRoutine(Twinkle());
}
Ptr<CanvasGroup> UIReviewRequestView::Light(int star) const {
    return Stars[star]->FindChild("light")->Get<CanvasGroup>();
}
Routine UIReviewRequestView::Twinkle() {
    for (int i = 0; i < Stars.Count(); i++) Light(i)->SetAlpha(0);
    co_await Seconds(appearanceLenght);
    while (true) {
        for (int i = 0; i < Stars.Count(); i++) {
            Tweens::Alpha(Light(i), 1, appearanceLenght).ThereAndBack();
            // With the default times the next star starts after 0.4 seconds, while the one before
            // is still in its 0.75 second fade.
            co_await Seconds(appearanceDelay);
        }
        co_await Seconds(afterDelay);
    }
}
void UIReviewRequestView::OnAppRated(int stars) {
    // The first tap takes the flag down, so further taps cannot start a second delayed change of
    // window.
    if (!std::exchange(canPressAnswer, false)) return;
    // Stopped before the tweens are cancelled, otherwise the routine could start new ones over the
    // final picture.
    twinkling_.Stop();
    for (int i = 0; i < Stars.Count(); i++) {
        Tweens::Cancel(Light(i)->Object());
        // A rating of 3 lights the stars 0, 1 and 2.
        Light(i)->SetAlpha(i < stars ? 1 : 0);
    }
    Tweens::After(0.25f, this, [this, stars] {
        // Ratings of 4 and more go to the thanks, 3 and fewer to the feedback.
        stars > 3 ? controller->As<UIWindowAskForReview>()->GoogleReviewFlow() : OnButtonFeedback();
    });
}
void UIReviewRequestView::OnButtonReview() {
    controller->Close();
    HelloServer::OpenStoreURL();
}
void UIReviewRequestView::OnButtonFeedback() { controller->GoTo(GameUI::GetWindow<UIWindowFeedbackReview>()); }
