/*
 * Lists the fields and operations of the windows for feedback, ratings and the notification
 * permission and of the easter egg, and defines the one shared Instance of the feedback window.
 * The method bodies consist of the UNBUILT marker alone, so what has to be kept in step with the
 * header here is the lists of names.
 */
#include "game/account/Prompts.h"

// The names stand in the order of the header's values: Gifts is 0 and BTEST is 5.
ENUM(AskForNotifDisplayType, Gifts, Building, Units, Recruitment, LoginReward, BTEST)
ENUM(EasterEggType, CitizenBriefcase)
FIELDS(UIWindowFeedback, BASE(UIWindow), charCount, inputField, attachmentPreview, removeAttachmentButton,
       feedbackTexture, hasFeedbackFile, fileBytes)
OPERATIONS(UIWindowFeedback, UpdateCharLimit, OnAddAttachment, ClearAttachmentPreview, OnSendMessage)
FIELDS(Feedback, success)
FIELDS(UIWindowFeedbackReview, BASE(UIWindow))
FIELDS(UIWindowAskForReview, BASE(UIWindow))
FIELDS(UIReviewRequestView, BASE(UIView), rendererObject, _textTitle, _textCoreLevel, _rewardParent, _rewardItemPrefab,
       Stars, shouldAnimate, canPressAnswer, appearanceLenght, appearanceDelay, afterDelay)
OPERATIONS(UIReviewRequestView, OnAppRated, OnButtonReview, OnButtonFeedback)
FIELDS(UIWindowAskForNotificationPermission, BASE(UIWindow), isShownInThisSession, type)
OPERATIONS(UIWindowAskForNotificationPermission, ShowWindow)
FIELDS(EasterEgg, BASE(Component), _type)

Ref<UIWindowFeedback> UIWindowFeedback::Instance;

void UIWindowFeedback::Open() { UNBUILT; }
void UIWindowFeedback::Close() { UNBUILT; }
void UIWindowFeedback::UpdateCharLimit() { UNBUILT; }
void UIWindowFeedback::OnAddAttachment() { UNBUILT; }
void UIWindowFeedback::ClearAttachmentPreview() { UNBUILT; }
void UIWindowFeedback::OnSendMessage() { UNBUILT; }
void UIWindowFeedback::OnCreated() { UNBUILT; }
void UIWindowFeedbackReview::Open() { UNBUILT; }
void UIWindowAskForReview::Open() { UNBUILT; }
void UIReviewRequestView::OnOpen() { UNBUILT; }
void UIReviewRequestView::OnClose() { UNBUILT; }
void UIReviewRequestView::OnAppRated(int stars) { UNBUILT; }
void UIReviewRequestView::OnButtonReview() { UNBUILT; }
void UIReviewRequestView::OnButtonFeedback() { UNBUILT; }
void UIWindowAskForNotificationPermission::Open() { UNBUILT; }
void UIWindowAskForNotificationPermission::ShowWindow() { UNBUILT; }
bool UIWindowAskForNotificationPermission::ShouldShow(bool didCollectJob) { return UNBUILT; }
bool UIWindowAskForNotificationPermission::OnWorldReady(bool isTriggeredByJob) { return UNBUILT; }
void EasterEgg::OnPointerClick(PointerEvent& event) { UNBUILT; }
