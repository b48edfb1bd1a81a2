/*
 * Tests family wars from the phase clock up to the board and the choice of a team. The first test
 * fills a card's timers by hand and moves the game's clock; the others run an interface scene,
 * push server messages into it, wait, and then look at the result. The order matters in those: a
 * war has to be pushed before its scene is loaded, and waits have to pass before positions or
 * counts are read.
 */
#include "game/alliance/war/AllianceWar.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/alliance/war/AllianceWarNode.h"
#include "game/alliance/war/AllianceWarRegistration.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"

using Timers = AllianceWarManager::TournamentDataTimerData;

// All bounds are exclusive, and each countdown ends three seconds after the server's change.
TEST(AllianceWar, CountsDownToTheNextPhase) {
    TestGround ground;
    // Seven days in milliseconds, 604'800'000, plus the three seconds added to every countdown.
    constexpr int64_t week = 604'803'000;
    struct Moment {
        int64_t now;
        bool tournament;
        const char* state;
        int64_t next;
    };
    AllianceWarVideoCard_AllianceWarCardMeta war;
    auto phase = [](int64_t start, int64_t end) { return New<Timers>(Timers{start, end}); };
    // The phases leave a gap from 20'000 to 30'000, between registration and preparation, while
    // preparation, battle and results follow each other directly.
    war.registration = phase(10'000, 20'000);
    war.preparation = phase(30'000, 40'000);
    war.battle = phase(40'000, 50'000);
    war.results = phase(50'000, 60'000);
    // At 25'000, in the gap, the next change is preparation's start: 30'000 + 3'000 = 33'000. At
    // 20'000 registration's end no longer counts as inside, so the state is the waiting one and
    // the time is registration's start plus three seconds, 13'000. From 60'000 on, that start
    // moves a week ahead.
    for (auto& [now, tournament, state, next] :
         std::initializer_list<Moment>{{5'000, false, "registration-wait", 13'000},
                                       {5'000, true, "inactive", 13'000},
                                       {15'000, false, "registration", 23'000},
                                       {20'000, false, "registration-wait", 13'000},
                                       {25'000, false, "tournament-wait", 33'000},
                                       {35'000, false, "preparation", 43'000},
                                       {45'000, false, "battle", 53'000},
                                       {55'000, false, "results", 63'000},
                                       {60'000, false, "registration-wait", 10'000 + week},
                                       {60'000, true, "inactive", 10'000 + week}}) {
        // The clock is global and replaced for each row, so the last row's time, 60'000, still
        // holds for the checks after the loop.
        TimeHelper::Game = New<TimeHelper::Timestamp>(now);
        war.tournament = tournament;
        EXPECT_EQ(war.State(), state) << now;
        EXPECT_EQ(war.TimeToNextStateChange(), next) << now;
    }
    // A registration without a start leaves nothing to count down to: the time is 0 and the text
    // is empty.
    war.registration->start = 0;
    EXPECT_EQ(war.TimeToNextStateChange(), 0);
    EXPECT_EQ(war.CurrentStateTimestampText(), "");
}

// However many fight: a dozen bases of each side are enough, and show whoever is in view.
TEST(AllianceWar, ShowsLongRowsWithFewBases) {
    InterfaceScene scene;
    Json team = Json::List();
    // Ids rise from p100 to p149 while names fall from 50 to 1, so sorting by one can't pass for
    // sorting by the other. Starting at 100 gives the ids equal length, so they sort alike as text
    // and as numbers.
    for (int i = 0; i < 50; i++)
        team.Add(Json::Object("id", "p" + ToText(100 + i), "name", ToText(50 - i), "hqLevel", 1));
    auto tell = [&](const Json& opponent) {
        Json war = Json::Object("key", "war_25_25", "warId", "w", "team", team, "opponent", opponent);
        scene.Push("AllianceWar/State", Json::Object("list", ToJson(List<Json>{war})));
        scene.Wait();
    };
    // The first message has an opponent without a team. The real one arrives only after the scene
    // is loaded, so the board must add its bases while it is open.
    tell(Json::Object("id", "", "team", Json::List()));
    AllianceWarScene::LoadScene("w", true);
    scene.Wait(2);
    tell(Json::Object("id", "f2", "name", "Others", "team", team.Copy()));  // while the player looks
    auto board = AllianceWar::Board();
    ASSERT_TRUE(board);
    // Sorted, because the nodes needn't stand in the list in the order of their indices.
    auto shown = [&] {
        List<int> indices;
        for (auto& node : board->_nodesOpponent) indices.Add(node->Get<AllianceWarNode>()->index);
        indices.Sort();
        return indices;
    };
    // Takes in both ends of the row and jumps in both directions. Twelve bases spanning 11 indices
    // form an unbroken run if none appears twice: for 49 it has to be 38 to 49, for 0 it is 0 to
    // 11.
    for (int index : {49, 20, 0, 33}) {
        board->FocusOnNode(index, nullptr);
        scene.Wait(1);
        EXPECT_EQ(shown().Count(), 12);
        EXPECT_EQ(shown().Last() - shown().First(), 11);
        EXPECT_TRUE(shown().Contains(index)) << index;
    }
    // Only a dozen bases exist at a time, so 33 can be found here because the loop above focused
    // on it last.
    board->SetNodeSelection(
        board->_nodesOpponent.Find([](auto& node) { return node->template Get<AllianceWarNode>()->index == 33; })
            ->Get()
            ->Get<AllianceWarNode>());
    board->NextNode();
    EXPECT_EQ(board->SelectedNode->index, 34);
    scene.Wait(1);
    float before = board->_cameraHolder->LocalPosition().z;
    // Moves the finger 200 pixels along the vertical axis, from 600 to 400, which has to carry the
    // camera holder more than 5 units along z.
    engine::Finger().Drag({960, 600}, {960, 400});
    scene.Wait(1);
    EXPECT_GT(board->_cameraHolder->LocalPosition().z, before + 5);

    // What begins on a button isn't meant for the board.
    board->FocusOnNode(20, nullptr);
    scene.Wait(1);
    // Read only after the wait, so the movement towards base 20 isn't taken for an effect of the
    // drag.
    before = board->_cameraHolder->LocalPosition().z;
    engine::Finger().Drag(scene.Find<UIGameButton>("info")->Object()->Rect()->ScreenPosition(), {960, 500});
    scene.Wait(1);
    // Exactly equal, not just close: a press that begins on a button must not move the board at
    // all.
    EXPECT_EQ(board->_cameraHolder->LocalPosition().z, before);
}

TEST(AllianceWar, ShowsWhomToAttackAlsoHeldUpright) {
    InterfaceScene scene(900, 1600);
    Json team = Json::Parse(R"([{"id": "p2", "name": "Ben", "hqLevel": 1}])");
    Json war = Json::Object("key", "war_5_5", "warId", "w", "team", team, "opponent",
                            Json::Object("id", "f2", "name", "Others", "team", team.Copy()));
    scene.Push("AllianceWar/State", Json::Object("list", ToJson(List<Json>{war})));
    scene.Wait();
    AllianceWarScene::LoadScene("w", true);
    scene.Wait(2);
    auto board = AllianceWar::Board();
    // The screen is 900 wide, so the first opposing base must lie left of its right edge.
    EXPECT_LT(board->_camera->WorldToScreen(board->_nodesOpponent[0]->Position()).x, 900);
}

TEST(AllianceWar, HasNoPlaceForWhoHasLeftTheFamily) {
    InterfaceScene scene;
    Json family = Json::Parse(R"({"id": "f1", "members": [{"id": "p1"}, {"id": "p2"}]})");
    Player::SetFamily(family);
    // Set up before Initialize, so the answer is ready whenever the window asks. The empty list
    // makes nobody inapt.
    scene.Answers("AllianceWar/GetInaptUsers", Json::Object("success", true, "list", Json::List()));
    auto registration = scene.Window<AllianceWarRegistration>();
    registration->Initialize("w");
    scene.Wait();
    for (const char* member : {"p1", "p2"}) registration->OnUserAdded(member);
    // Removes p2 by a server message and not through OnUserRemoved, so the window itself has to
    // drop the choice, from 2 to 1.
    scene.Push("SquadUpdated", Json::Parse(R"({"type": "RemoveMember", "data": {"id": "p2"}})"));
    scene.Wait();
    EXPECT_EQ(registration->GetSelectedUsersAmount(), 1);
}
