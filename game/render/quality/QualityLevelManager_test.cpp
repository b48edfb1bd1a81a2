/*
 * Checks that stored settings reach the engine's drawing state and that switching materials keeps
 * a model's skin. The first test lets the manager apply the defaults in its first frame, then
 * changes the same settings object and applies it again by hand. The second builds a small model
 * with special parts and switches it to unlit and back.
 */
#include "game/render/quality/QualityLevelManager.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/draw/Graphics.h"
#include "game/boot/SystemController.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/render/quality/ColorScheme.h"
#include "game/render/quality/MaterialTypeSelection.h"

TEST(QualityLevelManager, AppliesWhatThePlayerChose) {
    TestGround ground;
    auto& drawing = engine::Quality::Current();
    // Bound by reference to the shared settings, so the edits below are what the manager reads.
    auto& settings = SystemController::Settings = New<SimpleUserSettingsClass>();
    auto manager = SceneObject::MakeWith<QualityLevelManager>();
    auto agent = SceneObject::MakeWith<QualityAgent>();
    agent->decorationObjects = {SceneObject::Make("smoke")};
    // Runs the first frame, in which the manager applies the settings and the agent signs up for
    // the effects switch.
    App::Step();
    EXPECT_EQ(drawing.shadowMapSize, 1024);
    EXPECT_FLOAT_EQ(drawing.renderScale, 0.9f);
    EXPECT_EQ(Time::TargetFrameRate(), 60);
    EXPECT_FALSE(drawing.bloom);
    EXPECT_EQ(drawing.shadowDistance, 150);  // without a camera

    settings->graphics = 0;
    settings->shadows = 0;
    settings->renderScale = 3;
    // Outside 0 to 2, so the getter falls back to FPS_60 and the rate stays 60.
    settings->fps = 7;
    settings->bloomFXEnable = true;
    int triangles = drawing.triangleLimit;
    manager->SetGraphicSettings();
    // Level 0 allows 120000 triangles, the smallest limit in the table.
    EXPECT_LT(drawing.triangleLimit, triangles);
    EXPECT_EQ(drawing.shadowMapSize, 0);
    EXPECT_EQ(drawing.renderScale, 1.5f);
    EXPECT_EQ(Time::TargetFrameRate(), 60);
    EXPECT_TRUE(drawing.bloom);
    settings->graphics = 9;
    EXPECT_THROW(manager->UpdateGraphicsQuality(), Error);

    manager->ToggleVFX(false);
    EXPECT_FALSE(agent->decorationObjects[0]->IsActive());
}

TEST(MaterialTypeSelection, DressesAModelAndKeepsItsSkin) {
    TestGround ground;
    auto model = SceneObject::MakeWith<MaterialTypeSelection>("model");
    model->LitMaterial = Material::Make("Lit", "lit");
    model->UnlitMaterial = Material::Make("Lit", "unlit");
    auto part = [&](const char* name, Ptr<SceneObject> parent) {
        return SceneObject::MakeWith<engine::MeshRenderer>(name, parent);
    };
    auto wall = part("wall", model->Object()), roof = part("roof", model->Object());
    auto glass = part("Window_GLASS", model->Object()), shadow = part("Wall_Shadow", model->Object());
    // Belongs to a nested selection, so the outer model must leave it alone.
    auto other = part("inner", SceneObject::MakeWith<MaterialTypeSelection>("other", model->Object())->Object());
    auto skin = engine::AssetStore::Need<ColorScheme>("skin of the test");
    skin->enableColorScheme = true;
    skin->redColor = {0, 0, 1, 1};
    // Applied before any switch, so the loop shows that the red colour survives both changes of
    // material.
    skin->SetColorScheme(wall);

    for (bool unlit : {true, false}) {
        model->SetMaterial(unlit);
        EXPECT_EQ(roof->Current(), unlit ? model->UnlitMaterial : model->LitMaterial);
        EXPECT_EQ(wall->Current()->GetColor("_R_Color"), skin->redColor);
        // The skin must be written to the wall's own material; on the shared one, roof would show
        // it as well.
        EXPECT_EQ(model->LitMaterial->GetFloat("_SwitchColorScheme"), 0) << "others wear it too";
        EXPECT_EQ(shadow->Object()->IsActive(), unlit);
        EXPECT_EQ(glass->Current(), Material::Standard());
        EXPECT_EQ(other->Current(), Material::Standard());
    }
}
