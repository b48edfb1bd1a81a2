#pragma once
#include "game/Game.h"

namespace engine {
class WebRequest;
}

// A picture from the image server, by kind and name. A copy kept on the device is shown at once and exchanged when the
// server has another one.
class UIImageLoader : public Component {
public:
    std::string type;  // a folder name: "buildings"
    Ref<SceneObject> loadingIndicator, errorIndicator;
    std::string _currentlyFileName;
    Ref<::RawImage> RawImage;
    Event<Ptr<Texture>> OnTextureChanged;
    List<Ref<::RawImage>> OptionalImages;       // show the same picture
    List<Ref<::RawImage>> ErrorOptionalImages;  // come and go with the error sign
    Routine downloadRoutine, sizeRoutine, updateRoutine;

    void Init();
    void SetType(const std::string& value);
    virtual void Load(const std::string& name);
    void SetActiveErrorIndicator(bool isActive);
    static std::string PictureServer(const std::string& folder = "/renders/");
    Routine Download(std::string imageName);
    Routine UpdateFile(std::string fileName);
    Routine GetFileSize(std::string name, std::function<void(const std::string&, int64_t)> callback);

    void OnCreated() override;

private:
    std::string FileOf(const std::string& name) const;
    std::string AddressOf(const std::string& name) const;
    void Show(Ptr<Texture> texture);
    void Show(Ptr<Sprite> own);
    void ShowPart(const ::Rect& part);  // of the texture
    void SetLoading(bool loading);
    void ShowError(const std::string& what, const engine::WebRequest& request);

    Ref<Sprite> own_;
};
