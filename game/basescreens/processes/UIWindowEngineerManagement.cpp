/*
 * Shows what the builders do and what could be upgraded next. BuilderWork::All gives one entry for
 * each builder, with a null process for an idle one, and both the tabs and the popup rows are
 * copied from a template for these entries. While a tab or row has a target, its OnFrame reads the
 * countdown and turns the display to idle when the work ends. UIUpgrades instead rebuilds its
 * lists when cash, flowers or the number of processes changes. MyEngineer is independent of these
 * and handles the fading and closing of a panel.
 */
#include "game/basescreens/processes/UIWindowEngineerManagement.h"

#include "game/army/PowerLevelManager.h"
#include "game/army/ProcessesManager.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buildings/UIWindowPrepareUpgrade.h"
#include "game/basescreens/buttons/ButtonPrices.h"
#include "game/basescreens/processes/BuilderWork.h"
#include "game/basescreens/processes/HoveringEngineersInfo.h"
#include "game/basescreens/processes/UIWindowUseSpeedup.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/shop/UIWindowArmory.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIWindowEngineerManagement, BASE(UIWindow))
FIELDS(UIEngineerManagementView, BASE(UIView), layout, original)
FIELDS(TabBuilderManagement, BASE(BaseBehaviour), buildingRenderer, idle, idleIcon, progress, time, title, working,
       speedupBtn)
OPERATIONS(TabBuilderManagement, OnBuildClick, OnSpeedUpClick)
FIELDS(UIViewAll, busyAmount, idleAmount, itemTemplate, layout)
FIELDS(UIUpgrades, busyAmount, idleAmount, original, otherAmount, otherCount, other, otherLayout, suggested,
       suggestedAmount, suggestedLayout)
FIELDS(UIUpgrade, buildingName, icon, newLayout, price)
OPERATIONS(UIUpgrade, OnClick)
FIELDS(MyEngineer, fadeGroup, fadeDuration)
OPERATIONS(MyEngineer, Show, ShowImmediate, HideImmediate)
FIELDS(EngineerInfoItem, idleText, IdleContainer, WorkingContainer, workingText, upgradingIcon, buildingIcon,
       _uiBuildingRenderer, newProgressBar, timer)
OPERATIONS(EngineerInfoItem, OnClick)

static std::string NameOf(const Velmo::Building& building) { return Replace(building.buildingData->Name(), "\n", " "); }

// ---- One tab for each builder

void UIEngineerManagementView::OnCreated() {
    UIView::OnCreated();
    if (!original) return;
    // The template stays hidden, so each copy has to be switched on by itself.
    original->Object()->SetActive(false);
    for (auto& process : BuilderWork::All()) {
        auto tab = SceneObject::CopyOf(original, layout);
        tab->Object()->SetActive(true);
        tab->SetProcess(process);
    }
}

// Clearing the target also stops OnFrame from updating this tab until SetProcess gives it a new
// one.
static void ShowFree(TabBuilderManagement& tab) {
    tab.target = nullptr;
    GameUtility::SafeActive(tab.idle, true);
    GameUtility::SafeActive(tab.idleIcon, true);
    GameUtility::SafeActive(tab.working, false);
    GameUtility::SafeActive(tab.buildingRenderer, false);
    GameUtility::SafeText(tab.title, Words("builder_in_queue_is_available"));
    GameUtility::SafeText(tab.time, "");
    if (tab.progress) tab.progress->Set(0, 1, "");
}
void TabBuilderManagement::SetProcess(const Shared<EnvironmentProcessJson>& value) {
    process = value;
    if (!process) return ShowFree(*this);
    GameUtility::SafeActive(idle, false);
    GameUtility::SafeActive(idleIcon, false);
    GameUtility::SafeActive(working, true);
    // The removal of an obstacle offers no speed-up.
    GameUtility::SafeActive(speedupBtn, !process->IsRemoveObstacle());
    target = BuilderWork::Target(*process);
    // The model and the name both come from the target, so without one there is nothing more to
    // fill in.
    if (!target) return;
    BuilderWork::ShowModel(buildingRenderer, *process, *target);
    std::string name = NameOf(*target);
    // An upgrade names the building and the level it is going to, so work on a level 3 building
    // whose next level is 4 shows 4. Clearing an obstacle has a fixed text, and what remains is a
    // new building.
    GameUtility::SafeText(title, process->isBuildingUpgrade()
                                     ? Words("engineer_management_upgrading_building", name, target->nextLevel())
                                 : process->IsRemoveObstacle() ? Words("remove_obstacle")
                                                               : Beside(Words("constructing_building"), name));
}
void TabBuilderManagement::OnFrame() {
    BaseBehaviour::OnFrame();
    if (!target) return;
    auto countdown = BuilderWork::Countdown(target);
    if (!countdown || countdown->percentage() <= 0.01f) return ShowFree(*this);
    // The countdown gives the share still to go, while the bar shows the share done: 0.25 left
    // fills it to 0.75.
    if (progress) progress->Set(1 - countdown->percentage(), 1, "");
    GameUtility::SafeText(time, BuilderWork::TimeText(countdown->secondsLeft()));
}
void TabBuilderManagement::OnBuildClick() {
    // Close first, or the armory would be closed together with the rest.
    GameUI::CloseAllWindows();
    GameUI::OpenWindow<UIWindowArmory>();
}
void TabBuilderManagement::OnSpeedUpClick() {
    GameUI::CloseAllWindows();
    auto speedup = GameUI::GetWindow<UIWindowUseSpeedup>();
    // Type and building are set before Open, so that the window has them when it appears.
    speedup->SetOpenType(SpeedUpTypeEnum::Building);
    speedup->SetBuilding(target);
    speedup->Open();
}

// ---- The rows of the popup at the builders' counter

void EngineerInfoItem::ShowAll(List<Ref<EngineerInfoItem>>& items, Ptr<EngineerInfoItem> itemTemplate,
                               Ptr<SceneObject> parent, std::function<void()> dependency) {
    // Old rows go before new ones are made, so a repeated call doesn't pile them up.
    for (auto& item : items)
        if (item) item->Object()->Destroy();
    items.Clear();
    itemTemplate->Object()->SetActive(false);
    // The rows follow the template in the order of the builders: with the template at index 2,
    // they get 3, 4, 5 and so on. Items.Count() is read before the row is added, so the first one
    // adds 0.
    int place = itemTemplate->Object()->SiblingIndex() + 1;
    for (auto& process : BuilderWork::All()) {
        auto item = SceneObject::CopyOf(itemTemplate, parent);
        item->Object()->SetSiblingIndex(place + items.Count());
        item->Object()->SetActive(true);
        items.Add(item);
        item->Initialize(process, dependency);
    }
}
void EngineerInfoItem::Initialize(const Shared<EnvironmentProcessJson>& processData, std::function<void()> dependency) {
    _process = processData;
    _dependency = std::move(dependency);
    // No countdown shows -1, so the next frame writes the timer even if the new work has the same
    // seconds left as the old.
    lastSecondsLeft = -1;
    target = _process ? BuilderWork::Target(*_process) : nullptr;
    // A null process means an idle builder. Idle and working parts are switched in opposite
    // directions, so that a reused row keeps nothing visible from its former state.
    GameUtility::SafeActive(IdleContainer, !_process);
    GameUtility::SafeActive(idleText, !_process);
    GameUtility::SafeActive(WorkingContainer, _process != nullptr);
    if (!_process) GameUtility::SafeText(idleText, Words("currently_idle"));
    if (!target) return;
    BuilderWork::ShowModel(_uiBuildingRenderer, *_process, *target);
    // What is neither an upgrade nor a removal counts as new construction. A removal therefore
    // gets the upgrading icon, though its text is its own.
    bool isNew = !_process->isBuildingUpgrade() && !_process->IsRemoveObstacle();
    GameUtility::SafeActive(buildingIcon, isNew);
    GameUtility::SafeActive(upgradingIcon, !isNew);
    GameUtility::SafeText(workingText,
                          _process->IsRemoveObstacle()
                              ? Words("remove_obstacle")
                              : Beside(Words(isNew ? "constructing_building" : "upgrading_building"), NameOf(*target)));
}
void EngineerInfoItem::OnFrame() {
    if (!target) return;
    auto countdown = BuilderWork::Countdown(target);
    bool isRemoval = target->IsObstacle();
    // Removing an obstacle already counts as done in its last second, when less than one whole
    // second is left; other work runs until its share reaches zero.
    if (!countdown || countdown->percentage() <= 0 || (isRemoval && countdown->secondsLeft() < 1)) {
        // Keep a copy of the callback: in UIViewAll it rebuilds the list and destroys this row,
        // along with its _dependency. For the same reason nothing may touch the row after the
        // call.
        auto tell = _dependency;
        // Going idle clears the target, so the end of the work is reported once and not on each
        // frame.
        Initialize(nullptr, tell);
        if (!isRemoval && tell) tell();
        return;
    }
    if (newProgressBar) newProgressBar->Set(1 - countdown->percentage(), 1, "");
    // The exchange stores the new value and compares the old one, so the label is written once a
    // second and not on each frame. By the next line lastSecondsLeft is already the new value.
    if (std::exchange(lastSecondsLeft, countdown->secondsLeft()) != countdown->secondsLeft())
        GameUtility::SafeText(timer, BuilderWork::TimeText(lastSecondsLeft));
}
void EngineerInfoItem::OnClick() {
    if (auto popup = HoveringPopups::EngineerInfo()) popup->Close();
    GameUI::OpenWindow<UIWindowEngineerManagement>();
}

// Passes itself on as the rows' callback, so when a construction or upgrade ends, the counts and
// the whole list are built again.
void UIViewAll::OnBuildingChanged() {
    auto player = Player::Current();
    GameUtility::SafeText(busyAmount, ToText(player->WorkersBusy()));
    GameUtility::SafeText(idleAmount, ToText(player->WorkersAvailable()));
    if (itemTemplate)
        EngineerInfoItem::ShowAll(items, itemTemplate, layout, Bound(this, &UIViewAll::OnBuildingChanged));
}
void UIViewAll::OnEnabled() { OnBuildingChanged(); }

// ---- What can be upgraded now

bool UIUpgrades::CanUpgrade(Ptr<Velmo::Building> building) {
    // The order of the tests matters: nextLevelData is read only after AnyUpgradeAvailable has
    // confirmed that there is a next level. Groups numbered above Army are left out, so changing
    // the order of that enum changes this list.
    if (!building || building->isHeroAltar()) return false;
    auto data = building->buildingData;
    if (int(data->buildingGroup()) > int(BuildingGroup::Army) || !building->AnyUpgradeAvailable()) return false;
    return CashManager::EnoughResources(building->nextLevelData()->constructionCost, data->constructionResource()) &&
           UIWindowPrepareUpgrade::CanUpgrade(building);
}
// These kinds get a row for each building and are neither grouped nor limited by otherCount.
static bool IsSuggested(const Velmo::Building& building) {
    return building.isHQ() || building.isLaboratory() || building.isInfantryFactory();
}
static Ptr<UIUpgrade> AddRow(Ptr<UIUpgrade> original, Ptr<SceneObject> layout) {
    auto row = SceneObject::CopyOf(original, layout);
    row->Object()->SetActive(true);
    return row;
}
// A snapshot of what OnFrame watches. Anything else that affects CanUpgrade doesn't cause a
// refresh by itself.
static List<int64_t> Means() {
    return {CashManager::ResorceAmount(ResourceType::Cash), CashManager::ResorceAmount(ResourceType::Flowers),
            Managers::Processes()->allProcesses.Count()};
}
void UIUpgrades::Refresh() {
    // Taken before the lists are filled, so that a later change is seen as a difference on the
    // next frame.
    means_ = Means();
    auto player = Player::Current();
    GameUtility::SafeText(busyAmount, Beside(ToText(player->WorkersBusy()), Words("busy")));
    GameUtility::SafeText(idleAmount, Beside(ToText(player->WorkersAvailable()), Words("idle")));
    otherLayout->DestroyChildren();
    suggestedLayout->DestroyChildren();
    int suggestions = 0, others = 0;
    // Equal buildings of the same level share a row. Three of one kind at level 4 and one at level
    // 5 make two rows, the first marked x3, while the counter shows [4].
    Map<std::pair<int, int>, List<Ref<Velmo::Building>>> alike;  // by definition and level
    for (auto* building : Player::PrimaryWorld()->GetBuildings()) {
        if (!CanUpgrade(building)) continue;
        if (IsSuggested(*building)) {
            AddRow(original, suggestedLayout)->SetBuilding(building);
            suggestions++;
            continue;
        }
        others++;
        std::pair kind(building->id(), building->level());
        if (!alike.Contains(kind)) alike.Add(kind, {});
        alike[kind].Add(building);
    }
    int rows = 0;
    // The limit applies to rows, not buildings; the amount below still counts the buildings that
    // got no row.
    for (auto& [kind, buildings] : alike)
        if (rows++ < otherCount) AddRow(original, otherLayout)->SetBuildings(buildings);
    GameUtility::SafeText(suggestedAmount, Format("[{0}]", suggestions));
    GameUtility::SafeText(otherAmount, Format("[{0}]", others));
    GameUtility::SafeActive(suggested, suggestions > 0);
    GameUtility::SafeActive(other, others > 0);
}
void UIUpgrades::OnEnabled() {
    if (original && Player::Current()) Refresh();
}
void UIUpgrades::OnFrame() {
    // Compares the snapshots each frame, and rebuilds the rows only when they differ.
    if (original && Player::Current() && Means() != means_) Refresh();
}

// The building must have a next level, because its cost is read without a check. CanUpgrade has
// made sure of that for the rows of UIUpgrades.
void UIUpgrade::SetBuilding(Ptr<Velmo::Building> value) {
    building = value;
    auto resource = value->buildingData->constructionResource();
    GameUtility::SafeText(buildingName, NameOf(*value));
    GameUtility::SafeSprite(icon, Database::Sprites()->GetResourceSprite(resource));
    GameUtility::SafeText(price, GameUtility::NumberToString(value->nextLevelData()->constructionCost));
    GameUtility::SafeTextColor(price, ColorOfPrice(resource, true));
    GameUtility::SafeActive(newLayout, value->level() < 2);
}
// The list must not be empty. The first building stands for the group: it gives the price and
// icon, and a click opens that one.
void UIUpgrade::SetBuildings(const List<Ref<Velmo::Building>>& value) {
    SetBuilding(value.First());
    if (value.Count() > 1)
        GameUtility::SafeText(buildingName, Format("{0} x{1}", NameOf(*value.First()), value.Count()));
}
void UIUpgrade::OnClick() {
    if (auto popup = HoveringPopups::EngineerInfo()) popup->Close();
    GameUI::GetWindow<UIWindowEngineerManagement>()->Close();
    GameUI::GetWindow<UIWindowBuilding>()->Open(building->buildingData, building->level(), building, false);
}

// ---- A panel that a touch beside it closes

static void Catch(CanvasGroup& group, bool on) { group.SetTouchable(on); }
// Touches are caught from the start, before the panel has become visible.
void MyEngineer::Show() {
    Catch(*fadeGroup, true);
    _fadeRoutine = StartRoutine(Fade(0, 1));
}
void MyEngineer::ShowImmediate() {
    fadeGroup->SetAlpha(1);
    Catch(*fadeGroup, true);
}
void MyEngineer::HideImmediate() {
    // Stop the fade first, or a running one would raise the alpha again on the next frame.
    _fadeRoutine.Stop();
    fadeGroup->SetAlpha(0);
    Catch(*fadeGroup, false);
}
// With a duration of 0.5 and 0.25 seconds gone, a fade from 0 to 1 stands at 0.5. A duration of
// zero skips the loop, so nothing is divided by it, and the last line sets the end value exactly.
Routine MyEngineer::Fade(float from, float to) {
    for (float time = 0; time < fadeDuration; time += Time::Delta()) {
        fadeGroup->SetAlpha(Lerp(from, to, time / fadeDuration));
        co_await NextFrame();
    }
    fadeGroup->SetAlpha(to);
}
void MyEngineer::OnFrame() {
    // An alpha of zero counts as hidden, so touches are ignored then.
    if (!fadeGroup || fadeGroup->Alpha() <= 0) return;
    bool isBeside = Input::PointerDown() && !Object()->Rect()->ContainsScreenPoint(Input::PointerPosition());
    // A second finger closes the panel even when both touches are inside it.
    if (Input::TouchCount() > 1 || isBeside) HideImmediate();
}
