/*
 * Finds assets by key and type, reads data assets from JSON on first use and keeps them by path.
 * FindData is registered with Templates as an asset source, so Templates::FindAsset leads back
 * here for data classes, and so do keys inside fields, through the resolver in FillFields. Loading
 * is therefore recursive, and Load enters an asset in the map before filling it. LoadAny puts a
 * Catalogue download in front of the lookup, and LoadCopy waits for a LoadAny.
 */
#include "engine/content/AssetStore.h"

#include <unistd.h>

#include <fstream>
#include <map>

#include "base/Log.h"
#include "engine/content/Catalogue.h"
#include "engine/content/Content.h"
#include "engine/content/DataAsset.h"
#include "engine/content/RemotePicture.h"
#include "engine/draw/Material.h"
#include "engine/draw/Mesh.h"
#include "engine/scene/Templates.h"

namespace engine {
namespace {
std::map<std::string, Ref<DataAsset>>& Made() {  // by path, without ".json"; null: broken or missing
    static std::map<std::string, Ref<DataAsset>> made;
    return made;
}
std::vector<Ref<DataAsset>>& Inner() {  // made inside others
    static std::vector<Ref<DataAsset>> inner;
    return inner;
}
std::vector<SceneObject*>& InnerSamples() {  // templates that stand inside assets
    static auto* samples = new std::vector<SceneObject*>;
    return *samples;
}
Ptr<SceneObject> BuildInside(const DataAsset& asset, const Json& node) {
    return InnerSamples().emplace_back(Templates::Build(node, asset.name));
}
std::vector<std::pair<const std::type_info*, std::string>>& Folders() {
    static std::vector<std::pair<const std::type_info*, std::string>> folders;
    return folders;
}

bool IsData(const std::type_info& wanted) {
    const TypeInfo* type = FindType(wanted);
    return type && type->IsBelow(typeid(DataAsset));
}

// The loop doesn't stop at a match, so the folder added last wins. For the key "shop/sword" in
// folder "data" the result is "data/shop/sword", unless that is neither made nor a file while
// "shop/sword.json" exists; then it is the key itself.
std::string PathOf(const std::string& key, const std::type_info& wanted) {
    const TypeInfo* type = FindType(wanted);
    std::string folder = "data";
    for (auto& [base, known] : Folders())
        if (type && type->IsBelow(*base)) folder = known;
    std::string inside = folder + "/" + key;
    return Made().contains(inside) || Content::Has(inside + ".json") || !Content::Has(key + ".json") ? inside : key;
}

Ptr<DataAsset> MakeAsset(const TypeInfo& type) {
    if (!type.make) throw Error(std::string(type.name) + " is abstract");
    return As<DataAsset>(type.make());
}

// The class that "type" names; without one "type" may be a field of the wanted class.
const TypeInfo* ClassOf(const Json& json, const TypeInfo* wanted) {
    // If no data class is called "fire", {"type": "fire"} gives the wanted class when that has a
    // field `type`, and an error when it hasn't.
    const TypeInfo* named = FindType(json["type"].Text());
    if (named && named->IsBelow(typeid(DataAsset))) return named;
    if (!wanted || !wanted->IsBelow(typeid(DataAsset)) || (json.Has("type") && !wanted->FindField("type")))
        throw Error("there is no kind of data asset " + json["type"].Text());
    return wanted;
}

// Fills the fields; what is wrong goes into the list.
void FillFields(DataAsset& asset, const Json& given, std::vector<std::string>& wrong) {
    const TypeInfo* type = FindType(typeid(asset));
    if (!type) throw Error("an asset of the unregistered type " + TypeName(typeid(asset)));
    Json fields = given;
    // A "type" that names the class is no field and would be reported as unknown below. It is
    // removed from a copy, so the caller's document keeps it.
    if (given["type"].Text() == type->name) {
        fields = given.Copy();
        fields.Remove("type");
    }
    Reading reading;
    reading.errors = &wrong;
    // The order of the cases matters: an object for a data class becomes an asset of its own, one
    // with "operation" gives null without a complaint, other objects are built as templates, and
    // what remains is taken as a key. Parts report into the same list as the asset around them,
    // and their OnLoaded runs before its own.
    reading.resolve = [&](const Json& value, const std::type_info& target) -> Referable* {
        if (value.IsObject() && IsData(target)) {  // one that nobody else needs stands where it is used
            Ptr<DataAsset> part = MakeAsset(*ClassOf(value, FindType(target)));
            FillFields(*part, value, wrong);
            part->OnLoaded();
            Inner().push_back(part);
            return part;
        }
        if (value.Has("operation")) return nullptr;  // of an event list; its owner knows whom it means
        if (value.IsObject() && target == typeid(SceneObject)) return BuildInside(asset, value);
        if (value.IsObject())  // a template by its component
            if (Ptr<SceneObject> sample = BuildInside(asset, value))
                for (auto* component : sample->Components())
                    if (CastTo(target, component)) return component;
        std::string key = value.Text();
        if (key.empty()) return nullptr;
        Ptr<Referable> found = Templates::FindAsset(key, target);
        if (!found) wrong.push_back("there is no " + TypeName(target) + " " + key);
        return found;
    };
    // Unknown names are collected and don't stop the reading, so one run reports them together.
    for (auto& [key, value] : fields.Members())
        if (!type->FindField(key)) wrong.push_back(std::string(type->name) + " has no field " + key);
    ReadRecord(*type, CastTo(*type->type, &asset), fields, reading);
}

Ptr<DataAsset> Load(const std::string& path, const std::type_info& wanted) {
    Json json = Content::ReadJson(path + ".json");
    const TypeInfo* type = ClassOf(json, FindType(wanted));
    Ptr<DataAsset> asset = MakeAsset(*type);
    // "data/items/sword" gives "sword". Without a slash rfind gives npos, which plus one is 0, so
    // the whole path is the name.
    asset->name = path.substr(path.rfind('/') + 1);
    Made()[path] = asset;  // before its fields, which may lead back to it
    std::vector<std::string> wrong;
    Guard(path, [&] { FillFields(*asset, json, wrong); });
    // Faults on this list don't discard the asset; it stays in the map with what could be read.
    for (auto& line : wrong) Log::Error(path + ".json: " + line);
    Guard(path, [&] { asset->OnLoaded(); });
    return asset;
}

Ptr<Referable> FindData(const std::string& key, const std::type_info& wanted) {
    if (!IsData(wanted)) return nullptr;
    std::string path = PathOf(key, wanted);
    auto known = Made().find(path);
    if (known != Made().end()) return known->second;
    if (!Content::Has(path + ".json")) return nullptr;
    // The null marks the path as tried. If Load fails before it has made an asset, the null stays
    // and later lookups end at the map without reading the file again. Load replaces it on
    // success, hence the second look into the map.
    Made()[path] = nullptr;
    Guard("a data asset", [&] { Load(path, wanted); });
    return Made()[path];
}

AT_START { Templates::AddAssetSource(FindData); };
}  // namespace

// The collected lines end here, but an exception goes on to the caller; inside a load step it
// becomes the error of that load.
void DataAsset::Fill(const Json& fields) {
    std::vector<std::string> wrong;
    FillFields(*this, fields, wrong);
}

Ptr<Referable> AssetStore::Find(const std::string& key, const std::type_info& type, bool need) {
    if (key.empty()) return nullptr;
    Ptr<Referable> found = Templates::FindAsset(key, type);
    if (found) return found;
    // The new asset is entered under the path that FindData looks up, so the next call gets the
    // same one. It also takes the place of a null left by a broken file.
    if (need && IsData(type)) {
        Ptr<DataAsset> asset = MakeAsset(*FindType(type));
        asset->name = key.substr(key.rfind('/') + 1);
        Made()[PathOf(key, type)] = asset;
        Guard(key, [&] { asset->OnLoaded(); });
        return asset;
    }
    static Set<std::string> missed;
    if (missed.Add(TypeName(type) + key)) Log::Warning("there is no " + TypeName(type) + " " + key);
    return nullptr;
}

// For data this asks whether the name is known and loads nothing, so a file that turned out broken
// still counts. Other kinds are looked up for real.
bool AssetStore::Has(const std::string& key, const std::type_info& type) {
    if (key.empty()) return false;
    if (IsData(type)) {
        std::string path = PathOf(key, type);
        return Made().contains(path) || Content::Has(path + ".json");
    }
    return Templates::FindAsset(key, type) != nullptr;
}

AnyAssetHandle AssetStore::LoadAny(const std::string& key, const std::type_info& type) {
    // The download begins with this call, not with the first step. A key that is here gets an
    // invalid handle, which the step skips. Downloading fills the first 0.9 of the progress, so
    // half a download shows as 0.45.
    AnyAssetHandle download = Catalogue::IsHere(key) ? AnyAssetHandle() : Catalogue::Download(key);
    return AnyAssetHandle::Start(key, [=, wanted = &type](LoadState& load, bool now) {
        if (download.IsValid()) {
            if (now) download.Wait();
            load.downloaded = download.DownloadedBytes();
            load.total = download.TotalBytes();
            load.progress = download.Progress() * 0.9f;
            if (!download.IsDone()) return false;
            if (download.Failed()) throw Error(download.Error());
        }
        load.result = Templates::FindAsset(key, *wanted);
        if (!load.result) throw Error("there is no " + TypeName(*wanted) + " " + key);
        return true;
    });
}

AssetHandle<SceneObject> AssetStore::LoadCopy(const std::string& key, Ptr<SceneObject> parent) {
    AnyAssetHandle sample = LoadAny(key, typeid(SceneObject));
    // A weak handle notices when the parent is destroyed during the load. WasSet tells that apart
    // from a null parent given on purpose, which is no error. The sample was started first and
    // stands earlier in the list, so both can end in the same pass.
    Ref<SceneObject> below = parent;
    return AssetHandle<SceneObject>(AnyAssetHandle::Start(key, [=](LoadState& load, bool now) {
        if (now) sample.Wait();
        load.progress = sample.Progress();
        if (!sample.IsDone()) return false;
        if (sample.Failed()) throw Error(sample.Error());
        if (below.WasSet() && !below) throw Error("the place for " + key + " is gone");
        load.result = static_cast<SceneObject*>(sample.AnyResult())->Copy(below);
        return true;
    }));
}

List<std::string> AssetStore::Keys(const std::string& folder) {
    List<std::string> keys = Content::Files(folder, ".json");
    // Cuts the five characters of ".json".
    for (auto& key : keys) key.resize(key.size() - 5);
    return keys;
}

Result<int> AssetStore::ReleaseUnreferenced() {
    Result<int> result;
    MainThread::Post([=] {
        int released = 0;
        RemotePicture::ForgetUnused();
        for (bool again = true; again;) {  // what only a released one held goes too
            again = false;
            // A copy, because Destroy reorders and shortens the list itself. If a sprite holds the
            // last handle to a texture listed before it, the first round destroys the sprite, the
            // second the texture, and the third finds nothing and ends the loop.
            auto all = Asset::All();
            for (Ptr<Asset> asset : all) {
                bool heavy = As<Texture>(asset) || As<Sprite>(asset) || As<Mesh>(asset) || As<Material>(asset);
                if (!heavy || asset->RefCount() > 0) continue;
                Asset::Destroy(asset);
                released++;
                again = true;
            }
        }
        result.Complete(released);
    });
    return result;
}

// The second number in statm counts resident pages: 1000 pages of 4096 bytes give 4096000. If the
// file can't be opened, the result is 0.
int64_t AssetStore::MemoryInUse() {
    std::ifstream file("/proc/self/statm");
    int64_t total = 0, resident = 0;
    file >> total >> resident;
    return resident * sysconf(_SC_PAGESIZE);
}

void AssetStore::AddFolder(const std::type_info& type, const std::string& folder) {
    Folders().emplace_back(&type, folder);
}

List<std::string> AssetStore::Check(const std::string& path) {
    std::vector<std::string> wrong;
    try {
        Json json = Content::ReadJson(path);
        // No class is wanted here, so the file must name one itself. The asset stays out of the
        // map and its own OnLoaded isn't called, but keys in its fields are resolved and may load
        // other assets.
        const TypeInfo* type = FindType(json["type"].Text());
        if (!type || !type->IsBelow(typeid(DataAsset)))
            throw Error("there is no kind of data asset " + json["type"].Text());
        Ptr<DataAsset> asset = MakeAsset(*type);
        Guard(path, [&] { FillFields(*asset, json, wrong); });
        Asset::Destroy(asset);
    } catch (const std::exception& error) {
        wrong.push_back(error.what());
    }
    List<std::string> lines;
    for (auto& line : wrong) lines.Add(path + ": " + line);
    return lines;
}

void AssetStore::ForgetAll() {
    Templates::ForgetAll();  // they name assets
    // The lists are emptied before anything in them is destroyed, so code that runs on destruction
    // finds no entry for a dying asset.
    auto made = std::move(Made());
    Made().clear();
    for (auto& [path, asset] : made) Asset::Destroy(asset);
    for (auto& part : std::exchange(Inner(), {}))
        if (part) Asset::Destroy(part);
    for (auto* sample : std::exchange(InnerSamples(), {})) delete sample;
}
}  // namespace engine

using engine::DataAsset;
FIELDS(DataAsset, name)
