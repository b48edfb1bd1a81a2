/*
 * Declares a window that carries a list of skins and the view that shows it; whoever opens it
 * provides the list.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UISkinItem;
struct MarketPlaceItemData;

// All skins of a colour.
class WindowSkinViewCollection : public UIWindow {
public:
    List<Shared<MarketPlaceItemData>> ListData;

    WindowSkinViewCollection() {
        viewAssetPath = "ui/market/UISkinViewCollection";
        _showResouceBar = false;
    }
};

class UISkinViewCollection : public UIView {
public:
    Ref<UISkinItem> SkinViewCollection;

    void OnOpen() override;
};
