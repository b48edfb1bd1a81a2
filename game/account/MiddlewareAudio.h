/*
 * Declares the types of music, the asset that maps moments of the game to sound events, and the
 * component that posts them. MiddlewareAudio reads events, switches, states and volume parameters
 * from its database and adds only the choice of switch and the memory of the current music. Button
 * assets hold just a switch and reach the component through its static Instance, so it must exist
 * before a button is clicked.
 */
#pragma once
#include "game/Game.h"

// Seven of these have an event in the database: Home, Combat, CombatEnd, TutorialHome,
// TutorialCombat, Prebattle and Loading. For the rest PlayMusic only stops its own music. The
// explicit numbers keep a value from shifting when a name is inserted.
enum class MusicType {
    None = 0,
    Home = 1,
    Combat = 2,
    CombatEnd = 3,
    TutorialHome = 4,
    TutorialIntro = 5,
    TutorialCombat = 6,
    Prebattle = 7,
    District = 8,
    Loading = 9,
    EventCenter = 10,
    AllianceWarBall = 11,
    AllianceWarMap = 12,
    AllianceWarBattle = 13,
    AllianceWarPreBattle = 14,
    DiceEvent = 15,
    LuckyArcade = 16,
    GemEventXmas = 17,
    Hero = 18,
    SoloTournamentMapTheme = 19,
    SoloTournamentpreBattleTheme = 20
};

using engine::SoundEvent;
using engine::SoundParameter;
using engine::SoundState;
using engine::SoundSwitch;

// Which event of the sound project each moment of the game posts.
class MiddlewareAudioDatabase : public DataAsset {
public:
    SoundParameter masterVolumn, musicVolumn, sfxVolumn;
    // Has two uses: the fallback for the sound of moving a building, and the measure by which
    // PlayBulletShoot recognises building weapons. Its group must therefore be the one those
    // weapons use.
    SoundSwitch defaultBuildingSwitch;
    SoundEvent buildingSelectEvent, buildingMoveEvent, buildingAttackEvent, constructionStartEvent;
    SoundEvent constructionEndEvent, constructionUpgradeEvent, buildingDestructionEvent, stopFlameTowerEvent;
    SoundEvent stopIceTowerEvent;
    SoundSwitch defaultMaterialSwitch;
    SoundEvent buildingStopAttackEvent, stopAllEvent, stopAmbienceEvent, unitAttackEvent, unitDeathEvent;
    SoundEvent unitBattleEntranceEvent;
    SoundSwitch unitInstantUpgrade;
    SoundEvent uiClickEvent, uiCollectAdd;
    SoundSwitch defaultUIButton;
    SoundEvent uiStarGain, uiWinBattle, uiLoseBattle, uiTrainedUnit, uiLockedButton, uiRemoveObstacle, uiGemUsage;
    SoundSwitch defaultTutorialDialogIn;
    SoundEvent tutorialDialogIn, tutorialDialogOut, tutorialTaskDone, tutorialComplete, uiBEStart, uiBEPercentagePlay;
    SoundEvent uiBEStatsPlay, uiBEPercentageStop, uiBEStatsStop, uiBEBubbleClose, impactEvent;
    SoundSwitch defaultBodySwitch;
    SoundEvent tavrinIntroEvent, velmoIntroEvent, grassGrowSound, mainAmbienceEvent, goldCollectEvent, oilCollectEvent;
    SoundEvent oilBackgroundSound, goldBackgroundSound, stopMusicEvent, homeMusicEvent, battleMusicEvent;
    SoundEvent tutorialMusicEvent, loadingMusicEvent;
    // The first three are states of battleMusicEvent, the last two of tutorialMusicEvent. Despite
    // their names they are states, set without an object, whereas a switch is set on one.
    SoundState preBattleMusicSwitch, battleMusicSwitch, endBattleMusicSwitch, tutorialHomeSwitch, tutorialBattleSwitch;
};

// All short effects and half of the music. Its sounds have no place in the world.
class MiddlewareAudio : public Component {
public:
    static Ref<MiddlewareAudio> Instance;

    Ref<MiddlewareAudioDatabase> _database;
    // The event PlayMusic last posted, without its state. It is empty at first and again after
    // StopAllSound, and while empty it never holds back a new piece.
    SoundEvent _currentMusicEvent;

    void PlayMusic(MusicType musicType);
    void PlayMiddlewareEvent(const SoundEvent& event, const SoundSwitch& soundSwitch = {});
    // Both switches are required here, while the overload above treats its single switch as
    // optional.
    void PlayMiddlewareEvent(const SoundEvent& event, const SoundSwitch& switch1, const SoundSwitch& switch2);
    void SetSfxVolumn(float value);
    void SetMusicVolumn(float value);

    void PlayBuildingSelect(const SoundSwitch& material);
    void PlayBuildingMove(const SoundSwitch& building);
    void PlayBuildingAttack(const SoundSwitch& weapon);
    void PlayUnitAttack(const SoundSwitch& weapon);
    void PlayBulletShoot(const SoundSwitch& weapon);
    void PlayBulletHit(const SoundSwitch& weapon) {}
    void PlayImpactSound(const SoundSwitch& weapon, const SoundSwitch& material, bool isBody);
    void PlayImpactSound();
    void PlayUnitBattleEntrance(const SoundSwitch& unit);
    void PlayUnitDeath(const SoundSwitch& unit);
    void PlayBuildingDestruction(const SoundSwitch& material);
    void PlayUI_BE_Start();
    void PlayUI_BE_Percentage();
    void StopUI_BE_Percentage();
    void PlayUI_BE_Stats();
    void StopUI_BE_Stats();
    void PlayUI_BE_BubbleClose();
    void PlayWinLoseBattle(bool isWin);
    void PlayStarGain();
    // Called without an argument, it passes an empty switch, which is replaced by defaultUIButton.
    void PlayUIClickEvent(const SoundSwitch& click = {});
    void PlayLockedButton();
    void PlayUnitInstantUpgrade();
    void PlayTrainedUnit();
    void PlayObstacleRemove();
    void PlayGemUsage();
    void PlayTutDialogIn(const SoundSwitch& speaker);
    void PlayTutDialogOut();
    void PlayTutTaskDone();
    void PlayTutorialComplete();
    void PlayStartConstruction();
    void PlayUpgradeConstruction();
    void PlayEndConstruction();
    void PlayGrassGrow();
    void PlayCollectGold();
    void PlayCollectOil();
    void PlayCollectAdd();
    void PlayGoldBackGroundSound();
    void PlayOilBackGroundSound();
    void PlayTavrinIntro();
    void PlayVelmoIntro();
    void PlayMainAmbience();
    void StopAllSound();
    void StopAmbienceSound();
    void StopFlameTower();
    void StopIceTower();
    void OnCreated() override;
};

// The click sound of the buttons that carry it.
class MiddlewareUIButtonData : public DataAsset {
public:
    // May be left unset; the click then uses the default button switch.
    SoundSwitch switchGroup;

    void PlayClick();
};
