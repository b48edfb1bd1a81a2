/*
 * Opens a bundle, puts a copy of one template below a parent and closes the bundle again. While
 * the asset loads, the open bundle stands in a map under its name, where a further request looks
 * before opening it.
 */
#include "game/core/util/AssetBundleUtility.h"

#include "game/core/hub/Game.h"

Session<Map<std::string, Ref<engine::Bundle>>> AssetBundleUtility::_loadedAssetBundles;

Routine AssetBundleUtility::Start(Routine load) { return Velmo::Game::Instance->StartRoutine(std::move(load)); }

// The names are taken by value because the routine goes on after the call that started it has
// returned.
Routine AssetBundleUtility::LoadAsset(std::string bundleName, std::string assetName, Ref<SceneObject> parent,
                                      std::function<void(Ptr<SceneObject>)> callback) {
    Ref<engine::Bundle> bundle = _loadedAssetBundles.Get(bundleName);
    if (!bundle) {
        auto opening = engine::Bundle::Load("Android/" + bundleName);
        co_await opening;
        if (!opening.Succeeded()) co_return;
        bundle = opening.Result();
        _loadedAssetBundles.Set(bundleName, bundle);
    }
    auto asset = bundle->LoadAsset<SceneObject>(assetName);
    co_await asset;
    // An asset without a result still calls back, with null.
    if (callback) callback(asset.Result() ? asset.Result()->Copy(parent) : nullptr);
    UnloadBundle(bundleName, bundle);
}

void AssetBundleUtility::UnloadBundle(const std::string& bundleName, Ptr<engine::Bundle> bundle) {
    _loadedAssetBundles.Remove(bundleName);
    if (bundle) bundle->Unload();
}
