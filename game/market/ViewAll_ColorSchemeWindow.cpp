#include "game/market/ViewAll_ColorSchemeWindow.h"

#include "game/ui/widgets/UIGameButton.h"

ENUM(ColorSchemeUI::TypeColorScheme, Troop, Building, Heroes)
FIELDS(ColorSchemUnitItem, txtPrice, iconUnit, equippedObj, saleObj, txtQuantity, button, itemData, IsAvailable)
OPERATIONS(ColorSchemUnitItem, SetEquipped)
FIELDS(ColorSchemeUI, txtId, txtName, txtRarity, iconRarity, borderRarity, efficeRarity, color, theme, btnApply,
       btnReturn, txtBtnApply, unitTemplate, emptySlot, listCacheUnit, listEmptySlot, avatarNFTSkin, defaultAvatarSkin,
       colectionSelected, idCollectionEquipped, listMarketItem, isBuilding, level)
OPERATIONS(ColorSchemeUI, OnApply, OnReturn)
FIELDS(ViewAll_ColorSchemeWindow, BASE(UIWindow), Datas, IsNeedRequestNewData)
FIELDS(ViewAll_ColorSchemeUI, BASE(UIView), txtName, txtTotalItems, txtTotalSales, themeItem, colorItem, iconItem,
       listedFilter, typeFilter, currentListedFilter, currentTypeFilter, marketItemTemplate, listCacheMarketItem,
       listData, listFilterData, myNftItemDatas)

void ColorSchemUnitItem::Init(const Shared<MarketPlaceItemData>& rawData) { UNBUILT; }
void ColorSchemUnitItem::SetEquipped(bool isEquipped) { UNBUILT; }
void ColorSchemeUI::SetRawData(const List<Shared<MarketPlaceItemData>>& entries) { UNBUILT; }
void ColorSchemeUI::OnApply() { UNBUILT; }
void ColorSchemeUI::OnReturn() { UNBUILT; }
void ViewAll_ColorSchemeWindow::TryOpenWithData(const List<Shared<MarketPlaceItemData>>& datas,
                                                std::function<void()> onClose) {
    UNBUILT;
}
void ViewAll_ColorSchemeWindow::TryOpenWithData(bool isNeedRequestNewData) { UNBUILT; }
void ViewAll_ColorSchemeUI::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void ViewAll_ColorSchemeUI::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
