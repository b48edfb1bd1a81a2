/*
 * Hands out scene objects by text id and parks returned ones for reuse. A request takes the front
 * of a queue and copies a template only when nothing usable waits there; a return switches the
 * object off and adds it at the back. The id and battle flag in an object's PrefabId choose its
 * queue on the way back, so copies get both when they are made. Plain objects, figures and unit
 * models share PoolDictionary, while battle copies use a second map and the current battle's
 * container. Heroes bypass the queues and are remembered in HeroInstances.
 */
#include "game/core/pools/GameElemetPool.h"

#include "game/army/HeroesManager.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/PooledObject.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GamePoolingData.h"
#include "game/world/grid/World.h"

FIELDS(GameElemetPool, ignorePooling, _database, _characterDatabase, interval)

Ref<GameElemetPool> GameElemetPool::Instance;

void GameElemetPool::OnCreated() {
    // A newer pool replaces the older one. The older is destroyed while Instance still names it,
    // so the assignment has to come after.
    if (Instance && Instance != this) Instance->Destroy();
    Instance = this;
    if (!_database) _database = Database::GamePoolingData();
    if (!_characterDatabase) _characterDatabase = Database::Characters();
}

void GameElemetPool::OnFirstFrame() {
    for (auto& entry : _database->Objects) {
        std::string id = entry.Id();
        // An id needs a queue even when nothing is made in advance, because ReturnWorldObject
        // destroys what has none. An entry with an initial amount of 0 therefore still gets its
        // objects back.
        PoolDictionary.Need(id);
        if (!entry.Prefab) continue;
        // Battle entries only get an empty queue, whatever their initial amount: their copies
        // belong under a battle's container and are made on request.
        if (entry.battleObject)
            _battlePoolingDictionary.Need(id);
        else
            for (int i = 0; i < entry.initialAmount; i++)
                Queue(PoolDictionary, MakeCopy(entry.Prefab, id, false, 0, Object()), Object());
    }
    AddCharacterData(_characterDatabase->FollowerListData, 1);
    AddCharacterData(_characterDatabase->GetMachineryList(false), 1);
}

void GameElemetPool::OnFrame() {
    if (cooldownTime > 0) cooldownTime -= Time::Delta();
}

// May be called again for characters that were added later; each call parks that many more copies.
// A character without a prefab gets a queue but no copies.
void GameElemetPool::AddCharacterData(const List<Ref<CharacterData>>& characters, int amount) {
    for (auto& character : characters) {
        if (!character) continue;
        PoolDictionary.Need(ToText(character->id()));
        for (int i = 0; i < amount && character->Prefab(); i++)
            Queue(PoolDictionary, CopyCharacter(character), Object());
    }
}

// ---- Making -------------------------------------------------------------------------------------------------------

// The number in its name tells designers where it came from.
Ptr<SceneObject> GameElemetPool::MakeCopy(Ptr<SceneObject> prefab, const std::string& id, bool battleElement,
                                          int number, Ptr<SceneObject> parent) {
    Ptr<SceneObject> copy = prefab->Copy(parent);
    // Queue and TakeWaiting use PrefabId without checking for it, so a copy must have one even if
    // its template has none.
    copy->Need<PrefabId>()->AsignId(id, battleElement);
    copy->name = Format("[{0}]{1}", number, prefab->name);
    return copy;
}

static void TellFirstAppearance(Ptr<SceneObject> figure) {
    if (auto object = figure->Get<WorldObject>()) object->OnFirstTimeAppear();
}

// It sleeps below the pool.
Ptr<SceneObject> GameElemetPool::CopyCharacter(Ptr<CharacterData> character) {
    Ptr<SceneObject> figure = character->Prefab()->Copy(Object());
    figure->name = character->Prefab()->name + ToText(figure->Number());
    figure->Need<PrefabId>()->AsignId(ToText(character->id()));
    // The figure knows its data before it is told of its first appearance.
    if (auto walker = figure->Get<Character>()) walker->charData = character;
    TellFirstAppearance(figure);
    figure->SetActive(false);
    return figure;
}

Ptr<SceneObject> GameElemetPool::CreateNewPoolObject(const std::string& id) {
    int index = _database->Objects.FindIndex([&](auto& entry) { return entry.Id() == id; });
    // Null sends GetObject on to the characters, so an id that is unknown here is no error yet.
    if (index < 0 || !_database->Objects[index].Prefab) return nullptr;
    auto& entry = _database->Objects[index];
    // Without a registered battle the pool makes a container below itself, so battle objects can
    // still be parked and reused.
    if (entry.battleObject && !_battlePoolContainer)
        _battlePoolContainer = SceneObject::Make("BattlePoolContainer", Object());
    Ptr<SceneObject> parent = entry.battleObject ? _battlePoolContainer.Get() : Object();
    // The entry's index becomes the number in the name: the third entry gives "[2]Laser", while
    // copies made in advance carry 0.
    Ptr<SceneObject> object = MakeCopy(entry.Prefab, id, entry.battleObject, index, parent);
    object->SetActive(true);
    return object;
}

Ptr<SceneObject> GameElemetPool::CreateNewCharacter(const std::string& id) {
    // Followers come first, then heroes, then machinery. A match without a prefab is passed over
    // and the search goes on.
    for (auto list : {&_characterDatabase->FollowerListData, &_characterDatabase->HeroListData,
                      &_characterDatabase->MachineryListData})
        for (auto& character : *list)
            if (character && ToText(character->id()) == id && character->Prefab()) return CopyCharacter(character);
    return nullptr;
}

// ---- Taking -------------------------------------------------------------------------------------------------------

// The one that waited longest; those that were destroyed meanwhile are forgotten.
Ptr<SceneObject> GameElemetPool::TakeWaiting(Queues& queues, const std::string& id) {
    // Only looks the queue up and opens none for an unknown id; an empty one would make
    // ReturnWorldObject keep objects it should destroy.
    auto queue = queues.Find(id);
    while (queue && !queue->Empty()) {
        Ref<SceneObject> object = queue->First();
        // Leaves the queue before it is checked, so a dead entry is dropped for good and the loop
        // comes to an end.
        queue->RemoveAt(0);
        if (!object || !object->IsAlive()) continue;
        auto prefab = object->Get<PrefabId>();
        // Both marks change before the object is switched on. A cleared isWaiting lets it be
        // parked again, and the higher use number cancels delayed returns from an earlier holder.
        prefab->isWaiting = false;
        ++prefab->use;
        object->SetActive(true);
        return object;
    }
    return nullptr;
}

Ptr<SceneObject> GameElemetPool::GetObject(const std::string& id) {
    if (auto waiting = TakeWaiting(PoolDictionary, id)) return waiting;
    if (auto waiting = TakeWaiting(_battlePoolingDictionary, id)) return waiting;
    if (auto made = CreateNewPoolObject(id)) return made;
    return CreateNewCharacter(id);
}

Ptr<SceneObject> GameElemetPool::GetTargetSpotObj() {
    if (cooldownTime > 0) return nullptr;
    // The pause starts before the object is fetched, so a request that yields nothing also uses up
    // its turn.
    cooldownTime = interval;
    return GetObject("TargetSpot");
}

Ptr<Character> GameElemetPool::GetCharacter(int id) {
    Ptr<SceneObject> figure = TakeWaiting(PoolDictionary, ToText(id));
    // A reused figure must hear of its first appearance again. A new one heard it in CopyCharacter
    // and only needs waking.
    if (figure)
        TellFirstAppearance(figure);
    else if ((figure = CreateNewCharacter(ToText(id))))
        figure->SetActive(true);
    return figure ? figure->Get<Character>() : nullptr;
}

// ---- Heroes: one figure for each side, never queued ---------------------------------------------------------------

Ptr<Hero> GameElemetPool::GetHeroSingleton(int id, bool doModifications, bool isForCombat, bool enabled,
                                           bool isGuardian, bool ignoreParrentChange) {
    Ptr<CharacterData> data = Managers::Heroes()->GetLocalHeroData(id);
    auto record = HeroInstances.Find([&](auto& hero) { return hero.id == id && hero.isGuardian == isGuardian; });
    // It may stand in a world that ends with this frame; it doesn't end with it.
    if (record && record->gObject && !record->gObject->IsAlive()) record->gObject->Object()->SetParent(Object());
    // Asked again because the move above can save a figure that was ending with its parent. Only
    // one that is still gone is replaced.
    if (!record || !record->gObject || !record->gObject->IsAlive()) {
        auto team = isGuardian ? TeamType::Enemy : TeamType::Friendly;
        // Without local hero data no new figure can be made, though one that already exists is
        // still returned below.
        Ptr<Hero> made = data ? As<Hero>(data->GetCharacterInstance(team)) : nullptr;
        if (!made) return nullptr;
        // An old record is filled again rather than doubled, which keeps one for each id and side.
        // A failed attempt leaves no record behind.
        if (!record) record = &HeroInstances.Add({id, nullptr, isGuardian});
        record->gObject = made;
    }
    Ptr<Hero> hero = record->gObject;
    // The enabled and isForCombat arguments count only together with doModifications; without it
    // the figure keeps its state and size.
    if (doModifications) {
        if (enabled) hero->Object()->SetActive(true);
        hero->Object()->SetLocalScale(_characterDatabase->GetHeroSize(isForCombat));
    }
    if (auto server = data ? data->ServerItem() : nullptr) hero->IsLocalObject = server->isLocalData;
    if (!ignoreParrentChange) {
        hero->Object()->SetParent(Object());
        hero->_world = Velmo::Game::Instance->ActiveWorld();
    }
    return hero;
}

bool GameElemetPool::HasInstanceOfHero(int id, bool isGuardian) {
    // A record alone is not enough, since it stays in the list after its figure is gone.
    return HeroInstances.Any(
        [&](auto& hero) { return hero.id == id && hero.isGuardian == isGuardian && hero.gObject; });
}

// The hero enters no queue. Its record still points to it, so GetHeroSingleton finds the same
// figure again.
void GameElemetPool::ReturnSingleton(Ptr<Character> hero) {
    if (!hero) return;
    hero->Object()->SetActive(false);
    hero->Object()->SetParent(Object());
    hero->_world = Velmo::Game::Instance->ActiveWorld();
}

void GameElemetPool::CompletelyDestroyHero(Ptr<Hero> hero) {
    int id = hero->charData->id();
    int index = HeroInstances.FindIndex([&](auto& record) { return record.id == id; });
    if (index >= 0) HeroInstances.RemoveAt(index);
    hero->Object()->Destroy();
}

// ---- Unit models --------------------------------------------------------------------------------------------------

static std::string LevelKey(int unitId, int level) { return Format("{0}_level_{1}", unitId, level); }

Ptr<SceneObject> GameElemetPool::TakeLevelRenderer(Queues& queues, int unitId, int level, bool battleElement) {
    std::string key = LevelKey(unitId, level);
    if (auto waiting = TakeWaiting(queues, key)) return waiting;
    // Opens the queue before the first model exists, or ReturnLevelRenderer would destroy that
    // model instead of parking it. Unit 9001 at level 2 uses the key "9001_level_2".
    queues.Need(key);
    auto character = _characterDatabase->GetCharacterData(unitId);
    Ptr<SceneObject> prefab = character ? character->GetLevelPrefab(level) : nullptr;
    return prefab ? MakeCopy(prefab, key, battleElement) : nullptr;
}

Ptr<SceneObject> GameElemetPool::GetOrCreateLevelRenderer(int unitId, int level, bool battlePoolOnly) {
    if (battlePoolOnly) return GetOrCreateBattleLevelRenderer(unitId, level);
    return TakeLevelRenderer(PoolDictionary, unitId, level, false);
}

Ptr<SceneObject> GameElemetPool::GetOrCreateBattleLevelRenderer(int unitId, int level) {
    return TakeLevelRenderer(_battlePoolingDictionary, unitId, level, true);
}

Ptr<CharacterLevelRenderer> GameElemetPool::GetCharacterLevelRenderer(int unitId, int level, bool battlePoolOnly) {
    Ptr<SceneObject> model = GetOrCreateLevelRenderer(unitId, level, battlePoolOnly);
    return model ? model->Get<CharacterLevelRenderer>() : nullptr;
}

void GameElemetPool::ReturnLevelRenderer(Ptr<SceneObject> object) {
    if (!object) return;
    auto prefab = object->Get<PrefabId>();
    // After ClearCLRByLevel has removed the queue, models that were in use meanwhile end here,
    // unless a new request has opened it again.
    if (prefab && PoolDictionary.Contains(prefab->Id()))
        Queue(PoolDictionary, object, Object());
    else
        object->Destroy();
}

void GameElemetPool::ClearCLRByLevel(int unitId, int level) {
    StartRoutine(ClearQueueGo_internal(LevelKey(unitId, level)));
}

// Takes the id by value, because the routine outlives the text its caller passed. With two models
// waiting, the first goes during the call, the second a frame later, and the queue itself a frame
// after that.
Routine GameElemetPool::ClearQueueGo_internal(std::string id) {
    // Looks the queue up anew each time, since it may have changed or disappeared while the
    // routine waited for the next frame.
    while (PoolDictionary.Contains(id) && !PoolDictionary[id].Empty()) {
        if (!GameUtility::SafeCoroutineContext(this)) co_return;
        Ref<SceneObject> object = PoolDictionary[id].First();
        PoolDictionary[id].RemoveAt(0);
        if (!object) continue;
        object->Destroy();
        co_await NextFrame();
    }
    PoolDictionary.Remove(id);
}

// ---- Giving back --------------------------------------------------------------------------------------------------

// Parks it, unless it waits already: one object must never go to two takers.
void GameElemetPool::Queue(Queues& queues, Ptr<SceneObject> object, Ptr<SceneObject> parent) {
    auto prefab = object->Get<PrefabId>();
    // The second return only logs and leaves the queue as it was, so the object keeps its one
    // place.
    if (prefab->isWaiting) {
        Log::Error("given back to the pool twice: " + object->name);
        return;
    }
    prefab->isWaiting = true;
    queues[prefab->Id()].Add(object);
    object->SetParent(parent);
    object->SetActive(false);
}

void GameElemetPool::ReturnWorldObject(Ptr<SceneObject> object) {
    auto prefab = object && object->IsAlive() ? object->Get<PrefabId>() : nullptr;
    // Nothing happens to an object that is null, dying or without PrefabId, nor while the pool
    // itself is ending.
    if (!prefab || ignorePooling || !IsAlive()) return;
    auto& queues = prefab->battleElement ? _battlePoolingDictionary : PoolDictionary;
    if (prefab->battleElement && !_battlePoolContainer)
        object->SetActive(false);  // it goes with its battle
    else if (!queues.Contains(prefab->Id()))
        object->Destroy();  // nobody could take it again
    else
        Queue(queues, object, prefab->battleElement ? _battlePoolContainer.Get() : Object());
}

// ---- Battles ------------------------------------------------------------------------------------------------------

Ptr<SceneObject> GameElemetPool::GetDeathVFX(const std::string& key, Ptr<SceneObject> source) {
    // With no source this can only reuse. Opening the queue first lets the copy made from a source
    // come back later.
    if (auto waiting = TakeWaiting(_battlePoolingDictionary, key)) return waiting;
    _battlePoolingDictionary.Need(key);
    return source ? MakeCopy(source, key, true) : nullptr;
}

void GameElemetPool::UnRegisterBattlePool() {
    // With no container, objects returned late are just switched off and not queued. The queues
    // are emptied but their keys stay, so the next battle's objects can be parked again.
    _battlePoolContainer = nullptr;
    for (auto& entry : _battlePoolingDictionary) entry.value.Clear();
}

static void PrintQueues(const Map<std::string, List<Ref<SceneObject>>>& queues) {
    for (auto& [id, queue] : queues) Log::Debug(Format("{0}: {1}", id, queue.Count()));
}
void GameElemetPool::PrintPoolInfo() { PrintQueues(PoolDictionary); }
void GameElemetPool::DebugBattlePool() { PrintQueues(_battlePoolingDictionary); }
