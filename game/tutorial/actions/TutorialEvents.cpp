#include "game/tutorial/actions/TutorialEvents.h"

#include "game/tutorial/TutorialContainer.h"

FIELDS(TutorialEvents_testData, id, destroyer)
FIELDS(TutorialEvents, BASE(DataAsset), container, successfullRequest, FocusOnDailyDeliverySimplePos, cycleFast,
       zoomTween, positionTween, animTime, startingPos, epicEndPos, eventDelay, startingZoom, finishZoom, fakeCapo,
       tutorialMap)
OPERATIONS(TutorialEvents, TryRunNextTutorial, TryRunNextTutorialById, StartUnderAttackComics, ForceRunNextTutorial,
           InstantRunTutorial, AttackTutorialCrooksFirstMission, SetToShowSecondCinematics, ShouldStartCollectJobReward,
           RaiseSimpleEvent, StartTutorialRecruitSoldiers, TutorialNotSoPerfectPlace, ContinueDialogue,
           ContinueDialogueFast, CheckInstantTroops, EnoughFollowersDeadAlready, IsBuyResourcesWindowOpened,
           CheckForSpecialChestAvailablility, InstantActionCheckForBuildPopupOpen, CheckUniversalJobConditionStep1,
           CheckUniversalJobConditionStep2, CheckForDelivery, ChatIsGlobal, ChatIsFamily, CheckUpgradeRequirements,
           IncreasePauseBy, DoSlowTime, PauseGame, PauseGame2, PauseGameIn, UnPauseGame, LogTutorial,
           SetTutorialCompletelyDone, InformServerAboutTutorialDone, GetEverything, HighlightJobsPanel,
           InvokeSocialSync, OpenLoginRewards, CheckForCombatOverrides, TutorialShowYear, ShowSoldierBase,
           DisableTutorialCamera, IsFirstHeroAbilityAvailableInCombat, CheckIfExtraButtonsVisible,
           CheckIfExtraButtonsNotVisible, OpenUsernameChange, CloseAllWindows, CheckForJobs, CheckIt, CloseAssignWindow,
           CloseIt, OpenShopLegendaryDeal, SelectShopLegendaryDeal, SelectCorrectShopSection, ScrollToDismantleButton,
           FadeInGame, FadeOutHome, FadeInHome, ApplyTemplate, ApplyFullTemplate, OnLastLockedStepDone, JobScrollReset,
           CollectJobRewardIfHas, JobScrollEnable, JobScrollDisable, OnShowTutorialProgress, OnHideTutorialProgress,
           ToggleTutorialSkip, ShowRewards, DisableLastDialogueSound, HideDistrictLogo, ShowDistrictsLogo,
           CheckForPopupsToAppear, RecheckPopups, CheckSocialSync, OnChatSwitched, ResumeBackMusic, SetDay,
           SetCycleFast, SetDayFast, SetDayFadeInSeconds, SetNightFadeInSeconds, SetTutorialNight2, SetTutorialNight3,
           RunAcademyIfHas, RunJobUpgradeBuilding, RunJobBuildBuilding, RunJobUpgradeSpeedup, TutorialStartStepOne,
           FocusCameraCenterMaxZoomHome, FocusCameraCenterMediumZoomHome, FocusOnCenter, FocusCameraOnCenter,
           FollowCapoAndKeepIt, FocusOnCapoBase, FocusOnSpecialEventSpot, FocusOnTVScreen, FocusOnDailyDelivery,
           FocusOnCommandCenter, FocusOnDock_NoSelect, FocusOnDock, FocusOnDynamicBuilding, FocusOnDynamicBuildingOnly,
           FocusOnObstacle, AfterFirstDistrictCompleted, FocusCameraOnEpicCapoDeploy, FocusCameraOnEpicCenter,
           FocusCameraOnEpicCenterSlow, FocusCameraToDestroyCore, SetupCameraForCombat, SetupCameraForCoolAnimations,
           CancelCameraEffects, AddArrowToCore, SelectDynamicBuilding, SetDynamicIdTo5500, FocusOnDynamicResearchUnit,
           DeselectEnvironment, DeselectBuildingsIfTutorial, ShowRecruitPointerArrow, ShowHqPointerArrow,
           ShowDeployPointerArrow, TargetFingerToRecruitButtonShow, HidePointerArrow, TargetFingerToRecruitButtonHide,
           BuildBuilding, ForceSpawnBuilder, GunnerRendererSetActive, RemoveAllCampUnits, KillSomeUnitsOnPurpose,
           MakeBoxersRunHomeBase, AttackTurret, WalkCapoToCapoBase, ResetBjronMat, ShowFakeGunAndSoldiers,
           AssignWeaponHack, RequestFreePremium, StartCombat, MarkMissionAsFinished, MarkFirstDistrictMissionAsFinished,
           OnFirstCombatEnd, CompleteDumboEarly, LeaveCombatInstant, ReceiveItemsManually, ReactivateCombatFinish,
           ContinueWithRewards, OnReturnHomeFromCombat, SpecialDistrictInit, SetForcedActiveNode, ToggleEpicHacksEnable,
           ToggleEpicHacksDisable, EpicCombatDamageDisable, EpicCombatDamageEnable, ToggleAllowDeploy, OnEpicCombatDone,
           EpicCombatSelectNoneTroop, PreselectFollowersInCombat, EpicCombatSelectOtherTroop, SelectSecondInventoryItem,
           EpicCombatPrepareToUseAbility, DeployFakeCapo, LaunchCapoAbility, DeployBunchOfTroops, LaunchAbility,
           EnableAbilityPoints, EnableCombatRating, EnableInventory, DisableInventory, TutorialCombatTextShow,
           TutorialCombatTextHide, FadeInCombat, StartSpawnGhostsTutorial1, StartSpawnGhostsTutorial2,
           StartSpawnSecondCombatFollowers, StartSpawnThirdCombatFollowers, StopSpawnGhosts, CreateCombatGhostSoldier)

void TutorialEvents::TryRunNextTutorial() { UNBUILT; }
void TutorialEvents::TryRunNextTutorialById(const std::string& id) { UNBUILT; }
void TutorialEvents::StartUnderAttackComics() { UNBUILT; }
void TutorialEvents::ForceRunNextTutorial(const std::string& tutorialName) { UNBUILT; }
void TutorialEvents::InstantRunTutorial(const std::string& tutorialName) { UNBUILT; }
void TutorialEvents::AttackTutorialCrooksFirstMission() { UNBUILT; }
void TutorialEvents::SetToShowSecondCinematics() { UNBUILT; }
void TutorialEvents::ShouldStartCollectJobReward() { UNBUILT; }
void TutorialEvents::RaiseSimpleEvent(const std::string& parameter) { UNBUILT; }
void TutorialEvents::StartTutorialRecruitSoldiers() { UNBUILT; }
void TutorialEvents::TutorialNotSoPerfectPlace() { UNBUILT; }
void TutorialEvents::ContinueDialogue(float time) { UNBUILT; }
void TutorialEvents::CheckInstantTroops() { UNBUILT; }
void TutorialEvents::EnoughFollowersDeadAlready() { UNBUILT; }
void TutorialEvents::IsBuyResourcesWindowOpened() { UNBUILT; }
void TutorialEvents::CheckForSpecialChestAvailablility() { UNBUILT; }
void TutorialEvents::InstantActionCheckForBuildPopupOpen() { UNBUILT; }
void TutorialEvents::CheckUniversalJobConditionStep1() { UNBUILT; }
void TutorialEvents::CheckUniversalJobConditionStep2() { UNBUILT; }
void TutorialEvents::CheckForDelivery() { UNBUILT; }
void TutorialEvents::ChatIsGlobal() { UNBUILT; }
void TutorialEvents::ChatIsFamily() { UNBUILT; }
void TutorialEvents::CheckUpgradeRequirements() { UNBUILT; }
void TutorialEvents::IncreasePauseBy(float speed) { UNBUILT; }
void TutorialEvents::DoSlowTime() { UNBUILT; }
void TutorialEvents::PauseGame() { UNBUILT; }
void TutorialEvents::PauseGame2() { UNBUILT; }
void TutorialEvents::PauseGameIn(float time) { UNBUILT; }
void TutorialEvents::UnPauseGame() { UNBUILT; }
void TutorialEvents::LogTutorial(const std::string& stepId) { UNBUILT; }
void TutorialEvents::SetTutorialCompletelyDone() { UNBUILT; }
void TutorialEvents::InformServerAboutTutorialDone() { UNBUILT; }
void TutorialEvents::GetEverything() { UNBUILT; }
