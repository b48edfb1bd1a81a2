#pragma once
#include "game/Game.h"
#include "game/market/MarketRecords.h"

class ColorSchemUnitItem;
class DecorationsTypeComp;
class MarketItemInfo;
class UIGameButton;
struct HandledNetworkResponse;
struct MarketPlaceItemData;

// One colour with its skins, and the one that is looked at.
class UISkinItem : public Component {
public:
    Ref<Image> solidBg, gradinentBg, banner, iconColor;
    List<Ref<Image>> lineBg;
    Ref<Graphic> glowBg;  // behind the one that is looked at
    Ref<Graphic> bgTotalSkin;
    Ref<Label> txttotalSkin, txtCollectionName, selectedPrice;
    Ref<MarketItemInfo> selected;
    Ref<DecorationsTypeComp> rarity;
    Ref<ColorSchemUnitItem> unitTemplate;
    Shared<MarketPlaceItemData> selectedUnitData;
    List<Ref<ColorSchemUnitItem>> listCacheUnit;
    List<Shared<MarketPlaceItemData>> listItemData;

    void Init(const List<Shared<MarketPlaceItemData>>& listData);
    void OpenViewCollection();
    void BuyNow();
    void ViewItem();

private:
    void SelectUnit(Ptr<UIGameButton> button);
    void AskForPrice();
};

// The skins that the market sells, a card for each colour.
class UIMarketSkins : public Component {
public:
    Ref<UISkinItem> skinItemTemplate;
    Ref<SceneObject> waiting;
    List<Ref<UISkinItem>> listCacheSkinItem;

    void Init();

private:
    void OnSkins(HandledNetworkResponse& answer);
};
