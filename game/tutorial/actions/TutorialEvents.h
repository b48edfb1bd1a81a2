/*
 * Declares the one asset whose methods serve as the tutorial's actions, together with the
 * positions, timings and object references they work with. A step names an action, and the action
 * acts on the shared container, the windows, the camera or the current battle. The bodies are
 * spread over several sources that follow the section headings below. State that outlasts a single
 * call sits in the fields, such as shouldBeSlowed for slow motion, or in statics that all
 * instances share.
 */
#pragma once
#include "game/Game.h"

class CombatInstance;
class TutorialContainer;
class WorldObject;
namespace Velmo {
class Building;
}
struct HandledNetworkResponse;

// One record for GetDestroyedBuildings, which takes a list of them and turns it into Json. The
// defaults, 0 and an empty name, apply to whatever the data leaves out.
struct TutorialEvents_testData {
    int id = 0;
    std::string destroyer;
};

// The actions that the tutorial's steps and lines call by name, with one constant at most. Delays and tweens follow the
// game's time.
class TutorialEvents : public DataAsset {
public:
    using testData = TutorialEvents_testData;
    // The three hero ids can be reassigned while the game runs, unlike the two constants below
    // them, which are fixed at compile time.
    static inline int tutorialHero1 = 8002;
    static inline int tutorialHero2 = 8000;
    static inline int tutorialHero3 = 8005;
    static constexpr int FAKE_COMBAT_UNIT_ID = 7007;
    static constexpr int FAKE_COMBAT_UNIT_AMOUNT = 4;
    static Session<bool> hasLentUnits;  // that only stand here; the server knows nothing of them
    static inline Lasting<int> KilledUnits = 0;
    // Positions here are on the ground, with y at 0. They are static and can be changed, so a
    // change reaches every instance.
    static inline Vector3 capoDeployPos{-6.7f, 0, -1.8f};
    // Start and end span a slanting line: x grows by 6.5, from -7.17 to -0.67, while z falls by
    // 2.63, from -3 to -5.63.
    static inline Vector3 followerDropStart{-7.17f, 0, -3};
    static inline Vector3 followerDropEnd{-0.67f, 0, -5.63f};
    // The third one runs straight along x: 4 units from -7 to -3, with z staying at 1.
    static inline Vector3 followerDropStartThird{-7, 0, 1};
    static inline Vector3 followerDropEndThird{-3, 0, 1};

    // Has to be set before a step is started or looked up, because nearly all actions that use it
    // go straight through it. RunJobUpgradeSpeedup is the one that tests it first.
    Ref<TutorialContainer> container;
    std::string successfullRequest;  // the whole body that `MarkMissionAsFinished` sends
    Vector3 FocusOnDailyDeliverySimplePos{26, 0, 0};
    // A time of day and not a speed: SetCycleFast hands it to SetDay as the value to jump to.
    float cycleFast = 1;
    // Zoom is declared first here, while TutorialFlight::Easing takes the position's easing first.
    // Mixing them up still compiles, as both have the same type.
    engine::Ease zoomTween{}, positionTween{};
    float animTime = 4;  // seconds
    Vector3 startingPos{0, 0, -10};
    Vector3 epicEndPos{-4, 0, 2};
    float eventDelay = 5;  // seconds
    // If taken as the distances that TutorialFlight uses for zoom, going from 14 to 12 brings the
    // camera nearer.
    float startingZoom = 14, finishZoom = 12;
    Ref<SceneObject> fakeCapo;
    // Set by SlowDown, cleared by UnPauseGame and read by DoSlowTime. It isn't in the FIELDS list,
    // and neither are GhostSoldierPub and tempWeaponId.
    bool shouldBeSlowed = false;
    Ref<SceneObject> GhostSoldierPub;
    std::string tutorialMap;  // a village
    std::string tempWeaponId;

    // ---- Steps
    void TryRunNextTutorial();
    void TryRunNextTutorialById(const std::string& id);
    void StartUnderAttackComics();
    // Just leaves the name in the container. InstantRunTutorial does the same and also raises an
    // event for it.
    void ForceRunNextTutorial(const std::string& tutorialName);
    void InstantRunTutorial(const std::string& tutorialName);
    void AttackTutorialCrooksFirstMission();
    void SetToShowSecondCinematics();
    void ShouldStartCollectJobReward();
    void RaiseSimpleEvent(const std::string& parameter);
    void StartTutorialRecruitSoldiers();
    void TutorialNotSoPerfectPlace();
    void ContinueDialogue(float time);
    // Half a second of game time, so in slow motion it takes longer than that in real time.
    void ContinueDialogueFast() { ContinueDialogue(0.5f); }
    void CheckInstantTroops();
    void EnoughFollowersDeadAlready();
    void IsBuyResourcesWindowOpened();
    void CheckForSpecialChestAvailablility();
    void InstantActionCheckForBuildPopupOpen();
    void CheckUniversalJobConditionStep1();
    void CheckUniversalJobConditionStep2();
    void CheckForDelivery();
    void ChatIsGlobal();
    void ChatIsFamily();
    void CheckUpgradeRequirements();
    // Takes effect with the next DoSlowTime; a larger value means slower time.
    void IncreasePauseBy(float speed);
    void DoSlowTime();
    void PauseGame();
    void PauseGame2();
    void PauseGameIn(float time);
    // Brings the scale back to 1 and resets the divisor, whichever of the pausing actions came
    // before.
    void UnPauseGame();
    void LogTutorial(const std::string& stepId);
    void SetTutorialCompletelyDone();
    void InformServerAboutTutorialDone();
    void GetEverything();  // for developers
    static float calculateTimeFromDist(const Vector3& pos1, const Vector3& pos2, float speed) {
        return speed * 100 / Distance(pos1, pos2);
    }
    // This and the empty actions after it do nothing when called, but their names are in the
    // OPERATIONS list. Removing one means changing that list and any step that still names it.
    void HighlightJobsPanel() {}
    void InvokeSocialSync() {}
    void OpenLoginRewards() {}
    void CheckForCombatOverrides() {}
    void TutorialShowYear() {}
    void ShowSoldierBase() {}
    void DisableTutorialCamera() {}
    void IsFirstHeroAbilityAvailableInCombat() {}
    void CheckIfExtraButtonsVisible() {}
    void CheckIfExtraButtonsNotVisible() {}

    // ---- Screens, displays, lessons
    void OpenUsernameChange();
    void CloseAllWindows();
    // Closes the windows after half a second, as CloseAssignWindow does; CheckIt and CloseIt close
    // them at once.
    void CheckForJobs();
    void CheckIt() { CloseAllWindows(); }
    void CloseAssignWindow();
    void CloseIt() { CloseAllWindows(); }
    void OpenShopLegendaryDeal();
    void SelectShopLegendaryDeal();
    void SelectCorrectShopSection();
    void ScrollToDismantleButton();
    void FadeInGame();
    void FadeOutHome();
    void FadeInHome();
    void ApplyTemplate(const std::string& name);
    void ApplyFullTemplate();
    void OnLastLockedStepDone();
    void JobScrollReset();
    // Empty like the two after it, so calling them leaves the job list as it is. JobScrollReset is
    // the one that moves it.
    void CollectJobRewardIfHas() {}
    void JobScrollEnable() {}
    void JobScrollDisable() {}
    void OnShowTutorialProgress(int progress);
    void OnHideTutorialProgress();
    void ToggleTutorialSkip(bool state);
    void ShowRewards();
    void DisableLastDialogueSound();
    void HideDistrictLogo();
    void ShowDistrictsLogo();
    void CheckForPopupsToAppear();
    void RecheckPopups();
    void CheckSocialSync();
    void OnChatSwitched();
    void ResumeBackMusic();
    // Jumps to the value at once, whereas the fades below take their time.
    void SetDay(float value);
    void SetCycleFast();
    void SetDayFast();
    void SetDayFadeInSeconds(float seconds);
    void SetNightFadeInSeconds(float seconds);
    void SetTutorialNight2();
    void SetTutorialNight3();
    void RunAcademyIfHas(const std::string& id);
    void RunJobUpgradeBuilding(const std::string& id);
    void RunJobBuildBuilding(const std::string& id);
    void RunJobUpgradeSpeedup(const std::string& id);

    // ---- Camera, pointers, selection
    void TutorialStartStepOne();
    void FocusCameraCenterMaxZoomHome();
    void FocusCameraCenterMediumZoomHome();
    void FocusOnCenter();
    void FocusCameraOnCenter();
    void FollowCapoAndKeepIt();
    void FocusOnCapoBase();
    void FocusOnSpecialEventSpot();
    void FocusOnTVScreen();
    void FocusOnDailyDelivery();
    void FocusOnCommandCenter();
    void FocusOnDock_NoSelect();
    void FocusOnDock();
    void FocusOnDynamicBuilding();
    void FocusOnDynamicBuildingOnly();
    void FocusOnObstacle();
    void AfterFirstDistrictCompleted();
    void FocusCameraOnEpicCapoDeploy();
    void FocusCameraOnEpicCenter();
    void FocusCameraOnEpicCenterSlow();
    void FocusCameraToDestroyCore();
    void SetupCameraForCombat();
    void SetupCameraForCoolAnimations();
    void CancelCameraEffects();
    void AddArrowToCore();
    void SelectDynamicBuilding();
    void SetDynamicIdTo5500();
    void FocusOnDynamicResearchUnit();
    void DeselectEnvironment();
    void DeselectBuildingsIfTutorial();
    void ShowRecruitPointerArrow();
    void ShowHqPointerArrow();
    void ShowDeployPointerArrow();
    void TargetFingerToRecruitButtonShow();
    void HidePointerArrow();
    void TargetFingerToRecruitButtonHide();

    // ---- The home base, the army, the first hero
    void BuildBuilding(int id);
    void ForceSpawnBuilder();
    void GunnerRendererSetActive(int state);
    // Takes two values, one more than a step can pass, so it is for calls from code and is missing
    // from OPERATIONS.
    void GetUnits(int id, int amount);
    void RemoveAllCampUnits();
    void KillSomeUnitsOnPurpose();
    void MakeBoxersRunHomeBase();
    void FocusOnTurret();
    void AttackTurret();
    void WalkCapoToCapoBase();
    // Receives the world object as its argument, which a step can't supply as a constant.
    void OnWalkFinished(Ptr<WorldObject> ob);
    void ResetBjronMat();
    void ShowFakeGunAndSoldiers();
    void AssignWeaponHack();
    void OnResponse(const HandledNetworkResponse& response);
    void RequestFreePremium();
    // Accepts the response and ignores it, so nothing in this class changes when it arrives.
    void OnReceivedFreePoints(const HandledNetworkResponse& response) {}

    // ---- Battles
    Ptr<CombatInstance> CurrentCombat() const;
    void StartCombat();
    void MarkMissionAsFinished();
    void MarkFirstDistrictMissionAsFinished(int missionId);
    void OnFirstCombatEnd();
    void CompleteDumboEarly();
    void LeaveCombatInstant();
    void ReceiveItemsManually();
    void ReactivateCombatFinish();
    void ContinueWithRewards();
    void OnReturnHomeFromCombat();
    void SpecialDistrictInit();
    void SetForcedActiveNode();
    // Leaves the asset unchanged: the result is built for the caller and returned.
    Json GetDestroyedBuildings(const List<TutorialEvents_testData>& data) const;
    void ToggleEpicHacksEnable();
    void ToggleEpicHacksDisable();
    void EpicCombatDamageDisable();
    void EpicCombatDamageEnable();
    // Takes the state as an int, as GunnerRendererSetActive does, while ToggleTutorialSkip takes a
    // bool. The argument in a step's data has to suit the type.
    void ToggleAllowDeploy(int state);
    void OnEpicCombatDone();
    void EpicCombatSelectNoneTroop();
    void PreselectFollowersInCombat();
    void EpicCombatSelectOtherTroop();
    void SelectSecondInventoryItem();
    void EpicCombatPrepareToUseAbility();
    void DeployFakeCapo();
    void LaunchCapoAbility();
    void DeployBunchOfTroops();
    void LaunchAbility();
    void EnableAbilityPoints();
    void EnableCombatRating();
    void EnableInventory();
    void DisableInventory();
    void TutorialCombatTextShow();
    void TutorialCombatTextHide();
    void FadeInCombat();
    void StartSpawnGhostsTutorial1();
    void StartSpawnGhostsTutorial2();
    void StartSpawnSecondCombatFollowers();
    void StartSpawnThirdCombatFollowers();
    void StopSpawnGhosts();
    // The two spawn positions are helpers for code: they return a value, and steps don't find them
    // in OPERATIONS.
    Vector3 GetSecondMissionSpawnPosition() const;
    Vector3 GetThirdMissionSpawnPosition() const;
    void CreateCombatGhostSoldier(int spawnFollower);
    // The counterpart of CreateCombatGhostSoldier. It needs the object itself, so unlike that one
    // it can't be called from a step.
    void RemoveCombatGhostSoldier(Ptr<SceneObject> ob);

private:
    // The shared path of PauseGame and PauseGame2, which differ in the divisor alone.
    void SlowDown(float divisor);
    // Can be null, so test the result before use, as CheckUpgradeRequirements does.
    Ptr<Velmo::Building> DynamicBuilding() const;
};
