#pragma once
#include "game/Game.h"
#include "game/market/MarketRecords.h"

class ColorSchemUnitItem;
class UIGameButton;
class UISpriteLoader;
struct MarketPlaceItemData;
struct MarketPlaceViewData;

// One colour with its skins.
class UISkinItem : public Component {
public:
    Ref<Image> solidBg, gradinentBg, glowBg;
    List<Ref<Image>> lineBg;
    Ref<Image> banner;
    Ref<Label> txttotalSkin, txtCollectionName;
    Ref<Image> bgTotalSkin;
    Ref<Label> txtColorName;
    Ref<Image> iconColor;
    Ref<UISpriteLoader> selectedUnit;
    Ref<Label> txtSelectedUnitName;
    Ref<UISpriteLoader> iconSelectedUnit;
    Ref<Label> txtRaritySelectedSkin;
    Ref<Image> iconRaritySelectedSkin, borderRaritySelectedSkin;
    Ref<SceneObject> efficeRaritySelectedSkin;
    Ref<UIGameButton> btnViewCollection, btnBuyNow, btnViewItem;
    Ref<ColorSchemUnitItem> unitTemplate;
    Ref<DropDown> levelDropdown;
    Ref<Label> selectedPrice;
    Shared<MarketPlaceItemData> selectedUnitData;
    List<Ref<ColorSchemUnitItem>> listCacheUnit;
    List<Shared<MarketPlaceItemData>> listItemData;
    MarketItemColor color = MarketItemColor::NONE;

    void Init(const List<Shared<MarketPlaceItemData>>& listData);
    void OpenViewCollection();
    void BuyNow();
    void ViewItem();
};

class UIMarketSkins : public Component {
public:
    Ref<UISkinItem> skinItemTemplate;
    List<Ref<UISkinItem>> listCacheSkinItem;
    Shared<MarketPlaceViewData> skinItemData;
    Map<MarketItemColor, List<Shared<MarketPlaceItemData>>> filterData;

    void Init();
};
