/*
 * Checks that looks follow their buildings: damage, upgrades, skins, aiming, stock, training,
 * traps and scaffolds. A test makes a look from a template or takes it from a placed building,
 * then fires events or calls the renderer, lets the app step, and reads what is active, where it
 * is or what its material holds. TestBase and TestHome supply a world with buildings, while
 * TestGround is used where the look is enough by itself.
 */
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/army/RecruitmentManager.h"
#include "game/combat/presentation/defences/DefenceRenderers.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/events/DataObject.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/market/SkinLogic.h"
#include "game/render/quality/ColorScheme.h"
#include "game/render/renderers/InfernalTowerRenderer.h"
#include "game/render/renderers/ProducerRenderer.h"
#include "game/render/renderers/RecruitBuildingRenderer.h"
#include "game/render/renderers/ShiftTowerRenderer.h"
#include "game/render/renderers/StorageRenderer.h"
#include "game/render/renderers/TrapRenderer.h"
#include "game/render/renderers/VatAnimator.h"
#include "game/render/renderers/WorldObjectScafolding.h"
#include "game/render/ui/RenderComponents.h"
#include "game/ui/InterfaceScene.h"
#include "game/world/TestBase.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/KindRenderers.h"
#include "game/world/defence/DefenseBuilding.h"

template <class T>
static Ptr<T> Look(const std::string& name) {
    auto renderer = Templates::Make<T>("looks/" + name);
    // Gives the new object a frame before the test touches it.
    App::Step();
    return renderer;
}
// Which of them is shown; -1: none.
static int Shown(const List<Ref<SceneObject>>& models) {
    // Looks at the model's own switch, so a hidden parent does not matter.
    return models.FindIndex([](auto& model) { return model->IsSelfActive(); });
}

TEST(BuildingLooks, FollowTheirBuilding) {
    TestBase base;
    auto turret = base.Place<Velmo::Turret>(10, 10, 3);
    auto look = Templates::Make<BuildingRenderer>("looks/turret_1", turret->Object());
    auto effect = SceneObject::Make("glow", look->Object());
    look->visualEffects = {effect};
    look->SetRubble(SceneObject::Make("rubble", look->Object()));
    // Starts hidden, so that finding it active later proves that the event showed it.
    look->rubble()->SetActive(false);
    look->SetHandler(turret);
    App::Step();
    auto tell = [&](const char* event, float hitpoints = 0) {
        turret->onEvent.FireEvent(event, New<DataObject>("hitpoints", hitpoints));
    };
    auto model = look->Assign("BuildingContainer");

    tell("BUILDING_UPGRADE_STARTED");
    EXPECT_FALSE(effect->IsActive());
    tell("BUILDING_UPGRADE_FINISHED");
    EXPECT_TRUE(effect->IsActive());
    // Zero hitpoints swap the model for the rubble; the 5 below must swap them back.
    tell("HITPOINTS_CHANGED", 0);
    EXPECT_FALSE(model->IsActive());
    EXPECT_TRUE(look->rubble()->IsActive());
    tell("HITPOINTS_CHANGED", 5);
    EXPECT_TRUE(model->IsActive());
    EXPECT_FALSE(look->rubble()->IsActive());
    EXPECT_FALSE(look->Assign("DestructionSite")->IsActive());
    // A Ref turns false once its object is destroyed, which shows here that setting the level
    // replaced the look.
    Ref<BuildingRenderer> replaced = look;
    tell("BUILDING_LEVEL_SET");
    App::Step();
    EXPECT_FALSE(replaced);
}

TEST(BuildingLooks, NoGlintStaysAfterTheRubble) {
    TestBase base;
    auto look = Look<HeadquartersRenderer>("headquarters_1");
    look->SetAlive(false);
    for (int i = 0; i < 60; i++) App::Step(0.1f);
    look->SetAlive(true);
    int shown = 0;
    // The count is raised after each step, 60 times in all. The runner has to appear at least once
    // but be active in fewer than 40 steps, so it may not stay on.
    for (int i = 0; i < 60; i++, shown += look->_textureRunner->IsActive()) App::Step(0.1f);
    EXPECT_GT(shown, 0);
    EXPECT_LT(shown, 40);
}

TEST(BuildingLooks, AHitShowsOnOneBuildingOnly) {
    TestGround ground;
    auto hit = Look<BuildingRenderer>("cottage_1"), other = Look<BuildingRenderer>("cottage_1");
    auto glow = [](Ptr<BuildingRenderer> look) {
        return look->meshRenderers().First()->Current()->GetFloat("_BlinkIntensity");
    };
    hit->StartBlink({1, 0, 0, 1}, 0.4f);
    hit->StartBounce({1, 0}, 0.4f, 0.5f);
    // The blink is given 0.4: it is read halfway at 0.2, and again at 0.5 when it has to be over.
    App::StepFor(0.2f);
    EXPECT_GT(glow(hit), 0.5f);
    // Both looks come from one template, so a blink written to a shared material would show here.
    EXPECT_EQ(glow(other), 0);
    App::StepFor(0.3f);
    EXPECT_NEAR(glow(hit), 0, 0.01f);
}

TEST(BuildingLooks, SkinsAreChosenByTheirPlace) {
    InterfaceScene scene;
    auto look = Look<BuildingRenderer>("cottage_1");
    auto data = engine::Asset::Create<BuildingData>();
    data->buildingColorSchemes = engine::AssetStore::Need<ColorSchemeCollection>("skins of the test");
    data->buildingColorSchemes->colorSchemes.Clear();
    for (int i = 0; i < 3; i++) {
        auto skin = engine::AssetStore::Need<ColorScheme>("skin " + ToText(i));
        skin->enableColorScheme = true;
        // Red is 0, 0.5 and 1 for the three skins, so the color read back tells which one is worn.
        skin->redColor = {float(i) / 2, 0, 0, 1};
        data->buildingColorSchemes->colorSchemes.Add(skin);
    }
    look->InitializeBuildingData(data);
    auto wears = [&](int id) {
        look->SetColorScheme(id);
        App::Step();
        auto shown = look->meshRenderers().First()->Current();
        // -1 stands for a material whose color scheme is switched off.
        return shown->GetFloat("_SwitchColorScheme") > 0 ? shown->GetColor("_R_Color").r : -1;
    };
    EXPECT_EQ(wears(0), -1);  // as it was drawn
    EXPECT_EQ(wears(2), 1);
    // 7 lies past the three skins, and the look still shows the last one.
    EXPECT_EQ(wears(7), 1);
    // Unlike the first 0, which left the look undressed, a 0 after another skin puts on skin 0,
    // whose red is 0.
    EXPECT_EQ(wears(0), 0);
}

TEST(BuildingLooks, ASkinChosenWhileItsBuildingIsSelectedStays) {
    TestHome home;
    auto headquarters = home.Find(5000);
    headquarters->Select(true);
    home.Wait(0.5f);
    auto skin = New<EquippedItemData>();
    skin->color = 2;
    // The skin comes between selecting and deselecting, so deselecting must not bring back the
    // material from before it.
    headquarters->OnSkinChanged(skin, true);
    home.Wait(0.1f);
    Velmo::Environment::Deselect(true);
    home.Wait(0.1f);
    auto shown = headquarters->renderer()->meshRenderers().First()->Current();
    EXPECT_EQ(shown->GetFloat(ColorScheme::EnableColorScheme), 1);
}

TEST(DefenceLooks, GunsPointAtTheirTarget) {
    TestGround ground;
    Vector3 target{7, 0.5f, -9};
    for (const char* name : {"turret_3", "sniper-tower_1", "hidden-cannon_2"}) {
        auto look = Look<DefenseBuildingRenderer>(name);
        look->PointAt(target);
        App::StepFor(0.3f);
        auto gun = look->_rotatableWeapons.First();
        Vector3 way = (target - gun->Position()).Normalized();
        // The dot product of two unit vectors; above 0.99 the gun is less than about 8 degrees
        // off.
        EXPECT_GT(Dot(gun->Forward(), way), 0.99f) << name;
        Vector3 rest = gun->LocalPosition();
        // Shots follow each other after 0.05, so a recoil may begin while the gun is still
        // displaced. It must come back to the first rest position all the same, without drifting.
        for (int i = 0; i < 3; i++) look->LaunchShootAnimation(), App::StepFor(0.05f);
        EXPECT_GT(Distance(gun->LocalPosition(), rest), 0.01f) << name;
        App::StepFor(0.5f);
        EXPECT_LT(Distance(gun->LocalPosition(), rest), 0.001f) << name;
    }
}

TEST(ResourceLooks, ShowHowFullTheyAre) {
    TestGround ground;
    Templates::Make("data/Database");
    Database::Instance->LoadNow();
    auto farm = Look<ProducerRenderer>("flower-farm_1");
    ASSERT_EQ(farm->listOfVisuals.Count(), 4);
    EXPECT_EQ(Shown(farm->listOfVisuals), -1);
    struct Case {
        int amount, shown;
    };
    // The last of the four models is kept for a full farm: 999 of 1000 still shows model 2.
    for (auto& each : {Case{250, 0}, {999, 2}, {1000, 3}, {0, -1}}) {
        farm->SetCapacityAmount(each.amount, 1000, ResourceType::None);
        EXPECT_EQ(Shown(farm->listOfVisuals), each.shown) << each.amount;
    }
    // No room at all must show nothing, though the amount is 5.
    farm->SetCapacityAmount(5, 0, ResourceType::None);
    EXPECT_EQ(Shown(farm->listOfVisuals), -1);

    auto storage = Look<StorageRenderer>("cash-storage_2");
    ASSERT_EQ(storage->_capacityStates.Count(), 3);
    // Three states begin at just above 0, at 0.5 and at 1, so 99 percent still shows the middle
    // one.
    for (auto& each : {Case{0, -1}, {1, 0}, {50, 1}, {99, 1}, {100, 2}}) {
        storage->SetResourcePercentage(float(each.amount) / 100);
        EXPECT_EQ(Shown(storage->_capacityStates), each.shown) << each.amount;
    }
    storage->usePosition = true;
    storage->objectToPosition = SceneObject::Make("heap");
    storage->axis = {0, 1, 0};
    storage->minPosition = -1;
    storage->SetResourcePercentage(0.5f);
    // Half of the way from -1 to 0 is -0.5; x and z stay, since the axis names only y.
    EXPECT_EQ(storage->objectToPosition->LocalPosition(), Vector3(0, -0.5f, 0));
}

TEST(FactoryLooks, RestWhenTheQueueEndedWhileThePlayerWasAway) {
    TestHome home;
    auto smoke = As<RecruitBuildingRenderer>(home.Build(5106)->renderer())->_OnRecruitVFX[0];
    auto training = Managers::Recruitment();
    training->OnTrainUnit(9000, 1, 20000);
    home.Wait(0.5f);
    EXPECT_TRUE(smoke->IsPlaying());

    WorldSettingsData own = WorldSettingsData::Current(), battle;
    battle.combatType = CombatType::Multiplayer;
    home.hub->ChangeWorld(battle);
    // The queue is emptied directly during the battle, with no stop event, so only the change of
    // world can tell the building to rest.
    training->currentArmyData.queue.slots.Clear();
    home.Wait();
    // Training effects play only in a home world, so the settings must say so for the check to
    // mean that the queue is empty.
    own.isHomeWorld = true;
    home.hub->ChangeWorld(own);
    EXPECT_FALSE(smoke->IsPlaying());
}

TEST(InfernalTowerLooks, DrawSparksIntoTheirTip) {
    TestHome home;
    auto look = As<InfernalTowerRenderer>(home.Build(5318)->renderer());
    look->idleTime = 100;
    home.Wait(0.1f);
    look->RunSpriticle();
    home.Wait(0.05f);
    auto spark = look->Object()->GetBelow<Spriticle>()->Object();
    // Measured from the spark to the tip; it has to shrink within the next 0.15.
    auto away = [&] { return Distance(spark->Position(), look->fxPosition->Position()); };
    float before = away();
    home.Wait(0.15f);
    EXPECT_LT(away(), before);
}

TEST(TrapLooks, AreHiddenFromWhoAttacks) {
    TestBase base;
    auto trap = base.Place<Velmo::Building>(5, 5);
    auto look = Templates::Make<TrapRenderer>("looks/mine_1", trap->Object());
    look->SetHandler(trap);
    // 0 is armed, 1 is unarmed, -1 is neither.
    auto state = [&] { return Shown({look->armed, look->unarmed}); };
    auto tell = [&](const char* event, bool isProcessing = false) {
        trap->onEvent.FireEvent(event, New<DataObject>("isProcessing", isProcessing));
        return state();
    };
    WorldSettingsData home, battle;
    home.isHomeWorld = true;
    WorldSettingsData::SetCurrent(home);
    EXPECT_EQ(tell("TRAP_ARMED"), 0);
    EXPECT_EQ(tell("TRAP_UNARMED"), 1);
    WorldSettingsData::SetCurrent(battle);
    EXPECT_EQ(tell("TRAP_ARMED"), -1);
    // In battle an armed trap stays hidden until the event says that it is processing.
    EXPECT_EQ(tell("TRAP_ARMED", true), 0);
}

TEST(Scaffold, GrowsWithTheConstruction) {
    TestGround ground;
    for (auto [built, clip] : {std::pair{0.05f, "Construct"}, {0.35f, "Grow30"}, {0.5f, "Grow50"}, {1.f, "Grow50"}})
        EXPECT_EQ(WorldObjectScafolding::GetAnimByPercentage(built), clip);
    Json node = Json::Object("template", "looks/Scaffold", "model", "scaffold-3");
    std::unique_ptr<SceneObject> sample(Templates::Build(node, "scaffold"));
    // The sample stays owned by the test, and the scaffold under test is a copy of it.
    auto scaffold = sample->Copy()->Get<WorldObjectScafolding>();
    auto poles = scaffold->vatAnimator;
    poles->PlayAnimation("SimpleConstruct");
    App::StepFor(0.5f);
    float grown = poles->GetCurrentAnimationFrame();
    EXPECT_NEAR(grown, 24, 2);
    // Playing the same clip again must not restart it, or the frame would fall back below 24.
    poles->PlayAnimation("SimpleConstruct");  // goes on
    App::StepFor(0.1f);
    EXPECT_GT(poles->GetCurrentAnimationFrame(), grown);
    scaffold->StopConstruction();
    App::StepFor(1);
    // Starts 1 after the stop, while the scaffold is still on its way to being hidden. That hiding
    // must be called off, so it is still active 2.1 later.
    scaffold->StartConstruction(nullptr);  // the next level
    App::StepFor(2.1f);
    EXPECT_TRUE(scaffold->Object()->IsActive());
    scaffold->StopConstruction();
    App::StepFor(2.1f);
    EXPECT_FALSE(scaffold->Object()->IsActive());
    // Once hidden, the poles are back at the beginning of their clip.
    EXPECT_LT(poles->GetCurrentAnimationFrame(), 2);
}
