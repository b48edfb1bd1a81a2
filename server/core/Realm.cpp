/*
 * Runs the game as transactions on one SQLite database and keeps players and families in memory
 * between them. `Handle` finds the handler of a request and `Answer` calls it inside `Run`, which
 * commits the changed documents and only then sends the messages collected in the outbox. When
 * something throws, the database, the documents in memory and the outbox all go back together.
 * State may be changed only inside `Run`, and references to players shouldn't outlive it, since
 * idle ones are dropped at its end.
 */
#include "server/core/Realm.h"

#include <future>

#include "base/Dates.h"
#include "base/Digest.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "server/core/Subjects.h"

// New tables come by themselves. Who changes one that players have already adds the step to `Prepare` and raises the
// version.
static constexpr const char* tables = R"(
CREATE TABLE IF NOT EXISTS meta (key TEXT PRIMARY KEY, value) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS device (digest TEXT PRIMARY KEY, player TEXT NOT NULL) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS signed_in (device TEXT PRIMARY KEY, player TEXT NOT NULL) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS session (
    digest TEXT PRIMARY KEY, player TEXT NOT NULL, expires INTEGER NOT NULL, device TEXT NOT NULL) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS session_expires ON session (expires);
CREATE TABLE IF NOT EXISTS login (digest TEXT PRIMARY KEY, player TEXT NOT NULL, email TEXT NOT NULL) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS player (
    id TEXT PRIMARY KEY, name TEXT NOT NULL, name_key TEXT NOT NULL UNIQUE, tag TEXT NOT NULL UNIQUE,
    avatar TEXT NOT NULL, family TEXT NOT NULL, hq_level INTEGER NOT NULL, power INTEGER NOT NULL,
    rank INTEGER NOT NULL, shield_until INTEGER NOT NULL, last_seen INTEGER NOT NULL, created_at INTEGER NOT NULL,
    is_neighbour INTEGER NOT NULL, frame TEXT NOT NULL DEFAULT '',
    country TEXT NOT NULL DEFAULT '');
DROP INDEX IF EXISTS player_rank;
CREATE INDEX IF NOT EXISTS player_by_rank ON player (rank DESC, power DESC, id);
DROP INDEX IF EXISTS player_family;
CREATE INDEX IF NOT EXISTS player_by_family ON player (family);
CREATE TABLE IF NOT EXISTS family (
    id TEXT PRIMARY KEY, name_key TEXT NOT NULL UNIQUE, tag TEXT NOT NULL UNIQUE, open INTEGER NOT NULL,
    members INTEGER NOT NULL, power INTEGER NOT NULL, rank INTEGER NOT NULL) WITHOUT ROWID;
CREATE TRIGGER IF NOT EXISTS family_follows_members AFTER UPDATE OF power, rank ON player
    WHEN new.family != '' AND (new.power != old.power OR new.rank != old.rank) BEGIN
    UPDATE family SET power = power + new.power - old.power, rank = rank + new.rank - old.rank WHERE id = new.family;
END;
CREATE TABLE IF NOT EXISTS document (
    owner TEXT NOT NULL, subject TEXT NOT NULL, body TEXT NOT NULL, PRIMARY KEY (owner, subject)) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS score (
    event TEXT NOT NULL, owner TEXT NOT NULL, value INTEGER NOT NULL, meta TEXT NOT NULL,
    PRIMARY KEY (event, owner)) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS purchase (
    order_id TEXT PRIMARY KEY, player TEXT NOT NULL, product TEXT NOT NULL, time INTEGER NOT NULL,
    answer TEXT NOT NULL) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS battle (
    id TEXT PRIMARY KEY, kind TEXT NOT NULL, attacker TEXT NOT NULL, defender TEXT NOT NULL, started INTEGER NOT NULL,
    ended INTEGER NOT NULL, village BLOB NOT NULL, reply BLOB NOT NULL, summary TEXT NOT NULL);
CREATE INDEX IF NOT EXISTS battle_started ON battle (started);
CREATE INDEX IF NOT EXISTS battle_attacker ON battle (attacker, ended);
CREATE INDEX IF NOT EXISTS battle_defender ON battle (defender, ended);
CREATE TABLE IF NOT EXISTS favorite (
    player TEXT NOT NULL, battle TEXT NOT NULL, attack INTEGER NOT NULL, PRIMARY KEY (player, battle)) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS favorite_battle ON favorite (battle);
CREATE TABLE IF NOT EXISTS message (
    id INTEGER PRIMARY KEY, player TEXT NOT NULL, system INTEGER NOT NULL, time INTEGER NOT NULL, read INTEGER NOT NULL,
    owed INTEGER NOT NULL, invitation TEXT NOT NULL, body TEXT NOT NULL);
CREATE INDEX IF NOT EXISTS message_player ON message (player, system, time);
CREATE TABLE IF NOT EXISTS chat (
    id INTEGER PRIMARY KEY, room TEXT NOT NULL, time INTEGER NOT NULL, body TEXT NOT NULL);
CREATE INDEX IF NOT EXISTS chat_room ON chat (room, time);
CREATE TABLE IF NOT EXISTS listing (
    id TEXT PRIMARY KEY, seller TEXT NOT NULL, holding TEXT NOT NULL, collection TEXT NOT NULL, price INTEGER NOT NULL,
    earns INTEGER NOT NULL, created INTEGER NOT NULL, days INTEGER NOT NULL);
CREATE INDEX IF NOT EXISTS listing_seller ON listing (seller);
CREATE INDEX IF NOT EXISTS listing_collection ON listing (collection, price);
CREATE TABLE IF NOT EXISTS holding (
    collection TEXT NOT NULL, owner TEXT NOT NULL, items INTEGER NOT NULL, PRIMARY KEY (collection, owner)) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS trade (
    id INTEGER PRIMARY KEY, time INTEGER NOT NULL, kind TEXT NOT NULL, collection TEXT NOT NULL, giver TEXT NOT NULL,
    taker TEXT NOT NULL, price INTEGER NOT NULL);
CREATE INDEX IF NOT EXISTS trade_collection ON trade (collection);
CREATE INDEX IF NOT EXISTS trade_giver ON trade (giver);
CREATE INDEX IF NOT EXISTS trade_taker ON trade (taker);
CREATE TABLE IF NOT EXISTS liked (base TEXT NOT NULL, player TEXT NOT NULL, PRIMARY KEY (base, player)) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS picture (
    id TEXT PRIMARY KEY, owner TEXT NOT NULL, time INTEGER NOT NULL, file BLOB NOT NULL);
CREATE INDEX IF NOT EXISTS picture_owner ON picture (owner);
CREATE TABLE IF NOT EXISTS feedback (time INTEGER NOT NULL, player TEXT NOT NULL, message TEXT NOT NULL);
CREATE INDEX IF NOT EXISTS feedback_player ON feedback (player, time);
CREATE TABLE IF NOT EXISTS report (
    id INTEGER PRIMARY KEY, player TEXT NOT NULL, time INTEGER NOT NULL, changed INTEGER NOT NULL, type INTEGER NOT NULL,
    status INTEGER NOT NULL, priority INTEGER NOT NULL, subject TEXT NOT NULL, details TEXT NOT NULL, log BLOB NOT NULL);
CREATE INDEX IF NOT EXISTS report_player ON report (player, time);
CREATE INDEX IF NOT EXISTS report_changed ON report (changed);
CREATE TABLE IF NOT EXISTS report_message (
    id INTEGER PRIMARY KEY, report INTEGER NOT NULL, time INTEGER NOT NULL, support INTEGER NOT NULL, text TEXT NOT NULL,
    picture TEXT NOT NULL, film BLOB NOT NULL);
CREATE INDEX IF NOT EXISTS report_message_report ON report_message (report);
CREATE TABLE IF NOT EXISTS report_picture (id TEXT PRIMARY KEY, file BLOB NOT NULL);
INSERT OR IGNORE INTO meta VALUES ('version', 5);
)";

// Brings a database of any earlier version up to date, one step after the other: version 2 passes
// through 3 and 4 to 5. Each step raises the version in its own transaction, so an interrupted
// start repeats only the step that wasn't committed. The page size stands before the switch to
// WAL, since SQLite can't change it afterwards.
static void Prepare(SqlDatabase& database) {
    // After a power cut the last moments may be missing, but the file is whole; a killed server loses nothing.
    // Small pages, since most documents are small and are written whole.
    database.Script("PRAGMA page_size = 1024; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;");
    // Runs at each start, before the version is read. `INSERT OR IGNORE` writes version 5 only
    // into a new database; an older one keeps its number and goes through the steps below.
    database.Script((std::string("BEGIN IMMEDIATE;") + tables + "COMMIT;").c_str());
    int64_t version = database.One("SELECT value FROM meta WHERE key = 'version'").Long(0);
    // `CREATE TABLE IF NOT EXISTS` leaves an existing table as it is, so columns added later need
    // an `ALTER TABLE`, with a default for the rows already there.
    if (version == 1) {
        database.Script(
            "BEGIN IMMEDIATE; ALTER TABLE player ADD COLUMN frame TEXT NOT NULL DEFAULT '';"
            "ALTER TABLE player ADD COLUMN country TEXT NOT NULL DEFAULT '';"
            "UPDATE meta SET value = 2 WHERE key = 'version'; COMMIT;");
        version = 2;
    }
    // The `holding` table was created empty just above. It is filled with one row for each element
    // of `holdings` in the players' market documents.
    if (version == 2) {
        database.Script(
            "BEGIN IMMEDIATE; ALTER TABLE session ADD COLUMN device TEXT NOT NULL DEFAULT '';"
            "INSERT INTO holding SELECT json_extract(value, '$.collection'), owner, json_extract(value, '$.quantity') "
            "FROM document, json_each(body, '$.holdings') WHERE subject = 'MarketState';"
            "UPDATE meta SET value = 3 WHERE key = 'version'; COMMIT;");
        version = 3;
    }
    // `OR IGNORE` skips a row whose changed key would equal another one, since the keys are
    // unique. Such a row keeps its old name, and the step still goes through.
    if (version == 3) {  // names and lines from before labels were kept from following what is written in them
        database.Script(
            "BEGIN IMMEDIATE;"
            "UPDATE OR IGNORE player SET name = replace(replace(name, '<', '‹'), '>', '›'),"
            "name_key = replace(replace(name_key, '<', '‹'), '>', '›') WHERE name LIKE '%<%' OR name LIKE '%>%';"
            "UPDATE OR IGNORE family SET name_key = replace(replace(name_key, '<', '‹'), '>', '›');"
            "UPDATE document SET body = json_set(body, '$.name', replace(replace(json_extract(body, '$.name'), "
            "'<', '‹'), '>', '›'), '$.description', replace(json_extract(body, '$.description'), '<', '‹')) "
            "WHERE subject = 'FamilyState' AND (body LIKE '%<%' OR body LIKE '%>%');"
            "UPDATE chat SET body = replace(body, '<', '‹') WHERE body LIKE '%<%';"
            "UPDATE meta SET value = 4 WHERE key = 'version'; COMMIT;");
        version = 4;
    }
    // A family without players has no rows to sum, which gives NULL; `coalesce` makes it 0, as the
    // columns demand. From then on the trigger `family_follows_members` adds each change of a
    // member's power or rank.
    if (version == 4) {  // families kept the power and rank of the day on which somebody joined last
        database.Script(
            "BEGIN IMMEDIATE;"
            "UPDATE family SET (power, rank) = "
            "(SELECT coalesce(sum(power), 0), coalesce(sum(rank), 0) FROM player WHERE player.family = family.id);"
            "UPDATE meta SET value = 5 WHERE key = 'version'; COMMIT;");
        version = 5;
    }
    // Reached with another number when a newer server wrote the file, for one. Going on could
    // damage data whose form this code doesn't know.
    if (version != 5) throw Error("the database belongs to another version of the server");
}

// The order counts: `StartClock` reads the tables `player` and `meta`, so `Prepare` must come
// first. The dice get 64 random bits, so that each start rolls differently.
Realm::Realm(const RealmOptions& given) : options(given), database(given.database), content(given.content), dice(0) {
    uint64_t seed = 0;
    std::string bytes = RandomBytes(sizeof seed);
    std::memcpy(&seed, bytes.data(), sizeof seed);
    dice.Seed(seed);
    Prepare(database);
    if (options.database != ":memory:") database.CheckpointAside(options.database);
    // The combat tables are shared by the whole process, so a second realm in it finds them loaded
    // and skips this.
    if (!CombatTableManager::GetBuildingStats(HeadquartersId, 1)) CombatConfiguration::Load(given.content + "/config");
    Subjects::All();
    world_ = std::make_unique<Documents>(*this, "w");
    StartClock();
}
Realm::~Realm() = default;

// The game never goes back in time. But one start with a wrong calendar mustn't take it into the future for good.
void Realm::StartClock() {
    static constexpr int64_t minutes = 10 * 60'000;
    int64_t last = database.One("SELECT max(last_seen) FROM player").Long(0);
    int64_t calendar = Clock::UtcNow().UnixMilliseconds(), ahead = 0;
    // Up to ten minutes of difference pass without a word, and the clock simply starts at `last`.
    // Beyond that the start fails, unless the options allow any calendar or the server is in
    // development.
    if (last > calendar + minutes && !options.development) {
        std::string until = DateTime::FromUnixMilliseconds(last).Format("yyyy-MM-dd HH:mm");
        if (!options.anyCalendar)
            throw Error(
                Format("{0} was played until {1}, which is still to come. Correct this machine's calendar; if "
                       "it was wrong then, go on with an older copy.",
                       options.database, until));
        Log::Warning("The calendar was set back: the game goes on from " + until);
        // It stays as far ahead of the calendar, or no time would pass while nobody plays.
        ahead = database.One("SELECT value FROM meta WHERE key = 'ahead'").Long(0);
    }
    // Say the game stood at 3 January when the calendar was set back to 1 January: it starts at
    // the 3rd and stores two days as `ahead`. Started again when the calendar shows the 2nd, it
    // goes on from the 4th, so the day in between has passed in the game, too.
    clock.Start(std::max(last, calendar + ahead));
    database.Run("INSERT INTO meta VALUES ('ahead', ?) ON CONFLICT DO UPDATE SET value = excluded.value",
                 clock.Now() - calendar);
}

// ---- Transactions -------------------------------------------------------------------------------------------------

void Realm::Run(const std::function<void()>& run) {
    // A call from within a transaction joins it: it neither commits nor sends by itself, and an
    // exception that leaves the outer call undoes the work of both.
    if (running_) return run();
    clock.Read();
    transaction_++;
    running_ = true;
    try {
        database.Run("BEGIN IMMEDIATE");
        run();
        // Still before the commit, since making a refresh may settle and so change documents,
        // which must be stored with the rest.
        MakeRefreshes();
        Commit();
        // With `synchronous = NORMAL` a commit in WAL mode may still be lost in a power cut.
        // `Sync` closes that gap for the transactions that called `KeepForSure`.
        if (std::exchange(forSure_, false)) database.Sync();
    } catch (...) {
        running_ = forSure_ = false;
        Guard("rollback", [&] { Rollback(); });
        throw;
    }
    running_ = false;
    // Sent only after the commit, so no client hears of something that was rolled back. Idle
    // players are dropped last, when the transaction's references to them are no longer in use.
    SendAll();
    DropIdlePlayers();
}

// Two lists with different lives: `touched_` lasts until the transaction ends, `unwritten_` only
// until the next `Flush`. The flags on the owner keep it from entering a list twice.
void Realm::Touch(Documents& owner) {
    if (!running_) throw Error("the game's state changes in transactions only");
    if (!std::exchange(owner.isTouched_, true)) touched_.Add(&owner);
    if (!std::exchange(owner.isUnwritten_, true)) unwritten_.Add(&owner);
}

void Realm::MakeRefreshes() {
    // By index, since making a body may add further players to the list, which would invalidate an
    // iterator.
    for (int i = 0; i < refreshing_.Count(); i++) {
        ServerPlayer& player = *refreshing_[i];
        while (!player.refreshes_.Empty()) {  // what is settled for one may ask for another, or for the same again
            std::string push = *player.refreshes_.begin();
            player.refreshes_.Remove(push);
            player.Push(push, Subjects::RefreshBody(player, push));
        }
    }
    refreshing_.Clear();
}

void Realm::KeepForSure() { forSure_ = true; }

// `what` must name everything the answer depends on, as it is the only key. An answer kept at
// second 0 is served up to 9.999 and found anew at 10. The cache is emptied as a whole once it has
// grown past 10,000 entries, and when `find` throws, nothing is kept.
Json Realm::Recent(const std::string& what, const std::function<Json()>& find) {
    static constexpr int64_t fresh = 10'000;
    if (recent_.Count() > 10'000) recent_.Clear();
    if (auto found = recent_.Find(what); found && clock.Now() - found->time < fresh) return found->answer;
    Json answer = find();
    recent_.Set(what, {clock.Now(), answer});
    return answer;
}

// Writes the changes into the open transaction, so that queries in it see them. The flag falls
// before `Store`, so a later `Touch` lists the owner again. The owners stay in `touched_`, as a
// rollback still has to undo them.
void Realm::Flush() {
    for (auto* owner : std::exchange(unwritten_, {})) {
        owner->isUnwritten_ = false;
        owner->Store();
    }
}

List<Documents*> Realm::TakeTouched() {
    unwritten_.Clear();
    for (auto* owner : touched_) owner->isTouched_ = owner->isUnwritten_ = false;
    return std::exchange(touched_, {});
}

// The touched list is emptied only after COMMIT has succeeded. If a store or the COMMIT throws,
// `Rollback` still finds each owner there and can make it forget its changes.
void Realm::Commit() {
    for (auto* owner : touched_) owner->Store();  // also what was changed since a `Flush` by who still held it
    database.Run("COMMIT");
    for (auto* owner : TakeTouched()) owner->Committed();
}

void Realm::Rollback() {
    outbox_.Clear();
    for (auto* player : refreshing_) player->refreshes_.Clear();
    refreshing_.Clear();
    List<Documents*> touched = TakeTouched();
    // A full disk has ended the transaction already.
    if (database.IsInTransaction()) Guard("rollback", [&] { database.Run("ROLLBACK"); });
    // Must follow the ROLLBACK, because a player's `Forget` reads the row again and would
    // otherwise see the values being undone. A player without a row then has `createdAt` 0, by
    // which the loop below knows those created in this transaction.
    for (auto* owner : touched) owner->Forget();
    // Players who were created in it never existed.
    for (auto* owner : touched)
        if (auto player = As<ServerPlayer>(owner); player && player->face_.createdAt == 0)
            players_.Remove(std::string(player->id));
}

// The body becomes text right away, so later changes to it don't alter the message. An absent body
// is sent as an empty object.
void Realm::Send(const std::string& player, const std::string& name, const Json& body, bool first) {
    outbox_.Add({player, name, (body.Present() ? body : Json::Object()).Write(), first});
}

void Realm::SendAll() {
    // Taken out before sending, so a message added by what `send` sets off isn't mixed into the
    // list being walked. Without a `send` the messages are dropped.
    List<Message> messages = std::move(outbox_);
    outbox_.Clear();
    if (!send) return;
    // Two passes: the messages marked `first` go ahead, and within each group the order of the
    // outbox is kept.
    for (bool first : {true, false})
        for (auto& message : messages)
            if (message.first == first) send(message.player, message.name, message.json);
}

// ---- Requests -----------------------------------------------------------------------------------------------------

Json Realm::Handle(const std::string& id, const std::string& name, const Json& body) {
    // Finds the request's handler and runs it in one of two ways. Without a `start` it is a single
    // transaction. With one, `start` prepares the work in a first transaction, the work runs
    // outside of any, and `finish` books its result in a second. Between the two, other requests
    // may change the same player, so `finish` can't rely on what `start` saw.
    auto handler = Subjects::FindRequest(name);
    if (!handler) {
        // The name is whatever somebody sent.
        if (unknown_.Count() < 100 && unknown_.Add(name.substr(0, 60)))
            Log::Warning("Nobody answers the request " + Json(name.substr(0, 60)).Write());
        return Answer(id, name, body, true, [](ServerPlayer&) -> Json { throw Refusal("UNKNOWN_REQUEST"); });
    }
    if (!handler->start)
        return Answer(id, name, body, handler->answered, [&](ServerPlayer& player) {
            ::Request request{player, *this, body};
            return handler->run(request);
        });

    std::function<std::string()> work;
    // Not answered here, since success only means that the work can begin. If `start` refuses,
    // `work` stays empty and the refusal, which `Answer` has already sent, is returned.
    Json refused = Answer(id, name, body, false, [&](ServerPlayer& player) {
        ::Request request{player, *this, body};
        work = handler->start(request);
        return Json();
    });
    if (!work) return refused;
    // Captures copies, since with `aside` it may run after this call has returned. The player is
    // looked up again by id for the same reason.
    auto finish = [this, id, name, body, handler](const std::string& result) {
        return Answer(id, name, body, true, [&](ServerPlayer& player) {
            ::Request request{player, *this, body};
            return handler->finish(request, result);
        });
    };
    // On a thread of its own even then: a battle tells its thread all that happens in it, and there may be listeners.
    if (!aside) return finish(std::async(std::launch::async, work).get());
    // The caller gets an empty result now; the client's answer goes out through the outbox when
    // `finish` has committed.
    aside(std::move(work), [finish](const std::string& result) { finish(result); });
    return {};
}

// A refusal is always told, unless the client waits for nothing.
Json Realm::Answer(const std::string& id, const std::string& name, const Json& body, bool answered,
                   const std::function<Json(ServerPlayer&)>& run) {
    // Wraps a handler in a transaction and turns its result or its exception into the client's
    // answer. A `Refusal` gives its own code, while other exceptions are logged and shown as
    // SERVER_ERROR only. What is returned is the same answer that is sent, or nothing if the
    // request isn't answered.
    Json answer = Json::Object("success", true);
    // Gives the client back its own marks, by which it can match the answer to its request. Only
    // numbers and texts of at most 100 bytes are returned, so that an answer can't be blown up
    // through them.
    auto echo = [&] {
        for (const char* key : {"clientTimestamp", "requestKey"})
            if (Json told = body[key]; told.IsNumber() || (told.IsText() && told.RawText().size() <= 100))
                answer.Set(key, told);
    };
    std::string refusal;
    try {
        Run([&] {
            Json fields = run(FindPlayer(id));
            for (auto& [key, value] : fields.Members()) answer.Set(key, value);
            echo();
            // Put in front, so the answer precedes the pushes that the handler caused, except
            // those marked `first`. As part of the outbox it vanishes if the commit fails, and the
            // failure below is told instead.
            if (answered) outbox_.Insert(0, {id, name, answer.Write()});
        });
        return answered ? answer : Json();
    } catch (const Refusal& error) {
        refusal = error.what();
    } catch (...) {
        LogFailure("request " + name);
        refusal = "SERVER_ERROR";
    }
    auto handler = Subjects::FindRequest(name);
    if (handler && !handler->answered) return {};
    // Built anew, since the fields set before a failed commit may describe things that didn't
    // happen.
    answer = Json::Object("success", false, "error_code", refusal);
    echo();
    if (send) send(id, name, answer.Write());
    // The client may have shown the result before it was refused. These refreshes bring it back to
    // the true state, each in its own transaction, as the failed one is over.
    for (auto& push : handler ? handler->corrections : List<std::string>()) Run([&] { FindPlayer(id).Refresh(push); });
    return answer;
}

void Realm::Join(const std::string& id) {
    Run([&] {
        ServerPlayer& player = FindPlayer(id);
        if (player.online_) player.EditFace().lastSeen = clock.Now();  // over another line, before anybody missed him
        player.Push("Loading", Json::Object("percent", 50));
        Subjects::Joining(player);
        player.online_ = true;  // what happened until now stands in the home document
        player.Push("GetHomeData", Subjects::HomeDocument(player));
        Subjects::Joined(player);
        // Set late, so `Joining` and `Joined` can still see when a player who comes back was here
        // last.
        player.EditFace().lastSeen = clock.Now();
        player.Push("Loading", Json::Object("percent", 100));
    });
}

void Realm::Leave(const std::string& id) {
    Run([&] {
        ServerPlayer& player = FindPlayer(id);
        player.online_ = false;
        player.EditFace().lastSeen = clock.Now();
    });
}

// ---- Players ------------------------------------------------------------------------------------------------------

ServerPlayer& Realm::FindPlayer(const std::string& id) {
    // Returns the player in memory or loads it from the database. The reference stays good for the
    // running transaction, as idle players are dropped only after it.
    if (auto known = players_.Find(id)) {
        // The number of the transaction serves as the time of last use, by which `DropIdlePlayers`
        // sorts.
        lastUse_.Set(id, transaction_);
        return **known;
    }
    auto player = std::make_unique<ServerPlayer>(*this, id);
    player->faceChanged_ = true;
    player->Forget();  // reads the row
    // Zero means that there is no such row. The check stands before the player enters `players_`,
    // so unknown ids don't fill the memory.
    if (player->face_.createdAt == 0) throw Refusal("NOT_FOUND");
    ServerPlayer& found = *player;
    players_.Set(id, std::move(player));
    lastUse_.Set(id, transaction_);
    return found;
}

// Doesn't check that the family exists: an unknown id gives a new owner of documents, not a
// refusal.
Documents& Realm::Family(const std::string& id) {
    if (auto known = families_.Find(id)) return **known;
    auto family = std::make_unique<Documents>(*this, id);
    Documents& found = *family;
    families_.Set(id, std::move(family));
    return found;
}

List<ServerPlayer*> Realm::OnlinePlayers() const {
    List<ServerPlayer*> online;
    for (auto& [id, player] : players_)
        if (player->online_) online.Add(player.get());
    return online;
}

// Looks only in memory. Somebody who isn't loaded counts as offline, and no row is read for the
// question.
bool Realm::IsOnline(const std::string& id) const {
    auto player = players_.Find(id);
    return player && (*player)->online_;
}

ServerPlayer& Realm::CreatePlayer() {
    std::string id = NewId("p");
    auto player = std::make_unique<ServerPlayer>(*this, id);
    ServerPlayer& created = *player;
    players_.Set(id, std::move(player));
    lastUse_.Set(id, transaction_);
    NameAnew(created);
    // Setting `createdAt` makes the player real. If the transaction fails, no row remains, and
    // `Rollback` removes the entry made above.
    PlayerFace& face = created.EditFace();
    face.createdAt = face.lastSeen = clock.Now();
    return created;
}

void Realm::NameAnew(ServerPlayer& player) {
    PlayerFace& face = player.EditFace();
    do {  // letters and digits that nobody mistakes for each other
        static constexpr std::string_view signs = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
        face.tag.clear();
        // There are 32 signs, so each stands for 8 of the 256 byte values and all are equally
        // likely. The cast of a negative char keeps the remainder right: 0xFF gives 31, a Z.
        for (char byte : RandomBytes(7)) face.tag += signs[size_t(byte) % signs.size()];
        face.name = "Player" + face.tag;
    } while (!database.Ask("SELECT 1 FROM player WHERE tag = ? OR name_key = ?", face.tag, ToLower(face.name)).Empty());
}

// Counts each kind by itself in `meta`: without a row, "p" starts at 0 + 1 and gives "p1", then
// "p2". The counter belongs to the transaction, so a rollback takes the number back, too.
std::string Realm::NewId(const std::string& kind) {
    int64_t next = database.One("SELECT value FROM meta WHERE key = ?", "next " + kind).Long(0) + 1;
    database.Run("INSERT INTO meta VALUES (?, ?) ON CONFLICT DO UPDATE SET value = excluded.value", "next " + kind,
                 next);
    return kind + ToText(next);
}

// Players who are away are read from the database again when somebody needs them.
void Realm::DropIdlePlayers() {
    static constexpr int most = 4000;
    // Families have no time of last use, so they all go at once and are loaded again on demand.
    if (families_.Count() > most) families_.Clear();
    if (players_.Count() <= most) return;
    List<std::string> idle;
    for (auto& [id, player] : players_)
        if (!player->online_) idle.Add(id);
    idle.SortBy([&](const std::string& id) { return lastUse_[id]; });
    // Goes down to 3000 rather than just below 4000, so that the sorting isn't needed again after
    // the next few players. Those online stay: with 3500 online among 4001, the 501 idle ones go
    // and 3500 remain.
    for (int i = 0; i < idle.Count() && players_.Count() > most * 3 / 4; i++) {
        players_.Remove(idle[i]);
        lastUse_.Remove(idle[i]);
    }
}
