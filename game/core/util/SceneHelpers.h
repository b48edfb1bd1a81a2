/*
 * Declares stateless helpers for materials, graphics, the screen and scene objects.
 */
#pragma once
#include "game/Game.h"

namespace engine {
class Renderer;
}

struct MaterialUtility {
    static void SetSharedMaterials(const List<Ref<engine::Renderer>>& meshRenderers, Ptr<Material> material);
};

struct UIGraphicUtility {
    static void SetMaterials(const List<Ref<Graphic>>& graphics, Ptr<Material> material);
    static void SetAlpha(const List<Ref<Graphic>>& graphics, float alpha);
};

struct SystemUtility {
    static float GetDeviceDiagonalSizeInInches();
    // Exactly 5.75 inches is still no tablet.
    static bool IsTablet() { return GetDeviceDiagonalSizeInInches() > 5.75f; }
};

namespace Constant::Scene {
struct SceneObjectUtility {
    static void DestroyAllChildren(Ptr<SceneObject> object);
    // Gives null without a template or while the app is not running, so callers must check the
    // result.
    static Ptr<SceneObject> Instantiate(Ptr<SceneObject> template_);
    static void SetLayer(Ptr<SceneObject> object, int layer, bool includeChildren);
};
}  // namespace Constant::Scene
