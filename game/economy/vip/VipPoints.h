/*
 * Declares the windows and rows through which VIP points are bought, used or received. Each class
 * keeps references to its widgets beside the state that changes at run time. The window for adding
 * points holds a list of its rows and a flag that blocks purchases, and the view for using items
 * points at one of its rows as the selection.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Declarations are enough here, because the members hold these types only through references and
// shared pointers. Code that reaches into them has to include their headers.
class Global_Item;
class IntTextValue;
class UIGameButton;
class UIIntSlider;
class VipRingUI;
struct CollectionItem;
struct ServerVipPurchaseItem;

// A VIP-point item, to use or to buy.
class UIAddVipListItem : public Component {
public:
    Shared<ServerVipPurchaseItem> _data;
    Ref<Label> header, description;
    Ref<Image> pointsIcon;
    Ref<Label> pointsIconText;
    Ref<Image> raritySide;
    Ref<Button> ButtonMultiply, ButtonUse, ButtonGold;
    Ref<Label> goldPrice;
    Ref<UIIntSlider> MultiUseSlider;

    void Initialize(const Shared<ServerVipPurchaseItem>& item);
    void Refresh();
    void OnUseClickUI();
    void OnGoldClickUI();
    void OnMultiplyClickUI() {}
};

// Where the player adds VIP points.
class UIWindowAddVIP : public UIWindow {
public:
    int lastCurrentPoints = 0, lastMinPoints = 0, lastMaxPoints = 0;
    bool blockPurchase = false;
    Ref<SceneObject> ListItemTemplate, ListItemParent;
    Ref<IntTextValue> intCounter;
    Ref<Slider> simpleSlider;
    Ref<Image> vipLevelIcon;
    List<Ref<UIAddVipListItem>> Items;
    Ref<SceneObject> iconTarget;
    Ref<VipRingUI> uiRing;
    Ref<SceneObject> FillerAnimationContent;

    bool BlockPurchase() const { return blockPurchase; }
    // The flag is set before the list is refreshed, so that the refresh can already read it.
    // Writing blockPurchase directly would leave the rows as they were.
    void SetBlockPurchase(bool block) {
        blockPurchase = block;
        RefreshList();
    }
    void Initialize();
    void Refresh();
    void RefreshList();
    void AllowPurchase();
    void RefreshOnBack() override;
    void Close() override;
    void RunAddAnimation(int points, Vector3 position);
};

class UIListItemUseVipUp : public Component {
public:
    Shared<CollectionItem> _data;
    Ref<Label> _buttonText, _title, _desctiption;
    Ref<SceneObject> _imageFloating;
    Ref<Global_Item> itemVisual;
    Ref<UIGameButton> _use, _buyUse;
    Ref<Label> _buyUsePrice, _ownAmount;
    bool _buyUseOnly = false;

    // Null until an item has been stored, so check it before use.
    const Shared<CollectionItem>& Data() const { return _data; }
    bool BuyUseOnly() const { return _buyUseOnly; }
    void SetBuyUseOnly(bool value);
    void Initialize(const Shared<CollectionItem>& item, bool buyOnly);
    void RefreshAmount();
    void OnButton();
    void OnButtonUse();
};

class UIUseVipUpView : public UIView {
public:
    Ref<SceneObject> itemHolder;
    Ref<UIListItemUseVipUp> itemPrefab;
    Ref<UIListItemUseVipUp> _currentSelection;
    int PendingVupupRequests = 0;

    UIListItemUseVipUp* CurrentSelection() const { return _currentSelection; }
    // Only stores the row; neither the old nor the new selection is redrawn here. Null clears the
    // selection.
    void SetCurrentSelection(UIListItemUseVipUp* row) { _currentSelection = row; }
    void OnOpen() override;
    void UseVipup(int amount);
    void ConsumeVipup(int used);
    void RemoveUsedSpeedUp();
};
class UIPopupUseVipUp : public UIWindow {};

// The free points of today's check-in.
class UIPopupVipFree : public UIWindow {
public:
    Ref<Label> textTodayPoints, textDayStreak, textTomorrowPoints;
    // Empty when no callback was given. Calling an empty std::function throws, so test it first.
    std::function<void()> callbackEvent;

    using UIWindow::Open;
    // This overload would hide the inherited Open without the using-declaration above it.
    void Open(std::function<void()> callback);
    void Close() override;
};

class UIPopupNewVipLevel : public UIWindow {
public:
    // VipInfo announces a new level through this one, without a pack.
    void Open() override { UIWindow::Open(); }
    void Close() override { UIWindow::Close(); }
    void OpenByID(const std::string& packId);
};
