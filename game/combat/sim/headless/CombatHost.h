#pragma once
#include "base/Base.h"
#include "game/combat/sim/field/CSimulationLogic.h"

// Runs battles without a scene: one step at a time for whoever shows a battle, or whole ones to test a replay and to
// check for the server what a client reports.
class CombatHost {
public:
    static constexpr int DeployDelay = 3;  // Steps from the input to its effect, as the next.
    static constexpr int FlagDelay = 5;
    static constexpr int ReportInterval = 50;
    // What no honest battle reaches. Reports and replays come from outside and must not keep a machine busy for ever.
    static constexpr int MostActions = 5000;
    static constexpr int MostUnits = 1000;
    static constexpr size_t MostText = 1 << 20;  // Bytes of a request or replay.
    static inline double mostSeconds = 2;        // Of processor time.

    struct Tick {
        bool hasReport = false;  // The new action lines are due.
        bool hasEnded = false;
    };
    struct SimpleChunk {
        int index = 0;
        bool isOccupied = false;
        bool obstacle = false;
    };
    struct Footprint {  // Of a building type, as the building definitions tell it.
        int size = 0;
        int length = 0;
        bool isTrap = false;
    };

    std::unique_ptr<CombatInstance> combat;
    std::vector<SimpleChunk> cityChunks;  // What the city covers, cell by cell.

    Tick RunTick();  // To be called on each fixed tick of the engine; does nothing without a running battle.

    bool AddDeploy(int2 position, const Shared<UnitRecruitmentCombatContainer>& container, TeamType team);
    bool AddFlag(int2 position, const std::string& bannerId);  // One in a battle.
    void AddAbility(int2 position, CsHero& hero, Shared<AbilityServerData> ability);
    List<int2> GetDeployableChunks(int2 position, float radius) const;  // Cells; the radius too.

    // Occupancy of the city. A type without a footprint is skipped, later objects overwrite earlier ones.
    void GenerateChunks(const VillageBaseJson& village,
                        const std::function<std::optional<Footprint>(int buildingId)>& footprint);
    bool PositionIsValid(int width, int length) const;
    bool IndexIsValid(int index) const;
    int GetWidth(int index) const;
    int GetLength(int index) const;
    bool IsChunkOccupied(int width, int length) const;
    bool IsChunkOccupied(int index) const;

    // Runs a saved replay to its end. Fails when the text is none.
    static std::unique_ptr<CombatInstance> RunReplay(const std::string& json);
    static bool TestReplay(const std::string& json);  // Whether it ends as the battle did.

    // What a server knows of a battle that was fought on a player's device. Only the last two are the attacker's word.
    struct Report {
        Json village;
        Shared<CSimulationScenario::AttackerState> attacker;  // Not needed beside `defense`.
        WorldSettingsData settings = WorldSettingsData::DefaultMultiplayer();
        Shared<DefenseDeployStructure> defense;  // The waves, when the player defended.
        List<std::string> actions;
        std::optional<int> lastStep;  // None when time ran out.
    };
    // Fights it again, on any thread, in some 2 to 40 ms. The results are what really happened; whether the device saw
    // the same tells `Results->GetCombatHash()`. Fails with an Error for what can't be an honest battle, or without the
    // tables of `CombatConfiguration::Load`.
    static std::unique_ptr<CombatInstance> Repeat(const Report& report);

    // The same for a request that brings all of it: whether the battle ends as reported. The packet is an own report of
    // the battle, or says what is wrong with the request. A server must not trust its "battle" and "state".
    static bool ServerProcessFullBattle(const std::string& json, std::string& packet);
    static std::string CreateServerTestRequest(const std::string& replay);  // From a replay with its data in "reply".

private:
    WorldSettingsData chunkSettings;
};
