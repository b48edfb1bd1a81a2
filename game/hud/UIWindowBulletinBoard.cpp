/*
 * Opens the board's page and shows a button back to it while the web panel is on another host.
 */
#include "game/hud/UIWindowBulletinBoard.h"

#include "engine/net/Web.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/hud/NewsPanel.h"
#include "game/hud/WebPanel.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowBulletinBoard, BASE(UIWindow))
FIELDS(UIBulletinBoardView, BASE(UIView), webView, backButton, posts)
OPERATIONS(UIBulletinBoardView, OnGoBack, OnGoHome)

void UIBulletinBoardView::OnOpen() {
    UIView::OnOpen();
    homeURL = ConfigurationContainer::Link("board");
    posts->Show("board", homeURL);
}
bool UIBulletinBoardView::IsElsewhere() const {
    // An empty host counts as home, so the button stays hidden as long as no page is open.
    std::string host = webView->Host();
    return !host.empty() && host != ToLower(engine::WebAddress(homeURL).host);
}
void UIBulletinBoardView::OnGoBack() { webView->GoBack(); }
void UIBulletinBoardView::OnGoHome() {
    if (IsElsewhere()) webView->Load(homeURL);
}
// Runs each frame, so the button follows links opened inside the page.
void UIBulletinBoardView::HandleToolBarButton() { backButton->Object()->SetActive(IsElsewhere()); }
