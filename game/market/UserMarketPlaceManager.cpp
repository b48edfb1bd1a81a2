/*
 * Keeps the player's market items and open offers in step with the server, and carries out trade
 * and the use of consumables. Requests fill the two lists; answers to the player's actions and
 * pushes about purchases, sales and ended offers then change them. Known entries of myItems are
 * overwritten rather than replaced, so whoever holds one sees the new values. OnChanged tells
 * listeners of changes that come by push or by catching up. Using a consumable goes through a
 * check, a question and a request. Times are game timestamps in milliseconds.
 */
#include "game/market/UserMarketPlaceManager.h"

#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/basescreens/processes/UIWindowActiveProcesses.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIShield.h"
#include "game/hud/UIWindowValidate.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/market/SkinLogic.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/Environment.h"

using ConsumableType = MarketPlaceDatabase::ConsumableType;

static void Warn(const std::string& key) { SystemMessages::AddWarningMessage(Words(key)); }
// Also a successful answer may carry an error.
static bool Worked(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) {
        answer.ShowRawErrorMessage();
        return false;
    }
    // An absent error and an explicit null both mean success. With an error object its message is
    // shown and the caller gets false.
    Json error = answer.responseObject["error"];
    if (error.IsNone() || error.IsNull()) return true;
    SystemMessages::AddWarningMessage(error["message"].Text());
    return false;
}

// Returns the very object the list holds, so callers can change the entry through it, or null when
// the id is unknown. The result shares ownership and outlives a removal from the list.
static Shared<MarketPlaceItemData> FindItem(const Shared<MarketPlaceViewData>& view, const std::string& id) {
    auto item = view->results.Find([&](auto& entry) { return entry->id == id; });
    return item ? *item : nullptr;
}
static void RemoveItem(const Shared<MarketPlaceViewData>& view, const std::string& id) {
    view->results.RemoveAll([&](auto& entry) { return entry->id == id; });
}

// The time of the last reckoning starts at the present, so that any collection taken later counts
// as newer than it until WebCronRunFinished says otherwise.
UserMarketPlaceManager::UserMarketPlaceManager() : timeFinishCronWeb(TimeHelper::GameTimestamp()) {
    LocalizationManager::OnLanguageChanged.Add(this, &UserMarketPlaceManager::Translate);
    App::OnPause.Add(this, [this](bool paused) {
        // CatchUp asks with the current player's id, so nothing is done on a return to the game
        // while there is no player.
        if (!paused && Player::Current()) CatchUp();  // offers may have ended
    });
}
// Items keep their own translated texts, so a change of language has to reach the entries of both
// lists.
void UserMarketPlaceManager::Translate() {
    for (auto& view : {myItems, myListingItems})
        for (auto& item : view->results) item->Translate();
}

// ---- What the player has -------------------------------------------------------------------------------------------

List<Shared<MarketPlaceItemData>> UserMarketPlaceManager::GetAvailableMarketItemByCategory(
    MarketItemCategory category) {
    // An item whose pieces are all on offer stays in myItems with an availableQuantity of 0, and
    // is left out here.
    return myItems->results.Where(
        [category](auto& item) { return item->category == category && item->availableQuantity > 0; });
}
// Adds an offer once. One already listed under the same id keeps its old entry and isn't
// refreshed.
void UserMarketPlaceManager::UpdateMyListingItem(const Shared<MarketPlaceItemData>& listing) {
    if (!FindItem(myListingItems, listing->id)) myListingItems->results.Add(listing);
}
void UserMarketPlaceManager::OnListedItemExpire(const std::string& listingId) {
    RemoveItem(myListingItems, listingId);
    CatchUp();  // the server gives the item back once it is asked
}

// Puts the item at the end of the list without a duplicate. With A, B and C in the list, a new B
// is copied into the known B, which is removed and added again: A, C, B. The local known keeps the
// object alive in between. The collection counts as fresh from now on.
void UserMarketPlaceManager::TakeItem(const Shared<MarketPlaceItemData>& item) {
    auto known = FindItem(myItems, item->id);
    if (known) *known = *item;
    RemoveItem(myItems, item->id);
    myItems->results.Add(known ? known : item);
    dictUpdateCollection.Set(item->collectionId, TimeHelper::GameTimestamp());
}
// Whoever still offers some keeps the item, though none is left to use.
bool UserMarketPlaceManager::IsUsedUp(const MarketPlaceItemData& item) const {
    return item.availableQuantity < 1 &&
           !myListingItems->results.Any([&](auto& listing) { return listing->collectionItemId == item.id; });
}

// The start waits for both lists: what can't be read must not stop it.
static void Take(HandledNetworkResponse& answer, const std::function<void()>& take) {
    answer.IsSuccessfull ? (void)Guard("the player's market items", take) : answer.ShowRawErrorMessage();
}
// The answer replaces the whole of myItems, so entries it doesn't contain are dropped. For those
// already known the old object takes the new values and goes into the new list in place of the new
// object.
void UserMarketPlaceManager::TakeItems(HandledNetworkResponse& answer) {
    Take(answer, [&] {
        auto items = MarketPlaceViewData::From(answer.GetData<Shared<MarketCollectionItemGameResponse>>());
        // By reference, because the assignment at the end of the loop has to change the entry in
        // the list itself.
        for (auto& item : items->results) {
            dictUpdateCollection.Set(item->collectionId, TimeHelper::GameTimestamp());
            auto known = FindItem(myItems, item->id);
            if (!known) continue;
            *known = *item;  // a screen may show it
            item = known;
        }
        myItems = items;
    });
}
void UserMarketPlaceManager::TakeListings(HandledNetworkResponse& answer) {
    Take(answer, [&] {
        auto listings = answer.GetData<Shared<ListingItemGameResponse>>();
        // Cancelled offers are dropped before the conversion, so they never get into
        // myListingItems here.
        listings->results.RemoveAll([](auto& listing) { return listing->status == "CANCELLED"; });
        myListingItems = MarketPlaceViewData::From(listings);
    });
}
// Sales are told only to players who are there, and offers that ended only to those who ask. Whoever has no line now
// asks again once it is back.
void UserMarketPlaceManager::CatchUp() {
    // Unlike Take, this drops a failed answer without a message and raises nothing. The two
    // requests are answered separately, so at the first OnChanged one list may be new and the
    // other still old.
    auto ask = [this](const char* list, void (UserMarketPlaceManager::*take)(HandledNetworkResponse&)) {
        auto answered = [this, take](HandledNetworkResponse& answer) {
            if (!answer.IsSuccessfull) return;
            (this->*take)(answer);
            OnChanged.Raise();
        };
        Network::HandledRequest()->GetMarketOwner(list, Player::Current()->id, Bound(this, answered));
    };
    ask("Items", &UserMarketPlaceManager::TakeItems);
    ask("ListedItems", &UserMarketPlaceManager::TakeListings);
}

// The callback is taken by value, since the coroutine goes on after the caller has returned. It
// runs after failed answers too and is no sign of success.
Routine UserMarketPlaceManager::RequestMyItems(int offset, int limit, std::function<void()> onCallBack) {
    engine::Result<> answered;
    auto take = [this, answered](HandledNetworkResponse& answer) {
        TakeItems(answer);
        // Completed whether or not the items could be taken, or the routine would wait forever.
        answered.Complete();
    };
    Network::HandledRequest()->RequestMarketMyItems(offset, limit, Bound(this, take));
    co_await answered;
    if (onCallBack) onCallBack();
}
Routine UserMarketPlaceManager::RequestMyListingItems(int offset, int limit, std::function<void()> onCallBack) {
    engine::Result<> answered;
    auto take = [this, answered](HandledNetworkResponse& answer) {
        TakeListings(answer);
        answered.Complete();
    };
    // Works as RequestMyItems does, but for the offers.
    Network::HandledRequest()->RequestMarketMyItems_ListedItem(offset, limit, Bound(this, take));
    co_await answered;
    if (onCallBack) onCallBack();
}

// The server reckons prices and volumes anew every now and then, and whoever sells wants to know today's.
void UserMarketPlaceManager::RequestUpdateCollection(const std::string& collectionId,
                                                     std::function<void()> onCallBack) {
    // Three minutes in milliseconds.
    constexpr int64_t Fresh = 180'000;
    int64_t now = TimeHelper::GameTimestamp(), taken = dictUpdateCollection.Get(collectionId, now);
    // Data is fresh if it was taken after the last reckoning and is at most three minutes old.
    // Taken at 100,000, it serves at 250,000 but is asked for again at 300,000. A reckoning that
    // ended at 200,000 makes it stale at once.
    if (taken >= timeFinishCronWeb && now - taken <= Fresh) {
        if (onCallBack) onCallBack();
        return;
    }
    auto take = [this, onCallBack](HandledNetworkResponse& answer) {
        Json error = answer.responseObject["error"];
        if (!answer.IsSuccessfull)
            answer.ShowRawErrorMessage();
        else if (error.IsNone() || error.IsNull())
            UpdateCollection(answer.GetData<Shared<MarketCollectionGame>>());
        // Runs after a failure as well, so that whoever waits can go on with the old prices.
        if (onCallBack) onCallBack();
    };
    Network::HandledRequest()->RequestCollectionById(collectionId, Bound(this, take));
}
// The one collection is passed to each entry of both lists that belongs to it, so items and offers
// show the same prices.
void UserMarketPlaceManager::UpdateCollection(const Shared<MarketCollectionGame>& collection) {
    dictUpdateCollection.Set(collection->id, TimeHelper::GameTimestamp());
    for (auto& view : {myItems, myListingItems})
        for (auto& item : view->results)
            if (item->collectionId == collection->id) item->UpdateCollection(collection);
}

// Decorations of the base count among the player's own buildings, too. They are placed from here: no badge calls for
// them where others are built.
static bool StandsOnBase(const MarketPlaceItemData& item) {
    return item.category == MarketItemCategory::DECORATION &&
           item.numberId >= DecorationDatabase::BaseDecorationIdStart;
}
// Adds one entry per call, so several pieces of the same decoration make several entries.
static void AddToBuildings(const MarketPlaceItemData& item) {
    if (StandsOnBase(item))
        Player::Current()->specialBuildings.Add(New<SpecialBuildingData>(SpecialBuildingData{ToText(item.numberId)}));
}
static void TakeFromBuildings(const MarketPlaceItemData& item) {
    auto& owned = Player::Current()->specialBuildings;
    // Looks for an entry without a uniqueId and removes the first one found. Of three entries with
    // the same id, where just the first has a uniqueId, the second goes. Entries with a uniqueId
    // are left alone.
    int stored =
        owned.FindIndex([&](auto& each) { return each->id == ToText(item.numberId) && each->uniqueId.empty(); });
    if (StandsOnBase(item) && stored >= 0) owned.RemoveAt(stored);
}

// ---- Trade ---------------------------------------------------------------------------------------------------------

void UserMarketPlaceManager::ListingMarketItem(const Shared<MarketPlaceItemData>& item, int64_t price, int duration,
                                               ResponseCallback onCallback) {
    if (item->availableQuantity < 1) return Warn("not_enough_item_for_sale");
    bool inUse = GameLogic::Instance()->SkinLogic->IsSkinEquipped(item->id) ||
                 DecorationUtilities::IsDecorationTypePlaced(item->numberId);
    // Just the last available piece is held back while in use. With two available and one in use,
    // one can still be offered.
    if (item->availableQuantity == 1 && inUse) return Warn("item_is_equipped");
    // Captures the id and not the item, as the entry is looked up again when the answer comes. The
    // callback runs only if the offer was accepted.
    auto take = [this, id = item->id, onCallback](HandledNetworkResponse& answer) {
        if (!Worked(answer)) return;
        if (auto mine = FindItem(myItems, id)) {
            // The entry stays in myItems even at 0, because the piece on offer still belongs to
            // the player and may come back.
            mine->availableQuantity--;
            TakeFromBuildings(*mine);
        }
        // Without a listing in the answer the count still falls, but no offer is added here.
        if (Json listing = answer.responseObject["listing"]; listing.IsObject()) {
            auto offer = FromJson<Shared<ListingItemGame>>(listing);
            auto offered = MarketPlaceItemData::From(offer);
            offered->IsSelling = true;
            UpdateMyListingItem(offered);
            UpdateCollection(offer->collectionItem->collection);  // more of its kind are for sale now
        }
        if (onCallback) onCallback(answer);
    };
    Network::HandledRequest()->ListingMarketItem(item->id, price, duration, Bound(this, take));
}

// Undoes what ListingMarketItem did: the piece becomes available again, the offer goes and a base
// decoration returns to the buildings.
void UserMarketPlaceManager::CancelListingMarketItem(const std::string& listingId, ResponseCallback onCallback) {
    auto take = [this, onCallback](HandledNetworkResponse& answer) {
        // The callback isn't run in this case; CatchUp fetches both lists instead.
        if (!Worked(answer)) return CatchUp();  // it may have ended or been sold
        auto listing = answer.GetData<CancelListingMarketItemResponse>();
        // A known entry just gets its count raised, from 0 to 1 for example. An unknown one is
        // taken from the answer, if the answer carries it.
        if (auto mine = FindItem(myItems, listing.collectionItemId)) {
            mine->availableQuantity++;
            if (listing.collectionItem) mine->updatedAt = listing.collectionItem->updatedAt;
        } else if (listing.collectionItem) {
            TakeItem(MarketPlaceItemData::From(listing.collectionItem));
        }
        RemoveItem(myListingItems, listing.id);
        if (listing.collectionItem) {
            AddToBuildings(*MarketPlaceItemData::From(listing.collectionItem));
            UpdateCollection(listing.collectionItem->collection);
        }
        if (onCallback) onCallback(answer);
    };
    Network::HandledRequest()->CancelListingMarketItem(listingId, Bound(this, take));
}

// Checks price and fee against separate resources before asking: the price against MarketRuby, the
// fee against Gold. The bought item isn't added here but in MarketplacePurchaseUpdate, when the
// server reports the purchase.
void UserMarketPlaceManager::BuyingMarketItem(const Shared<MarketPlaceItemData>& itemData, int64_t finalPrice,
                                              ResponseCallback callback) {
    auto amount = [](ResourceType type) { return Player::PrimaryWorld()->GetResourceContainer(type)->current(); };
    // Having exactly the price is enough: 100 pays for 100.
    if (amount(ResourceType::MarketRuby) < finalPrice) return Warn("message_not_enough_ruby");
    // An item without a fee object costs no fee.
    int64_t fee = itemData->fee ? itemData->fee->GetSapphire() : 0;
    if (fee > amount(ResourceType::Gold)) {
        Warn("need_more_aphire");
        return CashManager::AskToBuyMoreResource(ResourceType::Gold, fee);
    }
    auto take = [callback](HandledNetworkResponse& answer) {
        // Called to show an error; its result doesn't hold back the callback, which therefore has
        // to look at the answer itself.
        Worked(answer);
        if (callback) callback(answer);
    };
    Network::HandledRequest()->RequestBuyItemNft(itemData->id, 1, Bound(this, take));
}

// ---- Consumables ---------------------------------------------------------------------------------------------------

std::string UserMarketPlaceManager::Obstruction(const MarketPlaceDatabase::ConsumableItemConfig& config) {
    // Returns the first reason found against a use, or an empty string if there is none. The order
    // decides which reason the player reads: level first, then one of the same type still running,
    // then a lack of work to speed up.
    if (std::string level = config.LevelObstruction(Player::HeadquarterLevel()); !level.empty()) return level;
    if (auto running = Managers::Consumables()->GetConsumableByType(config.ItemType)) {
        // Milliseconds become whole seconds: 90,500 left count as 90.
        std::string time =
            TimeUtility::SecondsToReadableTime((running->cooldownEndAt - TimeHelper::GameTimestamp()) / 1000, 5);
        return GameUtility::FormatLocalize("toast_noti_cons_be_cooldown", "{time}", time);
    }
    bool builds = Managers::Processes()->allProcesses.Any([](auto& process) { return process->isBuildingProcess(); });
    if (config.ItemType == ConsumableType::Building && !builds) return Words("dont_have_process_building");
    auto army = Managers::Recruitment();
    if (config.ItemType == ConsumableType::RallyPoint && army->GetTrainingTotalSecondsLeft_ForBoost() <= 0)
        return Words(army->CurrentTrainingUnit() ? "army_is_full" : "army_idle");  // it would be lost for nothing
    return "";
}
// Otherwise the player is told why not.
static bool CanUse(ConsumableType kind, const MarketPlaceDatabase::ConsumableItemConfig& config) {
    if (std::string problem = UserMarketPlaceManager::Obstruction(config); !problem.empty()) {
        SystemMessages::AddWarningMessage(problem);
        return false;
    }
    bool storage = kind == ConsumableType::GoldStorage || kind == ConsumableType::OilStorage;
    // For other kinds this falls to Flowers, but the test below ends at !storage before reading
    // it.
    auto resource = kind == ConsumableType::GoldStorage ? ResourceType::Cash : ResourceType::Flowers;
    if (!storage || !Player::PrimaryWorld()->GetResourceContainer(resource)->isFull()) return true;
    SystemMessages::AddWarningMessage(Words("warning_storage_full"), true, true);
    return false;
}

static std::string Question(ConsumableType kind, const std::string& name,
                            const MarketPlaceDatabase::ConsumableItemConfig& config) {
    // A kind with the value 3 gives desc_confirm_cons_3000. The placeholders in each text must
    // match the ones replaced in its case below.
    std::string key = Format("desc_confirm_cons_{0}", int(kind) * 1000);
    std::string time = TimeUtility::SecondsToReadableTime(config.EffectDuration);
    using enum MarketPlaceDatabase::ConsumableType;
    switch (kind) {
        case RallyPoint:
        case Building:
        case Airdrop:
            return GameUtility::FormatLocalize(key, "{name}", Capitals(name));
        case Shield:
            return GameUtility::FormatLocalize(key, {"{name}", "{time}"}, {name, time});
        case GoldStorage:
        case OilStorage:
        case GoldCollector:
        case OilRig:
        case RecruitUnits:
            return GameUtility::FormatLocalize(key, {"{name}", "{effect}", "{time}"},
                                               {Capitals(name), Format("{0}%", config.Value), time});
        default:
            return "";
    }
}

void UserMarketPlaceManager::UsingConsumable(const Shared<MarketPlaceItemData>& itemData, const std::string& objectId,
                                             std::function<void()> onSuccess) {
    auto config = Database::MarketPlaceDatabase()->GetConsumableConfig(itemData->IdItemConfig());
    // A type of -1 or a missing configuration ends here, so config can be dereferenced from now
    // on.
    if (itemData->type == -1 || !config) return SystemMessages::AddMessage(Words("coming_soon"));
    // Integer division gets the kind from the type: 3002 gives 3, for which Question then builds
    // the key ending in 3000.
    auto kind = ConsumableType(itemData->type / 1000);
    if (!CanUse(kind, *config)) return;
    // Opens the question for a given target and sends the request on a yes. The text is made now
    // and captured, so the dialog doesn't need the configuration later.
    auto ask = [this, itemData, question = Question(kind, itemData->name, *config)](const std::string& target,
                                                                                    std::function<void()> done) {
        auto answer = [this, itemData, target, done](bool yes) {
            if (yes) RequestUseConsumable(itemData, target, done);
        };
        GameUI::GetWindow<UIWindowValidate>()->TryOpen("Yes", "No", itemData->name, question, answer,
                                                       ValidationType::ValidationYellowAndCloseButton, 0, false,
                                                       ValidationFontStyle::RajdhaniBold, true);
    };
    // The target is known or not needed, so the question can come at once.
    if (kind != ConsumableType::Building || !objectId.empty()) return ask(objectId, onSuccess);

    // The player chooses what gets ready.
    Ref<UIWindowActiveProcesses> window = GameUI::GetWindow<UIWindowActiveProcesses>();
    window->UseMarketConsumable([=](const std::string& processId) {
        // The chosen process becomes the target, and FinishBuilding later looks it up by this id.
        ask(processId, [=] {
            if (onSuccess) onSuccess();
            // The answer comes later, when the window or its view may be gone, so both are
            // checked.
            auto view = window ? As<UIActiveProcessesView>(window->view) : nullptr;
            // The count of the entry in myItems has been lowered before this runs, and shows here
            // if itemData is that same object.
            if (view) view->RefreshUIByConsumable(itemData->availableQuantity > 0);
        });
    });
    window->Open();
}

// Turns the end time into the seconds left. Does nothing while there is no shield display.
static void ShowShield(int64_t until) {
    if (UIShield::Instance) UIShield::Instance->OnSetShieldData(float((until - TimeHelper::GameTimestamp()) / 1000));
}
// Goes from the process to the object it works on and ends the work as if its time had run out.
// The process, the object or its builder process may be missing, and then nothing happens.
static void FinishBuilding(const std::string& processId) {
    auto process = Managers::Processes()->GetProcessByID(processId);
    auto object = process ? Player::PrimaryWorld()->GetEnvironment(process->target) : nullptr;
    if (object && object->builderProcess()) object->builderProcess()->OnNaturalFinish();
}
// Sends the use without checks or question, so callers make them first, as UsingConsumable and the
// training capsule popup do.
void UserMarketPlaceManager::RequestUseConsumable(const Shared<MarketPlaceItemData>& itemData, const std::string& objId,
                                                  std::function<void()> onSuccess) {
    auto take = [this, objId, onSuccess](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
        Json result = answer.responseObject;
        if (result["data"].IsObject()) {
            auto used = New<UserConsumableData>(FromJson<UserConsumableData>(result["data"]));
            // From here on Obstruction can find the consumable among those running.
            Managers::Consumables()->AddUserConsumableData(used);
            if (auto mine = FindItem(myItems, used->marketId)) {
                // Both counts fall before the test below, which needs the new availableQuantity.
                // The entry stays while an offer for it is open.
                mine->availableQuantity--;
                mine->totalItems--;
                if (IsUsedUp(*mine)) {
                    mine->totalOwners--;
                    RemoveItem(myItems, mine->id);
                }
            }
        }
        // The answer's fields, not the kind of consumable, decide what else happens: a shield end
        // updates the display, an endDate finishes the process named by objId.
        if (result.Has("shieldExpired")) ShowShield(result["shieldExpired"].Long());
        if (result.Has("endDate")) FinishBuilding(objId);
        // Comes last, so that callers find the counts already changed.
        if (onSuccess) onSuccess();
    };
    Network::HandledRequest()->UseConsumable(itemData->id, objId, Bound(this, take));
}

// ---- What the server tells -----------------------------------------------------------------------------------------

void UserMarketPlaceManager::MarketplacePurchaseUpdate(const Json& push) {
    auto item = MarketPlaceItemData::From(FromJson<MarketplacePurchaseUpdateResponse>(push).buyerCollectionItem);
    TakeItem(item);
    AddToBuildings(*item);
    OnChanged.Raise();
    SystemMessages::AddMessage(Words("toast_buy_market_item_success"));
}
void UserMarketPlaceManager::MarketplaceItemSold(const Json& push) {
    auto sale = FromJson<MarketplaceItemSoldResponse>(push);
    auto item = MarketPlaceItemData::From(sale.ownerCollectionItem);
    // The sold offer must go before IsUsedUp is asked, or it would still count as open and keep an
    // item with nothing left.
    RemoveItem(myListingItems, sale.item->gamePurchase->id);
    // With nothing available and no other offer the item goes; otherwise its new counts are taken.
    // The buildings need no change, as ListingMarketItem took the decoration out when it was
    // offered.
    IsUsedUp(*item) ? RemoveItem(myItems, item->id) : TakeItem(item);
    OnChanged.Raise();
    SystemMessages::AddMessage(Words("toast_market_item_sold", item->name));
}
// Gives the piece back as a cancelled offer does, but the counts come from the pushed item instead
// of being raised by one.
void UserMarketPlaceManager::MarketplaceItemListingExpired(const Json& push) {
    auto listing = FromJson<ListingItemGame>(push["item"]);
    auto item = MarketPlaceItemData::From(listing.collectionItem);
    TakeItem(item);
    AddToBuildings(*item);
    RemoveItem(myListingItems, listing.id);
    OnChanged.Raise();
}
void UserMarketPlaceManager::WebCronRunFinished(const Json& push) {
    // Collections taken before this time are asked for again at the next RequestUpdateCollection,
    // even within the three minutes.
    if (push.Has("time")) timeFinishCronWeb = push["time"].Long();
}
