/*
 * Tests the chat panel inside a whole interface scene, with taps, waits and restarts, and a Realm
 * as the server. Lines are mostly put in directly through AddToChat or InitializeChatHistory,
 * while families, wishes and other players are made in the Realm. The checks read what a player
 * sees, such as badges, rows and the place in the list, and some fields of ChatManager. Waits
 * stand between the steps because slides and answers take time.
 */
#include "game/social/ChatManager.h"

#include <gtest/gtest.h>

#include <future>

#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/UIWindowTextInput.h"
#include "game/social/ChatContainer.h"
#include "game/social/ChatMessage.h"
#include "game/social/SimpleChatManager.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/UIGameButton.h"
#include "server/core/Realm.h"
#include "server/core/ServerPlayer.h"
#include "server/subjects/Families.h"

namespace {
// Ids and times count up through all the tests, so no two lines are the same and a later one is
// newer. The times are tiny; a test that cares about age or unseen lines sets its own.
Shared<ServerChatResponse> Line(const std::string& room, const std::string& text) {
    static int lines = 0;
    auto line = New<ServerChatResponse>();
    line->id = ToText(++lines);
    line->time = lines;
    line->room = room;
    line->msg = text;
    line->user->id = "somebody";
    return line;
}
}  // namespace

TEST(ChatManagerTest, RoomsComeAndGoWithTheirTabsAndBadges) {
    InterfaceScene here;
    auto chat = ChatManager::Instance;
    auto unread = [&] {
        // A missing bubble and an empty one both read as "".
        auto bubble = here.Find<Label>("textNotifAmount");
        return bubble ? bubble->Text() : "";
    };
    auto say = [&](const std::string& room) { chat->AddToChat(Line(room, "Hello")); };
    const std::string tournament = "solo-tournament:7";
    EXPECT_EQ(unread(), "");

    say("global");
    say("global");
    EXPECT_EQ(unread(), "2");
    chat->OnToggleMuteState();
    say("global");
    EXPECT_EQ(unread(), "");
    chat->OnToggleMuteState();
    // The third line was counted while the room was muted, so unmuting gives 3 and not 2.
    EXPECT_EQ(unread(), "3");

    // Its page may come before the player is let in.
    auto page = New<ChatHistory>();
    page->room = tournament;
    page->messages = {Line(tournament, "Who leads?")};
    chat->simpleManager->AddHistory(page);
    chat->simpleManager->OnJoinRoom(tournament);
    auto room = chat->simpleManager->GetContainer(RoomType::custom, tournament);
    ASSERT_TRUE(room);
    EXPECT_EQ(room->_rows.Count(), 1);
    say(tournament);
    // Three lines in the global room and the one just said here; the line from the page adds
    // nothing.
    EXPECT_EQ(unread(), "4");

    chat->ShowChat();
    here.Wait(1);
    // The player has no family, so the first opening goes to the global room.
    EXPECT_EQ(chat->roomType, RoomType::global);
    // Opening the chat marks only the room on the screen as read; the tournament's badge stays.
    EXPECT_TRUE(room->TabButton->Object()->GetBelow<NotificationTarget>(true)->IsNotifActive());
    here.Tap(room->TabButton);
    EXPECT_EQ(chat->roomId, tournament);
    EXPECT_TRUE(room->Object()->IsActive());
    chat->simpleManager->OnLeaveRoom(tournament);
    // Losing the room that is on the screen selects the global one at once.
    EXPECT_EQ(chat->roomType, RoomType::global);
    chat->HideChat();
    here.Wait(1);
    // Both rooms were looked at, so nothing is left to count.
    EXPECT_EQ(unread(), "");

    chat->simpleManager->OnJoinRoom(tournament);
    chat->ShowChat();
    here.Wait(1);
    // Joining again makes a new room with a new tab, so it is looked up afresh.
    here.Tap(chat->simpleManager->GetContainer(RoomType::custom, tournament)->TabButton);
    chat->HideChat();
    here.Wait(1);
    // This time the panel is closed: only the remembered section is corrected, and the next
    // opening must follow it.
    chat->simpleManager->OnLeaveRoom(tournament);
    chat->ShowChat();
    EXPECT_EQ(chat->roomType, RoomType::global) << "the room that was open is over";
}

TEST(ChatManagerTest, HearsWhatTheFamilyAskedForOverALostConnection) {
    InterfaceScene here;
    Realm& realm = here.Server();
    std::string member;
    auto wish = [&](const char* id) {
        realm.Run([&] {
            auto& player = realm.FindPlayer(member);
            Families::Edit(player).unitWishes.Add({id, member, "", 0, 10, player.Now() + 60'000, {}});
        });
    };
    auto reconnect = [&] {
        realm.clock.Advance(1);
        // Joining runs on a thread of its own, and get() waits for its end before the scene goes
        // on.
        std::async(std::launch::async, [&] { realm.Join(here.PlayerId()); }).get();
        here.Wait(4);
    };
    realm.Run([&] {
        // The wishes come from another player, who founds the family before ours enters it.
        auto& player = realm.CreatePlayer();
        member = player.id;
        FamilyState family;
        family.name = "Owls";
        Families::Enter(realm.FindPlayer(here.PlayerId()), Families::Found(player, family));
    });
    wish("first");
    here.Restart();
    auto chat = ChatManager::Instance;
    auto room = chat->simpleManager->GetContainer(RoomType::alliance);
    EXPECT_EQ(chat->notif_donations, 1);
    // An empty page brings no unseen lines. Passing on that zero would also clear the wishes,
    // which the next check rules out.
    chat->InitializeChatHistory(R"({"room": "alliance", "messages": []})");
    EXPECT_EQ(chat->notif_donations, 1) << "nobody has looked yet";
    Player::Current()->MutedPlayers().Add("rude");
    // The time lies far ahead, so only the muted sender can keep this line from being counted.
    chat->InitializeChatHistory(
        R"({"room": "alliance", "messages": [{"id": "1", "time": 9e15, "msg": "Hey", "user": {"id": "rude"}}]})");
    EXPECT_EQ(chat->notif_alliance, 0) << "a line that isn't shown";
    int lines = room->_rows.Count();

    wish("second");
    reconnect();
    // Just one row more: the first wish is not added again by the new connection.
    EXPECT_EQ(room->_rows.Count(), lines + 1);
    EXPECT_EQ(chat->notif_donations, 2);

    auto hey = Line("alliance", "Hey");
    // A real time, since the tiny one from Line would be too old to count as unseen.
    hey->time = realm.clock.Now();
    chat->AddToChat(hey);
    realm.clock.Advance(1000);
    here.Restart();
    Json messages = Json::List();
    messages.Add(ToJson(*hey));
    // The restart made a new manager, so Instance is asked again here, and the room below too.
    ChatManager::Instance->InitializeChatHistory(Json::Object("room", "alliance", "messages", messages).Write());
    EXPECT_EQ(ChatManager::Instance->notif_alliance, 1) << "what nobody looked at waits over a restart";
    room = ChatManager::Instance->simpleManager->GetContainer(RoomType::alliance);

    realm.Run([&] { Families::Leave(realm.FindPlayer(here.PlayerId())); });
    // The player left on the server's side; the game learns it with the new connection and empties
    // the family's room.
    reconnect();
    EXPECT_FALSE(Player::hasFamily());
    EXPECT_TRUE(room->_rows.Empty());
}

TEST(ChatManagerTest, LinesNameTheBenefitsOfFamilies) {
    InterfaceScene here;
    // Text without a known benefit, or with a brace that isn't closed, must come back as it was.
    for (std::string unchanged : {"{name_NONE1}", "{name}", "2 < {3", "{name_ADA1"})
        EXPECT_EQ(ServerChatResponse::WithTags(unchanged), unchanged);
    // Both tags are replaced, and the doubled braces go as well; the name is put in quotes.
    std::string both = ServerChatResponse::WithTags("Took {{name_ADA1}}: {description_ADA1}!");
    EXPECT_EQ(both.find_first_of("{}"), both.npos) << both;
    EXPECT_TRUE(both.starts_with("Took \"")) << both;
}

TEST(ChatManagerTest, WhatOneSaysAgainAndAgainStandsThereOnce) {
    InterfaceScene here;
    auto chat = ChatManager::Instance;
    for (auto text : {"gg", "gg", "gg", "Well fought", "gg"}) chat->AddToChat(Line("global", text));
    auto room = chat->simpleManager->GetContainer(RoomType::global);
    chat->ShowChat();
    here.Wait(1);
    // Only neighbours are stacked: three times gg, the line between, and the last gg make three.
    EXPECT_EQ(room->list->Count(), 3);
    EXPECT_EQ(room->list->Shown(0)->GetBelow<ChatMessage>(true)->text->Text(), "gg (x3)");
    // The rows still hold each message, newest first, so the last one is the oldest gg, and its
    // stack falls from three to two.
    chat->RemoveMessageById(room->_rows.Last()->id);
    here.Wait();
    EXPECT_EQ(room->list->Shown(0)->GetBelow<ChatMessage>(true)->text->Text(), "gg (x2)");
}

TEST(ChatManagerTest, TellsAgesAndBlockedPlayersAsTheyAreNow) {
    InterfaceScene here;
    auto chat = ChatManager::Instance;
    auto line = Line("global", "Hello");
    line->time = TimeHelper::GameTimestamp();
    chat->AddToChat(line);
    chat->ShowChat();
    here.Wait(1);
    chat->HideChat();
    // Seventy seconds pass with the panel closed, so the age must be worked out anew on opening to
    // read one minute.
    for (int i = 0; i < 70; i++) here.Wait(1);
    chat->ShowChat();
    here.Wait(1);
    auto room = chat->simpleManager->GetContainer(RoomType::global);
    EXPECT_TRUE(room->list->Shown(0)->GetBelow<ChatMessage>(true)->time->Text().starts_with("1m"));

    auto somebody = New<ServerChatResponseUser>();
    here.Server().Run([&] { somebody->id = here.Server().CreatePlayer().id; });
    chat->SetMuted(somebody, true);
    here.Wait(1);
    here.Tap(here.Find<UIGameButton>("blockedTab"));
    here.Wait(1);
    EXPECT_EQ(chat->blockedCount->Text(), "1/50");
    here.Tap(here.Find<UIGameButton>("unblock"));
    here.Wait(1);
    // Closing drops the question, so the player is still blocked. The chat comes back on the block
    // list, and unblocking has to be asked and confirmed again.
    chat->HideChat();  // before the question is answered
    here.Wait(1);
    chat->ShowChat();
    here.Wait(1);
    here.Tap(here.Find<UIGameButton>("unblock"));
    here.Wait(1);
    here.Tap(here.Find<UIGameButton>("buttonYellow"));
    here.Wait(1);
    EXPECT_EQ(chat->blockedCount->Text(), "0/50");
    EXPECT_TRUE(chat->nobodyBlocked->IsActive());

    // Goes past SetMuted, so the block list never held this player; unmuting must work all the
    // same.
    Player::Current()->mutedPlayers.Add(somebody->id);  // as the server tells it at the start
    EXPECT_TRUE(chat->IsMuted(somebody->id));
    chat->SetMuted(somebody, false);
    EXPECT_FALSE(chat->IsMuted(somebody->id));
}

TEST(ChatManagerTest, ShowsThePlayersOwnLineWhereverHeWasReading) {
    InterfaceScene here;
    auto chat = ChatManager::Instance;
    for (int i = 0; i < 40; i++) chat->AddToChat(Line("global", "Line " + ToText(i)));
    chat->ShowChat();
    here.Wait(1);
    auto& list = *chat->simpleManager->GetContainer(RoomType::global)->list;
    // Moves away from the newest line, so that a jump to the end would be noticed.
    list.MoveTo(3, -20);
    here.Wait();
    Vector2 place = list.View()->Content()->AnchoredPosition();
    chat->AddToChat(Line("global", "Somebody else's"));
    here.Wait();
    EXPECT_EQ(list.View()->Content()->AnchoredPosition(), place);
    auto own = Line("global", "Mine");
    own->user->id = here.PlayerId();
    chat->AddToChat(own);
    here.Wait();
    // Forty lines, somebody else's and the player's own make 42; the last one shown is the newest.
    EXPECT_EQ(list.FirstShown() + list.ShownCount(), 42);
}

TEST(ChatManagerTest, TakesALongerMessageAsLongAsTheRoomDoes) {
    InterfaceScene here;
    auto chat = ChatManager::Instance;
    chat->ShowChat();
    here.Wait(1);
    chat->OnButtonChatMessage();
    here.Wait(1);
    auto asked = here.Window<UIWindowTextInput>()->ViewInstance<UITextInputView>();
    EXPECT_EQ(asked->_headerText->Text(), "A longer message");
    asked->_input->SetText(std::string(1000, 'a'));
    // Of 1000 letters only as many stay as the global room takes, because the window got its limit
    // from the input.
    EXPECT_EQ(int(asked->_input->Text().size()), chat->maxCharacters_Global);
}
