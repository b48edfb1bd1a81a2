#include "game/shop/UIWindowRubiesInfo.h"

FIELDS(UIWindowRubiesInfo_Data, amount, resetIn, showPopup)
FIELDS(UIWindowRubiesInfo, BASE(UIWindow))
FIELDS(UIRubiesInfoView, BASE(UIView), textLimit, textTime)

void UIWindowRubiesInfo::Open(const Shared<UIWindowRubiesInfo_Data>& data) { UNBUILT; }

void UIRubiesInfoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
