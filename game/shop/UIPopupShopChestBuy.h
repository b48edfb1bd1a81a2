#pragma once
#include "game/ui/windows/UIWindow.h"

class ChestData;
class NewShopItem;
class UIBasicItem;
class UIBriefcaseThemeReferences;

class UIPopupShopChestBuy : public UIWindow {
public:
    Ref<UIBriefcaseThemeReferences> _themeRefs;
    Ref<Image> _chestImage;
    Ref<Label> _name, _description;
    Ref<SceneObject> _itemParent;
    Ref<Label> _itemAmount;
    Ref<UIBasicItem> _item;

    Ref<ChestData> _data;
    List<Ref<UIBasicItem>> _intantiatedItems;

    using UIWindow::Open;
    UIPopupShopChestBuy() { viewAssetPath = "ui/shop/UIPopupShopChestBuy"; }
    void Open(Ptr<NewShopItem> item, std::function<void(bool)> callback);
    void Open(Ptr<ChestData> data, std::function<void(bool)> callback);
    void OpenChanceInfo();
};
