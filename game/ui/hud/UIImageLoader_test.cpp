#include "game/ui/hud/UIImageLoader.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/content/RemotePicture.h"
#include "engine/files/Files.h"
#include "game/boot/SystemController.h"
#include "game/data/config/ConfigurationContainer.h"
#include "server/GameServer.h"
#include "server/net/ServerLoop.h"
#include "server/net/SocketServer.h"

using engine::Files;

namespace {
class ImageLoaderTest : public testing::Test {
protected:
    ImageLoaderTest() {
        server.OnRequest([this](const HttpRequest& request) {
            if (request.method != "HEAD") asked.Add(request.path);
            auto picture = pictures.Find(request.path);
            return picture ? HttpAnswer{200, *picture, "image/png"} : HttpAnswer{404, "nothing here"};
        });
        auto system = SceneObject::Make("system");
        system->SetActive(false);
        SystemController::Instance = system->Add<SystemController>();
        SystemController::Instance->configuration = engine::Asset::Create<ConfigurationContainer>();
        SystemController::Instance->configuration->fileURL = Format("http://127.0.0.1:{0}/files/", server.Listen());
        auto image = SceneObject::MakeWith<RawImage>("picture", SceneObject::MakeWith<Canvas>("canvas")->Object());
        loader = image->Object()->Add<UIImageLoader>();
        loader->errorIndicator = SceneObject::Make("error", image->Object());
        loader->SetType("buildings");
    }
    static std::string Picture(int size) {
        auto png = engine::Bitmap(size, size).Png();
        return std::string(png.begin(), png.end());
    }
    // How wide the picture is that the loader shows at last; 0: none.
    int Shown() {
        TestGround::Await(
            [this] { return !loader->downloadRoutine && !loader->sizeRoutine && !loader->updateRoutine; });
        auto texture = loader->RawImage->GetTexture();
        return texture ? texture->Width() : 0;
    }

    TestGround ground;
    Map<std::string, std::string> pictures;
    List<std::string> asked;
    ServerLoop loop;
    SocketServer server{loop};
    Ptr<UIImageLoader> loader = nullptr;
};
}  // namespace

TEST_F(ImageLoaderTest, APictureIsKeptAndExchangedWhenTheServerHasAnother) {
    pictures.Set("/renders/buildings/5300-1.png", Picture(4));
    loader->Load("5300-1");
    EXPECT_EQ(Shown(), 4);
    loop.RunNow([this] { pictures.Set("/renders/buildings/5300-1.png", Picture(64)); });
    loader->Load("5300-1");
    EXPECT_EQ(loader->RawImage->GetTexture()->Width(), 4);  // at once
    EXPECT_EQ(Shown(), 64);
    loader->Load("5300-1");
    Shown();
    EXPECT_EQ(asked.Count(), 2);
}

TEST_F(ImageLoaderTest, OnlyTheLastPictureAskedForIsShown) {
    pictures.Set("/renders/buildings/one.png", Picture(4));
    pictures.Set("/renders/buildings/two.png", Picture(8));
    loader->Load("one");
    loader->Load("two");
    EXPECT_EQ(Shown(), 8);
}

TEST_F(ImageLoaderTest, WhatIsNoPictureIsNeitherKeptNorAskedFor) {
    pictures.Set("/renders/buildings/broken.png", "not a picture");
    loader->Load("broken");
    EXPECT_EQ(Shown(), 0);
    EXPECT_TRUE(loader->errorIndicator->IsActive());
    EXPECT_FALSE(Files::Exists(Files::PersistentFolder() + "/Assets/buildings/broken.png"));
    asked.Clear();
    for (auto name : {"../../secret", "a/b", "..", "", "a b?c"}) loader->Load(name);
    loader->SetType("../buildings");
    loader->Load("5300-1");
    Shown();
    EXPECT_EQ(asked.Count(), 0);
}

TEST_F(ImageLoaderTest, TheGamesOwnServerHasThePictures) {
    GameServer game;
    SystemController::Instance->configuration->fileURL = game.Address() + "/files/";
    loader->Load("5300-1");
    EXPECT_EQ(Shown(), 128);
    int64_t size = 0;
    loader->StartRoutine(loader->GetFileSize("5300-1", [&](const std::string&, int64_t found) { size = found; }));
    TestGround::Await([&] { return size != 0; });
    EXPECT_EQ(size, Files::Length(engine::RemotePicture::CachePath("buildings", "5300-1")));
}
