#pragma once
#include "game/Game.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

struct MarketPlaceItemData;

class UIWindownUseConsumable : public UIWindow {
public:
    List<Shared<MarketPlaceItemData>> ListData;
    int Type = 0;
    std::function<void()> OnUseItemSuccess;
    std::string ObjectId;

    UIWindownUseConsumable() { viewAssetPath = "ui/market/PopupUseConsumable"; }
    Ptr<UIWindownUseConsumable> TryOpen(const List<Shared<MarketPlaceItemData>>& listData, int type,
                                        const std::string& objId, std::function<void()> onUseItemSuccess);
};

class PopupUseConsumable : public UIView {
public:
    Ref<Label> txtTitle;
    Ref<RecyclingList> loopGridView;
    bool isInitListGridView = false;
    List<Shared<MarketPlaceItemData>> listConsumable;
    std::string objId;

    void OnOpen() override;
};
