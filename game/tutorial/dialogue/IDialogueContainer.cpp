#include "game/tutorial/dialogue/IDialogueContainer.h"

#include "game/account/Audio.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/UIStory.h"

ENUM(DialogueSpeaker, None, Worker, Villain, Warrior, Mira)
FIELDS(DialogueSpeakerToPicture, Speaker, SpeakerName, color)
FIELDS(ConversationDialogue, Speaker, characterImage, hasSpecialBackground, backgroundColor, backgroundAccentColor,
       TextKey, placement, VoiceOver, MiddlewareVoiceOver, AnchorToRightSide, HasActionToContinue, TargetAction,
       AllActionsViable, HasInstantCheckToContinue, InstantActionCheck, MainParameter, AvailableClickButtons,
       OnStartEvent, OnFinishEvent, dynamicArrowId, hideDynamicArrowCircle, DisableDeploySounds,
       IsDynamicBuildingSelect, IsDynamicBuildingRecruitProcessFinishCheck, IsDynamicShopItem, HasAnyClickAction,
       totalAbortAction, CanCancelStep, HasGlowArea, GlowAreaTargetId)
FIELDS(DialogueContainer, Dialogs)
FIELDS(IDialogueContainer, _currentTutorial, currentDialogue, lastDialogue, HasActionToContinue, TargetAction,
       _container)
FIELDS(DefaultDialogueLogic, BASE(IDialogueContainer))
FIELDS(TutorialDialogueLogic, BASE(IDialogueContainer))
FIELDS(JobDialogueLogic, BASE(IDialogueContainer))

std::string ConversationDialogue::GetSpeakerName() const { return UNBUILT; }

void IDialogueContainer::RegisterContainer(Ptr<UIStory> story) { _container = story; }
void IDialogueContainer::StartNewConversation(Ptr<TuturialStepContainer> container) { UNBUILT; }
void IDialogueContainer::StartNewStep(const Shared<ConversationDialogue>& dialogue) { UNBUILT; }
void IDialogueContainer::StopConversation(bool isAborted, bool fullCloseAndReset, bool isTutorialSkip) { UNBUILT; }
void IDialogueContainer::TryChangeDialogue() { UNBUILT; }
void IDialogueContainer::TriggerStartEvent() { UNBUILT; }
void IDialogueContainer::TriggerFinishEvent() { UNBUILT; }
void IDialogueContainer::MiddlewareTutorialSound(const Shared<ConversationDialogue>& dialogue) { UNBUILT; }

void TutorialDialogueLogic::OnEventUIClick(const std::string& id) { UNBUILT; }
void TutorialDialogueLogic::OnGameEvent(const std::string& id) { UNBUILT; }
void TutorialDialogueLogic::OnSystemEvent(const std::string& id) { UNBUILT; }

void JobDialogueLogic::OnEventUIClick(const std::string& id) { UNBUILT; }
void JobDialogueLogic::OnGameEvent(const std::string& id) { UNBUILT; }
void JobDialogueLogic::OnSystemEvent(const std::string& id) { UNBUILT; }

std::string ConversationDialogue::GetName() const {
    return TargetAction.empty() ? TextKey : TextKey.empty() ? TargetAction : TextKey + ", " + TargetAction;
}
std::string IDialogueContainer::ArrowId() const {
    if (!lastDialogue) return "";
    if (lastDialogue->IsDynamicBuildingSelect) return _currentTutorial->_dynamicBuildingId;
    if (lastDialogue->IsDynamicShopItem)
        return Format(lastDialogue->dynamicArrowId, _currentTutorial->_dynamicBuildingId);
    return lastDialogue->dynamicArrowId;
}
std::string IDialogueContainer::ActualTargetAction() const {
    if (!lastDialogue) return TargetAction;
    if (lastDialogue->IsDynamicBuildingSelect || lastDialogue->IsDynamicBuildingRecruitProcessFinishCheck)
        return TargetAction + _currentTutorial->_dynamicBuildingId;
    if (lastDialogue->IsDynamicShopItem) return Format(TargetAction, _currentTutorial->_dynamicBuildingId);
    return TargetAction;
}

bool TutorialDialogueLogic::CanPressButton(const std::string& buttonId) {
    std::string target = ActualTargetAction();
    return lastDialogue->AllActionsViable || buttonId == target ||
           lastDialogue->AvailableClickButtons.Contains(buttonId) ||
           (buttonId == "Home/Achievements" && target == "Button/DoJob");
}
bool JobDialogueLogic::CanPressButton(const std::string& buttonId) {
    return Tutorial::IsDone() || lastDialogue->AllActionsViable;
}
