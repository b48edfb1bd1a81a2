#include "game/hud/UIWindowBulletinBoard.h"

FIELDS(UIWindowBulletinBoard, BASE(UIWindow))
FIELDS(UIBulletinBoardView, BASE(UIView), viewPanel, backButton, url, homeURL)
OPERATIONS(UIBulletinBoardView, OnGoBack, OnGoHome, HandleToolBarButton, CloseWebView)
void UIBulletinBoardView::OnGoBack() { UNBUILT; }
void UIBulletinBoardView::OnGoHome() { UNBUILT; }
void UIBulletinBoardView::HandleToolBarButton() { UNBUILT; }
void UIBulletinBoardView::InitWebView(std::function<void()> onFinish, std::function<void()> onClosing,
                                      std::function<void(const engine::WebViewMessage&)> onMessage) {
    UNBUILT;
}
void UIBulletinBoardView::CreateWebView(std::function<void()> onFinish, std::function<void()> onClosing,
                                        std::function<void(const engine::WebViewMessage&)> onMessage) {
    UNBUILT;
}
void UIBulletinBoardView::CloseWebView() { UNBUILT; }
void UIBulletinBoardView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIBulletinBoardView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
