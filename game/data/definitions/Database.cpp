#include "game/data/definitions/Database.h"

#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/AvatarDatabase.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/DailyChallengeDatabase.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/FamilyEventDatabase.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/definitions/GamePoolingData.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/MissionDatabase.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/definitions/RaidContainer.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/events/jobs/AchievementDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/world/buildings/ResourceBuilding.h"

FIELDS(Database::PrefabsData, redCircleEnemy, floatingText, healthBar, healthBarBlue, spawnBar, warningMarker,
       descriptionMarker, worldRewardPrefab, worldBuildingInfoPrefab, HPBar)
FIELDS(Database, BASE(Component), _marketPlaceDatabase, _uiDatabase, _buildingAssetRef, _characterAssetRef,
       _prefabsSAssetRef, _gamePoolingAssetRef, _sprites, _gearAssetRef, _decorationAssetRef, _avatarDatabase,
       _weaponDatabase, _armorDatabase, _chestDatabase, _collectionDatabase, _playerDatabase, _leagueDatabase,
       _eventDatabase, _raidContainer, _audio, _colors, _materials, _achievementDatabase, _shieldDatabase,
       _shopPackDatabase, _dailyChallengeDatabase, milestoneDatabase, familyDatabase, familyEventDatabase,
       _flagDatabase, _missionDatabase, _prefabs, _citizenColorSchemeDatabase, _benefitDatabase)

Ref<Database> Database::Instance;

Ptr<DescriptionMarker> Database_PrefabsData::GetDescriptionMarker(Ptr<SceneObject> parent) const { return UNBUILT; }
Ptr<WarningMarker> Database_PrefabsData::GetWarningMarker(Ptr<SceneObject> parent) const { return UNBUILT; }

void Database::LoadBundleDatabaseCoroutine() { UNBUILT; }
float Database::LoadingProgress() const { return UNBUILT; }
bool Database::IsLoadingException() const {
    for (auto& message : LoadingExceptions) Log::Error("IsLoadingException>> Database loading exception: " + message);
    return !LoadingExceptions.Empty();
}
void Database::LoadBundleDatabase() { UNBUILT; }
Routine Database::ProcessBundleLoader() { return UNBUILT; }
Routine Database::ProcessLazyTasks() { return UNBUILT; }

Ptr<::FloatingText> Database::PrefabFunctions::CreateFloatingText(const std::string& text, const Vector3& position) {
    return UNBUILT;
}
Ptr<HealthBar> Database::PrefabFunctions::CreateHealthBar(Ptr<SceneObject> parent, const Vector3& localPosition,
                                                          TeamType teamType, Ptr<WorldObject> obj) {
    return UNBUILT;
}
Ptr<::HPBar> Database::PrefabFunctions::CreateHPBar(Ptr<SceneObject> parent, const Vector3& localPosition,
                                                    TeamType teamType, Ptr<WorldObject> obj, bool isSpawnBar) {
    return UNBUILT;
}
Ptr<HealthBar> Database::PrefabFunctions::CreateSpawnBar(Ptr<SceneObject> parent, const Vector3& localPosition,
                                                         TeamType teamType, Ptr<WorldObject> obj) {
    return UNBUILT;
}
void Database::PrefabFunctions::HELPER_parent_and_position(Ptr<SceneObject> target, Ptr<SceneObject> parent,
                                                           const Vector3& localPosition) {
    target->SetParent(parent);
    target->SetLocalPosition(localPosition);
}

void Database::OnCreated() {
    if (Instance) {
        Object()->Destroy();
        return;
    }
    Instance = this;
    Scenes::Keep(Object());
}

template <class T>
static void LoadInto(Ref<T>& database, engine::AssetRef<T>& from) {
    if (!database && from.IsSet()) database = from.LoadNow();
}
void Database::LoadNow() {
    LoadInto(_buildings, _buildingAssetRef);
    LoadInto(_characterDatabase, _characterAssetRef);
    LoadInto(_prefabsS, _prefabsSAssetRef);
    if (_prefabsS) _prefabsS->Init();
    LoadInto(_gamePoolingData, _gamePoolingAssetRef);
    LoadInto(_gear, _gearAssetRef);
    LoadInto(_decorations, _decorationAssetRef);
    IsLoaded = true;
}

void Database::OnDestroyed() {
    _buildingAssetRef.Release();
    _characterAssetRef.Release();
    _gamePoolingAssetRef.Release();
    _prefabsSAssetRef.Release();
    _gearAssetRef.Release();
    _decorationAssetRef.Release();
}
