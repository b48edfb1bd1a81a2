/*
 * Decides which tutorial step comes next, starts it and sets the home screen panels it needs. Game
 * events enter through UniversalEvent: a finished load of the home world leads to
 * CheckConditionsToRunTutorial, which turns the player's last completed step into the id of the
 * next, and RunTutorial starts that step or passes over it when its goal is already met.
 * RunTutorial takes an empty id as the end of the tutorial. Steps act through event lists that
 * OnLoaded ties to objects by operation name, so it has to run before those lists are triggered.
 * Academy lessons and district stories are handled alongside the main steps.
 */
#include "game/tutorial/TutorialContainer.h"

#include "engine/files/Settings.h"
#include "game/account/Analytics.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/SystemController.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/devtools/TestingOpts.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/hud/HomeUI.h"
#include "game/hud/PendingPopups.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/camera/AdvancedCamera.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/ui/DayCycleManager.h"
#include "game/shop/UIWindowShop.h"
#include "game/tutorial/Pointers.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/actions/NewTutorial.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/KindRenderers.h"
#include "game/world/grid/World.h"
#include "game/worldentry/districts/MissionHelper.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/WorldManager.h"

// The operations listed here can be called by name from the content. OnLoaded looks each call up
// that way, so renaming or dropping one leaves the entries that use it without an actor.
FIELDS(TutorialContainer, BASE(DataAsset), TutorialSteps, SorvikAcademyList, DistrictStories, SpeakersData,
       tutorialSkipNotifs, Events, Validator, NewTutorial, debugStartTutorial, debugBuildingId, debugBuildingHashId,
       debugTutorial)
OPERATIONS(TutorialContainer, SetTutorialIsDone, SetCombatPreventAllDamage, UniversalEvent,
           OnInitializeStartingDataWhenLoggedOn, RunTutorial, SkipTutorial, OutOfTutorial, RemoveAllHomeButtons,
           AddButtonToHomeScreen, AddAllHomeButtons, CheckForLegendaryDealTutorial, ToggleHeadquartersBroken,
           OnUsedDefended, Log, DEBUG_RUN_TUTORIAL, DEBUG_RUN_ACADEMY, DEBUG_RUN_JOB, PickBuilding, LogTweens,
           LogActiveTweens)

static constexpr const char* NameStep = "ENTER_USERNAME";

// A missing conversation window counts as silence.
static bool IsSpeaking() { return GameUI::Conversation() && GameUI::Conversation()->IsSpeakingSomething(); }
static Ptr<World> Home() { return Player::PrimaryWorld(); }
// What is seen already doesn't go and come again when the next step wants it, too.
static List<UIGameBase*> ShownOf(const TuturialStepContainer& step) {
    List<UIGameBase*> shown;
    for (auto& panel : HudManager::Instance->Home->Elements)
        if (panel && !panel->IgnoreFromTutorialLogic && panel->IsShown && panel->IncludeInHomeScreen &&
            step.availableHomeButtons.Contains(panel->id))
            shown.Add(panel.Get());
    return shown;
}

// ---- The content: an action without a target is meant for whoever of the tutorial knows it --------------------------

void TutorialContainer::OnLoaded() {
    // The order is a priority: when several of them have an operation of the same name, Events
    // gets the call first, then NewTutorial, then this container.
    List<Ref<Referable>> actors{Ref<Referable>(Events), Ref<Referable>(NewTutorial), Ref<Referable>(this)};
    auto bind = [&](EventList& list) {
        for (auto& entry : list.entries) {
            // Dereferencing inside typeid asks for the type the object has at run time, not the
            // one the list declares, so the operations of the actual class are found. An unset
            // actor is passed over.
            auto knows = [&](auto& actor) { return actor && FindOperation(*FindType(typeid(*actor)), entry.call); };
            if (auto actor = actors.Find(knows))
                entry.on = *actor;
            else
                Log::Error("the tutorial has no action " + entry.call);
        }
    };
    // Lessons and district stories are bound like the main steps, down to the events of each
    // dialogue line.
    for (auto* steps : {&TutorialSteps, &SorvikAcademyList, &DistrictStories})
        for (auto& step : *steps) {
            for (auto* list : {&step->OnStart, &step->OnFinish, &step->OnSkip}) bind(*list);
            for (auto& line : step->dialogueContainer->Dialogs)
                for (auto* list : {&line->OnStartEvent, &line->OnFinishEvent, &line->InstantActionCheck}) bind(*list);
        }
}

// ---- Which step comes, and when ------------------------------------------------------------------------------------

void TutorialContainer::UniversalEvent(const std::string& name) {
    // Login ends here. Other events go on to OutOfTutorial at the bottom, except a home load with
    // no next step, which hands over to the pending popups instead.
    if (name == "Game/HomeData/Initialize") return OnInitializeStartingDataWhenLoggedOn();
    if (name == "WorldLoadedAndReadyForAction" && !IsSpeaking() && WorldSettingsData::Current().isHomeWorld) {
        std::string next = CheckConditionsToRunTutorial();
        if (next.empty()) return PendingPopups::CheckForPendingPopups();
        GameUI::CloseAllWindows();
        RunTutorial(next);
    }
    OutOfTutorial(name);
}

void TutorialContainer::OnInitializeStartingDataWhenLoggedOn() {
    DesyncCombat = false;
    shouldStartTutorial = "";
    CSimulationHacks::RemoveTutorialOverrides();
    EpicCombatAllowDeploy = true;
    // This mark lets ShouldRun say yes to a new player who has no completed step yet.
    if (Player::IsFirstSessionEver())
        Player::Current()->SetDynamicVariableValue(Tutorial::TUTORIAL_REQUIRED, Tutorial::TUTORIAL_VERSION);
}

// Besides returning the next id, or an empty one when there is none, this refreshes
// _tutorialIsDone on each call.
std::string TutorialContainer::CheckConditionsToRunTutorial() {
    std::string last = Tutorial::LastCompletedStep();
    int place = TutorialSteps.IndexOf(GetTutorialStepById(last));
    // A step that isn't there any more, or the last one, has nothing after it.
    bool isOver = TutorialSteps.Empty() || (!last.empty() && (place < 0 || place + 1 == TutorialSteps.Count()));
    _tutorialIsDone = !Tutorial::IsEnabled() || CheckForTotalCompletion() || isOver;
    if (_tutorialIsDone) return "";
    // No stored step means the tutorial hasn't begun, so the first id is fixed here and not taken
    // from the order of the list.
    if (last.empty()) return "intro";
    AnalyticsManager::Instance()->LogEvent("Finish_Tutorial_" + last);
    // Who skipped the tutorial only chooses a name.
    int naming = TutorialSteps.IndexOf(GetTutorialStepById(NameStep));
    // With the naming step at index 6 and the last completed one at 2, a player who skipped gets
    // max(3, 6) = 6, anybody else 3. Past the naming step the maximum changes nothing, so a skip
    // can't lead backwards. The index stays in range because a last step at the end of the list
    // has already returned above.
    return TutorialSteps[PlayerInfo::IsTutorialSkipped() ? std::max(place + 1, naming) : place + 1]->Id;
}
void TutorialContainer::CheckStateBetweenLoading(const WorldSettingsData& settings) {
    // The returned id is dropped on purpose: the call is made for the done flag, and the step
    // itself starts once the world reports that it is ready.
    if (settings.isHomeWorld) CheckConditionsToRunTutorial();
}

// Starts a step by id. An unknown id shows nothing new, and an empty one, as
// CheckConditionsToRunTutorial returns it at the end, closes the tutorial and brings back the home
// panels.
void TutorialContainer::RunTutorial(const std::string& stepId) {
    if (!Tutorial::ShouldRun() || stepId.empty()) {
        _tutorialIsDone = true;
        return AddAllHomeButtons(false);
    }
    if (LIB::IsProductionBuild() && stepId == "intro" && Player::IsFirstSessionEver())
        AnalyticsManager::Instance()->LogEvent("tutorial_started");
    // Set before the conditions are checked, because CheckStepConditions may run another step from
    // inside. The id of that inner run then stays; setting it afterwards would overwrite it with
    // the step that was passed over.
    CurrentTutorialId = stepId;
    auto step = GetTutorialStepById(stepId);
    if (step && CheckStepConditions(step)) {
        step->TriggerOnStartEvent();
        // Has to be taken before RemoveAllHomeButtons, which marks the panels as not included and
        // would leave this list empty.
        auto staying = ShownOf(*step);
        RemoveAllHomeButtons();
        AddRequiredHomeButtons(step);
        // Panels that were visible and are still wanted come back at once, after the two calls
        // above have hidden and added them anew.
        for (auto* panel : staying) panel->FadeInInstant();
        GameUI::Conversation()->OnTutorialStepStarted(step);
    }
    // Outside the block above, so the limit is also brought up to date when the step was unknown
    // or passed over.
    if (WorldManager::Instance) WorldManager::Instance->UpdateDragLimit();
}

// Whether what the step leads to isn't there yet.
static bool IsNeeded(const std::string& step) {
    // Ids that aren't listed here fall through to the end and count as needed.
    auto has = [](BuildingType type) { return Home()->GetBuildingCount(type) > 0; };
    if (step == "build_turret") return !has(BuildingType::VelmoTurret);
    if (step == "build_turret_extra") {
        // A turret still in the builder's hands keeps the step needed, whereas build_turret is
        // content as soon as one exists.
        auto turret = Home()->GetBuilding(BuildingType::VelmoTurret);
        return !turret || turret->builderProcessActive();
    }
    if (step == "build_oil_storage") return !has(BuildingType::VelmoOilStorage);
    if (step == "build_infantry_factory") return !has(BuildingType::VelmoInfantryFactory);
    // Nine ready units still need the step, ten don't.
    if (step == "recruit_infantry") return RecruitmentManager::ReadyUnitCount() < Tutorial::REQUIRED_UNIT_COUNT;
    if (step == "attack") return !Tutorial::Instance()->IsDumboCompleted();
    if (step == "upgrade_headquarters") {
        auto headquarters = Home()->GetBuildingById(HeadquartersId);
        // Unlike with the buildings above, a missing headquarters makes the step unneeded, since
        // there is nothing to upgrade. An upgrade under way counts as done.
        return headquarters && headquarters->level() == 1 && !headquarters->builderProcessActive();
    }
    if (step == NameStep) return !Tutorial::Instance()->PlayerHasUsername();
    return true;
}
// True tells RunTutorial to start the step. False means it must not, because another step has been
// started in its place or this one was already fulfilled and has been finished here.
bool TutorialContainer::CheckStepConditions(Ptr<TuturialStepContainer> step) {
    const std::string other = "collect_oil_alternative";
    // The first dialogue at home swaps the step for its alternative, provided the content has one.
    // The alternative has another id, so the inner run can't come back into this branch.
    if (step->Id == "collect_oil" && IsHomeWorldTutorial() && Tutorial::Dialogue()->currentDialogue == 0 &&
        GetTutorialStepById(other)) {
        RunTutorial(other);
        return false;
    }
    if (IsNeeded(step->Id)) return true;
    // Finished as aborted, since the player never went through it, but neither as a full reset nor
    // as a skip.
    step->TriggerOnFinishEvent(true, false, false);
    // A step with a finish event of its own isn't followed up from here. For the others the next
    // id is worked out again, so several fulfilled steps in a row can be passed over in nested
    // calls.
    if (!step->HasFinishEvent) RunTutorial(CheckConditionsToRunTutorial());
    return false;
}

void TutorialContainer::OnTutorialPartFinished(Ptr<TuturialStepContainer> lastStep, bool isAborted,
                                               bool fullCloseAndReset, bool isTutorialSkip) {
    // Having no last step is allowed and does nothing.
    if (lastStep) lastStep->TriggerOnFinishEvent(isAborted, fullCloseAndReset, isTutorialSkip);
}

// Who skips only chooses a name.
bool TutorialContainer::CanSkip(Ptr<const TuturialStepContainer> step) const {
    // The comparison is strict: with the naming step at index 6, step 5 can be skipped and step 6
    // can't. If the list has no naming step its index is negative, and no step can be skipped.
    auto place = [&](const std::string& id) { return TutorialSteps.IndexOf(GetTutorialStepById(id)); };
    return step->IsTutorialItem() && place(step->Id) < place(NameStep) && !PlayerInfo::IsTutorialSkipped();
}
// Ends a step midway. Pointers, camera moves, a held building, windows, overrides, the pause and
// the night are cleared one by one before the conversation goes and the naming step starts.
void TutorialContainer::SkipTutorial() {
    Ptr<UIStory> story = GameUI::Conversation();
    story->ToggleSkipTutorial(false);
    Player::Current()->SetDynamicVariableValue("SKIPPED_TUTORIAL", "1");
    if (auto pointers = GameUI::tutorialArrows()) {
        pointers->Arrow->HideArrow();
        pointers->Finger->HideArrow();
        pointers->Glow->HideGlow();
        pointers->HideTutorialCombatText();
    }
    SimpleCamera::Instance->advanced->AbortAll();
    // Something picked up but not yet put down is cancelled, so that it doesn't stay attached to a
    // move the tutorial had asked for.
    if (auto holder = WorldMoveHolder::Instance; holder && holder->HasMoveTarget()) holder->OnCancel();
    GameUI::CloseAllWindows();
    NewTutorial->RemoveTutorialOverrides();
    Events->UnPauseGame();
    if (auto day = Managers::DayCycle(); day && !day->IsDay()) day->GoTo(0, 1, 0.5f);
    if (Velmo::Game::Instance->IsDistrictsOpen) Velmo::Game::Instance->UISingleton->CloseDistricts(true);
    story->HideGirl(false, true, false, true);
    // Elsewhere the naming step waits. The next load of the home world asks
    // CheckConditionsToRunTutorial, which picks it for a player who skipped.
    if (IsHomeWorldTutorial()) RunTutorial(NameStep);
}

// What also happens without the tutorial.
void TutorialContainer::OutOfTutorial(const std::string& eventName) {
    // Whoever closed it may be leaving the base. The end of each load at home asks again.
    if (eventName == "Game/LastWindowClosed")
        Tweens::After(0, Velmo::Game::Instance, [] {
            // Tested inside the callback and not when the event comes in, so a load that begins
            // right after the window closes is already noticed.
            if (!Managers::WorldLoader()->loadingSequence && Velmo::Game::Instance->PossibleToShowAnythingOnMainSceen())
                PendingPopups::CheckForPendingPopups();
        });
    const WorldSettingsData settings = WorldSettingsData::Current();
    // From here on it is about a world away from home that has just loaded, with nobody speaking.
    if (eventName != "WorldLoadedAndReadyForAction" || IsSpeaking() || settings.isHomeWorld) return;
    // Combat is asked for its mission just in attack missions; for other worlds a null takes the
    // branch that may log a multiplayer attack.
    auto mission = settings.IsAttackMission() ? Player::Combat()->Helper->missionData() : nullptr;
    auto log = [](const char* event) { GameplayAnalytics::LogAfterTutorialEvent(event); };
    if (!mission) {
        if (settings.combatType == CombatType::Multiplayer) log("TUTDONE_ATTACK_MULTI");
        return;
    }
    if (mission->districtID == "District 1" && mission->ID == "1") log("TUTDONE_ATTACK_4");
    // The first story that fits district, mission and the moment before combat is played. Having
    // none is normal.
    auto story = DistrictStories.Find(
        [&](auto& one) { return one->IsCorrectDistrictDialogue(mission->districtID, mission->ID, "before_combat"); });
    if (story) (*story)->RunAcademy();
}

// ---- The buttons of the home screen --------------------------------------------------------------------------------

template <class Change>
static void ChangeHomePanels(Change change) {
    // Changes flags and nothing else. A caller has to ask the home display to fade afterwards, or
    // the screen keeps its old look.
    for (auto& panel : HudManager::Instance->Home->Elements)
        if (panel && !panel->IgnoreFromTutorialLogic) change(*panel);
}
void TutorialContainer::RemoveAllHomeButtons() {
    ChangeHomePanels([](UIGameBase& panel) {
        // The two flags are set against each other: shown but not included marks a panel that the
        // fade below still has to hide. AddButtonToHomeScreen sets the reverse for panels that
        // have yet to appear.
        panel.IsShown = true;
        panel.IncludeInHomeScreen = false;
    });
    HudManager::Instance->Home->FadeInHomeAndHideStuffShouldBeHidden();
}
void TutorialContainer::AddRequiredHomeButtons(Ptr<TuturialStepContainer> step) {
    // The ids are joined by commas and split again by the callee, so a panel id can't contain a
    // comma.
    AddButtonToHomeScreen(Join(",", step->availableHomeButtons));
}
// Takes its ids as one text, such as "a,b", and adds to what is there: panels not named keep their
// flags.
void TutorialContainer::AddButtonToHomeScreen(const std::string& ids) {
    auto wanted = Split(ids, ',');
    ChangeHomePanels([&](UIGameBase& panel) {
        // A panel without an id is left out first, so an empty text can't match it.
        if (panel.id.empty() || !wanted.Contains(panel.id)) return;
        panel.IncludeInHomeScreen = true;
        panel.IsShown = false;
    });
    HudManager::Instance->Home->FadeInHomeAndHideStuffShouldBeHidden();
}
void TutorialContainer::AddAllHomeButtons(bool ignoreThatAlreadyVisible) {
    ChangeHomePanels([&](UIGameBase& panel) {
        panel.IncludeInHomeScreen = true;
        // With false, visible panels are marked as hidden too and fade in once more. With true
        // their mark stays and the second version of the fade is used.
        if (!ignoreThatAlreadyVisible) panel.IsShown = false;
    });
    auto display = HudManager::Instance->Home;
    ignoreThatAlreadyVisible ? display->FadeInHomeAndHideStuffShouldBeHiddenV2()
                             : display->FadeInHomeAndHideStuffShouldBeHidden();
}

// ---- Lessons -------------------------------------------------------------------------------------------------------

void TutorialContainer::CheckForLegendaryDealTutorial(const std::string& packId) {
    auto& settings = SystemController::Settings;
    // The excepted pack returns before the flag is touched, so a later deal can still bring the
    // lesson.
    if (settings->LegendaryDealTutorSeen() || packId == "d_growth_pack") return;
    // Marked before the shop is looked at, so further calls return above whether or not the lesson
    // could run.
    settings->SetLegendaryDealTutorSeen(true);
    if (auto shop = GameUI::GetWindow<UIWindowShop>(); !shop || !shop->isOpen())
        return PendingPopups::CheckForPendingPopups();
    auto lesson = GetAcademyItemById("Window/Shop/LegendaryDeal_B");
    if (lesson && lesson->CouldRunAcademy()) lesson->RunAcademy();
}

// Finds the lesson and prepares it but doesn't run it; null means there is no reason for it now.
Ptr<TuturialStepContainer> TutorialContainer::CheckForCapoAssign() {
    auto laboratory = Home()->GetBuilding(BuildingType::VelmoLaboratory);
    // A laboratory below level 2 rules the lesson out, while having none doesn't.
    if (laboratory && laboratory->level() < 2) return nullptr;
    auto altars = Home()->GetAllHeroesAltars();
    int heroes = 0;
    for (auto* altar : altars) {
        auto hero = altar->placedHero;
        // Adds 1 for an occupied altar and 0 for an empty one. Two or more placed heroes end the
        // search below, as does this one hero wherever he stands.
        heroes += hero != nullptr;
        if (hero && hero->charData->id() == int(CharacterType::TheDoctor)) return nullptr;
    }
    auto lesson = GetAcademyItemById("NewCapoUnlocked");
    if (altars.Empty() || heroes >= 2 || !lesson) return nullptr;
    // The check above has ruled out an empty list, so there is a first altar for the lesson to
    // refer to.
    lesson->_dynamicBuildingId = altars[0]->hashId();
    return lesson->CouldRunAcademy() ? lesson : nullptr;
}

// ---- The home base -------------------------------------------------------------------------------------------------

static Ptr<HeadquartersRenderer> FirstHeadquarters() {
    // Null without a headquarters, which is why both callers test the result.
    auto building = Home()->GetBuilding(BuildingType::VelmoHeadquarters);
    return building ? As<HeadquartersRenderer>(building->renderer()) : nullptr;
}
void TutorialContainer::ToggleHeadquartersBroken(bool broken) {
    // From level 2 on the broken look is left alone, whichever value is passed.
    if (MainBaseIsUpgraded()) return;
    if (auto look = FirstHeadquarters()) look->OnManageState(broken);
}
// The argument decides, not the method's name: true asks for the glow. This works at each level,
// as there is no test for an upgrade.
void TutorialContainer::ToggleHeadquartersNoLight(bool isGlowing, bool withAnimation) {
    if (auto look = FirstHeadquarters()) look->OnManageGlowState(isGlowing, withAnimation);
}
// Stores the player's id instead of a plain flag, so UserHasDefended is true for the player who
// defended last and false for another one using the same settings.
void TutorialContainer::OnUsedDefended() { engine::Settings::SetText(tutorialDefenseKey, Player::Current()->id); }
bool TutorialContainer::IsHomeWorldTutorial() const {
    auto step = Tutorial::Dialogue() ? Tutorial::Dialogue()->currentTutorial() : nullptr;
    // The defence step counts as home although its world may not be marked so. SkipTutorial
    // therefore goes on to the naming step from there, too.
    return WorldSettingsData::Current().isHomeWorld || (step && step->Id == WorldSettingsData::defenseTutorialId);
}

static bool Stands(int buildingId) { return Home()->GetBuildingById(buildingId) != nullptr; }
// Stricter than Stands: a building the builder is still working on exists but isn't ready.
static bool IsReady(int buildingId) {
    auto building = Home()->GetBuildingById(buildingId);
    return building && !building->builderProcessActive();
}
bool TutorialContainer::DumboManagerIsBought() const { return IsReady(5201); }
bool TutorialContainer::SerumManagerIsBought() const { return IsReady(5210); }
bool TutorialContainer::ArmyBaseIsBuilt() const { return Stands(5112); }
bool TutorialContainer::SoldierLabratoryIsBult() const { return Stands(5320); }
bool TutorialContainer::HeroLabratoryIsBult() const { return Stands(5500); }
bool TutorialContainer::RecruitmentIsFull() const {
    return Managers::Recruitment()->CurrentHousing() >= Managers::Recruitment()->TotalHousing();
}
// With a total of 20, half is reached at 10 and full at 20. Both tests include the limit itself.
bool TutorialContainer::RecruitmentIsHalf() const {
    return Managers::Recruitment()->CurrentHousing() >= Managers::Recruitment()->TotalHousing() / 2;
}
bool TutorialContainer::UserHasDefended() const {
    return engine::Settings::Text(tutorialDefenseKey) == Player::Current()->id;
}
bool TutorialContainer::MainBaseIsUpgraded() const {
    auto headquarters = Home()->GetBuilding(BuildingType::VelmoHeadquarters);
    // Level 1 and a missing headquarters both count as not upgraded.
    return headquarters && headquarters->level() > 1;
}
bool TutorialContainer::GunnerHouseIsBuilt() const { return GetBuildingCount(BuildingType::VelmoTurret) > 0; }
int TutorialContainer::GetBuildingCount(BuildingType type) const { return Home()->GetBuildingCount(type); }
bool TutorialContainer::PlayerHasUsername() const { return Player::Current()->usernameChanges > 0; }
bool TutorialContainer::IsDumboCompleted() const { return MissionHelper::IsOpeningMissionWon(0); }
bool TutorialContainer::IsDumbo2Completed() const { return MissionHelper::IsOpeningMissionWon(1); }
bool TutorialContainer::IsDumbo3Completed() const { return MissionHelper::IsOpeningMissionWon(2); }
bool TutorialContainer::AllAcademyRepeatable() const {
    Ptr<TestingOpts> options = Velmo::Game::Instance->TestingOptions;
    // Needs a build that isn't for production as well as testing options that exist and allow it.
    return SystemController::Instance->configuration->ProductionBuild() == false && options &&
           options->VoduveAcademyRepeatable();
}

// ---- For developers ------------------------------------------------------------------------------------------------

void TutorialContainer::DEBUG_RUN_TUTORIAL() {
    SystemController::Instance->configuration->SetConnectionTutorial(true);
    _tutorialIsDone = false;
    // ShouldRun is still asked, so a player with neither the version mark nor a completed step
    // gets the home panels and the done flag is set again.
    RunTutorial(debugStartTutorial);
}
void TutorialContainer::DEBUG_RUN_ACADEMY() {
    // The same debug field is used as in DEBUG_RUN_TUTORIAL, but here it has to hold the id of an
    // item of SorvikAcademyList.
    auto lesson = GetAcademyItemById(debugStartTutorial);
    lesson->RegisterBuildingParameter(debugBuildingId);
    lesson->RegisterBuildingHashParameter(debugBuildingHashId);
    lesson->RunAcademyUnsafe();
}
void TutorialContainer::DEBUG_RUN_JOB() { DEBUG_RUN_ACADEMY(); }
// Fills the debug fields from the first building the builder is working on, ready for
// DEBUG_RUN_ACADEMY. With none they keep their values.
void TutorialContainer::PickBuilding() {
    for (auto* building : Home()->GetBuildings())
        if (building->builderProcessActive()) {
            debugBuildingId = ToText(building->buildingData->id());
            debugBuildingHashId = building->hashId();
            return;
        }
}
void TutorialContainer::LogTweens() { Log::Error(Format("{0} tweens", Tweens::Count())); }
void TutorialContainer::LogActiveTweens() { LogTweens(); }

// Skips unset entries and returns the first match, so of two steps with one id the later can't be
// reached. Null when nothing matches.
static Ptr<TuturialStepContainer> FindStep(const List<Ref<TuturialStepContainer>>& steps, const std::string& id) {
    for (auto& step : steps)
        if (step && step->Id == id) return step;
    return nullptr;
}
Ptr<TuturialStepContainer> TutorialContainer::GetTutorialStepById(const std::string& id) const {
    return FindStep(TutorialSteps, id);
}
Ptr<TuturialStepContainer> TutorialContainer::GetAcademyItemById(const std::string& id) const {
    return FindStep(SorvikAcademyList, id);
}
bool TutorialContainer::CombatPreventAllDamage() const { return CSimulationHacks::PreventAllDamage; }
// The switch lives in the simulation and not in this container, so both accessors see changes made
// there directly.
void TutorialContainer::SetCombatPreventAllDamage(bool prevent) { CSimulationHacks::PreventAllDamage = prevent; }
// This stored value ends the tutorial by itself, whatever the step list contains or wherever the
// step stands in it.
bool TutorialContainer::CheckForTotalCompletion() const { return Tutorial::LastCompletedStep() == "change_username"; }
bool TutorialContainer::CanSpendGold() const { return tutorialIsDone() || !Tutorial::IsEnabled(); }
bool TutorialContainer::CanPress(const std::string& elementId) const {
    Ptr<UIStory> story = GameUI::Conversation();
    // Without a conversation window no button is held back.
    return !story || story->CanClickOnThisButton(elementId);
}
Shared<DialogueSpeakerToPicture> TutorialContainer::GetSpeaker(DialogueSpeaker speaker) const {
    auto found = SpeakersData.Find([&](auto& entry) { return entry->Speaker == speaker; });
    // Null for a speaker who has no entry.
    return found ? *found : nullptr;
}
