#pragma once
#include "game/Game.h"

// Shows a picture of the asset server by folder and name; only the last request of an element counts.
class UISpriteLoader : public Component {
public:
    std::string folder;
    Ref<SceneObject> loadingIndicator, errorIndicator;
    List<Ref<SceneObject>> ErrorOptionalImages;
    List<Ref<Image>> OptionalImages;
    Ref<Image> mainImage;
    Ref<AspectFitter> ratioFitter;
    std::string currentlyFileName;
    std::function<void(Ptr<Sprite>)> OnTextureChanged;
    Ref<Sprite> _sprite;

    void SetFolder(const std::string& value) { folder = value; }
    virtual void Load(const std::string& nameImage);
    virtual void LoadFromURL(const std::string& url);
    void OnDisabled() override { loading.Stop(); }

private:
    void Begin(const std::string& name);
    void Show(Ptr<Sprite> sprite);
    void ShowState(bool isLoading, bool hasFailed);
    Routine Fetch(std::string address);
    Routine loading;
};
