/*
 * Checks the event classes by letting listeners write short words to the log of `TestGround` and
 * comparing the joined log with the calls that are due. The order of the words is thus tested
 * along with their number. The tests cover dispatchers and the data they carry, the bus, the text
 * channels, and the delayed actions and heartbeat, which advance only when a test steps the app.
 */
#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/core/events/EventChannels.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/SceneEvents.h"

using namespace Constant::Events;
using namespace Constant::Scene::Events;

namespace {
// Reading the log also empties it: each expectation sees only what was told since the one before.
constexpr auto Told = &TestGround::Told;

// Its overloads fit the different listener signatures. As `Hear` has two, a test first stores the
// wanted one in a typed member pointer; `&Hearer::Hear` alone would be ambiguous.
struct Hearer {
    std::string name;
    void Hear(const std::string& event, const Shared<DataObject>&) { TestGround::Tell(name + ":" + event); }
    void Beat() { TestGround::Tell(name); }
    void Hear(const Json& document) { TestGround::Tell(name + ":" + document["Id"].Text("none")); }
};

class Listening : public BaseBehaviour {
public:
    void OnEvent(const std::string& event, const Shared<DataObject>& data) override {
        TestGround::Tell("own:" + event);
    }
};

class EventsTest : public ::testing::Test {
protected:
    // `onUpdate` is static and outlives the test, while its listeners may point at the hearers of
    // this fixture, which end with it.
    void TearDown() override { SceneEvents::onUpdate.Clear(); }
    TestGround ground;
    Hearer a{"a"}, b{"b"}, c{"c"};
};
}  // namespace
FIELDS(Listening)

TEST_F(EventsTest, AnEventGoesToOwnListenersThenChildByChild) {
    EventDispatcherToupleStringDataObject building, world, minimap;
    void (Hearer::*hear)(const std::string&, const Shared<DataObject>&) = &Hearer::Hear;
    building.AddListener(&a, hear);
    building.AddListener(&a, hear);  // once is enough
    world.AddListener(&b, hear);
    minimap.AddListener(&c, hear);
    building.AddDispatcher(&world);
    // A child added twice still hears an event once, as the single "b:hit" shows.
    building.AddDispatcher(&world);
    building.AddDispatcher(&minimap);
    building.FireEvent("hit");
    EXPECT_EQ(Told(), "a:hit, b:hit, c:hit");

    // The world lets go of an object that ends, and the next child still hears of it.
    world.AddListener([&](const std::string&, const Shared<DataObject>&) { building.RemoveDispatcher(&world); });
    // During "end" the world removes itself while the building is still going through its
    // children. The minimap must get this event all the same; "after" then reaches only a and c.
    building.FireEvent("end");
    building.FireEvent("after");
    EXPECT_EQ(Told(), "a:end, b:end, c:end, a:after, c:after");
}

TEST_F(EventsTest, OnlySomeDispatchersKeepRepeatedListeners) {
    EventDispatcherVoid click;
    EXPECT_EQ(click.ListenerCount(), 0);
    click.AddListener(&a, &Hearer::Beat);
    click.AddListener(&a, &Hearer::Beat);
    EXPECT_EQ(click.ListenerCount(), 2);
    click.FireEvent();
    EXPECT_EQ(Told(), "a");

    EventDispatcherFloat value;
    value.AddListener(&a, &Hearer::Beat);
    value.AddListener(&a, &Hearer::Beat);
    // This dispatcher holds a twice and a removal takes one registration away, so firing still
    // tells a once.
    value.RemoveListener(&a, &Hearer::Beat);
    value.FireEvent(1);
    EXPECT_EQ(Told(), "a");
}

TEST_F(EventsTest, EventDataHoldsAnyValue) {
    auto object = SceneObject::MakeWith<Listening>();
    // Keys and values alternate. The numbers are kept as given and convert when read, so the int 7
    // is also found as an int64_t and as a float.
    DataObject data("level", 7, "share", 0.5f, "name", "turret", "world", object);
    EXPECT_EQ(data.Get<int64_t>("level"), 7);
    EXPECT_EQ(data.Get<float>("level"), 7);
    EXPECT_EQ(data.Get<std::string>("name"), "turret");
    EXPECT_EQ(data.Get<BaseBehaviour*>("world"), object);
    // Asking for a class that the object isn't gives null and doesn't throw.
    EXPECT_EQ(data.Get<EventManager*>("world"), nullptr);
    EXPECT_TRUE(data.Get("missing").IsNone());
    // A key can't be added twice. The failed call leaves the first value, 7, in place.
    EXPECT_THROW(data.Add("level", 8), Error);
    EXPECT_EQ(data.Get<int>("level"), 7);
    EXPECT_EQ(DataObject("world", object).ToString(), "Element Count: 1\n\t-key(\"world\")    type(Listening)");
    object->Object()->Destroy();
    App::Step();
    // The data doesn't keep the object alive: its entry reads as none after the object's end.
    EXPECT_TRUE(data.Get("world").IsNone());
}

TEST_F(EventsTest, AComponentHearsItsOwnEventsWhileEnabled) {
    auto component = SceneObject::MakeWith<Listening>();
    component->SetEnabled(false);
    // An event fired at a disabled component is dropped, not kept for later: only "awake" shows up
    // in the log.
    component->onEvent.FireEvent("asleep");
    component->SetEnabled(true);
    component->onEvent.FireEvent("awake");
    EXPECT_EQ(Told(), "own:awake");

    Ref<Listening> ref = component;
    component->Destroy();
    // The component hears of its end within `Destroy`, before the next step.
    EXPECT_EQ(Told(), "own:MONOBEHAVIOUR_DESTROYING");
    App::Step();
    EXPECT_FALSE(ref);
}

TEST_F(EventsTest, TheBusCallsEachRegistrationAndForgetsThemTogether) {
    void (Hearer::*hear)(const Json&) = &Hearer::Hear;
    // Without a manager this call registers nothing and isn't remembered, so the trigger below
    // reaches nobody although a manager exists by then.
    EventManager::StartListening(GameEvent::LeftFamily, &a, hear);  // nobody there to register with
    SceneObject::MakeWith<EventManager>();
    EventManager::TriggerEvent(GameEvent::LeftFamily);
    EXPECT_EQ(Told(), "");
    EventManager::StartListening(GameEvent::JobProgress, &a, hear);
    EventManager::StartListening(GameEvent::JobProgress, &b, hear);
    // Unlike the first dispatcher above, the bus keeps a repeated registration: a is called at its
    // first place and again after b.
    EventManager::StartListening(GameEvent::JobProgress, &a, hear);
    EventManager::TriggerEvent(GameEvent::JobProgress, Json::Object("Id", "job7"));
    EXPECT_EQ(Told(), "a:job7, b:job7, a:job7");
    // One call takes both registrations of a away. The trigger that follows has no document, so b
    // finds no "Id" and tells its fallback, "none".
    EventManager::StopListening(GameEvent::JobProgress, &a, hear);
    EventManager::TriggerEvent(GameEvent::JobProgress);
    EXPECT_EQ(Told(), "b:none");
}

TEST_F(EventsTest, AChannelCallsTheLatestListenerFirst) {
    auto channel = engine::Asset::Create<GameEventString>();
    List<GameEventListenerString*> listeners;
    for (auto name : {"a", "b", "c", "d"}) {
        auto object = SceneObject::Make(name);
        // The object sleeps until its listener has a channel; otherwise the listener would be
        // enabled with none set.
        object->SetActive(false);
        auto listener = object->Add<GameEventListenerString>();
        listener->Event = channel;
        // The inner parentheses are needed: `name` is a plain C string, and adding ":" to it
        // directly would add two pointers.
        listener->Response.Add([name](const std::string& value) { TestGround::Tell(name + (":" + value)); });
        object->SetActive(true);
        listeners.Add(listener);
    }
    // One that switches itself and another off disturbs nobody else.
    listeners[2]->Response.Add([&](const std::string&) {
        // The channel calls d, then c, which turns itself and b off before b's turn comes. The
        // walk must skip b and still reach a.
        listeners[2]->SetEnabled(false);
        listeners[1]->SetEnabled(false);
    });
    channel->Raise("step");
    EXPECT_EQ(Told(), "d:step, c:step, a:step");
    // Enabling registers b anew, as the latest, so it now comes before d. c stays off.
    listeners[1]->SetEnabled(true);
    channel->Raise("next");
    EXPECT_EQ(Told(), "b:next, d:next, a:next");
    engine::Asset::Destroy(channel);
}

TEST_F(EventsTest, DelayedActionsRunOnceInGameTime) {
    SceneObject::MakeWith<SceneEvents>();
    constexpr auto tell = &TestGround::Teller;
    SceneEvents::CreateDelayAction(1, tell("one"));
    auto second = SceneEvents::CreateDelayAction(2, tell("two"));
    // A cancelled action stays in the list until the next beat, which drops it without running it.
    SceneEvents::CreateDelayAction(0.5f, tell("never"))->Cancel();
    // Added after "one" with the same wait, so it runs first when both are due. Its failure must
    // neither keep it in the list nor hold up "one".
    SceneEvents::CreateDelayAction(1, [&] {
        TestGround::Tell("ends two");
        SceneEvents::RemoveDelayAction(second);
        throw Error("a failing action");
    });
    // Finishing sets the elapsed time to the full 100 seconds, so the action runs with the next
    // beat even while game time stands still.
    SceneEvents::CreateDelayAction(100, tell("now"))->Finish();
    Time::SetScale(0);
    App::StepFor(3);
    EXPECT_EQ(Told(), "now");
    Time::SetScale(2);
    // 0.4 seconds at scale 2 are 0.8 seconds of game time, still short of the first wait of 1.
    App::StepFor(0.4f);
    EXPECT_EQ(Told(), "");
    App::StepFor(2);
    EXPECT_EQ(Told(), "ends two, one");
    // The action was already removed from within the list's own walk, so there is nothing left to
    // remove.
    EXPECT_FALSE(SceneEvents::RemoveDelayAction(second));
    EXPECT_TRUE(SceneEvents::_delayActions.Empty());
}

TEST_F(EventsTest, TheHeartbeatSurvivesAFailingListenerAndRests) {
    auto heart = SceneObject::MakeWith<SceneEvents>();
    SceneEvents::onUpdate.AddListener([] { throw Error("a broken bar"); });
    SceneEvents::onUpdate.AddListener(&a, &Hearer::Beat);
    App::Step();
    App::Step();
    // The broken listener throws in both steps, yet a is told each time: the failure stops neither
    // the other listeners nor the next beat.
    EXPECT_EQ(Told(), "a, a");
    heart->SetEnabled(false);
    App::Step();
    EXPECT_EQ(Told(), "");
    heart->SetEnabled(true);
    // Whatever enabling has told is dropped, so that the last expectation counts the beat of one
    // step alone.
    Told();
    App::Step();
    EXPECT_EQ(Told(), "a");
}
