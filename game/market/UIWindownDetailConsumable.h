#pragma once
#include "game/Game.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class CountdownText;
class UISpriteLoader;
class UIStatConsumable;
struct MarketPlaceItemData;

class UIWindownDetailConsumable : public UIWindow {
public:
    Shared<MarketPlaceItemData> SelectedItem;

    UIWindownDetailConsumable() { viewAssetPath = "ui/market/UIDetailConsumable"; }
    Ptr<UIWindownDetailConsumable> TryOpenWithData(const Shared<MarketPlaceItemData>& item);
};

class UIDetailConsumable : public UIView {
public:
    Ref<Label> txtTitle, txtRarity;
    Ref<Image> iconRarity, borderRarity;
    Ref<SceneObject> efficeRarity;
    Ref<UISpriteLoader> iconConsumable, bigIconConsumable;
    Ref<CountdownText> cooldownConsumable;
    Ref<UIStatConsumable> statConsumable;
    Shared<MarketPlaceDatabase::ConsumableItemConfig> configItem;
    Shared<MarketPlaceItemData> marketItem;

    void OnOpen() override;
};
