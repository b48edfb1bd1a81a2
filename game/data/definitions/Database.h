#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/Kinds.h"

class AchievementDatabase;
class ArmorDatabase;
class AsyncOperationLoader;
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
class HealthBar;
class HPBar;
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

// Templates of what hovers over the objects of a world.
struct Database_PrefabsData {
    Ref<WorldBuildingInfo> worldBuildingInfoPrefab;
    Ref<WorldReward> worldRewardPrefab;
    Ref<SceneObject> redCircleEnemy;
    Ref<SceneObject> floatingText;
    Ref<SceneObject> healthBar;
    Ref<::HPBar> HPBar;
    Ref<SceneObject> healthBarBlue;
    Ref<SceneObject> spawnBar;
    Ref<SceneObject> warningMarker;
    Ref<SceneObject> descriptionMarker;

    DescriptionMarker* GetDescriptionMarker(SceneObject* parent) const;  // a new one; null without a template
    WarningMarker* GetWarningMarker(SceneObject* parent) const;
};

// The one place through which the game reaches its definitions. It is there for the whole run. Six databases are large
// and load at start-up: until then their accessors give null.
//
//     Database::Characters()->GetCharacterData(id)
class Database : public Component {
public:
    using PrefabsData = Database_PrefabsData;

    static Ref<Database> Instance;

    Ref<UIDatabase> _uiDatabase;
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
    Ref<FamilyEventDatabase> familyEventDatabase;
    Ref<FlagDatabase> _flagDatabase;
    Ref<MissionDatabase> _missionDatabase;
    PrefabsData _prefabs;
    Ref<::CitizenColorSchemeDatabase> _citizenColorSchemeDatabase;
    Ref<FamilyBenefitDatabase> _benefitDatabase;
    Ref<::MarketPlaceDatabase> _marketPlaceDatabase;
    Shared<NetworkFiles_DeliverServerData> deliveryData;
    List<Shared<IDataLoader>> _loaderTasks;
    List<Shared<IDataLoader>> _lazyLoaderTask;
    bool IsLoaded = false;
    List<std::string> LoadingExceptions;
    Event<> OnLazyTasksFinished;

    static UIDatabase* UI() { return Instance->_uiDatabase; }
    static BuildingDatabase* Buildings() { return Instance->_buildings; }
    static CharacterDatabase* Characters() { return Instance->_characterDatabase; }
    static PrefabDatabase* PrefabsS() { return Instance->_prefabsS; }
    static ::GamePoolingData* GamePoolingData() { return Instance->_gamePoolingData; }
    static SpriteDatabase* Sprites() { return Instance->_sprites; }
    static GearDatabase* Gear() { return Instance->_gear; }
    static DecorationDatabase* Decorations() { return Instance->_decorations; }
    static AvatarDatabase* Avatars() { return Instance->_avatarDatabase; }
    static WeaponDatabase* Weapons() { return Instance->_weaponDatabase; }
    static ArmorDatabase* Armor() { return Instance->_armorDatabase; }
    static ChestDatabase* Chests() { return Instance->_chestDatabase; }
    static ::CollectionDatabase* CollectionDatabase() { return Instance->_collectionDatabase; }
    static ::PlayerDatabase* PlayerDatabase() { return Instance->_playerDatabase; }
    static ::LeagueDatabase* LeagueDatabase() { return Instance->_leagueDatabase; }
    static EventDatabase* Events() { return Instance->_eventDatabase; }
    static RaidContainer* Raids() { return Instance->_raidContainer; }
    static AudioDatabase* Audio() { return Instance->_audio; }
    static ColorsData* Colors() { return Instance->_colors; }
    static MaterialDatabase* Materials() { return Instance->_materials; }
    static AchievementDatabase* Achievements() { return Instance->_achievementDatabase; }
    static ShieldDatabase* Shields() { return Instance->_shieldDatabase; }
    static ShopPackDatabase* ShopPacks() { return Instance->_shopPackDatabase; }
    static DailyChallengeDatabase* DailyChallenge() { return Instance->_dailyChallengeDatabase; }
    static MilestoneDatabase* Milestones() { return Instance->milestoneDatabase; }
    static FamilyDatabase* Family() { return Instance->familyDatabase; }
    static FlagDatabase* Flags() { return Instance->_flagDatabase; }
    static MissionDatabase* Missions() { return Instance->_missionDatabase; }
    static PrefabsData& Prefabs() { return Instance->_prefabs; }
    static ::CitizenColorSchemeDatabase* CitizenColorSchemeDatabase() { return Instance->_citizenColorSchemeDatabase; }
    static FamilyBenefitDatabase* Benefits() { return Instance->_benefitDatabase; }
    static ::MarketPlaceDatabase* MarketPlaceDatabase() { return Instance->_marketPlaceDatabase; }
    static const Shared<NetworkFiles_DeliverServerData>& DeliveryData() { return Instance->deliveryData; }
    static void SetDeliveryData(const Shared<NetworkFiles_DeliverServerData>& data) { Instance->deliveryData = data; }

    // ---- Loading
    void LoadBundleDatabaseCoroutine();
    float LoadingProgress() const;    // 0 to 1
    bool IsLoadingException() const;  // logs each
    void LoadBundleDatabase();        // hands the loads to the loading screen
    Routine ProcessBundleLoader();
    Routine ProcessLazyTasks();
    void LoadNow();  // the large ones too, inside this call

    // New objects made from the templates above.
    struct PrefabFunctions {
        static PrefabsData& data() { return Prefabs(); }
        static ::FloatingText* CreateFloatingText(const std::string& text, const Vector3& position);
        static HealthBar* CreateHealthBar(SceneObject* parent, const Vector3& localPosition, TeamType teamType,
                                          WorldObject* obj);
        static ::HPBar* CreateHPBar(SceneObject* parent, const Vector3& localPosition, TeamType teamType,
                                    WorldObject* obj, bool isSpawnBar);
        static HealthBar* CreateSpawnBar(SceneObject* parent, const Vector3& localPosition, TeamType teamType,
                                         WorldObject* obj);
        static void HELPER_parent_and_position(SceneObject* target, SceneObject* parent, const Vector3& localPosition);
    };

    void OnCreated() override;
    void OnDestroyed() override;
};
