/*
 * Keeps the list of the processes that run on the server and finds them by linear search, by id,
 * by target or by target and type. Adding and removing raise events with the process id for
 * constructions, and a removal also takes back the family help request that belongs to it.
 * Speeding up changes no entry here: it is handed to the manager of the unit upgrade or to the
 * timer of the object in the world.
 */
#include "game/army/ProcessesManager.h"

#include "game/alliance/FamilyInfo.h"
#include "game/army/CharacterManager.h"
#include "game/basescreens/processes/UIWindowCancel.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/Environment.h"

FIELDS(ProcessesManager)

using Process = EnvironmentProcessJson;

template <class Test>
static Shared<Process> FirstThat(const List<Shared<Process>>& processes, Test test) {
    // `Find` gives a pointer to the list's entry, hence the two steps to the process. The first
    // match in list order wins, so with two processes on one target the one added earlier is
    // found.
    auto found = processes.Find([&](auto& process) { return test(*process); });
    return found ? *found : nullptr;
}
Shared<Process> ProcessesManager::GetProcessByID(const std::string& processID) const {
    return FirstThat(allProcesses, [&](auto& process) { return process.process_id == processID; });
}
std::string ProcessesManager::GetProcessByEnviromentID(const std::string& envID) const {
    auto found = FirstThat(allProcesses, [&](auto& process) { return process.target == envID; });
    return found ? found->process_id : "";
}
Shared<Process> ProcessesManager::GetProcessByTargetType(const std::string& target, const std::string& type) const {
    return FirstThat(allProcesses, [&](auto& process) { return process.target == target && process.type == type; });
}
bool ProcessesManager::HasThisProcess(const std::string& target, const std::string& type) const {
    return GetProcessByTargetType(target, type) != nullptr;
}

// ---- Coming and going. Builders hear of what they work on.

static void TellAdded(const Process& process) {
    Managers::Events()->BuildingProcessAddedEvent->Raise(process.process_id);
}
void ProcessesManager::AddProcess(const Shared<Process>& process) {
    // An id that is already listed is left as it is: no second entry, no new end date and no
    // event.
    if (GetProcessByID(process->process_id)) return;
    allProcesses.Add(process);
    if (process->isBuildingProcess()) TellAdded(*process);
}
void ProcessesManager::AddProcess(int64_t workTime, const std::string& target, const std::string& processID,
                                  const std::string& type) {
    if (GetProcessByID(processID)) return;
    auto process = New<Process>();
    // The work time is in seconds and the end date in milliseconds: 90 seconds put the end 90000
    // after the present game time.
    process->endDate = TimeHelper::GameTimestamp() + workTime * 1000;
    process->target = target;
    process->process_id = processID;
    process->type = type;
    allProcesses.Add(process);
    if (process->isBuildingProcess() || process->IsRemoveObstacle()) TellAdded(*process);
}

static void WithdrawHelpRequest(const Process& process) {
    if (!Player::hasActiveHelpRequest()) return;
    auto family = Player::Family();
    auto request = family->helpRequests.Find([&](auto& one) { return one->processId == process.process_id; });
    // A request that doesn't carry the process id may still be known by the target's id.
    if (!request) request = family->helpRequests.Find([&](auto& one) { return one->id == process.target; });
    // The id is copied because it lives in the request that is about to be removed.
    if (request) family->RemoveHelpRequestById(std::string((*request)->id));
}
void ProcessesManager::RemoveProcessByID(const std::string& targetID) {
    std::string id = targetID;  // it may be a field of the process
    // Runs backwards so that removing an entry doesn't shift those still to be looked at. It
    // doesn't stop at the first match: given a target, it removes all of its processes.
    for (int i = allProcesses.Count() - 1; i >= 0; i--) {
        auto process = allProcesses[i];
        if (process->process_id != id && process->target != id) continue;
        allProcesses.RemoveAt(i);
        WithdrawHelpRequest(*process);
        if (auto window = GameUI::GetWindow<UIWindowCancel>(); window && window->isOpen()) window->Close();
        if (process->isBuildingProcess() || process->IsRemoveObstacle())
            Managers::Events()->BuildingProcessRemovedEvent->Raise(process->process_id);
    }
}

void ProcessesManager::SpeedUpProcessById(const std::string& processID, int secondsToSpeedUp) {
    auto process = GetProcessByID(processID);
    if (!process || process->target.empty()) return;
    // The target of a unit upgrade is a unit, not an object in the world, so the search below
    // wouldn't fit and the manager that runs the upgrade is asked instead.
    if (process->IsUnitUpgrade()) {
        if (auto manager = Managers::GetManagerByActiveUpgradeProcessId(processID))
            manager->SpeedupProcess(secondsToSpeedUp);
        return;
    }
    auto target = Player::PrimaryWorld()->GetEnvironment(process->target);
    if (!target) return;
    // A construction timer comes first; the removal timer counts only when there is none.
    auto timer = target->builderProcess() ? target->builderProcess() : target->removeProcess();
    if (timer) timer->SetTimeManual(secondsToSpeedUp);
}
