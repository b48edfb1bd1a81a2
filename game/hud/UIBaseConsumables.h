/*
 * Declares the component that holds a list of market items, the unit widgets and empty slots kept
 * for showing them, and the one unit selected among them. The widget types are only
 * forward-declared here, so a source that reaches into them has to include their headers itself.
 */
#pragma once
#include "game/Game.h"

class ConsumableUnitItem;
class CountdownText;
class DecorationsTypeComp;
class UIGameButton;
class UISpriteLoader;
class UIStatConsumable;
struct MarketPlaceItemData;

// The player's consumables from the market, and what the chosen one does.
class UIBaseConsumables : public Component {
public:
    Ref<SceneObject> mainContent, emptyContent;
    Ref<Label> txtName;
    Ref<DecorationsTypeComp> rarity;
    Ref<UISpriteLoader> bigIconLoader;
    Ref<UIStatConsumable> uiStatConsumable;
    Ref<UIGameButton> btnUse;
    Ref<CountdownText> txtCooldown;
    Ref<Label> txtBtnUse;
    Ref<ConsumableUnitItem> unitTemplate;
    List<Ref<ConsumableUnitItem>> listCacheUnit;
    Ref<SceneObject> emptySlot;
    List<Ref<SceneObject>> listCacheEmptySlot;
    List<Shared<MarketPlaceItemData>> listMyConsumable;
    Ref<ConsumableUnitItem> selectedItem;

    void InitData(const List<Shared<MarketPlaceItemData>>& listData);
    void SelectUnit(Ptr<UIGameButton> button);
    void UpdateSelectedUnit();
    void OnBtnUse();
    void OnBtnDetail();

private:
    void FillUpRows();
};
