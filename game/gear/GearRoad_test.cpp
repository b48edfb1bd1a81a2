// What a finger does with items and gear, from the home screen against the game's own server: everything is paid and
// granted once, and is there after a restart.
#include "game/army/heroes/UICapoAttachment.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/UIPopupNewVipLevel.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/gear/ui/UIWindowAttachmentOverview.h"
#include "game/gear/ui/UIWindowAttachmentUpgradeInfo.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/gear/ui/UIWindowUseResourcePack.h"
#include "game/hud/HomeMenu.h"
#include "game/hud/UIWindowValidate.h"
#include "game/rules/Buildings.h"
#include "game/rules/Gear.h"
#include "game/shop/UIWindowWheelOfFortune.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Gear.h"

namespace {
// Puts a client with its server under each test. Tests set up state on the server through
// OnServer, act on the client through taps, and then compare the two sides. Where state is written
// on the server directly, a restart usually follows so that the client loads it.
class GearRoad : public testing::Test {
protected:
    InterfaceScene scene;

    void OnServer(const std::function<void(ServerPlayer&)>& act) {
        // The player is looked up inside the run, so the reference is used only there. Results
        // leave through captured variables, and the tests read them right after this call, so they
        // count on the run being over by then.
        scene.Server().Run([&] { act(scene.Server().FindPlayer(scene.PlayerId())); });
    }
    void Press(const char* button, float wait = 0.6f) {
        // A button inside the home menu can't be found until the menu is open, hence the extra
        // wait before the search.
        if (OpenHomeMenuFor(button)) scene.Wait(0.6f);
        auto found = scene.Find<UIGameButton>(button);
        // A failed assertion leaves only this helper. The test itself goes on, with the failure
        // recorded.
        ASSERT_TRUE(found) << button;
        scene.Tap(found);
        scene.Wait(wait);
    }
    void Choose(const std::string& item) {
        // Taps the first tile that shows the item and has a button, then returns, so an item in
        // several tiles is tapped once.
        for (auto* tile : scene.root->GetAllBelow<ButtonInventoryItem>())
            if (tile->assignedData && tile->assignedData->itemId == item && tile->gameButton) {
                scene.Tap(tile->gameButton);
                return scene.Wait(0.1f);
            }
        ADD_FAILURE() << "the inventory shows no " << item;
    }
    static int Held(const std::string& item) { return Player::Inventory()->GetItemCount(item); }
    // The client holds what the server holds: items, pieces with all that they are, VIP points.
    void ExpectTheSame() {
        OnServer([&](ServerPlayer& player) {
            // Finds what the client lacks or counts wrongly. The loop after it goes the other way
            // and finds what the client holds beyond the server's list.
            for (auto& [id, amount] : player.Get<PurseState>().items) EXPECT_EQ(Held(id), amount) << "item " << id;
            for (auto& entry : Player::Inventory()->inventory) {
                // Gear is left out here, because its pieces are compared one by one below.
                if (CollectionItem(entry).IsAttachment()) continue;
                EXPECT_EQ(entry->amount(), Purse::Items(player, entry->itemId)) << "item " << entry->itemId;
            }
            auto& pieces = Managers::Attachments()->Data();
            // The loop below walks the server's pieces only, so a surplus piece on the client
            // shows up just in this count.
            EXPECT_EQ(pieces.Count(), player.Get<GearState>().pieces.Count());
            for (auto& own : player.Get<GearState>().pieces) {
                auto known = pieces.Get(own.id, nullptr);
                // Leaves the lambda on failure, so the remaining pieces and the VIP points go
                // unchecked then.
                ASSERT_TRUE(known) << own.id;
                EXPECT_EQ(known->level, own.level);
                EXPECT_EQ(known->rolls, own.rolls);
                // The lengths have to agree before the loop, which indexes both lists by the
                // server's count.
                ASSERT_EQ(known->subStats.Count(), own.subStats.Count());
                for (int i = 0; i < own.subStats.Count(); i++)
                    EXPECT_EQ(known->subStats[i]->value, own.subStats[i].value);
            }
            EXPECT_EQ(Player::Vip()->vipPoints, player.Get<PerkState>().vipPoints);
        });
    }
    void ExpectTheSameAfterARestart() {
        // The first comparison shows that the running client kept up with the server, the second
        // that a fresh load brings the same.
        ExpectTheSame();
        scene.Restart(1);
        ExpectTheSame();
    }
};
}  // namespace

TEST_F(GearRoad, UsesPacksBoostersAndCases) {
    OnServer([](ServerPlayer& player) {
        // The first pair is spelled out so that the list's element type can be deduced, and the
        // braces after it follow that type.
        for (auto [id, amount] : {std::pair("2400", 3), {"202", 2}, {"2601", 1}, {"1140", 2}, {"4g2gjvs7i4cx", 2}})
            Purse::GrantItem(player, id, amount);
    });
    // Makes the client load the items that were just put into the server's state.
    scene.Restart();
    int64_t gold = 0;
    OnServer([&](ServerPlayer& player) { gold = Purse::Amount(player, ResourceType::Cash); });
    Press("items");
    Choose("2400");
    Press("right");  // two at once
    Press("buttonUse");
    // Three were granted and two used in one go.
    EXPECT_EQ(Held("2400"), 1);
    // Two packs bring 2000, so one is worth 1000. The tests on missing gold below count with the
    // same figure.
    OnServer([&](ServerPlayer& player) { EXPECT_EQ(Purse::Amount(player, ResourceType::Cash), gold + 2000); });
    Press("buttonUse");  // the last one: what stands in its place follows
    for (const char* item : {"2601", "1140", "202"}) {
        Choose(item);
        Press("buttonUse");
    }
    // The popup for the new VIP level has to go before the inventory can be tapped again.
    scene.Window<UIPopupNewVipLevel>()->Back();
    scene.Wait();
    EXPECT_EQ(Held("18"), 10);
    // Two were granted and one press uses one.
    EXPECT_EQ(Held("1140"), 1);
    ExpectTheSame();

    Choose("4g2gjvs7i4cx");
    // Opening a case takes longer than a common press, so the wait is 4 instead of 0.6.
    Press("buttonUse", 4);
    // The second case is opened from the first one's result, without going back to the inventory.
    // That is why both are gone after a single choice there.
    Press("buttonOpenAnother", 4);
    Press("buttonCollect", 1);
    EXPECT_TRUE(scene.Window<UIWindowInventory>()->isOpen());
    EXPECT_EQ(Held("4g2gjvs7i4cx"), 0);
    ExpectTheSameAfterARestart();
}

TEST_F(GearRoad, WorksOnGearAtTheGunsmith) {
    std::string blade, vest;
    OnServer([&](ServerPlayer& player) {
        // The base is edited directly, without building or paying: the headquarters is raised and
        // a gunsmith placed on the nearest cell found.
        auto& base = player.Edit<HomeState>().buildings;
        for (auto& building : base)
            if (building.id == Rules::Headquarters) building.level = 6;
        base.Add({.id = Rules::Gunsmith,
                  .uniqueId = "gunsmith",
                  .position = Home::Cells(player).Nearest(900, 4),
                  .level = 3});
        // Twelve of each is the start for the counts below: the upgrade leaves 6 of item 19, and
        // the recalibration leaves 11 of item 104.
        for (const char* id : {"9", "19", "104"}) Purse::GrantItem(player, id, 12);
        // The id of the piece itself is kept, since the item id 50039 names the kind and not this
        // one piece.
        blade = Gear::Add(player, 50039).id;
        vest = Gear::Add(player, 60000).id;
    });
    scene.Restart();
    auto pieces = [&] { return Managers::Attachments(); };
    scene.hub->PrimaryWorld()->GetBuildingById(Rules::Gunsmith)->Select(true);
    scene.Wait();
    Press("gunsmith", 1);
    EXPECT_TRUE(scene.Window<UIWindowGunsmith>()->isOpen());
    scene.Window<UIWindowGunsmith>()->Back();
    scene.Wait(1);
    Press("items");
    // Switches the inventory to weapons, where the blade has its tile.
    scene.Window<UIWindowInventory>()->Init(CollectionItemType::weapon);
    scene.Wait();
    Choose("50039");
    Press("look");
    Press("nextLevel");
    auto next = scene.Window<UIWindowAttachmentUpgradeInfo>();
    ASSERT_TRUE(next->isOpen());
    next->Back();
    scene.Window<UIWindowAttachmentOverview>()->Back();
    scene.Wait();
    Press("buttonUpgrade", 1);
    ASSERT_TRUE(scene.Window<UIWindowGunsmith>()->isOpen());
    auto classes = scene.Window<UIWindowGunsmith>()->upgradePanel()->attachmentList->_tabs;
    EXPECT_EQ(classes->CurrTabIndex(), 1) << "the piece is for tanks";
    // Leaves exactly 500, which pays for one upgrade. What remains after it is too little for the
    // next, and the price label has to turn red.
    OnServer([](ServerPlayer& player) {
        Purse::Take(player, ResourceType::Flowers, Purse::Amount(player, ResourceType::Flowers) - 500);
    });
    Press("upgradeButton", 1);
    EXPECT_EQ(pieces()->GetAttachmentServerDataByID(blade)->level, 2);
    EXPECT_EQ(scene.Find<Label>("requiredCash")->GetColor(), Database::Colors()->SorvikErrorRed)
        << "what is left isn't enough for the next level";
    // The upgrade to level 2 took 6 of the 12.
    EXPECT_EQ(Held("19"), 6);
    ExpectTheSame();
    scene.Window<UIWindowGunsmith>()->Back();
    scene.Wait();
    // Coming back, the inventory still has the same piece chosen, compared by its own id and not
    // by its kind.
    EXPECT_EQ(scene.Window<UIWindowInventory>()->assignedData->attachmentUniqueServerID, blade);
    Press("buttonUpgrade", 1);
    // The window was left and opened again, so the tabs are fetched anew. They are read once more
    // after the dismantling.
    classes = scene.Window<UIWindowGunsmith>()->upgradePanel()->attachmentList->_tabs;

    // Joins the server again as the same player between choosing and confirming, as after a lost
    // connection.
    auto breakLine = [&] {  // what was chosen stays so
        scene.Server().Join(scene.PlayerId());
        scene.Wait(2);
    };
    Press("recalibration");
    scene.Tap(scene.Find<UISubstat>("stat1"));
    scene.Wait();
    // Several buttons share this name, so each one that can be pressed is tapped.
    for (auto* add : scene.root->GetAllBelow<UIGameButton>())
        if (add->Object()->name == "_addButton" && add->IsInteractable()) scene.Tap(add);
    breakLine();
    Press("_buttonFree", 3);
    // One recalibration costs one of the 12.
    EXPECT_EQ(Held("104"), 11);
    EXPECT_TRUE(pieces()->GetAttachmentServerDataByID(blade)->subStats[0]->rolled);
    ExpectTheSame();

    Press("done");
    Press("dismantleModeButton");
    // Tiles without a piece are passed over. Both pieces are chosen before the line breaks, so the
    // whole selection has to last.
    for (auto* tile : scene.root->GetAllBelow<UICapoAttachment>())
        if (tile->Data() && (tile->Data()->id == blade || tile->Data()->id == vest)) scene.Tap(tile);
    breakLine();
    Press("btnDismantle");
    Press("buttonBlue", 1);
    EXPECT_FALSE(pieces()->GetAttachmentServerDataByID(blade));
    // The blade and the vest are gone. The one left is a piece that this test didn't add.
    EXPECT_EQ(pieces()->Data().Count(), 1);
    EXPECT_EQ(classes->CurrTabIndex(), 0) << "what is left is for assault";
    ExpectTheSame();

    Press("crafting");
    Press("btnCraft", 1);
    EXPECT_EQ(Held("18"), 1);
    ExpectTheSameAfterARestart();
}

TEST_F(GearRoad, ShowsGearAtOnceThatIsPaidAsAReward) {
    // There is no restart here: the client has to learn of the piece while it is running, and the
    // comparison covers its level and stats too.
    OnServer([](ServerPlayer& player) { Purse::Reward(player, "60000", 1); });
    scene.Wait();
    ExpectTheSame();
}

TEST_F(GearRoad, DressesAHeroFromTheInventoryAndTakesGearApartThere) {
    OnServer([](ServerPlayer& player) {
        for (auto& building : player.Edit<HomeState>().buildings)
            if (building.id == Rules::Headquarters) building.level = 4;
        Gear::Add(player, 50007);
        Gear::Add(player, 60000);
    });
    scene.Restart();
    Press("items");
    Choose("60000");
    Press("buttonEquip", 1);
    Press("attachmentAssignButton", 1);
    // Asks the server, so that the hero is dressed there and not just on the screen.
    OnServer([](ServerPlayer& player) { EXPECT_TRUE(Gear::Worn(player, 8000, "TORSO")); });
    Press("back", 1);
    ASSERT_TRUE(scene.Window<UIWindowInventory>()->isOpen());
    Choose("60000");
    EXPECT_TRUE(scene.Find<UIGameButton>("buttonEquip")->IsInteractable()) << "leads to whoever wears it";
    // The piece is taken apart while the hero still wears it, so it also has to vanish from the
    // hero, which the checks below look for.
    Press("buttonDismantel");
    Press("buttonBlue", 1);
    // Only the sum is checked, so the split between the two items is left open.
    EXPECT_EQ(Held("9") + Held("101"), 3);
    // Looks at the model in the running world, before the restart, so the vest has to come off
    // without a reload.
    auto mira = As<CapoLevelRenderer>(scene.hub->PrimaryWorld()->GetAllHeroesAltars()[0]->placedHero->LevelRenderer);
    EXPECT_EQ(mira->_attachmentObjects[CapoAttachmentType::TORSO].Count(), 0);
    OnServer([](ServerPlayer& player) { EXPECT_FALSE(Gear::Worn(player, 8000, "TORSO")); });
    ExpectTheSameAfterARestart();
}

TEST_F(GearRoad, CoversMissingGoldWithPacks) {
    OnServer([](ServerPlayer& player) { Purse::GrantItem(player, "2400", 4); });
    scene.Restart();
    auto window = scene.Window<UIWindowUseResourcePack>();
    // The call takes the whole amount needed, not the gap. Adding 3500 to what is held makes
    // exactly 3500 missing.
    CashManager::AskToBuyMoreResource(ResourceType::Cash, CashManager::ResorceAmount(ResourceType::Cash) + 3500);
    scene.Wait();
    Press("usePacks");
    // Set once the window is open, so that closing it with the need covered leaves the text
    // checked at the end.
    window->Callback = scene.Answer("covered");
    auto press = [&](const char* name) {  // of the first row that has it
        for (auto* button : window->view->Object()->GetAllBelow<UIGameButton>())
            if (button->Object()->name == name) {
                scene.Tap(button);
                return scene.Wait(0.6f);
            }
        ADD_FAILURE() << "there is no " << name;
    };
    press("use");
    // One pack of 1000 was used: 3500 - 1000 = 2500.
    EXPECT_EQ(window->ResourcesRequired(), 2500);
    // Three packs are left, but only two fit whole into 2500.
    EXPECT_EQ(window->CurrentItem->_useMaxValue->Text(), "Max (x2)");
    press("useMax");  // two: the third wouldn't be needed whole
    EXPECT_EQ(Held("2400"), 1);
    // After two more packs 500 is missing. The last pack covers that with some to spare, and the
    // window closes by itself.
    press("use");
    EXPECT_FALSE(window->isOpen());
    EXPECT_TRUE(Contains(scene.Told(), "covered yes"));
    ExpectTheSameAfterARestart();
}

// The row of the last pack goes, and one that costs sapphires comes under the finger.
TEST_F(GearRoad, BuysNoPackWithOneTapTooMany) {
    OnServer([](ServerPlayer& player) { Purse::GrantItem(player, "2400", 1); });
    scene.Restart();
    // The names cross here: ResourceType::Gold is what these tests call sapphires, and
    // ResourceType::Cash is what they call gold.
    int64_t sapphires = CashManager::ResorceAmount(ResourceType::Gold);
    CashManager::AskToBuyMoreResource(ResourceType::Cash, CashManager::ResorceAmount(ResourceType::Cash) + 3500);
    scene.Wait();
    Press("usePacks");
    // Remembers the place and not the button, so later taps hit whatever has moved there.
    Vector2 place = scene.Find<UIGameButton>("use")->Object()->Rect()->ScreenPosition();
    for (int i = 0; i < 3; i++) {
        engine::Finger().Tap(place);
        scene.Wait(0.2f);
    }
    // Only the first of three quick taps counted, using the one pack: 3500 - 1000 = 2500.
    EXPECT_EQ(scene.Window<UIWindowUseResourcePack>()->ResourcesRequired(), 2500);
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), sapphires);
    // After a pause the same place does buy. This proves that the paid button really lay under the
    // finger, and that the hold on it ends.
    scene.Wait(0.6f);
    engine::Finger().Tap(place);
    scene.Wait();
    EXPECT_LT(CashManager::ResorceAmount(ResourceType::Gold), sapphires);
    ExpectTheSame();
}

// The next item takes the place of the one that is used up, and a letter's "Delete" that of its "Claim".
TEST_F(GearRoad, UsesNothingElseWithOneTapTooMany) {
    OnServer([](ServerPlayer& player) {
        for (const char* pack : {"2400", "2500"}) Purse::GrantItem(player, pack, 2);
    });
    scene.Restart();
    auto tapOn = [&](const char* button) {
        // The place is read once, before the first tap, because the button may change or go while
        // the taps continue.
        Vector2 place = scene.Find<UIGameButton>(button)->Object()->Rect()->ScreenPosition();
        for (int i = 0; i < 8; i++) {
            engine::Finger().Tap(place);
            scene.Wait(0.3f);
        }
    };
    Press("items");
    Choose("2400");
    tapOn("buttonUse");
    EXPECT_EQ(Held("2400"), 0);
    // Two of the eight taps used up the first pack, and the rest had to leave its successor alone.
    EXPECT_EQ(Held("2500"), 2);
    scene.Window<UIWindowInventory>()->Close();
    scene.Wait();

    Press("reports");
    Press("systemTab");
    tapOn("claimButton");
    // The delete button is still there, so the taps after the claim didn't delete the letter.
    EXPECT_TRUE(scene.Find<UIGameButton>("deleteButton"));
    ExpectTheSame();
}

// Sapphires aren't sold for sapphires.
TEST_F(GearRoad, CoversMissingSapphiresWithThePacksThatAreThere) {
    OnServer([](ServerPlayer& player) { Purse::GrantItem(player, "2500", 2); });
    scene.Restart();
    CashManager::AskToBuyMoreResource(ResourceType::Gold, CashManager::ResorceAmount(ResourceType::Gold) + 15);
    scene.Wait();
    Press("usePacks");
    EXPECT_EQ(scene.Window<UIWindowUseResourcePack>()->ResourcesRequired(), 15);
    // With sapphires missing there must be no row that sells packs for sapphires.
    EXPECT_FALSE(scene.Find<UIGameButton>("buyUse"));
    // Both packs are needed: one alone leaves some of the 15 open, and the second closes the
    // window.
    for (int i = 0; i < 2; i++) Press("use");
    EXPECT_FALSE(scene.Window<UIWindowUseResourcePack>()->isOpen());
    ExpectTheSame();
}
