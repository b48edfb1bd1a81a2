/*
 * Handles the buttons that clear, store, repair or unlock things on the base: obstacles,
 * decorations, the family's hideout, the flag, the dock and land plots. Several follow one path:
 * ShouldShow tests the selected object and, if it fits, hands it to a setter that keeps it and may
 * fill in a price; the click then works on the kept object. Requests sent from here change the
 * world in their answer handlers, after the success check, while unlocking a plot and clearing it
 * are left to LandPlotManager.
 */
#include "game/basescreens/buttons/RemovalButtons.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/layouts/UILandDecorationInfoWindow.h"
#include "game/basescreens/layouts/UILandInfoWindow.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HomePanels.h"
#include "game/hud/UIInventoryDecorations.h"
#include "game/hud/UIWindowOverview.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/LandPlotManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/render/renderers/FlagRender.h"
#include "game/shop/RewardItemUtility.h"
#include "game/social/UIWindowFlag.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/buildings/SmallBuildings.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Obstacle.h"
#include "game/worldentry/districts/DeliveryArea.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(ReturnReward, itemType, itemsAmount, items)
FIELDS(ResponseDecor, cashback)
FIELDS(UIButtonEnvironmentRemove, BASE(UIButtonEnvironment), holderPrice, textPrice, textPriceShadow, label,
       iconResource, iconTween)
FIELDS(UIButtonStoreLandDecoration, BASE(UIButtonEnvironment))
FIELDS(UIButtonFamilyHideout, BASE(UIButtonEnvironment), textPrice, iconResource)
OPERATIONS(UIButtonFamilyHideout, OnAction)
FIELDS(UIButtonFlag, BASE(UIButtonEnvironment), holderRepair, holderChange, textPrice)
OPERATIONS(UIButtonFlag, OnAction)
FIELDS(UIButtonEnviromentGlobalRepair, BASE(UIButtonEnvironment))
OPERATIONS(UIButtonEnviromentGlobalRepair, OnAction)
FIELDS(UIButtonUnlockLandPlot, BASE(UIButtonEnvironment), PriceTextColorDefault, PriceTextColorError, priceText,
       priceTextShadow, priceResourceIcon)
FIELDS(UIButtonPlaceLandDecoration, BASE(UIButtonEnvironment))
FIELDS(UIButtonLandInfo, BASE(UIButtonEnvironment))

using Velmo::Environment;

static HandledNetworkAsyncRequests& Server() { return *Network::HandledRequest(); }

// ---- Obstacles and decorations

void UIButtonEnvironmentRemove::SetObstacle(Ptr<Obstacle> target) {
    // A null target leaves the button as it was, with its former target and mode.
    if (!target) return;
    obstacle = target;
    // This flag, not the two pointers, decides what OnEvent removes, so the setters needn't clear
    // each other's target.
    removeDecor = false;
    // Kept so that the click passes on the same amount as the label shows.
    removePrice = target->RemovePrice();
    auto resource = target->RemoveResource();
    GameUtility::SafeActive(holderPrice, true);
    GameUtility::SafeActive(label, false);
    ShowPrice({textPrice, textPriceShadow, iconResource, iconTween}, removePrice, resource,
              CashManager::EnoughResources(removePrice, resource));
}
void UIButtonEnvironmentRemove::SetDecor(Ptr<Velmo::Building> target) {
    building = target;
    removeDecor = true;
    GameUtility::SafeActive(holderPrice, false);
    GameUtility::SafeActive(label, true);
    GameUtility::SafeActive(iconTween, false);
}
void UIButtonEnvironmentRemove::OnEvent() {
    if (!Environment::IsSelected()) return;
    // The obstacle handles its own removal and no question is asked here; a decoration goes
    // through the confirmation below.
    if (!removeDecor) {
        if (obstacle) obstacle->RemoveObstacle(removePrice, obstacle->RemoveResource());
        return;
    }
    // Two callbacks are nested: the one below runs with the player's choice and sends the request,
    // this one runs with the server's answer. Both hold their own reference to the building, so
    // giving the button another target meanwhile doesn't redirect them.
    auto removed = [building = building](HandledNetworkResponse& answer) { OnDecorRemoved(answer, building); };
    // The specID is read now, because the selection may have changed by the time the player
    // answers.
    auto answered = [removed, building = building, specID = Environment::selected()->specID](bool yes) {
        if (yes && building)
            Server().RequestRemoveBuildingDecor(building->hashId(), Free(removed), specID, building->decorationId);
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("yes", "no", Words("remove"), Words("remove_decor_desc"),
                                                   Bound(this, answered));
}

static void TakeOffTheBase(Ptr<Velmo::Building> building) {
    if (auto& sample = Database::PrefabsS()->obstacleRemoveFX) {
        // Placed under the building's parent and not under the building, so the effect outlives
        // the removal below.
        auto effect = sample->Copy(building->Object()->Parent());
        effect->SetPosition(building->Object()->Position());
        effect->Destroy(3);
    }
    // Matches by id, so only entries that stand for this very building are released.
    for (auto& special : Player::Current()->specialBuildings)
        if (special->uniqueId == building->hashId()) special->uniqueId.clear();  // it can be placed again
    // Comes last, since the steps above still read the building's parent, position and id.
    building->RemoveInstantly();
}
// Runs when the server has answered. A failure shows its message and leaves the decoration
// standing; if the building is gone by then, neither the rewards nor the removal are carried out.
void UIButtonEnvironmentRemove::OnDecorRemoved(HandledNetworkResponse& response, Ptr<Velmo::Building> building) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    if (!building) return;
    if (auto sound = Database::Audio()->beachDeliveryCollect) sound->Play(-1);
    auto rewards = response.GetData<ResponseDecor>().cashback;
    // Only the first entry of a reward's items is granted, in the amount of itemsAmount. A reward
    // with an empty list is skipped.
    for (auto& reward : rewards)
        if (!reward.items.Empty())
            RewardItemUtility::AddToInventory(reward.items.First(), reward.itemsAmount, "", true, true,
                                              building->Object(), JobTargetCamera::world);
    // Has to follow the rewards, which are given the building's object.
    TakeOffTheBase(building);
}

// ---- Into storage

void UIButtonStoreLandDecoration::SetLandPlot(Ptr<LandPlot> plot) {
    // The two setters clear each other's target, so RemoveDecoration finds one at most.
    landPlot = plot;
    decor = nullptr;
}
void UIButtonStoreLandDecoration::SetDecor(Ptr<Decor> target) {
    decor = target;
    landPlot = nullptr;
}
bool UIButtonStoreLandDecoration::ShouldShow(Ptr<Environment> environment) {
    if (IsLayoutEdited() || !environment) return false;
    // An occupied plot is taken first; a vacant one goes on to the Decor test. The comma runs the
    // setter, which returns nothing, and then yields true.
    if (auto plot = As<LandPlot>(environment); plot && plot->IsOccupied()) return SetLandPlot(plot), true;
    auto target = As<Decor>(environment);
    // A decoration can't be stored while it isn't built or still has work in progress.
    if (!target || !target->IsBuilt || target->builderProcessActive()) return false;
    return SetDecor(target), true;
}
void UIButtonStoreLandDecoration::OnEvent() {
    // Both arms are void, so the conditional works as a statement and a refusal does nothing.
    auto answered = [this](bool yes) { yes ? RemoveDecoration() : void(); };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("ok", "cancel", Words("remove_decoration_prompt_title"),
                                                   Words("remove_decoration_prompt_description"), Bound(this, answered),
                                                   ValidationType::ValidationBlueAndCloseButton, 0, false,
                                                   ValidationFontStyle::RajdhaniMedium, true);
}
void UIButtonStoreLandDecoration::RemoveDecoration() {
    // The manager does the whole job for a plot; the request below is only for a decoration that
    // stands by itself.
    if (landPlot) return LandPlotManager::Instance->RemoveLandDecoration(landPlot);
    // Takes its own reference to the decoration, because SetLandPlot may clear the member before
    // the answer arrives.
    auto removed = [decor = decor](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
        if (decor) TakeOffTheBase(decor);
    };
    if (decor) Server().RequestRemoveBuildingDecor(decor->hashId(), Free(removed), "", decor->decorationId);
}

// ---- The family's hideout

void UIButtonFamilyHideout::Initialize(Ptr<FamilyHideout> e) {
    environment_ = e;
    auto resource = e->buildingData->constructionResource();
    // The repair costs what level 1 costs to build. OnAction reads the same two values again, so
    // label and charge agree.
    int price = e->buildingData->GetLevelData(1)->constructionCost;
    ShowPrice({textPrice, {}, iconResource, {}}, price, resource, CashManager::EnoughResources(price, resource));
}
bool UIButtonFamilyHideout::ShouldShow(Ptr<Environment> environment) {
    auto hideout = As<FamilyHideout>(environment);
    // The cast gives null for other kinds of environment, so that test has to come before
    // IsRepaired.
    if (WorldSettingsData::Current().isBuildMode || !hideout || hideout->IsRepaired()) return false;
    return Initialize(hideout), true;
}
void UIButtonFamilyHideout::OnAction() {
    if (!environment_) return;
    auto data = environment_->buildingData;
    // If the price can't be paid now, nothing is sent. The method passes itself as the callback,
    // so another run repeats the checks from the start.
    if (!CanPay(data->GetLevelData(1)->constructionCost, data->constructionResource(),
                Bound(this, &UIButtonFamilyHideout::OnAction)))
        return;
    auto packet = New<DataPacket>(Json::Object("buildingId", environment_->hashId()));
    Server().Request("RepairBuilding", packet, Bound(this, &UIButtonFamilyHideout::OnRepaired));
}
void UIButtonFamilyHideout::OnRepaired(HandledNetworkResponse& response) {
    // The button goes away whatever the answer is; on failure the hideout stays broken and a
    // warning appears.
    Hide();
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    // The hideout may be gone after the wait. The refreshes below don't depend on it and run
    // either way.
    if (environment_) environment_->ToggleBrokenState(true);
    Player::PrimaryWorld()->OnUpdateBuildingUpgradeArrows(BuildingType::None);  // it can be upgraded now
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->OnRefreshButtons(true);
    Environment::Deselect(false);
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_ALLIANCE_HIDEOUT_REBUILT");
}

// ---- The flag

void UIButtonFlag::OnSetButtonState(bool repaired, int cost) {
    // State and cost are remembered, because OnAction chooses between repairing and changing the
    // flag by them.
    isRepaired = repaired;
    repairCost = cost;
    GameUtility::SafeActive(holderRepair, !repaired);
    GameUtility::SafeActive(holderChange, repaired);
    GameUtility::SafeText(textPrice, GameUtility::NumberToString(cost));
}
void UIButtonFlag::OnAction() {
    // A repaired flag opens the flag window for the selected building; a broken one has to be paid
    // for first.
    if (isRepaired) {
        auto selected = Environment::selected();
        if (selected) GameUI::GetWindow<UIWindowFlag>()->OnOpenWithBuilding(selected->GetBuilding());
    } else if (CanPay(repairCost, ResourceType::Cash, Bound(this, &UIButtonFlag::OnAction))) {
        Server().RequestFlagRepair(Bound(this, &UIButtonFlag::OnFlagRepaired));
    }
}
void UIButtonFlag::OnFlagRepaired(HandledNetworkResponse& response) {
    Hide();
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    auto flag = Player::PrimaryWorld()->GetBuilding(BuildingType::Flag);
    // The flag, or a renderer of this kind, may be missing. Then only the look is left alone and
    // the payment below still takes place.
    if (auto look = flag ? As<FlagRender>(flag->GetEnvironmentRenderer()) : nullptr) look->OnSetFlagState(false);
    // Booked here and not at the click, so a refused repair leaves the cash untouched.
    CashManager::PayWithCash(repairCost, ResourceType::Cash, true);
}

// ---- The dock

void UIButtonEnviromentGlobalRepair::Initialize(Ptr<Environment> e) { environment_ = e; }
bool UIButtonEnviromentGlobalRepair::ShouldShow(Ptr<Environment> environment) {
    auto home = WorldManager::PrimaryWorld();
    // Without a home world or a dock area nothing counts as broken, and the button stays hidden.
    bool isBroken = home && home->dockArea && !home->dockArea->IsDockFixed();
    if (IsLayoutEdited() || !environment->isDock() || !isBroken) return false;
    return Initialize(environment), true;
}
static bool LeadsToTheDock() {
    constexpr const char* LastMissionBefore = "57";
    // While the tutorial runs the dock is open to repair; afterwards this mission has to be
    // completed.
    return !Tutorial::IsDone() || Player::DistrictData()->IsMissionCompleted(LastMissionBefore);
}
void UIButtonEnviromentGlobalRepair::OnAction() {
    if (!environment_ || !environment_->isDock()) return;
    if (!LeadsToTheDock())
        return SystemMessages::AddWarningMessage(
            Words("warning_shopBuilding1", Words("dist_1Name"), Words("w_dockTitle")));
    Server().Request("Delivery/FixHarbor", New<DataPacket>(), Bound(this, &UIButtonEnviromentGlobalRepair::OnRepaired));
    if (Tutorial::IsDone()) EventsManager::TellGame("FixedDocks");
}
void UIButtonEnviromentGlobalRepair::OnRepaired(HandledNetworkResponse& response) {
    Hide();
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    Environment::Deselect(false);
    auto home = WorldManager::PrimaryWorld();
    // The button is hidden and the selection dropped by now, so a missing dock area skips just the
    // dock's own changes.
    if (!home || !home->dockArea) return;
    home->dockArea->OnManageDockRepair(true);
    // Follows the repair call, so the ship starts from a dock that has been told it is repaired.
    home->dockArea->OnStartShipInstant();
}

// ---- Land plots

static bool HasEnough(int price, ResourceType resource) {
    // An exact match is enough, and a price of 0 is met even by an empty container.
    return Player::PrimaryWorld()->GetResourceContainer(resource)->current() >= price;
}
void UIButtonUnlockLandPlot::SetLandPlot(Ptr<LandPlot> plot) {
    landPlot = plot;
    auto cost = LandPlotManager::Instance->GetUnlockCost(plot);
    // With a cost of 500 gold and 20 rubies, an ordinary plot asks 500 of Cash and a legendary one
    // 20 of MarketRuby. A plot without cost data gets 0 and is shown as free.
    price = !cost ? 0 : plot->IsLegendary() ? cost->ruby : cost->gold;
    priceResource = plot->IsLegendary() ? ResourceType::MarketRuby : ResourceType::Cash;
    // Told that the price can be paid in any case, because the text colour is chosen below from
    // the button's own two colours.
    ShowPrice({priceText, priceTextShadow, priceResourceIcon, nullptr}, price, priceResource, true);
    GameUtility::SafeActive(priceResourceIcon, price > 0);
    // Has to come after ShowPrice, to replace the 0 written there with the word.
    if (price == 0) GameUtility::SafeText(priceText, Words("free"));
    GameUtility::SafeTextColor(priceText,
                               HasEnough(price, priceResource) ? PriceTextColorDefault : PriceTextColorError);
}
void UIButtonUnlockLandPlot::OnEvent() {
    if (!landPlot) return;
    // Checked again at the click, since the resources may have changed after the label was
    // coloured.
    if (!HasEnough(price, priceResource)) {
        // Only a plot priced in Cash leads to the offer to buy more; for rubies a plain message
        // has to do.
        if (priceResource != ResourceType::MarketRuby) return CashManager::AskToBuyMoreResource(priceResource, price);
        return SystemMessages::AddMessage(Words("not_enough_resources"));
    }
    // Reads the member when the player answers and not when the window opens, hence the second
    // null test.
    auto answered = [this](bool yes) {
        if (yes && landPlot) LandPlotManager::Instance->UnlockLandPlot(landPlot);
    };
    const char* holds = landPlot->IsLegendary() ? "land_for_legendary" : "unlock_land_prompt_description";
    GameUI::GetWindow<UIWindowValidate>()->TryOpen("unlock", "cancel", Words("unlock_land_prompt_title"), Words(holds),
                                                   Bound(this, answered),
                                                   ValidationType::ValidationYellowAndCloseButton, price, price > 0,
                                                   ValidationFontStyle::RajdhaniMedium, true, {}, {}, priceResource);
}

// Gives null for no environment, for anything that isn't a plot and during layout editing, so the
// three plot buttons share one test.
static Ptr<LandPlot> PlotOf(Ptr<Environment> environment) {
    return environment && !IsLayoutEdited() ? As<LandPlot>(environment) : nullptr;
}
static bool IsSelecting() { return LandPlotManager::Instance->IsSelecting(); }
bool UIButtonUnlockLandPlot::ShouldShow(Ptr<Environment> environment) {
    auto plot = PlotOf(environment);
    // An unlocked plot has nothing to sell, and the button also keeps out of the way while the
    // manager is selecting.
    if (!plot || plot->IsUnlocked() || IsSelecting()) return false;
    return SetLandPlot(plot), true;
}

void UIButtonPlaceLandDecoration::SetLandPlot(Ptr<LandPlot> plot) { landPlot = plot; }
bool UIButtonPlaceLandDecoration::ShouldShow(Ptr<Environment> environment) {
    auto plot = PlotOf(environment);
    if (!plot || !plot->IsAvailable() || IsSelecting()) return false;
    return SetLandPlot(plot), true;
}
void UIButtonPlaceLandDecoration::OnEvent() {
    if (!landPlot) return;
    // Recorded before the overview opens, so the plot is already known to whatever runs from that
    // window.
    LandPlot::SetLastSelected(landPlot);
    GameUI::GetWindow<UIWindowOverview>()->OpenTabAtStart(2, 1);
}

void UIButtonLandInfo::SetLandPlot(Ptr<LandPlot> plot) { landPlot = plot; }
bool UIButtonLandInfo::ShouldShow(Ptr<Environment> environment) {
    auto plot = PlotOf(environment);
    // Unlike the two buttons above, this one is shown for locked, free and occupied plots alike,
    // even while selecting.
    if (plot) SetLandPlot(plot);
    return plot != nullptr;
}
// Builds an item from what the plot itself knows. Without decoration data only the id and level
// are filled in, and type, maximum level and rarity keep their defaults.
Shared<DecorationItem> DecorationOn(const LandPlot& plot) {
    auto data = plot.LandDecoration();
    auto item = New<DecorationItem>();
    item->id = plot.DecorationItemId;
    item->level = plot.LandDecorationLevel();
    if (!data) return item;
    item->decorationType = data->Id();
    item->maxLevel = data->MaxLevel();
    item->rarity = data->Rarity();
    return item;
}
void UIButtonLandInfo::OnEvent() {
    if (!landPlot) return;
    // Details need both an occupied plot and an item id; otherwise the general land window opens.
    if (!landPlot->IsOccupied() || landPlot->DecorationItemId.empty()) {
        GameUI::OpenWindow<UILandInfoWindow>();
        return;
    }
    auto item = UIInventoryDecorations::GetDecorationItem(landPlot->DecorationItemId);
    // The inventory's own entry is preferred; the one built from the plot steps in when the
    // inventory doesn't have it.
    GameUI::GetWindow<UILandDecorationInfoWindow>()->Open(item ? item : DecorationOn(*landPlot));
}
