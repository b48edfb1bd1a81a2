#include "game/alliance/war/AllianceWarBoard.h"

#include "game/alliance/war/AllianceWarNode.h"
#include "game/alliance/war/UIWindowAllianceWar.h"
#include "game/core/hub/GameUI.h"

FIELDS(AllianceWarBoard_InfinityObject, amount, size, refreshSize, refreshOffset)
FIELDS(AllianceWarBoard, _nodeParent, _nodeParentOpponent, _nodeL, _nodeR, _nodeOpponentL, _nodeOpponentR,
       _infiniteNodes, _nodes, _nodesOpponent, _endTiles, _prop, _infiniteProps, _props, _wallMaterialA, _wallMaterialB,
       _allyColor, _opponentColor, _camera, _cameraHolder, _cameraPivot, _moveSpeed)
OPERATIONS(AllianceWarBoard, ShowAlliedSide, ShowOpponentSide, PreviousNode, NextNode)
FIELDS(AllianceWarScene, board)

Ref<AllianceWarScene> AllianceWarScene::Instance;
Session<bool> AllianceWarScene::worldIsLoading;

void AllianceWarBoard::Init() { UNBUILT; }
void AllianceWarBoard::OnFrame() { UNBUILT; }
void AllianceWarBoard::ReadInput() { UNBUILT; }
void AllianceWarBoard::RefreshContent(bool force) { UNBUILT; }
void AllianceWarBoard::RefreshElements(const AllianceWarBoard_InfinityObject& row,
                                       const List<Ref<SceneObject>>& objects, bool refreshData, int dataCount) {
    UNBUILT;
}
void AllianceWarBoard::RefreshNodes(bool forceUIRefresh) { UNBUILT; }
void AllianceWarBoard::SetNodeSelection(Ptr<AllianceWarNode> node) { UNBUILT; }
void AllianceWarBoard::ClearNodeSelection() { UNBUILT; }
void AllianceWarBoard::FocusOnNode(int index, const Shared<AllianceWarManager_SavedSelectionData>& data) { UNBUILT; }
void AllianceWarBoard::ShowAlliedSide() { UNBUILT; }
void AllianceWarBoard::ShowOpponentSide() { UNBUILT; }
void AllianceWarBoard::SetCameraAngle(float x, float y, float z) { UNBUILT; }
bool AllianceWarBoard::HasPreviousNode() const { return SelectedNode && SelectedNode->index > 0; }
bool AllianceWarBoard::HasNextNode() const { return UNBUILT; }
void AllianceWarBoard::PreviousNode() { UNBUILT; }
void AllianceWarBoard::NextNode() { UNBUILT; }
bool AllianceWarBoard::IsInputOverUI() const { return UNBUILT; }
Vector3 AllianceWarBoard::ActualInputPosition() const { return UNBUILT; }
Ptr<UIWindowAllianceWar> AllianceWarBoard::WarUI() const { return GameUI::GetWindow<UIWindowAllianceWar>(); }

void AllianceWarScene::OnCreated() { UNBUILT; }
void AllianceWarScene::LoadScene(const std::string& warId, bool withoutBlackout, Ptr<UIWindow> from) { UNBUILT; }
void AllianceWarScene::SetThingsThatNeedToBeSet() { UNBUILT; }
void AllianceWarScene::Initialize(Ptr<UIWindow> fallback) { UNBUILT; }
void AllianceWarScene::UnloadScene() { UNBUILT; }
