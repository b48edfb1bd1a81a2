/*
 * Fills the armory's lists with gold, oil and sapphire packs, and keeps the first two in step with
 * the storages and the purchases already made. AddAllPacks builds those cards; Refresh then sets
 * their amounts, prices and locks and moves the two progress bars. A press goes through
 * SelectedPackV2 to ArmoryPacks::Buy, with one callback for the game's purchase record and another
 * for Refresh. Sapphires go through Purchase to the store, and InAppCallback hands the receipt to
 * the server. In this code ResourceType::Cash is gold, Flowers is oil and Gold is sapphires.
 */
#include "game/shop/UIArmoryResources.h"

#include "game/boot/SystemController.h"
#include "game/boot/VersionManager.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Shop.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/grid/World.h"

FIELDS(UIArmoryGoldOilRewards, resourceType, txtProgressPercent, txtHqLevel, txtReward, txtRewardIcon, txtInfoReward,
       txtInfoHqLevel, sliderProgress, infoReward, infoHqLevel, infoFinished)
OPERATIONS(UIArmoryGoldOilRewards, ToggleInfoReward, ToggleInfoHqLevel)
FIELDS(UIArmoryResources_BuyResourceRewardData, gold, oil)
FIELDS(UIArmoryResources_BuyResourceData, amount, reward)
FIELDS(UIArmoryResources, oilRewards, goldRewards, sapphireTabButton, gold, oil, sapphireAndRuby)

// ---- The limit of each headquarters level --------------------------------------------------------------------------

void UIArmoryGoldOilRewards::SetProgress(float percent) {
    // `percent` is a fraction: 0.256 shows as 25.6%. The cap keeps the text from passing 100% and
    // makes the exact comparison with 1 below hold for a limit that is reached or exceeded.
    percent = std::min(percent, 1.0f);
    txtProgressPercent->SetText(Format("{0:0.##}%", percent * 100));
    auto show = [this](float part) { sliderProgress->SetValue(part); };
    // A slide still under way is cancelled first, or two tweens would set the slider at once. The
    // new one starts from wherever the slider stands.
    Tweens::Cancel(this);
    Tweens::Value(sliderProgress->Value(), percent, 0.25f, show).Easing(engine::Ease::SineIn).Owner(this);
    infoFinished->SetActive(percent == 1);
}
void UIArmoryGoldOilRewards::SetReward(int reward) {
    GameUtility::SafeText(txtReward, GameUtility::NumberToString(reward));
    txtRewardIcon->SetText("x" + GameUtility::ShortNumber(reward));
}
void UIArmoryGoldOilRewards::SetHqLevel(int hqLevel) {
    // Kept for ToggleInfoHqLevel, which builds its text only when pressed.
    this->hqLevel = hqLevel;
    txtHqLevel->SetText(ToText(hqLevel));
}
static void Toggle(Ptr<SceneObject> info, Ptr<Label> label, const std::string& text) {
    info->SetActive(!info->IsSelfActive());
    label->SetText(text);
}
void UIArmoryGoldOilRewards::ToggleInfoReward() {
    std::string resource = Words(resourceType == ResourceType::Cash ? "gold" : "oil");
    Toggle(infoReward, txtInfoReward, Words("tooltip_reward_fill_storage", resource));
}
void UIArmoryGoldOilRewards::ToggleInfoHqLevel() {
    Toggle(infoHqLevel, txtInfoHqLevel, Beside(Capitals(Words("building_5000name")), Words("level_model", hqLevel)));
}
// The tips lie over the tabs, so a press beside the bar ends them.
void UIArmoryGoldOilRewards::OnFrame() {
    // A press inside this object's own rectangle leaves both tips as they are.
    if (!Input::PointerDown() || Object()->Rect()->ContainsScreenPoint(Input::PointerPosition())) return;
    infoReward->SetActive(false);
    infoHqLevel->SetActive(false);
}

// ---- Gold and oil --------------------------------------------------------------------------------------------------

static ResourceType ResourceOf(const ServerCollectionItem& pack) {
    // Any type other than "cash_packs" counts as oil, so only gold and oil packs may be passed in.
    return pack.type == "cash_packs" ? ResourceType::Cash : ResourceType::Flowers;
}
// Looks up the limit by the level in the purchase record, not by the player's present level.
// Without a matching entry it returns a fresh object, so callers need no null check.
static Shared<ResourcesPurchaseReward> LimitOf(ResourceType resource) {
    int level = Velmo::Game::Instance->GetPurchaseRewrd(resource)->hqLevel;
    auto found = Database::CollectionDatabase()->purchaseRewardItems->rewards.Find(
        [&](auto& reward) { return reward->hqLevel == level; });
    return found ? *found : New<ResourcesPurchaseReward>();
}

// May return none. AddPacks drops percentage packs without a price table, which is why ShowAmount
// can use the result unchecked.
static Shared<ResourcesPrice> PriceOf(const ServerCollectionItem& pack) {
    return Database::CollectionDatabase()->GetCollectionResourcesPriceByID(pack.type);
}

// First what fills a part of the storages, then fixed amounts.
void UIArmoryResources::AddPacks(const Resource& list, const std::string& type) {
    int level = std::max(1, Player::HeadquarterLevel());
    auto packs = Database::CollectionDatabase()->collectionPackFillByPercentItems;
    // Sorted before the packs from ArmoryPacks are added, so those keep their own order behind the
    // percentage packs.
    packs.SortBy([](auto& pack) { return pack->amount; });
    for (auto& pack : ArmoryPacks::OfType(type)) packs.Add(pack);
    packs.RemoveAll([&](auto& pack) {
        return pack->type != type || pack->hqLevel != level || (pack->percent > 0 && !PriceOf(*pack));
    });
    for (auto& pack : packs) {
        // 100 percent and more reads as filling "to", less as filling "by"; fixed amounts get no
        // name. The amount and price given here are final only for fixed packs, as ShowAmount
        // replaces them for the others.
        std::string name = pack->percent >= 100 ? Words("fill_storage_to", pack->percent)
                           : pack->percent > 0  ? Words("fill_storage_by", pack->percent)
                                                : "";
        auto card = list.Add();
        card->InitShopV2(pack, name, pack->amount, pack->price, [this](auto pressed) { SelectedPackV2(pressed); });
        resourceItems.Add(card);
    }
}

// A pack that fills the storages follows them.
static void ShowAmount(UIArmoryResourcePack& card) {
    auto& pack = *card.datas;
    if (pack.percent <= 0) return;
    auto storage = Player::PrimaryWorld()->GetResourceContainer(ResourceOf(pack));
    // From 100 percent up the amount is what the container says can be added, never below zero.
    // Below that it is a share of the maximum, however full the storage is: 10 percent of 250
    // gives 25. The cast to double matters, since whole-number division would make it 20.
    int64_t amount = pack.percent >= 100 ? std::max<int64_t>(0, storage->addAmount())
                                         : ToLong(double(storage->maximum()) / 100 * pack.percent);
    auto prices = PriceOf(pack);
    double price = CashManager::ConvertResourcesToSapphire(amount, prices->resourcesRange, prices->sapphireRange);
    card.UpdateResourceShopV2(ToInt(amount), ToInt(price));
}

// Handles just the cards of one resource. ShowAmount has to come before the rule is asked, because
// the rule judges the card's current amount. An empty reason means the pack is free to buy;
// otherwise the reason is the key of the text on the mask, and price and title are hidden.
void UIArmoryResources::RefeshStateItems(ResourceType resourceType) {
    int bought = Velmo::Game::Instance->GetPurchaseRewrd(resourceType)->amount;
    bool isHighest = Player::HeadquarterLevel() >= Player::Unlocks()->core_max_level_cap;  // no next level brings more
    for (auto& card : resourceItems) {
        if (ResourceOf(*card->datas) != resourceType) continue;
        ShowAmount(*card);
        std::string reason = Rules::WhyNoPack(bought, LimitOf(resourceType)->maxPurchase, card->Amount());
        // At the level cap there is nothing left to upgrade, so the advice to do so gives way to
        // the plain limit message.
        if (isHighest && reason == "need_to_upgrade_hq") reason = "error_limitReached";
        bool isLocked = !reason.empty();
        card->SetMaskState(isLocked, isLocked ? Words(reason) : "", isLocked, isLocked);
    }
}
void UIArmoryResources::RefeshStateRewards(ResourceType resourceType) {
    bool isGold = resourceType == ResourceType::Cash;
    auto& bar = isGold ? goldRewards : oilRewards;
    auto limit = LimitOf(resourceType);
    int bought = Velmo::Game::Instance->GetPurchaseRewrd(resourceType)->amount;
    // 3 purchases of 12 give 0.25, shown as 25%. Dividing as floats keeps the fraction, and a
    // limit of zero shows an empty bar instead of dividing by it.
    bar->SetProgress(limit->maxPurchase > 0 ? float(bought) / float(limit->maxPurchase) : 0);
    bar->SetReward(isGold ? limit->gold : limit->oil);
    bar->SetHqLevel(limit->hqLevel);
}
void UIArmoryResources::Refresh() {
    for (auto resource : {ResourceType::Cash, ResourceType::Flowers}) {
        RefeshStateItems(resource);
        RefeshStateRewards(resource);
    }
}

// A locked card answers with the text of its own mask and sends nothing. The callback for the
// record captures only the resource, so it doesn't depend on this screen still being there;
// Refresh is bound to the component.
void UIArmoryResources::SelectedPackV2(Ptr<UIArmoryResourcePack> card) {
    if (card->IsLocked()) return SystemMessages::AddWarningMessage(card->msgError->Text());
    auto resource = ResourceOf(*card->datas);
    auto onBought = [resource](HandledNetworkResponse& answer) {
        Velmo::Game::Instance->UpdatePurchaseRewards(resource, New<BuyResourceData>(answer.GetData<BuyResourceData>()));
    };
    ArmoryPacks::Buy(card, "confirm_purchase_header", {resource, GameUtility::NumberToString(card->Amount())},
                     card->Amount(), onBought, Bound(this, &UIArmoryResources::Refresh));
}

// ---- Sapphires -----------------------------------------------------------------------------------------------------

static void Purchase(const SapphirePackItem& pack, const std::string& price) {
    // The id is captured by itself, because the answer comes later and `pack` is only a reference.
    auto decided = [id = pack.packageId](bool yes) {
        if (yes) LIB::PurchaseProduct(id, PurchaseType::SAPPHIRE, &UIArmoryResources::InAppCallback);
    };
    GameUI::GetWindow<UIWindowConfirmPurchase>()->TryOpen(
        Words("confirm_purchase_header"), Words("confirm_purchase_desc"), {ResourceType::Gold, pack.sapphires},
        {ResourceType::Gold, pack.packageId, price}, decided);
}
// Packs whose product the store doesn't know get no card. Nothing here removes earlier cards, so a
// second call would list every pack twice.
void UIArmoryResources::AddSapphires(const Resource& list) {
    LIB::RegisterPurchaseDeferred(&UIArmoryResources::OnDefferedPurchaseCallback);
    auto packs = Database::ShopPacks()->PacksData()->sapphirePacks;
    packs.SortBy([](auto& pack) { return pack->slotIndex; });
    for (auto& pack : packs) {
        auto product = LIB::System()->Purchasing->GetProductData(pack->packageId);
        if (!product) continue;
        auto card = list.Add();
        // The lambda holds the shared pack, and reads the price from the label at the press, since
        // the label may be filled in after the card was made.
        card->Init(*pack, product->data->Price(), [pack](auto pressed) { Purchase(*pack, pressed->price->Text()); });
        LIB::SetIAPPrice(pack->packageId, card->price);  // the store may tell it later
    }
}

// The purchase goes on when the armory is closed.
void UIArmoryResources::InAppCallback(bool isSuccessfull, const Shared<engine::StoreProduct>& product) {
    // A successful purchase returns here, with the message shown once the server replies. The wait
    // screen is ended below only when there is nothing to send.
    if (isSuccessfull && product)
        return Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(
            product->receipt, product->id, ToText(PurchaseType::SAPPHIRE),
            [](const Json&) { SystemMessages::AddMessage(Words("purchase_success")); });
    if (auto wait = GameUI::ServerWait()) wait->Hide()->EnableInput();
}
// Unlike InAppCallback it also sends the transaction, and it touches neither the wait screen nor
// the messages.
void UIArmoryResources::OnDefferedPurchaseCallback(bool isSuccessfull, const Shared<engine::StoreProduct>& product) {
    if (!isSuccessfull) return Log::Error("a deferred purchase failed");
    if (!product) return;
    Network::Connector()->NetworkPurchasing->SendDeferredPurchaseDataToServer(
        product->receipt, product->id, product->transaction, ToText(PurchaseType::SAPPHIRE));
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void UIArmoryResources::AddAllPacks() {
    // The list is emptied before its cards are destroyed, so it never holds dead ones while
    // AddPacks refills it. Sapphire cards aren't in this list and outlive the rebuild.
    for (auto& card : std::exchange(resourceItems, {})) card->Object()->Destroy();
    AddPacks(gold, "cash_packs");
    AddPacks(oil, "elixir_packs");
}
void UIArmoryResources::OnCreated() {
    AddAllPacks();
    AddSapphires(sapphireAndRuby);
    bool isSold = VersionManager::Instance()->IsGlobalVersion;
    sapphireTabButton->SetInteractionState(isSold, 0.5f, Words("unavailable_on_beta"));
}
// A change of the storages' maximum alters both amounts and prices of percentage packs. The
// Refresh at the end catches up with whatever changed while nobody was listening.
void UIArmoryResources::OnEnabled() {
    for (auto& counter : {CashManager::CashContainer(), CashManager::EnergyContainer()})
        counter->onMaximumChanged.AddListener(this, &UIArmoryResources::Refresh);
    Refresh();
}
// Must name the same containers as OnEnabled, or listeners would be left behind.
void UIArmoryResources::OnDisabled() {
    for (auto& counter : {CashManager::CashContainer(), CashManager::EnergyContainer()})
        counter->onMaximumChanged.RemoveListener(this, &UIArmoryResources::Refresh);
}
void UIArmoryResources::OnFrame() {
    // Packs are chosen by headquarters level, so growth calls for new cards and not just new
    // states. New cards carry no lock or computed amount until Refresh has run.
    if (!headquarters.HasGrown()) return;
    AddAllPacks();
    Refresh();
}
void UIArmoryResources::ResetScrollRects() {
    // Lists that aren't active are skipped, so a tab's list is reset only while it is showing.
    for (auto* list : {&sapphireAndRuby, &gold, &oil})
        if (list->scrollRect->IsActive()) list->scrollRect->SetNormalizedPosition({0, 1});
}
