/*
 * Turns moments of the game into sound events, all posted on the one object that carries this
 * component. Music goes through PlayMusic, which looks up an event and a state and remembers the
 * event, so that a change within the same piece needs only a new state. Effects go through the two
 * PlayMiddlewareEvent overloads, which set switches on the object before they post. The named
 * methods differ in how they treat an invalid switch: some fall back to a default from the
 * database, others stay silent. The database must be set before any sound or volume call, since it
 * is used unchecked.
 */
#include "game/account/MiddlewareAudio.h"

// These lists spell enumerators, fields and methods exactly as the header does, including forms
// such as masterVolumn, so a rename there has to be repeated here.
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

void MiddlewareAudio::OnCreated() {
    Component::OnCreated();
    // The first component to arrive keeps the role. A later one destroys its whole object and
    // returns before it can replace Instance or be kept.
    if (Instance && Instance != this) return Object()->Destroy();
    Instance = this;
    Scenes::Keep(Object());
}

// ---- Music ---------------------------------------------------------------------------------------------------------

struct Music {
    SoundEvent event;
    SoundState state;  // which part of it
};

// Several types share one event and differ only in state: Prebattle, Combat and CombatEnd all give
// battleMusicEvent, TutorialHome and TutorialCombat both give tutorialMusicEvent. Home and Loading
// carry an empty state, which PlayMusic skips.
static Music MusicOf(const MiddlewareAudioDatabase& sounds, MusicType type) {
    switch (type) {
        case MusicType::Home:
            return {sounds.homeMusicEvent, {}};
        case MusicType::Loading:
            return {sounds.loadingMusicEvent, {}};
        case MusicType::Combat:
            return {sounds.battleMusicEvent, sounds.battleMusicSwitch};
        case MusicType::CombatEnd:
            return {sounds.battleMusicEvent, sounds.endBattleMusicSwitch};
        case MusicType::Prebattle:
            return {sounds.battleMusicEvent, sounds.preBattleMusicSwitch};
        case MusicType::TutorialHome:
            return {sounds.tutorialMusicEvent, sounds.tutorialHomeSwitch};
        case MusicType::TutorialCombat:
            return {sounds.tutorialMusicEvent, sounds.tutorialBattleSwitch};
        default:
            // The empty event makes PlayMusic stop its own music and post nothing more. None ends
            // up here too.
            return {};  // played by MusicManager
    }
}

// Going from Prebattle to Combat sets battleMusicSwitch and returns at the comparison, because
// battleMusicEvent is already current, so the piece plays on in another state. Going from Home to
// Combat finds a different event, so the old music is stopped and the new event posted.
void MiddlewareAudio::PlayMusic(MusicType musicType) {
    Music music = MusicOf(*_database, musicType);
    // This has to come before the early return below, or a change of state within one piece would
    // be lost. It also means a new event is posted with its state already in place.
    if (music.state.IsValid()) music.state.Set();
    if (_currentMusicEvent.IsSet() && music.event == _currentMusicEvent) return;
    // Posted before the new event; the other way round, the stop would come after the music it
    // should make room for.
    _database->stopMusicEvent.Post(Object());
    if (!music.event.IsValid()) return;
    music.event.Post(Object());
    _currentMusicEvent = music.event;
}

// The sound project's parameter gets the value times one hundred, so 0.5 is sent as 50. Nothing is
// clamped here; the caller keeps the range.
void MiddlewareAudio::SetSfxVolumn(float value) { _database->sfxVolumn.Set(value * 100); }
void MiddlewareAudio::SetMusicVolumn(float value) { _database->musicVolumn.Set(value * 100); }

// ---- Effects -------------------------------------------------------------------------------------------------------

void MiddlewareAudio::PlayMiddlewareEvent(const SoundEvent& event, const SoundSwitch& soundSwitch) {
    // The switch is set on the same object the event is posted on, and first, so that it is in
    // place when the event starts. With an invalid switch the event is still posted, and whatever
    // an earlier call set on the object is left as it was.
    if (soundSwitch.IsValid()) soundSwitch.Set(Object());
    event.Post(Object());
}

void MiddlewareAudio::PlayMiddlewareEvent(const SoundEvent& event, const SoundSwitch& switch1,
                                          const SoundSwitch& switch2) {
    // Unlike the overload with one switch, this one needs both: if either is invalid, neither is
    // set and nothing is posted.
    if (!switch1.IsValid() || !switch2.IsValid()) return;
    switch1.Set(Object());
    switch2.Set(Object());
    event.Post(Object());
}

// Returns one of its two arguments by reference, so the result must not outlive them. The callers
// here pass it straight on within the same expression.
static const SoundSwitch& Either(const SoundSwitch& given, const SoundSwitch& otherwise) {
    return given.IsValid() ? given : otherwise;
}

// For what is silent without knowing who makes the sound.
static void PlayOf(MiddlewareAudio& audio, const SoundEvent& event, const SoundSwitch& source) {
    if (source.IsValid()) audio.PlayMiddlewareEvent(event, source);
}

// A sound without a material of its own is still heard, with the default one. The move,
// destruction, click and dialog methods fall back in the same way.
void MiddlewareAudio::PlayBuildingSelect(const SoundSwitch& material) {
    PlayMiddlewareEvent(_database->buildingSelectEvent, Either(material, _database->defaultMaterialSwitch));
}
void MiddlewareAudio::PlayBuildingMove(const SoundSwitch& building) {
    PlayMiddlewareEvent(_database->buildingMoveEvent, Either(building, _database->defaultBuildingSwitch));
}
void MiddlewareAudio::PlayBuildingDestruction(const SoundSwitch& material) {
    PlayMiddlewareEvent(_database->buildingDestructionEvent, Either(material, _database->defaultMaterialSwitch));
}
void MiddlewareAudio::PlayUIClickEvent(const SoundSwitch& click) {
    PlayMiddlewareEvent(_database->uiClickEvent, Either(click, _database->defaultUIButton));
}
void MiddlewareAudio::PlayTutDialogIn(const SoundSwitch& speaker) {
    PlayMiddlewareEvent(_database->tutorialDialogIn, Either(speaker, _database->defaultTutorialDialogIn));
}
// No fallback here: an invalid weapon switch means no sound at all. Unit attack, entrance and
// death follow the same rule.
void MiddlewareAudio::PlayBuildingAttack(const SoundSwitch& weapon) {
    PlayOf(*this, _database->buildingAttackEvent, weapon);
}
void MiddlewareAudio::PlayUnitAttack(const SoundSwitch& weapon) { PlayOf(*this, _database->unitAttackEvent, weapon); }
void MiddlewareAudio::PlayUnitBattleEntrance(const SoundSwitch& unit) {
    PlayOf(*this, _database->unitBattleEntranceEvent, unit);
}
void MiddlewareAudio::PlayUnitDeath(const SoundSwitch& unit) { PlayOf(*this, _database->unitDeathEvent, unit); }
void MiddlewareAudio::PlayBulletShoot(const SoundSwitch& weapon) {
    // The switch group tells who is shooting: a weapon in the same group as the default building
    // switch belongs to a building, any other to a unit. Both branches stay silent on an invalid
    // switch.
    if (weapon.GroupId() == _database->defaultBuildingSwitch.GroupId())
        PlayBuildingAttack(weapon);
    else
        PlayUnitAttack(weapon);
}
void MiddlewareAudio::PlayImpactSound(const SoundSwitch& weapon, const SoundSwitch& material, bool isBody) {
    // For a body the material is ignored and the default body switch takes its place, so an
    // invalid material silences the impact only when isBody is false. An invalid weapon silences
    // it in both cases.
    PlayMiddlewareEvent(_database->impactEvent, weapon, isBody ? _database->defaultBodySwitch : material);
}
void MiddlewareAudio::PlayUnitInstantUpgrade() {
    // Shares the click event with the buttons; only the switch makes it sound different.
    PlayMiddlewareEvent(_database->uiClickEvent, _database->unitInstantUpgrade);
}
void MiddlewareAudio::PlayWinLoseBattle(bool isWin) {
    PlayMiddlewareEvent(isWin ? _database->uiWinBattle : _database->uiLoseBattle);
}

// Passes no switches and so takes the one-switch overload, which posts even when nothing is known
// about weapon or material.
void MiddlewareAudio::PlayImpactSound() { PlayMiddlewareEvent(_database->impactEvent); }
void MiddlewareAudio::PlayUI_BE_Start() { PlayMiddlewareEvent(_database->uiBEStart); }
void MiddlewareAudio::PlayUI_BE_Percentage() { PlayMiddlewareEvent(_database->uiBEPercentagePlay); }
// Stopping is also done by posting: the sound project has a separate event that ends what the play
// event began, and it goes to the same object.
void MiddlewareAudio::StopUI_BE_Percentage() { PlayMiddlewareEvent(_database->uiBEPercentageStop); }
void MiddlewareAudio::PlayUI_BE_Stats() { PlayMiddlewareEvent(_database->uiBEStatsPlay); }
void MiddlewareAudio::StopUI_BE_Stats() { PlayMiddlewareEvent(_database->uiBEStatsStop); }
void MiddlewareAudio::PlayUI_BE_BubbleClose() { PlayMiddlewareEvent(_database->uiBEBubbleClose); }
void MiddlewareAudio::PlayStarGain() { PlayMiddlewareEvent(_database->uiStarGain); }
void MiddlewareAudio::PlayLockedButton() { PlayMiddlewareEvent(_database->uiLockedButton); }
void MiddlewareAudio::PlayTrainedUnit() { PlayMiddlewareEvent(_database->uiTrainedUnit); }
void MiddlewareAudio::PlayObstacleRemove() { PlayMiddlewareEvent(_database->uiRemoveObstacle); }
void MiddlewareAudio::PlayGemUsage() { PlayMiddlewareEvent(_database->uiGemUsage); }
void MiddlewareAudio::PlayTutDialogOut() { PlayMiddlewareEvent(_database->tutorialDialogOut); }
void MiddlewareAudio::PlayTutTaskDone() { PlayMiddlewareEvent(_database->tutorialTaskDone); }
void MiddlewareAudio::PlayTutorialComplete() { PlayMiddlewareEvent(_database->tutorialComplete); }
void MiddlewareAudio::PlayStartConstruction() { PlayMiddlewareEvent(_database->constructionStartEvent); }
void MiddlewareAudio::PlayUpgradeConstruction() { PlayMiddlewareEvent(_database->constructionUpgradeEvent); }
void MiddlewareAudio::PlayEndConstruction() { PlayMiddlewareEvent(_database->constructionEndEvent); }
void MiddlewareAudio::PlayGrassGrow() { PlayMiddlewareEvent(_database->grassGrowSound); }
void MiddlewareAudio::PlayCollectGold() { PlayMiddlewareEvent(_database->goldCollectEvent); }
void MiddlewareAudio::PlayCollectOil() { PlayMiddlewareEvent(_database->oilCollectEvent); }
void MiddlewareAudio::PlayCollectAdd() { PlayMiddlewareEvent(_database->uiCollectAdd); }
void MiddlewareAudio::PlayGoldBackGroundSound() { PlayMiddlewareEvent(_database->goldBackgroundSound); }
void MiddlewareAudio::PlayOilBackGroundSound() { PlayMiddlewareEvent(_database->oilBackgroundSound); }
void MiddlewareAudio::PlayTavrinIntro() { PlayMiddlewareEvent(_database->tavrinIntroEvent); }
void MiddlewareAudio::PlayVelmoIntro() { PlayMiddlewareEvent(_database->velmoIntroEvent); }
void MiddlewareAudio::PlayMainAmbience() { PlayMiddlewareEvent(_database->mainAmbienceEvent); }
// The music, too: whoever asks for it next hears it from its beginning.
void MiddlewareAudio::StopAllSound() {
    PlayMiddlewareEvent(_database->stopAllEvent);
    // If the event stayed current, PlayMusic would take the stopped piece for one still playing
    // and return without posting it.
    _currentMusicEvent = {};
}
void MiddlewareAudio::StopAmbienceSound() { PlayMiddlewareEvent(_database->stopAmbienceEvent); }
void MiddlewareAudio::StopFlameTower() { PlayMiddlewareEvent(_database->stopFlameTowerEvent); }
void MiddlewareAudio::StopIceTower() { PlayMiddlewareEvent(_database->stopIceTowerEvent); }

// Needs a MiddlewareAudio that has already been through OnCreated, as Instance is used unchecked.
// A button asset with no switch set gives the default button sound.
void MiddlewareUIButtonData::PlayClick() { MiddlewareAudio::Instance->PlayUIClickEvent(switchGroup); }
