/*
 * Shows the running research with its countdown and finish price, or a prompt to pick a unit,
 * together with the list of units that can be researched. Opening the view builds one list item
 * per unit and then calls Init, which fills everything and is run again whenever the player's
 * means change. Between those runs OnFrame only redraws the countdown. The research, the means and
 * the last drawn second are kept on the view, so that each frame can compare them with the present
 * state. Costs, prices and payment come from UnitResearch.
 */
#include "game/army/upgrades/UIWindowUnitResearch.h"

#include "game/army/CharacterManager.h"
#include "game/army/UIUnit.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/upgrades/UIWindowCharacterUpgrade.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/resources/CashManager.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowUnitResearch, BASE(UIWindow))
FIELDS(UIUnitResearchView, BASE(UIView), _selectUnit, _progressContainer, _progressBar, _progressInfo,
       _progressInfoLevel, _progressUnit, _capoUnits, _soldierUnits, _artilleryUnits, _scrollRect,
       _unitResearchTemplate, _finishNowButton, finishNowPrice)
OPERATIONS(UIUnitResearchView, SpeedUp, FinishNow)
FIELDS(UIUnitResearch, _unit, _researchIndicator, _button, requirementContainer, RequiresText, maxLevelText, target)
OPERATIONS(UIUnitResearch, OpenUnitInfo)

void UIWindowUnitResearch::Init() {
    if (auto view = ViewInstance<UIUnitResearchView>()) view->Init();
}

// ---- The running research

static void ShowProgress(UIUnitResearchView& view) {
    auto& research = *view._researchData;
    // Remembered so that OnFrame can tell when the next whole second has come.
    view.shownSeconds = ToInt(research.time);
    // The bar shows the time that has passed: with 450 seconds left of 600 it stands at 150 of
    // 600. The maximum is kept at 1 or more, so an empty duration never gives the bar a range of
    // zero.
    view._progressBar->Set(research.lastMaximum - view.shownSeconds, std::max(research.lastMaximum, 1.0),
                           TimeUtility::SecondsToReadableTime(view.shownSeconds, 2));
    int price = UnitResearch::FinishPrice();
    GameUtility::SafeText(view.finishNowPrice, ToText(price));
    // The price falls with the time left, so whether it can be paid is judged anew at each redraw.
    view._finishNowButton->SetGrayScale(!CashManager::EnoughResources(price, ResourceType::Gold));
}
static void ShowResearched(UIUnitResearchView& view) {
    auto unit = Database::Characters()->GetCharacterData(view._researchData->unitID);
    view._progressUnit->Init(unit, false);
    GameUtility::SafeText(view._progressInfo, unit->Name());
    // The level being researched, not the present one: a unit at level 4 is shown with 5.
    GameUtility::SafeText(view._progressInfoLevel, Words("level_model", unit->Level() + 1));
    ShowProgress(view);
}

// ---- All units

static void AddUnits(UIUnitResearchView& view, List<Ref<CharacterData>> units, Ptr<SceneObject> parent) {
    units.SortBy([](auto& unit) { return unit->UnlocksAtLevel(); });
    for (auto& unit : units) {
        if (!unit->includeInLists) continue;
        auto item = view._instantiatedItems.Add(SceneObject::CopyOf(view._unitResearchTemplate, parent));
        item->Object()->SetActive(true);
        // Init of the view fills each item from this field, so it has to be set before that runs.
        item->Data = unit;
    }
}
// The lesson about research points at one unit, which has to be in view.
static void FollowLesson(UIUnitResearchView& view) {
    auto tutorial = Tutorial::Instance();
    auto lesson =
        tutorial && tutorial->CurrentTutorialId == "RESEARCH" ? tutorial->GetAcademyItemById("RESEARCH") : nullptr;
    // Outside the research lesson the list stays where the player scrolled it.
    if (!lesson) return;
    for (auto& item : view._instantiatedItems)
        if (ToText(item->Data->id()) == lesson->_dynamicUnitId) view._scrollRect->Reveal(item->Object()->Rect());
}

// The items have to exist before Init, which fills them and searches them for the lesson's unit.
// They are made only here, so that later calls of Init reuse them.
void UIUnitResearchView::OnOpen() {
    UIView::OnOpen();
    auto units = Database::Characters();
    AddUnits(*this, units->GetFollowerList(), _soldierUnits);
    AddUnits(*this, units->GetMachineryList(), _artilleryUnits);
    AddUnits(*this, units->GetHeroList(), _capoUnits);
    Init();
}
// Serves as first filling and as refresh. The means are noted first, which keeps OnFrame from
// calling it again until they change once more.
void UIUnitResearchView::Init() {
    shownMeans = UnitResearch::Means();
    _researchData = CharacterManager::GetActiveUpgrade();
    // Prompt and progress exclude each other: exactly one is meant to show, depending on whether a
    // research runs.
    GameUtility::SafeActive(_selectUnit, !_researchData);
    GameUtility::SafeActive(_progressContainer, _researchData != nullptr);
    if (_researchData) ShowResearched(*this);
    for (auto& item : _instantiatedItems) item->Init(item->Data);
    FollowLesson(*this);
}
void UIUnitResearchView::OnFrame() {
    UIView::OnFrame();
    // Redraws once per whole second instead of every frame.
    if (_researchData && _researchData->IsUpgradeActive() && ToInt(_researchData->time) != shownSeconds)
        ShowProgress(*this);
    // An empty list means that Init has not run yet, since Means always returns entries. Any
    // change, such as gold spent in another window, refills all items, because each of them shows
    // what is payable.
    if (!shownMeans.Empty() && UnitResearch::Means() != shownMeans) Init();
}

void UIUnitResearchView::SpeedUp() { UnitResearch::OpenSpeedUps(controller); }
// Hands itself on as the retry, so that a second run works out the price from the seconds left by
// then rather than reusing the old one.
void UIUnitResearchView::FinishNow() {
    if (UnitResearch::AgreesToFinish(UnitResearch::FinishPrice(), controller,
                                     Bound(this, &UIUnitResearchView::FinishNow)))
        UnitResearch::FinishNow();
}

// ---- One unit

void UIUnitResearch::Init(Ptr<CharacterData> data) {
    Data = data;
    // Unique per unit, and shared with the tutorial target below: the unit with id 12 gets
    // "UnitResearch/12".
    _button->elementId = Format("UnitResearch/{0}", data->id());
    if (target) target->RegisterWithId(_button->elementId);
    GameUtility::SafeActive(_researchIndicator, UnitResearch::RunningFor(*data) != nullptr);
    _unit->Init(data, data->IsAvailableForUser());
    _unit->HandleUnitAvailabilityVisual();

    bool isAtEnd = data->HasMaximumLevel();
    // The last level is ruled out first, so that one of three things shows: the end, the building
    // still required, or the costs. A unit at its last level never asks for a building.
    bool isBlocked = !isAtEnd && !UnitResearch::IsTaught(*data);
    GameUtility::SafeActive(maxLevelText, isAtEnd);
    GameUtility::SafeActive(RequiresText, isBlocked);
    GameUtility::SafeActive(requirementContainer, !isAtEnd && !isBlocked);
    // Costs and requirement are written even while hidden; the three switches above decide what is
    // seen.
    UnitResearch::ShowCosts(*requirementContainer, *data);
    GameUtility::SafeText(RequiresText,
                          Beside("<size=+5>" + Words("level_model", UnitResearch::TeacherLevel(*data)) + "</size>",
                                 UnitResearch::TeacherName(*data), "<br>"));
}
// A unit that can be upgraded leads to the upgrade window, any other to its plain information. In
// both cases the window is entered first and then given the unit.
void UIUnitResearch::OpenUnitInfo() {
    auto research = GameUI::GetWindow<UIWindowUnitResearch>();
    if (Data->CanUpgrade()) {
        auto upgrade = GameUI::GetWindow<UIWindowCharacterUpgrade>();
        research->GoTo(upgrade, research);
        upgrade->Open(Data);
    } else {
        auto info = GameUI::GetWindow<UIWindowCharacterInfo>();
        research->GoTo(info, research);
        info->Open(Data);
    }
}
