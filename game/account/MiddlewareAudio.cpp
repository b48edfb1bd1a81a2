#include "game/account/MiddlewareAudio.h"

ENUM(MusicType, None, Home, Combat, CombatEnd, TutorialHome, TutorialIntro, TutorialCombat, Prebattle, District,
     Loading, EventCenter, AllianceWarBall, AllianceWarMap, AllianceWarBattle, AllianceWarPreBattle, DiceEvent,
     LuckyArcade, GemEventXmas, Hero, SoloTournamentMapTheme, SoloTournamentpreBattleTheme)
FIELDS(MiddlewareAudioDatabase, BASE(DataAsset), masterVolumn, musicVolumn, sfxVolumn, defaultBuildingSwitch,
       buildingSelectEvent, buildingMoveEvent, buildingAttackEvent, constructionStartEvent, constructionEndEvent,
       constructionUpgradeEvent, buildingDestructionEvent, stopFlameTowerEvent, stopIceTowerEvent,
       defaultMaterialSwitch, buildingStopAttackEvent, stopAllEvent, stopAmbienceEvent, unitAttackEvent, unitDeathEvent,
       unitBattleEntranceEvent, unitInstantUpgrade, uiClickEvent, uiCollectAdd, defaultUIButton, uiStarGain,
       uiWinBattle, uiLoseBattle, uiTrainedUnit, uiLockedButton, uiRemoveObstacle, uiGemUsage, defaultTutorialDialogIn,
       tutorialDialogIn, tutorialDialogOut, tutorialTaskDone, tutorialComplete, uiBEStart, uiBEPercentagePlay,
       uiBEStatsPlay, uiBEPercentageStop, uiBEStatsStop, uiBEBubbleClose, impactEvent, defaultBodySwitch,
       tavrinIntroEvent, velmoIntroEvent, grassGrowSound, mainAmbienceEvent, goldCollectEvent, oilCollectEvent,
       oilBackgroundSound, goldBackgroundSound, stopMusicEvent, homeMusicEvent, battleMusicEvent, tutorialMusicEvent,
       loadingMusicEvent, preBattleMusicSwitch, battleMusicSwitch, endBattleMusicSwitch, tutorialHomeSwitch,
       tutorialBattleSwitch)
FIELDS(MiddlewareAudio, _database, _currentMusicEvent)
OPERATIONS(MiddlewareAudio, SetSfxVolumn, SetMusicVolumn, PlayUI_BE_Start, PlayUI_BE_Percentage, StopUI_BE_Percentage,
           PlayUI_BE_Stats, StopUI_BE_Stats, PlayUI_BE_BubbleClose, PlayWinLoseBattle, PlayStarGain, PlayLockedButton,
           PlayUnitInstantUpgrade, PlayTrainedUnit, PlayObstacleRemove, PlayGemUsage, PlayTutDialogOut, PlayTutTaskDone,
           PlayTutorialComplete, PlayStartConstruction, PlayUpgradeConstruction, PlayEndConstruction, PlayGrassGrow,
           PlayCollectGold, PlayCollectOil, PlayCollectAdd, PlayGoldBackGroundSound, PlayOilBackGroundSound,
           PlayTavrinIntro, PlayVelmoIntro, PlayMainAmbience, StopAllSound, StopAmbienceSound, StopFlameTower,
           StopIceTower)
FIELDS(MiddlewareUIButtonData, BASE(DataAsset), switchGroup)
OPERATIONS(MiddlewareUIButtonData, PlayClick)

Ref<MiddlewareAudio> MiddlewareAudio::Instance;

void MiddlewareAudio::PlayMusic(MusicType musicType) { UNBUILT; }
void MiddlewareAudio::PlayMiddlewareEvent(const SoundEvent& event, const SoundSwitch& switch1,
                                          const SoundSwitch& switch2) {
    UNBUILT;
}
void MiddlewareAudio::SetSfxVolumn(float value) { UNBUILT; }
void MiddlewareAudio::SetMusicVolumn(float value) { UNBUILT; }
void MiddlewareAudio::PlayBuildingSelect(const SoundSwitch& material) { UNBUILT; }
void MiddlewareAudio::PlayBuildingMove(const SoundSwitch& building) { UNBUILT; }
void MiddlewareAudio::PlayBuildingAttack(const SoundSwitch& weapon) { UNBUILT; }
void MiddlewareAudio::PlayUnitAttack(const SoundSwitch& weapon) { UNBUILT; }
void MiddlewareAudio::PlayBulletShoot(const SoundSwitch& weapon) { UNBUILT; }
void MiddlewareAudio::PlayImpactSound(const SoundSwitch& weapon, const SoundSwitch& material, bool isBody) { UNBUILT; }
void MiddlewareAudio::PlayImpactSound() { UNBUILT; }
void MiddlewareAudio::PlayUnitBattleEntrance(const SoundSwitch& unit) { UNBUILT; }
void MiddlewareAudio::PlayUnitDeath(const SoundSwitch& unit) { UNBUILT; }
void MiddlewareAudio::PlayBuildingDestruction(const SoundSwitch& material) { UNBUILT; }
void MiddlewareAudio::PlayUI_BE_Start() { UNBUILT; }
void MiddlewareAudio::PlayUI_BE_Percentage() { UNBUILT; }
void MiddlewareAudio::StopUI_BE_Percentage() { UNBUILT; }
void MiddlewareAudio::PlayUI_BE_Stats() { UNBUILT; }
void MiddlewareAudio::StopUI_BE_Stats() { UNBUILT; }
void MiddlewareAudio::PlayUI_BE_BubbleClose() { UNBUILT; }
void MiddlewareAudio::PlayWinLoseBattle(bool isWin) { UNBUILT; }
void MiddlewareAudio::PlayStarGain() { UNBUILT; }
void MiddlewareAudio::PlayLockedButton() { UNBUILT; }
void MiddlewareAudio::PlayUnitInstantUpgrade() { UNBUILT; }
void MiddlewareAudio::PlayTrainedUnit() { UNBUILT; }
void MiddlewareAudio::PlayObstacleRemove() { UNBUILT; }
void MiddlewareAudio::PlayGemUsage() { UNBUILT; }
void MiddlewareAudio::PlayTutDialogIn(const SoundSwitch& speaker) { UNBUILT; }
void MiddlewareAudio::PlayTutDialogOut() { UNBUILT; }
void MiddlewareAudio::PlayTutTaskDone() { UNBUILT; }
void MiddlewareAudio::PlayTutorialComplete() { UNBUILT; }
void MiddlewareAudio::PlayStartConstruction() { UNBUILT; }
void MiddlewareAudio::PlayUpgradeConstruction() { UNBUILT; }
void MiddlewareAudio::PlayEndConstruction() { UNBUILT; }
void MiddlewareAudio::PlayGrassGrow() { UNBUILT; }
void MiddlewareAudio::PlayCollectGold() { UNBUILT; }
void MiddlewareAudio::PlayCollectOil() { UNBUILT; }
void MiddlewareAudio::PlayCollectAdd() { UNBUILT; }
void MiddlewareAudio::PlayGoldBackGroundSound() { UNBUILT; }
void MiddlewareAudio::PlayOilBackGroundSound() { UNBUILT; }
void MiddlewareAudio::PlayTavrinIntro() { UNBUILT; }
void MiddlewareAudio::PlayVelmoIntro() { UNBUILT; }
void MiddlewareAudio::PlayMainAmbience() { UNBUILT; }
void MiddlewareAudio::StopAllSound() { UNBUILT; }
void MiddlewareAudio::StopAmbienceSound() { UNBUILT; }
void MiddlewareAudio::StopFlameTower() { UNBUILT; }
void MiddlewareAudio::StopIceTower() { UNBUILT; }
void MiddlewareAudio::OnCreated() { UNBUILT; }
void MiddlewareUIButtonData::PlayClick() { UNBUILT; }
