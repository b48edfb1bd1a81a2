/*
 * Plays the settings and a few neighbouring windows through a simulated scene, with real taps and
 * waits between them. Each test changes something through the controls or the player's data, then
 * checks what is stored or shown. What counts at once is read from SystemController::Settings,
 * what is written later from Player::SaveData, and what the server keeps from Player::Current
 * after a restart. The settings tests start from SettingsPage, which opens the page by tapping;
 * the others use a plain InterfaceScene.
 */
#include "engine/files/Settings.h"

#include <gtest/gtest.h>

#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextInput.h"
#include "game/account/EasterEgg.h"
#include "game/account/SettingsScreens.h"
#include "game/account/UIGeneralSettingsOverview.h"
#include "game/account/UIWindowAskForReview.h"
#include "game/account/UIWindowCountryPicker.h"
#include "game/account/UIWindowFeedbackReview.h"
#include "game/account/UIWindowFeedbackThankYou.h"
#include "game/account/UIWindowUserName_2.h"
#include "game/alliance/FamilyFlag.h"
#include "game/boot/SystemController.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HomeMenu.h"
#include "game/hud/SettingWidgets.h"
#include "game/shop/UIWindowCreatorCode.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/social/UIWindowProfile.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/worldentry/worlds/ColliderInterest.h"
#include "server/core/Realm.h"
#include "server/core/ServerPlayer.h"

namespace {
// Reaches the page the way a player does, so its enabling and first frame have run before a test
// looks anything up. The waits come between the steps because the next tap needs a button that the
// last one brought.
struct SettingsPage : InterfaceScene {
    SettingsPage() {
        OpenHomeMenuFor("settings");
        Wait(0.6f);
        Tap(Find<UIGameButton>("settings"));
        Wait(0.6f);
    }
    void GoTo(const std::string& tab) {
        Tap(Find<UIGameButton>(tab));
        Wait(0.6f);
    }
    // Scrolls the row into view before the tap, since the rows share one scrolling list. The value
    // is also the index of the button and isn't checked, so it must be smaller than the number of
    // buttons in the row.
    void Pick(const std::string& setting, int value) {
        auto row = Find<UISettingsToggle>(setting);
        Find<ScrollView>("scrollRect")->Reveal(row->Get<UIRect>());
        Wait();
        Tap(row->buttons[value]);
        Wait();
    }
    // Puts the stored values into one text, so that a single comparison also notices a value that
    // should have stayed as it was. It reads the settings themselves, not what the buttons show.
    static std::string Picture() {
        auto& now = *SystemController::Settings;
        return Format("quality {0}: scale {1}, shadows {2}, fps {3}, edges {4}, effects {5}, bloom {6}, units {7}",
                      now.graphics, now.renderScale, now.shadows, now.fps, now.antiAliasing, now.battleVFXEnable,
                      now.bloomFXEnable, now.unitsLimit);
    }
};
}  // namespace

TEST(Settings, OfThePictureComeInLevelsUntilThePlayerChangesOne) {
    SettingsPage page;
    page.GoTo("pictureTab");
    auto quality = page.Find<UISettingGraphicQuality>("graphicQuality");
    page.Tap(quality->buttonNext);
    page.Tap(quality->buttonNext);
    EXPECT_EQ(page.Picture(), "quality 3: scale 2, shadows 3, fps 2, edges 1, effects True, bloom True, units -1");
    // One value set by hand turns level 3 into 4, the player's own mix. The other values stay as
    // the level had set them: only fps goes from 2 to 0.
    page.Pick("fpsToggle", 0);
    EXPECT_EQ(page.Picture(), "quality 4: scale 2, shadows 3, fps 0, edges 1, effects True, bloom True, units -1");

    // The sharpest pictures are confirmed first.
    page.Pick("renderScale", 3);
    page.Tap(page.Find<UIGameButton>("buttonDeny"));
    page.Wait();
    // Button 3 was pressed, but the denied question leaves the scale at 2.
    EXPECT_EQ(SystemController::Settings->renderScale, 2);

    page.GoTo("pictureTab");
    // Back from 4 it takes four presses to reach level 0, which overwrites the player's own mix
    // with its values.
    for (int i = 0; i < 4; i++) page.Tap(quality->buttonPrev);
    EXPECT_EQ(page.Picture(), "quality 0: scale 1, shadows 0, fps 0, edges 0, effects False, bloom False, units 0");
    page.Pick("shadowsToggle", 2);
    // At level 0 the row of shadows takes no press: picking 2 leaves the value at 0.
    EXPECT_EQ(SystemController::Settings->shadows, 0);
}

TEST(Settings, CountAtOnceAndAreWrittenWhenThePageGoes) {
    SettingsPage page;
    page.GoTo("soundTab");
    auto sound = page.Find<UIAudioSettingsOverview>("soundPanel");
    sound->musicSlider->SetValue(0.95f);
    // The step would lead to 0.95 + 0.1 = 1.05; the label has to stop at 100%.
    sound->SetMusicIncrementaly(0.1f);
    sound->soundEffectsSlider->SetValue(0.5f);
    EXPECT_EQ(sound->musicValue->Text() + " " + sound->soundEffectValue->Text(), "100% 50%");
    page.GoTo("noticesTab");
    page.Pick("shieldEndToggle", 0);
    // The save still holds the old 1 although the button for 0 was pressed: nothing is written
    // while the page is open and the game runs.
    EXPECT_EQ(Player::SaveData().notifications.shieldEnd, 1);
    App::OnPause.Raise(true);
    EXPECT_EQ(Player::SaveData().notifications.shieldEnd, 0) << "the phone may end the game now";
    App::OnPause.Raise(false);
    // Back to 1, which differs from the 0 written at the pause. The check after closing can thus
    // succeed only if closing writes once more.
    page.Pick("shieldEndToggle", 1);
    page.Pick("autoInvitesToggle", 0);
    page.Pick("namelessGiftsToggle", 1);
    page.Window<UIWindowProfile>()->Close();
    page.Wait(1);
    EXPECT_EQ(Player::SaveData().notifications.shieldEnd, 1);
    EXPECT_EQ(Player::SaveData().soundEffects, 0.5f);
    page.Restart(1);
    // The restart loads the player anew, so these two switches can't come from memory. The second
    // is stored the other way round: nameless gifts at 1 means showNameInGifts is false.
    EXPECT_FALSE(Player::Current()->auto_invites) << "the server keeps it";
    EXPECT_FALSE(Player::Current()->settings->showNameInGifts);
}

// Follows a creator's code from entry to its end while the page stays open. The code is typed in
// small letters and shown in capitals.
TEST(Settings, ShowWhenTheSupportOfACreatorEnds) {
    SettingsPage page;
    auto account = page.Find<UIGeneralSettingsOverview>("accountPanel");
    account->OnBtnEnterCodeClicked();
    page.Wait();
    page.Find<TextInput>("inputCode")->SetText("mira");
    page.Tap(page.Find<UIGameButton>("btnEnterCode"));
    page.Wait(0.6f);
    page.Tap(page.Find<UIGameButton>("finish"));
    page.Wait();
    EXPECT_EQ(account->txtAppliedCode->Text(), "MIRA");
    EXPECT_TRUE(account->btnStopCode->IsActive());
    // Moves the end into the past without telling the page. Its routine looks at the code every
    // frame, so one wait is enough for the stop button to give way to the one for renewing.
    Player::Current()->creatorCode->expiredTime = 1;
    page.Wait();
    EXPECT_FALSE(account->btnStopCode->IsActive());
    EXPECT_TRUE(account->btnRenewCode->IsActive());
}

TEST(Settings, TakeTheCodeThatBroughtANewPlayer) {
    SettingsPage page;
    auto account = page.Find<UIGeneralSettingsOverview>("accountPanel");
    page.Tap(page.Find<UIGameButton>("enterPromo"));
    page.Wait(1);
    // The press that accepts the name ends the code's field too.
    auto view = page.Window<UIWindowUserName_2>()->ViewInstance<UIUsername2View>();
    // The promo code's way into this window hides the name field, but the test fills it all the
    // same, to see name and code taken together. The heart's second character, U+FE0F, is missing
    // from the name expected later.
    view->nameInput->SetText("Kasumi's \u2764\uFE0F");  // as phones write a heart
    // The first code is refused, the second accepted. The check at the top of the second round
    // shows that the refused code held back the name as well.
    for (auto* code : {"NOBODY", "kasumi"}) {
        EXPECT_NE(Player::Current()->name, "Kasumi's \u2764");
        view->FocusCode();
        view->codeInput->SetText(code);
        page.Wait();
        page.Tap(view->ButtonObj);
        page.Wait(1);
    }
    EXPECT_EQ(Player::Current()->name, "Kasumi's \u2764");
    EXPECT_EQ(account->promoCode->Text(), "KASUMI");
    EXPECT_FALSE(account->enterPromo->IsActive());
    page.Restart();
    EXPECT_EQ(Player::Current()->referral, "KASUMI");
}

// The name field stays empty here, as the page leaves it. The code alone must be enough to close
// the window, and the player keeps the old name.
TEST(Settings, TakeACodeWithoutAnotherName) {
    SettingsPage page;
    std::string name = Player::Current()->name;
    page.Tap(page.Find<UIGameButton>("enterPromo"));
    page.Wait(1);
    auto window = page.Window<UIWindowUserName_2>();
    auto view = window->ViewInstance<UIUsername2View>();
    view->codeInput->SetText("kasumi");
    page.Wait();
    page.Tap(view->ButtonObj);
    page.Wait(1);
    EXPECT_EQ(Player::Current()->referral, "KASUMI");
    EXPECT_FALSE(window->isOpen());
    EXPECT_EQ(Player::Current()->name, name);
}

TEST(CountryPicker, FindsWhatIsSoughtAndTellsItWhole) {
    InterfaceScene scene;
    std::string picked;
    auto window = scene.Window<UIWindowCountryPicker>();
    window->SetCallback([&](auto& iso, auto& name) { picked = iso + " " + name; });
    window->Init(CountryPickerType::locationChange);
    scene.Wait();
    scene.Find<TextInput>("input")->SetText("GUINEA");
    auto view = window->ViewInstance<UICountryPickerView>();
    // Capitals find the names too. Four countries have Guinea in their name: Guinea,
    // Guinea-Bissau, Equatorial Guinea and Papua New Guinea. Entries that don't match stay in the
    // array, switched off, so only active ones are counted.
    EXPECT_EQ(view->searchArray.Where([](auto& entry) { return entry->IsActive(); }).Count(), 4);
    scene.Find<TextInput>("input")->SetText("sandwich");
    scene.Wait();
    auto found = view->searchArray.Find([](auto& entry) { return entry->IsActive(); });
    // The label is cut to 30 characters, while the callback below still gets the whole name.
    EXPECT_EQ((*found)->label->Text(), "South Georgia and the South Sa");
    scene.Tap((*found)->Get<UIGameButton>());
    EXPECT_EQ(picked, "GS South Georgia and the South Sandwich Islands");
}

TEST(EasterEgg, IsRememberedByWhoFindsIt) {
    InterfaceScene scene;
    auto egg = SceneObject::FindAll<EasterEgg>().First();
    egg->Get<ColliderAction>()->Interact();
    EXPECT_EQ(engine::Settings::Int("CITIZEN_EASTER_CLAIMED"), 1);
}

TEST(Rating, LeadsToTheStoreOrToTheFeedback) {
    for (auto& [star, next] : {std::pair<std::string, std::string>{"star3", "feedback"}, {"star5", "store"}}) {
        InterfaceScene scene;
        scene.Window<UIWindowAskForReview>()->Open();
        scene.Wait(2);
        scene.Tap(scene.Find<UIGameButton>(star));
        // Only the first star counts. In the round with star5 a second tap that counted could open
        // the feedback, which must stay closed.
        scene.Tap(scene.Find<UIGameButton>("star1"));  // too late
        scene.Wait(1);
        EXPECT_EQ(scene.Window<UIWindowFeedbackReview>()->isOpen(), next == "feedback");
        EXPECT_EQ(scene.Window<UIWindowFeedbackThankYou>()->isOpen(), next == "store");
    }
}

TEST(CountryFlag, StandsWhereThePlayersCountryDoes) {
    InterfaceScene scene;
    // Looks up the window on each call, so it can be used again after the restart. Without a flag
    // it returns an empty reference.
    auto open = [&] {
        scene.Window<UIWindowLeaderboard>()->Open();
        scene.Wait(1);
        scene.Window<UIWindowLeaderboard>()->ViewInstance<UILeaderboardView>()->tabs->SetActiveTabByIndex(1);
        scene.Wait(1);
        return scene.Find<SpriteFlag>("flag");
    };
    EXPECT_FALSE(open()) << "nobody knows the country";
    // The country is changed on the server's side only; the client learns of it through the
    // restart.
    scene.Server().Run([&] { scene.Server().FindPlayer(scene.PlayerId()).EditFace().country = "LV"; });
    scene.Restart();
    auto flag = open();
    ASSERT_TRUE(flag);
    EXPECT_EQ(flag->image->GetSprite()->name, "LV");
    EXPECT_EQ(scene.Find<Label>("textLocal")->Text(), "Latvia");
}
