/*
 * Brings the game's definitions into memory and makes the bars, markers and texts that hover over
 * world objects. Six databases sit behind asset references and can be loaded in three ways: by a
 * routine that polls the loaders, by loaders handed to the loading screen, or inside one call to
 * LoadNow. The first two share LoadAll, whose callbacks store the loaded database in its member.
 * Accessors reach the object through Instance, so OnCreated has to run before them.
 */
#include "game/data/definitions/Database.h"

#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/boot/DataLoaders.h"
#include "game/boot/Loading.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/combat/presentation/widgets/WorldMarkers.h"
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
#include "game/ui/hud/DisplayHelpers.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/objects/Building.h"

FIELDS(Database::PrefabsData, redCircleEnemy, floatingText, healthBar, healthBarBlue, spawnBar, warningMarker,
       descriptionMarker, worldRewardPrefab, worldBuildingInfoPrefab, HPBar)
FIELDS(Database, _marketPlaceDatabase, _uiDatabase, _buildingAssetRef, _characterAssetRef, _prefabsSAssetRef,
       _gamePoolingAssetRef, _sprites, _gearAssetRef, _decorationAssetRef, _avatarDatabase, _weaponDatabase,
       _armorDatabase, _chestDatabase, _collectionDatabase, _playerDatabase, _leagueDatabase, _eventDatabase,
       _raidContainer, _audio, _colors, _materials, _achievementDatabase, _shieldDatabase, _shopPackDatabase,
       _dailyChallengeDatabase, milestoneDatabase, familyDatabase, familyEventDatabase, _flagDatabase, _missionDatabase,
       _prefabs, _citizenColorSchemeDatabase, _benefitDatabase)

Ref<Database> Database::Instance;

// ---- The six large ones --------------------------------------------------------------------------------------------

template <class T>
Shared<IDataLoader> Database::LoadLater(Ref<T>& database, engine::AssetRef<T>& from, std::function<void()> done) {
    // The load starts here, not when the loader is first updated. The callback keeps a reference
    // to the member and to this object, so the Database must outlive the loader.
    return New<AsyncOperationLoader<T>>(from.Load(), [this, &database, done](T* loaded) {
        database = loaded;
        std::string name = TypeName(typeid(T));
        // The database is already stored when done runs, so done can use the member. If done
        // fails, the failure is only noted in LoadingExceptions and the member stays set.
        if (done && !Guard(name, done)) LoadingExceptions.Add(name + " can't be used");
        Log::Debug("Database Loaded: " + name);
    });
}
// Starts a new load of the six on each call and gives back their loaders; it keeps none of them
// itself. A further large database needs a line here, in LoadNow and in OnDestroyed.
List<Shared<IDataLoader>> Database::LoadAll() {
    return {LoadLater(_buildings, _buildingAssetRef),
            LoadLater(_characterDatabase, _characterAssetRef),
            LoadLater(_gamePoolingData, _gamePoolingAssetRef),
            LoadLater(_gear, _gearAssetRef),
            LoadLater(_prefabsS, _prefabsSAssetRef, [this] { _prefabsS->Init(); }),
            LoadLater(_decorations, _decorationAssetRef)};
}

// The old state is reset before LoadAll, so that a message added by one of the new loads can't be
// wiped. The routine comes last because it polls _loaderTasks.
void Database::LoadBundleDatabaseCoroutine() {
    IsLoaded = false;
    LoadingExceptions.Clear();
    _loaderTasks = LoadAll();
    StartRoutine(ProcessBundleLoader());
}
// Without a loading screen this returns before a load is started. The loaders go to the screen and
// not into _loaderTasks, so LoadingProgress doesn't follow this path.
void Database::LoadBundleDatabase() {
    auto screen = Loading::instance;
    if (!screen) return;
    screen->LoaderTitle =
        ToUpper(LocalizationManager::GetLocalizedValueWithDefaultValue("loading_database", "Loading Database"));
    screen->RegisterLoaders(LoadAll());
}

// The plain mean of the loaders: with six of them, three at 1 and three at 0, it gives 0.5. An
// empty list counts as finished, which also avoids a division by zero.
float Database::LoadingProgress() const {
    float sum = 0;
    for (auto& loader : _loaderTasks) sum += loader->Progress();
    return _loaderTasks.Empty() ? 1 : sum / float(_loaderTasks.Count());
}
// Logs the whole list on each call, so asking every frame repeats the messages.
bool Database::IsLoadingException() const {
    for (auto& message : LoadingExceptions) Log::Error("IsLoadingException>> Database loading exception: " + message);
    return !LoadingExceptions.Empty();
}

// Updates each loader on every pass, even after one is found unfinished; returning early would
// hold up those further down the list. With done, not done, done the result is false, but all
// three were updated. An empty list is done at once.
static bool UpdateAll(const List<Shared<IDataLoader>>& loaders) {
    bool done = true;
    for (auto& loader : loaders) {
        loader->Update();
        done &= loader->IsDone();
    }
    return done;
}
Routine Database::ProcessBundleLoader() {
    co_await Until([this] { return UpdateAll(_loaderTasks); });
    co_await NextFrame();
    // Errors are collected only after the last loader is done. The cast is unchecked, so whatever
    // is put into _loaderTasks must derive from DataLoaderBase.
    for (auto& loader : _loaderTasks)
        if (auto& task = static_cast<DataLoaderBase&>(*loader); task.isError) LoadingExceptions.Add(task.Exception);
    // Set even when loads have failed: it means that loading has ended, and IsLoadingException
    // tells whether it went well.
    IsLoaded = true;
    co_await NextFrame();
    // Raised here only when no lazy tasks wait; otherwise ProcessLazyTasks raises it once they are
    // done.
    if (_lazyLoaderTask.Empty()) OnLazyTasksFinished.Raise();
}
// Ends without raising the event when there is nothing to do, since ProcessBundleLoader covers
// that case.
Routine Database::ProcessLazyTasks() {
    if (_lazyLoaderTask.Empty()) co_return;
    co_await Until([this] { return UpdateAll(_lazyLoaderTask); });
    co_await NextFrame();
    OnLazyTasksFinished.Raise();
}

// ---- What hovers over objects --------------------------------------------------------------------------------------

template <class Marker>
static Ptr<Marker> MakeMarker(const Ref<SceneObject>& sample, Ptr<SceneObject> parent) {
    // The component is looked for on the sample before the copy is made, so a template without it
    // leaves no useless object under the parent.
    if (!sample || !sample->Get<Marker>()) return nullptr;
    Ptr<SceneObject> marker = sample->Copy(parent);
    marker->SetLocalPosition({});
    return marker->Get<Marker>();
}
Ptr<DescriptionMarker> Database_PrefabsData::GetDescriptionMarker(Ptr<SceneObject> parent) const {
    return MakeMarker<DescriptionMarker>(descriptionMarker, parent);
}
Ptr<WarningMarker> Database_PrefabsData::GetWarningMarker(Ptr<SceneObject> parent) const {
    return MakeMarker<WarningMarker>(warningMarker, parent);
}

// Null without a template. The template must carry a FloatingText, because the result of Get is
// used untested. The text has no parent, so the position is given in the world.
Ptr<::FloatingText> Database::PrefabFunctions::CreateFloatingText(const std::string& text, const Vector3& position) {
    if (!data().floatingText) return nullptr;
    Ptr<::FloatingText> floating = data().floatingText->Copy()->Get<::FloatingText>();
    floating->SetText(text);
    floating->Object()->SetPosition(position);
    return floating;
}

// Attaches first and then sets position, scale and rotation, so the values left over from the
// template or the attaching don't remain.
static Ptr<SceneObject> PutBar(Ptr<SceneObject> bar, Ptr<SceneObject> parent, const Vector3& localPosition) {
    Database::PrefabFunctions::HELPER_parent_and_position(bar, parent, localPosition);
    bar->SetLocalScale(Vector3::One);
    bar->SetRotation({});
    return bar;
}
static Ptr<HealthBar> MakeBar(const Ref<SceneObject>& sample, Ptr<SceneObject> parent, const Vector3& localPosition,
                              TeamType team, Ptr<WorldObject> obj) {
    Ptr<SceneObject> bar = PutBar(sample->Copy(), parent, localPosition);
    // Only the first child is scaled and the bar's root stays at 1, so the template needs at least
    // one child. A Hero gets 1.5 along each axis, other objects 1.
    bar->Child(0)->SetLocalScale(Vector3::One * (As<Hero>(obj) ? 1.5f : 1.0f));
    auto health = bar->Get<HealthBar>();
    health->SetColor(team);
    return health;
}
Ptr<HealthBar> Database::PrefabFunctions::CreateHealthBar(Ptr<SceneObject> parent, const Vector3& localPosition,
                                                          TeamType teamType, Ptr<WorldObject> obj) {
    // The kind of object picks the template, while the team only picks the colour, later in
    // MakeBar.
    auto& sample = As<Velmo::Building>(obj) ? data().healthBarBlue : data().healthBar;
    return MakeBar(sample, parent, localPosition, teamType, obj);
}
Ptr<HealthBar> Database::PrefabFunctions::CreateSpawnBar(Ptr<SceneObject> parent, const Vector3& localPosition,
                                                         TeamType teamType, Ptr<WorldObject> obj) {
    return MakeBar(data().spawnBar, parent, localPosition, teamType, obj);
}
Ptr<::HPBar> Database::PrefabFunctions::CreateHPBar(Ptr<SceneObject> parent, const Vector3& localPosition,
                                                    TeamType teamType, Ptr<WorldObject> obj, bool isSpawnBar) {
    // The copy is made under the parent already; PutBar then gives it the same placing as the
    // other bars. SetStyle takes the place of the team colour and hero scale in MakeBar.
    auto bar = engine::SceneObject::CopyOf(data().HPBar, parent);
    PutBar(bar->Object(), parent, localPosition);
    bar->SetStyle(obj, teamType, isSpawnBar);
    return bar;
}
void Database::PrefabFunctions::HELPER_parent_and_position(Ptr<SceneObject> target, Ptr<SceneObject> parent,
                                                           const Vector3& localPosition) {
    // The parent goes first, because the local position is measured from it.
    target->SetParent(parent);
    target->SetLocalPosition(localPosition);
}

// The first Database wins. A later one, for instance from a scene loaded again, destroys its own
// object and returns before it can replace Instance.
void Database::OnCreated() {
    if (Instance) {
        Object()->Destroy();
        return;
    }
    Instance = this;
    // Keeps the object across scene changes, so Instance goes on pointing to a living Database.
    Scenes::Keep(Object());
}

template <class T>
static void LoadInto(Ref<T>& database, engine::AssetRef<T>& from) {
    // A database that is already there is kept, and one whose reference isn't set stays null.
    if (!database && from.IsSet()) database = from.LoadNow();
}
void Database::LoadNow() {
    LoadInto(_buildings, _buildingAssetRef);
    LoadInto(_characterDatabase, _characterAssetRef);
    LoadInto(_prefabsS, _prefabsSAssetRef);
    // LoadInto has no callback, so the step that LoadAll passes to LoadLater is done by hand here.
    // The test covers a prefab reference that isn't set.
    if (_prefabsS) _prefabsS->Init();
    LoadInto(_gamePoolingData, _gamePoolingAssetRef);
    LoadInto(_gear, _gearAssetRef);
    LoadInto(_decorations, _decorationAssetRef);
    IsLoaded = true;
}

// Gives back the six assets that were loaded through references. The other databases are plain Ref
// members and need no release here.
void Database::OnDestroyed() {
    _buildingAssetRef.Release();
    _characterAssetRef.Release();
    _gamePoolingAssetRef.Release();
    _prefabsSAssetRef.Release();
    _gearAssetRef.Release();
    _decorationAssetRef.Release();
}
