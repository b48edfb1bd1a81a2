/*
 * Turns the shared templates into objects placed in the scene. Most creators go through Make,
 * which copies a template under a parent and positions the copy, or through MakeWith, which does
 * the same and returns a component of it. Spriticles come from the game's pool instead. Missing
 * templates travel through these helpers as null, so callers must check the result. Init has to
 * run before quick particles are asked for by type, because the lookup reads the dictionary it
 * builds.
 */
#include "game/data/definitions/PrefabDatabase.h"

#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/characters/models/MeshAnimation.h"
#include "game/combat/flow/hud/SpriticlePool.h"
#include "game/combat/presentation/BattleReplayControls.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/presentation/widgets/RangeCircles.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/core/util/SceneBehaviours.h"
#include "game/data/definitions/BuildingData.h"
#include "game/devtools/CombatDebugging.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/social/UserWidgets.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/World.h"

// quickParticleDict is left out on purpose of the list: it is derived from quickParticleList by
// Init.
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

void PrefabDatabase::Init() {
    // Emptying first lets Init run again without entries left from the previous list.
    quickParticleDict.Clear();
    // The particle's own integer id serves as the key, so it must equal the value of its
    // QuickParticleType.
    for (auto& particle : quickParticleList) quickParticleDict.Add(QuickParticleType(particle->id), particle);
}

// A new object of a template, at a place of its parent; null without a template.
static Ptr<SceneObject> Make(const Ref<SceneObject>& sample, Ptr<SceneObject> parent = nullptr,
                             const Vector3& position = {}) {
    // The check comes before the copy, so an unset template gives null instead of a call on
    // nothing.
    if (!sample) return nullptr;
    auto made = sample->Copy(parent);
    // The position is local: with a parent it is an offset from it, without one it is a place in
    // the world.
    made->SetLocalPosition(position);
    return made;
}
template <class T>
static Ptr<T> MakeWith(const Ref<T>& sample, Ptr<SceneObject> parent = nullptr, const Vector3& position = {}) {
    // Copies the whole object that the component sits on, then fetches the matching component from
    // the copy, so the template itself stays untouched.
    return sample ? Make(sample->Object(), parent, position)->template Get<T>() : nullptr;
}

// ---- Effects and markers

Ptr<QuickParticle> PrefabDatabase::GetQuickParticlePrefab(QuickParticleType type) const {
    // None never reaches the dictionary, and a type without an entry gives the null default.
    return type == QuickParticleType::None ? nullptr : quickParticleDict.Get(type, nullptr).Get();
}
Ptr<QuickParticle> PrefabDatabase::CreateQuickParticle(QuickParticleType type, Ptr<SceneObject> parent) {
    return MakeWith<QuickParticle>(GetQuickParticlePrefab(type), parent);
}
Ptr<Spriticle> PrefabDatabase::CreateSpriticle(const std::string& id) {
    auto look = SpriticleDataCollection.Find(id);
    // The pool is asked only once the id is known to have a look, so an unknown id takes no effect
    // out of it.
    Ptr<Spriticle> effect = look ? Velmo::Game::Instance->SpriticlePool->Get() : nullptr;
    // Init gives the pooled effect the look for this id before the caller sees it.
    if (effect) effect->Init(*look);
    return effect;
}
Ptr<SceneObject> PrefabDatabase::CreateUnderCircle(int unit, bool isEnemy) {
    // Only enemy heroes get the circle; an own hero or an enemy of another group yields null.
    return isEnemy && GroupOf(unit) == CharacterGroup::Hero ? Make(enemyUnderCircle) : nullptr;
}
Ptr<ResourceCollector> PrefabDatabase::CreateResourceCollector(Ptr<Velmo::Producer> producer) {
    // Collectors belong to the home world, so a producer in any other world gets none.
    if (!producer->world()->settings().isHomeWorld) return nullptr;
    // Cash has its own bubble; every other resource type shares the elixir one.
    auto bubble = Make(producer->resourceType() == ResourceType::Cash ? _resourceCollector : elixirCollector);
    auto collector = bubble ? bubble->Get<ResourceCollector>() : nullptr;
    // The collector is tied to its producer before it is returned, so callers need not do it.
    if (collector) collector->SetProducer(producer);
    return collector;
}
// Passes an explicit Vector3 to choose the overload by position, which places the renderer at the
// origin without a parent.
Ptr<GameRangeRenderer> PrefabDatabase::CreateRangeRenderer() { return CreateRangeRenderer(Vector3()); }
Ptr<GameRangeRenderer> PrefabDatabase::CreateRangeRenderer(Ptr<SceneObject> parent) {
    // Sits at the parent's own origin, since Make sets the local position to zero by default.
    auto made = Make(_rangeRenderer, parent);
    return made ? made->Get<GameRangeRenderer>() : nullptr;
}
Ptr<GameRangeRenderer> PrefabDatabase::CreateRangeRenderer(const Vector3& position) {
    auto made = Make(_rangeRenderer, nullptr, position);
    return made ? made->Get<GameRangeRenderer>() : nullptr;
}
Ptr<RadiusObj> PrefabDatabase::CreateSplashRenderer(const Vector3& position) {
    return MakeWith(_splashRenderer, nullptr, position);
}
Ptr<ExplosionCtrl> PrefabDatabase::CreateCustomExplosion(const Vector3& position) {
    return MakeWith(_explosionCustom, nullptr, position);
}

// ---- Foundations and rubble

Ptr<SceneObject> PrefabDatabase::GetFoundation(Ptr<Velmo::Building> building) {
    // The special kinds are tested before the size. A headquarters of size 5 therefore still gets
    // the core foundation, although the table below ends at 3.
    if (As<Barrier>(building)) return nullptr;
    if (building->isHQ()) return Make(_foundationCore);
    if (As<RallyPoint>(building)) return Make(_foundationArmyCamp);
    // The empty entry at index 0 lets the size serve as the index without subtracting one.
    const Ref<SceneObject> bySize[] = {{}, _foundation1, _foundation2, _foundation3};
    int size = building->buildingData->GetSize();
    // The range check guards the array access; a size of 4 gives no foundation.
    return size >= 1 && size <= 3 ? Make(bySize[size]) : nullptr;
}

// What is left of a kind of building, when it has something of its own.
static Ptr<const PrefabDatabase::RubbleData> OwnRubble(const PrefabDatabase& prefabs, int id) {
    // One entry can serve several building ids. When an id stands in more than one entry, the
    // first decides.
    return prefabs.listOfBuildingRubbles.Find([=](auto& rubble) { return rubble.buildingIDs.Contains(id); });
}
// Goes by the x extent alone. Defences differ from other buildings only at 3, and any extent
// outside 2 to 4 falls back to Rubble_1.
static Ref<SceneObject> RubbleBySize(const PrefabDatabase& prefabs, const CsBaseStats& stats) {
    switch (stats.size.x) {
        case 2:
            return prefabs.Rubble_2;
        case 3:
            return stats.objectType == CsObjectType::Defense ? prefabs.Rubble_3_def : prefabs.Rubble_3;
        case 4:
            return prefabs.Rubble_4;
        default:
            return prefabs.Rubble_1;
    }
}
static Ref<SceneObject> WallRubble(const PrefabDatabase& prefabs, int2 size) {
    const Ref<SceneObject> lengthwise[] = {prefabs._wallRubble1, prefabs._wallRubble2, prefabs._wallRubble3};
    const Ref<SceneObject> across[] = {prefabs._wallRubble1h, prefabs._wallRubble2h, prefabs._wallRubble3h};
    // The longer side picks the piece and the comparison of both sides picks the row. A wall of 1
    // by 3 gives _wallRubble3h, one of 3 by 1 gives _wallRubble3, and a square one counts as
    // lengthwise.
    int length = std::max(size.x, size.y);
    // Keeps the index within the three pieces; an empty reference makes Make return null.
    if (length < 1 || length > 3) return {};
    return (size.x < size.y ? across : lengthwise)[length - 1];
}

Ptr<SceneObject> PrefabDatabase::GetRubblePrefab(int id) const {
    // Only an id is known here, so the stats of level 1 stand for the building at every level.
    auto stats = CombatTableManager::GetBuildingStats(id, 1);
    if (!stats || stats->objectType == CsObjectType::Untargetable) return nullptr;
    // An own entry wins before the wall test, even for a wall, and its prefab is returned as it
    // is, null included.
    if (auto own = OwnRubble(*this, id)) return own->prefab;
    // Without an own entry a wall gets the shortest lengthwise piece whatever its extent, unlike
    // in CreateBuildingRuble.
    return stats->buildingType == BuildingType::VelmoWall ? _wallRubble1 : RubbleBySize(*this, *stats);
}

// A slight lift along y, applied relative to the building that the rubble is attached to.
static constexpr Vector3 AboveGround{0, 0.02f, 0};

void PrefabDatabase::CreateBuildingRuble(Ptr<CsBuildingVisuals> building) {
    const CsBaseStats& stats = building->Data()->baseStats;
    if (stats.objectType == CsObjectType::Untargetable) return;
    Ref<SceneObject> sample;
    // Walls choose by length and direction and do not look at listOfBuildingRubbles.
    if (stats.objectType == CsObjectType::Wall) {
        sample = WallRubble(*this, stats.size);
    } else {
        if (auto own = OwnRubble(*this, stats.id)) sample = own->prefab;
        // Covers both a building without an own entry and an entry whose prefab is unset.
        if (!sample) sample = RubbleBySize(*this, stats);
    }
    auto rubble = Make(sample, building->Object(), AboveGround);
    if (!rubble) return;
    // The copy may carry the template's scale and inactive state, so both are set explicitly
    // before it shows.
    rubble->SetLocalScale(1);
    rubble->SetActive(true);
}
void PrefabDatabase::CreateBuildingDestruction(Ptr<Velmo::Building> building) {
    auto renderer = building->renderer();
    if (!renderer) return;
    // The id picks the template, and a null one passes through Make, so untargetable buildings end
    // at the check below.
    auto rubble = Make(GetRubblePrefab(building->id()), renderer->Object(), AboveGround);
    if (!rubble) return;
    // Unlike the combat rubble above, this one starts hidden; the renderer receives it already
    // inactive.
    rubble->SetActive(false);
    renderer->SetRubble(rubble);
}
