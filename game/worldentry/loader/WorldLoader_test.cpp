/*
 * Drives WorldLoader through full trips out of the player's base and back, inside one TestHome
 * that holds both the client and the game's own server. Each test sets up the server's state or
 * stands in for one of its answers, sends the player off through the loader, waits until IsThere
 * and ends with ExpectHome. Searches that fail, ids that nobody has and broken layouts must lead
 * home just as a finished battle does. The loader is shared by the trips within a test, so what
 * one trip leaves behind can show up in the next, and several tests rely on that order.
 */
#include "game/worldentry/loader/WorldLoader.h"

#include <gtest/gtest.h>

#include "game/account/UIWindowAskForReview.h"
#include "game/army/FollowerManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/basescreens/stats/GeneralStats.h"
#include "game/boot/SystemController.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/UIShield.h"
#include "game/hud/VisitUI.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/worldentry/worlds/WorldScenery.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Neighbours.h"

// From the player's base into another world, against the game's own server, and home again.
namespace {
// home has to stay declared before loader: members are built in order, and the loader is fetched
// from Managers while the fixture is being constructed.
struct WorldRoad : ::testing::Test {
    TestHome home;
    WorldLoader& loader = *Managers::WorldLoader();

    // The change runs inside the server's Run, with the record looked up there by the client's own
    // player id; the reference is only used during that call.
    void ChangeMe(const std::function<void(ServerPlayer&)>& change) {
        home.Server().Run([&] { change(home.Server().FindPlayer(home.hub->playerInfo->id)); });
    }
    // Raises the headquarters in both places the server keeps its level, the building and the
    // player's face, and grants cash, so that a search for an opponent can succeed.
    void GrowUp() {
        ChangeMe([](ServerPlayer& me) {
            Home::EditBuilding(me, "s1").level = 3;
            me.EditFace().hqLevel = 3;
            Purse::Grant(me, ResourceType::Cash, 1000);
        });
    }
    // Waits at most 100 times 0.2, so 20 seconds, while a loading sequence runs. Running out of
    // time is no error in itself: the result is then false, because loading must be finished and
    // the cover gone.
    bool IsThere() {
        for (int i = 0; i < 100 && loader.loadingSequence; i++) home.Wait(0.2f);
        return loader.LoadingFinishedForReal && !Cover()->IsActive();
    }
    Ptr<SceneObject> Cover() { return home.root->FindChild("LoadingScreen")->FindChild("cover"); }
    std::string Opponent() { return home.hub->Combat()->attackedUserID; }
    // A failed ASSERT leaves only this helper, not the test that called it. Being home means more
    // than the flag: no second world, no combat scene, and the own base back at the origin.
    void ExpectHome() {
        ASSERT_TRUE(IsThere());
        home.Wait(1);
        EXPECT_TRUE(home.hub->isHomeWorld);
        EXPECT_FALSE(home.hub->SecondaryWorld());
        EXPECT_FALSE(Scenes::IsLoaded("CombatView"));
        EXPECT_EQ(home.hub->PrimaryWorld()->Object()->Position(), Vector3());
    }
};
}  // namespace

TEST_F(WorldRoad, FindsAnOpponentWhenSomebodyIsThere) {
    GrowUp();
    // The shield is there to be lost: it must outlast a search that has found nobody yet and be
    // gone as soon as the battle is reached.
    UIShield::Instance->OnSetShieldData(10'000);
    // With an empty object as the answer, nothing comes of the request itself; the outcome arrives
    // when the test pushes a MatchmakingResponse.
    home.Answers("Matchmaking", Json::Object());
    loader.OnMultiplayerAccept(true, false);
    home.Wait(1);
    home.Push("MatchmakingResponse", Json::Object("success", false, "error_code", "B_TRY_AGAIN_LATER"));
    home.Wait(2);
    EXPECT_TRUE(UIShield::Instance->ShieldActive());
    EXPECT_TRUE(home.Find<UIGameButton>("exitButton")->Object()->IsActive());

    home.Answers("Matchmaking", {});  // from now on the server's own
    // OnMultiplayerAccept isn't called again, so arriving here shows that the search goes on
    // asking by itself after B_TRY_AGAIN_LATER.
    ASSERT_TRUE(IsThere());
    EXPECT_EQ(WorldSettingsData::Current().combatType, CombatType::Multiplayer);
    EXPECT_TRUE(CSimulationWorld::CurrentCombat());
    EXPECT_FALSE(UIShield::Instance->ShieldActive()) << "who attacks can be attacked";
    // Kept as a copy, since the next search changes attackedUserID and the two ids are compared
    // afterwards.
    std::string first = Opponent();
    loader.OnMultiplayerAccept(true, true);  // the next one, please
    ASSERT_TRUE(IsThere());
    EXPECT_TRUE(CSimulationWorld::CurrentCombat());
    EXPECT_NE(Opponent(), first);
    // Looked up before the way home and read again after it, so that the check concerns the very
    // object whose flocks were turned off.
    auto* birds = SceneObject::FindAll<WorldDecorManager>(true).First();
    birds->TurnOffBirdFlocks();  // as the battle does when it starts
    loader.ReturnToHomeNow();
    ExpectHome();
    EXPECT_TRUE(birds->spawning) << "no more birds after a battle";
}

TEST_F(WorldRoad, ACancelledSearchLeadsHomeAndTheOpponentIsLeftToOthers) {
    GrowUp();
    home.Answers("Matchmaking", Json::Object());
    loader.OnMultiplayerAccept(true, false);
    home.Wait(1);
    home.Push("MatchmakingResponse", Json::Object("success", false, "error_code", "B_TRY_AGAIN_LATER"));
    home.Wait(10.5f);  // asked again, and nobody has answered yet
    home.Tap(home.Find<UIGameButton>("exitButton"));
    // Five is a marker: reaching a battle takes the shield away, as the first test shows, so an
    // unchanged value proves that the late answer had no effect.
    int64_t shield = home.hub->HomeData->shield = 5;
    ExpectHome();
    // The opponent turns up after the player has gone. He must not start a battle, and
    // LeaveMatchmaking must have been sent.
    home.Push("MatchmakingResponse", Json::Object("user", Json::Object("id", "p2"), "buildings", Json::List()));
    home.Wait(2);
    EXPECT_EQ(home.hub->HomeData->shield, shield);
    EXPECT_TRUE(home.Asked("LeaveMatchmaking").Present());
    ExpectHome();

    // Unlike the request to try again later, this refusal ends the search, and the player is
    // brought home without tapping anything.
    home.Refuses("Matchmaking", "REQUIREMENT_MISSING");
    loader.OnMultiplayerAccept(true, false);
    ExpectHome();
}

TEST_F(WorldRoad, ShowsANeighboursBase) {
    std::string neighbour;
    ChangeMe([&](ServerPlayer& me) {
        // Settling comes first, so that the query finds a player other than this one with
        // headquarters above level 4. The id goes into neighbour by reference and is read once
        // ChangeMe has returned.
        Neighbours::Settle(me.realm);
        neighbour = me.realm.database.One("SELECT id FROM player WHERE id != ? AND hq_level > 4", me.id).Text(0);
    });
    // Keeps the player's own laboratory busy, so that the check on the neighbour's can tell
    // whether the state of the wrong base is shown.
    Managers::Followers()->OnAddUnitUpgrade(9000, 5000, "w1");
    home.world->GetBuildingByType(BuildingType::VelmoHeadquarters)->SetLevel(4, false);
    SystemController::Settings->reviewPopupSessionCount = UIWindowAskForReview::askedInSession - 1;
    home.Window<UIWindowInfo>()->Open(home.Find(HeadquartersId)->buildingData, 4, home.Find(HeadquartersId));
    loader.OnVisit(neighbour, false, false);  // closes it
    ASSERT_TRUE(IsThere());
    EXPECT_EQ(GameUI::TotalOpenWindows(), 0) << "what waits at home came along";
    EXPECT_TRUE(WorldSettingsData::Current().isVisit);
    ASSERT_TRUE(home.hub->SecondaryWorld());
    EXPECT_GT(home.hub->SecondaryWorld()->GetBuildings().Count(), 5);
    auto laboratory = home.hub->SecondaryWorld()->GetBuildingByType(BuildingType::VelmoLaboratory);
    ASSERT_TRUE(laboratory);
    EXPECT_FALSE(laboratory->BuildingIsDoingCharacterUpgrade()) << "the player's own does";
    auto camp = home.hub->SecondaryWorld()->GetRallyPointBuildings().First();
    home.Window<UIWindowInfo>()->Open(camp->buildingData, camp->level(), camp);
    int room = camp->levelData()->unitMaximumCapacity, mine = Managers::Recruitment()->TotalHousing();
    // Guards the next check: if the camp's capacity and the player's whole housing were equal, the
    // text would match whichever of the two the window showed.
    EXPECT_NE(room, mine);
    EXPECT_EQ(home.root->GetBelow<UIStatUnitCapacity>()->_textProgressAmount->Text(), ToText(room));
    home.Window<UIWindowInfo>()->Close();
    // This time the way home starts from the visit's HUD instead of a call to the loader.
    HudManager::Instance->Visit->OnManualReturnHome();
    ExpectHome();
    // No player has this id, so the visit has to end at home by itself.
    loader.OnVisit("nobody", false, false);
    ExpectHome();
    loader.OnRevengePlayer("none", neighbour);
    // Checked before any Wait, because the cover must be up as soon as OnRevengePlayer returns,
    // not a frame later.
    EXPECT_TRUE(Cover()->IsActive()) << "until then, what waits at home comes up and stays over the battle";
    home.Wait(0.5f);
    ExpectHome();
}

TEST_F(WorldRoad, FightsALayoutAndOpensAnEmptyOne) {
    Json layout = Json::Object("settings", ToJson(WorldSettingsData::DefaultMultiplayer()), "buildings",
                               ToJson(home.world->ConvertCurrentBuildingsToData()));
    // This attack fails, but it comes first on purpose: the battle check after it must not take
    // over isAllianceWarAttack from it.
    loader.RequestAllianceWarAttack("none", "none", "nobody");
    ExpectHome();
    loader.RequestBattleCheck(layout.Write());
    ASSERT_TRUE(IsThere());
    EXPECT_FALSE(home.hub->Combat()->Helper->isAllianceWarAttack) << "the way home would lead to the war's map";
    EXPECT_TRUE(WorldSettingsData::Current().isSandbox);
    EXPECT_TRUE(CSimulationWorld::CurrentCombat());
    loader.ReturnToHomeNow();
    ExpectHome();
    // JSON cut off in the middle and, below, an empty layout for the tutorial battle: neither
    // gives a battle, and both must end at home.
    loader.RequestBattleCheck("{ half a lay");
    ExpectHome();
    loader.StartTutorialBattle("");
    ExpectHome();
    loader.RequestAllianceWarAttack("none", "none", "nobody");
    ExpectHome();
    // For building, an empty layout is valid input: it opens a second world in build mode. The
    // failed war attack before it again tests that its flag is not carried over.
    loader.RequestBuild("", true);
    ASSERT_TRUE(IsThere());
    EXPECT_FALSE(home.hub->Combat()->Helper->isAllianceWarAttack);
    EXPECT_TRUE(WorldSettingsData::Current().isBuildModeForLayout);
    EXPECT_TRUE(home.hub->SecondaryWorld());
}
