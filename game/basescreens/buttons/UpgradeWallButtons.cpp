/*
 * Upgrades a whole selection of walls in one request and lets the player switch the resource that
 * pays for it. UIButtonUpgradeWalls rebuilds its list of walls, their ids and the total cost
 * whenever ShouldShow gets as far as CanUpgradeWalls, and the later steps use those stored values.
 * A press checks workers, then funds, then asks for confirmation, and Upgrade sends the ids. The
 * levels in the server's answer are what the walls receive. UIButtonUpgradeSwitch keeps its own
 * useCash and pushes it to the walls button through the current selection bar.
 */
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/buttons/UpgradeButtons.h"
#include "game/basescreens/processes/UIWindowActiveProcesses.h"
#include "game/basescreens/selection/EnvironmentSelectionInfo.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/HomeFacts.h"

using Velmo::Building, Velmo::Environment;

// Both buttons turn their flag into a resource here, so icon, price colour and payment check
// agree.
static ResourceType PaidIn(bool useCash) { return useCash ? ResourceType::Cash : ResourceType::Flowers; }
// Targets without an environment or a building are skipped, and without a WorldMoveHolder the list
// is empty.
static List<Building*> SelectedWalls() {
    List<Building*> walls;
    if (!WorldMoveHolder::Instance) return walls;
    for (auto& target : WorldMoveHolder::Instance->moveTargetList)
        if (auto wall = target->env ? target->env->GetBuilding() : nullptr) walls.Add(wall.Get());
    return walls;
}
// The next level decides, so a wall with no next level counts as not payable in both.
static bool CanBePaidInBoth(const Building& wall) {
    auto next = wall.nextLevelData();
    return next && next->switchResource;
}

// ---- All selected walls at once

bool UIButtonUpgradeWalls::ShouldShow(Ptr<Environment>) {
    if (IsLayoutEdited() || !WorldMoveHolder::IsMultipleSelection()) return false;
    auto walls = SelectedWalls();
    // A single wall that can't be paid in both resources hides the switchable button for the whole
    // selection.
    if (isSwitchResource && walls.Find([](auto* wall) { return !CanBePaidInBoth(*wall); })) return false;
    return CanUpgradeWalls();
}
bool UIButtonUpgradeWalls::CanUpgradeWalls() {
    // Lists and cost start afresh on each call, so asking twice doesn't count a wall twice.
    listOfPossibleUpgradeWalls.Clear();
    listOfPossibleUpgradeWalls_Hash.Clear();
    upgradeWallCost = 0;
    // The sum runs in 64 bits and is capped afterwards: three walls at 1,000,000,000 make
    // 3,000,000,000, which is stored as 2,147,483,647 instead of wrapping to a negative price.
    int64_t cost = 0;
    for (auto* wall : SelectedWalls()) {
        std::string why = HomeFacts::WhyNotUpgrade(*wall);
        // A wall held back just by a missing builder still counts, because OnAction deals with
        // busy workers itself. Walls with another reason are left out while the rest stay
        // upgradable.
        if (!why.empty() && why != Rules::NoBuilder) continue;
        cost += wall->nextLevelData()->constructionCost;
        listOfPossibleUpgradeWalls.Add(wall);
        listOfPossibleUpgradeWalls_Hash.Add(wall->hashId());
    }
    upgradeWallCost = int(std::min<int64_t>(cost, INT32_MAX));
    return !listOfPossibleUpgradeWalls.Empty();
}
void UIButtonUpgradeWalls::OnShow() {
    GameUtility::SafeText(textPrice, GameUtility::NumberToString(upgradeWallCost));
    // Cash is chosen here if some selected wall can't be paid both ways; otherwise payment starts
    // in Flowers. Without isSwitchResource, useCash keeps its value.
    if (isSwitchResource) useCash = SelectedWalls().Find([](auto* wall) { return !CanBePaidInBoth(*wall); }) != nullptr;
    OnRefreshCost();
}
// Redraws what depends on the resource: the icon and whether the price looks affordable. The
// amount is the same number in either resource, so its text is set in OnShow alone.
void UIButtonUpgradeWalls::OnRefreshCost() {
    auto resource = PaidIn(useCash);
    if (icon) icon->SetSprite(Database::Sprites()->GetResourceSprite(resource));
    GameUtility::SafeTextColor(textPrice,
                               ColorOfPrice(resource, CashManager::EnoughResources(upgradeWallCost, resource)));
}
void UIButtonUpgradeWalls::OnSwitchResource(bool cash) {
    useCash = cash;
    OnRefreshCost();
}

void UIButtonUpgradeWalls::OnRecheck(bool value) {
    // A true answer runs OnAction from the top, so workers and funds are both checked again; false
    // ends the attempt.
    if (value) OnAction();
}
void UIButtonUpgradeWalls::OnAction() {
    if (!Player::Current()->HasWorkersAvailable()) {
        GameUI::GetWindow<UIWindowActiveProcesses>()
            ->SetResponseEvent(Bound(this, &UIButtonUpgradeWalls::OnRecheck))
            ->Open();
        return;
    }
    // OnAction is passed as the callback too, so a retry after this point repeats the worker check
    // as well.
    if (!CanPay(upgradeWallCost, PaidIn(useCash), Bound(this, &UIButtonUpgradeWalls::OnAction))) return;
    auto question = GameUI::GetWindow<UIWindowInfoPopup>();
    question->Initialize(Words("upgrade_walls"), Words("upgrade_walls_desc"),
                         Bound(this, &UIButtonUpgradeWalls::Upgrade), {}, UIWindowInfoPopup::Type::UpgradeConfirmation);
    question->SetUpgradeCost(upgradeWallCost, useCash ? "cash" : "serum");
}
// The walls have grown, whatever is selected by now.
static void OnUpgraded(const List<Ref<Velmo::Building>>& walls, HandledNetworkResponse& response) {
    // On failure the message is shown and no wall changes its level.
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    auto upgraded = response.GetData<MultipleWallUpgradeResponse>().objects;
    for (auto& entry : upgraded) {
        // Answers are matched by id, not by position, so entries may come in another order. An
        // entry whose wall is no longer there is skipped.
        auto wall = walls.Find([&](auto& one) { return one && one->hashId() == entry.id; });
        if (wall) (*wall)->SetLevel(entry.level, true);
    }
    if (auto bar = EnvironmentSelectionOptions::current) bar->Refresh();
    if (auto plate = SceneObject::FindAny<EnvironmentSelectionInfo>()) plate->OnRefreshForce();
}
void UIButtonUpgradeWalls::Upgrade() {
    if (auto wait = GameUI::ServerWait()) wait->BlockInput();  // the answer lifts it
    // The answer arrives later, so the walls are copied into the callback: a new selection may
    // have refilled the member list by then. The button is held as a Ref and tested, as it may be
    // gone while the walls still need their new levels.
    auto answered = [button = Ref(this), walls = listOfPossibleUpgradeWalls](HandledNetworkResponse& response) {
        OnUpgraded(walls, response);
        if (button) button->OnRefreshCost();
    };
    Network::HandledRequest()->RequestMultipleWallUpgrade(listOfPossibleUpgradeWalls_Hash, Free(answered), useCash);
}

// ---- The other resource

bool UIButtonUpgradeSwitch::ShouldShow(Ptr<Environment> environment) {
    auto wall = environment->GetBuilding();
    if (IsLayoutEdited() || !wall || !environment->isWall()) return false;
    if (wall->buildingData->buildingType == BuildingType::VelmoWall || !wall->levelData()->switchResource) return false;
    return WorldMoveHolder::CanSwitchCurrency();
}
void UIButtonUpgradeSwitch::OnShow() {
    // Each showing starts from cash, whatever was chosen the last time.
    useCash = true;
    RefreshIcon();
}
void UIButtonUpgradeSwitch::RefreshIcon() {
    // The icon shows the resource a press would change to: while useCash is true it shows Flowers.
    if (icon) icon->SetSprite(Database::Sprites()->GetResourceSprite(PaidIn(!useCash)));
}
void UIButtonUpgradeSwitch::OnSwitchCurrency() {
    useCash = !useCash;
    RefreshIcon();
    auto bar = EnvironmentSelectionOptions::current;
    // Without a bar, or without a walls button in it, just this button's own flag and icon change.
    if (auto upgrade = bar ? bar->GetButton<UIButtonUpgradeWalls>() : nullptr) upgrade->OnSwitchResource(useCash);
}
