#pragma once
#include "game/data/definitions/ChestDatabase.h"
#include "game/shop/HeadquartersWatch.h"
#include "game/shop/ShopPackItem.h"

class UIGameButton;
struct GrowthItem;
struct HandledNetworkResponse;

// A level of the headquarters that pays sapphires.
class UIGrowthColumn : public Component {
public:
    Ref<Label> _amount, _title;
    Ref<UIGameButton> _claimButton;
    Ref<SceneObject> _claimed, _ready, _movableContainer;
    Ref<Image> _dotCenter;  // on the line through all levels

    Shared<GrowthItem> _data;

    void Init(const Shared<GrowthItem>& data, int index);
    void SetClaimedState();
    void Claim();
};

class UIGrowthDeal : public ShopPackItem {
public:
    Ref<UIGrowthColumn> columnTemplate;
    Ref<Label> _totalAmount;
    Ref<SceneObject> holderLocked;

    List<Ref<UIGrowthColumn>> _columns;

    static bool IsLocked();  // until VIP level 3
    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    void OnProcessInappResponse(const Json& answer) override { Refresh(); }
    void Refresh();
    void OnFrame() override;

private:
    HeadquartersWatch headquarters;
};

enum class VendorChestState_State { Closed = 0, Ready = 1, Open = 2 };

// A chest that is closed, waits to be opened, or stands open. A press tells what it may hold.
class VendorChestState : public Component {
public:
    using State = VendorChestState_State;

    Ref<SceneObject> _holderReady, _holderClosed, _holderOpen;
    Ref<ChestData> _data;

    VendorChestState_State currentState = VendorChestState_State::Closed;

    void SetChest(Ptr<ChestData> chest) { _data = chest; }
    void SetState(VendorChestState_State state);
    void ShowPossibleRewards();
};
