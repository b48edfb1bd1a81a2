#pragma once
#include "game/ui/windows/UIWindow.h"

class IntTextValue;
class UIIntSlider;
class VipRingUI;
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

    UIWindowAddVIP() { viewAssetPath = "ui/economy/UIWindowAddVIP"; }
    bool BlockPurchase() const { return blockPurchase; }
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
