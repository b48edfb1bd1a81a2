#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class IntTextValue;
class UIGameButton;
class UIIntSlider;
class UIProgress;
class VipRingUI;
class VipSubItem;
struct CollectionItem;
struct PlayerInventoryItem;

// A VIP-point item: so many at once, or one to buy.
class UIAddVipListItem : public Component {
public:
    Shared<CollectionItem> _data;
    Ref<Label> header, description;
    Ref<Image> pointsIcon;
    Ref<UIGameButton> ButtonUse, ButtonGold;
    Ref<Label> goldPrice;
    Ref<UIIntSlider> MultiUseSlider;

    void Initialize(const Shared<CollectionItem>& item);
    void Refresh();
    void OnUseClickUI();
    void OnGoldClickUI();
};

class UIAddVipView : public UIView {
public:
    Ref<UIAddVipListItem> ListItemTemplate;
    Ref<SceneObject> ListItemParent;
    Ref<VipRingUI> uiRing;
    Ref<IntTextValue> intCounter;
    Ref<UIProgress> simpleSlider;  // from this level to the next one
    Ref<Label> nextLevelAt;
    Ref<VipSubItem> nextPerk;  // one for each that the next level adds
    List<Ref<VipSubItem>> nextPerks;
    List<Ref<UIAddVipListItem>> Items;
    int lastLevel = 0;
    bool blockPurchase = false;  // until the new level was celebrated

    void Refresh();
    void RunAddAnimation();  // points came in
    void OnItemChanged(const Shared<PlayerInventoryItem>& item);
    void OnLevelShown();

    void OnOpen() override;
    void OnClose() override;
};

// Where the player adds VIP points.
class UIWindowAddVIP : public UIWindow {
public:
    UIWindowAddVIP() { viewAssetPath = "ui/economy/UIAddVipView"; }
    void Initialize() { Open(); }
    bool ShowsNewLevel();  // so its popup comes after that
};
