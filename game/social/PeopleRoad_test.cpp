/*
 * Drives the whole game through leaderboards, league changes and avatars, and compares what the
 * screen shows with what the server holds. The tests share one flow: `Arrive` brings the player
 * in, `Change` reaches into the server's copy of the player, presses and taps move through the
 * windows, and `Await` lets time pass until an answer has come. A window's view is asked for once
 * the window is open, since the checks read its widgets directly.
 */
#include <filesystem>

#include "engine/files/Files.h"
#include "engine/input/Input.h"
#include "engine/platform/Pickers.h"
#include "game/alliance/UIFamilyTop.h"
#include "game/boot/StartRoad.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/LeaderboardLists.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/gear/ui/ItemWidgets.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/hud/ProfileRecords.h"
#include "game/social/AvatarManager.h"
#include "game/social/UILeagues.h"
#include "game/social/UIWindowAvatarManager.h"
#include "game/social/UIWindowAvatars.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/social/UIWindowLeagueChange.h"
#include "game/social/UIWindowProfile.h"
#include "game/ui/widgets/UITabs.h"
#include "game/worldentry/selection/UILeague.h"
#include "server/subjects/Leagues.h"

// Who the players are and how they stand, with a finger, beside the real server.
namespace {
class PeopleRoad : public StartRoad {
protected:
    PeopleRoad() : StartRoad("people") {}
};
}  // namespace

TEST_F(PeopleRoad, BoardsOfTenThousandLeadToAnybodysProfile) {
    Arrive();
    Change([](ServerPlayer& player) {
        Leagues::ChangeRank(player, 500);
        // The ranks run from 0 to 9999, one player each, so the order of the board is known: 9999
        // stands first and 9998 second.
        for (int i = 0; i < 10000; i++) player.realm.CreatePlayer().EditFace().rank = i;
    });
    ASSERT_TRUE(Press("leaders"));
    auto board = GameUI::GetWindow<UIWindowLeaderboard>();
    ASSERT_TRUE(Await([&] { return board->isOpen(); }));
    auto view = board->ViewInstance<UILeaderboardView>();
    ASSERT_TRUE(Await([&] { return !view->_familyContent->familyList->_rows.Empty(); }));
    Picture("families");
    ASSERT_TRUE(Tap("playersTab"));
    ASSERT_TRUE(Await([&] { return view->_playerContent->IsActive(); }));
    Picture("players");
    EXPECT_EQ(view->_playerContent->leaderFastScroll->_rows.Count(), 97);
    // A rank around 500 leaves thousands of these players ahead, so the entry shows the capped
    // text and not an exact place.
    EXPECT_EQ(view->_playerContent->_userEntry->textPosition->Text(), "1000+");

    engine::Pointers::Tap(view->_playerContent->_rank2->lilButton);
    ASSERT_TRUE(Press("_buttonProfile"));
    auto profile = GameUI::GetWindow<UIWindowProfile>();
    ASSERT_TRUE(Await([&] { return profile->isOpen() && RodoVadavezuriManager::CurrentCapo(); }));
    Picture("somebody");
    EXPECT_EQ(profile->userData->rank->current, 9998);
    ASSERT_TRUE(Tap("changeAvatar"));  // it is somebody else's
    ASSERT_TRUE(Tap("close"));
    App::StepFor(1);

    // The view is fetched again because the board was left for the profile; the earlier pointer
    // belongs to the time before that.
    view = board->ViewInstance<UILeaderboardView>();
    ASSERT_TRUE(view) << "the way back";
    EXPECT_EQ(view->tabs->CurrTabIndex(), UIWindowLeaderboard::Players);
    ASSERT_TRUE(Tap("leaguesTab"));
    Picture("leagues");
    EXPECT_EQ(view->_leagues->_instantiatedLeagues.Count(), 7);
}

TEST_F(PeopleRoad, ThePlayerIsPromotedAndWearsTheNewFrame) {
    Arrive();
    // The server's rank and the client's rise by the same 450, so that both sides agree on the
    // division.
    Change([](ServerPlayer& player) { Leagues::ChangeRank(player, 450); });
    Player::UpdateRank(450);  // as a won battle's answer does
    auto news = GameUI::GetWindow<UIWindowLeagueChange>();
    ASSERT_TRUE(Await([&] { return news->isOpen(); }));
    App::StepFor(1.5f);
    Picture("promoted");
    EXPECT_TRUE(news->ViewInstance<UILeagueChangeView>()->_badge->division->GetSprite());
    // A lambda, since the window opens three times here and the count must come from the view of
    // that moment.
    auto prizes = [&] { return news->ViewInstance<UILeagueChangeView>()->_prizeHolder->ActiveChildCount(); };
    EXPECT_EQ(prizes(), 3);
    ASSERT_TRUE(Await([&] { return !news->isOpen(); })) << "it goes by itself";
    for (int change : {-100, 100}) {  // down and up again brings nothing new
        Player::UpdateRank(change);
        ASSERT_TRUE(Await([&] { return news->isOpen(); }));
        EXPECT_EQ(prizes(), 0);
        // Without this wait the next round could take the window still open from this one for its
        // own.
        ASSERT_TRUE(Await([&] { return !news->isOpen(); }));
    }

    ASSERT_TRUE(Press("settings"));
    ASSERT_TRUE(Tap("profileTab"));
    ASSERT_TRUE(Await([] { return RodoVadavezuriManager::CurrentCapo(); }));
    Picture("profile");
    ASSERT_TRUE(Tap("changeAvatar"));
    ASSERT_TRUE(Tap("framesTab"));
    auto view = GameUI::GetWindow<UIWindowAvatars>()->ViewInstance<UIAvatarsView>();
    engine::Pointers::Tap(view->instantiatedFrames[1]->button);
    ASSERT_TRUE(Tap("button_applyAvatar"));
    // The client's player carries the new frame some time after the tap; the server's copy is
    // compared afterwards.
    EXPECT_TRUE(Await([] { return Player::Current()->avatarFrame == "31002"; }));
    Picture("frames");
    Change([](ServerPlayer& player) { EXPECT_EQ(player.Face().frame, "31002"); });
}

TEST_F(PeopleRoad, APictureOfOnesOwnIsCutAndSeenByAll) {
    std::string gallery = engine::Files::PersistentFolder() + "/gallery";
    engine::Bitmap photo(400, 200, 0x2040FFFF);
    // The right half gets full red. The left half keeps 0x20, which is 32 of 255 or about 0.13, so
    // the check for more than 0.9 at the end tells the halves apart.
    for (int y = 0; y < 200; y++)
        for (int x = 200; x < 400; x++) photo.At(x, y)[0] = 255;
    photo.Save(gallery + "/photo.png");
    // Growing the file appends zeros after the PNG's end, where a decoder has already stopped, so
    // the file is large while the image stays 400 by 200.
    std::filesystem::resize_file(gallery + "/photo.png", 16'000'000);  // as good cameras make them
    engine::GalleryPicker::folder = gallery;
    Arrive();
    ASSERT_TRUE(Press("settings"));
    ASSERT_TRUE(Tap("profileTab"));
    ASSERT_TRUE(Tap("changeAvatar"));
    ASSERT_TRUE(Tap("uploadAvatar"));
    auto crop = GameUI::GetWindow<UIWindowAvatarManager>();
    ASSERT_TRUE(Await([&] { return crop->isOpen(); }));
    App::StepFor(0.5f);
    Vector2 middle = engine::Input::ScreenSize() / 2;
    engine::Finger().Drag(middle, middle - Vector2{600, 0});  // to the right half of the picture
    Picture("crop");
    ASSERT_TRUE(Tap("accept"));
    ASSERT_TRUE(Await([&] { return !crop->isOpen(); }));
    std::string avatar = Player::Current()->avatar;
    EXPECT_TRUE(Contains(avatar, "/avatars/")) << avatar;
    Change([&](ServerPlayer& player) { EXPECT_EQ(player.Face().avatar, avatar); });
    auto view = GameUI::GetWindow<UIWindowAvatars>()->ViewInstance<UIAvatarsView>();
    ASSERT_TRUE(view->icon_Avatar->GetSprite());
    EXPECT_GT(view->icon_Avatar->GetSprite()->texture->Pixel(128, 128).r, 0.9f);
    Picture("own");
    // The folder is static and outlives the test, so it is cleared for those that follow.
    engine::GalleryPicker::folder = "";
}
