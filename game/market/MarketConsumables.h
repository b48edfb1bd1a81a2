/*
 * Declares the views for consumables of the market: a button for one item, a panel that explains
 * one config, and a list that changes only how its base class gets the items.
 */
#pragma once
#include "game/market/UIWindowMarketPlace.h"

class UIGameBarFill;
class UIGameButton;
class UISpriteLoader;

// One consumable to choose.
class ConsumableUnitItem : public Component {
public:
    Ref<Label> txtQuantity, txtLevel;
    Ref<UISpriteLoader> iconItem;
    // Shown while the headquarters level forbids the use.
    Ref<SceneObject> blackBg;
    // The item last given to Init; Refresh draws it again after its contents have changed.
    Shared<MarketPlaceItemData> Data;
    Ref<UIGameButton> button;

    void Init(const Shared<MarketPlaceItemData>& data);
    void Refresh();
    void UpdateInteractableUseItem();
};

class UIStatConsumable : public Component {
public:
    Ref<Label> txtValueEffect;
    Ref<UIGameBarFill> valueEffectBar;
    Ref<Label> txtCooldown;
    Ref<UIGameBarFill> cooldownBar;
    Ref<Label> txtEffectDuration;
    Ref<UIGameBarFill> effectDurationBar;
    Ref<Image> iconConsumable;
    Ref<Label> txtHQLevelRequire, txtItemType, txtDescription;

    // Rows whose value is 0 are hidden, so one panel serves the different types.
    void Init(const Shared<MarketPlaceDatabase::ConsumableItemConfig>& configItem);
};

class UIMarketConsumables : public MarketRarities {
protected:
    void Request() override;
};
