#pragma once
#include "game/Game.h"
#include "game/combat/sim/headless/CombatHost.h"

class CombatInventoryHero;
class CombatInventoryItem;
class CSimulationDraw;
class CSimulationNetwork;
struct CombatVillageDataJson;

// Hosts the battle of the scene: builds it from the data that `CombatHelper` left here, runs one step on each fixed
// tick, and turns touched points into deployments and abilities. What needs no scene is done by `CombatHost`.
class CSimulationWorld : public Component {
public:
    using SimpleChunk = CombatHost::SimpleChunk;

    static Ref<CSimulationWorld> Instance;  // of the current scene
    static Session<Shared<CombatVillageDataJson>> villageData;
    static Session<Json> villageJSON;

    Ref<CSimulationDraw> combatDraw;
    CombatHost host;
    Shared<CSimulationNetwork> network;  // none in replays and sandboxes
    Ref<CsObject> selectedObject;

    Ptr<CombatInstance> combat() const { return host.combat.get(); }
    static Ptr<CombatInstance> CurrentCombat() { return Instance ? Instance->combat() : nullptr; }
    const std::vector<SimpleChunk>& cityChunks() const { return host.cityChunks; }

    void Init();  // does nothing without a battle's data
    void ResetCombatField();
    void FinishCombat();
    void Clear();
    void OnStartBattle(const Json& data);

    // ---- The player's input
    void AddDeploy(const Vector3& position, Ptr<CombatInventoryItem> container);
    void AddDeploy(const Vector3& position, const Shared<UnitRecruitmentCombatContainer>& data, TeamType team);
    void AddFlag(const Vector3& position, const std::string& flag);
    void AddAbility(const Vector3& position, Ptr<CombatInventoryHero> container);
    List<Vector3> GetDeployableChunks(const Vector3& position, float radius);

    // ---- Between the scene and the field, whose positions are hundredths of a cell
    int2 GetSorvikPos(const Vector3& position) const;
    Vector3 GetSorvikVector3(int2 cell) const;
    int2 CurrentMousePos() const;

    // ---- What the city covers
    int maxSizeWidth() const;
    int maxSizeHeight() const;
    void GenerateChunks();
    bool PositionIsValid(int width, int length) const { return host.PositionIsValid(width, length); }
    bool IndexIsValid(int index) const { return host.IndexIsValid(index); }
    int GetWidth(int index) const { return host.GetWidth(index); }
    int GetLength(int index) const { return host.GetLength(index); }
    bool IsChunkOccupied(int width, int length) const { return host.IsChunkOccupied(width, length); }
    bool IsChunkOccupied(int index) const { return host.IsChunkOccupied(index); }

    // ---- Battles without a scene; not while one is shown
    static bool TestReplay(const std::string& json) { return CombatHost::TestReplay(json); }
    static bool ServerProcessFullBattle(const std::string& json, std::string& packet) {
        return CombatHost::ServerProcessFullBattle(json, packet);
    }
    static std::string CreateServerTestRequest(const std::string& replay) {
        return CombatHost::CreateServerTestRequest(replay);
    }

    void OnFirstFrame() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFixedTick() override;

private:
    Shared<CSimulationScenario> MakeScenario();
    Shared<CSimulationScenario::AttackerState> MakeAttacker(const WorldSettingsData& settings,
                                                            const Shared<DefenseDeployStructure>& defense);
    void MakeReporter();
    bool IsOnMap(const Vector3& position) const;  // else the player is told
};

// Marks the object below which the battle keeps its pooled objects.
class CSimulationObjectPool : public Component {
public:
    void OnFirstFrame() override;
    void OnDestroyed() override;
};
