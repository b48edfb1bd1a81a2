#pragma once
#include "base/Base.h"
#include "game/combat/sim/field/RecordableActions.h"
#include "game/combat/sim/records/DefenseDeployStructure.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/combat/sim/records/VipRecords.h"

struct CSimulationScenario_AttackerState {
    int vipLevel = 1;
    bool hasPremium = false;
    std::string version;
    int abilityPoints = 0;  // Combat points at the start.
    List<CharacterInfo> units;
    List<Shared<HeroInstanceInfo>> heroes;

    int GetMaxUnits() const;  // Healers (7006) don't count.
};
struct CSimulationScenario_ScenarioData {
    int seed = 0;
    int maxUnits = 0;
    int lastStep = 0;  // When time is up; in a saved replay, when the battle ended.
    std::string expectedHash;
    std::string debugHash;
    VipMiniInfo defenderVip;
    Shared<CSimulationScenario_AttackerState> state;
};
struct CSimulationScenario_SavedData {
    Json village;
    WorldSettingsData settings;
    List<std::string> actions;
    CSimulationScenario_ScenarioData other;

    static CSimulationScenario_SavedData FromJSON(const std::string& json);
};

// The complete input of one battle. Fresh, it records the player's actions; built from a saved replay, it only plays
// them.
class CSimulationScenario {
public:
    using AttackerState = CSimulationScenario_AttackerState;
    using ScenarioData = CSimulationScenario_ScenarioData;
    using SavedData = CSimulationScenario_SavedData;

    static constexpr int DefaultSeed = 20250117;

    List<std::pair<int, Shared<CSAction::RecordableAction>>> actionList;  // In the order they were added.
    ScenarioData other;
    Json attackerVipStats;
    Json defenderVipStats;
    Shared<DefenseDeployStructure> currentDefense;

    CSimulationScenario(const std::string& villageJson, const WorldSettingsData& settings,
                        Shared<AttackerState> attacker);
    CSimulationScenario(const SavedData& saved, const WorldSettingsData& settings);
    static Shared<CSimulationScenario> FromReplay(const std::string& json, const WorldSettingsData& settings);

    const WorldSettingsData& Settings() const;
    int2 MapSize() const { return {Settings().sizeWidth, Settings().sizeHeight}; }
    int2 IndexToPos(int idx) const;
    bool IsRecording() const { return _isRecording; }

    List<std::unique_ptr<CsBuilding>> GetBuildings() const;  // Entries that can't be built are logged and skipped.
    List<std::unique_ptr<CsBuilding>> GetObstacles() const;
    const List<Shared<HeroInstanceInfo>>& GetDefenderHeroes() const;

    void AddToQueue(int step, Shared<CSAction::RecordableAction> action);  // Ignored by a replay.
    const List<Shared<CSAction::RecordableAction>>& Actions(int step) const;
    void SetActions(const List<std::string>& lines);
    void SetDefense(Shared<DefenseDeployStructure> defenseData);
    // The saved battle. It ends at `step`, and so does this scenario from now on.
    std::string GetReplayJSON(int step);

    void ApplyVip(CsUnit& unit, bool isAttacker) const;
    void ApplyVip(CsBuilding& building) const;

    // The loot that a mission still offers, asked of the campaign: (mission id, resource) gives an amount.
    static thread_local std::function<int64_t(const std::string&, ResourceType)> GetAvailableLoot;

private:
    void ReadVillage(const Json& json, const WorldSettingsData& settings);
    void LoadVip();
    List<std::string> SaveActions() const;

    Shared<VillageBaseJson> _villageData;
    Map<int, List<Shared<CSAction::RecordableAction>>> _actionQueue;
    bool _isRecording = false;
    Json _jsonVillage;
};
