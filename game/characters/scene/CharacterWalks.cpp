/*
 * Moves characters about the home world, in one of two modes that OnLateFrame picks. A path walk,
 * marked by PrimaryWorldWalk, follows the points of _path and ends by telling a callback; camp
 * life pauses while it lasts. Otherwise a character that has a camp or a hideout, and isn't a
 * hero, strolls to random points there whenever its timer runs out. Both modes advance through
 * StepTo and count time in frame deltas. Unit::OnFirstTimeAppear clears the state of both, since a
 * pooled figure brings its old state along.
 */
#include "game/characters/home/PathfindingJPS.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/core/hub/Game.h"
#include "game/core/util/Geometry.h"
#include "game/data/definitions/CharacterData.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/World.h"

// How characters walk on the home world: to where they live, and about it.

static constexpr float RoofHeight = 1.5f;
static constexpr float RestoredFlightHeight = 2.5f;

// The point is lifted or lowered to the figure's own height so that the figure doesn't tilt. A
// point almost on top of it gives no direction and leaves the facing as it is.
static void Face(SceneObject& figure, Vector3 point) {
    point.y = figure.Position().y;
    if (Distance(figure.Position(), point) > 0.001f) figure.LookAt(point);
}
// Whether it is there now.
static bool StepTo(SceneObject& figure, const Vector3& point, float speed) {
    // The step can't overshoot: at speed 2 and a frame of 0.1 s it covers 0.2, so with 0.15 left
    // the figure lands exactly on the point and the next line reports arrival.
    figure.SetPosition(MoveToward(figure.Position(), point, speed * Time::Delta()));
    return Distance(figure.Position(), point) < 0.00001f;
}

// ---- A walk

// Aircraft keep their height on the way.
static Vector3 OnTheWay(const Character& character, Vector3 point) {
    if (character.charData->IsAirUnit()) point.y += character.charData->unitGroundOffest;
    return point;
}
void Character::FindPrimaryWorldPathAndGo(const Vector3& target, std::function<void(Ptr<Character>)> callbackOnFinish) {
    // A callback still waiting from an earlier walk is replaced without being called. Use
    // FinishWalk first if its owner has to hear of the end.
    primaryWorldWalkFinishedCallback = std::move(callbackOnFinish);
    if (charData->IsHumanoid()) {
        if (LevelRenderer) LevelRenderer->Object()->SetActive(true);
        if (visualLogic()) visualLogic()->PlayMoveAnimation();
    }
    PrimaryWorldWalk = true;
    auto world = Velmo::Game::Instance->ActiveWorld();
    auto from = world->GetChunk(Object()->Position(), true);
    // A target of zero length means that no particular place was asked for, so the search is given
    // an unoccupied chunk.
    bool isAnywhere = target.Length() < 0.00001f;
    auto to = isAnywhere ? world->GetUnoccupiedChunk() : world->GetChunk(target, true);
    _path = {from->localPosition(), target};
    if (PathfindingJPS::instance) _path = PathfindingJPS::instance->FindHomePath(from, to, target);
    // Point 0 is where the figure already stands, so the walk starts with point 1. With a single
    // point or none it heads for its own chunk and finishes there.
    _waypointIndex = _path.Count() > 1 ? 1 : 0;
    primaryWorldWalkTarget = OnTheWay(*this, _path.Count() > 1 ? _path[1] : from->localPosition());
}
static void Walk(Character& character) {
    if (!character.isAlive()) return;
    Face(*character.Object(), character.primaryWorldWalkTarget);
    if (!StepTo(*character.Object(), character.primaryWorldWalkTarget, character.Stats.BaseMovementSpeed)) return;
    // For a path of three points the index goes 1, 2 and then 3, which ends the walk.
    if (++character._waypointIndex >= character._path.Count()) return character.PrimaryWorldWalkFinished();
    character.primaryWorldWalkTarget = OnTheWay(character, character._path[character._waypointIndex]);
}
void Character::FinishWalk() {
    if (PrimaryWorldWalk) PrimaryWorldWalkFinished();
}
void Character::PrimaryWorldWalkFinished() {
    // The flag and the callback are both cleared before the call. So the callback may start a new
    // walk that isn't wiped afterwards, and finishing twice tells nobody twice.
    PrimaryWorldWalk = false;
    if (auto tell = std::exchange(primaryWorldWalkFinishedCallback, {})) tell(this);
}
void Character::WorldChanged(const WorldSettingsData& newWorld) {
    // The unit is put under its camp first, so whoever is told of the walk's end finds it there
    // already.
    ForcePlaceUnitOnCamp();
    FinishWalk();
}
void Character::ForcePlaceUnitOnCamp() {
    if (!placedArmyCamp || Object()->Parent() == placedArmyCamp->Object()) return;
    Object()->SetParent(placedArmyCamp->Object());
    Object()->SetLocalPosition({});
}

// ---- Life in a camp or on the hideout's roof

void Character::OnCancelMoveBecauseOfCampMove(bool forceValue) {
    if (!forceValue && !campWalking) return;
    campWalking = false;
    if (visualLogic()) visualLogic()->PlayIdleAnimation();
}
void Character::OnRestorePositionInCamp() {
    bool flies = charData->IsAirUnit();
    Vector3 place;
    if (placedArmyCamp) {
        place = VectorUtility::RandomSquarePosition(placedArmyCamp->Object()->Position(), 1);
        if (flies) place.y += RestoredFlightHeight;
    } else if (placedHideout) {
        place = VectorUtility::RandomSquarePosition(placedHideout->Object()->Position(), 0.5f);
        place.y += flies ? RestoredFlightHeight : RoofHeight;
    } else {
        return;
    }
    Object()->SetPosition(place);
    Object()->SetEuler({0, float(Random::Shared().Range(0, 360)), 0});
}
static Ptr<Machinery> AsAircraft(Character& character) {
    return character.charData->IsAirUnit() ? As<Machinery>(&character) : nullptr;
}
static void SetOff(Character& character) {
    // A new wait is drawn even if the next check gives up, so the attempt is repeated after some
    // seconds and not in every frame.
    character.campWaitForMove = Random::Shared().Range(2.0f, 6.0f);
    bool isCamp = character.placedArmyCamp != nullptr;
    Ptr<WorldObject> home = isCamp ? Ptr<WorldObject>(character.placedArmyCamp) : character.placedHideout;
    if (!home->rootChunk()) return;  // its world is being rebuilt
    character.campWalking = true;
    character.campWalkTarget = VectorUtility::GetRandomOutlineChunkPosition(home);
    // The roof is smaller than the ground below it.
    if (!isCamp) character.campWalkTarget = Lerp(home->Object()->Position(), character.campWalkTarget, 0.5f);
    character.campWalkTarget.y = isCamp ? 0 : RoofHeight;
    if (character.visualLogic()) character.visualLogic()->PlayMoveAnimationInstant(true);
    if (auto aircraft = AsAircraft(character)) aircraft->OnSetFly();
}
static void Stroll(Character& character) {
    // Only x and z are walked. Taking over the present height keeps aircraft in the air and roof
    // dwellers on the roof.
    character.campWalkTarget.y = character.Object()->Position().y;
    if (!AsAircraft(character)) Face(*character.Object(), character.campWalkTarget);
    float speed = character.charData->GetLevelData(character.Stats.Level)->movementSpeed;
    if (!StepTo(*character.Object(), character.campWalkTarget, speed)) return;
    character.campWalking = false;
    if (character.visualLogic()) character.visualLogic()->PlayIdleAnimation();
    // Who stayed behind when the camp was moved belongs to it again.
    auto camp = character.placedArmyCamp;
    if (camp && !camp->isMoving() && character.Object()->Parent() != camp->Object())
        character.Object()->SetParent(camp->Object(), true);
}
static void LiveInCamp(Character& character) {
    if (!Velmo::Game::Instance) {
        // The flag makes the cancelling happen once while there is no home game. When there is one
        // again, the exchange below clears it and gives the unit a fresh place, also once.
        if (!character.needResetHomeVisit) character.OnCancelMoveBecauseOfCampMove(true);
        character.needResetHomeVisit = true;
        return;
    }
    if (std::exchange(character.needResetHomeVisit, false)) character.OnRestorePositionInCamp();
    if (auto aircraft = AsAircraft(character)) aircraft->OnUpdateAngle();
    if (character.campWalking) Stroll(character);
    // The wait runs on during a stroll, so a long stroll can be replaced by one to a new point
    // before it arrives.
    character.campWaitForMove -= Time::Delta();
    if (character.campWaitForMove <= 0) SetOff(character);
}
// It may have lived elsewhere before it went to the pool: who comes from a camp to the hideout's roof stays there.
void Unit::OnFirstTimeAppear() {
    Character::OnFirstTimeAppear();
    placedArmyCamp = nullptr;
    placedHideout = nullptr;
    campWalking = PrimaryWorldWalk = false;
    primaryWorldWalkFinishedCallback = {};
    Object()->SetLocalScale(1);
}
void Character::OnLateFrame() {
    if (PrimaryWorldWalk) return Walk(*this);
    if ((placedArmyCamp || placedHideout) && !As<Hero>(this)) LiveInCamp(*this);
}
