#include "game/tutorial/actions/TutorialEvents.h"

Ptr<CombatInstance> TutorialEvents::CurrentCombat() const { return UNBUILT; }
void TutorialEvents::StartCombat() { UNBUILT; }
void TutorialEvents::MarkMissionAsFinished() { UNBUILT; }
void TutorialEvents::MarkFirstDistrictMissionAsFinished(int missionId) { UNBUILT; }
void TutorialEvents::OnFirstCombatEnd() { UNBUILT; }
void TutorialEvents::CompleteDumboEarly() { UNBUILT; }
void TutorialEvents::LeaveCombatInstant() { UNBUILT; }
void TutorialEvents::ReceiveItemsManually() { UNBUILT; }
void TutorialEvents::ReactivateCombatFinish() { UNBUILT; }
void TutorialEvents::ContinueWithRewards() { UNBUILT; }
void TutorialEvents::OnReturnHomeFromCombat() { UNBUILT; }
void TutorialEvents::SpecialDistrictInit() { UNBUILT; }
void TutorialEvents::SetForcedActiveNode() { UNBUILT; }
Json TutorialEvents::GetDestroyedBuildings(const List<TutorialEvents_testData>& data) const { return UNBUILT; }
void TutorialEvents::ToggleEpicHacksEnable() { UNBUILT; }
void TutorialEvents::ToggleEpicHacksDisable() { UNBUILT; }
void TutorialEvents::EpicCombatDamageDisable() { UNBUILT; }
void TutorialEvents::EpicCombatDamageEnable() { UNBUILT; }
void TutorialEvents::ToggleAllowDeploy(int state) { UNBUILT; }
void TutorialEvents::OnEpicCombatDone() { UNBUILT; }
void TutorialEvents::EpicCombatSelectNoneTroop() { UNBUILT; }
void TutorialEvents::PreselectFollowersInCombat() { UNBUILT; }
void TutorialEvents::EpicCombatSelectOtherTroop() { UNBUILT; }
void TutorialEvents::SelectSecondInventoryItem() { UNBUILT; }
void TutorialEvents::EpicCombatPrepareToUseAbility() { UNBUILT; }
void TutorialEvents::DeployFakeCapo() { UNBUILT; }
void TutorialEvents::LaunchCapoAbility() { UNBUILT; }
void TutorialEvents::DeployBunchOfTroops() { UNBUILT; }
void TutorialEvents::LaunchAbility() { UNBUILT; }
void TutorialEvents::EnableAbilityPoints() { UNBUILT; }
void TutorialEvents::EnableCombatRating() { UNBUILT; }
void TutorialEvents::EnableInventory() { UNBUILT; }
void TutorialEvents::DisableInventory() { UNBUILT; }
void TutorialEvents::TutorialCombatTextShow() { UNBUILT; }
void TutorialEvents::TutorialCombatTextHide() { UNBUILT; }
void TutorialEvents::FadeInCombat() { UNBUILT; }
void TutorialEvents::StartSpawnGhostsTutorial1() { UNBUILT; }
void TutorialEvents::StartSpawnGhostsTutorial2() { UNBUILT; }
void TutorialEvents::StartSpawnSecondCombatFollowers() { UNBUILT; }
void TutorialEvents::StartSpawnThirdCombatFollowers() { UNBUILT; }
void TutorialEvents::StopSpawnGhosts() { UNBUILT; }
Vector3 TutorialEvents::GetSecondMissionSpawnPosition() const { return UNBUILT; }
Vector3 TutorialEvents::GetThirdMissionSpawnPosition() const { return UNBUILT; }
void TutorialEvents::CreateCombatGhostSoldier(int spawnFollower) { UNBUILT; }
void TutorialEvents::RemoveCombatGhostSoldier(Ptr<SceneObject> ob) { UNBUILT; }
