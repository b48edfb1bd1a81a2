#include "game/tutorial/actions/TutorialEvents.h"

void TutorialEvents::OpenUsernameChange() { UNBUILT; }
void TutorialEvents::CloseAllWindows() { UNBUILT; }
void TutorialEvents::CheckForJobs() { UNBUILT; }
void TutorialEvents::CloseAssignWindow() { UNBUILT; }
void TutorialEvents::OpenShopLegendaryDeal() { UNBUILT; }
void TutorialEvents::SelectShopLegendaryDeal() { UNBUILT; }
void TutorialEvents::SelectCorrectShopSection() { UNBUILT; }
void TutorialEvents::ScrollToDismantleButton() { UNBUILT; }
void TutorialEvents::FadeInGame() { UNBUILT; }
void TutorialEvents::FadeOutHome() { UNBUILT; }
void TutorialEvents::FadeInHome() { UNBUILT; }
void TutorialEvents::ApplyTemplate(const std::string& name) { UNBUILT; }
void TutorialEvents::ApplyFullTemplate() { UNBUILT; }
void TutorialEvents::OnLastLockedStepDone() { UNBUILT; }
void TutorialEvents::JobScrollReset() { UNBUILT; }
void TutorialEvents::OnShowTutorialProgress(int progress) { UNBUILT; }
void TutorialEvents::OnHideTutorialProgress() { UNBUILT; }
void TutorialEvents::ToggleTutorialSkip(bool state) { UNBUILT; }
void TutorialEvents::ShowRewards() { UNBUILT; }
void TutorialEvents::DisableLastDialogueSound() { UNBUILT; }
void TutorialEvents::HideDistrictLogo() { UNBUILT; }
void TutorialEvents::ShowDistrictsLogo() { UNBUILT; }
void TutorialEvents::CheckForPopupsToAppear() { UNBUILT; }
void TutorialEvents::RecheckPopups() { UNBUILT; }
void TutorialEvents::CheckSocialSync() { UNBUILT; }
void TutorialEvents::OnChatSwitched() { UNBUILT; }
void TutorialEvents::ResumeBackMusic() { UNBUILT; }
void TutorialEvents::SetDay(float value) { UNBUILT; }
void TutorialEvents::SetCycleFast() { UNBUILT; }
void TutorialEvents::SetDayFast() { UNBUILT; }
void TutorialEvents::SetDayFadeInSeconds(float seconds) { UNBUILT; }
void TutorialEvents::SetNightFadeInSeconds(float seconds) { UNBUILT; }
void TutorialEvents::SetTutorialNight2() { UNBUILT; }
void TutorialEvents::SetTutorialNight3() { UNBUILT; }
void TutorialEvents::RunAcademyIfHas(const std::string& id) { UNBUILT; }
void TutorialEvents::RunJobUpgradeBuilding(const std::string& id) { UNBUILT; }
void TutorialEvents::RunJobBuildBuilding(const std::string& id) { UNBUILT; }
void TutorialEvents::RunJobUpgradeSpeedup(const std::string& id) { UNBUILT; }
