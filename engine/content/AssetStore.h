#pragma once
#include <functional>
#include <string>
#include <typeinfo>

#include "base/Base.h"
#include "engine/content/Asset.h"
#include "engine/content/AssetHandle.h"

namespace engine {
// Everything that content names by key: pictures, models, sounds, templates and data assets. The key of a data asset is
// its path below content/ or below the folder of its kind, without ".json". The other kinds are made by their own
// rooms, which join with Templates::AddAssetSource.
class AssetStore {
public:
    // Loaded now, if need be. Null with one log line when there is none.
    template <class T>
    static Ptr<T> Get(const std::string& key) {
        return As<T>(Find(key, typeid(T)));
    }
    // The data asset of that key; an empty one when content has none, for what configuration fills.
    template <class T>
    static Ptr<T> Need(const std::string& key) {
        return As<T>(Find(key, typeid(T), true));
    }
    // All data assets of that kind below a folder, sorted by key.
    template <class T>
    static List<T*> GetAll(const std::string& folder) {
        List<T*> found;
        for (auto& key : Keys(folder))
            if (T* asset = As<T>(Find(key, typeid(T)))) found.Add(asset);
        return found;
    }
    // Loaded over the next frames; what isn't on the device yet is downloaded first.
    template <class T>
    static AssetHandle<T> Load(const std::string& key) {
        return AssetHandle<T>(LoadAny(key, typeid(T)));
    }

    // Loads a template and puts a copy of it below the parent; the copy is the result.
    static AssetHandle<SceneObject> LoadCopy(const std::string& key, Ptr<SceneObject> parent);

    static Ptr<Referable> Find(const std::string& key, const std::type_info& type, bool need = false);
    static AnyAssetHandle LoadAny(const std::string& key, const std::type_info& type);
    static bool Has(const std::string& key, const std::type_info& type);
    static List<std::string> Keys(const std::string& folder);

    // Destroys pictures, meshes and materials that no handle anywhere leads to; gives how many those were.
    static Result<int> ReleaseUnreferenced();
    static int64_t MemoryInUse();  // of the process, in bytes

    // Where the data assets of a class and of those below it are looked for first; "data" for all others.
    static void AddFolder(const std::type_info& type, const std::string& folder);
    // What is wrong with the data asset in that file, a line each.
    static List<std::string> Check(const std::string& path);
    static void ForgetAll();  // data assets; for tests
};

// A field that names an asset which is loaded only when it is needed. A copy takes the key, not the load.
template <class T>
class AssetRef {
public:
    std::string key;

    AssetRef() = default;
    AssetRef(std::string key) : key(std::move(key)) {}
    AssetRef(const char* key) : key(key) {}
    AssetRef(const AssetRef& other) : key(other.key) {}
    AssetRef& operator=(const AssetRef& other) {
        key = other.key;
        return *this;
    }

    bool IsSet() const { return !key.empty(); }
    bool IsValid() const { return IsSet() && AssetStore::Has(key, typeid(T)); }
    // One load for this reference until Release().
    const AssetHandle<T>& Load() {
        if (!handle_.IsValid()) handle_ = AssetStore::Load<T>(key);
        return handle_;
    }
    Ptr<T> LoadNow() {
        Load().Wait();
        return Asset();
    }
    const AssetHandle<T>& Handle() const { return handle_; }
    Ptr<T> Asset() const { return handle_.Result(); }  // null when it isn't loaded
    void Release() {
        handle_.Release();
        handle_ = {};
    }
    bool operator==(const AssetRef& other) const { return key == other.key; }

private:
    AssetHandle<T> handle_;
};
}  // namespace engine

template <class T>
struct Codec<engine::AssetRef<T>> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(engine::AssetRef<T>& value, const Json& json, Reading&) {
        if (!json.IsText()) return false;
        value.key = json.RawText();
        return true;
    }
    static Json Write(const engine::AssetRef<T>& value) { return Json(value.key); }
    static void Visit(engine::AssetRef<T>&, const RefVisitor&) {}
};
