/*
 * Dresses hero models from the game's database and counts what hangs on them. The first test
 * changes the player's records and calls Initialize after each change, because that is when the
 * model reads them. The second asks for three torsos without a pause and expects only the last to
 * remain once the loads have had time to finish.
 */
#include "game/characters/models/CapoLevelRenderer.h"

#include "game/army/HeroesManager.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/render/ui/RenderComponents.h"
#include "game/world/TestHome.h"

// What the player gives to a hero, its model carries.
TEST(CapoLevelRenderer, WearsTheGearOfItsHero) {
    TestHome home;
    auto kasumi = Database::Characters()->GetHeroData(8003);
    auto own = New<HeroServerDataItem>(8003, 1, 0, true, "", "", "", 0);
    Managers::Heroes()->ServerData = {own};
    auto give = [&](std::string& slot, int id, const char* part) {
        // slot refers to a field of own, which the hero manager shares, so the id written here is
        // what the hero wears. The record is filed under the same text, so the slot leads to it.
        slot = ToText(id);
        Managers::Attachments()->_data.Set(slot, New<AttachmentServerData>(slot, 1, id, 8003, List<int>{}, part));
    };
    auto hero = kasumi->GetLevelPrefab(1)->Copy()->Get<CapoLevelRenderer>();
    auto wears = [&](CapoAttachmentType slot) { return hero->_attachmentObjects[slot].Count(); };

    hero->Initialize(kasumi, LodQualityEnum::Low);
    // Without gear the early SetWeaponPrefab(nullptr) decides: no copies and the holder switched
    // off.
    EXPECT_TRUE(hero->_weaponObjects.Empty());
    EXPECT_FALSE(hero->handHolder_Right->IsSelfActive());

    give(own->AssignedWeaponId, 50000, "WEAPON");  // blades come in pairs
    give(own->assignedTorsoArmor, 60000, "TORSO");
    give(own->assignedLegArmor, 60001, "LEGS");
    hero->Object()->SetActive(false);  // as after a battle, before it is back on its altar
    hero->Initialize(kasumi, LodQualityEnum::Low);
    EXPECT_EQ(hero->_weaponObjects.Count(), 2);
    EXPECT_TRUE(hero->handHolder_Left->IsSelfActive());
    EXPECT_EQ(wears(CapoAttachmentType::TORSO), 1);
    // One piece of armour may consist of several parts; these legs bring two.
    EXPECT_EQ(wears(CapoAttachmentType::LEGS), 2);

    // A single weapon after a pair: both old blades must go and the left holder must be hidden.
    // The child count of the right hand would betray a blade left behind.
    give(own->AssignedWeaponId, 50103, "WEAPON");
    own->assignedTorsoArmor = "";
    hero->Initialize(kasumi, LodQualityEnum::Low);
    EXPECT_EQ(hero->_weaponObjects.Count(), 1);
    EXPECT_EQ(hero->handHolder_Right->ChildCount(), 1);
    EXPECT_FALSE(hero->handHolder_Left->IsSelfActive());
    EXPECT_EQ(wears(CapoAttachmentType::TORSO), 0);
}

TEST(CapoLevelRenderer, ShowsOnlyTheArmourThatWasAskedForLast) {
    TestHome home;
    auto mira = Database::Characters()->GetHeroData(8000);
    Ref<CapoLevelRendererHighPoly> hero = mira->_prefabHighPoly.LoadNow()->Copy()->Get<CapoLevelRendererHighPoly>();
    // SetArmorChip loads nothing without a holder, so the test hangs one under the model.
    hero->armorHolderTroso = SceneObject::Make("Holder", hero->Object());
    hero->Initialize(mira, LodQualityEnum::High);
    for (int id : {60000, 60010, 60020})
        hero->SetArmorBody(Database::Gear()->GetGearDataById(id, CapoAttachmentType::TORSO));
    home.Wait(0.5f);
    EXPECT_EQ(hero->armorHolderTroso->ChildCount(), 1);
    EXPECT_EQ(hero->torsoArmorObject, hero->armorHolderTroso->FirstChild());
    // Null asks for no armour, which must remove the loaded piece and not just start no new one.
    hero->SetArmorBody(nullptr);
    home.Wait(0.1f);
    EXPECT_EQ(hero->armorHolderTroso->ChildCount(), 0);
}
