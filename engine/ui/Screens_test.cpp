/*
 * Builds screens from short templates and checks them as a player and the game's code would meet
 * them: by their fields, their sizes and what a finger sets off. The components at the top stand
 * in for a game's own classes, and their registration lets templates find them by name. Each test
 * starts with an empty canvas of 1920 x 1080, puts copies of built templates on it and steps the
 * app before it measures or taps. Operations write into one string, so a single comparison shows
 * which of them ran, how often and in what order.
 */
#include "engine/ui/Screens.h"

#include <gtest/gtest.h>

#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/platform/Sensors.h"
#include "engine/scene/App.h"
#include "engine/scene/Templates.h"
#include "engine/ui/UI.h"

using namespace engine;

namespace {
// A button as the game has them: its own class with its own names.
struct FancyButton : Component, PointerClick {
    // A template's "press" lands here, though the event has a name of the game's own; the click
    // below runs it.
    EventList customEvent;
    Ref<Label> mainText;
    Ref<CanvasGroup> canvasGroup;
    void OnPointerClick(PointerEvent&) override { customEvent.Run(); }
};
// Adds nothing to Slider: it shows that a plain "slider" becomes the class that the field asks
// for.
struct FancySlider : Slider {};
struct PriceTile : Component {
    Ref<Label> price;
    Ref<PriceTile> next;  // without end, if one isn't careful
};
// Holds a label as a tile does, but gets no default widget, since it is a manager.
struct PriceManager : Component {
    Ref<Label> shown;
};

struct AskView : Component {
    // Templates write "infoText" for the second one: the underscore in front doesn't count.
    Ref<Label> titleText, _infoText;
    Ref<Button> noButton;
    Ref<FancyButton> yesButton;
    Ref<FancySlider> amount;
    Ref<Image> picture;
    Ref<SceneObject> holder;
    // No template here names it, so only a default widget can fill it.
    Ref<ScrollView> forgotten;
    Ref<PriceTile> tile;
    Ref<PriceManager> manager;
    Ref<CanvasGroup> group;
    List<Ref<FancyButton>> tabs;
    // Each operation adds a word and a space, as in "no yes tab2 0.5 ".
    std::string heard;
    void OnNo() { heard += "no "; }
    void OnYes() { heard += "yes "; }
    void OnTab(int tab) { heard += "tab" + ToText(tab) + " "; }
    void OnAmount(float value) { heard += ToText(value) + " "; }
};

enum class NoteKind { Quiet, Loud };
struct NoteView : Component {
    // Named like the label in AskView on purpose: when one view stands within the other, the inner
    // one must get it.
    Ref<Label> titleText;
    NoteKind type = NoteKind::Quiet;
    // Shares its name with the template key "view", so it can be set only within "fields".
    int view = 0;
};

class ScreensTest : public testing::Test {
protected:
    void SetUp() override {
        Graphics::Resize(1920, 1080);
        canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
    }
    void TearDown() override {
        Input::Release();
        App::Reset();
        App::Step();
    }
    // Goes the way of a real screen: build a sample, copy it onto the canvas, drop the sample. The
    // step lays the copy out; before it, sizes and middles mean nothing.
    Ptr<SceneObject> Make(const char* text) {
        Ptr<SceneObject> sample = Templates::Build(Json::Parse(text), "test");
        Ptr<SceneObject> made = sample->Copy(canvas);
        delete sample;
        App::Step();
        return made;
    }
    // In screen coordinates, as fingers need them; y grows upwards, so what stands higher has the
    // larger y.
    static Vector2 MiddleOf(Ptr<Component> widget) {
        Ptr<UIRect> rect = widget->Object()->Rect();
        return rect->LocalToScreen(rect->Area().Center());
    }
    Ptr<SceneObject> canvas;
};
}  // namespace
// Templates know fields, enum values and operations by the names listed here. A new field or
// operation in the structs above has to be added, or no template can reach it.
FIELDS(FancyButton, BASE(Component), customEvent, mainText, canvasGroup)
FIELDS(FancySlider, BASE(Slider))
FIELDS(PriceTile, BASE(Component), price, next)
FIELDS(PriceManager, BASE(Component), shown)
FIELDS(AskView, BASE(Component), titleText, _infoText, noButton, yesButton, amount, picture, holder, forgotten, tabs,
       tile, manager, group)
FIELDS(NoteView, titleText, type, view)
ENUM(NoteKind, Quiet, Loud)
OPERATIONS(AskView, OnNo, OnYes, OnTab, OnAmount)

TEST_F(ScreensTest, AShortTemplateMakesAScreenWithItsOwnClasses) {
    Log::Capture log;
    auto view = Make(R"({ "view": "AskView", "panel": "popup", "column": [
        { "text": "titleText", "says": "Ready?" },
        { "text": "infoText", "key": "are_you_sure" },
        { "name": "tabs", "row": [ { "button": "", "says": "A", "press": ["OnTab", 1] }, { "button": "", "says": "B", "press": ["OnTab", 2] } ] },
        { "slider": "amount", "changed": "OnAmount" },
        { "icon": "picture", "on": "tile", "picture": "castle" },
        { "name": "holder", "column": [] },
        { "row": [ { "button": "noButton", "caption": "no", "press": "OnNo" },
                   { "button": "yesButton", "caption": "yes", "press": "OnYes", "style": "primary" } ] } ] })")
                    ->Get<AskView>();
    // Mistakes in a template are logged rather than thrown, so an empty log is part of the result.
    EXPECT_EQ(log.Text(), "");
    EXPECT_EQ(view->titleText->Text(), "Ready?");
    EXPECT_EQ(view->_infoText->Text(), "Are you sure");
    EXPECT_EQ(view->yesButton->mainText->Text(), "Yes");
    EXPECT_TRUE(view->yesButton->canvasGroup);
    // The list takes the buttons below the node that bears its name, in their order; tabs[1] is
    // therefore the one that presses OnTab with 2.
    EXPECT_EQ(view->tabs.Count(), 2);
    EXPECT_TRUE(view->picture->GetSprite());
    EXPECT_TRUE(view->holder);

    // A popup is as high as its content, in the middle of the screen; neighbours are equally wide.
    Ptr<UIRect> popup = view->Object()->Rect();
    EXPECT_EQ(MiddleOf(view), (Vector2{960, 540}));
    EXPECT_GT(popup->Height(), 400);
    EXPECT_EQ(view->noButton->Rect()->Width(), view->yesButton->Object()->Rect()->Width());

    // What code wrote stays when the screen is shown again.
    view->_infoText->SetText("Sure?");
    view->Object()->SetActive(false);
    view->Object()->SetActive(true);
    EXPECT_EQ(view->_infoText->Text(), "Sure?");

    Finger finger;
    finger.Tap(MiddleOf(view->noButton));
    finger.Tap(MiddleOf(view->yesButton));
    finger.Tap(MiddleOf(view->tabs[1]));
    view->amount->SetValue(0.5f);
    // The whole string is compared, so it also shows that building, hiding and showing the screen
    // ran no operation.
    EXPECT_EQ(view->heard, "no yes tab2 0.5 ");
}

TEST_F(ScreensTest, WhatATemplateLeavesOutGetsPlainWidgetsBelowTheRest) {
    auto sample = Templates::Build(
        Json::Parse(
            R"({ "view": "AskView", "panel": "popup", "fields": { "picture": null }, "column": [ { "text": "titleText" } ] })"),
        "test");
    auto view = sample->Copy(canvas)->Get<AskView>();
    App::Step();
    EXPECT_EQ(view->_infoText->Text(), "Info");
    EXPECT_EQ(view->yesButton->mainText->Text(), "Yes");
    EXPECT_TRUE(view->amount && view->holder && view->forgotten->Content());
    // A null under "fields" means that the field stays empty on purpose, without a default widget.
    EXPECT_FALSE(view->picture);
    // The default tile has its own fields filled too. Its "next" is again a PriceTile, so this
    // line is only reached if that chain is cut somewhere.
    EXPECT_EQ(view->tile->price->Text(), "Price");
    EXPECT_FALSE(view->manager);
    // A group belongs to the screen as a whole, so it is put on the view's own object instead of a
    // new widget.
    EXPECT_EQ(view->group->Object(), view->Object());
    EXPECT_EQ(view->titleText->Object(), view->Object()->Child(0));
    EXPECT_EQ(view->Object()->LastChild()->name, "Defaults");
    // Texts above buttons, and each can be seen and pressed.
    EXPECT_GT(MiddleOf(view->_infoText).y, MiddleOf(view->noButton).y + 50);
    // The first hit is the topmost, so nothing may lie over the buttons, not even another default
    // widget.
    for (Ptr<Component> button : std::initializer_list<Component*>{view->noButton, view->yesButton})
        EXPECT_EQ(Pointers::HitsAt(MiddleOf(button))[0].object, button->Object());
    delete sample;
}

// What a missing or badly named field must not do: take what belongs to others.
TEST_F(ScreensTest, FieldsTakeWhatIsMeantForThem) {
    Log::Capture log;
    // "rest": null turns the default widgets off. Without it, a default label would fill the outer
    // titleText and hide whether the inner one was taken.
    auto view = Make(R"({ "view": "AskView", "fields": { "rest": null }, "column": [
        { "view": "NoteView", "fields": { "type": "Loud", "view": 3 }, "column": [ { "text": "titleText" } ] },
        { "icon": "holder", "on": "tile", "active": false }, { "panel": "card", "name": "picture" } ] })");
    auto ask = view->Get<AskView>();
    auto note = view->GetBelow<NoteView>();
    EXPECT_EQ(log.Text(), "");
    EXPECT_TRUE(note->titleText && !ask->titleText);
    EXPECT_TRUE(note->type == NoteKind::Loud && note->view == 3);
    ASSERT_TRUE(ask->holder && ask->picture);
    EXPECT_EQ(ask->holder->Parent(), view);  // the plate, not the picture on it
    // A Panel may fill a field that asks for an Image, as it is one.
    EXPECT_TRUE(As<Panel>(ask->picture));
}

TEST_F(ScreensTest, AFieldTakesThePartThatItsNodeHasAlready) {
    // The part names its label "lowest" itself, which no field is called. A second PriceTile added
    // for the field would come without that link.
    auto view = Make(R"({ "view": "AskView", "fields": { "rest": null }, "column": [
        { "name": "tile", "column": [ { "text": "lowest", "says": "9" } ], "parts": [ { "type": "PriceTile", "price": "lowest" } ] } ] })")
                    ->Get<AskView>();
    ASSERT_TRUE(view->tile->price);
    EXPECT_EQ(view->tile->Object()->GetAll<PriceTile>().Count(), 1);
}

TEST_F(ScreensTest, AFingerTellsWhatIsInItsWay) {
    auto view =
        Make(
            R"({ "view": "AskView", "fields": { "rest": null }, "column": [ { "button": "noButton", "press": "OnNo" } ] })")
            ->Get<AskView>();
    // Unlike a bare Finger, this throws when the tap can't reach its target, be it covered or off
    // the screen.
    Pointers::Tap(view->noButton);
    EXPECT_EQ(view->heard, "no ");
    auto cover = Make(R"({ "name": "cover", "panel": "popup", "at": "fill", "stack": [] })");
    try {
        Pointers::Tap(view->noButton);
        // Reached only if the tap went through the cover.
        ADD_FAILURE();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "a finger on noButton meets cover above it");
    }
    cover->SetActive(false);
    // Far beyond the left edge of a screen 1920 wide.
    view->Object()->Rect()->SetAnchoredX(-5000);
    EXPECT_THROW(Pointers::Tap(view->noButton), Error);
    EXPECT_EQ(view->heard, "no ");
}

TEST_F(ScreensTest, ADropDownUnfoldsOverEverythingAndClosesWithAChoice) {
    auto holder = Make(R"({ "width": 400, "at": "center", "column": [
        { "dropDown": "language", "options": ["English", "Deutsch", "Español"] }, { "button": "below", "says": "Below" } ] })");
    auto language = holder->GetBelow<DropDown>();
    // No option has the index -1, so the 2 below must come from the event.
    int heard = -1;
    language->changed.Add([&](int index) { heard = index; });
    Finger finger;
    finger.Tap(MiddleOf(language));
    EXPECT_FALSE(language->IsOpen()) << "the second half of the double tap that showed it";
    // Taps are ignored for a moment after the drop-down appears; half a second is past that.
    App::StepFor(0.5f);
    finger.Tap(MiddleOf(language));
    ASSERT_TRUE(language->IsOpen());
    // The rows need a layout before their middles can be tapped.
    App::Step();
    Ptr<SceneObject> option = canvas->FindBelow("Rows")->Child(2);
    EXPECT_EQ(Pointers::HitsAt(MiddleOf(option->Get<Panel>()))[0].object, option);  // it covers the button
    finger.Tap(MiddleOf(option->Get<Panel>()));
    EXPECT_FALSE(language->IsOpen());
    EXPECT_EQ(heard, 2);
    EXPECT_EQ(language->caption->Text(), "Español");
    finger.Tap(MiddleOf(language));
    // The holder is 400 wide in the middle, from 760 to 1160, so this corner is well clear of it.
    // Closing this way keeps the earlier choice.
    finger.Tap({5, 5});  // beside it
    EXPECT_FALSE(language->IsOpen());
    EXPECT_EQ(language->Index(), 2);
}

TEST_F(ScreensTest, PartsTakeWhatTheirUsersGive) {
    Log::Capture log;
    // What a user gives a part is either a name, as "title" here, or a whole node, as "amount".
    // Both must fill the fields of the view around them.
    auto plate = Make(
        R"({ "view": "AskView", "Plate": "ask", "width": 500, "title": "titleText", "fields": { "rest": null }, "column": [
        { "Tile": "tile", "look": "epic", "picture": "models/coin", "amount": { "text": "price", "says": "12" } },
        { "Buy": "yesButton", "title": { "says": "Buy" }, "price": { "says": "40" } } ] })");
    auto view = plate->Get<AskView>();
    EXPECT_EQ(log.Text(), "");
    EXPECT_EQ(plate->name, "ask");
    EXPECT_EQ(plate->Rect()->Width(), 500);
    EXPECT_TRUE(view->titleText && view->yesButton);
    EXPECT_EQ(view->tile->price->Text(), "12");
    EXPECT_FALSE(plate->FindBelow("level") || plate->FindBelow("close"));  // nobody gave them
}

TEST_F(ScreensTest, AListHasAsManyColumnsAsFit) {
    auto list =
        Make(
            R"({ "list": "tiles", "size": [460, 300], "cell": 100, "spacing": 10, "sample": { "Tile": "One", "aspect": 1 } })")
            ->Get<RecyclingList>();
    list->SetUp(20, [](RecyclingList& from, int) { return from.NewRow(); });
    App::Step();
    auto second = list->Shown(1)->Rect();
    // Four cells of 100 with three gaps of 10 need 430 of the 460; a fifth would need 540. The
    // cells then share what is left: (460 - 30) / 4 = 107.5, and the aspect of 1 makes the height
    // the same.
    EXPECT_EQ(list->columns_, 4);
    EXPECT_FLOAT_EQ(second->Width(), 107.5f);
    EXPECT_FLOAT_EQ(second->Height(), 107.5f);
    list->Rect()->SetSize({240, 300});
    App::Step();
    App::Step();
    EXPECT_EQ(list->columns_, 2);
    // Two cells need 210 of the 240 and three would need 320, so each is (240 - 10) / 2 = 115
    // wide.
    EXPECT_EQ(list->Shown(0)->Rect()->Width(), 115);
}

TEST_F(ScreensTest, ARowThatTurnsIsAColumnOnAnUprightScreen) {
    auto root = Make(R"({ "at": "fill", "row": [ { "name": "card", "size": [300, 200], "stack": [] },
                                                 { "name": "list", "grow": 1, "stack": [] } ], "turns": true })");
    auto card = root->FindBelow("card")->Rect(), list = root->FindBelow("list")->Rect();
    auto small = Make(R"({ "at": "top", "row": [ { "size": [90, 50], "stack": [] }, { "size": [90, 50], "stack": [] } ],
                           "turns": true })");
    App::Step();
    EXPECT_EQ(card->Width(), 300);
    EXPECT_LT(MiddleOf(card).x, MiddleOf(list).x);
    // Both rows exist already, so they have to turn while they are shown, not just when they are
    // built.
    Graphics::Resize(1080, 1920);
    App::Step();
    EXPECT_EQ(card->Width(), list->Width());
    EXPECT_EQ(card->Height(), 200);
    EXPECT_GT(MiddleOf(card).y, MiddleOf(list).y);
    // The card keeps its 200, and the list, the only one that grows, gets the rest of the 1920.
    EXPECT_GT(list->Height(), 1000);
    EXPECT_GT(MiddleOf(small->Child(0)->Rect()).y, MiddleOf(small->Child(1)->Rect()).y);
}

TEST_F(ScreensTest, AFingerBesideASmallButtonStillHitsIt) {
    auto view = Make(
        R"({ "view": "AskView", "fields": { "rest": null }, "stack": [ { "button": "noButton", "style": "close", "press": "OnNo" } ] })");
    auto button = view->Get<AskView>()->noButton.Get();
    Ptr<UIRect> rect = button->Object()->Rect();
    // Eight beside the left edge still counts as the button, thirty doesn't; "no " stands there
    // once for the two taps.
    Finger().Tap(rect->LocalToScreen({rect->Area().x - 8, rect->Area().Center().y}));
    Finger().Tap(rect->LocalToScreen({rect->Area().x - 30, rect->Area().Center().y}));
    EXPECT_EQ(view->Get<AskView>()->heard, "no ");
}

TEST_F(ScreensTest, AScreenKeepsClearOfTheNotch) {
    auto inner = Make(R"({ "at": "fill", "stack": [ { "name": "inner", "at": "fill", "safe": true, "stack": [] } ] })")
                     ->Child(0);
    auto panel = Make(R"({ "at": "fill", "stack": [
        { "at": "fill left", "width": 900, "stack": [ { "at": "fill", "safe": true, "stack": [] } ] } ] })")
                     ->Child(0);
    EXPECT_EQ(inner->Rect()->Size(), Vector2(1920, 1080));
    // Cuts 90 off the left and 20 off the top: 90 + 1830 reaches the right edge, while 1060 stops
    // short of 1080.
    Sensors::SetSafeArea({90, 0, 1830, 1060});
    App::Step();
    // The panel covers the left 900, of which the notch takes 90. Only the overlap counts, not the
    // whole inset of the screen on each side.
    EXPECT_EQ(panel->Child(0)->Rect()->Size(), Vector2(810, 1060));
    EXPECT_EQ(inner->Rect()->LocalToScreen(inner->Rect()->Area().Min()), Vector2(90, 0));
    EXPECT_EQ(inner->Rect()->Size(), Vector2(1830, 1060));
    // The safe area isn't part of the screens made here, so the test takes it back itself, lest
    // later ones be laid out around the notch.
    Sensors::SetSafeArea({});
}

TEST_F(ScreensTest, TheGalleryHasNoMistakes) {
    auto report = Templates::Check("ui/samples/Gallery.json");
    // Joined instead of counted, so that a failure prints the mistakes themselves.
    EXPECT_EQ(Join("\n", report.errors), "");
}
