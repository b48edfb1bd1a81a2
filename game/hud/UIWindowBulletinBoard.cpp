#include "game/hud/UIWindowBulletinBoard.h"

#include "engine/net/Web.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/hud/WebPanel.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowBulletinBoard, BASE(UIWindow))
FIELDS(UIBulletinBoardView, BASE(UIView), webView, backButton)
OPERATIONS(UIBulletinBoardView, OnGoBack, OnGoHome)

void UIBulletinBoardView::OnOpen() {
    UIView::OnOpen();
    homeURL = ConfigurationContainer::Link("board");
    webView->Load(homeURL);
}
bool UIBulletinBoardView::IsElsewhere() const { return webView->Host() != ToLower(engine::WebAddress(homeURL).host); }
void UIBulletinBoardView::OnGoBack() { webView->GoBack(); }
void UIBulletinBoardView::OnGoHome() {
    if (IsElsewhere()) webView->Load(homeURL);
}
void UIBulletinBoardView::HandleToolBarButton() { backButton->Object()->SetActive(IsElsewhere()); }
