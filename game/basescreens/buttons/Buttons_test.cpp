/*
 * Plays the building buttons against a home with a server inside the test, and checks both the
 * shown text and the resulting levels and resources. A test selects an object or fills the move
 * list, presses a button, lets time pass with Wait, and then compares. Answers and Refuses replace
 * the server's reply where a test needs a special one, and Asked returns what was sent. Object
 * 5000 is the headquarters, whose level is raised where a test needs it to permit an upgrade or to
 * bring in requirements.
 */
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buttons/ProcessButtons.h"
#include "game/basescreens/buttons/RemovalButtons.h"
#include "game/basescreens/buttons/UpgradeButtons.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/records/VillageDocuments.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/BuildingGenerator.h"
#include "game/world/objects/ConstructionProcess.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

TEST(FinishNow, EndsAnUpgradeForWhatItsTimeCosts) {
    TestHome home;
    // The level is set on the server's record here and on the world's object in the next line, so
    // that both sides agree about what the upgrade costs.
    home.Server().Run([&] { Home::EditBuilding(home.Server().FindPlayer(home.PlayerId()), "s1").level = 2; });
    home.Find(5000)->SetLevel(2, true);  // with the first it's free
    auto laboratory = home.Find(5500);
    EXPECT_TRUE(laboratory->Upgrade(false));
    home.Wait(1);
    ASSERT_TRUE(laboratory->builderProcessActive());
    // Read after the upgrade has started, so that the difference at the end holds only the price
    // of finishing, not that of the upgrade.
    int64_t before = CashManager::ResorceAmount(ResourceType::Gold);
    laboratory->Select(false);
    home.Wait(1);
    EXPECT_EQ(home.Find<UIButtonFinishNow>("finishNow")->textRubies->Text(), "1");
    home.Tap(home.Find<UIGameButton>("finishNow"));
    home.Wait();
    // The first tap only opens the question. The level moves from 1 to 2 and one gold leaves the
    // purse after OnButtonAccept.
    EXPECT_EQ(laboratory->level(), 1) << "it asks before it spends";
    home.Window<UIWindowValidate>()->OnButtonAccept();
    home.Wait(1);
    EXPECT_EQ(laboratory->level(), 2);
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), before - 1);
}

TEST(UpgradeWalls, RaisesThoseThatMayGoUp) {
    TestHome home;
    constexpr int Wall = 5305;
    List<Ref<Velmo::Building>> walls;
    for (auto id : {"w1", "w2", "w3"}) {
        BuildingDataJson record;
        record.id = Wall;
        record.uniqueId = id;
        record.level = 1;
        // The count is read before the wall is added, so the three walls stand at 141, 187 and
        // 233, each 46 cells after the one before.
        record.position = (3 + walls.Count()) * 46 + 3;
        ASSERT_TRUE(home.Build(record).isSuccesfull);
        walls.Add(As<Velmo::Building>(home.world->GetEnvironment(id)));
        auto target = New<WorldMoveHolder::MoveEnvData>();
        target->env = walls.Last();
        WorldMoveHolder::Instance->moveTargetList.Add(target);
    }
    // The third wall is already at its highest level. It stays in the move list but must count
    // neither in the cost nor in the request.
    walls.Last()->SetLevel(walls.Last()->maxLevelValue(), false);
    home.Find(5000)->SetLevel(10, false);
    auto button = SceneObject::MakeWith<UIButtonUpgradeWalls>("walls");
    ASSERT_TRUE(button->ShouldShow(walls.First()));
    // Two of the three selected walls can rise, hence twice the cost of one wall's next level.
    EXPECT_EQ(button->upgradeWallCost, 2 * walls.First()->nextLevelData()->constructionCost);

    CashManager::CashContainer()->Set(1'000'000, 2'000'000);
    // The reply confirms w2 only and also names w9, an id that none of these walls has. The button
    // has to cope with both the gap and the surplus.
    home.Answers("UpgradeWalls", Json::Parse(R"({"objects": [{"id": "w2", "level": 2}, {"id": "w9", "level": 2}]})"));
    button->OnAction();
    home.Wait();
    home.Tap(home.Find<UIGameButton>("upgradeButton"));
    home.Wait(1);
    EXPECT_EQ(home.Asked("UpgradeWalls")["objects"].Write(), R"(["w1","w2"])");
    // w1 was asked for but is absent from the reply, so it stays at 1. The levels follow what the
    // server confirms, not what was requested.
    EXPECT_EQ(walls[0]->level(), 1);
    EXPECT_EQ(walls[1]->level(), 2);
    // The move list belongs to the shared instance, so it is emptied to keep these walls out of
    // later tests.
    WorldMoveHolder::Instance->moveTargetList.Clear();
}

TEST(UpgradeWalls, TakesBackTheLevelThatTheServerRefuses) {
    TestHome home;
    auto wall = home.Build(5310);
    home.Find(5000)->SetLevel(10, false);
    CashManager::CashContainer()->Set(1'000'000, 2'000'000);
    home.Refuses("UpgradeWalls", "not_enough_resources");
    auto window = home.Window<UIWindowBuilding>();
    window->Open(wall->buildingData, 1, wall, false);
    home.Wait(1);
    auto title = window->ViewInstance<UIBuildingUpgradeView>()->titleText;
    std::string before = title->Text();
    // Upgrade returns true although the server is set to refuse. The refusal shows only after the
    // wait, in the level and in the title of the open window.
    ASSERT_TRUE(wall->Upgrade(false));
    home.Wait(1);
    EXPECT_EQ(wall->level(), 1);
    // The window was opened before the upgrade, so its title must also return to the old text and
    // not keep that of the level that was taken back.
    EXPECT_EQ(title->Text(), before);
}

TEST(BuildingRequirements, ListWhatIsMissingOnly) {
    TestHome home;
    auto list = SceneObject::MakeWith<UIBuildingRequirements>("list");
    list->itemParent = list->Object();
    // The prefab row lies below the list itself, yet the first count has to be 0, so it must not
    // appear as a row of its own.
    list->prefabItem = SceneObject::MakeWith<UIBuildingRequirementItem>("row", list->Object());
    list->prefabItem->_name = SceneObject::MakeWith<Label>("name", list->prefabItem->Object());
    auto rows = [&] {
        // One step of the app runs before the count, so that what Initialize did to the rows has
        // taken effect.
        App::Step();
        return list->Object()->GetAllBelow<UIBuildingRequirementItem>().Count();
    };
    auto headquarters = home.Find(5000);
    EXPECT_FALSE(UIBuildingRequirements::HasRequirementsNotMet(headquarters));
    list->Initialize(headquarters);
    EXPECT_EQ(rows(), 0);
    headquarters->SetLevel(2, false);
    EXPECT_TRUE(UIBuildingRequirements::HasRequirementsNotMet(headquarters));
    list->Initialize(headquarters);
    // The second call must replace the rows of the first, not add to them.
    list->Initialize(headquarters);
    int missing = rows();
    EXPECT_GT(missing, 0);
    // Only the bounds are checked, so the exact number of missing buildings can change with the
    // game data without breaking the test.
    EXPECT_LE(missing, 3);
}

TEST(Repairs, CostWhatTheButtonSays) {
    TestHome home;
    auto hideout = home.Find(5113);
    home.Find(5000)->SetLevel(2, false);
    hideout->Select(false);
    home.Wait(1);
    auto repair = home.Find<UIButtonFamilyHideout>("repairHideout");
    // Taken before the tap, as this repair runs without a question in between and the cash is gone
    // after the wait.
    int64_t before = CashManager::ResorceAmount(ResourceType::Cash);
    home.Tap(home.Find<UIGameButton>("repairHideout"));
    home.Wait(1);
    EXPECT_TRUE(As<FamilyHideout>(hideout)->IsRepaired());
    EXPECT_TRUE(hideout->renderer()->baseVisual->upgradeArrow->IsSelfActive());
    int64_t paid = before - CashManager::ResorceAmount(ResourceType::Cash);
    // The label is compared with what was really paid, not with a fixed number, so shown price and
    // charged price can't drift apart.
    EXPECT_EQ(repair->textPrice->Text(), GameUtility::NumberToString(paid));
    home.Server().Run([&] {
        auto& player = home.Server().FindPlayer(home.PlayerId());
        // The client lowers its own amount, so it is compared with the server's purse to show that
        // both took the same sum.
        EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Cash), Purse::Amount(player, ResourceType::Cash));
    });
    home.Find(6000)->Select(false);
    home.Wait(1);
    // Shows the grouping of thousands: a price of 1000 is written with a comma.
    EXPECT_EQ(home.Find<UIButtonFlag>("flag")->textPrice->Text(), "1,000");
}
