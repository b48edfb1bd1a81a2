/*
 * Shows a won case on a spinning reel, then closes itself and runs the caller's callback.
 */
#include "game/shop/UIWindowSuperBingo.h"

#include "game/economy/rewards/SpinWheels.h"

FIELDS(UISuperBingoView, BASE(UIView), reel)
FIELDS(UIWindowSuperBingo, BASE(UIWindow))

void UISuperBingoView::OnOpen() {
    UIView::OnOpen();
    reel->OnRestart();
}
void UIWindowSuperBingo::Open(const std::string& chestId, std::function<void()> shown) {
    Open();
    onShown = std::move(shown);
    if (auto view = ViewInstance<UISuperBingoView>()) view->reel->OnStartSpin(chestId, [this] { Close(); });
}
void UIWindowSuperBingo::Close() {
    UIWindow::Close();
    // The member is emptied before the call, so closing again does not run the same callback
    // twice.
    if (auto next = std::exchange(onShown, {})) next();
}
