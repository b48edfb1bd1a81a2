#include "game/tutorial/TuturialStepContainer.h"

#include "game/core/hub/SystemMessages.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"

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

void TuturialStepContainer::TriggerOnStartEvent() { UNBUILT; }
void TuturialStepContainer::TriggerOnFinishEvent(bool isAborted, bool fullCloseAndReset, bool isTutorialSkip) {
    UNBUILT;
}
bool TuturialStepContainer::CouldRunAcademy() const { return UNBUILT; }
bool TuturialStepContainer::IsCorrectDistrictDialogue(const std::string& districtId, const std::string& missionId,
                                                      const std::string& tag) const {
    return UNBUILT;
}

void TutorialValidator::OnReceiveEvent(const std::string& step) { UNBUILT; }
void TutorialValidator::Reset() { UNBUILT; }
void TutorialValidator::Export() { UNBUILT; }

bool TuturialStepContainer::RunAcademyUnsafe() {
    SystemMessages::AddMessage("must_do_build_something");
    return false;
}
void TuturialStepContainer::RunThis() { Tutorial::Instance()->RunTutorial(Id); }
Color FunelStepValidator::GetColor() const {
    return result.empty()          ? Color(1, 0.92156863f, 0.015686275f)
           : result == expectation ? Color(0, 1, 0)
                                   : Color(1, 0, 0);
}
