/*
 * Runs an army camp: counts the spots its units take, walks new units in from the building that
 * trained them and shows or hides them with the builders. A walker waits in _placingCharacters
 * with its spots already counted, until OnWalkFinished hands it to PlaceUnit. Units that have
 * arrived are children of the camp's object, and GetAllUnits finds them that way. Moving the camp
 * cuts them loose, and FetchUnits brings them back when construction starts. The booster effect
 * follows events between OnFirstFrame and OnDestroyed.
 */
#include "game/world/buildings/RallyPoint.h"

#include "game/army/RecruitmentManager.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/Character.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/core/util/Geometry.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/gear/items/CollectionItem.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/tutorial/Tutorial.h"
#include "game/world/buildings/BoosterEffect.h"
#include "game/world/grid/World.h"

FIELDS(RallyPoint, BASE(Velmo::Building))

using Booster = CollectionItem_BoosterType;

// ---- Its units

int RallyPoint::FreeSpots() const { return levelData()->unitMaximumCapacity - takenSpots; }
// Adds to the count in spite of its name: with 20 taken, a unit of 5 makes 25. Calling it twice
// for one unit would count it twice.
void RallyPoint::SetTakenSpots(Ptr<Character> unit) { takenSpots += unit->charData->unitCapacity; }

static BuildingType TrainedIn(const CharacterData& unit) {
    // In the tutorial units set out from headquarters, whatever their kind. Later, what is neither
    // infantry nor air comes from the vehicle factory.
    if (!Tutorial::IsDone()) return BuildingType::VelmoHeadquarters;
    return unit.IsInfantryUnit() ? BuildingType::VelmoInfantryFactory
           : unit.IsAirUnit()    ? BuildingType::VelmoAircraftFactory
                                 : BuildingType::VelmoVehicleFactory;
}
void RallyPoint::WalkAndPlaceUnit(Ptr<Character> unit, bool instantPlace) {
    if (!unit) return;
    unit->ResetHitpoints(false);
    if (unit->healthbar()) unit->healthbar()->Object()->SetActive(false);
    unit->Object()->SetActive(true);
    bool walks = !instantPlace && WorldSettingsData::Current().isHomeWorld;
    auto factory = walks ? Player::PrimaryWorld()->GetBuildingByType(TrainedIn(*unit->charData)) : nullptr;
    // No walk is possible without a starting point: instant placing, a foreign world or a missing
    // factory all put the unit straight into the camp, and its spots are counted there.
    if (!factory) return PlaceUnit(unit, false, true);
    _placingCharacters.Add(unit);
    // Without a parent the walker doesn't move with the camp, and GetAllUnits doesn't find it.
    // That is why _placingCharacters has to remember it.
    unit->Object()->SetParent(nullptr);
    unit->Object()->SetPosition(factory->Object()->Position() + Vector3{0, 0, -1.2f});
    // Counted at departure, so units trained meanwhile can't take the same spots. The arrival must
    // therefore not count again.
    SetTakenSpots(unit);
    unit->FindPrimaryWorldPathAndGo(VectorUtility::GetRandomOutlineChunkPosition(this),
                                    Bound(this, &RallyPoint::OnWalkFinished));
}
void RallyPoint::PlaceUnit(Ptr<Character> unit, bool positionStays, bool isSetTakenSpots) {
    // False for a unit that was counted before, such as one that walked in or was left behind by a
    // move.
    if (isSetTakenSpots) SetTakenSpots(unit);
    auto figure = unit->Object();
    figure->SetParent(Object(), true);
    Vector3 place = positionStays ? figure->Position() : VectorUtility::GetRandomOutlineChunkPosition(this);
    // A unit that walked in keeps its spot and takes just the height of the camp. Others get a
    // random place on the outline and a random turn. Air units are then raised in both cases.
    if (positionStays)
        place.y = Object()->Position().y;
    else
        figure->SetLocalEuler({0, float(Random::Shared().Range(0, 360)), 0});
    if (unit->charData->IsAirUnit()) place.y += unit->charData->unitGroundOffest;
    figure->SetPosition(place);
    if (builderProcessActive()) figure->SetActive(false);  // with the others, until the builders leave
}
void RallyPoint::OnWalkFinished(Ptr<Character> unit) {
    if (!unit) return;
    // Leaves the list before it is placed, so that it is not both a walker and a resident, and a
    // later move won't send it walking again.
    _placingCharacters.Remove(unit);
    if (auto looks = unit->visualLogic()) looks->PlayIdleAnimation();
    PlaceUnit(unit, true, false);
}
List<Character*> RallyPoint::GetAllUnits(bool includeInactive) {
    return Object()->GetAllBelow<Character>(includeInactive);
}
void RallyPoint::OnRefreshUnitRenderes() {
    for (auto* unit : GetAllUnits(true)) unit->RefreshLevelRenderer();  // builders may hide them
    for (auto& unit : _placingCharacters)
        if (unit && unit->Object()->IsActive()) unit->RefreshLevelRenderer();
}
void RallyPoint::OnManageVisibleTroops(bool _visible) {
    for (auto* unit : GetAllUnits(true)) unit->Object()->SetActive(_visible);
}
void RallyPoint::Clear() {
    takenSpots = 0;
    for (auto* unit : GetAllUnits(false)) {
        // Switched off and handed back to the pool instead of destroyed, so the same object can
        // serve another unit.
        unit->Object()->SetActive(false);
        Pooling::ReturnObject(unit->Object());
    }
}
void RallyPoint::VisualStateSetNormal() {
    Building::VisualStateSetNormal();
    OnManageVisibleTroops(true);
}
// Who still stands where the camp was before it was moved.
static void FetchUnits(RallyPoint& camp) {
    auto army = Managers::Recruitment();
    if (!army) return;
    for (auto& [id, units] : army->ArmyCampUnits)
        for (auto& unit : units) {
            bool isAway = unit && unit->placedArmyCamp == &camp && unit->Object()->Parent() != camp.Object();
            // Walkers also have another parent, but they arrive by themselves. Placing them here
            // would cut their walk short.
            if (!isAway || camp._placingCharacters.Contains(unit)) continue;
            unit->OnCancelMoveBecauseOfCampMove(true);
            camp.PlaceUnit(unit, false, false);
        }
}
void RallyPoint::VisualStateSetConstruct() {
    Building::VisualStateSetConstruct();
    // Must come before the hiding: OnManageVisibleTroops reaches children of the camp, and the
    // units left behind become children again here.
    FetchUnits(*this);
    OnManageVisibleTroops(false);
}
void RallyPoint::VisualStateSetDestruct() {
    Building::VisualStateSetDestruct();
    OnManageVisibleTroops(true);
}

// ---- It is moved: who stands there stays behind and follows later

void RallyPoint::MoveRenderer(const Vector3& pos) {
    Building::MoveRenderer(pos);
    // A move of practically nothing keeps the units attached, so they aren't scattered for no
    // reason.
    if (pos.Length() < 0.00001f) return;
    for (auto* unit : GetAllUnits(false)) unit->Object()->SetParent(nullptr, true);
}
void RallyPoint::OnMoved() {
    Building::OnMoved();
    if (_placingCharacters.Empty()) return;
    Vector3 place = VectorUtility::GetRandomOutlineChunkPosition(this);
    // Goes through a copy, because OnWalkFinished removes units from _placingCharacters. All
    // walkers get the same new goal, picked once above.
    for (auto& unit : List<Ref<Character>>(_placingCharacters))
        if (unit) unit->FindPrimaryWorldPathAndGo(place, Bound(this, &RallyPoint::OnWalkFinished));
}

// ---- Boosters

void RallyPoint::OnFirstFrame() {
    Building::OnFirstFrame();
    UserBoosters::BoostUpdate.Add(this, &RallyPoint::OnChangedBoosterState);
}
void RallyPoint::OnDestroyed() {
    Building::OnDestroyed();
    UserBoosters::BoostUpdate.Remove(this, &RallyPoint::OnChangedBoosterState);
}
void RallyPoint::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) {
    Building::SetImportData(data, uniqueId, team);
    if (!data->isBoosted) return;
    _isBoosting = true;
    ToggleBooster();
}
void RallyPoint::RecheckForBooster() {
    OnChangedBoosterState(Booster::Army, BoosterEffect::MultiplierOf(Booster::Army));
    auto army = Managers::Recruitment();
    // Runs after the flag is set, and at home only, so the camps are refreshed with the new
    // booster state.
    if (army && _world && _world->settings().isHomeWorld) army->OnRefreshArmyCamps();
}
void RallyPoint::OnChangedBoosterState(Booster type, float value) {
    if (!BoosterEffect::CountsFor(*this)) return;
    // Other booster types leave the flag alone, but the effect is still brought in line with it
    // below.
    if (type == Booster::Army) _isBoosting = value > 1;
    ToggleBooster();
}
void RallyPoint::ToggleBooster() { BoosterEffect::Show(*this, BoosterInstance, _isBoosting); }
void RallyPoint::OnLevelChanged() {
    Building::OnLevelChanged();
    BoosterEffect::FitToLevel(*this, BoosterInstance);
}
