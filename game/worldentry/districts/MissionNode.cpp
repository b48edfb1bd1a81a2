#include "game/worldentry/districts/MissionNode.h"

#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/districts/DistrictData.h"

FIELDS(MissionNodeReferences, Star1, Star2, Star3, nodeVisual, levelText, defenseLevelText, SelectionBack)
FIELDS(MissionNode, ShouldBeDefense, defaultTemplate, finalTemplate, defenseTemplate)
OPERATIONS(MissionNode, OnClickNode)
FIELDS(MissionNodeLink, pathRenderer, startNode, endNode)
FIELDS(MissionNodesHelper, nodes, MissionNodeLinks, nodesParent, nodeLinksParent, VisualNormal, VisualLastMission)
FIELDS(WorldMapSelector, btn, alternativeButton, alternativeButtonBtn, fadeGroup)
FIELDS(DistrictCloud, particles)
FIELDS(DistrictCloudCtrl, AllClouds)
FIELDS(DistrictGate)

void MissionNode::Initialize(const std::string& districtId, int missionIndex, const Shared<DistrictAttackData>& aData,
                             int t, bool isLast) {
    UNBUILT;
}
void MissionNode::SetTemplate() { UNBUILT; }
bool MissionNode::IsUnlocked() const { return !attackData->isLocked; }
void MissionNode::ToggleStars(bool state, bool forceToggleParent, bool parentEnabled) { UNBUILT; }
void MissionNode::ChangeAlpha(float value) { UNBUILT; }
void MissionNode::ToggleToTransparent(bool isTransparent) { UNBUILT; }
void MissionNode::ToggleSelection(bool state) { UNBUILT; }
void MissionNode::OnClickNode() { UNBUILT; }

bool MissionNodeLink::IsValidForDistrictAnimation(const std::string& districtId) const { return UNBUILT; }
void MissionNodeLink::ToggleNodeTransparecy(bool isTransparent, int districtIndex) { UNBUILT; }

Ptr<MissionNode> MissionNodesHelper::GetAttackNodeObjectByTotalIndex(int index) const { return UNBUILT; }
Ptr<MissionNode> MissionNodesHelper::GetDefenseNodeObjectByTotalIndex(int index) const { return UNBUILT; }
void MissionNodesHelper::InitMissionNodes() { UNBUILT; }
void MissionNodesHelper::SetupProgress() { UNBUILT; }
void MissionNodesHelper::AssignMaterialToStar(Ptr<MissionNode> node, int star, bool state) { UNBUILT; }
void MissionNodesHelper::GetMissionLinksAndAddComponentsIfHasNo() { UNBUILT; }
void MissionNodesHelper::RenameNodesEditMode() { UNBUILT; }

void WorldMapSelector::FadeIn() { UNBUILT; }
void WorldMapSelector::FadeOut() { UNBUILT; }
void WorldMapSelector::SetPosition(const Vector3& pos) { UNBUILT; }
void WorldMapSelector::ToggleButtonAvailability(bool locked, Ptr<MissionNode> node) { UNBUILT; }

void DistrictCloud::ShowInstant() { UNBUILT; }
void DistrictCloud::FadeOut() { UNBUILT; }

void DistrictGate::Initialize(const Shared<DistrictData>& data, const Shared<DistrictData>& lastData) { UNBUILT; }
void DistrictGate::SetState() { UNBUILT; }
void DistrictGate::RunUnlockAnimation() { UNBUILT; }
void DistrictGate::OnFirstSeen() { UNBUILT; }
void DistrictGate::Reset() { UNBUILT; }
