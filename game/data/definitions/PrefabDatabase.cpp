#include "game/data/definitions/PrefabDatabase.h"

#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/characters/models/MeshAnimation.h"
#include "game/combat/presentation/BattleReplayControls.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/core/util/SceneBehaviours.h"
#include "game/devtools/CombatDebugging.h"
#include "game/social/UserWidgets.h"

FIELDS(PrefabDatabase, BASE(DataAsset), TutorialGearHelper, BuildingBoostEffect, _resourceCollector, _rangeRenderer,
       _splashRenderer, _explosionCustom, _shadowNew, _spawnArrow, _moneyArrow, _moneyParticle, _elixirParticle,
       _diasbleBuildingEffect, quickParticleList, enemyCircle, enemyUnderCircle, alianceFlagHolder, builderSpawnEffect,
       spawnPlanePrefab, levelIndicatorTemp, specialWeaponParticle, _foundation1, _foundation2, _foundation3,
       _foundationCore, _foundationArmyCamp, worldObjectDrop, prefabDynamicPack, prefabLeaguePack, prefabCorePack,
       prefabVipPack, prefabBlackFriday, prefabThanksGiving, prefabAnniversary, UserItem, emptyItemPlaceholder,
       genericWindow, genericEnvButton, Rubble_4, Rubble_3_def, Rubble_3, Rubble_2, Rubble_1, _wallRubble1,
       _wallRubble2, _wallRubble3, _wallRubble1h, _wallRubble2h, _wallRubble3h, listOfBuildingRubbles, stealGold,
       stealCrystal, SmallFireAfterBlow, SmallFireWhileHitting, ShopPackSubItem, BankCashPile, ElixirPile,
       obstacleRemoveFX, particle_unit_die, particle_machine_die, BankCashSmall, BankCashBig, BusinessCash, elixirBoxes,
       elixirBarrels, prefabVipLevelBarItems, prefabVipLevelCongratz, externalFileLoad, elixirCollector,
       HoneyCollectorAnimations, blackCollector, BattleRewardStar, SpriticlePrefab, SpriticleDataCollection, baseMap,
       tileMap, debugBlock)
FIELDS(PrefabDatabase::RubbleData, buildingIDs, prefab)

void PrefabDatabase::Init() { UNBUILT; }

Ptr<QuickParticle> PrefabDatabase::GetQuickParticlePrefab(QuickParticleType type) const {
    return type == QuickParticleType::None ? nullptr : quickParticleDict.Get(type, nullptr).Get();
}
Ptr<QuickParticle> PrefabDatabase::CreateQuickParticle(QuickParticleType type, Ptr<SceneObject> parent) {
    return UNBUILT;
}
Ptr<Spriticle> PrefabDatabase::CreateSpriticle(const std::string& id) { return UNBUILT; }
Ptr<SceneObject> PrefabDatabase::CreateUnderCircle(int unit, bool isEnemy) {
    return isEnemy && unit >= 8000 && unit <= 8999 ? enemyUnderCircle->Copy(nullptr) : nullptr;
}
Ptr<ResourceCollector> PrefabDatabase::CreateResourceCollector(Ptr<Producer> producer) { return UNBUILT; }
Ptr<GameRangeRenderer> PrefabDatabase::CreateRangeRenderer() { return UNBUILT; }
Ptr<GameRangeRenderer> PrefabDatabase::CreateRangeRenderer(Ptr<SceneObject> parent) { return UNBUILT; }
Ptr<GameRangeRenderer> PrefabDatabase::CreateRangeRenderer(const Vector3& position) { return UNBUILT; }
Ptr<RadiusObj> PrefabDatabase::CreateSplashRenderer(const Vector3& position) { return UNBUILT; }
Ptr<ExplosionCtrl> PrefabDatabase::CreateCustomExplosion(const Vector3& position) { return UNBUILT; }
Ptr<SceneObject> PrefabDatabase::GetFoundation(Ptr<Velmo::Building> building) { return UNBUILT; }
Ptr<SceneObject> PrefabDatabase::GetRubblePrefab(int id) const { return UNBUILT; }
void PrefabDatabase::CreateBuildingRuble(Ptr<CsBuildingVisuals> building) { UNBUILT; }
void PrefabDatabase::CreateBuildingDestruction(Ptr<Velmo::Building> building) { UNBUILT; }
