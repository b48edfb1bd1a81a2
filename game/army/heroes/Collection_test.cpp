/*
 * Plays through the hero screens with a client and a server and checks what the player would see:
 * gear put on and taken off, taps kept from the base, another player's hero, ability films, the
 * dressing room and a level-up on the altar. Each test builds its own InterfaceScene. Waits follow
 * the actions because windows, answers and models need time to settle before they are checked.
 */
#include "engine/input/Input.h"
#include "game/army/HeroesManager.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/heroes/HeroGear.h"
#include "game/army/heroes/UICapoAttachment.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/characters/models/CapoLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/ui/DressingRoom.h"
#include "game/gear/ui/RodoVadavezuriManager.h"
#include "game/hud/HoveringHeroAbility.h"
#include "game/shop/ShopBuildingRenderer.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Gear.h"

static constexpr int Mira = 8000, Jacket = 60000;

TEST(Collection, DressesAHeroOnItsStage) {
    InterfaceScene scene;
    auto server = [&](auto act) { scene.Server().Run([&] { act(scene.Server().FindPlayer(scene.PlayerId())); }); };
    server([](auto& player) { Purse::GrantItem(player, ToText(Jacket), 1); });
    // The grant went straight into the server's data, so the client starts anew to load it.
    scene.Restart();
    auto press = [&](const char* button) {
        // ASSERT_TRUE returns from this lambda alone, which therefore has to return void; the test
        // itself goes on.
        auto found = scene.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        scene.Tap(found);
        scene.Wait(1);
    };
    auto expectJacket = [&](bool worn) {
        // The same fact is checked in the client's record, in the server's and on the model, since
        // these are separate and could disagree.
        auto mira = Database::Characters()->GetHeroData(Mira);
        EXPECT_EQ(HeroGear::Worn(mira, CapoAttachmentType::TORSO) != nullptr, worn);
        server([&](auto& player) { EXPECT_EQ(Gear::Worn(player, Mira, "TORSO") != nullptr, worn); });
        // The bool serves as a count here: 1 piece when worn, 0 when not.
        EXPECT_EQ(RodoVadavezuriManager::CurrentCapo()->_attachmentObjects[CapoAttachmentType::TORSO].Count(), worn);
        auto altar = scene.hub->PrimaryWorld()->GetAllHeroesAltars()[0];
        EXPECT_TRUE(altar->placedHero->Object()->IsBelow(altar->Object())) << "it goes with its altar";
    };
    press("heroes");
    expectJacket(false);
    press("changeTorsoArmorButton");
    press("attachmentAssignButton");
    expectJacket(true);
    press("attachmentRemoveButton");
    expectJacket(false);
    auto heroes = scene.Window<UIWindowCollection>();
    heroes->Back();  // the phone's back key
    // Going back from the gear choice must leave the collection itself open.
    EXPECT_TRUE(heroes->isOpen());
    press("upgradeButton");
    // The upgrade screen takes the collection's place, and closing it further down has to bring
    // the collection back.
    EXPECT_FALSE(heroes->isOpen());
    press("changeWeapon");
    press("back");
    press("close");
    EXPECT_TRUE(heroes->isOpen());
    EXPECT_TRUE(SceneLoader::SceneIsLoaded("RodoVadavezuri")) << "on their stage";
    press("changeTorsoArmorButton");
    press("close");
    // Closing for good unloads the stage as well, while the detour through the upgrade screen had
    // to leave it loaded.
    EXPECT_FALSE(SceneLoader::SceneIsLoaded("RodoVadavezuri"));
    EXPECT_FALSE(scene.Window<UIWindowCollection>()->isOpen());
}

TEST(Collection, LetsNoTapThroughToTheBase) {
    InterfaceScene scene;
    scene.Tap(scene.Find<UIGameButton>("heroes"));
    scene.Wait(1);
    auto above = [&](Velmo::Building* building) {
        return scene.hub->MainCamera()->WorldToScreen(building->Object()->Position()).XY();
    };
    // Picks a building whose point on the screen has nothing that catches pointers; a tap on a
    // button there would prove nothing about the base.
    auto free = [&](auto& each) { return engine::Pointers::HitsAt(above(each)).Empty(); };
    auto buildings = scene.hub->PrimaryWorld()->GetBuildings();
    auto behind = buildings.Find(free);
    ASSERT_TRUE(behind);
    engine::Finger().Tap(above(*behind));
    scene.Wait(0.5f);
    EXPECT_FALSE(Velmo::Environment::IsSelected());
}

TEST(Collection, TellsOfAHeroWithItsWeaponsInItsHands) {
    InterfaceScene scene;
    scene.Window<UIWindowCharacterInfo>()->Open(Database::Characters()->GetHeroData(Mira));
    scene.Wait(0.5f);
    auto figure = ShopBuildingRenderer::instance->Object()->GetBelow<CapoLevelRenderer>();
    EXPECT_EQ(figure->_weaponObjects.Count(), 2);
}

TEST(Collection, ShowsAnothersHeroInItsOwnGear) {
    InterfaceScene scene;
    auto hero = New<HeroInstanceInfo>();
    hero->id = Mira;
    hero->level = 2;
    hero->InitAttachments();
    UIWindowCollection::OpenCapoInfo(hero, nullptr, false);
    scene.Wait(1);
    auto hitpoints = [&] { return scene.Find<Label>("capoBaseHitpoints")->Text(); };
    // The text gains a bracket once gear is worn, so there must be none for a bare hero.
    EXPECT_EQ(hitpoints().find('('), std::string::npos) << hitpoints();
    scene.Window<UIWindowCollection>()->Close();
    scene.Wait(1);
    auto jacket = New<HeroInstanceInfo::AttachmentContainer>();
    jacket->id = Jacket;
    jacket->level = 1;
    jacket->type = CapoAttachmentType::TORSO;
    // The jacket goes onto this record alone, so the bracket below has to come from the hero
    // handed over and not from the player's own Mira.
    hero->SetAttachment(jacket);
    UIWindowCollection::OpenCapoInfo(hero, nullptr, false);
    scene.Wait(1);
    EXPECT_NE(hitpoints().find('('), std::string::npos) << hitpoints();
}

TEST(Collection, FilmsTheAbilityOfEveryHero) {
    InterfaceScene scene;
    scene.Tap(scene.Find<UIGameButton>("heroes"));
    scene.Wait(1);
    scene.Tap(scene.Find<UIGameButton>("film"));
    scene.Wait(0.5f);
    auto popup = HoveringPopups::HeroAbilityInfoVideo();
    ASSERT_TRUE(popup->mainTexture->IsActive());
    auto first = popup->mainTexture->GetUv();
    scene.Wait(0.5f);
    // The film plays by moving the texture's UV, so a different x half a second later shows that
    // it runs.
    EXPECT_NE(popup->mainTexture->GetUv().x, first.x);
    for (auto& hero : Database::Characters()->HeroListData) {
        // One popup is handed hero after hero; the id in the message tells whose film is missing.
        popup->Init(hero);
        scene.Wait(0.2f);
        EXPECT_TRUE(popup->mainTexture->GetTexture()) << hero->id();
    }
}

TEST(DressingRoom, ShowsEachHeroInTheGearOfItsClass) {
    InterfaceScene scene;
    Json view = Json::Parse(R"({ "view": "DressingRoom", "at": "fill", "row": [
        { "column": [ { "button": "hero" } ] }, { "column": [ { "button": "weapons" } ] },
        { "column": [ { "button": "torso" } ] }, { "column": [ { "button": "legs" } ] } ] })");
    std::unique_ptr<SceneObject> sample(Templates::Build(view, "dressing room"));
    // The room under test is a copy placed in the scene; the sample stays outside it and is freed
    // by its unique_ptr.
    auto room = sample->Copy(scene.root)->Get<DressingRoom>();
    scene.Wait();
    room->Dress(Database::Characters()->GetHeroData(Mira));
    scene.Wait();
    EXPECT_EQ(room->_torso->Object()->Parent()->ChildCount(), 5);  // the sample, and one of each rarity
    room->Wear(Database::Armor()->GetArmorDataById(Jacket));
    scene.Wait();
    EXPECT_EQ(room->_loadedCharacter->Get<CapoLevelRenderer>()->_attachmentObjects[CapoAttachmentType::TORSO].Count(),
              1);
}

TEST(HeroesManager, GivesTheHeroOnItsAltarTheLookOfItsNewLevel) {
    InterfaceScene scene;
    auto hero = scene.hub->PrimaryWorld()->GetAllHeroesAltars().First()->placedHero;
    // From 9, one step of upgrade has to give 10. The first altar must hold Mira, whose id the
    // upgrade names below.
    hero->charData->ServerItem()->Level = 9;
    Ref<SceneObject> before = hero->LevelRenderer->Object();
    Managers::Heroes()->OnAddUnitUpgrade(Mira, 1, "r1");
    scene.Wait(2);
    EXPECT_EQ(hero->charData->Level(), 10);
    // A Ref reads as null once its object is destroyed, so this tells a newly built model from the
    // old one kept.
    EXPECT_TRUE(!before && hero->LevelRenderer);
}
