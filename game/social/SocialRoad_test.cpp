/*
 * Plays three long scenes against a running server: a defence with its replay and revenge,
 * messages with a reward, and the chat with blocking and reconnecting. The client is moved by
 * presses, taps and stepped time, while `server->With` reaches the realm directly to act as
 * another player or to check what was stored. Since answers come later, the steps wait with
 * `Await` before they read. The fixture's helpers close the game for some hours, wait for a
 * combat, and find the way to the battle log.
 */
#include "engine/platform/Clipboard.h"
#include "game/boot/StartRoad.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/hud/UIWindowCombatResult.h"
#include "game/combat/presentation/BattleReplayControls.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringPopup.h"
#include "game/net/ChatConnector.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/BattleReplayUI.h"
#include "game/social/ChatContainer.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatMessage.h"
#include "game/social/SimpleChatManager.h"
#include "game/social/UIQuickChat.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/social/UIWindowBattleReplayId.h"
#include "game/social/UIWindowBattleReplayInfo.h"
#include "game/social/UIWindowMessages.h"
#include "game/social/UIWindowSendMessage.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/grid/World.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "server/core/Home.h"
#include "server/core/Purse.h"
#include "server/subjects/Chat.h"
#include "server/subjects/Families.h"
#include "server/subjects/Neighbours.h"

// What others did and said meanwhile, with a finger, beside the real server.
namespace {
class SocialRoad : public StartRoad {
protected:
    SocialRoad() : StartRoad("social") {}

    // The game is closed for a while.
    void StayAway(double hours) {
        // Copied, since the player's data may be loaded anew after the restart while the wait
        // below still asks for this id.
        std::string id = Player::Current()->id;
        MainSceneHandler::RestartGameStatic();
        // The clock moves once the server counts the player as gone, so the hours pass as absence;
        // `StayAway(9)` adds 9 * 3600 = 32400 seconds.
        ASSERT_TRUE(Await([&] {
            bool isGone = false;
            server->With([&](Realm& realm) { isGone = !realm.IsOnline(id); });
            return isGone;
        }));
        server->With([&](Realm& realm) { realm.clock.Advance(hours * 3600); });
        // Leaving home is awaited before coming home, or the old scene could satisfy the second
        // wait at once.
        ASSERT_TRUE(Await([] { return !IsHome(); }));
        ASSERT_TRUE(Await(IsHome));
        App::StepFor(3);
    }
    static bool IsThere() {
        return Await(
            [] { return Managers::WorldLoader()->LoadingFinishedForReal && CSimulationWorld::CurrentCombat(); });
    }
    static List<Shared<BattleLogData>> Log(const char* button) {
        auto window = GameUI::GetWindow<UIWindowBattleLog>();
        // The log may have opened by itself, and then nothing is pressed for `battles`. Otherwise
        // it is reached through `reports`, while another button such as `attackTab` is pressed
        // directly and needs the log to be open.
        bool cameByItself = std::string(button) == "battles" && window->isOpen();
        bool byInbox = std::string(button) == "battles" && !cameByItself;
        // An exception, since GoogleTest's ASSERT macros return without a value and can't stand in
        // a function that returns a list.
        if ((byInbox && !Press("reports")) || (!cameByItself && !Press(button)))
            throw Error("no way to the battle log");
        Await([&] { return window->view && !window->ViewInstance<UIBattleLogsView>()->waiting->IsActive(); });
        App::StepFor(0.5f);
        return window->ViewInstance<UIBattleLogsView>()->Logs();
    }
};
}  // namespace

TEST_F(SocialRoad, ADefenceStandsInTheLogWithItsReplayAndItsRevenge) {
    Arrive();
    Change([](ServerPlayer& player) {
        Home::EditBuilding(player, "s1").level = 3;
        player.EditFace().hqLevel = 3;
    });
    StayAway(9);
    auto log = Log("battles");
    ASSERT_EQ(log.Count(), 1);
    auto defence = log[0];
    ASSERT_TRUE(Tap("mark"));
    ASSERT_TRUE(Await([&] { return defence->favorite; }));
    auto told = [](const std::string& text) {
        return SceneObject::FindAll<Label>().Any([&](auto* label) { return Contains(label->Text(), text); });
    };
    EXPECT_TRUE(Await([&] { return told("1 of 3"); }));
    ASSERT_TRUE(Tap("opponent"));
    App::StepFor(0.3f);
    EXPECT_TRUE(Find("visitOpponent"));
    HoveringPopups::CloseAll();
    Picture("log");

    ASSERT_TRUE(Press("options"));
    App::StepFor(0.4f);
    Picture("choice");
    ASSERT_TRUE(Press("share"));
    ASSERT_TRUE(Tap("shared"));
    App::StepFor(0.5f);
    // Sharing has put the replay's id on the clipboard; pasting it here opens the battle as it
    // would for somebody who was sent the id.
    GameUI::GetWindow<UIWindowBattleReplayId>()->ViewInstance<UIBattleReplayIdView>()->idInputField->SetText(
        engine::Clipboard::Text());
    ASSERT_TRUE(Tap("confirmButton"));
    auto shared = GameUI::GetWindow<UIWindowBattleReplayInfo>();
    ASSERT_TRUE(Await([&] { return shared->view && shared->ViewInstance<UIBattleReplayInfoView>()->info; }));
    App::StepFor(0.5f);
    Picture("shared");
    ASSERT_TRUE(Tap("watchNow"));
    ASSERT_TRUE(IsThere());
    CombatInstance& replay = *CSimulationWorld::CurrentCombat();
    // Kept before the battle runs: the same hash at the end means that the simulation went the
    // recorded way.
    std::string hash = replay.Scenario->other.expectedHash;
    App::StepFor(3);
    int step = replay.Logic->Step();
    App::StepFor(1);
    EXPECT_EQ(replay.Logic->Step(), step) << "it waits";
    Picture("opening");
    ASSERT_TRUE(Press("play"));
    for (int i = 0; i < 3; i++) ASSERT_TRUE(Press("faster"));
    App::StepFor(1);
    Picture("replay");
    // Loot from an own battle must not mix into the stock during a replay: with 1000 gathered and
    // a total of 5000 set, 5000 is expected and not 6000.
    HudManager::Instance->gathered.Set(ResourceType::Cash, 1000);  // in the last own battle
    ResourceHandler::SetResources(Json::Object("totalHoney", 5000));
    EXPECT_EQ(Player::PrimaryWorld()->GetResourceContainer(ResourceType::Cash)->current(), 5000);
    // At most 60 seconds of game time, so a replay that doesn't end shows up in the checks below
    // and doesn't hang the test.
    for (int i = 0; i < 60 && replay.Logic->IsActive(); i++) App::StepFor(1);
    EXPECT_EQ(replay.Results->GetCombatHash(), hash);
    EXPECT_EQ(replay.Results->totalDamage, defence->percent);
    EXPECT_EQ(replay.Results->Stars(), defence->stars);
    // The replay starts anew, so from here on the controls are read from the HUD and no longer
    // through `replay`.
    ASSERT_TRUE(Press("play"));  // once more, and at once
    ASSERT_TRUE(IsThere());
    App::StepFor(4);
    EXPECT_TRUE(HudManager::Instance->BattleReplay->replay->play->IsOn());
    HudManager::Instance->BattleReplay->replay->play->SetOn(false);
    App::Step();
    ASSERT_TRUE(Press("home"));  // out of the pause
    ASSERT_TRUE(Await([] { return WorldSettingsData::Current().isHomeWorld; }));
    App::StepFor(3);

    Log("battles");
    ASSERT_TRUE(Press("revengeButton"));
    ASSERT_TRUE(Press("confirm"));  // the shield that the defeat brought ends
    ASSERT_TRUE(IsThere());
    CSimulationWorld& battle = *CSimulationWorld::Instance;
    AutoPlayer hand(*battle.combat()->Logic, 3);
    // The battle is driven by hand: a move by `AutoPlayer`, then one fixed tick, until the logic
    // is over. No frames are stepped in between.
    while (battle.combat()->Logic->IsActive()) {
        hand.Play();
        battle.OnFixedTick();
    }
    ASSERT_TRUE(Press("returnButton"));
    ASSERT_TRUE(Await([] { return WorldSettingsData::Current().isHomeWorld; }));
    App::StepFor(3);
    EXPECT_FALSE(Log("battles")[0]->can_revenge);
    log = Log("attackTab");
    ASSERT_EQ(log.Count(), 1);
    EXPECT_EQ(log[0]->UserId(), defence->UserId());
}

TEST_F(SocialRoad, AMessageIsReadAnsweredAndPaysOnce) {
    Arrive();
    App::StepFor(3);
    int64_t sapphires = Player::Gold();
    ASSERT_TRUE(Press("reports"));
    ASSERT_TRUE(Tap("systemTab"));
    ASSERT_TRUE(Await([] { return Shown("claimButton"); }));
    Picture("reward");
    ASSERT_TRUE(Tap("claimButton"));
    ASSERT_TRUE(Await([] { return Shown("deleteButton"); }));
    App::StepFor(3);
    EXPECT_FALSE(Shown("claimButton"));
    EXPECT_EQ(Player::Gold(), sapphires + 50);

    std::string id = Player::Current()->id, neighbour;
    server->With([&](Realm& realm) {
        // The button is gone, so this claim goes straight to the server, which has to refuse it as
        // well.
        EXPECT_EQ(realm.Handle(id, "ClaimMessageReward", Json::Object("messageId", "1"))["error_code"].Text(),
                  "NOT_FOUND");
        realm.Run([&] { Neighbours::Settle(realm); });
        neighbour = realm.database.One("SELECT id FROM player WHERE is_neighbour = 1").Text(0);
        // The raw string carries its backslashes as they stand. The client is expected to turn the
        // break tag into a newline, two backslashes into one and an escaped quote into a quote,
        // while the bold tag's opening bracket becomes a lookalike and so isn't read as markup.
        realm.Handle(neighbour, "SendMessage", Json::Object("to", id, "message", R"(<b>Hi<br>\\o/ \"you\")"));
    });
    ASSERT_TRUE(Tap("directTab"));
    ASSERT_TRUE(Await([] { return Shown("respondButton"); }));
    App::StepFor(0.5f);
    Picture("message");
    auto& message = GameUI::GetWindow<UIWindowMessages>()->DirectMessages->data[0];
    EXPECT_EQ(message->message, "‹b>Hi\n\\o/ \"you\"");
    EXPECT_TRUE(message->isRead);

    ASSERT_TRUE(Tap("respondButton"));
    App::StepFor(0.5f);
    auto composer = GameUI::GetWindow<UIWindowSendMessage>();
    composer->ViewInstance<UISendMessageView>()->inputField->SetText("Come \"over\"\nsome day \\o/");
    Picture("answer");
    ASSERT_TRUE(Tap("sendButton"));
    ASSERT_TRUE(Await([&] { return !composer->isOpen(); }));
    server->With([&](Realm& realm) {
        Json page = realm.Handle(neighbour, "GetMessages", Json::Object("time", 0, "isSystem", false));
        // The quotes, the newline and the backslash have to reach the other player just as they
        // were typed.
        EXPECT_EQ(page["data"][0]["message"].Text(), "Come \"over\"\nsome day \\o/");
    });
}

TEST_F(SocialRoad, WhatIsSaidComesBackUntilSomebodyIsBlocked) {
    Arrive();
    std::string neighbour, family;
    server->With([&](Realm& realm) {
        realm.Run([&] { FamilyNeighbours::Settle(realm); });
        family = realm.database.One("SELECT id FROM family WHERE open = 1").Text(0);
        neighbour = realm.database.One("SELECT id FROM player WHERE family = ?", family).Text(0);
        realm.Run([&] {  // more than a page since somebody asked for units
            auto& elder = realm.FindPlayer(neighbour);
            Families::Edit(elder).unitWishes.Add({"wish", neighbour, "", 0, 10, elder.Now() - 60'000, {}});
            Chat::Say(elder, family, "Long ago");
            // Runs before the thirty lines are said, so the shift moves back what the room held
            // until then and leaves `Long ago` well behind them, outside the first page.
            realm.database.Run("UPDATE chat SET time = time - 1000 WHERE room = ?", family);
            for (int i = 0; i < 30; i++) Chat::Say(elder, family, "Line " + ToText(i));
        });
    });
    Network::HandledRequest()->RequestSquadJoin(family);
    ASSERT_TRUE(Await([] { return Player::hasFamily() && ChatConnector::instance->didAuthChat; }));
    App::StepFor(2);

    // Without a tab the line goes to the one that is open.
    auto say = [](const char* tab, const std::string& line) {
        EXPECT_TRUE(!tab || Press(tab));
        ChatManager::Instance->input->SetText(line);
        EXPECT_TRUE(Press("sendButton"));
    };
    auto hears = [](const std::string& line) {
        return Await([&] {
            // A message's label may be missing, hence the check before its text is compared.
            for (auto* message : ChatManager::Instance->Object()->GetAllBelow<ChatMessage>())
                if (message->text && message->text->Text() == line) return true;
            return false;
        });
    };
    auto neighbourSays = [&](const std::string& room, const std::string& line) {
        server->With([&](Realm& realm) { realm.Run([&] { Chat::Say(realm.FindPlayer(neighbour), room, line); }); });
    };
    // The quick chat belongs to the home screen, so the windows are closed first.
    GameUI::CloseAllWindows();
    App::StepFor(1);
    neighbourSays(family, "Welcome! We keep a mortar for you.");
    EXPECT_TRUE(Await([] { return !GameUI::Home()->QuickChat()->listOfQuickMessages.Empty(); }));
    App::StepFor(0.5f);
    Picture("quick-chat");

    ASSERT_TRUE(Press("chat"));
    EXPECT_TRUE(hears("Welcome! We keep a mortar for you."));
    say(nullptr, "Hello <b>family</b>");
    EXPECT_TRUE(hears("Hello ‹b>family‹/b>"));
    App::StepFor(0.5f);
    Picture("family-chat");
    auto room = ChatManager::Instance->simpleManager->GetContainer(RoomType::alliance);
    // A scroll position beyond 1 stands for a pull past the end, which makes the room ask for the
    // page before.
    room->list->View()->changed.Raise({0, 1.1f});
    EXPECT_TRUE(Await([&] { return room->_rows.Any([](auto& row) { return row->msg == "Long ago"; }); }));
    say("globalTab", "Hello world");
    EXPECT_TRUE(hears("Hello world"));

    neighbourSays("global", "Who wants to buy my gold?");
    ASSERT_TRUE(hears("Who wants to buy my gold?"));
    App::StepFor(0.5f);
    ASSERT_TRUE(Press("face"));
    App::StepFor(0.5f);
    Picture("chat-player");
    ASSERT_TRUE(Press("_templateButton"));
    EXPECT_TRUE(Await([&] { return ChatManager::Instance->IsMuted(neighbour); }));
    neighbourSays("global", "Really cheap!");
    // A line that doesn't come can't be awaited. `Silence` is said after the muted one, so once it
    // is heard, the other has had its turn.
    say(nullptr, "Silence");
    EXPECT_TRUE(hears("Silence"));
    auto& rows = ChatManager::Instance->simpleManager->GetContainer(RoomType::global)->_rows;
    EXPECT_FALSE(rows.Any([](auto& row) { return row->msg == "Really cheap!"; }));

    ASSERT_TRUE(Press("blockedTab"));
    ASSERT_TRUE(Press("unblock"));
    Picture("unblock");
    ASSERT_TRUE(Press("buttonYellow"));
    EXPECT_FALSE(ChatManager::Instance->IsMuted(neighbour));

    auto& rooms = *ChatManager::Instance->simpleManager;
    // Joined on the client alone, so the reconnect has to clear the room away again.
    rooms.OnJoinRoom("solo-tournament:over");
    ChatConnector::instance->Disconnect();
    // Nothing can be sent while disconnected, so the line stays in the input, and the later press
    // sends it from there.
    say("globalTab", "Is anybody there?");
    EXPECT_EQ(ChatManager::Instance->input->Text(), "Is anybody there?");
    // Said during the gap, it reaches the client after the reconnect and makes up the count of 1.
    neighbourSays(family, "You missed something");
    ChatConnector::instance->ForcedReconnect();
    EXPECT_TRUE(Await([&] { return !rooms.GetContainer(RoomType::custom, "solo-tournament:over"); }));
    EXPECT_EQ(ChatManager::Instance->notif_alliance, 1) << "the others were read before";
    EXPECT_TRUE(Press("sendButton"));
    EXPECT_TRUE(hears("Is anybody there?"));

    // Six lines in a row go over the server's limit; a refused one is put back into the input and
    // isn't lost.
    for (int i = 0; i < 6; i++) say(nullptr, "Faster than the server likes");
    EXPECT_TRUE(Await([] { return !ChatManager::Instance->input->Text().empty(); })) << "it comes back";
}
