/*
 * Moves the camera through the tutorial and steers what is selected and pointed at. A step
 * describes a flight with a place, a size and a time, adds options to it, and Fly hands the
 * finished description to the camera. Steps about a building usually drop the old selection, find
 * the object, narrow the allowed clicks to it, select it and then fly there. Pointing by name
 * works through registered targets, so an object has to be registered before the finger is sent to
 * its id.
 */
#include "game/boot/SystemController.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/runtime/Fader.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Pointers.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/tutorial/actions/TutorialFlight.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Obstacle.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

using Flight = TutorialFlight;

static Ptr<World> Home() { return Player::PrimaryWorld(); }

// The calls before this one only fill in the description; nothing moves until it is played.
void TutorialFlight::Fly() const { SimpleCamera::Instance->advanced->Play(*this); }

static void LookAt(const Vector3& place, float seconds) {
    // Stops a zoom that is still running, so that it doesn't work against the one this flight
    // brings.
    SimpleCamera::Instance->StopCameraZoom();
    Flight(place, 9, seconds).Fly();
}
static void LookAtTarget(const char* id) {
    SimpleCamera::Instance->StopCameraZoom();
    // If no target is registered under the id, the camera stays where it is.
    if (auto target = TutorialRegistry::GetTargetObjectById(id)) LookAt(target->Object()->Position(), 1);
}

void TutorialEvents::TutorialStartStepOne() {
    const float far = SimpleCamera::Instance->FlooredMaxZoom();
    Flight jump = Flight({}, 0, 1).From({}).FromZoom(far).ToZoom(far);
    // Start and end are the same, so this is a jump and not a journey. It happens before the fade,
    // so the player first sees the base from the right place.
    jump.isInstant = true;
    jump.Fly();
    if (Fader::instance) Fader::instance->FadeIn(1);
    // The fade takes one second and the event comes after two, which leaves a second of clear view
    // before the tutorial begins. It is told even when there is no fader.
    Tweens::After(2, [] { EventsManager::TellGame("ReadyToStartTutorial"); });
}
void TutorialEvents::FocusCameraCenterMaxZoomHome() {
    Flight({}, 0, 1).From({}).ToZoom(SimpleCamera::Instance->FlooredMaxZoom()).Fly();
}
void TutorialEvents::FocusCameraCenterMediumZoomHome() {
    if (auto headquarters = Home()->GetBuilding(BuildingType::VelmoHeadquarters))
        return Flight(headquarters->Object()->Position(), 10, 0.2f).ThenFree().Fly();
    // Without a headquarters the camera comes down slowly over the middle: 3 seconds from the
    // farthest zoom to 13, instead of 0.2 seconds to 10.
    Flight({}, 13, 3).From({}).FromZoom(SimpleCamera::Instance->FlooredMaxZoom()).Fly();
}
void TutorialEvents::FocusOnCenter() {
    Flight flight = Flight({}, 10, 1).ThenFree();
    flight.canCancel = true;
    flight.Fly();
}
void TutorialEvents::FocusCameraOnCenter() { Flight({}, 20, 2).ThenFree().Fly(); }
void TutorialEvents::FollowCapoAndKeepIt() { Flight({}, 15, 2).ThenFree().Fly(); }
void TutorialEvents::FocusOnSpecialEventSpot() { LookAtTarget("SpecialEvent"); }
void TutorialEvents::FocusOnTVScreen() { LookAtTarget("TVScreen"); }
void TutorialEvents::FocusOnDailyDelivery() { LookAt({26, 0, 0}, 0.2f); }
void TutorialEvents::FocusOnCommandCenter() {
    // Shifts the goal with the shape of the screen. An aspect of 0.46 or less gives 0 and the spot
    // (26, 0, 0), 0.75 or more gives 1 and (30, 0, -6); 0.605 lies halfway and gives (28, 0, -3).
    const float part = Clamp01((SystemController::Aspect() - 0.46f) / 0.29f);
    LookAt({26 + 4 * part, 0, -6 * part}, 0.2f);
}
void TutorialEvents::AfterFirstDistrictCompleted() {
    Flight({10, 0, 10}, 16.580351f, 1).From({}).ThenFree().Fly();
    // The flight takes one second, so the change to night comes a second after the camera has
    // arrived.
    Tweens::After(2, this, [this] {
        SetTutorialNight3();
        container->ToggleHeadquartersNoLight(true, true);
    });
}
void TutorialEvents::FocusCameraOnEpicCapoDeploy() { Flight(capoDeployPos, 10, 1).ThenFree().Fly(); }
void TutorialEvents::FocusCameraOnEpicCenter() { Flight({-2, 0, -2}, 17, 1).ThenFree().Fly(); }
void TutorialEvents::FocusCameraOnEpicCenterSlow() {
    // A calmer form of FocusCameraOnEpicCenter: same place, but after a short wait, closer at 14
    // instead of 17, and over 5 seconds instead of 1.
    Tweens::After(0.75f, this, [] { Flight({-2, 0, -2}, 14, 5).ThenFree().Fly(); });
}
void TutorialEvents::FocusCameraToDestroyCore() { Flight({2, 0, 2}, 7, 1).ThenFree().Fly(); }
void TutorialEvents::CancelCameraEffects() { SimpleCamera::Instance->advanced->AbortAll(); }

// ---- A battle's opening

static Vector3 OpeningSpot(const Vector3& ofTheFirstAttack) {
    return CSimulationHacks::IsTutorialAttack1() ? ofTheFirstAttack : Vector3(-6, 0, -2);
}
void TutorialEvents::SetupCameraForCombat() {
    CancelCameraEffects();
    Flight(OpeningSpot({-4, 0, 2}), 15, 1.25f).ThenFree().Fly();
}
void TutorialEvents::SetupCameraForCoolAnimations() {
    // Earlier flights are dropped first, or they could still pull the camera away from the
    // opening.
    CancelCameraEffects();
    // The start is written both to the camera's saved position and to its pivot, so the two agree
    // when the flight begins.
    SimpleCamera::Instance->SavePos(startingPos);
    SimpleCamera::Instance->GameCameraPivot->SetPosition(startingPos);
    Ptr<CombatUI> display = HudManager::Instance->Combat;
    display->FadeOutHomeInstant();
    Flight(OpeningSpot(epicEndPos), finishZoom, animTime)
        .From(startingPos)
        .FromZoom(Flight::Showing(startingZoom))
        .Easing(positionTween, zoomTween)
        .ThenFree()
        .Fly();
    // The display returns after eventDelay, which is set apart from the flight's animTime;
    // changing one doesn't move the other. Those who wait for the opening listen for this event.
    Tweens::After(eventDelay, display, [display] {
        display->FadeInHomeAndHideStuffShouldBeHidden();
        EventsManager::TellSystem("FIRST_TUT_BATTLE_ANIMATIONS_DONE");
    });
}

// ---- Things that are selected, and pointed at

static void Register(Ptr<SceneObject> object, const std::string& id) {
    auto target = object->Need<TutorialTarget>();
    target->DynamicRegister = true;
    target->targetCamera = JobTargetCamera::world;
    target->RegisterWithId(id);
}
static void Visit(Ptr<Component> thing, float cells = 10, float seconds = 0.2f) {
    // Accepts null and then leaves the camera alone, so callers can pass the result of a search
    // directly.
    if (thing) Flight(thing->Object()->Position(), cells, seconds).ThenFree().Fly();
}

void TutorialEvents::FocusOnCapoBase() {
    auto altars = Home()->GetAllHeroesAltars();
    if (altars.Empty()) return;
    Visit(Ptr<Component>(altars[0]), 10, 0.5f);
    DeselectEnvironment();
    Register(altars[0]->Object(), "TutorialCapoBaseSpot");
}
void TutorialEvents::AddArrowToCore() {
    Ptr<CSimulationDraw> drawing = CSimulationWorld::Instance->combatDraw;
    // The core is recognised by the id in its stats, since the battle's drawing holds many
    // buildings.
    auto core = drawing->FindBuilding([](CsBuilding& building) { return building.baseStats.id == HeadquartersId; });
    // Has to come before the next line, which looks for the arrow's place under this id.
    Register(core->Object(), "CoreArrow");
    GameUI::tutorialArrows()->Finger->ShowArrowNow("CoreArrow", true);
}

// Null as long as there is no primary world; both callers cope with that.
static Ptr<Velmo::Environment> Dock() {
    auto world = WorldManager::PrimaryWorld();
    return world ? world->dockEnviroment.Get() : nullptr;
}
void TutorialEvents::FocusOnDock_NoSelect() { Visit(Dock()); }
void TutorialEvents::FocusOnDock() {
    Velmo::Environment::Deselect(false);
    if (auto dock = Dock()) dock->Select(true);
    Visit(Dock(), 10, 0.75f);
}

// The building that the running step is about, by its kind or as itself.
Ptr<Velmo::Building> TutorialEvents::DynamicBuilding() const {
    const std::string& id = Tutorial::Dialogue()->currentTutorial()->_dynamicBuildingId;
    // A number is tried as a building's kind first: "5500" looks for a building with id 5500. If
    // the text isn't a number, or no such building stands, the same text is looked up as the id of
    // a single building.
    auto kind = ParseInt(id);
    auto found = kind ? Home()->GetBuildingById(*kind) : nullptr;
    return found ? found : Home()->GetBuilding(id, false, false);
}
// Rewrites the last dialogue's list in place, so that of the things in the world only this kind
// may be tapped. "Environment/Select/1" becomes "Environment/Select/5500" for 5500; entries for
// other buttons stay as they are.
static void AllowSelecting(int definitionId) {
    for (auto& button : Tutorial::Dialogue()->lastDialogue->AvailableClickButtons)
        if (Contains(button, "Environment/Select")) button = Format("Environment/Select/{0}", definitionId);
}
void TutorialEvents::FocusOnDynamicBuilding() {
    DeselectEnvironment();
    auto building = DynamicBuilding();
    if (!building) return;
    // Narrowed before the building is selected, so the dialogue already expects this kind.
    AllowSelecting(building->buildingData->id());
    building->Select(true);
    Visit(building);
}
void TutorialEvents::FocusOnDynamicBuildingOnly() {
    DeselectEnvironment();
    // Shows the building from much farther away, 60 instead of 10, and selects nothing.
    Visit(DynamicBuilding(), 60);
}
void TutorialEvents::SelectDynamicBuilding() {
    DeselectEnvironment();
    if (auto building = DynamicBuilding()) building->Select(false);
}
void TutorialEvents::SetDynamicIdTo5500() { Tutorial::Dialogue()->currentTutorial()->_dynamicBuildingId = "5500"; }
void TutorialEvents::FocusOnDynamicResearchUnit() {
    Ptr<IDialogueContainer> dialogue = Tutorial::Dialogue();
    // The expected action and the arrow's id are the same text, so the arrow points at the button
    // the step waits for. Unit "9002" gives "UnitResearch/9002".
    dialogue->TargetAction = "UnitResearch/" + dialogue->currentTutorial()->_dynamicUnitId;
    dialogue->lastDialogue->dynamicArrowId = dialogue->TargetAction;
}
void TutorialEvents::FocusOnObstacle() {
    DeselectEnvironment();
    Ptr<Obstacle> cheapest = nullptr;
    for (auto& thing : Home()->environments())
        if (auto obstacle = As<Obstacle>(thing);
            obstacle && (!cheapest || obstacle->RemovePrice() < cheapest->RemovePrice()))
            cheapest = obstacle;
    // With no obstacles left the step ends here, with the old selection already dropped.
    if (!cheapest) return;
    AllowSelecting(cheapest->buildingData->id());
    cheapest->Select(true);
    Visit(cheapest);
}
void TutorialEvents::DeselectEnvironment() { Velmo::Environment::Deselect(true); }
void TutorialEvents::DeselectBuildingsIfTutorial() {
    // Once the tutorial is done, the player's own selection is left alone.
    if (!Tutorial::IsDone()) DeselectEnvironment();
}

// ---- The finger

static Ptr<TutorialFinger> Finger() { return GameUI::tutorialArrows()->Finger; }
static void TapOn(BuildingType type) {
    // Points at a place and not at a registered target, so the building needs no id; if it doesn't
    // stand, no arrow is shown.
    if (auto building = Home()->GetBuilding(type)) Finger()->ShowArrowNow(building->Object()->Position());
}
void TutorialEvents::ShowRecruitPointerArrow() { TapOn(BuildingType::VelmoInfantryFactory); }
void TutorialEvents::ShowHqPointerArrow() { TapOn(BuildingType::VelmoHeadquarters); }
void TutorialEvents::ShowDeployPointerArrow() { Finger()->ShowArrowNow(Vector3(-5, 0, -5)); }
void TutorialEvents::TargetFingerToRecruitButtonShow() { Finger()->ShowArrowNow("RecruitmentUnit/9002", false); }
void TutorialEvents::HidePointerArrow() { Finger()->HideArrow(); }
void TutorialEvents::TargetFingerToRecruitButtonHide() { HidePointerArrow(); }
