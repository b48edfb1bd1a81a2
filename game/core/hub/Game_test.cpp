/*
 * Checks the hub on a small scene built by hand: its instance and managers, the change between
 * worlds, running upgrades and the price of a search, along with the drag threshold and the
 * loading of scenes. Listeners write what they hear with TestGround::Tell, and Told gives it back
 * in order and empties the record. Thus one comparison proves both what was told and in which
 * order.
 */
#include "game/core/hub/Game.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/draw/Graphics.h"
#include "engine/files/Files.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/StatsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/grid/World.h"
#include "game/world/grid/WorldUtility.h"

using engine::Files;

namespace {
class HubTest : public ::testing::Test {
protected:
    void SetUp() override {
        // What the hub needs of the scene, none of it at work.
        auto sleeping = SceneObject::Make("sleeping");
        sleeping->SetActive(false);
        auto database = sleeping->Add<Database>();
        Database::Instance = database;
        characters = engine::Asset::Create<CharacterDatabase>();
        // Two definitions, from which the heroes' manager is expected to make its entries in this
        // order.
        for (int id : {8000, 8002}) {
            heroes.Add(engine::Asset::Create<CharacterData>())->_id = CharacterType(id);
            characters->HeroListData.Add(heroes.Last());
        }
        database->_characterDatabase = characters;
        HudManager::Instance = sleeping->Add<HudManager>();
        visited = SceneObject::Make("visited", sleeping)->Add<World>();

        auto object = SceneObject::Make("hub");
        object->SetActive(false);
        hub = object->Add<Velmo::Game>();
        hub->PopupParent = SceneObject::Make("popups", object)->Need<UIRect>();
        hub->_primaryWorld = SceneObject::Make("home", sleeping)->Add<World>();
        auto managers = SceneObject::Make("managers", object);
        managers->Add<HeroesManager>();
        managers->Add<FollowerManager>();
        managers->Add<ArtilleryManager>();
        managers->Add<RecruitmentManager>();
        managers->Add<StatsManager>();
        // Woken last, so that the managers and the popup parent are in place when the hub starts.
        object->SetActive(true);
        // ChangeWorld compares with this: asking for home while at home must tell nobody.
        hub->isHomeWorld = true;
    }
    static WorldSettingsData Home() {
        WorldSettingsData settings;
        settings.isHomeWorld = true;
        return settings;
    }
    static WorldSettingsData Visit() {
        WorldSettingsData settings;
        settings.isVisit = true;
        return settings;
    }

    TestGround ground;
    Ref<CharacterDatabase> characters;
    List<Ref<CharacterData>> heroes;
    Ptr<Velmo::Game> hub;
    Ptr<World> visited;
};
}  // namespace

TEST_F(HubTest, TheNewestHubWinsAndFindsItsManagers) {
    EXPECT_EQ(Velmo::Game::Instance, hub);
    ASSERT_TRUE(Managers::Heroes() && Managers::Artillery());
    // None was added to the scene, so the answer is null although there is a hub.
    EXPECT_FALSE(Managers::WorldBuilder());
    auto& server = Managers::Heroes()->ServerData;
    // There is one entry for each hero defined in SetUp, without any answer from a server: level 1
    // and not available yet.
    ASSERT_EQ(server.Count(), 2);
    EXPECT_EQ(server[1]->id, 8002);
    EXPECT_EQ(server[1]->Level, 1);
    EXPECT_FALSE(server[1]->IsAvailable());

    // Held by Ref, which turns empty once its target is destroyed. This shows that the old hub
    // goes as a component while the object it sat on stays.
    Ref<Velmo::Game> old = hub;
    Ref<SceneObject> itsObject = hub->Object();
    auto next = SceneObject::MakeWith<Velmo::Game>("next");
    App::Step();
    EXPECT_EQ(Velmo::Game::Instance, next);
    EXPECT_TRUE(!old && itsObject);
}

TEST_F(HubTest, TheHomeWorldMakesRoomForOthers) {
    // Tells which world came along with the event, so the record shows that the event arrives
    // before OnWorldChanged and already carries the new world.
    hub->onEvent.AddListener([&](const std::string& event, const Shared<DataObject>& data) {
        TestGround::Tell(event + (data->Get<World*>("world") == visited ? " visited" : " home"));
    });
    hub->OnWorldChanged.Add(
        [&](WorldSettingsData settings) { TestGround::Tell(settings.isVisit ? "told" : "told home"); });
    auto home = hub->PrimaryWorld()->Object();
    WorldView::Instance = visited->Object()->Add<WorldView>();

    EXPECT_EQ(hub->ActiveWorld(), hub->PrimaryWorld());
    hub->ChangeWorld(Home());
    EXPECT_EQ(TestGround::Told(), "");  // it is home already

    WorldView::Instance->ActiveWorld = visited;
    hub->ChangeWorld(Visit());
    EXPECT_EQ(TestGround::Told(), "GAME_WORLD_CHANGED visited, told");
    // Home is not unloaded for a visit but moved 5000 down, and it returns to the origin later.
    EXPECT_EQ(home->Position(), Vector3(0, -5000, 0));
    EXPECT_EQ(hub->ActiveWorld(), visited);
    EXPECT_TRUE(hub->activeWorldSettings().isVisit);

    // Neither a visit nor marked as home. The combat type together with the identifier is what
    // keeps the home world in its place, for both ways of changing.
    WorldSettingsData defence;  // is fought at home
    defence.combatType = CombatType::Special;
    defence.specialIdentifier = WorldSettingsData::defenseTutorialId;
    hub->ChangeWorld(defence);
    EXPECT_EQ(home->Position(), Vector3());
    hub->ChangeWorldToCombat(defence);
    EXPECT_EQ(home->Position(), Vector3());
    // Empties the record, so that the next comparison sees only what follows.
    TestGround::Told();

    hub->ChangeWorldToCombat(Visit());
    // Going to combat tells the listeners of OnWorldChanged but sends no GAME_WORLD_CHANGED.
    EXPECT_EQ(TestGround::Told(), "told");
    EXPECT_EQ(home->Position(), Vector3(0, -5000, 0));
    hub->ChangeWorld(Home());
    EXPECT_EQ(TestGround::Told(), "GAME_WORLD_CHANGED home, told home");
    EXPECT_EQ(home->Position(), Vector3());
}

TEST_F(HubTest, ADragBeginsSoonerOnAPhoneHeldAcross) {
    // Width, height and the expected threshold in pixels. The two sides are merely swapped, so the
    // number of pixels on the screen alone can't decide: upright gives 62, across gives 29.
    for (auto& [width, height, pixels] : {std::array{1080, 2340, 62}, std::array{2340, 1080, 29}}) {
        engine::Graphics::Resize(width, height);
        App::Step();
        EXPECT_EQ(Pointers::Threshold(), pixels);
    }
}

TEST_F(HubTest, TheOneRunningUpgradeIsFoundInTheirOrder) {
    EXPECT_FALSE(hub->HasAnyOtherUnitUpgrade());
    EXPECT_EQ(hub->GetOtherUnitUpgradeStr("Gunner"), "");
    Managers::Heroes()->currentUpgradeData = New<UnitUpgradeData>();
    // Upgrade data alone is not yet a running upgrade; it counts once its time is set to 60.
    EXPECT_FALSE(hub->HasAnyOtherUnitUpgrade());
    Managers::Heroes()->currentUpgradeData->time = 60;
    EXPECT_EQ(hub->GetActiveCharacterUpgrade(), Managers::Heroes()->currentUpgradeData);
    // A copy with the same values but an object of its own, so the next line can tell whose
    // upgrade is returned: the artillery is asked before the heroes.
    Managers::Artillery()->currentUpgradeData = New<UnitUpgradeData>(*Managers::Heroes()->currentUpgradeData);
    EXPECT_EQ(hub->GetActiveCharacterUpgrade(), Managers::Artillery()->currentUpgradeData);
}

TEST_F(HubTest, ASearchIsFreeUntilItsPricesAreThere) {
    EXPECT_EQ(hub->BattleSearchCost(), 0);
    std::string file = ground.Folder() + "/Data/leagues/matchmaking.json";
    Files::Write(file, R"({"matchmakingCost":[]})");
    // An empty list gives 0 and must not be kept, or the prices written next would go unseen.
    EXPECT_EQ(hub->BattleSearchCost(), 0);
    Files::Write(file, R"({"matchmakingCost":[50,75]})");
    EXPECT_EQ(hub->BattleSearchCost(), 50);  // without headquarters
    Files::Delete(file);
    EXPECT_EQ(hub->BattleSearchCost(), 50);  // they are kept
}

TEST_F(HubTest, ASceneIsLoadedOnceAndMayBeSentAwayMeanwhile) {
    auto count = [] { return Scenes::All().CountOf([](auto* scene) { return scene->name == "Loading"; }); };
    int arrived = 0;
    Time::SetScale(0);  // a game that stands still loads as well
    // The second request comes while the first is still loading. Both callbacks have to run, yet
    // only one scene may appear.
    for (int i = 0; i < 2; i++) SceneLoader::LoadScene("Loading", [&] { arrived++; });
    App::StepFor(1);
    EXPECT_EQ(arrived, 2);
    EXPECT_EQ(count(), 1);
    SceneLoader::UnloadScene("Loading");
    App::StepFor(0.1f);
    EXPECT_EQ(count(), 0);
    SceneLoader::LoadScene("Loading", [&] { arrived++; });
    App::Step();
    // Sent away after a single step, while still loading: the scene must not turn up later, and
    // its callback must not run, so arrived stays at 2.
    SceneLoader::UnloadScene("Loading");
    App::StepFor(1);
    EXPECT_EQ(count(), 0);
    EXPECT_EQ(arrived, 2);
}
