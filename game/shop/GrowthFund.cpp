/*
 * Shows a fund that pays out for reached headquarters levels, and the three looks of a chest.
 * UIGrowthDeal makes a column for each level, and the columns read the player's one fund record to
 * see whether it is active and which levels are used. A claim goes to the server, and a successful
 * answer marks the level as used and redraws its column. The whole deal is refreshed after a
 * purchase answer and when the headquarters level changes. VendorChestState stands apart from the
 * fund and switches between its holders.
 */
#include "game/shop/GrowthFund.h"

#include "game/account/Audio.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/HoveringRewards.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIGrowthColumn, _amount, _title, _claimButton, _claimed, _ready, _movableContainer, _dotCenter)
OPERATIONS(UIGrowthColumn, Claim)
FIELDS(UIGrowthDeal, BASE(ShopPackItem), columnTemplate, _totalAmount, holderLocked)
ENUM(VendorChestState_State, Closed, Ready, Open)
FIELDS(VendorChestState, _holderReady, _holderClosed, _holderOpen)
OPERATIONS(VendorChestState, ShowPossibleRewards)

static Shared<PlayerInfo::GrowthFund> Fund() { return Player::Current()->growthFund; }

// ---- One level: it rises, and its numbers count up -----------------------------------------------------------------

void UIGrowthColumn::Init(const Shared<GrowthItem>& data, int index) {
    _data = data;
    // Columns appear one after another: index 3 gets a delay of 0.3.
    float delay = 0.1f * float(index);
    _movableContainer->SetLocalScale(0);
    // Stops both tweens of an earlier Init, since the counting one below is owned by the same
    // container.
    Tweens::Cancel(_movableContainer);
    Tweens::Scale(_movableContainer, 1, 0.6f).Delay(delay).Easing(engine::Ease::BackOut);
    // Reads _data anew at each step. The part runs from 0 to 1, so at 0.5 a level of 500 gems
    // shows 250.
    auto show = [this](float part) {
        _amount->SetText(GameUtility::NumberToString(ToInt(part * float(_data->gems))));
        _title->SetText(Words("core_level_short", ToText(_data->level)));
    };
    // Written at once, because the tween starts after a delay and the labels would keep their old
    // text until then.
    show(0);
    Tweens::Value(0.0f, 1.0f, 1, show).Delay(delay).Owner(_movableContainer).Easing(engine::Ease::SineOut);
    SetClaimedState();
}
void UIGrowthColumn::SetClaimedState() {
    bool isReached = Player::HeadquarterLevel() >= _data->level, isClaimed = Fund()->used.Contains(_data->level);
    // Shown for a reached level even while the fund isn't active, because Claim then leads to the
    // purchase.
    _claimButton->Object()->SetActive(isReached && !isClaimed);
    bool isLocked = UIGrowthDeal::IsLocked();
    _claimButton->SetInteractionState(!isLocked, isLocked ? 0.5f : 1, isLocked ? Words("growth_fund_locked") : "");
    _claimed->SetActive(isClaimed);
    _dotCenter->SetColor(isClaimed ? Database::Colors()->upgradeColor() : isReached ? Color::White : Color::Gray);
    // Unlike the claim button, this mark needs an active fund.
    _ready->SetActive(Fund()->active && isReached && !isClaimed);
}

// Who doesn't have the fund yet is offered it.
void UIGrowthColumn::Claim() {
    if (UIGrowthDeal::IsLocked()) return;
    if (!Fund()->active) return Object()->GetAbove<UIGrowthDeal>()->OnBuyPack();
    // Holds its own copy of the level, so that the claim is booked correctly even if the column is
    // gone or shows another level when the answer arrives. The column itself is tested before it
    // is redrawn.
    auto claimed = [column = Ref(this), level = _data](HandledNetworkResponse& response) {
        if (!response.IsSuccessfull) return response.ShowErrorMessage();
        if (auto& sound = Database::Audio()->growthFundCollect) sound->Play(-1);
        SystemMessages::AddRewardMessage("gold", "", level->gems, "");
        // Must come before SetClaimedState, which reads this set to hide the button and show the
        // level as claimed.
        Fund()->used.Add(level->level);
        if (column) column->SetClaimedState();
    };
    Network::HandledRequest()->RequestClaimGrowthFund(_data->level, Free(claimed));
}

// ---- The fund ------------------------------------------------------------------------------------------------------

bool UIGrowthDeal::IsLocked() { return Player::Vip()->vipLevel < 3; }
void UIGrowthDeal::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                        bool logToAnalytics) {
    ShopPackItem::Init(inAppData, data, logToAnalytics);
    if (auto& sound = Database::Audio()->growthFundgrow) sound->Play(-1);
    auto& levels = Database::ShopPacks()->GrowthData()->items;
    int sum = 0, index = 0;
    // One pass adds up the gems and numbers the columns, so the delays follow the order of the
    // levels. The sum is complete only after this call, which is why the total is written below
    // it.
    GameUtility::ShowCachedViews(columnTemplate, levels, _columns,
                                 [&](Ptr<UIGrowthColumn> column, const Shared<GrowthItem>& level) {
                                     sum += level->gems;
                                     column->Init(level, index++);
                                 });
    _totalAmount->SetText(GameUtility::NumberToString(sum));
    Refresh();
}
void UIGrowthDeal::Refresh() {
    // The lock and the purchase are judged apart: a fund that is active below the needed VIP level
    // shows the locked holder and the purchased one together, without the buy button.
    holderLocked->SetActive(IsLocked());
    _buttonBuy->Object()->SetActive(!IsLocked() && !Fund()->active);
    _containerPurchased->SetActive(Fund()->active);
    for (auto& column : _columns) column->SetClaimedState();
}
void UIGrowthDeal::OnFrame() {
    ShopPackItem::OnFrame();
    // HasGrown stores the level it sees, so it answers true for one frame per change. The work
    // below therefore doesn't run on every frame.
    if (!headquarters.HasGrown()) return;
    Refresh();
    NotificationRegistry::Instance->RemoveGrowthDeal();  // the player sees it already
}

// ---- A chest -------------------------------------------------------------------------------------------------------

void VendorChestState::SetState(State state) {
    // The three comparisons with one state leave a single holder active, whatever was shown
    // before.
    currentState = state;
    GameUtility::SafeActive(_holderReady, state == State::Ready);
    GameUtility::SafeActive(_holderClosed, state == State::Closed);
    GameUtility::SafeActive(_holderOpen, state == State::Open);
}
void VendorChestState::ShowPossibleRewards() {
    // Before SetChest has given it a chest, a press does nothing.
    if (_data) HoveringPopups::PossibleRewards()->Init(_data)->Open(HoveringPopups::Touch());
}
