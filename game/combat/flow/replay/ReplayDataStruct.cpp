/*
 * Writes down a battle while it runs, turns the record into lines of text and reads such lines
 * back. Objects first become actors with an id of their own; the Add methods then note that id,
 * mostly with the current step, in a list for each kind of entry. ReplaySaveable flattens those
 * lists through ToLine and shortens the damage, and ToReplayStruct rebuilds them through FromLine.
 * An object has to be registered by AddDeploy, AddBuilding or LoadActor before other entries can
 * refer to it, since GetActorId yields an empty id for strangers.
 */
#include "game/combat/flow/replay/ReplayDataStruct.h"

#include "engine/files/Settings.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/grid/Chunk.h"
#include "game/world/objects/Building.h"

// The actors and idCounter of a ReplayDataStruct stand in no list here: they only matter while the
// objects of the scene exist.
FIELDS(ReplayDataBase, replayID, step)
FIELDS(ReplayDataWorldObject, BASE(ReplayDataBase), id, level, position)
FIELDS(ReplayDataBuilding, BASE(ReplayDataWorldObject), isProcessing)
FIELDS(ReplayDataDeploy, BASE(ReplayDataWorldObject), weaponId, weaponLevelInfo, armorId, armorLevelInfo, pantsId,
       pantsLevelInfo, capoAbility)
FIELDS(ReplayDataDeath, BASE(ReplayDataBase))
FIELDS(ReplayDataTarget, BASE(ReplayDataBase), currentChunk)
FIELDS(ReplayDataAbility, BASE(ReplayDataBase), target, isCritical)
FIELDS(ReplayDataPreAbility, BASE(ReplayDataBase))
FIELDS(DamageStruct, id, step, chunkID, debugDamage)
FIELDS(DamageStructContainer, id, hp, attacks)
FIELDS(ReplayDataStruct, units, clonedUnits, deaths, targets, abilities, preabilities, buildings, obstacles, damage,
       attackerVipLevel, attackerVipPremium, combatSeed, combatFinishStep, flagID, gearSubStats)
FIELDS(ReplaySaveable, units, clonedUnits, deaths, targets, abilities, preabilities, buildings, obstacles, damage,
       debugInfo, combatSeed, attackerVipLevel, attackerVipPremium, combatFinishStep, flagID, gearSubStats,
       temp_isRevenge)

// ---- Entries as lines -----------------------------------------------------------------------------------------------

template <class... Values>
static std::string Line(const Values&... values) {
    // The first value may itself be a finished line, which is how derived entries append to their
    // base. Nothing is escaped, so a single value must not contain the separator, or the fields
    // after it would shift.
    return Join(std::string(1, ReplayDataBase::sep), List<std::string>{Format("{0}", values)...});
}

// The fields of a line. What isn't there, or is no number, reads as 0.
class LineFields {
public:
    explicit LineFields(const std::string& line) : fields_(Split(line, ReplayDataBase::sep)) {}
    int Count() const { return fields_.Count(); }
    std::string Text(int index) const { return index < Count() ? fields_[index] : ""; }
    int Number(int index) const { return ParseInt(Text(index)).value_or(0); }

private:
    List<std::string> fields_;
};

// Fields are found by position alone. The base owns 0 and 1, so derived entries go on from 2, and
// ToLine and FromLine have to change together.
std::string ReplayDataBase::ToLine() const { return Line(replayID, step); }
void ReplayDataBase::FromLine(const std::string& line) {
    LineFields fields(line);
    replayID = fields.Text(0);
    step = fields.Number(1);
}

std::string ReplayDataWorldObject::ToLine() const { return Line(replayID, step, id, level, position); }
void ReplayDataWorldObject::FromLine(const std::string& line) {
    ReplayDataBase::FromLine(line);
    LineFields fields(line);
    id = fields.Text(2);
    level = fields.Number(3);
    position = fields.Number(4);
}

// The world object's line fills fields 0 to 4, so the flag is field 5, the last 0 in
// "10:0:5300:1:900:0".
std::string ReplayDataBuilding::ToLine() const { return Line(ReplayDataWorldObject::ToLine(), isProcessing); }
void ReplayDataBuilding::FromLine(const std::string& line) {
    ReplayDataWorldObject::FromLine(line);
    isProcessing = LineFields(line).Number(5);
}

std::string ReplayDataDeploy::ToLine() const {
    const std::string unit = ReplayDataWorldObject::ToLine();
    // Only heroes write their gear. The length of the line is what tells FromLine the two apart: 5
    // fields for a plain unit, 12 for a hero.
    if (!IsCapo()) return unit;
    return Line(unit, weaponId, weaponLevelInfo, armorId, armorLevelInfo, pantsId, pantsLevelInfo, capoAbility);
}
void ReplayDataDeploy::FromLine(const std::string& line) {
    ReplayDataWorldObject::FromLine(line);
    LineFields fields(line);
    if (fields.Count() <= 5) return SetIsCapo(false);
    int index = 5;
    // The pointers stand in the order in which ToLine writes the gear, as fields 5 to 11. Changing
    // one order without the other would mix up the pieces.
    for (int* gear : {&weaponId, &weaponLevelInfo, &armorId, &armorLevelInfo, &pantsId, &pantsLevelInfo, &capoAbility})
        *gear = fields.Number(index++);
}

std::string ReplayDataTarget::ToLine() const { return Line(replayID, step, currentChunk); }
void ReplayDataTarget::FromLine(const std::string& line) {
    ReplayDataBase::FromLine(line);
    currentChunk = LineFields(line).Number(2);
}

std::string ReplayDataAbility::ToLine() const { return Line(replayID, step, target, isCritical); }
void ReplayDataAbility::FromLine(const std::string& line) {
    ReplayDataBase::FromLine(line);
    LineFields fields(line);
    target = fields.Number(2);
    isCritical = fields.Number(3);
}

// ---- What entries mean ----------------------------------------------------------------------------------------------

int ReplayDataWorldObject::GetID() const { return ParseInt(IsClone() ? id.substr(0, id.size() - 2) : id).value_or(0); }

// The level is not handed on, as the obstacle's record is filled with id, position and actor id
// only.
ObstacleDataJson ReplayDataWorldObject::ToObstacleJSON() const {
    ObstacleDataJson record;
    record.id = GetID();
    record.position = position;
    record.replayID = replayID;
    return record;
}

static constexpr int FamilyHideoutId = 5113;

BuildingDataJson ReplayDataBuilding::ToBuildingJSON() const {
    BuildingDataJson record;
    record.id = GetID();
    record.level = level;
    record.position = position;
    record.replayID = replayID;
    const bool isHideout = record.id == FamilyHideoutId;  // which is never at work, but may be broken
    // One flag carries two meanings. A hideout with 0 is repaired and with 1 broken, and never
    // counts as processing; another building with 1 is processing and never has isRepaired set
    // here. AddBuilding writes the flag the same way.
    record.isRepaired = isHideout && isProcessing != 1;
    record.isProcessing = !isHideout && isProcessing == 1;
    return record;
}

// A piece's level, and above its last two digits those of its modules' tiers, each plus 1.
static int GearInfo(const ReplayDataDeploy& hero, CapoAttachmentType type) {
    switch (type) {
        case CapoAttachmentType::WEAPON:
            return hero.weaponLevelInfo;
        case CapoAttachmentType::TORSO:
            return hero.armorLevelInfo;
        case CapoAttachmentType::LEGS:
            return hero.pantsLevelInfo;
        default:
            // Reads as level 1 without modules for types that the record does not keep.
            return 1;
    }
}
// The last two digits are the level, so 3107 gives 7, and a level has to stay below 100 to fit.
int ReplayDataDeploy::GetAttachmentLevel(CapoAttachmentType type) const { return GearInfo(*this, type) % 100; }
List<int> ReplayDataDeploy::GetAttachmentTiers(CapoAttachmentType type) const {
    List<int> tiers;
    // Takes the digits from the lowest up: 3107 leaves 31, which gives tier 0 and then tier 2. The
    // added 1 keeps a module of tier 0 visible, as a leading 0 would end the loop too early.
    for (int digits = GearInfo(*this, type) / 100; digits > 0; digits /= 10) tiers.Add(digits % 10 - 1);
    return tiers;
}

// ---- The record while a battle runs ---------------------------------------------------------------------------------

int ReplayDataStruct::CurrentStep() const {
    auto battle = Player::Combat();
    // Without a battle or its scenario the step is 0, the same as before the first tick.
    return battle && battle->Scenario ? battle->Scenario->CurrentStep() : 0;
}

// Ids are upper-case hexadecimal numbers from 1 on, so the tenth is "A" and the sixteenth "10".
std::string ReplayDataStruct::GetNextId() {
    // Eight digits hold any 32-bit number, and the ninth character is the closing zero.
    char id[9];
    std::snprintf(id, sizeof id, "%X", ++idCounter);
    return id;
}
std::string ReplayDataStruct::AddActor(Ptr<WorldObject> object) {
    LoadActor(GetNextId(), object);
    return object->replayID;
}
// The object carries its id too, which is how GetActorId finds it without a search. idCounter does
// not move here, so ids passed in must not clash with those GetNextId will give.
void ReplayDataStruct::LoadActor(const std::string& id, Ptr<WorldObject> object) {
    actors.Add(id, object);
    object->replayID = id;
}
Ptr<WorldObject> ReplayDataStruct::GetActor(const std::string& id) const { return actors.Get(id, {}); }
std::string ReplayDataStruct::GetActorId(Ptr<const WorldObject> object) const {
    // The id on an object may come from another record, so it only counts if this record holds the
    // same object under it. Null gives an empty id as well.
    return object && GetActor(object->replayID) == object ? object->replayID : "";
}

// Fills what every entry has, the actor's id and the step at which it is written.
template <class Entry>
static Shared<Entry> EntryOf(const ReplayDataStruct& record, const std::string& actor) {
    auto entry = New<Entry>();
    entry->replayID = actor;
    entry->step = record.CurrentStep();
    return entry;
}
static Shared<ReplayDataDeploy> DeployOf(ReplayDataStruct& record, Character& unit, int position, int level) {
    // Registers the unit as a side effect, so each deploy uses up one id. The unit needs its
    // charData by now.
    auto entry = EntryOf<ReplayDataDeploy>(record, record.AddActor(&unit));
    entry->id = ToText(unit.charData->id());
    entry->level = level;
    entry->position = position;
    return entry;
}

void ReplayDataStruct::AddDeploy(Ptr<Character> unit, int position, int unitLevel) {
    auto entry = DeployOf(*this, *unit, position, unitLevel);
    // A new entry has weaponId 0 and would pass for a hero, so a plain unit must be marked, or
    // ToLine would write gear for it.
    entry->SetIsCapo(false);
    // GetID cuts exactly these two characters off before it reads the number, so "9000_c" is again
    // 9000.
    if (unit->isClone) entry->id += "_c";
    (unit->isClone ? clonedUnits : units).Add(entry);
}
// The gear's level numbers are stored as they come, so they must already hold the module tiers
// above the last two digits, as GetAttachmentTiers expects.
void ReplayDataStruct::AddDeploy(Ptr<Hero> unit, int position, int unitLevel, int capoWeapon, int capoWeaponLevel,
                                 int capoArmor, int capoArmorLevel, int capoPants, int capoPantsLevel,
                                 int capoAbility) {
    auto entry = DeployOf(*this, *unit, position, unitLevel);
    entry->weaponId = capoWeapon;
    entry->weaponLevelInfo = capoWeaponLevel;
    entry->armorId = capoArmor;
    entry->armorLevelInfo = capoArmorLevel;
    entry->pantsId = capoPants;
    entry->pantsLevelInfo = capoPantsLevel;
    entry->capoAbility = capoAbility;
    units.Add(entry);
}

void ReplayDataStruct::AddBuilding(Ptr<WorldObject> object, int position) {
    // Registered before the check for a building, so that other objects get an id as well and can
    // appear in damage and deaths, though they have no entry here.
    const std::string actor = AddActor(object);
    auto building = As<Velmo::Building>(object);
    if (!building) return;
    auto hideout = As<FamilyHideout>(object);
    auto entry = New<ReplayDataBuilding>();
    entry->replayID = actor;
    entry->id = ToText(building->buildingData->id());
    entry->level = building->level();
    entry->position = position;
    // For a hideout the flag means broken, for the others at work; ToBuildingJSON undoes this by
    // the id. The entry's step stays 0.
    entry->isProcessing = hideout ? !hideout->IsRepaired() : building->isProcessing;
    buildings.Add(entry);
}
void ReplayDataStruct::AddDeath(Ptr<WorldObject> object) {
    // Step 0 is the time before the battle's first tick, when a removed object is no death to
    // replay.
    if (CurrentStep() != 0) deaths.Add(EntryOf<ReplayDataDeath>(*this, GetActorId(object)));
}

static int CellOf(Ptr<Chunk> chunk) { return chunk ? chunk->id() : -1; }

void ReplayDataStruct::AddDamage(Ptr<WorldObject> target, Ptr<WorldObject> source, bool isAbility, float damageDebug,
                                 bool rolledCrit) {
    const std::string hit = GetActorId(target), attacker = GetActorId(source);
    // Both sides must be actors of this record. A hit with a stranger on either side is dropped,
    // as no id could name it.
    if (hit.empty() || attacker.empty()) return;
    auto unit = As<Character>(source);
    // The marks stand before the source's id, "%" first: a critical ability hit by actor 1 becomes
    // "%.1". The cell is where an attacking unit stands; for other sources it is the target's own
    // root cell.
    damage.Need(hit).Add({.id = std::string(rolledCrit ? "%" : "") + (isAbility ? "." : "") + attacker,
                          .step = CurrentStep(),
                          .chunkID = CellOf(unit ? unit->locationChunk.Get() : target->rootChunk()),
                          .debugDamage = ToInt(damageDebug)});
}
void ReplayDataStruct::AddTarget(Ptr<Character> character) {
    auto entry = EntryOf<ReplayDataTarget>(*this, GetActorId(character));
    // Keeps the cell the character stands in at this step, not the one it aims at.
    entry->currentChunk = CellOf(character->locationChunk);
    targets.Add(entry);
}
void ReplayDataStruct::AddPreAbility(Ptr<Hero> hero) {
    preabilities.Add(EntryOf<ReplayDataPreAbility>(*this, GetActorId(hero)));
}
void ReplayDataStruct::AddAbility(Ptr<Hero> hero, Ptr<Chunk> chunk, bool isCrit) {
    auto entry = EntryOf<ReplayDataAbility>(*this, GetActorId(hero));
    entry->target = CellOf(chunk);
    entry->isCritical = isCrit;
    abilities.Add(entry);
}

List<Shared<ReplayDataBase>> ReplayDataStruct::GetActionQueue() const {
    List<Shared<ReplayDataBase>> queue;
    auto add = [&](auto& entries) {
        for (auto& entry : entries) queue.Add(entry);
    };
    // Buildings, obstacles and damage are no actions and stay out. The queue shares its entries
    // with the lists, so changing one changes the record.
    add(units), add(clonedUnits), add(deaths), add(targets), add(abilities), add(preabilities);
    queue.SortBy([](auto& entry) { return entry->step; });
    return queue;
}

// ---- The record as it is sent and stored ----------------------------------------------------------------------------

static std::string DamageLine(const std::string& target, const List<DamageStruct>& hits) {
    std::string line = target;
    // Each hit adds three fields to the target's id, so one hit gives four fields in all, as in
    // "3:10:1:-1". The debug damage is left out.
    for (auto& hit : hits) line = Line(line, hit.id, hit.step, hit.chunkID);
    return line;
}

// What brought buildings down, and last the hits on the attacker that took most.
static List<std::string> DamageLines(const ReplayDataStruct& record) {
    List<std::string> lines;
    for (auto& death : record.deaths) {
        auto hits = record.damage.Find(death->replayID);
        // A death is only written here if the fallen actor is a building of the record and hits on
        // it were noted.
        if (hits && record.buildings.Find([&](auto& each) { return each->replayID == death->replayID; }))
            lines.Add(DamageLine(death->replayID, *hits));
    }
    std::string toughest;
    int most = 0;
    for (auto& [target, hits] : record.damage) {
        // Defenders have negative levels, so a level above 0 marks the attacker's side. Clones are
        // not considered, as only units is searched.
        auto isAttacker = [&, id = target](auto& unit) { return unit->replayID == id && unit->level > 0; };
        // Only a higher count replaces the choice, so of two units with equally many hits the one
        // met first stays.
        if (hits.Count() <= most || !record.units.Find(isAttacker)) continue;
        toughest = target;
        most = hits.Count();
    }
    // With no hit on an attacking unit there is nothing to add, and the list may end up empty.
    if (most > 0) lines.Add(DamageLine(toughest, record.damage[toughest]));
    return lines;
}

template <class Entry>
static List<std::string> LinesOf(const List<Shared<Entry>>& entries) {
    List<std::string> lines;
    for (auto& entry : entries) lines.Add(entry->ToLine());
    return lines;
}
template <class Entry>
static void ReadLines(const List<std::string>& lines, List<Shared<Entry>>& entries) {
    for (auto& line : lines) {
        entries.Add(New<Entry>());
        entries.Last()->FromLine(line);
    }
}
// What both forms hold alike.
template <class From, class To>
static void CopyPlainFields(const From& from, To& to) {
    // Serves both directions, so each of these fields must have the same name in both forms. One
    // that is missing here would be lost on saving and on loading.
    to.combatSeed = from.combatSeed;
    to.attackerVipLevel = from.attackerVipLevel;
    to.attackerVipPremium = from.attackerVipPremium;
    to.combatFinishStep = from.combatFinishStep;
    to.flagID = from.flagID;
    to.gearSubStats = from.gearSubStats;
}

// Whether it is a revenge is asked of the current world settings and not of the record, so the
// object has to be made while those still describe this battle.
ReplaySaveable::ReplaySaveable(const ReplayDataStruct& record)
    : units(LinesOf(record.units)),
      clonedUnits(LinesOf(record.clonedUnits)),
      deaths(LinesOf(record.deaths)),
      targets(LinesOf(record.targets)),
      abilities(LinesOf(record.abilities)),
      preabilities(LinesOf(record.preabilities)),
      buildings(LinesOf(record.buildings)),
      obstacles(LinesOf(record.obstacles)),
      damage(DamageLines(record)),
      temp_isRevenge(WorldSettingsData::Current().isRevenge) {
    CopyPlainFields(record, *this);
    // Development builds also keep the hits on every target, with their debug damage, beside the
    // shortened lines.
    if (!Log::IsDevelopment()) return;
    for (auto& [target, hits] : record.damage) {
        auto object = record.GetActor(target);
        // The hit points are 0 when the target's object can no longer be found.
        debugInfo.Add({target, object ? ToInt(object->Stats.MaxHitpoints) : 0, hits});
    }
}

// Damage lines are not read back, and actors stays empty: whoever replays the record has to tie
// ids to new objects through LoadActor.
Shared<ReplayDataStruct> ReplaySaveable::ToReplayStruct() const {
    auto record = New<ReplayDataStruct>();
    ReadLines(units, record->units);
    ReadLines(clonedUnits, record->clonedUnits);
    ReadLines(deaths, record->deaths);
    ReadLines(targets, record->targets);
    ReadLines(abilities, record->abilities);
    ReadLines(preabilities, record->preabilities);
    ReadLines(buildings, record->buildings);
    ReadLines(obstacles, record->obstacles);
    CopyPlainFields(*this, *record);
    return record;
}

void ReplayLogic::TempSaveReplay(const Shared<ReplayDataStruct>& record) {
    // Writes the full record and not its ReplaySaveable form, so all damage is kept. The single
    // key means that a new record replaces the last.
    engine::Settings::SetText(key, ToJson(*record).Write());
}
Shared<ReplayDataStruct> ReplayLogic::TempLoadReplay() {
    return New<ReplayDataStruct>(FromJson<ReplayDataStruct>(Json::Parse(DebugReplay())));
}
std::string ReplayLogic::DebugReplay() { return engine::Settings::Text(key); }
