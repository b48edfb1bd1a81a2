/*
 * Puts the same question to the game's own check and to the server's request handler, and expects
 * the same answer from both. The fixture runs a test home with its server; Change edits the player
 * on the server, and ServerSays tries a request there and reports why it was refused. Each test
 * loops over real content, compares the two answers and collects them in a set, so that it can
 * also demand that certain reasons came up. The two sides have to be in the same state before a
 * comparison: a test edits both by hand, acts through the game, or restarts the home so that the
 * game loads the server's state.
 */
#include "game/army/HeroesManager.h"
#include "game/army/training/UIElementRecruitItem.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/rules/Army.h"
#include "game/rules/Battles.h"
#include "game/rules/Gear.h"
#include "game/rules/Start.h"
#include "game/ui/localization/Words.h"
#include "game/world/TestHome.h"
#include "game/world/objects/HomeFacts.h"
#include "game/world/objects/Obstacle.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Subjects.h"
#include "server/subjects/Army.h"
#include "server/subjects/Gear.h"
#include "server/subjects/Heroes.h"

// What may be done is decided in one place. Here the game and its server are asked the same, in the same situation.

namespace {
struct SharedRules : testing::Test {
    TestHome home;

    SharedRules() {
        Change([](ServerPlayer& player) {  // money is no reason here
            for (auto resource : {ResourceType::Cash, ResourceType::Flowers})
                Purse::Grant(player, resource, 100'000'000);
        });
        // Gives the game time to hear of the grant, or it would still count the old amounts in the
        // first comparison.
        home.Wait();
    }
    // The player is looked up again inside Run on each call, so no reference outlives the server's
    // turn. Only the server's state changes here; the game's objects keep theirs until a test
    // updates them too.
    void Change(const std::function<void(ServerPlayer&)>& change) {
        home.Server().Run([&] { change(home.Server().FindPlayer(home.PlayerId())); });
    }
    // Why the server would refuse that; nothing has happened afterwards.
    std::string ServerSays(const std::string& request, const Json& body) {
        std::string why;
        try {
            Change([&](ServerPlayer& player) {
                Request asked{player, player.realm, body};
                // The request must be one the server knows, as the result of the lookup is used
                // directly.
                Subjects::FindRequest(request)->run(asked);
                // A request that passes ends in a refusal as well, so that Run is left by an
                // exception and its changes aren't kept. Its reason is empty, which is why ""
                // means "allowed" in all comparisons below.
                throw Refusal("");
            });
        } catch (const Refusal& refusal) {
            why = refusal.what();
        }
        // Words gives back the key itself when it has no text for it, so an equal result means
        // that the player would read a bare key.
        EXPECT_TRUE(why.empty() || Words(why) != why) << why << " needs words";
        return why;
    }
    // Every building of the base; returns the reasons that came up.
    Set<std::string> CompareUpgrades() {
        Set<std::string> reasons;
        for (auto* building : home.world->GetBuildings()) {
            // Walls are upgraded in groups, so their request takes a list of ids, here with a
            // single one. Other buildings send their id alone.
            Json wall = Json::List();
            wall.Add(building->hashId());
            std::string why = HomeFacts::WhyNotUpgrade(*building);
            EXPECT_EQ(building->isWall() ? ServerSays("UpgradeWalls", Json::Object("objects", wall))
                                         : ServerSays("UpgradeBuilding", Json::Object("object_id", building->hashId())),
                      why)
                << building->id();
            reasons.Add(why);
        }
        return reasons;
    }
    Set<std::string> CompareBuilding() {
        Set<std::string> reasons;
        for (auto& kind : Database::Buildings()->AllBuildings) {
            // A kind without a sheet or without levels has nothing to build, so neither side is
            // asked about it.
            if (!kind->sheetData || kind->sheetData->levels.Empty()) continue;
            int place = -1;
            // The server wants a position while the game's check takes none. A place near cell
            // (20, 20) that suits the kind's size keeps a bad spot from becoming the server's
            // reason.
            Change([&](ServerPlayer& player) {
                place = Home::Cells(player).Nearest(Rules::Grid::Cell(20, 20), Home::Size(kind->id()));
            });
            std::string why = HomeFacts::WhyNotBuild(*kind);
            EXPECT_EQ(ServerSays("EnvironmentPurchase", Json::Object("building_id", kind->id(), "position", place)),
                      why)
                << kind->id();
            reasons.Add(why);
        }
        return reasons;
    }
};
}  // namespace

TEST_F(SharedRules, Upgrades) {
    auto reasons = CompareUpgrades();
    // Without this the comparisons could agree on one single answer for all buildings and prove
    // little. A fresh base has to show both a possible upgrade and a missing requirement.
    EXPECT_TRUE(reasons.Contains("") && reasons.Contains(Rules::SomethingMissing));

    // The building is edited twice, as "s1" on the server and as 5000 in the game, because Change
    // doesn't reach the game's objects. The comparison after it only asks for agreement, whatever
    // the reasons are.
    Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 3; });
    home.Find(5000)->SetLevel(3, false);
    CompareUpgrades();

    Change([](ServerPlayer& player) { Heroes::Wound(player, player.Get<HeroState>().list[0].id, 1); });
    // The game's hero gets a timer counted from the server's clock, so that both sides take the
    // wound as still healing.
    Managers::Heroes()->ServerData.First()->SetTimer(100, home.Server().clock.Now() + 100'000, 100);
    EXPECT_TRUE(CompareUpgrades().Contains("warning_healCapo"));

    // These upgrades are started through the game and occupy the builders. The pause after each
    // lets the server take it in before the next one begins.
    for (int id : {5200, 5201, 5210, 5211}) {
        home.Find(id)->Upgrade(false);
        home.Wait(0.2f);
    }
    EXPECT_TRUE(CompareUpgrades().Contains(Rules::NoBuilder));
}

TEST_F(SharedRules, AllowEveryLevelThereIs) {
    for (auto& kind : Database::Buildings()->AllBuildings) {
        // Asks about the step from level 1 under the highest cap of the core. A kind with a
        // maximum level of 1 must give a reason; one with 2 or more must give none, or its upper
        // levels could never be reached.
        bool isOffered =
            Rules::WhyNoNextLevel(*kind->sheetData, {.level = 1}, Player::Unlocks()->core_max_level_cap).empty();
        EXPECT_EQ(isOffered, kind->MaximumLevel() > 1) << kind->Name();
    }
}

TEST_F(SharedRules, Building) {
    EXPECT_TRUE(CompareBuilding().Contains(""));
    // Level 4 is set on both sides, as in Upgrades. At least one kind must then have reached its
    // permitted number.
    Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 4; });
    home.Find(5000)->SetLevel(4, false);
    EXPECT_TRUE(CompareBuilding().Contains("warning_maxBuildings"));
}

TEST_F(SharedRules, ClearingObstacles) {
    // The list is read from the server anew on each call, and the game's object is found by the
    // unique id. Each comparison thus covers the obstacles the server has at that moment.
    auto obstacles = [&] {
        List<Ref<Obstacle>> list;
        Change([&](ServerPlayer& player) {
            for (auto& each : player.Get<HomeState>().obstacles)
                list.Add(As<Obstacle>(home.world->GetEnvironment(each.uniqueId)));
        });
        return list;
    };
    auto compare = [&] {
        Set<std::string> reasons;
        for (auto& obstacle : obstacles()) {
            std::string why = HomeFacts::WhyNotClear(*obstacle);
            EXPECT_EQ(ServerSays("RemoveBuilding", Json::Object("object_id", obstacle->hashId())), why);
            reasons.Add(why);
        }
        return reasons;
    };
    EXPECT_TRUE(compare().Contains(""));
    // Only cash is measured, so the first obstacle has to be one that is cleared for cash. With
    // 1000 before and 900 after, its button must have said 100.
    int64_t before = 0, after = 0;
    Change([&](ServerPlayer& player) { before = Purse::Amount(player, ResourceType::Cash); });
    auto first = obstacles().First();
    EXPECT_TRUE(first->RemoveObstacle(first->RemovePrice(), first->RemoveResource()));
    home.Wait(0.2f);
    Change([&](ServerPlayer& player) { after = Purse::Amount(player, ResourceType::Cash); });
    EXPECT_EQ(before - after, first->RemovePrice()) << "the price on the button is what it costs";
    // One clearing has begun by now, and the list must hold an obstacle that can't be cleared for
    // that reason.
    EXPECT_TRUE(compare().Contains("warning_notAvailable"));
    Change([](ServerPlayer& player) { Home::EditBuilding(player, "s1").level = 3; });
    home.Find(5000)->SetLevel(3, false);
    for (int id : {5200, 5201, 5210, 5211}) {
        home.Find(id)->Upgrade(false);
        home.Wait(0.2f);
    }
    EXPECT_TRUE(compare().Contains(Rules::NoBuilder));
}

TEST_F(SharedRules, Research) {
    auto compare = [&] {
        Set<ResearchObstacle> reasons;
        auto units = Database::Characters()->GetFollowerList();
        units.AddRange(Database::Characters()->GetMachineryList(true));
        // Heroes that users can't have are left out; followers and machinery are all asked.
        for (auto& hero : Database::Characters()->GetHeroList())
            if (hero->IsAvailableForUser()) units.Add(hero);
        for (auto& unit : units) {
            // Each sort of unit has its own request, and they name the unit differently. The body
            // below carries the id under both names, so one body serves all three.
            const char* request = unit->IsHero()           ? "UpgradeHero"
                                  : unit->IsInfantryUnit() ? "FollowerUpgrade"
                                                           : "UpgradeArtillery";
            auto obstacle = UnitResearch::ObstacleOf(*unit);
            // The game answers with an enum value, the server with a key; KeyOf translates the
            // first into the second.
            EXPECT_EQ(ServerSays(request, Json::Object("id", unit->id(), "followerId", unit->id())),
                      Rules::KeyOf(obstacle))
                << unit->id();
            reasons.Add(obstacle);
        }
        return reasons;
    };
    EXPECT_TRUE(compare().Contains(ResearchObstacle::NotOwned));
    Change([](ServerPlayer& player) {
        for (auto& building : player.Edit<HomeState>().buildings)
            if (building.id == 5500) building.level = 3;
        for (auto tokens : {"2", "3", "5", "8", "10", "11"}) Purse::GrantItem(player, tokens, 10'000);
    });
    // The edits above were made on the server alone. The restart loads them into the game, and the
    // world has to be fetched again because the pointer still leads to the one from before.
    home.Restart();
    home.world = Player::PrimaryWorld();
    EXPECT_TRUE(compare().Contains(ResearchObstacle::None));
    // One running research must block the others, on both sides.
    UnitResearch::Start(Database::Characters()->GetCharacterData(9002), false, [] {});
    home.Wait(1);
    EXPECT_TRUE(compare().Contains(ResearchObstacle::AnotherRuns));
}

TEST_F(SharedRules, Training) {
    // A single recruit item stands in for the whole list and is given one unit after the other.
    auto grid = SceneObject::MakeWith<UIElementRecruitItem>("unit");
    auto compare = [&] {
        int possible = 0;
        for (auto& unit : Database::Characters()->GetFollowerList()) {
            bool isShort = false;
            grid->assignedData = unit;
            bool may = grid->CanPurchaseAnotherUnit(isShort);
            // The item only says yes or no, so the server's reason is reduced to whether there is
            // one.
            EXPECT_EQ(ServerSays("RecruitUnits", Json::Object("unitId", unit->id(), "amount", 1)).empty(), may)
                << unit->id();
            possible += may;
        }
        return possible;
    };
    EXPECT_EQ(compare(), 1);
    Change([&](ServerPlayer& player) {
        auto& army = player.Edit<ArmyState>().army;
        // Fills the queue with twice the housing less 20, which makes 80 more units at a housing
        // of 50. After that neither side may accept another unit.
        Rules::AddUnits(army.waiting, 9002, 2 * Army::Housing(player) - 20);
        // Sends the new army to the game, which saves a restart here.
        player.Refresh("SyncArmy");
    });
    home.Wait();
    EXPECT_EQ(compare(), 0);
}

TEST_F(SharedRules, WearingGear) {
    auto hero = Database::Characters()->GetHeroData(8000);
    int worn = 0;
    Change([](ServerPlayer& player) {
        // First weapons of other heroes give hero 8000 pieces to be refused, not just ones that
        // fit.
        for (int other : {8001, 8002, 8003}) Gear::Add(player, Rules::FirstWeapon(other));
    });
    home.Restart();
    for (auto& piece : Managers::Attachments()->SortedData()) {
        std::string reason;
        bool fits = piece->CanAssignForCapo(hero, reason);
        std::string why = ServerSays("AssignAttachment", Json::Object("heroId", 8000, "attachmentId", piece->id));
        // The game hands out finished text and the server a key, so the key is translated first.
        // An empty reason stays empty.
        EXPECT_EQ(why.empty() ? "" : Words(why), reason);
        worn += fits;
    }
    // If nothing fitted, the loop would only have compared refusals.
    EXPECT_GT(worn, 0);
    EXPECT_GT(SceneObject::MakeWith<CombatHelper>("helper")->GetStartingCombatPoints(), Rules::StartingAbilityPoints)
        << "its altar adds some";
}

TEST_F(SharedRules, TheGunsmithsWork) {
    auto compare = [&] {
        Set<std::string> reasons;
        for (auto& piece : Managers::Attachments()->SortedData()) {
            std::string why = AttachmentManager::WhyNotUpgrade(*piece);
            EXPECT_EQ(ServerSays("UpgradeAttachment", Json::Object("attachmentId", piece->id)), why) << piece->level;
            reasons.Add(why);
        }
        for (auto& [rarity, recipe] : Database::Gear()->craftingData) {
            std::string why = Rules::WhyNotCraft(AttachmentManager::GunsmithLevel(), recipe->gunsmithLevel);
            // Recipes are compared but their reasons aren't collected, so what the test demands of
            // the set below has to come from upgrades.
            EXPECT_EQ(ServerSays("CraftMaterial", Json::Object("rarity", recipe->rarity)), why);
        }
        return reasons;
    };
    Change([](ServerPlayer& player) {
        for (auto material : Rules::GearMaterials) Purse::GrantItem(player, material, 10'000);
        // The same piece at four levels meets different limits of the gunsmith. The materials are
        // plentiful, so they can't be what is missing.
        for (int level : {1, 3, 5, 10}) Gear::Add(player, 50014, level);
    });
    home.Restart();
    // There is no gunsmith in the base yet.
    EXPECT_TRUE(compare().Contains("error_gunsmith1"));
    Change([](ServerPlayer& player) {
        player.Edit<HomeState>().buildings.Add({.id = Rules::Gunsmith,
                                                .uniqueId = "gunsmith",
                                                .position = Home::Cells(player).Nearest(900, 4),
                                                .level = 3});
    });
    home.Restart();
    auto reasons = compare();
    // With a gunsmith of level 3, the pieces must bring up all three answers: allowed, gunsmith
    // too low, and the general error.
    for (auto why : {"", Rules::GunsmithTooLow, "error_generic2"}) EXPECT_TRUE(reasons.Contains(why)) << why;
}
