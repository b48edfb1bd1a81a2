/*
 * Runs the events at the start and end of a tutorial step, records how far the player has come,
 * and decides whether a lesson or a mission's story may be shown. A step's end passes through
 * TriggerOnFinishEvent, where the three flags choose between OnSkip, OnFinish and nothing, and
 * whether the step is stored as the last completed one. The validator separately notes reported
 * steps beside an expected list, in the order in which they arrive.
 */
#include "game/tutorial/TuturialStepContainer.h"

#include "game/account/Analytics.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"

ENUM(ConversationType, Tutorial, Academy)
FIELDS(TuturialStepContainer, BASE(DataAsset), Id, dialogueContainer, availableHomeButtons, conversationType,
       isOptional, ShowOnce, CloseAllBeforeStart, IgnoreHoveringPopupClose, initTutorialStep, HasStartEvent, OnStart,
       HasFinishEvent, OnFinish, HasSkipEvent, OnSkip, IgnoreFinishEventIfAborted,
       IgnoreSetDynamicVariableValueIfAborted, HasActionToAbort, AbortAction)
OPERATIONS(TuturialStepContainer, TriggerOnStartEvent, RegisterBuildingParameter, RegisterBuildingHashParameter,
           RegisterUnitParameter, RunThis)
FIELDS(FunelStepValidator, expectation, result)
FIELDS(TutorialValidator, BASE(DataAsset), Enabled, Validations, exported)
OPERATIONS(TutorialValidator, OnReceiveEvent, Reset, Export)

static void Report(const char* event, const std::string& step) {
    // Test and development builds report nothing.
    if (LIB::IsProductionBuild()) AnalyticsManager::Instance()->LogEvent(event, Json::Object("id", step));
}

void TuturialStepContainer::TriggerOnStartEvent() {
    Report("tutorial_step_started", Id);
    if (HasStartEvent) OnStart.Run();
}

// Whatever the end leads on to may finish at once. What comes later in the tutorial then stays the last finished step.
void TuturialStepContainer::TriggerOnFinishEvent(bool isAborted, bool fullCloseAndReset, bool isTutorialSkip) {
    // Reported before the checks below, so aborted and skipped steps are counted here as well.
    Report("tutorial_step_completed", Id);
    // With this flag an ordinary abort runs no event and stores nothing; a skip goes on
    // regardless.
    if (!isTutorialSkip && isAborted && IgnoreFinishEventIfAborted) return;
    const std::string before = Tutorial::LastCompletedStep();
    if (isTutorialSkip && HasSkipEvent) OnSkip.Run();
    if (!isTutorialSkip && !fullCloseAndReset && HasFinishEvent) OnFinish.Run();
    // Whom the connection left in the middle begins the step anew.
    if (isAborted && (fullCloseAndReset || IgnoreSetDynamicVariableValueIfAborted)) return;
    // If OnFinish of step A starts B and B finishes at once, the stored step is already B. It then
    // differs from before, and A does not overwrite it.
    if (Tutorial::LastCompletedStep() == before)
        Player::Current()->SetDynamicVariableValue(Tutorial::LAST_COMPLETED_STEP, Id);
}

bool TuturialStepContainer::CouldRunAcademy() const {
    // Lessons wait until the whole tutorial is over.
    if (!Tutorial::Instance()->tutorialIsDone()) return false;
    // The variable named after the Id marks a lesson as seen. Case and outer spaces don't matter,
    // so " True " counts too.
    return !ShowOnce || Tutorial::Instance()->AllAcademyRepeatable() ||
           ToLower(Trim(Player::Current()->GetDynamicVariableValue(Id))) != "true";
}
bool TuturialStepContainer::IsCorrectDistrictDialogue(const std::string& districtId, const std::string& missionId,
                                                      const std::string& tag) const {
    // An Id such as "District 0,55/56,before_combat" belongs to both missions 55 and 56. The parts
    // are compared as they are, so a space after a comma would prevent a match.
    auto parts = Split(Id, ',');
    if (parts.Count() < 3 || parts[0] != districtId || parts[2] != tag) return false;
    auto missions = Split(parts[1], '/');
    // One listed mission that already has stars, or progress for "before_combat", rules the story
    // out for all of them. A mission without a node counts as still open.
    return missions.Contains(missionId) && !std::any_of(missions.begin(), missions.end(), [&](auto& mission) {
               auto node = Player::DistrictData()->OnGetDistrictAttackNode(districtId, mission);
               if (!node) return false;
               return tag == "after_combat" ? node->stars > 0 : tag == "before_combat" && node->progress > 0;
           });
}

void TutorialValidator::OnReceiveEvent(const std::string& step) {
    // Results are filled in by order of arrival, not by name, and steps beyond the end of the list
    // are dropped.
    if (Enabled && currentIndex < Validations.Count()) Validations[currentIndex++].result = step;
}
void TutorialValidator::Reset() {
    if (!Enabled) return;
    for (auto& validation : Validations) validation.result = "";
    currentIndex = currentCombatIndex = 0;
}
void TutorialValidator::Export() {
    exported = "";
    for (auto& validation : Validations) exported += validation.expectation + "\n";
}

bool TuturialStepContainer::RunAcademyUnsafe() {
    SystemMessages::AddMessage(Words("must_do_build_something"));
    return false;
}
void TuturialStepContainer::RunThis() { Tutorial::Instance()->RunTutorial(Id); }
Color FunelStepValidator::GetColor() const {
    // Yellow while nothing has arrived, green for the expected step, red for another one.
    return result.empty()          ? Color(1, 0.92156863f, 0.015686275f)
           : result == expectation ? Color(0, 1, 0)
                                   : Color(1, 0, 0);
}
