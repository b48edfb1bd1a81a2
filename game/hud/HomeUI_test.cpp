/*
 * Tests the home screen and what appears above it in a running interface: counters, windows, jobs,
 * the shield, flying resources, invitations, popups and the layout. Each test builds its own scene
 * first and only then reads singletons such as GameUI or HudManager. It then taps, calls or pushes
 * a message as the server would, and mostly lets time pass with Wait before it checks, because
 * animations and answers take time. The order of these steps matters, as many checks depend on
 * what an earlier step has left behind.
 */
#include "game/hud/HomeUI.h"

#include <future>

#include "engine/platform/SignIn.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/jobs/JobManager.h"
#include "game/hud/BusyHome.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HoveringResources.h"
#include "game/hud/UIFloatingResources.h"
#include "game/hud/UIGameAchievements.h"
#include "game/hud/UIGameTopBar.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/hud/UIWindowShieldEnd.h"
#include "game/hud/UIWindowShieldsPopup.h"
#include "game/net/Packets.h"
#include "game/social/InboxRecords.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/SmallButtons.h"
#include "game/ui/widgets/UIGameButton.h"
#include "server/core/Realm.h"

TEST(HomeUI, CountsWhatThePlayerHas) {
    InterfaceScene scene;
    auto home = HudManager::Instance->Home;
    scene.Wait(1);
    auto cash = CashManager::CashContainer();
    auto shown = [&] { return home->moneyText->Object()->Get<Label>()->Text(); };
    EXPECT_EQ(shown(), "2,500");
    cash->SetCurrent(1500);
    scene.Wait(0.4f);
    // The counter runs down to the new amount, so it is in between at 0.4 and has arrived after
    // another 0.5. These are comparisons of text, which agree with the numbers here because every
    // value has the form of a digit, a comma and three digits.
    EXPECT_GT(shown(), "1,500");
    EXPECT_LT(shown(), "2,500");
    scene.Wait(0.5f);
    EXPECT_EQ(shown(), "1,500");
    auto bar = home->moneyText->Object()->Parent()->GetBelow<UIProgress>()->_progress->Rect();
    float filled = bar->AnchorMax().x;
    EXPECT_GT(filled, 0);
    // Runs OnDisabled and OnEnabled. There is no wait before the next check, so the bar has to
    // keep its filling and may not start from empty again.
    home->Object()->SetActive(false);
    home->Object()->SetActive(true);
    EXPECT_EQ(bar->AnchorMax().x, filled);

    auto player = home->GetElement<UIGamePlayer>();
    EXPECT_EQ(player->_username->Text(), Player::Current()->name);
    // False asks for a number that counts up, which is why the test waits before it reads the
    // label.
    player->SetTrophies(12000, false);
    scene.Wait(0.6f);
    EXPECT_EQ(player->reputation->Text->Text(), "12,000");
    Player::SetRank(20);
    player->RefreshRank();
    EXPECT_EQ(player->_rank->Text(), "20<color=#61B1AF>/200");
}

TEST(HomeUI, OpensOneThingAtATime) {
    InterfaceScene scene;
    scene.Wait();
    scene.Tap(scene.Find<UIGameButton>("shieldIcon"));
    scene.Wait();
    auto popup = GameUI::GetWindow<UIWindowShieldsPopup>();
    ASSERT_TRUE(popup->isOpen());
    // No shield is running in the new scene, so OpenShieldDetails has chosen the inactive title.
    EXPECT_EQ(popup->ViewInstance<UIShieldsView>()->_titleShieldActive->Text(), "No shield");
    // The popup is still open, so OnButtonPressed drops this press and the count stays at 1.
    GameUI::Home()->OnButtonPressed("Home/Shop");
    EXPECT_EQ(GameUI::TotalOpenWindows(), 1);
    scene.Tap(scene.Find<UIGameButton>("ok"));
    scene.Wait(0.5f);
    EXPECT_EQ(GameUI::TotalOpenWindows(), 0);
    // Differs from a known id only in its capitals. No window is open any more, so it is the
    // lookup that refuses it and not the check for open windows.
    GameUI::Home()->OnButtonPressed("home/shop");
    EXPECT_EQ(GameUI::TotalOpenWindows(), 0);

    popup->Initialize("1 day", "", 432000, "", {}, {}, UIWindowShieldsPopup_Type::DetailsShopItem);
    EXPECT_FALSE(popup->ViewInstance<UIShieldsView>()->_warningShieldCooldown->IsActive()) << "only the shop's so far";
    popup->Close();
    scene.Wait(0.5f);

    // Kept in a Ref, as the same button is looked at again after the window has come and gone.
    Ref<UIGameButton> build = scene.Find<UIGameButton>("build");
    scene.Tap(build);
    scene.Wait(0.5f);
    EXPECT_EQ(GameUI::TotalOpenWindows(), 1);
    GameUI::CloseAllWindows();
    scene.Wait(1);
    EXPECT_EQ(build->Object()->LocalScale(), Vector3::One) << "it had shrunk under the finger";
}

TEST(HomeUI, GivesTheRewardOfAJobOnce) {
    InterfaceScene scene;
    scene.Wait();
    auto panel = GameUI::Home()->gameAchievementButton;
    auto jobs = Managers::Jobs()->jobContainer;
    auto job = jobs->mainJobs.First();
    ASSERT_TRUE(job->IsCompleted()) << "the new base fulfils the first ones";
    // Adds up three resources, so that the reward is found whichever of them it is paid in.
    auto owned = [] {
        return CashManager::ResorceAmount(ResourceType::Cash) + CashManager::ResorceAmount(ResourceType::Flowers) +
               CashManager::ResorceAmount(ResourceType::Gold);
    };
    int64_t before = owned();
    auto row = panel->_mainJobItems.First();
    // Noted before the claim takes the row away; the end of the test looks at this spot again.
    Vector2 place = row->claimButton->Object()->Rect()->ScreenPosition();
    scene.Tap(row->claimButton);
    row->CollectJob();  // nothing: the first claim still waits
    scene.Wait(1);
    EXPECT_EQ(scene.Asked("ClaimMainJobReward")["jobId"].Text(), job->id);
    EXPECT_FALSE(jobs->mainJobs.Contains(job)) << "the server has sent the next one";
    EXPECT_EQ(panel->_mainJobItems.Count(), jobs->mainJobs.Count());
    EXPECT_FALSE(panel->WaitingForServerAnswer);
    // Exactly 600 more: if the second CollectJob had claimed as well, the sum would be higher.
    EXPECT_EQ(owned(), before + 600);

    // The line breaks before the answer to the next claim.
    job = jobs->mainJobs.First();
    // Sent past the panel, so that the claim is on its way without the panel waiting for it.
    Network::Connector()->Send("ClaimMainJobReward", New<DataPacket>(Json::Object("jobId", job->id)));
    scene.Wait();
    scene.Server().clock.Advance(1);
    // The join runs on another thread, but get waits for its end, so the steps keep their order.
    std::async(std::launch::async, [&] { scene.Server().Join(scene.PlayerId()); }).get();
    // Longer than the other waits, since the connection has to come back and bring the jobs with
    // it.
    scene.Wait(4);
    EXPECT_FALSE(jobs->mainJobs.Contains(job)) << "it would be refused forever";
    EXPECT_EQ(panel->_mainJobItems.Count(), jobs->mainJobs.Count());

    HudManager::Instance->SetBattleTemplate();  // meanwhile the headquarters is done
    // The new job arrives while the battle display is up, so the panel has to catch up when the
    // home display returns.
    scene.Push("MainJobsChanged", Json::Parse(R"({"mainJobs": [{"id": "recruit_soldier_2#20", "goal": 20}]})"));
    scene.Wait();
    HudManager::Instance->SetHomeTemplate();
    scene.Wait();
    EXPECT_EQ(panel->_mainJobItems.Count(), jobs->mainJobs.Count());

    // Makes sure that something can be hit at this spot at all; without it the empty result below
    // would prove nothing.
    EXPECT_FALSE(engine::Pointers::HitsAt(place).Empty());
    jobs->mainJobs.Clear();
    // Clearing the list alone doesn't tell the panel, so it is made to build its rows anew.
    panel->OnJobsInit();
    scene.Wait();
    EXPECT_TRUE(engine::Pointers::HitsAt(place).Empty()) << "what stands there can be tapped";
}

TEST(UIShield, RunsOutOnce) {
    InterfaceScene scene;
    auto shield = UIShield::Instance;
    // Notes every time that is announced, so that both the order and the number of calls can be
    // checked in one line.
    shield->OnShieldTimeChanged.Add([](int seconds) { TestGround::Tell(ToText(seconds)); });
    shield->OnSetShieldData(1.5f);
    EXPECT_TRUE(shield->ShieldActive());
    scene.Wait(2);
    EXPECT_FALSE(shield->ShieldActive());
    EXPECT_EQ(shield->_textTime->Text(), "-");
    // A shield of 1.5 is announced as 2, then as 1, and its end as -1. The end appears once and no
    // 0 comes before it.
    EXPECT_EQ(TestGround::Told(), "2, 1, -1");

    // Both cooldowns of 3 are kept. The shorter one is shown first, and after it the longer one
    // with the time that has passed meanwhile taken off: 100 less a little over 2 leaves 97 whole
    // seconds, or 1m 37s.
    shield->OnSetShieldCooldown(3, 100);
    shield->OnSetShieldCooldown(3, 1);
    EXPECT_EQ(shield->OnGetShieldCooldownTime(3), "1s");
    scene.Wait(2);
    EXPECT_EQ(shield->OnGetShieldCooldownTime(3), "1m 37s");
    // A cooldown of 3 must not spread to a number that was never given one.
    EXPECT_FALSE(shield->ShieldOnCooldown(4));

    shield->OnSetShieldData(100);
    // The home data holds the moment at which the shield ends and not the time left, hence the
    // comparison with the present timestamp.
    EXPECT_GT(scene.hub->HomeData->shield, TimeHelper::GameTimestamp()) << "the overview shows it, too";
    GameUI::GetWindow<UIWindowShieldEnd>()->SetResponseEvent([] { TestGround::Tell("attack"); })->Open();
    scene.Wait();
    scene.Tap(scene.Find<UIGameButton>("confirm"));
    EXPECT_TRUE(Contains(TestGround::Told(), "attack"));
    EXPECT_TRUE(shield->ShieldActive()) << "until the attack begins";
    shield->OnBreakShield();
    // Breaking the shield resets the stored moment to -1, so the home data and the shield agree
    // again.
    EXPECT_EQ(scene.hub->HomeData->shield, -1);
    EXPECT_FALSE(GameUI::GetWindow<UIWindowShieldEnd>()->isOpen());
}

TEST(UIFloatingResources, FlyToTheirCounter) {
    InterfaceScene scene;
    scene.Wait(1);
    auto icons = GameUI::FloatingResources();
    // The number of icons depends on ranges of the amount and on the type, and it isn't
    // proportional: 5 gold gives 5 icons but 7 gives 8, while 250 cash gives 10 and 20 million
    // only 6.
    struct {
        int amount;
        ResourceType type;
        int icons;
    } cases[] = {{3, ResourceType::Cash, 3},    {50, ResourceType::Cash, 5},         {250, ResourceType::Cash, 10},
                 {7, ResourceType::Gold, 8},    {20'000'000, ResourceType::Cash, 6}, {5000, ResourceType::Gold, 30},
                 {150, ResourceType::Gold, 20}, {5, ResourceType::Gold, 5}};
    for (auto& one : cases) EXPECT_EQ(icons->GetResourcesAmount(one.amount, one.type), one.icons) << one.amount;

    auto flying = [&] { return icons->mainParent->GetAllBelow<UIFloatingResourceItem>().Count(); };
    icons->RunFloatingResourceBunch(ResourceType::Cash, 3, scene.Find<UIGameButton>("attack")->Object(),
                                    JobTargetCamera::ui);
    EXPECT_EQ(flying(), 3);
    auto counter = scene.Find<UIRect>("coinIcon");
    auto icon = icons->mainParent->GetAllBelow<UIFloatingResourceItem>().First();
    Vector2 counterPixel = counter->ScreenPosition();
    // Compared in screen pixels with some leeway, as the icons needn't aim at the exact middle of
    // the counter.
    EXPECT_NEAR(icon->_finalPositionTarget.y, counterPixel.y, 60);
    // The counter has to hold back while the icons are on their way, or the amount would change
    // before they arrive.
    EXPECT_GT(GameUI::Home()->moneyText->delay, 0.3f);
    // This bunch has no object to start from. It has to come to an end all the same, so that no
    // icon of either bunch is left.
    icons->RunFloatingResourceBunch(ResourceType::Power, 3, nullptr, JobTargetCamera::ui);
    scene.Wait(1.5f);
    EXPECT_EQ(flying(), 0);
}

TEST(UIFloatingResources, FindTheCounterOfAWindow) {
    for (auto [window, type] : {std::pair("UIWindowNewVIP", ResourceType::DailyJobPoints),
                                {"UIWindowHolidayEvent", ResourceType::HolidayEvent},
                                {"UIWindowXmasChallengeEvent", ResourceType::ChristmasClue},
                                {"UIWindowGunsmith", ResourceType::GearMaterialRare}}) {
        // A new scene for each window, so that the counter of a former one can't be found by
        // mistake.
        InterfaceScene scene;
        scene.Show(window);
        // The counter for these points is reached through the rewards button, so that page has to
        // be opened first.
        if (type == ResourceType::DailyJobPoints) scene.Tap(scene.Find<UIGameButton>("rewards"));
        scene.Wait(1);
        auto icons = GameUI::FloatingResources();
        icons->RunFloatingResourceBunch(type, 1, scene.root, JobTargetCamera::ui);
        auto flying = icons->mainParent->GetAllBelow<UIFloatingResourceItem>();
        ASSERT_EQ(flying.Count(), 1) << window;
        ASSERT_TRUE(flying.First()->_finalObject) << window << ": it flies into the corner";
        // The target is measured against the very object that the icon names as its goal, so a
        // target left at some default place would be noticed.
        float grows = flying.First()->_finalObject->Rect()->ScreenPosition().x;
        EXPECT_NEAR(flying.First()->_finalPositionTarget.x, grows, 150) << window << ": more than the counter jumps";
    }
}

TEST(UIMiniPopupNewMessage, InvitesOneByOne) {
    InterfaceScene scene;
    scene.Wait();
    auto popup = GameUI::Home()->newMessage;
    auto invite = [&](const std::string& family) {
        scene.Push("NewMessage",
                   Json::Parse(Format(R"({{"type": "invite", "invitation_id": "i-{0}", "from": {{"name": "Mira"}},
                                          "squad": {{"id": "{0}", "name": "{0}", "flag": ""}}}})",
                                      family)));
    };
    // With the home screen off the invitations can't be shown and have to wait in the queue.
    GameUI::Home()->Object()->SetActive(false);  // the player plans the base
    for (auto family : {"Foxes", "Cranes", "Bears"}) invite(family);
    scene.Wait();
    GameUI::Home()->Object()->SetActive(true);
    // The Foxes' invitation is already on show, so the Cranes' is at the front of the queue. Once
    // remembered it has to be skipped, which is why the Bears' follows the Foxes' further down.
    MessageHelper::Remember(popup->_messageQueue.front());  // a window shows the Cranes' meanwhile
    EXPECT_TRUE(Contains(popup->_txtMessage->Text(), "Foxes"));
    scene.Wait(0.5f);  // before that it isn't answered by a finger that was on its way elsewhere
    EXPECT_FALSE(GameUI::IsAnyWindowOpen());
    Player::Current()->usernameChanges = 1;
    engine::SignIn::testUser = true;  // guests may come, too
    scene.Answers("AcceptSquadInvite", Json::Object());
    scene.Tap(popup->_btnAction);
    // The flag is global, so it is set back right after the tap that needs it and doesn't reach
    // other tests.
    engine::SignIn::testUser = false;
    scene.Wait(1);
    EXPECT_EQ(scene.Asked("AcceptSquadInvite")["id"].Text(), "i-Foxes");
    EXPECT_EQ(popup->invitedSquadName, "Bears");
    EXPECT_TRUE(popup->IsActive());

    scene.Tap(popup->_toggle->toggle);  // no more of them
    // The choice made with the toggle is taken over on closing, so the setting is checked after
    // this tap.
    scene.Tap(scene.Find<UIGameButton>("close"));
    scene.Wait();
    EXPECT_FALSE(Player::Current()->auto_invites);
    Player::Current()->auto_invites = true;  // in the settings
    // The setting was changed outside the popup, so the toggle has to be set afresh when the popup
    // shows up again.
    invite("Owls");
    scene.Wait(1);
    EXPECT_TRUE(popup->IsActive());
    EXPECT_FALSE(popup->_toggle->Value()) << "closing it would switch them off again";
}

TEST(HoveringPopup, StandsBesideItsTargetUntilSomethingElseIsTouched) {
    InterfaceScene scene;
    scene.Wait(1);
    auto popup = HoveringPopups::MainResourceInfo();
    scene.Tap(scene.Find<UIGameButton>("coinIcon"));
    scene.Wait(0.5f);
    EXPECT_TRUE(popup->IsOpen);
    EXPECT_EQ(popup->current->Text(), "2,500");
    // A touch on the popup itself must not count as a touch elsewhere.
    scene.Tap(popup->title);
    EXPECT_TRUE(popup->IsOpen);
    scene.Tap(scene.Find<UIGameButton>("chat"));
    scene.Wait(0.5f);
    EXPECT_FALSE(popup->IsOpen);
    // The flag alone wouldn't prove that the popup has gone from the screen, so its content is
    // checked too.
    EXPECT_FALSE(popup->_content->IsActive());
}

// ---- Its place on the screen

static Rect OnScreen(Ptr<UIRect> rect) {
    Vector2 low = rect->LocalToScreen(rect->Area().Min()), high = rect->LocalToScreen(rect->Area().Max());
    // Takes one pixel off each side, so that neighbours that merely touch don't count as
    // overlapping: a span from 100 to 200 becomes 101 to 199, with a width of 98.
    return {low.x + 1, low.y + 1, high.x - low.x - 2, high.y - low.y - 2};
}
// Buttons and lists that stand in no other one.
static void AddWidgets(Ptr<SceneObject> parent, List<Ref<UIRect>>& found) {
    for (auto* child : parent->Children()) {
        // A switched-off object hides its whole branch, so nothing below it is collected.
        if (!child->IsSelfActive()) continue;
        // The search stops at a button or a list. If it went deeper, a button inside a list would
        // be reported as overlapping that list.
        if (child->Get<UIGameButton>() || child->Get<ScrollView>())
            found.Add(child->Rect());
        else
            AddWidgets(child, found);
    }
}
TEST(HomeUI, NothingOverlapsHoweverMuchIsShown) {
    // One wide screen, one tall one and the same 4:3 shape in both orientations, as the one layout
    // has to fit them all.
    for (auto [width, height] : {std::pair(1680, 720), {740, 1600}, {1024, 768}, {768, 1024}}) {
        TestHome home(width, height);
        home.Wait(1);
        ShowAllIcons(home);
        home.Wait(1);
        List<Ref<UIRect>> widgets;
        AddWidgets(GameUI::Home()->Object(), widgets);
        // Guards against a search that finds next to nothing, with which the checks below would
        // pass without testing much.
        EXPECT_GT(widgets.Count(), 18);
        Rect screen{0, 0, float(width), float(height)};
        for (int i = 0; i < widgets.Count(); i++) {
            // Only the middle has to be on the screen, so a widget may reach a little over the
            // edge.
            EXPECT_TRUE(screen.Contains(OnScreen(widgets[i]).Center())) << widgets[i]->Object()->name;
            // Starting below i compares each pair once and no widget with itself: 4 widgets make 6
            // comparisons.
            for (int k = 0; k < i; k++)
                EXPECT_FALSE(OnScreen(widgets[i]).Overlaps(OnScreen(widgets[k])))
                    << widgets[i]->Object()->name << " and " << widgets[k]->Object()->name << " on " << width << "x"
                    << height;
        }
    }
}

TEST(HomeUI, ShowsEachAmountOnce) {
    InterfaceScene scene;
    auto counters = scene.Find<CanvasGroup>("counters");
    // The top bar shows amounts of its own, so the counters of the home screen have to fade out
    // while it is visible and come back afterwards.
    UIGameTopBar::instance->OnManageVisibility(true);
    scene.Wait(1);
    EXPECT_EQ(counters->Alpha(), 0);
    UIGameTopBar::instance->OnManageVisibility(false);
    scene.Wait(1);
    EXPECT_EQ(counters->Alpha(), 1);
}
