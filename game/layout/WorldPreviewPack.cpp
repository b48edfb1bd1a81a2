#include "game/layout/WorldPreviewPack.h"

#include "game/data/definitions/BuildingData.h"

FIELDS(WorldPreviewView, _buildingParent, size, renderCamera)
FIELDS(WorldPreviewView::PreviewWallData, chunkID, buildingData, wLevel)
FIELDS(WorldPreviewPack, listOfWorlds, renderCamGrave)
FIELDS(WorldPreviewRenderer, _buildingParent, _camera, size)

void WorldPreviewView::Build(const List<Shared<WorldBuilderData>>& worldLayout, bool clear) { UNBUILT; }
void WorldPreviewView::CreateRenderTexture() { UNBUILT; }
void WorldPreviewView::ClearRenderTexture() { UNBUILT; }
int WorldPreviewView::GetWallVisualIndex(int chunkID) const { return UNBUILT; }

void WorldPreviewPack::OnRefreshView(int index, const List<Shared<WorldBuilderData>>& layout) { UNBUILT; }
void WorldPreviewPack::RefreshView(int index, const List<Shared<WorldBuilderData>>& layout) { UNBUILT; }
void WorldPreviewPack::OnManageView(bool isVisible) { UNBUILT; }
int WorldPreviewPack::OnGetRenderPosY() { return UNBUILT; }
void WorldPreviewPack::OnCreated() { UNBUILT; }

void WorldPreviewRenderer::ShowWorldById(const std::string& id, int type) { UNBUILT; }
void WorldPreviewRenderer::Build(const Shared<VillageBaseJson>& world) { UNBUILT; }
void WorldPreviewRenderer::SetZoom(float value) { UNBUILT; }
void WorldPreviewRenderer::TurnOffWorldPreviewCamera() { UNBUILT; }
void WorldPreviewRenderer::OnFirstFrame() { UNBUILT; }
