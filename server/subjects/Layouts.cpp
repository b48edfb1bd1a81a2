#include "server/core/Home.h"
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

static List<LayoutPlace> PlacesOf(ServerPlayer& player) {
    List<LayoutPlace> places;
    for (auto& building : player.Get<HomeState>().buildings)
        places.Add({building.position, building.uniqueId, building.state});
    return places;
}

// Own buildings, each once, on cells that are free.
static List<LayoutPlace> ReadPlaces(ServerPlayer& player, const Json& positions) {
    auto places = FromJson<List<LayoutPlace>>(positions);
    Rules::Grid cells;
    for (auto& obstacle : player.Get<HomeState>().obstacles) cells.Take(obstacle.position, Home::Size(obstacle.id));
    Set<std::string> seen;
    for (auto& place : places) {
        int size = Home::Size(Home::Building(player, place.uniqueId).id);
        if (!seen.Add(place.uniqueId)) throw Refusal("INVALID_REQUEST");
        if (!cells.Fits(place.position, size)) throw Refusal("PLACE_TAKEN");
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
    if (slot < 0 || slot > 2) throw Refusal("INVALID_REQUEST");
    if (layouts.Any([&](auto& each) { return each.slot == slot; })) throw Refusal("ALREADY_DONE");
    if (needed[slot].Int(1) > Home::HeadquartersLevel(player)) throw Refusal("REQUIREMENT_MISSING");
    SavedLayout layout;
    layout.id = player.realm.NewId("layout");
    layout.slot = slot;
    layout.hq_level = Home::HeadquartersLevel(player);
    return layouts.Add(layout);
}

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
        auto& state = request.player.Edit<LayoutState>();
        for (auto& layout : state.main)
            if (layout.active) layout.positions = PlacesOf(request.player);
        return ToJson(state);
    });
    on.Request("CreateLayout", [](Request& request) {
        auto places = ReadPlaces(request.player, request["positions"]);
        auto& layout = AddTo(request, request["slot"].Int(-1));
        layout.positions = places;
        return ToJson(layout);
    });
    on.Request("SaveLayout", [](Request& request) {
        auto& layout = Find(request);
        layout.positions = ReadPlaces(request.player, request["positions"]);
        if (layout.active) {
            if (layout.positions.Count() != request.player.Get<HomeState>().buildings.Count())
                throw Refusal("INVALID_REQUEST");
            Apply(request.player, layout.positions);
        }
        return Json::Object("layout", ToJson(layout));
    });
    on.Request("CloneLayout", [](Request& request) {
        SavedLayout original = Find(request);
        if (original.active) original.positions = PlacesOf(request.player);
        auto& copy = AddTo(request, request["slot"].Int(-1));
        copy.positions = original.positions;
        copy.name = original.name;
        return Json::Object("layout", ToJson(copy));
    });
    on.Request("ChangeLayoutInfo", [](Request& request) {
        auto& layout = Find(request);
        layout.name = request.Text("name", 30);
        layout.hq_level = Clamp(request["hqLevel"].Int(1), 1, Home::HeadquartersLevel(request.player));
        return ToJson(layout);
    });
    on.Request("SetLayoutActive", [](Request& request) {
        ServerPlayer& player = request.player;
        std::string id = Find(request).id;
        for (auto& layout : player.Edit<LayoutState>().main) {
            if (layout.active) layout.positions = PlacesOf(player);
            layout.active = layout.id == id;
        }
        auto& chosen = Find(request);
        Json places = ToJson(chosen.positions);
        if (chosen.positions.Count() != player.Get<HomeState>().buildings.Count()) throw Refusal("REQUIREMENT_MISSING");
        Apply(player, ReadPlaces(player, places));  // an obstacle may have grown there
    });
    on.Request("BattleCheck", [](Request& request) { Find(request); });
});
