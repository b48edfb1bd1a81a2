/*
 * Carries out the actions that change what is on the screen: windows, fades, progress, popups,
 * music, the time of day and lessons about a building. Most are thin calls to the object in
 * charge, fetched anew each time through GameUI, Managers or the Game instance, so that object has
 * to exist when the step runs. Where several calls follow each other, the first prepares what the
 * next relies on, as when a shop is opened before it is scrolled. Lessons are looked up in the
 * container, given their parameters and then run.
 */
#include "engine/platform/Analytics.h"
#include "game/account/Audio.h"
#include "game/account/UIWindowUserName.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/Fader.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/hud/HomeUI.h"
#include "game/hud/PendingPopups.h"
#include "game/hud/UIGameAchievements.h"
#include "game/render/ui/DayCycleManager.h"
#include "game/shop/UIWindowArmory.h"
#include "game/shop/UIWindowShop.h"
#include "game/social/ChatManager.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

// ---- Windows -------------------------------------------------------------------------------------------------------

void TutorialEvents::OpenUsernameChange() { GameUI::OpenWindow<UIWindowUserName>(); }
void TutorialEvents::CloseAllWindows() { GameUI::CloseAllWindows(); }
// Looks at no jobs: it closes the windows after half a second of game time. A window opened within
// that delay is closed along with the others.
void TutorialEvents::CheckForJobs() {
    Tweens::After(0.5f, this, [this] { CloseAllWindows(); });
}
void TutorialEvents::CloseAssignWindow() { CheckForJobs(); }
// The shop has to be opened at its section before the scroll, which applies to what the window
// then shows.
void TutorialEvents::OpenShopLegendaryDeal() {
    GameUI::Home()->HideExtraButtons();
    GameUI::GetWindow<UIWindowShop>()->Open("d_recharge_pack");
    SelectShopLegendaryDeal();
}
// Scrolls but doesn't open anything, so as a step of its own it expects the shop to be there
// already.
void TutorialEvents::SelectShopLegendaryDeal() { GameUI::GetWindow<UIWindowShop>()->ScrollTo(1); }
// Opening comes first, because the view is taken from the window that OpenWindow returns.
void TutorialEvents::SelectCorrectShopSection() {
    GameUI::OpenWindow<UIWindowArmory>()->ViewInstance<UIViewArmory>()->OpenBuildings();
}
// Goes from the window through its upgrade panel down to the attachment list. Each link is used
// without a test, so the gunsmith and its panel must be there before the step runs.
void TutorialEvents::ScrollToDismantleButton() {
    GameUI::GetWindow<UIWindowGunsmith>()
        ->upgradePanel()
        ->Object()
        ->GetBelow<UIGunsmithAttachmentList>()
        ->ScrollToBottom();
}

// ---- The displays --------------------------------------------------------------------------------------------------

void TutorialEvents::FadeInGame() {
    // Without a fader there is nothing to lift, and the step passes without effect.
    if (Fader::instance) Fader::instance->FadeIn(1.25f);
}
void TutorialEvents::FadeOutHome() { GameUI::Home()->FadeOutHome(false); }
void TutorialEvents::FadeInHome() { GameUI::Home()->FadeInHome(); }
void TutorialEvents::ApplyTemplate(const std::string& name) { container->AddButtonToHomeScreen(name); }
void TutorialEvents::ApplyFullTemplate() { container->AddAllHomeButtons(true); }
// The badge registry must exist by now, while the home world may be missing; then the deal is
// still added and just the news are skipped.
void TutorialEvents::OnLastLockedStepDone() {
    NotificationRegistry::Instance->AddGrowthDeal();
    if (auto world = WorldManager::PrimaryWorld()) world->ToggleNews(true);
}
void TutorialEvents::JobScrollReset() { GameUI::Home()->Object()->GetBelow<UIGameAchievements>(true)->ResetScroll(); }

static Ptr<UICanvasTopLayer> Top() { return Velmo::Game::Instance->CanvasTop; }
// Looked up on every call and not kept, so no stale pointer remains if the top canvas is replaced.
static Ptr<TutorialProgressBar> Progress() { return Top()->tutorialProgress->Get<TutorialProgressBar>(); }
void TutorialEvents::OnShowTutorialProgress(int progress) { Progress()->OnReportProgress(progress); }
void TutorialEvents::OnHideTutorialProgress() { Progress()->Hide(0); }
void TutorialEvents::ToggleTutorialSkip(bool state) { GameUI::Conversation()->skipFiller->ToggleFillerOn(state); }
void TutorialEvents::ShowRewards() { GameUI::tutorialArrows()->ShowRewards(); }
void TutorialEvents::DisableLastDialogueSound() { GameUI::Conversation()->StopLastSoundDialogue(); }

static Ptr<SceneObject> DistrictsSign() { return Velmo::Game::Instance->districtCanvas->SpecialBannerPivot; }
// Disappears at once, without the fade that ShowDistrictsLogo uses.
void TutorialEvents::HideDistrictLogo() { DistrictsSign()->SetActive(false); }
void TutorialEvents::ShowDistrictsLogo() {
    auto sign = DistrictsSign();
    auto group = sign->Need<CanvasGroup>();
    sign->SetActive(true);
    Tweens::Cancel(sign);
    // Alpha is put to 0 before the tween towards 1, so the sign fades in from nothing even if it
    // was fully visible before.
    group->SetAlpha(0);
    Tweens::Alpha(group, 1, 1);
}

// ---- Popups, chat, music, the day ----------------------------------------------------------------------------------

void TutorialEvents::CheckForPopupsToAppear() {
    if (Velmo::Game::Instance->PossibleToShowAnythingOnMainSceen()) RecheckPopups();
}
void TutorialEvents::RecheckPopups() { PendingPopups::CheckForPendingPopups(); }
// Sets a flag and shows nothing itself; the popup is left to whatever reads the flag later.
void TutorialEvents::CheckSocialSync() { PendingPopups::ShowSocialPopup = true; }
void TutorialEvents::OnChatSwitched() { ChatManager::Instance->input->Focus(); }
void TutorialEvents::ResumeBackMusic() { MusicManager::PlayNewBackground(MusicType::District); }

static Ptr<DayCycleManager> Day() { return Managers::DayCycle(); }
// The other way to change the time of day here is GoTo, which takes a duration; this one sets the
// value directly.
void TutorialEvents::SetDay(float value) { Day()->SetTime(value, false); }
void TutorialEvents::SetCycleFast() { SetDay(cycleFast); }
void TutorialEvents::SetDayFast() { SetDayFadeInSeconds(1); }
// Day and night fades use the same two end values, 0 and 1, in opposite order, so one undoes the
// other.
void TutorialEvents::SetDayFadeInSeconds(float seconds) { Day()->GoTo(1, 0, seconds); }
void TutorialEvents::SetNightFadeInSeconds(float seconds) { Day()->GoTo(0, 1, seconds); }
// The value 0.672 is shared with SetTutorialNight3, so that the two stretches meet there. Change
// it in both, or the light will jump between them.
void TutorialEvents::SetTutorialNight2() { Day()->GoTo(0.672f, 0, 1); }
void TutorialEvents::SetTutorialNight3() { Day()->GoTo(1, 0.672f, 1); }

// ---- Lessons about a building --------------------------------------------------------------------------------------

static void Teach(Ptr<TuturialStepContainer> lesson, const std::string& building) {
    lesson->RegisterBuildingParameter(building);
    lesson->RegisterBuildingHashParameter("");
    lesson->RegisterUnitParameter("");
    lesson->RunAcademyUnsafe();
}
// Here the id names the lesson itself, and no parameters are registered. An unknown id does
// nothing.
void TutorialEvents::RunAcademyIfHas(const std::string& id) {
    if (auto lesson = container->GetAcademyItemById(id)) lesson->RunAcademyUnsafe();
}
// Here the id is the building's, while the lesson is fixed. If the container has no such lesson,
// the call passes silently, as in RunJobBuildBuilding.
void TutorialEvents::RunJobUpgradeBuilding(const std::string& id) {
    if (auto lesson = container->GetAcademyItemById("UPGRADE_BUILDING")) Teach(lesson, id);
}
void TutorialEvents::RunJobBuildBuilding(const std::string& id) {
    if (auto lesson = container->GetAcademyItemById("BUILD_BUILDING")) Teach(lesson, id);
}
// Unlike its neighbours, it tolerates a missing container and reports the failure. The report says
// "container" if the container itself is missing, and "data" if it is there but has no
// UPGRADE_SPEEDUP lesson.
void TutorialEvents::RunJobUpgradeSpeedup(const std::string& id) {
    auto lesson = container ? container->GetAcademyItemById("UPGRADE_SPEEDUP") : nullptr;
    if (lesson) return Teach(lesson, id);
    engine::CrashReports::Report(Format("TutorialContainer {0} is null on function RunJobUpgradeSpeedup(string id)",
                                        container ? "data" : "container"));
}
