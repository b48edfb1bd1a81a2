/*
 * Drives the interface as a player and a screen would: fingers and keys go in, frames are stepped,
 * and places, heard events and redraw counts are compared with Google Test. The fixture sets up a
 * canvas of 800 by 600 for each test and empties the app after it. Rectangles from Make lie on
 * that canvas in screen pixels, so finger positions can be read straight off them. Listeners
 * report to TestGround, and Told hands over what was reported since it was last asked.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/scene/App.h"
#include "engine/ui/FillingGrid.h"
#include "engine/ui/UI.h"

using namespace engine;

namespace {
// A canvas as large as the screen, 800 × 600 pixels.
class InterfaceTest : public testing::Test {
protected:
    void SetUp() override {
        Graphics::Resize(800, 600);
        // How many pixels a finger may stray before its press becomes a drag. The tests choose
        // their distances around this number, such as 8 for a press and 20 for a drag.
        Pointers::SetThreshold(10);
        canvas = SceneObject::MakeWith<Canvas>("Canvas");
    }
    void TearDown() override {
        // Input lets go before the app is emptied, and one more frame then runs on the empty app,
        // so that no held finger or key reaches the next test.
        Input::Release();
        App::Reset();
        App::Step();
    }
    // A rectangle from its lower left corner on the screen.
    template <class T = TouchPanel>
    Ptr<T> Make(std::string_view name, Rect area, Ptr<SceneObject> parent = nullptr) {
        auto made = SceneObject::MakeWith<T>(name, parent ? parent : canvas->Object());
        Ptr<UIRect> rect = made->Object()->Rect();
        // With both anchors and the pivot in the lower left corner, the anchored position is that
        // corner and the size delta is the size itself. Under a parent the area counts from the
        // parent's corner, not the screen's.
        rect->SetAnchors({0, 0}, {0, 0});
        rect->SetPivot({0, 0});
        rect->SetAnchoredPosition(area.Min());
        rect->SetSizeDelta(area.Size());
        return made;
    }
    Ptr<Canvas> canvas;
    Finger finger;
};

// Writes down what it hears.
class Listener : public Component,
                 public PointerEnter,
                 public PointerDown,
                 public PointerUp,
                 public PointerClick,
                 public PressLost,
                 public PointerExit {
public:
    void Say(const char* what) { TestGround::Tell(Object()->name + " " + what); }
    void OnPointerEnter(PointerEvent&) override { Say("enter"); }
    void OnPointerDown(PointerEvent&) override { Say("down"); }
    void OnPointerUp(PointerEvent&) override { Say("up"); }
    void OnPointerClick(PointerEvent&) override {
        Say("click");
        // Destroys the object in the middle of its own event, to see what is still called
        // afterwards.
        if (endsOnClick) Object()->Destroy();
    }
    void OnPressLost(PointerEvent&) override { Say("lost"); }
    void OnPointerExit(PointerEvent&) override { Say("exit"); }
    bool endsOnClick = false;
};
// Kept apart from Listener so that a row can take the presses while the list below it takes the
// drags.
class DragListener : public Component, public DragPotential, public DragBegin, public Dragging, public DragEnd {
public:
    void Say(const char* what) { TestGround::Tell(Object()->name + " " + what); }
    void OnDragPotential(PointerEvent&) override { Say("potential"); }
    void OnDragBegin(PointerEvent&) override { Say("begin"); }
    void OnDrag(PointerEvent&) override { Say("drag"); }
    void OnDragEnd(PointerEvent&) override { Say("end"); }
};

constexpr auto Told = &TestGround::Told;
}  // namespace

TEST_F(InterfaceTest, AFingerRaisesEventsInTheirOrder) {
    auto button = Make("button", {100, 100, 200, 100});
    auto listener = button->Object()->Add<Listener>();
    button->Object()->Add<DragListener>();
    App::Step();

    finger.Tap({150, 150});
    // The click comes before the up, and the exit closes the tap because a lifted finger is over
    // nothing.
    EXPECT_EQ(Told(), "button enter, button down, button potential, button click, button up, button exit");

    finger.Press({150, 150});
    finger.MoveTo({158, 150}, 1);  // inside the threshold
    EXPECT_EQ(Told(), "button enter, button down, button potential");
    // Now 20 pixels from the start, past the threshold of 10. The button takes the drag itself, so
    // it hears no lost press, and the later up brings no click.
    finger.MoveTo({170, 150}, 1);
    finger.Lift();
    EXPECT_EQ(Told(), "button begin, button drag, button up, button end, button exit");

    finger.Press({150, 150});
    // A cancelled touch ends in a lost press, with neither an up nor a click.
    Input::Cancel();
    App::Step();
    EXPECT_EQ(Told(), "button enter, button down, button potential, button lost, button exit");

    listener->endsOnClick = true;
    finger.Tap({150, 150});
    // The object is gone after its click, so no up or exit follows, and nothing is left under the
    // pointer.
    EXPECT_EQ(Told(), "button enter, button down, button potential, button click");
    EXPECT_FALSE(Pointers::IsOverInterface());
}

TEST_F(InterfaceTest, ADragOverAButtonBelongsToTheListBelow) {
    auto list = Make("list", {0, 0, 400, 400});
    list->Object()->Add<DragListener>();
    auto row = Make("row", {100, 100, 200, 100}, list->Object());
    row->Object()->Add<Listener>();
    App::Step();

    // Two moves of 20 pixels: the first passes the threshold, so the row loses its press and the
    // list begins to drag. The finger ends at 190, still on the row, which reaches up to 200; the
    // row's exit therefore waits for the lift.
    finger.Drag({150, 150}, {150, 190}, 2);
    EXPECT_EQ(Told(),
              "row enter, row down, list potential, row lost, list begin, list drag, list drag, list end, row exit");
    // Lifted elsewhere: up, but no click.
    list->Object()->Get<DragListener>()->SetEnabled(false);
    // With its listener off, the list takes no drag and the row keeps the press until the lift at
    // 390, far above its top edge.
    finger.Drag({150, 150}, {150, 390}, 1);
    EXPECT_EQ(Told(), "row enter, row down, row exit, row up");
}

TEST_F(InterfaceTest, TheTopmostTouchTargetIsHit) {
    auto low = Make("low", {0, 0, 400, 400});
    auto high = Make("high", {100, 100, 200, 200});
    App::Step();
    // Names the hits from front to back. No frame is stepped between the checks below, so HitsAt
    // must answer from the tree as it stands.
    auto names = [&](Vector2 pixel) {
        std::string all;
        for (auto& hit : Pointers::HitsAt(pixel)) all += hit.object->name + " ";
        return all;
    };
    EXPECT_EQ(names({150, 150}), "high low ");
    low->Object()->SetLastSibling();
    EXPECT_EQ(names({150, 150}), "low high ");
    // A canvas of its own stands by its order, whatever its place in the tree.
    auto own = high->Object()->Add<Canvas>();
    // From here the order of 5 decides, and high comes first again although low is the last
    // sibling.
    own->SetSortsItself(true);
    own->SetSortingOrder(5);
    EXPECT_EQ(names({150, 150}), "high low ");
    auto group = high->Object()->Add<CanvasGroup>();
    group->SetCatchesTouches(false);
    EXPECT_EQ(names({150, 150}), "low ");
    low->SetTouchTarget(false);
    EXPECT_EQ(names({150, 150}), "");
    EXPECT_FALSE(Pointers::IsOverInterface());

    // Turned and scaled ones are hit where they are seen; masks cut off.
    group->SetCatchesTouches(true);
    // The lower left corner stays at 100 and the side shrinks from 200 to 100. So 190 is still
    // inside and 210 is not.
    high->Object()->SetLocalScale(0.5f);
    EXPECT_EQ(names({190, 190}), "high ");
    EXPECT_EQ(names({210, 190}), "");
    high->Object()->Add<Mask>();
    // At half scale the child covers 75 to 125 on the screen, while its masked parent starts at
    // 100. The point at 90 lies on the child but is cut off by the mask.
    Make("inside", {-50, 0, 100, 100}, high->Object());
    EXPECT_EQ(names({110, 110}), "inside high ");
    EXPECT_EQ(names({90, 110}), "");
}

TEST_F(InterfaceTest, ALockedButtonTellsSo) {
    auto panel = Make<Panel>("panel", {0, 0, 200, 100});
    auto button = panel->Object()->Add<Button>();
    std::string heard;
    button->press.Add([&] { heard += "press "; });
    button->lockedPress.Add([&] { heard += "locked "; });
    finger.Press({50, 50});
    // A held button is drawn smaller, and lifting the finger must bring back exactly 1.
    EXPECT_LT(panel->Object()->LocalScale().x, 1);
    finger.Lift();
    EXPECT_EQ(panel->Object()->LocalScale().x, 1);
    button->SetInteractable(false);
    // A locked button is shown by a darker tint, which has to go completely once it is unlocked.
    EXPECT_LT(panel->GetColor().r, 1);
    finger.Tap({50, 50});
    button->SetInteractable(true);
    EXPECT_EQ(panel->GetColor(), Color::White);
    // The button itself is free again, but a group above locks it as well. That makes the second
    // "locked" in the expected text; the first came from the button's own lock.
    canvas->Object()->Add<CanvasGroup>()->SetInteractable(false);
    finger.Tap({50, 50});
    EXPECT_EQ(heard, "press locked locked ");
}

TEST_F(InterfaceTest, RectanglesFollowTheirAnchors) {
    auto outer = Make("outer", {100, 50, 400, 200})->Object()->Rect();
    auto inner = Make("inner", {}, outer->Object())->Object()->Rect();
    // The margins are left, right, top and bottom: 400 - 10 - 20 = 370 wide and 200 - 30 - 40 =
    // 130 high. The offset at the upper right is negative because it points inwards.
    inner->Stretch(10, 20, 30, 40);
    EXPECT_EQ(inner->Size(), (Vector2{370, 130}));
    EXPECT_EQ(inner->OffsetMin(), (Vector2{10, 40}));
    EXPECT_EQ(inner->OffsetMax(), (Vector2{-20, -30}));
    Vector3 corners[4];
    inner->WorldCorners(corners);
    // Corner 0 is the lower left one, 100 + 10 and 50 + 40; corner 2 lies across from it, 370 and
    // 130 further.
    EXPECT_EQ(corners[0], (Vector3{110, 90, 0}));
    EXPECT_EQ(corners[2], (Vector3{480, 220, 0}));

    outer->SetWidth(500);
    EXPECT_EQ(inner->Width(), 470);
    // Another pivot moves the rectangle; the anchored position stays as it is.
    Vector2 before = inner->AnchoredPosition();
    inner->SetPivot({1, 1});
    EXPECT_EQ(inner->AnchoredPosition(), before);
    // Moving the object moves the rectangle, and the other way round.
    inner->SetAnchors({1, 1}, {1, 1});
    inner->Object()->SetPosition({300, 200, 0});
    EXPECT_EQ(inner->AnchoredPosition(), (Vector2{-300, -50}));
    Vector2 local;
    ASSERT_TRUE(inner->ScreenToLocal({310, 195}, local));
    EXPECT_EQ(local, (Vector2{10, -5}));
}

TEST_F(InterfaceTest, ACanvasMeasuresItsReferenceOnEveryScreen) {
    auto scaler = canvas->Object()->Add<CanvasScaler>();
    scaler->SetReference({1600, 1200});
    App::Step();
    EXPECT_EQ(canvas->Size(), (Vector2{1600, 1200}));
    EXPECT_EQ(canvas->Scale(), 0.5f);
    // With a match of 0 the width alone decides: 800 / 1600 = 0.5, and the 1200 pixels of height
    // then measure 2400 units. The world corners stay in pixels.
    scaler->SetMatch(0);
    Graphics::Resize(800, 1200);
    App::Step();
    EXPECT_EQ(canvas->Size(), (Vector2{1600, 2400}));
    Vector3 corners[4];
    canvas->Rect()->WorldCorners(corners);
    EXPECT_EQ(corners[2], (Vector3{800, 1200, 0}));
}

TEST_F(InterfaceTest, APictureBehindEverythingCoversTheScreenWhenItTurns) {
    auto picture = Make("picture", {0, 0, 800, 600});
    auto fitter = picture->Object()->Add<AspectFitter>();
    fitter->mode_ = AspectMode::EnvelopeParent;
    fitter->SetRatio(2);
    // The picture is twice as wide as high and may stick out but leave no gap. On 800 by 600 the
    // height decides and gives 1200 by 600. On 1000 by 300 that would be just 600 wide, so the
    // width decides and gives 1000 by 500.
    for (auto [width, height, size] :
         {std::tuple{800, 600, Vector2{1200, 600}}, {600, 800, {1600, 800}}, {1000, 300, {1000, 500}}}) {
        Graphics::Resize(width, height);
        App::Step();
        EXPECT_EQ(picture->Rect()->Size(), size) << width;
    }
}

TEST_F(InterfaceTest, LayoutsShareTheRoom) {
    auto row = Make<RowLayout>("row", {0, 0, 500, 100});
    row->SetPadding({10, 10, 5, 5});
    row->SetSpacing(20);
    auto add = [&](Vector2 minimum, Vector2 preferred, Vector2 flexible) {
        auto element = SceneObject::MakeWith<LayoutElement>("", row->Object());
        element->SetMinimum(minimum);
        element->SetPreferred(preferred);
        element->SetFlexible(flexible);
        return element->Rect();
    };
    Ptr<UIRect> a = add({50, -1}, {100, 40}, {-1, -1});
    Ptr<UIRect> b = add({50, -1}, {100, 60}, {1, 1});
    auto places = [&] {
        return Format("{0} {1} | {2} {3}", a->OffsetMin().x, a->Width(), b->OffsetMin().x, b->Width());
    };
    App::Step();
    // Padding and spacing leave 460 of the 500. Both get their preferred 100, and the remaining
    // 260 go to b, the one that is flexible. It starts at 10 + 100 + 20 = 130.
    EXPECT_EQ(places(), "10 100 | 130 360");
    // Across the row, a keeps its preferred height, while flexible b takes all that the padding
    // leaves of 100.
    EXPECT_EQ(a->Height(), 40);
    EXPECT_EQ(b->Height(), 90);
    row->Rect()->SetWidth(190);  // between minimum and preferred
    // Lays out at once, without a frame. 150 are left for two elements that need 50 and would like
    // 100 each; halfway between gives 75.
    row->Rect()->Rebuild();
    EXPECT_EQ(places(), "10 75 | 105 75");

    // Hidden and ignored ones leave no gap; a fitter follows what is left.
    row->Object()->Add<ContentFitter>()->SetFit(Fit::Preferred, Fit::Preferred);
    Layout::UpdateAll();
    // Preferred sizes added up: 10 + 100 + 20 + 100 + 10 wide, and the taller element's 60 plus 10
    // of padding high.
    EXPECT_EQ(row->Rect()->Size(), (Vector2{240, 70}));
    a->Object()->SetActive(false);
    App::Step();
    // Without a, both its 100 and the spacing of 20 are gone.
    EXPECT_EQ(row->Rect()->Size(), (Vector2{120, 70}));
    EXPECT_EQ(b->OffsetMin().x, 10);

    auto grid = Make<GridLayout>("grid", {0, 0, 330, 10});
    grid->SetSpacing({10, 10});
    for (int i = 0; i < 7; i++) SceneObject::MakeWith<TouchPanel>("", grid->Object());
    grid->Object()->Add<ContentFitter>()->SetFit(Fit::None, Fit::Preferred);
    App::Step();
    // Three cells of 100 with gaps of 10 fill a width of 330. Seven children need three rows, 3 *
    // 100 + 2 * 10 = 320 high.
    EXPECT_EQ(grid->Rect()->Size(), (Vector2{330, 320}));
    // Child 4 is the second in the second row. Its position is its middle, 110 + 50 from the left
    // and as much down from the top.
    EXPECT_EQ(grid->Object()->Child(4)->Rect()->AnchoredPosition(), (Vector2{160, -160}));

    // At the right, what doesn't fill the last row stays at the right, too.
    grid->alignment_ = ChildAlign::UpperRight;
    grid->Rect()->Rebuild();
    EXPECT_EQ(grid->Object()->Child(6)->Rect()->AnchoredPosition().x, 280);

    auto filling = Make<FillingGrid>("filling", {0, 0, 330, 10});
    filling->SetCellSize({100, 50});
    filling->SetSpacing({10, 10});
    for (int i = 0; i < 3; i++) SceneObject::MakeWith<TouchPanel>("", filling->Object());
    filling->Object()->Add<ContentFitter>()->SetFit(Fit::None, Fit::Preferred);
    App::Step();
    // The cell size is a wish here: three columns share 330 - 20 = 310, so each is 103.33 wide,
    // and the height grows by the same factor.
    EXPECT_EQ(filling->Object()->Child(2)->Rect()->Size(), (Vector2{103.33333f, 51.666668f}));
    filling->SetCellSize({160, 50});
    App::Step();
    // Cells of 160 leave room for two columns, which fit exactly. Three children then make two
    // rows, 50 + 10 + 50 high.
    EXPECT_EQ(filling->Rect()->Size(), (Vector2{330, 110}));
}

TEST_F(InterfaceTest, AScrollViewGoesPastItsEndsAndSpringsBack) {
    auto view = Make<ScrollView>("view", {0, 0, 200, 300});
    view->Object()->Add<TouchPanel>();
    auto content = SceneObject::MakeWith<TouchPanel>("content", view->Object())->Rect();
    // Anchored to the view's top edge with the pivot at its own top, the content's anchored y
    // tells how far it is scrolled: 0 at the start and 1300 - 300 = 1000 at the end.
    content->SetAnchors({0, 1}, {1, 1});
    content->SetPivot({0.5f, 1});
    content->SetAnchoredPosition({0, 0});
    content->SetSizeDelta({0, 1300});
    view->content = content;
    view->SetHorizontal(false);
    App::StepFor(0.1f);
    std::vector<float> heard;
    view->changed.Add([&](Vector2 position) { heard.push_back(position.y); });
    // Positions count from the bottom: 1 is the top and 0 the end.
    EXPECT_EQ(view->VerticalPosition(), 1);

    finger.Press({100, 200});
    finger.MoveTo({100, 100}, 5);
    // The finger went down by 100 pixels at the upper end. More than 20 of them must show, which
    // is 0.02 of the 1000, but fewer than all.
    EXPECT_GT(view->VerticalPosition(), 1.02f);
    EXPECT_LT(content->AnchoredPosition().y, -20);
    EXPECT_GT(content->AnchoredPosition().y, -100);  // it resists
    finger.Lift();
    App::StepFor(1.5f);
    EXPECT_EQ(view->VerticalPosition(), 1);
    EXPECT_EQ(view->Velocity(), Vector2::Zero);
    EXPECT_FALSE(heard.empty());

    // A pull away from the end this time, so the content has room to glide when the finger leaves
    // it.
    finger.Drag({100, 100}, {100, 200}, 4);
    float left = content->AnchoredPosition().y;
    App::StepFor(0.2f);
    EXPECT_GT(content->AnchoredPosition().y, left);  // it glides on
    content->Object()->Add<Listener>();
    // Falls into the glide: the press is taken away again and no click comes. The next tap finds
    // the view at rest and does click.
    finger.Tap({100, 100});
    EXPECT_EQ(Told(), "content enter, content down, content lost, content exit") << "a touch only stops it";
    finger.Tap({100, 100});
    EXPECT_EQ(Told(), "content enter, content down, content click, content up, content exit");
    heard.clear();
    view->SetVerticalPosition(0.25f);
    // A quarter from the bottom is three quarters from the top, 0.75 * 1000.
    EXPECT_EQ(content->AnchoredPosition().y, 750);
    App::Step();
    // The listener hears of it once, when the next frame runs.
    EXPECT_EQ(heard, std::vector<float>{0.25f});
}

TEST_F(InterfaceTest, AScrollViewGrowsWithItsContentUpToALimit) {
    auto column = Make<ColumnLayout>("column", {0, 0, 200, 600});
    auto view = SceneObject::MakeWith<ScrollView>("view", column->Object());
    view->upTo_ = 300;
    auto content = SceneObject::MakeWith<ColumnLayout>("content", view->Object());
    content->SetControls(true, false);
    content->Object()->Add<ContentFitter>()->SetFit(Fit::None, Fit::Preferred);
    view->content = content->Rect();
    // Each round adds a row of 120. The third would make 360, which the limit cuts to 300.
    for (int height : {120, 240, 300}) {
        SceneObject::MakeWith<TouchPanel>("row", content->Object())->Rect()->SetHeight(120);
        App::Step();
        EXPECT_EQ(view->Rect()->Height(), height);
    }
}

TEST_F(InterfaceTest, ARecyclingListAsksOnceForEachRowThatComesIntoView) {
    auto view = Make<ScrollView>("view", {0, 0, 200, 300});
    auto content = SceneObject::MakeWith<TouchPanel>("content", view->Object())->Rect();
    view->content = content;
    auto sample = SceneObject::MakeWith<TouchPanel>("Row", content->Object());
    sample->Rect()->SetHeight(100);
    auto list = view->Object()->Add<RecyclingList>();
    list->row = sample->Object();
    std::string asked;
    float height = 100;
    auto provider = [&](RecyclingList& from, int index) {
        // Writes down each request, so the test sees exactly which rows were asked for; Asked
        // hands the record over and starts a new one.
        asked += ToText(index) + " ";
        auto row = from.NewRow("Row");
        row->Rect()->SetHeight(height);
        return row;
    };
    auto Asked = [&] { return std::exchange(asked, {}); };

    list->SetUp(1000, provider);
    // Three rows of 100 fill the view of 300, and SetUp asks for them without waiting for a frame.
    EXPECT_EQ(Asked(), "0 1 2 ");
    EXPECT_EQ(content->Height(), 100000);
    Ptr<SceneObject> first = list->Shown(0);
    content->SetAnchoredY(50);
    App::Step();
    EXPECT_EQ(Asked(), "3 ");
    // The view now shows 120 to 420. Row 0 ended at 100 and is free; row 4 comes in.
    content->SetAnchoredY(120);
    App::Step();
    EXPECT_EQ(Asked(), "4 ");
    EXPECT_EQ(list->Shown(4), first);  // the row that left is used again
    // The position is the row's middle: four rows of 100 and half of its own.
    EXPECT_EQ(first->Rect()->AnchoredPosition().y, -450);
    content->SetAnchoredY(20);
    App::Step();
    EXPECT_EQ(Asked(), "0 ");

    list->MoveTo(500);
    EXPECT_EQ(Asked(), "500 501 502 ");
    EXPECT_EQ(list->FirstShown(), 500);
    list->RedrawShown();
    // The same rows are asked for again, as what they say may have changed.
    EXPECT_EQ(Asked(), "500 501 502 ");
    height = 110;  // the rows say more now
    list->RedrawShown();
    EXPECT_EQ(list->Shown(501)->Rect()->AnchoredPosition().y - list->Shown(502)->Rect()->AnchoredPosition().y, 110);
    height = 100;
    list->RedrawShown();
    // Throws the record of the last redraw away, so that the next check sees the effect of
    // SetCount alone.
    Asked();
    // 502 rows are 50200 high, so the furthest scroll is 49900 and rows 499 to 501 are in view.
    // The last two were there already.
    list->SetCount(502);  // the end moves into view: rows before it come in
    EXPECT_EQ(Asked(), "499 ");
    float end = content->AnchoredPosition().y;
    EXPECT_EQ(view->VerticalPosition(), 0) << "at its end, not past it";
    // Pulled 40 past the end: setting the same count must not snap the content back.
    content->SetAnchoredY(end + 40);
    list->SetCount(502);
    EXPECT_EQ(content->AnchoredPosition().y, end + 40) << "a finger still pulls it";
    list->SetCount(2, true);
    EXPECT_EQ(list->ShownCount(), 2);
    list->Reset();
    // After a Reset the count is enough to fill the list again, with no second SetUp.
    list->SetCount(3);
    App::Step();
    EXPECT_EQ(list->ShownCount(), 3);
}

TEST_F(InterfaceTest, AListInsideAListLeavesItTheOtherDirection) {
    auto view = [&](Ptr<SceneObject> parent, bool vertical) {
        auto made = Make<ScrollView>("view", {0, 0, 200, 200}, parent);
        made->Object()->Add<TouchPanel>();
        made->content = Make<TouchPanel>("content", {0, 0, 600, 600}, made->Object())->Rect();
        made->SetHorizontal(!vertical);
        made->SetVertical(vertical);
        return made;
    };
    auto outer = view(nullptr, true);
    auto inner = view(outer->content->Object(), false);
    // Lets the inner view, which scrolls sideways, leave a drag in the other direction to the view
    // around it.
    inner->passesOn_ = true;
    finger.Press({100, 100});
    // Mostly downwards, 5 to the side against 50 down, so the outer view moves and the inner one
    // stays at 0.
    finger.MoveTo({105, 50}, 3);
    EXPECT_LT(outer->content->AnchoredPosition().y, -20);
    EXPECT_EQ(inner->content->AnchoredPosition().x, 0);
    finger.Lift();
    EXPECT_FALSE(outer->IsDragged());
    finger.Press({100, 100});
    finger.MoveTo({50, 105}, 3);
    EXPECT_LT(inner->content->AnchoredPosition().x, -20);
    EXPECT_FALSE(outer->IsDragged());
    finger.Lift();

    Finger second(1);
    // The second finger's way has x and y swapped, so one finger pulls the outer list and the
    // other the inner one. Both orders are tried, and after both lifts neither list may still
    // count as dragged.
    for (Vector2 way : {Vector2{5, -50}, Vector2{-50, 5}}) {
        finger.Press({100, 100});
        finger.MoveTo(Vector2{100, 100} + way, 3);
        second.Press({120, 100});
        second.MoveTo({120 + way.y, 100 + way.x}, 3);
        finger.Lift();
        second.Lift();
        EXPECT_FALSE(outer->IsDragged() || inner->IsDragged()) << "whoever lifts first";
    }
}

TEST_F(InterfaceTest, TypeThatMayShrinkKeepsWordsWhole) {
    auto label = Make<Label>("label", {0, 0, 90, 400});
    label->shrinkTo_ = 10;
    label->SetText("Laboratory, level 2");
    // Caret 9 stands before the last letter of the first word. The same height as caret 0 means
    // the word was not broken, and the type shrank instead.
    EXPECT_EQ(label->GetLayout().Caret(9).y, label->GetLayout().Caret(0).y);
    EXPECT_EQ(label->Lines(), 2);
}

TEST_F(InterfaceTest, OnlyWhatChangedIsDrawnAnew) {
    auto label = Make<Label>("label", {0, 0, 100, 50});
    auto other = SceneObject::MakeWith<Canvas>("Other");
    App::Step();
    // Counted after the first frame, which draws everything once; from here on the test looks at
    // differences.
    int drawn = canvas->Redraws(), drawnOther = other->Redraws();
    App::StepFor(0.5f);
    EXPECT_EQ(canvas->Redraws(), drawn);
    label->SetText("new");
    // Two changes before one frame cost a single redraw, and setting the text it already has costs
    // none.
    label->SetText("newer");
    App::Step();
    EXPECT_EQ(canvas->Redraws(), drawn + 1);
    label->SetText("newer");
    App::Step();
    EXPECT_EQ(canvas->Redraws(), drawn + 1);
    // A scaled child changes what its canvas draws, so that counts as one more redraw.
    label->Object()->SetLocalScale(2);
    App::Step();
    EXPECT_EQ(canvas->Redraws(), drawn + 2);
    EXPECT_EQ(other->Redraws(), drawnOther);
}

TEST_F(InterfaceTest, AWindowFadesWithTheGroupAboveIt) {
    auto group = SceneObject::MakeWith<CanvasGroup>("group", canvas->Object());
    // An object without a part of its own stands between the group and the window; the alpha must
    // reach through it, and into a canvas that sorts itself.
    auto plain = SceneObject::Make("plain", group->Object());
    auto window = SceneObject::MakeWith<Canvas>("window", plain);
    window->SetSortsItself(true);
    group->SetAlpha(0);
    App::Step();
    EXPECT_FALSE(window->Drawing().visible);
    group->SetAlpha(0.5f);
    App::Step();
    EXPECT_TRUE(window->Drawing().visible);
    group->SetAlpha(0);
    App::Step();
    EXPECT_FALSE(window->Drawing().visible);
}

TEST_F(InterfaceTest, AKeyThatComesAndGoesBetweenTwoFramesIsHeard) {
    Input::SetKey(Key::Back, true);
    Input::SetKey(Key::Back, false);
    App::Step();
    // The key was already up when the frame began, yet it counts as pressed and held for this one
    // frame. The up follows in the next, and after that nothing is left.
    EXPECT_TRUE(Input::BackPressed() && Input::KeyHeld(Key::Back));
    App::Step();
    EXPECT_TRUE(Input::KeyUp(Key::Back) && !Input::BackPressed());
    App::Step();
    EXPECT_FALSE(Input::KeyUp(Key::Back) || Input::KeyHeld(Key::Back));

    auto input = Make<TextInput>("input", {0, 0, 200, 50});
    input->SetText("abcdef");
    input->Focus();
    for (int i = 0; i < 3; i++) {  // held: the system repeats it
        Input::SetKey(Key::Left, true);
        // The repeat is heard in the first frame and the second one brings none, so each round
        // moves the caret by one: from 6 behind the last letter to 3.
        App::Step();
        App::Step();
    }
    EXPECT_EQ(input->Caret(), 3);
    EXPECT_FALSE(Input::KeyDown(Key::Left));
}

TEST_F(InterfaceTest, ALongTextIsSeenWhereItIsTyped) {
    auto input = Make<TextInput>("input", {0, 0, 200, 50});
    input->label = SceneObject::MakeWith<Label>("text", input->Object());
    input->label->SetOverflow(TextOverflow::Free);
    input->label->Rect()->SetSize({200, 50});
    // How far the text is shifted inside the field; negative means to the left.
    auto seen = [&] { return input->label->Rect()->AnchoredPosition().x; };
    input->Focus();
    input->Type("short");
    EXPECT_EQ(seen(), 0);
    input->Type(" and then much longer than the field is wide");
    EXPECT_LT(seen(), -100);
    // The text follows the caret in both directions: back at the start, the first letters are seen
    // again.
    input->SetCaret(0);
    EXPECT_EQ(seen(), 0);
    input->MoveToEnd();
    // The caret is at the end now, but a field without focus shows its beginning.
    input->Unfocus();
    EXPECT_EQ(seen(), 0);
}

TEST_F(InterfaceTest, ATapBringsTheKeyboardBackThatThePlayerHid) {
    // SDL's dummy video driver lets text input start without a real screen. Subsystem and hint are
    // put back at the end for the tests that follow.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
    ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_VIDEO), 0);
    auto input = Make<TextInput>("input", {0, 0, 200, 50});
    input->Object()->Add<TouchPanel>();
    for (int time = 0; time < 2; time++) {
        // Does what hiding the keyboard does: text input stops while the field keeps its focus. In
        // the second round the tap therefore hits a field that is already focused and must start
        // text input all the same.
        SDL_StopTextInput();
        finger.Tap({50, 20});
        EXPECT_TRUE(SDL_IsTextInputActive());
    }
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    SDL_ResetHint(SDL_HINT_VIDEODRIVER);
}

TEST_F(InterfaceTest, TypingKeepsToTheRules) {
    auto input = Make<TextInput>("input", {0, 0, 200, 50});
    input->Object()->Add<TouchPanel>();
    input->label = SceneObject::MakeWith<Label>("text", input->Object());
    input->SetLimit(5);
    std::string heard;
    input->changed.Add([&](std::string text) { heard += text + " "; });
    input->submitted.Add([&] { heard += "submitted "; });
    // Tells the two ways of ending apart: a tap elsewhere has a pointer down in that moment, the
    // Enter key has not.
    input->ended.Add([&] { heard += Input::PointerDown() ? "ended by a tap " : "ended "; });
    finger.Tap({50, 20});
    ASSERT_TRUE(input->HasFocus());
    Input::Type("ab😀cd");  // the emoji counts twice, the last letter is too much
    App::Step();
    EXPECT_EQ(input->label->Text(), "ab😀c");
    // The caret counts like the limit does, so 4 is right behind the emoji. Erase must take both
    // halves of it at once.
    input->SetCaret(4);
    input->Erase();
    EXPECT_EQ(input->Text(), "abc");
    float place = input->Object()->Position().y;
    Input::SetKeyboardHeight(300);
    App::StepFor(0.3f);
    // The field is lifted until its lower edge stands on the keyboard, and it returns to its old
    // place when the keyboard goes.
    EXPECT_FLOAT_EQ(input->Object()->ToWorld({0, input->Rect()->Area().y, 0}).y, 300);
    Input::SetKeyboardHeight(0);
    App::StepFor(0.3f);
    EXPECT_FLOAT_EQ(input->Object()->Position().y, place);
    finger.Tap({500, 500});
    EXPECT_FALSE(input->HasFocus());
    input->kind_ = InputKind::Whole;
    // Set silently, so the emptied text does not show up in what was heard.
    input->SetTextSilently("");
    input->Focus();
    // The point, the second minus and the letter are dropped. The Arabic and the full-width digit
    // become 2 and 3, which leaves -123, reported once for the whole piece.
    Input::Type("-1.٢-x３");
    Input::SetKey(Key::Enter, true);
    App::Step();
    EXPECT_EQ(heard, "ab😀c abc ended by a tap -123 submitted ended ");
}

TEST_F(InterfaceTest, ASliderFollowsTheFinger) {
    auto slider = Make<Slider>("slider", {100, 100, 200, 40});
    slider->Object()->Add<TouchPanel>();
    auto fill = SceneObject::MakeWith<Image>("fill", slider->Object());
    fill->Rect()->Stretch();
    slider->fill = fill->Rect();
    slider->SetRange(0, 10);
    slider->SetWholeNumbers(true);
    std::string heard;
    slider->changed.Add([&](float value) { heard += ToText(value) + " "; });
    // 61 of 200 pixels on a range of 10 is 3.05, and whole numbers make it 3. The move then ends
    // beyond the right edge and above the slider, which still follows and stops at 10.
    finger.Press({161, 120});
    finger.MoveTo({400, 300}, 1);
    finger.Lift();
    slider->SetValueSilently(5);
    EXPECT_EQ(heard, "3 10 ");
    // Half of the range fills half of the 200. The silent change moved the fill without being
    // heard.
    EXPECT_EQ(fill->Rect()->Width(), 100);

    auto list = Make<ScrollView>("list", {0, 0, 400, 400});
    list->content = slider->Rect();
    slider->Object()->SetParent(list->Object());
    finger.Press({161, 120});
    // 60 up against 4 to the side goes to the list. The value stays 5, although the place of the
    // press would mean 3.
    finger.MoveTo({165, 180}, 3);
    EXPECT_EQ(slider->Value(), 5) << "the finger moves the list";
    EXPECT_TRUE(list->IsDragged());
    finger.Lift();
}

TEST_F(InterfaceTest, ACanvasWithinAnotherIsDrawnAnewWhenTheScreenTurns) {
    auto tint = Make("tint", {0, 0, 800, 600});
    tint->Rect()->Stretch();
    auto own = tint->Object()->Add<Canvas>();
    own->SetSortsItself(true);
    App::Step();
    int drawn = own->Redraws();
    App::Step();
    EXPECT_EQ(own->Redraws(), drawn);
    // Changes the outer canvas as a turned screen would. The stretched canvas inside gets another
    // size and must be drawn anew, once.
    canvas->Rect()->SetSizeDelta({600, 800});
    App::Step();
    EXPECT_EQ(own->Redraws(), drawn + 1);
}

TEST_F(InterfaceTest, ABubbleInTheWorldIsTouchedWhereItIsSeen) {
    auto camera = SceneObject::MakeWith<Camera>("Camera");
    camera->Object()->SetLocalPosition({3, 2, -10});
    auto bubble = SceneObject::MakeWith<Canvas>("Bubble");
    bubble->SetSpace(CanvasSpace::World);
    bubble->Rect()->SetSizeDelta({200, 100});
    bubble->Object()->SetLocalScale(0.01f);
    bubble->Object()->SetLocalPosition({4, 3, 5});
    auto plate = SceneObject::MakeWith<Panel>("Plate", bubble->Object());
    plate->Rect()->Stretch();
    App::Step();
    // 200 units at a scale of 0.01 are 2 wide, so the bubble at x = 4 reaches from 3 to 5: 4.9 is
    // a hit and 5.1 is beside it.
    Vector2 middle = camera->WorldToScreen({4, 3, 5}).XY(), edge = camera->WorldToScreen({4.9f, 3, 5}).XY(),
            beside = camera->WorldToScreen({5.1f, 3, 5}).XY();
    EXPECT_EQ(Pointers::HitsAt(middle).Count(), 1);
    EXPECT_EQ(Pointers::HitsAt(edge).Count(), 1);
    EXPECT_EQ(Pointers::HitsAt(beside).Count(), 0);
    EXPECT_LT(Distance(bubble->Rect()->ScreenPosition(), middle), 0.1f);
    // It moves without being drawn anew, and the screen's own interface stays above it.
    int drawn = bubble->Redraws();
    // Straight ahead of the camera, so the bubble is seen in the middle of the screen, at 400,
    // 300.
    bubble->Object()->SetLocalPosition({3, 2, 5});
    Make("over", {0, 0, 800, 600});
    App::Step();
    EXPECT_EQ(bubble->Redraws(), drawn);
    auto hits = Pointers::HitsAt({400, 300});
    ASSERT_EQ(hits.Count(), 2);
    EXPECT_EQ(hits[0].object->name, "over");
}

namespace {
// What a list of records, or a carousel, shows.
struct RecordCell : ListCell {
    float position = -1;
    void UpdatePosition(float value) override { position = value; }
};
}  // namespace
FIELDS(RecordCell, BASE(ListCell))

TEST_F(InterfaceTest, ACellListShowsRecordsInAFewCells) {
    auto view = Make<ScrollView>("view", {0, 0, 200, 300});
    view->Object()->Add<TouchPanel>();
    view->content = SceneObject::MakeWith<TouchPanel>("content", view->Object())->Rect();
    auto list = view->Object()->Add<CellList>();
    auto sample = SceneObject::MakeWith<TouchPanel>("cell", view->Object());
    sample->Object()->Add<RecordCell>();
    list->cell = sample->Object();
    int clicked = -1, shown = 0;
    list->clicked.Add([&](int index) { clicked = index; });
    list->SetUp(1000, [&](Ptr<ListCell>, int) { shown++; });
    // Three cells of 100 fill the view and one more covers the cut ones while it scrolls. The
    // number stays at four to the end of the test, however far the list jumps.
    EXPECT_EQ(list->Cells().size(), 4u);
    EXPECT_EQ(shown, 4);
    // The record just below the view's upper edge, or -1 when no cell is there.
    auto top = [&] {
        auto hits = Pointers::HitsAt({100, 299});
        auto cell = hits.Empty() ? nullptr : hits[0].object->Get<ListCell>();
        return cell ? cell->Index() : -1;
    };
    list->JumpTo(500, 0);
    EXPECT_EQ(top(), 500);
    // The second number says where in the view the record goes: 0 at the top, 1 at the bottom.
    // With 500 at the bottom, 498 is at the top.
    list->JumpTo(500, 1);
    EXPECT_EQ(top(), 498);
    list->ScrollTo(10, 0.2f, {}, 0);
    App::StepFor(0.3f);
    EXPECT_EQ(top(), 10);
    finger.Tap({100, 150});
    // The tap hits the middle of three cells, one below record 10.
    EXPECT_EQ(clicked, 11);
    EXPECT_EQ(list->Cells().size(), 4u);
}

TEST_F(InterfaceTest, APagerTurnsOnePageWithAFlick) {
    auto pager = Make<Pager>("pager", {0, 0, 400, 300});
    pager->Object()->Add<TouchPanel>();
    pager->content = SceneObject::MakeWith<TouchPanel>("content", pager->Object())->Rect();
    pager->content->Stretch();
    for (int i = 0; i < 3; i++) SceneObject::MakeWith<TouchPanel>(ToText(i), pager->content->Object());
    pager->Reread();
    std::string heard;
    pager->changed.Add([&](int page) { heard += ToText(page) + " "; });
    // Just 60 of 400 pixels, far from half a page: the speed of the flick turns it.
    finger.Drag({300, 100}, {240, 100}, 3);
    App::StepFor(0.5f);
    EXPECT_EQ(pager->Page(), 1);
    EXPECT_EQ(pager->content->AnchoredPosition().x, -400);
    EXPECT_EQ(Pointers::HitsAt({200, 100})[0].object->name, "1");
    // There is no page 7, so it stops at the last one, which is 2.
    pager->GoTo(7, true);
    pager->content->Object()->Child(2)->SetActive(false);
    pager->Reread();
    EXPECT_EQ(pager->PageCount(), 2);
    // The page that was shown is gone, so the pager falls back to the last one left. This is not
    // reported, as the heard text ends with 2.
    EXPECT_EQ(pager->Page(), 1);
    EXPECT_EQ(heard, "1 2 ");
}

TEST_F(InterfaceTest, ACarouselGoesRoundTheShorterWay) {
    auto carousel = Make<Carousel>("carousel", {0, 0, 400, 100});
    carousel->Object()->Add<TouchPanel>();
    auto sample = SceneObject::MakeWith<RecordCell>("cell", carousel->Object());
    carousel->cell = sample->Object();
    carousel->SetUp(10);
    auto middle = [&] {
        for (auto* cell : carousel->Object()->GetAllBelow<RecordCell>())
            if (std::fabs(cell->position - 0.5f) < 0.01f) return cell->Index();
        return -1;
    };
    EXPECT_EQ(middle(), 0);
    carousel->ScrollTo(9, 0.2f);
    App::StepFor(0.1f);
    // From 0 to 9 is one step back instead of nine ahead, so halfway there the position is below
    // 0.
    EXPECT_LT(carousel->Position(), 0);
    App::StepFor(0.2f);
    EXPECT_EQ(middle(), 9);
    finger.Press({200, 50});
    EXPECT_TRUE(carousel->IsTouched());
    finger.MoveTo({100, 50}, 4);
    finger.Lift();
    App::StepFor(0.5f);
    EXPECT_FALSE(carousel->IsTouched());
    // Wherever the finger let go, the carousel settles with a cell in the middle, and that cell is
    // the one Index names.
    EXPECT_EQ(middle(), carousel->Index());
}

TEST_F(InterfaceTest, ACarouselThatDoesNotLoopShowsEachRecordOnce) {
    auto carousel = Make<Carousel>("carousel", {0, 0, 400, 100});
    carousel->cell = SceneObject::MakeWith<RecordCell>("cell", carousel->Object())->Object();
    carousel->cell->SetActive(false);
    carousel->loops_ = false;
    for (int count : {1, 3}) {
        carousel->SetUp(count);
        carousel->UpdatePosition(0);
        std::string shown;
        for (auto* cell : carousel->Object()->GetAllBelow<RecordCell>(false))
            shown += Format("{0}:{1} ", cell->Index(), cell->position);
        // Record 0 stands in the middle with nothing before it, and each further one is 0.25 to
        // the right. A looping carousel would fill the free places with records it already shows.
        EXPECT_EQ(shown, count == 1 ? "0:0.5 " : "0:0.5 1:0.75 2:1 ");
    }
}
