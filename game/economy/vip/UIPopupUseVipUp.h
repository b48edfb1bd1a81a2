#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class Global_Item;
class UIGameButton;
struct CollectionItem;
struct PlayerInventoryItem;

// What gives VIP points, at the server and then here.
struct VipPoints {
    static void Use(const CollectionItem& item, int amount);
    static void BuyAndUse(const CollectionItem& item);
    static void Buy(const Shared<CollectionItem>& item);  // and use it
};

// VIP points: an item that the player holds, or one that is bought and used at once.
class UIListItemUseVipUp : public Component {
public:
    Shared<CollectionItem> _data;
    Ref<Label> _title, _desctiption;
    Ref<Global_Item> itemVisual;
    Ref<UIGameButton> _use, _buyUse;
    Ref<Label> _buyUsePrice, _ownAmount;
    bool BuyUseOnly = false;

    void Initialize(const Shared<CollectionItem>& item, bool buyOnly);
    void RefreshAmount();
    void OnButtonUse();
    void Use(int amount);
};

class UIUseVipUpView : public UIView {
public:
    Ref<SceneObject> itemHolder;
    Ref<UIListItemUseVipUp> itemPrefab;
    Ref<UIListItemUseVipUp> _currentSelection;

    void UseVipup(int amount);  // of the item that was used last
    void ShowItems();
    void OnItemChanged(const Shared<PlayerInventoryItem>& item);

    void OnOpen() override;
};
class UIPopupUseVipUp : public UIWindow {
public:
    UIPopupUseVipUp() {
        viewAssetPath = "ui/economy/UIUseVipUpView";
        _hierarchyPriority = 1;
    }
};
