#pragma once
#include "engine/content/Catalogue.h"
#include "game/Game.h"

// Takes one template out of a bundle that ships with the game.
struct AssetBundleUtility {
    // Calls back with the component of that type on a new copy below the parent. A bundle that can't be opened calls
    // nobody.
    template <class T>
    static Routine GetAsset(const std::string& bundleName, const std::string& assetName, Ptr<SceneObject> parent,
                            std::function<void(T*)> callback) {
        return Start(LoadAsset(bundleName, assetName, parent,
                               callback
                                   ? [callback](Ptr<SceneObject> copy) { callback(copy ? copy->Get<T>() : nullptr); }
                                   : std::function<void(Ptr<SceneObject>)>()));
    }
    static Routine LoadAsset(std::string bundleName, std::string assetName, Ref<SceneObject> parent,
                             std::function<void(Ptr<SceneObject>)> callback);
    static void UnloadBundle(const std::string& bundleName, Ptr<engine::Bundle> bundle);

private:
    static Routine Start(Routine load);  // on the hub, so that it outlives its caller

    static Session<Map<std::string, Ref<engine::Bundle>>> _loadedAssetBundles;
};

struct AssetBundleFile {
    Ref<SceneObject> _asset;
    std::string fileName;
};
