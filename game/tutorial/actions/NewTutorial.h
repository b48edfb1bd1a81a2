/*
 * Describes one scripted battle as a data asset: the places of its scenes, the texts of its maps
 * and the actions that its steps call. The places are static and so shared by all instances, while
 * the three map strings belong to the asset. The scene actions take no arguments and return
 * nothing, so whatever one scene leaves for the next has to live outside the calls.
 */
#pragma once
#include "game/Game.h"

class CombatInstance;
class CsObject;

// The script of the first battle and of the defence: more actions for the tutorial's steps.
class NewTutorial : public DataAsset {
public:
    // The stage lies along the x axis: apart from the last two places, z is -2.2, and x rises from
    // the core at 16 through 30, 35, 40 and 43 to 52. None of them is const, so a change at run
    // time reaches all code that reads them.
    static inline Vector3 generatorWorldPosition{30, 0, -2.2f};
    static inline Vector3 bridgeWorldPosition{35, 0, -2.2f};
    static inline Vector3 corePositionFix{16, 0, -2.2f};
    static inline Vector3 colosusStartPosition{43, 0, -2.2f};
    static inline Vector3 dictatorPosition{52, 0, -2.2f};
    static inline Vector3 lastSceneStartPosition{40, 0, -2.2f};
    // These two share x 40 with the scene's start and stand on either side of its line: 2.2 away
    // in z here, 3.8 away for the next.
    static inline Vector3 lastSceneVolta{40, 0, 0};
    static inline Vector3 lastSceneProphet{40, 0, -6};

    std::string defenseMap;  // the waves of the defence
    std::string mapJSON;     // the attacked village
    std::string mapJSONedited;

    void OnLoaded() override;

    // ---- Start and end
    void RequestNewTutorialCombat();
    void OnDoDistrictDefend();
    void SetTutorialAttack1();
    void SetTutorialDefense();
    void SetTutorialAttack2();
    void SetTutorialAttack3();
    void RemoveTutorialOverrides();
    void LogTutorialState();
    static Ptr<CombatInstance> CurrentCombat();

    // ---- Units
    void FreezeCharacter(Ptr<CsObject> character);
    void UnfreezeCharacter(Ptr<CsObject> character);
    void TutorialMiniDisableUnits();
    void TutorialMiniEnableUnits();
    void TutorialMiniEnableAllButHeroes();
    void TutorialMiniDisableHeroes();
    void TutorialEnableOpponentUnits(int state);
    void KillExtraUnits();
    void AddCustomGunnerCard();
    void AddCustomBomberCard();
    void AddCustomDestroyerCard();
    void StartSpawnGhostGunners();
    void StartSpawnGhostBombers();
    void StartSpawnGhostDestroyers();
    void StartSpawnGhostsNewTutorial();

    // ---- The scenes of the attack, in their order
    void InitMiniStartCamera();
    void TutorialMiniInit();
    void TutorialMiniCameraFixAfterInit();
    void TutorialMiniFocusOnShield();
    void TutorialMiniFocusOnEmperor();
    void TutorialMiniFocusOnEmperorAfter();
    void TutorialMiniCameraFocuysOnGenerators();
    void CameraFocusOnCore();
    void FollowFight();  // until the camera is sent elsewhere
    void OnFirstObstacleDestroyed();
    void AfterBouncerDeploy();
    void TutorialCombatDeployPrep();
    void AddDefensiveUnits();
    void FocusOnCollosuses();
    void FocusOnDictatorAndPreparePositions();
    void StopUnknowHeroWithLasers();
    void ActivateBigLaser();
    void ScreenShaker();
    void FocusOnDictatorAgain();
    void FocusOnLastSceneStart();
    void RunSpectreAbilities();
    void DissapearSpectres();

    // ---- For developers
    void EditJSON();
    void ExportToMapBuilder();
};
