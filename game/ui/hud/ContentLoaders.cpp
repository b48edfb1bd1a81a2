/*
 * Loads interface content when a component needs it and releases it afterwards. In
 * ContainerLoader, LoadContent stores one callback and starts a load, and OnLoaded copies the
 * template beneath the component's own object, resets its place and reports. UIImageAssetRef loads
 * its sprite on enabling and lets it go on disabling.
 */
#include "game/ui/hud/ContentLoaders.h"

ENUM(ContainerLoader::ContentState, NONE, LOADING, LOADED, FAILED, MARKED_FOR_UNLOAD)
FIELDS(ContainerLoader, contentReference, loadOnStart)
FIELDS(UIImageAssetRef, SpriteRef, _image)

void ContainerLoader::LoadContent(std::function<void(Ptr<SceneObject>)> callback) {
    // A failed load may be tried again, as may one after NONE.
    if (contentState == ContentState::LOADING || contentState == ContentState::LOADED)
        return Log::Warning("Content is already loading");
    _onLoadComplete = std::move(callback);
    contentState = ContentState::LOADING;
    contentReference.Release();  // of an attempt that failed
    contentReference.Load().OnDone(Bound(this, [this](auto) { OnLoaded(); }));
}
void ContainerLoader::OnLoaded() {
    Ptr<SceneObject> sample = contentReference.Asset(), content = nullptr;
    contentState = sample ? ContentState::LOADED : ContentState::FAILED;
    if (sample) {
        content = sample->Copy(Object());
        content->SetLocalPosition({});
        content->SetLocalRotation({});
        content->SetLocalScale(1);
    } else {
        Log::Error("Failed to load content");
    }
    // The callback is taken out before it runs, so it runs once and may store a new one by
    // retrying after a failure. It gets null when the load failed.
    if (auto done = std::exchange(_onLoadComplete, {})) done(content);
}
void ContainerLoader::OnEnabled() {
    if (loadOnStart) LoadContent();
}
void ContainerLoader::OnDestroyed() {
    contentReference.Release();
    contentState = ContentState::MARKED_FOR_UNLOAD;
}

void UIImageAssetRef::Release() {
    SpriteRef.Release();
    if (_image) _image->SetSprite(nullptr);
}
void UIImageAssetRef::OnEnabled() {
    if (!_image) _image = Get<Image>();
    if (_image && SpriteRef.IsValid()) _image->SetSprite(SpriteRef.LoadNow());
}
void UIImageAssetRef::OnDisabled() { Release(); }
