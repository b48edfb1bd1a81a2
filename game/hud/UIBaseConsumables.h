#pragma once
#include "game/Game.h"

class ConsumableUnitItem;
class CountdownText;
class UIGameButton;
class UISpriteLoader;
class UIStatConsumable;
struct MarketPlaceItemData;

// The player's consumables from the market.
class UIBaseConsumables : public Component {
public:
    Ref<SceneObject> mainContent, emptyContent;
    Ref<Label> txtLevel, txtName, txtRarity;
    Ref<Image> iconRarity, borderRarity;
    Ref<SceneObject> efficeRarity;
    Ref<UISpriteLoader> bigIconLoader;
    Ref<UIStatConsumable> uiStatConsumable;
    Ref<UIGameButton> btnUse, btnDetail;
    Ref<CountdownText> txtCooldown;
    Ref<Label> txtBtnUse;
    Ref<ConsumableUnitItem> unitTemplate;
    Ref<SceneObject> emptySlot;
    List<Ref<ConsumableUnitItem>> listCacheUnit;
    List<Ref<SceneObject>> listCacheEmptySlot;
    List<Shared<MarketPlaceItemData>> listMyConsumable;
    Ref<ConsumableUnitItem> selectedItem;

    void InitData(const List<Shared<MarketPlaceItemData>>& listData);
    void SelectUnit(Ptr<UIGameButton> button);
    void UpdateSelectedUnit();
    void OnBtnUse();
    void OnBtnDetail();
    void OnCreated() override;
};
