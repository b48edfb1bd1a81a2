/*
 * Sells cases in the shop: one card for each chest, a preview of the wheel, and a weekly deal paid
 * through the store. A card buys for sapphires or takes its free chest when the time has come, and
 * both ways end in BuyResponse, which settles the cost and opens the chest. The deal arrives from
 * the server after the panel is enabled, and its purchase goes to the store first and then to the
 * server with the receipt. The free chest times are kept with the player, so the cards only read
 * them.
 */
#include "game/shop/Briefcases.h"

#include "engine/ui/Theme.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/economy/rewards/UIItemWheel.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/PreviewStrips.h"
#include "game/shop/ShopPackItem.h"
#include "game/shop/UIPopupShopChestBuy.h"
#include "game/shop/UIWindowShop.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIBriefcases_BriefcaseServerData, packageId, title, availableAt, items)
FIELDS(UIBriefcases_BriefcaseServer, packs)
FIELDS(UIBriefcaseItem, _briefcaseImage, _chestBg, _name, _price, _txtContains, _btnBuy, _btnGetFree, _containerFreeIn,
       _timerFreeIn, wheel)
OPERATIONS(UIBriefcaseItem, OpenInfo, Buy, GetFree, RefreshFreeChest)
FIELDS(UIBriefcases, _briefcaseItem, _packExtraHolder, _packHeader, _packCooldown, _packCooldownHolder, _packGems,
       _packChests, _packPrice, _packBuyButton, _limit, _packNotification, wheelPreview)
OPERATIONS(UIBriefcases, OnWeeklyDealAvailable, OnPurchaseWeeklyDeal)

// ---- A chest -------------------------------------------------------------------------------------------------------

static Shared<PlayerInfo_FreeChest> FreeChestOf(const std::string& id) {
    // Null means that this kind of chest is never given for free to this player, which is
    // different from one that is free later.
    auto found = Player::Current()->freeChests.Find([&](auto& chest) { return chest->id == id; });
    return found ? *found : nullptr;
}
// Keeps three cases apart: no value for a chest without a free version, a time in the past for one
// that can be taken now, and a time ahead for one that is still to come.
std::optional<int64_t> UIBriefcaseItem::FreeIn() const {
    auto free = FreeChestOf(_data->id);
    return free ? std::optional(free->nextPremiumBox) : std::nullopt;
}
// What the card shows of a case: of the better ones only what makes them better, in any order.
static List<std::string> Preview(const ChestData& chest) {
    // Keeps only prizes at least as rare as the chest itself.
    auto catalogue = Managers::Collection();
    auto shown = UIPopupShopChestBuy::PossiblePrizes(chest).Where(
        [&](auto& id) { return catalogue->GetItemDataById(id)->rarity() >= chest.rarity; });
    auto& dice = Random::Shared();
    // A Fisher-Yates shuffle from the back: with four prizes, slot 3 swaps with one of 0 to 3,
    // then slot 2 with one of 0 to 2. The i + 1 lets a prize stay where it is. An empty list
    // starts at -1 and skips the loop.
    for (int i = shown.Count() - 1; i > 0; i--) std::swap(shown[i], shown[dice.Range(0, i + 1)]);
    return shown;
}
void UIBriefcaseItem::Init(Ptr<ChestData> chest) {
    // Set first, because RefreshFreeChest at the end looks up the free chest by this record's ID.
    _data = chest;
    _briefcaseImage->SetSprite(chest->ChestVisual()->icon);
    _name->SetText(chest->Name());
    _price->SetText(GameUtility::NumberToString(chest->Price()));
    _txtContains->SetText(Format("x{0}", chest->Data()->totalItems));
    wheel->Init(Preview(*chest));
    engine::Theme::Dress(Object(), ToText(chest->rarity));
    // A season's cases come in its colours, with its sign behind them.
    auto look = Database::UI()->GetShopBriefcaseThemeByType(chest->ChestVisual()->themeType);
    // Set on every call, because cards are reused and a former theme's sign must not stay behind
    // an ordinary chest.
    _chestBg->Object()->SetActive(look && look->headerGraphicSprite);
    if (look) {
        engine::Theme::Dress(Object(), "tinted");
        Object()->Need<Graphic>()->SetColor(look->baseColor);
        GameUtility::SafeSprite(_chestBg, look->headerGraphicSprite);
    }
    RefreshFreeChest();
}
// Without a free version only the buy button shows. Once the time is reached the free button
// replaces it. Before that the buy button stays and a countdown joins it. The timer is started
// only in this last case, since otherwise there is no time ahead to count to.
void UIBriefcaseItem::RefreshFreeChest() {
    auto free = FreeIn();
    bool isFree = free && TimeUtility::TimestampReached(*free);
    _btnBuy->SetActive(!isFree);
    _btnGetFree->SetActive(isFree);
    _containerFreeIn->SetActive(free && !isFree);
    if (free && !isFree) _timerFreeIn->Initialize(*free);
}
void UIBriefcaseItem::OpenInfo() { GameUI::GetWindow<UIPopupShopChestBuy>()->Open(_data); }

static void BuyChest(Ref<ChestData> chest) {
    // The purchase hands itself over as what to do once the player can pay. Starting from the top
    // checks the price again.
    auto buy = [chest] { BuyChest(chest); };
    if (!CashManager::Agrees({.price = chest->Price()}, buy)) return;
    // The callback holds the chest and not the card, so the answer can be dealt with even when the
    // card has gone in the meantime.
    Network::HandledRequest()->RequestShopChest(
        chest->id, Free([chest](HandledNetworkResponse& answer) { UIBriefcaseItem::BuyResponse(chest, answer); }));
}
void UIBriefcaseItem::Buy() { BuyChest(_data); }
void UIBriefcaseItem::GetFree() {
    Network::HandledRequest()->RequestFreeShopChest(
        _data->id, Free([chest = _data](HandledNetworkResponse& answer) { BuyResponse(chest, answer); }));
}
// The shop waits behind the opened chest. It may be closed by now: the chest is the player's all the same.
void UIBriefcaseItem::BuyResponse(Ptr<ChestData> chest, HandledNetworkResponse& response) {
    // On a refusal nothing has been taken from the purse yet, so showing the message is enough.
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    // A number under "timeout" marks the answer to a free chest and gives the time of the next
    // one; without it the chest was paid for.
    if (Json free = response.responseObject["timeout"]; free.IsNumber()) {
        // Used without a check: the free button shows only when FreeIn has found this record.
        auto record = FreeChestOf(chest->id);
        record->nextPremiumBox = free.Long();
        record->UpdateNotif();
    } else {
        // The game takes the price off its own count only now, after the server has agreed.
        CashManager::PayWithCash(chest->Price(), ResourceType::Gold);
    }
    auto again = [chest = Ref<ChestData>(chest)] { BuyChest(chest); };
    auto opening = GameUI::GetWindow<UIWindowWheelOfFortune>();
    // When a chest is opened again from the opening window itself, that window stays and just
    // starts over. Coming from the shop, everything else is closed first.
    if (!opening->isOpen()) GameUI::CloseAllWindows();
    // The two callbacks are the ways on from here: buy the same chest once more, or return to the
    // cases page of the shop.
    opening->Open(
        chest->id, response.GetData<ChestItems>().items, again,
        [] { GameUI::GetWindow<UIWindowShop>()->Open(ShopPages::Briefcases, true); }, "STORE");
}

// ---- All chests, and the weekly deal -------------------------------------------------------------------------------

static List<WheelCell> OnTheWheel() {
    auto& levels = Database::PlayerDatabase()->freeWheelInfo->items;
    List<WheelCell> cells;
    // The level is held within the list: with five entries, level 7 reads index 4. An empty list
    // would give -1, so at least one entry must exist. Chests that are unknown or have no chance
    // are left off the wheel.
    for (auto& each : levels[Clamp(Player::Vip()->vipLevel, 0, levels.Count() - 1)]->chests)
        if (auto chest = Database::Chests()->GetChestDataByID(each->chestId); chest && each->chance > 0)
            cells.Add({chest->ChestVisual()->icon, chest->id, int(chest->rarity)});
    return cells;
}
void UIBriefcases::OnEnabled() {
    // Each visit counts from zero, because the time until the tap on the deal is reported with it.
    secondsSinceOpenView = 0;
    wheelPreview->OnInitWheelPreviewItems(OnTheWheel());
    wheelPreview->OnForceUpdate();
    auto sold = Database::Chests()->listOfPredefinedChests.Where([](auto& chest) { return chest->ShowInShop(); });
    GameUtility::ShowCachedViews(_briefcaseItem, sold, cards,
                                 [](Ptr<UIBriefcaseItem> card, const Ref<ChestData>& chest) { card->Init(chest); });
    // A deal from an earlier visit can show at once, while the request below fetches the current
    // one.
    _packExtraHolder->SetActive(weeklyDeal != nullptr);
    Network::UnhandledRequest()->RequestRotationPacks();  // the answer comes as a push
}
void UIBriefcases::Refresh() {
    // The chests stay the same here; only their free state can have changed with time.
    for (auto& card : cards) card->RefreshFreeChest();
}

void UIBriefcases::OnResponse(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto deals = response.GetData<UIBriefcases_BriefcaseServer>().packs;
    // The deal needs both an offer from the server and a player for whom loot boxes are not
    // locked.
    _packExtraHolder->SetActive(!deals.Empty() && !Player::Current()->LootboxLocked());
    if (deals.Empty()) return;
    // Only the first deal is shown, and the purchase below reads its ID from this field.
    weeklyDeal = deals[0];
    _packHeader->SetText(Words(weeklyDeal->title));
    for (auto& item : weeklyDeal->items)
        (item->assignedItemID() == "92" ? _packGems : _packChests)
            ->SetText(Format("x{0}", GameUtility::NumberToString(item->amount)));
    LIB::SetIAPPrice(weeklyDeal->packageId, _packPrice);
    _limit->SetText(Named(Words("lifetime_amount"), "1"));
    ShowWeeklyDeal(weeklyDeal->availableAt);
}
void UIBriefcases::ShowWeeklyDeal(int64_t availableAt) {
    // Less than one second left counts as available, so the player does not meet a countdown at
    // zero.
    bool isAvailable = TimeUtility::SecondsUntil(availableAt) < 1;
    _packBuyButton->Object()->SetActive(isAvailable);
    // A purchase still being confirmed leaves the button in view but dimmed to half and not
    // usable, with the reason as its text. The notification goes away as well, since there is
    // nothing left to do.
    bool isPaid = GameNetworkPurchasing::IsConfirming(weeklyDeal->packageId);
    _packBuyButton->SetInteractionState(!isPaid, isPaid ? 0.5f : 1, Words("purchase_being_confirmed"));
    _packCooldownHolder->SetActive(!isAvailable);
    _packNotification->SetActive(isAvailable && !isPaid);
    if (!isAvailable) _packCooldown->Initialize(availableAt);
}

void UIBriefcases::OnPurchaseWeeklyDeal() {
    std::string id = weeklyDeal->packageId;
    // One purchase at a time: a second tap before the store has answered does nothing and is not
    // counted as a click.
    if (waitForPackBuy) return;
    // Set before the store is called, so that the flag is already up if the answer comes at once.
    waitForPackBuy = true;
    ShopVisits::Click(id, secondsSinceOpenView);
    LIB::PurchaseProduct(id, PurchaseType::STARTER_PACK, Bound(this, &UIBriefcases::ProcessInapp));
}
void UIBriefcases::ProcessInapp(bool success, const Shared<engine::StoreProduct>& product) {
    // Cleared whatever the outcome, or a cancelled purchase would block the button from then on.
    waitForPackBuy = false;
    // The receipt is sent only for a success that also names its product. The server's answer, not
    // the store's, then changes the deal's display.
    if (success && product)
        Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(
            product->receipt, weeklyDeal->packageId, "STARTER_PACK",
            Bound(this, &UIBriefcases::OnProcessInappResponse));
}
// The answer carries the next time the deal can be bought; a time ahead swaps the button for the
// countdown.
void UIBriefcases::OnProcessInappResponse(const Json& answer) { ShowWeeklyDeal(answer["availableAt"].Long()); }
