#include "game/core/pools/GameElemetPool.h"

Ref<GameElemetPool> GameElemetPool::Instance;

SceneObject* GameElemetPool::GetObject(const std::string& id) { return UNBUILT; }
SceneObject* GameElemetPool::GetTargetSpotObj() { return UNBUILT; }
Character* GameElemetPool::GetCharacter(int id) { return UNBUILT; }
Hero* GameElemetPool::GetHeroSingleton(int id, bool doModifications, bool isForCombat, bool enabled, bool isGuardian,
                                       bool ignoreParrentChange) {
    return UNBUILT;
}
bool GameElemetPool::HasInstanceOfHero(int id, bool isGuardian) { return UNBUILT; }
void GameElemetPool::ReturnWorldObject(SceneObject* object) { UNBUILT; }
void GameElemetPool::ReturnSingleton(Character* hero) { UNBUILT; }
void GameElemetPool::CompletelyDestroyHero(Hero* hero) { UNBUILT; }
CharacterLevelRenderer* GameElemetPool::GetCharacterLevelRenderer(int unitId, int level, bool battlePoolOnly) {
    return UNBUILT;
}
SceneObject* GameElemetPool::GetOrCreateLevelRenderer(int unitId, int level, bool battlePoolOnly) { return UNBUILT; }
SceneObject* GameElemetPool::GetOrCreateBattleLevelRenderer(int unitId, int level) { return UNBUILT; }
void GameElemetPool::ReturnLevelRenderer(SceneObject* object) { UNBUILT; }
void GameElemetPool::ClearCLRByLevel(int unitId, int level) { UNBUILT; }
SceneObject* GameElemetPool::GetDeathVFX(const std::string& key, SceneObject* source) { return UNBUILT; }
void GameElemetPool::UnRegisterBattlePool() { UNBUILT; }
void GameElemetPool::PrintPoolInfo() { UNBUILT; }
void GameElemetPool::DebugBattlePool() { UNBUILT; }
void GameElemetPool::AddCharacterData(const List<Ref<CharacterData>>& characters, int amount) { UNBUILT; }
void GameElemetPool::OnCreated() { UNBUILT; }
void GameElemetPool::OnFirstFrame() { UNBUILT; }
void GameElemetPool::OnFrame() { UNBUILT; }
