/*
 * Checks what a realm promises to its subjects, by way of a tiny subject that counts notes and has
 * requests which succeed, refuse or break at chosen moments. The subject is a static object and
 * registers itself before the tests run. They send requests as a player and compare the pushes,
 * the documents in memory and the rows in the database. Tests that need a database file name it
 * after the process, so that runs side by side don't meet.
 */
#include <unistd.h>

#include <filesystem>

#include "base/Dates.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Families.h"

namespace {
struct NoteState {
    int count = 0, opened = 0;
    int64_t since = 0;
};
}  // namespace
FIELDS(NoteState, count, opened, since)

// A subject as small as they come; the tests below show what every subject may rely on.
static Subject notes("test notes", [](Subject& on) {
    // Without the present as `since`, the first settling would count the minutes since 1970.
    on.First<NoteState>([](ServerPlayer& player, NoteState& notes) {
        notes.count = 10;
        notes.since = player.Now();
    });
    on.Settle<NoteState>([](ServerPlayer& player) {  // one more each minute
        // 150 seconds give 150000 / 60000 = 2 minutes. `since` then moves on by 120000 and not to
        // the present, so that the other 30 seconds count towards the next minute.
        int64_t minutes = (player.Now() - player.Get<NoteState>().since) / 60000;
        if (minutes == 0) return;
        auto& notes = player.Edit<NoteState>();
        notes.count += int(minutes);
        notes.since += minutes * 60000;
    });
    on.Home([](ServerPlayer& player, Json& home) { home.Set("notes", player.Get<NoteState>().count); });
    on.Refresh("NotesChanged",
               [](ServerPlayer& player) { return Json::Object("count", player.Get<NoteState>().count); });
    on.OnDeed([](ServerPlayer& player, const Deed& deed) {
        if (deed.name == "TEST_TAKE") player.Edit<NoteState>().opened += deed.amount;
    });
    // The change, the refresh and the deed come before the check, so that a refusal has something
    // to undo. The amount is read after the `Flush`, hence an invalid one is refused in the middle
    // of a transaction, too.
    on.Request("TestTake", [](Request& request) {
        auto& notes = request.player.Edit<NoteState>();
        // `notes` stays in use after it: the subtraction below goes through the same reference and
        // must still reach the database.
        request.realm.Flush();  // what changes from here on is stored, too
        notes.count -= request.Amount("amount");
        request.player.Refresh("NotesChanged");
        request.player.Did("TEST_TAKE");
        if (notes.count < 0) throw Refusal("NOT_ENOUGH_RESOURCES");
        // Asked for last, this still reaches the player ahead of the answer, while `NotesChanged`,
        // asked for earlier, comes at the very end.
        request.player.PushFirst("Before", {});
        request.player.Push("After", {});
        return Json::Object("left", notes.count);
    });
    // Changes a document and, by its own statement, a table: both must share one fate. The 9000
    // letters use up the room quickly.
    on.Request("TestWrite", [](Request& request) {
        request.player.Edit<NoteState>().count++;
        request.realm.database.Run("INSERT INTO feedback VALUES (0, ?, ?)", request.player.id, std::string(9000, 'x'));
        return Json::Object();
    });
    // Leaves a new name, a new count and a new player behind before it fails; none of them may
    // survive.
    on.Request("TestBreak", [](Request& request) {
        request.player.EditFace().name = "Nobody";
        request.player.Edit<NoteState>().count = 99;
        request.realm.Flush();  // written, and yet it never happened
        request.realm.CreatePlayer();
        throw Error("broken");
    });
});

TEST(Realm, PlayersOfOlderServersStay) {
    std::string file = std::filesystem::temp_directory_path() / Format("velmo-older-{0}.db", getpid());
    std::filesystem::remove(file);
    {
        SqlDatabase older(file);
        // The table `player` lacks the columns `frame` and `country`, which `ServerPlayer::Store`
        // writes: opening the file has to add them.
        older.Script(
            "CREATE TABLE meta (key TEXT PRIMARY KEY, value) WITHOUT ROWID; INSERT INTO meta VALUES ('version', 1);"
            "CREATE TABLE player (id TEXT PRIMARY KEY, name TEXT, name_key TEXT, tag TEXT, avatar TEXT, family TEXT, "
            "hq_level INTEGER, power INTEGER, rank INTEGER, shield_until INTEGER, last_seen INTEGER, created_at "
            "INTEGER, is_neighbour INTEGER);"
            "CREATE TABLE session (digest TEXT PRIMARY KEY, player TEXT, expires INTEGER) WITHOUT ROWID;"
            "INSERT INTO player VALUES ('p1', '<b>Anna', '<b>anna', 'ABC', '21002', '', 3, 70, 450, 0, 1, 1, 0);"
            "CREATE TABLE document (owner TEXT, subject TEXT, body TEXT, PRIMARY KEY (owner, subject)) WITHOUT ROWID;"
            "INSERT INTO document VALUES ('p1', 'MarketState', "
            "'{\"holdings\":[{\"id\":\"item1\",\"collection\":\"c3001\",\"quantity\":4}]}');"
            "INSERT INTO document VALUES ('f1', 'FamilyState', "
            "'{\"name\":\"<i>Owls\",\"description\":\"\",\"level\":3}')");
    }
    RealmOptions options;
    options.database = file;
    // The first start finds no frame and stores one; the second must find it in the file that was
    // already brought up to date.
    for (int start = 0; start < 2; start++) {
        Realm realm(options);
        realm.Run([&] {
            auto& face = realm.FindPlayer("p1").EditFace();
            EXPECT_EQ(face.name + face.frame, start ? "‹b›Anna31002" : "‹b›Anna") << "no markup";
            EXPECT_EQ(face.rank, 450);
            face.frame = "31002";
            EXPECT_EQ(realm.Family("f1").Get<FamilyState>().name, "‹i›Owls");
            EXPECT_EQ(realm.Family("f1").Get<FamilyState>().level, 3);
        });
        Json owners = realm.Handle("p1", "GetMarketStatisticsTopOwner", Json::Object("top", 5))["results"];
        EXPECT_EQ(owners[0]["count"].Int(), 4);
    }
    std::filesystem::remove(file);
}

TEST(Realm, DoesntFollowAWrongCalendarIntoTheFuture) {
    RealmOptions options;
    options.database = std::filesystem::temp_directory_path() / Format("velmo-calendar-{0}.db", getpid());
    std::filesystem::remove(options.database);
    {
        Realm realm(options);
        // The player was last seen an hour ahead of the calendar, which is more than a realm
        // accepts unless `anyCalendar` is set.
        realm.Run([&] { realm.CreatePlayer().EditFace().lastSeen = realm.clock.Now() + 3'600'000; });
    }
    EXPECT_THROW(Realm{options}, Error);
    options.anyCalendar = true;
    // The realm is a temporary that ends with this expression, so the file is closed before the
    // next one opens it. The clock goes on about 3600000 ms ahead; the check leaves 10 minutes to
    // spare.
    int64_t began = Realm(options).clock.Now(), calendar = Clock::UtcNow().UnixMilliseconds();
    EXPECT_GT(began, calendar + 3'000'000);
    Clock::SetUtcNow(DateTime::FromUnixMilliseconds(calendar + 600'000));
    EXPECT_GT(Realm(options).clock.Now(), began + 500'000) << "time passes while nobody plays, too";
    Clock::UseDevice();
    std::filesystem::remove(options.database);
}

TEST(Realm, DoesAllOfARequestOrNothing) {
    TestRealm realm;
    TestPlayer anna(realm);
    EXPECT_EQ(anna.Pushed("GetHomeData")["notes"].Int(), 10);

    realm.sent.Clear();
    Json answer = anna.Ask("TestTake", Json::Parse(R"({"amount":4,"clientTimestamp":1700000000123,"requestKey":"k"})"));
    EXPECT_EQ(answer.Write(), R"({"success":true,"left":6,"clientTimestamp":1700000000123,"requestKey":"k"})");
    List<std::string> order;
    for (auto& message : realm.sent) order.Add(message.name);
    EXPECT_EQ(order, (List<std::string>{"Before", "TestTake", "After", "NotesChanged"}));
    EXPECT_EQ(anna.Pushed("NotesChanged")["count"].Int(), 6);
    std::string stored = realm.database.One("SELECT body FROM document WHERE subject = 'NoteState'").Text(0);
    EXPECT_EQ(Json::Parse(stored)["count"].Int(), 6);

    realm.sent.Clear();
    std::string name = anna.realm.FindPlayer(anna.id).Face().name;
    EXPECT_EQ(anna.Refused("TestTake", Json::Object("amount", 7)), "NOT_ENOUGH_RESOURCES");
    for (Json amount : {Json(0), Json(-5), Json(1e12), Json("x"), Json()})
        EXPECT_EQ(anna.Refused("TestTake", Json::Object("amount", amount)), "INVALID_REQUEST") << amount.Write();
    EXPECT_EQ(anna.Refused("NoSuchRequest"), "UNKNOWN_REQUEST");
    EXPECT_EQ(anna.Refused("TestBreak"), "SERVER_ERROR");
    // One for the amount 7, five for the invalid amounts, one for the unknown request and one for
    // the broken one: pushes asked for before a refusal were dropped.
    EXPECT_EQ(realm.sent.Count(), 8);  // the refusals
    EXPECT_EQ(realm.FindPlayer(anna.id).Face().name, name);
    EXPECT_EQ(anna.Get<NoteState>().count, 6);
    EXPECT_EQ(anna.Get<NoteState>().opened, 1);
    EXPECT_EQ(realm.database.One("SELECT count(*) FROM player").Int(0), 1);

    realm.clock.Advance(150);
    EXPECT_EQ(anna.Get<NoteState>().count, 8);
    realm.clock.Advance(30);
    EXPECT_EQ(anna.Get<NoteState>().count, 9);
}

// Until somebody makes room.
TEST(Realm, AFullDiskRefusesWhatChangesAndLosesNothing) {
    RealmOptions options;
    options.database = std::filesystem::temp_directory_path() / ("velmo-full-" + std::to_string(getpid()) + ".db");
    {
        TestRealm realm(options);
        TestPlayer anna(realm);
        // Memory and disk must tell the same: the notes in the document and the rows of `feedback`
        // grow by one with each write that succeeded.
        auto agrees = [&](int written) {
            EXPECT_EQ(anna.Get<NoteState>().count, 10 + written);
            EXPECT_EQ(realm.database.One("SELECT count(*) FROM feedback").Int(0), written);
        };
        int64_t pages = realm.database.One("PRAGMA page_count").Long(0);
        // Caps the file at 100 pages more than it has; beyond that SQLite reports a full disk.
        realm.database.Script(Format("PRAGMA max_page_count = {0}", pages + 100).c_str());
        int written = 0;
        while (written < 100 && anna.Refused("TestWrite").empty()) written++;
        EXPECT_GT(written, 5);
        EXPECT_LT(written, 12);
        EXPECT_EQ(anna.Refused("TestWrite"), "SERVER_ERROR");
        agrees(written);
        realm.database.Script("PRAGMA max_page_count = 1000000");
        anna.Ask("TestWrite");
        agrees(written + 1);
    }
    // In WAL mode SQLite keeps its log and shared memory beside the file; removing one that isn't
    // there is no error.
    for (const char* end : {"", "-wal", "-shm"}) std::filesystem::remove(options.database + end);
}
