/*
 * Runs the family exchange: stocked shields and boosters, bundles and points for gold coins,
 * donations, and a daily spin. UIExchange asks for the offer, builds a slot for each bundle and
 * usable item, and hands the rest to fixed panels. Each slot keeps a shared record of the offer,
 * checks a purchase before sending it, and writes the answer into that record and the family's or
 * player's balances before refreshing the shop. Renew later copies fresh numbers into the same
 * records, so slots need not be rebuilt. An empty objection text means "allowed" throughout.
 */
#include "game/alliance/FamilyExchange.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyShop.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/rewards/SpinWheels.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/UIShield.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowBuyRubies.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ExchangePointsData, cost, value, limit)
FIELDS(ExchangeBundleData, key, name, techPoints, blackCredits, cost, limit, benefitId, locked)
FIELDS(ExchangeItemData, itemId, coolDown, stockPrice, buyPrice, limit, stockLimit, benefitId, benefitLimitKey,
       benefitStockLimitKey, inStock, activeTime, coolDownTime, locked, duration, state)
FIELDS(ExhangeData, success, serverTime, techPoints, blackCredits, bundles, items, donation, dailySpin)
FIELDS(StockExchangeItemResponse, itemId, limit, inStock, stockLimit)
FIELDS(TakeExchangeItemResponse, expire, itemId, amount, itemsLeft, activeTime, coolDownTime, type)
FIELDS(FamilyDonationData, cost, techPoints, blackCredits, itemId, itemQty, userLimit)
FIELDS(DailyRewardItem, itemId, amount, level)
FIELDS(FamilyDailyRewardItem, item, amount, id, tiers, level, subStats, element)
FIELDS(FamilyDailyRewardData, item, nextClaim)
ENUM(ExchangeItemType, None, Shield, Booster)
ENUM(ExchangeBoostType, None, Cash, Energy, Army, Hero)
FIELDS(UIExchangeItem, content, contentLocked, textLocked, title, textLimit, textStockPrice, textStock, textBuyPrice,
       banner, buttonStock, buttonActivate, holderActive, holderCooldown, holderActivate, timerActive, timerCooldown,
       textCooldown)
OPERATIONS(UIExchangeItem, OnStock, OnActivate, OnInfoPressed, Refresh, OnTimerEnded)
FIELDS(UIExchangeBooster, BASE(UIExchangeItem), glow, background)
FIELDS(UIFamilyShieldBundle, BASE(UIExchangeItem), Shield1, Shield2, Shield3, grad1, grad2, grad3, gradientCenter)
FIELDS(UIExchangeBundle, content, contentLocked, title, price, techPoints, blackCredits, textLimit, textLocked, banner,
       buttonBuy)
OPERATIONS(UIExchangeBundle, Buy)
FIELDS(UIExchangePoints, price, reward, textLimit, button)
OPERATIONS(UIExchangePoints, ExchangeTechPoints, ExchangeBlackCredits)
FIELDS(UIExchangeFree, wheel, buttonSpin, textReset)
OPERATIONS(UIExchangeFree, Spin, OnGiveReward)
FIELDS(UIFamilyDonationBundle, itemInfo, textTechPoints, textCredits, textLimit, textQuantity, textPrice)
OPERATIONS(UIFamilyDonationBundle, Buy)
FIELDS(UIExchange, slotParent, scroll, bundleTemplate, shieldTemplate, boosterTemplate, pointsDeal, creditsDeal,
       freeSpin, donationBundle)

static std::string Amount(int64_t amount) { return GameUtility::NumberToString(amount); }
static std::string Remaining(int limit) { return Words("remaining", limit); }
// Dereferences without a test, so use it only while the player has a family.
static FamilyInfo& Family() { return *Player::Family(); }
// Item "4" is what the buyPrice of a stocked item is paid in.
static int Chips() { return Player::Inventory()->GetItemCount("4"); }

// True when there is nothing against it; otherwise the player reads why.
static bool Accepts(const std::string& objection) {
    // The objection is a text key, translated here. Since this shows a message, call it on a press
    // and not while drawing.
    if (!objection.empty()) SystemMessages::AddWarningMessage(Words(objection));
    return objection.empty();
}
// The empty text is kept out of Words, because Alliance::Allow must receive it unchanged to mean
// that the button is allowed.
static void Allow(Ptr<UIGameButton> button, const std::string& objection) {
    Alliance::Allow(button, objection.empty() ? "" : Words(objection));
}
static void ShowAvailable(Ptr<CanvasGroup> content, Ptr<SceneObject> locked, bool available) {
    // A locked slot stays visible at a quarter of its opacity but takes no touches.
    content->SetAlpha(available ? 1 : 0.25f);
    content->SetTouchable(available);
    GameUtility::SafeActive(locked, !available);
}
static std::string NeededBenefit(const std::string& id) {
    auto benefit = Database::Benefits()->GetBenefit(id);
    return benefit ? Words("benefit_required", benefit->Name()) : "";
}
static void RefreshShop() { GameUI::GetWindow<UIWindowFamilyShop>()->RefreshForChanges(); }

// ---- What the family stocks ----------------------------------------------------------------------------------------

void UIExchangeItem::Initialize(const Shared<ExchangeItemData>& data) {
    // Set first, because the stock button below and the subclasses' own steps read it. A subclass
    // calls this method before adding its title, picture and state.
    _data = data;
    textLimit->SetText(Remaining(data->limit));
    textStockPrice->SetText(data->stockPrice);
    textStock->SetText(Format("{0}<color=white>/{1}", data->inStock, data->stockLimit));
    textBuyPrice->SetText(data->buyPrice);
    HandleStockButton();
    textLocked->SetText(NeededBenefit(data->benefitId));
    // A lock dims the slot only if it names a benefit, since otherwise there is no requirement to
    // show.
    SetAvailabilityState(!data->locked || data->benefitId.empty());
}
void UIExchangeItem::SetAvailabilityState(bool state) { ShowAvailable(content, contentLocked, state); }

// The first objection that applies wins: rights, remaining limit, room, then credits. With 5 in
// stock and a stockLimit of 5 the result is "stock_is_full", even if credits are short as well.
// The button and the press share this method so they cannot disagree.
static std::string ObjectionToStock(const ExchangeItemData& data) {
    return !AllianceRoles::CanPressStockButton()     ? "shield_no_rights"
           : data.limit < 1                          ? "shield_no_remaining"
           : data.inStock >= data.stockLimit         ? "stock_is_full"
           : Family().blackCredits < data.stockPrice ? "out_of_black_credits"
                                                     : "";
}
void UIExchangeItem::HandleStockButton() { Allow(buttonStock, ObjectionToStock(*_data)); }
void UIExchangeItem::OnStock() {
    if (!Accepts(ObjectionToStock(*_data))) return;
    // Holds the record and not the slot, since the slot may be destroyed before the answer comes.
    auto stocked = [data = _data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        auto now = answer.GetData<StockExchangeItemResponse>();
        data->limit = now.limit;
        data->inStock = now.inStock;
        data->stockLimit = now.stockLimit;
        // The answer carries new counts but no price, so the price is taken off here from the
        // record.
        Family().blackCredits -= data->stockPrice;
        RefreshShop();
    };
    Network::Ask("StockExchangeItem", Json::Object("itemId", _data->itemId), Free(stocked));
}

std::string UIExchangeItem::ObjectionToTake() const {
    // Stock is checked before money. With 2 in stock, a price of 100 and 80 held, the result is
    // "out_of_market_credits".
    return _data->inStock < 1 ? "not_enough_items_in_stock" : Chips() < _data->buyPrice ? "out_of_market_credits" : "";
}
void UIExchangeItem::OnActivate() {
    if (!Accepts(ObjectionToTake())) return;
    auto taken = [data = _data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        auto now = answer.GetData<TakeExchangeItemResponse>();
        // An empty type marks a booster, any other a shield. The booster takes the end time
        // itself, while the shield takes the seconds left until then.
        if (now.type.empty()) {
            Velmo::Game::Instance->Features->UserBoosters->UpdateBooster(ToText(now.itemId), now.expire);
        } else {
            UIShield::Instance->OnSetShieldData(float(TimeUtility::SecondsUntil(now.expire)), now.type);
        }
        data->inStock = now.itemsLeft;
        data->activeTime = now.activeTime;
        data->coolDownTime = now.coolDownTime;
        // Sets a new total instead of subtracting, so the amount is read at this moment and not
        // when the request was sent: 120 held at a price of 50 leaves 70.
        Player::Inventory()->SetItemAmountByID("4", Chips() - data->buyPrice);
        RefreshShop();
    };
    Network::Ask("TakeExchangeItem", Json::Object("itemId", _data->itemId), Free(taken));
}

static void ShowOnly(const UIExchangeItem& slot, Ptr<SceneObject> shown) {
    // Passing null hides all three holders, and the activate button with them. ShowState uses that
    // for locked items.
    for (auto& each : {slot.holderActive, slot.holderCooldown, slot.holderActivate}) each->SetActive(each == shown);
    slot.buttonActivate->Object()->SetActive(shown == slot.holderActivate);
}
void UIExchangeItem::ShowState(int64_t activeUntil) {
    if (_data->locked) return ShowOnly(*this, nullptr);  // what it needs stands there
    // The given end time replaces the one in the record, because SetStateActive starts its
    // countdown from the record. Zero means nothing is running and leaves the record alone.
    if (activeUntil > 0) _data->activeTime = activeUntil;
    // An active effect goes before a cooldown. A cooldown with 1 second or less left counts as
    // over, so the slot can already be activated.
    activeUntil > 0                                      ? SetStateActive()
    : TimeUtility::SecondsUntil(_data->coolDownTime) > 1 ? SetStateOnCooldown()
                                                         : SetStateActivate();
}
// Its last second still counts.
void UIExchangeItem::OnTimerEnded() {
    // Refreshing at once could find the effect still running and show the active state again,
    // hence the second's delay.
    Tweens::After(1, this, [this] { Refresh(); });
}
void UIExchangeItem::SetStateActive() {
    ShowOnly(*this, holderActive);
    timerActive->Initialize(_data->activeTime);
}
void UIExchangeItem::SetStateOnCooldown() {
    ShowOnly(*this, holderCooldown);
    timerCooldown->Initialize(_data->coolDownTime);
}
void UIExchangeItem::SetStateActivate() {
    ShowOnly(*this, holderActivate);
    // This is how long the cooldown will last once the item is used, not time left on one.
    textCooldown->SetText(TimeUtility::SecondsToReadableTime(_data->coolDown));
    HandleActivateButton();
}

// ---- Boosters ------------------------------------------------------------------------------------------------------

struct ExchangeBoost {
    ExchangeBoostType type = ExchangeBoostType::None;
    const char* title = "";
    // A pointer to a member, not a sprite, so this static table can be filled before the sprite
    // database is there. Icon() applies it to the database later.
    Ref<Sprite> SpriteDatabase::*picture = nullptr;
    Color glow = Color::White, background = Color::White;
    CollectionItem::BoosterType group = CollectionItem::BoosterType::None;
};
using Group = CollectionItem::BoosterType;
// Keyed by benefit id, not item id. KindOf takes any key found here for a booster, so a new entry
// also gives that item a slot in the exchange.
static const Map<std::string, ExchangeBoost> Boosts = {
    {"DAA4",
     {ExchangeBoostType::Cash, "boost_cash_h", &SpriteDatabase::iconExchangeBoost_Cash, Color::Parse("#00FAA9"),
      Color::Parse("#00A27B"), Group::Cash}},
    {"DAA5",
     {ExchangeBoostType::Energy, "boost_energy_h", &SpriteDatabase::iconExchangeBoost_Energy, Color::Parse("#CE4968"),
      Color::Parse("#9B0E32"), Group::Energy}},
    {"DAA6",
     {ExchangeBoostType::Army, "boost_army_h", &SpriteDatabase::iconExchangeBoost_Army, Color::Parse("#0087BF"),
      Color::Parse("#005375"), Group::Army}},
    {"DAA7",
     {ExchangeBoostType::Hero, "boost_hero_h", &SpriteDatabase::iconExchangeBoost_Hero, Color::Parse("#ECD014"),
      Color::Parse("#F8A946"), Group::Hero}}};

// Sorts an item by the benefit that unlocks it. Build makes no slot for an item that comes out as
// None.
static ExchangeItemType KindOf(const ExchangeItemData& data) {
    static const List<std::string> shields{"DAA1", "DAA2", "DAA3"};
    return shields.Contains(data.benefitId)  ? ExchangeItemType::Shield
           : Boosts.Contains(data.benefitId) ? ExchangeItemType::Booster
                                             : ExchangeItemType::None;
}

const ExchangeBoost& UIExchangeBooster::Boost() const {
    // Has to be static because the method returns a reference. An unknown benefit then gives an
    // empty title and no picture.
    static const ExchangeBoost none;
    auto boost = Boosts.Find(_data->benefitId);
    return boost ? *boost : none;
}
std::string UIExchangeBooster::BoostName() const { return Words(Boost().title); }
Ptr<Sprite> UIExchangeBooster::Icon() const {
    return Boost().picture ? (*Database::Sprites()).*Boost().picture : nullptr;
}
Group UIExchangeBooster::ItemCollectionBoosterType() const { return Boost().group; }
void UIExchangeBooster::OnExtraColors() {
    GameUtility::SafeImgColor(glow, Boost().glow);
    GameUtility::SafeImgColor(background, Boost().background);
}
static int64_t BoostedUntil(Group group) { return Velmo::Game::Instance->Features->UserBoosters->ActiveUntil(group); }
void UIExchangeBooster::Initialize(const Shared<ExchangeItemData>& data) {
    // Must come first: Boost() looks up the benefit id in _data, which the base method sets.
    UIExchangeItem::Initialize(data);
    boostType = Boost().type;
    title->SetText(BoostName());
    banner->SetSprite(Icon());
    OnExtraColors();
    // Comes last, as it may go on to set the activate button, which depends on the boost's group.
    ShowState(BoostedUntil(ItemCollectionBoosterType()));
}
// The test is by group, so a running boost blocks any other of its group, whichever item started
// it. That reason is given before stock or price.
void UIExchangeBooster::HandleActivateButton() {
    Allow(buttonActivate,
          BoostedUntil(ItemCollectionBoosterType()) > 0 ? "boost_is_already_active" : ObjectionToTake());
}
void UIExchangeBooster::OnInfoPressed() {
    auto item = Managers::Collection()->GetItemDataById(ToText(_data->itemId));
    HoveringPopups::BasicInfo()
        ->Init(item->GetName(), item, 20)
        ->Open(HoveringPopups::Touch(), PivotPosition::bottomCenter);
}

// ---- Shields -------------------------------------------------------------------------------------------------------

static bool HasShield() { return UIShield::Instance && UIShield::Instance->ShieldActive(); }

void UIFamilyShieldBundle::Initialize(const Shared<ExchangeItemData>& data) {
    struct Look {
        int hours;
        Ref<Sprite> picture;
        Color color;
    };
    UIExchangeItem::Initialize(data);
    // Built on each call because the pictures and colours belong to this slot. The key is the item
    // id: 40002 gives 24 hours, Shield2 and grad2. An id not listed keeps the sample's look but
    // still gets its state below.
    const Map<int, Look> looks{
        {40001, {8, Shield1, grad1}}, {40002, {24, Shield2, grad2}}, {40003, {48, Shield3, grad3}}};
    if (auto look = looks.Find(data->itemId)) {
        GameUtility::SafeImgColor(gradientCenter, look->color);
        banner->SetSprite(look->picture);
        title->SetText(Words("family_shield_name", look->hours));
    }
    // The stored end time is passed on only while a shield is active; otherwise 0 leads on to the
    // cooldown or ready state.
    ShowState(HasShield() ? Velmo::Game::HomeData->shield : 0);
}
void UIFamilyShieldBundle::HandleActivateButton() {
    // Goes directly to Alliance::Allow because this text takes a parameter and is already
    // translated. It comes before all other objections.
    if (Player::MasterLeagueUnlocked())
        return Alliance::Allow(buttonActivate, Words("shield_is_not_available_at", Words("w_masterLeagueTitle")));
    Allow(buttonActivate, HasShield() ? "shield_is_already_active" : ObjectionToTake());
}
void UIFamilyShieldBundle::OnInfoPressed() {
    HoveringPopups::BasicInfo()
        ->Init(Words("family_shield_info_title"), Words("family_shield_info_description"), 20)
        ->Open(HoveringPopups::Touch(), PivotPosition::bottomCenter);
}

// ---- Bundles, points and credits for cash --------------------------------------------------------------------------

void UIExchangeBundle::Init(const Shared<ExchangeBundleData>& data) {
    _data = data;
    title->SetKey(data->name);
    price->SetText(Amount(data->cost));
    techPoints->SetText(Amount(data->techPoints));
    blackCredits->SetText(Amount(data->blackCredits));
    textLimit->SetText(Remaining(data->limit));
    // Without a picture for the key, the sample's banner stays.
    if (auto picture = Database::Sprites()->GetExchangeBundleBannerById(data->key)) banner->SetSprite(picture);
    SetAvailabilityState(!data->locked);
    textLocked->SetText(NeededBenefit(data->benefitId));
    // Too few gold coins do not block the button. The player can press it, and Buy then says what
    // is missing.
    Allow(buttonBuy, !AllianceRoles::CanUseExchange() ? "error_rights1" : data->limit < 1 ? "error_limitReached" : "");
}
void UIExchangeBundle::SetAvailabilityState(bool state) { ShowAvailable(content, contentLocked, state); }
void UIExchangeBundle::Buy() {
    // Checked again on the press, this time with the price. Rights come first, then coins, then
    // the limit.
    if (!Accepts(!AllianceRoles::CanUseExchange()   ? "error_rights1"
                 : Family().goldCoins < _data->cost ? "error_resources4"
                 : _data->limit < 1                 ? "error_limitReached"
                                                    : ""))
        return;
    auto bought = [data = _data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        // What was received and what it cost are both taken from the answer, not from the offer
        // shown, so the balances follow what the server did.
        Json received = answer.responseObject["received"];
        Family().techPoints += received["techPoints"].Int();
        Family().blackCredits += received["blackCredits"].Int();
        Family().goldCoins -= answer.responseObject["cost"].Int();
        // The answer's limit is not read, so the count is lowered here by one.
        data->limit--;
        RefreshShop();
    };
    Network::HandledRequest()->RequestExchangeBundle(_data->key, Free(bought));
}

void UIExchangePoints::Init(const Shared<ExchangePointsData>& data) {
    _data = data;
    price->SetText(Amount(data->cost));
    reward->SetText("+" + Amount(data->value));
    textLimit->SetText(Remaining(data->limit));
    Allow(button, !AllianceRoles::CanUseExchange() ? "error_rights1" : data->limit < 1 ? "EXCHANGE_LIMIT_REACHED" : "");
}
// Warns the player when it refuses, so call it on a press only. Here the limit is checked before
// the coins, the reverse of a bundle.
bool UIExchangePoints::MayExchange() const {
    return Accepts(!AllianceRoles::CanUseExchange()   ? "error_rights1"
                   : _data->limit < 1                 ? "EXCHANGE_LIMIT_REACHED"
                   : Family().goldCoins < _data->cost ? "error_resources4"
                                                      : "");
}
// Makes the answer handler for both deals. The member pointer says which balance grows: with
// techPoints, 500 received and a cost of 20 add 500 tech points and take 20 gold coins.
static ResponseCallback Exchanged(const Shared<ExchangePointsData>& deal, int FamilyInfo::*into) {
    return Free([deal, into](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        Family().*into += answer.responseObject["received"].Int();
        Family().goldCoins -= answer.responseObject["cost"].Int();
        deal->limit--;
        RefreshShop();
    });
}
void UIExchangePoints::ExchangeTechPoints() {
    if (MayExchange()) Network::HandledRequest()->RequestExchangeTechPoints(Exchanged(_data, &FamilyInfo::techPoints));
}
void UIExchangePoints::ExchangeBlackCredits() {
    if (MayExchange())
        Network::HandledRequest()->RequestExchangeBlackCredits(Exchanged(_data, &FamilyInfo::blackCredits));
}

// ---- A spin a day --------------------------------------------------------------------------------------------------

static FamilyDailyReward& DailyReward() { return *Player::Current()->familyDailyReward; }

void UIExchangeFree::Init(const List<Shared<DailyRewardItem>>& listOfItems) {
    isSpinning = false;
    // The last prize is recognised by item and amount together, as one item may appear in several
    // amounts. If none matches, the negative index becomes 0 below and the wheel starts at its
    // first item.
    int last = listOfItems.FindIndex([](auto& each) {
        return each->itemId == DailyReward().lastItemId && each->amount == DailyReward().lastAmount;
    });
    wheel->OnSetPredefinedItems(listOfItems);
    wheel->OnSetLastItem(std::max(last, 0));
    // OnFrame never computes a negative number of seconds, so -1 differs from any value and forces
    // a redraw on the next frame.
    secondsShown = -1;
}
void UIExchangeFree::OnFrame() {
    int64_t seconds = std::max<int64_t>(0, TimeUtility::SecondsUntil(DailyReward().nextClaimAt));
    // Stores the new value and compares the old one, so text and button are redrawn once a second
    // and not on each frame.
    if (std::exchange(secondsShown, seconds) == seconds) return;
    // The claim opens by the local countdown, without asking the server first.
    if (seconds < 1) DailyReward().canClaim = true;
    textReset->SetText(seconds < 1 ? Words("free") : TimeUtility::SecondsToReadableTime(seconds));
    // The button also stays blocked while the wheel turns, whatever the countdown says.
    OnManageSpinButton(!isSpinning && DailyReward().CanClaim());
}
void UIExchangeFree::OnManageSpinButton(bool canSpin) { Allow(buttonSpin, canSpin ? "" : "come_back_tomorrow"); }
// The prize is the player's before the wheel begins to turn.
static Shared<FamilyDailyRewardItem> Receive(const FamilyDailyRewardData& spun) {
    auto won = spun.item;
    auto item = Managers::Collection()->GetItemDataById(won->item);
    // An attachment is added as a single piece with its own id, level, stats and element. Anything
    // else only raises a count.
    if (item && item->IsAttachment())
        RewardItemUtility::AddAttachment(won->id, won->level, ToText(item->rarity()), ParseInt(won->item).value_or(0),
                                         ToText(item->category()), false, won->subStats, won->element);
    else
        RewardItemUtility::AddToInventory(won->item, won->amount);
    // The claim state is complete before UpdateNotifications runs, so that the call works with the
    // new claim time.
    auto& daily = DailyReward();
    daily.lastItemId = won->item;
    daily.lastAmount = won->amount;
    daily.canClaim = false;
    daily.nextClaimAt = spun.nextClaim;
    daily.UpdateNotifications();
    return won;
}
void UIExchangeFree::Spin() {
    // Tests and sets the flag in one step, so a second tap before the answer sends no second
    // request.
    if (std::exchange(isSpinning, true)) return;
    auto spun = [view = Ref(this)](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) answer.ShowErrorMessage();
        // Receiving comes before the test of the view, so the prize is booked even if the panel
        // has closed meanwhile.
        auto won = answer.IsSuccessfull ? Receive(answer.GetData<FamilyDailyRewardData>()) : nullptr;
        if (!view) return;
        view->secondsShown = -1;
        // A failed request clears the flag and the player may try again. After a success it stays
        // set until OnGiveReward.
        view->isSpinning = bool(won);
        view->reward = won;
        if (won) view->Turn();
    };
    Network::HandledRequest()->RequestFamilyDailyFreeSpin(Free(spun));
}
// Needs reward to be set, which Spin's answer does just before the call.
void UIExchangeFree::Turn() {
    auto item = Managers::Collection()->GetItemDataById(reward->item);
    wheel->OnSetTargetItem(item, reward->amount, reward->level);
    wheel->OnStartSpin();
}
void UIExchangeFree::OnGiveReward() {
    isSpinning = false;
    // Taken out and cleared, so a second call announces nothing. The item is already in the
    // inventory by now; what follows only tells the player.
    auto won = std::exchange(reward, nullptr);
    auto item = won ? Managers::Collection()->GetItemDataById(won->item) : nullptr;
    if (item && item->IsAttachment())
        SystemMessages::AddRewardMessage(ToText(item->category()), won->id, won->level, won->item);
    else if (won)
        RewardItemUtility::Tell(won->item, won->amount);
    RefreshShop();
}

// ---- Sapphires for the family --------------------------------------------------------------------------------------

void UIFamilyDonationBundle::Init(const Shared<FamilyDonationData>& given) {
    data = given;
    itemInfo->Initialize(Managers::Collection()->GetItemDataById(ToText(data->itemId)), 0);
    textPrice->SetText(Amount(data->cost));
    textTechPoints->SetText(Amount(data->techPoints));
    textCredits->SetText(Amount(data->blackCredits));
    textLimit->SetText(Remaining(data->userLimit));
    textQuantity->SetText("x" + Amount(data->itemQty));
    // A donation may give just one of the two, so an amount of zero is hidden instead of shown as
    // 0.
    GameUtility::SafeActive(textTechPoints, data->techPoints > 0);
    GameUtility::SafeActive(textCredits, data->blackCredits > 0);
}
void UIFamilyDonationBundle::Buy() {
    // Only the limit is an objection here. Too little gold is handled at the end, where the player
    // is taken to the purchase window instead of being warned.
    if (!Accepts(data->userLimit < 1 ? "error_limitReached" : "")) return;
    auto given = [view = Ref(this), data = data](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        Json received = answer.responseObject["received"];
        Family().techPoints += received["techPoints"].Int();
        Family().blackCredits += received["blackCredits"].Int();
        data->userLimit--;
        // Pays what the answer says it cost, which need not be the price shown.
        CashManager::PayWithCash(answer.responseObject["cost"].Int(), ResourceType::Gold, false);
        // Redraws this panel from the lowered limit, if it still exists.
        if (view) view->Init(data);
        RefreshShop();
    };
    if (CashManager::EnoughResources(data->cost, ResourceType::Gold))
        return Network::HandledRequest()->RequestDonateToFamily(Free(given));
    auto shop = GameUI::GetWindow<UIWindowFamilyShop>();
    shop->GoTo(GameUI::GetWindow<UIWindowBuyRubies>(), shop);
}

// ---- The whole exchange --------------------------------------------------------------------------------------------

void UIExchange::ToggleContent(bool on) {
    Object()->SetActive(on);
    GameUtility::SafeActive(scroll, false);  // until there is something in it
    // Turning on only sends the request, and the slots appear when Build gets the answer. Turning
    // off destroys them, so each opening starts from a new offer.
    on ? Network::HandledRequest()->RequestGetExhangeBundles(Bound(this, &UIExchange::Build)) : Clear();
}
void UIExchange::Clear() {
    // The objects are destroyed before the lists are emptied, since the lists are the way to reach
    // them. The fixed panels are not touched.
    for (auto& slot : bundles) slot->Object()->Destroy();
    for (auto& slot : items) slot->Object()->Destroy();
    bundles.Clear();
    items.Clear();
}
template <class Slot>
static Ptr<Slot> Add(const Ref<Slot>& sample, Ptr<SceneObject> parent) {
    Ptr<Slot> slot = SceneObject::CopyOf(sample, parent);
    // The copy is switched on explicitly, so the sample itself can stay hidden in the scene.
    slot->Object()->SetActive(true);
    return slot;
}
void UIExchange::Build(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    // Cleared again here, because a second answer would otherwise add its slots to those of the
    // first.
    Clear();
    // Held as one shared object: the family database receives it, and the slots keep records out
    // of it.
    auto offer = New<ExhangeData>(answer.GetData<ExhangeData>());
    Database::Family()->OnExchangeDataReceived(offer);
    for (auto& bundle : offer->bundles) bundles.Add(Add(bundleTemplate, slotParent))->Init(bundle);
    for (auto& item : offer->items) {
        auto kind = KindOf(*item);
        // A shield and a booster need different samples. An item of neither kind is passed over.
        if (kind == ExchangeItemType::Shield) items.Add(Add(shieldTemplate, slotParent))->Initialize(item);
        if (kind == ExchangeItemType::Booster) items.Add(Add(boosterTemplate, slotParent))->Initialize(item);
    }
    pointsDeal->Init(offer->techPoints);
    creditsDeal->Init(offer->blackCredits);
    donationBundle->Init(offer->donation);
    freeSpin->Init(offer->dailySpin);
    // Shown once all panels are filled, which ends the hiding begun in ToggleContent.
    GameUtility::SafeActive(scroll, true);
    scroll->SetNormalizedPosition({0, 1});
}
template <class Record, class Key>
static void Renewed(const Shared<Record>& shown, const List<Shared<Record>>& offered, Key key) {
    // Copies the values into the record already shown instead of swapping the pointer, so the slot
    // and other holders all see them. The key is a pointer to the member to compare. A record that
    // is no longer offered keeps its old values.
    for (auto& each : offered)
        if ((*each).*key == (*shown).*key) *shown = *each;
}
void UIExchange::Renew() {
    auto renewed = [this](HandledNetworkResponse& answer) {
        // A failure is passed over silently, as the old numbers can stay on screen. An empty
        // points deal means Build has not filled the panels yet.
        if (!answer.IsSuccessfull || !pointsDeal->_data) return;
        auto now = answer.GetData<ExhangeData>();
        // Bundles match by key and items by item id. Slots are neither added nor removed here, and
        // the donation and the wheel keep their data.
        for (auto& slot : bundles) Renewed(slot->_data, now.bundles, &ExchangeBundleData::key);
        for (auto& slot : items) Renewed(slot->_data, now.items, &ExchangeItemData::itemId);
        *pointsDeal->_data = *now.techPoints;
        *creditsDeal->_data = *now.blackCredits;
        RefreshSlots();
    };
    Network::AskAside("GetExchangePacks", Bound(this, renewed));
}
// Redraws from the records in hand without asking the server.
void UIExchange::RefreshSlots() {
    for (auto& slot : bundles) slot->Init(slot->_data);
    for (auto& slot : items) slot->Refresh();
    // The two fixed deals exist before any offer does, so they are skipped while they have no
    // record.
    for (auto& slot : {pointsDeal, creditsDeal})
        if (slot->_data) slot->Init(slot->_data);
}
