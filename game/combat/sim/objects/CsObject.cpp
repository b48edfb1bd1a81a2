/*
 * Keeps the state of everything that takes part in a battle and changes it through operations that
 * also notify listeners and the field. Targeting ties objects together: a unit given a path
 * registers as an attacker of the object at its end, and that object's death makes its attackers
 * drop their targets. Buffs are stacked by kind and advanced once per call of the buff step. Units
 * add waypoints and point walking, heroes add passive skills built on demand, and buildings add
 * the cells they cover. Most operations need the field to be set first.
 */
#include "game/combat/sim/objects/CsObject.h"

#include "game/combat/sim/behaviour/Buffs.h"
#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/Modifiers.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/ICombatField.h"
#include "game/combat/sim/math/CombatSimulationExtensions.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"
#include "game/combat/sim/objects/PassiveSkill.h"

// ---- Pushes

void CsMovementModifer::Add(int2 vector, int totalStacks, int sourceIdx, int newEffectIndex) {
    // A spent push stays in the list and still blocks a matching one, until ClearOldEffects
    // removes it.
    for (auto& item : items)
        if (item.sourceIdx == sourceIdx || item.effectIndex == newEffectIndex) return;
    items.push_back({sourceIdx, newEffectIndex, vector, totalStacks});
}

bool CsMovementModifer::RemoveDistance(CsObject& unit, CsMovementModiferItem& item) {
    if (item.stacks <= 0) return false;
    // An item with 2 stacks moves the unit twice, returning true and then false; further calls
    // move nothing.
    unit.SetPosition(unit.Position() + item.direction);
    return --item.stacks > 0;
}

void CsMovementModifer::ClearOldEffects(const CsObject& source) {
    std::erase_if(items, [&](auto& item) {
        return item.sourceIdx == source.combatIdx && item.effectIndex < source.airSweeperEffectIndex &&
               item.stacks <= 0;
    });
}

// ---- Every object

CsObject::~CsObject() = default;

void CsObject::SetPosition(int2 position) {
    _position = position;
    // Listeners hear only of a change of cell: x going from 199 to 205 moves from cell 1 to 2 and
    // raises the event, 205 to 210 doesn't. Position and cell are stored first, so a listener
    // reads the new values.
    int2 cell = GridPosition();
    if (cell == _chunk) return;
    _chunk = cell;
    OnChunkChanged.Raise(cell);
}

void CsObject::SetInvisible(bool value) {
    if (stats.isHidden == value) return;
    stats.isHidden = value;
    OnVisibilityChanged.Raise(value);
}

bool CsObject::isDamageInStep() const { return lastDamageStep == field->Step(); }
bool CsObject::isAttackInStep() const { return lastAttackStep == field->Step(); }

int CsObject::AttackRate() const {
    int rate = stats.attackRate;
    if (stats.isSolo) {
        float steps = static_cast<float>(stats.attackRate);
        // A rate of 20 steps with a multiplier of 0.25 becomes 15. The stats stay untouched, so
        // the bonus can't accumulate over calls.
        rate = ToInt(steps - baseStats.effectAttackSpeedMultiplier * steps);
    }
    const CsBuilding* building = AsBuilding();
    return building && building->isProcessing ? rate / 2 : rate;
}

bool CsObject::IsImportant() const {
    if (IsUnit()) return team == TeamType::Friendly;
    return baseStats.objectType != CsObjectType::Wall && baseStats.objectType != CsObjectType::Untargetable;
}

bool CsObject::CantBePushed() const { return IsUnit() && static_cast<const CsUnit*>(this)->cantBePushed; }

CsBuilding* CsObject::BlockingBuilding() const { return field->GetBlockingBuildingAt(GridPosition()); }

// The presentation marks what a wall breaker goes for first.
void CsObject::MarkFirstPath(CsObject* obj) {
    if (firstPathFound || !obj || obj->hp < 1 || obj->team != TeamType::Enemy || !obj->IsBuilding()) return;
    if (baseStats.id == 7007 && field)
        field->FieldAddVisual(0, CSDraw::AttackTargetterVisual{.sourceIdx = combatIdx, .targetIdx = obj->combatIdx});
    firstPathFound = true;
}

void CsObject::SetTarget(CsObject* obj) {
    // The hit point test matters during Die, which walks the attackers and calls this for each.
    // Removing an entry from a dead object's set here would change the set under that loop.
    if (endTarget && endTarget->hp > 0) endTarget->RemoveAttacker(this);
    endTarget = nullptr;
    // The hook runs before the assignment, so it can still read the old target from the object.
    if (auto hook = stats.OnChangeTarget) hook->Execute(*field, *this, obj);
    target = obj;
    if (!obj) {
        if (field) field->FieldAddVisual(0, CSDraw::SetNullTarget{.sourceIdx = combatIdx});
    } else {
        MarkFirstPath(obj);
    }
    if (CsUnit* unit = AsUnit()) unit->atkCount = 0;
    if (field) field->OnDisturbed(*this);
}

void CsObject::Stun() {
    stunned.Add();
    if (field) field->OnDisturbed(*this);
}

void CsObject::SetHealer(CsObject* healer) {
    if (!healers.Contains(healer)) healers.Add(healer);
}

void CsObject::CheckHealerStillTarget() {
    // The list is cleaned on request: a healer stays in it after death or a change of target until
    // this runs.
    healers.RemoveAll([this](CsObject* healer) { return !healer || !healer->IsAlive() || healer->target != this; });
}

// Negative amounts are damage. With 30 of 100 hit points, +90 ends at 100 and -50 at 0.
void CsObject::ChangeHp(int amount) { hp = Clamp(hp + amount, 0, stats.maximumHealth); }

void CsObject::Die() {
    for (CsObject* attacker : attackers) attacker->SetTarget(nullptr);
    attackers.Clear();
}

bool CsObject::InRange(int2 origin, int2 pos) const {
    int distance = MagnitudeSqr(origin - pos);
    // Both limits are inclusive and compared as squares, which spares a root. The upper one is at
    // least 100, the width of a cell, so a very short range still reaches that far.
    int low = Sqr(CSConverter::Distance(baseStats.minAttackRange));
    int high = Sqr(std::max(CSConverter::Distance(stats.attackRange), 100));
    return low <= distance && distance <= high;
}

void CsObject::UpdateReach() const {
    // Stores the raw range, not the substitute used below for ranges of zero or less. InGridRange
    // compares it with the current stats, so storing the substitute would force a recalculation on
    // every call.
    _reachRange = stats.attackRange;
    _reachMinimum = baseStats.minAttackRange;
    float range = stats.attackRange > 0 ? stats.attackRange : 1;
    _reachSqr = Sqr(CSConverter::Distance(range)) + CSConverter::Distance(2);
    _minimumSqr = Sqr(CSConverter::Distance(baseStats.minAttackRange));
}

CsPathRequest CsObject::GetPathRequest(CsObject* wanted) const {
    int2 start = GridPosition();
    // A search can't start in a blocked cell, so it starts in the neighbour on the side where the
    // object stands. At (390, 450) the cell is (3, 4) and the offset from its middle (40, 0),
    // which points to (4, 4).
    if (!field->IsWalkableChunk(start)) start += (_position - start * 100 - 50).Closest4Direction();
    return {.gridPosition = start,
            .range = stats.attackRange,
            .priority = baseStats.attackPriority,
            .sourceTeam = team,
            .searchType = baseStats.pathSearchType,
            .attackType = baseStats.attackTargetingType,
            .target = wanted};
}

void CsObject::AddModifier(Shared<CSModifier::Base> modifier) {
    modifiers.Add(std::move(modifier));
    if (field) field->OnEffectAdded(*this);
}
void CsObject::RemoveModifier(const Shared<CSModifier::Base>& modifier) { modifiers.Remove(modifier); }

void CsObject::ApplyBuff(const BuffFactory& factory) {
    Shared<CSBuff::BuffBase> buff = factory();
    CsBuffId kind = buff->Key();
    if (auto held = buffs.Find(kind)) {
        // The temporary shared pointer keeps the held buff alive even if stacking drops it from
        // the map. The new buff serves just as the argument and is then discarded, and no
        // activation event is raised.
        Shared<CSBuff::BuffBase>(*held)->Stack(*field, *buff);
        return;
    }
    // Create runs before the buff is in the map, so HasBuff doesn't report a first buff of this
    // kind until it returns.
    buff->Create(*field, *this);
    buffs.Set(kind, buff);
    field->OnEffectAdded(*this);
    OnBuffActivated.Raise(kind);
}

void CsObject::RemoveBuff(CsBuffId kind) {
    if (auto buff = GetBuff(kind)) buff->UnStack(*field);
}

void CsObject::ResetBuff(CsBuffId kind) {
    buffs.Remove(kind);
    OnBuffRemoved.Raise(kind);
}

Shared<CSBuff::BuffBase> CsObject::GetBuff(CsBuffId kind) const { return buffs.Get(kind); }

int CsObject::GetBuffCount(CsBuffId kind) const {
    auto buff = As<CSBuff::CountBuff>(GetBuff(kind));
    return buff ? buff->count : 0;
}

void CsObject::CalculateBuffs() {
    if (buffs.Empty()) return;
    // Ended kinds are collected first, because erasing from the map inside the loop would disturb
    // the iteration. OnRemoved still finds the buff in the map, whereas listeners of OnBuffRemoved
    // find it gone.
    std::vector<CsBuffId> ended;
    for (auto& [kind, held] : buffs) {
        Shared<CSBuff::BuffBase> buff = held;
        if (buff->RunStep(*field)) continue;
        buff->OnRemoved(*field);
        ended.push_back(kind);
    }
    for (CsBuffId kind : ended) {
        buffs.Remove(kind);
        OnBuffRemoved.Raise(kind);
    }
}

int CsObject::GetBaseHash() const {
    return baseStats.attackRate + baseStats.maximumHealth + baseStats.damagePerHit +
           CSConverter::Round(baseStats.attackRange * 100);
}

int CsObject::GetResultHash() const {
    const CsBuilding* building = AsBuilding();
    // Index 3 at (200, 300) with 50 hit points gives 3 * 550 = 1650; a building adds its
    // destroyer's id.
    return (building ? building->destroyerId : 0) + combatIdx * (_position.x + hp + _position.y);
}

// ---- Units

int CsUnit::GetNextCombatGroupId() {
    // Ids start at 1, as 0 means no group. The counter belongs to the thread and doesn't restart
    // with a battle, so ids are good for telling groups apart, not as fixed values.
    static thread_local int _combatGroupIndex = 0;
    return ++_combatGroupIndex;
}

int2 CsUnit::NextWaypoint() const {
    // The last cell of a point walk is replaced by the exact point: with 4 waypoints, index 3
    // already returns pointTarget. Otherwise the index must lie inside the list, which IsWalking
    // tells.
    if (isPointWalking && waypointIdx >= waypoints.Count() - 1) return pointTarget;
    return WithOffset(waypoints[waypointIdx]);
}

// Each flies to a place of its own, unless its arms are too short for it.
int2 CsUnit::TargetWithOffset() const {
    int2 middle = target->MidPoint();
    return InGridRange(middle + randomOffset, *target) ? middle + randomOffset : middle;
}

std::optional<int2> CsUnit::FacingPosition() const {
    bool hasWaypoint = IsWalking();
    if (isPointWalking) return hasWaypoint ? NextWaypoint() : pointTarget;
    // Flyers face the target itself, walkers the next waypoint until their path is used up.
    if (target)
        return baseStats.movementType == MovementType::Air || !hasWaypoint ? target->MidPoint() : NextWaypoint();
    if (HasFollowTarget()) return followTarget->MidPoint();
    return std::nullopt;
}

bool CsUnit::MoveTowards(int2 targetPos) {
    if (!rooted) SetPosition(Move(_position, targetPos, stats.movementSpeed));
    // A rooted unit stays put but still reports truthfully whether it is at the point.
    return _position == targetPos;
}

void CsUnit::SetPathOnly(List<int2> path, int2 finalPoint) {
    isPointWalking = true;
    pointTarget = finalPoint;
    SetTarget(nullptr);
    waypoints = std::move(path);
    // The first entry of a path is skipped, so a path of one cell counts as already walked.
    waypointIdx = 1;
    foundPriority = true;
}

void CsUnit::SetTargetAndPath(const CsTargetAndPath& targetAndPath) {
    isPointWalking = false;
    SetTarget(targetAndPath.target);
    // Without a target the old waypoints and index stay as they were.
    if (!target) return;
    waypoints = targetAndPath.path;
    waypointIdx = 1;
    foundPriority = targetAndPath.hadPriority;
    // Has to follow SetTarget, which clears endTarget. Registering there lets the death of a
    // building behind a wall also release units still busy with the wall.
    endTarget = targetAndPath.endTarget;
    if (endTarget) endTarget->AddAttacker(this);
}

const char* CsUnit::GetSubstatFilter() const {
    if (kind == Kind::Hero) return "tank_hero";
    bool flies = baseStats.id >= 7004 && baseStats.id <= 7008 && baseStats.id != 7007;
    return flies ? "air_troop" : "ground_troop";
}

// ---- Heroes

CsHero::~CsHero() = default;

const List<Shared<PassiveSkill>>& CsHero::PassiveSkills() {
    if (hasPassiveSkills) return passiveSkills;
    // A flag is needed because the finished list may be empty, which would otherwise look like one
    // not yet built.
    hasPassiveSkills = true;
    for (auto& data : passiveAbilityData) {
        if (!data) {
            // The empty slot keeps skill indexes equal to those of passiveAbilityData.
            passiveSkills.Add(nullptr);
            continue;
        }
        const std::string& name = data->newCharacterAbilityData.nameSkill;
        abilityPassive = CSimulationDatabase::GetAbilityByNameSkill(name);
        switch (CSimulationDatabase::ParseHeroSkill(name)) {
            case HeroSkill::invisible:
                passiveSkills.Add(New<InvisiblePassive>(data, *this));
                break;
            case HeroSkill::multislash:
                passiveSkills.Add(New<MultiSlashPassive>(data, *this));
                break;
            default:
                passiveSkills.Add(New<PassiveSkill>(data, *this));
                break;
        }
    }
    return passiveSkills;
}

// ---- Buildings

CsBuilding::CsBuilding(CsBaseStats base, CsStats current) : CsObject(Kind::Building) {
    team = TeamType::Enemy;
    baseStats = std::move(base);
    stats = std::move(current);
    hp = stats.maximumHealth;
    // Needs the stats assigned above. An air sweeper may fire from step 0, other buildings first
    // wait one full attack interval.
    nextAttack = baseStats.IsAirSweeper() ? 0 : AttackRate();
    // For a size of 3 the middle lies 150 from the corner position, the combat middle 100, and the
    // squared half width is 22500.
    _midOffset = baseStats.size * 100 / 2;
    _midCombatOffset = (baseStats.size - 1) * 100 / 2;
    double half = static_cast<float>(baseStats.size.x) * 0.5f * 100;
    _halfSizeSqr = ToInt(half * half);
}

CellRange CsBuilding::BlockingChunks() const {
    // A 4x4 building blocks its inner 2x2 cells. One that is a single cell wide has no inner part,
    // so it blocks everything it covers.
    return baseStats.size.x > 1 && baseStats.size.y > 1 ? Chunks().Grown(-1) : Chunks();
}

List<int2> CsBuilding::GetOulineInRadius(int radius) const {
    List<int2> cells;
    // Radius 1 around a 3x3 building gives 25 - 9 = 16 cells.
    for (int2 cell : Chunks().Grown(radius))
        if (!Chunks().Contains(cell)) cells.Add(cell);
    return cells;
}

List<int2> CsBuilding::GetSideChunks(int2 side) const {
    auto [min, max] = Chunks();
    // Clamping finds the covered cell nearest to the given one. For cells 10 to 12 on both axes,
    // (9, 11) becomes (10, 11) and yields the column x = 10. From (9, 9) both edges match, giving
    // six entries with (10, 10) twice; a cell strictly inside yields none.
    int2 corner = math::clamp(side, min, max);
    List<int2> cells;
    if (corner.x == min.x || corner.x == max.x)
        for (int y = min.y; y <= max.y; ++y) cells.Add({corner.x, y});
    if (corner.y == min.y || corner.y == max.y)
        for (int x = min.x; x <= max.x; ++x) cells.Add({x, corner.y});
    return cells;
}
