// The camera's scripted movements, and its way into a world.
#include <cmath>

#include "game/alliance/war/AllianceWar.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/hud/HomeUI.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/actions/TutorialEvents.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

using engine::TouchPhase;
using Operation = CameraMovementSettings::CameraOperationType;

// ---- Scripted movements --------------------------------------------------------------------------------------------

static engine::Ease EaseOf(engine::Ease given) { return given == engine::Ease::Unset ? engine::Ease::CubicOut : given; }

// Relies on the order of the phases: those of a finger still on the screen come before Ended.
static bool IsTouched() {
    return Input::PointerHeld() || (Input::TouchCount() > 0 && Input::Touches().First().phase < TouchPhase::Ended);
}

// Only begins the movement: the old flight of the pivot is cancelled so that it doesn't pull
// against the steps, and _currentPosition is set to where Glide starts. StepOperation then follows
// the object each frame.
void SimpleCamera::FollowObject() {
    auto& settings = advanced->currentSettings;
    Tweens::CancelTarget(GameCameraPivot);
    moveVelocity = {};
    if (settings.instantJumpToFollowObject && settings.followObject)
        GameCameraPivot->SetPosition(settings.followObject->Position());
    _currentPosition = GameCameraPivot->Position();
    HandleZoom(settings.time);
}
void SimpleCamera::GoToLocation() {
    auto& settings = advanced->currentSettings;
    Tweens::CancelTarget(GameCameraPivot);
    // A flight that can't be cancelled closes the input, and OnFrame then stops before fingers and
    // limits are handled.
    inputAllowed = settings.canCancel;
    moveVelocity = {};
    if (!settings.startFromCurrentPosition) GameCameraPivot->SetPosition(settings.startingPosition);
    _currentPosition = settings.targetPosition;
    if (settings.isInstant)
        GameCameraPivot->SetPosition(settings.targetPosition);
    else
        Tweens::Move(GameCameraPivot, settings.targetPosition, settings.time).Easing(EaseOf(settings.positionEaseType));
    HandleZoom(settings.time);
    // A little later than the flight itself, so that the pivot has arrived when OnLocationReached
    // reads its position.
    Tweens::After(settings.time + 0.05f, this, [this] { OnLocationReached(); });
}
// Leaves the pivot where it is and opens the input. The following is done by StepOperation.
void SimpleCamera::FallbackFollowObject() {
    _currentPosition = GameCameraPivot->Position();
    Tweens::CancelTarget(GameCameraPivot);
    inputAllowed = true;
    moveVelocity = {};
}

void SimpleCamera::Glide(const Vector3& target, float speed) {
    // Goes on from _currentPosition, not from the pivot, so whoever starts a movement has to set
    // it. At 60 frames per second a speed of 3 covers 0.05 of the rest in each frame, while 75
    // gives 1.25, clamped to 1, and so sits on the object at once.
    _currentPosition = Lerp(_currentPosition, target, Clamp01(Time::Delta() * speed));
    GameCameraPivot->SetPosition(_currentPosition);
}
// The settings are a reference to the running ones, so what is changed here and in
// OnLocationReached holds from the next frame on. Flights to a spot are moved by their tween, and
// here they just wait for a touch that may end them.
bool SimpleCamera::StepOperation() {
    auto& settings = advanced->currentSettings;
    Ptr<SceneObject> followed = settings.followObject;
    bool ends = settings.canCancel && IsTouched();
    switch (settings.Mode) {
        case Operation::None:
            return false;
        case Operation::FollowObject:
            moveVelocity = {};
            if (followed) Glide(followed->Position(), CameraFollowFocusSpeed);
            // An object that is gone ends the following, even where a touch couldn't.
            ends |= !followed;
            break;
        case Operation::FocusToSpot:
            moveVelocity = {};
            break;
        case Operation::FallbackFollow:
            if (!followed) return false;
            Glide(followed->Position(), 75);
            // Otherwise OnLocationReached would begin the same resting again, and the touch could
            // not get the camera away from the object.
            if (ends) settings.switchToFallbackFollowOnFinish = false;
            break;
    }
    if (!ends) return false;
    // Read before OnLocationReached, which can change the mode to FallbackFollow.
    bool isResting = settings.Mode == Operation::FallbackFollow;  // then the same finger drags the ground
    Tweens::CancelTarget(GameCameraPivot);
    OnLocationReached();
    return !isResting;
}

// The end of a movement, reached by time or by a touch. It either rests on the object in
// FallbackFollow mode, which the next touch ends, or closes the operation through CancelAll.
void SimpleCamera::OnLocationReached() {
    Guard("OnLocationReached", [&] {
        auto& settings = advanced->currentSettings;
        if (settings.enableInputOnFinish) inputAllowed = true;
        if (settings.switchToFallbackFollowOnFinish) {
            settings.Mode = Operation::FallbackFollow;
            settings.canCancel = inputAllowed = true;
        } else {
            advanced->CancelAll();
        }
        // Set after CancelAll, which clears currentInput.
        _currentPosition = currentInput = _lastTouchPosition = GameCameraPivot->Position();
        // A finger that is already dragging doesn't pull the ground along; StartTouch must come
        // first.
        _waitForTouch = true;
    });
}

void SimpleCamera::HandleZoom(float time) {
    auto& settings = advanced->currentSettings;
    if (!settings.controlZoom) return;
    // The upper bound is raised to the lower one if they cross, so the minimum wins.
    auto within = [&](float zoom) { return Clamp(zoom, FlooredMinZoom(), std::max(FlooredMinZoom(), MaxZoom())); };
    float target = within(settings.finishZoom);
    // A speed that is left over would make MoveZoom call StopCameraZoom in the next frame and so
    // cancel the animation begun here.
    zoomVelocity = 0;
    StopCameraZoom();
    if (settings.isInstant) return ApplyZoom(target);
    _isZoomAnimating = true;
    // Belongs to the camera's object, by which StopCameraZoom finds it. _zoom is set at each step,
    // because HandleOneFinger clears it, and without it MoveZoom would spring back against the
    // animation.
    Tweens::Value(within(settings.startFromCurrentZoom ? ZoomValue() : settings.startingZoom), target, time,
                  Bound(this,
                        [this](float zoom) {
                            _zoom = true;
                            ApplyZoom(zoom);
                        }))
        .Easing(EaseOf(settings.zoomEaseType))
        .Owner(GameCamera->Object())
        .OnComplete(Bound(this, [this] { _zoom = _isZoomAnimating = false; }));
}

// ---- Into a world --------------------------------------------------------------------------------------------------

static bool IsTutorialAttack() { return CSimulationHacks::IsTutorialAttack1(); }

float SimpleCamera::GetDefaultZoomByActiveWorld() const {
    auto settings = WorldSettingsData::Current();
    // An upright screen stands farther off: at an aspect of 0.8 it is 200 instead of 100.
    if (settings.isHomeWorld) return 100 * UprightPart();
    if (IsTutorialAttack() || settings.combatType == CombatType::Multiplayer ||
        settings.combatType == CombatType::Mission)
        return 100;
    // 100 if the limits allow it, else the nearer limit. A minimum above 100 is taken even if the
    // maximum is lower.
    return FlooredMinZoom() > 100 ? FlooredMinZoom() : std::min(MaxZoom(), 100.f);
}
float SimpleCamera::DetermineZoomDistance() const {
    auto settings = Velmo::Game::Instance->activeWorldSettings();
    if (settings.isHomeWorld || settings.combatType == CombatType::None ||
        settings.combatType == CombatType::Multiplayer)
        return GetDefaultZoomByActiveWorld();
    return CSimulationHacks::IsTutorialDefense() ? 100 : MaxZoom();
}

// Has to run before DoLoadZoom, which takes the place and zoom left here as the start of its
// flight. The camera waits up to 100 units farther out than the world's own zoom, with the input
// closed.
void SimpleCamera::DoLoadPrep() {
    GameCameraPivot->SetPosition({});
    inputAllowed = false;
    ApplyZoom(Clamp(DetermineZoomDistance() + 100, FlooredMinZoom(), std::max(FlooredMinZoom(), MaxZoom())));
    SetAsAudioListenerParent();
    bool fromOrigin = CSimulationHacks::IsTutorialDefense() && !IsTutorialAttack();
    auto tutorial = Tutorial::Instance();
    // Replaces the origin set above with the tutorial's starting point, except in its defence.
    if (!fromOrigin && tutorial && tutorial->Events) GameCameraPivot->SetPosition(tutorial->Events->startingPos);
    SavePos(GameCameraPivot->Position());
}

static bool IsMission(const std::string& id) {
    auto combat = Player::Combat();
    auto mission = combat && combat->Helper ? combat->Helper->missionData() : nullptr;
    return mission && mission->ID == id;
}

// In the first missions of an unfinished tutorial the combat display isn't faded in; the tutorial
// is told that the camera has come near.
static void ShowDisplay(const WorldSettingsData& settings) {
    auto hud = HudManager::Instance;
    bool isFirstMission = settings.combatType == CombatType::Mission && !Tutorial::IsDone() && Tutorial::IsEnabled() &&
                          (settings.missionIndex == 56 || settings.missionIndex == 57);
    if (settings.isHomeWorld)
        hud->Home->FadeInHome();
    else if (isFirstMission)
        EventsManager::TellSystem("CAMERA_ZOOMED_IN_TUT");
    else
        hud->Combat->FadeInHomeAndHideStuffShouldBeHidden();
}

// Where a world's buildings stand, or would stand if it weren't put aside.
static List<Vector3> PlacesIn(World& world, const Vector3& aside = {}) {
    List<Vector3> places;
    for (auto* building : world.GetBuildings()) places.Add(building->Object()->Position() - aside);
    return places;
}
// The board of a war puts the base aside.
static List<Vector3> PlacesAtHome() {
    auto home = Player::PrimaryWorld();
    return PlacesIn(*home, home->Object()->Position());
}
// Buildings that are destroyed or can't be targeted don't count, so the view fits what is left to
// attack. Without a battle the list is empty, and Frame then changes nothing.
static List<Vector3> PlacesOfEnemy() {
    List<Vector3> places;
    auto battle = CSimulationWorld::Instance;
    if (!battle || !battle->combatDraw) return places;
    for (auto& building : battle->combatDraw->Buildings()) {
        auto data = building ? building->GetData() : nullptr;
        if (data && data->IsAlive() && data->baseStats.objectType != CsObjectType::Untargetable)
            places.Add(building->Object()->Position());
    }
    return places;
}
// To the middle of the base, and so near that it fills two thirds of the screen.
static void Frame(const SimpleCamera& camera, const List<Vector3>& places, float nearest, float farthest,
                  CameraMovementSettings& flight) {
    // Without buildings the zoom and target that the caller has set remain, so they must be usable
    // by themselves.
    if (places.Empty()) return;
    auto eye = camera.GameCamera->Object(), pivot = camera.GameCameraPivot.Get();
    // Begins inside out, so that the first place sets both corners.
    Vector3 low{1e9f, 1e9f, 0}, high = low * -1;  // as the camera sees them: aside and above
    for (auto& place : places) {
        Vector3 seen = eye->ToLocal(place);
        low = Min(low, seen);
        high = Max(high, seen);
    }
    Vector3 middle = (low + high) / 2, size = high - low, along = pivot->Forward();
    float steepness = -along.y, part = 0.56f;  // with their walls and roofs it is more
    // Half the height seen at a distance of 1, of which the base may take 0.56. For a field of
    // view of 60 degrees that is 0.577 times 0.56, about 0.323.
    float above = std::tan(camera.GameCamera->fieldOfView * float(M_PI) / 360) * part;
    float aspect = camera.GameCamera->Aspect();
    // An aspect of 1.2 counts as 0.9, while 1.6 and wider stay as they are.
    if (aspect > 1) aspect *= std::min(1.0f, aspect / 1.6f);  // on tablets the panels at both sides take more of it
    // The width is turned into the height that it would need, and the larger one decides. A base
    // seen 60 high and 120 wide at an aspect of 2 needs 60 either way, so the zoom is 30 / 0.323,
    // about 93, before the bounds.
    flight.finishZoom = Clamp(std::max(size.y, size.x / aspect) / 2 / above, std::min(nearest, farthest), farthest);
    along.y = 0;
    // Added to the target, which must therefore be the pivot's present place, since the middle was
    // measured from the present view. A way along the ground looks shorter when seen at a slant,
    // so 10 units up the view at a steepness of 0.5 are 20 on the ground.
    flight.targetPosition += pivot->Right() * middle.x + along.Normalized() * (middle.y / steepness);
}

void SimpleCamera::DoLoadZoom() {
    auto world = WorldSettingsData::Current();
    bool isMission = world.combatType == CombatType::Mission,
         isMultiplayer = world.combatType == CombatType::Multiplayer;
    if (world.isHomeWorld || IsTutorialAttack()) Log::Info("Tutorial or HomeWorld");
    if (isMultiplayer) Log::Info("Multiplayer");
    if (isMission) Log::Info("Mission");
    // The flight started below closes the input again until it ends; enableInputOnFinish opens it
    // then.
    inputAllowed = true;

    CameraMovementSettings flight;
    flight.Mode = Operation::FocusToSpot;
    flight.controlZoom = flight.enableInputOnFinish = true;
    flight.startingZoom = ZoomValue();
    flight.finishZoom = world.isHomeWorld || world.combatType == CombatType::None ? GetDefaultZoomByActiveWorld() : 100;
    flight.time = world.isHomeWorld || isMultiplayer ? tweenLengthHome : tweenLengthCombat;
    flight.followSpeed = 1;
    // startFromCurrentPosition isn't set, so GoToLocation jumps to startingPosition, and without
    // this line that would be the default one.
    flight.startingPosition = flight.targetPosition = GameCameraPivot->Position();
    flight.targetPosition.y = 0;
    // The base to be framed is the player's own at home and in defence, the other one on a visit,
    // and the enemy's in an attack. Apart from visits this waits for the end of the tutorial,
    // which keeps the plain zoom chosen above.
    if ((world.isHomeWorld || (isMission && world.isDefense)) && Tutorial::IsDone())
        Frame(*this, PlacesAtHome(), 88, 100 * UprightPart(), flight);
    else if (world.isVisit)
        Frame(*this, PlacesIn(*Velmo::Game::Instance->SecondaryWorld()), 100, 140 * UprightPart(), flight);
    else if ((isMission || isMultiplayer) && !world.isDefense && Tutorial::IsDone())
        Frame(*this, PlacesOfEnemy(), 85, 140 * UprightPart(), flight);
    else if (IsTutorialAttack())
        flight.finishZoom *= UprightPart();  // the heroes and the base that they look at
    if (isMission && !world.isDefense && !Tutorial::IsDone() && IsMission("56")) flight.targetPosition = {-6, 0, -2};

    // On the first way home, while the war is calling, the flight prepared above is dropped for
    // one to the command center.
    if (world.isHomeWorld && !_hadFirstZoom && Tutorial::IsDone() && AllianceWar::IsCalling())
        TargetCommandCenter();
    else
        advanced->Play(flight);
    // Set after the test, so that later ways home within this camera's life take the usual flight.
    if (world.isHomeWorld) _hadFirstZoom = true;
    ShowDisplay(world);
}

void SimpleCamera::ShowHome() {
    CameraMovementSettings flight;
    flight.Mode = Operation::FocusToSpot;
    flight.isInstant = flight.controlZoom = flight.enableInputOnFinish = true;
    flight.startFromCurrentPosition = true;
    // Both the zoom used when there are no buildings and the farthest that Frame may choose: 130
    // on a wide screen, 200 at an UprightPart of 2.
    flight.finishZoom = std::max(130.0f, 100 * UprightPart());
    flight.targetPosition = GameCameraPivot->Position();
    flight.targetPosition.y = 0;
    Frame(*this, PlacesAtHome(), 88, flight.finishZoom, flight);
    advanced->Play(flight);
}

// Starts from wherever the camera is. With a commandCenterZoom of 10 and a minimum of 50, an
// UprightPart of 2.4 counts as 1.8 and gives a zoom of 90, which HandleZoom still keeps within the
// limits.
void SimpleCamera::TargetCommandCenter() {
    CameraMovementSettings flight;
    flight.Mode = Operation::FocusToSpot;
    flight.controlZoom = flight.startFromCurrentZoom = flight.startFromCurrentPosition = true;
    flight.enableInputOnFinish = true;
    // Upright, its banners would hang behind the bars at the top.
    flight.finishZoom = std::max(commandCenterZoom, FlooredMinZoom()) * std::min(UprightPart(), 1.8f);
    flight.time = 1.5f;
    flight.targetPosition = commandCenterPosition;
    advanced->Play(flight);
}
