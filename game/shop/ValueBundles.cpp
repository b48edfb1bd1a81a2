/*
 * Sells bundles that come back with time, and shows them as a list. UIValueBundles asks the server
 * for the packs, keeps the answer in Player::ShopPacksData and fills one row for each pack. A
 * purchase runs from Buy through the store to ProcessInapp, from there with the receipt to the
 * server, and ends in OnBought, which draws the next pack or marks this one as sold out. The list
 * asks again by itself when the packs expire or a request failed. UIValueBundles_Extra stands
 * apart: it copies the prefab of one offer and fills that.
 */
#include "game/shop/ValueBundles.h"

#include "engine/files/Settings.h"
#include "game/boot/SystemController.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/ShopPackItem.h"
#include "game/shop/UIPackIcon.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

// The lists name the widgets and templates. What a row gathers while it runs, such as its pack,
// its tiles and the purchase flag, is left out.
FIELDS(UIValueBundleItem, textTitle, textSubtitle, textBonus, textAmountLeft, textPrice, textLockedLevel, holderBonus,
       holderSoldOut, holderLocked, notification, banner, itemTemplate, buttonBuy, resetTimer)
OPERATIONS(UIValueBundleItem, Buy)
FIELDS(UIValueBundles, itemTemplate, timer)
FIELDS(UIValueBundles_Extra)

using engine::Settings;

// ---- A bundle ------------------------------------------------------------------------------------------------------

void UIValueBundleItem::Init(const Shared<ShopPacks_Pack>& data) {
    // Kept first, because RefreshAvailability and ManageNotifications below read assignedData and
    // not the parameter. The same row can be filled again, by a new answer or by OnBought, so each
    // widget is set whatever it showed before.
    assignedData = data;
    textTitle->SetText(data->Title());
    textSubtitle->SetText(
        Words("w_shopBundleItemGoldvalue",
              Format("<color=#FFE334>{0}</color>", GameUtility::NumberToString(data->TotalItemGoldValue()))));
    // A bonus of 25 shows "+25%". A bonus of 0 still writes "+0%", but its holder is hidden on the
    // next line.
    textBonus->SetText(Format("+{0}%", data->bonusValue));
    holderBonus->SetActive(data->bonusValue > 0);
    banner->SetSprite(UIPackIcon::PictureOf(data->PackageId()));
    LIB::SetIAPPrice(data->packageId, textPrice);
    GameUtility::ShowCachedViews(itemTemplate, data->items, listOfItems,
                                 [](Ptr<UIItemInfo> tile, const Shared<ShopPacks_Item>& item) {
                                     // An item that the collection does not know hides its tile,
                                     // and Initialize never gets a null. The state is set both
                                     // ways, so a tile used again for a known item comes back.
                                     auto known = Managers::Collection()->GetItemDataById(item->assignedItemID());
                                     tile->Object()->SetActive(known != nullptr);
                                     if (known) tile->Initialize(known, item->amount, item->level);
                                 });
    // Both read the pack through assignedData, and OnBought and OnFrame call RefreshAvailability
    // alone when only the stock or the level has changed.
    RefreshAvailability();
    ManageNotifications();
}
// Puts the row in one of three states: locked, sold out or for sale. With a needed level of 5 and
// a headquarters of 4, three left are hidden behind the lock. At level 5 the amount and the button
// appear; with none left, the sold out holder does.
void UIValueBundleItem::RefreshAvailability() {
    int level = Player::Unlocks()->PackUnlockValue(assignedData->packageId);
    // A pack that is not available counts as empty, whatever its quantity says: 3 left but not
    // available gives 0.
    int left = assignedData->isAvailable ? assignedData->quantity : 0;
    bool isLocked = Player::HeadquarterLevel() < level;
    textLockedLevel->SetText(Words("core_lvl_req_spec", ToText(level)));
    textAmountLeft->SetText(Words("remaining_quantity", ToText(left)));
    textAmountLeft->Object()->SetActive(!isLocked);
    holderLocked->SetActive(isLocked);
    // The lock goes before sold out, so the two holders never show together. The timer needs a
    // reset that is still ahead; after it, the row only says sold out.
    bool isGone = !isLocked && left < 1, comesBack = isGone && !TimeUtility::TimestampReached(assignedData->resetAt);
    holderSoldOut->SetActive(isGone);
    // The parent is switched, so what stands beside the timer goes with it.
    resetTimer->Object()->Parent()->SetActive(comesBack);
    if (comesBack) resetTimer->Initialize(assignedData->resetAt);
    buttonBuy->Object()->SetActive(!isLocked && left > 0);
}

// A bundle is new until its button was pressed, and again with the next ones; for each player of this device.
void UIValueBundleItem::ManageNotifications() {
    // The key is made of the category, not the package, so bundles of one category share their
    // mark. For category "a" the entries are user_value_bundle_a, id_value_bundle_a and
    // state_value_bundle_a.
    std::string key = "value_bundle_" + assignedData->category, reset = ToText(assignedData->resetAt);
    // Another player or another reset time starts afresh: a saved 400 against a resetAt of 500
    // sets the state back to 0. Without a saved time the default "0" equals a resetAt of 0, and
    // then the player alone decides.
    bool isKnown = Settings::Text("user_" + key) == Player::Current()->id && Settings::Text("id_" + key, "0") == reset;
    if (!isKnown) {
        Settings::SetText("user_" + key, Player::Current()->id);
        Settings::SetText("id_" + key, reset);
        Settings::SetInt("state_" + key, 0);
        Settings::Save();
    }
    // Read after the block above, which may just have set the state to 0. Buy writes the 1. A
    // bundle with no quantity gets no mark.
    notification->SetActive(assignedData->quantity > 0 && Settings::Int("state_" + key) != 1);
}

// Each press clears the mark and is counted, even while a purchase is under way; the check after
// that only keeps the store from being asked twice.
void UIValueBundleItem::Buy() {
    notification->SetActive(false);
    // Has to be the same key that ManageNotifications builds, or the mark returns with the next
    // Init.
    Settings::SetInt("state_value_bundle_" + assignedData->category, 1);
    Settings::Save();
    ShopVisits::Click(assignedData->packageId, _timeElapsed);
    if (waitForPackBuy) return;
    // Set before the store is called, so that an answer that comes at once can already clear it.
    waitForPackBuy = true;
    LIB::PurchaseProduct(assignedData->packageId, PurchaseType::STARTER_PACK,
                         Bound(this, &UIValueBundleItem::ProcessInapp));
}
void UIValueBundleItem::ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product) {
    // Cleared on failure too, so that a cancelled purchase can be tried again. It falls before the
    // server has seen the receipt.
    waitForPackBuy = false;
    // Without a product there is no receipt, and nothing is sent.
    if (isSuccessfull && product)
        Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(
            product->receipt, assignedData->packageId, "STARTER_PACK", Bound(this, &UIValueBundleItem::OnBought));
}
void UIValueBundleItem::OnBought(const Json& answer) {
    // A next pack with an id takes this row at once, without asking for the whole list. A missing
    // one, or one with an empty id, leads on to the lines below.
    if (auto next = FromJson<ShopNewPack>(answer).nextPack; next && !next->packageId.empty()) return Init(next);
    if (answer["packId"].Text() != assignedData->packageId) return;  // new ones came while it was paid for
    // Marked here without waiting for a new list. The quantity also drives the notification, which
    // does not look at isAvailable.
    assignedData->quantity = 0;
    assignedData->isAvailable = false;
    RefreshAvailability();
}

// ---- All of them, and one offer ------------------------------------------------------------------------------------

void UIValueBundles::OnEnabled() { Refresh(); }
void UIValueBundles::Refresh() {
    // Sets the flag and tests its old value in one step: a second call before the answer does
    // nothing.
    if (std::exchange(isAsking, true)) return;
    Network::HandledRequest()->RequestGetShopPacks(Bound(this, &UIValueBundles::OnAnswer));
}
void UIValueBundles::OnAnswer(HandledNetworkResponse& answer) {
    // Cleared before the return for failures, or no later Refresh would get through.
    isAsking = false;
    hasFailed = !answer.IsSuccessfull;
    // Holds back OnFrame only; OnEnabled asks at once. A failure at 100 seconds is tried again
    // from 130, a success that has already expired from 101. The unscaled clock runs on when game
    // time is slowed.
    askAgainAt = Time::UnscaledNow() + (answer.IsSuccessfull ? 1 : 30);
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    auto received = answer.GetData<ShopPacks>();
    auto& packs = *Player::ShopPacksData;
    // Only these two are taken over, so the rest of the player's object stays as it was. OnFrame
    // reads both to see when the list is over.
    packs.packs = received.packs;
    packs.expireAt = received.expireAt;
    // Sorted before the rows are made, because they follow the order of the list.
    packs.packs.SortBy([](auto& pack) { return pack->SortIndex(); });
    timer->Initialize(packs.expireAt);
    GameUtility::ShowCachedViews(
        itemTemplate, packs.packs, listOfItems,
        [](Ptr<UIValueBundleItem> row, const Shared<ShopPacks_Pack>& pack) { row->Init(pack); });
}
void UIValueBundles::OnFrame() {
    // A higher headquarters can open locked rows. The packs stay the same, so the server is not
    // asked.
    if (headquarters.HasGrown())
        for (auto& row : listOfItems) row->RefreshAvailability();
    auto& packs = *Player::ShopPacksData;
    // An empty list does not count as over; otherwise a shop without packs would be asked for
    // again and again.
    bool isOver = hasFailed || (!packs.packs.Empty() && TimeUtility::TimestampReached(packs.expireAt));
    auto line = Network::Handler();  // at midnight others ask, too
    // Waits for its own pause and until no other request is running. The line may be null, so it
    // is tested before it is used.
    if (isOver && Time::UnscaledNow() >= askAgainAt && line && !line->isRequesting) Refresh();
}

// The copy lives only while this is shown; Init has to be called again for a new one.
void UIValueBundles_Extra::OnDisabled() {
    if (packItem) packItem->Object()->Destroy();
}
void UIValueBundles_Extra::Init(const std::string& offerId, bool logToAnalytics) {
    // The old copy goes before the new offer is looked up, so an unknown offer leaves the place
    // empty.
    if (packItem) packItem->Object()->Destroy();
    auto product = LIB::System()->Purchasing->GetInstantOfferByPackageId(offerId);
    // Null when there is no such product, when its data is of another kind, or when the offer has
    // no look of its own; the next line then stops.
    auto offer = product ? As<InAppPurchaseOfferData>(product->data) : nullptr;
    if (!offer || !offer->prefab) return;
    auto pack = offer->prefab->Copy(Object());
    // Switched on here, whatever state the prefab was saved in, before it is filled.
    pack->SetActive(true);
    packItem = pack->Get<ShopPackItem>();
    packItem->Init(offer, Player::ShopPacksData->GetOfferPackByID(offerId), logToAnalytics);
}
