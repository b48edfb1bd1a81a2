/*
 * Drives two event windows in a bare interface scene and feeds them canned JSON where a server's
 * answer would come in. The leaderboard test counts its requests through two callbacks that write
 * to one string, while the daily bonus test replaces the request with nothing. Both read the
 * results from the window's view, which is fetched after the window is opened.
 */
#include "game/core/hub/GameUI.h"
#include "game/events/daily/UIWindowDailyBonus.h"
#include "game/events/kinds/UIWindowBigEventLeaderboard.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/ui/InterfaceScene.h"

static HandledNetworkResponse Answer(const char* json) {
    auto answer = HandledNetworkResponse::FakeResponse();
    answer.responseObject = Json::Parse(json);
    return answer;
}

TEST(EventWindows, RankThePlayersAndFamiliesOfABigEvent) {
    InterfaceScene scene{1600, 900};
    auto window = GameUI::GetWindow<UIWindowBigEventLeaderboard>();
    std::string asked;
    window->Initialize([&] { asked += "players "; }, [&] { asked += "families "; }, true, "Best", "Families", "Power")
        ->Open();
    // The first item has no foreignId and must be left out before the places are counted. Bo,
    // second in the answer, is therefore "1." and not "2.".
    window->OnGetLeaderboardData(Answer(R"({"type":"user","items":[{"value":9,"meta":{"name":"Nobody"}},
        {"foreignId":"b","value":7,"meta":{"name":"Bo"}},{"foreignId":"c","value":5,"meta":{"name":"Cy"}}]})"));
    auto view = window->ViewInstance<UIBigEventLeaderboardView>();
    EXPECT_FALSE(view->nobody->IsActive());
    ASSERT_EQ(view->memberList.Count(), 2);
    EXPECT_EQ(view->memberList[0]->textPosition->Text() + view->memberList[0]->textUserName->Text(), "1.Bo");
    EXPECT_EQ(view->memberList[1]->textPosition->Text() + view->memberList[1]->textUserName->Text(), "2.Cy");

    window->OnShowDataForCategory(UIWindowBigEventLeaderboard::Families);
    EXPECT_FALSE(view->nobody->IsActive()) << "the answer is on its way";
    window->OnGetLeaderboardData(Answer(R"({"type":"squad","items":[]})"));
    EXPECT_TRUE(view->nobody->IsActive());
    window->OnGetLeaderboardData(Answer(R"({"type":"squad","items":[{"foreignId":"f","meta":{"name":"Fox"}}]})"));
    // Going back and forth must send no further request. Both lists are kept, so the string still
    // holds one word for each category.
    window->OnShowDataForCategory(UIWindowBigEventLeaderboard::Players);
    window->OnShowDataForCategory(UIWindowBigEventLeaderboard::Families);
    EXPECT_EQ(asked, "players families ");
    EXPECT_EQ(view->familyList.Count(), 1);
    EXPECT_EQ(view->Title1->Text(), "Families");
    for (auto* label : view->Object()->GetAllBelow<Label>()) EXPECT_NE(label->Text(), "Best players");
}

TEST(EventWindows, ShowTheDailyBonusOnceItIsThereAndFadeOut) {
    InterfaceScene scene{1600, 900};
    auto window = GameUI::GetWindow<UIWindowDailyBonus>();
    window->request = [] {};
    window->Open();
    auto view = window->ViewInstance<UIDailyBonusView>();
    EXPECT_FALSE(view->content->IsActive());
    view->OnDailyBonusRecieved(Answer(R"({"data":[{}]})"));
    EXPECT_TRUE(view->content->IsActive());
    window->Close();
    // Closing fades the window out first, so the view is gone only after this wait.
    scene.Wait(1);
    EXPECT_FALSE(view);
}
