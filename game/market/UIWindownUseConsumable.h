/*
 * Declares the window that keeps the consumables to choose from and the popup that shows a unit
 * for each.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ConsumableUnitItem;
struct MarketPlaceItemData;

// The player's consumables of one kind: a press uses one.
class UIWindownUseConsumable : public UIWindow {
public:
    List<Shared<MarketPlaceItemData>> ListData;
    int Type = 0;
    std::function<void()> OnUseItemSuccess;
    // The target handed on with the use. For a Building consumable an empty one makes the manager
    // let the player choose a process.
    std::string ObjectId;

    UIWindownUseConsumable() {
        viewAssetPath = "ui/market/PopupUseConsumable";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    Ptr<UIWindownUseConsumable> TryOpen(const List<Shared<MarketPlaceItemData>>& listData, int type,
                                        const std::string& objId, std::function<void()> onUseItemSuccess);
};

class PopupUseConsumable : public UIView {
public:
    Ref<Label> txtTitle;
    Ref<SceneObject> noItem;
    Ref<ConsumableUnitItem> unitTemplate;
    // The units made so far, handed to ShowCachedViews at each opening.
    List<Ref<ConsumableUnitItem>> units;

    void OnOpen() override;

private:
    void Use(const Shared<MarketPlaceItemData>& item);
};
