// What developers use beside the game.
#include <gtest/gtest.h>

#include "engine/draw/LevelOfDetail.h"
#include "engine/motion/Animator.h"
#include "engine/platform/Clipboard.h"
#include "engine/sound/Sound.h"
#include "engine/ui/TextInput.h"
#include "game/boot/HelloServer.h"
#include "game/boot/StartRoad.h"
#include "game/boot/SystemController.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/projectiles/ProjectileLauncher.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/devtools/ArtTestScenes.h"
#include "game/devtools/CombatDebugging.h"
#include "game/devtools/DebugProfilePanel.h"
#include "game/devtools/DevLogs.h"
#include "game/devtools/DeveloperPanel.h"
#include "game/devtools/Diagnostics.h"
#include "game/devtools/MapBuilderWindow.h"
#include "game/devtools/Sandbox.h"
#include "game/devtools/TestingOpts.h"
#include "game/devtools/VfxTestScenes.h"
#include "game/rules/Start.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/hud/NotificationSystemUI.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "server/core/Home.h"
#include "server/core/Realm.h"
#include "server/subjects/Army.h"

namespace {
// Opens the developer panel and switches it on for a test. The waits let the panel come into being
// before it is searched for, and settle after the toggle.
struct Tools : InterfaceScene {
    Ref<DeveloperPanel> panel;
    Tools() {
        DeveloperPanel::Open();
        Wait();
        panel = SceneObject::FindAll<DeveloperPanel>().First();
        panel->Toggle();
        Wait();
    }
    template <class T>
    Ptr<T> Page() {
        return panel->Object()->GetBelow<T>(true);
    }
};
struct DevelopersStart : StartRoad {
    DevelopersStart() : StartRoad("developers") {}
};
}  // namespace

// Follows the login address through four situations: panel open, server chosen, development off
// with a custom target but no address set yet, and the same with one. Only the second and the last
// may change it.
TEST_F(DevelopersStart, LeadsElsewhereOnlyWhereTheyChoseSoAndOnlyWithTheirScreen) {
    Arrive();
    std::string address = HelloServer::LoginServer();
    Log::SetDevelopment(true);
    DeveloperPanel::Open();
    App::StepFor(0.1f);
    SceneObject::FindAll<DeveloperPanel>().First()->Toggle();
    App::StepFor(0.1f);
    EXPECT_EQ(HelloServer::LoginServer(), address);
    SceneObject::FindAll<DebugProfilePanel>().First()->OnSwitchServer(int(TargetServer::Dev));
    EXPECT_EQ(HelloServer::LoginServer(), ConfigurationContainer::DevUrl());

    // With development off, the choice of Dev made above must have no effect any more.
    Log::SetDevelopment(false);
    SystemController::Instance->configuration->TargetServer = TargetServer::Custom;  // as the next start finds it
    EXPECT_EQ(HelloServer::LoginServer(), address);
    // The address is used whole, with its scheme and port.
    SystemController::Instance->configuration->CustomServerIP = "https://game.example:8443";  // behind a proxy
    EXPECT_EQ(HelloServer::LoginServer(), "https://game.example:8443");
}

TEST(Developers, TryOutNotices) {
    Tools tools;
    engine::Input::SetKey(engine::Key::N, true);
    tools.Wait(0.5f);
    auto notices = tools.root->GetBelow<NotificationSystemUI>();
    EXPECT_EQ(notices->innerNotify.Count(), 10);
    // Compared with the entry's own count instead of a fixed number, so the test holds however
    // many notices half a second brings.
    EXPECT_EQ(notices->txtCount->Text(), Format("+{0}", notices->innerNotify[0].count));
    engine::Input::SetKey(engine::Key::N, false);
}

TEST(Developers, KeepMapsOfTheirOwn) {
    Tools tools;
    auto maps = tools.Page<MapBuilderWindow>();
    maps->Object()->SetActive(true);
    maps->OnNew();
    maps->OnEditMetadata();
    maps->map_name_editable->SetText("island");
    maps->map_combat_time_editable->SetText("90");
    maps->OnSaveMetadata();
    maps->OnCopy();
    // Back to the first map: its second copy finds "island copy" taken and becomes "island copy
    // copy".
    maps->OnSelectMap("island");
    maps->OnCopy();
    auto names = FileSaveManager::LoadAllMaps();
    // Sorted, so that the comparison does not depend on the order in which the maps are listed.
    names.Sort();
    EXPECT_EQ(Join("|", names), "island|island copy|island copy copy");
    EXPECT_EQ(maps->map_combat_time->Text(), "90");
    for (auto name : {"", "../island", "a/b"}) {  // the map would be gone
        maps->map_name_editable->SetText(name);
        maps->OnSaveMetadata();
    }
    // Still three, so none of the refused names cost a map.
    EXPECT_EQ(FileSaveManager::LoadAllMaps().Count(), 3);
    maps->AddToClipBoard(false);
    // The new map has no buildings yet, so the copied list is empty.
    EXPECT_EQ(engine::Clipboard::Text(), "[]");
    // Nothing is selected in between, so each delete has to move on to a map that is left.
    for (int i = 0; i < 3; i++) maps->OnDelete();
    EXPECT_EQ(maps->map_size->Text(), "-1 x -1");
    // Copying the base puts buildings on the map; one with id 5000 at level 1 stands for them all
    // in the check.
    maps->OnCopyBase();
    maps->AddToClipBoard(false);
    EXPECT_TRUE(Contains(engine::Clipboard::Text(), "{id:5000,level:1,position:")) << engine::Clipboard::Text();
}

TEST(Developers, SetUpHeroesWithTheirGear) {
    Tools tools;
    auto page = tools.Page<SandboxCapoItem>();
    auto hero = New<HeroInstanceInfo>();
    hero->id = 8000;
    hero->level = 7;
    hero->weapon = New<HeroInstanceInfo::AttachmentContainer>();
    hero->weapon->id = 50000;
    hero->weapon->level = 3;
    // Writes the hero to the page and reads it back, so both directions have to agree. legs was
    // never set and comes back as a container with id 0, not as null.
    page->SetHeroInfo(hero);
    auto read = page->GetHeroInfo();
    EXPECT_EQ(
        Format("{0} {1} {2} {3} {4}", read->id, read->level, read->weapon->id, read->weapon->level, read->legs->id),
        "8000 7 50000 3 0");
    // Too high a level on purpose: asking for the level data has to correct the input.
    page->levelInput->SetText("9999");
    page->OnButtonGetLevelData();
    EXPECT_NE(page->levelInput->Text(), "9999");
}

TEST(Developers, SeeTheLogAndRunTests) {
    Tools tools;
    auto logs = tools.Page<DevLogs>();
    // Sent through the ordinary log instead of HandleLog, so the way from there to the page is
    // tested as well.
    Log::Warning("the bridge is up");
    tools.Wait();
    EXPECT_TRUE(Contains(logs->GetAllLogString(), "the bridge is up"));
    // The first line kept also makes the first row, so index 0 exists by now.
    EXPECT_GT(logs->_instantiatedMsgObjs[0]->Get<LogHandlerItem>()->textComp->TextWidth(), 100) << "it can be read";
    tools.panel->argument->SetText("600");
    tools.panel->RunTest("TestChunk");
    EXPECT_TRUE(tools.hub->ActiveWorld()->Object()->FindBelow("DebugChunk"));
    auto autoWin = tools.Page<TesterMode>();
    autoWin->Toggle();
    EXPECT_EQ(autoWin->Get<UIGameButton>()->Title()->Text(), "Auto win: on");
    // The block's place comes from CSimulationDraw, so that gets a pivot before Create is called.
    CSimulationDraw::_fieldPivot = SceneObject::Make();
    Ref<DebugBlock> block = DebugBlock::Create({10, 10}, Color::Red, 0.5f, 0.2f);
    EXPECT_FALSE(block->showed);
    // Due at 0.2 seconds, the block is shown by 0.4. It lives 0.5 from then on, to about 0.7, so
    // it is gone by 1.0, and the Ref turns false with it.
    tools.Wait(0.4f);
    EXPECT_TRUE(block->showed);
    tools.Wait(0.6f);
    EXPECT_FALSE(block);
}

TEST(Developers, WinFightsInARowAndHearTheirMusic) {
    Tools tools;
    // Prepares the player on the server: a building at level 5 and ten units, so that there is an
    // army to fight with.
    tools.Server().Run([&] {
        ServerPlayer& player = tools.Server().FindPlayer(tools.PlayerId());
        Home::EditBuilding(player, "s1").level = 5;
        Rules::AddUnits(player.Edit<ArmyState>().army.units, Rules::StartUnit, 10);
    });
    // Drops earlier sounds, so that only the music of the two fights is counted.
    engine::Sound::ForgetPosts();
    tools.panel->argument->SetText("2");
    tools.panel->Fight("GoFightFewTimes");
    // Has to be long enough for both fights and the way home, which the last line checks.
    tools.Wait(20);
    EXPECT_EQ(engine::Sound::Posts().CountOf([](auto& post) { return post.event == "battleMusicEvent"; }), 2);
    EXPECT_TRUE(WorldSettingsData::Current().isHomeWorld);
}

TEST(Developers, MeasureDamageFromTheFirstHitOn) {
    TestGround ground;
    // The loop goes over the addresses of the Ref fields, so that each label ends up in the meter
    // itself and not in a copy.
    auto meter = SceneObject::MakeWith<DPSMeter>();
    for (auto label :
         {&meter->txtDps, &meter->txtHits, &meter->txtTotalDamage, &meter->txtTimePassed, &meter->txtLastHit})
        *label = SceneObject::MakeWith<Label>();
    meter->containerValues = SceneObject::Make();
    meter->Init();
    for (float damage : {50.0f, 100.0f}) meter->OnHit(damage);
    // Both hits fall in the same moment, so there is no time yet to work out a rate from.
    EXPECT_EQ(meter->txtDps->Text(), "DPS: TBD");
    App::StepFor(2);
    meter->OnHit(100);
    // The first hit only starts the measurement: of 50, 100 and 100 the meter counts two hits and
    // 100 + 100 = 200.
    EXPECT_EQ(meter->txtHits->Text() + " " + meter->txtTotalDamage->Text(), "hits: 0002 Damage: 0000200.00");
    EXPECT_NE(meter->txtDps->Text(), "DPS: TBD");
}

TEST(Developers, LookAtModelsAndDefences) {
    TestGround ground;
    Scenes::Load("Defences");
    App::StepFor(2.2f);
    auto impacts = SceneObject::FindAll<ParticlePlay>();
    EXPECT_EQ(impacts.CountOf([](auto* impact) { return impact->IsActive(); }), 7) << "all but the whale's slow one";

    Scenes::Load("Models");
    App::StepFor(3);
    EXPECT_EQ(SceneObject::FindAll<engine::LevelOfDetail>().First()->Current(), 0);
    for (auto* dancer : SceneObject::FindAll<VATPlay>()) EXPECT_EQ(dancer->currentIndexVATAnimation, 2);

    auto viewer = SceneObject::FindAll<ArtTestLandDecor>().First();
    // These choices have to swap the normal list for the legendary one, whose second entry leads
    // to the unlit variant.
    viewer->dropDownRarity->SetIndex(1);
    viewer->dropDownLv->SetIndex(2);
    EXPECT_FALSE(viewer->scrollNormal->IsActive());
    ASSERT_EQ(viewer->itemLandLegendaryParent->ChildCount(), 2) << "with light and without";
    viewer->itemLandLegendaryParent->Child(1)->Get<UIGameButton>()->OnClicked.Raise(nullptr);
    EXPECT_EQ(viewer->currentLandSelected->GetBelow<engine::Renderer>()->Current()->shader->name, "Unlit");

    Scenes::Load("Figures");
    App::StepFor(0.1f);
    auto figures = SceneObject::FindAll<CharacterTestUtilty>().First();
    auto buttons = SceneObject::FindAll<UIGameButton>();
    // A tap on the screen and not a call to Show, so that the button's link to the figures is
    // tested too. The animators have to reach Run from it.
    engine::Finger().Tap(
        (*buttons.Find([](auto* one) { return one->Object()->name == "move"; }))->Object()->Rect()->ScreenPosition());
    App::StepFor(0.5f);
    EXPECT_TRUE(figures->Object()->GetBelow<Animator>()->State().Is("Run"));
}

TEST(Developers, LetABuildingFireUntilTheNextPress) {
    TestGround ground;
    Scenes::Load("Effects");
    App::StepFor(1.2f);
    // Presses and releases the space bar once, waits, and tells how many projectiles exist at the
    // end.
    auto press = [](float seconds) {
        engine::Input::SetKey(engine::Key::Space, true);
        App::StepFor(0.1f);
        engine::Input::SetKey(engine::Key::Space, false);
        App::StepFor(seconds);
        return SceneObject::FindAll<ProjectileScript>().Count();
    };
    // The first press starts the fire, which goes on without the key being held.
    EXPECT_GE(press(1), 3);
    // The second press stops it, and four seconds are enough for the shots still in flight to end.
    EXPECT_EQ(press(4), 0) << "they burst on the ground";
}

// Effects in battles ask it, too.
TEST(Developers, CollectEffectsInTheirOrder) {
    TestGround ground;
    auto top = SceneObject::Make("top"), a = SceneObject::Make("a", top);
    SceneObject::Make("a1", a);
    SceneObject::Make("b", top);
    ControllerCommon common;
    // Each branch is followed down before the next one, so top gives a, a1, b, without top itself.
    // The second call adds to the list instead of starting it anew, hence the a1 at the end.
    common.GetChildRecursive(top);
    common.GetChildRecursive(a);
    std::string names;
    for (auto& child : common.listOfChildren) names += child->name + " ";
    EXPECT_EQ(names, "a a1 b a1 ");
    auto control = SceneObject::MakeWith<BuildingController>();
    control->UnitsVfx = {New<UnitsStateVfx>("Ice"), New<UnitsStateVfx>("Ice")};
    // Where two share a tag the first one is given, and upper and lower case count.
    EXPECT_EQ(control->GetVfxFromTag("Ice"), control->UnitsVfx[0]);
    EXPECT_FALSE(control->GetVfxFromTag("ice"));
}
