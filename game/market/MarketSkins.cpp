/*
 * Lists the fields and operations of the market's skin screens by name and defines the methods
 * those screens are entered through. Market items come in as shared MarketPlaceItemData: a
 * window's TryOpenWithData takes a list, a single item or a flag, and the matching view has OnOpen
 * as its own entry. Smaller components on the same screens take their items through Init or
 * SetRawData. The method bodies here consist of the UNBUILT marker alone.
 */
#include "game/market/MarketSkins.h"

#include "game/market/RemoteImages.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

// The names in these lists are the members' own spellings, such as ColorSchemUnitItem,
// efficeRarity and gradinentBg, so a rename has to be made in the class and here together. BASE
// names the parent type, which tells windows (UIWindow), views (UIView) and plain parts
// (Component) apart.
ENUM(ColorSchemeUI::TypeColorScheme, Troop, Building, Heroes)
FIELDS(ColorSchemUnitItem, BASE(Component), txtPrice, iconUnit, equippedObj, saleObj, txtQuantity, button, itemData,
       IsAvailable)
OPERATIONS(ColorSchemUnitItem, SetEquipped)
FIELDS(ColorSchemeUI, BASE(Component), txtId, txtName, txtRarity, iconRarity, borderRarity, efficeRarity, color, theme,
       btnApply, btnReturn, txtBtnApply, unitTemplate, emptySlot, listCacheUnit, listEmptySlot, avatarNFTSkin,
       defaultAvatarSkin, colectionSelected, idCollectionEquipped, listMarketItem, isBuilding, level)
OPERATIONS(ColorSchemeUI, OnApply, OnReturn)
FIELDS(ViewAll_ColorSchemeWindow, BASE(UIWindow), Datas, IsNeedRequestNewData)
FIELDS(ViewAll_ColorSchemeUI, BASE(UIView), txtName, txtTotalItems, txtTotalSales, themeItem, colorItem, iconItem,
       listedFilter, typeFilter, currentListedFilter, currentTypeFilter, marketItemTemplate, listCacheMarketItem,
       listData, listFilterData, myNftItemDatas)
FIELDS(UISkinItem, BASE(Component), solidBg, gradinentBg, glowBg, lineBg, banner, txttotalSkin, txtCollectionName,
       bgTotalSkin, txtColorName, iconColor, selectedUnit, txtSelectedUnitName, iconSelectedUnit, txtRaritySelectedSkin,
       iconRaritySelectedSkin, borderRaritySelectedSkin, efficeRaritySelectedSkin, btnViewCollection, btnBuyNow,
       btnViewItem, unitTemplate, levelDropdown, selectedPrice, selectedUnitData, listCacheUnit, listItemData, color)
OPERATIONS(UISkinItem, OpenViewCollection, BuyNow, ViewItem)
FIELDS(UIMarketSkins, BASE(Component), skinItemTemplate, listCacheSkinItem, skinItemData, filterData)
OPERATIONS(UIMarketSkins, Init)
FIELDS(WindowSkinViewCollection, BASE(UIWindow), ListData)
FIELDS(UISkinViewCollection, BASE(UIView), SkinViewCollection, listItemData)
FIELDS(UIWindowSkin3DView, BASE(UIWindow))
FIELDS(Skin3DView, BASE(UIView), txtNameColor, txtNameItem, txtTypeSkin, txtDescription, txtPrice, modelParent, lineBg,
       itemData)

void ColorSchemUnitItem::Init(const Shared<MarketPlaceItemData>& rawData) { UNBUILT; }
void ColorSchemUnitItem::SetEquipped(bool isEquipped) { UNBUILT; }
void ColorSchemeUI::SetRawData(const List<Shared<MarketPlaceItemData>>& entries) { UNBUILT; }
void ColorSchemeUI::OnApply() { UNBUILT; }
void ColorSchemeUI::OnReturn() { UNBUILT; }
// Two overloads share this name and are told apart by their arguments alone: a list with a
// callback here, a single flag in the other.
void ViewAll_ColorSchemeWindow::TryOpenWithData(const List<Shared<MarketPlaceItemData>>& datas,
                                                std::function<void()> onClose) {
    UNBUILT;
}
void ViewAll_ColorSchemeWindow::TryOpenWithData(bool isNeedRequestNewData) { UNBUILT; }
void ViewAll_ColorSchemeUI::OnOpen() { UNBUILT; }
void ViewAll_ColorSchemeUI::OnClose() { UNBUILT; }
void UISkinItem::Init(const List<Shared<MarketPlaceItemData>>& listData) { UNBUILT; }
void UISkinItem::OpenViewCollection() { UNBUILT; }
void UISkinItem::BuyNow() { UNBUILT; }
void UISkinItem::ViewItem() { UNBUILT; }
void UIMarketSkins::Init() { UNBUILT; }
void WindowSkinViewCollection::TryOpenWithData(const List<Shared<MarketPlaceItemData>>& listData) { UNBUILT; }
void UISkinViewCollection::OnOpen() { UNBUILT; }
void UISkinViewCollection::Back() { UNBUILT; }
// Takes one item, where the collection window above takes a whole list.
void UIWindowSkin3DView::TryOpenWithData(const Shared<MarketPlaceItemData>& itemData) { UNBUILT; }
void Skin3DView::OnOpen() { UNBUILT; }
