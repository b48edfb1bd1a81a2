#include "game/social/UIWindowLeagueChange.h"

FIELDS(UIWindowLeagueChange, BASE(UIWindow))
void UIWindowLeagueChange::Open(std::function<void()> callback) {
    _callback = std::move(callback);
    Open();
}
void UIWindowLeagueChange::Close() {
    UIWindow::Close();
    if (auto done = std::exchange(_callback, {})) done();
}

FIELDS(UILeagueChangeView, BASE(UIView), _background, _backgroundEffect, _badge, _leagueName, _rankPoints, _prizeHolder,
       _flares, _detailsCanvas, _close, _prizeTemplate, _detailsDelay, _badgeDelay, _instatiatedItems, autoCloseTimer)
OPERATIONS(UILeagueChangeView, RevealAnimation, RunFlares, LoadBackgroundGraphic)
void UILeagueChangeView::RevealAnimation() { UNBUILT; }
void UILeagueChangeView::RunFlares(int league) { UNBUILT; }
void UILeagueChangeView::LoadBackgroundGraphic(const std::string& id) { UNBUILT; }
void UILeagueChangeView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UILeagueChangeView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UILeagueChangeView::OnFrame() { UNBUILT; }
