/*
 * Checks avatars against a small local server and the game's interface scene: shared downloads,
 * shared animation sheets, a change that the server refuses or accepts, and the names on a chat
 * banner. The download test counts requests in asked and tells pictures apart by their width, so
 * it needs no image comparison.
 */
#include "game/social/AvatarManager.h"

#include <gtest/gtest.h>

#include "game/core/hub/Game.h"
#include "game/data/player/PlayerInfo.h"
#include "game/social/ChatRecords.h"
#include "game/social/UIPlayerBanner.h"
#include "game/ui/InterfaceScene.h"
#include "server/net/ServerLoop.h"
#include "server/net/SocketServer.h"

namespace {
class AvatarTest : public testing::Test {
protected:
    AvatarTest() {
        server.OnRequest([this](const HttpRequest& request) {
            asked.Add(request.path);
            // Each path gets a valid picture, 8 wide for "/wide.jpeg" and 4 wide for the rest,
            // which is how Width knows what an element shows.
            auto png = engine::Bitmap(request.path == "/wide.jpeg" ? 8 : 4, 4).Png();
            return HttpAnswer{200, std::string(png.begin(), png.end()), "image/png"};
        });
        address = Format("http://127.0.0.1:{0}", server.Listen());
    }
    Ptr<Image> Element() { return SceneObject::MakeWith<Image>("avatar", scene.root); }
    static int Width(Ptr<Image> element) {
        // An element without a picture counts as 0, so it can't pass for either of the two.
        return element->GetSprite() ? int(element->GetSprite()->texture->Width()) : 0;
    }
    void WaitForPictures() {
        TestGround::Await([] { return !AvatarManager::Instance->loadingImageAmount; });
    }

    InterfaceScene scene;
    std::string address;
    List<std::string> asked;
    // Declared before the server, which is built with it; the server is therefore also destroyed
    // first, while the loop and the list its handler writes to still exist.
    ServerLoop loop;
    SocketServer server{loop};
};
}  // namespace

TEST_F(AvatarTest, RowsShareADownloadAndShowTheirLastPlayer) {
    auto first = Element(), second = Element(), reused = Element();
    AvatarManager::OnSetAvatar(first, address + "/small.jpeg");
    AvatarManager::OnSetAvatar(second, address + "/small.jpeg");
    AvatarManager::OnSetAvatar(reused, address + "/small.jpeg");
    // The element turns to another link while its first may still be loading, as a reused row
    // does. The small picture must not reach it, whichever download ends last.
    AvatarManager::OnSetAvatar(reused, address + "/wide.jpeg");
    auto drawn = Element();
    AvatarManager::OnSetAvatar(drawn, address + "/small.jpeg");
    AvatarManager::OnSetAvatar(drawn, "21004");
    // Taken before the downloads end, to show afterwards that the late picture didn't replace the
    // built-in one.
    auto face = drawn->GetSprite();
    WaitForPictures();
    EXPECT_EQ(drawn->GetSprite(), face);
    EXPECT_EQ(Width(first), 4);
    EXPECT_EQ(Width(second), 4);
    EXPECT_EQ(Width(reused), 8);
    // Six calls with links to two pictures and one built-in id make only two requests.
    EXPECT_EQ(asked.Count(), 2);

    AvatarManager::Instance->cachedImages.Clear();  // as after a restart
    auto later = Element();
    AvatarManager::OnSetAvatar(later, address + "/wide.jpeg");
    // Checked without waiting: with memory empty, the picture must come from disk within the call,
    // and the count of requests stays at 2.
    EXPECT_EQ(Width(later), 8);
    EXPECT_EQ(asked.Count(), 2);
}

TEST_F(AvatarTest, MovingPicturesShareTheirSheetUntilNobodyShowsIt) {
    auto& avatars = *AvatarManager::Instance;
    auto first = Element(), second = Element(), late = Element();
    for (auto element : {first, second}) AvatarManager::OnSetAvatar(element, "21023");
    ASSERT_EQ(avatars.listOfResources.Count(), 1);
    // Gives up one of two shares while the sheet is loading, so the finished load must pass this
    // element by.
    AvatarManager::OnSetAvatar(second, "21004");  // the row shows somebody else before the sheet is there
    scene.Wait(1);
    // Joins after the load, so it gets the existing frames at once and brings the users back to
    // two.
    AvatarManager::OnSetAvatar(late, "21023");
    auto frame = first->GetSprite();
    scene.Wait(0.5f);
    EXPECT_NE(first->GetSprite(), frame);
    EXPECT_EQ(late->GetSprite()->texture, first->GetSprite()->texture);
    EXPECT_NE(second->GetSprite()->texture, first->GetSprite()->texture);
    first->Object()->Destroy();
    scene.Wait();
    // One user is left after the first is destroyed, so the sheet must stay; it goes only with the
    // second.
    EXPECT_EQ(avatars.listOfResources.Count(), 1);
    late->Object()->Destroy();
    scene.Wait();
    EXPECT_TRUE(avatars.listOfResources.Empty());
}

TEST_F(AvatarTest, ThePlayerChangesItWithTheServer) {
    auto player = scene.hub->playerInfo;
    AvatarManager::Instance->OnSelectionAvatarDefault("21008", nullptr, "Old Harbour");
    scene.Wait();
    // The choice alone changes nothing: the old avatar stays while the answer is awaited, and the
    // refusal then shows its message.
    EXPECT_EQ(player->avatar, "21002") << "the harbour isn't won yet";
    scene.Wait(1);
    EXPECT_TRUE(SceneObject::FindAll<Label>().Any([](auto* one) { return one->Text() == "You don't have this yet."; }));
    AvatarManager::Instance->OnSelectionAvatarDefault("21004", nullptr, "Kasumi");
    scene.Wait();
    // An accepted choice reaches the player's record through the answer, not through the call
    // itself.
    EXPECT_EQ(player->avatar, "21004");
}

TEST_F(AvatarTest, ABannerKnowsThePlayerFromTheOthers) {
    auto banner = SceneObject::MakeWith<UIPlayerBanner>("banner", scene.root);
    banner->username = SceneObject::MakeWith<Label>("other", scene.root);
    banner->username_Player = SceneObject::MakeWith<Label>("own", scene.root);
    banner->family = SceneObject::MakeWith<Label>("family", scene.root);
    auto line = New<ServerChatResponse>();
    line->room = "alliance";
    line->user->id = scene.hub->playerInfo->id;
    // The line has the player's id but an outdated name, so the banner must recognise the player
    // by id and show the current name in the label for their own.
    line->user->name = "An old name";
    banner->SetUserDetailsForChat(line);
    EXPECT_EQ(banner->username_Player->Text(), scene.hub->playerInfo->name);
    EXPECT_FALSE(banner->username->Object()->IsActive());
    EXPECT_EQ(banner->family->Text(), "<color=red>No longer in family</color>");
}
