/*
 * Puts a named picture into an image element, taking it from the nearest source that has it. Both
 * entry points pass through Begin, which ends the running fetch and hides the image; Load then
 * tries OwnPictures, and otherwise Fetch goes to the cache file and the server. A picture that is
 * found ends in Show, which also feeds the optional images and the listener.
 */
#include "game/market/RemoteImages.h"

#include "engine/content/RemotePicture.h"
#include "engine/files/Files.h"
#include "engine/net/Web.h"
#include "game/core/util/GameUtility.h"
#include "game/ui/hud/OwnPictures.h"
#include "game/ui/hud/UIImageLoader.h"

using engine::RemotePicture, engine::WebRequest;

FIELDS(UISpriteLoader, folder, loadingIndicator, errorIndicator, ErrorOptionalImages, OptionalImages, mainImage,
       ratioFitter)
OPERATIONS(UISpriteLoader, Load, LoadFromURL)

void UISpriteLoader::ShowState(bool isLoading, bool hasFailed) {
    GameUtility::SafeActive(loadingIndicator, isLoading);
    GameUtility::SafeActive(errorIndicator, hasFailed);
    for (auto& mark : ErrorOptionalImages) GameUtility::SafeActive(mark, hasFailed);
}
void UISpriteLoader::Begin(const std::string& name) {
    // Must come before the name changes: an older fetch that is still waiting could otherwise put
    // its picture over the new one.
    loading.Stop();
    if (!mainImage) mainImage = Get<Image>();
    currentlyFileName = name;
    mainImage->SetEnabled(false);
    ShowState(false, false);
}
void UISpriteLoader::Show(Ptr<Sprite> sprite) {
    _sprite = sprite;
    mainImage->SetSprite(sprite);
    mainImage->SetKeepAspect(true);
    mainImage->SetEnabled(true);
    for (auto& image : OptionalImages) GameUtility::SafeSprite(image, sprite);
    if (OnTextureChanged) OnTextureChanged(sprite);
}
void UISpriteLoader::Load(const std::string& nameImage) {
    Begin(nameImage);
    if (auto own = OwnPictures::Find(folder, nameImage)) return Show(own);
    loading = StartRoutine(Fetch(UIImageLoader::PictureServer() + folder + "/" + nameImage + ".png"));
}
void UISpriteLoader::LoadFromURL(const std::string& url) {
    std::string file = Split(url, '/').Last();
    // The cache name is the last part without its extension: a/b/hat.png gives hat, and a name
    // without a dot stays whole.
    Begin(file.substr(0, file.rfind('.')));
    loading = StartRoutine(Fetch(url));
}
// What is kept is shown at once, and exchanged when the server has another picture.
Routine UISpriteLoader::Fetch(std::string address) {
    std::string file = RemotePicture::CachePath(folder, currentlyFileName);
    Ref<Texture> kept = RemotePicture::Find(file);
    if (kept) {
        Show(Sprite::Make(kept));
        auto size = WebRequest::Head(address);
        co_await size->Send();
        // A missing or unreadable length becomes -1, which matches no kept file, so the picture is
        // fetched again.
        if (ParseLong(size->AnswerHeader("Content-Length")).value_or(-1) == engine::Files::Length(file)) co_return;
    }
    ShowState(!kept, false);
    auto request = WebRequest::Get(address);
    co_await request->Send();
    Ref<Texture> texture = request->Succeeded() ? RemotePicture::Keep(file, request->Data()) : nullptr;
    // With a kept picture on show, a failed download stays silent.
    ShowState(false, !texture && !kept);
    if (texture) Show(Sprite::Make(texture));
}
