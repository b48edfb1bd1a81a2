/*
 * Matches the figures at the hut to the player's builders and to the running processes.
 * CheckAndCreateEnoughWorkers fills the list from the pool, OnProcessAdded gives an idle figure
 * the process id and a building, and OnProcessRemoved finds it by that id and calls it back. The
 * id kept in each Citizen is the only link between a process and its figure.
 */
#include "game/world/people/EngineerHut.h"

#include "game/army/ProcessesManager.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/tutorial/Tutorial.h"
#include "game/world/grid/World.h"
#include "game/world/people/Citizen.h"

FIELDS(EngineerHut, BASE(Velmo::Building))

void EngineerHut::OnManageWorkerVisibility(bool _visible) {
    for (auto& worker : workers)
        if (worker) worker->Object()->SetActive(_visible);
}

void EngineerHut::CheckAndCreateEnoughWorkers(bool forced) {
    auto home = Player::PrimaryWorld();
    auto headquarters = home->GetBuildingByType(BuildingType::VelmoHeadquarters);
    // Before the tutorial is done, an unforced call makes no figures unless the headquarters has
    // reached level 2.
    if (!forced && !Tutorial::IsDone() && (!headquarters || headquarters->level() <= 1)) return;
    // The list only grows here: when the total falls, the figures already made stay.
    while (workers.Count() < Player::Current()->TotalWorkers()) {
        auto figure = Pooling::GetObject("CITIZEN_ROBOT_BUILDER");
        auto worker = figure ? figure->Get<Citizen>() : nullptr;
        // Without this return the loop would not end, since the count grows only with a figure
        // added.
        if (!worker) return;
        figure->SetActive(true);
        AddWorker(worker);
    }
}
void EngineerHut::AddWorker(Ptr<Citizen> citizen) {
    citizen->Object()->SetParent(Player::PrimaryWorld()->Object());
    citizen->DoCampWalking(this, nullptr, "", true);
    workers.Add(citizen);
}
Ptr<Citizen> EngineerHut::WorkerOf(const std::string& processId) {
    auto worker = workers.Find([&](auto& each) { return each && each->CurrentProcess() == processId; });
    return worker ? worker->Get() : nullptr;
}
void EngineerHut::OnProcessAdded(const std::string& processId) {
    CheckAndCreateEnoughWorkers(false);
    auto worker = WorkerOf("");
    auto process = worker ? Managers::Processes()->GetProcessByID(processId) : nullptr;
    // With every builder busy, or with an unknown process, nobody is sent.
    if (!process) return;
    auto job = Player::PrimaryWorld()->GetBuildingWithObsatcle(process->target, true, true);
    worker->DoCampWalking(this, job, processId, true);
}
void EngineerHut::OnProcessRemoved(const std::string& processId) {
    CheckAndCreateEnoughWorkers(false);
    // An empty id would match an idle builder in WorkerOf.
    if (processId.empty()) return;
    // The position is not reset here, so the builder walks home from where it worked.
    if (auto worker = WorkerOf(processId)) worker->DoCampWalking(this, nullptr, "", false);
}
void EngineerHut::ForceSpawnBuilder() {
    if (auto& effect = Database::PrefabsS()->builderSpawnEffect; effect && _renderer)
        effect->Copy()->SetPosition(_renderer->Object()->Position());
    CheckAndCreateEnoughWorkers(true);
}
void EngineerHut::MoveRenderer(const Vector3& pos) {
    // Has to be taken before Building::MoveRenderer moves the renderer, or the shift would be
    // zero. Going from x = 4 to x = 6 moves each idle builder by 2; those at work or on their way
    // back keep their place.
    Vector3 shift = pos - _renderer->Object()->LocalPosition();
    for (auto& worker : workers) {
        if (!worker || pos.Length() < 0.00001f || !worker->IsFreeAgent() || worker->WalkingToBase()) continue;
        worker->Object()->SetPosition(worker->Object()->Position() + shift);
        worker->campWalking = false;
        worker->campWaitForMove = Random::Shared().Range(4.0f, 7.0f);
    }
    Building::MoveRenderer(pos);
}
