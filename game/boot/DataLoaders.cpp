/*
 * Keeps one handle per asset key for all who ask; users aren't counted, so the first release drops
 * the entry and the next request after it loads the texture anew.
 */
#include "game/boot/DataLoaders.h"

Session<Map<std::string, engine::AnyAssetHandle>> AddressablesHelper::_globalHandles;

engine::AnyAssetHandle AddressablesHelper::GetMainHandle(const engine::AssetRef<Texture>& asset) {
    if (auto known = _globalHandles.Find(asset.key)) return *known;
    engine::AnyAssetHandle handle = engine::AssetStore::Load<Texture>(asset.key);
    _globalHandles.Add(asset.key, handle);
    return handle;
}
void AddressablesHelper::ReleaseMainHandle(const engine::AssetRef<Texture>& asset) {
    if (auto known = _globalHandles.Find(asset.key)) {
        known->Release();
        _globalHandles.Remove(asset.key);
    }
}
