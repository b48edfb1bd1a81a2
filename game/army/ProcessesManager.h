#pragma once
#include "game/Game.h"

struct EnvironmentProcessJson;

// What takes time on the server: constructions, removals, crafting, research. Found by process id or by target, which
// is a building's unique id or, for research, a unit's.
class ProcessesManager : public Component {
public:
    List<Shared<EnvironmentProcessJson>> allProcesses;
    // The player stopped these, and the server hasn't said yet whether it was in time: until then they don't end.
    Set<std::string> beingStopped;
    static constexpr double LastMoment = 0.001;  // seconds

    Shared<EnvironmentProcessJson> GetProcessByID(const std::string& processID) const;
    std::string GetProcessByEnviromentID(const std::string& envID) const;  // its id, or an empty text
    Shared<EnvironmentProcessJson> GetProcessByTargetType(const std::string& target, const std::string& type) const;
    bool HasThisProcess(const std::string& target, const std::string& type) const;
    void AddProcess(const Shared<EnvironmentProcessJson>& process);
    void AddProcess(int64_t workTime, const std::string& target, const std::string& processID, const std::string& type);
    void RemoveProcessByID(const std::string& targetID);  // or by target
    void SpeedUpProcessById(const std::string& processID, int secondsToSpeedUp);
};
