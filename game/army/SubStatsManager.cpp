/*
 * Adds up the bonuses from the gear of heroes, one map for each side, and raises the stats of
 * units by them. The sums have to be complete before ModifyStats is called, since it reads them at
 * that moment. Adding a hero never clears a map, so a new battle must clear its side first; the
 * snapshot and replay functions do that themselves for the player's side.
 */
#include "game/army/SubStatsManager.h"

#include "game/characters/scene/CharacterSnapshot.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/ActiveCombatStats.h"
#include "game/data/definitions/CharacterData.h"
#include "game/gear/equipment/AttachmentServerData.h"

Session<Map<std::string, float>> SubStatsManager::_subStats;
Session<Map<std::string, float>> SubStatsManager::_subStatsEnemy;

static Map<std::string, float>& SideOf(bool enemy) {
    return enemy ? SubStatsManager::_subStatsEnemy : SubStatsManager::_subStats;
}

// ---- The sums

void SubStatsManager::AddSubStatsFromGear(const Shared<AttachmentServerData>& data, bool enemy) {
    if (!data) return;
    // Equal keys add up: 0.05 from a weapon and 0.03 from an armor make 0.08.
    for (auto& stat : data->subStats) SideOf(enemy).Need(stat->key) += stat->value;
}
static void AddHero(CharacterData& hero, bool enemy) {
    if (hero.HasWeapon()) SubStatsManager::AddSubStatsFromGear(hero.AssignedWeaponData(), enemy);
    if (hero.HasTorsoArmor()) SubStatsManager::AddSubStatsFromGear(hero.AssignedTorsoArmorData(), enemy);
    if (hero.HasLegArmor()) SubStatsManager::AddSubStatsFromGear(hero.AssignedLegArmorData(), enemy);
}
void SubStatsManager::AddSubStatsFromHero(Ptr<CharacterData> data) { AddHero(*data, false); }
void SubStatsManager::InitCombatSubStatsEnemy(Ptr<CharacterData> data) { AddHero(*data, true); }
const Map<std::string, float>& SubStatsManager::GetSubstatsFromSnap(const CharacterSnapshot& snap) {
    // Fills the same map that the player's side uses in combat and returns a reference to it, so
    // the sums before are lost and the result changes with the next call.
    _subStats.Clear();
    for (auto& hero : snap.Heroes)
        if (hero->heroReference) AddSubStatsFromHero(hero->heroReference->charData);
    return _subStats;
}

// ---- As replays keep them: "tank_hero_hp, 0.05; air_troop_dps, 0.1"

void SubStatsManager::InitCombatSubStatsForReplay(const std::string& subStatsJson) {
    _subStats.Clear();
    for (auto& pair : Split(subStatsJson, ';', true)) {
        auto parts = Split(pair, ',');
        auto value = parts.Count() > 1 ? ParseFloat(Trim(parts[1])) : std::nullopt;
        // A pair without a comma or without a readable number is left out. A key that comes twice
        // keeps its last value and isn't summed.
        if (value) _subStats.Set(Trim(parts[0]), *value);
    }
}
std::string SubStatsManager::GetReplayJSON() {
    List<std::string> pairs;
    // Writes the form that InitCombatSubStatsForReplay reads. The values are already summed, so
    // each key appears once.
    for (auto& [key, value] : _subStats) pairs.Add(key + ", " + ToLower(ToText(value)));
    return Join("; ", pairs);
}

// ---- What they do

std::string SubStatsManager::HeroClassName(CapoClassType type) { return ToLower(ToText(type)); }
float SubStatsManager::GetValueFromMatch(const std::function<bool(const std::string&)>& match, bool enemy) {
    float sum = 0;
    for (auto& [key, value] : SideOf(enemy))
        if (match(key)) sum += value;
    return sum;
}
float SubStatsManager::GetBonus(const std::string& type, MovementType movement, CharacterGroup character, bool enemy,
                                CapoClassType heroClass) {
    bool isHero = character == CharacterGroup::Hero;
    std::string kind = isHero ? "hero" : movement == MovementType::Air ? "air" : "ground";
    std::string also = isHero ? HeroClassName(heroClass) : "all";
    return GetValueFromMatch(
        [&](const std::string& key) {
            bool hasKind = Contains(key, kind), hasAlso = Contains(key, also);
            // A hero needs both words: for the class "tank", "tank_hero_hp" counts and
            // "air_troop_hp" doesn't. Other units need only one, their kind or "all", and a key
            // with both still counts once.
            return Contains(key, type) && (isHero ? hasKind && hasAlso : hasKind || hasAlso);
        },
        enemy);
}
void SubStatsManager::ModifyStats(ActiveCombatStats& stats, MovementType movement, CharacterGroup character, bool enemy,
                                  CapoClassType heroClass) {
    // With a bonus of 0.08, 1000 hitpoints become 1080. A second call would raise the raised value
    // again, so each unit's stats may pass through here only once.
    stats.MaxHitpoints += stats.MaxHitpoints * GetHitpointBonus(movement, character, enemy, heroClass);
    // Fills the unit up to its new maximum, so this belongs before any damage is taken.
    stats.Hitpoints = stats.MaxHitpoints;
    stats.Damage += stats.Damage * GetDPSBonus(movement, character, enemy, heroClass);
}
