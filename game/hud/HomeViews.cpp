/*
 * Names the members of a set of home screen views and carries the short steps that end or label
 * them. For the banners and the dialogue, Back is the way out: it hands control to the callback
 * stored in the view, and the code that supplied the callback decides what follows. The creator
 * code's expiry is judged against the game's own clock, not the clock of the device. The
 * laboratory window takes its title from outside through SetTitle.
 */
#include "game/hud/HomeViews.h"

#include "game/account/Prompts.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/player/HomeDataJson.h"
#include "game/net/Packets.h"
#include "game/shop/ValueBundles.h"
#include "game/ui/widgets/UIGameButton.h"

// Each list names the members of one class, and BASE names its parent. The callbacks are left out
// of these lists, so they are set from code. A member that is renamed in the header has to be
// renamed here as well.
FIELDS(CreatorCode, code, startTime, expiredTime)
FIELDS(UICreatorCodeView, BASE(UIView), _objEnterCodeHolder, _inputCode, errObject, _txtErr, _btnEnterCode,
       _objAppliedCodeHolder, _txtFinishAppliedCode, _txtNoteAppliedCode, _isAppliedCode, _isExpiredCode, _strCode)
OPERATIONS(UICreatorCodeView, OnBtnEnterClicked)
FIELDS(SocialSubscriptionItem, BASE(Component), title, description, gemAmountText, icon, ClaimButton,
       SubscribedContainer, rewardsParent, gemIcon, _item, closedForReward, closingTimestamp, isBlocked)
OPERATIONS(SocialSubscriptionItem, OnClaim, FakeFocus)
FIELDS(UIBannersView, BASE(UIView), _imageBanner, _banners, _totalBannersToShow, _counterBannerShowed)
OPERATIONS(UIBannersView, OnBtnTapToContinueClicked)
FIELDS(UIBuyGemsView, BASE(UIView))
OPERATIONS(UIBuyGemsView, OnButtonOk)
FIELDS(UIAlertChatView, BASE(Component), _headerText, _descriptionText, _positiveText, _negativeText, _buttonYellow,
       _buttonCancel)
OPERATIONS(UIAlertChatView, OnClick, OnCancel)
FIELDS(UIDialogueView, BASE(UIView), txtDescriptions, imageTalker, spritesTalker, maxLengthDescription, descriptions,
       listDescriptions, totalChatBoxToShow, counterChatBoxShowed, engineerArtID, spritesRandomTalker)
OPERATIONS(UIDialogueView, OnBtnTapToContinueClicked)
FIELDS(UINotificationPermissionView, BASE(UIView), headerText, descriptionText, positiveButtonText, negativeButtonText,
       rendererObject)
OPERATIONS(UINotificationPermissionView, OnButtonAccept, OnButtonDecline, OnButtonCancel)
FIELDS(UIPatchNotesView, BASE(UIView), textPatch)
FIELDS(UIViewBetaWelcome, BASE(UIView), background, character, button)
OPERATIONS(UIViewBetaWelcome, Continue)
FIELDS(UIWindowLaboratory, BASE(UIWindow), textTitle)
OPERATIONS(UIWindowLaboratory, SetTitle)

bool CreatorCode::IsExpiredCode() const { return expiredTime < TimeHelper::GameTimestamp(); }
void UICreatorCodeView::Init(std::function<void(bool, bool, const std::string&)> doneCallback) { UNBUILT; }
void UICreatorCodeView::OnBtnEnterClicked() { UNBUILT; }
void UICreatorCodeView::Back() { UNBUILT; }
void SocialSubscriptionItem::Init(const Shared<NetworkFiles_SocialSubsMetadataItem>& item) { UNBUILT; }
void SocialSubscriptionItem::OnClaim() { UNBUILT; }
void SocialSubscriptionItem::FakeFocus() { UNBUILT; }
void UIBannersView::Init(const List<Shared<BannerLoader>>& banners, std::function<void()> doneCallback) { UNBUILT; }
void UIBannersView::OnBtnTapToContinueClicked() { UNBUILT; }
// Overrides the parent's Back without calling it, so leaving the banners consists of nothing but
// the callback. The callback stays stored afterwards, so another Back runs it again.
void UIBannersView::Back() {
    // Calling an empty std::function throws std::bad_function_call, so a view without a callback
    // has to be tested for here.
    if (_doneCallback) _doneCallback();
}
void UIBuyGemsView::OnButtonOk() { UNBUILT; }
void UIAlertChatView::Open(const std::string& positiveText, const std::string& negativeText,
                           const std::string& headerText, const std::string& descriptionText,
                           std::function<void(bool)> responseCallback) {
    UNBUILT;
}
void UIAlertChatView::OnClick() { UNBUILT; }
void UIAlertChatView::OnCancel() { UNBUILT; }
void UIDialogueView::Init(const std::string& text, int artID, int type, std::function<void()> onDone) { UNBUILT; }
void UIDialogueView::OnBtnTapToContinueClicked() { UNBUILT; }
// Like the banners, the dialogue ends by telling its callback and does not pass the call on to
// UIView.
void UIDialogueView::Back() {
    // The callback is optional: with none stored, Back does nothing.
    if (doneCallback) doneCallback();
}
void UINotificationPermissionView::Initialize(AskForNotifDisplayType type) { UNBUILT; }
void UINotificationPermissionView::OnButtonAccept() { UNBUILT; }
void UINotificationPermissionView::OnButtonDecline() { UNBUILT; }
void UINotificationPermissionView::OnButtonCancel() { UNBUILT; }
void UINotificationPermissionView::OnOpen() { UNBUILT; }
void UIPatchNotesView::OnOpen() { UNBUILT; }
void UIViewBetaWelcome::Continue() { UNBUILT; }
void UIViewBetaWelcome::OnOpen() { UNBUILT; }
// The title goes straight to the label and is not kept in the window.
void UIWindowLaboratory::SetTitle(const std::string& title) {
    // Without a label the title is dropped, so a caller who sets it before the label exists has to
    // set it again.
    if (textTitle) textTitle->SetText(title);
}
