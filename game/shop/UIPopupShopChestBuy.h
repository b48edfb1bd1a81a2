#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ChestData;
class ChestShopScene;
class UIItemInfo;

class UIChestInfoView : public UIView {
public:
    Ref<Label> _name, _description, _itemAmount, _chances, _guaranteed;
    Ref<Image> _chestImage;
    Ref<UIItemInfo> _item;
    Ref<ChestShopScene> _preview;  // its best prizes slide by
};

// What a chest can hold, and how often.
class UIPopupShopChestBuy : public UIWindow {
public:
    using UIWindow::Open;
    UIPopupShopChestBuy() {
        viewAssetPath = "ui/shop/UIChestInfoView";
        _hierarchyPriority = 1;
    }
    void Open(Ptr<ChestData> chest);
    // What can be in it: no case holds everything that cases hold.
    static List<std::string> PossiblePrizes(const ChestData& chest);
};
