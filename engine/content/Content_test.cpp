/*
 * Runs the asset store, the catalogue, bundles and the picture cache against a small content
 * folder that is written anew for each test. Where a load takes frames, the test asks first, lets
 * App::Step or App::StepFor pass them and then reads the handle. The fixture redirects static
 * state shared by the whole process and puts it back afterwards, so tests that touch this state
 * have to build on it.
 */
#include "engine/content/Content.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <thread>

#include "base/Digest.h"
#include "base/Log.h"
#include "engine/Engine.h"
#include "engine/content/AssetStore.h"
#include "engine/content/Catalogue.h"
#include "engine/content/DataAsset.h"
#include "engine/content/RemotePicture.h"
#include "engine/draw/Texture.h"
#include "engine/files/Files.h"

using namespace engine;

// loads is left out of FIELDS below, so no text sets it and it counts the calls of OnLoaded alone.
struct TestUnit : DataAsset {
    int health = 5;
    Ref<TestUnit> next;
    List<AssetRef<TestUnit>> later;
    int loads = 0;
    void OnLoaded() override { loads++; }
};
FIELDS(TestUnit, BASE(DataAsset), health, next, later)

struct AssetsTest : testing::Test {
    static inline int count = 0;
    // Process id and counter give each test its own folder, also when several runs share the
    // temporary directory. The old content folder is remembered here, before the constructor
    // replaces it.
    std::string folder = (std::filesystem::temp_directory_path() / Format("velmo-assets-{0}-{1}", getpid(), ++count))
                             .string(),
                before = Content::Folder();
    AssetsTest() {
        std::filesystem::remove_all(folder);
        Files::SetPersistentFolder(folder + "/own");
        Content::SetFolder(folder + "/content");
        // a and b name each other, "none" has no file behind it, and broken.json ends in the
        // middle of its object.
        Write("data/a.json", R"({"type": "TestUnit", "health": 7, "next": "b", "later": ["b", "none"]})");
        Write("data/b.json", R"({"type": "TestUnit", "next": "a"})");
        Write("data/broken.json", R"({"type": "TestUnit", "health")");
        Write("catalogue.json", R"({"entries": {"b": {"size": 300, "labels": ["startup"]},
                                                "film": {"size": 100, "labels": ["startup", "films"]}}})");
        Catalogue::trouble = {};
        Catalogue::trouble.bytesPerFrame = 100;
    }
    ~AssetsTest() override {
        // Assets, callbacks and troubles are static and would reach into the next test.
        AssetStore::ForgetAll();
        Catalogue::trouble = {};
        Catalogue::OnRequest = {};
        Catalogue::OnError = {};
        App::Reset();
        Content::SetFolder(before);
        std::filesystem::remove_all(folder);
    }
    void Write(const std::string& path, const std::string& text) { Files::Write(folder + "/content/" + path, text); }
};

TEST_F(AssetsTest, DataAssetsAreMadeOnceAndChangeInPlace) {
    Ref<TestUnit> a = AssetStore::Get<TestUnit>("a");
    ASSERT_TRUE(a);
    EXPECT_EQ(a->health, 7);
    EXPECT_EQ(a->loads, 1);
    EXPECT_EQ(a->next->next, a);  // they may lead to each other
    EXPECT_EQ(a->next->health, 5);
    // The reference and the name "data/b" lead to one object, so a change through the first shows
    // in the second.
    a->next->Fill(Json::Object("health", 9));
    EXPECT_EQ(AssetStore::Get<TestUnit>("data/b")->health, 9);
    EXPECT_FALSE(a->later[1].IsValid());

    Log::Capture log;
    // Of the three files in data/ the broken one is left out.
    EXPECT_EQ(AssetStore::GetAll<TestUnit>("data").Count(), 2);
    EXPECT_EQ(AssetStore::Get<TestUnit>("broken"), nullptr);
    EXPECT_TRUE(log.Has("data/broken.json"));
    EXPECT_EQ(AssetStore::Get<TestUnit>("missing"), nullptr);
    // Need makes an object with default values where Get gives null, and a later Get finds it.
    EXPECT_EQ(AssetStore::Need<TestUnit>("missing")->health, 5);
    EXPECT_NE(AssetStore::Get<TestUnit>("missing"), nullptr);
}

TEST_F(AssetsTest, LoadsComeOnALaterFrameAndDownloadFirst) {
    auto a = AssetStore::Get<TestUnit>("a");
    auto& later = a->later[0];
    int calls = 0;
    // A result adds 1 and a failure 100, so the final 1 proves one single, successful call.
    later.Load().OnDone([&](AssetHandle<TestUnit> handle) { calls += handle.Result() ? 1 : 100; });
    EXPECT_FALSE(later.Handle().IsDone());
    App::Step();
    EXPECT_FALSE(later.Handle().IsDone());  // 300 bytes at 100 a frame
    EXPECT_GT(later.Handle().Progress(), 0);
    for (int i = 0; i < 4; i++) App::Step();
    EXPECT_TRUE(later.Handle().Succeeded());
    EXPECT_EQ(later.Asset()->health, 5);
    EXPECT_EQ(calls, 1);

    auto released = AssetStore::Load<TestUnit>("a");
    // Had the callback still run after the release, calls would be 50.
    released.OnDone([&](AssetHandle<TestUnit>) { calls = 50; });
    released.Release();
    EXPECT_FALSE(released.IsValid());
    App::Step();
    EXPECT_EQ(calls, 1);

    AssetRef<TestUnit> now("a"), none("nothing");
    EXPECT_EQ(now.LoadNow(), a);
    EXPECT_EQ(none.LoadNow(), nullptr);
    EXPECT_TRUE(none.Handle().Failed());
    EXPECT_NE(none.Handle().Error(), "");
}

// Writes to told only at the end: the bytes missing before the download, then its outcome. The
// label is taken by value because the routine outlives the caller's temporary, and told has to
// stay alive until the routine is done.
static Routine AwaitDownload(std::string label, std::string* told) {
    auto size = Catalogue::MissingBytes(label);
    co_await size;
    auto download = Catalogue::Download(label);
    co_await download;
    *told = ToText(size.Bytes()) + (download.Succeeded() ? " here" : " " + download.Error());
}

TEST_F(AssetsTest, TheCatalogueDownloadsFailsAndTakesAnotherHost) {
    std::string told;
    AwaitDownload("startup", &told).Start();
    App::StepFor(0.2f);
    // 300 + 100 bytes, as both entries carry the label.
    EXPECT_EQ(told, "400 here");
    AwaitDownload("startup", &told).Start();
    App::StepFor(0.2f);
    EXPECT_EQ(told, "0 here");
    Catalogue::Clear("films");
    EXPECT_FALSE(Catalogue::IsHere("film"));

    int errors = 0;
    Catalogue::OnError = [&](const AnyAssetHandle&, const std::string&) { errors++; };
    Catalogue::trouble.hostDown = "assets.velmo.example";
    AwaitDownload("films", &told).Start();
    App::StepFor(0.2f);
    // The size query still answers while the host is down; only the download fails.
    EXPECT_EQ(told, "100 Cannot connect to destination host assets.velmo.example");
    EXPECT_EQ(errors, 1);
    // hostDown stays set: the download succeeds because the request now goes to another host.
    Catalogue::OnRequest = [](Catalogue::Request& request) { request.address = "https://second.example/film"; };
    AwaitDownload("films", &told).Start();
    App::StepFor(0.2f);
    EXPECT_EQ(told, "100 here");
}

TEST_F(AssetsTest, BundlesHoldPicturesTemplatesAndVersions) {
    Bitmap picture(2, 1, 0xFF0000FF);
    auto png = picture.Png();
    std::string base64 = ToBase64({reinterpret_cast<const char*>(png.data()), png.size()});
    Write("bundles/event", R"({"assets": [{"name": "banner", "picture": ")" + base64 +
                               R"("}, {"name": "hero", "template": {"name": "Hero"}}],
                               "manifest": {"event": "000102030405060708090a0b0c0d0e0f"}})");
    auto handle = Bundle::Load("bundles/event");
    handle.Wait();
    Ref<Bundle> bundle = handle.Result();
    ASSERT_TRUE(bundle);
    EXPECT_EQ(bundle->Manifest()["event"].Text(), "000102030405060708090a0b0c0d0e0f");
    auto banner = bundle->LoadAsset<Texture>(bundle->AssetNames()[0]);
    auto hero = bundle->LoadAsset<SceneObject>("hero");
    auto none = bundle->LoadAsset<SceneObject>("nobody");
    App::Step();
    EXPECT_EQ(banner.Result()->Width(), 2);
    EXPECT_EQ(hero.Result()->Copy()->name, "Hero");
    EXPECT_TRUE(none.Failed());
    Ref<Texture> texture = banner.Result();
    // Unloading with assets destroys the picture although texture still refers to it; the Ref then
    // reads as null.
    bundle->Unload(true);
    EXPECT_FALSE(texture);
    auto missing = Bundle::Load("bundles/nothing");
    missing.Wait();
    EXPECT_TRUE(missing.Failed());
}

TEST_F(AssetsTest, CopiesTemplatesBelowAParentAndCachesPictures) {
    Write("ui/row.json", R"({"name": "Row"})");
    auto list = SceneObject::Make("list");
    auto copy = AssetStore::LoadCopy("ui/row", list), none = AssetStore::LoadCopy("ui/none", list);
    EXPECT_EQ(list->ChildCount(), 0);
    App::StepFor(0.1f);
    EXPECT_EQ(copy.Result()->Parent(), list);
    EXPECT_TRUE(none.Failed());

    auto png = Bitmap(3, 1, 0xFF0000FF).Png();
    std::string path = RemotePicture::CachePath("packs", "gold");
    EXPECT_FALSE(RemotePicture::Find(path));
    // Both parts have to be false: no texture comes back and no file was written.
    EXPECT_FALSE(RemotePicture::Keep(path, "no picture") || Files::Exists(path));
    Ref<Texture> first = RemotePicture::Keep(path, {png.begin(), png.end()}), second = RemotePicture::Find(path);
    EXPECT_EQ(first->Width(), 3);
    EXPECT_EQ(first, second);
    EXPECT_THROW(RemotePicture::CachePath("..", "../../x"), Error);
    AssetStore::ReleaseUnreferenced();
    App::Step();
    ASSERT_TRUE(first);
    // Only the number is kept, since a Ref would hold the picture in memory.
    int id = first->InstanceId();
    first = second = nullptr;
    AssetStore::ReleaseUnreferenced();
    App::Step();
    for (auto* asset : Asset::All()) EXPECT_NE(asset->InstanceId(), id);
}

TEST_F(AssetsTest, ReleasesWhatNobodyHolds) {
    Ref<Texture> held = Texture::Make(4, 4);
    // This second texture is held by nobody once the line is done.
    int id = Texture::Make(4, 4)->InstanceId();
    auto released = AssetStore::ReleaseUnreferenced();
    App::Step();
    EXPECT_GE(released.Value(), 1);
    EXPECT_TRUE(held);
    for (auto* asset : Asset::All()) EXPECT_NE(asset->InstanceId(), id);
    EXPECT_GT(AssetStore::MemoryInUse(), 1000000);
}
