/*
 * Leads from the social panel to the windows for families and players. Whether the player has a
 * family decides between searching for one and showing their own, and whether founding one is
 * possible.
 */
#include "game/alliance/UIWindowSocialPanel.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/UIWindowBestFamilies.h"
#include "game/alliance/UIWindowCreateFamily.h"
#include "game/alliance/UIWindowFamilyInfo.h"
#include "game/alliance/UIWindowJoinFamily.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/ui/localization/Words.h"

FIELDS(UIWindowSocialPanel, BASE(UIWindow))
FIELDS(UISocialPanelView, BASE(UIView))
OPERATIONS(UISocialPanelView, OnOpenClan, OnOpenTopFamilies, OnOpenTopPlayers, OnCreateClan)

void UISocialPanelView::OnOpenClan() {
    if (!Player::hasFamily()) return controller->GoTo(GameUI::GetWindow<UIWindowJoinFamily>(), controller);
    GameUI::GetWindow<UIWindowFamilyInfo>()->OpenWithData(Player::Family(), true);
}
void UISocialPanelView::OnOpenTopFamilies() { controller->GoTo(GameUI::GetWindow<UIWindowBestFamilies>(), controller); }
void UISocialPanelView::OnOpenTopPlayers() {
    auto board = GameUI::GetWindow<UIWindowLeaderboard>();
    // Set before the move, so that the board already knows its section when it opens.
    board->section = UIWindowLeaderboard::Players;
    controller->GoTo(board, controller);
}
void UISocialPanelView::OnCreateClan() {
    // Members get a message and stay here; for others MayStart has the last word, and on false no
    // window is opened.
    if (Player::hasFamily()) return SystemMessages::AddMessage(Words("already_in_family"));
    if (Alliance::MayStart()) controller->GoTo(GameUI::GetWindow<UIWindowCreateFamily>(), controller);
}
