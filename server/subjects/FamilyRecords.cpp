/*
 * Counts what each member brings a family, by kind, and ranks members within a family and families
 * against each other. Count adds an amount twice, to a running total and to today's record, and
 * MemberBoards turns these into boards for all time, seven days and today. TopFamilies uses
 * neither: it sums the player table in the database.
 */
#include "server/core/Subject.h"
#include "server/subjects/Families.h"

struct MemberRecord {
    std::string id;
    List<int> amounts = {0, 0, 0, 0};  // by `FamilyRecords::Kind`
};
struct FamilyDay {
    int64_t day = 0;
    List<MemberRecord> members;
};
struct FamilyRecordState {
    List<MemberRecord> ever;
    List<FamilyDay> days;  // the last ones, today's at the end
};
FIELDS(MemberRecord, id, amounts)
FIELDS(FamilyDay, day, members)
FIELDS(FamilyRecordState, ever, days)

static constexpr int64_t day = 24 * 3600 * 1000LL;
static constexpr int daysKept = 7;

static void Add(List<MemberRecord>& records, const std::string& member, int kind, int amount) {
    auto known = records.Find([&](auto& each) { return each.id == member; });
    if (!known) known = &records.Add({member});
    // The sum is made in 64 bits and stops at INT32_MAX, so a huge total stays at the top instead
    // of turning negative.
    known->amounts[kind] = int(std::min<int64_t>(int64_t(known->amounts[kind]) + amount, INT32_MAX));
}

void FamilyRecords::Count(ServerPlayer& member, Kind kind, int amount) {
    if (amount < 1) return;
    auto& records = member.realm.Family(member.Face().family).Edit<FamilyRecordState>();
    int64_t today = member.Now() / day;
    // With today as day 20000, days up to 19993 go and 19994 to 20000 stay, seven in all. This
    // runs only when something is counted, so a quiet family keeps older days and readers must
    // filter by date themselves.
    records.days.RemoveAll([&](auto& each) { return each.day <= today - daysKept; });
    if (records.days.Empty() || records.days.Last().day != today) records.days.Add({today, {}});
    Add(records.days.Last().members, member.id, kind, amount);
    Add(records.ever, member.id, kind, amount);
}

static Json Board(const List<MemberRecord>& records, int kind) {
    Json board = Json::List();
    // Since also makes records that are zero for some kinds; those members do not appear on that
    // kind's board.
    auto best = records.Where([&](auto& each) { return each.amounts[kind] > 0; });
    best.Sort([&](auto& a, auto& b) { return a.amounts[kind] > b.amounts[kind]; });
    for (auto& each : best) board.Add(Json::Object("userId", each.id, "value", each.amounts[kind]));
    return board;
}
static Json Boards(const char* type, const List<MemberRecord>& records) {
    return Json::Object("type", type, "family_experiance", Board(records, FamilyRecords::Experience), "donations",
                        Board(records, FamilyRecords::Donations), "family_cash", Board(records, FamilyRecords::Cash),
                        "help_requests", Board(records, FamilyRecords::Helps));
}
static List<MemberRecord> Since(const FamilyRecordState& records, int64_t firstDay) {
    List<MemberRecord> sums;
    for (auto& each : records.days)
        for (auto& member : each.day >= firstDay ? each.members : List<MemberRecord>())
            for (int kind = 0; kind < member.amounts.Count(); kind++) Add(sums, member.id, kind, member.amounts[kind]);
    return sums;
}

static Json MemberBoards(Request& request) {
    Json data = Json::List();
    if (!Families::Of(request.player)) return Json::Object("data", data);
    auto& records = request.realm.Family(request.player.Face().family).Get<FamilyRecordState>();
    int64_t today = request.player.Now() / day;
    data.Add(Boards("all_time", records.ever));
    // Six days back plus today, the same seven days that Count keeps.
    data.Add(Boards("weakly", Since(records, today - daysKept + 1)));
    data.Add(Boards("daily", Since(records, today)));
    return Json::Object("data", data);
}

// The best families by what their members have won: all, or those with somebody from the player's country.
static Json TopFamilies(Request& request) {
    static constexpr int shown = 100;
    FamilyNeighbours::Settle(request.realm);
    request.realm.Flush();
    std::string own = request.player.Face().family;
    // The answer shares its content with `entries`, so rows added later appear in it too.
    Json entries = Json::List(), answer = Json::Object("entries", entries);
    std::string country = request["type"].Text() == "local" ? request.player.Face().country : "";
    int position = 0;
    // An empty ?1 lets every family through. Otherwise max() is 1 as soon as one member's row has
    // that country or is marked is_neighbour. The order is by summed rank, then summed power, then
    // family, so that equal families have a fixed order.
    for (auto& row : request.realm.database.Ask(
             "SELECT family, count(*), sum(rank), sum(power) FROM player WHERE family != '' GROUP BY family HAVING "
             "?1 = '' OR max(country = ?1 OR is_neighbour) ORDER BY 3 DESC, 4 DESC, family",
             country)) {
        std::string id = row.Text(0);
        position++;
        // Column 2 counts from 0 and is the summed rank, the same that ORDER BY calls 3.
        if (id == own) answer.Merge(Json::Object("currentPosition", position, "currentScore", row.Long(2)));
        // The loop goes on after the hundredth row because the player's own family may stand
        // further down.
        if (position > shown) continue;
        auto& family = request.realm.Family(id).Get<FamilyState>();
        int rule = family.open ? 1 : 2;
        entries.Add(Json::Object("id", id, "name", family.name, "flag", family.flag, "members", row.Int(1),
                                 "members_max", Families::MemberLimit(request.realm, id), "type", rule, "status", rule,
                                 "min_power", family.minRank, "level", family.level, "power", row.Long(2), "position",
                                 position));
    }
    return answer;
}

static Subject familyRecords("familyRecords", [](Subject& on) {
    on.Request("GetFamilyLeaderBoard", MemberBoards);
    on.Request("TopSquads", TopFamilies);
});
