#include "game/tutorial/TutorialContainer.h"

#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/GameUI.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/actions/NewTutorial.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/worldentry/districts/MissionHelper.h"

FIELDS(TutorialContainer, BASE(DataAsset), TutorialSteps, SorvikAcademyList, DistrictStories, SpeakersData,
       tutorialSkipNotifs, Events, Validator, NewTutorial, debugStartTutorial, debugBuildingId, debugBuildingHashId,
       debugTutorial)
OPERATIONS(TutorialContainer, SetTutorialIsDone, SetCombatPreventAllDamage, UniversalEvent,
           OnInitializeStartingDataWhenLoggedOn, RunTutorial, SkipTutorial, OutOfTutorial, RemoveAllHomeButtons,
           AddButtonToHomeScreen, AddAllHomeButtons, CheckForLegendaryDealTutorial, ToggleHeadquartersBroken,
           OnUsedDefended, Log, DEBUG_RUN_TUTORIAL, DEBUG_RUN_ACADEMY, DEBUG_RUN_JOB, PickBuilding, LogTweens,
           LogActiveTweens)

void TutorialContainer::UniversalEvent(const std::string& name) { UNBUILT; }
void TutorialContainer::OnInitializeStartingDataWhenLoggedOn() { UNBUILT; }
std::string TutorialContainer::CheckConditionsToRunTutorial() { return UNBUILT; }
void TutorialContainer::CheckStateBetweenLoading(const WorldSettingsData& settings) { UNBUILT; }
void TutorialContainer::RunTutorial(const std::string& stepId) { UNBUILT; }
bool TutorialContainer::CheckStepConditions(Ptr<TuturialStepContainer> step) { return UNBUILT; }
void TutorialContainer::OnTutorialPartFinished(Ptr<TuturialStepContainer> lastStep, bool isAborted,
                                               bool fullCloseAndReset, bool isTutorialSkip) {
    UNBUILT;
}
void TutorialContainer::SkipTutorial() { UNBUILT; }
void TutorialContainer::OutOfTutorial(const std::string& eventName) { UNBUILT; }
void TutorialContainer::RemoveAllHomeButtons() { UNBUILT; }
void TutorialContainer::AddRequiredHomeButtons(Ptr<TuturialStepContainer> step) { UNBUILT; }
void TutorialContainer::AddButtonToHomeScreen(const std::string& ids) { UNBUILT; }
void TutorialContainer::AddAllHomeButtons(bool ignoreThatAlreadyVisible) { UNBUILT; }
void TutorialContainer::CheckForLegendaryDealTutorial(const std::string& packId) { UNBUILT; }
Ptr<TuturialStepContainer> TutorialContainer::CheckForCapoAssign() { return UNBUILT; }
void TutorialContainer::ToggleHeadquartersBroken(bool broken) { UNBUILT; }
void TutorialContainer::ToggleHeadquartersNoLight(bool isGlowing, bool withAnimation) { UNBUILT; }
void TutorialContainer::OnUsedDefended() { UNBUILT; }
bool TutorialContainer::IsHomeWorldTutorial() const { return UNBUILT; }
bool TutorialContainer::DumboManagerIsBought() const { return UNBUILT; }
bool TutorialContainer::SerumManagerIsBought() const { return UNBUILT; }
bool TutorialContainer::ArmyBaseIsBuilt() const { return UNBUILT; }
bool TutorialContainer::SoldierLabratoryIsBult() const { return UNBUILT; }
bool TutorialContainer::HeroLabratoryIsBult() const { return UNBUILT; }
bool TutorialContainer::RecruitmentIsFull() const { return UNBUILT; }
bool TutorialContainer::RecruitmentIsHalf() const { return UNBUILT; }
bool TutorialContainer::UserHasDefended() const { return UNBUILT; }
bool TutorialContainer::MainBaseIsUpgraded() const { return UNBUILT; }
bool TutorialContainer::GunnerHouseIsBuilt() const { return UNBUILT; }
int TutorialContainer::GetBuildingCount(BuildingType type) const { return UNBUILT; }
bool TutorialContainer::PlayerHasUsername() const { return UNBUILT; }
bool TutorialContainer::IsDumboCompleted() const { return MissionHelper::IsOpeningMissionWon(0); }
bool TutorialContainer::IsDumbo2Completed() const { return MissionHelper::IsOpeningMissionWon(1); }
bool TutorialContainer::IsDumbo3Completed() const { return MissionHelper::IsOpeningMissionWon(2); }
bool TutorialContainer::AllAcademyRepeatable() const { return UNBUILT; }
void TutorialContainer::DEBUG_RUN_TUTORIAL() { UNBUILT; }
void TutorialContainer::DEBUG_RUN_ACADEMY() { UNBUILT; }
void TutorialContainer::DEBUG_RUN_JOB() { UNBUILT; }
void TutorialContainer::PickBuilding() { UNBUILT; }
void TutorialContainer::LogTweens() { UNBUILT; }
void TutorialContainer::LogActiveTweens() { UNBUILT; }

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
void TutorialContainer::SetCombatPreventAllDamage(bool prevent) { CSimulationHacks::PreventAllDamage = prevent; }
bool TutorialContainer::CheckForTotalCompletion() const { return Tutorial::LastCompletedStep() == "change_username"; }
bool TutorialContainer::CanSpendGold() const { return tutorialIsDone() || !Tutorial::IsEnabled(); }
bool TutorialContainer::CanPress(const std::string& elementId) const {
    Ptr<UIStory> story = GameUI::Conversation();
    return !story || story->CanClickOnThisButton(elementId);
}
Shared<DialogueSpeakerToPicture> TutorialContainer::GetSpeaker(DialogueSpeaker speaker) const {
    auto found = SpeakersData.Find([&](auto& entry) { return entry->Speaker == speaker; });
    return found ? *found : nullptr;
}
