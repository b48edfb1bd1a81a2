/*
 * Describes one step of the tutorial or one lesson as data: its conversation, the events at its
 * start, finish and skip, and the rules for an abort. The Has flags decide whether the matching
 * event list is run, so a filled list alone has no effect. The validator below keeps expected and
 * reported steps side by side for comparison.
 */
#pragma once
#include "game/Game.h"

struct DialogueContainer;

enum class ConversationType { Tutorial = 0, Academy = 1 };

// One unit of the tutorial, a lesson, or a story around a mission. Its conversation leads through it.
class TuturialStepContainer : public DataAsset {
public:
    std::string Id;  // of a story: district, missions joined by "/", and "before_combat" or "after_combat", with ","
    Shared<DialogueContainer> dialogueContainer;
    List<std::string> availableHomeButtons{"Home/Player", "Home/Attack",     "Home/Shop",       "Home/Resources",
                                           "Home/Rubies", "Home/BattlePass", "Home/Leaderboard"};
    ConversationType conversationType = ConversationType::Tutorial;
    bool isOptional = true;
    // Makes CouldRunAcademy refuse a lesson once the player's variable named after its Id is
    // "true".
    bool ShowOnce = false;
    bool CloseAllBeforeStart = false;
    bool IgnoreHoveringPopupClose = false;
    int initTutorialStep = -1;
    bool HasStartEvent = false;
    EventList OnStart;
    bool HasFinishEvent = false;
    EventList OnFinish;
    bool HasSkipEvent = false;
    EventList OnSkip;
    // An abort that isn't a skip then neither runs OnFinish nor stores the step.
    bool IgnoreFinishEventIfAborted = false;
    // The events still run after an abort, but the step isn't stored as completed.
    bool IgnoreSetDynamicVariableValueIfAborted = false;
    bool HasActionToAbort = false;
    std::string AbortAction;
    // Set by who starts a lesson, and never cleared.
    std::string _dynamicBuildingId, _dynamicBuildingHashId, _dynamicUnitId;

    void TriggerOnStartEvent();
    void TriggerOnFinishEvent(bool isAborted, bool fullCloseAndReset, bool isTutorialSkip);
    bool CouldRunAcademy() const;
    // Passes on the result of RunAcademyUnsafe, which is false and leaves a message for the
    // player.
    bool RunAcademy() { return RunAcademyUnsafe(); }
    bool RunAcademyUnsafe();
    bool IsCorrectDistrictDialogue(const std::string& districtId, const std::string& missionId,
                                   const std::string& tag) const;
    void RegisterBuildingParameter(const std::string& value) { _dynamicBuildingId = value; }
    void RegisterBuildingHashParameter(const std::string& value) { _dynamicBuildingHashId = value; }
    void RegisterUnitParameter(const std::string& value) { _dynamicUnitId = value; }
    bool IsAcademyItem() const { return conversationType == ConversationType::Academy; }
    bool IsTutorialItem() const { return conversationType == ConversationType::Tutorial; }
    void RunThis();
};

// ---- Compares the reported steps with an expected list

struct FunelStepValidator {
    std::string expectation;
    std::string result;

    Color GetColor() const;
};
class TutorialValidator : public DataAsset {
public:
    // While this is off, received steps and Reset change nothing; Export works regardless.
    bool Enabled = false;
    List<FunelStepValidator> Validations;
    std::string exported;
    // The entry that the next reported step goes into; it moves on whether or not the step
    // matched.
    int currentIndex = 0;
    int currentCombatIndex = 0;

    void OnReceiveEvent(const std::string& step);
    void Reset();
    void Export();
};
