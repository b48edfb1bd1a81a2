/*
 * Holds what a player owns and routes each change to where the resource lies. Cash and Flowers are
 * spread over the storage buildings and the headquarters, MarketCredits and FamilyToken are both
 * the item "4", and the others are counters in `PurseState`. `Take` checks the amount before it
 * changes anything, and `Grant` puts what finds no room into the headquarters. `GrantItem` sits on
 * top: it turns an item id into a resource, a call to the subject that grants its type, or a count
 * in the purse.
 */
#include "server/core/Purse.h"

#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Start.h"
#include "game/rules/Storages.h"
#include "server/core/Home.h"
#include "server/core/Subject.h"
#include "server/core/Subjects.h"

FIELDS(PurseState, sapphires, battleRubies, power, items)

// Resources that are items, too.
static ResourceType ResourceOfItem(const std::string& id) {
    return id == "90"   ? ResourceType::Cash
           : id == "91" ? ResourceType::Flowers
           : id == "92" ? ResourceType::Gold
           : id == "93" ? ResourceType::Power
                        : ResourceType::None;
}

// Returns a reference into the purse it is given, so the same switch serves for reading from a
// copy and for changing the edited state. `ResourceType::Gold` is the sapphires here, while the
// buildings' resources end in the error.
static int64_t& Counter(PurseState& purse, ResourceType resource) {
    switch (resource) {
        case ResourceType::Gold:
            return purse.sapphires;
        case ResourceType::MarketRuby:
            return purse.battleRubies;
        case ResourceType::Power:
            return purse.power;
        default:
            throw Error("the purse doesn't hold " + ToText(resource));
    }
}

static bool InBuildings(ResourceType resource) {
    return resource == ResourceType::Cash || resource == ResourceType::Flowers;
}

// Works on all storages of a resource, and on the overflow at the headquarters.
static void ChangeStorages(
    ServerPlayer& player, ResourceType resource,
    const std::function<void(int64_t& overflow, List<int>& held, List<int>& capacities)>& change) {
    auto& buildings = player.Edit<HomeState>().buildings;
    auto headquarters = buildings.Find([](auto& each) { return each.id == Rules::Headquarters; });
    if (!headquarters) throw Error("a base without headquarters");
    // The headquarters' own field is the overflow. It is widened to 64 bits for the change and
    // capped at the int range when written back.
    int& stored = resource == ResourceType::Cash ? headquarters->honey : headquarters->flowers;
    int64_t overflow = stored;
    List<int> held, capacities;
    // The three lists run in parallel: index i means the same building in each, which the writing
    // back below relies on.
    List<HomeBuilding*> storages;
    for (auto& building : buildings) {
        if (!Home::Holds(building.id, resource, false)) continue;
        auto data = CombatTableManager::GetBuildingData(building.id);
        auto level = data ? data->GetLevel(building.level) : nullptr;
        storages.Add(&building);
        held.Add(building.capacity);
        // A new building, or one without level data, counts with no room, but what it already
        // holds can still be taken. `building.capacity` is the amount held; the limit is
        // `level->capacity`.
        capacities.Add(level && !Home::IsNew(player, building) ? level->capacity : 0);
    }
    // Works on local copies, so when `change` throws, neither the overflow nor a storage has been
    // altered.
    change(overflow, held, capacities);
    stored = int(std::min<int64_t>(overflow, INT32_MAX));
    for (int i = 0; i < storages.Count(); i++) storages[i]->capacity = held[i];
}

int64_t Purse::Amount(ServerPlayer& player, ResourceType resource) {
    if (InBuildings(resource)) return Home::Stored(player, resource);
    if (resource == ResourceType::MarketCredits || resource == ResourceType::FamilyToken) return Items(player, "4");
    // The total over the subjects, of which the purse's own counter is just one part.
    if (resource == ResourceType::Power) return Subjects::Power(player);
    PurseState copy = player.Get<PurseState>();
    return Counter(copy, resource);
}

void Purse::Take(ServerPlayer& player, ResourceType resource, int64_t amount) {
    if (amount < 0) throw Error("a negative price");
    if (amount == 0) return;
    // Capped before the cast: 3,000,000,000 cast straight to int would become -1,294,967,296.
    if (resource == ResourceType::MarketCredits || resource == ResourceType::FamilyToken)
        return TakeItems(player, "4", int(std::min<int64_t>(amount, INT32_MAX)));
    if (Amount(player, resource) < amount) throw Refusal("NOT_ENOUGH_RESOURCES");
    if (InBuildings(resource))
        ChangeStorages(player, resource, [&](int64_t& overflow, List<int>& held, List<int>&) {
            // A refusal here leaves `ChangeStorages` before it writes anything back.
            if (!Rules::TakeResources(amount, overflow, held)) throw Refusal("NOT_ENOUGH_RESOURCES");
        });
    else
        Counter(player.Edit<PurseState>(), resource) -= amount;
    if (resource == ResourceType::Gold) player.Did("SPEND_SAPPHIRES", int(std::min<int64_t>(amount, INT32_MAX)));
    player.Refresh("ResourcesUpdate");
}

void Purse::Grant(ServerPlayer& player, ResourceType resource, int64_t amount) {
    if (amount < 0) throw Error("a negative gift");
    if (amount == 0) return;
    if (InBuildings(resource))
        ChangeStorages(player, resource, [&](int64_t& overflow, List<int>& held, List<int>& capacities) {
            // `StoreResources` fills the storages and returns the rest. With 800 of 1000 held in
            // the only storage, a gift of 500 puts 200 there and 300 into the overflow.
            overflow += Rules::StoreResources(amount, held, capacities);
        });
    else if (resource == ResourceType::MarketCredits || resource == ResourceType::FamilyToken)
        player.Edit<PurseState>().items.Set("4", Items(player, "4") + int(amount));
    else
        Counter(player.Edit<PurseState>(), resource) += amount;
    if (resource == ResourceType::Power) player.PowerChanged();
    player.Refresh("ResourcesUpdate");
}

int Purse::Items(ServerPlayer& player, const std::string& id) { return player.Get<PurseState>().items.Get(id, 0); }

void Purse::TakeItems(ServerPlayer& player, const std::string& id, int amount) {
    if (amount < 0) throw Error("a negative price");
    int held = Items(player, id);
    if (held < amount) throw Refusal("NOT_ENOUGH_RESOURCES");
    auto& items = player.Edit<PurseState>().items;
    // The last one takes the entry with it, so the inventory doesn't list an item with amount 0.
    if (held == amount)
        items.Remove(id);
    else
        items.Set(id, held - amount);
}

Json Purse::GrantItem(ServerPlayer& player, const std::string& id, int amount) {
    if (amount < 1) throw Error("a gift of nothing");
    Json item = Item(player.realm, id);
    if (item.IsNone()) throw Error("there is no item " + id);
    std::string type = item["type"].Text("keys");
    Json given = Json::Object("item", id, "itemType", type, "amount", amount);
    // The order matters: ids 90 to 93 go to their resource before the item's type is looked at,
    // and the purse counts only what no subject grants itself.
    if (ResourceType resource = ResourceOfItem(id); resource != ResourceType::None) {
        Grant(player, resource, amount);
    } else if (auto give = Subjects::Granter(type)) {
        given.Merge((*give)(player, id, amount));
    } else {
        auto& items = player.Edit<PurseState>().items;
        items.Set(id, int(std::min<int64_t>(int64_t(items.Get(id, 0)) + amount, INT32_MAX)));
    }
    return given;
}

void Purse::Reward(ServerPlayer& player, const std::string& id, int amount) {
    Json given = GrantItem(player, id, amount);
    // `Grant` has already asked for a `ResourcesUpdate`, so a push would tell the client twice.
    if (ResourceOfItem(id) != ResourceType::None) return;
    Json told = Json::List();
    given.Set("itemId", id);
    told.Add(given);
    player.Push("ReceiveItems", Json::Object("data", told));
}

Json Purse::Item(Realm& realm, const std::string& id) {
    Json item = realm.content.Row("items/list.json", "items", id);
    if (item.Present()) return item;
    if (realm.content.Row("chests/data.json", "chests", id).Present())
        return Json::Object("id", id, "type", "chest", "amount", 1);
    // Text that isn't a number becomes 0, falls outside the range and ends as an empty answer,
    // which `GrantItem` turns into an error. 59999 is looked up among the weapons, 60000 among the
    // armors.
    int number = ParseInt(id).value_or(0);
    if (number >= 50000 && number < 70000) {
        std::string folder = number < 60000 ? "attachments/weapons/" : "attachments/armors/";
        Json gear = realm.content.Read(folder + id + ".json");
        if (gear.Present()) return Json::Object("id", id, "type", gear["bodyPart"], "rarity", gear["rarity"]);
    }
    return {};
}

static Subject purse("purse", [](Subject& on) {
    on.First<PurseState>([](ServerPlayer&, PurseState& purse) { purse.sapphires = Rules::StartSapphires; });
    on.Home([](ServerPlayer& player, Json& home) {
        auto& purse = player.Get<PurseState>();
        home.Set("rubies", purse.sapphires);
        home.Set("marketRubies", purse.battleRubies);
        Json inventory = Json::List();
        // An item without a row is still listed, with the type "keys".
        for (auto& [id, amount] : purse.items)
            inventory.Add(Json::Object("itemId", id, "itemType", Purse::Item(player.realm, id)["type"].Text("keys"),
                                       "amount", amount));
        home.Set("inventory", inventory);
    });
    on.Power([](ServerPlayer& player) { return player.Get<PurseState>().power; });
});
