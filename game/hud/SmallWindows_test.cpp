/*
 * Drives small windows as a player would, in an InterfaceScene whose server answers are set by
 * each test. The usual course is to set an answer, open a window, tap, wait for the scene and then
 * compare what is shown or what was sent. Several tests gather what they saw in one string, so a
 * single comparison covers both content and order.
 */
#include "engine/files/Settings.h"
#include "engine/platform/WebView.h"
#include "game/account/UIWindowFeedbackReview.h"
#include "game/account/UIWindowLanguages.h"
#include "game/account/UIWindowSocialSubscriptions.h"
#include "game/army/upgrades/UIWindowUpgrades.h"
#include "game/core/hub/Game.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/player/PlayerRecords.h"
#include "game/hud/HomeControls.h"
#include "game/hud/NewsPanel.h"
#include "game/hud/PendingPopups.h"
#include "game/hud/SettingWidgets.h"
#include "game/hud/UIWindowBulletinBoard.h"
#include "game/hud/UIWindowNews.h"
#include "game/hud/WebPanel.h"
#include "game/social/UIWindowBanners.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"
#include "game/ui/windows/SimplePopups.h"
#include "game/worldentry/worlds/ColliderInterest.h"

TEST(News, ShowAPatchOnceAndLeaveTheBadgeToTheNews) {
    InterfaceScene scene;
    scene.Refuses("GetNews", "NOT_FOUND");  // the site's pages stand in
    auto window = scene.Window<UIWindowNews>();
    PendingPopups::NewPatchUpdateURL = "v2";
    std::string pages;
    // Help comes first and must use up neither the patch page nor the badge. The first look at the
    // news then goes to #v2 and marks it read, and the second gets the plain page again.
    for (bool isHelp : {true, false, false}) {
        window->OpenWithType(isHelp);
        scene.Wait();
        std::string page = window->ViewInstance<UINewsView>()->webView->page->Address();
        // Only the part from the last slash on is kept, so the result does not depend on where the
        // site lives.
        pages += page.substr(page.rfind('/')) + (engine::Settings::Int("news_read_v01") ? " read\n" : "\n");
        window->Close();
        scene.Wait();
    }
    EXPECT_EQ(pages, "/news\n/news#v2 read\n/news read\n");
}

TEST(News, AreReadInTheGame) {
    InterfaceScene scene;
    auto titles = [&](auto window) {
        scene.Wait();
        List<std::string> all;
        // The window is a generic parameter, so the compiler needs the word template to read
        // GetBelow as one.
        for (auto& card : window->view->Object()->template GetBelow<NewsPanel>()->cards) all.Add(card->title->Text());
        // With posts from the server, the web page must not appear.
        EXPECT_FALSE(scene.Find<WebPanel>("newsPage"));
        window->Close();
        scene.Wait();
        return Join("|", all);
    };
    Json posts = Json::List();
    // The count before each Add serves as number and date, so the posts are news 0, board 1, help
    // 2 and news 3. Each window has to pick its own kind, and the news has to show 3 before 0.
    for (auto* about : {"news", "board", "help", "news"})
        posts.Add(Json::Object("about", about, "title", Format("{0} {1}", about, posts.Count()), "picture",
                               "models/star", "date", posts.Count()));
    scene.Answers("GetNews", Json::Object("date", 3, "posts", posts));
    auto news = scene.Window<UIWindowNews>();
    // The first opening goes through the button in the world, which covers that way in as well.
    SceneObject::FindAll<UINewsWorldButton>().First()->Get<ColliderAction>()->Interact();
    EXPECT_EQ(titles(news), "news 3|news 0");
    news->OpenWithType(true);
    EXPECT_EQ(titles(news), "help 2");
    auto board = scene.Window<UIWindowBulletinBoard>();
    board->Open();
    EXPECT_EQ(titles(board), "board 1");
}

TEST(Banners, AreSeenOnceEach) {
    InterfaceScene scene;
    auto window = scene.Window<UIWindowBanners>();
    window->Open();
    scene.Wait();
    List<Shared<BannerLoader>> banners;
    for (auto* id : {"spring", "summer"}) {
        auto news = New<Banner>(Banner{"", id});
        banners.Add(New<BannerLoader>(BannerLoader{news, true, Sprite::Make(engine::Texture::Make(4, 4))}));
    }
    window->ViewInstance<UIBannersView>()->Init(banners);
    scene.Wait(0.6f);
    // The second banner must not count as seen while the first is still up.
    EXPECT_FALSE(banners[1]->banner->IsShowed());
    for (int i = 0; i < 2; i++) {
        EXPECT_TRUE(window->isOpen());
        scene.Tap(scene.Find<UIGameButton>("next"));
        scene.Wait();
    }
    EXPECT_FALSE(window->isOpen());
    EXPECT_TRUE(banners[0]->banner->IsShowed() && banners[1]->banner->IsShowed());
    // Both have been seen by now, so offering them again must leave the window closed.
    window->LoadBannersDatas({banners[0]->banner, banners[1]->banner});
    window->ShowBanners();
    scene.Wait();
    EXPECT_FALSE(window->isOpen());
}

TEST(LockedFeatures, SayFromWhichHeadquartersOnTheyOpen) {
    InterfaceScene scene;
    GameUI::OpenWindow<UIWindowUpgrades>();
    scene.Wait(1);
    for (const char* feature : {"armoryButton", "weaponStorageButton"}) {
        scene.Tap(scene.Find<UIGameButton>(feature));
        scene.Wait(1);
        auto popup = scene.root->GetBelow<PopupLockedScreen>();
        // An ASSERT, because the lines below make no sense without the open popup.
        ASSERT_TRUE(popup->canvasHolder->Object()->IsActive());
        EXPECT_TRUE(Contains(popup->referenceToActiveObject->GetBelow<Label>()->Text(), "level 3"));
        scene.Tap(scene.Find<UIGameButton>("close"));
        scene.Wait(1);
        // The popup has to be gone before the next round, or the second feature would pass on the
        // first one's popup.
        EXPECT_FALSE(popup->canvasHolder->Object()->IsActive());
    }
}

TEST(SocialSubscriptions, PayWhoComesBackFromTheChannel) {
    InterfaceScene scene;
    scene.Window<UIWindowSocialSubscriptions>()->Open();
    scene.Wait();
    auto row = scene.root->GetAllBelow<SocialSubscriptionItem>()[0];
    // A tap opens the channel in the browser, and the raised focus stands for the player's return
    // to the game, upon which the claim is sent.
    auto visit = [&] {
        scene.Tap(row->ClaimButton->Get<UIGameButton>());
        EXPECT_EQ(engine::Browser::opened.Last(), row->_item->clickUrl);
        App::OnFocus.Raise(true);
        scene.Wait();
    };
    // A refused claim must not mark the row as subscribed, and the same row has to be claimable
    // again on the next visit.
    scene.Refuses("ClaimSubscriptionItem", "SERVER_ERROR");
    visit();
    EXPECT_FALSE(row->SubscribedContainer->IsActive());
    scene.Answers("ClaimSubscriptionItem", Json::Object("success", true));
    visit();
    EXPECT_EQ(scene.Asked("ClaimSubscriptionItem")["id"].Int(), row->_item->id);
    EXPECT_TRUE(row->SubscribedContainer->IsActive());
}

TEST(Feedback, NeedsMoreThanAWordAndArrivesAsWritten) {
    InterfaceScene scene;
    auto window = scene.Window<UIWindowFeedbackReview>();
    window->Open();
    scene.Wait();
    auto view = window->ViewInstance<UIFeedbackReviewView>();
    // The five characters of the first text are too few and keep the window open. The second, with
    // quotes and a line break, is sent and closes it.
    for (auto* text : {"short", "\"ok\"\nno"}) {
        view->inputField->SetText(text);
        scene.Tap(scene.Find<UIGameButton>("send"));
        scene.Wait();
        // Made a std::string so that the texts are compared; two plain pointers would compare
        // addresses.
        EXPECT_EQ(window->isOpen(), text == std::string("short"));
    }
    // Quotes and line break have to arrive unchanged, with the mark appended at the end.
    EXPECT_EQ(scene.Asked("Feedback")["message"].Text(), "\"ok\"\nno[RATE_APP]");
}

TEST(Languages, ChangeEveryTextAtOnce) {
    InterfaceScene scene;
    scene.Window<UIWindowLanguages>()->Open();
    scene.Wait();
    scene.Tap(scene.Find<UISelectableList>("_list")->Buttons()[2]);
    scene.Wait();
    EXPECT_EQ(LocalizationManager::CurrentLanguage(), "DE");
    EXPECT_EQ(scene.Asked("SetLocale")["key"].Text(), "DE");
    // The label was there before the change, so it has to write its number anew: German groups
    // thousands with a dot, and Arabic below with a comma.
    EXPECT_EQ(scene.Find<Label>("cash")->Text(), "2.500");
    LocalizationManager::instance->LoadLocalizedDictionary("AR");
    EXPECT_EQ(scene.Find<Label>("cash")->Text(), "2,500");
}

TEST(SettingStepper, StopsAtTheEndsAndBeforeWhatCannotBeChosen) {
    InterfaceScene scene;
    auto stepper = Templates::Make<UISettingGraphicQuality>("ui/parts/Quality", scene.hub->PopupParent->Object());
    stepper->useLocalizeKey = false;
    stepper->settings = {{0, "Low", true}, {1, "High", true}, {4, "Own", false}};
    std::string chosen;
    // The listener is called at the end of a refresh, so label and buttons already show the new
    // state here.
    stepper->OnValueChangedInt = [&](int value) {
        chosen += Format("{0} {1}{2}{3}\n", value, stepper->buttonPrev->IsInteractable() ? "<" : "",
                         stepper->textValue->Text(), stepper->buttonNext->IsInteractable() ? ">" : "");
    };
    stepper->SetValue(0);
    stepper->OnNextButtonClick();
    // Six calls give four lines: this one repeats the current value, and the step onward from Own
    // finds the end of the list. SetValue still reaches Own, although the button before it is off.
    stepper->SetValue(1);
    stepper->SetValue(4);
    stepper->OnNextButtonClick();
    stepper->OnPrevButtonClick();
    EXPECT_EQ(chosen, "0 Low>\n1 <High\n4 <Own\n1 <High\n");
}
