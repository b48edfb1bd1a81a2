/*
 * Lets the server's own players chat when it is quiet. Talk plays the next of twelve written talks
 * in the global room if nobody spoke lately, and schedules itself again until it finds nobody
 * online; Begin starts that chain. Answer replies to a player whose line no other online player
 * would read. Both choose keys of texts and leave the speaking to SayLater.
 */
#include "server/subjects/Smalltalk.h"

#include "server/core/Subject.h"
#include "server/subjects/Chat.h"
#include "server/subjects/Families.h"
#include "server/subjects/Neighbours.h"

struct SmalltalkState {  // of the world
    int64_t next = 0;    // when they go on
    int talk = 0;        // so many they have had
};
FIELDS(SmalltalkState, next, talk)

static constexpr int linesOf[] = {3, 2, 2, 2, 3, 2, 2, 2, 2, 2, 3, 2};  // "says_1a" to "says_12b"
static constexpr int hellos = 3, guesses = 4, remarks = 6;
static constexpr int64_t quiet = 3 * 60'000, longQuiet = 30 * 60'000;  // milliseconds

// An empty speaker matches everybody. A room without lines gives 0, which counts as a very long
// silence.
static int64_t LastLine(Realm& realm, const std::string& room, const std::string& speaker = "") {
    return realm.database
        .One("SELECT max(time) FROM chat WHERE room = ? AND (? = '' OR json_extract(body, '$.user_id') = ?)", room,
             speaker, speaker)
        .Long(0);
}
static void SayLater(Realm& realm, double seconds, const std::string& speaker, const std::string& room,
                     const std::string& key) {
    realm.later(seconds, [&realm, speaker, room, key] {
        realm.Run([&] {
            if (!realm.OnlinePlayers().Empty()) Chat::Say(realm.FindPlayer(speaker), room, "{says_" + key + "}");
        });
    });
}

// A talk now and then, as long as somebody is there and nobody else speaks.
static void Talk(Realm& realm) {
    auto online = realm.OnlinePlayers();
    auto& state = realm.World().Edit<SmalltalkState>();
    // The 0 lets Begin start a new chain if this one ends here. While a next talk is scheduled,
    // next lies ahead and Begin does nothing, so the chains don't multiply.
    state.next = 0;
    if (online.Empty()) return;
    double pause = 60 * realm.dice.Range(8, 15);
    if (realm.clock.Now() - LastLine(realm, "global") > quiet) {
        int talk = state.talk++ % int(std::size(linesOf));
        auto speakers = Neighbours::Near(realm, 2, online[0]->Face().hqLevel, {});
        double wait = 0;
        // The two speakers take turns, and the waits add up so that the lines keep their order.
        // The first talk has three lines: 1a and 1c by one speaker, 1b by the other.
        for (int i = 0; i < linesOf[talk]; i++) {
            wait += realm.dice.Range(5, 12);
            SayLater(realm, wait, speakers[i % 2], "global", ToText(talk + 1) + char('a' + i));
        }
    }
    state.next = realm.clock.Now() + int64_t(pause * 1000);
    realm.later(pause, [&realm] { realm.Run([&] { Talk(realm); }); });
}
void Smalltalk::Begin(Realm& realm) {
    // The time is over when they were interrupted: by the server's end, or since nobody was there any more.
    if (realm.later && realm.World().Get<SmalltalkState>().next < realm.clock.Now()) Talk(realm);
}

void Smalltalk::Answer(ServerPlayer& player, const std::string& room, const std::string& line) {
    Realm& realm = player.realm;
    bool isFamily = room == player.Face().family;
    for (auto* other : realm.OnlinePlayers())
        if (other != &player && (!isFamily || other->Face().family == room)) return;
    if (!realm.later || (room != "global" && !isFamily)) return;
    std::string speaker;
    if (isFamily) {
        // The first neighbour is taken, and each later one replaces the choice with a chance of
        // 0.3: of two, the second speaks in 3 of 10 cases.
        for (auto& member : Families::Of(player)->members)
            if (realm.FindPlayer(member.id).Face().isNeighbour && (speaker.empty() || realm.dice.Chance(0.3f)))
                speaker = member.id;
        if (speaker.empty()) return;
    } else {
        speaker = Neighbours::Near(realm, 1, player.Face().hqLevel, {})[0];
    }
    bool isQuestion = Contains(line, "?") || Contains(line, "؟") || Contains(line, "？");
    // This works only while the line being answered isn't stored yet; otherwise its own time would
    // be found and nobody would be greeted.
    bool isFirst = player.Now() - LastLine(realm, room, player.id) > longQuiet;
    auto one = [&](const char* kind, int count) { return kind + ToText(realm.dice.Range(0, count) + 1); };
    std::string key = isQuestion ? one("guess", guesses) : isFirst ? one("hello", hellos) : one("remark", remarks);
    SayLater(realm, realm.dice.Range(3, 8), speaker, room, key);
}
