/*
 * Sends store purchases to the server and follows each one until it is granted or can never be.
 * One purchase is current, in the LAST_BUY fields, and the rest wait in a queue; both are written
 * to the settings so that they survive a restart. OnFrame runs two clocks: one for an answer that
 * is overdue, one for the next request. Each response handler calls Finish, which pairs the answer
 * with its receipt, frees the input and either settles the purchase or plans another try. What was
 * bought is then given out, or left to the screen that waits for it.
 */
#include "game/economy/purchases/GameNetworkPurchasing.h"

#include "engine/files/Settings.h"
#include "game/account/Analytics.h"
#include "game/boot/MainSceneHandler.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/offers/SpecialDealManager.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipPremium.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/RewardItemUtility.h"
#include "game/shop/UIWindowPackPopup.h"
#include "game/shop/UIWindowShop.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/localization/Words.h"

FIELDS(Receipt, Store, TransactionID, Payload)
FIELDS(myspecial, orderId, packageName, productId, purchaseTime, purchaseState, purchaseToken, subscriptionId)
FIELDS(UnconfirmedPurchase, receipt, id, type)
FIELDS(ValidatedInApp, success, productId, gold, totalGold)
FIELDS(ShopTriggerPack, triggeredPacks)
FIELDS(VipResponseClaimSpin, nextSpinAvailable, chestId)
FIELDS(GameNetworkPurchasing, BASE(BaseBehaviour), maxRetryTimesForPurchase)
OPERATIONS(GameNetworkPurchasing, OnCheckPurchaseFollow, OnCheckPurchaseFollowWithValidate, RecheckIAP,
           OnClearSafePurchaseCheck, OnRecievedAnswerFromValidation)

using engine::Settings;

// Used twice: as the longest wait for an answer, and as the pause before asking again.
static constexpr float SecondsToAnswer = 15;

// Whoever blocks the input relies on Finish, or on the time limit in OnFrame, to free it again.
static void BlockInput() {
    if (auto wait = GameUI::ServerWait()) wait->Show()->BlockInput();
}
static void AllowInput() {
    if (auto wait = GameUI::ServerWait()) wait->Hide()->EnableInput();
}

// ---- What is kept until the server has granted it

static constexpr const char* OthersKey = "LAST_BUY_OTHERS";
static List<UnconfirmedPurchase> KeptOthers() {
    List<UnconfirmedPurchase> kept;
    ReadInto(kept, Json::TryParse(Settings::Text(OthersKey)));
    return kept;
}

void GameNetworkPurchasing::Keep() const {
    // An empty value deletes its key, so a settled purchase leaves nothing behind for the next
    // start to pick up.
    auto keep = [](const char* key, const std::string& value) {
        value.empty() ? Settings::Delete(key) : Settings::SetText(key, value);
    };
    keep("LAST_BUY_R", LAST_BUY_R);
    keep("LAST_BUY_SSID", LAST_BUY_SSID);
    keep("LAST_BUY_TYPE", LAST_BUY_TYPE);
    keep(OthersKey, others.Empty() ? "" : ToJson(others).Write());
    Settings::Save();
}

void GameNetworkPurchasing::OnStartFollowPurchase(const std::string& receipt, const std::string& id,
                                                  const std::string& type, bool instant) {
    // An unfinished purchase with another receipt moves to the queue instead of being overwritten.
    // With A current and B queued, following B gives the queue B, A, and the next line takes B
    // out, so no receipt is both current and queued.
    if (!LAST_BUY_R.empty() && LAST_BUY_R != receipt) others.Add({LAST_BUY_R, LAST_BUY_SSID, LAST_BUY_TYPE});
    others.RemoveAll([&](auto& purchase) { return purchase.receipt == receipt; });
    LAST_BUY_R = receipt;
    LAST_BUY_SSID = id;
    LAST_BUY_TYPE = type;
    retryTimesForPurchase = 0;
    isWaitingGameLoadPurchaseCheck = instant;
    // Zero would mean that no request is planned, so an instant check uses a tiny positive time
    // that runs out within a frame or so.
    timeToRequestAgainPurchase = instant ? 0.001f : SecondsToAnswer;
    Keep();
}
bool GameNetworkPurchasing::IsConfirming(const std::string& productId) {
    auto connector = Network::Connector();
    auto& purchases = *connector->NetworkPurchasing;
    std::string id = IAPConverter::ToUniversalId(productId);
    // Both ids are converted first, so a store's id and the universal one can match. An empty id
    // matches nothing, or an idle state could look like a purchase.
    auto isThat = [&](const std::string& other) { return !other.empty() && IAPConverter::ToUniversalId(other) == id; };
    return isThat(purchases.LAST_BUY_SSID) || purchases.others.Any([&](auto& each) { return isThat(each.id); });
}
bool GameNetworkPurchasing::WarnIfConfirming(const std::string& productId) {
    if (!IsConfirming(productId)) return false;
    SystemMessages::AddWarningMessage(Words("purchase_being_confirmed"));
    return true;
}
// Also before there is a connection.
void GameNetworkPurchasing::KeepForLater(const UnconfirmedPurchase& purchase) {
    // Works on the stored list and not on the object's queue; OnCheckPurchaseFollow reads it in
    // later.
    auto kept = KeptOthers();
    kept.Add(purchase);
    Settings::SetText(OthersKey, ToJson(kept).Write());
    Settings::Save();
}
void GameNetworkPurchasing::OnCheckPurchaseFollow() {
    // The queue must be loaded first: OnStartFollowPurchase saves it again, and an unloaded queue
    // would wipe the stored one.
    others = KeptOthers();
    std::string receipt = Settings::Text("LAST_BUY_R"), id = Settings::Text("LAST_BUY_SSID");
    if (!receipt.empty() && !id.empty())
        OnStartFollowPurchase(receipt, id, Settings::Text("LAST_BUY_TYPE"), true);
    else
        FollowNext();
}
void GameNetworkPurchasing::OnCheckPurchaseFollowWithValidate() {
    if (Network::Connector() && Network::Connector()->isConnected()) OnCheckPurchaseFollow();
}
void GameNetworkPurchasing::FollowNext() {
    if (others.Empty()) return;
    // A copy, because OnStartFollowPurchase takes references and the entry is removed before the
    // call. As that method puts an unfinished purchase at the end, the queue goes round: with A
    // current and B, C queued, B becomes current and C, A wait.
    auto next = others[0];
    others.RemoveAt(0);
    OnStartFollowPurchase(next.receipt, next.id, next.type, true);
}
void GameNetworkPurchasing::OnClearSafePurchaseCheck() {
    // The flag is still set only if the check at the start has not been sent yet.
    if (std::exchange(isWaitingGameLoadPurchaseCheck, false)) AllowInput();
    Settings::SetText("TrackPageVisitId", "");
    timeToRequestAgainPurchase = 0;
    // After a success the remaining purchases get a full round of turns again.
    putBack = 0;
    // The fields are emptied before Keep, which then deletes their keys, and before FollowNext,
    // which would otherwise put the settled purchase back in the queue.
    LAST_BUY_R = LAST_BUY_SSID = LAST_BUY_TYPE = "";
    Keep();
    FollowNext();
}
void GameNetworkPurchasing::OnRecievedAnswerFromValidation() { timeToRequestAgainPurchase = SecondsToAnswer; }
void GameNetworkPurchasing::RecheckIAP() { Send(LAST_BUY_R, LAST_BUY_SSID, LAST_BUY_TYPE, true); }

void GameNetworkPurchasing::OnFrame() {
    auto connector = Network::Connector();
    if (!connector || !connector->HomeDownloader->allDone) return;
    // What a purchase gives needs the shelves and windows that the start still fills.
    if (!MainSceneHandler::Instance || !MainSceneHandler::Instance->homeDataInitialized) return;
    // A negative value means that no answer is awaited. Unscaled time is used, so a slowed or
    // stopped game can't keep the input blocked. When the limit passes, the input is freed and the
    // current purchase is planned for another try.
    if (waitedForAnswer >= 0 && (waitedForAnswer += Time::UnscaledDelta()) > SecondsToAnswer) {
        waitedForAnswer = -1;
        AllowInput();
        if (!LAST_BUY_R.empty()) OnRecievedAnswerFromValidation();
    }
    // Zero or less means that nothing is planned.
    if (timeToRequestAgainPurchase <= 0) return;
    timeToRequestAgainPurchase -= Time::Delta();
    if (timeToRequestAgainPurchase > 0) return;
    // The count starts over with each purchase that becomes current. Only the first request of an
    // instant check blocks the input, since the exchange clears the flag; later tries run in the
    // background.
    if (++retryTimesForPurchase <= maxRetryTimesForPurchase)
        Send(LAST_BUY_R, LAST_BUY_SSID, LAST_BUY_TYPE, std::exchange(isWaitingGameLoadPurchaseCheck, false));
    else if (putBack++ < others.Count())
        FollowNext();  // this one has its turn again later, at the latest after the next start
}

// ---- Asking the server

Json GameNetworkPurchasing::PlayStoreReceipt(const std::string& data) {
    // The receipt is JSON within JSON: its Payload is text that holds an object, whose json field
    // is again text with the purchase record. Each layer needs a parse of its own.
    auto payload = FromJson<PayloadAndroid>(Json::TryParse(FromJson<Receipt>(Json::TryParse(data)).Payload));
    auto record = FromJson<myspecial>(Json::TryParse(payload.json));
    return Json::Object("orderId", record.orderId, "packageName", record.packageName, "productId", record.productId,
                        "purchaseTime", record.purchaseTime, "purchaseState", record.purchaseState, "purchaseToken",
                        record.purchaseToken);
}

static std::string RequestOf(const std::string& purchaseType) {
    static const Map<std::string, std::string> requests = {{"GOLD", "BuyGemPack"},
                                                           {"SAPPHIRE", "BuyGemPack"},
                                                           {"STARTER_PACK", "BuyPack"},
                                                           {"PROMO", "BuyPack"},
                                                           {"VIP_PACK", "PaidVipWheelSpin"},
                                                           {"SUBSCRIPTION", "BuyVipPremium"},
                                                           {"NEW_PLAYER_PREMIUM", "TogetherWeRise/BuyPremium"},
                                                           {"NEW_PLAYER_PREMIUM_B", "NewPlayerEvent/BuyPremium"}};
    // An unknown type gives an empty name, on which Send gives up.
    return requests.Get(purchaseType, "");
}

void GameNetworkPurchasing::Send(const std::string& receipt, const std::string& id, const std::string& type,
                                 bool playerWaits) {
    std::string request = RequestOf(type);
    // This check must come before the input is blocked, because without a request no answer would
    // free it.
    if (receipt.empty() || request.empty()) return;
    if (playerWaits) BlockInput();
    // The clock starts for background requests too, so a lost answer still leads to another try.
    waitedForAnswer = 0;
    Json fields = Json::Object("packageId", id, "receipt", PlayStoreReceipt(receipt));
    fields.Set("currency", std::string(StoreInappPurchase::Currency));
    fields.Set("trackId", Settings::Text("TrackPageVisitId"));
    auto packet = New<DataPacket>(fields);
    Network::Connector()->Send(request, packet);
    // The receipt is filed under the packet's timestamp. Answers carry that stamp back, which lets
    // Finish tell apart several requests under way.
    asked.Set(packet->jsonObject()["clientTimestamp"].Long(), receipt);
}
void GameNetworkPurchasing::SendPurchaseDataToServer(const std::string& receipt, const std::string& id,
                                                     const std::string& purchaseType,
                                                     std::function<void(Json)> callback) {
    if (receipt.empty()) return;
    // Only the latest purchase has a screen: a second call replaces the receipt and callback of
    // the first. Both are set before sending so that the answer finds them. Retries are not
    // arranged here but by OnStartFollowPurchase.
    receiptOfScreen = receipt;
    // The wrapper is stored even if the caller passed no callback, so TellScreen counts such a
    // purchase as having a screen.
    customIAPCallback = [callback = std::move(callback)](const Json& answer) {
        if (auto analytics = AnalyticsManager::Instance()) analytics->LogEvent("purchase_success");
        if (callback) callback(answer);
    };
    Send(receipt, id, purchaseType, true);
    static const Set<std::string> deals = {"STARTER_PACK", "VIP_PACK", "GOLD", "PROMO"};
    if (deals.Contains(purchaseType) && Velmo::Game::Instance && Velmo::Game::Instance->Tutorial)
        Velmo::Game::Instance->Tutorial->CheckForLegendaryDealTutorial(id);
}
void GameNetworkPurchasing::SendDeferredPurchaseDataToServer(const std::string& receipt, const std::string& id,
                                                             const std::string& transactionId,
                                                             const std::string& purchaseType) {
    // Without a transaction id nothing is sent. This request is not filed for Finish, blocks no
    // input and starts no clock.
    if (transactionId.empty()) return;
    Network::Connector()->Send("DeferredPurchase", New<DataPacket>(Json::Object(
                                                       "receipt", PlayStoreReceipt(receipt), "transactionId",
                                                       transactionId, "purchaseType", purchaseType, "packageId", id)));
}

// ---- The server's answers

static bool Succeeded(const Json& response) { return response["success"].Bool(); }

// The screen may close itself or buy again: it is forgotten before it hears the answer. False: nobody waits for it.
bool GameNetworkPurchasing::TellScreen(const std::string& receipt, const Json& response) {
    // The receipt is compared so that a late answer to an older purchase doesn't reach the screen
    // of a newer one.
    if (receipt != receiptOfScreen || !customIAPCallback) return false;
    std::exchange(customIAPCallback, {})(response);
    return true;
}

// A granted purchase is settled, and one that never can be granted; all others are asked for again. Gives its receipt.
std::string GameNetworkPurchasing::Finish(const Json& response, const List<std::string>& settledCodes) {
    // An answer with an unknown timestamp is taken to be for the current purchase. The receipt is
    // copied now because settling below empties LAST_BUY_R or moves the next purchase into it.
    std::string receipt = asked.Get(response["clientTimestamp"].Long(), LAST_BUY_R);
    asked.Remove(response["clientTimestamp"].Long());
    waitedForAnswer = -1;
    AllowInput();
    bool settled = Succeeded(response) || settledCodes.Contains(response["error_code"].Text());
    // An answer for a queued purchase touches only the queue; the current one keeps its clock and
    // its number of tries.
    if (receipt != LAST_BUY_R) {
        if (settled) others.RemoveAll([&](auto& purchase) { return purchase.receipt == receipt; });
        Keep();
    } else if (settled) {
        // Also starts following the next purchase in the queue.
        OnClearSafePurchaseCheck();
    } else {
        OnRecievedAnswerFromValidation();
    }
    return receipt;
}
// The player has it already: from the first answer, or with the home data when that was lost with the connection.
static bool IsRepeated(const Json& response) { return response["repeated"].Bool(); }
// These refusals say that the payment is already recorded, so asking again would bring nothing and
// the purchase counts as settled.
static const List<std::string> GrantedBefore = {"GOOGLE_PAYMENT_ALREADY_EXISTS", "APPLE_PAYMENT_ALREADY_EXISTS"};

void GameNetworkPurchasing::BuyGemPackResponse(const Json& response) {
    std::string receipt = Finish(response, GrantedBefore);
    // On failure there is nothing more to do: Finish has already settled the purchase or planned
    // the next try.
    if (!Succeeded(response)) return;
    AnalyticsTracking::MadePurchaseInFirst2Days();
    AnalyticsTracking::LogInAppEvent();
    TellScreen(receipt, response);
}
void GameNetworkPurchasing::OnNewPlayerPremiumResponse(const Json& response) { BuyGemPackResponse(response); }

void GameNetworkPurchasing::BuyVipPremiumResponse(const Json& response) {
    std::string receipt = Finish(response, GrantedBefore);
    if (!Succeeded(response)) return;
    AnalyticsTracking::LogInAppEvent();
    // A waiting screen gets the response and deals with it; otherwise the premium is applied here,
    // as after a restart.
    if (!TellScreen(receipt, response)) VipPremium::Take(response);
}

void GameNetworkPurchasing::OnBuyWheelSpinResponse(const Json& response) {
    // Must be read before Finish, which can empty LAST_BUY_R. A repeated answer while nothing is
    // followed belongs to a purchase that an earlier answer has settled.
    bool isSettled = IsRepeated(response) && LAST_BUY_R.empty();
    std::string receipt = Finish(response, GrantedBefore);
    if (!Succeeded(response) || isSettled) return;
    AnalyticsTracking::LogInAppEvent();
    if (response["type"].Text() != "inventory") {
        TellScreen(receipt, response);
        return;
    }
    // The fixed id stands in when the answer names no chest.
    std::string chest = response["chestId"].IsNone() ? "4g2gjvtbzqyi" : response["chestId"].Text();
    // A repeated answer means that the inventory has the chest already; adding it would count it
    // twice.
    if (!IsRepeated(response)) Player::Inventory()->AddItem(chest, 1, CollectionItemType::chest, true, chest);
    Player::Vip()->nextPaidChest = response["nextSpinAvailable"].Long();
    Player::Vip()->paidChestReady = false;
    // With no screen to show the chest, the player learns of it by a message.
    if (!TellScreen(receipt, response)) SystemMessages::AddRewardMessage("chest", chest, 1, "");
}

// ---- Packs

// Where the shop leads after a purchase: to the pack that follows, or to the next offers.
static void LeadOn(const std::string& nextPack) {
    auto popup = GameUI::GetWindow<UIWindowPackPopup>();
    // An open popup is closed and the shop stays where it is; only without one does the shop move
    // on.
    if (popup->isOpen()) return popup->Close();
    auto shop = GameUI::GetWindow<UIWindowShop>();
    if (!shop->isOpen()) return;
    // The values are captured by copy because this runs 0.4 seconds later, and the shop may have
    // been closed by then, so it is checked again.
    Tweens::After(0.4f, shop, [shop, nextPack] {
        if (!shop->isOpen()) return;
        nextPack.empty() ? shop->OpenSectionByIndex(ShopPages::FirstOffer) : shop->OpenSection(nextPack);
    });
}

static void TakeOffTheShelf(const std::string& pack) {
    auto& packs = *Player::ShopPacksData;
    packs.OnAddBlockedPack(pack);
    packs.OnRemovePack(pack);
}

// A seasonal pack stays until it is sold out; then it may make room for the next one.
static void CountSeasonalPack(const std::string& pack, const Json& response) {
    auto offer = Player::ShopPacksData->OnGetPackByID(pack);
    // The stock can only go down. With 5 available, an answer with 3 left gives 3, one without a
    // number gives 4, and one with 6 stays at 5.
    if (offer) offer->available = std::min(offer->available, response["left"].Int(offer->available - 1));
    // A pack that is no longer in the list is treated like one that is sold out.
    if (offer && offer->available > 0) return LeadOn(pack);
    TakeOffTheShelf(pack);
    // The unlocked packs must be in the list before LeadOn sends the shop to the first of them.
    Managers::Deals()->OnReceivedPackFromNetwork(response);
    auto unlocked = FromJson<ShopTriggerPack>(response).triggeredPacks;
    LeadOn(unlocked.Empty() ? "" : unlocked[0]->PackageId());
}

void GameNetworkPurchasing::GivePack(const Json& response) {
    if (IsRepeated(response) && LAST_BUY_R.empty()) return;  // the first answer has settled it
    // For a repeated answer the items are only announced, since the player owns them already;
    // otherwise they are received.
    for (auto& item : FromJson<ChestItems>(response).items)
        IsRepeated(response) ? RewardItemUtility::Tell(item->item, item->amount)
                             : RewardItemUtility::Receive(item, true, true);
    AnalyticsTracking::LogInAppEvent();
    // LAST_BUY_SSID fills in for a missing packId, so this method has to run before Finish clears
    // that field.
    std::string pack =
        IAPConverter::ToUniversalId(response["packId"].IsNone() ? LAST_BUY_SSID : response["packId"].Text());
    if (pack == "d_growth_pack") {
        // The growth pack only switches its fund on; the shelf and the open shop page stay as they
        // are.
        Player::Current()->growthFund->active = true;
        return;
    }
    // Noted by hand so that OfferPackIsBough is right before the next home data arrives.
    if (pack == "d_starter_spec_offer") SpecialDealManager::AddBoughtPack(pack);
    // Special packs may have stock left, so they go through the count instead of leaving the shelf
    // at once.
    if (GameUtility::IsSpecialPack(pack)) return CountSeasonalPack(pack, response);
    if (!Player::ShopPacksData->GetOfferPackByID(pack)) return;  // a bundle, or the weekly deal
    TakeOffTheShelf(pack);
    LeadOn("");
}

void GameNetworkPurchasing::OnBuyPackResponse(const Json& response) {
    static const List<std::string> final = {"OFFER_PACK_IS_NOT_AVAILABLE", "TIMEOUT_IS_ACTIVE"};
    if (Succeeded(response))
        Guard("the contents of a pack", [&] { GivePack(response); });
    else if (!final.Contains(response["error_code"].Text()) && Velmo::Game::Instance)
        SystemMessages::AddWarningMessage(Words("error_iap_1"));
    // Comes after GivePack, which still needs the fields of the current purchase, and before the
    // screen hears of it, which may start another purchase.
    std::string receipt = Finish(response, final);
    if (Succeeded(response)) TellScreen(receipt, response);
}
