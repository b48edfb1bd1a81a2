#pragma once
#include "server/core/ServerPlayer.h"

// Work that takes time at home. When its time is up, what it made is there at once; the entry stays until the player
// has seen it.
struct HomeProcess {
    std::string process_id;
    std::string type;    // "CREATE", "UPGRADE", "RESEARCH", "REMOVE_OBSTACLE" or "CRAFT"
    std::string target;  // a building's or obstacle's unique id, or a unit's id
    int64_t endDate = 0;
    float totalTime = 0;        // seconds
    int64_t gold = 0, oil = 0;  // paid for it
    bool done = false;
    bool seen = false;  // by a client whose clock is ahead
};
struct ProcessState {
    List<HomeProcess> list;
};

// A subject says with `on.Finished("CRAFT", …)` what the end of its processes does.
struct Processes {
    static HomeProcess& Start(ServerPlayer& player, const std::string& type, const std::string& target, int seconds);
    static HomeProcess& Find(ServerPlayer& player, const std::string& processId);  // running; else PROCESS_NOT_EXIST
    static Ptr<const HomeProcess> On(ServerPlayer& player, const std::string& target);  // what runs there, or none
    static bool AnyOf(ServerPlayer& player, const std::string& type);                   // running
    static int SecondsLeft(ServerPlayer& player, const HomeProcess& process);
    static void SpeedUp(ServerPlayer& player, const std::string& processId, int seconds);
    static void Finish(ServerPlayer& player, const std::string& processId);         // now
    static HomeProcess Cancel(ServerPlayer& player, const std::string& processId);  // without giving anything back
    static void MarkSeen(ServerPlayer& player, const std::string& processId);
    // Clients count whole seconds, so that they may be a little ahead.
    static bool IsOver(ServerPlayer& player, int64_t end);
};
