#include "game/combat/presentation/defences/WallRenderer.h"

FIELDS(WallData, BASE(BuildingData), debrisMeshes)
FIELDS(WallRenderer, BASE(BuildingRenderer), _connections, _leftConnections, _rightConnections, _topConnections,
       _bottomConnections)

Ptr<SceneObject> WallRenderer::GetProperWallPiece(int level, int sideIdx) { return UNBUILT; }
void WallRenderer::SetProperConnections(int sideIdx, int visualLevel) { UNBUILT; }
void WallRenderer::AssignBaseWallReferences() { UNBUILT; }
void WallRenderer::AssignHorizontalWallReferences() { UNBUILT; }
void WallRenderer::AssignVerticalWallReferences() { UNBUILT; }
Ptr<SceneObject> WallRenderer::Assign(const std::string& name, Ptr<SceneObject> optionalRoot) const { return UNBUILT; }
void WallRenderer::OnFirstFrame() {
    BuildingRenderer::OnFirstFrame();
    UNBUILT;
}
void WallRenderer::OnFrame() { UNBUILT; }
