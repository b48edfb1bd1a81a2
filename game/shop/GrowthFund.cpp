#include "game/shop/GrowthFund.h"

FIELDS(UIGrowthColumn, _amount, _title, _gems, _claimButton, _dotGlow, _dotCenter, _movableContainer, _fromMarker,
       _toMarker, _notification, _unclaimed, _claimed)
OPERATIONS(UIGrowthColumn, Claim)
FIELDS(UIGrowthDeal, BASE(ShopPackItem), _columns, _totalAmount, _columnHolder, _lineRenderer, _customColor,
       holderLocked)
FIELDS(ChestVisualData, eventID, _imgTop, _imgBottom, _imgClosed, _imgOpen)
ENUM(VendorChestState_State, Closed, Ready, Open)
FIELDS(VendorChestState, _holderReady, _holderTop, _holderBottom, _holderClosed, _holderOpen, listOfExtraVisuals, _data,
       _imgTop, _imgBottom, _imgClosed, _imgOpen)
OPERATIONS(VendorChestState, ShowPossibleRewards)

void UIGrowthColumn::Init(int index) { UNBUILT; }
void UIGrowthColumn::SetClaimedState() { UNBUILT; }
void UIGrowthColumn::Claim() { UNBUILT; }
void UIGrowthColumn::OnClaimGrowthFundResponse(HandledNetworkResponse& response) { UNBUILT; }

void UIGrowthDeal::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                        bool logToAnalytics) {
    ShopPackItem::Init(inAppData, data, logToAnalytics);
    UNBUILT;
}
void UIGrowthDeal::OnFrame() {
    ShopPackItem::OnFrame();
    UNBUILT;
}
void UIGrowthDeal::OnProcessInappResponse(const Json& answer) { UNBUILT; }
void UIGrowthDeal::SetColumnData() { UNBUILT; }
void UIGrowthDeal::RefreshVisualLayout() { UNBUILT; }
void UIGrowthDeal::SetBuyButtonState() { UNBUILT; }
void UIGrowthDeal::Refresh() { UNBUILT; }

void VendorChestState::OnCreated() { UNBUILT; }
void VendorChestState::SetState(VendorChestState_State state) { UNBUILT; }
void VendorChestState::ShowPossibleRewards() { UNBUILT; }
