/*
 * Declares the dialogue box as one component: the widgets for a speaker's picture, name, colours
 * and text, the conversation behind them, and the handlers that feed it. Tutorial steps, button
 * ids and system messages come in through the `On…` methods, while `SetData` takes the dialogue to
 * present. The private helpers deal with the box itself and its colours.
 */
#pragma once
#include "game/Game.h"

// Forward declarations are enough, as the class holds or takes these types through `Ref`,
// `Shared`, `Ptr` or a reference. A source that uses their members needs the full headers.
class AudioEvent;
class GameEventInteger;
class IDialogueContainer;
class TutorialSkipFiller;
class TuturialStepContainer;
class UIFocusMask;
struct ConversationDialogue;

// The box in which somebody speaks to the player. `logic` runs the conversation; what happens in the game reaches it by
// the text channels.
class UIStory : public Component {
public:
    Ref<CanvasGroup> Container;
    Ref<UIRect> pivot;
    Ref<Image> character;
    List<Ref<Graphic>> frame;  // in the speaker's colour
    Ref<Image> characterBackground;
    List<Ref<Image>> characterBackgroundAccents;
    Ref<Label> DialogueText, speakerName;
    Ref<TouchPanel> ClickBlocker;
    Ref<UIFocusMask> focusMask;
    Ref<TutorialSkipFiller> skipFiller;
    Ref<SceneObject> SkipFillerParent;
    Ref<GameEventInteger> StepChangedEvent;
    Shared<IDialogueContainer> logic;
    bool _abortWriting = false;
    bool _isTransitioning = false;
    Ref<AudioEvent> _lastAudioEvent;
    std::string _mainText;
    bool IsDragging = false;

    void OnTutorialStepStarted(Ptr<TuturialStepContainer> tutorialStep);
    void OnUIUserButtonPress(const std::string& buttonId);
    void OnUIButtonPressed(const std::string& buttonId);
    void OnSystemMessageToTutorial(const std::string& id);
    bool CanClickOnThisButton(const std::string& buttonId) const;
    void OnClickedOnBack();
    void OnContinueDialogue(bool fromUiClick);
    void HideGirl(bool fromRightSide, bool isAborted, bool fullCloseAndReset, bool isTutorialSkipped);
    void ShowGirl(bool fromRightSide, bool instant);
    void SetData(const Shared<ConversationDialogue>& dialogue);
    void TypeText();
    void ClearStateCompletely();
    void ToggleSkipTutorial(bool enabled);
    void CustomAbort();
    bool IsSpeakingSomething() const;
    bool CanDoGameVoice() const;
    void StopLastSoundDialogue();

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void HideBox();
    void PlaceBox();
    // Takes a plain reference, so it has no share in the dialogue's ownership and, unlike
    // `SetData`, can't be given null.
    void PaintSpeaker(const ConversationDialogue& dialogue);
};
