/*
 * Keeps the game's sounds as named references in one data asset and offers two volumes, for music
 * and for effects. Callers take a sound straight from its public member or, for some of the
 * members with a leading underscore, through a const getter. Music is kept as single tracks, as
 * lists and as a map by MusicType. The volume accessors only choose a parameter name; two private
 * methods do the conversion and talk to the mixer, which holds the values.
 */
#pragma once
#include "engine/sound/Sound.h"
#include "game/Game.h"

// Declaring the class is enough for the references below, so including this header does not bring
// in the definition of a sound. Code that looks inside a sound has to include that definition
// itself.
class AudioData;
// A scoped enum declared without a base type is an int, which makes it complete enough to be a map
// key here. The definition must not name a different base type, or the two declarations would
// conflict.
enum class MusicType;
namespace engine {
// Has to be declared inside engine, as a declaration outside would introduce a different class.
class AudioMixer;
}

// The sounds that play by name, and the volumes of music and effects. Any of them may be missing.
class AudioDatabase : public DataAsset {
public:
    // The volume accessors work through this reference, so it has to be set before they are
    // called, whereas playing a sound does not touch it in this class.
    Ref<engine::AudioMixer> _mainMixer;
    // Several tracks can serve one place. The list may be empty, so check that before picking from
    // it.
    List<Ref<AudioData>> MusicBackgroundHome;
    Ref<AudioData> MusicPrebattle;
    List<Ref<AudioData>> MusicWar;
    // A map keeps one entry for a key, so a MusicType has at most one track of its own.
    Map<MusicType, Ref<AudioData>> MusicOfItsOwn;  // goes before the lists above, which several places share
    // One declaration gives all these sounds the same type. Each name stands in the FIELDS list of
    // the source file too, and the two lists have to be changed together. An odd spelling cannot
    // be corrected in one place alone, since code and data may refer to a sound by its name.
    Ref<AudioData> MusicLoading, MusicEventCenter, GemEvent, GemCenterIntro, MusicAllianceWarMap, MusicAllianceWarBall,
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
        achievementCollected, ShieldActivation, speedUpInitialize, MatchPreloadEnter, MatchPreloadLoop,
        MatchPreloadExit, CollectableCommon, CollectableRare, CollectableEpic, CollectableLegendary, template1Sound1,
        template1Sound2, tempalte2Sound1, template2Sound2, HitMarker, InventoryUse, uiMessage, uiMessageError,
        uiDailyLoginRewardClaim, uiDailyLoginRewardClaim2, uiWindowExitClose, SplashLogoIntro, cashDrawer, cashCollect,
        cashfloat, cashicon, flowerfloat, flowericon, gemfloat, gemicon, dailyfloat, dailyicon, powerfloat, powericon,
        inventoryfloat, inventoryicon, paywithGem, paywithCash, paywithFlower, beachDeliveryCollect, flowerCollect,
        goldCollectTick, spendGold, powerGain, vipClaim, vipRankup, vipClaimfreepoints, vipPremiumLevel,
        vipPremiumBadge, postStars, recruitInstantFinish, recruitAdd, recruitRemove, deliveryCollect, speedUpUse,
        instantFinish, dailyJobChest, requestHelp, districtMissionSelect, inventoryButtonSelect, carousellPrizeWin,
        researchUpgradeStart, districtDefenseAlarm, growthFundgrow, growthFundCollect, ShopUIRechargeInitialize,
        ShopUIRechargeCollectPlace, ShopUIButtonRecharge, UiLoginRewardClaim, EasterEggfloat, DiceRoll, DiceWin,
        LuckyArcadeEnterScreen, LuckyArcadeDiceGlitch, LuckyArcadeTickSingleIntro, LuckyArcadeMiniGameIntro,
        LuckyMiniPreShuffle, LuckyMiniGameShuffle, LuckyMiniGameRevealCard, LuckyMiniGameMatchCards, DiceChip, DiceTick,
        AllianceWarSelectNode, AllianceWarDonateButton, AllianceWarDonateData, AllianceWarNodeStartRegister,
        AllianceWarNodeEnterMapButton, ResourceMultiplierx1, ResourceMultiplierx2, ResourceMultiplierx3,
        ResourceMultiplierx5, SoloTournamentTileSpiral, SoloTournamentTilePulse, SoloTournamentTileOpponent,
        CarousellTick, ChestAniOpen, ChestAniPrize, ChestCommon, ChestRare, ChestEpic, ChestLegend,
        spawnTutorialFollowers, DistricReveal, tutorialArrow, boatArrive, boatLeave, boatGift, xmasSleighArrival,
        xmasSleighDeparture, xmasSleighGiftNotification, VillainLaserShoot, ShieldRemoval, EarthQuakeEnding,
        bulletRicochetBlood, bulletRicochetDebris, craftingProgress, craftingProgress2, craftingSuccess,
        craftingFailureDowngrade, gearShowInfo, craftingAdSubStat, craftingAdSubStatSmall, craftingAdCoin,
        craftingRemoveCoin, craftingDismantleButton, craftingDismantle, craftingCalibrateBig, craftMaterials;

    // These getters turn the stored Ref into a Ptr on return. A missing sound comes out empty, so
    // the caller has to be ready for that. They do not cover every member with an underscore:
    // _buttonClick has no getter and is read directly.
    Ptr<AudioData> buildingMoved() const { return _buildingMoved; }
    Ptr<AudioData> explosionSmall() const { return _explosionSmall; }
    Ptr<AudioData> explosionBig() const { return _explosionBig; }
    Ptr<AudioData> combatWin() const { return _combatWin; }
    Ptr<AudioData> combatLoose() const { return _combatLoose; }
    Ptr<AudioData> buildingDroppedInvalid() const { return _buildingDroppedInvalid; }

    // From 0 to 1; the mixer keeps them in decibels.
    float VolumeMusic() const { return GetVolume("musicVolume"); }
    // The parameter name must be the same as in VolumeMusic and must exist in the mixer; otherwise
    // a read would not give back what was set here.
    void SetVolumeMusic(float volume) { SetVolume("musicVolume", volume); }
    float VolumeSfx() const { return GetVolume("sfxVolume"); }
    // Uses a parameter of its own, so the two volumes are independent: music at 0.5 and effects at
    // 1 stand at about -6 dB and 0 dB in the same mixer.
    void SetVolumeSfx(float volume) { SetVolume("sfxVolume", volume); }

private:
    // Private, so that callers cannot pass a free parameter name and the two names stay within the
    // accessors above.
    float GetVolume(const std::string& parameter) const;
    // Expects a volume of 0 or more. It changes the mixer and no member of this class, but is left
    // non-const so that a const database offers reading only.
    void SetVolume(const std::string& parameter, float volume);
};
