/*
 * Directs the tutorial battles: it sends out heroes and soldiers, flies the camera, freezes and
 * fells units, and plays the scenes with the villain. The script's events call the public methods,
 * which mostly start a flight, plan their effects with Later and finally announce a system event
 * so that the script can go on. Delays are therefore matched to the flights and to each other.
 * Units are found through the battle's visuals, while most changes to them are queued in the
 * simulation through Hand. Nearly everything here needs a running battle.
 */
#include "game/tutorial/actions/NewTutorial.h"

#include "engine/content/Content.h"
#include "game/account/Audio.h"
#include "game/boot/AddressableFiles.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/abilities/AbilityFields.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/core/runtime/Fader.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/actions/TutorialFlight.h"
#include "game/tutorial/dialogue/Dialogue.h"
#include "game/ui/hud/HudManager.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/worlds/NewTutorialWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

FIELDS(NewTutorial, BASE(DataAsset), defenseMap, mapJSON, mapJSONedited)
ENUM(TutorialCombatType, None, TutorialAttack1, TutorialDefense, TutorialAttack2, TutorialAttack3)
OPERATIONS(NewTutorial, RequestNewTutorialCombat, OnDoDistrictDefend, SetTutorialAttack1, SetTutorialDefense,
           SetTutorialAttack2, SetTutorialAttack3, RemoveTutorialOverrides, LogTutorialState, TutorialMiniDisableUnits,
           TutorialMiniEnableUnits, TutorialMiniEnableAllButHeroes, TutorialMiniDisableHeroes,
           TutorialEnableOpponentUnits, KillExtraUnits, AddCustomGunnerCard, AddCustomBomberCard,
           AddCustomDestroyerCard, StartSpawnGhostGunners, StartSpawnGhostBombers, StartSpawnGhostDestroyers,
           StartSpawnGhostsNewTutorial, InitMiniStartCamera, TutorialMiniInit, TutorialMiniCameraFixAfterInit,
           TutorialMiniFocusOnShield, TutorialMiniFocusOnEmperor, TutorialMiniFocusOnEmperorAfter,
           TutorialMiniCameraFocuysOnGenerators, CameraFocusOnCore, FollowFight, OnFirstObstacleDestroyed,
           AfterBouncerDeploy, TutorialCombatDeployPrep, AddDefensiveUnits, FocusOnCollosuses,
           FocusOnDictatorAndPreparePositions, StopUnknowHeroWithLasers, ActivateBigLaser, ScreenShaker,
           FocusOnDictatorAgain, FocusOnLastSceneStart, RunSpectreAbilities, DissapearSpectres, EditJSON,
           ExportToMapBuilder)

// Content names the files of the two maps.
void NewTutorial::OnLoaded() {
    // Each field holds a file name at first and the file's text afterwards. The check leaves alone
    // what isn't the name of a file.
    for (auto* map : {&defenseMap, &mapJSON})
        if (engine::Content::Has(*map)) *map = engine::Content::ReadText(*map);
}

// ---- Start and end -------------------------------------------------------------------------------------------------

void NewTutorial::RequestNewTutorialCombat() {
    // Raised before the world is requested, so that it already holds while the battle loads.
    Tutorial::Instance()->DesyncCombat = true;
    Managers::WorldLoader()->RequestNewTutorial(false);
}
void NewTutorial::OnDoDistrictDefend() {
    Tutorial::Instance()->OnUsedDefended();
    Managers::WorldLoader()->RequestNewDefensiveTutorial(false);
}
// The chosen kind is kept in CSimulationHacks and not in this asset, so it outlasts the call until
// RemoveTutorialOverrides.
void NewTutorial::SetTutorialAttack1() { CSimulationHacks::SetutorialOverride(TutorialCombatType::TutorialAttack1); }
void NewTutorial::SetTutorialDefense() { CSimulationHacks::SetutorialOverride(TutorialCombatType::TutorialDefense); }
void NewTutorial::SetTutorialAttack2() { CSimulationHacks::SetutorialOverride(TutorialCombatType::TutorialAttack2); }
void NewTutorial::SetTutorialAttack3() { CSimulationHacks::SetutorialOverride(TutorialCombatType::TutorialAttack3); }
void NewTutorial::RemoveTutorialOverrides() { CSimulationHacks::RemoveTutorialOverrides(); }
void NewTutorial::LogTutorialState() {
    Log::Debug("Tutorial Type: " + ToJson(CSimulationHacks::TutorialType()).Text());
}
Ptr<CombatInstance> NewTutorial::CurrentCombat() { return CSimulationWorld::CurrentCombat(); }

// ---- What the script does to the battle ----------------------------------------------------------------------------

static CSimulationWorld& Battle() { return *CSimulationWorld::Instance; }
// Queues an action in the simulation's logic, so that the simulation itself carries out the
// change.
template <class Action>
static void Hand(Action action) {
    Battle().combat()->Logic->FieldAddAction(0, std::move(action));
}

// Once a delay is over there may be no battle any more.
static void Later(float seconds, std::function<void()> step) {
    // The check is made when the delay ends and not when it is planned. A Later inside another one
    // counts from the moment the outer one fires.
    Tweens::After(seconds, CSimulationWorld::Instance, [step = std::move(step)] {
        if (CSimulationWorld::CurrentCombat()) step();
    });
}
// Keeps just the pointer, so the name must outlive the delay, as a string literal does.
static void TellAfter(float seconds, const char* what) {
    Later(seconds, [what] { EventsManager::TellSystem(what); });
}

using UnitList = const List<Ref<CsCharacterVisuals>>& (CSimulationDraw::*)() const;

// The list is given as a member function, so one loop serves both the player's units and the
// defenders. Entries without a visual or without data are skipped before the test sees them.
template <class Test, class Change>
static void ForUnits(UnitList list, Test test, Change change) {
    auto units = (Ptr<CSimulationDraw>(Battle().combatDraw).Get()->*list)();
    for (auto& unit : units)
        if (Ptr<CsObject> object = unit ? unit->GetData() : nullptr; object && test(*object)) change(*unit, *object);
}
// Matches by the id of the base stats and calls change for each match. If the hero isn't on the
// field, nothing happens.
template <class Change>
static void ForHero(CharacterType hero, Change change) {
    ForUnits(
        &CSimulationDraw::Units, [hero](CsObject& unit) { return unit.baseStats.id == int(hero); }, change);
}
static bool IsAnybody(CsObject&) { return true; }
static bool IsHero(CsObject& unit) { return unit.kind == CsObject::Kind::Hero; }
static bool IsFriend(CsObject& unit) { return unit.team == TeamType::Friendly; }

void NewTutorial::FreezeCharacter(Ptr<CsObject> character) { Hand(CSAction::SetStun(character.Get(), true, true)); }
void NewTutorial::UnfreezeCharacter(Ptr<CsObject> character) {
    character->stunned.Remove();
    Hand(CSAction::SetStun(character.Get(), false, true));
}
// Works on the units that are there at this moment. Whoever is deployed later stays free until the
// next call.
template <class Test>
static void Freeze(NewTutorial& script, UnitList list, Test test, bool frozen) {
    ForUnits(list, test, [&](CsCharacterVisuals&, CsObject& unit) {
        frozen ? script.FreezeCharacter(&unit) : script.UnfreezeCharacter(&unit);
    });
}
void NewTutorial::TutorialMiniDisableUnits() { Freeze(*this, &CSimulationDraw::Units, IsFriend, true); }
void NewTutorial::TutorialMiniEnableUnits() { Freeze(*this, &CSimulationDraw::Units, IsFriend, false); }
// The soldiers may move again while the heroes remain as they are.
void NewTutorial::TutorialMiniEnableAllButHeroes() {
    Freeze(
        *this, &CSimulationDraw::Units, [](CsObject& unit) { return IsFriend(unit) && !IsHero(unit); }, false);
}
void NewTutorial::TutorialMiniDisableHeroes() { Freeze(*this, &CSimulationDraw::Units, IsHero, true); }
// The state comes as a number: 0 freezes the defenders, and any other value frees them.
void NewTutorial::TutorialEnableOpponentUnits(int state) {
    Freeze(*this, &CSimulationDraw::Defenders, IsAnybody, state == 0);
}
// Units and buildings both fall through the simulation, which is why this takes the common object
// type.
static void Fell(CsObject& object) { Hand(CSAction::SelfDestruct(&object)); }
// Clears the soldiers away and leaves the heroes standing for the scenes that follow.
void NewTutorial::KillExtraUnits() {
    ForUnits(
        &CSimulationDraw::Units, [](CsObject& unit) { return !IsHero(unit); },
        [](CsCharacterVisuals&, CsObject& unit) { Fell(unit); });
}

// ---- What the player gets to send, and where it belongs ------------------------------------------------------------

static void SelectCard(int index) {
    // The index isn't checked, so the card has to be in the bar already.
    Ptr<CombatInventory> bar = CombatInventory::Current();
    bar->OnSelectItem(bar->Items[index]);
}
// The index must be the place where the new card ends up. Gunners, bombers and destroyers use 5, 6
// and 7, so they have to be added in that order, after five other cards.
static void AddCard(int unit, int amount, int level, int index) {
    CombatInventory::Current()->AddCombatInventoryButtomDynamic(unit, amount, level);
    SelectCard(index);
    CombatInventory::Current()->justAutoSwitched = true;  // a finger that still rests on the field sends nobody
}
void NewTutorial::AddCustomGunnerCard() { AddCard(int(CharacterType::Marine), 5, 5, 5); }
void NewTutorial::AddCustomBomberCard() { AddCard(int(CharacterType::FlyingWhale), 2, 5, 6); }
void NewTutorial::AddCustomDestroyerCard() { AddCard(int(CharacterType::Helicopter), 2, 1, 7); }

// Shows a finger's way to the right, five units long: from x 13.2 it leads to 18.2. Unit and level
// match the card that was added for it.
static void ShowWhere(const Vector3& place, CharacterType unit, int level) {
    TutorialRegistry::Instance->StartTutorialGhostSpawn(place, place + Vector3(5, 0, 0), int(unit), level, "");
}
void NewTutorial::StartSpawnGhostGunners() { ShowWhere({13.2f, 0, -2.2f}, CharacterType::Marine, 5); }
void NewTutorial::StartSpawnGhostBombers() { ShowWhere({16, 0, -1.9f}, CharacterType::FlyingWhale, 5); }
void NewTutorial::StartSpawnGhostDestroyers() { ShowWhere({36, 0, -1.9f}, CharacterType::Helicopter, 1); }
void NewTutorial::StartSpawnGhostsNewTutorial() { ShowWhere({-54.77f, 0, -2.25f}, CharacterType::Brute, 5); }

// ---- The opening ---------------------------------------------------------------------------------------------------

static TutorialFlight FlightTo(const Vector3& place, float cells, float seconds) {
    // Every flight starts and ends gently; cells says how much of the field is in view at the end.
    return TutorialFlight(place, cells, seconds).Easing(engine::Ease::SineInOut, engine::Ease::SineInOut);
}
// Sets the zoom at the start too. With the same number at both ends, such as 7 and 7, just the
// place changes during the flight.
static TutorialFlight Zoom(TutorialFlight flight, float fromCells) {
    return flight.FromZoom(TutorialFlight::Showing(fromCells));
}
static Ptr<Combat> Deployment() { return Player::Combat(); }

void NewTutorial::InitMiniStartCamera() {
    static constexpr Vector3 start{6, 0, -2.2f};
    auto camera = SimpleCamera::Instance;
    // Flights that are still running would pull the camera away from its new start, so they end
    // first.
    camera->advanced->AbortAll();
    camera->SavePos(start);
    camera->GameCameraPivot->SetPosition(start);
    HudManager::Instance->Combat->FadeOutHomeInstant();
    Zoom(FlightTo({10, 0, -2.2f}, 7, 2).From(start), 7).Fly();
    // The flight takes two seconds as well, so the controls return and the event is told when the
    // camera arrives.
    Later(2, [] {
        HudManager::Instance->Combat->FadeInHomeAndHideStuffShouldBeHidden();
        EventsManager::TellSystem("FIRST_TUT_BATTLE_ANIMATIONS_DONE");
    });
}

// The first three cards are the heroes.
static void DeployHeroes(std::initializer_list<Vector3> places) {
    // Places and cards go together by position: the first place gets card 0. Each card is selected
    // before its hero is sent.
    int index = 0;
    for (auto& place : places) {
        SelectCard(index);
        Deployment()->DeployOne(place, CombatInventory::Current()->Items[index++]);
    }
}
// Sets up the opening: three heroes, then five soldiers, then the camera.
void NewTutorial::TutorialMiniInit() {
    DeployHeroes({{2.5f, 0, -2.2f}, {-3, 0, -0.1f}, {0.5f, 0, -4.6f}});
    // By the time the second is over, the soldiers sent further down are on the field too, so the
    // freeze holds them as well as the heroes.
    Later(1, [this] {
        Freeze(*this, &CSimulationDraw::Units, IsAnybody, true);
        ForUnits(&CSimulationDraw::Units, IsHero, [](CsCharacterVisuals& hero, CsObject&) {
            hero.LookAtVectorCustom({20, 0, 0});
        });
    });
    // PublicTouch sends from the selected card, so the selection has to come before the five
    // touches.
    SelectCard(3);
    for (auto& place : {Vector3(10.2f, 0, -0.6f), Vector3(10.2f, 0, -1.2f), Vector3(10.3f, 0, -2),
                        Vector3(10.3f, 0, -2.7f), Vector3(10.3f, 0, -3.5f)})
        Deployment()->PublicTouch(place);
    InitMiniStartCamera();
}
void NewTutorial::TutorialMiniCameraFixAfterInit() { FlightTo(corePositionFix, 8, 1.5f).Fly(); }

// Its bubble comes with the first words.
static void Speak(CsCharacterVisuals& hero) {
    // The bubble is made once for each hero and used again for later words.
    if (!hero.inGameHeroDialogue)
        hero.inGameHeroDialogue = Templates::Make("World/HeroSpeech", hero.Object())->Get<InGameHeroDialogue>();
    hero.inGameHeroDialogue->Test();
}
void NewTutorial::TutorialCombatDeployPrep() {
    TutorialRegistry::Instance->ResetTutorialCounters();
    DeployHeroes({{-63.5f, 0, -1.2f}, {-67.76f, 0, -1}, {-67.76f, 0, -3.5f}});
    Later(1.5f, [] {
        // The hero's visual may not exist right after the deployment, so this waits and still
        // checks for it.
        auto hero = As<CombatInventoryHero>(CombatInventory::Current()->Items[0]);
        if (hero && hero->commanderVisual) Speak(*hero->commanderVisual);
    });
}

// ---- The middle ----------------------------------------------------------------------------------------------------

static Ptr<NewTutorialWorldIdentity> Stage() { return WorldManager::TutorialWorld(); }
static void Shake(float strength, float seconds) {
    Velmo::Game::Instance->ShakeScreen(strength, seconds, ScreenShakeOrigin::CombatAttack);
}

// Takes the sound as a member of the audio database and stays silent if none is set there.
static void Play(Ref<AudioData> AudioDatabase::*sound) {
    if (auto audio = (Database::Audio()->*sound).Get()) audio->Play(nullptr);
}

// The shield starts to fade after half a second and takes five, so it is gone at 5.5 seconds. The
// event is told at 3, when the flight ends, and the script goes on while the shield still fades.
void NewTutorial::TutorialMiniFocusOnShield() {
    FlightTo(bridgeWorldPosition, 8, 3).Fly();
    Later(0.5f, [] {
        // The stage is missing outside the tutorial's world, so each use checks for it.
        auto stage = Stage();
        if (!stage || !stage->ShieldVisibility) return;
        Play(&AudioDatabase::ShieldRemoval);
        // Full visibility is set first, so the fade begins from 1 whatever was left there before.
        stage->ShieldVisibility->SetFloat("shield_visibility", 1);
        Tweens::MaterialFloat(stage->ShieldVisibility, "shield_visibility", 0, 5).Owner(stage);
    });
    TellAfter(3, "FOCUS_ON_SHIELD_DONE");
}
void NewTutorial::TutorialMiniFocusOnEmperor() {
    FlightTo({55, 0, -2.2f}, 10, 3).Fly();
    // The same three seconds as the flight; the next method pairs its two seconds in the same way.
    TellAfter(3, "FOCUS_ON_EMPEROR_DONE");
}
void NewTutorial::TutorialMiniFocusOnEmperorAfter() {
    FlightTo(corePositionFix, 8, 2).Fly();
    TellAfter(2, "FOCUS_ON_AFTER_EMPEROR_DONE");
}
void NewTutorial::TutorialMiniCameraFocuysOnGenerators() {
    static constexpr int generator = 5325;
    Zoom(FlightTo(generatorWorldPosition, 8, 1.5f), 8).Fly();
    Later(1.5f, [] {
        // The generators fall one after another: four of them at 0, 0.25, 0.5 and 0.75 seconds
        // after the camera arrives.
        float delay = 0;
        for (auto& building : Battle().combatDraw->Buildings()) {
            if (!building || !building->GetData() || building->GetData()->baseStats.id != generator) continue;
            Later(delay, [building] {
                Shake(0.05f, 0.25f);
                // Checked again, because the building may have gone during its delay.
                if (building && building->GetData()) Fell(*building->GetData());
            });
            delay += 0.25f;
        }
        // Counts from the camera's arrival and not from the last collapse, so the event comes
        // three seconds after the call. Up to six generators have been told to fall by then, the
        // sixth at 1.25 seconds.
        TellAfter(1.5f, "FOCUS_ON_GENERATORS");
    });
}
// The 0 cells don't matter here, since KeepZoom leaves the zoom as it is.
void NewTutorial::CameraFocusOnCore() { FlightTo(corePositionFix, 0, 1).KeepZoom().ThenFree().Fly(); }
namespace {
// Stands in the middle of the player's units that still fight.
class FightSpot final : public Component {
public:
    // Runs each frame, so the spot moves along as units advance or fall.
    void OnFrame() override {
        List<Vector3> places;
        for (auto& unit : Battle().combatDraw->Units())
            if (unit && unit->Data() && IsFriend(*unit->Data()) && unit->Data()->IsAlive())
                places.Add(unit->Object()->Position());
        // When nobody is left, the spot stays where it was last and the camera doesn't jump to the
        // origin.
        if (places.Empty()) return;
        // The middle one by x is taken and not the average, so a single runner hardly moves the
        // view: for 1, 2, 3, 4 and 30 it is 3, where the average would be 8. With an even number
        // it is the one further right.
        places.SortBy([](const Vector3& place) { return place.x; });
        Vector3 middle = places[places.Count() / 2];
        Object()->SetPosition({middle.x, 0, middle.z});
    }
};
}  // namespace
FIELDS(FightSpot)

void NewTutorial::FollowFight() {
    auto spot = SceneObject::MakeWith<FightSpot>("FightSpot", Battle().Object());
    // Called once by hand, since the flight below needs the spot among the units before its first
    // frame.
    spot->OnFrame();
    const float distance =
        std::min(TutorialFlight::Showing(9), 110.0f);  // who fights stays near on upright screens too
    CameraMovementSettings flight = FlightTo(spot->Object()->Position(), 9, 1.5f).ToZoom(distance);
    // After this the camera is tied to the spot and not to a fixed place, so it keeps up with the
    // fight.
    flight.Mode = CameraMovementSettings::CameraOperationType::FollowObject;
    flight.followObject = spot->Object();
    SimpleCamera::Instance->advanced->Play(flight);
}
void NewTutorial::OnFirstObstacleDestroyed() { Zoom(FlightTo({-35.5f, 0, -2.5f}, 9, 0.5f), 9).Fly(); }
// Looks at the place that StartSpawnGhostsNewTutorial marks.
void NewTutorial::AfterBouncerDeploy() { FlightTo({-54.77f, 0, -2.25f}, 0, 0.5f).KeepZoom().Fly(); }

// Four enemies land 0.2 seconds apart, the last after 1.7. The freeze at 2 seconds has to come
// after that or it would miss some of them, and the event follows at 2.25.
void NewTutorial::AddDefensiveUnits() {
    auto add = [](float after, const Vector3& place) {
        // The place is copied into the step, because the reference is gone once add returns.
        Later(after, [place] {
            auto squad = New<UnitRecruitmentCombatContainer>();
            squad->id = int(CharacterType::Colossus);
            squad->level = CSimulationHacks::NewCombatColosusLevel;
            squad->teamType = TeamType::Enemy;
            squad->UnitsReadyToCombat = 1;
            Battle().AddDeploy(place, squad, TeamType::Enemy);
        });
    };
    add(1.1f, {43.9f, 0, -0.8f});
    add(1.3f, {43.9f, 0, -4});
    add(1.5f, {39, 0, -0.8f});
    add(1.7f, {39, 0, -4});
    Later(2, [this] { TutorialEnableOpponentUnits(0); });
    TellAfter(2.25f, "DEFENSIVE_UNITS_ADDED");
}
void NewTutorial::FocusOnCollosuses() { FlightTo(colosusStartPosition, 8, 1).Fly(); }

// ---- The villain ---------------------------------------------------------------------------------------------------

void NewTutorial::FocusOnDictatorAndPreparePositions() {
    // The flight lasts half a second, so the heroes get their orders a quarter of a second after
    // the camera arrives.
    FlightTo(dictatorPosition, 7, 0.5f).Fly();
    Later(0.75f, [] {
        EventsManager::TellSystem("FOCUS_ON_DICTATOR");
        // The three line up near x 40, three units apart in depth: 0, -3 and -6.
        for (auto& [hero, place] : {std::pair(CharacterType::Mira, Vector3(40, 0, 0)),
                                    {CharacterType::BigAxeKing, Vector3(39.5f, 0, -3)},
                                    {CharacterType::GorillaKing, Vector3(40, 0, -6)}})
            ForHero(hero, [place = place](CsCharacterVisuals& visual, CsObject& unit) {
                // The simulation moves the unit, while the visual is turned directly; the place
                // goes through GetSorvikPos before the simulation gets it.
                Hand(CSAction::Move(&unit, Battle().GetSorvikPos(place)));
                visual.LookAtVectorRight();
            });
    });
}
void NewTutorial::StopUnknowHeroWithLasers() {
    // Holds one hero alone, and a quarter of a second before the event tells the script to go on.
    Later(1.75f,
          [] { ForHero(CharacterType::BigAxeKing, [](CsCharacterVisuals&, CsObject& hero) { hero.stunned.Add(); }); });
    TellAfter(2, "STOP_HERO_WITH_LASERS");
}
void NewTutorial::ActivateBigLaser() {
    if (Stage()) Stage()->PlayVillanAbility();
    Later(1.45f, [] {
        ForHero(CharacterType::BigAxeKing, [](CsCharacterVisuals&, CsObject& hero) {
            // Raised first, so that the blow doesn't fell him however little he had left. Taken in
            // full, it would leave 100000 - 90000 = 10000.
            hero.hp = 100000;
            Hand(CSAction::Damage(nullptr, &hero, 90000, 0));
            hero.immortal.Add();
        });
    });
    TellAfter(1.75f, "ACTIVATE_BIG_LASER");
}
// Four shakes start a second apart and last 1.1 seconds each, so they overlap without a pause
// while the strength grows from 0.1 to 1. The picture fades out from second 3 to 4, and the script
// goes on at 4.1, when the last shake ends.
void NewTutorial::ScreenShaker() {
    Shake(0.1f, 1.1f);
    Play(&AudioDatabase::EarthQuakeEnding);
    if (Stage()) Stage()->RunGlowScale(4);
    Later(1, [] { Shake(0.3f, 1.1f); });
    Later(2, [] { Shake(0.5f, 1.1f); });
    Later(3, [] {
        Shake(1, 1.1f);
        if (Fader::instance) Fader::instance->FadeOut(1);
    });
    Later(4.1f, [] {
        auto go = [] { EventsManager::TellSystem("SCREEN_SHAKER"); };
        auto files = AddressableFiles::instance;
        // If bundles are still to be downloaded, the popup gets the continuation and the event
        // waits for it. Otherwise, or without AddressableFiles, it is told at once.
        files && !files->AllBundlesDownloaded() ? files->ToggleInfoPopup(true, go) : go();
    });
}
void NewTutorial::FocusOnDictatorAgain() {
    FlightTo(dictatorPosition, 7, 2).Fly();
    // Half of the two-second flight is over here, so the spectres return while the camera is still
    // on its way.
    Later(1, [] {
        EventsManager::TellSystem("FOCUS_ON_DICTATOR_AGAIN");
        if (Stage()) Stage()->ReappearSpectres();
    });
}
void NewTutorial::FocusOnLastSceneStart() {
    FlightTo(lastSceneStartPosition, 8, 0.5f).Fly();
    // The spectres act shortly after the half-second flight, the heroes fall a second later, and
    // the event follows another second after that.
    Later(0.65f, [this] { RunSpectreAbilities(); });
    Later(1.65f, [] {
        // BigAxeKing is left out; ActivateBigLaser has made him immortal.
        for (auto hero : {CharacterType::Mira, CharacterType::GorillaKing})
            ForHero(hero, [](CsCharacterVisuals&, CsObject& unit) { Fell(unit); });
    });
    TellAfter(2.65f, "FOCUS_ON_LAST_START");
}
// Plays a teleport effect at each of the two places and then lets the stage put the spectres
// there. An effect that the pool can't give is left out, and the spectres are placed all the same.
void NewTutorial::RunSpectreAbilities() {
    for (auto& place : {lastSceneProphet, lastSceneVolta}) {
        auto effect = Pooling::GetObject(ProjectileType::TeleportAOE);
        if (!effect) continue;
        effect->SetPosition(place);
        if (auto field = effect->Get<TeleportAOE>()) field->RunAbilityRoutine(place, {}, 0);
    }
    if (Stage()) Stage()->PlaceSpectresNearTarget();
}
void NewTutorial::DissapearSpectres() {
    if (Stage()) Stage()->DissapearSpectres();
}

// ---- For developers ------------------------------------------------------------------------------------------------

void NewTutorial::EditJSON() {
    // Shifts every building by five, for example from 12 to 17. The result goes into mapJSONedited
    // and mapJSON stays as it was, so a second run doesn't shift the map further.
    Json map = Json::Parse(mapJSON);
    for (Json building : map["buildings"].Items()) building.Set("horizontal", building["horizontal"].Int() + 5);
    mapJSONedited = map.Write();
}
// Saves the map from mapJSON, without the shift that EditJSON writes elsewhere.
void NewTutorial::ExportToMapBuilder() { FileSaveManager::SaveWorldJson("NewTutorialMap", mapJSON); }
