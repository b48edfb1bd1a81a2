#pragma once
#include "game/Game.h"

class Character;
class CharacterDatabase;
class CharacterLevelRenderer;
class GamePoolingData;
class Hero;
class CharacterData;
struct PoolingDataContainer;

struct HeroInstanceContainer {
    int id = 0;
    Ref<Hero> gObject;
    bool isGuardian = false;  // on the defending side
};

// Keeps projectiles, effects, markers, figures and unit models for reuse, in queues by pool id. What belongs to a
// battle has queues of its own, which end with the battle. The rest of the game uses it through `Pooling`.
class GameElemetPool : public Component {
public:
    static Ref<GameElemetPool> Instance;  // the newest one

    bool ignorePooling = false;  // returns do nothing
    Ref<GamePoolingData> _database;
    Ref<CharacterDatabase> _characterDatabase;
    List<HeroInstanceContainer> HeroInstances;
    Map<std::string, List<Ref<SceneObject>>> PoolDictionary;
    float cooldownTime = 0;
    float interval = 0.1f;  // between two target markers
    Map<std::string, List<Ref<SceneObject>>> _battlePoolingDictionary;
    Ref<SceneObject> _battlePoolContainer;

    Ptr<SceneObject> GetObject(const std::string& id);
    Ptr<SceneObject> GetTargetSpotObj();
    Ptr<Character> GetCharacter(int id);
    Ptr<Hero> GetHeroSingleton(int id, bool doModifications = false, bool isForCombat = false, bool enabled = false,
                               bool isGuardian = false, bool ignoreParrentChange = false);
    bool HasInstanceOfHero(int id, bool isGuardian = false);
    void ReturnWorldObject(Ptr<SceneObject> object);

    void ReturnSingleton(Ptr<Character> hero);
    void CompletelyDestroyHero(Ptr<Hero> hero);

    // The model of a unit at a level.
    Ptr<CharacterLevelRenderer> GetCharacterLevelRenderer(int unitId, int level, bool battlePoolOnly = false);
    Ptr<SceneObject> GetOrCreateLevelRenderer(int unitId, int level, bool battlePoolOnly = false);
    Ptr<SceneObject> GetOrCreateBattleLevelRenderer(int unitId, int level);
    void ReturnLevelRenderer(Ptr<SceneObject> object);
    void ClearCLRByLevel(int unitId, int level);  // one object a frame

    Ptr<SceneObject> GetDeathVFX(const std::string& key, Ptr<SceneObject> source = nullptr);
    void RegisterBattlePoolContainer(Ptr<SceneObject> container) { _battlePoolContainer = container; }
    void UnRegisterBattlePool();
    void ResetPoolAmout() {}
    void PrintPoolInfo();
    void DebugBattlePool();
    void AddCharacterData(const List<Ref<CharacterData>>& characters, int amount = 5);

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    using Queues = Map<std::string, List<Ref<SceneObject>>>;
    static Ptr<SceneObject> TakeWaiting(Queues& queues, const std::string& id);
    static void Queue(Queues& queues, Ptr<SceneObject> object, Ptr<SceneObject> parent);
    static Ptr<SceneObject> MakeCopy(Ptr<SceneObject> prefab, const std::string& id, bool battleElement, int number = 0,
                                     Ptr<SceneObject> parent = nullptr);
    Ptr<SceneObject> CreateNewPoolObject(const std::string& id);
    Ptr<SceneObject> CreateNewCharacter(const std::string& id);
    Ptr<SceneObject> CopyCharacter(Ptr<CharacterData> character);
    Ptr<SceneObject> TakeLevelRenderer(Queues& queues, int unitId, int level, bool battleElement);
    Routine ClearQueueGo_internal(std::string id);
};
