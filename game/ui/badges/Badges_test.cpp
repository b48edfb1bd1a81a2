/*
 * Checks the badge counts of NotificationRegistry in a running TestHome. Counts live in
 * NotificationLibrary under paths such as "Home/EventCenter/" and a key, and a path higher up
 * includes what lies below it. Some tests call the registry directly, others change the server or
 * push messages and wait until the client has heard of it. Several raise the headquarters' level
 * first, because what they look for does not show at a low one.
 */
#include <gtest/gtest.h>

#include "engine/files/Settings.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/basescreens/buildings/UIWindowBuild.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ShopPackDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/kinds/HolidayEventWorldObject.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/UIWindowEventCenter.h"
#include "game/shop/ShopSections.h"
#include "game/social/UIWindowAvatars.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/core/Realm.h"
#include "server/subjects/Events.h"

namespace {
// The home has to be declared before the badges: members are built in that order, and Instance is
// read once, when the home already stands. After a restart the pointer must be fetched again.
class BadgesTest : public testing::Test {
protected:
    // A path that was never counted reads as 0, so tests need not tell absent from empty.
    int Count(const std::string& id) { return badges->NotificationLibrary.Get(id, 0); }
    TestHome home;
    Ptr<NotificationRegistry> badges = NotificationRegistry::Instance;
};
}  // namespace

TEST_F(BadgesTest, WhatCanNewlyBeBuiltWaitsUntilItWasSeen) {
    auto headquarters = home.world->GetBuildingByType(BuildingType::VelmoHeadquarters);
    // Takes the first kind of wall that can be built right now, and relies on there being one.
    Ref<BuildingData> kind = *Database::Buildings()->AllBuildings.Find([&](auto& one) {
        return one->buildingGroup() == BuildingGroup::Walls && badges->AvailableBuildingsCount(one, headquarters) > 0;
    });
    std::string id = ToText(kind->id()), item = "BuildItem/" + id;
    int possible = 1;  // however many walls there may be
    // Reads the stored file anew at each call, so it shows what was really saved and not what the
    // registry holds in memory.
    auto saved = [] { return FileSaveManager::LoadSettings<SavedNotificationDataContainer>("BuildNotifications"); };

    // As if one fewer had been possible until now.
    auto before = saved();
    // The entry becomes 0 possible and 0 noticed. Against the 1 that is possible now, that is a
    // rise of one, and the recheck must turn it into one badge.
    before.GetFirstOrAddDefault(id) = {id, possible - 1, 0};
    badges->NotificationLibrary.Clear();
    badges->RecheckValues(before, true);
    EXPECT_EQ(Count(item), 1);
    // Nothing has changed since, so counting again must not add a second one.
    badges->RecalculateBuildNotifications();
    EXPECT_EQ(Count(item), 1);

    badges->NotificationLibrary.Clear();  // a restart
    // With the library empty, the count can only come back from what was saved.
    badges->InitializeBuildNotifications();
    EXPECT_EQ(Count(item), 1);
    // Walls are counted under the defenses too. Seeing this one may take off only its own share,
    // so the rest is remembered for comparison.
    int others = Count("Build/Defenses") - Count(item);
    badges->SeenBuildItem(kind->id(), ShopSectionType::Defenses, kind);
    EXPECT_EQ(Count(item), 0);
    EXPECT_EQ(Count("Build/Defenses"), others);
    // The saved entry has to be cleared as well, or the badge would return at the next start.
    EXPECT_EQ(saved().GetFirstOrAddDefault(id).notifs, 0);

    // Decorations add up, even for the same building, and one visit clears them all.
    badges->AddDecorationNotification("9001");
    badges->AddDecorationNotification("9001");
    EXPECT_EQ(Count("BuildItem/9001"), 2);
    badges->OnVisitDecorations();
    EXPECT_EQ(Count("BuildItem/9001"), 0);
}

// Compares the badges on the screen with the counts behind them, in the event center and in the
// build window.
TEST_F(BadgesTest, StandOnWhatWaits) {
    // A target that does not exist counts as not shown, just like one that is switched off.
    auto isShown = [&](const std::string& id) {
        auto badge = badges->GetTargetObjectById(id);
        return badge && badge->IsNotifActive();
    };
    home.Window<UIWindowEventCenter>()->Open();
    home.Wait(1);
    for (auto& event : GameEvents::Events) {
        std::string card = "Home/EventCenter/" + event->key;
        // Holds in both directions: a card with something waiting shows its badge, and one without
        // shows none.
        EXPECT_EQ(isShown(card), Count(card) > 0) << event->key;
    }
    home.Window<UIWindowEventCenter>()->Close();
    home.Window<UIWindowBuild>()->Open(ShopSectionType::Defenses, false);
    home.Wait(1);
    for (auto* id : {"Home/Builders", "Build/Defenses", "BuildItem/5310"}) EXPECT_TRUE(isShown(id)) << id;
}

// The same id stands on two targets, one in the menu behind "more" and one on the base, so a
// single removal has to reach both.
TEST_F(BadgesTest, ReadNewsLeaveTheMenuAndTheBoardOnTheBase) {
    auto shown = [] {
        return SceneObject::FindAll<NotificationTarget>().CountOf(
            [](auto* badge) { return badge->Id == "Home/News" && badge->IsNotifActive(); });
    };
    badges->AddToSequence("news", 1);
    // The menu is opened before counting, so that its badge is there too.
    home.Tap(home.Find<UIGameButton>("more"));
    home.Wait();
    EXPECT_EQ(shown(), 2);
    badges->RemoveNewsNotif();
    EXPECT_EQ(shown(), 0);
}

// Unlike decorations, an event is counted once however often it is announced, but it may be
// announced again after it was opened.
TEST_F(BadgesTest, AnEventIsNewOnceUntilItWasOpened) {
    std::string key = "gem_dice_roll_event";
    badges->AddEventCenterNotif(key);
    EXPECT_EQ(Count("Home/EventCenter/" + key), 0) << "the headquarters are too small for it";
    // Set directly on the building, which is enough for the registry's check of the level.
    home.world->GetBuildingByType(BuildingType::VelmoHeadquarters)->_level = 3;
    for (int run = 1; run <= 2; run++) {  // the next one begins while the player is there
        badges->AddEventCenterNotif(key);
        badges->AddEventCenterNotif(key);
        EXPECT_EQ(Count("Home/EventCenter/" + key), 1) << run;
        home.Window<UIWindowEventCenter>()->Open();
        home.Wait(1);
        // Looks for the card of this event and opens it as a player would.
        for (auto& card : home.Window<UIWindowEventCenter>()->ViewInstance<UIEventCenterView>()->_intantiatedCards)
            if (card->EventKey() == key) card->OpenInfo();
        GameUI::CloseAllWindows();
        home.Wait(1);
        EXPECT_EQ(Count("Home/EventCenter/" + key), 0) << run;
    }
}

// Follows one war through its phases by moving the phase times around a fixed now, instead of
// waiting.
TEST_F(BadgesTest, AWarIsAnnouncedPhaseByPhase) {
    int64_t now = TimeHelper::GameTimestamp(), minute = 60'000;
    // Takes minutes relative to now and turns them into milliseconds: from -60 to 30 is a phase
    // that began an hour ago and has half an hour left.
    auto phase = [&](int64_t from, int64_t to) {
        return New<AllianceWarManager_TournamentDataTimerData>(
            AllianceWarManager_TournamentDataTimerData{now + from * minute, now + to * minute});
    };
    AllianceWarVideoCard_AllianceWarCardMeta meta;
    meta.warId = "war";
    AllianceWarNotificationStorageItem war{"war"};
    // The same storage item is passed each time, so it carries over what has been announced from
    // one check to the next.
    auto check = [&](bool mayRegister, bool takesPart) {
        badges->CheckWar(meta, war, mayRegister, takesPart);
        return Count("FightMenu/AllianceWar");
    };
    // The battle is ten hours away, so none of the counts below comes from it.
    int64_t battle = 600;
    meta.registration = phase(-60, 30);
    meta.preparation = phase(30, 300);
    meta.battle = phase(battle, battle + 60);
    EXPECT_EQ(check(false, false), 0);
    // Registration is open and the player may join, which is one notice.
    EXPECT_EQ(check(true, false), 1);
    EXPECT_EQ(check(true, true), 2);  // the preparation begins soon
    meta.registration = phase(-90, -1);
    meta.preparation = phase(-1, 300);
    // The preparation began a minute ago, which adds a third notice to the two before. The
    // repeated check must leave it at three.
    EXPECT_EQ(check(true, true), 3);
    EXPECT_EQ(check(true, true), 3);
    EXPECT_EQ(check(false, false), 0);  // sent away
    // After the reset only the phase that is running counts again: the registration is over and
    // the reminder before the preparation is out of date.
    EXPECT_EQ(check(true, true), 1);
    badges->OnOpenedAllianceWar("war");
    EXPECT_EQ(Count("FightMenu/AllianceWar"), 0);
    auto stored = FileSaveManager::LoadSettings<AllianceWarNotificationStorage>("AllianceWarNotifications");
    // Only the phase that has begun is marked as seen, so the start of the battle can still be
    // announced later.
    EXPECT_TRUE(stored.items.Last().prepStartedSeen);
    EXPECT_FALSE(stored.items.Last().batStartedSeen);
}

// Covers three offers with different habits: the growth deal adds up, the hammer deal stays quiet
// once it was removed, and the recharge deal is worked out from progress and claims.
TEST_F(BadgesTest, OffersAreAnnouncedUntilTheyWereSeen) {
    badges->AddGrowthDeal();
    badges->AddGrowthDeal();
    EXPECT_EQ(Count("Shop/GrowthFund"), 2);
    // One removal clears both notices.
    badges->RemoveGrowthDeal();
    EXPECT_EQ(Count("Shop/GrowthFund"), 0);
    badges->AddHammerDeal();
    badges->RemoveHammerDeal();
    badges->AddHammerDeal();
    EXPECT_EQ(Count("Shop/StarterOffer"), 0);

    // Builds a table of one level with one card: prizes at 100 and 200 gems, and a bonus after
    // them.
    auto table = New<RechargeDealFingerprintData>();
    auto card = New<RechargeDealFingerprintDataLevelCard>();
    for (int gems : {100, 200}) {
        card->items.Add(New<RechargeDealFingerprintDataLevelCardItem>());
        card->items.Last()->gems = gems;
    }
    card->bonus.Add({"92", 5});
    table->data.Add(New<RechargeDealFingerprintDataLevel>());
    table->data[0]->cards.Add(card);
    Database::ShopPacks()->OnParseRechargeData(table);
    // Gives the player a fresh deal for each case, so no case depends on the one before. Level and
    // card count from 1, so 1 and 1 mean the first entries of the table.
    auto shows = [&](int progress, const List<int>& claimed, int level = 1) {
        auto deal = New<RechargeDeal>();
        deal->level = level;
        deal->card = 1;
        deal->progress = progress;
        deal->claimed = claimed;
        Player::Current()->rechargeDeal = deal;
        badges->UpdateRechargeDeal();
        return Count("Shop/RechargeDeal");
    };
    // 50 gems do not reach the first prize at 100.
    EXPECT_EQ(shows(50, {}), 0);
    EXPECT_EQ(shows(100, {}), 1);
    // The first prize is reached but already claimed, and the second still needs 200.
    EXPECT_EQ(shows(100, {1}), 0);
    // Both prizes are claimed; the third entry in the list belongs to the bonus, which is still
    // missing here.
    EXPECT_EQ(shows(200, {1, 1}), 1);  // the bonus
    EXPECT_EQ(shows(200, {1, 1, 1}), 0);
    // A level the table does not have must give 0 instead of reading past its end.
    EXPECT_EQ(shows(200, {}, 7), 0);  // beyond the table
}

TEST_F(BadgesTest, ReadMessagesAreTakenOff) {
    int before = Count("Inbox/Messages");
    // A new home may already hold messages, so the count is emptied first. Then 3 added and 1 read
    // leave 2.
    badges->RemoveAllMessageNotifications(false);
    badges->AddMessageNotification(false, 3);
    badges->RemoveMessageNotification(false);
    EXPECT_EQ(Count("Inbox/Messages"), 2);
    badges->RemoveAllMessageNotifications(false);
    EXPECT_EQ(Count("Inbox/Messages"), 0) << before;
}

TEST_F(BadgesTest, AFreeCaseWaitsAfterTimeInAnotherApp) {
    home.world->GetBuildingByType(BuildingType::VelmoHeadquarters)->_level = 9;
    auto chest = New<PlayerInfo_FreeChest>();
    // The free case is due in one hour, given in milliseconds.
    chest->nextPremiumBox = TimeHelper::GameTimestamp() + 3'600'000;
    chest->UpdateNotif();
    int before = Count("Shop/Lootboxes");
    // One single frame of 3601 seconds stands for the absence and ends a second after the case is
    // due.
    App::Step(3601);
    home.Wait();
    // Compared with the count before, since other cases may be waiting as well.
    EXPECT_EQ(Count("Shop/Lootboxes"), before + 1);
}

TEST_F(BadgesTest, ANewAvatarWaitsUntilItWasSeen) {
    // The reward is given on the server, inside its own run, and reaches the client during the
    // wait that follows.
    home.Server().Run([&] { Purse::Reward(home.Server().FindPlayer(home.PlayerId()), "21010", 1); });
    home.Wait();
    EXPECT_EQ(Count("Profile/Picture"), 1);
    home.Window<UIWindowAvatars>()->Open();
    // Opening and closing the window is enough; no avatar has to be chosen.
    home.Window<UIWindowAvatars>()->Close();
    EXPECT_EQ(Count("Profile/Picture"), 0);
}

TEST_F(BadgesTest, TheChristmasChallengeShowsWhatCanBeClaimed) {
    // Two things can be claimed here: the first image, since the second is already claimed, and
    // task "a" with 5 of 5. The empty group adds nothing.
    Json data = Json::Parse(R"({ "images": [ { "claimable": true }, { "claimable": true, "claimed": true } ],
        "tasks": [ { "tasks": [ { "key": "a", "value": 5, "requirement": 5 } ] }, { "tasks": [] } ] })");
    badges->CheckXmasChallangeNotifications(data);
    // The repeated check must not double the count of 2.
    badges->CheckXmasChallangeNotifications(data);
    EXPECT_EQ(Count("Home/EventCenter/xmas_challenge_event"), 2);
    // Each claim takes off one, so both are needed to reach 0.
    badges->OnClaimXmasImage(0);
    badges->OnCompleXmasTask(0, "a");
    EXPECT_EQ(Count("Home/EventCenter/xmas_challenge_event"), 0);
}

// Goes through the kinds of live events one after another in the same home. Later parts build on
// what earlier ones left, such as the level and the restarted client, so their order matters.
TEST_F(BadgesTest, LiveEventsCountWhatCanBeTakenThere) {
    // Changes the player on the server and gives the client a moment to receive it.
    auto onServer = [&](const std::function<void(ServerPlayer&)>& change) {
        home.Server().Run([&] { change(home.Server().FindPlayer(home.PlayerId())); });
        home.Wait(0.1f);
    };
    // Relies on an active event of the group being there.
    auto find = [](const std::string& group) {
        return *GameEvents::Events.Find([&](auto& event) { return event->group == group && event->active; });
    };
    home.world->GetBuildingByType(BuildingType::VelmoHeadquarters)->_level = 3;
    // A race: each full level once, and its collecting takes it off everywhere.
    auto race = find("gather");
    // Reads the race's own rules, so the test does not depend on the numbers in them.
    Json rules = home.Server().content.Read("events/types/" + race->key + ".json");
    // Other events may be waiting already, so the total is compared with this.
    int waited = Count("Home/EventCenter");
    for (int i = 0; i < 2; i++)
        onServer([&](ServerPlayer& player) {
            // Done twice with the full requirement of the first level, which must still count
            // level 1 only once.
            player.Did(rules["hook"].Text(), rules["levels"][0]["requirement"].Int(),
                       Json::Object("kind", rules["filterValue"]));
        });
    std::string level = "Home/EventCenter/" + race->key + "/1";
    EXPECT_EQ(Count(level), 1);
    EXPECT_EQ(Count("Home/EventCenter"), waited + 1);
    // Taking off the level must lower the total above it too.
    badges->RemoveFromSequence(race->key, 1, 2, "1");
    EXPECT_EQ(Count(level), 0);
    EXPECT_EQ(Count("Home/EventCenter"), waited);

    // A holiday: what was found for it and can be redeemed, and a prize that waits since the last visit.
    onServer([](ServerPlayer& player) {
        Purse::GrantItem(player, "110", 3);
        // This time the level is set on the server, since the restart below builds the client's
        // base anew.
        player.Edit<HomeState>().buildings[0].level = 3;
        // The clock is stopped in December, so that the holiday event is the one in season.
        player.realm.clock.Stop(DateTime(2031, 12, 15).UnixMilliseconds());
        Events::Add(player, Events::Find(player, "xmas_tree_event"), 5);
    });
    home.Restart();
    // The restart replaced the registry, and the old pointer must not be used any more.
    badges = NotificationRegistry::Instance;
    EXPECT_EQ(find("holiday")->key, "xmas_tree_event");
    EXPECT_EQ(Count("Home/EventCenter/xmas_tree_event/1"), 1);
    EXPECT_EQ(Count("EventCenter/xmas_tree_event/Redeem"), 3);
    // Redeeming takes off one at a time, so 3 become 2.
    badges->RemoveHolidayEventNotif("xmas_tree_event");
    EXPECT_EQ(Count("EventCenter/xmas_tree_event/Redeem"), 2);

    // The arcade: the new event itself, and a roll that costs nothing, once.
    std::string arcade = "Home/EventCenter/" + find("roll")->key;
    EXPECT_EQ(Count(arcade), 1);
    // A price of 0 makes the roll free, which adds one to the notice for the event itself.
    As<DiceRollEventData>(find("roll")->LocalData())->_data->price = 0;
    badges->CheckEventNotifs();
    EXPECT_EQ(Count(arcade), 2);
    badges->OnSpinDice();
    // The price is still 0, but the roll has been used, so the check must not announce it again.
    badges->CheckEventNotifs();
    EXPECT_EQ(Count(arcade), 1);
    badges->RemoveEvenCenterNotif(find("roll")->key);
    EXPECT_EQ(Count(arcade), 0);

    // Gems: the first roll, at the base's own machine.
    auto machine = SceneObject::MakeWith<SpecialGemRoll>("Machine");
    machine->eventData = engine::AssetStore::Need<GemRollEventData>("gems");
    machine->eventData->id = "gem_roll_event";
    // The machine has to be known to the world before the event is pushed, since the badge belongs
    // to it.
    WorldManager::PrimaryWorld()->SpecialGemRollEvent = machine;
    // No roll of the three has been made, so the first one is waiting.
    Json rolls = Json::Object("currentRoll", 0, "maxRolls", 3);
    home.Push("ADD_EVENT", Json::Object("key", "gem_roll_event", "data",
                                        Json::Object("key", "gem_roll_event", "active", true, "meta", rolls)));
    home.Push("UPDATE_EVENT", Json::Object("key", "gem_roll_event", "data", rolls));
    home.Wait(0.1f);
    EXPECT_EQ(Count("World/GemRoll"), 1);
    badges->OnRolledFirstRollGemEvent();
    EXPECT_EQ(Count("World/GemRoll"), 0);

    // A war that the family and the player take part in.
    int64_t now = TimeHelper::GameTimestamp(), hour = 3'600'000;
    auto phase = [&](int from, int to) { return Json::Object("start", now + from * hour, "end", now + to * hour); };
    // Registration is over, the preparation runs and the battle is four hours off, so exactly one
    // notice is due.
    Json war = Json::Object("warId", "w1", "registration", phase(-9, -5), "preparation", phase(-4, 4), "battle",
                            phase(4, 9), "playerIsReg", true, "allianceIsReg", true);
    home.Push("ADD_EVENT",
              Json::Object("key", "war_1", "data", Json::Object("key", "war_1", "active", true, "meta", war)));
    home.Wait(0.1f);
    Managers::AllianceWars()->OnReceivedEvents();  // as each start does
    EXPECT_EQ(Count("FightMenu/AllianceWar"), 1);
    badges->OnWarEnded("w1");
    // By its times the war would still be in preparation, so this check shows that an ended war
    // stays quiet.
    badges->CheckAllianceWarNotifications();
    EXPECT_EQ(Count("FightMenu/AllianceWar"), 0);
}
