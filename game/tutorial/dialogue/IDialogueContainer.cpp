/*
 * Drives a scripted conversation through its lines and decides which clicks and events take it on
 * or end it. StartNewStep swaps a line in, and TryChangeDialogue goes to the next one or asks the
 * UIStory to hide the box, which in turn calls StopConversation. The id handlers read lastDialogue
 * and _currentTutorial unchecked, so callers test IsHappening first. A line's events may stop or
 * replace the conversation in mid-step, so the state is compared again after them.
 */
#include "game/tutorial/dialogue/IDialogueContainer.h"

#include "game/account/Audio.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/core/events/EventChannels.h"
#include "game/core/hub/GameUI.h"
#include "game/tutorial/Pointers.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Environment.h"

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

std::string ConversationDialogue::GetSpeakerName() const {
    auto speaker = Tutorial::Instance()->GetSpeaker(Speaker);
    return speaker ? Words(speaker->SpeakerName) : "";
}

// ---- The lines -----------------------------------------------------------------------------------------------------

void IDialogueContainer::RegisterContainer(Ptr<UIStory> story) { _container = story; }

void IDialogueContainer::StartNewConversation(Ptr<TuturialStepContainer> container) {
    auto lines = container->dialogueContainer;
    // Refused before any state changes, since the first line is taken unchecked below.
    if (!lines || lines->Dialogs.Empty()) throw Error("nothing is said in " + container->Id);
    _currentTutorial = container;
    currentDialogue = 0;
    // A fresh logic has no line yet, so IsHappening is false and events raised by the closing
    // windows don't move the script.
    if (container->CloseAllBeforeStart) {
        Velmo::Environment::Deselect(true);
        if (auto options = EnvironmentSelectionOptions::current) options->HideAllInstantly(false);
        GameUI::CloseAllWindows();
    }
    StartNewStep(lines->Dialogs.First());
}

// Decides whether the box may change its words in place; another speaker, side or placement makes
// it slide in anew.
static bool IsSameBox(const ConversationDialogue& one, const ConversationDialogue& other) {
    return one.Speaker == other.Speaker && one.AnchorToRightSide == other.AnchorToRightSide &&
           one.placement == other.placement;
}

void IDialogueContainer::StartNewStep(const Shared<ConversationDialogue>& dialogue) {
    // The copies hold both lines while their events run, which may clear lastDialogue.
    Shared<ConversationDialogue> line = dialogue, previous = lastDialogue;
    Tutorial::Instance()->Log("Start new step " + line->GetName());
    // Comes before lastDialogue changes, because the closing sound depends on the line being left.
    MiddlewareTutorialSound(line);
    HasActionToContinue = line->HasActionToContinue;
    TargetAction = line->TargetAction;
    // ArrowId must still see the old line here, or its arrow would not be stopped.
    HidePointers();
    TriggerFinishEvent();
    if (!_currentTutorial || lastDialogue != previous) return;  // its end led elsewhere

    lastDialogue = line;
    TriggerStartEvent();
    // If the start event has moved on or stopped the conversation, showing this line would
    // overwrite the newer state.
    if (lastDialogue != line) return;
    _container->SetData(line);
    // Comes after SetData, which leaves a silent line marked as in transition; ShowGirl settles
    // that mark.
    _container->ShowGirl(line->AnchorToRightSide, previous && IsSameBox(*previous, *line));
    if (line->HasInstantCheckToContinue) line->InstantActionCheck.Run();
}

void IDialogueContainer::HidePointers() {
    auto pointers = GameUI::tutorialArrows();
    if (!pointers) return;
    if (!ArrowId().empty()) pointers->OnTutorialArrowStop();
    pointers->Glow->HideGlow();
}

void IDialogueContainer::TriggerStartEvent() {
    Shared<ConversationDialogue> line = lastDialogue;
    line->OnStartEvent.Run();
    auto pointers = GameUI::tutorialArrows();
    // After the event the pointers are set only if this line is still the current one.
    if (!pointers || lastDialogue != line) return;
    if (std::string target = ArrowId(); !target.empty())
        pointers->OnTutorialArrowStart(target, !line->hideDynamicArrowCircle);
    if (line->HasGlowArea && !line->GlowAreaTargetId.empty()) pointers->Glow->ShowGlow(line->GlowAreaTargetId);
}
void IDialogueContainer::TriggerFinishEvent() {
    if (Shared<ConversationDialogue> line = lastDialogue) line->OnFinishEvent.Run();
}

void IDialogueContainer::MiddlewareTutorialSound(const Shared<ConversationDialogue>& dialogue) {
    auto sounds = MiddlewareAudio::Instance;
    if (!sounds) return;
    if (dialogue->HasVisuals()) return sounds->PlayTutDialogIn(dialogue->MiddlewareVoiceOver);
    if (dialogue->GetName() == "TutorialRewardClaimed") sounds->PlayTutorialComplete();
    // Of several silent lines in a row, only the first after a spoken one plays this.
    if (lastDialogue && lastDialogue->HasVisuals()) sounds->PlayTutDialogOut();
}

void IDialogueContainer::TryChangeDialogue() {
    if (!IsHappening()) return;
    auto& lines = _currentTutorial->dialogueContainer->Dialogs;
    // With 3 lines, index 2 is the last, as 2 + 1 >= 3. A spoken line's box slides away before
    // StopConversation is called, so the line stays current until then.
    if (currentDialogue + 1 >= lines.Count())
        return _container->HideGirl(lastDialogue->AnchorToRightSide, false, false, false);
    int next = ++currentDialogue;
    StartNewStep(lines[next]);
    if (_container->StepChangedEvent) _container->StepChangedEvent->Raise(next);
}

void IDialogueContainer::StopConversation(bool isAborted, bool fullCloseAndReset, bool isTutorialSkip) {
    Ref<TuturialStepContainer> step = _currentTutorial;
    // A second stop, such as one raised by the finish event below, ends here because
    // _currentTutorial is already cleared.
    if (!step) return;
    auto tutorial = Tutorial::Instance();
    tutorial->Log("Stop tutorial " + step->Id);
    // Has to run while _currentTutorial is set, since ArrowId takes dynamic ids from it.
    HidePointers();
    _currentTutorial = nullptr;
    _container->ClearStateCompletely();
    // A skip or a full reset leaves out the line's finish event.
    if (!fullCloseAndReset && !isTutorialSkip) TriggerFinishEvent();
    lastDialogue = {};
    // Comes last, with all state cleared, since it may begin the next conversation.
    tutorial->OnTutorialPartFinished(step, isAborted, fullCloseAndReset, isTutorialSkip);
}

// ---- What takes a conversation on ----------------------------------------------------------------------------------

bool IDialogueContainer::IsTarget(const std::string& id) const {
    return HasActionToContinue && id == ActualTargetAction();
}
bool IDialogueContainer::IsAllowed(const std::string& id) const {
    return lastDialogue->AvailableClickButtons.Contains(id);
}
// Holds only for a line that waits for an action; the awaited id itself takes the line on instead.
bool IDialogueContainer::IsCancellable(const std::string& id) const {
    return HasActionToContinue && lastDialogue->CanCancelStep && id != ActualTargetAction();
}
bool IDialogueContainer::AbortsStep(const std::string& id) const {
    return _currentTutorial->HasActionToAbort && !id.empty() && id == _currentTutorial->AbortAction;
}
// An empty abort id means there is none, so an empty id must not match it.
bool IDialogueContainer::AbortsLine(const std::string& id) const {
    return !id.empty() && id == lastDialogue->totalAbortAction;
}
void IDialogueContainer::End(bool isAborted) {
    _container->HideGirl(lastDialogue->AnchorToRightSide, isAborted, false, false);
}

static constexpr const char* BattleIsOver = "SHOW_RESULTS_COMBAT";

void TutorialDialogueLogic::OnEventUIClick(const std::string& id) {
    if (IsTarget(id)) return TryChangeDialogue();
    if (IsCancellable(id) && !IsAllowed(id)) End(false);
}
// A battle may be won before its script expects it. What was still planned is left out then.
void TutorialDialogueLogic::LeaveOutTheRestOfTheBattle() {
    auto& lines = _currentTutorial->dialogueContainer->Dialogs;
    // The loop goes on after a match, so the last line that waits for the battle's end wins. At
    // index 2, with such lines at 4 and 6, currentDialogue becomes 6 and the caller goes on to 7.
    for (int i = currentDialogue; i < lines.Count(); i++)
        if (lines[i]->TargetAction == BattleIsOver) currentDialogue = i;
}
void TutorialDialogueLogic::OnGameEvent(const std::string& id) {
    if (Tutorial::IsDone()) return;
    int before = currentDialogue;
    if (id == BattleIsOver) LeaveOutTheRestOfTheBattle();
    // An unchanged index means that no later line waits for this event. The id is then handled
    // like a system event, which also covers the current line waiting for it.
    currentDialogue == before ? OnSystemEvent(id) : TryChangeDialogue();
}
void TutorialDialogueLogic::OnSystemEvent(const std::string& id) {
    if (IsTarget(id)) return TryChangeDialogue();
    if (AbortsLine(id) || AbortsStep(id)) End(true);
}

void JobDialogueLogic::OnEventUIClick(const std::string& id) {
    if (IsTarget(id)) return TryChangeDialogue();
    // A cancellable line ends on a click that isn't listed for it; one that can't be cancelled
    // ends on any other click once the tutorial is done.
    if (IsCancellable(id) ? !IsAllowed(id) : Tutorial::IsDone()) End(false);
}
void JobDialogueLogic::OnGameEvent(const std::string& id) {
    if (IsTarget(id)) return TryChangeDialogue();
    if (AbortsStep(id)) return End(true);
    if (!IsAllowed(id) && Tutorial::IsDone()) End(false);
}
void JobDialogueLogic::OnSystemEvent(const std::string& id) {
    if (IsTarget(id)) return TryChangeDialogue();
    // Unlike in the tutorial logic, a line's own abort ends the hint as not aborted.
    if (AbortsLine(id)) return End(false);
    if (AbortsStep(id)) End(true);
}

std::string ConversationDialogue::GetName() const {
    // A key "HELLO" and an action "Button/DoJob" give "HELLO, Button/DoJob"; if one is empty, the
    // other stands alone.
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
    // For instance, the action "Select/" and the building id "Mine_2" give "Select/Mine_2".
    if (lastDialogue->IsDynamicBuildingSelect || lastDialogue->IsDynamicBuildingRecruitProcessFinishCheck)
        return TargetAction + _currentTutorial->_dynamicBuildingId;
    if (lastDialogue->IsDynamicShopItem) return Format(TargetAction, _currentTutorial->_dynamicBuildingId);
    return TargetAction;
}

bool TutorialDialogueLogic::CanPressButton(const std::string& buttonId) {
    std::string target = ActualTargetAction();
    // Besides awaited and listed controls, the achievements button passes while the line waits for
    // Button/DoJob.
    return lastDialogue->AllActionsViable || buttonId == target ||
           lastDialogue->AvailableClickButtons.Contains(buttonId) ||
           (buttonId == "Home/Achievements" && target == "Button/DoJob");
}
bool JobDialogueLogic::CanPressButton(const std::string& buttonId) {
    return Tutorial::IsDone() || lastDialogue->AllActionsViable;
}
