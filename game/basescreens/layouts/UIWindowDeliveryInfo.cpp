#include "game/basescreens/layouts/UIWindowDeliveryInfo.h"

FIELDS(UIWindowDeliveryInfo, BASE(UIWindow), _timerCaption, _tierCaption, _expireCaption)
OPERATIONS(UIWindowDeliveryInfo, OpenTier)

void UIWindowDeliveryInfo::Open(int tier) { UNBUILT; }
void UIWindowDeliveryInfo::OnTimeLeftChanged(float seconds) { UNBUILT; }
void UIWindowDeliveryInfo::Close() {
    UIWindow::Close();
    UNBUILT;
}
