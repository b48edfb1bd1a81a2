/*
 * Applies materials, transparency and layers to groups of objects, copies and clears scene
 * objects, and measures the screen. The list methods skip empty entries.
 */
#include "game/core/util/SceneHelpers.h"

#include "engine/draw/Renderers.h"

void MaterialUtility::SetSharedMaterials(const List<Ref<engine::Renderer>>& meshRenderers, Ptr<Material> material) {
    for (auto& renderer : meshRenderers)
        if (renderer) renderer->SetMaterial(material);
}

void UIGraphicUtility::SetMaterials(const List<Ref<Graphic>>& graphics, Ptr<Material> material) {
    for (auto& graphic : graphics)
        if (graphic) graphic->SetMaterial(material);
}

void UIGraphicUtility::SetAlpha(const List<Ref<Graphic>>& graphics, float alpha) {
    for (auto& graphic : graphics)
        if (graphic) graphic->SetAlpha(alpha);
}

// Pixels divided by dots per inch: 1200 by 1600 at 200 gives 6 by 8 inches, a diagonal of 10.
float SystemUtility::GetDeviceDiagonalSizeInInches() { return (Input::ScreenSize() / Input::DotsPerInch()).Length(); }

namespace Constant::Scene {
void SceneObjectUtility::DestroyAllChildren(Ptr<SceneObject> object) {
    if (!object) return;
    // Backwards, so that a child leaving the list cannot shift those still to come.
    for (int i = object->ChildCount() - 1; i >= 0; i--) object->Child(i)->Destroy();
}

Ptr<SceneObject> SceneObjectUtility::Instantiate(Ptr<SceneObject> template_) {
    return template_ && App::IsRunning() ? template_->Copy() : nullptr;
}

void SceneObjectUtility::SetLayer(Ptr<SceneObject> object, int layer, bool includeChildren) {
    object->SetLayer(layer);
    if (!includeChildren) return;
    for (auto* child : object->Children())
        if (child->IsSelfActive()) SetLayer(child, layer, true);
}
}  // namespace Constant::Scene
