#include "game/tutorial/actions/NewTutorial.h"

FIELDS(NewTutorial, BASE(DataAsset), defenseMap, mapJSON, mapJSONedited)
OPERATIONS(NewTutorial, RequestNewTutorialCombat, OnDoDistrictDefend, SetTutorialAttack1, SetTutorialDefense,
           SetTutorialAttack2, SetTutorialAttack3, RemoveTutorialOverrides, LogTutorialState, TutorialMiniDisableUnits,
           TutorialMiniEnableUnits, TutorialMiniEnableAllButHeroes, TutorialMiniDisableHeroes,
           TutorialEnableOpponentUnits, KillExtraUnits, AddCustomGunnerCard, AddCustomBomberCard,
           AddCustomDestroyerCard, StartSpawnGhostGunners, StartSpawnGhostBombers, StartSpawnGhostDestroyers,
           StartSpawnGhostsNewTutorial, InitMiniStartCamera, TutorialMiniInit, TutorialMiniCameraFixAfterInit,
           TutorialMiniFocusOnShield, TutorialMiniFocusOnEmperor, TutorialMiniFocusOnEmperorAfter,
           TutorialMiniCameraFocuysOnGenerators, CameraFocusOnCore, OnFirstObstacleDestroyed, AfterBouncerDeploy,
           TutorialCombatDeployPrep, AddDefensiveUnits, FocusOnCollosuses, FocusOnDictatorAndPreparePositions,
           StopUnknowHeroWithLasers, ActivateBigLaser, ScreenShaker, FocusOnDictatorAgain, FocusOnLastSceneStart,
           RunSpectreAbilities, DissapearSpectres, EditJSON, ExportToMapBuilder)

void NewTutorial::RequestNewTutorialCombat() { UNBUILT; }
void NewTutorial::OnDoDistrictDefend() { UNBUILT; }
void NewTutorial::SetTutorialAttack1() { UNBUILT; }
void NewTutorial::SetTutorialDefense() { UNBUILT; }
void NewTutorial::SetTutorialAttack2() { UNBUILT; }
void NewTutorial::SetTutorialAttack3() { UNBUILT; }
void NewTutorial::RemoveTutorialOverrides() { UNBUILT; }
void NewTutorial::LogTutorialState() { UNBUILT; }
Ptr<CombatInstance> NewTutorial::CurrentCombat() { return UNBUILT; }
void NewTutorial::FreezeCharacter(Ptr<CsObject> character) { UNBUILT; }
void NewTutorial::UnfreezeCharacter(Ptr<CsObject> character) { UNBUILT; }
void NewTutorial::TutorialMiniDisableUnits() { UNBUILT; }
void NewTutorial::TutorialMiniEnableUnits() { UNBUILT; }
void NewTutorial::TutorialMiniEnableAllButHeroes() { UNBUILT; }
void NewTutorial::TutorialMiniDisableHeroes() { UNBUILT; }
void NewTutorial::TutorialEnableOpponentUnits(int state) { UNBUILT; }
void NewTutorial::KillExtraUnits() { UNBUILT; }
void NewTutorial::AddCustomGunnerCard() { UNBUILT; }
void NewTutorial::AddCustomBomberCard() { UNBUILT; }
void NewTutorial::AddCustomDestroyerCard() { UNBUILT; }
void NewTutorial::StartSpawnGhostGunners() { UNBUILT; }
void NewTutorial::StartSpawnGhostBombers() { UNBUILT; }
void NewTutorial::StartSpawnGhostDestroyers() { UNBUILT; }
void NewTutorial::StartSpawnGhostsNewTutorial() { UNBUILT; }
void NewTutorial::InitMiniStartCamera() { UNBUILT; }
void NewTutorial::TutorialMiniInit() { UNBUILT; }
void NewTutorial::TutorialMiniCameraFixAfterInit() { UNBUILT; }
void NewTutorial::TutorialMiniFocusOnShield() { UNBUILT; }
void NewTutorial::TutorialMiniFocusOnEmperor() { UNBUILT; }
void NewTutorial::TutorialMiniFocusOnEmperorAfter() { UNBUILT; }
void NewTutorial::TutorialMiniCameraFocuysOnGenerators() { UNBUILT; }
void NewTutorial::CameraFocusOnCore() { UNBUILT; }
void NewTutorial::OnFirstObstacleDestroyed() { UNBUILT; }
void NewTutorial::AfterBouncerDeploy() { UNBUILT; }
void NewTutorial::TutorialCombatDeployPrep() { UNBUILT; }
void NewTutorial::AddDefensiveUnits() { UNBUILT; }
void NewTutorial::FocusOnCollosuses() { UNBUILT; }
void NewTutorial::FocusOnDictatorAndPreparePositions() { UNBUILT; }
void NewTutorial::StopUnknowHeroWithLasers() { UNBUILT; }
void NewTutorial::ActivateBigLaser() { UNBUILT; }
void NewTutorial::ScreenShaker() { UNBUILT; }
void NewTutorial::FocusOnDictatorAgain() { UNBUILT; }
void NewTutorial::FocusOnLastSceneStart() { UNBUILT; }
void NewTutorial::RunSpectreAbilities() { UNBUILT; }
void NewTutorial::DissapearSpectres() { UNBUILT; }
void NewTutorial::EditJSON() { UNBUILT; }
void NewTutorial::ExportToMapBuilder() { UNBUILT; }
