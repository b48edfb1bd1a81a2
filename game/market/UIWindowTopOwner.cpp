#include "game/market/UIWindowTopOwner.h"

FIELDS(UIWindowTopOwner, BASE(UIWindow))
Ptr<UIWindowTopOwner> UIWindowTopOwner::TryOpenWithData() { return UNBUILT; }

FIELDS(UITopOwnerView, BASE(UIView), scrollView, listTop100)
OPERATIONS(UITopOwnerView, LoadTop100, LoadTab, OnBtnTop)

void UITopOwnerView::LoadTop100() { UNBUILT; }
void UITopOwnerView::LoadTab(int top) { UNBUILT; }
void UITopOwnerView::OnBtnTop(int number) { LoadTab(number); }
void UITopOwnerView::Back() { UIView::Back(); }
void UITopOwnerView::OnOpen() {
    UIView::OnOpen();
    LoadTop100();
}
