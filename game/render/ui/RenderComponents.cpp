#include "game/render/ui/RenderComponents.h"

FIELDS(MaterialAlphaFade, BASE(BasePercentage), _meshRenderer)
FIELDS(MaterialPropertyFade, BASE(BasePercentage), _property, _multiplier, _material)
FIELDS(MaterialPropertySetter, BASE(Component), _overrideColor, _color, _overrideOffset, _offsetSpeed)
FIELDS(MaterialTextureRunner, BASE(Component), _speed, _frames)
ENUM(LodQualityEnum, None, Low, High)
FIELDS(SceneObjectLod, BASE(Component), _lodType, _useDifferentMaterials, _disableHighRendererOnSet, High, highMaterial,
       _disableLowRendererOnSet, Low, lowMaterial)
ENUM(SceneObjectLod::LodType, SkinnedMesh, Mesh)
FIELDS(MeshSortingLayer, BASE(Component), layerName, layerOrder)
FIELDS(HackRender, BASE(Component), RenderReference)
FIELDS(EventAssetOverride, BASE(Component), id)
ENUM(EventAssetOverride::EventOverrideType, Sprite, Color)
FIELDS(GyroController, BASE(Component), minX, maxX)
FIELDS(CustomIdComponenet, BASE(Component), Id)

void MaterialAlphaFade::OnPercentageChanged(float percentage) { UNBUILT; }

void MaterialPropertyFade::OnPercentageChanged(float percentage) { UNBUILT; }

void MaterialPropertySetter::RefreshMat() { UNBUILT; }
void MaterialPropertySetter::UpdateMaterial(Ptr<Material> material) { UNBUILT; }
void MaterialPropertySetter::OnCreated() { RefreshMat(); }
void MaterialPropertySetter::OnFixedTick() { UNBUILT; }

void MaterialTextureRunner::Play(bool loop) { UNBUILT; }
void MaterialTextureRunner::Stop() { UNBUILT; }
void MaterialTextureRunner::OnCreated() { UNBUILT; }
void MaterialTextureRunner::OnDisabled() { Stop(); }

void SceneObjectLod::OnQualityLevelChanged(LodQualityEnum level) { UNBUILT; }
void SceneObjectLod::RefreshLod() { UNBUILT; }
void SceneObjectLod::SetCustomLevel(LodQualityEnum level) { UNBUILT; }
void SceneObjectLod::SetVisuals(Ptr<engine::Mesh> highMesh, Ptr<Material> highMaterial) { UNBUILT; }
void SceneObjectLod::OnCreated() { UNBUILT; }

void MeshSortingLayer::OnCreated() { UNBUILT; }

void HackRender::OnEnabled() {
    if (RenderReference) RenderReference->SetActive(true);
}
void HackRender::OnDisabled() {
    if (RenderReference) RenderReference->SetActive(false);
}

void EventAssetOverride::OnEnabled() { UNBUILT; }

void GyroController::OnFirstFrame() { UNBUILT; }
void GyroController::OnFrame() { UNBUILT; }
