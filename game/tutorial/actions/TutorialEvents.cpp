/*
 * Moves the tutorial along: it starts steps or notes them for later, raises the events that
 * dialogue lines wait for, slows the game down and closes the tutorial off. Steps go through the
 * shared TutorialContainer, which either runs them at once or holds a name in shouldStartTutorial.
 * The checks look at windows, jobs, chat or deliveries and raise the awaited event themselves when
 * its condition is already met. Slow motion keeps its state in shouldBeSlowed and the global
 * GameUtility::deltaCustomK, which DoSlowTime turns into the time scale. At the end the container
 * is marked done before badges, server and resources are brought up to date.
 */
#include "game/tutorial/actions/TutorialEvents.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/jobs/JobManager.h"
#include "game/gear/ui/UIWindowUseResourcePack.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/UIWindowArmory.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/districts/DeliveryArea.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

// These lists give the fields and actions by name, so a new action needs its entry in OPERATIONS
// as well as its declaration. Helpers that take two values or an object, such as GetUnits and
// OnWalkFinished, are not in it.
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
           MakeBoxersRunHomeBase, FocusOnTurret, AttackTurret, WalkCapoToCapoBase, ResetBjronMat,
           ShowFakeGunAndSoldiers, AssignWeaponHack, RequestFreePremium, StartCombat, MarkMissionAsFinished,
           MarkFirstDistrictMissionAsFinished, OnFirstCombatEnd, CompleteDumboEarly, LeaveCombatInstant,
           ReceiveItemsManually, ReactivateCombatFinish, ContinueWithRewards, OnReturnHomeFromCombat,
           SpecialDistrictInit, SetForcedActiveNode, ToggleEpicHacksEnable, ToggleEpicHacksDisable,
           EpicCombatDamageDisable, EpicCombatDamageEnable, ToggleAllowDeploy, OnEpicCombatDone,
           EpicCombatSelectNoneTroop, PreselectFollowersInCombat, EpicCombatSelectOtherTroop, SelectSecondInventoryItem,
           EpicCombatPrepareToUseAbility, DeployFakeCapo, LaunchCapoAbility, DeployBunchOfTroops, LaunchAbility,
           EnableAbilityPoints, EnableCombatRating, EnableInventory, DisableInventory, TutorialCombatTextShow,
           TutorialCombatTextHide, FadeInCombat, StartSpawnGhostsTutorial1, StartSpawnGhostsTutorial2,
           StartSpawnSecondCombatFollowers, StartSpawnThirdCombatFollowers, StopSpawnGhosts, CreateCombatGhostSoldier)

// ---- Steps ---------------------------------------------------------------------------------------------------------

void TutorialEvents::TryRunNextTutorial() { container->RunTutorial(container->CheckConditionsToRunTutorial()); }
// Goes straight to the given step, without the CheckConditionsToRunTutorial call that picks one in
// TryRunNextTutorial.
void TutorialEvents::TryRunNextTutorialById(const std::string& id) { container->RunTutorial(id); }
// The default canvas is switched off before the step starts, and this method does not switch it on
// again.
void TutorialEvents::StartUnderAttackComics() {
    Velmo::Game::Instance->UISingleton->SetDefaultCanvas(false);
    TryRunNextTutorial();
}
// Starts nothing by itself: the name waits in the container until it is read there. A second call
// before that replaces the first name.
void TutorialEvents::ForceRunNextTutorial(const std::string& tutorialName) {
    container->shouldStartTutorial = tutorialName;
}
// The name has to be stored before the event goes out, or a listener that reacts at once would
// find the previous one.
void TutorialEvents::InstantRunTutorial(const std::string& tutorialName) {
    ForceRunNextTutorial(tutorialName);
    EventsManager::TellGame("InstantRunTutorial");
}
void TutorialEvents::AttackTutorialCrooksFirstMission() { ForceRunNextTutorial("LEARN_TO_ATTACK"); }
void TutorialEvents::SetToShowSecondCinematics() { ForceRunNextTutorial("UNDER_ATTACK_MOVIE"); }
void TutorialEvents::ShouldStartCollectJobReward() { ForceRunNextTutorial("COLLECT_JOB_REWARD"); }
// Lets a step raise a game event that has no action of its own; the text is passed on unchanged as
// the event's name.
void TutorialEvents::RaiseSimpleEvent(const std::string& parameter) { EventsManager::TellGame(parameter); }
void TutorialEvents::StartTutorialRecruitSoldiers() { EventsManager::TellGame("StartRecruitSoldiers"); }
void TutorialEvents::TutorialNotSoPerfectPlace() {
    MusicManager::PlayHomeMusic();
    EventsManager::TellGame("INTRO_ZOOMOUT_FINISHED");
}
// The event goes to TellSystem, not to TellGame, so listeners for game events are not the ones
// addressed. The delay stretches in slow motion: at a time scale of 0.25, a time of 2 lasts 8 real
// seconds.
void TutorialEvents::ContinueDialogue(float time) {
    Tweens::After(time, this, [] { EventsManager::TellSystem("ContinueDialogue"); });
}

// ---- Whether what a line waits for is there already ----------------------------------------------------------------

static void TellGameIf(bool isThere, const char* awaited) {
    // A line that waits for something which has already happened would wait on. Raising the event
    // here lets it continue; if the condition is false, nothing is sent and the line waits for the
    // real event.
    if (isThere) EventsManager::TellGame(awaited);
}
// The same for events on the system channel. Choose the helper by the channel on which the line
// listens, since the two are sent separately.
static void TellSystemIf(bool isThere, const char* awaited) {
    if (isThere) EventsManager::TellSystem(awaited);
}
template <class Window>
static bool IsOpen() {
    // A window that can't be found counts as closed, so callers need no null check of their own.
    auto window = GameUI::GetWindow<Window>();
    return window && window->isOpen();
}

void TutorialEvents::CheckInstantTroops() { TellGameIf(container->RecruitmentIsFull(), "AllTroopsReady"); }
// One dead follower is enough: a count of 1 raises the event, 0 leaves the line waiting.
void TutorialEvents::EnoughFollowersDeadAlready() {
    TellGameIf(TutorialRegistry::Instance->DeadFollowers() > 0, "EnoughFollowersDead");
}
// Note the negation: the event is raised when the window is not open, because then nobody can
// press accept in it. While it is open, the line waits for the player.
void TutorialEvents::IsBuyResourcesWindowOpened() {
    TellGameIf(!IsOpen<UIWindowUseResourcePack>(), "Popup/UseResourcePack/Accept");
}
void TutorialEvents::CheckForSpecialChestAvailablility() { EventsManager::TellGame("SpecialChestNotAvailable"); }
// The build window that is meant here is UIWindowArmory, the same one that
// SelectCorrectShopSection opens.
void TutorialEvents::InstantActionCheckForBuildPopupOpen() {
    TellGameIf(IsOpen<UIWindowArmory>(), "BuildWindowOpened");
}
// Compares the job with the parameter of the line spoken last, so a last dialogue must exist when
// this is called. Both checks below test the job for null first.
static bool IsAbout(const JobProgress& job) { return job.id == Tutorial::Dialogue()->lastDialogue->MainParameter; }
// The line can go on if its job is completed or if another job has become the main one. If the
// line names job A, the event comes when A is completed or when B is the main job, but not while A
// is still running. Without a main job nothing is sent.
void TutorialEvents::CheckUniversalJobConditionStep1() {
    auto job = Managers::Jobs()->GetJobForMain();
    TellGameIf(job && (!IsAbout(*job) || job->IsCompleted()), "JobUpdated");
}
// Narrower than step 1: a completed job that is still the main one sends nothing, so the line
// keeps waiting for its reward to be collected. The event comes once a different job has taken its
// place.
void TutorialEvents::CheckUniversalJobConditionStep2() {
    auto job = Managers::Jobs()->GetJobForMain();
    TellGameIf(job && !IsAbout(*job), "Button/CollectMainJob");
}
// No home world, no dock and no gift at the dock are treated alike: there is nothing to claim, so
// the line is let go. The order of the tests keeps a missing world or dock from being
// dereferenced.
void TutorialEvents::CheckForDelivery() {
    auto world = WorldManager::PrimaryWorld();
    TellSystemIf(!world || !world->TheDock() || !world->TheDock()->GiftAviable(), "ClaimDailyDeliveryReward");
}
// This and ChatIsFamily are opposites: for a given player one of them raises its event and the
// other stays silent.
void TutorialEvents::ChatIsGlobal() { TellSystemIf(!Player::hasFamily(), "Chat/Global"); }
void TutorialEvents::ChatIsFamily() { TellSystemIf(Player::hasFamily(), "Chat/Family"); }
// Has three outcomes. Before the tutorial is done, or without a dynamic building, nothing happens.
// If the requirements are met, the upgrade event is raised as though the player had gone ahead.
// Otherwise the conversation is stopped, since the upgrade it leads to can't be started yet.
void TutorialEvents::CheckUpgradeRequirements() {
    auto building = Tutorial::IsDone() ? DynamicBuilding() : nullptr;
    if (!building) return;
    if (!UIBuildingRequirements::HasRequirementsNotMet(building))
        return EventsManager::TellGame("UIWindowUpgrade/Upgrade");
    Log::Debug("Upgarde requirements not met for " + building->buildingData->Name());
    Tutorial::Dialogue()->StopConversation(false, false, false);
}

// ---- Slow motion ---------------------------------------------------------------------------------------------------

void TutorialEvents::IncreasePauseBy(float speed) { GameUtility::deltaCustomK = speed; }
// Works out the scale afresh from the flag and the divisor, so calling it twice doesn't slow the
// game twice. If slowmoSpeed were 0.5, a divisor of 1 would give 0.5 and a divisor of 50 would
// give 0.01. When not slowed, the scale is 1 whatever the divisor.
void TutorialEvents::DoSlowTime() {
    Time::SetScale(shouldBeSlowed ? GameUtility::slowmoSpeed / GameUtility::deltaCustomK : 1);
}
// The flag and the divisor have to be set before DoSlowTime, which reads both.
void TutorialEvents::SlowDown(float divisor) {
    shouldBeSlowed = true;
    IncreasePauseBy(divisor);
    DoSlowTime();
}
// Despite the name, time keeps running at slowmoSpeed. Delays and tweens therefore still finish,
// only later.
void TutorialEvents::PauseGame() { SlowDown(1); }
// Fifty times slower than PauseGame, which comes close to a standstill without reaching a scale of
// 0.
void TutorialEvents::PauseGame2() { SlowDown(50); }
// The wait itself runs on game time, so it takes longer if the game is already slowed when this is
// called.
void TutorialEvents::PauseGameIn(float time) {
    Tweens::After(time, this, [this] { PauseGame(); });
}
// Clears the divisor along with the flag, so that a 50 left by PauseGame2 doesn't carry over into
// a later slowdown.
void TutorialEvents::UnPauseGame() {
    shouldBeSlowed = false;
    IncreasePauseBy(1);
    DoSlowTime();
}

// ---- The end -------------------------------------------------------------------------------------------------------

void TutorialEvents::LogTutorial(const std::string& stepId) {
    // Without an analytics instance the step is dropped silently; it isn't kept for later.
    if (GameplayAnalytics::Instance) GameplayAnalytics::Instance->LogTutorialStep(stepId);
}
// The order counts: the container is marked done first, so that what follows already sees a
// finished tutorial. Resources come last because their limits depend on that mark.
void TutorialEvents::SetTutorialCompletelyDone() {
    // Sent from production builds alone, whereas TrackTutorialFinished, reached through
    // InformServerAboutTutorialDone, runs in every build.
    if (LIB::IsProductionBuild()) AnalyticsManager::Instance()->LogEvent("tutorial_completed");
    container->SetTutorialIsDone(true);
    if (auto badges = NotificationRegistry::Instance) badges->RefreshAll();
    InformServerAboutTutorialDone();
    CashManager::UpdateResources();  // the storages have their own limits again
}
// Can also be called by a step on its own; it then tells the server and restores the home without
// marking the container as done.
void TutorialEvents::InformServerAboutTutorialDone() {
    Network::UnhandledRequest()->InformServerAboutFinishTutorial();
    TriggerManager::OnRegisterSession();
    AnalyticsTracking::TrackTutorialFinished();
    // Sounds are stopped before the home music starts, as the other way round would cut off the
    // music too.
    if (auto sounds = MiddlewareAudio::Instance) sounds->StopAllSound();
    MusicManager::PlayHomeMusic();
    // The world manager and the home world are checked separately, so the server is still informed
    // when neither is there.
    if (WorldManager::Instance) WorldManager::Instance->UpdateDragLimit();
    if (auto home = WorldManager::PrimaryWorld()) home->OnWorldChanged(WorldSettingsData::Current());
}
void TutorialEvents::GetEverything() {
    // Each command goes out as a message of its own, without waiting for an answer to the one
    // before.
    for (const char* command : {"add_money", "add_energy"})
        Network::Connector()->Send("DevCommands", std::string(command));
}
