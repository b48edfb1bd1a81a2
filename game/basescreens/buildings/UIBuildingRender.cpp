#include "game/basescreens/buildings/UIBuildingRender.h"

#include "game/render/renderers/RenderWithLevel.h"

FIELDS(UIBuildingRender, _type, _level, colorToShowRenderer, _buildingID, showOnLoad)
OPERATIONS(UIBuildingRender, ShowInfo)
FIELDS(UIBuildingRendererUtil, holder, renderLevel, groupType, renderTextureSize, renderTextureDepth,
       renderTextureFormat, RenderCamera)

Ptr<RawImage> UIBuildingRender::Picture() { return UNBUILT; }
void UIBuildingRender::SetRenderType(BuildingType type, const std::string& id, int level) { UNBUILT; }
void UIBuildingRender::ClearTexture() { UNBUILT; }
void UIBuildingRender::OnForceRecreate() { UNBUILT; }
void UIBuildingRender::SetTexture() { UNBUILT; }
void UIBuildingRender::ToggleCameraRenderer(bool active) { UNBUILT; }
void UIBuildingRender::ShowInfo() { UNBUILT; }
Routine UIBuildingRender::RefreshTexture() { return UNBUILT; }
void UIBuildingRender::OnEnabled() { UNBUILT; }
void UIBuildingRender::OnDisabled() { UNBUILT; }

void UIBuildingRendererUtil::OnSetLevel(int level) { UNBUILT; }
void UIBuildingRendererUtil::OnSetSize(int size) { UNBUILT; }
void UIBuildingRendererUtil::SetAnimatorState() { UNBUILT; }
