/*
 * Shows the list of the best families and the details of the one that was touched. A touch asks
 * the server for that family, and the answer is kept in the window's shown before it is drawn.
 * Coming back and refreshing draw from shown again without a new request, while GoBack and a plain
 * Close forget it.
 */
#include "game/alliance/UIWindowBestFamilies.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyInfoContainer.h"
#include "game/alliance/FamilyRows.h"
#include "game/alliance/UIFamilyTop.h"
#include "game/alliance/UIWindowSocialPanel.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/events/live/LeaderboardLists.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UIWindowLeaderboard.h"

FIELDS(UIWindowBestFamilies, BASE(UIWindow))
FIELDS(UIBestFamiliesView, BASE(UIView), families, familyInfoContainer)
OPERATIONS(UIBestFamiliesView, OnButtonBestPlayers)

bool UIWindowBestFamilies::GoBack() {
    shown = nullptr;
    // Without a window to fall back on, the way back leads to the social panel, and false is
    // returned in place of the base's answer.
    if (fallbackWindow) return UIWindow::GoBack();
    GoTo(GameUI::GetWindow<UIWindowSocialPanel>());
    return false;
}

void UIWindowBestFamilies::Close() {
    // With the flag set, shown survives the closing, so RefreshOnBack can draw the same family
    // again.
    if (!ignoreNextCloseEvent) shown = nullptr;  // the player goes home
    UIWindow::Close();
}
void UIWindowBestFamilies::RefreshOnBack() {
    if (shown) ViewInstance<UIBestFamiliesView>()->familyInfoContainer->Initialize(shown, true);
}

void UIBestFamiliesView::OnOpen() {
    UIView::OnOpen();
    families->familyList->OnSelected = [this](const std::string& id) {
        Network::HandledRequest()->RequestFamilyData(id, Bound(this, &UIBestFamiliesView::OnSquadDataReceived));
    };
    families->OnShowGlobal();
    // The player's own family is only drawn, not put into shown, so RefreshOnBack does nothing
    // until another one has been touched.
    if (Player::hasFamily()) familyInfoContainer->Initialize(Player::Family(), true);
}
void UIBestFamiliesView::OnSquadDataReceived(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    // This is a reference to the window's own field, so the assignment stores the family there and
    // the next line draws that same object.
    auto& shown = controller->As<UIWindowBestFamilies>()->shown = New<FamilyInfo>(answer.GetData<FamilyInfo>());
    familyInfoContainer->Initialize(shown, true);
}
void UIBestFamiliesView::OnButtonBestPlayers() {
    auto board = GameUI::GetWindow<UIWindowLeaderboard>();
    board->section = UIWindowLeaderboard::Players;
    controller->GoTo(board, controller);
}
