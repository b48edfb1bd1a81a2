/*
 * Lists the player's builders with their work and keeps the countdowns running. In its second mode
 * the same list lets the player choose a construction to use a consumable on. OnOpen copies the
 * mode and callback from the window, and RefreshView then builds all rows anew from BuilderWork.
 * Each row follows its own building frame by frame; when the work ends it turns into a free
 * builder, or has the whole view rebuilt in consumable mode.
 */
#include "game/basescreens/processes/UIWindowActiveProcesses.h"

#include "game/army/ProcessesManager.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/buildings/UIWindowBuild.h"
#include "game/basescreens/processes/BuilderWork.h"
#include "game/basescreens/processes/UIWindowUseSpeedup.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/vip/VipPremium.h"
#include "game/shop/ShopSections.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIWindowActiveProcesses, BASE(UIWindow))
FIELDS(UIActiveProcessesView, BASE(UIView), txtTitle, ConstructionWorkerTemplate, GetMoreWorkersObject,
       ConstructionWorkersParent, buyWorkerParent, ConstructionExtraWorkerTemplate, buttonVIP, empty, workerRect)
OPERATIONS(UIActiveProcessesView, OnPurchasePremium)
ENUM(UIListItemConstructinCompany::BuilderVis, none, work, chill)
FIELDS(UIListItemConstructinCompany, isGetMoreBuilders, holderActive, holderFree, title, timeLeftText, progressBar,
       newProgressBar, buttonSpeedUp, buttonUseConsumable, _uiBuildingRenderer)
OPERATIONS(UIListItemConstructinCompany, OnFinishBuilderProcess, OnUseInstantConsumables, OnBuildMoreBuilders, OnBuild)
FIELDS(UIListItemGenericUser)

static Ptr<UIWindowActiveProcesses> Window() { return GameUI::GetWindow<UIWindowActiveProcesses>(); }

// ---- The view

static void ShowTitle(UIActiveProcessesView& view) {
    // The normal mode ends here and doesn't touch the notice for an empty list, which OnCreated
    // has hidden.
    if (!view.isUseConsumable) return GameUtility::SafeText(view.txtTitle, Words("w_activeProcessesTitle"));
    auto& processes = Managers::Processes()->allProcesses;
    int count = 0;
    // Adds 1 for each building process and 0 for any other, such as a unit upgrade.
    for (auto& process : processes) count += process->isBuildingProcess();
    GameUtility::SafeActive(view.empty, count == 0);
    GameUtility::SafeText(
        view.txtTitle, Beside("<size=120%>" + Words("title_choose_a_building") + "</size>",
                              "<color=#FFD257>" + Words("subtitle_choose_a_building", count) + "</color>", " <br> "));
}
static Ptr<UIListItemConstructinCompany> AddRow(UIActiveProcessesView& view, int index) {
    Ref<UIListItemConstructinCompany> row =
        SceneObject::CopyOf(view.ConstructionWorkerTemplate, view.ConstructionWorkersParent);
    // The copy is switched on whatever the state of the template.
    row->Object()->SetActive(true);
    // The same index is used on screen and in the list, so both keep the order of the builders.
    row->Object()->SetSiblingIndex(index);
    view.items.Insert(index, row);
    return row;
}
static void RemoveRows(UIActiveProcessesView& view) {
    // Objects are destroyed before the list is cleared, as the list is what leads to them.
    for (auto& row : view.items)
        if (row) row->Object()->Destroy();
    view.items.Clear();
}
static void OfferConsumable(UIActiveProcessesView& view) {
    // Matches free builders, whose rows were given no process, and work that isn't on a building,
    // such as clearing an obstacle.
    auto isOther = [](auto& row) { return !row->Process() || !row->Process()->isBuildingProcess(); };
    for (auto& row : view.items) {
        if (isOther(row)) {
            row->Object()->Destroy();
            continue;
        }
        row->InitUIUseConsumable(view.isCanUseConsummable);
        row->OnUseConsumable = view.OnUseConsumable;
    }
    // Dropped from the list only after the loop, which must not lose entries while it walks over
    // them.
    view.items.RemoveAll(isOther);
}
void UIActiveProcessesView::RefreshView() {
    // Old rows go first, since AddRow always makes new ones and would otherwise leave the old ones
    // beside them.
    RemoveRows(*this);
    GameUtility::SafeActive(GetMoreWorkersObject, false);
    ShowTitle(*this);
    auto work = BuilderWork::All();
    for (int i = 0; i < work.Count(); i++) {
        auto row = AddRow(*this, i);
        // An empty entry stands for a free builder. With 2 builders and one upgrade, the first row
        // shows the upgrade and the second is free.
        work[i] ? row->Initialize(work[i]) : row->InitChill();
    }
    // Runs last, as it thins out and changes rows that must exist already.
    if (isUseConsumable) OfferConsumable(*this);
}
void UIActiveProcessesView::RefreshUIByConsumable(bool canUse) {
    // Stored before the rebuild, which passes it to each row's button.
    isCanUseConsummable = canUse;
    RefreshView();
}
void UIActiveProcessesView::OnOpen() {
    UIView::OnOpen();
    auto window = controller->As<UIWindowActiveProcesses>();
    // Read once on opening, so mode and callback must be set on the window before it opens.
    isUseConsumable = window->IsUseConsumable;
    OnUseConsumable = window->OnUseConsumable;
    isCanUseConsummable = true;
    RefreshView();
}
void UIActiveProcessesView::OnClose() {
    // Rows don't outlive the open view; the next opening builds new ones.
    UIView::OnClose();
    RemoveRows(*this);
}
void UIActiveProcessesView::OnCreated() {
    UIView::OnCreated();
    GameUtility::SafeActive(empty, false);
}

// ---- A further builder comes with premium

void UIActiveProcessesView::OnPurchasePremium() {
    // Sets the flag and returns its old value in one step, so a second press during a purchase
    // does nothing.
    if (std::exchange(purchasingSomething, true)) return;
    VipPremium::Buy(Bound(this, [this](bool hasIt) {
        // Cleared whatever the outcome, so the player can try again after a purchase that failed.
        // Only a success rebuilds the list, to show the further builder.
        purchasingSomething = false;
        if (hasIt) RefreshView();
    }));
}

// ---- A builder

void UIListItemConstructinCompany::OnManageVisibility(BuilderVis value) {
    GameUtility::SafeActive(holderActive, value == BuilderVis::work);
    GameUtility::SafeActive(holderFree, value == BuilderVis::chill);
}
void UIListItemConstructinCompany::Initialize(const Shared<EnvironmentProcessJson>& process) {
    OnManageVisibility(BuilderVis::work);
    _process = process;
    // No countdown is ever at -1, so the first frame always draws the bars and the time.
    lastSecondsLeft = -1;
    target = BuilderWork::Target(*process);
    // Without a building the row keeps its working look but gets no title or picture, and OnFrame
    // leaves it alone.
    if (!target) return;
    BuilderWork::ShowModel(_uiBuildingRenderer, *process, *target);
    // Clearing an obstacle can't be sped up from here.
    GameUtility::SafeActive(buttonSpeedUp, !process->IsRemoveObstacle());
    std::string name = target->buildingData->Name();
    std::string color = Database::Colors()->statsMain.Hex();
    // New construction and clearing have their own texts; everything else reads as an upgrade to
    // the level that BuilderWork shows.
    GameUtility::SafeText(title, process->isBuildingBuild()    ? Words("use_speed_up_constructing", name)
                                 : process->IsRemoveObstacle() ? Words("remove_obstacle")
                                                               : Words("upgrading_building_to_level", name, color,
                                                                       BuilderWork::ShownLevel(*process, *target)));
}
void UIListItemConstructinCompany::InitChill() { OnManageVisibility(BuilderVis::chill); }
void UIListItemConstructinCompany::InitUIUseConsumable(bool isAvailable) {
    // The consumable takes the place of the usual speed-up. When it isn't available the button
    // stays visible but barred, and is given the text that says so.
    GameUtility::SafeActive(buttonSpeedUp, false);
    GameUtility::SafeActive(buttonUseConsumable, true);
    if (buttonUseConsumable)
        buttonUseConsumable->SetInteractionState(isAvailable, 0.5f, Words("message_out_of_quanity_market_item"));
}
void UIListItemConstructinCompany::OnFrame() {
    if (!target || isGetMoreBuilders) return;
    auto countdown = BuilderWork::Countdown(target);
    // The percentage is the share still to go, so zero means finished. A missing countdown means
    // the same.
    if (!countdown || countdown->percentage() <= 0) {
        // Cleared first, so that this row does nothing in later frames.
        target = nullptr;
        // Only rows set up by OfferConsumable have the callback. Their list holds running
        // constructions only, so it is rebuilt, which destroys this row too; nothing may follow
        // this call.
        return OnUseConsumable ? Object()->GetAbove<UIActiveProcessesView>()->RefreshView() : InitChill();
    }
    // Stores the new value and compares the old one, so the row is redrawn only when the second
    // changes: going from 90 to 89 draws once, and further frames at 89 return here.
    if (std::exchange(lastSecondsLeft, countdown->secondsLeft()) == countdown->secondsLeft()) return;
    // Turns the share to go into the share done: 0.25 left fills the bar to 0.75.
    float done = 1 - countdown->percentage();
    if (progressBar) progressBar->SetBars(0, done, 0, false);
    if (newProgressBar) newProgressBar->Set(done, 1, "");
    // Asks for up to five units of time instead of the default two.
    GameUtility::SafeText(timeLeftText, BuilderWork::TimeText(lastSecondsLeft, 5));
}
void UIListItemConstructinCompany::OnFinishBuilderProcess() {
    auto speedup = GameUI::GetWindow<UIWindowUseSpeedup>();
    // Type and building are set before the switch, so the speed-up window knows its target when it
    // opens.
    speedup->SetOpenType(SpeedUpTypeEnum::Building);
    speedup->SetBuilding(target);
    Window()->GoTo(speedup, Window());
}
void UIListItemConstructinCompany::OnUseInstantConsumables() {
    // Hands over only the id of the process; what is used on it is up to whoever opened the
    // window.
    if (OnUseConsumable) OnUseConsumable(_process->process_id);
}
static void OpenBuildMenu() {
    // This window closes before the build menu opens, so the two aren't stacked.
    Window()->Close();
    GameUI::GetWindow<UIWindowBuild>()->Open(ShopSectionType::Resources, true);
}
// Both buttons lead to the same section of the build menu.
void UIListItemConstructinCompany::OnBuildMoreBuilders() { OpenBuildMenu(); }
void UIListItemConstructinCompany::OnBuild() { OpenBuildMenu(); }
