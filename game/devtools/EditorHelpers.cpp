/*
 * Collects independent helpers for drawn benefit trees, objects on the grid, levels of detail and
 * long lists. For a tree, GetNodesAndConnections must run first, since AssignNodes works on the
 * two lists it fills. Both grid helpers act on the Environment of their own object: one places it
 * in a world, the other marks its cells once an event reports the insertion. The list example
 * hands rows to its FastScroll on request and keeps returned ones for reuse.
 */
#include "game/devtools/EditorHelpers.h"

#include "engine/draw/LevelOfDetail.h"
#include "game/alliance/BenefitTree.h"
#include "game/devtools/VfxTestScenes.h"
#include "game/world/grid/Chunk.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Environment.h"

ENUM(EnvironmentPlacer::PlaceType, Random, Specific, Closest)
FIELDS(EditorHelper)
OPERATIONS(EditorHelper, GetNodesAndConnections, AssignNodes, UncheckRaycast)
FIELDS(EnvironmentPlaceDebugger, scale)
FIELDS(EnvironmentPlacer, placeType, placeIndex, world)
FIELDS(LodSetupEditor::LODConfig, Name, ScreenRelativeTransitionHeight)
FIELDS(LodSetupEditor, lODConfigs)
OPERATIONS(LodSetupEditor, SetupLod)
FIELDS(TempExample, _scroll, _itemTemplate)
FIELDS(EnvironmentGenerator)

// ---- The benefit tree -----------------------------------------------------------------------------------------------

void EditorHelper::GetNodesAndConnections() {
    // Emptied first, so a second run doesn't list everything twice.
    nodes.Clear();
    connections.Clear();
    for (auto* node : Object()->GetAllBelow<BenefitTreeNode>(true)) nodes.Add(node);
    for (auto* connection : Object()->GetAllBelow<BenefitTreeConnection>(true)) connections.Add(connection);
}
std::string EditorHelper::GetClosestNode(float x, float y) const {
    std::string closest = "NONE";
    float least = INFINITY;
    for (auto& node : nodes) {
        Vector3 place = node->Object()->Position();
        float distance = Distance(Vector2{place.x, place.y}, Vector2{x, y});
        // Of two nodes equally far away, the earlier one in the list stays, as only a smaller
        // distance replaces it.
        if (distance >= least) continue;
        least = distance;
        closest = node->id;
    }
    return closest;
}
void EditorHelper::AssignNodes() {
    for (auto& connection : connections) {
        auto object = connection->Object();
        // How far from its middle the line's ends are looked for. A width of 100 gives 60 at scale
        // 1 and 100 at scale 2, so the reach grows with the scale but not in proportion.
        float half = object->Get<UIRect>()->Width() * (object->LocalScale().x * 0.4f + 0.2f);
        // The reach follows the object's own right-hand direction, so rotated lines work too. The
        // node at that end becomes inNode, the one at the opposite end outNode.
        Vector3 place = object->Position(), reach = object->Right() * half;
        connection->inNode = GetClosestNode(place.x + reach.x, place.y + reach.y);
        connection->outNode = GetClosestNode(place.x - reach.x, place.y - reach.y);
        object->name = connection->inNode + "-" + connection->outNode;
    }
}
void EditorHelper::UncheckRaycast() {
    for (auto* image : Object()->GetAllBelow<Image>(true)) image->SetTouchTarget(false);
}

// ---- Objects on the grid --------------------------------------------------------------------------------------------

static Ptr<Velmo::Environment> Placed(const Component& component) {
    return component.Object()->Get<Velmo::Environment>();
}
void EnvironmentPlaceDebugger::OnCreated() {
    // Without an Environment on the object there is nothing to listen to. Refresh doesn't repeat
    // this test, so it must only be called where one exists.
    if (auto environment = Placed(*this))
        environment->onEvent.AddListener(this, [this](const std::string& event, const Shared<DataObject>&) {
            if (event == "ENVIRONMENT_INSERTED") Refresh();
        });
}
void EnvironmentPlaceDebugger::Refresh() {
    // The marks of the previous position go first. A cube may already have been destroyed
    // elsewhere, hence the test.
    for (auto& cube : primitives)
        if (cube) cube->Destroy();
    primitives.Clear();
    for (auto& cell : Placed(*this)->Chunks()) {
        auto cube = cell->world()->DebugChunk(cell, Color::Red, 1e9f);
        cube->SetLocalScale(scale);
        primitives.Add(cube);
    }
}

void EnvironmentPlacer::OnFirstFrame() {
    auto environment = Placed(*this);
    // An environment that already has chunks is on a grid and stays where it is.
    if (!world || !environment || !environment->Chunks().Empty()) return;
    int cells = world->maxSizeWidth() * world->maxSizeHeight();
    // Only the given cell is tried here; if it can't take the object, no other is searched.
    if (placeType == PlaceType::Specific) {
        world->Place(environment, placeIndex, true);
        return;
    }
    auto below = world->GetChunk(Object()->Position());
    // Closest starts from the cell below the object, or from a random one if there is none below.
    int first = placeType == PlaceType::Closest && below ? below->id() : Random::Shared().Range(0, cells);
    // Visits each cell at most once and wraps at the end: with 100 cells and a start at 98, the
    // order is 98, 99, 0, 1 and so on. If no cell takes the object, it stays unplaced.
    for (int i = 0; i < cells; i++)
        if (world->Place(environment, (first + i) % cells, true)) return;
}

// ---- Levels of detail -----------------------------------------------------------------------------------------------

void LodSetupEditor::SetupLod() {
    ControllerCommon below;
    below.GetChildRecursive(Object());
    auto group = Object()->Need<engine::LevelOfDetail>();
    // Levels from an earlier setup are dropped, so the configuration alone decides what the group
    // holds.
    group->levels.Clear();
    for (auto& config : lODConfigs) {
        engine::LevelOfDetail::Level level{config.ScreenRelativeTransitionHeight, {}};
        // A matching child brings in all renderers below it. If a parent and its child both match,
        // the child's renderers turn up twice, so those already in this level are skipped.
        for (auto& child : below.listOfChildren)
            if (Contains(child->name, config.Name))
                for (auto* renderer : child->GetAllBelow<engine::Renderer>(true))
                    if (!level.renderers.Contains(renderer)) level.renderers.Add(renderer);
        group->levels.Add(level);
    }
    group->Measure();
    Destroy();
}

// ---- A long list ----------------------------------------------------------------------------------------------------

void TempExample::OnFirstFrame() {
    _itemTemplate->Object()->SetActive(false);
    _scroll->Clear();
    _scroll->Init(this, spacing);
    List<float> heights;
    // Every row is as high as the template, so the heights can be given before any row exists.
    for (int i = 0; i < rows; i++) heights.Add(_itemTemplate->Height());
    _scroll->AddRows(heights);
}
Ptr<UIRect> TempExample::InitRow(int index) {
    // A copy is made only when the pool is empty, so the number of row objects follows how many
    // are in use at once, not the 1000 rows of the list.
    if (_pool.Empty()) _pool.Add(SceneObject::CopyOf(_itemTemplate, _scroll->ParentForContent()));
    Ref<UIRect> row = _pool.Last();
    _pool.RemoveAt(_pool.Count() - 1);
    // A reused row still has its old text, and ReturnRow has hidden it, so both are set each time.
    row->Object()->GetBelow<Label>(true)->SetText(Format("item {0}", index));
    row->Object()->SetActive(true);
    return row;
}
void TempExample::ReturnRow(int, Ptr<UIRect> row) {
    row->Object()->SetActive(false);
    _pool.Add(row);
}
