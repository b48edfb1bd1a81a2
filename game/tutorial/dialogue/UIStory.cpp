#include "game/tutorial/dialogue/UIStory.h"

#include "game/core/events/EventChannels.h"
#include "game/tutorial/Pointers.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"

FIELDS(UIStory, Container, pivot, character, frame, characterBackground, characterBackgroundAccents, DialogueText,
       ClickBlocker, focusMask, skipFiller, SkipFillerParent, StepChangedEvent)
OPERATIONS(UIStory, OnUIUserButtonPress, OnUIButtonPressed, OnSystemMessageToTutorial, OnClickedOnBack,
           OnContinueDialogue, TypeText, ClearStateCompletely, ToggleSkipTutorial, CustomAbort, StopLastSoundDialogue)

void UIStory::OnTutorialStepStarted(Ptr<TuturialStepContainer> tutorialStep) { UNBUILT; }
void UIStory::OnUIUserButtonPress(const std::string& buttonId) { UNBUILT; }
void UIStory::OnUIButtonPressed(const std::string& buttonId) { UNBUILT; }
void UIStory::OnSystemMessageToTutorial(const std::string& id) { UNBUILT; }
void UIStory::OnClickedOnBack() { UNBUILT; }
void UIStory::OnContinueDialogue(bool fromUiClick) { UNBUILT; }
void UIStory::HideGirl(bool fromRightSide, bool isAborted, bool fullCloseAndReset, bool isTutorialSkipped) { UNBUILT; }
void UIStory::ShowGirl(bool fromRightSide, bool instant) { UNBUILT; }
void UIStory::SetData(const Shared<ConversationDialogue>& dialogue) { UNBUILT; }
void UIStory::TypeText() { UNBUILT; }
void UIStory::ClearStateCompletely() { UNBUILT; }
void UIStory::ToggleSkipTutorial(bool enabled) { UNBUILT; }
void UIStory::CustomAbort() { UNBUILT; }
void UIStory::StopLastSoundDialogue() { UNBUILT; }
void UIStory::OnCreated() { UNBUILT; }

bool UIStory::IsSpeakingSomething() const { return logic && logic->IsHappening(); }
bool UIStory::CanClickOnThisButton(const std::string& buttonId) const {
    static const Set<std::string> always{"Popup/InfoClose", "ConsoleParser", "AllowToPress", "Popup/Reconnect"};
    return !IsSpeakingSomething() || always.Contains(buttonId) || logic->CanPressButton(buttonId);
}
bool UIStory::CanDoGameVoice() const {
    return Tutorial::IsDone() || (IsSpeakingSomething() && !logic->lastDialogue->DisableDeploySounds);
}
