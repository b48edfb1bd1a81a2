/*
 * Tells how much the player has of each resource, and pays, adds and checks amounts. The amounts
 * live in different places: gold and rubies are counters of the home world, cash and flowers lie
 * in storages with an overflow in the headquarters, and chips and power belong to the inventory
 * and the player. A purchase usually goes through PurchasePrecheck first, which may open a
 * confirmation and call back later, and then through PayWithCash, which takes the amount without
 * checking it again. Spent gold leaves the counter alone, since that follows the server's total
 * through OnForceSetGOLD.
 */
#include "game/economy/resources/CashManager.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/army/PowerLevelManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/AmountAbbreviations.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIWindowValidate.h"
#include "game/rules/Prices.h"
#include "game/shop/UIWindowArmory.h"
#include "game/shop/UIWindowConfirmPurchase.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/grid/World.h"

static const std::string FamilyChips = "4";  // an item, not a resource

// ---- What there is

static Ptr<World> Home() { return Player::PrimaryWorld(); }
static Ptr<Velmo::Headquarters> Headquarters() {
    return As<Velmo::Headquarters>(Home()->GetBuilding(BuildingType::VelmoHeadquarters));
}
// What the headquarters holds beyond the storages; 0 if there are no headquarters.
static int64_t Overflow(ResourceType resource) {
    auto headquarters = Headquarters();
    return headquarters ? headquarters->GetOverflow(resource) : 0;
}
static bool IsStored(ResourceType resource) {
    return resource == ResourceType::Cash || resource == ResourceType::Flowers;
}

Ptr<ValueContainer> CashManager::GoldContainer() { return Home()->GetResourceContainer(ResourceType::Gold); }
Ptr<ValueContainer> CashManager::RubiesContainer() { return Home()->GetResourceContainer(ResourceType::MarketRuby); }
Ptr<ValueContainer> CashManager::CashContainer() { return Home()->GetResourceContainer(ResourceType::Cash); }
Ptr<ValueContainer> CashManager::EnergyContainer() { return Home()->GetResourceContainer(ResourceType::Flowers); }

int64_t CashManager::ResorceAmount(ResourceType resourceType) {
    // For cash and flowers this includes the overflow, because UpdateResources puts it into the
    // container.
    return Home()->GetResourceContainer(resourceType)->current();
}

bool CashManager::EnoughResources(int64_t amount, ResourceType type) {
    if (type == ResourceType::MarketRuby || type == ResourceType::Gold) return ResorceAmount(type) >= amount;
    // The overflow counts first and the storages must cover the rest: of 500 with an overflow of
    // 200, they must be able to give 300. With an overflow of 600, missing is -100 and the
    // storages aren't asked.
    int64_t missing = amount - Overflow(type);
    return missing < 1 || Storages::CanRemove(type, missing);
}
bool CashManager::EnoughCash(int64_t amount, ResourceType type) {
    // For anything but gold this asks the storages for the whole amount, without taking off the
    // overflow as EnoughResources does. The two can differ, so they aren't interchangeable.
    return type == ResourceType::Gold ? EnoughResources(amount, type) : Storages::CanRemove(type, amount);
}
bool CashManager::EnoughCash(Ptr<BuildingData> data, const Shared<BuildingLevelData>& levelData) {
    return EnoughCash(levelData->constructionCost, data->constructionResource());
}
bool CashManager::EnoughCash(Ptr<BuildingData> data, int level) { return EnoughCash(data, data->GetLevelData(level)); }

bool CashManager::SetPrice(Ptr<Label> text, int64_t price, ResourceType resource) {
    bool affordable = EnoughResources(price, resource);
    // The label is optional: without one this is a plain check.
    if (!text) return affordable;
    text->SetText(GameUtility::NumberToString(price));
    text->SetColor(affordable ? Color::White : Database::Colors()->insufficientFunds());
    return affordable;
}

// ---- Paying

static void PlayPaySound(ResourceType resource) {
    Ptr<AudioDatabase> audio = Database::Audio();
    if (!audio) return;
    Ref<AudioData> sound = resource == ResourceType::Cash      ? audio->paywithCash
                           : resource == ResourceType::Flowers ? audio->paywithFlower
                           : resource == ResourceType::Gold    ? audio->paywithGem
                                                               : nullptr;
    // Other resources are paid silently, as is one whose sound isn't set.
    if (sound) sound->Play(nullptr);
}

// Takes the amount without asking whether there is enough; that check belongs before the call.
void CashManager::PayWithCash(int64_t count, ResourceType type, bool playSound) {
    if (type == ResourceType::MarketCredits)
        Player::Inventory()->AddItem(FamilyChips, ToInt(-count), CollectionItemType::keys, false);
    else if (type == ResourceType::Power)
        Player::Power()->RemovePlayerPower(count, false);
    else if (type == ResourceType::Gold)
        AnalyticsTracking::SpendVirtualCurrencyGold(count);  // the counter follows the server
    else
        Storages::Remove(type, count);
    if (playSound) PlayPaySound(type);
}
void CashManager::PayWithCash(Ptr<BuildingData> data, int level) {
    // Takes the same cost and resource that EnoughCash checks for this building and level, without
    // a sound.
    PayWithCash(data->GetLevelData(level)->constructionCost, data->constructionResource(), false);
}

// ---- Receiving

void CashManager::OnAddGold(int64_t amount) {
    // Without a running game or a home world the gold isn't added, only logged; the next total
    // from the server can make up for it.
    if (!Velmo::Game::Instance || !Home()) return Log::Debug("CAN'T ADD GOLD");
    GoldContainer()->Add(amount);
}
void CashManager::OnAddResourcesToStorages(int64_t amount, ResourceType type, bool overflow) {
    // Gold has no storage and so no limit here; the overflow flag matters for the other resources
    // only.
    type == ResourceType::Gold ? OnAddGold(amount) : FillStorage(amount, type, overflow);
}

void CashManager::FillStorage(int64_t cashToAdd, ResourceType resType, bool overflow) {
    if (!IsStored(resType)) Log::Debug("No such resource!");
    // The container's value includes the overflow and may lie above its maximum. Holding the room
    // at 0 or more keeps cashToAdd - room from growing beyond what was received.
    int64_t room = IsStored(resType) ? std::max<int64_t>(0, Home()->GetResourceContainer(resType)->addAmount()) : 0;
    auto headquarters = Headquarters();
    // With room for 300, an added 500 puts 200 into the headquarters and 300 into the storages. If
    // overflow isn't allowed or there are no headquarters, the whole 500 goes to the storages.
    if (room < cashToAdd && overflow && headquarters) {
        headquarters->AddOverflow(resType, cashToAdd - room);
        // Needed here because with no room left the method returns below, before the storages are
        // touched, and the counter would miss the new overflow.
        Home()->RefreshContainer(resType);
        cashToAdd = room;
    }
    if (cashToAdd < 1) return;
    Storages::Add(resType, cashToAdd);
    UpdateResourceCollectors();
}

void CashManager::OnForceSetGOLD(int64_t serverCurrentAmount, int64_t rubiesChanged) {
    // A change of 0 means that the answer didn't touch the gold, so its total is ignored.
    if (rubiesChanged == 0) return;
    // The counter is moved by its distance from the server's total, not by rubiesChanged: with 100
    // here and 150 there, 50 are added, whatever change was reported.
    int64_t difference = serverCurrentAmount - ResorceAmount(ResourceType::Gold);
    difference > 0 ? OnAddGold(difference) : PayWithCash(-difference, ResourceType::Gold, false);
}

void CashManager::UpdateResources() {
    // The maximum is that of the storages alone, so the value may exceed it: 1,000 stored of 1,000
    // and 200 overflow give 1,200 of 1,000.
    for (auto resource : {ResourceType::Cash, ResourceType::Flowers})
        Home()->GetResourceContainer(resource)->Set(Storages::TotalCapacity(resource) + Overflow(resource),
                                                    Storages::TotalMaximumCapacity(resource));
}
void CashManager::UpdateResourceCollectors() {
    for (auto* producer : Home()->GetBuildings<Velmo::Producer>()) producer->RefreshResourceCollector();
}
void CashManager::RefreshResourceCollectorColors(ResourceType _resType) {
    for (auto* producer : Home()->GetBuildings<Velmo::Producer>())
        if (producer->resourceType() == _resType) producer->RefreshResourceCollectorColor();
}

// ---- Before something is paid

static bool Warn(ResourceType resource) {
    SystemMessages::AddWarningMessage(Words("warning_resourcesNotEnough", CashManager::GetResourceName(resource)));
    // The false lets a check end in "|| Warn(resource)", which warns and refuses in one step.
    return false;
}

// The items and the power that are paid like a resource; none for real resources.
static std::optional<int64_t> CountedElsewhere(ResourceType resource) {
    if (resource == ResourceType::MarketCredits || resource == ResourceType::FamilyToken)
        return Player::Inventory()->GetItemCount(FamilyChips);
    if (resource == ResourceType::Power) return Player::Power()->TotalPower;
    // No value differs from 0: 0 means that the player holds none and is refused, no value sends
    // Agrees on to the real resources.
    return std::nullopt;
}

// True means that the caller may pay now. False means that it must stop: the player was refused,
// or a window is open and answered runs later if the player agrees.
bool CashManager::Agrees(const Payment& payment, std::function<void(bool)> answered) {
    auto [price, resource, title, text, yes, no, kind] = payment;
    // Without a family this refuses silently, with no warning.
    if (resource == ResourceType::FamilyToken && !Player::hasFamily()) return false;
    // Items and power are settled here and never need a confirmation.
    if (auto held = CountedElsewhere(resource)) return *held >= price || Warn(resource);

    bool createsFamily = resource == ResourceType::Cash && kind == ValidationType::CreateAlliance;
    // A confirmation counts for 0.2 seconds, so that a callback that repeats the purchase passes:
    // confirmed at 10.0 and repeated at 10.1, it isn't asked again. Without this the window would
    // open anew after each yes. Nothing is asked for a price of 0 or when the gold is short; the
    // latter ends in the warning below.
    bool spendsSapphires = resource == ResourceType::Gold && price > 0 && Time::Now() - _lastGemConfirm > 0.2f &&
                           EnoughResources(price, resource);
    if (!createsFamily && !spendsSapphires) return EnoughResources(price, resource) || Warn(resource);

    auto answer = [answered = std::move(answered)](bool agreed) { ConfirmResourceSpend(agreed, answered); };
    // The caller's own text wins; an empty one gives way to the usual wording.
    auto orElse = [](const std::string& own, const std::string& usual) { return own.empty() ? usual : own; };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        orElse(yes, "ok"), orElse(no, "cancel"), orElse(title, Words("header_confirm_spend_gems")),
        orElse(text, Words("desc_confirm_spend_gems", GameUtility::NumberToString(price))), answer,
        kind == ValidationType::Default ? ValidationType::SpendGems : kind, price, true,
        ValidationFontStyle::RajdhaniBold, true, {}, {}, resource);
    // Nothing is agreed yet; the answer comes through the window.
    return false;
}
bool CashManager::PurchasePrecheck(int64_t price, std::function<void(bool)> retryCallback, ResourceType resource,
                                   Ptr<UIWindow> nextWindow, bool closeAfterSuccess,
                                   const std::string& headerTextConfirm, const std::string& descTextConfirm,
                                   const std::string& positiveTextConfirm, const std::string& negativeTextConfirm,
                                   bool showBtnWithCurrency, ValidationType validationType,
                                   ValidationFontStyle descFontStyle) {
    // The retry callback is the one that runs after a yes. If no window was needed it isn't
    // called, and the caller goes on by the returned true.
    return Agrees(
        {price, resource, headerTextConfirm, descTextConfirm, positiveTextConfirm, negativeTextConfirm, validationType},
        std::move(retryCallback));
}

void CashManager::ConfirmGems() { _lastGemConfirm = float(Time::Now()); }
void CashManager::ConfirmResourceSpend(bool yes, std::function<void(bool)> callback) {
    // A no ends here and the callback hears nothing, so a caller mustn't wait for a false.
    if (!yes) return;
    // The time is set before the callback runs, because the callback may go through Agrees again
    // and needs the fresh confirmation.
    ConfirmGems();
    if (callback) callback(true);
}
void CashManager::BuyMoreResource(ResourceType resource, int64_t amount, std::function<void(bool)> callback,
                                  Ptr<UIWindow> nextWindow, bool closeAfterSuccess) {
    Warn(resource);
}
void CashManager::BuyMoreGems(int64_t amount, std::function<void(bool)> callback, Ptr<UIWindow> nextWindow) {
    Warn(ResourceType::Gold);
}

void CashManager::AskToBuyMoreResource(ResourceType resourceType, int64_t cost) {
    // The player's words differ from the types: Cash is called gold, Flowers oil and Gold
    // sapphire, as in GetResourceName. Confusing them gives texts for the wrong resource.
    std::string name = resourceType == ResourceType::Cash      ? "gold"
                       : resourceType == ResourceType::Flowers ? "oil"
                                                               : "sapphire";
    // The armory's tab for the resource: 4 for cash, 3 for flowers, 2 for everything else.
    int tab = resourceType == ResourceType::Cash ? 4 : resourceType == ResourceType::Flowers ? 3 : 2;
    GameUI::GetWindow<UIWindowConfirmPurchase>()->TryOpenGoToArmory(
        Words("buy_more_" + name + "_title"), Words("buy_more_" + name + "_desc"), {resourceType, ToInt(cost)},
        [tab](bool yes) {
            if (!yes) return;
            // Everything is closed before the armory opens, or it would be closed along with the
            // rest.
            GameUI::CloseAllWindows();
            // The view arrives through a callback, so the tab can be chosen only there. The number
            // is captured by value because this method has returned long before.
            GameUI::OpenWindow<UIWindowArmory>()->GetViewInstanceAsync<UIViewArmory>(
                [tab](UIViewArmory* view) { view->OpenResources(tab); });
        });
}

// ---- Words and numbers

std::string CashManager::GetResourceName(ResourceType resource) {
    static const Map<ResourceType, std::string> names = {{ResourceType::Cash, "gold"},
                                                         {ResourceType::Flowers, "oil"},
                                                         {ResourceType::Gold, "sapphire"},
                                                         {ResourceType::Star, "star"},
                                                         {ResourceType::FamilyToken, "item_familyChip"},
                                                         {ResourceType::Power, "power"}};
    // A resource without an entry gets the general word for resources.
    return Words(names.Get(resource, "resources"));
}

// Short where nothing is lost by it, or where rounding doesn't matter: 12,300 is "12.3k", 12,345 stays "12,345".
std::string CashManager::GetCashString(double amount, bool doBeauty) {
    if (amount < 10000) return GameUtility::FormatNumber(amount);
    std::string text = AmountAbbreviations::Short(::ToLong(amount), !doBeauty);
    // An empty text means that no short form fits, and the whole number is written out instead.
    return text.empty() ? GameUtility::NumberToString(::ToLong(amount)) : text;
}

double CashManager::ConvertResourcesToSapphire(int64_t resource, const List<int>& resourceRange,
                                               const List<int>& sapphireRange) {
    return Rules::ConvertResourcesToSapphire(resource, resourceRange, sapphireRange);
}
