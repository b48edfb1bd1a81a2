/*
 * Holds the data of a scripted conversation and the logic that runs it. The base class keeps the
 * current step, index and line and moves through the step's lines, while two derived classes
 * answer clicks and events in their own way. A line's flags say what it waits for, what may be
 * pressed meanwhile and what ends it early. HasActionToContinue and TargetAction in the base class
 * are copies of the line's, set at each new step.
 */
#pragma once
#include "game/Game.h"

class AudioData;
class TuturialStepContainer;
class UIStory;

enum class DialogueSpeaker { None = 0, Worker = 1, Villain = 2, Warrior = 3, Mira = 4 };

struct DialogueSpeakerToPicture {
    DialogueSpeaker Speaker = DialogueSpeaker::None;
    std::string SpeakerName;
    Color color;
};

// One line. It waits for a tap, or for the player to do one thing.
struct ConversationDialogue {
    DialogueSpeaker Speaker = DialogueSpeaker::None;  // none: a silent line
    Ref<Sprite> characterImage;
    bool hasSpecialBackground = false;
    Color backgroundColor, backgroundAccentColor;
    std::string TextKey;
    Vector2 placement{0.5f, 0.5f};  // of the screen
    Ref<AudioData> VoiceOver;
    engine::SoundSwitch MiddlewareVoiceOver;
    bool AnchorToRightSide = false;
    // False lets a tap go on; true waits for TargetAction.
    bool HasActionToContinue = false;
    std::string TargetAction;  // the id of a control or an event
    bool AllActionsViable = false;
    bool HasInstantCheckToContinue = false;
    // Run after the line has been shown, if HasInstantCheckToContinue is set.
    EventList InstantActionCheck;
    std::string MainParameter;
    List<std::string> AvailableClickButtons;
    EventList OnStartEvent, OnFinishEvent;
    // With IsDynamicShopItem this is a format pattern that the building id is put into.
    std::string dynamicArrowId;
    bool hideDynamicArrowCircle = true;
    bool DisableDeploySounds = false;
    // These three flags work the step's building id into the awaited action; the first also makes
    // that id the arrow's target.
    bool IsDynamicBuildingSelect = false;
    bool IsDynamicBuildingRecruitProcessFinishCheck = false;
    bool IsDynamicShopItem = false;
    bool HasAnyClickAction = false;
    // Empty means that no id aborts this line.
    std::string totalAbortAction;
    // Lets a click on another control end the conversation, unless AvailableClickButtons lists
    // that control.
    bool CanCancelStep = false;
    bool HasGlowArea = false;
    std::string GlowAreaTargetId;

    bool HasVisuals() const { return Speaker != DialogueSpeaker::None; }
    bool HasDynamicArrow() const { return !dynamicArrowId.empty(); }
    std::string GetName() const;
    std::string GetSpeakerName() const;
};
struct DialogueContainer {
    List<Shared<ConversationDialogue>> Dialogs;
};

// Runs a conversation: what takes it on, what ends it, and which controls it allows.
class IDialogueContainer {
public:
    virtual ~IDialogueContainer() = default;

    Ref<TuturialStepContainer> _currentTutorial;
    int currentDialogue = 0;
    Shared<ConversationDialogue> lastDialogue;  // the one that is shown
    bool HasActionToContinue = false;
    std::string TargetAction;
    Ref<UIStory> _container;

    Ptr<TuturialStepContainer> currentTutorial() const { return _currentTutorial; }
    // Both are needed: a stopped conversation has no step, and a new one has no line until its
    // first step begins.
    bool IsHappening() const { return _currentTutorial && lastDialogue; }
    std::string ArrowId() const;
    std::string ActualTargetAction() const;
    std::string ExpectedEvent() const { return ActualTargetAction(); }

    virtual void RegisterContainer(Ptr<UIStory> story);
    virtual void StartNewConversation(Ptr<TuturialStepContainer> container);
    virtual void StartNewStep(const Shared<ConversationDialogue>& dialogue);
    virtual void StopConversation(bool isAborted, bool fullCloseAndReset, bool isTutorialSkip);
    virtual void TryChangeDialogue();
    // The defaults here ignore ids and allow every button, so DefaultDialogueLogic can serve while
    // nothing is said.
    virtual void OnEventUIClick(const std::string& id) {}
    virtual void OnGameEvent(const std::string& id) {}
    virtual bool CanPressButton(const std::string& buttonId) { return true; }
    virtual void OnSystemEvent(const std::string& id) {}
    void TriggerStartEvent();
    void TriggerFinishEvent();
    void MiddlewareTutorialSound(const Shared<ConversationDialogue>& dialogue);

protected:
    bool IsTarget(const std::string& id) const;
    bool IsAllowed(const std::string& id) const;
    bool IsCancellable(const std::string& id) const;
    bool AbortsStep(const std::string& id) const;
    bool AbortsLine(const std::string& id) const;
    void End(bool isAborted);

private:
    void HidePointers();
};
class DefaultDialogueLogic : public IDialogueContainer {};
class TutorialDialogueLogic : public IDialogueContainer {
public:
    void OnEventUIClick(const std::string& id) override;
    void OnGameEvent(const std::string& id) override;
    bool CanPressButton(const std::string& buttonId) override;
    void OnSystemEvent(const std::string& id) override;

private:
    void LeaveOutTheRestOfTheBattle();
};
class JobDialogueLogic : public IDialogueContainer {  // for hints after the tutorial
public:
    void OnEventUIClick(const std::string& id) override;
    void OnGameEvent(const std::string& id) override;
    bool CanPressButton(const std::string& buttonId) override;
    void OnSystemEvent(const std::string& id) override;
};
