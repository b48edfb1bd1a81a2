#pragma once
#include <functional>
#include <string>

#include "base/Base.h"
#include "engine/content/Asset.h"
#include "engine/content/AssetHandle.h"

namespace engine {
// What isn't part of the installed game and has to be downloaded once: content/catalogue.json names each entry with its
// labels and its size. Without an address to load from, the bytes "arrive" in chunks over the frames.
class Catalogue {
public:
    static AnyAssetHandle Start();  // reads the catalogue; the calls below do so too

    // How many bytes of a label or key are still missing; 0: all is here.
    static AnyAssetHandle MissingBytes(const std::string& labelOrKey);
    static AnyAssetHandle Download(const std::string& labelOrKey);
    static void Clear(const std::string& labelOrKey);  // it has to be downloaded again
    static bool IsHere(const std::string& key);        // unknown keys are

    // Sees each request before it is sent and may change it, for another host.
    struct Request {
        std::string address;
        bool expectContinue = true;
    };
    static std::function<void(Request&)> OnRequest;
    // Hears each failure of the catalogue.
    static std::function<void(const AnyAssetHandle&, const std::string& error)> OnError;

    static bool compressesStored;

    // ---- For tests and for trying out bad days
    struct Trouble {
        std::string hostDown;      // requests to this host fail
        std::string failingLabel;  // its downloads fail
        std::string failingSizes;  // its size queries fail
        int bytesPerFrame = 2000000;
    };
    static Trouble trouble;
};

// A version of a bundle: 128 bits, all zero when it isn't known.
struct BundleVersion {
    uint64_t high = 0, low = 0;
    static BundleVersion Parse(std::string_view hex);
    std::string Text() const;  // 32 digits
    bool operator==(const BundleVersion&) const = default;
};

// Assets in one file that is loaded by address (http, https, or a path below content/):
//     { "assets": [ { "name": "banner", "picture": "<base64 of a PNG>" }, { "name": "hero", "template": { … } },
//                   { "name": "rules", "data": { "type": … } } ],
//       "manifest": { "event_1": "00f3…" } }
class Bundle : public Asset {
public:
    static AssetHandle<Bundle> Load(const std::string& address, const BundleVersion& version = {});

    const List<std::string>& AssetNames() const { return names_; }
    template <class T>
    AssetHandle<T> LoadAsset(const std::string& name) {
        return AssetHandle<T>(LoadAny(name, typeid(T)));
    }
    AnyAssetHandle LoadAny(const std::string& name, const std::type_info& type);
    // Of a manifest bundle: every bundle's name and version.
    const Map<std::string, BundleVersion>& Manifest() const { return manifest_; }
    void Unload(bool withAssets = false);

    static void RemoveOtherVersions(const std::string& name, const BundleVersion& version);

    Bundle() = default;

private:
    friend class BundleLoader;
    Json document_;
    List<std::string> names_;
    List<Ref<Referable>> made_;
    Map<std::string, BundleVersion> manifest_;
};
}  // namespace engine
