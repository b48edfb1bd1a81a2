/*
 * Plays whole battles with their scene and compares what is shown with the simulation. The first
 * tests let troops fight: a recorded battle must end with its recorded hash, and soldiers must be
 * heard. The QuietBattle fixture switches the commander off, so that a test alone decides what
 * happens on the field, whether it adds draw commands, deals damage or draws a red zone. Effects
 * are checked only after a wait, because commands are executed in a later frame.
 */
#include "game/combat/presentation/CSimulationDraw.h"

#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "engine/sound/Sound.h"
#include "game/account/Audio.h"
#include "game/combat/presentation/ShownBattle.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/render/renderers/BuildingRenderer.h"

TEST(ShownBattleTest, EndsAsWithoutAScreen) {
    Json recorded = Json::Parse(engine::Files::Read("content/battles/recorded.json"))[0];
    ShownBattle battle(recorded["base"].Text(), recorded["army"].Text(), uint64_t(recorded["seed"].Int()));
    battle.Wait(5);
    auto& field = battle.Field();
    int placed = battle.draw->Buildings().Count();
    EXPECT_GE(placed, int(field.Buildings().size()));
    Time::SetScale(4);
    while (battle.IsRunning()) battle.Wait(1);
    // An equal hash shows that drawing the battle, at four times the speed, has not changed its
    // outcome.
    EXPECT_EQ(battle.host->combat()->Results->GetCombatHash(), recorded["hash"].Text());
    // Fallen units are included: their places in the lists must still lead to the same data.
    for (auto* unit : field.Units()) EXPECT_EQ(battle.draw->GetObject(unit->combatIdx)->GetData(), unit);

    // Switched off before the reset, so that no new troops enter the fresh field and Units() stays
    // empty.
    battle.commander->SetEnabled(false);
    battle.host->ResetCombatField();
    battle.Wait(1);
    EXPECT_EQ(battle.draw->Buildings().Count(), placed);
    EXPECT_TRUE(battle.draw->Units().Empty());
    CSimulationEvents::OnClear.Raise();
    battle.Wait(0.1f);
    EXPECT_FALSE(SceneObject::FindAny<CsBaseVisuals>(true));
}

TEST(ShownBattleTest, SoldiersAreHeardAndDebuggedHitsCounted) {
    ShownBattle battle("outpost", "raiders");
    for (auto* building : battle.Field().Buildings()) building->debug = true;
    Set<std::string> silent{"unitBattleEntranceEvent", "unitAttackEvent", "impactEvent", "unitDeathEvent"};
    bool isCounted = false;  // the text is soon gone
    // Polls for up to 300 * 0.1 = 30 s and stops early once every event was heard and a damage
    // text was seen.
    for (int i = 0; i < 300 && !(silent.Empty() && isCounted); i++) {
        battle.Wait(0.1f);
        isCounted |= bool(SceneObject::FindAny<DamageText>());
        for (auto& post : engine::Sound::Posts())
            if (!post.clip.empty()) silent.Remove(post.event);
        engine::Sound::ForgetPosts();
    }
    EXPECT_EQ(Join(", ", List<std::string>(silent.begin(), silent.end())), "");
    EXPECT_TRUE(isCounted);
}

TEST(ShownBattleTest, AnAirSweeperFacesWhereItBlows) {
    ShownBattle battle("stronghold", "raiders");
    battle.commander->SetEnabled(false);
    battle.Wait(1);
    for (auto* building : battle.Field().Buildings()) {
        if (!building->baseStats.IsAirSweeper()) continue;
        auto fan = As<CsBuildingVisuals>(battle.draw->GetObject(building->combatIdx))->render;
        // The state counts eighths of a turn: state 2 is a quarter turn, so the point ahead lies
        // 500 hundredths, five cells, along y.
        float angle = building->baseStats.state * float(M_PI) / 4;
        int2 ahead = building->MidPoint() + int2(ToInt(500 * std::cos(angle)), ToInt(500 * std::sin(angle)));
        Vector3 front = fan->Assign("projectileSpawnPoint")->Position() - fan->Object()->Position();
        // A positive product means that the two directions are less than a quarter turn apart.
        EXPECT_GT(Dot(front, CSimulationDraw::GetPos(ahead) - CSimulationDraw::GetPos(building->MidPoint())), 0);
    }
}

namespace {
struct QuietBattle : ::testing::Test {
    // Declared first, because the two references below are initialised from it.
    ShownBattle battle{"outpost", "raiders"};
    CSimulationLogic& field = battle.Field();
    CSimulationDraw& draw = *battle.draw;

    QuietBattle() { battle.commander->SetEnabled(false); }
};
}  // namespace

TEST_F(QuietBattle, CommandsPlayInTheFrameAfterTheirStep) {
    // Group 1, place 0: the first building.
    auto building = draw.GetObject(100000)->Object();
    auto size = [&] { return RoundHalfAway(building->LocalScale().y * 100); };
    auto grow = [&](int delay, int by) { field.FieldAddVisual(delay, CSDraw::SetScale{100000, by}); };
    grow(20, 15);
    grow(20, -5);
    grow(0, 50);
    // Nothing has changed yet, not even through the command without delay, as no frame has passed.
    EXPECT_EQ(size(), 100);
    battle.Wait(0.05f);
    EXPECT_EQ(size(), 150);
    battle.Wait(0.5f);
    // Both delayed changes have been added on top: 150 + 15 - 5.
    EXPECT_EQ(size(), 160);
    EXPECT_ANY_THROW(draw.GetObject(400000));
}

TEST_F(QuietBattle, SoundsThatTheFieldAsksForAreHeard) {
    auto playing = [] {
        int count = 0;
        for (auto& [sound, voices] : Audio::Instance->_audioEventDict)
            for (auto& voice : voices) count += voice->IsBusy();
        return count;
    };
    for (auto& request : {CSDraw::CreateSound{"UnknownHeroSpecialInitialize"}, CSDraw::CreateSound{"BjornSpecialInit"},
                          CSDraw::CreateSound{"BjornSpecialBoom"}, CSDraw::CreateSound{"creeperTrapExplode"},
                          CSDraw::CreateSound{"AirSweeperRelease", 100000}}) {
        // Counted anew for each request, so a voice still busy from the one before can't pass for
        // this one.
        int before = playing();
        field.FieldAddVisual(0, request);
        battle.Wait(0.05f);
        EXPECT_GT(playing(), before) << request.audio;
        battle.Wait(2);
    }
}

TEST_F(QuietBattle, AHitBuildingShowsItsBarForAWhileAndFallsToRubble) {
    auto building = draw.FindBuilding(BuildingType::VelmoHeadquarters);
    CsObject* data = building->GetData().Get();
    EXPECT_FALSE(building->_healthBar);
    field.FieldDamageSingle(nullptr, data, data->hp / 2);
    battle.Wait(0.1f);
    auto bar = building->_healthBar;
    ASSERT_TRUE(bar && bar->_skinnedMesh->Enabled());
    // Hit points are halved as whole numbers, hence the tolerance.
    EXPECT_NEAR(bar->Amount(), 0.5f, 0.01f);
    battle.Wait(CsBaseVisuals::HideBarCooldown);
    EXPECT_FALSE(bar->_skinnedMesh->Enabled());

    int parts = building->Object()->ChildCount();
    // Damage of the full hit points is more than the remaining half, so the building falls.
    field.FieldDamageSingle(nullptr, data, data->hp);
    battle.Wait(0.1f);
    EXPECT_FALSE(building->_healthBar || bar->Object()->IsActive()) << "it went back to its pool";
    EXPECT_FALSE(building->render->Assign("BuildingContainer")->IsActive());
    // Something was added under the building in place of its hidden container.
    EXPECT_GT(building->Object()->ChildCount(), parts);
}

TEST_F(QuietBattle, TheRedZoneIsDrawnWithoutGapsAndLeavesWhenTheBattleBegins) {
    // Forgets the tiles of the placed battle, so that the count below covers only those drawn
    // here.
    draw._outlineMeshes.Clear();
    Set<int2> red{{20, 20}};  // all alone: nothing
    for (int x = 1; x <= 3; x++)
        for (int y = 1; y <= 3; y++) red.Add({x, y});
    draw.DrawOutline({}, red);
    auto code = [&](int2 cell) {
        // A copied tile doesn't carry its code, so the code is found by the template with the same
        // mesh.
        auto mesh = draw._outlineMeshes[cell]->Get<engine::MeshRenderer>()->mesh;
        return draw._outlMeshTemplates.FindIndex(
            [&](auto& sample) { return sample && sample->template Get<engine::MeshRenderer>()->mesh == mesh; });
    };
    EXPECT_EQ(draw._outlineMeshes.Count(), 9);
    EXPECT_EQ(code({2, 2}), 15);
    // The row at y = 0 isn't red: both top corners are open, 15 - 3 = 12.
    EXPECT_EQ(code({2, 1}), 12);
    // At this corner of the block only the bottom right stays closed: 15 - (1 + 2 + 4) = 8.
    EXPECT_EQ(code({1, 1}), 8);

    auto alpha = [&] { return draw._outlSharedMaterial->GetColor("_BaseColor").a; };
    battle.Wait(2);
    EXPECT_GT(alpha(), 0);
    battle.commander->SetEnabled(true);
    battle.Wait(2);
    EXPECT_EQ(alpha(), 0);
    CSimulationEvents::OnWarning.Raise(CsWarningType::RedZone);
    battle.Wait(2);
    EXPECT_GT(alpha(), 0);
    // Seven seconds after the warning: the outline stays for 4 s, and fading out from an alpha of
    // 1 takes 2 s more.
    battle.Wait(5);
    EXPECT_EQ(alpha(), 0);
}
