/*
 * Shows conversation lines in a box and passes taps, clicks and events to the logic that runs
 * them. A started tutorial step gets a fresh logic, which calls back SetData and ShowGirl for a
 * line and HideGirl at the end; HideGirl then has that logic stop the conversation. Such calls may
 * replace the member logic, so methods that hand over control keep a Shared copy of it. While
 * _isTransitioning is set, a tap doesn't take the conversation on.
 */
#include "game/tutorial/dialogue/UIStory.h"

#include "engine/draw/Graphics.h"
#include "game/account/Audio.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/core/events/EventChannels.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HomeUI.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/render/ui/VoduveRenderer.h"
#include "game/tutorial/Pointers.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/localization/Words.h"

FIELDS(UIStory, Container, pivot, character, frame, characterBackground, characterBackgroundAccents, DialogueText,
       speakerName, ClickBlocker, focusMask, skipFiller, SkipFillerParent, StepChangedEvent)
OPERATIONS(UIStory, OnUIUserButtonPress, OnUIButtonPressed, OnSystemMessageToTutorial, OnClickedOnBack,
           OnContinueDialogue, TypeText, ClearStateCompletely, ToggleSkipTutorial, CustomAbort, StopLastSoundDialogue)

static constexpr float SlideDistance = 100, SlideTime = 0.5f;

void UIStory::OnCreated() {
    // Having a logic from the start lets PlaceBox read its line without a null check.
    logic = New<DefaultDialogueLogic>();
    logic->RegisterContainer(this);
    HideBox();
}
void UIStory::OnEnabled() { App::OnScreenChanged.AddOnce(this, &UIStory::PlaceBox); }
void UIStory::OnDisabled() { App::OnScreenChanged.Remove(this, &UIStory::PlaceBox); }

// ---- Conversations. Each has a logic of its own, which is kept while it runs: what it tells may begin the next one.

void UIStory::OnTutorialStepStarted(Ptr<TuturialStepContainer> tutorialStep) {
    if (auto home = GameUI::Home(); home && home->newMessage && home->newMessage->IsActive()) home->newMessage->Close();
    // Stopped directly, without the slide, so that the old step is finished before the new logic
    // takes over.
    if (Shared<IDialogueContainer> running = logic; running->IsHappening())
        running->StopConversation(false, false, false);
    // Only an optional step outside the tutorial, begun after the tutorial is done, counts as a
    // hint.
    bool isHint = !tutorialStep->IsTutorialItem() && tutorialStep->isOptional && Tutorial::IsDone();
    Shared<IDialogueContainer> next = New<TutorialDialogueLogic>();
    if (isHint) next = New<JobDialogueLogic>();
    next->RegisterContainer(this);
    // Must be set before the start, because SetData, PlaceBox and ShowGirl read the line through
    // this member.
    logic = next;
    ToggleSkipTutorial(Tutorial::Instance()->CanSkip(tutorialStep));
    next->StartNewConversation(tutorialStep);
}

template <class Operation>
static void Tell(UIStory& story, Operation operation, const std::string& id) {
    // The copies of the logic and the id stay valid even if the handler replaces the logic or the
    // caller's string changes. The call through the member pointer still reaches the derived
    // class's override.
    Shared<IDialogueContainer> logic = story.logic;
    if (logic && logic->IsHappening()) (logic.Get()->*operation)(std::string(id));
}
void UIStory::OnUIUserButtonPress(const std::string& buttonId) {
    Tell(*this, &IDialogueContainer::OnEventUIClick, buttonId);
}
void UIStory::OnUIButtonPressed(const std::string& buttonId) {
    Tell(*this, &IDialogueContainer::OnGameEvent, buttonId);
}
void UIStory::OnSystemMessageToTutorial(const std::string& id) {
    if (id == "Game/LastWindowClosed" && skipFiller) skipFiller->RefreshOffset();
    Tell(*this, &IDialogueContainer::OnSystemEvent, id);
}

void UIStory::OnClickedOnBack() {
    if (IsDragging || !IsSpeakingSomething()) return;
    auto line = logic->lastDialogue;
    // On such a line the tap doesn't go on by itself; it selects the first item instead.
    if (line->HasAnyClickAction && line->TargetAction == "PREP_ACTIVATE_ABILITY")
        return CombatInventory::Current()->OnSelectItem(CombatInventory::Current()->Items[0]);
    OnContinueDialogue(true);
}
void UIStory::OnContinueDialogue(bool fromUiClick) {
    // A tap during a slide is used up here, and the line stays.
    if (_isTransitioning) {
        _abortWriting = true;
        return;
    }
    Shared<IDialogueContainer> running = logic;
    running->TryChangeDialogue();
}

// ---- The box -------------------------------------------------------------------------------------------------------

// On an upright screen the box always lies below, above the buttons and cards that have no room beside it: there a
// battle's middle and the base behind it stay in sight.
void UIStory::PlaceBox() {
    if (!logic->lastDialogue) return;
    // The same point serves as pivot and as both anchors. On a 1080 by 1920 screen a placement of
    // (1, 0.5) becomes (1, 0), raised by 200; a square screen keeps its placement.
    Vector2 corner = logic->lastDialogue->placement;
    const Vector2 screen = engine::Graphics::Size();
    const bool upright = screen.y > screen.x;
    if (upright) corner.y = 0;
    pivot->SetPivot(corner);
    pivot->SetAnchors(corner, corner);
    pivot->SetAnchoredPosition({0, upright ? 200.f : 0.f});
}
void UIStory::SetData(const Shared<ConversationDialogue>& dialogue) {
    _abortWriting = false;
    _isTransitioning = true;
    Container->Object()->SetActive(dialogue->HasVisuals());
    DialogueText->SetText("");
    if (skipFiller) skipFiller->RefreshOffset();
    PlaceBox();
    // A line that waits for an action turns the blocker's touches off, so that the player can
    // reach the awaited control.
    bool goesOnWithATap = !logic->HasActionToContinue || dialogue->HasAnyClickAction;
    ClickBlocker->SetTouchTarget(goesOnWithATap);
    // Who taps the words during a battle doesn't mean the field below them.
    Container->SetCatchesTouches(!goesOnWithATap && !Velmo::Game::Instance->isHomeWorld);
    if (dialogue->HasVisuals()) {
        PaintSpeaker(*dialogue);
        TypeText();
    }
}

void UIStory::PaintSpeaker(const ConversationDialogue& dialogue) {
    character->SetSprite(dialogue.characterImage);
    speakerName->SetText(dialogue.GetSpeakerName());
    if (auto speaker = Tutorial::Instance()->GetSpeaker(dialogue.Speaker))
        for (auto& part : frame) part->SetColor(speaker->color);
    if (!characterBackground) return;
    Tweens::Cancel(characterBackground);
    // Keeping the current alpha lets the fade start from where the last one was cancelled.
    characterBackground->SetColor(dialogue.backgroundColor.WithAlpha(characterBackground->Alpha()));
    for (auto& accent : characterBackgroundAccents) accent->SetColor(dialogue.backgroundAccentColor);
    // Has to be active before it fades in, and is switched off only when a fade-out has reached
    // zero.
    if (dialogue.hasSpecialBackground) characterBackground->Object()->SetActive(true);
    Tweens::Alpha(characterBackground, dialogue.hasSpecialBackground ? 1 : 0, SlideTime).OnComplete([this] {
        characterBackground->Object()->SetActive(characterBackground->Alpha() > 0);
    });
}

void UIStory::TypeText() {
    auto line = logic->lastDialogue;
    // Only this step's text is given the player's name.
    _mainText = logic->currentTutorial()->Id == "change_username" ? Words(line->TextKey, Player::Current()->name)
                                                                  : Words(line->TextKey);
    if (line->VoiceOver) {
        // The earlier voice is stopped here only if the new line brings its own.
        StopLastSoundDialogue();
        _lastAudioEvent = line->VoiceOver->Play(0);
    }
    DialogueText->SetText(_mainText);
    _isTransitioning = false;
}

void UIStory::ShowGirl(bool fromRightSide, bool instant) {
    Tweens::Cancel(Container->Object());
    // Active for silent lines too, so that those without an action can still be tapped on.
    ClickBlocker->Object()->SetActive(true);
    Container->Object()->SetActive(logic->lastDialogue->HasVisuals());
    Ptr<UIRect> box = Container->Rect();
    // Replaces the value left by SetData: with a slide, the box counts as moving until the tween
    // ends.
    _isTransitioning = !instant && logic->lastDialogue->HasVisuals();
    if (!_isTransitioning) {
        box->SetAnchoredPosition({});
        return Container->SetAlpha(1);
    }
    box->SetAnchoredPosition({fromRightSide ? SlideDistance : -SlideDistance, 0});
    Container->SetAlpha(0);
    Tweens::Alpha(Container, 1, SlideTime).Unscaled();
    Tweens::MoveAnchored(box, {}, SlideTime).Easing(engine::Ease::SineInOut).Unscaled().OnComplete([this] {
        _isTransitioning = false;
    });
}

void UIStory::HideBox() {
    Tweens::Cancel(Container->Object());
    Container->Object()->SetActive(false);
    Container->SetAlpha(0);
    ClickBlocker->Object()->SetActive(false);
    ToggleSkipTutorial(false);
    if (VoduveRenderer::Instance) VoduveRenderer::Instance->StopVoduve();
}

void UIStory::HideGirl(bool fromRightSide, bool isAborted, bool fullCloseAndReset, bool isTutorialSkipped) {
    Shared<IDialogueContainer> running = logic;
    if (!running->IsHappening()) return;
    if (focusMask) focusMask->FadeOut();
    // The captured copy of running keeps this logic alive until the slide ends and makes it the
    // one that is stopped, even if the member has been replaced meanwhile.
    auto stop = [=, this] {
        HideBox();
        _isTransitioning = false;
        running->StopConversation(isAborted, fullCloseAndReset, isTutorialSkipped);
    };
    // On a skip, or with no box in sight, the conversation stops at once.
    if (isTutorialSkipped || !running->lastDialogue->HasVisuals()) return stop();
    _isTransitioning = true;
    Tweens::Cancel(Container->Object());
    ClickBlocker->Object()->SetActive(false);
    Tweens::Alpha(Container, 0, SlideTime).Unscaled();
    // The move takes 0.51 s and the fade 0.5 s, so the box is transparent before stop switches it
    // off.
    Tweens::MoveAnchored(Container->Rect(), {fromRightSide ? SlideDistance : -SlideDistance, 0}, SlideTime + 0.01f)
        .Easing(engine::Ease::SineInOut)
        .Unscaled()
        .OnComplete(stop);
}

void UIStory::ClearStateCompletely() {
    Tweens::Cancel(Object());
    Tweens::Cancel(Container->Object());
    Tweens::Cancel(DialogueText->Object());
    _mainText = "";
}

void UIStory::ToggleSkipTutorial(bool enabled) {
    if (!SkipFillerParent) return;
    SkipFillerParent->SetActive(enabled);
    if (enabled) skipFiller->RefreshOffset();
}

void UIStory::CustomAbort() {
    if (!IsSpeakingSomething()) return;
    // Counts as aborted with a full reset, so the line's finish event isn't run.
    HideGirl(logic->lastDialogue->AnchorToRightSide, true, true, false);
    Time::SetScale(1);
}
void UIStory::StopLastSoundDialogue() {
    if (_lastAudioEvent) _lastAudioEvent->Stop();
    _lastAudioEvent = nullptr;
}

bool UIStory::IsSpeakingSomething() const { return logic && logic->IsHappening(); }
bool UIStory::CanClickOnThisButton(const std::string& buttonId) const {
    static const Set<std::string> always{"Popup/InfoClose", "ConsoleParser", "AllowToPress", "Popup/Reconnect"};
    // Without a conversation everything may be pressed; the logic is asked only while a line is
    // current.
    return !IsSpeakingSomething() || always.Contains(buttonId) || logic->CanPressButton(buttonId);
}
bool UIStory::CanDoGameVoice() const {
    // Until the tutorial is done, there is no voice between conversations.
    return Tutorial::IsDone() || (IsSpeakingSomething() && !logic->lastDialogue->DisableDeploySounds);
}
