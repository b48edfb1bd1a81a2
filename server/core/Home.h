#pragma once
#include "game/combat/sim/records/VillageRecords.h"
#include "game/rules/Upgrades.h"
#include "server/core/ServerPlayer.h"

// What is kept of a building or obstacle. `Home::ForClient` makes the record that clients know.
struct HomeBuilding {
    int id = 0;
    std::string uniqueId;
    int position = 0;  // its lowest cell
    int level = 1;
    int state = 0;
    bool isRepaired = true;
    int capacity = 0;            // gold or oil inside
    int64_t since = 0;           // a producer held `capacity` then; 0 while it doesn't produce
    int honey = 0, flowers = 0;  // the headquarters' overflow
};

// A decoration that the player owns; `uniqueId` is the placed building's, empty while it is stored.
struct OwnedDecoration {
    std::string id, uniqueId, title;
    std::string piece;  // tells it from others of its kind
    bool isForSale = false;
};

// The player's base.
struct HomeState {
    List<HomeBuilding> buildings;
    List<HomeBuilding> obstacles;
    List<OwnedDecoration> specialBuildings;
};

struct Home {
    static const HomeBuilding& Building(ServerPlayer& player, const std::string& uniqueId);  // refuses with NOT_FOUND
    static HomeBuilding& EditBuilding(ServerPlayer& player, const std::string& uniqueId);
    static int HeadquartersLevel(ServerPlayer& player);
    // The highest level of a finished building of this kind; 0 when there is none.
    static int LevelOf(ServerPlayer& player, int id);
    static int Count(ServerPlayer& player, int id, int atLeast = 1);        // finished ones
    static bool IsNew(ServerPlayer& player, const HomeBuilding& building);  // still under its first construction
    static int FreeBuilders(ServerPlayer& player);
    static Rules::BaseFacts Facts(ServerPlayer& player);  // what the rules of building ask for
    static int UpgradesLeft(ServerPlayer& player);        // levels that the buildings can still gain
    static Rules::Grid Cells(ServerPlayer& player);
    static int Size(int id);

    // Gold and oil.
    static bool Holds(int id, ResourceType resource, bool produces);
    static int Held(ServerPlayer& player, const HomeBuilding& building);  // a producer's present amount
    static int64_t Stored(ServerPlayer& player, ResourceType resource);   // storages and overflow
    static int64_t Room(ServerPlayer& player, ResourceType resource);     // all storages together
    static int64_t FreeRoom(ServerPlayer& player, ResourceType resource);
    static void SettleProducers(ServerPlayer& player);  // before their rate changes
    static Json Decorations(ServerPlayer& player);      // for the client; without those that are for sale
    static bool HasStoredDecoration(ServerPlayer& player, int id);
    static void PlaceDecoration(ServerPlayer& player, int id, const std::string& uniqueId,
                                const std::string& piece = "");                      // one of those
    static void StoreDecoration(ServerPlayer& player, const std::string& uniqueId);  // refuses any other building

    static int64_t Power(ServerPlayer& player);

    static BuildingDataJson ForClient(ServerPlayer& player, const HomeBuilding& building);
};
