// The account beside the real server: before the login, and from the base.
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/input/Input.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/Pickers.h"
#include "engine/platform/SignIn.h"
#include "engine/ui/TextInput.h"
#include "game/account/ReportBugs.h"
#include "game/account/UILanguageSelect.h"
#include "game/account/UIWindowCountryPicker.h"
#include "game/account/UIWindowDeleteAccount.h"
#include "game/account/UIWindowFeedback.h"
#include "game/account/UIWindowLinkToSocial.h"
#include "game/boot/GameLogic.h"
#include "game/boot/Loading.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/StartTest.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/UIWindowProfile.h"
#include "game/ui/localization/LocalizationManager.h"

// Adds the way into the base, a look into the server's database and typing into fields to what
// StartTest offers. The tests act through the screens and then check what the server has stored.
struct AccountTest : StartTest {
    void GoHome() {
        Enter();
        // A failed ASSERT leaves only this helper and not the test that called it.
        ASSERT_TRUE(Await([] { return !Loading::instance; }));
    }
    // Returns the first column of one row, read while the server lends its realm.
    std::string Asked(const char* question) {
        std::string answer;
        server->With([&](Realm& realm) { answer = realm.database.One(question).Text(0); });
        return answer;
    }
    // Every answer of the web server is waited for with the spinner.
    static bool PressAfterAnswer(const std::string& name) {
        return Await([] { return !UILoadingIndicator::Instance->content->IsActive(); }) && Press(name);
    }
    // Writes into each active field of that name. If there is none, nothing happens here, and the
    // test fails only at a later step.
    static void Write(const std::string& field, const std::string& text) {
        for (auto* input : SceneObject::FindAll<TextInput>())
            if (input->Object()->name == field && input->IsActive()) input->SetText(text);
    }
};

TEST_F(AccountTest, AReportIsWrittenAndAnsweredBeforeTheLogin) {
    Serve();
    Begin();
    ASSERT_TRUE(Press("report"));
    ASSERT_TRUE(PressAfterAnswer("submit"));  // there is nothing in it yet
    // The empty report brought up a hint, which has to be closed before the fields can be used.
    ASSERT_TRUE(PressAfterAnswer("ok"));
    Write("inputSubject", "The \"boat\"");
    Write("inputDescription", "It flies.\nReally.");
    ASSERT_TRUE(PressAfterAnswer("submit"));
    ASSERT_TRUE(PressAfterAnswer("ok"));
    // Double quotes in the subject arrive as single ones, while the line break in the description
    // below stays.
    EXPECT_EQ(Asked("SELECT subject FROM report"), "The 'boat'");
    EXPECT_EQ(Asked("SELECT text FROM report_message"), "It flies.\nReally.");
    Write("inputChat", "And it sings.");
    ASSERT_TRUE(PressAfterAnswer("sendChat"));
    auto view = HelloServer::Instance->reportBug;
    // The description counts as the first comment and the chat line as the second.
    EXPECT_TRUE(Await([&] { return view->commentList.Count() == 2; }));
    ASSERT_TRUE(PressAfterAnswer("close"));
    ASSERT_TRUE(Press("languages"));
    ASSERT_TRUE(Press("closeLanguages"));
    EXPECT_TRUE(Find("guest"));
}

TEST_F(AccountTest, LanguageAndCountryAreChosenBeforeTheServerHearsThem) {
    Serve();
    Begin();
    CountryArrays::Choose("LV");
    ASSERT_TRUE(Press("languages"));
    Ptr<UILanguageItem> arabic = nullptr;
    // The list may still be filling, so the search is repeated until the item is there and active.
    ASSERT_TRUE(Await([&] {
        for (auto* item : SceneObject::FindAll<UILanguageItem>())
            if (item->LanguageIso() == "AR" && item->IsActive()) arabic = item;
        return arabic;
    }));
    // The tap goes through the pointer and depends on where the button is, so the list gets time
    // to come to rest.
    App::StepFor(0.4f);
    engine::Pointers::Tap(arabic->Get<UIGameButton>());
    ASSERT_TRUE(Press("closeLanguages"));
    // The colons pick the global translation, as the fixture has a Words of its own that returns
    // what is on the screen.
    EXPECT_EQ(Find("guest")->Object()->GetBelow<Label>()->Text(), ::Words("play_as_guest"));
    GoHome();
    // Neighbours are kept in the same table and have to be left out.
    EXPECT_EQ(Asked("SELECT country FROM player WHERE NOT is_neighbour"), "LV");
    EXPECT_EQ(LocalizationManager::CurrentLanguage(), "AR");
    // The language is shared by the whole program, so it is set back for the tests that follow.
    LocalizationManager::instance->LoadLocalizedDictionary("EN");
}

TEST_F(AccountTest, AnOpinionTravelsWithAPicture) {
    Serve();
    Begin();
    GoHome();
    // The picker takes its picture from this folder; it is emptied again further down so that
    // other tests don't inherit it.
    engine::GalleryPicker::folder = "content/pictures";
    GameUI::OpenWindow<UIWindowFeedback>();
    Write("inputField", "Nice \\ base!");
    ASSERT_TRUE(Press("choose"));
    ASSERT_TRUE(Press("sendButton"));
    EXPECT_TRUE(Await([] { return !GameUI::GetWindow<UIWindowFeedback>()->isOpen(); }));
    // The backslash must survive the journey, and the picture's address follows on a line of its
    // own.
    EXPECT_TRUE(Asked("SELECT message FROM feedback").starts_with("Nice \\ base!\nhttp"));
    engine::GalleryPicker::folder = "";

    auto settings = GameUI::OpenWindow<UIWindowProfile>();
    auto goBack = [] {
        App::StepFor(0.5f);
        // The key is pressed in one frame and released in the next, as each step sees only one
        // state. The half second before it lets the last change on the screen finish.
        for (bool down : {true, false}) {
            engine::Input::SetKey(engine::Key::Back, down);
            App::Step();
        }
    };
    HelloServer::Instance->ToggleReportBug(true);
    HelloServer::Instance->reportBug->dropIssueType->Open();
    goBack();
    EXPECT_TRUE(HelloServer::Instance->reportBug->IsActive()) << "only the open list closes";
    HelloServer::Instance->reportBug->OnButtonSubmit();  // nothing is written yet
    goBack();
    EXPECT_TRUE(HelloServer::Instance->reportBug->IsActive()) << "only the hint closes";
    goBack();
    EXPECT_FALSE(HelloServer::Instance->reportBug->IsActive());
    std::string answer;
    // The first callback is the refusal and the second the consent. Going back must count as the
    // refusal and leave the window behind it open.
    HelloServer::Instance->OnShowConfirmPopup(
        "Please note", "Your browser opens.", [&] { answer = "no"; }, [&] { answer = "yes"; });
    goBack();
    EXPECT_EQ(answer, "no");
    EXPECT_TRUE(settings->isOpen()) << "it lies behind";
}

TEST_F(AccountTest, ALoginElsewhereKeepsTheBaseUntilThePlayerDeletesIt) {
    options.testLogins = engine::SignIn::testUser = true;
    Serve();
    Begin();
    GoHome();
    auto account = GameLogic::Instance()->AuthenLogic;
    EXPECT_FALSE(account->IsLinked);
    // The line got lost behind the browser, which was closed again.
    Network::Connector()->OnSimpleDisconect();
    ASSERT_TRUE(Await([] { return Network::Connector()->isDisconnected(); }));
    // The first login is broken off on purpose: the game has to find its way back to the server
    // without being linked. The second one goes through.
    engine::SignIn::cancelNext = true;
    GameUI::GetWindow<UIWindowLinkToSocial>()->Initialize(false);
    ASSERT_TRUE(Press("signInWithGoogleButton"));
    ASSERT_TRUE(Press("acceptButton"));
    EXPECT_TRUE(Await([] { return NetworkConnector::CanSendAnythingToGameServer(); }));

    GameUI::GetWindow<UIWindowLinkToSocial>()->Initialize(false);
    ASSERT_TRUE(Press("signInWithGoogleButton"));
    ASSERT_TRUE(Press("acceptButton"));  // the browser opens
    EXPECT_TRUE(Await([&] { return account->IsLinked; }));
    EXPECT_EQ(account->LinkedEmail, "player@example.com");
    GameUI::CloseAllWindows();

    std::string id = Player::Current()->id;
    GameUI::OpenWindow<UIWindowDeleteAccount>();
    // The name is typed in capitals, so the deletion has to accept it regardless of case.
    Write("usernameInput", ToUpper(Player::Current()->name));
    ASSERT_TRUE(Press("removeButton"));
    ASSERT_TRUE(Await([] { return Find("leave"); }));
    // Pausing is when reminders would be scheduled, and a deleted account must get none. The pause
    // is ended again before the test goes on.
    App::OnPause.Raise(true);
    EXPECT_TRUE(engine::Notifications::Scheduled().Empty()) << "no base misses whoever is gone";
    App::OnPause.Raise(false);
    ASSERT_TRUE(Press("leave"));
    ASSERT_TRUE(Await([] { return !IsHome(); }));
    ASSERT_TRUE(Press("guest"));
    ASSERT_TRUE(Await([] { return Find("agree"); }));
    // A size in megabytes on the screen would mean that files are to be loaded again.
    EXPECT_FALSE(Contains(Words(), " MB")) << "all files are still there: " << Words();
    ASSERT_TRUE(Press("agree"));
    ASSERT_TRUE(Await(IsHome));
    // Playing as a guest after the deletion must create a new player, not bring back the old one.
    EXPECT_NE(Player::Current()->id, id);
    // This switch is static and would otherwise stay on for later tests.
    engine::SignIn::testUser = false;
}
