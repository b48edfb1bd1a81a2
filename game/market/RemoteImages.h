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

// The textures that were downloaded, by address.
class CacheTextureManager : public Component {
public:
    static Ref<CacheTextureManager> instance;

    Map<std::string, Ref<Texture>> dictUrlCache;

    static Ptr<CacheTextureManager> Instance();
    void GetTexture(const std::string& remotePath, const std::string& localPath,
                    std::function<void(const std::string&, Ptr<Texture>)> onComplete);
    void ClearCache();
};

class CacheTextureLoader : public Component {
public:
    Ref<RawImage> rawImage;
    Ref<SceneObject> defaultImage;
    std::string Folder, remotePath, localPath;

    void Load(const std::string& url);
};
