/*
 * Drives scenes, components, templates and routines through real frames and checks what they leave
 * behind. The components defined here write a line from each hook they override or count their
 * calls, and the tests compare that record with the expected order. A frame passes only when a
 * test calls App::Step, so what happens inside a call can be told apart from what waits for the
 * next frame. Reading the record empties it, so an expectation covers just what came after the one
 * before.
 */
#include <gtest/gtest.h>

#include "base/MainThread.h"
#include "engine/Engine.h"
#include "engine/TestGround.h"
#include "engine/content/Content.h"
#include "engine/files/Files.h"

using namespace engine;

namespace {
// Entries come back in the order they were told, joined with ", ". A bare Told() throws away what
// earlier steps left.
constexpr auto Tell = &TestGround::Tell;
constexpr auto Told = &TestGround::Told;

struct Teller : Component {
    void OnCreated() override { Tell("created:" + Object()->name); }
    void OnEnabled() override { Tell("enabled:" + Object()->name); }
    void OnFirstFrame() override { Tell("first:" + Object()->name); }
    void OnDisabled() override { Tell("disabled:" + Object()->name); }
    void OnDestroyed() override { Tell("destroyed:" + Object()->name); }
};
// Has a field for each kind of link a template can fill: a node, a component, a list of nodes and
// an event list that names an operation.
struct Holder : Component {
    Ref<SceneObject> inside, outside;
    Ref<Holder> friendly;
    List<Ref<SceneObject>> many;
    EventList press;
    int count = 0;
    void Count(int by) { count += by; }
    void CountOne() { count++; }
};
// Plain data rather than a component, held by Book through Shared. A copy of the book needs a page
// of its own, with `shown` leading into the copy.
struct Page {
    Ref<SceneObject> shown;
    int visits = 0;
};
struct Book : Component {
    List<Shared<Page>> pages;
    void OnCall() { Tell("called"); }
};
struct Runner : Component {
    int frames = 0, ticks = 0;
    void OnFrame() override { frames++; }
    void OnFixedTick() override { ticks++; }
};

class SceneTest : public ::testing::Test {
protected:
    TestGround ground;
};
// Lives in a routine's frame, so "released" marks the moment that frame is destroyed, whether the
// routine ran to its end or was stopped.
struct ScopeTeller {
    ~ScopeTeller() { Tell("released"); }
};
}  // namespace
FIELDS(Teller, BASE(engine::Component))
FIELDS(Holder, BASE(engine::Component), inside, outside, friendly, many, press, count)
OPERATIONS(Holder, Count, CountOne)
FIELDS(Page, shown, visits)
FIELDS(Book, BASE(engine::Component), pages)
FIELDS(Runner, BASE(engine::Component))

namespace {
// Shows itself anew in its first frame, as lists do to refresh themselves.
struct Refresher : Component {
    // Counts on through the switch off and on, so a frame that is lost or run twice shows in the
    // number.
    int frames = 0;
    void OnFirstFrame() override {
        Object()->SetActive(false);
        Object()->SetActive(true);
    }
    void OnFrame() override { frames++; }
};
// Gives back what stands below it when it ends.
struct Returner : Component {
    // Moving the child out during OnDisabled changes the tree while its parent is being ended, and
    // the child has to survive that.
    Ref<SceneObject> pool;
    void OnDisabled() override {
        if (Object()->ChildCount() > 0) Object()->Child(0)->SetParent(pool);
    }
};
// Empties itself when it is hidden.
struct Cleaner : Component {
    void OnDisabled() override { Object()->DestroyChildren(); }
};
}  // namespace

TEST_F(SceneTest, HooksRunInsideTheCallThatCausesThem) {
    auto top = SceneObject::Make("top");
    // Under an inactive parent no hook runs yet, not even OnCreated, so both objects are complete
    // before the first one is told anything.
    top->SetActive(false);
    SceneObject::MakeWith<Teller>("a", top);
    auto b = SceneObject::MakeWith<Teller>("b", top);
    EXPECT_EQ(Told(), "");
    // Creation runs for the whole subtree before anything in it is enabled, so OnEnabled can count
    // on its neighbours having been created.
    top->SetActive(true);
    EXPECT_EQ(Told(), "created:a, created:b, enabled:a, enabled:b");
    App::Step();
    EXPECT_EQ(Told(), "first:a, first:b");
    top->SetActive(false);
    top->SetActive(true);
    EXPECT_EQ(Told(), "disabled:a, disabled:b, enabled:a, enabled:b");
    Ref<Teller> ref = b;
    // The parent loses the child at once, but the hooks and the end of the reference wait for the
    // next step. Code that still holds the object may go on using it during the current frame.
    b->Object()->Destroy();
    EXPECT_EQ(top->ChildCount(), 1);
    EXPECT_TRUE(ref);
    EXPECT_EQ(Told(), "");
    App::Step();
    EXPECT_EQ(Told(), "disabled:b, destroyed:b");
    EXPECT_FALSE(ref);
}

TEST_F(SceneTest, FramesAndTicksFollowTheClock) {
    auto runner = SceneObject::MakeWith<Runner>();
    App::Step(0.05f);
    EXPECT_EQ(runner->frames, 1);
    EXPECT_EQ(runner->ticks, 0);  // never before the first frame
    App::Step(0.05f);
    EXPECT_EQ(runner->ticks, 3);
    // With a scale of 0 frames go on and ticks stand still: the third step raises `frames` to 3
    // and leaves `ticks` at 3.
    Time::SetScale(0);
    App::Step(0.1f);
    EXPECT_EQ(runner->ticks, 3);
    EXPECT_EQ(runner->frames, 3);
    Time::SetScale(1);
    float before = Time::Now(), clock = Time::UnscaledNow();
    App::Step(10);  // something was loaded, or the player was away: what moves doesn't run ahead of the ticks
    // 17 - 3 = 14 ticks go with 0.28 s of scaled time, which makes 0.02 s a tick. The other 9.72 s
    // show up in the unscaled clock alone.
    EXPECT_EQ(runner->ticks, 17);
    EXPECT_NEAR(Time::Now() - before, 0.28f, 0.001f);
    EXPECT_NEAR(Time::UnscaledNow() - clock, 10, 0.001f);
    // A backlog left from the long step would come out here as a burst. One more tick is the most
    // that may follow.
    App::Step(0.001f);
    EXPECT_LE(runner->ticks, 18);
}

TEST_F(SceneTest, NothingIsDrawnInTheBackground) {
    // Static, so that the lambda reaches it without a capture and it stays valid for as long as
    // the step is registered.
    static int drawn;
    App::AddStep(FrameStep::Drawing, [] { drawn++; });
    App::Step();
    App::SetPaused(true);
    App::Step();
    EXPECT_EQ(drawn, 1);
    App::SetPaused(false);
    App::Step();
    EXPECT_EQ(drawn, 2);
}

// Each frame works for 5 ms, waits for the screen, and sleeps a little longer than it wants.
TEST_F(SceneTest, FramesKeepUpWithTheScreen) {
    for (double refresh : {1 / 60.0, 1 / 120.0}) {
        FramePace pace;
        double now = 0;
        int frames = 0;
        for (; now < 10; frames++) {
            // Work ends 5 ms after `now`, and the picture appears at the next refresh. From 0 at
            // 60 Hz, 0.005 / 0.01667 is 0.3, rounded down to 0, plus 1: the frame ends at 0.01667.
            now = (std::floor((now + 0.005) / refresh) + 1) * refresh;
            if (double rest = pace.Rest(now); rest > 0) now += rest + 0.0002;
        }
        // 10 s at 60 frames a second are 600. At 120 Hz the 5 ms of work fit into one refresh of
        // 8.3 ms, so without the rest there would be about twice as many.
        EXPECT_NEAR(frames, 600, 2);
    }
}

TEST_F(SceneTest, HooksMaySwitchTheirObjectsAndSaveOthers) {
    auto refresher = SceneObject::MakeWith<Refresher>();
    for (int i = 0; i < 3; i++) App::Step();
    EXPECT_EQ(refresher->frames, 3);

    auto window = SceneObject::MakeWith<Returner>("window");
    window->pool = SceneObject::Make("pool");
    auto row = SceneObject::MakeWith<Runner>("row", window->Object());
    App::Step();
    Ref<Runner> kept = row;
    // The window's OnDisabled hands the row to the pool during the step. Were the row's fate
    // settled before that hook ran, it would end along with the window.
    window->Object()->Destroy();
    App::Step();
    App::Step();
    ASSERT_TRUE(kept);
    EXPECT_TRUE(kept->IsActive());
    // One frame before the window ended, and just one more in the two steps after it.
    EXPECT_EQ(kept->frames, 2);
}

TEST_F(SceneTest, AListThatEmptiesItselfEndsWithWhatItHolds) {
    auto list = SceneObject::MakeWith<Cleaner>("list");
    Ref<Teller> row = SceneObject::MakeWith<Teller>("row", list->Object());
    // The child is ended twice over, by its parent's end and by DestroyChildren in the hook, yet
    // its own hooks may run only once.
    list->Object()->Destroy();
    App::Step();
    EXPECT_FALSE(row);
    EXPECT_EQ(Told(), "created:row, enabled:row, disabled:row, destroyed:row");
}

TEST_F(SceneTest, PlacesFollowTheirParents) {
    auto parent = SceneObject::Make();
    auto child = SceneObject::Make("", parent);
    child->SetLocalPosition({0, 0, 2});
    EXPECT_EQ(child->Position(), Vector3(0, 0, 2));
    parent->SetPosition({1, 0, 0});
    // A quarter turn about y takes the child's +z to +x, so its offset of 2 lands at 1 + 2 = 3.
    parent->SetEuler({0, 90, 0});
    EXPECT_EQ(child->Position(), Vector3(3, 0, 0));
    auto other = SceneObject::Make();
    other->SetLocalScale(2);
    // A new parent leaves the place in the world as it is and works out the local one anew: 3 / 2
    // = 1.5 under a scale of 2.
    child->SetParent(other);
    EXPECT_EQ(child->Position(), Vector3(3, 0, 0));
    EXPECT_EQ(child->LocalPosition(), Vector3(1.5f, 0, 0));
    // `child` already hangs below `other`, so this would close a circle.
    EXPECT_THROW(other->SetParent(child), Error);
}

TEST_F(SceneTest, CopiesLeadToTheirOwnParts) {
    // "Inner.Holder" names a node and the component on it. The outer Holder says nothing of
    // `many`, which is filled from the children of the node with that name. "press" gives an
    // operation and its argument.
    Ptr<SceneObject> sample = Templates::Build(Json::Parse(R"({"name":"row","parts":[{"type":"Holder","inside":"Title",
        "friendly":"Inner.Holder","count":3}],"children":[{"name":"Title"},
        {"name":"many","children":[{"name":"x"},{"name":"y"}]},
        {"name":"Inner","parts":[{"type":"Holder","press":["Count",5]}]}]})"),
                                               "row");
    auto outside = SceneObject::Make("outside");
    // Leads out of the sample, so the copy has to keep this very object, while links that stay
    // within the sample must turn to the copy's own nodes.
    sample->Get<Holder>()->outside = outside;
    auto copy = SceneObject::CopyOf(sample->Get<Holder>(), nullptr);
    EXPECT_EQ(copy->inside, copy->Object()->Child(0));
    EXPECT_EQ(copy->outside, outside);
    EXPECT_EQ(copy->many.Count(), 2);
    EXPECT_EQ(copy->many[1]->Parent(), copy->Object()->Child(1));
    ASSERT_TRUE(copy->friendly);
    // Runs Count(5) on the copy's inner Holder. If the operation were still bound to the sample,
    // the sample's count would move instead.
    copy->friendly->press.Run();
    EXPECT_EQ(copy->friendly->count, 5);
    EXPECT_EQ(sample->Get<Holder>()->friendly->count, 0);
    // Build leaves ownership with its caller, here and in the tests below.
    delete sample;
}

TEST_F(SceneTest, ANameMeansTheNearestNode) {
    // Both rows have a "Title", so a search from the root alone would give the second row the
    // first one's. "Icon" is in neither row and has to be found further up.
    Ptr<SceneObject> list = Templates::Build(Json::Parse(R"({"name":"list","children":[
        {"name":"first","parts":[{"type":"Holder","inside":"Title","outside":"Icon"}],"children":[{"name":"Title"}]},
        {"name":"second","parts":[{"type":"Holder","inside":"Title","outside":"Icon"}],"children":[{"name":"Title"}]},
        {"name":"Icon"}]})"),
                                             "list");
    for (auto row : {list->Child(0), list->Child(1)}) {
        EXPECT_EQ(row->Get<Holder>()->inside, row->Child(0));
        EXPECT_EQ(row->Get<Holder>()->outside, list->Child(2));
    }
    delete list;
}

// A window is a copy of its template each time it opens.
TEST_F(SceneTest, TheSecondCopyIsAsGoodAsTheFirst) {
    Ptr<SceneObject> sample = Templates::Build(Json::Parse(R"({"name":"book","parts":[{"type":"Book",
        "pages":[{"shown":"First"}]}],"children":[{"name":"First"}]})"),
                                               "book");
    Event<> called;
    for (int opening = 0; opening < 20; opening++) {
        Ptr<Book> book = SceneObject::CopyOf(sample->Get<Book>(), nullptr);
        EXPECT_EQ(book->pages[0]->shown, book->Object()->Child(0));
        // A page shared between the copies, or with the sample, would reach 2 at the second
        // opening.
        EXPECT_EQ(++book->pages[0]->visits, 1);
        // The event outlives each book. Exactly one "called" per round shows that no listener of
        // an ended book is left on it.
        called.AddOnce(book, &Book::OnCall);
        called.Raise();
        EXPECT_EQ(Told(), "called");
        book->Object()->Destroy();
        App::Step();
    }
    delete sample;
}

TEST_F(SceneTest, ScenesWaitForTheirActivation) {
    Log::Capture log;
    Scenes::Load("Sample");
    auto kept = SceneObject::MakeWith<Runner>("kept");
    Scenes::Keep(kept->Object());
    Ref<SceneObject> before = SceneObject::FindByName("Hill");
    auto load = Scenes::LoadLater("Sample");
    load->allowActivation = false;
    // Progress grows by 0.3 up to 0.9, so six steps are more than enough to reach the point where
    // the load waits for permission.
    for (int i = 0; i < 6; i++) App::Step();
    EXPECT_EQ(load->progress, 0.9f);
    EXPECT_TRUE(before);
    load->allowActivation = true;
    App::Step();
    EXPECT_TRUE(load->done.IsDone());
    EXPECT_FALSE(before);
    // This is the new scene's object, since the reference to the old one is empty by now.
    EXPECT_TRUE(SceneObject::FindByName("Hill"));
    EXPECT_TRUE(kept->IsActive());
    EXPECT_EQ(log.Text(), "");
    auto missing = Scenes::LoadLater("Nowhere");
    for (int i = 0; i < 6; i++) App::Step();
    EXPECT_TRUE(missing->done.IsDone() && missing->failed);
    // A scene that can't be built fails before anything is ended, so the one already loaded stays.
    EXPECT_TRUE(Scenes::IsLoaded("Sample"));
}

namespace {
// What managers do: the first one stays, a second one ends itself.
struct OnlyOne : Component {
    static inline Ref<OnlyOne> Instance;
    void OnCreated() override {
        Tell(Instance ? "second" : "first");
        // Leaves before Instance is set, so a second object never takes the first one's place.
        if (Instance) return Object()->Destroy();
        Instance = this;
    }
    void OnDisabled() override { Tell("leaves"); }
    void OnDestroyed() override {
        Tell("ends");
        // The check keeps a second object, on its way out, from clearing the reference to the
        // first.
        if (Instance == this) Instance = nullptr;
    }
    // Ends its own object in the middle of the call, since Load ends the scene that this component
    // belongs to.
    void Restart() {
        Scenes::Load("Only");
        Tell(Object()->name);  // its memory stays until the frame's end
    }
};

}  // namespace
// An empty list still has to be declared, or the log complains about the missing FIELDS.
FIELDS(OnlyOne)
TEST_F(SceneTest, ASceneEndsBeforeTheNextOneBegins) {
    // The names are read once and then remembered. That has to happen while the usual folder is
    // set, as the temporary one gets no scenes.json.
    Scenes::Names();
    std::string before = Content::Folder(), folder = testing::TempDir() + "velmo_scene_test";
    Files::Write(folder + "/scenes/Only.json", R"({"roots":[{"name":"one","parts":[{"type":"OnlyOne"}]}]})");
    Content::SetFolder(folder);
    Scenes::Load("Only");
    Ref<OnlyOne> first = OnlyOne::Instance;
    first->Restart();
    // The old object clears Instance before the new one is created, so the new one tells "first".
    // In the other order it would tell "second" and end itself.
    EXPECT_EQ(Told(), "first, leaves, ends, first, one");
    EXPECT_FALSE(first);
    EXPECT_TRUE(OnlyOne::Instance && OnlyOne::Instance->IsActive());
    // Here the old object's memory goes, which must not touch the new Instance.
    App::Step();
    EXPECT_TRUE(OnlyOne::Instance);
    Content::SetFolder(before);
    Files::Delete(folder);
}

TEST_F(SceneTest, BrokenTemplatesSayWhere) {
    Log::Capture log;
    // One pass reports all the mistakes and still returns an object to delete. The last argument
    // opens the messages, followed by the path of the node.
    delete Templates::Build(Json::Parse(R"({"name":"a","shape":1,"children":[{"name":"b","parts":[{"type":"Nope"},
        {"type":"Holder","wrong":1,"count":[],"inside":"nobody","press":"Missing"}]}]})"),
                            "x.json");
    for (auto* line :
         {"x.json: a: unknown key shape", "x.json: a/b: unknown type Nope", "x.json: a/b: Holder has no field wrong",
          "Holder.count can't be a list", "called \"nobody\"", "{\"operation\":\"Missing\"}"})
        EXPECT_TRUE(log.Has(line)) << line << "\n" << log.Text();
}

struct Nameless : Component {};
TEST_F(SceneTest, AComponentWithoutFieldsSaysSoAtOnce) {
    Log::Capture log;
    SceneObject::MakeWith<Nameless>();
    EXPECT_TRUE(log.Has("Nameless has no FIELDS"));
}

static Routine Inner() {
    Tell("inner");
    co_await NextFrame();
    Tell("inner2");
}
// The result is taken by value, so the suspended frame holds its own handle. Copies share one
// state: completing the test's `answer` wakes this routine.
static Routine Outer(Result<int> answer) {
    ScopeTeller scope;
    Tell("start");
    co_await Inner();
    Tell("after");
    int value = co_await answer;
    Tell("answer" + std::to_string(value));
    co_await Seconds(0.1);
    Tell("waited");
    co_await EndOfFrame();
    Tell("end");
}
static Routine Failing() {
    // Puts the throw into a later step, so the error must travel through the awaiting routine
    // rather than out of the call that started it.
    co_await NextFrame();
    throw Error("broken step");
}
static Routine Catching() {
    try {
        co_await Failing();
    } catch (const Error& error) {
        Tell(error.what());
    }
}

TEST_F(SceneTest, RoutinesGoOnWhereTheyWaited) {
    auto runner = SceneObject::MakeWith<Runner>();
    Result<int> answer;
    Routine outer = runner->StartRoutine(Outer(answer));
    // Starting runs the routine at once, through the nested one, up to the first real wait.
    EXPECT_EQ(Told(), "start, inner");
    App::Step(0.05f);
    EXPECT_EQ(Told(), "inner2, after");
    App::Step(0.05f);
    // The waiter goes on inside Complete, without a step in between.
    answer.Complete(7);
    EXPECT_EQ(Told(), "answer7");
    App::Step(0.05f);
    EXPECT_EQ(Told(), "");
    // The second 0.05 s makes up the 0.1 s wait, and the end of the frame still comes within the
    // same step.
    App::Step(0.05f);
    EXPECT_EQ(Told(), "waited, end, released");
    EXPECT_TRUE(outer.IsDone());
}

TEST_F(SceneTest, RoutinesEndWithTheirObject) {
    auto runner = SceneObject::MakeWith<Runner>();
    Result<int> answer;
    Routine outer = runner->StartRoutine(Outer(answer));
    App::Step();
    Told();
    // Disabling the component leaves its routines running. Making the object inactive ends them
    // and frees their frames at once.
    runner->SetEnabled(false);
    EXPECT_TRUE(outer.IsRunning());
    runner->Object()->SetActive(false);
    EXPECT_EQ(Told(), "released");
    // Nobody waits for this any more, so completing it must not wake a destroyed frame.
    answer.Complete(1);
    App::Step();
    EXPECT_EQ(Told(), "");
    runner->Object()->SetActive(true);
    Routine caught = Catching().Start();
    App::Step();
    EXPECT_EQ(Told(), "broken step");
    Log::Capture log;
    // No routine awaits this one, so its error ends up in the log.
    Failing().Start();
    App::Step();
    EXPECT_TRUE(log.Has("broken step"));
    EXPECT_EQ(Routines::Count(), 0);
}

// `self` is read only after the first wait, when the caller's variable already holds this routine.
// A routine that stops itself runs on to its next wait, and its frame goes there.
static Routine StopsItself(Ptr<Routine> self) {
    ScopeTeller scope;
    co_await NextFrame();
    self->Stop();
    Tell("finishes");
    co_await NextFrame();
    Tell("never");
}
static Routine WaitsFor(Routine nested) {
    co_await nested;
    Tell("goes on");
    co_await Seconds(0.1);
    Tell("waited");
}
static Routine Waits(Result<int> answer) {
    int value = co_await answer;
    Tell(std::to_string(value));
}

TEST_F(SceneTest, StoppedRoutinesLetTheirWaitersGoOn) {
    Routine inner;
    inner = StopsItself(&inner);
    Routine outer = WaitsFor(inner).Start();
    App::Step(0.01f);
    EXPECT_EQ(Told(), "finishes, released, goes on");
    // Ends the 0.1 s wait, so its "waited" can't slip into the second half.
    outer.Stop();

    Result<int> answer;
    Routine nested = Waits(answer);
    outer = WaitsFor(nested).Start();
    // The stopped routine never got its value, yet its waiter goes on in the next step.
    nested.Stop();
    App::Step(0.01f);
    EXPECT_EQ(Told(), "goes on");
    answer.Complete(1);  // the wait for it is over: the present one isn't cut short
    EXPECT_EQ(Told(), "");
    App::Step(0.2f);
    EXPECT_EQ(Told(), "waited");
}
