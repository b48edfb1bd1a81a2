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
    static inline double mostSeconds = 2;  // Of processor time.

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

    // The server's check of a reported battle: whether it ends as reported. The packet is the server's own report of
    // the battle, or says what is wrong with the request.
    static bool ServerProcessFullBattle(const std::string& json, std::string& packet);
    static std::string CreateServerTestRequest(const std::string& replay);  // From a replay with its data in "reply".

private:
    WorldSettingsData chunkSettings;
};
