/*
 * Builds scroll views on one canvas and checks where the list components bring them. View stacks
 * its pages and steps the app once before handing the view over. The tests then call the
 * components directly or feed simulated input, and step the app again so that the movement can
 * happen.
 */
#include "game/ui/lists/ScrollBehaviours.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"

namespace {
class ScrollTest : public testing::Test {
protected:
    // A view 500 high and wide, with that many pages.
    Ptr<SceneObject> View(int pages, const char* kind = "column") {
        Json node = Json::Parse(R"({ "name": "view", "scroll": "view", "at": "center", "size": [500, 500],
            "inside": "stack", "spacing": 20 })");
        Json list = Json::List();
        for (int i = 0; i < pages; i++) list.Add(Json::Parse(R"({ "panel": "plain", "size": [500, 500] })"));
        node.Set(kind, list);
        auto view = engine::Templates::Build(node, "test");
        view->SetParent(canvas, false);
        App::Step();
        return view;
    }
    TestGround here;
    Ptr<SceneObject> canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
    engine::PointerEvent drag;
};
}  // namespace

TEST_F(ScrollTest, ComesToRestOnAWholePage) {
    auto view = View(4);
    auto snap = view->Add<ScrollRectSnap>();
    auto content = view->Get<ScrollView>()->Content();
    // A page takes 520, its own 500 and 20 of spacing. 780 and 260 lie exactly halfway and go to
    // the even page, 2 and 0; 300 is past the half and goes on to 520; 5000 is held at the last
    // page, 3 * 520 = 1560.
    for (auto [from, to] : {std::pair(780.0f, 1040.0f), {260, 0}, {300, 520}, {5000, 1560}}) {
        content->SetAnchoredPosition({0, from});
        snap->Snap();
        App::StepFor(0.3f);
        EXPECT_NEAR(content->AnchoredPosition().y, to, 1) << from;
    }
    auto empty = View(0);
    empty->Add<ScrollRectSnap>()->Snap();
}

TEST_F(ScrollTest, ASidewaysDragMovesTheListAround) {
    struct Outer : SimpleScrollEvents {
        void OnDrag(PointerEvent&) override { TestGround::Tell("outer"); }
    };
    auto view = View(4);
    auto inner = view->Add<ScrollExtension>();
    inner->content = view->Get<ScrollView>()->Content();
    inner->SetHorizontal(false);
    canvas->Add<Outer>();
    // Just the drag that is clearly sideways reaches the outer list; the even (5, 5) stays with
    // the inner one.
    for (Vector2 delta : {Vector2(9, 1), Vector2(1, 9), Vector2(5, 5)}) {
        drag.delta = delta;
        inner->OnDragBegin(drag);
        inner->OnDrag(drag);
        inner->OnDragEnd(drag);
        here.Tell("end");
    }
    EXPECT_EQ(here.Told(), "outer, end, end, end");
}

TEST_F(ScrollTest, TwoFingersZoomWithinTheLimits) {
    auto view = View(1);
    auto map = SceneObject::MakeWith<Image>("map", view)->Object();
    map->Rect()->SetSizeDelta({1000, 1000});
    auto zoom = map->Add<ZoomableContent>();
    App::Step();
    EXPECT_EQ(zoom->_minScroll, 0.5f);
    engine::Input::TurnWheel({0, -1});
    App::Step();
    EXPECT_NEAR(zoom->CurrentScale(), 0.9f, 1e-4f);
    // Enough turns to pass 0.5, where the map's 1000 exactly fill the view's 500.
    for (int i = 0; i < 9; i++) {
        engine::Input::TurnWheel({0, -1});
        App::Step();
    }
    EXPECT_EQ(zoom->CurrentScale(), 0.5f);
    engine::Input::Press({100, 100}, 0);
    engine::Input::Press({200, 100}, 1);
    App::Step();
    // The fingers part from 100 to 108, which adds 0.02 to the scale.
    engine::Input::Move({208, 100}, 1);
    App::Step();
    EXPECT_NEAR(zoom->CurrentScale(), 0.52f, 1e-4f);
}
