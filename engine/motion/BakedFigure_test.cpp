/*
 * Compares a baked walk with the same walk played live by an Animator. Both show the same moment,
 * and one corner of each part must lie in the same place, which ties the baked frame numbers to
 * clip time.
 */
#include "engine/motion/BakedFigure.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/content/AssetStore.h"
#include "engine/motion/Animator.h"

using namespace engine;

TEST(BakedFigure, LooksLikeTheOneThatMoves) {
    TestGround ground;
    Ref<AnimationController> moves = AssetStore::Get<AnimationController>("citizen");
    auto baked = BakedMoves::Get("builder", moves);
    ASSERT_EQ(baked->clips.Count(), 4);
    auto& walk = baked->clips[1];
    EXPECT_EQ(walk.name, "Walk");
    EXPECT_EQ(walk.endFrame - walk.startFrame, 21);

    auto figure = MakeFigure("builder");
    auto animator = figure->Add<Animator>();
    animator->SetController(moves);
    animator->Play("Walk");
    // Frame 6 of the walk was baked at 6/24 = 0.25 seconds, so the live figure is advanced by just
    // that.
    animator->Advance(6.0f / BakedMoves::FramesPerSecond);
    auto skin = figure->Get<SkinnedRenderer>();
    const Mesh &rest = *skin->mesh, &frame = *baked->frames[walk.startFrame + 6];
    for (const Mesh::Part& part : rest.parts) {
        uint32_t corner = rest.indices[part.first];
        Vector3 moved = skin->bones[part.bone]->ToWorld(rest.vertices[corner].position);
        EXPECT_LT(Distance(moved, frame.vertices[corner].position), 0.001f) << "part " << part.bone;
    }
}
