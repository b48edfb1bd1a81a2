/*
 * Plays chat and inbox requests through a test realm with three players and checks the answers and
 * what is pushed to each of them. The fixture puts Anna and Ben into one family and leaves Mia
 * outside, so that a test can tell who hears a line from who is refused. The last test holds back
 * the realm's delayed work and runs it by hand, which makes the order of the neighbours' talk
 * certain.
 */
#include "server/core/TestRealm.h"
#include "server/subjects/Families.h"
#include "server/subjects/Inbox.h"

namespace {
// The realm stands before the players because they are built from it, and members are built in the
// order they are declared.
struct ChatTest : ::testing::Test {
    TestRealm realm;
    TestPlayer anna{realm}, ben{realm}, mia{realm};

    static Json Line(const std::string& text, const std::string& room) {
        return Json::Object("msg", text, "room", room);
    }
    // The text is empty for somebody who was sent nothing, so two players' texts can be joined and
    // checked at once.
    std::string Heard(TestPlayer& player) { return player.Pushed("chat:ReceivedMessage")["msg"].Text(); }
    void FoundFamily() {  // without Mia
        FamilyState family;
        family.name = "Night Owls";
        std::string id;
        anna.Change([&](ServerPlayer& player) { id = Families::Found(player, family); });
        ben.Change([&](ServerPlayer& player) { Families::Enter(player, id); });
        // Founding and entering push things of their own; they are cleared so that a test sees
        // only what it causes itself.
        realm.sent.Clear();
    }
};
}  // namespace

TEST_F(ChatTest, EachRoomHearsItsOwn) {
    FoundFamily();
    anna.Ask("chat:SendMessage", Line("Who is there?", "alliance"));
    // One check for two things: Ben has heard the line, and Mia's part is empty because she is in
    // no family.
    EXPECT_EQ(Heard(ben) + Heard(mia), "Who is there?");
    mia.Ask("chat:SendMessage", Line("<size=99>Hello <3", "global"));
    EXPECT_EQ(Heard(anna), "‹size=99>Hello <3") << "no markup";
    EXPECT_EQ(Heard(ben), Heard(anna));
    EXPECT_EQ(mia.Refused("chat:SendMessage", Line("Let me in", "alliance")), "NOT_ALLOWED");
    EXPECT_EQ(mia.Refused("chat:SendMessage", Line("Let me in", "f1")), "NOT_ALLOWED");

    // The newest comes first, so Anna's line stands before the notice that Ben has joined.
    Json page = ben.Ask("chat:GetChatMessages", Json::Object("time", "0", "room", "alliance"));
    EXPECT_EQ(page["messages"][0]["msg"].Text(), "Who is there?");
    EXPECT_EQ(page["messages"][1]["action"].Text(), "join-squad");

    // Four more lines pass after those Mia has already tried, and the next is refused. The bound
    // of 20 ends the loop should nothing ever be refused.
    int heard = 0;
    while (heard < 20 && mia.Refused("chat:SendMessage", Line("!", "global")).empty()) heard++;
    EXPECT_EQ(heard, 4);
    realm.clock.Advance(3);
    mia.Ask("chat:SendMessage", Line("?", "global"));
}

TEST_F(ChatTest, MessagesComeInPagesAndDebtsAreKept) {
    FoundFamily();
    ben.Change([](ServerPlayer& player) {
        for (int i = 0; i < 25; i++) Inbox::Tell(player, {ToText(i), "", "", {}, {}});
    });
    Json page = ben.Ask("GetMessages", Json::Object("time", 0, "isSystem", true));
    // Pages hold 20, the newest first: the first runs from "24" down to "5", and asking from the
    // time of its last entry goes on with "4". The second page then has 4, 3, 2, 1, 0 and the
    // welcome, six in all.
    Json next = ben.Ask("GetMessages", Json::Object("time", page["data"][19]["time"], "isSystem", true));
    EXPECT_EQ(page["data"][0]["title"].Text() + " " + next["data"][0]["title"].Text(), "24 4");
    EXPECT_EQ(next["data"].Count(), 6);  // the first is the server's welcome
    // Entry 2 is "22". It goes with what is older, while "24", "23" and the welcome stay, which
    // makes three. Deleting without a time then leaves the welcome alone.
    Json seen = Json::Object("type", "system", "until", page["data"][2]["time"]);
    EXPECT_EQ(ben.Ask("DeleteAllMessages", seen)["notificationRemaining"].Int(), 3) << "two have just come";
    EXPECT_EQ(ben.Ask("DeleteAllMessages", Json::Object("type", "system"))["notificationRemaining"].Int(), 1);

    ben.Change([](ServerPlayer& player) {
        for (int i = 0; i < 201; i++) Inbox::Tell(player, {ToText(i), "", "", {}, {}});
    });
    ben.Ask("DeleteAllMessages", Json::Object("type", "system"));
    page = ben.Ask("GetMessages", Json::Object("time", 0, "isSystem", true));
    EXPECT_EQ(page["data"].Count(), 1) << "nobody pushes out what is owed";

    anna.Ask("SendSquadMessage", Json::Object("message", "Tonight!"));
    ben.Ask("MutePlayer", Json::Object("id", mia.id));
    // Muting closes the letter box too, and the next lines show that it also keeps out invitations
    // to a family.
    Json letter = Json::Object("to", ben.id, "message", "Buy my gold", "source", "Chat");
    EXPECT_EQ(mia.Refused("SendMessage", letter), "NOT_ALLOWED");
    mia.Ask("MutePlayer", Json::Object("id", anna.id));
    EXPECT_EQ(anna.Refused("InviteUserToSquad", Json::Object("user_id", mia.id)), "NOT_ALLOWED");
    page = ben.Ask("GetMessages", Json::Object("time", 0, "isSystem", false));
    // Only the family's message is there, as Mia's refused letter has left no trace.
    EXPECT_EQ(page["data"].Count(), 1);
    EXPECT_EQ(page["data"][0]["subtitle"].Text(), "Night Owls");
}

TEST_F(ChatTest, NeighboursTalkWhereNobodyElseDoes) {
    List<std::function<void()>> waiting;
    // Nothing runs by itself from here on. Each piece of delayed work is put in the list, whatever
    // its delay, and the test calls it by its place.
    realm.later = [&](double, auto run) { waiting.Add(run); };
    anna.Ask("chat:authenticate");
    ben.Ask("chat:authenticate");
    EXPECT_EQ(waiting.Count(), 4);  // three lines, and the next talk
    waiting[2]();
    EXPECT_EQ(Heard(anna) + Heard(ben), "{says_1c}{says_1c}");
    // The talk sets up the one after it but adds no lines of its own, so the count rises by one
    // only.
    waiting[3]();
    EXPECT_EQ(waiting.Count(), 5);  // not while somebody has just spoken

    anna.Ask("chat:SendMessage", Line("Anybody here?", "global"));
    EXPECT_EQ(waiting.Count(), 5);  // Ben is
    realm.Leave(ben.id);
    realm.Leave(mia.id);
    anna.Ask("chat:SendMessage", Line("Anybody here?", "global"));
    // With the others gone, Anna's line has brought one more piece of work, the answer to her.
    waiting.Last()();
    EXPECT_TRUE(Heard(anna).starts_with("{says_guess")) << Heard(anna);
    realm.Leave(anna.id);
    // Place 4 is the talk that the one at place 3 set up. With nobody left it adds neither lines
    // nor a next talk, so the count stays at 6.
    waiting[4]();
    EXPECT_EQ(waiting.Count(), 6);
}
