#pragma once
#include "server/subjects/Goals.h"

// A run of a live event, as content/config/events/calendar.json sets it: the one that began last. Unix milliseconds.
struct EventRun {
    std::string key, group;
    int64_t start = 0, end = 0;  // 0: it never ran
    int64_t graceEnd = 0;        // rewards can be claimed until then
    int64_t next = 0;            // 0: it doesn't come again
    Json rules;                  // events/types/KEY.json; of a war its entry in the calendar

    bool Runs(int64_t now) const { return start && now < end; }
    bool InGrace(int64_t now) const { return start && end <= now && now < graceEnd; }
    bool IsPersonal() const { return next == 0; }  // each player has it once, in a time of his own
    // Under which the points of all players are kept.
    std::string Board() const { return IsPersonal() ? key : key + "@" + ToText(start); }
};

struct EventStanding {
    std::string player;
    int64_t value = 0;
};

struct Events {
    static EventRun Find(ServerPlayer& player, const std::string& key);  // refuses an unknown one
    static List<EventRun> OfGroup(ServerPlayer& player, const std::string& group);
    static EventRun Running(ServerPlayer& player, const std::string& key);  // refuses one that has ended
    static EventRun Paying(ServerPlayer& player, const std::string& key);   // or one that pays nothing any more
    // The client merges it into what it knows of the event.
    static void Tell(ServerPlayer& player, const std::string& key, const Json& meta, bool beforeAnswer = false);
    static void Score(ServerPlayer& player, const EventRun& run, int64_t value);
    static void Add(ServerPlayer& player, const EventRun& run, int points);           // to what he has in this run
    static void Join(ServerPlayer& player, const EventRun& run);                      // his place is paid at its end
    static void PayEnded(ServerPlayer& player);                                       // as whoever he is until now
    static int64_t Points(ServerPlayer& player, const EventRun& run);                 // what he has there
    static List<EventStanding> Standings(ServerPlayer& player, const EventRun& run);  // the best first
    // With the server's own players. `asBoard` says how the value is told, `isShown` which players stand on it.
    static Json Leaders(Request& request, const EventRun& run, const std::function<Json(int64_t)>& asBoard = {},
                        const std::function<bool(const std::string&)>& isShown = {});
    // Gives items that the client doesn't add by itself.
    static void Give(ServerPlayer& player, const std::string& item, int amount);
    static void Send(ServerPlayer& player, const Json& granted);  // which were granted already
};

// The kinds that are games of their own. `Meta` is what the client knows of the player's state.
struct DiceRolls {
    static Json Meta(ServerPlayer& player, const EventRun& run);
};
struct GemRolls {
    static Json Meta(ServerPlayer& player, const EventRun& run);
};
struct WaveEvents {
    static Json Meta(ServerPlayer& player, const EventRun& run);
    // A battle against the waves of this mission costs a coin when it belongs to an event that runs.
    static void Begin(ServerPlayer& player, const std::string& mission);
    static void Withdraw(ServerPlayer& player, const std::string& mission);  // it never came to a battle
    static bool IsFighting(ServerPlayer& player, const EventRun& run);
    static Json End(ServerPlayer& player, const std::string& mission, int waves, int seconds);  // its meta, or none
    static Json GiveLeftRewards(ServerPlayer& player, const EventRun& run);                     // that nobody claimed
};

// What families do together.
struct Showdowns {
    static Json Meta(ServerPlayer& player, const EventRun& run);
    static void TellPoints(Realm& realm, const std::string& family);  // which members bring and take along
    static int Place(ServerPlayer& player, const EventRun& run);      // of the player's family; 0: none
    static Json Families(Request& request, const EventRun& run);      // the best of them, of any event
};
struct FamilyTasks {
    static Json Meta(ServerPlayer& player, const EventRun& run);
};
// Members find clues by themselves.
struct ClueHunts {
    static Json Meta(ServerPlayer& player, const EventRun& run);
    static Json GiveLeftRewards(ServerPlayer& player, const EventRun& run);  // that nobody claimed
};
