#include "game/economy/vip/UIPopupVipFree.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(UIPopupVipFree, BASE(UIWindow), textTodayPoints, textDayStreak, textTomorrowPoints)
void UIPopupVipFree::Open(std::function<void()> callback) { UNBUILT; }
void UIPopupVipFree::Close() {
    UIWindow::Close();
    UNBUILT;
}
