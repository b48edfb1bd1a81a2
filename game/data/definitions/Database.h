/*
 * Declares the single component that holds references to the game's definition databases and hands
 * them out through static accessors. The accessors go through Instance, which OnCreated sets.
 * Smaller databases are direct references, while a large one is a pair: an AssetRef that says what
 * to load and a Ref that stays null until the load has stored its result. Loading state is kept in
 * the object too, so progress, errors and the final event can be read while the routines run.
 * PrefabFunctions makes new scene objects from the templates in _prefabs.
 */
#pragma once
#include "game/Game.h"

// Forward declarations are enough for the references and pointers below and spare users of this
// header some thirty others. Code that calls into a database must include that database's own
// header.
class AchievementDatabase;
class ArmorDatabase;
class AudioDatabase;
class AvatarDatabase;
class BuildingDatabase;
class CharacterDatabase;
class ChestDatabase;
class CitizenColorSchemeDatabase;
class CollectionDatabase;
class ColorsData;
class DailyChallengeDatabase;
class DecorationDatabase;
class DescriptionMarker;
class EventDatabase;
class FamilyBenefitDatabase;
class FamilyDatabase;
class FamilyEventDatabase;
class FlagDatabase;
class FloatingText;
class GamePoolingData;
class GearDatabase;
class HPBar;
class HealthBar;
class IDataLoader;
class LeagueDatabase;
class MarketPlaceDatabase;
class MaterialDatabase;
class MilestoneDatabase;
class MissionDatabase;
class PlayerDatabase;
class PrefabDatabase;
class RaidContainer;
class ShieldDatabase;
class ShopPackDatabase;
class SpriteDatabase;
class UIDatabase;
class WarningMarker;
class WeaponDatabase;
class WorldBuildingInfo;
class WorldObject;
class WorldReward;
struct NetworkFiles_DeliverServerData;
enum class TeamType;

// Templates of what hovers over the objects of a world.
struct Database_PrefabsData {
    // The first two members and HPBar refer to a component, the others to a whole scene object
    // whose component is looked up after copying.
    Ref<WorldBuildingInfo> worldBuildingInfoPrefab;
    Ref<WorldReward> worldRewardPrefab;
    Ref<SceneObject> redCircleEnemy;
    Ref<SceneObject> floatingText;
    Ref<SceneObject> healthBar;
    // The member has the name of its type, so the type needs the leading :: here and wherever this
    // member or a method of that name is in scope.
    Ref<::HPBar> HPBar;
    Ref<SceneObject> healthBarBlue;
    Ref<SceneObject> spawnBar;
    Ref<SceneObject> warningMarker;
    Ref<SceneObject> descriptionMarker;

    Ptr<DescriptionMarker> GetDescriptionMarker(Ptr<SceneObject> parent) const;  // a new one; null without a template
    // Makes a new marker under the parent, at its origin. Null when the template is missing or has
    // no WarningMarker on it.
    Ptr<WarningMarker> GetWarningMarker(Ptr<SceneObject> parent) const;
};

// The one place through which the game reaches its definitions. It is there for the whole run. Six databases are large
// and load at start-up: until then their accessors give null.
//
//     Database::Characters()->GetCharacterData(id)
class Database : public Component {
public:
    using PrefabsData = Database_PrefabsData;

    // Null until OnCreated has run. The accessors below use it untested, so none of them may be
    // called earlier.
    static Ref<Database> Instance;

    Ref<UIDatabase> _uiDatabase;
    // From here on, the reference that is loaded from and the Ref it fills stand next to each
    // other. The field list names only the AssetRef of such a pair, as the Ref is filled at run
    // time.
    engine::AssetRef<BuildingDatabase> _buildingAssetRef;
    Ref<BuildingDatabase> _buildings;
    engine::AssetRef<CharacterDatabase> _characterAssetRef;
    Ref<CharacterDatabase> _characterDatabase;
    engine::AssetRef<PrefabDatabase> _prefabsSAssetRef;
    Ref<PrefabDatabase> _prefabsS;
    engine::AssetRef<::GamePoolingData> _gamePoolingAssetRef;
    Ref<::GamePoolingData> _gamePoolingData;
    Ref<SpriteDatabase> _sprites;
    engine::AssetRef<GearDatabase> _gearAssetRef;
    Ref<GearDatabase> _gear;
    engine::AssetRef<DecorationDatabase> _decorationAssetRef;
    Ref<DecorationDatabase> _decorations;
    Ref<AvatarDatabase> _avatarDatabase;
    Ref<WeaponDatabase> _weaponDatabase;
    Ref<ArmorDatabase> _armorDatabase;
    Ref<ChestDatabase> _chestDatabase;
    // The :: is needed because a static accessor below has the same name as the class; the other
    // types written this way have the same reason.
    Ref<::CollectionDatabase> _collectionDatabase;
    Ref<::PlayerDatabase> _playerDatabase;
    Ref<::LeagueDatabase> _leagueDatabase;
    Ref<EventDatabase> _eventDatabase;
    Ref<RaidContainer> _raidContainer;
    Ref<AudioDatabase> _audio;
    Ref<ColorsData> _colors;
    Ref<MaterialDatabase> _materials;
    Ref<AchievementDatabase> _achievementDatabase;
    Ref<ShieldDatabase> _shieldDatabase;
    Ref<ShopPackDatabase> _shopPackDatabase;
    Ref<DailyChallengeDatabase> _dailyChallengeDatabase;
    Ref<MilestoneDatabase> milestoneDatabase;
    Ref<FamilyDatabase> familyDatabase;
    // Has no static accessor, so it is reached through Instance.
    Ref<FamilyEventDatabase> familyEventDatabase;
    Ref<FlagDatabase> _flagDatabase;
    Ref<MissionDatabase> _missionDatabase;
    PrefabsData _prefabs;
    Ref<::CitizenColorSchemeDatabase> _citizenColorSchemeDatabase;
    Ref<FamilyBenefitDatabase> _benefitDatabase;
    Ref<::MarketPlaceDatabase> _marketPlaceDatabase;
    // Not a definition from the assets: it is null until SetDeliveryData is called.
    Shared<NetworkFiles_DeliverServerData> deliveryData;
    // Filled by LoadBundleDatabaseCoroutine and kept after loading, so LoadingProgress still gives
    // an answer then.
    List<Shared<IDataLoader>> _loaderTasks;
    // Loaders that may finish after the game has its main databases. While this isn't empty,
    // ProcessBundleLoader holds back OnLazyTasksFinished.
    List<Shared<IDataLoader>> _lazyLoaderTask;
    // True once loading has ended, with or without errors. Check IsLoadingException before relying
    // on the large databases.
    bool IsLoaded = false;
    // Gets messages from two places: a follow-up step that failed in LoadLater, and the errors of
    // loaders read by ProcessBundleLoader.
    List<std::string> LoadingExceptions;
    // Subscribe before the loading routine ends, since the event is raised when that happens and
    // not repeated for late listeners.
    Event<> OnLazyTasksFinished;

    static Ptr<UIDatabase> UI() { return Instance->_uiDatabase; }
    // One of the six that give null until loaded; test the result when calling during start-up.
    static Ptr<BuildingDatabase> Buildings() { return Instance->_buildings; }
    static Ptr<CharacterDatabase> Characters() { return Instance->_characterDatabase; }
    static Ptr<PrefabDatabase> PrefabsS() { return Instance->_prefabsS; }
    static Ptr<::GamePoolingData> GamePoolingData() { return Instance->_gamePoolingData; }
    static Ptr<SpriteDatabase> Sprites() { return Instance->_sprites; }
    static Ptr<GearDatabase> Gear() { return Instance->_gear; }
    static Ptr<DecorationDatabase> Decorations() { return Instance->_decorations; }
    static Ptr<AvatarDatabase> Avatars() { return Instance->_avatarDatabase; }
    static Ptr<WeaponDatabase> Weapons() { return Instance->_weaponDatabase; }
    static Ptr<ArmorDatabase> Armor() { return Instance->_armorDatabase; }
    static Ptr<ChestDatabase> Chests() { return Instance->_chestDatabase; }
    static Ptr<::CollectionDatabase> CollectionDatabase() { return Instance->_collectionDatabase; }
    static Ptr<::PlayerDatabase> PlayerDatabase() { return Instance->_playerDatabase; }
    static Ptr<::LeagueDatabase> LeagueDatabase() { return Instance->_leagueDatabase; }
    static Ptr<EventDatabase> Events() { return Instance->_eventDatabase; }
    static Ptr<RaidContainer> Raids() { return Instance->_raidContainer; }
    static Ptr<AudioDatabase> Audio() { return Instance->_audio; }
    static Ptr<ColorsData> Colors() { return Instance->_colors; }
    static Ptr<MaterialDatabase> Materials() { return Instance->_materials; }
    static Ptr<AchievementDatabase> Achievements() { return Instance->_achievementDatabase; }
    static Ptr<ShieldDatabase> Shields() { return Instance->_shieldDatabase; }
    static Ptr<ShopPackDatabase> ShopPacks() { return Instance->_shopPackDatabase; }
    static Ptr<DailyChallengeDatabase> DailyChallenge() { return Instance->_dailyChallengeDatabase; }
    static Ptr<MilestoneDatabase> Milestones() { return Instance->milestoneDatabase; }
    static Ptr<FamilyDatabase> Family() { return Instance->familyDatabase; }
    static Ptr<FlagDatabase> Flags() { return Instance->_flagDatabase; }
    static Ptr<MissionDatabase> Missions() { return Instance->_missionDatabase; }
    // Gives the stored templates themselves and not a copy, so a change to them affects whatever
    // is made later.
    static PrefabsData& Prefabs() { return Instance->_prefabs; }
    static Ptr<::CitizenColorSchemeDatabase> CitizenColorSchemeDatabase() {
        return Instance->_citizenColorSchemeDatabase;
    }
    static Ptr<FamilyBenefitDatabase> Benefits() { return Instance->_benefitDatabase; }
    static Ptr<::MarketPlaceDatabase> MarketPlaceDatabase() { return Instance->_marketPlaceDatabase; }
    // Refers to the member, so after SetDeliveryData the same reference shows the new data. Copy
    // the pointer to keep the old data alive.
    static const Shared<NetworkFiles_DeliverServerData>& DeliveryData() { return Instance->deliveryData; }
    static void SetDeliveryData(const Shared<NetworkFiles_DeliverServerData>& data) { Instance->deliveryData = data; }

    // ---- Loading
    void LoadBundleDatabaseCoroutine();
    float LoadingProgress() const;    // 0 to 1
    bool IsLoadingException() const;  // logs each
    // Does nothing when there is no loading screen.
    void LoadBundleDatabase();        // hands the loads to the loading screen
    // Waits for _loaderTasks, so that list must be filled before this starts.
    Routine ProcessBundleLoader();
    // Polls _lazyLoaderTask, which has to be filled first; with an empty list it ends silently.
    Routine ProcessLazyTasks();
    // Blocks the caller until the loads are done and sets IsLoaded. Databases already present
    // aren't loaded again.
    void LoadNow();  // the large ones too, inside this call

    // New objects made from the templates above.
    struct PrefabFunctions {
        // Goes through Instance like the accessors, so these functions too need a living Database.
        static PrefabsData& data() { return Prefabs(); }
        static Ptr<::FloatingText> CreateFloatingText(const std::string& text, const Vector3& position);
        // The template for a building differs from that for other objects. Unlike the markers and
        // the floating text, the bars are copied without a test for a missing template.
        static Ptr<HealthBar> CreateHealthBar(Ptr<SceneObject> parent, const Vector3& localPosition, TeamType teamType,
                                              Ptr<WorldObject> obj);
        // isSpawnBar chooses the style of one shared template, whereas CreateSpawnBar copies a
        // template of its own.
        static Ptr<::HPBar> CreateHPBar(Ptr<SceneObject> parent, const Vector3& localPosition, TeamType teamType,
                                        Ptr<WorldObject> obj, bool isSpawnBar);
        static Ptr<HealthBar> CreateSpawnBar(Ptr<SceneObject> parent, const Vector3& localPosition, TeamType teamType,
                                             Ptr<WorldObject> obj);
        // Also used by the other bar functions, so a change here moves them all.
        static void HELPER_parent_and_position(Ptr<SceneObject> target, Ptr<SceneObject> parent,
                                               const Vector3& localPosition);
    };

    void OnCreated() override;
    void OnDestroyed() override;

private:
    List<Shared<IDataLoader>> LoadAll();
    // Defined in the source file, so it can be used only there. done is an optional step run after
    // the database is stored, as the prefab database needs for its Init.
    template <class T>
    Shared<IDataLoader> LoadLater(Ref<T>& database, engine::AssetRef<T>& from, std::function<void()> done = {});
};
