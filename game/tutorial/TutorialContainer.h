#pragma once
#include "game/Game.h"

class NewTutorial;
class TutorialEvents;
class TutorialValidator;
class TuturialStepContainer;
struct DialogueSpeakerToPicture;
struct WorldSettingsData;
enum class BuildingType;
enum class DialogueSpeaker;

// The tutorial: its steps, how far the player is, and what may be pressed and spent meanwhile.
class TutorialContainer : public DataAsset {
public:
    static constexpr const char* tutorialDefenseKey = "tutorial_defense_state";
    static inline int tutorialVersion = 6;
    static inline Session<bool> _tutorialIsDone = true;  // until the player's progress is known
    static inline Session<bool> DesyncCombat = false;    // the battle isn't reported

    List<Ref<TuturialStepContainer>> TutorialSteps;      // in their order
    List<Ref<TuturialStepContainer>> SorvikAcademyList;  // lessons
    List<Ref<TuturialStepContainer>> DistrictStories;
    List<Shared<DialogueSpeakerToPicture>> SpeakersData;
    List<std::string> tutorialSkipNotifs;  // badges that stay quiet until the tutorial is done
    Ref<TutorialEvents> Events;
    Ref<TutorialValidator> Validator;
    Ref<::NewTutorial> NewTutorial;
    bool EpicCombatAllowDeploy = true;
    std::string shouldStartTutorial;
    std::string debugStartTutorial, debugBuildingId, debugBuildingHashId, debugTutorial;
    std::string CurrentTutorialId;

    // Without steps there is nothing to do.
    bool tutorialIsDone() const { return _tutorialIsDone || TutorialSteps.Empty(); }
    void SetTutorialIsDone(bool done) { _tutorialIsDone = done; }
    bool CombatPreventAllDamage() const;
    void SetCombatPreventAllDamage(bool prevent);

    void OnLoaded() override;

    // ---- Which step comes, and when
    void UniversalEvent(const std::string& name);
    void OnInitializeStartingDataWhenLoggedOn();
    std::string CheckConditionsToRunTutorial();  // empty: none; also decides whether the tutorial is done
    void CheckStateBetweenLoading(const WorldSettingsData& settings);
    bool CheckForTotalCompletion() const;
    void RunTutorial(const std::string& stepId);
    Ptr<TuturialStepContainer> GetTutorialStepById(const std::string& id) const;
    Ptr<TuturialStepContainer> GetAcademyItemById(const std::string& id) const;
    bool CheckStepConditions(Ptr<TuturialStepContainer> step);
    void OnTutorialPartFinished(Ptr<TuturialStepContainer> lastStep, bool isAborted, bool fullCloseAndReset,
                                bool isTutorialSkip);
    void SkipTutorial();
    bool CanSkip(Ptr<const TuturialStepContainer> step) const;
    void OutOfTutorial(const std::string& eventName);

    // ---- The buttons of the home screen
    void RemoveAllHomeButtons();
    void AddRequiredHomeButtons(Ptr<TuturialStepContainer> step);
    void AddButtonToHomeScreen(const std::string& ids);  // separated by ","
    void AddAllHomeButtons(bool ignoreThatAlreadyVisible);

    // ---- What is allowed
    bool CanPress(const std::string& elementId) const;
    bool CanSpendGold() const;

    void CheckForLegendaryDealTutorial(const std::string& packId);
    Ptr<TuturialStepContainer> CheckForCapoAssign();
    Shared<DialogueSpeakerToPicture> GetSpeaker(DialogueSpeaker speaker) const;
    void ToggleHeadquartersBroken(bool broken);
    void ToggleHeadquartersNoLight(bool isGlowing, bool withAnimation);
    void OnUsedDefended();
    bool IsHomeWorldTutorial() const;
    void Log(const std::string& text) {}

    // ---- The home base
    bool ArmyStepIsFinished() const { return DumboManagerIsBought(); }
    bool DumboManagerIsBought() const;
    bool SerumManagerIsBought() const;
    bool ArmyBaseIsBuilt() const;
    bool SoldierLabratoryIsBult() const;
    bool HeroLabratoryIsBult() const;
    bool RecruitmentIsFull() const;
    bool RecruitmentIsHalf() const;
    bool UserHasDefended() const;
    bool MainBaseIsUpgraded() const;
    bool GunnerHouseIsBuilt() const;
    int GetBuildingCount(BuildingType type) const;
    bool PlayerHasUsername() const;
    bool IsDumboCompleted() const;  // the first mission of the first district
    bool IsDumbo2Completed() const;
    bool IsDumbo3Completed() const;
    bool AllAcademyRepeatable() const;

    // ---- For developers
    void DEBUG_RUN_TUTORIAL();
    void DEBUG_RUN_ACADEMY();
    void DEBUG_RUN_JOB();
    void PickBuilding();
    void LogTweens();
    void LogActiveTweens();
};
