/*
 * Checks the arithmetic of ratings, the wording and strength of perks, and the way of a new piece
 * into map, inventory and notification. The first test builds its own definitions, while the later
 * ones read the real database through an InterfaceScene. The last test is one story whose steps
 * build on each other, so their order matters.
 */
#include "game/army/HeroesManager.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/GearModules.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/UIDismantleModeInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIBetterGearNotification.h"
#include "game/ui/InterfaceScene.h"

// Makes a piece whose definition has a single level. Setting the definition by hand fills the
// piece's cache, so the gear database is not asked for the made-up id 1.
static AttachmentServerData Piece(const char* slot, CapoClassType heroClass, AttachmentServerInfo::LevelInfo numbers) {
    Ref<AttachmentData> definition = engine::Asset::Create<AttachmentData>();
    definition->compatibleCapoClass = heroClass;
    definition->_levels = {numbers};
    AttachmentServerData piece("7", 1, 1, 0, {}, slot);
    piece.SetAttachmentData(definition);
    return piece;
}

TEST(Gear, RatesWeaponsByDamageAndArmourByHitPoints) {
    TestGround ground;
    AttachmentServerInfo::LevelInfo numbers;
    numbers.damagePerHit = 90;
    numbers.firerate = 0.8f;
    numbers.hitpoints = 33.9f;
    auto axe = Piece("WEAPON", CapoClassType::Tank, numbers), vest = Piece("TORSO", CapoClassType::Tank, numbers);
    // 90 damage over 0.8 + 1 seconds.
    EXPECT_EQ(axe.OverallRating(), 50);
    EXPECT_EQ(axe.OverallRatingUpgrade(), 50) << "the last level stays";
    EXPECT_EQ(axe.SecondStatValue(), 33);
    EXPECT_EQ(vest.OverallRating(), 33);
    // The same numbers with the roles swapped: for armour, hit points lead and damage comes
    // second.
    EXPECT_EQ(vest.SecondStatValue(), 90);
    // With no damage for a single hit, the damage comes from dps, here 42.7.
    numbers.damagePerHit = 0;
    numbers.dps = 42.7f;
    auto pistol = Piece("WEAPON", CapoClassType::Support, numbers);
    EXPECT_EQ(pistol.MainStatValue(), 42);
    EXPECT_EQ(pistol.valueDPS(), 43);
    // 42 / (0.8 + 0.5) is about 32.3; the damage is cut before it is divided.
    EXPECT_EQ(pistol.OverallRating(), 32);
}

TEST(Gear, PerksSayWhatTheyDo) {
    WModuleTable table;
    table.type = "Armor";
    // Tier 1 is the second pair, and its 30 percent off a hit leaves the 70 expected below.
    table.types = {{1, {{0, 12}, {0, 30}}}};
    auto module = table.CreateModule(CapoAttachmentType::TORSO, 1);
    EXPECT_EQ(module->amount, 70) << "what is left of a hit";
    EXPECT_EQ(module->Chance, 100);

    InterfaceScene scene;
    EXPECT_EQ(Database::Gear()->GetModule(1)->GetDescription(CapoAttachmentType::WEAPON, 1), "+10% damage");
}

TEST(Gear, ComesIntoTheInventoryAndTellsWhenItIsBetter) {
    InterfaceScene scene;
    auto gear = Managers::Attachments();
    auto hero = Managers::Heroes()->LocalHeroData()[0];
    hero->ServerItem()->SetIsAvailable(true);
    int common = 60000, legendary = 60030;
    // Tries three vests to find the one for this hero's class; the legendary version has an id 30
    // above the common one. A match at 40 gives 60040 and 60070.
    for (int offset : {0, 40, 80})
        if (gear->GetAttachmentDataById(60000 + offset, CapoAttachmentType::TORSO)->compatibleCapoClass ==
            hero->ClassType())
            common = 60000 + offset, legendary = 60030 + offset;
    auto slot = CapoAttachmentType::TORSO;
    // The notification state is static and may hold something from before, so it is cleared to
    // make sure that the new piece is what raises it.
    UIBetterGearNotification::OnClearAttachmentNotifications();
    UIBetterGearNotification::UpdateHomeNotificationState();

    gear->AddAttachment("good", 1, legendary, "torso", {});
    EXPECT_TRUE(UIBetterGearNotification::HasHomeNotification());
    EXPECT_TRUE(UIBetterGearNotification::GetHomeNotificationPrefsState(hero->ClassType(), slot));
    EXPECT_TRUE(UIBetterGearNotification::HasBetterGear(hero, slot));
    // Lowered by hand, so that the next check can pass just because the home data, though empty,
    // works the state out again.
    UIBetterGearNotification::SetHasHomeNotification(false);
    gear->OnHomeDataReceived({});
    EXPECT_TRUE(UIBetterGearNotification::HasHomeNotification()) << "after a restart, too";
    EXPECT_EQ(Player::Inventory()->GetItemCount(ToText(legendary), CollectionItemType::torso), 1);
    EXPECT_FALSE(UIBetterGearNotification::IsBetter(gear->AddAttachment("plain", 1, common, "torso", {})));
    EXPECT_EQ(gear->SortedData().Last()->id, "good");

    // The repeated call returns the piece already in the map, and writing to it marks the vest as
    // worn by hero 1.
    gear->AddAttachment("good", 1, legendary, "torso", {})->assignedCapo = 1;  // told twice
    gear->RemoveAttachmentDataByID("plain");
    EXPECT_FALSE(UIBetterGearNotification::HasBetterGear(hero, slot)) << "somebody else wears it";
    // The home notification outlasts the assignment; it goes once the piece is forgotten below.
    EXPECT_TRUE(UIBetterGearNotification::HasHomeNotification());
    DismantleRewards::Forget({"good"});
    EXPECT_FALSE(UIBetterGearNotification::HasHomeNotification()) << "it was taken apart";
}
