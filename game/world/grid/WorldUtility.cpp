/*
 * Converts between positions and grid cells, creates the cells of a world and measures paths in
 * cells, next to thin wrappers for the world view, its texts and arrows.
 */
#include "game/world/grid/WorldUtility.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/world/grid/World.h"

FIELDS(WorldView, ActiveWorld, mat)
FIELDS(WorldText, _textComponent)
FIELDS(WorldTargetArrow, renderers)

Ref<WorldView> WorldView::Instance;

void WorldUtility::WorldPositionToAxis(const Vector3& worldPos, int& horizontal, int& vertical, Ptr<const World> w) {
    // Horizontal runs against z and vertical along x, both from the middle of the map. With both
    // sizes 50, x 3.4 and z -2.5 give 27 and 28. The result isn't clamped, and floor makes a spot
    // just outside -1 instead of 0.
    horizontal = ToInt(std::floor(w->maxSizeWidth() * 0.5f - worldPos.z));
    vertical = ToInt(std::floor(worldPos.x + w->maxSizeHeight() * 0.5f));
}
List<Shared<Chunk>> WorldUtility::CreateArray(int maxWidth, int maxHeight, List<Ref<Chunk>>& unoccupiedTiles,
                                              Ptr<World> w) {
    List<Shared<Chunk>> cells;
    for (int width = 0; width < maxWidth; width++)
        for (int height = 0; height < maxHeight; height++) {
            // The id equals the cell's position in the returned list: with maxHeight 50, width 2
            // and height 3 give 103. Swapping the loops would break that.
            cells.Add(New<Chunk>(w, width * maxHeight + height, w->GetTilePosition(width, height)));
            unoccupiedTiles.Add(cells.Last().Get());
        }
    return cells;
}
int WorldUtility::GetChunkAmount(const List<Vector3>& path) {
    float length = 0;
    for (int i = 1; i < path.Count(); i++) {
        Vector3 step = path[i] - path[i - 1];
        // A slanted step counts its longer side, as a diagonal move crosses one cell at a time.
        // Steps of (3, 0, 0) and (2, 0, 4) give 3 + 4 = 7; fewer than two points give 0.
        length += step.x == 0 || step.z == 0 ? step.Length() : std::max(std::abs(step.x), std::abs(step.z));
    }
    return Truncate(length);
}

void WorldView::Initialize(const WorldSettingsData& settings, const Shared<VillageBaseJson>& commonJson) {
    ActiveWorld->Initialize(settings, commonJson);
}
void WorldView::Unload() { SceneLoader::UnloadScene("WorldView"); }
void WorldText::SetText(const std::string& text) {
    if (_textComponent) _textComponent->SetText(text);
}
void WorldText::SetColor(const Color& color) {
    if (_textComponent) _textComponent->SetColor(color);
}
void WorldTargetArrow::AssignMaterialToRenderers(Ptr<Material> m) {
    for (auto& renderer : renderers) renderer->SetMaterial(m);
}
