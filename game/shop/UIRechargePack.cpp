/*
 * Shows a card of prizes that are reached by progress, and lets the player claim them. Init takes
 * the player's recharge record, picks the level and card that belong to it, and has SetSlotsData
 * build the slots and the bar. Claims go to the server, and the answer is written into the
 * player's record before the views change. OnFrame watches for a new record and rebuilds the card
 * through RefreshView, which runs Init again. isCardOver holds that rebuild back while a finished
 * card is still on show.
 */
#include "game/shop/UIRechargePack.h"

#include "engine/ui/Theme.h"
#include "game/account/Audio.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/HoveringInfos.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowShop.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIRechargePack_ClaimResponse, change, item)
FIELDS(RechargeDealSlotItem, reward, collectButton, goalText, multiplier, claimed, bonusTopIcon, bonusPlate,
       multiplierTimer)
OPERATIONS(RechargeDealSlotItem, ClaimItem, OnExpire)
FIELDS(UIRechargePack, BASE(ShopPackItem), SlotsProgress, TotalProgressParent, TotalProgressReset, SlotTemplate)
OPERATIONS(UIRechargePack, OnMainTimerEnded, ShowInfo)

static void Play(const Ref<AudioData>& sound) {
    if (sound) sound->Play(-1);
}

// ---- A prize -------------------------------------------------------------------------------------------------------

void RechargeDealSlotItem::Initialize(int index, const std::string& item, int amount, int goal) {
    // The index is sent with a claim and also finds this view in SlotsList, so it has to be the
    // slot's place on the card.
    _index = index;
    if (auto known = Managers::Collection()->GetItemDataById(item)) reward->Initialize(known, amount);
    goalText->SetText(CashManager::GetCashString(goal));
    bonusTopIcon->SetActive(false);
    Object()->SetLocalScale(0);
    // Views are reused, so an earlier animation may still be running and would work against the
    // new one.
    Tweens::Cancel(Object());
    // The slots pop up one after another: index 0 starts after 0.1 seconds, index 3 after 0.4.
    Tweens::Scale(Object(), 1, 0.3f).Delay(0.1f * float(index + 1)).Easing(engine::Ease::BackOut);
}
void RechargeDealSlotItem::ShowState(bool isClaimed, bool isReached) {
    claimed->SetActive(isClaimed);
    collectButton->Object()->SetActive(isReached && !isClaimed);
}
// The slot knows just its index; the card above it sends the request and handles the answer.
void RechargeDealSlotItem::ClaimItem() { Object()->GetAbove<UIRechargePack>()->ClaimRechargeItem(_index); }
void RechargeDealSlotItem::OnExpire() { bonusTopIcon->SetActive(false); }

// ---- The card ------------------------------------------------------------------------------------------------------

int UIRechargePack::Max() const { return _cardData->items.Empty() ? 0 : _cardData->items.Last()->gems; }

bool UIRechargePack::IsClaimed(int index) const {
    // The list may be shorter than the card; a prize beyond its end counts as unclaimed.
    return index < UserData->claimed.Count() && UserData->claimed[index] == 1;
}
bool UIRechargePack::IsBonusDue() const {
    // The bonus has the index after the last prize: on a card with four prizes, 0 to 3, it is 4.
    return _cardData->HasBonusItem() && UserData->progress >= Max() && !IsClaimed(_cardData->items.Count());
}

// What the configuration doesn't know is taken from the nearest that it knows.
template <class T>
static Shared<T> Entry(const List<Shared<T>>& list, int number) {
    if (list.Empty()) throw Error("the recharge deal has no prizes");
    // Numbers count from 1. With three entries, 1 gives the first, 0 also the first, and 5 the
    // third.
    return list[Clamp(number - 1, 0, list.Count() - 1)];
}

void UIRechargePack::Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data,
                          bool logToAnalytics) {
    ShopPackItem::Init(inAppData, data, logToAnalytics);
    Play(Database::Audio()->ShopUIRechargeInitialize);
    // Keeps the record itself, so OnFrame can tell when the player data holds another one.
    UserData = Player::RechargePackData();
    _dataLevel = Entry(Database::ShopPacks()->RechargeData()->data, UserData->level);
    _cardData = Entry(_dataLevel->cards, UserData->card);
    title->SetText(Words(_dataLevel->title));
    static constexpr const char* looks[] = {"rare", "epic", "legendary"};
    // Levels 1 and 2 look rare and epic; from 3 on all look legendary.
    engine::Theme::Dress(Object(), looks[Clamp(UserData->level - 1, 0, 2)]);
    backdrop->SetSprite(Database::Sprites()->GetRechargeDealPopupBackgroundAsset(ToText(UserData->level)));
    // The same test as in OnBuyPack, so the caption matches what a tap does.
    textRealPrice->SetKey(IsBonusDue() ? "collect" : "recharge");
    SetSlotsData();
    bool isTimed = UserData->bonus >= 1 && UserData->reset;
    TotalProgressParent->SetActive(isTimed);
    if (isTimed) TotalProgressReset->Initialize(UserData->bonus);
}

void UIRechargePack::SetSlotsData() {
    struct Slot {
        std::string item;
        int amount, goal;
    };
    List<Slot> slots;
    int goal = Max(), before = 0;
    float reached = 0;  // of the prizes, each of which has the same part of the bar
    for (auto& item : _cardData->items) {
        slots.Add({item->id, item->amount, item->gems});
        // Finds the nearest goal not yet reached, for the text on the bar. It stays at Max() when
        // all are reached.
        if (item->gems > UserData->progress) goal = std::min(goal, item->gems);
        // Adds up how far each step is filled. With goals 100, 300, 600 and progress 200 the parts
        // are 1, 0.5 and 0, so the bar stands at 1.5 and the text aims for 300. The max(1, ...)
        // avoids dividing by zero when two goals are equal.
        reached += Clamp(float(UserData->progress - before) / float(std::max(1, item->gems - before)), 0.f, 1.f);
        before = item->gems;
    }
    // Taken before the bonus is added, so it marks the last regular prize and a higher index means
    // the bonus.
    int last = slots.Count() - 1;
    if (_cardData->HasBonusItem()) slots.Add({_cardData->BonusId(), _cardData->BonusAmount(), Max()});
    int index = 0;
    GameUtility::ShowCachedViews(SlotTemplate, slots, SlotsList, [&](Ptr<RechargeDealSlotItem> view, const Slot& slot) {
        bool isClaimed = IsClaimed(index), isBonus = index > last;
        view->Initialize(index, slot.item, slot.amount, slot.goal);
        view->ShowState(isClaimed, UserData->progress >= slot.goal);
        // The multiplier belongs to the last regular prize, and shows while that is unclaimed and
        // the bonus time still runs.
        bool isMultiplied = index == last && _dataLevel->bonus_reward > 1 && !isClaimed &&
                            TimeUtility::SecondsUntil(UserData->bonus) > 0;
        view->bonusPlate->SetActive(isBonus);
        view->bonusTopIcon->SetActive(isMultiplied || isBonus);
        view->multiplier->SetText(isBonus ? Words("recharge_bonus") : Format("x{0}", _dataLevel->bonus_reward));
        view->multiplierTimer->Object()->SetActive(isMultiplied);
        if (isMultiplied) view->multiplierTimer->Initialize(UserData->bonus);
        index++;
    });
    // The bonus adds a slot but no step of its own. With three prizes and a bonus the sum ends at
    // 3 of 4, so a finished card is set to 4.
    if (UserData->progress >= Max()) reached = float(slots.Count());
    SlotsProgress->Set(reached, slots.Count(),
                       GameUtility::NumberToString(UserData->progress) + "/" + GameUtility::NumberToString(goal));
}

// Sapphires come alone, or with the bundles.
void UIRechargePack::OnBuyPack() {
    // On a finished card the main button claims the bonus instead of leading to the shop.
    if (IsBonusDue()) return ClaimRechargeItem(_cardData->items.Count());
    auto& unlocks = *Player::Unlocks();
    // Both requirements must be met, hence the higher: with levels 5 and 8 the bundles open from
    // 8.
    bool hasBundles =
        Player::HeadquarterLevel() >= std::max(unlocks.bundle_hq_requirement, unlocks.value_bundle_unlock_level);
    GameUI::GetWindow<UIWindowShop>()->OpenSection(hasBundles ? ShopPages::ValueBundles : ShopPages::Sapphires, "",
                                                   false, true);
}

void UIRechargePack::ClaimRechargeItem(int index) {
    bool isBonus = index == _cardData->items.Count();
    // The card may be gone when the answer comes. Reward, record and badge are therefore handled
    // first, and the views only after the check on view.
    auto answered = [view = Ref(this), index, isBonus](HandledNetworkResponse& response) {
        if (!response.IsSuccessfull) return response.ShowErrorMessage();
        auto& audio = *Database::Audio();
        Play(isBonus ? audio.ShopUIButtonRecharge : audio.ShopUIRechargeCollectPlace);
        auto deal = Player::RechargePackData();
        auto claimed = response.GetData<UIRechargePack_ClaimResponse>();
        RewardItemUtility::Receive(claimed.item, true);
        while (deal->claimed.Count() <= index) deal->claimed.Add(0);
        // The loop above has filled the list with zeros up to this index: claiming index 3 in a
        // list of one entry adds three, and the last of them becomes 1.
        deal->claimed[index] = 1;
        NotificationRegistry::Instance->UpdateRechargeDeal();
        if (!view) return;
        view->SlotsList[index]->ShowState(true, true);
        view->textRealPrice->SetKey(view->IsBonusDue() ? "collect" : "recharge");
        if (isBonus) RestAfterTaps(view->Object());  // one tap too many doesn't go on to the sapphires
        // Keeps OnFrame from rebuilding at once when the record changes, so the claimed prize
        // stays visible for 1.5 seconds. RefreshView clears the flag.
        view->isCardOver = claimed.change;
        if (claimed.change)  // the next card was pushed meanwhile
            Tweens::After(1.5f, view, [view = view.Get()] { view->RefreshView(); });
    };
    Network::HandledRequest()->RequestClaimRechargeDeal(index, Free(answered));
}
void UIRechargePack::OnMainTimerEnded() {
    Tweens::After(1, this, [this] {
        Network::HandledRequest()->RequestRecharge(Bound(this, &UIRechargePack::OnNewDataRequested));
    });
}
void UIRechargePack::OnNewDataRequested(HandledNetworkResponse& response) {
    // After a failed request the card stays as it is.
    if (!response.IsSuccessfull) return;
    Player::OnReceivedRechargeData(response.responseObject);
    RefreshView();
}
void UIRechargePack::OnFrame() {
    ShopPackItem::OnFrame();
    // Notices that the record was replaced, not that its contents changed; that is why the claim
    // updates its slot itself.
    if (!isCardOver && UserData != Player::RechargePackData()) RefreshView();
}
void UIRechargePack::RefreshView() {
    isCardOver = false;
    // A rebuild isn't a new showing, so it passes false for the analytics.
    Init(_inAppData, _data, false);
}
void UIRechargePack::ShowInfo() {
    HoveringPopups::BasicInfo()
        ->Init(Words("recharge_deal_info_title"), Words("recharge_deal_info_body"))
        ->Open(HoveringPopups::Touch());
}
