#include "game/ui/hud/ContentLoaders.h"

ENUM(ContainerLoader::ContentState, NONE, LOADING, LOADED, FAILED, MARKED_FOR_UNLOAD)
FIELDS(ContainerLoader, contentReference, loadOnStart)
FIELDS(UIImageAssetRef, SpriteRef, _image)

void ContainerLoader::LoadContent(std::function<void(Ptr<SceneObject>)> callback) { UNBUILT; }
void ContainerLoader::OnEnabled() {
    if (loadOnStart) LoadContent();
}
void ContainerLoader::OnDestroyed() { UNBUILT; }

void UIImageAssetRef::Release() { UNBUILT; }
void UIImageAssetRef::OnEnabled() { UNBUILT; }
void UIImageAssetRef::OnDisabled() { Release(); }
