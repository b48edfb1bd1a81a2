#include "game/events/tournament/BoardScene.h"

#include "game/ui/widgets/Countdowns.h"

namespace SoloTournament {
FIELDS(BoardScene, board)
FIELDS(Board, backgroundVinjet, tileHolder, decorTopLeft, decorBottomRight, tile, playerNode, enemyNode, _camera,
       _cameraHolder, _cameraPivot, _moveSpeed, _dragLimits)
OPERATIONS(Board, Init, RefreshNodes, NextNode, PreviousNode, ClearNodeSelection, TournamentStartAnimation, ReadInput)
FIELDS(BoardPlayerNode, _nr, _percent, _attacksMade, _name, _attacksLeft, _stars, _cores, _destructionLevels,
       _attackButton, _selection, _attackIndicator, _attackResults, _state, _revealEffect)
OPERATIONS(BoardPlayerNode, Refresh, ToggleSelection, ToggleAttackIndicator, ShowInfo, Attack, ShowRevealEffect)
FIELDS(CountdownBanner, timerLabel, timer)
OPERATIONS(CountdownBanner, Initialize, SetTimer)

Ref<BoardScene> BoardScene::Instance;
void BoardScene::Load(bool withoutBlackout, Ptr<UIWindow> from) { UNBUILT; }
void BoardScene::Unload() { UNBUILT; }
void BoardScene::SetThingsThatNeedToBeSet() { UNBUILT; }
void BoardScene::Initialize(Ptr<UIWindow> fallback) { UNBUILT; }
void BoardScene::OnCreated() { UNBUILT; }

void Board::Init(int players) { UNBUILT; }
void Board::RefreshNodes() { UNBUILT; }
void Board::SetNodeSelection(Ptr<BoardPlayerNode> node) { UNBUILT; }
void Board::SetNodeSelection(const std::string& id) { UNBUILT; }
void Board::NextNode() { UNBUILT; }
void Board::PreviousNode() { UNBUILT; }
void Board::ClearNodeSelection() { UNBUILT; }
void Board::FocusOnNode(Ptr<BoardPlayerNode> node) { UNBUILT; }
void Board::TournamentStartAnimation() { UNBUILT; }
void Board::SetCameraZoom(float to, float speed, float delay) { UNBUILT; }
void Board::ReadInput() { UNBUILT; }
void Board::OnFrame() { UNBUILT; }

void BoardPlayerNode::Init(const Shared<TournamentModel_User>& data) { UNBUILT; }
void BoardPlayerNode::Refresh() { UNBUILT; }
void BoardPlayerNode::ToggleSelection(bool state) { UNBUILT; }
void BoardPlayerNode::ToggleAttackIndicator(bool state) { UNBUILT; }
void BoardPlayerNode::ShowInfo() { UNBUILT; }
void BoardPlayerNode::Attack() { UNBUILT; }
void BoardPlayerNode::ShowRevealEffect() { UNBUILT; }
bool BoardPlayerNode::IsThisPlayer() const { return UNBUILT; }
void BoardPlayerNode::OnEnabled() { UNBUILT; }
void BoardPlayerNode::OnDisabled() { UNBUILT; }

void CountdownBanner::Initialize() { UNBUILT; }
void CountdownBanner::SetTimer() { UNBUILT; }
void CountdownBanner::OnEnabled() { UNBUILT; }
void CountdownBanner::OnDisabled() { UNBUILT; }

}  // namespace SoloTournament
