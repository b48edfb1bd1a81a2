/*
 * Shows a shield's details in one of two layouts, for the player's own running shield or for one
 * in the shop. Initialize stores the callbacks, opens the window and fills the view, which gets a
 * closure that leads back to the window. While enabled, the view listens to UIShield and updates
 * the remaining time until it reaches zero. Going back runs that closure, which closes the window
 * before it reports that the player is done.
 */
#include "game/hud/UIWindowShieldsPopup.h"

#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/hud/UIShield.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

ENUM(UIWindowShieldsPopup_Type, DetailsActive, DetailsShopItem)
FIELDS(UIWindowShieldsPopup, BASE(UIWindow))
FIELDS(UIShieldsView, BASE(UIView), _shieldICon, _titleShopItem, _titleShieldActive, _descShopItem,
       _descCooldownShopItem, _descCooldownShieldActive, _contentShieldDetailsShopItem, _contentShieldActive,
       _warningShieldNone, _warningShieldCooldown, _objPageExampleShieldActive, _objPageExampleShieldInActive,
       isNextPage)
OPERATIONS(UIShieldsView, OnBtnNextPageClicked, OnBtnPreviousPageClicked, OnBtnRemoveShieldClicked, OnShieldTimeChanged)

UIWindowShieldsPopup::UIWindowShieldsPopup() {
    viewAssetPath = "ui/hud/UIShieldsView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
// Opens the window itself, so callers don't call Open first. Without a view the texts are skipped,
// but both callbacks stay stored.
void UIWindowShieldsPopup::Initialize(const std::string& title, const std::string& desc, int64_t cooldownTime,
                                      const std::string& shieldID, std::function<void()> onDone,
                                      std::function<void()> closeCallback, UIWindowShieldsPopup_Type type) {
    doneCallback = std::move(onDone);
    callback = std::move(closeCallback);
    Open();
    // Closes first, so closeCallback runs before onDone, and onDone may open another window
    // without this one closing it afterwards.
    auto done = [this] {
        Close();
        if (doneCallback) doneCallback();
    };
    if (auto view = ViewInstance<UIShieldsView>()) view->Init(title, desc, cooldownTime, shieldID, type, done);
}
void UIWindowShieldsPopup::Close() {
    UIWindow::Close();
    // Emptied before the call: a second Close, even from within the callback, doesn't report
    // again.
    if (auto closed = std::exchange(callback, {})) closed();
}

void UIShieldsView::Init(const std::string& title, const std::string& desc, int64_t cooldownTime,
                         const std::string& shieldID, UIWindowShieldsPopup_Type type,
                         std::function<void()> doneCallback) {
    _doneCallback = std::move(doneCallback);
    bool isOwn = type == UIWindowShieldsPopup_Type::DetailsActive;
    // Cooldown times are in seconds. The text is built even for 0 and then cleared, which leaves
    // both labels empty.
    std::string time =
        Named(Beside(GameUtility::ToTitleCase(Words("cooldown")), GameUtility::ToTitleCase(Words("time"))),
              TimeUtility::SecondsToReadableTime(cooldownTime, 1, true, true, true));
    if (cooldownTime <= 0) time.clear();  // there is nothing to wait for
    GameUtility::SafeText(_descCooldownShopItem, time);
    GameUtility::SafeText(_descCooldownShieldActive, time);
    GameUtility::SafeText(_descShopItem, desc);
    GameUtility::SafeText(isOwn ? _titleShieldActive : _titleShopItem, title);
    GameUtility::SafeActive(_contentShieldDetailsShopItem, !isOwn);
    GameUtility::SafeActive(_contentShieldActive, isOwn);
    ShowWarning(cooldownTime > 0);
    // An unknown shieldID keeps the icon that the view already has.
    if (auto icon = Database::Sprites()->GetShieldIconByPackID(shieldID)) _shieldICon->SetSprite(icon);
    ShowPage(false);
}
void UIShieldsView::ShowWarning(bool lasts) {
    GameUtility::SafeActive(_warningShieldNone, !lasts);
    GameUtility::SafeActive(_warningShieldCooldown, lasts);
}
void UIShieldsView::ShowPage(bool next) {
    isNextPage = next;
    GameUtility::SafeActive(_objPageExampleShieldActive, !next);
    GameUtility::SafeActive(_objPageExampleShieldInActive, next);
}
void UIShieldsView::Back() {
    // Taken out before it runs, so a second Back while the window is closing does nothing.
    if (auto done = std::exchange(_doneCallback, {})) done();
}
void UIShieldsView::OnBtnNextPageClicked() { ShowPage(true); }
void UIShieldsView::OnBtnPreviousPageClicked() { ShowPage(false); }
void UIShieldsView::OnBtnRemoveShieldClicked() { SystemMessages::AddMessage(Words("coming_soon")); }
// Replaces the time that Init wrote with what is left. At 0 the label is emptied, the title says
// inactive and the warning changes over.
void UIShieldsView::OnShieldTimeChanged(int seconds) {
    GameUtility::SafeText(_descCooldownShieldActive, seconds > 0 ? TimeUtility::SecondsToReadableTime(seconds) : "");
    if (seconds > 0) return;
    GameUtility::SafeText(_titleShieldActive, Words("title_shield_inactive"));
    ShowWarning(false);
}
void UIShieldsView::OnEnabled() {
    UIView::OnEnabled();
    // AddOnce pairs with the Remove in OnDisabled: a view that is shown again doesn't listen
    // twice, and a hidden one isn't called.
    if (UIShield::Instance) UIShield::Instance->OnShieldTimeChanged.AddOnce(this, &UIShieldsView::OnShieldTimeChanged);
}
void UIShieldsView::OnDisabled() {
    if (UIShield::Instance) UIShield::Instance->OnShieldTimeChanged.Remove(this, &UIShieldsView::OnShieldTimeChanged);
    UIView::OnDisabled();
}
