/*
 * Keeps a player's timed work as a list and turns passed time into results. No timer ends an
 * entry: `Settle` looks for running entries whose end date has come, marks them done and hands
 * them to `Subjects::Finished`, then drops those that are both done and seen. Speeding up,
 * finishing early and marking as seen change an entry and then call `Settle`, so ending happens in
 * one place. Starting doesn't settle, so even work of zero seconds stays running until the next
 * call.
 */
#include "server/core/Processes.h"

#include "server/core/Subject.h"
#include "server/core/Subjects.h"

FIELDS(HomeProcess, process_id, type, target, endDate, totalTime, gold, oil, done, seen)
FIELDS(ProcessState, list)

static bool Runs(const HomeProcess& process) { return !process.done; }

static bool Gone(const HomeProcess& process) { return process.done && process.seen; }

// Done is set before `Subjects::Finished` runs, so a search made from there no longer takes the
// entry for a running one. `then` lives until the return and so spans that call.
static void End(ServerPlayer& player, HomeProcess& process) {
    process.done = true;
    HomeProcess ended = process;  // the subject may start another one
    ServerPlayer::Earlier then(player, ended.endDate);
    Subjects::Finished(player, ended);
}

// Searches anew after each end, since that may have changed the list. Work started there that is
// already due ends in the same call.
static void Settle(ServerPlayer& player) {
    while (true) {  // the earliest first, since one may depend on the other
        Ptr<const HomeProcess> next = nullptr;
        for (auto& process : player.Get<ProcessState>().list)
            if (Runs(process) && process.endDate <= player.Now() && (!next || process.endDate < next->endDate))
                next = &process;
        if (!next) break;
        std::string id = next->process_id;
        End(player, *player.Edit<ProcessState>().list.Find([&](auto& process) { return process.process_id == id; }));
    }
    if (player.Get<ProcessState>().list.Any(Gone)) player.Edit<ProcessState>().list.RemoveAll(Gone);
}

HomeProcess& Processes::Start(ServerPlayer& player, const std::string& type, const std::string& target, int seconds) {
    HomeProcess process;
    process.process_id = player.realm.NewId("work");
    process.type = type;
    process.target = target;
    process.totalTime = float(seconds);
    // Widened before multiplying: 30 days are 2,592,000 seconds, and their 2,592,000,000 ms don't
    // fit in an int.
    process.endDate = player.Now() + seconds * int64_t(1000);
    return player.Edit<ProcessState>().list.Add(process);
}

HomeProcess& Processes::Find(ServerPlayer& player, const std::string& processId) {
    auto found = player.Edit<ProcessState>().list.Find(
        [&](auto& process) { return process.process_id == processId && Runs(process); });
    if (!found) throw Refusal("PROCESS_NOT_EXIST");
    return *found;
}

Ptr<const HomeProcess> Processes::On(ServerPlayer& player, const std::string& target) {
    return player.Get<ProcessState>().list.Find(
        [&](auto& process) { return process.target == target && Runs(process); });
}
bool Processes::AnyOf(ServerPlayer& player, const std::string& type) {
    return player.Get<ProcessState>().list.Any([&](auto& process) { return process.type == type && Runs(process); });
}
int Processes::SecondsLeft(ServerPlayer& player, const HomeProcess& process) {
    // Rounds up: 1 ms left gives 1000 / 1000 = 1, and 1001 ms give 2. Zero means that the time is
    // up.
    return int(std::max<int64_t>(0, (process.endDate - player.Now() + 999) / 1000));
}

void Processes::SpeedUp(ServerPlayer& player, const std::string& processId, int seconds) {
    Find(player, processId).endDate -= seconds * int64_t(1000);
    Settle(player);
}
void Processes::Finish(ServerPlayer& player, const std::string& processId) {
    Find(player, processId).endDate = player.Now();
    Settle(player);
}
HomeProcess Processes::Cancel(ServerPlayer& player, const std::string& processId) {
    // A copy, since the removal below ends the life of the entry that `Find` refers to.
    HomeProcess process = Find(player, processId);
    player.Edit<ProcessState>().list.RemoveAll([&](auto& other) { return other.process_id == processId; });
    return process;
}

bool Processes::IsOver(ServerPlayer& player, int64_t end) { return end <= player.Now() + 2000; }

void Processes::MarkSeen(ServerPlayer& player, const std::string& processId) {
    auto& list = player.Edit<ProcessState>().list;
    auto process = list.Find([&](auto& each) { return each.process_id == processId; });
    if (!process) return;
    process->seen = true;
    // With 1500 ms left the end moves to now, and `Settle` ends and drops the entry at once. With
    // 5000 ms left only the flag stays, and the entry goes as soon as it ends.
    if (IsOver(player, process->endDate)) process->endDate = std::min(process->endDate, player.Now());
    Settle(player);
}

static Subject processes("processes", [](Subject& on) {
    on.Settle<ProcessState>(Settle);
    on.Home([](ServerPlayer& player, Json& home) {
        Json list = Json::List();
        for (auto& process : player.Get<ProcessState>().list)
            list.Add(Json::Object("endDate", process.endDate, "totalTime", process.totalTime, "target", process.target,
                                  "process_id", process.process_id, "type", process.type));
        home.Set("processes", list);
    });
    on.Silent("MarkProcessAsSeen",
              [](Request& request) { Processes::MarkSeen(request.player, request.Text("process_id")); });
});
