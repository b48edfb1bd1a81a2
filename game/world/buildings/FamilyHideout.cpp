/*
 * Keeps the donated units twice: as counted stacks in troops, and as pooled figures on the roof in
 * listOfUnits. Donations are added through AddTroops, a full list from the server replaces
 * everything through TakeTroops, and UseTroop takes units out again. Whoever changes one list must
 * change the other too.
 */
#include "game/world/buildings/FamilyHideout.h"

#include "game/characters/scene/CharacterEffects.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/effects/HeroEffect.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/pools/Pooling.h"
#include "game/core/util/Geometry.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/ProfileRecords.h"
#include "game/world/buildings/KindRenderers.h"

FIELDS(FamilyHideout, BASE(DefenseBuilding))
FIELDS(FamilyHideoutData, BASE(DefenseBuildingData))

void FamilyHideout::OnInitRoofcampers() {
    for (auto& troop : troops)
        for (int i = 0; i < troop.amount; i++) PlaceOnRoof(troop.id, troop.level);
}
// Takes units out of the stacks that match, then as many figures off the roof. With 3 in the stack
// and 5 asked for, gone becomes 3 and the amount -2, so the stack is removed and three figures
// leave.
void FamilyHideout::UseTroop(const CharacterInfo& info) {
    int gone = 0;
    for (auto& troop : troops) {
        if (!troop.CanStack(info)) continue;
        // Counted before the subtraction, while the amount still tells how many units there really
        // were.
        gone += std::min(troop.amount, info.amount);
        troop.amount -= info.amount;
    }
    troops.RemoveAll([&](auto& troop) { return troop.CanStack(info) && troop.amount < 1; });
    for (; gone > 0; gone--) LeaveRoof(info.id);
}
void FamilyHideout::ToggleBrokenState(bool isRepaired) {
    _isRepaired = isRepaired;
    RefreshLevelRenderer();
}
void FamilyHideout::RefreshLevelRenderer() {
    DefenseBuilding::RefreshLevelRenderer();
    // The renderer may be missing or of another kind; then only the base class's refresh takes
    // effect.
    if (auto look = As<FamilyHideoutRenderer>(_renderer)) look->OnManageState(!_isRepaired);
    OnManageLight(false);
}
void FamilyHideout::InitFromJson(const BuildingDataJson& json) {
    DefenseBuilding::InitFromJson(json);
    if (!_isRepaired) offlineDamage = 0;  // a ruin doesn't rise again
}
void FamilyHideout::DebugAddTroops(int type, int level, int amount) { troops.Add({type, level, amount, true}); }

// ---- Room for more

int FamilyHideout::CurrentCapacity() const {
    // Room is counted in capacity, not in heads: two units of 5 and three of 1 take 13. An id
    // without character data takes none.
    int taken = 0;
    for (auto& troop : troops)
        if (auto data = Database::Characters()->GetCharacterData(troop.id)) taken += data->unitCapacity * troop.amount;
    return taken;
}
static bool MayAsk(const FamilyHideout& hideout) {
    return !hideout.builderProcessActive() && hideout.IsRepaired() && Player::hasFamily();
}
// Both queries are false while a builder works here, the hideout is broken or the player has no
// family. Otherwise exactly one is true: with a maximum of 20, 19 taken still allows a request and
// 20 doesn't.
bool FamilyHideout::CanRequest() const { return MayAsk(*this) && CurrentCapacity() < levelData()->unitMaximumCapacity; }
bool FamilyHideout::CantRequestBecauseOfCapacity() const {
    return MayAsk(*this) && CurrentCapacity() >= levelData()->unitMaximumCapacity;
}
std::string FamilyHideout::Caption() const {
    std::string name = DefenseBuilding::Caption();
    return _isRepaired ? name + Format(" ({0}/{1})", CurrentCapacity(), levelData()->unitMaximumCapacity) : name;
}

// ---- Units arrive, and stand on the roof

void FamilyHideout::ReceiveTroopsFromServer(const Json& json) {
    // These donations come on top of what is there; the event fires once, after the last of them.
    for (auto& donation : json["data"].Items()) AddTroops(FromJson<CharacterInfo>(donation));
    onEvent.FireEvent("TROOPS_DONATED");
}
void FamilyHideout::AddTroops(const CharacterInfo& donation) {
    if (auto donations = Player::Current()->unitDonations) donations->received += donation.amount;
    // Units that can stack raise the amount of the stack already there; others start a new one.
    auto known = troops.Find([&](auto& troop) { return troop.CanStack(donation); });
    known ? void(known->amount += donation.amount) : void(troops.Add(donation));
    InitAmountIndicator();
    for (int i = 0; i < donation.amount; i++) PlaceOnRoof(donation.id, donation.level);
}
void FamilyHideout::PlaceOnRoof(int id, int lvl) {
    auto unit = Pooling::GetCharacter(id);
    // If the pool gives no unit, the stack keeps its count but has one figure fewer on the roof.
    if (!unit) return;
    auto effects = unit->characterEffects();
    if (effects && effects->effectRest) effects->effectRest->Stop();
    unit->placedHideout = this;
    listOfUnits.Add(unit);
    PlaceUnit(unit, lvl);
}
void FamilyHideout::PlaceUnit(Ptr<Character> unit, int lvl) {
    constexpr float roof = 1.5f;
    auto data = unit->charData;
    auto figure = unit->Object();
    figure->SetParent(Object(), true);
    // Scattered around the hideout's centre, so figures may overlap. Air units take their height
    // from their own data, the others stand 1.5 above the hideout's position.
    figure->SetPosition(VectorUtility::RandomSquarePosition(Object()->Position(), 0.5f) +
                        Vector3{0, data->IsAirUnit() ? data->unitGroundOffest : roof, 0});
    figure->SetLocalEuler({0, float(Random::Shared().Range(0, 360)), 0});
    figure->SetLocalScale(0.75f);
    if (unit->healthbar()) unit->healthbar()->SetStyle(TeamType::Friendly);
    if (auto machine = As<Machinery>(unit)) machine->CreateByLevel(lvl);
    if (auto soldier = As<Infantry>(unit)) soldier->CreateByLevel(lvl);
    data->CreateAppearEffect(figure->Position(), nullptr);
}
// Removes one figure with this id, whatever its level, and does nothing if there is none. It goes
// back to the pool before its entry is removed, because the pointer found points into the list.
void FamilyHideout::LeaveRoof(int id) {
    auto unit = listOfUnits.Find([id](auto& one) { return one && one->charData->id() == id; });
    if (!unit) return;
    Pooling::ReturnObject((*unit)->Object());
    listOfUnits.RemoveAt(int(unit - listOfUnits.Data()));
}
void FamilyHideout::OnClearDonatedTroops() {
    troops.Clear();
    for (auto& unit : listOfUnits)
        if (unit) Pooling::ReturnObject(unit->Object());
    listOfUnits.Clear();
}
void FamilyHideout::TakeTroops(const List<CharacterInfo>& units) {
    auto isKnown = [&](auto& unit) {
        return troops.Any([&](auto& troop) { return troop.CanStack(unit) && troop.amount == unit.amount; });
    };
    // The same stacks in another order change nothing, so the figures stay where they are and no
    // event fires. A single amount going from 3 to 4 rebuilds the whole roof.
    if (units.Count() == troops.Count() && !units.Any([&](auto& unit) { return !isKnown(unit); })) return;
    OnClearDonatedTroops();
    // Must be set before OnInitRoofcampers, which places figures from this list.
    troops = units;
    OnInitRoofcampers();
    InitAmountIndicator();
    onEvent.FireEvent("TROOPS_DONATED");
}
void FamilyHideout::MoveRenderer(const Vector3& pos) {
    // The figures hang on the hideout's object and not on its renderer, so they need the same
    // shift. It is measured before the base class moves the renderer: from x 1 to x 3, each figure
    // goes 2 further.
    Vector3 shift = pos - _renderer->Object()->LocalPosition();
    for (auto* unit : Object()->GetAllBelow<Character>()) {
        unit->Object()->SetLocalPosition(unit->Object()->LocalPosition() + shift);
        unit->OnCancelMoveBecauseOfCampMove(false);
    }
    DefenseBuilding::MoveRenderer(pos);
}
// The family's holder shows only in a home world, for a player with a family, and unless the
// caller forces it off.
void FamilyHideout::OnManageLight(bool forceHide) {
    auto look = As<FamilyHideoutRenderer>(_renderer);
    if (!look || !look->familyHolder) return;
    look->familyHolder->SetActive(!forceHide && WorldSettingsData::Current().isHomeWorld && Player::hasFamily());
}
