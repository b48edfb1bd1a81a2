#include "game/ui/hud/UIImageLoader.h"

FIELDS(UIImageLoader, type, loadingIndicator, errorIndicator, RawImage, OptionalImages, ErrorOptionalImages)

void UIImageLoader::Init() { UNBUILT; }
void UIImageLoader::SetType(const std::string& value) {
    type = value;
    Init();
}
void UIImageLoader::Load(const std::string& name) { UNBUILT; }
void UIImageLoader::CreateTexture(const std::string& textureBytes) { UNBUILT; }
void UIImageLoader::SetActiveErrorIndicator(bool isActive) { UNBUILT; }
Routine UIImageLoader::Download(std::string imageName) {
    UNBUILT;
    co_return;
}
Routine UIImageLoader::UpdateFile(std::string fileName) {
    UNBUILT;
    co_return;
}
Routine UIImageLoader::GetFileSize(std::string name, std::function<void(const std::string&, int64_t)> callback) {
    UNBUILT;
    co_return;
}
void UIImageLoader::OnCreated() { Init(); }
void UIImageLoader::OnDestroyed() { UNBUILT; }
