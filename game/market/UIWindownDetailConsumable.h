/*
 * Declares the window that carries one chosen market item and the view that presents it as a
 * consumable.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class CountdownText;
class DecorationsTypeComp;
class MarketItemInfo;
class UIStatConsumable;
struct MarketPlaceItemData;

// What a consumable does.
class UIWindownDetailConsumable : public UIWindow {
public:
    // The view reads this on opening, so TryOpenWithData sets it first. With a null item the view
    // logs and shows nothing of it.
    Shared<MarketPlaceItemData> SelectedItem;

    UIWindownDetailConsumable() {
        viewAssetPath = "ui/market/UIDetailConsumable";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    Ptr<UIWindownDetailConsumable> TryOpenWithData(const Shared<MarketPlaceItemData>& item);
};

class UIDetailConsumable : public UIView {
public:
    Ref<Label> txtTitle;
    Ref<DecorationsTypeComp> rarity;
    Ref<MarketItemInfo> info;
    Ref<CountdownText> cooldownConsumable;
    Ref<UIStatConsumable> statConsumable;

    void OnOpen() override;
};
