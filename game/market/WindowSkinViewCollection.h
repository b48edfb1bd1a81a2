#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UISkinItem;
struct MarketPlaceItemData;

class WindowSkinViewCollection : public UIWindow {
public:
    List<Shared<MarketPlaceItemData>> ListData;

    WindowSkinViewCollection() { viewAssetPath = "ui/market/UISkinViewCollection"; }
    void TryOpenWithData(const List<Shared<MarketPlaceItemData>>& listData);
};

class UISkinViewCollection : public UIView {
public:
    Ref<UISkinItem> SkinViewCollection;
    List<Shared<MarketPlaceItemData>> listItemData;

    void OnOpen() override;
    void Back() override;
};
