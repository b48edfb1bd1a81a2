#pragma once
#include "game/Game.h"

class CharacterData;
enum class CapoClassType;
enum class CharacterGroup;
enum class MovementType;
struct ActiveCombatStats;
struct AttachmentServerData;
struct CharacterSnapshot;

// The bonuses that the gear of one side's heroes gives to all its units in a battle on the scene. The key of a sub-stat
// says by its words whom it serves: "hp" or "dps"; "hero", "air", "ground" or "all"; a hero's class.
struct SubStatsManager {
    static Session<Map<std::string, float>>
        _subStats;  // the player's side, also the army that a screen shows; 0.05 is 5 %
    static Session<Map<std::string, float>> _subStatsEnemy;

    static void AddSubStatsFromHero(Ptr<CharacterData> data);
    static void InitCombatSubStatsEnemy(Ptr<CharacterData> data);
    static void InitCombatSubStats() { _subStats.Clear(); }
    static void OnClearEnemySubStats() { _subStatsEnemy.Clear(); }
    static const Map<std::string, float>& GetSubstatsFromSnap(const CharacterSnapshot& snap);
    static void InitCombatSubStatsForReplay(const std::string& subStatsJson);
    static std::string GetReplayJSON();
    static void ModifyStats(ActiveCombatStats& stats, MovementType movement, CharacterGroup character, bool enemy,
                            CapoClassType heroClass);

    static void AddSubStatsFromGear(const Shared<AttachmentServerData>& data, bool enemy);
    static float GetBonus(const std::string& type, MovementType movement, CharacterGroup character, bool enemy,
                          CapoClassType heroClass);
    static float GetHitpointBonus(MovementType movement, CharacterGroup character, bool enemy,
                                  CapoClassType heroClass) {
        return GetBonus("hp", movement, character, enemy, heroClass);
    }
    static float GetDPSBonus(MovementType movement, CharacterGroup character, bool enemy, CapoClassType heroClass) {
        return GetBonus("dps", movement, character, enemy, heroClass);
    }
    static float GetValueFromMatch(const std::function<bool(const std::string&)>& match, bool enemy);
    static std::string HeroClassName(CapoClassType type);
};
