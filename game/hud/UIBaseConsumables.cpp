#include "game/hud/UIBaseConsumables.h"

FIELDS(UIBaseConsumables, mainContent, emptyContent, txtLevel, txtName, txtRarity, iconRarity, borderRarity,
       efficeRarity, bigIconLoader, uiStatConsumable, btnUse, btnDetail, txtCooldown, txtBtnUse, unitTemplate,
       emptySlot, listCacheUnit, listCacheEmptySlot, listMyConsumable, selectedItem)
OPERATIONS(UIBaseConsumables, UpdateSelectedUnit, OnBtnUse, OnBtnDetail)

void UIBaseConsumables::InitData(const List<Shared<MarketPlaceItemData>>& listData) { UNBUILT; }
void UIBaseConsumables::SelectUnit(Ptr<UIGameButton> button) { UNBUILT; }
void UIBaseConsumables::UpdateSelectedUnit() { UNBUILT; }
void UIBaseConsumables::OnBtnUse() { UNBUILT; }
void UIBaseConsumables::OnBtnDetail() { UNBUILT; }
void UIBaseConsumables::OnCreated() { UNBUILT; }
