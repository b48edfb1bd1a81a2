/*
 * Shows the player's VIP level, hands out the free points of a day and turns the prize wheel.
 * Player::Vip() holds the state that counts: the claims change it there, and Refresh redraws the
 * view from it. A free or a paid spin ends in Turn, which remembers the chest in wonChest until
 * OpenPrize has opened it or OnClose has told of it. The level being browsed is kept apart from
 * the player's own, so paging changes only what is displayed.
 */
#include "game/shop/UIWindowVIP.h"

#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/UIPopupVipFree.h"
#include "game/economy/vip/UIWindowAddVIP.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipProgress.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/HoveringRewards.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Perks.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWheel.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(VipResponseClaimFree, nextCheckIn)
FIELDS(UIVipLevelView, BASE(UIView), textLevel, textStreak, textFreeAmount, textBonuses, progressBar, buttonFreePoints,
       buttonSpin, buttonPaidSpin, buttonOpenPrize, holderFreeTimer, holderSpinTime, freeTimer, spinTimer, perkTemplate,
       wheel, bottomAlpha)
OPERATIONS(UIVipLevelView, Refresh, OnFreePointsClickUI, OnWheelClickUI, OnPaidWheelClickUI, OnAddPointsClickUI,
           OnSwitchLeftSideUI, OnSwitchRightSideUI, OnFreeBriefcaseInfo, OpenPrize)
FIELDS(UIWindowVIP, BASE(UIWindow))

static constexpr const char* PaidSpin = "vip_wheel";  // in the store

void UIWindowVIP::LevelUpFinished() {
    // Without a view there is nothing to redraw; the next OnOpen calls Refresh anyway.
    if (auto shown = ViewInstance<UIVipLevelView>()) shown->Refresh();
}

void UIVipLevelView::OnOpen() {
    UIView::OnOpen();
    wheel->Fill(true);
    // Hidden before Refresh, which reads this button's state to decide whether the paid spin may
    // be shown.
    buttonOpenPrize->Object()->SetActive(false);
    Refresh();
}

void UIVipLevelView::OnClose() {
    UIView::OnClose();
    // The name is still set when the view closes during the turn or before the prize was opened,
    // so the player hears of the chest here instead.
    if (!wonChest.empty()) RewardItemUtility::Tell(wonChest, 1);
}

// The game may stay open overnight. Who misses a day begins anew, as on the server.
void UIWindowVIP::TellNewGifts() {
    auto vip = Player::Vip();
    // The flag makes each gift count once: later calls return false until a claim clears it, so
    // the badge does not grow with every call.
    auto tell = [](bool& isReady, int64_t readyAt, const char* badge) {
        if (isReady || !TimeUtility::TimestampReached(readyAt)) return false;
        isReady = true;
        NotificationRegistry::Instance->AddToSequence(badge, 1);
        return true;
    };
    bool hasPoints = tell(vip->checkInReady, vip->nextCheckInTime, "free_vip_points");
    bool hasSpin = tell(vip->freeChestReady, vip->nextFreeChest, "free_vip_chest");
    constexpr int64_t day = 86'400'000;
    // The times are in milliseconds. Points that became ready at time T keep the streak until T +
    // 86,400,000; from then on it is 0. A time of 0 is left out, since it would otherwise count as
    // a day long missed.
    if (vip->nextCheckInTime > 0 && TimeUtility::TimestampReached(vip->nextCheckInTime + day)) vip->vipStreak = 0;
    if (hasPoints || hasSpin) GameUI::GetWindow<UIWindowVIP>()->LevelUpFinished();
}

// Either the button, or how long it takes until it can be pressed again.
static void ShowReadiness(Ptr<UIGameButton> button, Ptr<SceneObject> wait, Ptr<SimpleUITimer> timer, int64_t readyAt) {
    bool isReady = TimeUtility::TimestampReached(readyAt);
    button->Object()->SetActive(isReady);
    wait->SetActive(!isReady);
    // The timer is started only while there is something to wait for.
    if (!isReady) timer->Initialize(readyAt);
}
void UIVipLevelView::Refresh() {
    auto vip = Player::Vip();
    auto database = Database::PlayerDatabase();
    // ownLevel starts at -1, so the first call selects the player's own level. Later calls leave
    // the browsed page alone unless the level itself has changed.
    if (std::exchange(ownLevel, vip->vipLevel) != vip->vipLevel) SelectedVIPLevel = vip->vipLevel;
    textLevel->SetText(ToText(vip->vipLevel));
    bool isTodayOpen = TimeUtility::TimestampReached(vip->nextCheckInTime);
    // Today's claim is counted ahead while it is open: a streak of 4 is shown as 5. The amount
    // below still belongs to the stored streak of 4, which is also what OnFreePoints pays.
    textStreak->SetText(Words("vip_streak", vip->vipStreak + (isTodayOpen ? 1 : 0)));
    textFreeAmount->SetText(Format("+{0}", database->GetVipStreakData(vip->vipStreak).amount));
    ProgressBarVip::ShowPoints(progressBar);
    ShowReadiness(buttonFreePoints, holderFreeTimer, freeTimer, vip->nextCheckInTime);
    ShowReadiness(buttonSpin, holderSpinTime, spinTimer, vip->nextFreeChest);
    // Depends on the line above having set buttonSpin: the paid spin is offered only while the
    // free one is waiting, and not while a won prize is still to be opened.
    bool isSold = !buttonSpin->Object()->IsActive() && TimeUtility::TimestampReached(vip->nextPaidChest);
    buttonPaidSpin->Object()->SetActive(isSold && !buttonOpenPrize->Object()->IsActive());
    if (LIB::SetIAPPrice(PaidSpin, buttonPaidSpin->mainText))
        buttonPaidSpin->mainText->Object()->Need<IAPRefresher>()->SetMixedKey("spin_for", true);
    ShowLevel();
}

void UIVipLevelView::Page(int by) {
    // Levels run from 0 to the maximum, hence one more. With a maximum of 10 there are 11 pages:
    // going back from 0 gives (0 - 1 + 11) % 11 = 10, and going on from 10 gives 0. Adding levels
    // keeps the remainder from being negative.
    int levels = Database::PlayerDatabase()->maxVipLevels() + 1;
    SelectedVIPLevel = (SelectedVIPLevel + by + levels) % levels;
    textBonuses->SetText(Words("w_vipBonuses", SelectedVIPLevel));
    // Quick paging would otherwise leave two fades working on the same group. The heading changes
    // at once, the list only when it has faded out.
    Tweens::Cancel(bottomAlpha);
    Tweens::Alpha(bottomAlpha, 0, 0.15f).Easing(engine::Ease::SineIn).OnComplete([this] {
        ShowLevel();
        Tweens::Alpha(bottomAlpha, 1, 0.45f).Easing(engine::Ease::SineOut);
    });
}
void UIVipLevelView::ShowLevel() {
    textBonuses->SetText(Words("w_vipBonuses", SelectedVIPLevel));
    auto& values = Database::PlayerDatabase()->GetVipDataByLevel(SelectedVIPLevel);
    List<VipPerkEnum> given;
    // Perks are taken in the order of the enum, from 1 up to PremiumBuildersAvailable. One added
    // behind that value is not listed until this bound is moved. Perks without a positive value at
    // this level are left out.
    for (int i = 1; i <= int(VipPerkEnum::PremiumBuildersAvailable); i++)
        if (Rules::PerkValue(VipPerkEnum(i), values) > 0) given.Add(VipPerkEnum(i));
    GameUtility::ShowCachedViews(perkTemplate, given, perks, [&](Ptr<VipPerkListItem> row, const VipPerkEnum& perk) {
        row->perkType = perk;
        row->Initialize(values, SelectedVIPLevel);
        row->NamePremium();
    });
}

// ---- The free points of a day --------------------------------------------------------------------------------------

static void OnFreePoints(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto vip = Player::Vip();
    // Read before AddStreak, so that the points paid are those Refresh displayed for the same
    // streak.
    int points = Database::PlayerDatabase()->GetVipStreakData(vip->vipStreak).amount;
    vip->nextCheckInTime = response.GetData<VipResponseClaimFree>().nextCheckIn;
    vip->checkInReady = false;
    NotificationRegistry::Instance->RemoveFromSequence("free_vip_points", 1);
    if (GameUI::GetWindow<UIWindowVIP>()->isOpen()) GameUI::GetWindow<UIPopupVipFree>()->Open();  // not in a battle
    vip->AddVipPoints(points);
    vip->AddStreak();
}
void UIVipLevelView::OnFreePointsClickUI() {
    // The view may be gone when the answer comes. The player's data is updated all the same; only
    // the redraw needs the view.
    auto claimed = [view = Ref(this)](HandledNetworkResponse& response) {
        OnFreePoints(response);
        if (response.IsSuccessfull && view) view->Refresh();
    };
    Network::Ask("ClaimFreePoints", {}, Free(claimed));
}
void UIVipLevelView::OnAddPointsClickUI() {
    auto buy = GameUI::GetWindow<UIWindowAddVIP>();
    controller->GoTo(buy, controller, [buy] { buy->Initialize(); });
}

// ---- The wheel -----------------------------------------------------------------------------------------------------

// The chest lies in the inventory before the wheel begins to turn.
static void Receive(const VipResponseClaimSpin& spun) {
    // Once this time lies ahead, Refresh shows the countdown in place of the spin button.
    Player::Vip()->nextFreeChest = spun.nextSpinAvailable;
    Player::Vip()->freeChestReady = false;
    Player::Inventory()->AddItem(spun.chestId, 1, CollectionItemType::chest);
    NotificationRegistry::Instance->RemoveFromSequence("free_vip_chest", 1);
}
void UIVipLevelView::OnWheelClickUI() {
    if (SelectedVIPLevel != ownLevel) return OnFreeBriefcaseInfo();  // only the own level's wheel turns
    // Hidden before the request goes out, so a second tap cannot send another. If the request
    // fails, Refresh brings the button back, as nextFreeChest has not moved.
    buttonSpin->Object()->SetActive(false);
    auto spun = [view = Ref(this)](HandledNetworkResponse& response) {
        auto won = response.GetData<VipResponseClaimSpin>();
        response.IsSuccessfull ? Receive(won) : response.ShowErrorMessage();
        // A current view turns the wheel to the chest, or restores its buttons after a failure. If
        // the player has gone elsewhere, a chest that was won is told of without the wheel.
        if (view && view->IsCurrent())
            response.IsSuccessfull ? view->Turn(won.chestId) : view->Refresh();
        else if (response.IsSuccessfull)
            RewardItemUtility::Tell(won.chestId, 1);
    };
    Network::Ask("FreeVipWheelSpin", {}, Free(spun));
}
void UIVipLevelView::Turn(const std::string& chestId) {
    // Set before the wheel starts, so that OnClose knows of the chest even if the player leaves
    // during the turn.
    wonChest = chestId;
    for (auto& button : {buttonSpin, buttonOpenPrize, buttonPaidSpin}) button->Object()->SetActive(false);
    wheel->Initialize(chestId, [this] {
        // Must come before Refresh, which keeps the paid spin hidden as long as this button is
        // active.
        buttonOpenPrize->Object()->SetActive(true);
        Refresh();
    });
}
void UIVipLevelView::OnPaidWheelClickUI() {
    // The wheel turns on the server's answer, not on the purchase itself, because only the answer
    // names the chest.
    auto turn = Bound(this, [this](const Json& answer) { Turn(answer["chestId"].Text()); });
    LIB::PurchaseProduct(PaidSpin, PurchaseType::VIP_PACK, [turn](bool isBought, Shared<engine::StoreProduct> product) {
        if (isBought && product)
            Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(product->receipt, PaidSpin, "VIP_PACK",
                                                                              turn);
    });
}
void UIVipLevelView::OpenPrize() {
    // Kept apart from the view, because the callbacks below still need the window when the view
    // may be gone.
    auto window = controller;
    auto returns = [window] { window->GoTo(window, window->fallbackWindow, {}, window->actionFallback); };
    UIWindowWheelOfFortune::OpenOwned(
        wonChest,
        [view = Ref(this), window] {
            // Cleared before the window closes; otherwise OnClose would tell of a chest that has
            // just been opened. When the request fails this callback does not run, and the prize
            // can still be opened.
            if (view) view->wonChest.clear();
            window->Close();
        },
        returns);
}

static void ShowChances(const WheelPerctentageData& wheel, int level, const char* pattern) {
    auto& levels = wheel.items;
    List<Shared<IconWithTextValues>> rows;
    // Levels beyond the end of the list use its last entry: with 5 entries, level 7 reads index 4.
    for (auto& chest : levels[std::min(level, levels.Count() - 1)]->chests) {
        auto known = Database::Chests()->GetChestDataByID(chest->chestId);
        if (!known || chest->chance <= 0) continue;
        auto row = New<IconWithTextValues>();
        row->icon = known->ChestVisual()->icon;
        // Chances are stored as fractions: 0.125 becomes 12.50% with the free wheel's pattern, and
        // 0.25 becomes 25% with the paid wheel's.
        row->text = Format(pattern, chest->chance * 100);
        rows.Add(row);
    }
    HoveringPopups::DropChances()->Init(rows)->Open(HoveringPopups::Touch());
}
void UIVipLevelView::OnFreeBriefcaseInfo() {
    // The paid button is active only when the paid wheel is the one on offer, so its chances are
    // shown instead.
    if (buttonPaidSpin->Object()->IsActive()) return OnSpecialBriefcaseInfo();
    ShowChances(*Database::PlayerDatabase()->freeWheelInfo, SelectedVIPLevel, "{0:0.00}%");
}
void UIVipLevelView::OnSpecialBriefcaseInfo() {
    ShowChances(*Database::PlayerDatabase()->paidWheelInfo, SelectedVIPLevel, "{0:0}%");
}
