/*
 * Walks one new player through the first hours in a fixed order: collecting, upgrading, building,
 * training, research, the altar and the shop. Taps go through the same interface and camera a
 * player uses, and AgreesWithTheServer then compares what the game shows with the server's own
 * state. Restarts between the steps let time pass and make the game load everything again, so what
 * was only shown but never stored would come to light. Later steps rely on earlier ones, such as
 * the sum of sapphires that is carried through both purchases.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/platform/Store.h"
#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/training/UIElementRecruitItem.h"
#include "game/army/training/UIUnitBattle.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/basescreens/buildings/UIWindowBuild.h"
#include "game/basescreens/selection/ResourceCollector.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/rules/Start.h"
#include "game/shop/ShopSections.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/Producer.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Heroes.h"

using engine::Finger;

namespace {
// The first hours at home, played with a finger through everything that is seen. After each step the game shows what
// the server knows.
class MainRoad : public ::testing::Test {
protected:
    Ptr<World> Base() { return scene.hub->PrimaryWorld(); }
    Ptr<Velmo::Building> Find(int id) { return Base()->GetBuildingById(id); }

    // A missing button fails the test, but ASSERT_TRUE leaves only this helper; the steps after it
    // are still played. The wait gives the game time to react before the next tap.
    void Tap(const char* button, float wait = 0.5f) {
        auto found = scene.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        scene.Tap(found);
        scene.Wait(wait);
    }
    // The card with that title; of several the one in front.
    void TapCard(const std::string& title) {
        // Keeps overwriting the find, so the last label in the order of the tree wins, and that is
        // the one drawn in front.
        Ptr<Label> found = nullptr;
        for (auto* label : scene.root->GetAllBelow<Label>())
            if (label->Text() == title) found = label;
        ASSERT_TRUE(found) << title;
        scene.Tap(found);
        scene.Wait(1);
    }
    // Takes a place in the world and turns it into a point on the screen, so the camera must have
    // the thing in view when this is called.
    void Touch(const Vector3& place) {
        Finger().Tap(scene.hub->MainCamera()->WorldToScreen(place).XY());
        scene.Wait(0.5f);
    }
    void Touch(Ptr<Component> thing) { Touch(thing->Object()->Position()); }

    // Adds up the amounts whatever the kind of unit: entries of 12 and 8 give 20. This way it does
    // not matter how either side splits its units into entries.
    static int Units(const List<UnitData>& list) {
        int sum = 0;
        for (auto& unit : list) sum += unit.amount;
        return sum;
    }
    // Waits a second for answers still on their way, then goes through the server's lists and
    // looks up each entry in the game. The step's name appears in each failure and in the name of
    // the picture.
    void AgreesWithTheServer(const char* step) {
        SCOPED_TRACE(step);
        scene.Wait(1);
        if (pictures) engine::Graphics::SavePicture(Format("out/road-{0}-{1}.png", ++steps, Replace(step, " ", "-")));
        Realm& server = scene.Server();
        // The player's state is read inside Run and the comparison is made there as well, so the
        // reference to the player is not kept beyond it.
        server.Run([&] {
            ServerPlayer& player = server.FindPlayer(scene.PlayerId());
            for (auto resource : {ResourceType::Cash, ResourceType::Flowers, ResourceType::Gold})
                EXPECT_EQ(CashManager::ResorceAmount(resource), Purse::Amount(player, resource)) << int(resource);
            auto standing = Base()->GetBuildings(true, true, true, false);
            for (auto& building : player.Get<HomeState>().buildings) {
                // Buildings are matched by uniqueId, since several of one kind share the same id.
                // The ASSERT below keeps a missing one from being dereferenced in the next line.
                auto seen = standing.Find([&](auto* each) { return each->hashId() == building.uniqueId; });
                ASSERT_TRUE(seen) << building.id;
                EXPECT_EQ((*seen)->level(), building.level) << building.id;
            }
            for (auto& obstacle : player.Get<HomeState>().obstacles)
                EXPECT_TRUE(Base()->GetEnvironment(obstacle.uniqueId)) << obstacle.id;
            for (auto& hero : player.Get<HeroState>().list) {
                auto seen = Managers::Heroes()->ServerData.Find([&](auto& each) { return each->id == hero.id; });
                ASSERT_TRUE(seen) << hero.id;
                EXPECT_EQ((*seen)->assignedAltar, hero.assignedAltar) << hero.id;
            }
            EXPECT_EQ(Player::Current()->TotalWorkers(), Perks::Builders(player));
            for (auto& [id, amount] : player.Get<PurseState>().items)
                EXPECT_EQ(Player::Inventory()->GetItemCount(id), amount) << id;
            auto& army = player.Get<ArmyState>().army;
            auto& seen = Managers::Recruitment()->currentArmyData;
            EXPECT_EQ(Units(seen.units), Units(army.units));
            EXPECT_EQ(Units(seen.queue.slots), Units(army.queue.slots));
        });
    }

    // VELMO_PICTURES=1 takes one of each step.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    // Numbers the pictures so that they sort in the order of play, beginning with 1; without
    // pictures it stays 0.
    int steps = 0;
    // Stands after pictures because members are initialised in the order of declaration: if
    // pictures are wanted, the graphics have been started before the scene is built.
    InterfaceScene scene{1600, 900};
};
}  // namespace

TEST_F(MainRoad, LeadsThroughTheFirstHours) {
    AgreesWithTheServer("the first look");

    scene.Restart(60);
    // Read after the restart, so that only the touch below can account for the difference.
    int64_t gold = CashManager::ResorceAmount(ResourceType::Cash);
    scene.Wait(2);
    Touch(Base()->GetProducers(ResourceType::Cash)[0]->resourceCollector()->Object()->GetBelow<ColliderInterest>());
    EXPECT_GT(CashManager::ResorceAmount(ResourceType::Cash), gold);
    AgreesWithTheServer("gold is collected");

    Touch(Find(5000));
    Tap("upgrade");
    Tap("UpgradeButton");
    AgreesWithTheServer("the headquarters are being upgraded");
    scene.Wait(70);
    AgreesWithTheServer("they are ready");
    // The upgrade has run out by now, but it takes this touch to claim it; the new level is
    // checked only afterwards.
    Touch(Find(5000));
    AgreesWithTheServer("and claimed");
    EXPECT_EQ(Find(5000)->level(), 2);

    Tap("build");
    Tap("defenses");
    AgreesWithTheServer("what can be built");
    TapCard("Turret");
    Touch(WorldMoveHolder::Instance->ButtonAccept->Position());
    AgreesWithTheServer("a turret is being built");
    scene.Restart(30);
    auto turrets = Base()->GetBuildingsById(5300);
    // An ASSERT, because the loop below would otherwise touch the wrong number of turrets. Both
    // are touched, as the list does not tell which of them is the new one.
    ASSERT_EQ(turrets.Count(), 2);
    for (auto* turret : turrets) Touch(turret);
    AgreesWithTheServer("the turret is ready");

    Tap("army");
    Tap("ready");
    Tap("editButton");
    // A reference to the list itself, not a copy, so soldiers[0] is looked up afresh for each of
    // the twenty taps.
    auto& soldiers = scene.root->GetBelow<UIReadyUnitsList>()->listOf_Ready.cards;
    for (int i = 0; i < 20; i++) scene.Tap(soldiers[0]->buttonRemove);
    Tap("save");
    Tap("training");
    // The button is looked up again in each round and a frame is let through, so a list that is
    // rebuilt after a tap does no harm.
    for (int i = 0; i < 20; i++) {
        scene.Tap(scene.root->GetBelow<UIRecruitListItems>()->allUnitsPossibleToRecruit[0]->buttonUse);
        scene.Wait();
    }
    AgreesWithTheServer("twenty warriors are trained");
    scene.Restart(30);
    EXPECT_EQ(Managers::Recruitment()->currentArmyData.units[0].amount, 20);
    AgreesWithTheServer("they are ready");

    scene.Server().Run([&] {  // tokens, as the first missions bring them
        Purse::GrantItem(scene.Server().FindPlayer(scene.PlayerId()), "2", 5);
    });
    // The tokens were put straight into the server's state; the restart makes the game load them
    // before the research is opened.
    scene.Restart();
    Touch(Find(5500));
    Tap("research");
    auto research = scene.root->GetBelow<UIUnitResearchView>();
    auto hero = *research->_instantiatedItems.Find([](auto& item) { return item->Data->id() == Rules::StartHero; });
    // The hero's entry may lie outside the visible part of the list, where a tap would not reach
    // it.
    research->_scrollRect->Reveal(hero->Object()->Rect());
    scene.Wait();
    scene.Tap(hero->_button);
    scene.Wait(0.5f);
    Tap("upgradeButton");
    AgreesWithTheServer("a hero is researched");
    scene.Restart(30);
    EXPECT_EQ(Managers::Heroes()->GetLocalHeroData(Rules::StartHero)->Level(), 2);
    AgreesWithTheServer("the hero is stronger");

    Touch(Find(5600));
    Tap("assignHero");
    Tap("buttonUnassign");
    AgreesWithTheServer("the hero has left the altar");
    Tap("buttonAssign");
    AgreesWithTheServer("the hero is back");
    Tap("close");

    Tap("gems", 1);
    AgreesWithTheServer("sapphires for money");
    TapCard("550");
    Tap("accept");
    engine::Store::Answer(engine::StoreAnswer::Lose);  // it was paid all the same
    AgreesWithTheServer("nobody tells whether they were bought");
    // Noted while the 550 are still missing on both sides. The restart below has to bring them
    // although the store's answer was lost.
    int64_t sapphires = CashManager::ResorceAmount(ResourceType::Gold);
    scene.Restart();
    scene.Wait(5);
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), sapphires + 550);
    AgreesWithTheServer("they have arrived");

    Tap("gems", 1);
    Tap("buildersTab");
    TapCard("One more builder");
    Tap("accept");
    AgreesWithTheServer("a builder is hired");
    scene.Restart();
    // Counts from the same note: with 100 sapphires before the purchase it expects 100 + 550 - 250
    // = 400. Since this is read after a restart, the price must have been taken on the server as
    // well.
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), sapphires + 550 - 250);
    AgreesWithTheServer("everything is as it was");
    // Power is compared only here, once building, research and the altar have all had their part
    // in it.
    scene.Server().Run([&] {
        auto& player = scene.Server().FindPlayer(scene.PlayerId());
        EXPECT_EQ(Player::Power()->TotalPower, Purse::Amount(player, ResourceType::Power));
    });
}
