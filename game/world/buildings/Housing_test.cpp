/*
 * Tests army camps, the family hideout, the laboratory and a hero altar in a home world that each
 * test builds for itself. They look at states that are easy to lose: units still on their way, a
 * building under construction, a move just made, a process running beside another. Where time
 * matters, home.Wait lets the world run on before the result is checked.
 */
#include "game/army/FollowerManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/basescreens/selection/EnvironmentSelectionInfo.h"
#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/characters/scene/Character.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/data/player/Player.h"
#include "game/rules/Start.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/KindRenderers.h"
#include "game/world/buildings/RallyPoint.h"

TEST(ArmyCamps, CountWhoIsOnTheWay) {
    TestHome home;
    auto camp = home.world->GetBuilding<RallyPoint>();
    int free = camp->FreeSpots();
    auto walker = Pooling::GetCharacter(9000), rider = Pooling::GetCharacter(9000);
    camp->WalkAndPlaceUnit(walker);
    EXPECT_LT(camp->FreeSpots(), free) << "its place is kept";
    camp->OnWalkFinished(walker);
    EXPECT_EQ(walker->Object()->Parent(), camp->Object());
    int room = camp->FreeSpots();
    camp->WalkAndPlaceUnit(rider, true);
    // Compares two differences, so the test needs no figure for the unit's size: if the first
    // takes 20 free spots down to 15, the second must take them down to 10.
    EXPECT_EQ(free - room, room - camp->FreeSpots()) << "each takes the same";
    camp->MoveRenderer({3, 0, 0});
    EXPECT_TRUE(camp->GetAllUnits(true).Empty()) << "they stay where they stand";
    home.Wait(20);
    EXPECT_FALSE(camp->GetAllUnits(true).Empty()) << "and follow it later";
    camp->RemoveUnit(1000);
    EXPECT_EQ(camp->takenSpots, 0);
}

TEST(ArmyCamps, AreEmptyWhileTheBuildersWorkAlsoRightAfterAMove) {
    TestHome home;
    auto camp = home.world->GetBuilding<RallyPoint>();
    auto units = Managers::Recruitment()->ArmyCampUnits[Rules::StartUnit];
    auto seen = [&] { return units.CountOf([](auto& unit) { return unit->Object()->IsActive(); }); };
    EXPECT_EQ(seen(), Rules::StartUnits);
    // Right after a move the camp counts no unit as standing in it, as the test above shows. The
    // builders come at just that moment, and the units have to vanish all the same.
    camp->MoveRenderer({3, 0, 0});
    camp->VisualStateSetConstruct();
    EXPECT_EQ(seen(), 0);
    camp->VisualStateSetNormal();
    EXPECT_EQ(seen(), Rules::StartUnits);
}

TEST(FamilyHideout, IsARuinUntilItIsRepaired) {
    TestHome home;
    auto hideout = As<FamilyHideout>(home.Find(5113));
    auto looksBroken = [&] {
        auto look = As<FamilyHideoutRenderer>(hideout->renderer());
        // Checks at each call that exactly one of the two models is switched on.
        EXPECT_NE(look->baseFine->IsSelfActive(), look->baseBroken->IsSelfActive());
        return look->baseBroken->IsSelfActive();
    };
    EXPECT_TRUE(looksBroken());
    // True stands for repaired here, in spite of the method's name.
    hideout->ToggleBrokenState(true);
    EXPECT_FALSE(looksBroken());
}

TEST(FamilyHideout, ShowsTheFamilysFlag) {
    TestHome home;
    auto hideout = home.Find(5113);
    auto shows = [&] { return hideout->AmountIndicator()->FlagHolder->IsActive(); };
    EXPECT_FALSE(shows());
    Player::SetFamily(Json::Object("id", "owls", "name", "Owls", "flag", "round#blue#owl#gold"));
    EXPECT_TRUE(shows());
    Player::SetFamily({});
    EXPECT_FALSE(shows());
}

TEST(Laboratory, GlowsOnAfterItsUpgrade) {
    TestHome home;
    auto laboratory = home.Find(5500);
    // The research is still going on when the building's own upgrade, a process of 1, ends within
    // the wait of 2. Going up a level mustn't switch the glow off.
    Managers::Followers()->OnAddUnitUpgrade(9000, 500, "w1");
    laboratory->StartProcess(1, 1, laboratory, "w2", "UPGRADE");
    home.Wait(2);
    EXPECT_EQ(laboratory->level(), 2);
    EXPECT_TRUE(As<LaboratoryRenderer>(laboratory->renderer())->_isResearching);
}

TEST(HeroAltar, CountsDownWithoutItsHero) {
    TestHome home;
    auto altar = home.world->GetAllHeroesAltars().First();
    altar->StartProcess(500, 500, altar, "w1", "UPGRADE");
    // RemoveOld sets the indicator up anew for an altar without a hero; the running upgrade has to
    // keep it visible.
    altar->RemoveOld();
    EXPECT_TRUE(altar->AmountIndicator()->IsActive());
}

static Ptr<FamilyHideout> BuildHideout(TestHome& home) {
    auto data = Database::Buildings()->GetBuildingDataByType(BuildingType::FamilyHideout);
    // The last hideout in the list wins over the one found by type.
    for (auto& each : Database::Buildings()->AllBuildings)
        if (each->buildingType == BuildingType::FamilyHideout) data = each;
    return As<FamilyHideout>(home.world->AddBuildingLocallyNear(data, 1, home.Find(5000)));
}

TEST(FamilyHideout, KeepsDonations) {
    TestHome home;
    auto hideout = BuildHideout(home);
    hideout->Select(true);
    auto donate = [&](const char* units) { hideout->ReceiveTroopsFromServer(Json::Parse(units)); };
    donate(R"({"data": [{"id": 9000, "level": 1, "amount": 2, "type": "donated"}]})");
    donate(
        R"({"data": [{"id": 9000, "level": 1, "amount": 1, "type": "donated"}, {"id": 9000, "level": 2, "amount": 1}]})");
    // The hideout was selected before anything was donated, so the open window has to follow the
    // caption by itself.
    EXPECT_EQ(SceneObject::FindAny<EnvironmentSelectionInfo>()->_textName->Text(), hideout->Caption());
    // Donations add up by id and level: 2 and 1 of level 1 make one entry of three, and the one of
    // level 2 makes another. That gives two entries and four figures.
    EXPECT_EQ(hideout->troops.Count(), 2);
    EXPECT_EQ(hideout->listOfUnits.Count(), 4) << "each stands on the roof";
    EXPECT_GT(hideout->listOfUnits[0]->Object()->Position().y, 1);
    // Asks for 5 where three are left, which uses up the whole entry.
    hideout->UseTroop({9000, 1, 5, true});
    EXPECT_EQ(hideout->troops.Count(), 1);
    EXPECT_TRUE(Contains(hideout->Caption(), "/"));
    EXPECT_FALSE(hideout->CanRequest()) << "there is nobody to ask";
}

TEST(FamilyHideout, KeepsWhoLivedInACampBefore) {
    TestHome home;
    // Takes these units out of the camps first, so that the ten donated ones may be figures that
    // stood in a camp a moment ago. After the wait they have to be at the hideout.
    Managers::Recruitment()->OnRemoveReadyUnit(9002, 50);
    Managers::Recruitment()->OnCheckCampAmounts(true);
    auto hideout = BuildHideout(home);
    hideout->ReceiveTroopsFromServer(
        Json::Parse(R"({"data": [{"id": 9002, "level": 1, "amount": 10, "type": "donated"}]})"));
    home.Wait(15);
    for (auto& unit : hideout->listOfUnits)
        EXPECT_LT(Distance(unit->Object()->Position(), hideout->Object()->Position()), 3.5f);
}
