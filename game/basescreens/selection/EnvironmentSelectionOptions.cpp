/*
 * Runs the bar of action buttons for the selected world object. A selection event subscribes the
 * bar to that object and calls Refresh, which empties the bar, collects buttons by the kind of
 * world (home, map editor, visit or build mode) and hands the list to Show for sorting and the
 * opening tween. Later events from the object, a closing window or a turned screen lead back to
 * Refresh, so the bar is rebuilt rather than patched. Most buttons are lasting members of
 * AllButtons that get shown and hidden, while the generic ones are gathered for one refresh and
 * destroyed afterwards. One bar is current at a time, and its size, fade and tween all go through
 * SetSize and Grow.
 */
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"

#include "game/basescreens/buttons/ArmyButtons.h"
#include "game/basescreens/buttons/ConsumableButtons.h"
#include "game/basescreens/buttons/EditButtons.h"
#include "game/basescreens/buttons/RemovalButtons.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/LevelUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/gear/ui/GearButtonKinds.h"
#include "game/hud/HomeUI.h"
#include "game/layout/BuildUI.h"
#include "game/layout/BuilderManager.h"
#include "game/render/renderers/FlagRender.h"
#include "game/social/ChatManager.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/LandPlot.h"
#include "game/world/buildings/Producer.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/Obstacle.h"

FIELDS(EnvironmentSelectionOptions, BASE(BaseBehaviour), tweenParent, AllButtons, buttonParent, _buttonBackground,
       _textTitle, _textTitleFader, followerHealSprite, artilleryHealSprite)
OPERATIONS(EnvironmentSelectionOptions, RefreshIfShown, ShowButtons, HideButtons)

using Velmo::Environment;
using Buttons = List<Ref<UIButtonEnvironment>>;

// Set in OnCreated, which destroys an earlier bar first. OnRefreshUnitRequest reaches the bar
// through it and gives up when it is null.
Ref<EnvironmentSelectionOptions> EnvironmentSelectionOptions::current;

// ---- Which buttons an object gets

static void CloseChat() {
    if (ChatManager::Instance && ChatManager::Instance->isOpen()) ChatManager::Instance->HideChat();
}
// Empty slots in the list are skipped. The order of adding does not matter, because Show sorts the
// result.
static void AddThoseThatApply(const Buttons& all, Ptr<Environment> environment, Buttons& chosen) {
    for (auto& button : all)
        if (button && button->ShouldShow(environment)) chosen.Add(button);
}
// Sets a button of the bar up and shows it.
template <class T, class SetUp>
static void AddButton(EnvironmentSelectionOptions& bar, Buttons& chosen, SetUp setUp) {
    auto button = bar.GetButton<T>();
    if (!button) return;
    // Set up before the duplicate check: a button that AddThoseThatApply already chose still has
    // to be pointed at the current object.
    setUp(*button);
    if (!chosen.Contains(button)) chosen.Add(button);
}

void EnvironmentSelectionOptions::Refresh() {
    // Clears what the last object left, generic buttons included. Passing true leaves the home
    // screen's bottom buttons as they are. It comes before the checks below, so an early return
    // leaves an empty bar.
    HideAllInstantly(true);
    if (!Tutorial::CanInvoke("Home/OpenEnvironment")) {
        if (auto arrows = GameUI::tutorialArrows()) arrows->ResetPositionInLerp();
        return;
    }
    if (!Environment::IsSelected()) return;
    auto environment = Environment::selected();
    RefreshTitle();
    auto settings = WorldSettingsData::Current();
    Buttons chosen;
    // The order decides: a home world wins over a visit, and build mode is looked at last. In a
    // home world the map editor replaces the normal set of buttons instead of adding to it.
    if (settings.isHomeWorld)
        BuilderManager::IsWorldEditActive() ? RunMapEditorLogic(environment, chosen)
                                            : RunHomeLogic(environment, chosen);
    else if (settings.isVisit)
        RunVisitLogic(environment, chosen);
    else if (Velmo::Game::Instance->ActiveWorld() && settings.isBuildMode)
        RunBuildLogic(environment, chosen);
    else
        return HideAllInstantly(false);
    Show(chosen);
}

// Without a FlagRender the flag counts as not repaired, and without FlagData the repair cost falls
// back to 1.
static void AddFlagButtons(EnvironmentSelectionOptions& bar, Ptr<Environment> flag, Buttons& chosen) {
    auto renderer = As<FlagRender>(flag->GetEnvironmentRenderer());
    auto data = As<FlagData>(flag->data());
    AddButton<UIButtonFlag>(bar, chosen, [&](UIButtonFlag& button) {
        button.OnSetButtonState(renderer && renderer->repaired(), data ? data->repairCost() : 1);
    });
    const int firstFlag = 6000;  // every base keeps it
    if (flag->data()->id() != firstFlag)
        AddButton<UIButtonEnvironmentRemove>(bar, chosen, [&](auto& button) { button.SetDecor(flag->GetBuilding()); });
}
static void AddResearch(EnvironmentSelectionOptions& bar, Buttons& chosen) {
    AddButton<UIButtonArtilleryResearch>(bar, chosen,
                                         [](auto& button) { button.Initialize(CharacterGroup::Infantry); });
}
static void AddRemoval(EnvironmentSelectionOptions& bar, Ptr<Environment> environment, Buttons& chosen) {
    // A removal that is already running must not be offered again.
    if (environment->removeProcessActive()) return;
    AddButton<UIButtonEnvironmentRemove>(bar, chosen,
                                         [&](auto& button) { button.SetObstacle(As<Obstacle>(environment)); });
}
static void AddIdleButtons(EnvironmentSelectionOptions& bar, Ptr<Velmo::Building> building, Buttons& chosen) {
    switch (building->buildingData->buildingType) {
        case BuildingType::VelmoLaboratory:
            AddResearch(bar, chosen);
            break;
        case BuildingType::FamilyHideout:
            // Only set up here, not added to the chosen list. It appears if its own ShouldShow let
            // AddThoseThatApply pick it.
            if (auto repair = bar.GetButton<UIButtonFamilyHideout>()) repair->Initialize(As<FamilyHideout>(building));
            break;
        case BuildingType::VelmoEngineerHut:  // VIP brings more builders
            AddButton<UIButtonOpenVip>(bar, chosen, [](auto&) {});
            break;
        case BuildingType::Obstacle:
            AddRemoval(bar, building, chosen);
            break;
        case BuildingType::Decor:
            AddButton<UIButtonEnvironmentRemove>(bar, chosen, [&](auto& button) { button.SetDecor(building); });
            break;
        default:
            break;
    }
    // Stands outside the switch, so a producer gets its collect button whatever its building type
    // added above.
    if (building->isProducer())
        AddButton<UIButtonCollectProducer>(bar, chosen,
                                           [&](auto& button) { button.SetProducer(building->GetProducer()); });
}
static void AddBusyButtons(EnvironmentSelectionOptions& bar, Ptr<Velmo::Building> building, Buttons& chosen) {
    AddButton<UIButtonUseBooster>(bar, chosen, [&](UIButtonUseBooster& button) {
        button.SetOpenType({});
        button.OnCheckFreeBoost(building);
    });
    // A laboratory under upgrade offers research in place of the boost button, and one busy with
    // another process gets neither. Obstacles being worked on get no boost button either.
    if (building->isLaboratory()) {
        if (building->builderProcess()->IsUpgrade()) AddResearch(bar, chosen);
    } else if (!building->IsObstacle()) {
        AddButton<UIButtonBoostBuilding>(bar, chosen, [&](auto& button) { button.Init(building); });
    }
}
void EnvironmentSelectionOptions::RunHomeLogic(Ptr<Environment> environment, Buttons& sortingButtons) {
    if (ChatManager::Instance && ChatManager::Instance->isOpen()) ChatManager::Instance->TogglePanelState();
    if (GameUI::Home() && GameUI::Home()->ExtraButtonsVisible()) GameUI::Home()->ShowExtraButtons(false);
    // Comes first, so the special cases below can set up buttons that are already chosen without
    // adding them twice.
    AddThoseThatApply(AllButtons, environment, sortingButtons);
    auto building = environment->GetBuilding();
    // Flags are handled before buildings and skip the building branch entirely. An object that is
    // not built yet matches neither and keeps just the buttons that apply by themselves and the
    // generic ones.
    if (environment->isFlag() && environment->IsBuilt) {
        AddFlagButtons(*this, environment, sortingButtons);
    } else if (environment->IsBuilt && building) {
        // A wall counts as idle even while a builder process runs on it, so it never gets the
        // booster buttons.
        bool isBusy = building->builderProcessActive() && !building->isWall();
        isBusy ? AddBusyButtons(*this, building, sortingButtons) : AddIdleButtons(*this, building, sortingButtons);
        // Checked after both the busy and the idle branch, so a storage under upgrade can still be
        // given a consumable.
        bool canBeBoosted = building->isStorage() || building->isProducer() ||
                            building->buildingData->buildingType == BuildingType::VelmoRallyPoint;
        if (canBeBoosted)
            AddButton<UIButtonUseConsumable>(*this, sortingButtons, [&](auto& button) { button.Init(building); });
    }
    InitGeneric(environment, sortingButtons);
}
void EnvironmentSelectionOptions::RunMapEditorLogic(Ptr<Environment> environment, Buttons& sortingButtons) {
    AddThoseThatApply(AllButtons, environment, sortingButtons);
    if (environment->IsObstacle()) AddRemoval(*this, environment, sortingButtons);
}
void EnvironmentSelectionOptions::RunVisitLogic(Ptr<Environment> environment, Buttons& sortingButtons) {
    CloseChat();
    // A land plot leaves the list empty. Show copes with that: its loop runs zero times.
    if (As<LandPlot>(environment)) return;
    // On a visit ShouldShow is not asked. The info buttons are the whole choice.
    for (auto& button : GetButtons<UIButtonEnvironmentInfo>()) sortingButtons.Add(button);
}
void EnvironmentSelectionOptions::RunBuildLogic(Ptr<Environment> environment, Buttons& sortingButtons) {
    CloseChat();
    AddThoseThatApply(AllButtons, environment, sortingButtons);
    bool hasExtras = HudManager::Instance->Build && HudManager::Instance->Build->OptionsVisible;
    if (auto building = environment->GetBuilding())
        for (auto& button : GetButtons<UIButtonEdit>()) {
            // Edit buttons marked extra wait until the build screen has its options open. With no
            // build screen they stay out.
            if (button->extra && !hasExtras) continue;
            sortingButtons.Add(button);
            button->Initialize(building);
        }
    if (environment->isWall()) AddButton<UIButtonSizeEnvironment>(*this, sortingButtons, [](auto&) {});
    // The button may already have been chosen through ShouldShow. AddButton then leaves the list
    // as it is.
    AddButton<UIButtonEnvironmentInfo>(*this, sortingButtons, [](auto&) {});
}
void EnvironmentSelectionOptions::InitGeneric(Ptr<Environment> environment, Buttons& sortingButtons) {
    // Each button goes into two lists: one to be shown now, the other so that ClearGeneric can
    // destroy it later. Leaving out the second would let buttons pile up under buttonParent with
    // each refresh.
    for (auto& button : UIButtonEnvironmentGeneric::GetButtonsToShow(environment, buttonParent)) {
        sortingButtons.Add(button);
        genericButtons.Add(button);
    }
}
void EnvironmentSelectionOptions::ClearGeneric() {
    for (auto& button : genericButtons)
        if (button) button->Object()->Destroy();
    genericButtons.Clear();
}

// ---- Coming and going

// In the middle of the screen, but clear of the offers and buttons on the right. Upright phones have little room there.
static void SetSize(EnvironmentSelectionOptions& bar, float size) {
    constexpr float left = 32, right = 272;
    auto buttons = bar.buttonParent->Rect();
    // The lower bound of 1 keeps the division below valid while the bar has no width.
    const float screen = bar.Object()->Parent()->Rect()->Width(), width = std::max(1.0f, buttons->Width());
    // Shrinks the bar when it is wider than the free strip, but never enlarges it. On a screen
    // 1000 wide the strip is 1000 - 32 - 272 = 696, so a bar of 870 is scaled to 0.8 and one of
    // 600 keeps its size.
    const float fitting = std::min(1.0f, (screen - left - right) / width);
    // Moves left only as far as needed. With a screen of 1000, a bar of 600 gets 500 - 272 - 300 =
    // -72, while one of 400 would get 28 and is held at 0, the middle.
    buttons->SetAnchoredX(std::min(0.0f, screen / 2 - right - width * fitting / 2));
    bar.buttonParent->SetLocalScale(size * fitting);
    bar.Object()->Need<CanvasGroup>()->SetAlpha(size);
}
static void Grow(EnvironmentSelectionOptions& bar, float from, float to, engine::Ease ease) {
    // A tween still running would go on writing its own size and fight the new one, so it is
    // cancelled first. Naming tweenParent as the owner is what lets HideAllInstantly stop this
    // tween too.
    Tweens::Cancel(bar.tweenParent);
    Tweens::Value(from, to, 0.25f, [&bar](float size) { SetSize(bar, size); }).Easing(ease).Owner(bar.tweenParent);
}
static void ShowHomeButtons() {
    if (GameUI::Home()) GameUI::Home()->SetBottomButtonsVisibility(true);
}

// No score is involved: the order is that of the objects under their parent, negative when the
// first stands earlier. Moving a button in the hierarchy moves it on the bar. Both arguments must
// be non-null.
int EnvironmentSelectionOptions::SortByScore(Ptr<UIButtonEnvironment> button1, Ptr<UIButtonEnvironment> button2) {
    return button1->Object()->SiblingIndex() - button2->Object()->SiblingIndex();
}
void EnvironmentSelectionOptions::Show(Buttons sortingButtons) {
    // Starts from nothing, so the bar does not flash at full size before the first tween step.
    // SetSize reads the width anew at each step and so takes in buttons that are shown further
    // down.
    SetSize(*this, 0);
    Grow(*this, 0, 1, engine::Ease::BackOut);
    if (_buttonBackground) _buttonBackground->Object()->SetActive(true);
    sortingButtons.Sort([](auto& one, auto& other) { return SortByScore(one, other) < 0; });
    int last = sortingButtons.Count() - 1;
    // The number passed grows with the distance from the middle and is the same on both sides.
    // Three buttons get 2, 0, 2, four get 3, 1, 1, 3 and five get 4, 2, 0, 2, 4. One or two
    // buttons get 0, as there is no middle to start from.
    for (int i = 0; i <= last; i++) sortingButtons[i]->Show(last < 2 ? 0 : std::abs(last - 2 * i));
}
// With refresh true the home screen's bottom buttons are left alone, since new buttons are about
// to be chosen. With false the bar is going away and they come back.
void EnvironmentSelectionOptions::HideAllInstantly(bool refresh) {
    // Must come before SetSize, or a running tween would bring the bar back on its next step.
    Tweens::Cancel(tweenParent);
    SetSize(*this, 0);
    if (_buttonBackground) _buttonBackground->Object()->SetActive(false);
    if (!refresh) ShowHomeButtons();
    if (_textTitleFader) _textTitleFader->SetAlpha(0, true);
    for (auto& button : AllButtons)
        if (button) button->Hide();
    ClearGeneric();
}
// Passing true for hideBottom brings the home screen's bottom buttons back; false leaves them
// untouched. The generic buttons are not destroyed here: OnDeselected does so itself, and
// otherwise the next Refresh does.
void EnvironmentSelectionOptions::HideAllSlowly(bool hideBottom) {
    // Starts from 1 whatever the present size, so a bar caught halfway through opening jumps to
    // full size before it shrinks.
    Grow(*this, 1, 0, engine::Ease::BackIn);
    if (_buttonBackground) _buttonBackground->Object()->SetActive(false);
    if (hideBottom) ShowHomeButtons();
    if (_textTitleFader) _textTitleFader->FadeAlpha(0);
    for (auto& button : AllButtons)
        if (button && button->isEnabled) button->Hide();
}
void EnvironmentSelectionOptions::RefreshIfShown() {
    // Counts active children, so after HideButtons this does nothing until a button is active
    // again.
    if (buttonParent->ActiveChildCount() > 0) Refresh();
}
static void SwitchButtons(Ptr<SceneObject> parent, bool on) {
    for (auto* button : parent->Children()) button->SetActive(on);
}
void EnvironmentSelectionOptions::ShowButtons() { SwitchButtons(buttonParent, true); }
void EnvironmentSelectionOptions::HideButtons() { SwitchButtons(buttonParent, false); }
void EnvironmentSelectionOptions::OnRefreshUnitRequest() {
    if (!current) return;
    current->Refresh();
    // The first of the two request buttons in AllButtons decides. The plain one is refreshed, the
    // one with gold ends the search without further work.
    for (auto& button : current->AllButtons) {
        if (auto request = As<UIButtonEnvironmentRequestTroops>(button)) return request->OnRefresh();
        if (As<UIButtonEnvironmentRequestTroopsWithGold>(button)) return;
    }
}

// ---- The title

void EnvironmentSelectionOptions::SetTitleText(const std::string& name) {
    if (_textTitle) _textTitle->SetText(name);
}
void EnvironmentSelectionOptions::SetTitleText(const std::string& name, int level) {
    std::string color = Database::Colors()->environmentLevelColor().Hex();
    SetTitleText(LevelUtility::Titled(name, level, color));
}
// Needs both the fader and a selection. The level is added only for a building that can go beyond
// level 1; anything else shows its bare name.
void EnvironmentSelectionOptions::RefreshTitle() {
    if (!_textTitleFader || !Environment::IsSelected()) return;
    auto environment = Environment::selected();
    auto building = environment->GetBuilding();
    if (building && building->buildingData->MaximumLevel() > 1)
        SetTitleText(environment->data()->Name(), building->level());
    else
        SetTitleText(environment->data()->Name());
    _textTitleFader->FadeAlpha(0, 1);
}
void EnvironmentSelectionOptions::SetTitleColor() {
    if (!_textTitle) return;
    Color color = Database::Colors()->environmentNameColor();
    // Keeps the present alpha, which belongs to the fade. Taking the one from the colour data
    // could make a faded title visible.
    color.a = _textTitle->GetColor().a;
    _textTitle->SetColor(color);
}

// ---- The selection, and windows over it

// Above the home screen's lower buttons, which fill the whole width on upright phones.
static void Lift(EnvironmentSelectionOptions& bar) {
    Vector2 screen = Input::ScreenSize();
    bool isUpright = screen.y > screen.x;
    // The map editor uses 70 in either orientation. Otherwise a 1080 by 1920 screen gives 86 and a
    // 1920 by 1080 one gives 0; a square screen does not count as upright.
    bar.Object()->Rect()->SetAnchoredY(BuilderManager::IsWorldEditActive() ? 70 : isUpright ? 86 : 0);
}
void EnvironmentSelectionOptions::OnSelected(Ptr<Environment> environment) {
    // Removing before adding keeps a single subscription when the object is selected again. With
    // two, each event would refresh the bar twice.
    UnsubscribeSelection();
    environment->onEvent.AddListener(this, &EnvironmentSelectionOptions::OnEvent);
    Lift(*this);
    Refresh();
    if (Input::PointerUp()) IgnoreSecondTap();  // the object may stand behind the bar
}
void EnvironmentSelectionOptions::UnsubscribeSelection() {
    if (Environment::IsSelected())
        Environment::selected()->onEvent.RemoveListener(this, &EnvironmentSelectionOptions::OnEvent);
}
void EnvironmentSelectionOptions::OnDeselected(Ptr<Environment> environment) {
    // The object may be null, and then the bar is just put away.
    if (environment) {
        environment->onEvent.RemoveListener(this, &EnvironmentSelectionOptions::OnEvent);
        if (environment->isProducer()) environment->GetProducer()->OnForceResourceCollector();
    }
    HideAllSlowly(true);
    // The generic buttons go at once and do not shrink with the rest of the bar.
    ClearGeneric();
}
void EnvironmentSelectionOptions::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    // These events change which buttons fit the object, so the whole choice is made again. An
    // event outside this set and the one below leaves the bar alone.
    static const Set<std::string> changes = {"BUILDING_UPGRADE_STARTED", "BUILDING_UPGRADE_FINISHED",
                                             "PROCESS_CANCELLED", "PROCESS_FINISHED", "TROOPS_DONATED"};
    if (changes.Contains(eventType)) Refresh();
    if (eventType == "OBSTACLE_REMOVE_FINISHED") HideAllSlowly(true);
}
void EnvironmentSelectionOptions::OnWindowOpen() {
    auto selected = Environment::selected();
    // Docks and alliance war objects lose the selection when a window opens. Others keep it and
    // only the bar is hidden, so that OnWindowClosed can bring it back.
    if (selected && (selected->isDock() || selected->isAllianceWar())) return Environment::Deselect(false);
    HideAllSlowly(false);
}
// If the selection was dropped in the meantime, Refresh stops early and the bar stays empty.
void EnvironmentSelectionOptions::OnWindowClosed() { Refresh(); }

void EnvironmentSelectionOptions::OnCreated() {
    BaseBehaviour::OnCreated();
    // An older bar is destroyed before this one takes its place in current.
    if (current) current->Object()->Destroy();
    current = this;
    HideAllInstantly(false);
    for (auto& button : AllButtons)
        if (auto press = button->Get<UIGameButton>()) press->elementId = "Environment/Action/" + button->Object()->name;
    Environment::onSelected.AddListener(this, &EnvironmentSelectionOptions::OnSelected);
    Environment::onDeselecting.AddListener(this, &EnvironmentSelectionOptions::OnDeselected);
    App::OnScreenChanged.Add(this, [this] {  // the phone may be turned
        // The height goes first, then a visible bar is rebuilt because its room across has
        // changed. A hidden one just takes the new height.
        Lift(*this);
        RefreshIfShown();
    });
}
void EnvironmentSelectionOptions::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    SetTitleColor();
}
void EnvironmentSelectionOptions::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    // The selection events are static and outlive the bar. A listener left behind would be called
    // on a destroyed object.
    Environment::onSelected.RemoveListener(this, &EnvironmentSelectionOptions::OnSelected);
    Environment::onDeselecting.RemoveListener(this, &EnvironmentSelectionOptions::OnDeselected);
}
