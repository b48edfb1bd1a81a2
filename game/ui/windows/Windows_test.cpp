// Windows and dialogs, driven by a finger.
#include <gtest/gtest.h>

#include "engine/scene/Templates.h"
#include "engine/ui/ScrollView.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/MainSceneHandler.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/time/TimeHelper.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/hud/UIWindowTextInput.h"
#include "game/hud/UIWindowValidate.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/loader/UltimateLoadingScreen.h"

namespace {
// The scene makes the rooms itself, so they can't be handed a scene. SetUp and PlayThrough set
// this before a door is used.
Ptr<InterfaceScene> scene;

// Three rooms, each with a door to the next one. Nobody drew them, so they have plain widgets.
struct RoomView : UIView {
    // The tests find and tap these buttons by the names of the fields.
    Ref<UIGameButton> nextButton, backButton;
    void OnOpen() override;
    void OnClose() override {
        UIView::OnClose();
        TestGround::Tell("close " + controller->Object()->name);
    }
};
struct FirstRoom : UIWindow {
    // No slash, so the whole path is the name of the view's class. The rooms derived from this one
    // share the view.
    FirstRoom() { viewAssetPath = "RoomView"; }
    virtual Ptr<UIWindow> Next();
};
struct SecondRoom : FirstRoom {
    Ptr<UIWindow> Next() override;
};
struct ThirdRoom : FirstRoom {
    // The last room leads nowhere, so the tests leave it by going back or name the next window
    // themselves.
    Ptr<UIWindow> Next() override { return nullptr; }
};
struct SmallRoom : FirstRoom {
    // Above the 0 of the other rooms, so going from one of them to this one leaves the first open
    // behind it.
    SmallRoom() { _hierarchyPriority = 1; }
};
// Its view fails to close, and not without closing everything.
struct CursedView : UIView {
    void OnClose() override {
        // Comes back into the closing of windows while this one is still closing. That works
        // because Close marks the window as closed before it calls the view.
        GameUI::CloseAllWindows();
        throw Error("a missing lamp");
    }
};
struct CursedRoom : UIWindow {
    CursedRoom() { viewAssetPath = "CursedView"; }
};
// Closes and opens again while it is being filled.
struct RestlessRoom : FirstRoom {
    // Only the first filling closes and opens; otherwise the inner Open would do the same again
    // without end.
    bool isNew = true;
    void InitView(Ptr<UIView>) override {
        if (!std::exchange(isNew, false)) return;
        // After these two calls the outer Open still holds the first view and has to notice that
        // it is no longer the window's.
        Close();
        Open();
    }
};
struct LostRoom : UIWindow {
    // No class has this name, so not even a plain view can be built.
    LostRoom() { viewAssetPath = "ui/nowhere/NoSuchView"; }
};
// Defined down here because each room names a class that is declared after it.
Ptr<UIWindow> FirstRoom::Next() { return scene->Window<SecondRoom>(); }
Ptr<UIWindow> SecondRoom::Next() { return scene->Window<ThirdRoom>(); }

void RoomView::OnOpen() {
    UIView::OnOpen();
    TestGround::Tell("open " + controller->Object()->name);
    // Names this room as the fallback, so GoTo keeps its list places and the next room's Back
    // leads here.
    nextButton->OnClicked.Add(this, [this] { controller->GoTo(controller->As<FirstRoom>()->Next(), controller); });
    backButton->OnClicked.Add(this, [this] { Back(); });
}

// Needs an open window, since a closed one has no view.
int Order(Ptr<UIWindow> window) { return window->view->GetCanvases()[0]->SortingOrder(); }

class WindowsTest : public testing::Test {
protected:
    void SetUp() override { scene = &here; }
    Ptr<UIWindowValidate> Question() { return here.Window<UIWindowValidate>(); }
    Ptr<UIGameButton> Button(const char* name) { return here.Find<UIGameButton>(name); }
    void Ask(const std::string& text, std::function<void(bool)> answer = {},
             ValidationType type = ValidationType::Default, int64_t cost = 0) {
        // Without an answer of its own a question records its text with yes or no, such as
        // "recruit yes".
        Question()->TryOpen("yes", "no", text, "", answer ? answer : here.Answer(text), type, cost, cost > 0);
        here.Wait();
    }
    InterfaceScene here;
};

// What a player does in a minute. Gives all that was heard.
std::string PlayThrough() {
    InterfaceScene here;
    scene = &here;
    // Half a second after each tap lets the transitions pass before the next button is looked for.
    auto tap = [&](const char* button) {
        here.Tap(here.Find<UIGameButton>(button));
        here.Wait(0.5f);
    };
    here.Find<UIGameButton>("attack")->elementId = "Home/Test";  // opens nothing
    tap("attack");

    // From room to room, and back through all of them.
    here.Window<FirstRoom>()->Open();
    here.Wait();
    // Two doors lead to the third room and two steps back to the first. The last Back finds no
    // fallback and closes the first room, so only then is the last window closed.
    for (auto button : {"nextButton", "nextButton", "backButton", "backButton", "backButton"}) tap(button);

    // An answer that asks again. The second tap comes while the first question still fades.
    auto question = here.Window<UIWindowValidate>();
    // The answer opens the window that is just being answered, so its closing must not take the
    // second question along.
    question->TryOpen("yes", "no", "First?", "", [&](bool yes) {
        here.Answer("first")(yes);
        question->TryOpen("yes", "no", "Second?", "", here.Answer("second"));
    });
    here.Wait();
    here.Tap(here.Find<UIGameButton>("buttonBlue"));
    here.Wait();
    tap("buttonBlue");
    EXPECT_TRUE(question->isOpen()) << "the second half of a double tap answers nothing";
    EXPECT_EQ(here.Find<Label>("headerText")->Text(), "Second?");
    tap("buttonCancel");

    // Closed before it was really there, and opened again before it was gone.
    auto room = here.Window<FirstRoom>();
    // Both pauses of 0.05 seconds end in the middle of a transition. The first view is still
    // fading when the second one is made.
    room->Open();
    here.Wait(0.05f);
    room->Close();
    here.Wait(0.05f);
    room->Open();
    here.Wait();
    // One child means that the old view is gone, and an alpha of 1 that its fading didn't touch
    // the new one.
    EXPECT_EQ(room->Object()->ChildCount(), 1);
    EXPECT_EQ(room->view->_canvasGroup->Alpha(), 1);

    here.Window<SmallRoom>()->Open();
    here.Wait(0.05f);
    // The restart comes while the popup is still appearing, and both views must be gone
    // afterwards. The story has no Game/LastWindowClosed for this.
    MainSceneHandler::OnRestart.Raise();
    here.Wait();
    EXPECT_FALSE(room->view);
    EXPECT_FALSE(here.Window<SmallRoom>()->view);
    return here.Told();
}
}  // namespace
FIELDS(RoomView, BASE(UIView), nextButton, backButton)
FIELDS(FirstRoom, BASE(UIWindow))
FIELDS(SecondRoom, BASE(FirstRoom))
FIELDS(ThirdRoom, BASE(FirstRoom))
FIELDS(SmallRoom, BASE(FirstRoom))
FIELDS(CursedView, BASE(UIView))
FIELDS(CursedRoom, BASE(UIWindow))
FIELDS(RestlessRoom, BASE(FirstRoom))
FIELDS(LostRoom, BASE(UIWindow))

TEST(Interface, TellsTheSameStoryEveryTime) {
    std::string story = PlayThrough();
    EXPECT_EQ(story,
              "click Home/Test, "
              "open FirstRoom, close FirstRoom, open SecondRoom, close SecondRoom, open ThirdRoom, "
              "close ThirdRoom, open SecondRoom, close SecondRoom, open FirstRoom, close FirstRoom, "
              "Game/LastWindowClosed, "
              "ValidationWindowOpened, first yes, ValidationWindowOpened, second no, Game/LastWindowClosed, "
              "open FirstRoom, close FirstRoom, Game/LastWindowClosed, open FirstRoom, "
              "open SmallRoom, close FirstRoom, close SmallRoom");
    // The second run has a scene of its own, so a difference would come from something that
    // outlived the first, such as static state.
    EXPECT_EQ(PlayThrough(), story);
}

TEST_F(WindowsTest, LieOverEachOtherInTheOrderOfTheirOpening) {
    auto first = here.Window<FirstRoom>();
    auto small = here.Window<SmallRoom>();
    auto second = here.Window<SecondRoom>();
    first->Open();
    small->Open();
    // One open window gives 2 * 1 + 4 = 6, and the second gives 8.
    EXPECT_EQ(Order(first), 6);
    EXPECT_EQ(Order(small), 8);
    // By the count alone the third window would get 2 * 3 + 4 = 10 and lie under this one. It has
    // to take 40 + 2.
    small->OverrideSortingOrder(40);
    second->Open();
    EXPECT_EQ(Order(second), 42);
    second->Close();
    small->Close();
    EXPECT_TRUE(first->isOpen());

    // A popup leaves the window that it was opened from.
    first->GoTo(small, first);
    EXPECT_TRUE(first->isOpen());
    // Going back finds the first window still open, so opening it again does nothing and only the
    // popup closes.
    EXPECT_TRUE(small->GoBack());
    EXPECT_TRUE(first->isOpen() && !small->isOpen());
    // Nothing was set as the way back of the first window, so it closes and says that it led
    // nowhere.
    EXPECT_FALSE(first->GoBack());
    EXPECT_EQ(GameUI::TotalOpenWindows(), 0);
}

TEST_F(WindowsTest, ALongListIsWhereItWasWhenThePlayerComesBack) {
    auto army = here.Window<UIWindowTrainUnits>();
    army->Open();
    here.Wait(1);
    // Looked up anew at each call, because coming back makes another view with another list.
    auto units = [&] { return here.Find<ScrollView>("Grid"); };
    units()->SetVerticalPosition(0.4f);
    here.Wait();
    auto place = units()->Content()->AnchoredPosition();
    // The army window is its own fallback here, which is what makes GoTo keep the places of its
    // lists.
    army->GoTo(here.Window<ThirdRoom>(), army);
    here.Wait(1);
    here.Window<ThirdRoom>()->Back();
    // The place is set again for up to one second while the list fills, so the result is read
    // after that.
    here.Wait(1);
    EXPECT_NEAR(units()->Content()->AnchoredPosition().y, place.y, 1);
    // A list that simply starts at its top again must not pass the comparison above.
    EXPECT_GT(place.y, 50) << "the list is long enough";
}

TEST_F(WindowsTest, TheWayBackLeadsThroughEachWindowAsOftenAsTheWayDid) {
    Ptr<UIWindow> a = here.Window<FirstRoom>(), b = here.Window<SecondRoom>(), c = here.Window<ThirdRoom>();
    // Both ways come to the same windows repeatedly. In A, B, C, B the second visit to B must not
    // lose that B once came from A.
    for (auto& way : {List<Ptr<UIWindow>>{a, b, c, b, c, a, c}, {a, b, a, c, a, b}}) {
        a->Open();
        // No waiting between the steps: the ways back must be right even while views are still
        // fading.
        for (int i = 1; i < way.Count(); i++) way[i - 1]->GoTo(way[i], way[i - 1]);
        // Back has to show the windows in exactly the reverse order. At i = 0 the first window has
        // no fallback left and closes.
        for (int i = way.Count() - 1; i >= 0; i--) {
            ASSERT_EQ(GameUI::GetCurrentActiveWindow(), way[i]) << i;
            way[i]->Back();
            here.Wait();
        }
        // The second way starts with a plain Open, which needs the first way to be finished and
        // forgotten.
        EXPECT_EQ(GameUI::TotalOpenWindows(), 0);
    }
}

TEST_F(WindowsTest, WithoutAViewTheOpeningIsUndone) {
    Log::Capture log;
    // Open finds no view and calls Close by itself.
    here.Window<LostRoom>()->Open();
    EXPECT_FALSE(here.Window<LostRoom>()->isOpen());
    EXPECT_EQ(GameUI::TotalOpenWindows(), 0);
    // The first window to open stops the camera, so a failed opening must give the input back.
    EXPECT_TRUE(SimpleCamera::Instance->inputAllowed);
    EXPECT_TRUE(Contains(log.Text(), "NoSuchView"));
    // The window was already counted as open, so its closing is told although nothing was shown.
    EXPECT_EQ(here.Told(), "Game/LastWindowClosed");
}

// Whoever opens a screen finds a way out of it, also while nobody has built it.
TEST_F(WindowsTest, EveryWindowCanBeLeft) {
    // The list holds a window for each class that the holder made. The lower bound keeps the loop
    // from passing because it had hardly anything to check.
    ASSERT_GT(GameUI::AllWindows.Count(), 150);
    Log::Capture log;
    Log::SetPrinted(Log::Level(9));
    for (int i = 0; i < GameUI::AllWindows.Count(); i++) {
        Ref<UIWindow> window = GameUI::AllWindows[i];
        // A window that throws while opening must still be closed below, and the loop has to reach
        // the others.
        Guard("open", [&] { window->Open(); });
        App::Step();
        Guard("close", [&] { window->Close(); });
        EXPECT_FALSE(window->isOpen() || GameUI::TotalOpenWindows()) << TypeName(typeid(*window));
        // Whatever is still open goes now, so that one window's failure isn't counted against the
        // next.
        GameUI::CloseAllWindows();
    }
    // The level belongs to the whole program and would stay for the tests that follow.
    Log::SetPrinted(Log::Level::Info);
}

TEST_F(WindowsTest, AViewThatCantCloseGoesAllTheSame) {
    Log::Capture log;
    auto room = here.Window<CursedRoom>();
    // The second round shows that a failed closing leaves nothing behind that hinders the next
    // opening.
    for (int i = 0; i < 2; i++) {
        room->Open();
        EXPECT_TRUE(room->view);
        here.Wait();
        room->Close();
        here.Wait();
        // The view's object was destroyed by Close, since its own closing failed.
        EXPECT_FALSE(room->isOpen() || room->Object()->ChildCount() > 0);
        EXPECT_TRUE(SimpleCamera::Instance->inputAllowed);
    }
    // One event for each round, although the view closes all windows from within its closing.
    EXPECT_EQ(here.Told(), "Game/LastWindowClosed, Game/LastWindowClosed");
    EXPECT_TRUE(log.Has("a missing lamp"));
}

TEST_F(WindowsTest, AViewOpensOnce) {
    here.Window<RestlessRoom>()->Open();
    // The view that was closed during its filling is never told to open. Two openings here would
    // mean that the outer Open went on with it.
    EXPECT_EQ(here.Told(), "close RestlessRoom, Game/LastWindowClosed, open RestlessRoom");
}

TEST_F(WindowsTest, ASoftClosedWindowIsOnlyHidden) {
    auto room = here.Window<FirstRoom>();
    room->Open();
    // An open screen covers the world, so the camera draws no layer.
    EXPECT_EQ(Camera::Main()->layerMask, 0u);
    GameUI::CloseAllWindows(true);
    EXPECT_NE(Camera::Main()->layerMask, 0u) << "the world is seen again";
    // A soft-closed window still counts as open, unlike one that went through Close.
    EXPECT_TRUE(room->isOpen() && room->IsSoftClosed);
    EXPECT_FALSE(room->view->GetCanvases()[0]->Enabled());
    GameUI::ReEnableSoftClosedWindows();
    EXPECT_TRUE(room->view->GetCanvases()[0]->Enabled());
    // It was shown again and not opened anew, so it is counted once.
    EXPECT_EQ(GameUI::TotalOpenWindows(), 1);
}

// ---- Questions -----------------------------------------------------------------------------------------------------

TEST_F(WindowsTest, EachKindOfQuestionHasItsButtons) {
    struct Kind {
        ValidationType type;
        int cost;
        const char* buttons;
    };
    using Type = ValidationType;
    // A cost turns the default button from blue to yellow, while leaving a battle stays green with
    // or without one. The last two kinds have a close button in place of cancel.
    for (auto& kind : {Kind{Type::Default, 0, "Cancel Blue"},
                       {Type::Default, 50, "Cancel Yellow"},
                       {Type::LeaveBattle, 0, "Cancel Green"},
                       {Type::LeaveBattle, 50, "Cancel Green"},
                       {Type::ValidationBlueButton, 0, "Cancel Blue"},
                       {Type::ValidationRedButton, 0, "Cancel Green"},
                       {Type::ValidationYellowButton, 50, "Cancel Yellow"},
                       {Type::ValidationYellowAndCloseButton, 50, "Yellow Close"},
                       {Type::ValidationBlueAndCloseButton, 0, "Blue Close"}}) {
        Ask("?", {}, kind.type, kind.cost);
        List<std::string> shown;
        // Collected in a fixed order, so the text can be compared with the table.
        for (auto name : {"Cancel", "Blue", "Green", "Yellow", "Close"})
            if (Button((std::string("button") + name).c_str())) shown.Add(name);
        EXPECT_EQ(Join(" ", shown), kind.buttons) << ToText(kind.type) << " for " << kind.cost;
        // Closed before the next kind, so that no button of this one is still found.
        Question()->Close();
        here.Wait();
    }
    Ask("buy", {}, ValidationType::ValidationYellowButton, 12500);
    EXPECT_EQ(here.Find<Label>("textCostCurrency")->Text(), "12,500");
    Question()->Close();
    here.Wait();
    // The price is in another resource here, and the yellow button has to show a picture for it.
    Question()->TryOpen("yes", "no", "land", "", here.Answer("land"), ValidationType::ValidationYellowAndCloseButton,
                        10, true, {}, true, {}, {}, ResourceType::MarketRuby);
    here.Wait();
    EXPECT_TRUE(As<UIValidateView>(Question()->view)->_buttonYellow->_resourceIcon->GetSprite());
}

TEST_F(WindowsTest, ASilencedQuestionAnswersItself) {
    Ask("recruit", {}, ValidationType::RecruitUnits);
    // The toggle alone changes nothing yet; the tap on yes below makes the choice count for the
    // next question of this kind.
    here.Tap(here.Find<Toggle>("toggle"));
    here.Tap(Button("buttonBlue"));
    here.Wait();
    // Doesn't open this time and answers by itself: the expected story has "recruit no" here and
    // "gift yes" for the gift.
    Ask("recruit", {}, ValidationType::RecruitUnits);
    EXPECT_FALSE(Question()->isOpen());
    UIWindowValidate::SetSilenced(ValidationType::GiftFamilyOwnership, true);
    Ask("gift", {}, ValidationType::GiftFamilyOwnership);
    // Has no effect: the next question is of the default kind and opens all the same.
    UIWindowValidate::SetSilenced(ValidationType::Default, true);
    Ask("other");
    // Asked while the other question is open. It is answered at once and must leave that question
    // and its callback alone.
    Ask("gift", {}, ValidationType::GiftFamilyOwnership);
    here.Tap(Button("buttonBlue"));  // of the other question, which still stands
    EXPECT_EQ(here.Told(),
              "ValidationWindowOpened, recruit yes, Game/LastWindowClosed, recruit no, gift yes, "
              "ValidationWindowOpened, gift yes, other yes, Game/LastWindowClosed");
}

// Some kinds only say how the buttons look: the choice of one question would answer all others.
TEST_F(WindowsTest, OnlyAQuestionWithAMeaningOfItsOwnCanBeSilenced) {
    UIWindowValidate::SetSilenced(ValidationType::ValidationBlueButton, true);
    Ask("log out", {}, ValidationType::ValidationBlueButton);
    EXPECT_TRUE(Question()->isOpen());
    // No toggle is offered either, so a player can't make this choice.
    EXPECT_FALSE(here.Find<Toggle>("toggle"));
}

TEST_F(WindowsTest, DismantlingIsSilentForTenMinutes) {
    // Sets the game's clock by hand in milliseconds, so the test needs no real waiting.
    auto at = [](int seconds) { TimeHelper::Game = New<TimeHelper::Timestamp>(1'000'000'000 + seconds * 1000); };
    at(0);
    // The first round sets the toggle but cancels. The second finds the question open again, so
    // only a yes starts the silence.
    for (auto* answer : {"buttonCancel", "buttonBlue"}) {
        Ask("dismantle", {}, ValidationType::Dismantle);
        ASSERT_TRUE(Question()->isOpen()) << "who kept one piece is asked about the next";
        here.Tap(here.Find<Toggle>("toggle"));
        here.Tap(Button(answer));
        here.Wait();
    }
    // Ten minutes are 600 seconds: at 599 the question is still silent, at 602 it is asked again.
    for (auto [seconds, isAsked] : {std::pair(599, false), {602, true}}) {
        at(seconds);
        Ask("dismantle", {}, ValidationType::Dismantle);
        EXPECT_EQ(Question()->isOpen(), isAsked) << seconds;
    }
    // The clock is shared, so the set time must not reach other tests.
    TimeHelper::Game = {};
}

// ---- Information and text ------------------------------------------------------------------------------------------

TEST_F(WindowsTest, AnInformationPopupTellsHowItWasLeft) {
    auto popup = here.Window<UIWindowInfoPopup>();
    // The two callbacks tell apart how the popup was left: "done" by its main button, "closed" in
    // another way.
    auto show = [&](UIWindowInfoPopup::Type type) {
        popup->Initialize(
            "Title", "Text", [&] { here.Tell("done"); }, [&] { here.Tell("closed"); }, type);
        here.Wait();
    };
    here.Window<FirstRoom>()->Open();
    show(UIWindowInfoPopup::Type::Network);
    // A message about the network closes the windows that were open, unlike an ordinary popup.
    EXPECT_FALSE(here.Window<FirstRoom>()->isOpen());
    EXPECT_EQ(Button("button")->mainText->Text(), "Reload");
    // Throws away what was heard so far, so the next comparison begins with the tap.
    here.Told();
    here.Tap(Button("button"));
    EXPECT_EQ(here.Told(), "click Popup/InfoClose, Game/LastWindowClosed, done");
    show(UIWindowInfoPopup::Type::Default);
    popup->GoBack();
    // The popup is closed already, yet its callback runs a second time. The event about the last
    // window comes just once.
    popup->Close();
    EXPECT_EQ(here.Told(), "Game/LastWindowClosed, closed, closed");
    show(UIWindowInfoPopup::Type::UpgradeConfirmation);
    here.Told();
    here.Tap(Button("closeButton"));
    EXPECT_EQ(here.Told(), "Game/LastWindowClosed, closed");
}

TEST_F(WindowsTest, TheSpinnerDoesntHideWhatAReconnectionSays) {
    auto spinner = Templates::Make<UILoadingIndicator>("ui/boot/Spinner");
    UILoadingIndicator::Show();
    UIGenereicPopup::SetPopupState(PopupEnum::Reconnecting, true);
    here.Wait();
    // The line of text in the sign, not the whole popup, must stay readable.
    auto sign = here.root->GetBelow<UIGenereicPopup>()->Object()->GetBelow<UILoadingUtility>()->_message->Rect();
    // The two stand in different trees, so the centre of the text is turned into a screen point
    // first.
    EXPECT_FALSE(spinner->content->Rect()->ContainsScreenPoint(sign->LocalToScreen(sign->Area().Center())));
}

TEST_F(WindowsTest, AskingForATextIsAnsweredOnce) {
    auto window = here.Window<UIWindowTextInput>();
    auto answer = [&](bool sent, const std::string& text) { here.Tell(sent ? "sent " + text : "nothing"); };
    window->Open("", "player", "ok", answer);
    here.Wait();
    here.Tap(here.Find<TextInput>("input"));
    Input::Type("Ada");
    here.Wait(0.1f);
    // Sending closes the window too, and that closing must not give a second answer.
    here.Tap(Button("sendButton"));
    here.Wait();
    window->Open("", "player", "ok", answer);
    here.Wait();
    // Left without sending, the question still gets its answer, with false for sent.
    window->Close();
    EXPECT_EQ(here.Told(), "sent Ada, Game/LastWindowClosed, nothing, Game/LastWindowClosed");
}

TEST_F(WindowsTest, TheBaseStepsAsideForTheDistricts) {
    auto game = Velmo::Game::Instance;
    here.Window<FirstRoom>()->Open();
    here.Wait();
    here.Told();
    // Opening the districts closes the room in the usual way, so its view and the event are both
    // heard.
    game->UISingleton->OpenDistricts(true);
    here.Wait();
    EXPECT_EQ(here.Told(), "close FirstRoom, Game/LastWindowClosed");
    // The buttons of the base are gone and its camera stands still until the districts are left.
    EXPECT_FALSE(here.Find<UIGameButton>("attack"));
    EXPECT_FALSE(SimpleCamera::Instance->inputAllowed);
    game->UISingleton->ExitDistrict();
    here.Wait();
    EXPECT_TRUE(here.Find<UIGameButton>("attack"));
    EXPECT_TRUE(SimpleCamera::Instance->inputAllowed);
}

TEST_F(WindowsTest, ATextIsAskedForUntilItFits) {
    auto window = here.Window<UIWindowTextInput>();
    // The answer asks again from inside the sending, so the window must stay open with the new
    // question. No closing is told in between.
    window->Open("", "player", "ok", [&](bool, const std::string& text) {
        here.Tell(text + " is too short");
        window->Open("", "player", "ok", [&](bool sent, const std::string&) { here.Tell(sent ? "sent" : "left"); });
    });
    window->Send("A");
    here.Wait();
    EXPECT_TRUE(window->isOpen());
    // The second question is still waiting when a third replaces it. It is answered as left, and
    // only the third one gets "sent".
    window->Open("", "player", "ok", [&](bool sent, const std::string&) { here.Tell(sent ? "sent" : "left"); });
    window->Send("Ada");
    EXPECT_EQ(here.Told(), "A is too short, left, sent, Game/LastWindowClosed");
}

TEST_F(WindowsTest, WhoTapsOnALoadingScreenPressesNothingThatComesUpThen) {
    here.Find<UIGameButton>("attack")->elementId = "Home/Test";  // opens nothing
    here.Tap(Button("attack"));
    here.Window<FirstRoom>()->Open();
    here.Wait(1);
    auto rect = Button("nextButton")->Object()->Rect();
    engine::Finger finger;
    // Press and lift are apart by 0.05 seconds, so the scene runs between them as it does under a
    // real finger.
    auto tap = [&](float pause) {
        finger.Press(rect->LocalToScreen(rect->Area().Center()));
        here.Wait(0.05f);
        finger.Lift();
        here.Wait(pause);
    };
    // A reference to the screen's own flag, so the test switches the loading on and off without
    // loading anything.
    bool& isLoading = Velmo::Game::Instance->UISingleton->LoadingScreen()->IsActive;
    auto covered = Button("nextButton")->Object()->Need<CanvasGroup>();
    // For the first tap the button lets touches through, as if something lay over it.
    covered->SetCatchesTouches(false);
    isLoading = true;
    tap(0.2f);
    isLoading = false;
    covered->SetCatchesTouches(true);
    // Comes about 0.2 seconds after the tap on the loading screen, now with the button ready to be
    // pressed. It must still do nothing.
    tap(0.2f);
    EXPECT_TRUE(here.Window<FirstRoom>()->isOpen());
    here.Wait(1);
    // After a second of rest the same tap on the same place counts and leads to the next room.
    tap(0.5f);
    EXPECT_TRUE(here.Window<SecondRoom>()->isOpen());
}

TEST_F(WindowsTest, WhoTapsOnBesideAQuestionClosesItOnceItCouldBeRead) {
    Ask("Sure?");
    double opened = Time::UnscaledNow();
    // At most ten taps with 0.3 seconds after each, about three seconds, so a question that can't
    // be closed ends the loop too.
    for (int taps = 0; taps < 10 && Question()->isOpen(); taps++) {
        engine::Finger().Tap({60, 500});
        here.Wait(0.3f);
    }
    EXPECT_FALSE(Question()->isOpen());
    // The early taps, within the first second or so, must have closed nothing, or the loop would
    // have ended sooner.
    EXPECT_GT(Time::UnscaledNow() - opened, 1.5);
}
