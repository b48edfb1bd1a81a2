/*
 * Keeps a player's arrangements of the base, one for each of the slots 0 to 2, and moves the
 * buildings when one is put to use. A layout names buildings by uniqueId, so it can fall behind
 * the base: Forget drops places of buildings that are gone, and IsFinished tells whether a
 * building has no place yet. Places from the client pass through ReadPlaces before they are
 * stored, and Apply writes them to the base. FollowHome goes the other way and copies the base
 * into the active layout, so it has to run before that layout is shown or left.
 */
#include "game/combat/sim/objects/CombatTables.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"

// Saved arrangements of the base. The active one is the base itself.
struct LayoutPlace {
    int position = 0;
    std::string uniqueId;
    int state = 0;
};
struct SavedLayout {
    std::string id;
    int slot = 0;
    bool active = false;
    std::string name;
    int hq_level = 1;
    List<LayoutPlace> positions;
};
struct LayoutState {
    List<SavedLayout> main;
};
FIELDS(LayoutPlace, position, uniqueId, state)
FIELDS(SavedLayout, id, slot, active, name, hq_level, positions)
FIELDS(LayoutState, main)

// A ruin stays where it is until it is repaired.
static bool CanMove(const HomeBuilding& building) {
    // Only a FamilyHideout is held back, and only while isRepaired is false; other types can move
    // either way. PlacesOf leaves such a hideout out, and ReadPlaces treats its cells as taken.
    return building.isRepaired || ExtraBuildingData::Of(building.id).type != BuildingType::FamilyHideout;
}
static List<LayoutPlace> PlacesOf(ServerPlayer& player) {
    List<LayoutPlace> places;
    for (auto& building : player.Get<HomeState>().buildings)
        if (CanMove(building)) places.Add({building.position, building.uniqueId, building.state});
    return places;
}
// Whether every building has its place.
static bool IsFinished(ServerPlayer& player, const SavedLayout& layout) {
    return !PlacesOf(player).Any(
        [&](auto& own) { return !layout.positions.Any([&](auto& place) { return place.uniqueId == own.uniqueId; }); });
}
static Json ForClient(ServerPlayer& player, const SavedLayout& layout) {
    Json answer = ToJson(layout);
    answer.Set("isLayoutFinishedSettig", IsFinished(player, layout));
    return answer;
}
// The layout in use is the base as it stands. What is meant for its headquarters stays so when that grows.
static void FollowHome(ServerPlayer& player) {
    auto& layouts = player.Edit<LayoutState>().main;
    // There has to be one active layout, as the result is used without a check. The first layout
    // starts active, and SetLayoutActive marks the chosen one by an id it has just found.
    auto active = layouts.Find([](auto& layout) { return layout.active; });
    active->positions = PlacesOf(player);
    // Kept aside because the loop also overwrites the active layout's own level. If that was 5 and
    // the headquarters is now at 6, layouts at 5 or more go to 6 and one at 3 stays.
    int before = active->hq_level;
    for (auto& layout : layouts)
        if (layout.hq_level >= before) layout.hq_level = Home::HeadquartersLevel(player);
}
// What was stored or sold since isn't there any more.
static void Forget(ServerPlayer& player, SavedLayout& layout) {
    auto& buildings = player.Get<HomeState>().buildings;
    layout.positions.RemoveAll([&](auto& place) {
        return !buildings.Any([&](auto& building) { return building.uniqueId == place.uniqueId; });
    });
}

// Own buildings, each once, on cells that are free.
static List<LayoutPlace> ReadPlaces(ServerPlayer& player, const Json& positions, const char* ifTaken = "PLACE_TAKEN") {
    auto places = FromJson<List<LayoutPlace>>(positions);
    Rules::Grid cells;
    for (auto& obstacle : player.Get<HomeState>().obstacles) cells.Take(obstacle.position, Home::Size(obstacle.id));
    // Buildings that can move don't block cells here, since their new places come from the list
    // itself.
    for (auto& building : player.Get<HomeState>().buildings)
        if (!CanMove(building)) cells.Take(building.position, Home::Size(building.id));
    Set<std::string> seen;
    for (auto& place : places) {
        int size = Home::Size(Home::Building(player, place.uniqueId).id);
        if (!seen.Add(place.uniqueId)) throw Refusal("INVALID_REQUEST");
        if (!cells.Fits(place.position, size)) throw Refusal(ifTaken);
        cells.Take(place.position, size);
        place.state = Clamp(place.state, 0, 7);
    }
    return places;
}

static SavedLayout& Find(Request& request) {
    std::string id = request.Text("id");
    auto layout = request.player.Edit<LayoutState>().main.Find([&](auto& each) { return each.id == id; });
    if (!layout) throw Refusal("NOT_FOUND");
    return *layout;
}

static SavedLayout& AddTo(Request& request, int slot) {
    ServerPlayer& player = request.player;
    Json needed = player.realm.content.Read("Other/layouts.json")["layout_editor"]["main"]["hq_level_require"];
    auto& layouts = player.Edit<LayoutState>().main;
    // A request without a slot arrives as -1 and ends here, before the slot is used as an index.
    if (slot < 0 || slot > 2) throw Refusal("INVALID_REQUEST");
    if (layouts.Any([&](auto& each) { return each.slot == slot; })) throw Refusal("ALREADY_DONE");
    if (needed[slot].Int(1) > Home::HeadquartersLevel(player)) throw Refusal("REQUIREMENT_MISSING");
    SavedLayout layout;
    layout.id = player.realm.NewId("layout");
    layout.slot = slot;
    layout.hq_level = Home::HeadquartersLevel(player);
    return layouts.Add(layout);
}

// Checks nothing itself: both callers pass places that come from ReadPlaces and ask IsFinished
// first.
static void Apply(ServerPlayer& player, const List<LayoutPlace>& places) {
    for (auto& place : places) {
        auto& building = Home::EditBuilding(player, place.uniqueId);
        building.position = place.position;
        building.state = place.state;
    }
}

static Subject layouts("layouts", [](Subject& on) {
    on.First<LayoutState>([](ServerPlayer& player, LayoutState& layouts) {
        SavedLayout first;
        first.id = player.realm.NewId("layout");
        first.active = true;
        layouts.main.Add(first);
    });
    on.Request("GetLayouts", [](Request& request) {
        Json main = Json::List();
        FollowHome(request.player);
        for (auto& layout : request.player.Edit<LayoutState>().main) {
            Forget(request.player, layout);
            main.Add(ForClient(request.player, layout));
        }
        return Json::Object("main", main);
    });
    on.Request("CreateLayout", [](Request& request) {
        // Read before AddTo, so that bad places are refused while there is no new layout yet.
        auto places = ReadPlaces(request.player, request["positions"]);
        auto& layout = AddTo(request, request["slot"].Int(-1));
        layout.positions = places;
        return ForClient(request.player, layout);
    });
    on.Request("SaveLayout", [](Request& request) {
        auto& layout = Find(request);
        layout.positions = ReadPlaces(request.player, request["positions"]);
        // The active layout is the base, so saving it needs a place for each movable building and
        // moves them at once. Other layouts may stay incomplete.
        if (layout.active) {
            if (!IsFinished(request.player, layout)) throw Refusal("INVALID_REQUEST");
            Apply(request.player, layout.positions);
            FollowHome(request.player);
        }
        return Json::Object("layout", ForClient(request.player, layout));
    });
    on.Request("CloneLayout", [](Request& request) {
        // A copy, not a reference: AddTo appends to the same list, which may move its elements.
        SavedLayout original = Find(request);
        // The stored places of the active layout date from the last FollowHome, so the base is
        // read instead.
        if (original.active) original.positions = PlacesOf(request.player);
        auto& copy = AddTo(request, request["slot"].Int(-1));
        copy.positions = original.positions;
        copy.name = original.name;
        Forget(request.player, copy);
        return Json::Object("layout", ForClient(request.player, copy));
    });
    on.Request("ChangeLayoutInfo", [](Request& request) {
        auto& layout = Find(request);
        layout.name = request.Text("name", 30);
        layout.hq_level = Clamp(request["hqLevel"].Int(1), 1, Home::HeadquartersLevel(request.player));
        return ForClient(request.player, layout);
    });
    on.Request("SetLayoutActive", [](Request& request) {
        ServerPlayer& player = request.player;
        std::string id = Find(request).id;
        // Has to run while the old layout is still the active one: it stores the base there before
        // Apply moves the buildings.
        FollowHome(player);
        for (auto& layout : player.Edit<LayoutState>().main) layout.active = layout.id == id;
        auto& chosen = Find(request);
        Forget(player, chosen);
        if (!IsFinished(player, chosen)) throw Refusal("REQUIREMENT_MISSING");
        // Checked again because the obstacles may differ from when the layout was saved; a taken
        // cell then gives a refusal of its own.
        Apply(player, ReadPlaces(player, ToJson(chosen.positions), "layout_overgrown"));
    });
    on.Request("BattleCheck", [](Request& request) {
        Find(request);
        Json prices = request.player.realm.content.Read("Other/layouts.json")["layout_editor"];
        Purse::Take(request.player, ResourceType::MarketRuby, prices["fight_it_ruby_cost_none_nft"].Int());
    });
});
