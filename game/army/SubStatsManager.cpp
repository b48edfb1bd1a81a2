#include "game/army/SubStatsManager.h"

Session<Map<std::string, float>> SubStatsManager::_subStats;
Session<Map<std::string, float>> SubStatsManager::_subStatsEnemy;
void SubStatsManager::AddSubStatsFromHero(Ptr<CharacterData> data) { UNBUILT; }
void SubStatsManager::InitCombatSubStatsEnemy(Ptr<CharacterData> data) { UNBUILT; }
const Map<std::string, float>& SubStatsManager::GetSubstatsFromSnap(const CharacterSnapshot& snap) { return UNBUILT; }
void SubStatsManager::InitCombatSubStatsForReplay(const std::string& subStatsJson) { UNBUILT; }
std::string SubStatsManager::GetReplayJSON() { return UNBUILT; }
void SubStatsManager::ModifyStats(ActiveCombatStats& stats, MovementType movement, CharacterGroup character, bool enemy,
                                  CapoClassType heroClass) {
    UNBUILT;
}
void SubStatsManager::AddSubStatsFromGear(const Shared<AttachmentServerData>& data, bool enemy) { UNBUILT; }
float SubStatsManager::GetBonus(const std::string& type, MovementType movement, CharacterGroup character, bool enemy,
                                CapoClassType heroClass) {
    return UNBUILT;
}
float SubStatsManager::GetValueFromMatch(const std::function<bool(const std::string&)>& match, bool enemy) {
    return UNBUILT;
}
std::string SubStatsManager::HeroClassName(CapoClassType type) { return UNBUILT; }
