#pragma once
#include "game/Game.h"

// Fills a place of a screen with a template that is loaded only while the screen exists.
class ContainerLoader : public Component {
public:
    enum class ContentState { NONE = 0, LOADING = 1, LOADED = 2, FAILED = 3, MARKED_FOR_UNLOAD = 4 };

    engine::AssetRef<SceneObject> contentReference;
    bool loadOnStart = true;
    ContentState contentState = ContentState::NONE;
    std::function<void(Ptr<SceneObject>)> _onLoadComplete;

    void LoadContent(std::function<void(Ptr<SceneObject>)> callback = {});

    void OnEnabled() override;
    void OnDestroyed() override;

private:
    void OnLoaded();
};

// Holds the picture of an image only while it is shown.
class UIImageAssetRef : public Component {
public:
    engine::AssetRef<Sprite> SpriteRef;
    Ref<Image> _image;

    void Release();

    void OnEnabled() override;
    void OnDisabled() override;
};
