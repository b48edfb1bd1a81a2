#pragma once
#include "game/market/UIWindowMarketPlace.h"

class UIGameButton;
class UIImageLoader;
class UISpriteLoader;

// One skin of a kind.
class ColorSchemUnitItem : public Component {
public:
    Ref<Label> txtPrice;
    Ref<UISpriteLoader> iconUnit;
    Ref<SceneObject> equippedObj, saleObj;
    Ref<Label> txtQuantity;
    Ref<UIGameButton> button;
    Shared<MarketPlaceItemData> itemData;
    bool IsAvailable = false;

    const Shared<MarketPlaceItemData>& ItemData() const { return itemData; }
    void Init(const Shared<MarketPlaceItemData>& rawData);
    void SetEquipped(bool isEquipped);
};

// The panel on which the player dresses a building, a unit or a hero.
class ColorSchemeUI : public Component {
public:
    enum class TypeColorScheme { Troop = 1, Building = 2, Heroes = 3 };

    Ref<Label> txtId, txtName, txtRarity;
    Ref<Image> iconRarity, borderRarity;
    Ref<SceneObject> efficeRarity;
    Ref<ColorThemeItem> color, theme;
    Ref<UIGameButton> btnApply, btnReturn;
    Ref<Label> txtBtnApply;
    Ref<ColorSchemUnitItem> unitTemplate;
    Ref<SceneObject> emptySlot;
    List<Ref<ColorSchemUnitItem>> listCacheUnit;
    List<Ref<SceneObject>> listEmptySlot;
    Ref<UISpriteLoader> avatarNFTSkin;
    Ref<UIImageLoader> defaultAvatarSkin;
    Ref<ColorSchemUnitItem> colectionSelected;
    std::string idCollectionEquipped;
    List<Shared<MarketPlaceItemData>> listMarketItem;
    bool isBuilding = false;
    int level = 1;

    const List<Shared<MarketPlaceItemData>>& RawData() const { return listMarketItem; }
    void SetRawData(const List<Shared<MarketPlaceItemData>>& entries);
    void OnApply();
    void OnReturn();
};

class ViewAll_ColorSchemeWindow : public UIWindow {
public:
    List<Shared<MarketPlaceItemData>> Datas;
    bool IsNeedRequestNewData = false;
    std::function<void()> OnClose;

    ViewAll_ColorSchemeWindow() { viewAssetPath = "ui/market/ViewAll_ColorSchemeUI"; }
    void TryOpenWithData(const List<Shared<MarketPlaceItemData>>& datas, std::function<void()> onClose);
    void TryOpenWithData(bool isNeedRequestNewData);
};

class ViewAll_ColorSchemeUI : public UIView {
public:
    Ref<Label> txtName, txtTotalItems, txtTotalSales;
    Ref<ColorThemeItem> themeItem, colorItem;
    Ref<UISpriteLoader> iconItem;
    Ref<DropDown> listedFilter, typeFilter;
    int currentListedFilter = 0, currentTypeFilter = 0;
    Ref<UIMarketItem> marketItemTemplate;
    List<Ref<UIMarketItem>> listCacheMarketItem;
    List<Shared<MarketPlaceItemData>> listData, listFilterData;
    Shared<MarketPlaceViewData> myNftItemDatas;

    void OnOpen() override;
    void OnClose() override;
};
