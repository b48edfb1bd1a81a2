/*
 * Fills the spots around a building with scenery by weighted chance, and can record such an
 * arrangement and put it back later. SpawnDecorations picks the usable spots and hands them either
 * to the rules of a table or to Furnish one by one; Furnish filters the table, draws a piece,
 * records it and lets PlacePiece build it. The record holds positions in two lists, the table's
 * pieces and the spawner's spots, so a saved arrangement keeps its meaning only while both lists
 * keep their order. Rebuilding takes the same last step from a saved record instead of from
 * chance.
 */
#include "game/world/objects/DecorationSpawner.h"

#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Game.h"
#include "game/world/objects/FloatData.h"

FIELDS(Velmo::DatabaseAssets::FloatData, KEY(_floatValue, "floatValue"))
ENUM(Velmo::Biome, Tropical, Snow, Desert, Volcano)
ENUM(Velmo::Category, Plant, Object, Trunk, Rocks, Box)
FIELDS(Velmo::Decoration, prefab, biome, category, groups, minSize, maxSize)
FIELDS(Velmo::DecorationTable, decorations)
FIELDS(Velmo::DecorationSpawnRule, MinSpawn, MaxSpawn, Category)
FIELDS(Velmo::DecorationSpawnRuleTable, spawnRules)
FIELDS(Velmo::DecorationLocation, AllowedCategories, Group, SpawnChance)
FIELDS(Velmo::DecorationsState, DecorationIndices, LocationIndices)
FIELDS(Velmo::DecorationSpawner, decorationTable, decorationLocations, spawnRuleTable, biome, savedStates,
       loadStateIndex)

namespace Velmo {
// A span under 0.001 counts as a fixed size, which also covers a minimum above the maximum: 2 and
// 1 give 1 without a draw.
float Decoration::GetRandomSizeInRange() const {
    return maxSize - minSize < 0.001f ? maxSize : Random::Shared().Range(minSize, maxSize);
}
// The two lists run in parallel, so entry i of one belongs to entry i of the other. Each change
// has to touch both, or the later pairs shift apart.
void DecorationsState::Add(int decorationIndex, int locationIndex) {
    DecorationIndices.Add(decorationIndex);
    LocationIndices.Add(locationIndex);
}
void DecorationsState::Set(int index, int newDecorationIndex, int newLocationIndex) {
    DecorationIndices[index] = newDecorationIndex;
    LocationIndices[index] = newLocationIndex;
}
void DecorationsState::Remove(int index) {
    DecorationIndices.RemoveAt(index);
    LocationIndices.RemoveAt(index);
}
void DecorationsState::Clear() {
    DecorationIndices.Clear();
    LocationIndices.Clear();
}
std::string Extensions::DecorationStateExtensions::Serialize(const DecorationsState& state) {
    return ToJson(state).Write();
}
// Reads into a state that already exists; RebuildDecorations passes a new, empty one, so nothing
// of an earlier arrangement can mix in.
void Extensions::DecorationStateExtensions::Deserialize(DecorationsState& state, const std::string& data) {
    ReadInto(state, Json::Parse(data));
}
}  // namespace Velmo

namespace Velmo {

// ---- The pieces

void Decoration::Deserialize() {
    // GetFiltered parses again on each query with a group, so old entries must go first or a group
    // removed from the text would stay.
    WeightedGroups.Clear();
    // Spaces are dropped before the split: "wall: 2, broken:x" becomes "wall:2" and "broken:x".
    for (auto& part : Split(Replace(groups, " ", ""), ",")) {
        auto words = Split(part, ":");
        // A name without a weight, or an empty text, is passed over silently.
        if (words.Count() < 2) continue;
        // A weight that can't be read leaves the group out of the map altogether, so the piece is
        // not offered to spots of that group.
        if (auto weight = ParseFloat(words[1]))
            WeightedGroups.Set(words[0], *weight);
        else
            Log::Error("Failed to parse float value: " + words[1]);
    }
}
List<Shared<Decoration>> DecorationTable::GetFiltered(std::optional<Biome> biomeFilter,
                                                      std::optional<Velmo::Category> categoryFilter,
                                                      const std::string& groupFiler) {
    // Biome and category match when they share at least one bit: a piece of Plant and Rocks (2 +
    // 16 = 18) passes a filter for Rocks, 18 & 16 = 16, but not one for Object, 18 & 4 = 0. An
    // absent filter lets everything through, while one with no bits set lets nothing through.
    return decorations.Where([&](auto& piece) {
        if (biomeFilter && !(int(piece->biome) & int(*biomeFilter))) return false;
        if (categoryFilter && !(int(piece->category) & int(*categoryFilter))) return false;
        if (Trim(groupFiler).empty()) return true;
        // The weights are filled here as a side effect, and Draw reads them afterwards for the
        // pieces that passed.
        piece->Deserialize();
        return piece->WeightedGroups.Contains(groupFiler);
    });
}
static std::string NamesOf(Category categories) {
    using enum Category;
    List<std::string> names;
    for (auto one : {Plant, Object, Trunk, Rocks, Box})
        if (int(one) & int(categories)) names.Add(ToText(one));
    return Join(",", names);
}
std::string DecorationSpawnRule::GetName() const { return NamesOf(Category); }
void DecorationLocation::UpdateName() {
    // The name mirrors IsOccupied, so it has to be refreshed after each change of that flag, as
    // PlacePiece and DestroyDecorations do.
    Object()->name =
        Format("[{0}] {1}-{2}-{3}", IsOccupied ? "X" : "  ", NamesOf(AllowedCategories), Group, SpawnChance);
}

// ---- Filling the spots

// The piece for a spot, by the weights of its group; a spot without a group takes each alike.
static Shared<Decoration> Draw(const List<Shared<Decoration>>& pieces, const std::string& group) {
    // With a blank group, a piece without an entry under that name counts as 1, which makes the
    // choice even.
    auto weigh = [&](auto& piece) { return piece->WeightedGroups.Get(group, Trim(group).empty() ? 1 : 0); };
    float total = 0, sum = 0;
    for (auto& piece : pieces) total += weigh(piece);
    // Walks the running sum until it reaches the drawn number. With weights 2 and 1 the total is
    // 3; a draw of 1.5 stops at the first piece, a draw of 2.5 passes its sum of 2 and stops at
    // the second.
    float drawn = Random::Shared().Range(0.0f, total);
    for (auto& piece : pieces)
        if ((sum += weigh(piece)) >= drawn) return piece;
    // Catches a sum that rounding leaves just short of the draw. The list must not be empty, which
    // Furnish checks before it calls.
    return pieces.Last();
}
static void GrowIn(Ptr<SceneObject> object, float size) {
    // The piece starts at nothing so that the tween has the whole way to its final size to grow.
    object->SetLocalScale(0);
    Tweens::Scale(object, size, 0.8f).Easing(engine::Ease::BounceOut);
    Tweens::RotateY(object, 10, 0.2f).Easing(engine::Ease::SineInOut).ThereAndBack(2);
}
// Leaves decorationState alone, so Furnish can record a new piece while RebuildDecorations walks
// an existing record without doubling it. The size is drawn here and isn't part of the record, so
// a rebuilt arrangement has the same pieces but perhaps other sizes.
void DecorationSpawner::PlacePiece(int piece, int location) {
    auto& decoration = decorationTable->decorations[piece];
    auto spot = decorationLocations[location];
    auto object = decoration->prefab->Copy(spot->Object());
    object->SetLocalPosition({});
    // DestroyDecorations finds the pieces through this list alone.
    _decorationInstances.Add(object);
    spot->IsOccupied = true;
    spot->UpdateName();
    GrowIn(object, decoration->GetRandomSizeInRange());
}
// False when the table has nothing for the spot.
bool DecorationSpawner::Furnish(Ptr<DecorationLocation> spot, Category categories) {
    auto pieces = decorationTable->GetFiltered(biome, categories, spot->Group);
    if (pieces.Empty()) return false;
    auto piece = Draw(pieces, spot->Group);
    // The record needs positions in the full lists, not in the filtered ones, hence the search for
    // both.
    int place = decorationLocations.IndexOf(spot), kind = decorationTable->decorations.IndexOf(piece);
    decorationState->Add(kind, place);
    PlacePiece(kind, place);
    return true;
}
void DecorationSpawner::FollowRule(int rule, const List<Ref<DecorationLocation>>& spots) {
    auto& wanted = spawnRuleTable->spawnRules[rule];
    int attempts = 10;
    // The upper end of the whole-number range is excluded, so 1 is added to make MaxSpawn
    // reachable: 2 and 2 draw from 2 up to but not including 3, which is 2.
    for (int left = Random::Shared().Range(wanted->MinSpawn, wanted->MaxSpawn + 1); left > 0; left--) {
        // Searched anew on each round, because a successful Furnish has just taken one of the
        // spots.
        auto free = spots.Where([&](auto& spot) { return !spot->IsOccupied && spot->AllowCategory(wanted->Category); });
        // Running out of free spots ends the rule quietly; it isn't listed as impossible.
        if (free.Empty()) return;
        if (Furnish(free[Random::Shared().Range(0, free.Count())], wanted->Category)) continue;
        // Undoes the loop's own decrement, so a failed try doesn't count as a placed piece. The
        // ten attempts are shared by the whole rule: after the tenth failure it is given up,
        // whatever was placed before.
        left++;
        if (--attempts > 0) continue;
        Log::Warning(Format("Not enough suitable locations to fulfil rule {0} for {1}.", rule, wanted->GetName()));
        ImpossibleRules.Add(rule);
        return;
    }
}
static bool ShowsDecorations() {
    auto hub = Game::Instance;
    return !hub || hub->isHomeWorld || WorldSettingsData::Current().isVisit;
}
void DecorationSpawner::SpawnDecorations(const List<Vector3>& allDecorationPosition, bool checkPlaced) {
    // With checkPlaced a second call changes nothing, even if the positions to avoid are different
    // by then.
    if (!ShowsDecorations() || (checkPlaced && _decoPlaced)) return;
    // Frees the spots before they are looked at below; the new state then records this arrangement
    // only.
    DestroyDecorations(false);
    decorationState = New<DecorationsState>();
    // Leaves out spots with a given position closer than 1. A spot at the origin is dropped for a
    // position at 0.5 along z, while one 3 further along x stays.
    auto spots = decorationLocations.Where([&](auto& spot) {
        return spot &&
               !allDecorationPosition.Any([&](auto& place) { return Distance(place, spot->Object()->Position()) < 1; });
    });
    ImpossibleRules.Clear();
    if (spawnRuleTable) {
        // Rules run in table order, so earlier ones have first pick of the spots.
        for (int rule = 0; rule < spawnRuleTable->Count(); rule++) FollowRule(rule, spots);
    } else {
        for (auto& spot : spots)
            if (!spot->IsOccupied) Furnish(spot, spot->AllowedCategories);
    }
    // Set even when nothing could be placed, so a later call with checkPlaced doesn't try again.
    _decoPlaced = true;
}
void DecorationSpawner::DestroyDecorations(bool immediate) {
    for (auto& piece : _decorationInstances) {
        if (!piece) continue;
        if (immediate)
            piece->Destroy();
        else
            Tweens::Scale(piece, 0, 0.4f).Easing(engine::Ease::CircIn).OnComplete([piece] {
                if (piece) piece->Destroy();
            });
    }
    // List and spots are free at once, even while old pieces are still shrinking, so new ones can
    // be placed right away. The last record stays in decorationState.
    _decorationInstances.Clear();
    for (auto& spot : decorationLocations)
        if (spot) {
            spot->IsOccupied = false;
            spot->UpdateName();
        }
    _decoPlaced = false;
}
// World positions of the filled spots, in the form that SpawnDecorations takes as places to avoid.
List<Vector3> DecorationSpawner::GetDecorationsPosition() const {
    List<Vector3> places;
    for (auto& spot : decorationLocations)
        if (spot && spot->IsOccupied) places.Add(spot->Object()->Position());
    return places;
}

// ---- Recorded arrangements

void DecorationSpawner::RebuildDecorations(const std::string& stateData) {
    DestroyDecorations(false);
    decorationState = New<DecorationsState>();
    Extensions::DecorationStateExtensions::Deserialize(*decorationState, stateData);
    // Places straight from the recorded positions, without filters, rules or distances to
    // neighbours. They must therefore fit the present table and list of spots.
    for (int i = 0; i < decorationState->Count(); i++) {
        auto [piece, location] = decorationState->Get(i);
        PlacePiece(piece, location);
    }
}
void DecorationSpawner::BuildDecorationsState() {
    // Adds nothing before the first spawn or rebuild. The text goes to the end of the list, from
    // which loadStateIndex selects one.
    if (decorationState) savedStates.Add(Extensions::DecorationStateExtensions::Serialize(*decorationState));
}
void DecorationSpawner::RebuildLocationList() {
    // The order in which the spots are found becomes their number in the records.
    decorationLocations.Clear();
    for (auto* spot : Object()->GetAllBelow<DecorationLocation>(true)) decorationLocations.Add(spot);
}
}  // namespace Velmo
