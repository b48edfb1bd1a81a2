#pragma once
#include "game/combat/sim/records/VillageRecords.h"
#include "server/core/ServerPlayer.h"

struct HeroState {
    List<ServerHeroeData> list;  // the player's own
};

struct Heroes {
    static const ServerHeroeData& Find(ServerPlayer& player, int id);  // refuses with NOT_FOUND
    static void Unlock(ServerPlayer& player, int id);
    // Fit for battle: on an altar that stands, and recovered.
    static bool Ready(ServerPlayer& player, const ServerHeroeData& hero);
    static Shared<HeroInstanceInfo> ForBattle(ServerPlayer& player, const ServerHeroeData& hero);  // with its gear
    // Whoever recovers goes on from where it is, faster or slower.
    static void ChangeBoosters(ServerPlayer& player, const std::function<void()>& change);
    // When it has recovered for a client that doesn't know of boosters: its countdown runs faster with one.
    static int64_t HealedAt(ServerPlayer& player, const ServerHeroeData& hero);
    static void Wound(ServerPlayer& player, int id, float healthLost);  // has to recover for that part of its time
};
