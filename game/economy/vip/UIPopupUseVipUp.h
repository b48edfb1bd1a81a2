#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class Global_Item;
class UIGameButton;
struct CollectionItem;

class UIListItemUseVipUp : public Component {
public:
    Shared<CollectionItem> _data;
    Ref<Label> _buttonText, _title, _desctiption;
    Ref<SceneObject> _imageFloating;
    Ref<Global_Item> itemVisual;
    Ref<UIGameButton> _use, _buyUse;
    Ref<Label> _buyUsePrice, _ownAmount;
    bool _buyUseOnly = false;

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

    Ptr<UIListItemUseVipUp> CurrentSelection() const { return _currentSelection; }
    void SetCurrentSelection(Ptr<UIListItemUseVipUp> row) { _currentSelection = row; }
    void OnOpen() override;
    void UseVipup(int amount);
    void ConsumeVipup(int used);
    void RemoveUsedSpeedUp();
};
class UIPopupUseVipUp : public UIWindow {
public:
    UIPopupUseVipUp() { viewAssetPath = "ui/economy/UIUseVipUpView"; }
};
