/*
 * Asks the player to allow notifications, with a text that fits the occasion. The window carries
 * the occasion in its type, and the view reads it through its controller, once for the text on
 * opening and again when a button is pressed. Accepting hands the occasion to the game, while
 * declining and cancelling share one path that logs the refusal.
 */
#include "game/account/UIWindowAskForNotificationPermission.h"

#include "game/account/Analytics.h"
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/player/Player.h"
#include "game/render/ui/VoduveRenderer.h"

ENUM(AskForNotifDisplayType, Gifts, Building, Units, Recruitment, LoginReward, BTEST)
FIELDS(UIWindowAskForNotificationPermission, BASE(UIWindow), isShownInThisSession, type)
OPERATIONS(UIWindowAskForNotificationPermission, ShowWindow)

void UIWindowAskForNotificationPermission::ShowWindow() { Open(); }

// How often the game has begun since it was last asked, up to 25.
void UIWindowAskForNotificationPermission::OnFirstFrame() {
    UIWindow::OnFirstFrame();
    auto settings = Player::SaveData();
    settings.allowNotificationsPopupCooldown = std::min(settings.allowNotificationsPopupCooldown + 1, 25);
    settings.Save();
}

FIELDS(UINotificationPermissionView, BASE(UIView), headerText, descriptionText, positiveButtonText, negativeButtonText,
       rendererObject)
OPERATIONS(UINotificationPermissionView, OnButtonAccept, OnButtonDecline, OnButtonCancel)

void UINotificationPermissionView::OnOpen() {
    UIView::OnOpen();
    if (VoduveRenderer::Instance) VoduveRenderer::Instance->PlayCharacter(0);
    if (rendererObject) rendererObject->SetFirstSibling();
    // The type is read at this moment, so it has to be set on the window before ShowWindow.
    Initialize(Kind());
}
AskForNotifDisplayType UINotificationPermissionView::Kind() const {
    return controller->As<UIWindowAskForNotificationPermission>()->type;
}
void UINotificationPermissionView::Initialize(AskForNotifDisplayType type) {
    static const Map<AskForNotifDisplayType, std::string> keys = {
        {AskForNotifDisplayType::Gifts, "allow_notif_collect_job"},
        {AskForNotifDisplayType::Building, "allow_notif_building_upgrade"},
        {AskForNotifDisplayType::Units, "allow_notif_unit_research"},
        {AskForNotifDisplayType::Recruitment, "allow_notif_train_army"},
        {AskForNotifDisplayType::LoginReward, "allow_notif_for_login_reward"}};
    // BTEST has no entry, so for it the description keeps the text it already has.
    if (auto key = keys.Find(type)) descriptionText->SetKey(*key);
}
void UINotificationPermissionView::OnButtonAccept() {
    // Read before Back, because Kind goes through the controller of the very view that Back
    // leaves.
    auto kind = Kind();
    Back();
    Velmo::Game::OnShowNotificationAllow(kind);
}
void UINotificationPermissionView::Refuse() {
    // Logged before Back for the same reason as in OnButtonAccept: Kind still needs the
    // controller.
    AnalyticsTracking::LogPushEvent(int(Kind()), false, SystemController::Settings->allowNotificationsPopupShowTimes);
    Back();
}
void UINotificationPermissionView::OnButtonDecline() { Refuse(); }
void UINotificationPermissionView::OnButtonCancel() { Refuse(); }
