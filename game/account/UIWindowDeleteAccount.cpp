/*
 * Deletes the player's account on the server, then wipes the local settings and starts the game
 * anew. Each change of the typed name runs Check, which opens the button once the name matches the
 * player's own. OnDelete sends the request through the window, and a successful answer brings up
 * the finished panel, from which GoBack leads into the restart. If the view is gone when that
 * answer comes, the restart follows at once.
 */
#include "game/account/UIWindowDeleteAccount.h"

#include "engine/files/Settings.h"
#include "game/account/Notifications.h"
#include "game/account/UIWindowUserName.h"
#include "game/boot/MainSceneHandler.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIDeleteAccountView, BASE(UIView), usernameInput, removeButton, deleteAccountContainer, finishedDeleteContainer)
OPERATIONS(UIDeleteAccountView, OnDelete)
FIELDS(UIWindowDeleteAccount, BASE(UIWindow))

UIWindowDeleteAccount::UIWindowDeleteAccount() {
    viewAssetPath = "ui/account/UIDeleteAccountView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
void UIWindowDeleteAccount::Delete(const std::string& username, ResponseCallback callback) {
    Network::Ask("DeleteAccount", Json::Object("username", username), std::move(callback));
}

void UIDeleteAccountView::OnOpen() {
    UIView::OnOpen();
    deleteAccountContainer->SetActive(true);
    finishedDeleteContainer->SetActive(false);
    usernameInput->changed.Add(this, [this](const std::string&) { Check(); });
    Check();
}
void UIDeleteAccountView::Check() {
    // Both sides are lowercased and the input is cleaned by NameIn, so "anna " confirms an account
    // named "Anna".
    bool isMeant = ToLower(UIUsernameView::NameIn(*usernameInput)) == ToLower(Player::Current()->name);
    removeButton->SetStyle(isMeant ? ButtonStyle_Type::Red : ButtonStyle_Type::BlueDark2);
    removeButton->SetInteractionState(isMeant, isMeant ? 1 : 0.5f, Words("username_required"));
}
// Nothing of the old account is left to go back to.
static void BeginAnew() {
    // The windows and the connection belong to the deleted account, so both are closed before the
    // game restarts.
    GameUI::CloseAllWindows();
    if (auto connector = Network::Connector()) connector->OnSimpleDisconect();
    MainSceneHandler::RestartGameStatic();
}
void UIDeleteAccountView::OnDelete() {
    // Locked until the answer comes, so that a second press can't send a second request.
    removeButton->SetIsInteractable(false);
    auto answered = [view = Ref(this)](HandledNetworkResponse& answer) {
        if (view) view->removeButton->SetIsInteractable(true);
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // A failed request has returned above, so the settings are wiped only once the server has
        // confirmed the deletion.
        engine::Settings::DeleteAll();
        LocalizationManager::instance->ResetDefault();
        if (auto reminders = Managers::LocalNotifications()) reminders->Object()->Destroy();  // whose base is gone
        view ? view->ShowFinished() : BeginAnew();
    };
    controller->As<UIWindowDeleteAccount>()->Delete(UIUsernameView::NameIn(*usernameInput), Free(answered));
}
void UIDeleteAccountView::ShowFinished() {
    _isFinishedDeleted = true;
    deleteAccountContainer->SetActive(false);
    finishedDeleteContainer->SetActive(true);
}
// Before the deletion, going back works as in other windows. Afterwards it restarts the game
// instead and reports the press as handled.
bool UIWindowDeleteAccount::GoBack() {
    auto shown = ViewInstance<UIDeleteAccountView>();
    if (!shown || !shown->_isFinishedDeleted) return UIWindow::GoBack();
    BeginAnew();
    return true;
}
