#include "game/army/ProcessesManager.h"

FIELDS(ProcessesManager)

Shared<EnvironmentProcessJson> ProcessesManager::GetProcessByID(const std::string& processID) const { return UNBUILT; }
std::string ProcessesManager::GetProcessByEnviromentID(const std::string& envID) const { return UNBUILT; }
Shared<EnvironmentProcessJson> ProcessesManager::GetProcessByTargetType(const std::string& target,
                                                                        const std::string& type) const {
    return UNBUILT;
}
bool ProcessesManager::HasThisProcess(const std::string& target, const std::string& type) const { return UNBUILT; }
void ProcessesManager::AddProcess(const Shared<EnvironmentProcessJson>& process) { UNBUILT; }
void ProcessesManager::AddProcess(int64_t workTime, const std::string& target, const std::string& processID,
                                  const std::string& type) {
    UNBUILT;
}
void ProcessesManager::RemoveProcessByID(const std::string& targetID) { UNBUILT; }
void ProcessesManager::SpeedUpProcessById(const std::string& processID, int secondsToSpeedUp) { UNBUILT; }
