/*
 * Picks and dresses wall pieces so that neighbouring cells join up, and starts their animation in
 * a wave. A sum of neighbour bits selects the template and then the arms to show. The Assign
 * functions look parts up by name and switch them for a pillar or a straight piece. At run time
 * OnFirstFrame sets a delay that OnFrame waits out once.
 */
#include "game/combat/presentation/defences/WallRenderer.h"

#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"

FIELDS(WallData, BASE(BuildingData), debrisMeshes)
FIELDS(WallRenderer, BASE(BuildingRenderer), _connections, _leftConnections, _rightConnections, _topConnections,
       _bottomConnections)

Ptr<SceneObject> WallRenderer::GetProperWallPiece(int level, int sideIdx) {
    auto pieces = Database::Buildings();
    // 5 is 1 + 4, walls above and below; 10 is 2 + 8, walls on both sides. Anything else, such as
    // the corner 3 = 1 + 2, takes the piece with arms.
    bool isStraight = sideIdx == 5 || sideIdx == 10;
    return isStraight ? pieces->OnGetWallExtra(level, sideIdx == 5) : pieces->OnGetWallConnection(level);
}
void WallRenderer::SetProperConnections(int sideIdx, int visualLevel) {
    if (_connections.Empty()) return;
    auto show = [=](const List<Ref<SceneObject>>& arms, int bit) {
        for (auto& arm : arms)
            if (arm) arm->SetActive(sideIdx & bit);
    };
    // For example 6 = 2 + 4 shows the right and bottom arms and hides the other two.
    show(_topConnections, 1);
    show(_rightConnections, 2);
    show(_bottomConnections, 4);
    show(_leftConnections, 8);
}

// ---- For who makes a template: finds the parts by their usual names

static Ptr<SceneObject> FindShown(SceneObject& root, const std::string& name) {
    for (auto* child : root.Children()) {
        // The name need only contain the text, and the first match in depth-first order wins. The
        // parent has to be active, but the child may be hidden, so parts switched off earlier can
        // be found again.
        if (Contains(child->name, name) && root.IsActive()) return child;
        if (auto found = FindShown(*child, name)) return found;
    }
    return nullptr;
}
Ptr<SceneObject> WallRenderer::Assign(const std::string& name, Ptr<SceneObject> optionalRoot) const {
    return FindShown(optionalRoot ? *optionalRoot : *Object(), name);
}
static void Show(const WallRenderer& wall, std::initializer_list<const char*> names, bool shown) {
    for (auto* name : names)
        if (auto part = wall.Assign(name)) part->SetActive(shown);
}
void WallRenderer::AssignBaseWallReferences() {
    _connections.Clear();
    // Always adds four entries; a part that is not found leaves a null one.
    for (int i : {2, 4, 3, 1}) _connections.Add(Assign(Format("PillarWall0{0}_LOD0", i)));
    Show(*this, {"Pillar_LOD0"}, true);
    Show(*this, {"Wall_R_Ground", "Wall_R", "Wall_L_Ground", "Wall_L"}, false);
}
void WallRenderer::AssignHorizontalWallReferences() {
    Show(*this, {"Wall_R_Ground", "Wall_R"}, true);
    Show(*this, {"Pillar_LOD0", "Wall_L_Ground", "Wall_L"}, false);
}
void WallRenderer::AssignVerticalWallReferences() {
    Show(*this, {"Wall_L_Ground", "Wall_L"}, true);
    Show(*this, {"Pillar_LOD0", "Wall_R_Ground", "Wall_R"}, false);
}

// ---- Walls that appear come alive in a wave

void WallRenderer::OnFirstFrame() {
    BuildingRenderer::OnFirstFrame();
    _animator = Object()->GetBelow<Animator>(true);
    // Farther from the world's origin means later: a piece 10 units away waits 2 seconds.
    _startDelay = Object()->Position().Length() / 5;
}
void WallRenderer::OnFrame() {
    if (_running || !_animator) return;
    _delayTimer += Time::Delta();
    if (_delayTimer < _startDelay) return;
    // Set before the check below, so the wave is tried just once per piece.
    _running = true;
    _animator->Rebind();
    if (_animator->Object()->IsActive()) _animator->SetTrigger("Run");
}
