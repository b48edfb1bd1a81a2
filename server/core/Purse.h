#pragma once
#include "server/core/ServerPlayer.h"

enum class ResourceType;

// What a player owns beside the base. Gold and oil lie in the base's buildings.
struct PurseState {
    int64_t sapphires = 0, battleRubies = 0;
    int64_t power = 0;            // won with rewards; buildings and units give the rest
    Map<std::string, int> items;  // by item id
};

// The only place that takes and grants anything of value. What it takes is there, or the request is refused; what it
// grants is told to the client by itself.
struct Purse {
    static int64_t Amount(ServerPlayer& player, ResourceType resource);
    static void Take(ServerPlayer& player, ResourceType resource, int64_t amount);
    // Resources without room go to the headquarters' overflow, so nothing is lost.
    static void Grant(ServerPlayer& player, ResourceType resource, int64_t amount);

    static int Items(ServerPlayer& player, const std::string& id);
    static void TakeItems(ServerPlayer& player, const std::string& id, int amount);
    // Gives an item of any kind, the resources' ids 90 to 93 too. Returns it as answers carry it (`ChestItem`).
    static Json GrantItem(ServerPlayer& player, const std::string& id, int amount);
    // The same when no answer carries it: the client is told by a push.
    static void Reward(ServerPlayer& player, const std::string& id, int amount);
    static Json Item(Realm& realm, const std::string& id);  // its row in items/list.json; chests and gear have one, too
};
