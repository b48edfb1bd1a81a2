#include "game/army/HeroesManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/heroes/UIWindowCapoAssign.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/basescreens/processes/HoveringEngineersInfo.h"
#include "game/basescreens/processes/UIWindowCancel.h"
#include "game/basescreens/processes/UIWindowEngineerManagement.h"
#include "game/basescreens/processes/UIWindowFinishUpgrade.h"
#include "game/basescreens/processes/UIWindowUseSpeedup.h"
#include "game/basescreens/selection/EnvironmentSelectionInfo.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/widgets/PercentageWidgets.h"
#include "game/core/events/DataObject.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/rules/Buildings.h"
#include "game/ui/badges/NotificationItem.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/Producer.h"
#include "game/world/buildings/SmallBuildings.h"
#include "game/world/objects/ConstructionProcess.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"

static std::string ShownButtons() {
    std::string names;
    for (auto& button : EnvironmentSelectionOptions::current->AllButtons)
        if (button->isEnabled) names += (names.empty() ? "" : " ") + button->Object()->name;
    return names;
}

TEST(Selection, ShowsNameAndActionsAndStartsTheUpgrade) {
    TestHome home;
    auto headquarters = home.Find(5000);
    headquarters->Select(true);
    home.Wait(0.5f);
    EXPECT_EQ(home.Find<Label>("textName")->Text(), "Headquarters");
    EXPECT_EQ(home.Find<Label>("textLevel")->Text(), "Level 1");
    EXPECT_EQ(ShownButtons(), "info upgrade");

    home.Tap(home.Find<UIGameButton>("upgrade"));
    home.Wait(0.5f);
    EXPECT_TRUE(home.Window<UIWindowBuilding>()->isOpen());
    EXPECT_EQ(ShownButtons(), "") << "a window hides the bar";
    int64_t gold = home.world->GetResourceContainer(ResourceType::Cash)->current();
    home.Tap(home.Find<UIGameButton>("UpgradeButton"));
    home.Wait(1);
    EXPECT_TRUE(headquarters->builderProcessActive());
    EXPECT_FALSE(home.Window<UIWindowBuilding>()->isOpen());
    EXPECT_LT(home.world->GetResourceContainer(ResourceType::Cash)->current(), gold);

    Velmo::Environment::Deselect(false);
    home.Wait(0.5f);
    EXPECT_FALSE(home.Find<Label>("textName"));
    EXPECT_EQ(ShownButtons(), "");
}

TEST(Selection, SaysNoLevelOfTheDock) {
    TestHome home;
    home.Find(5000)->Select(true);
    home.Wait(0.5f);
    for (auto* building : SceneObject::FindAll<Velmo::Building>())
        if (building->buildingData && building->isDock()) building->Select(true);
    home.Wait(0.5f);
    EXPECT_EQ(home.Find<Label>("textName")->Text(), "Dock");
    EXPECT_FALSE(home.Find<Label>("textLevel"));
}

TEST(Selection, SaysTheLevelOfWhatWasJustBuilt) {
    TestHome home;
    auto wall = home.Build(5310);
    wall->_level = 0;
    wall->Select(true);
    wall->_level = 1;
    wall->onEvent.FireEvent("BUILDING_UPGRADE_FINISHED", New<DataObject>());
    home.Wait(0.5f);
    EXPECT_TRUE(home.Find<Label>("textLevel"));
}

TEST(Selection, BeginsWithATapOnTheBubbleOverABuildingToo) {
    TestHome home;
    home.Wait(1);
    auto hut = home.Find(Rules::EngineerHut);
    EXPECT_FALSE(home.Find(5500)->Object()->GetBelow<WorldBuildingInfo>()) << "nothing can be researched yet";
    auto wish = hut->Object()->GetBelow<WorldBuildingInfo>()->SinlgeTextPointDownWithImageText;
    Vector2 at = home.hub->MainCamera()->WorldToScreen(wish->Object()->Position()).XY();
    EXPECT_TRUE(engine::Pointers::HitsAt(at).Empty()) << "the camera follows a finger that begins there";
    engine::Finger().Tap(at);
    home.Wait(0.5f);
    EXPECT_TRUE(hut->isSelected());
}

TEST(StatusBubble, OffersResearchOnceItCanBePaid) {
    TestHome home;
    home.Server().Run([&] { Purse::GrantItem(home.Server().FindPlayer(home.PlayerId()), "2", 100); });
    auto says = [&] {
        home.Wait(1);
        auto bubble = home.hub->PrimaryWorld()->GetBuildingById(5500)->Object()->GetBelow<WorldBuildingInfo>();
        return bubble ? bubble->SinlgeTextPointDownText->Text() : "";
    };
    Player::Inventory()->AddItem("2", 100, CollectionItemType::keys, false);
    EXPECT_EQ(says(), "Research");
    home.Restart();
    EXPECT_EQ(says(), "Research") << "the inventory comes after the buildings";
}

TEST(StatusBubble, SaysThatTheCampIsFullAlthoughMoreWait) {
    TestHome home;
    auto army = Managers::Recruitment();
    ASSERT_EQ(army->FreeSpaceInArmy(), 0);
    army->OnAddReadyUnit(int(CharacterType::Warrior), 1, false);
    army->RefreshArmyCamps();
    EXPECT_EQ(home.Find(5112)->Object()->GetBelow<WorldBuildingInfo>()->SinlgeTextPointDownText->Text(), "Full");
}

TEST(StatusBubble, KeepsCountingWhenHelpWasSent) {
    TestHome home;
    auto storage = home.Find(5200);
    storage->StartProcess(4000, 5000, storage, "w0", "UPGRADE");
    EXPECT_TRUE(storage->AmountIndicator()->ProgressBarHolder->IsActive()) << "it isn't full";
    auto hideout = home.Find(5113);
    hideout->StartProcess(4000, 5000, hideout, "w1", "UPGRADE");
    hideout->InitAmountIndicator();
    auto bubble = hideout->Object()->GetBelow<WorldBuildingInfo>();
    bubble->HideSendHelp();
    EXPECT_TRUE(bubble->ProgressBarHolder->IsActive());
}

TEST(Selection, NamesWhatStandsOutsideThePlot) {
    TestHome home;
    home.Find(5000)->Select(true);
    Ref<MissionBuilding> clock = SceneObject::FindAll<MissionBuilding>()[1];
    SimpleCamera::Instance->GameCameraPivot->SetPosition(clock->Object()->Position());
    home.Wait(0.5f);
    auto tap = [&](const Vector3& offset) {
        engine::Finger().Tap(home.hub->MainCamera()->WorldToScreen(clock->Object()->Position() + offset).XY());
        home.Wait(0.5f);
        auto name = home.Find<Label>("textName");
        return name ? name->Text() : "";
    };
    EXPECT_EQ(tap({0, 1, 0}), "Clock Tower");
    EXPECT_FALSE(Velmo::Environment::IsSelected());
    EXPECT_EQ(home.Find<Label>("textLevel")->Text(), "Coming soon");
    EXPECT_EQ(tap({-2, 0, 6}), "") << "the meadow";
    tap({0, 1, 0});
    home.Find(5000)->Select(true);
    home.Wait(0.5f);
    EXPECT_EQ(home.Find<Label>("textName")->Text(), "Headquarters");
}

TEST(ResourceCollector, CollectsAllProducersOfItsResource) {
    TestHome home;
    auto mill = home.Find(5201)->GetProducer();
    mill->SetCapacity(mill->maxCapacity() / 2);
    home.Wait(0.5f);
    auto bubble = mill->resourceCollector();
    EXPECT_EQ(bubble->_scaler->percentage(), 1);
    bubble->Interact({}, true);
    home.Wait(0.5f);
    EXPECT_EQ(home.Asked("CollectResources")["producers"][0]["objectId"].Text(), mill->hashId());

    mill->SetCapacity(mill->maxCapacity() / 2);
    auto storage = home.world->GetResourceContainer(ResourceType::Cash);
    storage->SetCurrent(storage->maximum());
    EXPECT_FALSE(bubble->Collect(false, true));
    EXPECT_TRUE(mill->isSelected()) << "full storages: there is only to look at it";
    bubble->Interact({}, true);
    home.Wait(0.5f);
    auto notice = bubble->worldCanvas->GetBelow<NotificationItem>();
    ASSERT_TRUE(notice);
    EXPECT_GT(notice->baseRect->Area().width, 3 * notice->baseRect->Area().height) << "a letter a line";
    bubble->RefreshColor();
    EXPECT_EQ(bubble->background->GetSprite(), bubble->full);
    storage->SetCurrent(0);
    EXPECT_EQ(bubble->background->GetSprite(), bubble->normal) << "there is room again";
    bubble->OnZoomChange(0.5f);
    EXPECT_FLOAT_EQ(bubble->_scalerWorldCanvas->LocalScale().x, (bubble->minScale + bubble->maxScale) / 2);
}

static void UpgradeAndOpenSpeedup(TestHome& home) {
    auto headquarters = home.Find(5000);
    headquarters->Upgrade(false);
    home.Wait(1);
    headquarters->Select(true);
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("speedUp"));
    home.Wait(0.5f);
}

TEST(Processes, AreShortenedFinishedAndStopped) {
    TestHome home;
    auto headquarters = home.Find(5000);
    headquarters->Upgrade(false);
    home.Wait(1);
    ASSERT_TRUE(headquarters->builderProcessActive());
    headquarters->Select(true);
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("stop"));
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("buttonYellow"));
    home.Wait(1);
    EXPECT_FALSE(headquarters->builderProcessActive());

    UpgradeAndOpenSpeedup(home);
    EXPECT_TRUE(home.Find<Label>("what")->Text().starts_with("Headquarters"));
    auto rows = [&] {
        return home.root->GetBelow<UIUseSpeedupView>()->_speedUpParent->GetAllBelow<UIListItemUseSpeedUp>();
    };
    EXPECT_TRUE(rows()[0]->BuyUseOnly());
    for (auto* id : {"1010", "1020"}) Player::Inventory()->AddItem(id, 1, CollectionItemType::boosters, false);
    home.Wait(1.1f);
    EXPECT_FALSE(rows()[0]->BuyUseOnly()) << "it came from the shop meanwhile";
    EXPECT_FALSE(rows()[1]->BuyUseOnly()) << "what helps any work stands beside what helps only builders";
    home.Tap(home.Find<UIGameButton>("buttonInstantFinish"));
    home.Wait(1);
    EXPECT_EQ(headquarters->level(), 2);
    EXPECT_FALSE(home.Window<UIWindowUseSpeedup>()->isOpen());
}

TEST(Processes, LetADefenceTurnAgainOnceTheyAreStopped) {
    TestHome home;
    auto sweeper = home.Build(5317);
    sweeper->StartProcess(60, 60, sweeper, "work", "UPGRADE");
    sweeper->Select(true);
    home.Wait(0.5f);
    EXPECT_FALSE(home.Find<UIGameButton>("turn"));
    sweeper->CancelUpgrade();
    home.Wait(0.5f);
    EXPECT_TRUE(home.Find<UIGameButton>("turn"));
}

TEST(Processes, CloseTheirSpeedupsWhenTheyEndByThemselves) {
    TestHome home;
    UpgradeAndOpenSpeedup(home);
    ASSERT_TRUE(home.Window<UIWindowUseSpeedup>()->isOpen());
    home.Wait(float(home.Find(5000)->upgradeProcess->secondsLeft()) + 2);
    EXPECT_FALSE(home.Window<UIWindowUseSpeedup>()->isOpen());
}

TEST(Processes, AreShortenedAndFinishedAlthoughTheWindowClosedBeforeTheAnswer) {
    TestHome home;
    home.Server().Run([&] { Purse::GrantItem(home.Server().FindPlayer(home.PlayerId()), "1010", 1); });
    Player::Inventory()->AddItem("1010", 1, CollectionItemType::boosters, false);
    auto headquarters = home.Find(5000);
    UpgradeAndOpenSpeedup(home);
    auto window = home.Window<UIWindowUseSpeedup>();
    window->ViewInstance<UIUseSpeedupView>()->_speedUpParent->GetBelow<UIListItemUseSpeedUp>()->OnButtonUse();
    window->Close();
    home.Wait(1);
    EXPECT_EQ(Player::Inventory()->GetItemCount("1010"), 0);
    EXPECT_FALSE(headquarters->builderProcessActive()) << "it took a minute";

    auto laboratory = home.Find(5500);
    laboratory->Upgrade(false);
    home.Wait(1);
    ASSERT_TRUE(laboratory->builderProcessActive());
    auto question = home.Window<UIWindowFinishUpgrade>();
    question->Open(laboratory);
    CashManager::ConfirmGems();
    question->OnButtonOk();
    question->Close();
    home.Wait(1);
    EXPECT_EQ(laboratory->level(), 2);
}

static int LevelOnServer(TestHome& home, int id) {
    int level = 0;
    home.Server().Run([&] { level = Home::LevelOf(home.Server().FindPlayer(home.PlayerId()), id); });
    return level;
}

TEST(Processes, ThatWouldEndWhileTheServerStopsThemDont) {
    TestHome home;
    auto headquarters = home.Find(5000);
    headquarters->Upgrade(false);
    home.Wait(1);
    auto work = headquarters->builderProcess();
    auto question = home.Window<UIWindowCancel>();
    question->Open(work->processID());
    question->CancelProcess();
    work->_time = 0.001;
    home.Wait(1);
    EXPECT_EQ(LevelOnServer(home, 5000), 1);
    EXPECT_EQ(headquarters->level(), 1);
    EXPECT_FALSE(headquarters->builderProcessActive());
}

TEST(Processes, ThatEndWhileTheGameLoadsCount) {
    TestHome home;
    home.Find(5000)->Upgrade(false);
    home.Wait(1);
    home.Server().Run([&] {
        auto& player = home.Server().FindPlayer(home.PlayerId());
        player.Edit<ProcessState>().list[0].endDate = player.Now() + 200;
    });
    home.Restart();
    home.Wait(3);
    EXPECT_EQ(LevelOnServer(home, 5000), 2);
    EXPECT_EQ(home.hub->PrimaryWorld()->GetBuildingById(5000)->level(), 2);
}

TEST(HeroAltar, OffersToHealWhoeverStandsThere) {
    TestHome home;
    auto altar = home.world->GetBuildings<HeroPedestal>()[0];
    auto& heroes = Managers::Heroes()->ServerData;
    auto doctor = *heroes.Find([](auto& hero) { return hero->id == 8001; });
    Managers::Heroes()->HeroOn(altar->hashId())->SetAssignedAltar("another");
    doctor->SetAssignedAltar(altar->hashId());
    doctor->SetIsAvailable(true);
    doctor->time_till_recover = doctor->lastMaxTimer = 600;
    altar->Select(true);
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("recoverHero"));
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("buttonBlue"));
    home.Wait(0.5f);
    EXPECT_EQ(home.Asked("HealHero")["id"].Int(), 8001);
}
TEST(HeroAltar, TakesTheHeroThatThePlayerChooses) {
    TestHome home;
    auto altars = home.world->GetBuildings<HeroPedestal>();
    ASSERT_FALSE(altars.Empty());
    altars[0]->Select(true);
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("assignHero"));
    home.Wait(0.5f);
    auto window = home.Window<UIWindowCapoAssign>();
    EXPECT_EQ(window->currentAltar, altars[0]->hashId());
    auto hero = Managers::Heroes()->HeroOn(altars[0]->hashId());
    ASSERT_TRUE(hero);
    home.Tap(home.Find<UIGameButton>("buttonUnassign"));
    home.Wait(0.7f);  // sooner it would be the same hurried finger
    EXPECT_FALSE(Managers::Heroes()->HeroOn(altars[0]->hashId()));
    home.Tap(home.Find<UIGameButton>("buttonAssign"));
    home.Wait(0.5f);
    EXPECT_EQ(home.Asked("AssignHeroToAltar")["altarId"].Text(), altars[0]->hashId());
    ASSERT_TRUE(altars[0]->placedHero);
    EXPECT_GT(altars[0]->placedHero->Object()->LocalScale().x, 0) << "nobody sees who was taken off before";
}

TEST(Processes, AreListedAtTheBuildersCounter) {
    TestHome home;
    home.Find(5500)->StartProcess(4000, 5000, home.Find(5500), "w1", "UPGRADE");
    Managers::Processes()->AddProcess(4000, home.Find(5500)->hashId(), "w1", "UPGRADE");
    auto popup = HoveringPopups::EngineerInfo();
    ASSERT_TRUE(popup);
    popup->Open({600, 800, 0}, PivotPosition::top, false, false);
    home.Wait(0.5f);
    EXPECT_EQ(popup->items.Count(), 2);
    EXPECT_EQ(popup->items[0]->workingText->Text(), "Upgrading Laboratory");
    EXPECT_EQ(popup->items[1]->idleText->Text(), "Waiting for work");
    EXPECT_EQ(popup->busyAmounts[0]->Text(), "1 busy");
    home.Find(5500)->UpgradeInstantly(true, true);
    home.Wait(0.1f);
    EXPECT_EQ(popup->busyAmounts[0]->Text(), "0 busy") << "it follows while it's open";
}

TEST(Processes, LeadBackToTheUpgradeThatFoundNoBuilder) {
    TestHome home;
    for (int id : {5300, 5500}) {
        auto building = home.Find(id);
        building->StartProcess(400, 500, building, ToText(id), "UPGRADE");
        Managers::Processes()->AddProcess(400, building->hashId(), ToText(id), "UPGRADE");
    }
    auto headquarters = home.Find(5000);
    home.Window<UIWindowBuilding>()->Open(headquarters->buildingData, 1, headquarters, false);
    home.Answers("FinishProcess", Json::Parse(R"({"rubies": 2, "rubiesLeft": 98})"));
    for (auto button : {"UpgradeButton", "buttonSpeedUp", "buttonInstantFinish", "close"}) {
        home.Wait(0.5f);
        home.Tap(home.Find<UIGameButton>(button));
    }
    home.Wait(0.5f);
    EXPECT_TRUE(home.Window<UIWindowBuilding>()->isOpen());
}

TEST(Selection, FinishesALevelAtOnceAndOffersTheNext) {
    TestHome home;
    auto headquarters = home.Find(5000);
    auto window = home.Window<UIWindowBuilding>();
    window->Open(headquarters->buildingData, 1, headquarters, false);
    home.Wait(0.5f);
    home.Tap(home.Find<UIGameButton>("SuperInstantFinishButton"));
    home.Wait(0.5f);
    for (auto yes : {"buttonBlue", "buttonYellow", "buttonGreen"})
        if (auto button = home.Find<UIGameButton>(yes)) home.Tap(button);
    home.Wait(1);
    EXPECT_EQ(headquarters->level(), 2);
    EXPECT_TRUE(window->isOpen());
    EXPECT_EQ(home.Find<Label>("textLevel")->Text(), "Level 3");
    EXPECT_FALSE(home.Find<UIGameButton>("UpgradeButton")->IsInteractable()) << "other buildings come first";
}
