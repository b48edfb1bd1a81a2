/*
 * Plays one war between families from the registration to the prize by tapping through the game's
 * own interface, with the server at hand for preparing the player and for the last check. SetUp
 * repairs the base, founds the family and moves the clock, and the test then registers, donates,
 * attacks, watches the replay, scouts and looks at the results. Each step starts on the screen
 * where the one before it ended, so none can be left out or moved on its own. The loot noted after
 * the battle is what the message at the end has to bring.
 */
#include "game/account/Audio.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/alliance/war/AllianceWarNode.h"
#include "game/alliance/war/AllianceWarRegistration.h"
#include "game/alliance/war/PopupAllianceWarVideo.h"
#include "game/data/player/Player.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/rules/Families.h"
#include "game/world/Road.h"
#include "server/core/Home.h"
#include "server/subjects/Families.h"

namespace {
// A war between families.
struct MainRoadWar : Road {
    MainRoadWar() : Road("war") {}

    void SetUp() override {
        std::string player = home.PlayerId();
        // Comes before CreateSquad: the headquarters get exactly Rules::FamilyPrice in honey, so
        // the family can be paid for.
        home.Server().Run([&] {
            for (auto& building : home.Server().FindPlayer(player).Edit<HomeState>().buildings) {
                building.isRepaired = true;
                if (building.id == Rules::Headquarters) building.honey = Rules::FamilyPrice;
            }
        });
        home.Server().Handle(player, "CreateSquad",
                             Json::Object("power", 0, "name", "Night Owls", "tag", "owl", "description", "", "type", 1,
                                          "flag", "round#blue#owl#gold"));
        constexpr int64_t hour = 3'600'000;  // a war begins with each
        int64_t now = home.Server().clock.Now();
        // Restarts one minute after the next full hour. At 10:20 that is 40 + 1 = 41 minutes
        // ahead; exactly on the hour it is 61, as the division already counts the hour that has
        // just begun.
        home.Restart(float((now / hour + 1) * hour + 60'000 - now) / 60'000);
        Player::SetFamily(home.Server().Handle(player, "HomeDataPartSquad", Json::Object())["squad"]);
    }
    // The card of the small war.
    void Enter(float wait) {
        // Taps the first card with that key and stops there. Without such a card nothing is
        // tapped, which shows only in the checks that follow.
        for (auto* card : home.root->GetAllBelow<AllianceWarVideoCard>())
            if (card->Key() == "war_5_5") return Tap(card->actionButton, wait);
    }
    // A button that stands on the board itself.
    void TapThere(const std::string& button) {
        for (auto* found : AllianceWarScene::Instance->Object()->GetAllBelow<UIGameButton>())
            if (found->Object()->name == button) return Tap(found);
    }
    void Choose(const Ref<SceneObject>& node) { Touch(AllianceWar::Board()->_camera, node); }
};
}  // namespace

TEST_F(MainRoadWar, LeadsFromTheRegistrationToThePrize) {
    SimpleCamera::Instance->TargetCommandCenter();
    home.Wait(3);
    Picture("centre");
    engine::Finger().Tap(engine::Graphics::Size() / 2);
    home.Wait(2);
    Picture("film");
    home.Wait(8);
    Picture("wars");
    Enter(1);
    for (auto* row : home.root->GetAllBelow<AllianceWarRegistrationListItem>())
        if (row->IsActive()) home.Tap(row->Get<UIGameButton>());
    Picture("team");
    Tap("RegisterBtn", 2);
    // Asks for the war anew at each check, so that none of them looks at data from before the
    // battle.
    auto war = [] { return AllianceWar::WarData(); };

    Pass(20);
    Enter(4);
    ASSERT_TRUE(AllianceWar::Board());
    EXPECT_EQ(MusicManager::lastMusic, MusicType::AllianceWarMap);
    ASSERT_EQ(war()->opponent->team.Count(), 5);
    Tap("info");
    Tap("rewards");
    EXPECT_TRUE(home.root->FindBelow("ParentRewards")->IsActive());
    Tap("close");
    Choose(AllianceWar::Board()->_nodes.Last());
    TapThere("donate");
    Pass(5);
    Picture("battle");
    Choose(AllianceWar::Board()->_nodesOpponent.First());
    TapThere("attack");
    ASSERT_TRUE(IsInBattle());
    Picture("fight");
    Fight();
    Tap("returnButton", 7);
    ASSERT_TRUE(AllianceWar::Board());
    EXPECT_GT(war()->TotalOpponentScore().percent, 0);
    EXPECT_EQ(war()->AttacksMade(), 1);
    // Noted now, while the war can still be asked for it; the last line compares it with the prize
    // in the message.
    int gold = war()->bonusLoot->cash;
    EXPECT_GT(gold, 0);

    Tap("_watchReplay");
    Tap("replay");
    ASSERT_TRUE(IsInBattle());
    Picture("replayed");
    Tap("home", 7);
    ASSERT_TRUE(AllianceWar::Board());
    Tap("close");  // the list of battles has come back, too

    // The second opponent is chosen so that the check after scouting can tell a remembered choice
    // from the first node.
    Choose(AllianceWar::Board()->_nodesOpponent[1]);
    Tap("scout", 8);
    Tap("home", 7);
    ASSERT_TRUE(AllianceWar::Board());
    EXPECT_EQ(AllianceWar::Board()->SelectedNode->index, 1);

    Pass(25);
    Picture("results");
    // The base is entered while the results are still on show, and time passes during the visit,
    // so the way home no longer leads to the board.
    Tap("scout", 8);
    Pass(10);
    Tap("home", 7);
    EXPECT_FALSE(AllianceWarScene::Instance) << "there is nothing left to see";
    Tap("attack");
    Tap("events");
    Tap("wars", 3);  // the other way there
    EXPECT_TRUE(home.Find<UIGameButton>("actionButton"));
    Json message = home.Server().Handle(home.PlayerId(), "GetMessages", Json::Object("isSystem", true))["data"][0];
    EXPECT_EQ(message["rewards"][0]["amount"].Int(), gold);
}
