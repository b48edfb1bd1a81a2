/*
 * Registers the members of AudioDatabase by name and converts volumes between the callers' linear
 * scale and the mixer's decibels. The public accessors in the header choose the parameter name,
 * and the two methods at the end pass it to the mixer. No volume is kept on this side, so reading
 * one back after setting it goes through the mixer and out of decibels again. Both methods reach
 * through _mainMixer, which therefore has to be set before a volume is read or written.
 */
#include "game/data/definitions/AudioDatabase.h"

#include "engine/sound/AudioSource.h"
#include "game/account/Audio.h"

// The base class comes first, then the members, written as identifiers that must match the header
// letter for letter, odd spellings such as tempalte2Sound1, CopyCaCapoCollect and
// MissileSiloImapct included. A sound that is added, renamed or removed in the header needs the
// same change here. The entries are not all single sounds: _mainMixer is the mixer,
// MusicBackgroundHome and MusicWar are lists, and MusicOfItsOwn is a map, so code that walks the
// fields has to go by their types.
FIELDS(AudioDatabase, BASE(DataAsset), _mainMixer, MusicBackgroundHome, MusicPrebattle, MusicWar, MusicOfItsOwn,
       MusicLoading, MusicEventCenter, GemEvent, GemCenterIntro, MusicAllianceWarMap, MusicAllianceWarBall,
       MusicAllianceWarPreBattle, MusicAllianceWarBattle, MusicDiceEvent, MusicLuckyArcade, SoloTournamentMapTheme,
       SoloTournamentpreBattleTheme, UnknownHeroTheme, bjornTheme, prophetTheme, voltaTheme, spectreTheme, doctorTheme,
       kasumiTheme, CopyCatTheme, CapoFootsteps1, CapoFootsteps2, BouncerFootstepsHeavy, igorSpecialFootsteps,
       IgorCapoCollectFootsteps, CapoCollectFootsteps, TankRodoVadavezuriVoice, TankPunchBox, BjornRodoVadavezuriVoice,
       BjornPunchBox, VoltaRodoVadavezuriVoice, VoltaPunchBox, DoctorRodoVadavezuriVoice, DoctorPunchBox,
       ReaperCapoCollectVoice, ReaperPunchBox, ReaperTeleportTutorialDissapear, ReaperTeleportTutorialAppear,
       ProphetCapoCollectVoice, ProphetPunchBox, KasumiCapoCollectVoice, KasumiPunchBox, UnknownHeroSmallLaser,
       UnknownHeroBigLaser, UnknownHeroSpecialInitialize, UnknownHeroSpecialExplode, VoltaSpecialEnable,
       VoltaSpecialInitialize, VoltaSpecialLoop, VoltaSpecialEnd, BjornSpecialInit, BjornSpecialBoom,
       DocSpecialInitialize, DocSpecialLoop, DocSpecialEnd, SpectreSpecialStart, SpectreSpecialEnd,
       ProphetSpecialInitialize, ProphetSpecialLoop, ProphetSpecialEnd, KasumiSpecialInit, KasumiSpecialLoop,
       KasumiSpecialEnd, CopyCatSpecialInit, CopyCatSpecialLoop, CopyCatSpecialEnd, CopyCaCapoCollect,
       ArmourTorsoAnimation, ArmourLegsAnimation, ArmourWeaponAnimation, ArmourWeaponAssign, ArmourTorsoAssign,
       ArmourLegsAssign, ArmourSelect, WeaponSelect, BoxerPunch, BreacherHit, GranadierExplode, FollowersDeploy,
       FollowerFootsteps, NurseThrow, NurseBag, NurseDie, MarksmanAttack, StrongmanAttack, GoonHit, GoonHitVoice,
       Gunladygunnershoot, BouncerSmash, GunladygunnerDeployTutorial, _buildingMoved, _explosionSmall, _explosionBig,
       explosionSmallFireless, _buildingDroppedInvalid, buildingConstructionFinished, buildingConstructionStart,
       buildingRemoved, buildingPlace, buildingSelect, MissileSiloImapct, MissileSiloRelease, MissileSiloInitiate,
       MissileSiloWarp, ShockTrapExplode, guardTower, defenderFlameShoot, airDefenseShoot, airDefenseExplode,
       airDefenseTurn, hiddenTowerAppears, hiddenTowerShoot, hiddenTowerExplode, mortarRelease, mortarImpact,
       creeperTrapExplode, MineExlplosiveInitiate, MineExplode, MineBigBombInitiate, MineBigBombExplode,
       CoreSpecialExplode, ShiftCannonMuzzleIntro, ShiftCannonMuzzle, ShiftCannonShoot, ShiftCannonCoolDown,
       ShiftCannonStateStand, ShiftCannonStateLay, BombToxicTowerRelease, BombToxicTowerHit, BombToxicTowerExplode,
       AirSweeperRelease, AirSweeperStateSwitch, InfernalStateLay, InfernalStateStand, InfernalLoopSingleMode,
       InfernalLoopMultipleMode, InfernalInit, genericEventRevealExplosion, zeppelinRelease, zeppelinExplode,
       zeppelinDie, zeppelinEngine, tankExplode, helliFlyby, helliIdle, helliExplode, GangVanExplode, droneDie,
       droneDieGlitch, droneFlyby, droneEngine, droneExplode, droneMedpackRelease, MechHit, MechFootstep,
       SpiderCriterFootsteps, CritterExplode, explosiveCritterDie, HealerDroneGlitch, HiddenRedLaserLoop,
       HiddenLaserIntro, droneTrapRelease, SplitterFoot, UIButtonClickBig, UITutorialPop, UITutorialTextButton,
       UIButtonClickSmall, UIButtonTransitionLong, UIButtonTransitionShort, _combatWin, _combatLoose, winCombatWhoosh,
       winCombatDrumRoll, newStarCombatOne, newStarZingOne, newStarCombatTwo, newStarZingTwo, newStarCombatThree,
       newStarZingThree, newCombatBanner, starcombatSmall, starcombatBig, _buttonClick, DistrictBossEnterButton,
       achievementCollected, ShieldActivation, speedUpInitialize, MatchPreloadEnter, MatchPreloadLoop, MatchPreloadExit,
       CollectableCommon, CollectableRare, CollectableEpic, CollectableLegendary, template1Sound1, template1Sound2,
       tempalte2Sound1, template2Sound2, HitMarker, InventoryUse, uiMessage, uiMessageError, uiDailyLoginRewardClaim,
       uiDailyLoginRewardClaim2, uiWindowExitClose, SplashLogoIntro, cashDrawer, cashCollect, cashfloat, cashicon,
       flowerfloat, flowericon, gemfloat, gemicon, dailyfloat, dailyicon, powerfloat, powericon, inventoryfloat,
       inventoryicon, paywithGem, paywithCash, paywithFlower, beachDeliveryCollect, flowerCollect, goldCollectTick,
       spendGold, powerGain, vipClaim, vipRankup, vipClaimfreepoints, vipPremiumLevel, vipPremiumBadge, postStars,
       recruitInstantFinish, recruitAdd, recruitRemove, deliveryCollect, speedUpUse, instantFinish, dailyJobChest,
       requestHelp, districtMissionSelect, inventoryButtonSelect, carousellPrizeWin, researchUpgradeStart,
       districtDefenseAlarm, growthFundgrow, growthFundCollect, ShopUIRechargeInitialize, ShopUIRechargeCollectPlace,
       ShopUIButtonRecharge, UiLoginRewardClaim, EasterEggfloat, DiceRoll, DiceWin, LuckyArcadeEnterScreen,
       LuckyArcadeDiceGlitch, LuckyArcadeTickSingleIntro, LuckyArcadeMiniGameIntro, LuckyMiniPreShuffle,
       LuckyMiniGameShuffle, LuckyMiniGameRevealCard, LuckyMiniGameMatchCards, DiceChip, DiceTick,
       AllianceWarSelectNode, AllianceWarDonateButton, AllianceWarDonateData, AllianceWarNodeStartRegister,
       AllianceWarNodeEnterMapButton, ResourceMultiplierx1, ResourceMultiplierx2, ResourceMultiplierx3,
       ResourceMultiplierx5, SoloTournamentTileSpiral, SoloTournamentTilePulse, SoloTournamentTileOpponent,
       CarousellTick, ChestAniOpen, ChestAniPrize, ChestCommon, ChestRare, ChestEpic, ChestLegend,
       spawnTutorialFollowers, DistricReveal, tutorialArrow, boatArrive, boatLeave, boatGift, xmasSleighArrival,
       xmasSleighDeparture, xmasSleighGiftNotification, VillainLaserShoot, ShieldRemoval, EarthQuakeEnding,
       bulletRicochetBlood, bulletRicochetDebris, craftingProgress, craftingProgress2, craftingSuccess,
       craftingFailureDowngrade, gearShowInfo, craftingAdSubStat, craftingAdSubStatSmall, craftingAdCoin,
       craftingRemoveCoin, craftingDismantleButton, craftingDismantle, craftingCalibrateBig, craftMaterials)

float AudioDatabase::GetVolume(const std::string& parameter) const {
    // 0 dB is a volume of 1, so if the mixer leaves this variable untouched, the answer is full
    // volume.
    float decibels = 0;
    _mainMixer->GetFloat(parameter, decibels);
    // Each 20 dB is a factor of ten in amplitude: 0 gives 1, -6 about 0.5, -20 gives 0.1. The -144
    // that SetVolume uses for silence would come back as about 0.00000006 and not as 0, so compare
    // a muted volume with a small threshold instead of testing for equality.
    return std::pow(10.0f, decibels / 20);
}
void AudioDatabase::SetVolume(const std::string& parameter, float volume) {
    // The inverse of GetVolume: 1 gives 0 dB, 0.5 about -6, 0.1 gives -20. Zero needs its own
    // branch because log10(0) is minus infinity; -144 dB is a finite value that is as good as
    // silent. The volume must not be negative, since the logarithm would then give NaN. Nothing is
    // clamped at the top either: a volume of 2 asks the mixer for about +6 dB.
    _mainMixer->SetFloat(parameter, volume == 0 ? -144 : 20 * std::log10(volume));
}
