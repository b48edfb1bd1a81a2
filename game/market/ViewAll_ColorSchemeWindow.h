#pragma once
#include "game/market/UIWindowMarketPlace.h"

class UIGameButton;
class UISpriteLoader;

// One skin of a kind.
class ColorSchemUnitItem : public Component {
public:
    Ref<Label> txtPrice, txtQuantity;
    Ref<UISpriteLoader> iconUnit;
    Ref<SceneObject> equippedObj;
    Ref<UIGameButton> button;
    Shared<MarketPlaceItemData> itemData;
    bool IsAvailable = false;

    const Shared<MarketPlaceItemData>& ItemData() const { return itemData; }
    void Init(const Shared<MarketPlaceItemData>& rawData);
    void SetEquipped(bool isEquipped);
    static void Choose(const List<Ref<ColorSchemUnitItem>>& units, Ptr<const ColorSchemUnitItem> chosen);
};

// The panel on which the player dresses a building, a unit or a hero.
class ColorSchemeUI : public Component {
public:
    enum class TypeColorScheme { Troop = 1, Building = 2, Heroes = 3 };

    Ref<Label> txtBtnApply;
    Ref<MarketItemInfo> info;
    Ref<DecorationsTypeComp> rarity;
    Ref<UIGameButton> btnApply;
    Ref<ColorSchemUnitItem> unitTemplate;
    Ref<SceneObject> emptySlot;
    List<Ref<ColorSchemUnitItem>> listCacheUnit;
    List<Ref<SceneObject>> listEmptySlot;
    Ref<ColorSchemUnitItem> colectionSelected;
    List<Shared<MarketPlaceItemData>> listMarketItem;  // the first one is the usual look
    bool isBuilding = false;
    int level = 1;
    int visualLevel = 1;  // of the building: the pictures show it as it stands

    const List<Shared<MarketPlaceItemData>>& RawData() const { return listMarketItem; }
    void SetRawData(const List<Shared<MarketPlaceItemData>>& entries);
    void OnApply();
    void OnReturn();

private:
    Ptr<ColorSchemUnitItem> Equipped() const;
    void ShowGrown(UISpriteLoader& loader, const MarketPlaceItemData& look, const char* folder) const;
    void SelectUnit(Ptr<UIGameButton> button);
    void RefreshApply();
    void Apply();
};

// All that the player has of one item: to keep, and for sale.
class ViewAll_ColorSchemeWindow : public UIWindow {
public:
    std::string collectionId;

    ViewAll_ColorSchemeWindow() {
        viewAssetPath = "ui/market/ViewAll_ColorSchemeUI";
        _showResouceBar = false;
    }
    void TryOpenWithData(const std::string& collection);
};

class ViewAll_ColorSchemeUI : public UIView {
public:
    enum class TypeFilter { All = 0, AVAILABLE = 1, SALE = 2 };

    Ref<MarketItemInfo> info;
    Ref<UITabs> types;
    Ref<UIMarketListItemView> items;
    Ref<Label> txtTotalSales;

    void OnOpen() override;

private:
    void Show(TypeFilter type);
    void Follow();
};
