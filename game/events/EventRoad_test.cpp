/*
 * Plays the live events by tapping through the interface while the game's own server answers. The
 * fixture changes the server's data directly, moves its clock and restarts the client, so a test
 * can reach an event, open its window, claim prizes and watch it end. After many steps the
 * client's gold and items are compared with those of the server. A derived fixture founds a family
 * first, for the events that families play together. With an environment variable set, pictures of
 * the steps are saved too.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/platform/Store.h"
#include "game/alliance/FamilyInfo.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/events/daily/UIWindowDailyChallenge.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/kinds/HolidayEventWorldObject.h"
#include "game/events/kinds/LuckyArcadeMiniGame.h"
#include "game/events/kinds/RewardTrack.h"
#include "game/events/kinds/UIPopupGatherEvent.h"
#include "game/events/kinds/UIWindowAllianceChallengeEvent.h"
#include "game/events/kinds/UIWindowBigEvent.h"
#include "game/events/kinds/UIWindowDefenseEvent.h"
#include "game/events/kinds/UIWindowDiceRollEvent.h"
#include "game/events/kinds/UIWindowEventLeaderboard.h"
#include "game/events/kinds/UIWindowGemRollEvent.h"
#include "game/events/kinds/UIWindowHolidayEvent.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIPopupSeasonRewards.h"
#include "game/events/live/UIWindowEventCenter.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"

namespace {

// A finger plays the live events against the game's own server.
struct EventRoad : testing::Test {
    // Has to stay above the scene: members are set up in the order of their declaration, so
    // graphics start before the interface is built. Without the environment variable graphics
    // aren't started here at all, and if they end up headless no pictures are taken.
    bool pictures = std::getenv("VELMO_PICTURES") && engine::Graphics::Start(engine::GraphicsMode::Offscreen, 1600,
                                                                             900) != engine::GraphicsMode::Headless;
    int steps = 0;
    InterfaceScene scene{1600, 900};

    void OnServer(const std::function<void(ServerPlayer&)>& change) {
        scene.Server().Run([&] { change(scene.Server().FindPlayer(scene.PlayerId())); });
        scene.Wait(0.1f);
    }
    void Did(const std::string& deed, int amount, const Json& about = {}) {
        OnServer([&](ServerPlayer& player) { player.Did(deed, amount, about); });
    }
    void Picture(const char* step) {
        // The number rises only when a picture is saved. The first one, taken at "first steps",
        // becomes out/events-1-first-steps.png.
        if (pictures) engine::Graphics::SavePicture(Format("out/events-{0}-{1}.png", ++steps, Replace(step, " ", "-")));
    }
    // His things are those that the server knows.
    void See(const char* step) {
        scene.Wait(0.6f);
        // The comparison goes one way: each item in the server's purse must have the same amount
        // on the client. An item that only the client has would go unnoticed.
        OnServer([&](ServerPlayer& player) {
            EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), Purse::Amount(player, ResourceType::Gold))
                << step;
            for (auto& [item, amount] : player.Get<PurseState>().items)
                EXPECT_EQ(Player::Inventory()->GetItemCount(item), amount) << step << ": " << item;
        });
        Picture(step);
    }
    // The assertion leaves only this helper when the button is missing. The test is marked as
    // failed but carries on with its next step.
    void Tap(const char* button, float wait = 0.6f) {
        auto found = scene.Find<UIGameButton>(button);
        ASSERT_TRUE(found) << button;
        scene.Tap(found);
        scene.Wait(wait);
    }
    // Searches the list anew at each call, so a test sees the event as the client knows it now and
    // not an object from before an update or a restart. Gives null when the event isn't listed.
    static Shared<EventDataModels_Event> Event(const std::string& key) {
        auto event = GameEvents::Events.Find([&](auto& one) { return one->key == key; });
        return event ? *event : nullptr;
    }
    // The player comes back when that event runs; the base has grown enough.
    void ComeBackFor(const std::string& key) {
        OnServer([](ServerPlayer& player) { player.Edit<HomeState>().buildings[0].level = 4; });
        // Moves on one day at a time, so that short events aren't jumped over, and gives up after
        // 400 days, which is enough for one that comes once a year. An event that already runs
        // ends the loop at once.
        for (int day = 0; day < 400 && !(Event(key) && Event(key)->active); day++) {
            scene.Server().clock.Advance(86'400);
            OnServer([](ServerPlayer& player) { player.Did("ANYTHING", 1); });
        }
        // The length of a restart is given in minutes, so the player is away for one. The event
        // must still be running when the client is back.
        scene.Restart(1);
        ASSERT_TRUE(Event(key) && Event(key)->active);
    }
    // Scrolls from position 1 down to 0 in tenths until the button lies between 150 and 650 of the
    // 900 pixels in height, where it is well inside the screen. If no position fits, the tap is
    // made at the last one.
    void TapInList(Ptr<UIGameButton> button, const char* list) {
        auto scroll = scene.Find<engine::ScrollView>(list);
        for (int tenth = 10; tenth >= 0; tenth--) {
            scroll->SetNormalizedPosition({0, 0.1f * float(tenth)});
            scene.Wait(0.1f);
            if (float y = button->Object()->Rect()->ScreenPosition().y; y > 150 && y < 650) break;
        }
        scene.Tap(button);
    }
    void OpenCenter() {
        Tap("attack");
        Tap("events");
        Tap("_button", 1);
        See("the event center");
    }
    // A card is chosen by its event's key. If no card has it, nothing is tapped, and the failure
    // shows up only in the caller's next steps.
    void OpenFromCenter(const std::string& key) {
        OpenCenter();
        for (auto* card : scene.root->GetAllBelow<UIEventCard>())
            if (card->_data && card->_data->key == key) TapInList(card->_button, "events");
        See(key.c_str());
    }
};

}  // namespace

TEST_F(EventRoad, NewPlayersClimbClaimAndBuyThePass) {
    OnServer([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Power, 60); });
    Tap("newPlayerEventButton", 1);
    See("first steps");
    // Reads the settings from storage instead of asking the running game, since only what was
    // saved counts at the next start.
    auto known = FileSaveManager::LoadSettings<FileSaveManager::Events>("Events").seenEvents;
    EXPECT_TRUE(known.Contains("new_player_event")) << "no news after the next start";
    // More points arrive while the prize is waiting. The claim must pay the prize and leave the
    // value as it was just before.
    OnServer([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Power, 5); });
    int points = Event("new_player_event")->meta["value"].Int();
    Tap("btnCollect", 1);
    See("claimed");
    EXPECT_EQ(Event("new_player_event")->meta["value"].Int(), points);
    EXPECT_TRUE(Event("new_player_event")->meta["rewards"][0]["claimed"].Bool());
    EXPECT_FALSE(scene.Find<UIGameButton>("btnCollect"));

    Tap("purchasePremiumButton");
    // Answers the purchase that the tap has just begun, so it must come after that tap. The wait
    // lets the pass reach the client.
    engine::Store::Answer(engine::StoreAnswer::Pay);
    scene.Wait(1);
    See("the pass");
    EXPECT_TRUE(Event("new_player_event")->meta["hasPremium"].Bool());
    Tap("prizes");
    See("prizes");
    Tap("close");
    Tap("board");
    See("leaderboard");
    EXPECT_EQ(scene.Find<Label>("username_Player")->Text(), scene.hub->playerInfo->name);
}

TEST_F(EventRoad, ARaceCountsDeedsPaysEachLevelOnceAndEnds) {
    ComeBackFor("steal_energy_event");  // the race before it still pays
    Did("STEAL", 2500, Json::Object("type", "elixir"));
    OpenFromCenter("steal_energy_event");
    // Counted before the claim, because the race pays 10 on top of what the player has already.
    int tokens = Player::Inventory()->GetItemCount("5");
    Tap("collectButton", 1);
    See("a prize");
    EXPECT_EQ(Player::Inventory()->GetItemCount("5"), tokens + 10);
    EXPECT_FALSE(scene.Find<UIGameButton>("collectButton"));
    Tap("board");
    See("the best raiders");
    // Goes from a row of the board to the player's profile and closes that again, to check what
    // lies beneath it.
    for (const char* button : {"line", "_buttonProfile", "close"}) Tap(button, 1);
    auto board = scene.Window<UIWindowEventLeaderboard>();
    EXPECT_EQ(GameUI::GetCurrentActiveWindow(), board) << "from the best raider back to the others";
    EXPECT_TRUE(board->view->Object()->GetBelow<UIGatherTopItem>()) << "who are still there";
    Tap("close");
    EXPECT_EQ(scene.Window<UIPopupGatherEvent>()->data->key, "steal_energy_event");
    EXPECT_FALSE(scene.Find<UIGameButton>("collectButton"));
    Tap("close");
    // Four days take the race past its end. The deed then makes the server deal with the player,
    // so that the next race can show up.
    scene.Server().clock.Advance(4 * 86'400);
    Did("ANYTHING", 1);
    See("the next race");
}

TEST_F(EventRoad, WhoIsAwayWhenARaceEndsFindsThePrizeInTheInbox) {
    ComeBackFor("steal_cash_event");
    Did("STEAL", 90'000'000, Json::Object("type", "cash"));
    // Read before the player leaves, so the claim from the letter must account for the whole
    // difference of 300.
    int gems = CashManager::ResorceAmount(ResourceType::Gold);
    // Four days in minutes, which is 5760. The prize wasn't collected before, so it has to arrive
    // as a letter.
    scene.Restart(4 * 24 * 60);
    scene.Show("UIWindowMessages");
    Tap("systemTab", 1);
    See("the letter");
    EXPECT_EQ(scene.Find<Label>("textSender")->Text(), "Gold Raid");
    Tap("claimButton", 1);
    See("the first prize");
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), gems + 300);
}

TEST_F(EventRoad, HolidayTokensBecomePointsAndPrizes) {
    ComeBackFor("easter_event");
    // The missions bring the tokens, and the ten taps below turn them into points until none is
    // left.
    for (int i = 0; i < 5; i++) Did("CAMPAIGN_MISSION", 1);
    OpenFromCenter("easter_event");
    for (int i = 0; i < 10; i++) Tap("redeemButton", 0.3f);
    See("ten eggs");
    EXPECT_EQ(Player::Inventory()->GetItemCount("112"), 0);
    EXPECT_GE(Event("easter_event")->meta["totalValue"].Int(), 10);
    Tap("btnCollect", 1);
    See("a prize");
}

TEST_F(EventRoad, AHolidayBeginsAndTheFirstStepsEndWhileThePlayerIsAtHome) {
    // Moves the server's clock and the running client by the same number of seconds. Moving only
    // one would leave the two disagreeing about the time, and a restart would defeat the purpose,
    // since the player is meant to stay at home.
    auto passUntil = [&](int64_t seconds) {
        scene.Server().clock.Advance(double(seconds));
        App::Step(float(seconds));
    };
    auto firstSteps = scene.Find<UIGameButton>("newPlayerEventButton");
    // Stops 5 seconds before the end. The 12 seconds of waiting then run across it, so the button
    // has to vanish in the running game.
    passUntil(Event("new_player_event")->SecondsUntilEnd() - 5);
    scene.Wait(12);
    EXPECT_FALSE(firstSteps->Object()->IsActive());

    int64_t left = 0;
    OnServer([&](ServerPlayer& player) {
        // The start is a timestamp in milliseconds on the server. The difference from now, divided
        // by 1000, gives the seconds left.
        left = (Events::Find(player, "xmas_tree_event").next - player.Now()) / 1000;
        player.Edit<HomeState>().buildings[0].level = 4;
    });
    // Of the 70 seconds left, the restart takes 60. The player is back 10 seconds before the
    // holiday begins, and the wait of 20 runs past its start.
    scene.Server().clock.Advance(double(left - 70));
    scene.Restart(1);
    scene.Wait(20);
    auto tree = WorldManager::PrimaryWorld()->holidayEvent;
    ASSERT_TRUE(tree->IsActive());
    tree->Open();
    EXPECT_TRUE(scene.Window<UIWindowHolidayEvent>()->isOpen());
}

TEST_F(EventRoad, WhatIsOpenAndItsBadgesFollowTheEnd) {
    ComeBackFor("easter_event");
    Did("STEAL", 100'000, Json::Object("type", "cash"));
    OnServer([](ServerPlayer& player) { Purse::GrantItem(player, "112", 3); });
    auto badge = [](const std::string& id) { return NotificationRegistry::Instance->NotificationLibrary.Get(id, 0); };
    // Brings the player back 20 seconds before the end: with 3620 seconds left, the absence is
    // 3600 / 60 = 60 minutes. The event's window is then opened at once, so that a later wait of
    // 25 seconds sees the end happen with it open.
    auto comeBackBeforeTheEndOf = [&](const std::string& key) {
        scene.Restart(float(Event(key)->SecondsUntilEnd() - 20) / 60);
        GameUI::CloseAllWindows();  // who attacked meanwhile
        scene.Wait(1);
        OpenFromCenter(key);
    };
    // Which race is running depends on the day, so it is found by its group, and its key is kept
    // to tell it from the one that follows.
    std::string race = (*GameEvents::Events.Find([](auto& one) { return one->group == "gather" && one->active; }))->key;
    comeBackBeforeTheEndOf(race);
    auto popup = scene.Window<UIPopupGatherEvent>()->ViewInstance<UIGatherEventView>();
    EXPECT_FALSE(popup->holderEventOver->IsActive());
    scene.Wait(25);
    EXPECT_TRUE(popup->holderEventOver->IsActive());
    Tap("close");
    auto cards = scene.Window<UIWindowEventCenter>()->ViewInstance<UIEventCenterView>()->_intantiatedCards;
    // The center beneath the popup was open all along, so its cards must have been renewed without
    // opening it again.
    EXPECT_TRUE(cards.Any([&](auto& card) { return card->_data->group == "gather" && card->EventKey() != race; }));
    See("the next race");

    comeBackBeforeTheEndOf("easter_event");
    auto view = scene.Window<UIWindowHolidayEvent>()->ViewInstance<UIHolidayEventView>();
    EXPECT_TRUE(view->_redeemButton->IsInteractable());
    EXPECT_EQ(badge("EventCenter/easter_event/Redeem"), 3);
    auto prizes = view->rewardList->RewardParent->GetAbove<ScrollView>();
    // Scrolls away from where the list stood. The end of the event refreshes the window, and that
    // must not move the list under the player's finger.
    prizes->SetHorizontalPosition(0.7f);
    scene.Wait(25);
    EXPECT_NEAR(prizes->HorizontalPosition(), 0.7f, 0.01f) << "the player looks at a later prize";
    EXPECT_FALSE(view->_redeemButton->IsInteractable());
    EXPECT_EQ(badge("EventCenter/easter_event/Redeem"), 0);
    auto seen = [] { return FileSaveManager::LoadSettings<FileSaveManager::Events>("Events").seenEvents; };
    EXPECT_TRUE(seen().Contains("easter_event"));
    // An hour after the end the key has been taken off the stored list, so the same event can
    // count as news when it returns.
    scene.Restart(60);
    EXPECT_FALSE(seen().Contains("easter_event")) << "the next hunt is new again";
}

TEST_F(EventRoad, HolidaysAndRollsHaveTheirPlacesOnTheBase) {
    ComeBackFor("halloween_holo");
    // Places on the base are objects in the world and not interface buttons, so this taps a point
    // on the screen. The camera is aimed at the place first and given 3 seconds to arrive.
    auto tap = [&](Ptr<Component> place, const char* step) {
        ASSERT_TRUE(place->IsActive()) << step;
        SimpleCamera::Instance->commandCenterPosition = place->Object()->Position();
        SimpleCamera::Instance->TargetCommandCenter();
        scene.Wait(3);
        Picture(step);
        // Computed only after the camera has come to rest, as an earlier point would be off. The
        // offset aims 2 units above the object's origin.
        auto at = SimpleCamera::Instance->GameCamera->WorldToScreen(place->Object()->Position() + Vector3{0, 2, 0});
        engine::Finger().Tap({at.x, at.y});
        scene.Wait(1);
    };
    tap(WorldManager::PrimaryWorld()->holidayEvent, "a pumpkin");
    EXPECT_TRUE(scene.Window<UIWindowHolidayEvent>()->isOpen());
    Picture("lanterns");
    Tap("close");
    tap(WorldManager::PrimaryWorld()->gemRoll, "a machine");
    EXPECT_TRUE(scene.Window<UIWindowGemRollEvent>()->isOpen());
    Picture("the market");
}

// Rolls until the cards were played.
TEST_F(EventRoad, TheArcadeRollsPaysAndDealsItsCards) {
    OnServer([](ServerPlayer& player) {
        Purse::GrantItem(player, "111", 60);
        // A fixed seed gives the server's dice the same sequence in each run, so the number of
        // rolls until the cards doesn't vary.
        player.realm.dice = Random(1);
    });
    ComeBackFor("gem_dice_roll_event");
    OpenFromCenter("gem_dice_roll_event");
    auto window = scene.Window<UIWindowDiceRollEvent>();
    int tickets = Player::Inventory()->GetItemCount("111");
    scene.Wait(1.7f);
    Picture("what the cards bring");
    Tap("rollButton", 3);
    Picture("the die");
    scene.Wait(6);
    EXPECT_EQ(window->_metadata->rolls, 1);
    EXPECT_LE(Player::Inventory()->GetItemCount("111"), tickets + 1);
    // Each roll gets 9 seconds to play out. The limit of 40 keeps the test from running on if the
    // cards never come, and the check for cards further down would then have no round to play.
    for (int i = 0; i < 40 && !window->_metadata->bonus->active; i++) Tap("rollButton", 9);
    See("cards");
    Tap("shuffle", 5);
    See("shuffled");
    // Turns the cards over in their order on the screen until the round closes. The cards are
    // looked up anew for each tap, because the interface may have changed since the last one.
    for (int card = 0; card < 9 && window->_metadata->bonus->active; card++) {
        scene.Tap(scene.root->GetAllBelow<LuckyArcadeMiniGameReward>()[card]);
        scene.Wait(1);
    }
    EXPECT_FALSE(window->_metadata->bonus->active);
    See("won");
    // The button stays blocked while the win is shown, so its state is checked only after this
    // wait.
    scene.Wait(6);
    EXPECT_TRUE(scene.Find<UIGameButton>("rollButton")->IsInteractable());
}

TEST_F(EventRoad, TheFirstRollOfADayIsFree) {
    ComeBackFor("gem_roll_event");
    OpenFromCenter("gem_roll_event");
    Tap("_rollButton", 3);
    See("a prize");
    EXPECT_EQ(Event("gem_roll_event")->meta["currentRoll"].Int(), 1);
    // The first tap rolled at once. This one only brings up a question, and the roll counts after
    // it has been confirmed.
    Tap("_rollButton");
    See("a question");
    Tap("buttonYellow", 3);
    See("a second prize");
    EXPECT_EQ(Event("gem_roll_event")->meta["currentRoll"].Int(), 2);
}

TEST_F(EventRoad, WinterPresentsComeOutOfACase) {
    ComeBackFor("xmas_roll_event");
    // The badge on the base shows the free roll before the event has been opened.
    EXPECT_EQ(NotificationRegistry::Instance->NotificationLibrary.Get("World/GemRoll", 0), 1) << "a free roll";
    OpenFromCenter("xmas_roll_event");
    Tap("_rollButton", 3);
    See("a present");
    Tap("chances");
    See("the odds");
    // Looking at the odds is no roll, so the count is still that of the one roll above.
    EXPECT_EQ(Event("xmas_roll_event")->meta["currentRoll"].Int(), 1);
}

TEST_F(EventRoad, AllIslandsRiseTogether) {
    scene.Restart(15 * 24 * 60);  // the first steps are over
    ComeBackFor("together_we_rise");
    OnServer([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Power, 150); });
    OpenFromCenter("together_we_rise");
    Tap("btnCollect", 1);
    EXPECT_TRUE(Event("together_we_rise")->meta["rewards"][0]["claimed"].Bool());
    Tap("purchasePremiumButton");
    engine::Store::Answer(engine::StoreAnswer::Pay);
    scene.Wait(1);
    EXPECT_TRUE(Event("together_we_rise")->meta["hasPremium"].Bool());
    Tap("families", 1);
    See("the best families");
    Tap("players", 1);
    See("the best players");
    // Each tap closes the window on top. After four of them the base is in view again, where the
    // event has its own button.
    for (int open = 0; open < 4; open++) Tap("close");
    Picture("its button");
    Tap("bigEventButton");
    EXPECT_EQ(scene.Window<UIWindowBigEvent>()->_eventData->key, "together_we_rise");
}

TEST_F(EventRoad, WavesPayAndTheNextTryCostsACoin) {
    ComeBackFor("defense_event");
    OnServer([](ServerPlayer& player) {
        // Plays a try directly on the server, without a battle. It has to be begun before it can
        // be ended.
        WaveEvents::Begin(player, "7");
        WaveEvents::End(player, "7", 4, 100);
    });
    OpenFromCenter("defense_event");
    Tap("collectButton", 1);
    See("the first waves");
    EXPECT_FALSE(scene.Find<UIGameButton>("collectButton"));
    Tap("board");
    See("the best defenders");
    Tap("close");
    // Gets one more try and confirms it. The check that follows also compares the gold on both
    // sides.
    Tap("addToken");
    Tap("button1");
    Tap("buttonYellow", 1);
    See("one more try");
    Tap("challangeButton", 3);
    // Looks at the request that the client sent, to be sure that the button starts the intended
    // mission.
    EXPECT_EQ(scene.Asked("StartDefenseMission")["defenseId"].Text(), "7");
    scene.Wait(5);
    Picture("the next try");
    // The coins are read on the server, since the client's own count wouldn't prove that the try
    // was paid for.
    OnServer([](ServerPlayer& player) {
        EXPECT_EQ(WaveEvents::Meta(player, Events::Find(player, "defense_event"))["coins"]["current"].Int(), 2);
    });
    CSimulationWorld::Instance->FinishCombat();
    scene.Wait(5);
    Tap("returnButton", 6);
    EXPECT_EQ(GameUI::GetCurrentActiveWindow(), scene.Window<UIWindowDefenseEvent>());
    Picture("the event again");

    // Changes only the client's copy: no coins left, but the time for the next one passed a second
    // ago. The window must work out by itself that a try is available. Merge is given just these
    // two fields.
    GameEvents::FindEvent("defense_event")
        ->meta["coins"]
        .Merge(Json::Object("current", 0, "restoreAt", TimeHelper::GameTimestamp() - 1000));
    scene.Window<UIWindowDefenseEvent>()->RefreshForChanges();
    EXPECT_TRUE(scene.Find<UIGameButton>("challangeButton")->IsInteractable()) << "a free try has come since";
}

TEST_F(EventRoad, CrittersAttackUnderTheirOwnName) {
    ComeBackFor("zombie_defense_event");
    OpenFromCenter("zombie_defense_event");
    Tap("challangeButton", 8);
    Picture("critters");
    // One source for both checks: the name over the battle and the one in the result must each be
    // that of the event.
    std::string name = Event("zombie_defense_event")->LocalData()->Name();
    EXPECT_EQ(HudManager::Instance->Combat->_textTargetName->Text(), name);
    CSimulationWorld::Instance->FinishCombat();
    scene.Wait(5);
    See("how long it held");
    EXPECT_EQ(scene.Window<UIWindowCombatResult>()->ViewInstance<UICombatResultView>()->defenseText->Text(), name);
}

TEST_F(EventRoad, TheCenterLeadsToTheSummersTournament) {
    ComeBackFor("ot_summer");
    OpenCenter();
    TapInList(scene.Find<UIGameButton>("openWar"), "events");
    scene.Wait(2);
    See("the tournament");
    // The two taps close the tournament and the center, which leads back to the window where the
    // player started.
    Tap("close", 1);
    Tap("close", 1);
    EXPECT_TRUE(scene.Find<UIGameButton>("wars")) << "the tab that the events were opened from";
}

// Founded by the player; some of the server's own come along.
struct FamilyEventRoad : EventRoad {
    void SetUp() override {
        OnServer([](ServerPlayer& player) {
            // Loops by reference, so that the repairs are made to the server's own buildings. They
            // come before the founding.
            for (auto& building : player.Edit<HomeState>().buildings) building.isRepaired = true;
            Families::Found(player, {.name = "Night Owls", .tag = "owl", .flag = "round#blue#owl#gold"});
        });
    }
    // Hides the base's version instead of overriding it, so it is chosen only where the type is
    // FamilyEventRoad. After the restart it asks the server for the family's data and hands it to
    // the client, which the tests below read through Player.
    void ComeBackFor(const std::string& key) {
        EventRoad::ComeBackFor(key);
        Player::SetFamily(scene.Server().Handle(scene.PlayerId(), "HomeDataPartSquad", Json::Object())["squad"]);
    }
};

TEST_F(FamilyEventRoad, VictoriesBringTheFamilyPointsOnTheirDay) {
    ComeBackFor("alliance_event");
    // The details name the result and the stars, so that the deed counts as a victory.
    Did("MULTIPLAYER_BATTLE", 1, Json::Object("result", "win", "stars", 3));
    EXPECT_GT(Event("alliance_event")->meta["gained"].Int(), 0);  // as the player hears
    Did("BOUNTY", 1, Json::Object("difficulty", "hard"));         // is for another day
    OpenFromCenter("alliance_event");
    Tap("about");
    See("a rule");
    Tap("board");
    See("families");
    Tap("members");
    See("members");
}

TEST_F(FamilyEventRoad, TasksFillTheFamilysChest) {
    ComeBackFor("alliance_challenge_event");
    // A finished task may pay credits or tech points, so the two are compared as a sum. Each task
    // adds 20: with 3 finished, the sum must have grown by 60.
    int credits = Player::Family()->blackCredits, points = Player::Family()->techPoints;
    Did("MULTIPLAYER_BATTLE", 20);
    OpenFromCenter("alliance_challenge_event");
    int finished = Event("alliance_challenge_event")->meta["finished"].Int();
    EXPECT_GT(finished, 0);
    EXPECT_EQ(Player::Family()->blackCredits + Player::Family()->techPoints, credits + points + 20 * finished);
    auto view = scene.Window<UIWindowAllianceChallengeEvent>()->ViewInstance<UIAllianceChallengeView>();
    auto bar = view->_progress->Object()->Rect();
    for (int i = 0; i < 4; i++) {
        float mark = view->_instantiatedSteps[i]->_checkpoint->Object()->Rect()->ScreenPosition().x;
        // Converts each quarter of the bar to the screen, from 0.25 of its width at i = 0 to the
        // full width at i = 3, so that it can be compared with the bonus marks there. A difference
        // of 10 pixels is accepted.
        float end = bar->LocalToScreen(bar->Area().Min() + Vector2{0.25f * float(i + 1) * bar->Width(), 0}).x;
        EXPECT_NEAR(end, mark, 10) << "the bar is there when the bonus is";
    }
}

TEST_F(FamilyEventRoad, CluesUncoverPicturesWithPresents) {
    ComeBackFor("xmas_challenge_event");
    scene.Server().clock.Advance(5 * 86'400);
    // These deeds share one detail, which fits the recruiting. Stealing goes by a type instead and
    // is therefore reported on its own.
    for (const char* deed : {"MULTIPLAYER_BATTLE", "RECRUIT", "DAILY_JOB", "SPEED_UP"})
        Did(deed, 5000, Json::Object("kind", "soldier"));
    Did("STEAL", 5000, Json::Object("type", "cash"));
    Tap("fine", 1);  // a season has ended meanwhile
    OpenFromCenter("xmas_challenge_event");
    // Each claim takes its button away, so the same name finds the next clue. Only then is the
    // picture uncovered and its own prize within reach.
    for (int i = 0; i < 5; i++) Tap("ClaimBtn", 1);
    See("five clues");
    Tap("claim", 1);
    See("presents");
    EXPECT_TRUE(Event("xmas_challenge_event")->meta["images"][0]["claimed"].Bool());
    EXPECT_FALSE(scene.Find<UIGameButton>("claim"));
}

TEST_F(EventRoad, ASeasonEndsWithPrizes) {
    OnServer([](ServerPlayer& player) { player.EditFace().rank = 1250; });
    int gems = CashManager::ResorceAmount(ResourceType::Gold);
    // An absence of 32 days, given in minutes, carries the player past the end of the season.
    scene.Restart(32 * 24 * 60);
    scene.Wait(2);
    See("the season's end");
    EXPECT_GT(CashManager::ResorceAmount(ResourceType::Gold), gems);
    Tap("fine");
    // Restarts once more to prove that a season which was acknowledged isn't announced again.
    scene.Restart(1);
    EXPECT_FALSE(scene.Find<UIGameButton>("fine"));
    scene.Show("UIWindowLeaderboard");
    Tap("playersTab", 1);
    See("the season");
    Tap("_rewardsButton", 1);
    See("its prizes");
    EXPECT_EQ(scene.root->GetAllBelow<UISeasonRewardBuildingItem>().Count(), 3);
    scene.Find<engine::ScrollView>("prizes")->SetNormalizedPosition({0, 0});
    See("for the base");
    Tap("close");
    Tap("familiesTab", 1);
    Tap("_rewardsButton", 1);
    See("for families");
    Tap("close");
    Tap("showLocal");  // where families win nothing
    // The button isn't hidden there but faded to half, so the layout stays the same.
    EXPECT_EQ(scene.Find<UIGameButton>("_rewardsButton")->canvasGroup->Alpha(), 0.5f);
}

TEST_F(EventRoad, EachDayHasItsReward) {
    // Claims on two days in a row, with a restart after each claim to see whether it was kept.
    // ClaimableDay still names the day just claimed until a new one begins.
    for (int day = 1; day <= 2; day++) {
        SCOPED_TRACE(day);
        Tap("jobs");
        Tap("daily");
        Tap("loginRewards", 1);
        Tap("claim", 1);
        See("the calendar");
        EXPECT_FALSE(scene.Find<UIGameButton>("claim"));
        scene.Restart(1);
        EXPECT_EQ(Player::Current()->dailyReward->ClaimableDay(), day) << "the one that is ticked off";
        // The first comes before there are jobs for each day.
        OnServer([](ServerPlayer& player) { player.Edit<HomeState>().buildings[0].level = 2; });
        // Only the first night is spent away. The second one passes below with the game left open.
        if (day == 1) scene.Restart(24 * 60);
    }
    // The game stays open overnight.
    scene.Server().Leave(scene.PlayerId());
    // The player is off the server while a day goes by, but the client isn't restarted. It has to
    // notice the new day itself once the connection is back.
    scene.Server().clock.Advance(24 * 3600);
    scene.Server().Join(scene.PlayerId());
    scene.Wait(10);
    EXPECT_TRUE(Player::HasUnclaimedDailyLoginReward());
    EXPECT_EQ(Player::Current()->dailyReward->ClaimableDay(), 3);
    // Whole days since the start of the timestamp: 172,800,000 milliseconds would give 2. The jobs
    // must then have ids that begin with "2." and "daily2", which shows that they are those of the
    // new day.
    std::string today = ToText(TimeHelper::GameTimestamp() / 86'400'000);
    auto& challenges = Managers::DailyChallengeManager()->dailyChallengeData->dailyJobs->dailyJobs;
    EXPECT_TRUE(challenges[0]->id.starts_with(today + ".")) << challenges[0]->id;
    EXPECT_TRUE(Managers::Jobs()->dailyJobs[0]->id.starts_with("daily" + today)) << Managers::Jobs()->dailyJobs[0]->id;
    // And the connection holds, with the day's page open.
    Player::Current()->dailyReward->canClaim = false;
    // The reward has just been marked as taken on the client, so if one is open again later, it
    // must have come with the next day.
    Tap("daily");
    int64_t left = Managers::DailyChallengeManager()->GetTimeCoolDown();
    // Moves server and client alike to 5 seconds before the next day's jobs. The wait of 17
    // seconds then crosses that point with the page in view.
    scene.Server().clock.Advance(double(left - 5));
    App::Step(float(left - 5));
    scene.Wait(17);
    EXPECT_TRUE(Player::HasUnclaimedDailyLoginReward());
    EXPECT_EQ(Player::Current()->dailyReward->ClaimableDay(), 4);
    auto page = GameUI::GetWindow<UIWindowDailyChallenge>()->ViewInstance<UIDailyChallengeView>();
    // The countdown on the open page must have started over: more than 23 of the 24 hours are
    // left.
    EXPECT_GT(page->_jobCoolDown->GetTimeLeft(), 23 * 3600) << "until the next ones";
}
