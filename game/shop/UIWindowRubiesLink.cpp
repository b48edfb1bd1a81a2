#include "game/shop/UIWindowRubiesLink.h"

FIELDS(UIWindowRubiesLink, BASE(UIWindow))
FIELDS(UIRubiesLinkView, BASE(UIView), toggleReminder)
OPERATIONS(UIRubiesLinkView, Link, Dismiss)

void UIRubiesLinkView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIRubiesLinkView::Link() { UNBUILT; }
void UIRubiesLinkView::Dismiss() { UNBUILT; }
