/*
 * Carries what buildings and characters share in a fight: team, hit points and their bar, debuffs,
 * bonuses from linked towers, the cells they stand on, aiming points and markers. Damage and
 * healing both end in SetHitpoints, which clamps the value, tells the listeners, updates the bar
 * and calls OnDie once nothing is left. Questions about cells give a character's single current
 * cell, or else pick from the building's stored cells row by row. Much of it depends on the world
 * the object is in, so code that needs one checks for it first.
 */
#include "game/world/objects/WorldObject.h"

#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/replay/ReplayDataStruct.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/widgets/WorldMarkers.h"
#include "game/combat/sim/records/ConfigurationRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/hud/DisplayHelpers.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/FillBars.h"
#include "game/world/buildings/GoldBuildings.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/defence/Traps.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Obstacle.h"

ENUM(TeamType, Friendly, Enemy)
ENUM(ObjectDeathReason, DiedInCombat, DuringInitialization, DuringAnimation)
FIELDS(WorldObject, BASE(BaseBehaviour), active, isTargettable, isTransforming, _teamType, _projectileTarget,
       disableIconY, showHealthBar, redTeamIndicator)

static Ptr<CombatManager> Battle() {
    // Either the combat or its manager may be missing, and both cases come out as null.
    auto combat = Player::Combat();
    return combat ? combat->Manager.Get() : nullptr;
}
// The record of the battle between objects of the scene; none at home.
static Shared<ReplayDataStruct> Record() {
    auto battle = Battle();
    return battle ? battle->ReplayData : nullptr;
}

void WorldObject::SetWorld(Ptr<World> world) { _world = world; }
// Changes the red indicator but not the bar; SetTeamType below does the reverse, so neither
// replaces the other.
void WorldObject::SetTeam(TeamType team) {
    _teamType = team;
    ToggleRedIndicator(team);
}
void WorldObject::SetTeamType(TeamType team) {
    _teamType = team;
    if (_healthBar) _healthBar->SetStyle(team);
}
void WorldObject::ToggleRedIndicator(TeamType team) {
    // Only ever hides the indicator: for an enemy it is left as it was.
    if (redTeamIndicator && team != TeamType::Enemy) redTeamIndicator->SetActive(false);
}

// ---- Hit points

// At home only buildings show their health, and only while they rise from what was destroyed.
static bool NeedsHealthBar(Ptr<const WorldObject> object) {
    auto building = As<const Velmo::Building>(object);
    if (building && building->offlineDamage > 0) return true;
    // Without a world the combat type counts as None, which leaves offline damage as the only way
    // to a bar. In a battle, characters get one in any type of combat, buildings only in a raid,
    // and traps not even there.
    auto combat = object->world() ? object->world()->settings().combatType : CombatType::None;
    return building ? combat == CombatType::Raid && !building->isTrap() : combat != CombatType::None;
}
void WorldObject::OnFirstTimeAppear() {
    if (!Velmo::Game::Instance || As<Obstacle>(this) || As<Decor>(this)) return;
    CalculateCombatStats();
    // The check for an existing bar keeps a second call from hanging another one on the object.
    if (!_healthBar && showHealthBar && NeedsHealthBar(this) && Database::Prefabs().HPBar)
        _healthBar = Database::PrefabFunctions::CreateHPBar(Object(), healthPosition(), _teamType, this, false);
    ResetHitpoints(false);
    ForceUpdateHealthPostiion();
}
void WorldObject::SetHitpoints(float hitpoints, bool refreshHealth, ObjectDeathReason reason, bool isFromActualDamage) {
    // With a maximum of 100, 130 is stored as 100 and -5 as 0, so callers may pass a plain sum or
    // difference.
    Stats.Hitpoints = Clamp(hitpoints, 0.0f, Stats.MaxHitpoints);
    onEvent.FireEvent("HITPOINTS_CHANGED", New<DataObject>("worldObject", this, "hitpoints", hitpoints));
    OnHitpointsChanged(Stats.Hitpoints);
    // Only the headquarters in a defence world feeds the core bar on the combat screen.
    if (As<Velmo::Headquarters>(this) && _world && _world->settings().isDefense) {
        auto& core = HudManager::Instance->Combat->_coreFillbar;
        core->current = hitpoints / Stats.MaxHitpoints;
        core->Set();
    }
    // A dead object gets its bar emptied here even if refreshHealth is false, and returns before
    // the armed event.
    if (!isAlive()) {
        if (_healthBar) _healthBar->SetPercentage(0);
        onEvent.FireEvent("HITPOINTS_EMPTY", New<DataObject>("worldObject", this));
        OnDie(reason);
        return;
    }
    // The event goes out for every living object; only traps add data to it, so listeners can't
    // count on finding "isProcessing".
    auto armed = New<DataObject>();
    if (auto trap = As<Trap>(this)) {
        // At home the builder's process tells whether the trap is being worked on; elsewhere the
        // trap itself has to be asked.
        bool isHome = _world && _world->settings().isHomeWorld;
        armed->Add("isProcessing", isHome ? trap->builderProcessActive() : trap->IsProcessingOutsidePrimaryWorld());
    }
    onEvent.FireEvent("TRAP_ARMED", armed);
    if (refreshHealth) RefreshHealthbar();
}

static void ShowDamage(float amount, const Vector3& position) {
    // The pool may have no number to give; then the damage is dealt without being shown.
    if (auto number = Pooling::GetObject("TEXT_DAMAGE")) number->Get<DamageText>()->Show(amount, position, true);
}
// The second battle of the tutorial is a little harder for heroes.
static bool IsSecondLesson() {
    auto tutorial = Tutorial::Instance();
    return !Tutorial::IsDone() && tutorial->IsDumboCompleted() && !tutorial->IsDumbo2Completed();
}
// Returns true only if the damage came to nothing or the target was already dead. It is false
// after a real hit, and also for obstacles and decor, which take no damage.
bool WorldObject::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                                  bool dealDamageToShield, bool rolledCrit) {
    if (attacker) lastAttacker = attacker;
    if (As<Obstacle>(this) || As<Decor>(this)) return false;
    // Only a character hit by another character makes the attacker taunt; hits on buildings don't.
    if (auto character = As<Character>(attacker); character && As<Character>(this)) character->Taunt();
    // Recorded before resistance and the tutorial's factor, so the record holds the amount as it
    // was dealt out.
    if (auto record = Record()) record->AddDamage(this, attacker, isAbility, amount, rolledCrit);
    // Resistance is a percentage: 200 damage against 25 leaves 150. From 100 upwards nothing is
    // left, and the check for amount <= 0 below ends the call.
    if (Stats.DamageResistance > 0) amount -= amount * Stats.DamageResistance / 100;
    if (As<Hero>(this) && IsSecondLesson()) amount *= 1.15f;
    if (doVisuals) ShowDamage(amount, Object()->Position());
    if (amount <= 0 || !isAlive()) return true;

    // In a replay the record says who dies.
    if (WorldSettingsData::Current().isReplay) amount = std::min(amount, Stats.Hitpoints - 1);
    // In a replay the cap above leaves at least 1: a hit of 80 on 50 hit points is cut to 49.
    float left = Stats.Hitpoints - amount;
    // Despite its name, "damageTotal" carries the percentage that remains: 50 left of 200 gives
    // 25.
    onEvent.FireEvent("HITPOINTS_REMOVED",
                      New<DataObject>("hitpoints", amount, "damageTotal", left * 100 / Stats.MaxHitpoints));
    // Outside a running battle the death counts as DuringAnimation, so OnDie leaves early and
    // neither records it nor hands out a bonus.
    bool isBattle = Battle() && Battle()->State() == MatchState::Battle;
    SetHitpoints(left, true, isBattle ? ObjectDeathReason::DiedInCombat : ObjectDeathReason::DuringAnimation, true);
    return false;
}
void WorldObject::AddHitpoints(float amount, Ptr<WorldObject> source, bool isAbility) {
    if (amount <= 0 || hitpointsFull()) return;
    // Goes through the same clamp as damage, so healing 30 at 90 of 100 stops at 100.
    SetHitpoints(Stats.Hitpoints + amount, true, ObjectDeathReason::DiedInCombat, true);
    if (auto record = Record()) record->AddDamage(this, source, isAbility, amount, false);
}
void WorldObject::OnDie(ObjectDeathReason reason) {
    Log::Debug("world object die : " + Object()->name + " reason : " + ToText(reason));
    // Deaths while objects are set up or animated are only logged; what follows belongs to
    // battles.
    if (reason != ObjectDeathReason::DiedInCombat) return;
    if (auto record = Record()) record->AddDeath(this);
    // Searches from the end of the list, so only the last DamageAmp pays out, however many there
    // are. If that one has lost its source, no earlier one takes its place.
    int newest = Debuffs.Count() - 1;
    while (newest >= 0 && Debuffs[newest].Type != DebuffEnum::DamageAmp) newest--;
    if (newest >= 0 && Debuffs[newest].Source) {
        auto& debuff = Debuffs[newest];
        auto& hero = debuff.Source->Stats;
        // With a base damage of 80 and a value of 25, the source gains 20 as a percentage or 25 as
        // a flat number. The percentage is taken from BaseDamage, so repeated kills add up without
        // compounding.
        hero.Damage += debuff.IsPrecent ? hero.BaseDamage * 0.01f * debuff.Value : debuff.Value;
    }
    // Has to come last, as `debuff` above refers into this list.
    Debuffs.Clear();
}
void WorldObject::OnFixedTick() {
    // Expired debuffs go first, so that a stun that has run out no longer holds the object in the
    // line below.
    Debuffs.RemoveAll([](auto& debuff) { return debuff.Expire < Time::Now(); });
    localActive = !Debuffs.Any([](auto& debuff) { return debuff.Type == DebuffEnum::Stun; });
}

void WorldObject::RefreshHealthbar() {
    if (!_healthBar) return;
    _healthBar->SetPercentage(hitpointPercentage());
    ForceUpdateHealthPostiion();
}
void WorldObject::ForceUpdateHealthPostiion() {
    if (_healthBar) _healthBar->Object()->SetLocalPosition(healthPosition());
}

// ---- What linked electricity towers add

static List<ElectricityTower*> LinkedTowers(Ptr<const WorldObject> object) {
    // Only environments can be linked, so a character gets an empty list. Empty links are skipped,
    // which lets callers use each tower without a check.
    List<ElectricityTower*> towers;
    if (auto environment = As<const Velmo::Environment>(object))
        for (auto& tower : environment->linkedParent)
            if (tower) towers.Add(tower);
    return towers;
}
// One living tower is enough and a second adds nothing: the bonuses below are factors applied
// once, and only for defence buildings.
static bool HasPower(Ptr<const WorldObject> object) {
    return As<const DefenseBuilding>(object) && LinkedTowers(object).Any([](auto* tower) { return tower->isAlive(); });
}
// The towers count towards the object's own strength: 300 of 400 with a tower at 100 of 200 reads
// as 400 of 600. No bonus depends on this sum here.
float WorldObject::ActualHitpoints() const {
    float sum = Stats.Hitpoints;
    for (auto* tower : LinkedTowers(this)) sum += tower->Stats.Hitpoints;
    return sum;
}
float WorldObject::ActualMaxHitpoints() const {
    float sum = Stats.MaxHitpoints;
    for (auto* tower : LinkedTowers(this)) sum += tower->Stats.MaxHitpoints;
    return sum;
}
// Power also doubles the minimum range, so a powered defence with a minimum of 2 can't reach
// anything nearer than 4.
float WorldObject::GetRangeMin() const { return Stats.RangeMin * (HasPower(this) ? 2 : 1); }
float WorldObject::GetRangeMax() const {
    auto tower = As<const Velmo::ShiftTower>(this);
    // A shift tower in state 1 takes its range from the sheet instead of the stats. The power
    // bonus comes on top in both cases, so 8 becomes 12.
    float range = tower && tower->State() == 1 ? tower->buildingData->sheetData->otherRange : Stats.RangeMax;
    return range * (HasPower(this) ? 1.5f : 1);
}
float WorldObject::GetDamage() const { return Stats.Damage * (HasPower(this) ? 1.5f : 1); }

// ---- Its cells

static Ptr<const Character> AsWalker(Ptr<const WorldObject> object) { return As<const Character>(object); }
static Ptr<Chunk> AnyOf(const List<Ref<Chunk>>& chunks) {
    // Empty lists are caught first, since there would be no index to draw.
    return chunks.Empty() ? nullptr : chunks[Random::Shared().Range(0, chunks.Count())].Get();
}
Ptr<Chunk> WorldObject::rootChunk() const {
    if (auto walker = AsWalker(this)) return walker->locationChunk;
    return _chunks.Empty() ? nullptr : _chunks.First().Get();
}
Ptr<Chunk> WorldObject::midChunk() const {
    if (auto walker = AsWalker(this)) return walker->locationChunk;
    // Nine cells give index 5. The limit matters for small objects: one cell would give index 1
    // and is brought back to 0.
    return _chunks.Empty() ? nullptr : _chunks[std::min(_chunks.Count() / 2 + 1, _chunks.Count() - 1)].Get();
}
Ptr<Chunk> WorldObject::randomChunk() const {
    if (auto walker = AsWalker(this)) return walker->locationChunk;
    return AnyOf(_chunks);
}

// The cells as `rows` rows of `length` cells.
struct Footprint {
    // A reference to the object's own list, not a copy, so a Footprint must not outlive the object
    // or a change of its cells.
    const List<Ref<Chunk>>& chunks;
    int rows, length;

    // Callers must have dealt with characters already, as the size comes from a building's
    // definition; data() throws for anything else.
    explicit Footprint(Ptr<const WorldObject> object) : chunks(object->_chunks) {
        if (chunks.Empty()) throw Error("Failed to get outline chunks for " + object->Object()->name);
        auto data = As<const Velmo::Environment>(object)->data();
        rows = data->size();
        length = data->length();
    }
    // The cells lie row after row: with a length of 4, row 2 and place 1 is index 9.
    const Ref<Chunk>& At(int row, int place) const { return chunks[row * length + place]; }
};
List<Ref<Chunk>> WorldObject::OutlineChunks() const {
    if (auto walker = AsWalker(this)) return {walker->locationChunk};
    Footprint cells(this);
    // Walks once around the edge: first row, last column, last row backwards, first column back
    // up. A 3 by 3 building gives 0, 1, 2, 5, 8, 7, 6, 3. The middle loops leave out the first and
    // last row so that corners aren't added again.
    List<Ref<Chunk>> outline;
    for (int i = 0; i < cells.length; i++) outline.Add(cells.At(0, i));
    for (int row = 1; row < cells.rows - 1; row++) outline.Add(cells.At(row, cells.length - 1));
    for (int i = cells.length - 1; i >= 0; i--) outline.Add(cells.At(cells.rows - 1, i));
    for (int row = cells.rows - 2; row > 0; row--) outline.Add(cells.At(row, 0));
    return outline;
}
List<Ref<Chunk>> WorldObject::FrontOutlineChunks() const {
    auto outline = OutlineChunks();
    // Relies on the order of the walk: for a square, half of it plus one is the first row and the
    // last column. Of the 8 cells in a 3 by 3 that is 5, namely 0, 1, 2, 5 and 8.
    if (!AsWalker(this)) outline.Resize(outline.Count() / 2 + 1);
    return outline;
}
List<Ref<Chunk>> WorldObject::UpSideChunks() const {
    if (auto walker = AsWalker(this)) return {walker->locationChunk};
    Footprint cells(this);
    List<Ref<Chunk>> side;
    for (int i = 0; i < cells.length; i++) side.Add(cells.At(0, i));
    return side;
}
List<Ref<Chunk>> WorldObject::RightSideChunks() const {
    if (auto walker = AsWalker(this)) return {walker->locationChunk};
    Footprint cells(this);
    List<Ref<Chunk>> side;
    for (int row = 0; row < cells.rows; row++) side.Add(cells.At(row, cells.length - 1));
    return side;
}
List<Ref<Chunk>> WorldObject::PathfindingChunks() const {
    if (auto walker = AsWalker(this)) return {walker->locationChunk};
    // Walls keep all their cells; other buildings give up their front edge. A 3 by 3 is left with
    // 3, 4, 6 and 7, while a single cell would leave an empty list.
    if (As<const Velmo::Environment>(this)->isWall()) return _chunks;
    auto front = FrontOutlineChunks();
    return _chunks.Where([&](auto& chunk) { return !front.Contains(chunk); });
}
Ptr<Chunk> WorldObject::randomOutlineChunk() const { return AnyOf(OutlineChunks()); }
Ptr<Chunk> WorldObject::RandomFrontChunk() const { return AnyOf(FrontOutlineChunks()); }

Ptr<Chunk> WorldObject::GetClosestChunk(const Vector3& worldPos, float& distanceSqr) const {
    Ptr<Chunk> closest = nullptr;
    // Also 0 when no cell is found, so callers must look at the returned pointer and not at the
    // distance.
    distanceSqr = 0;
    for (auto& chunk : As<const Velmo::Environment>(this) ? _chunks : List<Ref<Chunk>>{rootChunk()}) {
        if (!chunk) continue;
        Vector3 away = chunk->worldPosition() - worldPos;
        // The distance stays squared, which is enough for comparing. At equal distance the earlier
        // cell is kept.
        float distance = Dot(away, away);
        if (closest && distance >= distanceSqr) continue;
        closest = chunk;
        distanceSqr = distance;
    }
    return closest;
}

// ---- Where shots go

Vector3 WorldObject::ProjectileTarget() const {
    Vector3 position = Object()->Position();
    auto random = Velmo::Game::CombatRandomRange;
    if (auto building = As<const Velmo::Building>(this)) {
        // A size of 5 spreads shots up to 2 to each side of the centre. Characters are hit at a
        // random height between 0.5 and 1 instead.
        float reach = building->buildingData->size() / 2.5f;
        float x = random(-reach, reach), z = random(-reach, reach);
        return position + Vector3{x, 0, z};
    }
    return AsWalker(this) ? position + Vector3{0, random(0.5f, 1), 0} : position;
}
Vector3 WorldObject::GetProjectileTarget(const Vector3& source) const {
    auto building = As<const Velmo::Building>(this);
    if (!building) return ProjectileTarget();
    Vector3 position = Object()->Position();
    Vector3 towards = (source - position).Normalized();
    Vector2 spread = Random::Shared().InCircle();
    spread = spread * Random::Shared().Range(0.0f, 0.5f);
    // Shifts the target from the centre towards the shooter, by 1 for a size of 5, and scatters it
    // a little on the ground; the circle's y therefore becomes z.
    return position + towards * (0.2f * building->buildingData->size()) + Vector3{spread.x, 0, spread.y};
}

// ---- Markers and the effect of a defence that is switched off

Ptr<DescriptionMarker> WorldObject::dMarker() {
    // Made on first use. EnableMarker and DisableMarker without arguments read the field directly,
    // so they never create a marker just to fade it.
    if (!_d_marker) _d_marker = Database::Prefabs().GetDescriptionMarker(Object());
    return _d_marker;
}
Ptr<WarningMarker> WorldObject::wMarker() {
    if (!_warningMarker) _warningMarker = Database::Prefabs().GetWarningMarker(Object());
    return _warningMarker;
}
void WorldObject::EnableMarker() {
    if (_d_marker) _d_marker->FadeIn();
}
void WorldObject::DisableMarker() {
    if (_d_marker) _d_marker->FadeOut();
}
void WorldObject::EnableMarker(const std::string& title, int visualTemplate) {
    // Descriptions appear only in the player's primary world; elsewhere the marker isn't even
    // made.
    if (!_world || !_world->isPrimaryWorld()) return;
    dMarker()->Init(title, DescriptionMarker::VisualTemplate(visualTemplate));
    EnableMarker();
}
void WorldObject::ToggleWarningMarker(bool state) {
    if (_world && _world->isPrimaryWorld()) wMarker()->SetState(state);
}
void WorldObject::SetActiveState(bool state, bool isProcessing) {
    // Compared before `active` is overwritten, so that repeated calls with the same state don't
    // restart the effect.
    bool changed = active != state;
    active = state;
    auto defence = As<DefenseBuilding>(this);
    // By now `active` is set for every object; the effect is only for defences, on a real change,
    // and not while they are being worked on.
    if (!defence || !changed || isProcessing) return;
    if (state && currentDisableEffect) {
        // The movement is stopped before hiding, so that it doesn't run on and pile up with the
        // one started at the next switching off.
        Tweens::Cancel(currentDisableEffect);
        currentDisableEffect->SetActive(false);
    }
    if (state || !defence->renderer()) return;
    // Copied once and kept hidden between uses.
    if (!currentDisableEffect)
        currentDisableEffect = Database::PrefabsS()->_diasbleBuildingEffect->Copy(defence->renderer()->Object());
    currentDisableEffect->SetActive(true);
    // Starts half a unit below its height so that the tween has a way to go: with disableIconY at
    // 3 it moves between 2.5 and 3.
    currentDisableEffect->SetLocalPosition({0, disableIconY - 0.5f, 0});
    Tweens::MoveLocalY(currentDisableEffect, disableIconY, 1).Easing(engine::Ease::SineOut).ThereAndBack(-1);
}
