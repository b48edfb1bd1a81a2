/*
 * Runs the widget kit against its sample screens in a simulated scene and checks what a player
 * would see or set off. The fixture builds the Widgets sample under `PopupParent`; a test then
 * looks a part up by type and name, or makes one itself, drives it with taps, a pressed finger or
 * direct calls, and lets time pass with `here.Wait`, in seconds. Callbacks write words through
 * `Tell`, and `Told` hands them back joined by commas and empties the record, so a check covers
 * just what happened since the last reading.
 */
#include <gtest/gtest.h>

#include "game/core/time/TimeHelper.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/lists/FastScroll.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/FillBars.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/SmallButtons.h"
#include "game/ui/widgets/UIDragButton.h"
#include "game/ui/widgets/UISelectableList.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/PopupFrame.h"

namespace {
// The kit's sample of all of them, under a finger.
class WidgetsTest : public testing::Test {
protected:
    // The sample is built and given one wait before the body of a test runs, so a test meets parts
    // that are already in the scene.
    void SetUp() override {
        engine::Templates::Make("ui/samples/Widgets", here.root->FindBelow("PopupParent"));
        here.Wait();
    }
    InterfaceScene here;
    // For presses that last and for drags, where `here.Tap` is not enough. A press goes on until
    // `Lift`, however many waits lie between.
    engine::Finger finger;
};

// Has no link to the fixture, so it reports through the static `TestGround::Tell`; the test reads
// the same words from `here.Told()`.
class Turned : public UIOrientationDependency {
public:
    void OnLandscape() override { TestGround::Tell("left"); }
    void OnLandscapeRight() override { TestGround::Tell("right"); }
};
FIELDS(Turned, BASE(UIOrientationDependency))

// A screen that wants what docs/kit.md lists.
class KitView : public Component {
public:
    void Back() {}
    // These names are the link to the JSON of the first test: `bar` is filled by the part called
    // "bar" there, `skip` by the hold button called "skip". Renaming one here means renaming it in
    // the JSON and in the FIELDS list too.
    Ref<UITabs> tabs;
    Ref<UIProgress> bar;
    Ref<IntTextValue> cash;
    Ref<SimpleUITimer> timer;
    Ref<UIIntSlider> amount;
    Ref<UISelectableList> list;
    Ref<FastScroll> scroll;
    Ref<RequirementsContainer> costs;
    Ref<UIImageLoader> picture;
    Ref<UIGameHoldButton> skip;
};
OPERATIONS(KitView, Back)
FIELDS(KitView, tabs, bar, cash, timer, amount, list, scroll, costs, picture, skip)
}  // namespace

TEST_F(WidgetsTest, AScreenFindsThePartsThatItsFieldsAreNamedLike) {
    Json node = Json::Parse(R"({ "view": "KitView", "fields": { "rest": null }, "Window": true,
        "tabs": [ { "button": "one", "says": "One", "style": "tab" }, { "button": "two", "says": "Two", "style": "tab" } ],
        "column": [ { "progress": "bar", "label": { "says": "" } }, { "text": "cash" }, { "text": "timer" },
            { "Stepper": "amount" }, { "name": "list", "row": [] }, { "scroll": "scroll", "stack": [] },
            { "Costs": "costs" }, { "rawImage": "picture" }, { "Hold": "skip" } ] })");
    // Built without a parent and hung into the scene afterwards, so the fields have to be found
    // within the built object itself.
    auto object = engine::Templates::Build(node, "test");
    object->SetParent(here.root->FindBelow("PopupParent"), false);
    auto view = object->Get<KitView>();
    EXPECT_EQ(view->tabs->TabCount(), 2);
    // One, not two: finding the field must not put a second slider on an object that has one
    // already.
    EXPECT_EQ(view->amount->Object()->GetAll<UIIntSlider>().Count(), 1);
    view->bar->Set(1, 2);
    EXPECT_EQ(view->bar->_valueLabel->Text(), "1/2");
    // Passes the plain number 1000 and expects "1,000", so the grouping of digits is the widget's
    // work.
    view->cash->Initialize(1'000);
    EXPECT_EQ(view->cash->Text->Text(), "1,000");
    view->timer->Initialize(0);
    view->costs->ClearAll();
    // The last argument says whether the player has enough. With false, the mark named "lacking"
    // has to be switched on in the row called "serum", and after `ClearAll` that row is the only
    // active one.
    view->costs->ShowRequirement("serum", 500, false);
    EXPECT_EQ(view->costs->Object()->FindBelow("costs")->ActiveChildCount(), 1);
    EXPECT_TRUE(view->costs->Object()->FindBelow("serum")->FindChild("lacking")->IsSelfActive());
    EXPECT_TRUE(view->list && view->scroll && view->picture && view->skip->holdFiller);
}

// A tap switches panel and button style together. Afterwards the test tries what must not switch
// (a tab that takes no interaction) and what takes a tab away.
TEST_F(WidgetsTest, AChosenTabShowsItsPanel) {
    auto tabs = here.Find<UITabs>("tabs");
    tabs->OnTabChange = [&](int index) { here.Tell(ToText(index)); };
    here.Tap(tabs->GetTabByIndex(2));
    EXPECT_TRUE(Contains(here.Told(), "2"));
    EXPECT_FALSE(tabs->_panels[0]->IsActive());
    EXPECT_TRUE(tabs->_panels[2]->IsActive());
    EXPECT_EQ(tabs->GetTabByIndex(2)->_styleType, tabs->GetTabByIndex(2)->buttonSelected);

    // Tab 0 is barred from interaction while tab 2 is chosen, so the tap on it must leave the
    // index at 2.
    tabs->GetTabByIndex(0)->SetInteractionState(false, 1);
    here.Tap(tabs->GetTabByIndex(0));
    EXPECT_EQ(tabs->CurrTabIndex(), 2);

    // The types are matched to the tabs by position, so "base" means index 1. With `showInactive`
    // set, a tab switched off by its type stays visible as a placeholder; the extra true in the
    // second call makes it vanish all the same.
    tabs->showInactive = true;
    tabs->_buttonTypes = {"army", "base", "shop"};
    tabs->OnManageButtonByType("base", false);
    EXPECT_TRUE(tabs->IsPlaceholderTab(1) && tabs->GetTabByIndex(1)->IsActive());
    tabs->OnManageButtonByType("base", false, true);
    EXPECT_FALSE(tabs->GetTabByIndex(1)->IsActive());
    // An index of -1 stands for no tab at all, so the panel that was open closes and no other
    // takes its place.
    tabs->SetActiveTabByIndex(-1);
    EXPECT_FALSE(tabs->_panels[2]->IsActive());
}

// Whoever asks the server at the end must not hear that it still runs.
TEST_F(WidgetsTest, ACountdownEndsOnceItsLastSecondIsOver) {
    auto timer = SceneObject::MakeWith<Label>("timer")->Object()->Add<SimpleUITimer>();
    // The half second matters. After one second about 500 ms are left, which is 0 whole seconds
    // though the end is not reached: `lastSeconds` may read 0 then, but the event has to wait
    // until the full 1500 ms are over.
    int64_t end = TimeHelper::GameTimestamp() + 1500;
    timer->EventToCall.Add([&] { here.Tell(TimeHelper::GameTimestamp() >= end ? "over" : "early"); });
    timer->Initialize(end);
    here.Wait(1);
    EXPECT_EQ(timer->lastSeconds, 0);
    EXPECT_FALSE(Contains(here.Told(), "early"));
    here.Wait(1);
    EXPECT_TRUE(Contains(here.Told(), "over"));
}

// An age of 25,500 ms is cut to "25s". Starting in the middle of a second keeps a small delay from
// tipping the first check to 26, and two seconds later the text must have changed without another
// call to `Show`.
TEST_F(WidgetsTest, AnAgeGoesOnCountingWhileItIsSeen) {
    auto label = SceneObject::MakeWith<Label>("age");
    AgeText::Show(label, TimeHelper::GameTimestamp() - 25500);
    EXPECT_EQ(label->Text(), "25s ago");
    here.Wait(2);
    EXPECT_NE(label->Text(), "25s ago");
}

// A short tap moves by one, 12 to 13, while a held arrow repeats on its own. The value is read
// before and after the lift to prove that the repeating stops with it, and at the lower bound of 1
// neither holding nor tapping goes further.
TEST_F(WidgetsTest, AnArrowThatIsHeldRunsOnWithinTheBounds) {
    auto stepper = here.Find<UIIntSlider>("amount");
    EXPECT_EQ(stepper->text->Text(), "12");
    here.Tap(stepper->right);
    EXPECT_EQ(stepper->CurrentValue(), 13);
    finger.Press(stepper->right->Object()->Rect()->ScreenPosition());
    here.Wait(4);
    int held = stepper->CurrentValue();
    EXPECT_GT(held, 15);
    finger.Lift();
    here.Wait();
    EXPECT_EQ(stepper->CurrentValue(), held);
    finger.Press(stepper->left->Object()->Rect()->ScreenPosition());
    here.Wait(8);
    finger.Lift();
    here.Wait();
    EXPECT_EQ(stepper->CurrentValue(), 1);
    here.Tap(stepper->left);
    EXPECT_EQ(stepper->CurrentValue(), 1);
    // Two times 1 << 30 is 2,147,483,648, one more than a 32-bit int can hold. The value has to
    // stop at the upper bound of 500 and must not wrap round to a negative number.
    stepper->StartHold(1 << 30);
    here.Wait(20);  // far beyond what an int holds
    EXPECT_EQ(stepper->CurrentValue(), 500);

    auto choice = here.Find<UIStringSlider>("speed");
    // The arrow is only a picture; what takes the tap is the button above it in the hierarchy. The
    // second step, through `ToRight`, shows that the last choice stays and does not go round to
    // the first.
    here.Tap(choice->rightImage->Object()->GetAbove<UIGameButton>());
    EXPECT_EQ(choice->GetSelectedValueId(), 2);
    choice->ToRight();
    EXPECT_EQ(choice->GetSelectedValueId(), 2);
}

// Two seconds of holding fill 0.4, so the full time is 2 / 0.4 = 5 seconds. The fill is read
// straight after the lift, before a wait lets it drain, and 1.5 seconds later the held time is
// used up again.
TEST_F(WidgetsTest, AHoldButtonActsOnceItWasHeldLongEnough) {
    auto button = here.Find<UIGameHoldButton>("skip");
    button->OnHoldedForTime.Add([&] { here.Tell("skipped"); });
    Vector2 middle = button->Object()->Rect()->ScreenPosition();
    finger.Press(middle);
    here.Wait(2);
    finger.Lift();
    EXPECT_NEAR(button->holdFiller->Fill(), 0.4f, 0.02f);
    here.Wait(1.5f);
    EXPECT_EQ(button->currentHoldingTime <= 0, true);
    // Empties the record, so the last check counts the second press alone. That press lasts 11
    // seconds, more than twice the 5 needed, and still may act only once.
    here.Told();
    finger.Press(middle);
    here.Wait(11);
    EXPECT_EQ(here.Told(), "skipped");
}

TEST_F(WidgetsTest, ANumberCountsToItsEnd) {
    auto number = here.Find<IntTextValue>("trophies");
    EXPECT_EQ(number->Text->Text(), "12,500");
    // Three thousand million is more than a 32-bit int holds (2,147,483,647), so the counting has
    // to be done in a wider type. Halfway through its one second the end must not show yet; after
    // 1.1 seconds it must.
    number->Run(0, 3'000'000'000, 1);
    here.Wait(0.5f);
    EXPECT_NE(number->Text->Text(), "3,000,000,000");
    here.Wait(0.6f);
    EXPECT_EQ(number->Text->Text(), "3,000,000,000");
    number->shrinkNumber = true;
    number->construction = "x{0}";
    // Shortly after the start the number is still about 15,298, which is 15.298 thousand: rounded
    // that gives 15.3k, merely cut it would give 15.2k. The plus is asked for by the last
    // argument, and `construction` puts the x before the whole.
    number->Run(15'298, 15'300, 5, {}, {}, {}, true);
    here.Wait(0.05f);
    EXPECT_EQ(number->Text->Text(), "x+15.3k");
    number->hideIfZeroOrLess = true;
    // Checked without a wait: hiding a zero has to happen within the call.
    number->RunTo(0, 1, true);
    EXPECT_EQ(number->Text->Text(), "");
}

// The end callback starts a new countdown while the old one is still finishing. Whatever the old
// one does at its end must not undo the new one, so the text has to be that of the hour and the
// object has to stay switched on.
TEST_F(WidgetsTest, ACountdownMayBeginTheNextOneAtItsEnd) {
    auto countdown = SceneObject::MakeWith<CountdownText>("Countdown", here.root);
    countdown->txtCountdown = countdown->Object()->Add<Label>();
    auto serverIn = [](int seconds) {
        return DateTime::FromUnixMilliseconds(TimeHelper::GameTimestamp()).AddSeconds(seconds);
    };
    Clock::SetUtcNow(serverIn(7200));  // the device's clock is wrong
    countdown->OnEndCooldown = [=] { countdown->SetCooldown(serverIn(3600)); };
    countdown->SetCooldown(serverIn(5));
    EXPECT_EQ(countdown->txtCountdown->Text(), "5s");
    // Jumps six seconds ahead, past the end that was five seconds away, so that the test need not
    // wait that long.
    Clock::SetUtcNow(Clock::UtcNow().AddSeconds(6));
    here.Wait(1.5f);
    EXPECT_EQ(countdown->txtCountdown->Text(), "1h");
    EXPECT_TRUE(countdown->Object()->IsSelfActive());
}

TEST_F(WidgetsTest, BarsShowTheirPart) {
    auto bar = here.Find<UIProgress>("rank");
    // Too much is capped in the picture only: the text keeps 1,500/1,000 and `Progress()` says
    // 1.5, while the filled part stops at an anchor of 1.
    bar->Set(1500, 1000);
    EXPECT_EQ(bar->_valueLabel->Text(), "1,500/1,000");
    EXPECT_EQ(bar->_progress->Rect()->AnchorMax().x, 1);
    EXPECT_EQ(bar->Progress(), 1.5f);
    bar->Object()->SetActive(false);
    bar->Object()->SetActive(true);
    EXPECT_EQ(bar->_progress->Rect()->AnchorMax().x, 1);  // who comes back to it sees the same
    // A maximum of zero must not be divided by; the bar is empty then. The empty string given as
    // text replaces the usual "5/0".
    bar->Set(5, 0, "");
    EXPECT_EQ(bar->_valueLabel->Text(), "");
    EXPECT_EQ(bar->_progress->Rect()->AnchorMax().x, 0);

    // A bar without any width yet neither hangs nor stays empty for ever.
    auto plain = SceneObject::MakeWith<UIProgressBar>("Plain", bar->Object());
    auto part = [&](const char* name) { return SceneObject::MakeWith<UIRect>(name, plain->Object()); };
    plain->_fillHolder = part("holder"), plain->_fillMask = part("mask"), plain->_fillbar = part("bar");
    plain->_txtProgress = SceneObject::MakeWith<Label>("text", plain->Object());
    plain->_fillHolder->SetSizeDelta({});
    // This bar treats a missing maximum differently from the one above: 0 becomes 100, and 150 is
    // capped to it, hence "100/100". The holder has no size at this moment, so the fill must not
    // depend on a width being there.
    plain->Set(150, 0);
    EXPECT_EQ(plain->_txtProgress->Text(), "100/100");
    plain->_fillHolder->SetSizeDelta({300, 20});
    plain->isPercentage = true;
    // Two of three is 66.67 percent, cut to 66 in the text. The mask is not cut the same way: 300
    // * 2 / 3 gives the full 200.
    plain->Set(2, 3);
    EXPECT_EQ(plain->_txtProgress->Text(), "66%");
    EXPECT_EQ(plain->_fillMask->Width(), 200);
}

TEST_F(WidgetsTest, AComparisonCountsUpToWhatAnUpgradeAdds) {
    auto bar = here.Find<UIGameSlider>("range");
    bar->showAsIntegers = true;
    // From 120 to 160 of 300: the second text shows the difference, 160 - 120 = 40, with the unit
    // after it. The second slider stands at the new total, 160 / 300, and not at the 40 that is
    // added.
    bar->Initialize(120, 300, 160, UiSorvikSliderType::upgrade, "m");
    here.Wait(1.2f);
    EXPECT_EQ(bar->progressPrimary->Text() + bar->progressSecondary->Text() + bar->progressMax->Text(), "120+40 m300");
    EXPECT_NEAR(bar->sliderPriamry->Value(), 0.4f, 0.01f);
    EXPECT_NEAR(bar->sliderSecondary->Value(), 160 / 300.0f, 0.01f);

    bar->showAsIntegers = false;
    bar->Initialize(0, 10, 1, UiSorvikSliderType::upgrade);
    // Looks ten times a second while the number climbs from 0 to 1. Both ends are whole, so no
    // fraction may flash up on the way, even with `showAsIntegers` off.
    for (int i = 0; i < 12; i++) {
        here.Wait(0.1f);
        EXPECT_EQ(bar->progressSecondary->Text().find('.'), std::string::npos) << bar->progressSecondary->Text();
    }
}

TEST_F(WidgetsTest, ATileOfAMenuActsUnlessItIsLocked) {
    auto tile = here.Find<UIStylishButton>("train");
    tile->AssignAction([&] { here.Tell("train"); });
    tile->UninteractableMessage = "locked";
    here.Tap(tile);
    EXPECT_EQ(here.Told(), "train");
    // Locked, the tile still gets its tap, but the action assigned above must not run; the record
    // was emptied by the check before, so it has to stay empty.
    tile->SetInteractable(false);
    tile->SetNotification(false);
    here.Tap(tile);
    EXPECT_EQ(here.Told(), "");
    EXPECT_FALSE(tile->_notificationBubble->IsActive());
}

TEST_F(WidgetsTest, AStatShowsWhatAnUpgradeAdds) {
    auto stat = engine::Templates::Build(Json::Parse(R"({ "Stat": true, "title": { "says": "Range" } })"), "test");
    stat->SetParent(here.Find<UITabs>("tabs")->Object(), false);
    auto bar = stat->FindBelow("fillBar")->Add<UIGameBarFill>();
    bar->Current = stat->FindBelow("Current")->Rect();
    bar->Upgrade = stat->FindBelow("Upgrade")->Rect();
    // Both shares are measured from the left edge over the whole room: 0.5 is the total after the
    // upgrade, not an addition to the 0.25. The room is the bar's width less 8.
    bar->SetBars(0.25f, 0.5f, 0, true);
    here.Wait(0.4f);
    float room = bar->Object()->Rect()->Width() - 8;
    EXPECT_NEAR(bar->Current->Width(), room * 0.25f, 8);
    EXPECT_NEAR(bar->Upgrade->Width(), room * 0.5f, 8);
}

TEST_F(WidgetsTest, OneOfAListIsChosen) {
    here.Tap(here.Find<UITabs>("tabs")->GetTabByIndex(1));
    auto list = here.Find<UISelectableList>("choices");
    auto button = [&](const char* name) { return here.Find<UIGameButton>(name); };
    EXPECT_EQ(list->CurrentSelection(), button("red"));
    list->OnSelectAction = [&](Ptr<UIGameButton> chosen) { here.Tell(chosen->Object()->name); };
    here.Told();
    // The second tap hits what is chosen already, and must not report it again.
    for (int i = 0; i < 2; i++) here.Tap(button("blue"));
    EXPECT_EQ(here.Told(), "blue");

    auto item = [](const char* name) { return SceneObject::MakeWith<UIGameButton>(name); };
    auto pink = item("pink");
    // Index 10 lies far behind the two buttons there are, so the new one goes to the end, at index
    // 2.
    list->InsertItem(10, pink);
    EXPECT_EQ(list->Buttons()[2], pink);
    // Clearing spares the first child, which leaves "red" in the list but not chosen. The next
    // item added brings the choice back, and it falls on "red", not on the new one.
    list->ignoreFirstElement = true;
    list->ClearAll();
    EXPECT_EQ(list->Object()->ChildCount(), 1);
    EXPECT_FALSE(list->CurrentSelection());
    // Filled anew at once, it has a choice again.
    list->AddItem(item("black"));
    EXPECT_EQ(list->CurrentSelection(), button("red"));
}

TEST_F(WidgetsTest, TenThousandRowsScrollWithTheFewThatAreSeen) {
    struct Rows : IFastScrollable {
        // Takes a row that was given back, or copies the sample when none is free. The sample and
        // returned rows are switched off, so either kind has to be switched on here.
        Ptr<UIRect> InitRow(int index) override {
            auto row = free.Empty() ? sample->Object()->Copy(sample->Object()->Parent())->Rect() : free.Last().Get();
            if (!free.Empty()) free.RemoveAt(free.Count() - 1);
            row->Object()->SetActive(true);
            return row;
        }
        void ReturnRow(int index, Ptr<UIRect> row) override {
            row->Object()->SetActive(false);
            free.Add(row);
        }
        Ptr<UIRect> sample = nullptr;
        List<Ref<UIRect>> free;
    } rows;
    auto list = here.Find<FastScroll>("rows");
    rows.sample = here.Find<UIRect>("row");
    rows.sample->Object()->SetActive(false);
    list->Init(&rows, 10);
    // Each row is 128 high and starts 138 after the one before, leaving a gap of 10: row 2 begins
    // at 276.
    for (int i = 0; i < 10'000; i++) list->_rects.Add({float(i) * 138, 128});
    list->RefreshContent();
    here.Wait();
    // The finger works in screen coordinates, so the point 90 below the middle of the list is
    // converted first. Each drag then runs 180 upwards from it.
    Vector2 low = list->Object()->Rect()->LocalToScreen(list->Object()->Rect()->Area().Center() - Vector2(0, 90));
    for (int i = 0; i < 20; i++) {
        finger.Drag(low, low + Vector2(0, 180), 3);
        here.Wait(0.1f);
    }
    here.Wait(1);
    EXPECT_GT(list->FirstRowIndex(), 20);
    EXPECT_LE(list->ParentForContent()->ChildCount(), 5);
    // The list was given the address of `rows`, a local of this test, so it must let go of it
    // before the function ends.
    list->Clear();
}

TEST_F(WidgetsTest, ThingsFollowTheTurnedDevice) {
    // Being added is enough to hear the present orientation, without any wait. Later only a turn
    // is told, and only to an object that is switched on, so the turn back at the end stays
    // silent.
    auto turned = SceneObject::Make("Turned")->Add<Turned>();
    EXPECT_EQ(here.Told(), "left");
    engine::Sensors::SetOrientation(engine::ScreenOrientation::LandscapeRight);
    here.Wait();
    EXPECT_EQ(here.Told(), "right");
    turned->Object()->SetActive(false);
    engine::Sensors::SetOrientation(engine::ScreenOrientation::LandscapeLeft);
    here.Wait();
    EXPECT_EQ(here.Told(), "");
}

TEST_F(WidgetsTest, AnItemIsTappedOrPulledOutOfItsList) {
    auto button = here.Find<UIDragButton>("pulled");
    button->OnClickAction.Add([&] { here.Tell("tapped"); });
    button->OnDragAction.Add([&] { here.Tell("pulled"); });
    here.Tap(button);
    Vector2 middle = button->Object()->Rect()->ScreenPosition();
    auto pull = [&](Vector2 way) {
        finger.Press(middle);
        finger.MoveTo(middle + way);
        finger.Lift();
        here.Wait(0.5f);
    };
    // Of the three pulls one counts: 66 upwards is far enough, 64 falls just short, and 90
    // downwards is the wrong way. None of them passes for a tap, and the holder has to slide back
    // to its place.
    for (Vector2 way : {Vector2(0, -90), Vector2(0, 64), Vector2(0, 66)}) pull(way);
    EXPECT_EQ(here.Told(), "tapped, pulled");
    EXPECT_EQ(button->holderRect->AnchoredPosition(), Vector2());
}

TEST_F(WidgetsTest, APopupGoesBackThroughItsPages) {
    auto bar = SceneObject::MakeWith<UITopPopupBar>("Bar");
    bar->_btnBack = SceneObject::MakeWith<engine::Button>("Back", bar->Object());
    bar->SetBackAction([&] { here.Tell("first"); });
    bar->AddBackAction([&] { here.Tell("second"); });
    // The stack runs the newest action first. "second" goes, one action is left and the back
    // button stays; then "first" goes and the button vanishes.
    EXPECT_TRUE(bar->OnSorvikBack());
    EXPECT_TRUE(bar->CanBack());
    bar->OnButtonBack();
    EXPECT_FALSE(bar->CanBack());
    EXPECT_EQ(here.Told(), "second, first");
}

// Uses a scene of its own, since the fixture would fill it with the other sample. Everything is
// set first and the two seconds of waiting are shared, so the animations run side by side: 2 of 3
// reads "66%", and 4 of 5 settles at 0.8.
TEST(Bars, AndSwitchesOfTheSampleShowWhatTheyAreTold) {
    InterfaceScene here;
    engine::Templates::Make("ui/samples/Bars", here.root->FindBelow("PopupParent"));
    here.Wait();
    here.Find<MegaFillbarCreditsToPelleran>("segments")->SetFillbarPercentage(0.5f);
    here.Find<UIProgressSlider>("share")->Set(2, 3);
    here.Find<UIGameProgressBar>("goal")->Initialize(4, 5);
    here.Find<UILevelStars>("stars")->OnSetLevel(2);
    auto pages = here.Find<UITabGroup>("pages");
    for (int i = 1; i <= 2; i++) {
        auto page = here.Find<UITabBase>("page" + ToText(i));
        page->Init(i, "Wave", ToText(i));
        pages->AddTab(i, page);
    }
    here.Tap(here.Find<UITabBase>("page2"));
    here.Tap(here.Find<UIToggleButton>("answer"));
    here.Wait(2);
    EXPECT_NEAR(here.Find<Image>("part2")->Fill(), 0.515f, 0.01f);
    EXPECT_EQ(here.Find<Label>("shareText")->Text(), "66%");
    EXPECT_NEAR(here.Find<Slider>("goalBar")->Value(), 0.8f, 0.01f);
    EXPECT_FALSE(here.Find<UIRect>("star3"));
    EXPECT_EQ(pages->_currentTab, 2);
    EXPECT_EQ(here.Find<Label>("answerText")->Text(), "No");
}
