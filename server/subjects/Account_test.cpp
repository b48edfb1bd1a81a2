/*
 * Checks bug reports, names, deletion, countries and logins, each test in a TestRealm of its own.
 * A TestPlayer sends requests as a player would: Ask returns the answer, Refused the code of the
 * refusal, and Send takes a path and JSON text and answers a refusal in "message". Change reaches
 * the player's data directly, for what no request offers or shows.
 */
#include "base/Digest.h"
#include "server/core/Accounts.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Families.h"

TEST(Support, TalksWithPlayersAboutTheirOwnReports) {
    TestRealm realm;
    TestPlayer anna(realm), ben(realm);
    // The picture travels as a JSON list of byte values, the log as zipped Base64.
    Json report = Json::Object("type", 0, "priority", 2, "subject", "Boats", "des", "They fly", "screenshot",
                               "[255,216,255,1]", "logs", ToBase64(Gzip("a line")));
    anna.Send("/SendBugReport", report.Write());
    Json answer = Json::Object("reportId", "1", "message", "Still");
    // The report is Anna's, the first in this realm. To Ben it is as if it didn't exist.
    EXPECT_EQ(ben.Send("/CommentBugReport", answer.Write())["message"].Text(), "NOT_FOUND");
    anna.Send("/CommentBugReport", answer.Write());
    // Support's answer is written straight into the table. Its support = 1 has to come out as
    // isAdmin, the 1 at the end of "Nice1" below.
    realm.database.Run(
        "INSERT INTO report_message (report, time, support, text, picture, film) VALUES (1, 0, 1, 'Nice', '', '')");
    Json list = anna.Send("/BugReport", R"({"amount":50})")["reports"], first = list[0];
    EXPECT_EQ(first["description"].Text() + "|" + first["comments"][0]["message"].Text() + "|" +
                  first["comments"][1]["message"].Text() + ToText(first["comments"][1]["isAdmin"].Bool()),
              "They fly|Still|Nice1");
    std::string path = first["attachment"].Text();
    EXPECT_EQ(Subjects::Web(realm, path), "\xFF\xD8\xFF\x01");
    EXPECT_EQ(ben.Send("/BugReport", "")["reports"].Count(), 0);

    // With the report sent above, these thirty reach the day's limit at the latest, so the next
    // one must be refused.
    for (int i = 0; i < 30; i++) anna.Send("/SendBugReport", report.Write());
    EXPECT_EQ(anna.Send("/SendBugReport", report.Write())["message"].Text(), "enough_for_today");
    // 61 days later, and after a new report from Ben, Anna's reports are gone and the path to her
    // picture leads to nothing.
    realm.clock.Advance(61 * 86400);
    ben.Send("/SendBugReport", report.Write());
    EXPECT_EQ(anna.Send("/BugReport", "")["reports"].Count(), 0);
    EXPECT_EQ(Subjects::Web(realm, path), "");
    // A list as well formed as the first, but refused for the bytes it holds. It isn't the daily
    // limit, as Ben has sent just one.
    report.Set("screenshot", "[60,104,116,109,108]");
    EXPECT_EQ(ben.Send("/SendBugReport", report.Write())["message"].Text(), "INVALID_REQUEST");
}

TEST(Account, IsForgottenOnceItsNameWasTyped) {
    TestRealm realm;
    TestPlayer anna(realm), ben(realm);
    anna.Ask("SetName", Json::Object("name", "Annabel"));
    // Other capitals, a zero-width space, a mark that turns the writing direction and an invisible
    // filler all look like the taken name. The last one is four characters long but shows nothing.
    // The codes may differ, so any refusal will do.
    for (const char* same : {"ANNABEL", "Anna\u200Bbel", "\u202EAnnabel", "Annabel\u3164", "\u200B\u200B\u200B\u200B"})
        EXPECT_NE(ben.Refused("SetName", Json::Object("name", same)), "") << same;
    std::string tag;
    anna.Change([&](ServerPlayer& player) { tag = player.Face().tag; });
    // Takes the name that the deletion would give first, so it has to find another one.
    ben.Ask("SetName", Json::Object("name", "Player" + tag));  // which the leaver would have got
    anna.Ask("SendMessage", Json::Object("to", ben.id, "message", "Hello"));
    anna.Ask("chat:SendMessage", Json::Object("room", "global", "msg", "Hello"));
    ben.Change([&](ServerPlayer& player) {
        // Leaves an open application with Ben's family, which must vanish along with the account.
        Families::Apply(realm.FindPlayer(anna.id), Families::Found(player, {.name = "Night Owls", .tag = "owl"}), "");
    });
    // A part of the name isn't enough; the whole of it in small letters is, as the next line
    // shows.
    EXPECT_EQ(anna.Refused("DeleteAccount", Json::Object("username", "Anna")), "INVALID_REQUEST");
    anna.Ask("DeleteAccount", Json::Object("username", "annabel"));
    EXPECT_TRUE(ben.Ask("GetJoinRequests")["data"].Empty());
    for (const char* page : {"GetMessages", "chat:GetChatMessages"}) {
        // What was said stays readable for Ben, in private messages and in the chat, but no longer
        // under the old name.
        std::string read = ben.Ask(page, Json::Object("room", "global")).Write();
        EXPECT_TRUE(Contains(read, "Hello") && !Contains(read, "Annabel")) << read;
    }
    // Works only if the deletion has really given the name free.
    ben.Ask("SetName", Json::Object("name", "Annabel"));
    // The quotes make it match the whole id and not a part of a longer one.
    EXPECT_FALSE(Contains(ben.Ask("GetRecommendedUsers").Write(), "\"" + anna.id + "\""));
}

TEST(Account, ANameIsOnlyText) {
    TestRealm realm;
    // Names with markup or line breaks are refused as a whole. Nothing is cut out, so "Big"
    // doesn't become the name either.
    TestPlayer anna(realm);
    for (auto* name : {"<size=99>Big", "a<br>b<br>c", "two\nlines"})
        EXPECT_EQ(anna.Refused("SetName", Json::Object("name", name)), "INVALID_REQUEST") << name;
}

// The server's own players come when they are needed, and somebody may be called like one of them by then.
// The game looks for "T_BE", where cases aren't sold.
TEST(Account, LivesWhereItsPlayerSays) {
    TestRealm realm;
    TestPlayer anna(realm);
    anna.Ask("SetCountry", Json::Object("key", "BE"));
    // No country, so it is ignored without a refusal and BE remains.
    anna.Ask("SetCountry", Json::Object("key", "<b>"));
    anna.Change(
        [](ServerPlayer& player) { EXPECT_EQ(Subjects::HomeDocument(player)["player"]["country"].Text(), "T_BE"); });
}

TEST(Account, TakesNoNeighbourHisPlace) {
    TestRealm realm;
    TestPlayer anna(realm);
    // The name is taken before recommendations are first asked for, and these must still bring
    // somebody.
    anna.Ask("SetName", Json::Object("name", "Copper Lantern"));
    EXPECT_GT(anna.Ask("GetRecommendedUsers")["users"].Count(), 0);
}

TEST(Logins, EndTheOlderSessionOfTheirDeviceOnly) {
    TestRealm realm;
    std::string first = Accounts::Login(realm, "phone"), other = Accounts::Login(realm, "tablet");
    // Replaces only the session of the same device: the first one leads to nobody now, the
    // tablet's still to its player.
    std::string second = Accounts::Login(realm, "phone");
    EXPECT_EQ(Accounts::PlayerOf(realm, first), "");
    EXPECT_NE(Accounts::PlayerOf(realm, second), "");
    EXPECT_NE(Accounts::PlayerOf(realm, other), "");
}

TEST(Logins, LeadFromAnotherDeviceToTheSameAccount) {
    RealmOptions options;
    // Lets the made-up token below pass as a login. The realm further down goes without it.
    options.testLogins = true;
    TestRealm realm(options);
    TestPlayer anna(realm), ben(realm);
    Json login = Json::Object("idToken", "test-token-a", "email", "anna@example.com");
    EXPECT_FALSE(anna.Ask("RequestGuestLogin")["linked"].Bool());
    // Nobody has linked this login yet, so it leads to no account.
    EXPECT_EQ(ben.Refused("RequestWeb3AuthV2", login), "WEB3AUTH_ACCOUNT_NOT_FOUND");
    EXPECT_EQ(anna.Ask("RequestWeb3Link", login)["email"].Text(), "anna@example.com");
    // Anna has it already. Ben gets an ordinary answer that names the existing user, not a
    // refusal, and keeps his own wallet address.
    Json refused = ben.Ask("RequestWeb3Link", login);
    EXPECT_TRUE(refused["existingUser"].Present());
    EXPECT_FALSE(refused["walletAddress"].Text().empty()) << "Ben keeps his own";

    // Anna's account on Ben's tablet, until she signs out there.
    auto onTablet = [&] { return Accounts::PlayerOf(realm, Accounts::Login(realm, "tablet")); };
    // Each call logs the tablet in anew and tells whose account it leads to: first a guest's, then
    // Anna's, and after her logout the same guest's again.
    std::string guest = onTablet();
    login.Set("deviceId", "tablet");
    // Sent by the guest's session, with the device named in the login, so that the tablet itself
    // is led to Anna's account.
    EXPECT_TRUE(realm.Handle(guest, "RequestWeb3AuthV2", login)["restartNeeded"].Bool());
    EXPECT_EQ(onTablet(), anna.id);
    anna.Ask("Logout", login);
    EXPECT_EQ(onTablet(), guest);

    // Without test logins a guest counts as linked from the start, and linking isn't allowed.
    TestRealm usual;
    TestPlayer clara(usual);
    EXPECT_TRUE(clara.Ask("RequestGuestLogin")["linked"].Bool());
    EXPECT_EQ(clara.Refused("RequestWeb3Link", login), "NOT_ALLOWED");

    Json provider = Json::Object("key", "google");
    // Undoes the link made above, so a second attempt finds nothing to undo.
    anna.Ask("UnlinkProvider", provider);
    EXPECT_FALSE(anna.Ask("RequestGuestLogin")["linked"].Bool());
    EXPECT_EQ(anna.Refused("UnlinkProvider", provider), "NOT_FOUND");
}
