/*
 * Checks the little sets that are filmed into textures for the interface: a finger turns a piece
 * of gear, which settles again once released, and a set stays on only while an image shows it.
 * Both tests build their own InterfaceScene and step it with Wait before they look at results that
 * take time. Later checks build on the state that earlier steps left, so the order within a test
 * matters.
 */
#include <gtest/gtest.h>

#include "game/combat/sim/records/GearRecords.h"
#include "game/combat/sim/records/GearTypes.h"
#include "game/render/ui/AttachmentRenderer.h"
#include "game/render/ui/EffectRenderers.h"
#include "game/render/ui/VoduveRenderer.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/effects/GraphicEffects.h"

TEST(Previews, AFingerTurnsAPieceOfGear) {
    InterfaceScene scene;
    auto gear = Templates::Make<AttachmentRenderer>("World/GearPreview");
    gear->RenderAttachmentByID(50103, CapoAttachmentType::WEAPON);  // the longest
    EXPECT_EQ(gear->renderCamera->target->Size(), Vector2(512, 512));
    scene.Wait();
    ASSERT_TRUE(gear->CurrentGear());
    Ref<SceneObject> model = gear->CurrentGear();
    float size = model->LocalScale().x;

    engine::Finger finger;
    finger.Press({900, 500});
    gear->OnInputBegan();
    for (int i = 1; i <= 5; i++) {
        // The finger goes 40 further on both axes each time, from 900, 500 to 1100, 700, so one
        // gesture exercises both the spin and the limit of the tilt.
        finger.MoveTo({900 + 40.f * float(i), 500 + 40.f * float(i)}, 1);
        gear->OnInput();
    }
    EXPECT_GT(gear->_inputVelocity, 5);
    EXPECT_LE(std::abs(gear->objectParentPivot->LocalEuler().x), 30.1f);
    gear->OnInputEnded();
    scene.Wait(1);
    // Letting go does not stop the spin: it falls to a slow 0.2 degrees per frame, while the tilt
    // returns to level.
    EXPECT_FLOAT_EQ(gear->_inputVelocity, 0.2f);
    EXPECT_NEAR(gear->objectParentPivot->LocalEuler().x, 0, 0.01f);
    finger.Lift();
    // Placing the gear again under a turned parent must give the same scale as before, so the
    // measured size may not depend on the rotation.
    gear->objectParent->SetLocalEuler({270, 90, 0});
    gear->SetPlacement();
    EXPECT_EQ(model->LocalScale().x, size);

    gear->ToggleState(false, true);
    scene.Wait();
    // The reference reads as false once its object is destroyed, which shows that the model went
    // too and not just the camera's target.
    EXPECT_FALSE(model);
    EXPECT_FALSE(gear->renderCamera->target);
}

TEST(Previews, AreFilmedOnlyWhileTheyAreSeen) {
    InterfaceScene scene;
    auto effects = EffectRenderers::instance;
    auto image = [&](auto kind) {
        auto one = SceneObject::MakeWith<RawImage>("picture", scene.root)->Object();
        return one->template Add<std::remove_pointer_t<decltype(kind)>>();
    };
    auto first = image((UIEffectRenderImage*)nullptr), second = image((UIEffectRenderImage*)nullptr);
    EXPECT_EQ(first->Get<RawImage>()->GetColor().a, 0) << "it would be a white square until the film is there";
    scene.Wait();
    auto glow = first->_effectRenderer;
    ASSERT_TRUE(glow);
    EXPECT_EQ(first->Get<RawImage>()->GetTexture(), second->Get<RawImage>()->GetTexture());
    // The second image still shows the same film, so the set has to stay on.
    first->Object()->SetActive(false);
    EXPECT_TRUE(glow->holder->IsActive());
    effects->DisableAll();
    EXPECT_FALSE(glow->holder->IsActive());
    second->Object()->Destroy();
    scene.Wait();
    EXPECT_FALSE(glow->renderTexture);
    EXPECT_TRUE(effects->RemoveEffectRendererDependecy(glow));  // once more does no harm
    EXPECT_EQ(glow->activeCount, 0);

    auto guide = image((UIRenderImage*)nullptr);
    // Switched off while its type changes, so that it comes on with the new type already set.
    guide->Object()->SetActive(false);
    guide->OverrideType(RenderImageType::voduve);
    guide->Object()->SetActive(true);
    VoduveRenderer::Instance->PlayCharacter(0);
    EXPECT_TRUE(guide->Get<RawImage>()->GetTexture());
    guide->Object()->SetActive(false);
    EXPECT_FALSE(VoduveRenderer::Instance->content->IsActive());
}
