#include "game/combat/presentation/CSimulationDraw.h"

#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/records/Kinds.h"

FIELDS(CSimulationDraw::TileBitInfo, cornerTopLeft, cornerTopRight, cornerBotLeft, cornerBotRight)
FIELDS(CSimulationDraw, _fieldPivotRef, _prefabUnit, _prefabBuilding, _outlMeshTemplates, _outlMeshColor, _outlParent)
FIELDS(OutlineMeshInfo, rotation, tile)

template struct ItemFunctions<CSDraw::Base>;

Ref<SceneObject> CSimulationDraw::_fieldPivot;

Ptr<CombatInstance> CSimulationDraw::CurrentCombat() { return UNBUILT; }
void CSimulationDraw::Init(int2 mapSize) { UNBUILT; }
void CSimulationDraw::Clear() { UNBUILT; }
Ptr<CsBaseVisuals> CSimulationDraw::GetObject(int idx) { return UNBUILT; }
void CSimulationDraw::CreateEffect(int2 pos, const std::string& objectId) { UNBUILT; }
Ptr<CsBuildingVisuals> CSimulationDraw::FindBuilding(BuildingType type) const { return UNBUILT; }
Ptr<CsBuildingVisuals> CSimulationDraw::FindBuilding(const std::function<bool(CsBuilding&)>& test) const {
    return UNBUILT;
}
Vector3 CSimulationDraw::GetPos(int2 pos) { return UNBUILT; }
Vector3 CSimulationDraw::GetBuildingPos(int2 cell) { return UNBUILT; }
Vector3 CSimulationDraw::GetPos(const Vector3& localPos) { return UNBUILT; }
void CSimulationDraw::AddAction(const CSDraw::Base& action) { _actionQueue.Add(action); }
void CSimulationDraw::AddActionToDictionary(int step, const CSDraw::Base& action) { UNBUILT; }
void CSimulationDraw::CalculateStep(int step) { UNBUILT; }
void CSimulationDraw::QueueUpdate() { UNBUILT; }
void CSimulationDraw::ObjectStateChanged(Ptr<CsObject> obj, bool state) { UNBUILT; }
void CSimulationDraw::AddUnit(Ptr<CsUnit> unit) { UNBUILT; }
void CSimulationDraw::OnBuildingChanged(Ptr<CsBuilding> building, bool added) { UNBUILT; }
void CSimulationDraw::InitBuildings(const Map<int2, CsBuilding*>& buildingChunks, const Set<int2>& red) { UNBUILT; }
void CSimulationDraw::ShowWarning(CsWarningType type) { UNBUILT; }
void CSimulationDraw::AddWarning(const std::string& key) { UNBUILT; }
void CSimulationDraw::InitOutline() { UNBUILT; }
void CSimulationDraw::SetShowOutline(bool show) { UNBUILT; }
void CSimulationDraw::OnCombatStarted() { UNBUILT; }
void CSimulationDraw::FadeOutline(bool show) { UNBUILT; }
void CSimulationDraw::LaunchOutlinePulse() { UNBUILT; }
void CSimulationDraw::SetOutlineAlpha(float alpha) { UNBUILT; }
void CSimulationDraw::OutlineUpdate() { UNBUILT; }
void CSimulationDraw::DrawOutline(const Map<int2, CsBuilding*>& buildingChunks, const Set<int2>& red) { UNBUILT; }
void CSimulationDraw::DrawOutlineTile(int2 cell, int code) { UNBUILT; }
void CSimulationDraw::RefreshWallChunksAt(Ptr<CsBuildingVisuals> container, int2 pos) { UNBUILT; }
void CSimulationDraw::OnWallChanged(Ptr<CsBuildingVisuals> visual, bool added) { UNBUILT; }
void CSimulationDraw::OnCreated() { UNBUILT; }
void CSimulationDraw::OnEnabled() { UNBUILT; }
void CSimulationDraw::OnDisabled() { UNBUILT; }
void CSimulationDraw::OnFrame() { UNBUILT; }
