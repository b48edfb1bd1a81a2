/*
 * Checks the item catalogue, the inventory and the new-item manager together in a whole interface
 * scene, with one test of CollectionItem alone. Items come in through AddItem, and the tests then
 * read the counts, the remembered ids and the number on the inventory badge. The steps within an
 * inventory test build on one another, so their order matters.
 */
#include "engine/files/Settings.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/items/NewItemManager.h"
#include "game/gear/ui/ItemInfoPanels.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/Sliders.h"

using Kind = CollectionItemType;

TEST(Items, EverythingHasANameATextAndAPicture) {
    InterfaceScene scene;
    auto& items = Managers::Collection()->allCollectionItems;
    EXPECT_GT(items.Count(), 150);
    for (auto& item : items) {
        if (item->category() == Kind::none) continue;  // a shield or an engineer: sold, but never kept
        std::string texts = item->GetNameWithValue() + "|" + item->GetDescription() + "|" + item->GetRarity();
        EXPECT_FALSE(Contains(texts, "T:")) << item->itemId << " " << item->itemType << ": " << texts;
        EXPECT_TRUE(item->visual) << item->itemId << " " << item->itemType;
    }
}

TEST(Items, KnowTheirKindAndRarity) {
    // Case counts: "weapon" is a kind and "Weapon" gives none, while an empty text gives other.
    for (auto [text, kind] : {std::pair{"", Kind::other}, {"Weapon", Kind::none}, {"weapon", Kind::weapon}}) {
        CollectionItem item;
        item.itemType = text;
        EXPECT_EQ(item.category(), kind) << text;
    }
    CollectionItem item;
    item.itemRarity = "exotic";
    EXPECT_EQ(item.rarity(), CollectionItemRarity::legendary);
}

TEST(Inventory, CountsWhatComesAndGoes) {
    InterfaceScene scene;
    auto inventory = Player::Inventory();
    int before = inventory->GetItemCount("25"), changes = 0;
    auto listener = SceneObject::Make("listener")->Add<BaseBehaviour>();
    InventoryInfo::InventoryUpdateEvent.Add(listener, [&](auto&) { changes++; });
    EXPECT_FALSE(inventory->HasNewItems()) << "nothing is new after the start";

    // This isn't passed to the manager, yet a new record of a visible kind still raises the
    // inventory's own flag.
    inventory->AddItem("new one", 5, Kind::keys, false);
    EXPECT_TRUE(inventory->HasNewItems());
    // The id is known now, so the amount is added: 5 - 6 = -1. Together with the first call that
    // makes two events.
    inventory->AddItem("new one", -6, Kind::keys, false);
    EXPECT_EQ(inventory->GetItemCount("new one"), -1);
    EXPECT_FALSE(inventory->DoesOwnItem(Kind::keys, "new one"));
    EXPECT_EQ(changes, 2);
    EXPECT_EQ(inventory->GetItemCount("25"), before);

    auto news = Managers::NewItems();
    EXPECT_FALSE(news->HasNewItems());
    inventory->AddItem("3", 3, Kind::keys);
    EXPECT_EQ(news->GetItemCountByType(Kind::keys), 3);
    // Both calls are needed: one sets the counters to zero, the other empties the remembered ids.
    news->OnClearAllCounters();
    news->OnClearNewItems();
    EXPECT_FALSE(news->HasNewItems());
    // The text "piece 7" goes into the manager's list of gear and "60000" into its list of items,
    // which isNewItem treats differently.
    inventory->AddItem("60000", 1, Kind::torso, true, "piece 7");
    EXPECT_TRUE(news->isNewItem("piece 7"));
    EXPECT_TRUE(news->isNewItem("piece 7")) << "gear stays new until the inventory closes";
    EXPECT_FALSE(news->isNewItem("6")) << "only a part of a new id";
    EXPECT_TRUE(news->isNewItem("60000"));
    EXPECT_FALSE(news->isNewItem("60000")) << "an item is new once";
    // isNewItem took the id out of memory only; the saved text keeps it until the next write.
    EXPECT_EQ(engine::Settings::Text("ItemsToSee"), "60000:");
    news->OnClearNewItems();
    EXPECT_FALSE(news->isNewItem("piece 7"));
    // The manager's mark is gone, but the inventory's own flag, up since the first AddItem, still
    // holds the badge.
    EXPECT_EQ(NotificationRegistry::Instance->NotificationLibrary.Get("Home/Inventory", 0), 1);
    EXPECT_TRUE(TutorialRegistry::GetTargetObjectById("Home/Inventory")) << "what is won flies there";
    EXPECT_TRUE(scene.root->FindBelow("moreBadge")->GetBelow<NotificationTarget>()->notificationParent->IsActive());
}

TEST(Inventory, MarksTheWayToWhatWasNotLookedAt) {
    InterfaceScene scene;
    auto badge = [] { return NotificationRegistry::Instance->NotificationLibrary.Get("Home/Inventory", 0); };
    auto held = Player::Inventory()->inventory.Find([](auto& item) { return item->amount() > 0; });
    ASSERT_TRUE(held);
    // A known id skips SetHasNewItems, so the badge here comes from the manager's mark alone.
    Player::Inventory()->AddItem((*held)->itemId, 1, Kind::keys);
    EXPECT_EQ(badge(), 1) << "the player had it already, but it is more now";
    scene.Restart();
    // The received ids were saved in Settings, and the manager marks itself again when it reads
    // them at its first frame.
    EXPECT_EQ(badge(), 1) << "and still hasn't looked";
    auto window = scene.Window<UIWindowInventory>();
    window->Open();
    scene.Wait();
    window->Back();
    scene.Wait();
    EXPECT_EQ(badge(), 0);
}

TEST(Inventory, FollowsWhatComesWhileItIsOpen) {
    InterfaceScene scene;
    auto inventory = Player::Inventory();
    inventory->AddItem("2400", 3, Kind::cash_packs, false);
    auto window = scene.Window<UIWindowInventory>();
    window->Open();
    scene.Wait();
    inventory->AddItem("2400", 2, Kind::cash_packs, false);
    inventory->AddItem("2701", 1, Kind::power_packs, false);
    scene.Wait();
    auto panel = window->ViewInstance<UIInventoryView>()->_basicInfoPanel;
    EXPECT_EQ(panel->assignedData->itemId, "2400");
    // The picker follows the total, 3 held and 2 more, and the power pack that came last doesn't
    // take over the panel.
    EXPECT_EQ(panel->_amountPicker->maxValue, 5);
    window->Back();
    scene.Wait();
    auto badge = [] { return NotificationRegistry::Instance->NotificationLibrary.Get("Home/Inventory", 0); };
    EXPECT_EQ(badge(), 0) << "it was seen";
    // Flags are a hidden kind, so AddItem neither calls the manager's counter nor raises the
    // inventory's flag.
    inventory->AddItem("70080", 1, Kind::flags);
    EXPECT_EQ(badge(), 0) << "flags aren't there";
}
