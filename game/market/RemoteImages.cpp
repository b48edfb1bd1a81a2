#include "game/market/RemoteImages.h"

FIELDS(UISpriteLoader, folder, loadingIndicator, errorIndicator, ErrorOptionalImages, OptionalImages, mainImage,
       ratioFitter, localPath, remotePath, currentlyPathFile, currentlyFileName, _sprite, _texture2D)
OPERATIONS(UISpriteLoader, Load, LoadFromURL)
FIELDS(CacheTextureManager, dictUrlCache)
OPERATIONS(CacheTextureManager, ClearCache)
FIELDS(CacheTextureLoader, rawImage, defaultImage, Folder, remotePath, localPath)
OPERATIONS(CacheTextureLoader, Load)

Ref<CacheTextureManager> CacheTextureManager::instance;

void UISpriteLoader::Load(const std::string& nameImage) { UNBUILT; }
void UISpriteLoader::LoadFromURL(const std::string& url) { UNBUILT; }
Ptr<CacheTextureManager> CacheTextureManager::Instance() { return UNBUILT; }
void CacheTextureManager::GetTexture(const std::string& remotePath, const std::string& localPath,
                                     std::function<void(const std::string&, Ptr<Texture>)> onComplete) {
    UNBUILT;
}
void CacheTextureManager::ClearCache() { UNBUILT; }
void CacheTextureLoader::Load(const std::string& url) { UNBUILT; }
