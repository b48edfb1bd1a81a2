/*
 * Tests army training, waiting units, boosters, research, heroes and the windows that show them.
 * ArmyTest works on a ready home and the live army data, sometimes driving the managers directly
 * and sometimes tapping buttons; GrowingBase changes the server's state first and restarts the
 * client so that it loads the result. Game time moves on through Wait, and most expectations
 * follow from how many seconds have passed. Where a test calls a manager directly, it makes the
 * matching server request itself if both sides are to agree.
 */
#include <gtest/gtest.h>

#include "engine/files/Settings.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/UIUnit.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/heroes/UIWindowCapoAssign.h"
#include "game/army/training/UIElementRecruitItem.h"
#include "game/army/training/UIUnitBattle.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/hud/UIWindowValidate.h"
#include "game/rules/Start.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/RallyPoint.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Realm.h"
#include "server/subjects/Heroes.h"

static constexpr int Warrior = 9002, Gunner = 9000, Bouncer = 9006, Healcopter = 7006;  // 1, 1, 5 and 8 places

// Sets just the id and the amount; the other fields keep their defaults.
static UnitData Some(int amount, int id) {
    UnitData unit;
    unit.id = id;
    unit.amount = amount;
    return unit;
}
// Writes a list in its own order, as in "10 9002, 2 9006", so comparing the text checks order and
// grouping too. An empty list gives an empty text, which is why "14 9002 / " means nothing is
// queued.
static std::string Told(const List<UnitData>& units) {
    List<std::string> told;
    for (auto& unit : units) told.Add(Format("{0} {1}", unit.amount, unit.id));
    return Join(", ", told);
}

namespace {
// A new player's base has room for 20.
class ArmyTest : public ::testing::Test {
protected:
    TestHome home;
    Ptr<RecruitmentManager> army = Managers::Recruitment();
    // A reference to the manager's live data: tests write to it to set up a case and see later
    // changes without fetching it again.
    ArmySyncData& data = army->currentArmyData;
    // Waits and expectations are written in terms of this time for one warrior. Some subtract up
    // to 3 from it, so it has to be longer than that.
    float each = float(CombatTableManager::GetUnitData(Warrior)->unitHiringTime[0]);  // seconds
};
}  // namespace

// Makes each change twice, once as a server request and once in the local manager, and checks that
// the two stay in step. From 20 warriors 8 are removed, leaving 12 and room for the 3 that are
// trained.
TEST_F(ArmyTest, TrainsAsTheServerDoes) {
    auto server = Network::Connector();
    server->RequestRemoveReadyUnits(Warrior, 8);
    army->OnRemoveReadyUnit(Warrior, 8);
    server->RequestRecruitUnits(Warrior, 3, 0);
    // The duration covers the whole batch in milliseconds: 3 units of each seconds make 3000 *
    // each.
    army->OnTrainUnit(Warrior, 3, int64_t(3000 * each));
    EXPECT_NEAR(army->GetTrainingTotalSecondsLeft_ForBoost(), 3 * each, 0.1);
    home.Wait(1);
    std::string id = data.units[0].uniqID;
    // With the second waited above, 2 * each + 2 seconds have gone. Two warriors are done, 12 + 2
    // = 14, and the third has each - 2 to go.
    home.Wait(2 * each + 1);
    EXPECT_EQ(Told(data.units) + " / " + Told(data.queue.slots), "14 9002 / 1 9002");
    EXPECT_NEAR(army->CalculatedTotalSecondsLeftWithBoosters(), each - 2, 0.5);

    server->RequestRecruitUnits(Gunner, 1, 0);
    army->OnTrainUnit(Gunner, 1, 20000);
    home.Wait(1);
    EXPECT_EQ(Told(data.queue.slots), "1 9002");  // the server refused, and the queue is put right
    // The last warrior had each - 2 seconds to go and one of them has passed, so this wait ends
    // about a second after it is ready. That makes 15, less the one removed below.
    home.Wait(each - 2);
    server->RequestRemoveReadyUnits(Warrior, 1);
    army->OnRemoveReadyUnit(Warrior, 1);
    home.Wait(1);
    EXPECT_EQ(Told(data.units) + " / " + Told(data.queue.slots), "14 9002 / ");
    EXPECT_EQ(data.units[0].uniqID, id);  // whatever the server said meanwhile
    // Brings the units standing in the camps in line with the 14 in the data.
    army->OnCheckCampAmounts();
    EXPECT_EQ(army->ArmyCampUnits[Warrior].Count(), 14);
}

TEST_F(ArmyTest, FactoriesHearOfEachTraining) {
    int starts = 0;
    // Counts the starts. The queue is emptied between two equal trainings, and the second must
    // still be reported as a new start.
    army->OnStartRecruitment.Add([&](Ptr<CharacterData>) { starts++; });
    for (int i = 0; i < 2; i++) {
        army->OnTrainUnit(Warrior, 1, 20000);
        // The waits let the manager run after each change, so that it can notice both the filled
        // and the emptied queue.
        home.Wait(0.5f);
        data.queue.slots.Clear();  // thought better of it
        home.Wait(0.5f);
    }
    EXPECT_EQ(starts, 2);
}

TEST_F(ArmyTest, WaitingUnitsMoveInTheFirstOnesFirst) {
    data.units = {Some(10, Warrior)};
    data.waiting = {Some(5, Bouncer), Some(20, Gunner)};
    // 10 warriors leave 10 of 20 places, enough for 2 bouncers at 5 each. 3 bouncers stay, and the
    // gunners wait behind them.
    army->CheckBackpackTransfer();
    EXPECT_EQ(Told(data.units) + " / " + Told(data.waiting), "10 9002, 2 9006 / 3 9006, 20 9000");
    // The army is full, so the new gunner joins those waiting: 20 + 1 = 21.
    army->OnAddReadyUnit(Gunner, 1, false);
    // Frees 10 places, which go to 2 more bouncers without a further call. 4 * 5 = 20 is full
    // again.
    army->OnRemoveReadyUnit(Warrior, 10);
    EXPECT_EQ(Told(data.units) + " / " + Told(data.waiting), "4 9006 / 1 9006, 21 9000");
    // Asking for more than there are removes the whole entry instead of going below zero.
    army->OnRemoveUnit(50, data.waiting[0].uniqID, ArmyType::Waiting, 0);
    EXPECT_EQ(Told(data.waiting), "21 9000");
    // An unknown id is reported by the return value.
    EXPECT_FALSE(army->OnRemoveUnit(1, "nobody", ArmyType::Ready, 0));

    data.units = {Some(2, Healcopter), Some(1, Warrior)};
    // 2 * 8 + 1 = 17 places.
    EXPECT_EQ(army->CurrentArmySize(), 17);
    // The two healcopters take up places but are not counted as attack units, which leaves the
    // warrior.
    EXPECT_EQ(army->CurrentAttackUnitCount(), 1);
}

TEST_F(ArmyTest, ABoosterKeepsWhatIsTrainedAlready) {
    // Empties the base, so that the finished warrior has a place to go to.
    data.units.Clear();
    army->OnTrainUnit(Warrior, 2, int64_t(2000 * each));
    home.Wait(1);
    UserBoosters::BoostUpdate.Raise(CollectionItem_BoosterType::Army, 2);
    // The time left is counted in unboosted seconds, so raising the speed does not change it at
    // that moment.
    EXPECT_NEAR(army->TrainingSecondsLeft(), each - 1, 0.1);
    home.Wait(1);
    // One second at double speed takes off 2, from each - 1 to each - 3.
    EXPECT_NEAR(army->TrainingSecondsLeft(), each - 3, 0.1);
    UserBoosters::BoostUpdate.Raise(CollectionItem_BoosterType::Army, 2);  // it was made longer
    EXPECT_NEAR(army->TrainingSecondsLeft(), each - 3, 0.1);
    UserBoosters::BoostUpdate.Raise(CollectionItem_BoosterType::Army, 1);
    // Going back to normal speed keeps the progress as well.
    EXPECT_NEAR(army->TrainingSecondsLeft(), each - 3, 0.1);
    // At normal speed the first warrior needs each - 3 more seconds; the extra tenth carries it
    // past the end, and the second one starts.
    home.Wait(each - 2.9f);
    EXPECT_EQ(Told(data.units) + " / " + Told(data.queue.slots), "1 9002 / 1 9002");
}

TEST_F(ArmyTest, PushesWaitWhileAButtonIsHeld) {
    // A copy, so the edits below leave the live army alone until the push is delivered.
    ArmySyncData push = data;
    push.units = {Some(3, Gunner)};
    push.levels = {{Gunner, 4}};
    army->ignoreSync = true;
    army->OnSyncArmy(push, false);
    // While ignoreSync is set, the units of a push are held back, but its levels are taken over at
    // once.
    EXPECT_EQ(Told(data.units), "20 9002");
    EXPECT_EQ(Managers::Followers()->GetFollowerItem(Gunner)->level, 4);
    army->ignoreSync = false;
    // Applies the units held back above. Clearing the flag comes first, and the test expects the
    // change after this call.
    army->CatchUp();
    EXPECT_EQ(Told(data.units), "3 9000");
    // The camps are filled anew as well: gunners are the one kind left, and the warriors' entry is
    // gone.
    EXPECT_EQ(army->ArmyCampUnits.Count(), 1);
}

TEST_F(ArmyTest, ResearchRaisesTheLevelAndIsClaimed) {
    auto followers = Managers::Followers();
    auto processes = Managers::Processes();
    // The process and the upgrade share the id "r1", which is how speeding up the one shortens the
    // other.
    processes->AddProcess(30, ToText(Warrior), "r1", ProcessType::RESEARCH);
    followers->OnAddUnitUpgrade(Warrior, 30, "r1");
    EXPECT_EQ(followers->currentUpgradeData->lastMaximum, 30) << "though it would be quicker today";
    processes->SpeedUpProcessById("r1", 10);
    // 30 seconds less 10 leaves 20, while the maximum checked above was the full 30.
    EXPECT_NEAR(followers->currentUpgradeData->time, 20, 0.1);
    EXPECT_TRUE(CharacterManager::AnyUpgradeActive());
    // Just past the end, the level has gone up, the process has been reported to the server as
    // seen, and it is dropped locally.
    home.Wait(20.1f);
    EXPECT_EQ(followers->GetFollowerItem(Warrior)->level, 2);
    EXPECT_EQ(home.Asked("MarkProcessAsSeen")["process_id"].Text(), "r1");
    EXPECT_FALSE(CharacterManager::AnyUpgradeActive() || processes->GetProcessByID("r1"));
}

TEST_F(ArmyTest, HeroesRecoverAndAreHealedForAPrice) {
    auto heroes = Managers::Heroes();
    // The hero must stand on an altar that exists in this world; an unknown one is cleared, as the
    // end of the test shows.
    auto altar = home.world->GetAllHeroesAltars().First();
    BuildingDataJson record;
    ServerHeroeData hero;
    hero.id = 8000;
    hero.level = 1;
    hero.assignedAltar = altar->hashId();
    // In milliseconds, 60.5 seconds ahead. After the short waits below, the cooldown reads 60.
    hero.healEndsAt = TimeHelper::GameTimestamp() + 60500;
    record.heroes.Add(hero);
    heroes->OnHomeDataReceived(record);
    home.Window<UIWindowTrainUnits>()->Open();
    home.Wait();
    home.Tap(home.Find<UIGameButton>("ready"));
    home.Wait();
    auto notice = home.root->GetBelow<UIUnitRecruitView>()->noticeHeroesReady;
    EXPECT_EQ(notice->GetBelow<Label>()->Text(), Words("unit_recovering")) << "it stands on an altar already";
    GameUI::CloseAllWindows();
    EXPECT_EQ(heroes->OnGetHeroCooldown(8000), 60);
    EXPECT_TRUE(heroes->GetAvailableHeroesForBattle().Empty());
    // The refusal comes back as a text in the result, so the caller can show it.
    EXPECT_EQ(heroes->AssignHero(8000, altar->hashId(), {}).ErrorMessage, Words("error_upgrade1"));
    home.Wait(60.1f);
    EXPECT_EQ(heroes->GetAvailableHeroesForBattle().Count(), 1);

    // His healing time is over by now, so the lost altar alone keeps him from battle.
    record.heroes[0].assignedAltar = "gone";
    heroes->OnHomeDataReceived(record);
    EXPECT_EQ(heroes->ServerData[0]->assignedAltar, "");
    EXPECT_TRUE(heroes->GetAvailableHeroesForBattle().Empty());
}

// ---- What buildings bring

namespace {
// Runs the client against a server whose state the tests can edit, for cases where buildings
// appear or finish while the game runs.
class GrowingBase : public ::testing::Test {
protected:
    // Changes the server's side alone. Restart the scene afterwards, or the client does not load
    // the building.
    void Add(int id, const std::string& uniqueId, int secondsToBuild) {
        scene.Server().Run([&] {
            auto& player = scene.Server().FindPlayer(scene.PlayerId());
            // The position moves on by 10 with each call, so the buildings of one test get
            // different places: 10, then 20.
            player.Edit<HomeState>().buildings.Add({.id = id, .uniqueId = uniqueId, .position = cell += 10});
            // With 0 seconds no process is started, and the building counts as finished.
            if (secondsToBuild) Processes::Start(player, "CREATE", uniqueId, secondsToBuild);
        });
    }
    InterfaceScene scene;
    int cell = 0;
};
}  // namespace

TEST_F(GrowingBase, SitesTrainAndHouseNobody) {
    Add(5104, "factory", 20);
    Add(Rules::RallyPoint, "camp", 20);
    scene.Restart();
    auto warrior = Database::Characters()->GetCharacterData(Warrior);
    auto kart = Database::Characters()->GetCharacterData(int(CharacterType::BoomKart));
    scene.Wait(1);
    // Taken while the second factory is still a site, to be compared with the time once it stands.
    int alone = warrior->GetTrainingTime();
    EXPECT_FALSE(kart->IsAvailableForUser());
    EXPECT_EQ(Player::PrimaryWorld()->GetRallyPoints()[1]->takenSpots, 0);
    // With the second waited before, 21 seconds have passed, enough for both 20-second sites.
    scene.Wait(20);
    EXPECT_LT(warrior->GetTrainingTime(), alone);
    EXPECT_TRUE(kart->IsAvailableForUser());
    // The first base has 20 places, and the finished camp adds 20.
    EXPECT_EQ(Managers::Recruitment()->TotalHousing(), 40);
}
TEST_F(GrowingBase, ANewHeroTakesAFreeAltar) {
    Add(Rules::HeroAltar, "altar", 0);
    scene.Restart();
    auto heroes = Managers::Heroes();
    // The unlock happens on the server, and the client is then told by a direct call. Both are
    // needed, since the altar is assigned through a server request.
    scene.Server().Run([&] { Heroes::Unlock(scene.Server().FindPlayer(scene.PlayerId()), 8001); });
    heroes->OnCapoUnlocked(8001, Player::PrimaryWorld()->GetBuildingById(Rules::Laboratory));
    scene.Wait(3);
    // Being available takes an altar, so a count of 2 means that both heroes have one.
    EXPECT_EQ(heroes->GetAvailableHeroesForBattle().Count(), 2);
    EXPECT_EQ(heroes->HeroOn("altar")->id, 8001);
    EXPECT_EQ(scene.Asked("AssignHeroToAltar")["altarId"].Text(), "altar");

    // They change places.
    std::string first = Player::PrimaryWorld()->GetAllHeroesAltars()[0]->hashId();
    scene.Window<UIWindowCapoAssign>()->Init(first);
    scene.Wait(0.5f);
    // The rows are fetched once and tapped again after the first change, so the window has to keep
    // these objects alive. In the end 8000 and 8001 have swapped altars.
    auto rows = scene.root->GetAllBelow<UIHeroAssignItem>();
    scene.Tap(rows[1]->_buttonAssign);
    scene.Wait();
    scene.Tap(scene.Find<UIGameButton>("second"));
    scene.Wait();
    scene.Tap(rows[0]->_buttonAssign);
    scene.Wait();
    EXPECT_EQ(heroes->HeroOn(first)->id, 8001);
    EXPECT_EQ(heroes->HeroOn("altar")->id, 8000);
}

TEST_F(GrowingBase, OpenScreensFollowIt) {
    Add(Rules::RallyPoint, "camp", 20);
    Add(Rules::HeroAltar, "altar", 20);
    scene.Restart();
    auto heroes = Managers::Heroes();
    // Ends the recovery about when the sites are finished, so that one wait below covers all
    // changes.
    heroes->ServerData[0]->SetTimer(0, TimeHelper::GameTimestamp() + 20'000, 20);
    heroes->ServerData[1]->SetIsAvailable(true);
    auto training = scene.Window<UIWindowTrainUnits>();
    training->Open();
    // Both windows are opened before anything finishes and are not opened again, so their texts
    // and buttons must update by themselves.
    auto shown = training->ViewInstance<UIUnitRecruitView>();
    EXPECT_TRUE(shown->readyHeroes->Text().starts_with("0"));
    scene.Window<UIWindowCapoAssign>()->Init(heroes->ServerData[0]->assignedAltar);
    auto other = scene.root->GetAllBelow<UIHeroAssignItem>()[1];
    EXPECT_FALSE(other->_buttonAssign->IsInteractable()) << "the place is taken";
    scene.Wait(21);
    // The two camps house 40, and the text contains 80, twice that.
    EXPECT_TRUE(Contains(shown->TotalHousingText->Text(), "80"));
    EXPECT_TRUE(shown->readyHeroes->Text().starts_with("1"));
    EXPECT_TRUE(other->_buttonAssign->IsInteractable());
}
TEST_F(GrowingBase, HeroesRecoverWhileTheGameLoads) {
    // Reads the server's record on each call, so the value compared below is the server's own.
    auto healedAt = [&] {
        auto& player = scene.Server().FindPlayer(scene.PlayerId());
        return Heroes::HealedAt(player, player.Get<HeroState>().list[0]);
    };
    scene.Server().Run([&] { Heroes::Wound(scene.Server().FindPlayer(scene.PlayerId()), Rules::StartHero, 1); });
    scene.Restart();
    // The server gives milliseconds and the client seconds, hence the division. The tolerance of
    // 1.5 seconds allows for the time that loading takes.
    EXPECT_NEAR(Managers::Heroes()->ServerData[0]->time_till_recover,
                float(healedAt() - scene.Server().clock.Now()) / 1000, 1.5f);
}
TEST_F(GrowingBase, AFinishedAltarIsShownOnce) {
    engine::Settings::SetText("DID_HIRE_HERO_NEW", scene.PlayerId());
    std::string first = Player::PrimaryWorld()->GetAllHeroesAltars()[0]->hashId();
    // One altar is being upgraded and the other built, so both ways of finishing are covered by
    // the same wait of 21 seconds.
    scene.Server().Run([&] { Processes::Start(scene.Server().FindPlayer(scene.PlayerId()), "UPGRADE", first, 20); });
    Add(Rules::HeroAltar, "altar", 20);
    scene.Restart();
    scene.Wait(21);
    // Both finished during the last session, so after another start none may be waiting to be
    // claimed again.
    scene.Restart(1);
    for (auto* altar : Player::PrimaryWorld()->GetAllHeroesAltars()) EXPECT_FALSE(altar->ClaimableUpgradePending);
}

// ---- With a finger

TEST_F(ArmyTest, UnitsAreTrainedByTapsAndHolds) {
    // Emptied here and on the server alike, otherwise the two would disagree about the free
    // places.
    data.units.Clear();
    Network::Connector()->RequestRemoveReadyUnits(Warrior, 20);
    home.Wait();
    auto window = home.Window<UIWindowTrainUnits>();
    window->Open();
    home.Wait();
    auto grid = home.root->GetBelow<UIRecruitListItems>();
    auto warrior = grid->allUnitsPossibleToRecruit[0];
    int64_t oil = CashManager::ResorceAmount(ResourceType::Flowers);
    home.Tap(warrior->buttonUse);
    home.Wait();
    EXPECT_EQ(home.Asked("RecruitUnits")["amount"].Int(), 1);
    EXPECT_EQ(Told(data.queue.slots), "1 9002");

    engine::Finger finger;
    finger.Press(warrior->Object()->Rect()->ScreenPosition());
    home.Wait(2.5f);
    finger.Lift();
    home.Wait();
    // A hold goes out as one request with the total. If it says 12, the queue shows 13 with the
    // one tapped before, and 130 flowers are gone at 10 each.
    int held = home.Asked("RecruitUnits")["amount"].Int();
    EXPECT_GT(held, 8);
    EXPECT_EQ(Told(data.queue.slots), Format("{0} 9002", held + 1));
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Flowers), oil - 10 * (held + 1));

    // The card of the queue gives them back.
    auto queue = home.root->GetBelow<UIRecruitBatchList>();
    home.Tap(queue->listOf_Queue.cards[0]->buttonRemove);
    home.Wait();
    EXPECT_EQ(Told(data.queue.slots), Format("{0} 9002", held));
    // The one taken out is paid back in full, 10 flowers.
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Flowers), oil - 10 * held);

    // A press beside a question that lies over them only closes it.
    auto question = home.Window<UIWindowValidate>();
    question->TryOpen("yes", "no", "Sure?", "", {}, ValidationType::Default);
    home.Wait(0.6f);
    finger.Tap(warrior->Object()->Rect()->ScreenPosition());
    home.Wait();
    EXPECT_FALSE(question->isOpen());
    EXPECT_EQ(Told(data.queue.slots), Format("{0} 9002", held));

    // The information leads back here, and a window that closes ends the hold.
    home.Tap(warrior->Object()->FindBelow("info")->Get<UIGameButton>());
    home.Wait(1);
    EXPECT_FALSE(window->isOpen());
    home.Window<UIWindowCharacterInfo>()->Back();
    home.Wait(1);
    ASSERT_TRUE(window->isOpen());
    // Fetched again, because the window was closed in between and the old card may be gone.
    warrior = home.root->GetBelow<UIRecruitListItems>()->allUnitsPossibleToRecruit[0];
    finger.Press(warrior->Object()->Rect()->ScreenPosition());
    home.Wait(1);
    // Closes while the finger is still down. The hold must end here and send its units, or
    // ignoreSync would stay set and keep back later pushes.
    window->Close();
    home.Wait(1);
    finger.Lift();
    EXPECT_FALSE(army->ignoreSync);
    EXPECT_EQ(Told(data.queue.slots), Format("{0} 9002", held + home.Asked("RecruitUnits")["amount"].Int()));
}

TEST_F(ArmyTest, CardsTellTheLastLevelInReadableLetters) {
    home.Window<UIWindowTrainUnits>()->Open();
    home.Wait();
    auto card = home.root->GetBelow<UIUnit>();
    // Shows the card at the last level, whatever level the unit has.
    card->InitUser(card->Data(), true, card->Data()->levelCount());
    auto behind = card->_levelHolder->GetAllBelow<engine::Panel>().Last();
    // The mean of the three channels. White letters at 1 on a panel at 0.4 differ by 0.6 and pass
    // the limit of 0.5.
    auto brightness = [](const Color& color) { return (color.r + color.g + color.b) / 3; };
    EXPECT_GT(std::abs(brightness(behind->fill_) - brightness(card->_level->GetColor())), 0.5f);
}

TEST_F(ArmyTest, TheReadyArmyIsEditedAndTheQueueFinishedForSapphires) {
    auto window = home.Window<UIWindowTrainUnits>();
    window->Open();
    home.Wait();
    home.Tap(home.Find<UIGameButton>("ready"));
    home.Wait();
    auto ready = home.root->GetBelow<UIReadyUnitsList>();
    home.Tap(home.Find<UIGameButton>("editButton"));
    home.Wait();
    // Edits stay in the cards until they are saved: the card drops to 14 while the army still has
    // 20.
    for (int i = 0; i < 6; i++) home.Tap(ready->listOf_Ready.cards[0]->buttonRemove);
    home.Wait();
    EXPECT_EQ(ready->listOf_Ready.cards[0]->Amount, 14);
    EXPECT_EQ(Told(data.units), "20 9002");
    home.Tap(home.Find<UIGameButton>("save"));
    home.Wait();
    // The six taps reach the server as one request.
    EXPECT_EQ(home.Asked("RemoveFinishedUnit")["amount"].Int(), 6);
    EXPECT_EQ(Told(data.units), "14 9002");

    home.Tap(home.Find<UIGameButton>("training"));
    home.Wait();
    auto warrior = home.root->GetBelow<UIRecruitListItems>()->allUnitsPossibleToRecruit[0];
    for (int i = 0; i < 7; i++) {
        home.Tap(warrior->buttonUse);
        home.Wait();
    }
    // Six find room, the seventh trains on.
    auto& cards = home.root->GetBelow<UIRecruitBatchList>()->listOf_Queue.cards;
    // Asserted, because the next line reads both cards and must not run without them.
    ASSERT_EQ(cards.Count(), 2);
    EXPECT_TRUE(cards[0]->Amount == 6 && cards[1]->Amount == 1 && cards[1]->NotAvailable);
    int64_t sapphires = CashManager::ResorceAmount(ResourceType::Gold);
    // A label that can't be read as a number gives 0 and fails the check below.
    int price = ParseInt(home.Find<Label>("finishNowText")->Text()).value_or(0);
    EXPECT_GT(price, 0);
    home.Tap(home.Find<UIGameButton>("finishNowBtn"));
    home.Wait();
    home.Tap(home.Find<UIGameButton>("buttonBlue"));
    home.Wait(1);
    // The six that fit bring 14 to 20. The seventh has no place, so it stays in the queue and is
    // not part of the purchase.
    EXPECT_EQ(Told(data.units) + " / " + Told(data.queue.slots), "20 9002 / 1 9002");
    // Exactly the price shown before the purchase is taken.
    EXPECT_EQ(CashManager::ResorceAmount(ResourceType::Gold), sapphires - price);
}
