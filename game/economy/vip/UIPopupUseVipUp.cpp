#include "game/economy/vip/UIPopupUseVipUp.h"

#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIListItemUseVipUp, _buttonText, _title, _desctiption, _imageFloating, itemVisual, _use, _buyUse, _buyUsePrice,
       _ownAmount)
OPERATIONS(UIListItemUseVipUp, SetBuyUseOnly, RefreshAmount, OnButton, OnButtonUse)
FIELDS(UIUseVipUpView, BASE(UIView), itemHolder, itemPrefab)
OPERATIONS(UIUseVipUpView, UseVipup, ConsumeVipup, RemoveUsedSpeedUp)
FIELDS(UIPopupUseVipUp, BASE(UIWindow))
void UIListItemUseVipUp::SetBuyUseOnly(bool value) { UNBUILT; }
void UIListItemUseVipUp::Initialize(const Shared<CollectionItem>& item, bool buyOnly) { UNBUILT; }
void UIListItemUseVipUp::RefreshAmount() { UNBUILT; }
void UIListItemUseVipUp::OnButton() { UNBUILT; }
void UIListItemUseVipUp::OnButtonUse() { UNBUILT; }
void UIUseVipUpView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIUseVipUpView::UseVipup(int amount) { UNBUILT; }
void UIUseVipUpView::ConsumeVipup(int used) { UNBUILT; }
void UIUseVipUpView::RemoveUsedSpeedUp() { UNBUILT; }
