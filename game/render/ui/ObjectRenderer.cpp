#include "game/render/ui/ObjectRenderer.h"

FIELDS(ObjectRenderer, BASE(Component), renderCamera, content, objectParent, renderCameraPivot, objectParentPivot,
       renderPivotType, constantRotation, xRotation, targetTextureSize, targetTextureDepth, rotationEnabled)
ENUM(ObjectRenderer::RenderPivotType, cameraPivot, objectPivot)
FIELDS(ObjectRendererTemplate, BASE(Component), rendererParent)

void ObjectRenderer::OnManageRotateState(bool enabled) { UNBUILT; }
void ObjectRenderer::ToggleState(bool active, bool renderTexutre) { UNBUILT; }
void ObjectRenderer::OnInputBegan() { UNBUILT; }
void ObjectRenderer::OnInput() { UNBUILT; }
void ObjectRenderer::OnInputEnded() { UNBUILT; }
void ObjectRenderer::ClearMemory() { UNBUILT; }
void ObjectRenderer::OverrideLayer(Ptr<SceneObject> object, int layer) { UNBUILT; }
Vector3 ObjectRenderer::GetNormalAngle(const Vector3& angles) { return UNBUILT; }
void ObjectRenderer::OnFrame() { UNBUILT; }
