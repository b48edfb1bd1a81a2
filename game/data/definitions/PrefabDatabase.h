/*
 * Declares the store of shared templates and the methods that make objects from them. The fields
 * are references filled from content, apart from quickParticleDict, which Init derives. Methods
 * named Create return something ready for use or attach it to a building, while two of the getters
 * hand out the template itself, which callers must copy before changing. GetFoundation is a getter
 * by name but makes a new object.
 */
#pragma once
#include "game/combat/sim/records/Visuals.h"
#include "game/core/generic/Collections.h"

class BattleStarReward;
class CsBuildingVisuals;
class DebugBlock;
class ExplosionCtrl;
class GameRangeRenderer;
class QuickParticle;
class RadiusObj;
class ResCollectorToAnimation;
class ResourceCollector;
class Spriticle;
class SpriticleData;
class UIButtonEnvironmentGeneric;
class UIUserItemGeneric;
class UIWindowGeneric;
namespace Velmo {
class Building;
class Producer;
}  // namespace Velmo

using SpriticleCollection = SerializableDictionary<std::string, Ref<SpriticleData>>;

// The shared object templates: effects, markers, foundations, rubble and some rows of screens.
class PrefabDatabase : public DataAsset {
public:
    // Ties one rubble template to a group of building ids, overriding the choice by size.
    struct RubbleData {
        List<int> buildingIDs;
        Ref<SceneObject> prefab;
    };

    Ref<SceneObject> TutorialGearHelper, BuildingBoostEffect, _resourceCollector, _rangeRenderer;
    Ref<RadiusObj> _splashRenderer;
    Ref<ExplosionCtrl> _explosionCustom;
    Ref<SceneObject> _shadowNew, _spawnArrow, _moneyArrow, _moneyParticle, _elixirParticle, _diasbleBuildingEffect;
    List<Ref<QuickParticle>> quickParticleList;
    // An index over quickParticleList by type. Changes to the list have no effect on lookups until
    // Init runs again.
    Map<QuickParticleType, Ref<QuickParticle>> quickParticleDict;
    Ref<SceneObject> enemyCircle, enemyUnderCircle, alianceFlagHolder, builderSpawnEffect, spawnPlanePrefab,
        levelIndicatorTemp;
    Ref<QuickParticle> specialWeaponParticle;
    // The numbers are building sizes; the headquarters and the rally point have foundations of
    // their own, whatever their size.
    Ref<SceneObject> _foundation1, _foundation2, _foundation3, _foundationCore, _foundationArmyCamp;
    Ref<SceneObject> worldObjectDrop, prefabDynamicPack, prefabLeaguePack, prefabCorePack, prefabVipPack,
        prefabBlackFriday, prefabThanksGiving, prefabAnniversary;
    Ref<UIUserItemGeneric> UserItem;
    Ref<SceneObject> emptyItemPlaceholder;
    Ref<UIWindowGeneric> genericWindow;
    Ref<UIButtonEnvironmentGeneric> genericEnvButton;
    // The numbers are the x extent of the building, and Rubble_1 also serves extents without a
    // template.
    Ref<SceneObject> Rubble_4, Rubble_3_def, Rubble_3, Rubble_2, Rubble_1;
    // The numbers are wall lengths. The pieces ending in h are for walls whose y extent is the
    // longer one.
    Ref<SceneObject> _wallRubble1, _wallRubble2, _wallRubble3, _wallRubble1h, _wallRubble2h, _wallRubble3h;
    // Searched from the front, so order matters when an id appears twice.
    List<RubbleData> listOfBuildingRubbles;
    Ref<SceneObject> stealGold, stealCrystal, SmallFireAfterBlow, SmallFireWhileHitting, ShopPackSubItem, BankCashPile,
        ElixirPile, obstacleRemoveFX, particle_unit_die, particle_machine_die, BankCashSmall, BankCashBig, BusinessCash,
        elixirBoxes, elixirBarrels, prefabVipLevelBarItems, prefabVipLevelCongratz, externalFileLoad, elixirCollector;
    Ref<ResCollectorToAnimation> HoneyCollectorAnimations;
    Ref<SceneObject> blackCollector;
    Ref<BattleStarReward> BattleRewardStar;
    Ref<Spriticle> SpriticlePrefab;
    // Maps the id given to CreateSpriticle to the look that the pooled effect takes on.
    SpriticleCollection SpriticleDataCollection;
    Ref<SceneObject> baseMap, tileMap;
    Ref<DebugBlock> debugBlock;

    // Must run after quickParticleList is filled and before the first quick particle is requested.
    void Init();

    // ---- New objects; null where a template is missing
    Ptr<QuickParticle> GetQuickParticlePrefab(QuickParticleType type) const;  // the template itself
    Ptr<QuickParticle> CreateQuickParticle(QuickParticleType type, Ptr<SceneObject> parent = nullptr);
    Ptr<Spriticle> CreateSpriticle(const std::string& id);
    // Null is the usual answer here, not a sign of a missing template: only enemy heroes have this
    // circle.
    Ptr<SceneObject> CreateUnderCircle(int unit, bool isEnemy);
    // Also null outside the home world; the producer itself must not be null.
    Ptr<ResourceCollector> CreateResourceCollector(Ptr<Velmo::Producer> producer);
    Ptr<GameRangeRenderer> CreateRangeRenderer();
    Ptr<GameRangeRenderer> CreateRangeRenderer(Ptr<SceneObject> parent);
    Ptr<GameRangeRenderer> CreateRangeRenderer(const Vector3& position);
    Ptr<RadiusObj> CreateSplashRenderer(const Vector3& position);
    Ptr<ExplosionCtrl> CreateCustomExplosion(const Vector3& position);
    Ptr<SceneObject> GetFoundation(Ptr<Velmo::Building> building);
    Ptr<SceneObject> GetRubblePrefab(int id) const;  // the template itself
    // Shows the rubble at once, as a child of the building's visuals.
    void CreateBuildingRuble(Ptr<CsBuildingVisuals> building);
    // Prepares hidden rubble and hands it to the building's renderer; does nothing without a
    // renderer or a template.
    void CreateBuildingDestruction(Ptr<Velmo::Building> building);
};
