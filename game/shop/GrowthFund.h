#pragma once
#include "game/data/definitions/ChestDatabase.h"
#include "game/shop/ShopPackItem.h"

class CustomColors;
class InAppPurchaseOfferData;
class UIButton;
struct GrowthItem;
struct HandledNetworkResponse;
struct ShopPacks_Pack;

class UIGrowthColumn : public Component {
public:
    Ref<Label> _amount, _title;
    Ref<SceneObject> _gems;
    Ref<UIButton> _claimButton;
    Ref<SceneObject> _dotGlow;
    Ref<Image> _dotCenter;
    Ref<SceneObject> _movableContainer, _fromMarker, _toMarker, _notification;
    Color _unclaimed = Color::White, _claimed = Color::White;

    Shared<GrowthItem> _data;

    Ptr<SceneObject> MovableContainer() const { return _movableContainer; }
    void Init(int index);
    void SetClaimedState();
    void Claim();
    void OnClaimGrowthFundResponse(HandledNetworkResponse& response);
};

class UIGrowthDeal : public ShopPackItem {
public:
    List<Ref<UIGrowthColumn>> _columns;
    Ref<Label> _totalAmount;
    Ref<LinearLayout> _columnHolder;
    Ref<LineGraphic> _lineRenderer;
    Ref<CustomColors> _customColor;
    Ref<SceneObject> holderLocked;

    Ref<UIRect> _columnParent;
    bool _updateLine = false;

    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    void OnFrame() override;
    void OnProcessInappResponse(const Json& answer) override;
    void SetColumnData();
    void RefreshVisualLayout();
    void SetBuyButtonState();
    void Refresh();
};

struct ChestVisualData {
    std::string eventID;
    Ref<Sprite> _imgTop, _imgBottom, _imgClosed, _imgOpen;
};
enum class VendorChestState_State { Closed = 0, Ready = 1, Open = 2 };

class VendorChestState : public Component {
public:
    using State = VendorChestState_State;

    Ref<SceneObject> _holderReady;
    Ref<Image> _holderTop, _holderBottom, _holderClosed, _holderOpen;
    List<ChestVisualData> listOfExtraVisuals;
    Ref<ChestData> _data;
    Ref<Sprite> _imgTop, _imgBottom, _imgClosed, _imgOpen;

    VendorChestState_State currentState = VendorChestState_State::Closed;

    void OnCreated() override;
    void SetChest(Ptr<ChestData> chest) { _data = chest; }
    void SetState(VendorChestState_State state);
    void ShowPossibleRewards();
};
