/*
 * Lets the player use market consumables on a construction or on a boosted kind of building, and
 * shows whether one is available, running or cooling down. Init stores the building, collects the
 * owned items and hides the parts; OnEnabled then shows the state through ShowState, so Init has
 * to come first. The function templates serve both button classes, which have the same names for
 * their members. When a countdown ends it calls Init and OnEnabled again, which takes the button
 * to its next state. A press opens the window for choosing an item only while no consumable of the
 * type is running.
 */
#include "game/basescreens/buttons/ConsumableButtons.h"

#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/UIWindownUseConsumable.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIButtonBoostBuilding, BASE(UIButtonEnvironment), boostLeft, countdownLeft, buttonObj, txtQuantity, btnUseBoost)
OPERATIONS(UIButtonBoostBuilding, OnClickBtnUseBoost)
FIELDS(UIButtonUseConsumable, BASE(UIButtonEnvironment), boostLeft, countdownLeft, buttonObj, txtQuantity, btnUseBoost,
       iconConsumable, txtTitle)
OPERATIONS(UIButtonUseConsumable, OnClickBtnUseBoost)

using ConsumableType = MarketPlaceDatabase::ConsumableType;

// ---- What both have in common

static List<Shared<MarketPlaceItemData>> OwnedOf(ConsumableType type) {
    // Owned items carry only the id of their configuration, so the ids of the wanted type are
    // gathered first and the items are then filtered by them.
    Set<int> kinds;
    for (auto& config : Database::MarketPlaceDatabase()->ConsumableConfigs)
        if (config->ItemType == type) kinds.Add(config->Id);
    auto owned =
        GameLogic::Instance()->UserMarketPlaceManager->GetAvailableMarketItemByCategory(MarketItemCategory::CONSUMABLE);
    return owned.Where([&](auto& item) { return kinds.Contains(item->IdItemConfig()); });
}
static Shared<UserConsumableData> RunningOf(ConsumableType type) {
    // Null stands for no running consumable, and also for a manager that isn't there.
    auto running = Managers::Consumables();
    return running ? running->GetConsumableByType(type) : nullptr;
}
// The whole button is pressed where no part of it is.
template <class Button>
static void FindButton(Button& button) {
    // A button assigned beforehand is kept. ShowState uses btnUseBoost without a check, so this
    // has to run in OnCreated before the first OnEnabled.
    if (!button.btnUseBoost) button.btnUseBoost = button.Object()->template GetBelow<UIGameButton>(true);
}
// ShowState only switches on what its state needs, so the parts of the earlier state have to be
// hidden before it.
template <class Button>
static void HideParts(Button& button) {
    GameUtility::SafeActive(button.buttonObj, false);
    GameUtility::SafeActive(button.countdownLeft, false);
    GameUtility::SafeActive(button.boostLeft, false);
}
// When the time is over the button is set up and shown anew.
template <class Button>
static void CountDown(Button& button, Ptr<CountdownText> countdown, int64_t endsAt) {
    GameUtility::SafeActive(countdown, true);
    if (!countdown) return;
    // Init reads the owned items again and hides the old countdown, and OnEnabled shows what
    // follows: after a boost that may be the cooldown, after the cooldown the quantity.
    countdown->OnEndCooldown = Bound(&button, [&button] {
        button.Init(button.currentBuilding);
        button.OnEnabled();
    });
    // The end is a point in time in milliseconds, not a duration, so the countdown is right
    // however late the button is shown.
    countdown->SetCooldown(DateTime::FromUnixMilliseconds(endsAt));
}
static std::string TellCooldown(const UserConsumableData& running) {
    // Both times are in milliseconds and the division drops the rest: 90,500 left are told as 90
    // seconds.
    int64_t seconds = (running.cooldownEndAt - TimeHelper::GameTimestamp()) / 1000;
    return Replace(Words("toast_noti_cons_be_cooldown"), "{time}", TimeUtility::SecondsToReadableTime(seconds));
}
template <class Button>
static void ShowState(Button& button) {
    // A null here means ready to use. Otherwise the boost is looked at before the cooldown, and
    // each has its own countdown and end time.
    auto running = button.currentUserConsumableData;
    GameUtility::SafeActive(button.txtQuantity, !running);
    if (!running) {
        int64_t owned = 0;
        // The same type can lie in several stacks: one of 3 and one of 4 are shown as X7.
        for (auto& item : button.listConsumable) owned += item->availableQuantity;
        GameUtility::SafeActive(button.buttonObj, true);
        GameUtility::SafeText(button.txtQuantity, Format("X{0}", owned));
        std::string refusal = owned > 0 ? "" : Words("no_consumable_to_use");
        // With nothing owned the button stays visible but can't be used, and carries the text that
        // says why. With one or more the text is empty.
        button.btnUseBoost->SetInteractionState(owned > 0, 0.5f, refusal);
    } else if (running->IsBoosting()) {
        CountDown(button, button.boostLeft, running->durationEndAt);
        button.btnUseBoost->SetInteractionState(false, 0.8f);  // the time can be read
    } else if (running->IsCooldown()) {
        CountDown(button, button.countdownLeft, running->cooldownEndAt);
        // Unlike the boost, the cooldown gives a reason for the refusal. Its time is worked out
        // when the state is shown and isn't renewed until the state is shown again.
        button.btnUseBoost->SetInteractionState(false, 0.8f, TellCooldown(*running));
    }
}

// ---- A construction

void UIButtonBoostBuilding::Init(Ptr<Velmo::Building> building) {
    currentBuilding = building;
    listConsumable = OwnedOf(ConsumableType::Building);
    // Read already here, so OnEnabled can go straight to ShowState. UIButtonUseConsumable reads
    // its own only in OnEnabled.
    currentUserConsumableData = RunningOf(ConsumableType::Building);
    HideParts(*this);
}
void UIButtonBoostBuilding::OnCreated() { FindButton(*this); }
void UIButtonBoostBuilding::OnEnabled() {
    // Without a building Init hasn't run, and there is no state to show.
    if (currentBuilding) ShowState(*this);
}
void UIButtonBoostBuilding::OnClickBtnUseBoost() {
    // The construction may have ended while the button was visible. Without its process there is
    // nothing to shorten and no id to give to the window.
    auto process = currentBuilding ? currentBuilding->builderProcess() : nullptr;
    if (currentUserConsumableData || !process) return;
    GameUI::GetWindow<UIWindownUseConsumable>()->TryOpen(listConsumable, int(ConsumableType::Building),
                                                         process->processID(), {});
}

// ---- Storages, producers, the army camp

struct BoostedKind {
    BuildingType building;
    ConsumableType consumable;
    const char* title;
};
// Ties a building type to its consumable and its title. A further building that can be boosted
// needs a row here, or Init finds neither for it.
static const BoostedKind boostedKinds[] = {
    {BuildingType::VelmoGoldStorage, ConsumableType::GoldStorage, "btn_boost_gold_storage"},
    {BuildingType::VelmoGoldCollector, ConsumableType::GoldCollector, "btn_boost_gold"},
    {BuildingType::VelmoRallyPoint, ConsumableType::RallyPoint, "btn_army_airdrop"},
    {BuildingType::VelmoOilStorage, ConsumableType::OilStorage, "btn_boost_oil_storage"},
    {BuildingType::VelmoOilRig, ConsumableType::OilRig, "btn_boost_oil"},
};
void UIButtonUseConsumable::Init(Ptr<Velmo::Building> building) {
    HideParts(*this);
    currentBuilding = building;
    std::string title;
    // A type without a row leaves the title empty and currentType as it was. The loop doesn't stop
    // at a match, so each building type should stand here once.
    for (auto& kind : boostedKinds)
        if (kind.building == building->buildingData->buildingType) {
            currentType = kind.consumable;
            title = Words(kind.title);
        }
    GameUtility::SafeText(txtTitle, title);
    for (auto& config : Database::MarketPlaceDatabase()->ConsumableIconItemConfigs)
        if (config->Type == currentType && iconConsumable) iconConsumable->SetSprite(config->Icon);
    // Depends on currentType, so it has to follow the search through boostedKinds.
    listConsumable = OwnedOf(currentType);
    currentUserConsumableData = nullptr;
}
void UIButtonUseConsumable::OnCreated() { FindButton(*this); }
void UIButtonUseConsumable::OnEnabled() {
    if (!currentBuilding) return;
    // Read each time the button is enabled, so a consumable started since Init is noticed. Init
    // only clears the value.
    currentUserConsumableData = RunningOf(currentType);
    ShowState(*this);
}
void UIButtonUseConsumable::OnClickBtnUseBoost() {
    // The process id stays empty, as this kind of boost belongs to no construction.
    if (!currentUserConsumableData)
        GameUI::GetWindow<UIWindownUseConsumable>()->TryOpen(listConsumable, int(currentType), "", {});
}
