/*
 * Keeps families and everyone's place in them: founding, joining, leaving, applications,
 * invitations, roles, and what clients see of it. Membership is held twice, as Face().family on
 * the player and as an entry in FamilyState::members, and Register and Leave change both together.
 * Ways in end in Found or Enter, which call Register and then WriteRow, so that the family table
 * used for searching has fresh sums. An application is likewise held by both the player and the
 * family. Request handlers check rights through Use and Outranks, change the state, and then push
 * the change to members who are online.
 */
#include "server/subjects/Families.h"

#include "base/Dates.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Families.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Chat.h"
#include "server/subjects/Events.h"
#include "server/subjects/Inbox.h"
#include "server/subjects/Leagues.h"
#include "server/subjects/Neighbours.h"
#include "server/subjects/Uploads.h"

FIELDS(FamilyMembership, id, status, joinDate, donated, received, earned, used, usedDay)
FIELDS(FamilyApplicant, id, user, message, createdAt)
FIELDS(FamilyHelpWish, id, user, process, target, type, message, building, level, seconds, helpersLimit, createdAt,
       helpers)
FIELDS(FamilyUnitWish, id, user, message, used, total, createdAt, givers)
FIELDS(FamilyState, name, tag, description, flag, open, minRank, level, experience, cash, credits, techPoints,
       completionScore, bossLeftAt, members, applicants, helpWishes, unitWishes, nextWish)

struct FamilyInvitation {
    // Here from is the id of the inviting player and family the id of the family, so names and
    // flags are looked up when the invitation is shown.
    std::string id, from, family, message;
    int64_t createdAt = 0;
};
// What a player keeps beside any family.
struct FamilyPlayerState {
    // Oldest first, at most one for each family. Invite relies on the order when it drops entry 0
    // to make room.
    List<FamilyInvitation> invitations;
    // Family ids, oldest first. Each has its counterpart in that family's applicants, and both
    // have to go together.
    List<std::string> applied;  // families that haven't answered
    bool rewarded = false;      // for the first one
};
FIELDS(FamilyInvitation, id, from, family, message, createdAt)
FIELDS(FamilyPlayerState, invitations, applied, rewarded)

static constexpr int membersAtFirst = 20, mostInvitations = 20, mostApplicants = 50;
// In milliseconds, like Now(): a day is 86,400,000 and an invitation lasts 604,800,000.
static constexpr int64_t day = 24 * 3600 * 1000LL, invitationLasts = 7 * day;

// ---- Who belongs to it --------------------------------------------------------------------------------------------

static FamilyState& Existing(Realm& realm, const std::string& id) {
    // The row in the family table decides whether a family exists. Leave deletes it with the last
    // member, so an id that a client still remembers is refused here before its state is opened.
    if (realm.database.Ask("SELECT 1 FROM family WHERE id = ?", id).Empty()) throw Refusal("SQUAD_DONT_EXIST");
    return realm.Family(id).Edit<FamilyState>();
}

// Gives null for a player without a family, so callers have to test it. Edit refuses the request
// in that case instead.
Ptr<const FamilyState> Families::Of(ServerPlayer& player) {
    auto& family = player.Face().family;
    return family.empty() ? nullptr : &player.realm.Family(family).Get<FamilyState>();
}
FamilyState& Families::Edit(ServerPlayer& player) {
    if (player.Face().family.empty()) throw Refusal("NOT_ALLOWED");
    return player.realm.Family(player.Face().family).Edit<FamilyState>();
}
// Adds up the base of 20, the FAMILY_SIZE perk of the first member in the list and the family's
// own FAMILY_ROOM. With a perk of 5 and a room of 10 the limit is 35. A family without members has
// nobody to take the perk from, so that part is 0.
int Families::MemberLimit(Realm& realm, const std::string& family) {
    auto& members = realm.Family(family).Get<FamilyState>().members;
    return membersAtFirst +
           (members.Empty() ? 0 : ToInt(Perks::Family(realm.FindPlayer(members[0].id), "FAMILY_SIZE"))) +
           FamilyPerks::Value(realm, family, "FAMILY_ROOM");
}

// The row that families are searched by.
static void WriteRow(Realm& realm, const std::string& id) {
    // The sums below are read from the player table, so pending edits have to be in it first.
    // Otherwise somebody who has just joined or left would be counted wrongly.
    realm.Flush();
    auto& family = realm.Family(id).Get<FamilyState>();
    auto sums = realm.database.One("SELECT count(*), sum(power), sum(rank) FROM player WHERE family = ?", id);
    // The first call inserts the whole row. Later ones update only open, members, power and rank,
    // so name and tag keep what was written at founding.
    realm.database.Run(
        "INSERT INTO family VALUES (?1, ?2, ?3, ?4, ?5, ?6, ?7) ON CONFLICT (id) DO UPDATE SET open = ?4, "
        "members = ?5, power = ?6, rank = ?7",
        id, ToLower(family.name), family.tag, family.open, sums.Long(0), sums.Long(1), sums.Long(2));
}

// Takes the entry with this id out of the list and returns it, or returns nothing and leaves the
// list as it was. The copy is made before RemoveAt because found points into the list.
template <class T>
static std::optional<T> TakeById(List<T>& list, const std::string& id) {
    auto found = list.Find([&](auto& each) { return each.id == id; });
    if (!found) return {};
    T taken = *found;
    list.RemoveAt(found - list.Data());
    return taken;
}

// Clears only the family's side of an application and tells the members online that it is settled.
// The id in the player's applied list is left to the caller, as in Decline, which calls
// EndApplication next.
static void RemoveApplicant(Realm& realm, const std::string& family, const std::string& id) {
    TakeById(realm.Family(family).Edit<FamilyState>().applicants, id);
    Json seen = Json::List();
    seen.Add(id);
    Families::Tell(realm, family, Json::Object("type", "SeenJoinRequests", "invites", seen));
}
static void WithdrawApplication(ServerPlayer& player, const std::string& family) {
    // Loops over a copy, since RemoveApplicant takes entries out of the real list meanwhile.
    for (auto& applicant : List(player.realm.Family(family).Get<FamilyState>().applicants))
        if (applicant.user == player.id) RemoveApplicant(player.realm, family, applicant.id);
}

// The family has answered, or is no more.
static void EndApplication(ServerPlayer& player, const std::string& family) {
    // The player's side of an application, the counterpart to RemoveApplicant.
    player.Edit<FamilyPlayerState>().applied.Remove(family);
    player.Refresh("SentJoinRequests");
}
void Families::WithdrawApplications(ServerPlayer& player) {
    // The player's list is emptied first and the loop walks the old content, so nothing done on
    // the way can change what is being walked.
    for (auto& family : std::exchange(player.Edit<FamilyPlayerState>().applied, {}))
        WithdrawApplication(player, family);
    player.Refresh("SentJoinRequests");
}

// Makes the player a member with the given role, without checking for room or for an earlier
// family: that is up to the caller. The season is closed and the producers are settled while
// Face().family is still empty, so both reckon with the time before joining. Afterwards open
// applications and invitations are dropped, as a member can't use them.
static void Register(ServerPlayer& player, const std::string& family, int status) {
    Leagues::CloseSeason(player.realm);
    Home::SettleProducers(player);
    FamilyMembership member;
    member.id = player.id;
    member.status = status;
    member.joinDate = player.Now();
    player.realm.Family(family).Edit<FamilyState>().members.Add(member);
    player.EditFace().family = family;
    Families::WithdrawApplications(player);
    auto& own = player.Edit<FamilyPlayerState>();
    if (!own.invitations.Empty()) Inbox::Withdraw(player);
    own.invitations.Clear();
    player.Refresh("AllianceWar/State");
    Showdowns::TellPoints(player.realm, family);
}

// Stores the prepared state under a new id and enters the boss as its first member. The row is
// written last because its sums need the boss in the player table. Whether the name is free and
// the boss has no family yet is checked by Create before it calls this.
std::string Families::Found(ServerPlayer& boss, const FamilyState& family) {
    std::string id = boss.realm.NewId("f");
    boss.realm.Family(id).Edit<FamilyState>() = family;
    Register(boss, id, Boss);
    WriteRow(boss.realm, id);
    return id;
}

// The common way in for open families, admitted applicants and accepted invitations. It refuses
// players who have a family and families that are full: with a limit of 20, the 21st is turned
// away. Whether the family is open, or the player's rank is enough, is for callers to check.
void Families::Enter(ServerPlayer& player, const std::string& id) {
    if (!player.Face().family.empty()) throw Refusal("ALREADY_DONE");
    FamilyState& family = Existing(player.realm, id);
    if (family.members.Count() >= MemberLimit(player.realm, id)) throw Refusal("SQUAD_IS_FULL");
    Register(player, id, PlainMember);
    WriteRow(player.realm, id);
    // Needs the membership that Register has just made, because it looks the player up in the
    // family's list.
    TellMember(player);
    Chat::Notice(player, id, "join-squad");
    Chat::ShowFamily(player);
}

// Takes the player out of both places without telling the members, which Quit and Kick do in their
// own words. Season, events, producers and help wishes are settled first, while the player still
// counts as a member.
void Families::Leave(ServerPlayer& player) {
    Leagues::CloseSeason(player.realm);
    Events::PayEnded(player);  // what he has won with the family
    // A copy, because the string in the face is cleared below while the id is needed to the end.
    std::string id = player.Face().family;
    FamilyState& family = Edit(player);
    Home::SettleProducers(player);
    FamilyHelp::Withdraw(player);
    // From this moment TakeOver counts how long the family has been without a boss.
    if (family.Member(player.id)->status == Boss) family.bossLeftAt = player.Now();
    family.members.RemoveAll([&](auto& member) { return member.id == player.id; });
    player.EditFace().family.clear();
    player.Refresh("AllianceWar/State");
    Showdowns::TellPoints(player.realm, id);
    // The server's own players don't stay behind without anybody. They are free for the next family then.
    bool isForsaken = !family.members.Any(
        [&](auto& member) { return member.status == Boss || !player.realm.FindPlayer(member.id).Face().isNeighbour; });
    // Each call removes one of the server's players and finds the rest just as forsaken, so it
    // goes on until nobody is left. With two of them remaining, Leave runs twice more and the last
    // run deletes the row. The runs between write no row, as it is about to go.
    if (isForsaken && !family.members.Empty()) return Leave(player.realm.FindPlayer(family.members[0].id));
    if (!family.members.Empty()) return WriteRow(player.realm, id);
    // Without the row Existing refuses the id. The empty member list is what IsOpen goes by to see
    // that invitations to this family are void.
    player.realm.database.Run("DELETE FROM family WHERE id = ?", id);
    for (auto& applicant : List(family.applicants))  // nobody answers them any more
        EndApplication(player.realm.FindPlayer(applicant.user), id);
}

// ---- What clients are told ----------------------------------------------------------------------------------------

static Json MemberForClient(Realm& realm, const FamilyMembership& member) {
    ServerPlayer& player = realm.FindPlayer(member.id);
    auto& face = player.Face();
    // The server's own players are shown as online, with the present moment as their last login.
    bool online = player.Online() || face.isNeighbour;
    // The keys are sent as they are spelled here, so correcting one such as "doneted_troops" would
    // change the message that clients get.
    return Json::Object("id", member.id, "name", face.name, "doneted_troops", member.donated, "received_troops",
                        member.received, "status", member.status, "power", face.power, "rank", face.rank, "level",
                        face.hqLevel, "avatar", face.avatar, "avatarFrame", face.frame, "vipLevel",
                        Perks::VipLevel(player), "hasPremium", Perks::Premium(player), "totalDonations", 0,
                        "totalFamilyExperiance", member.earned, "last_login",
                        face.isNeighbour ? player.Now() : face.lastSeen, "isOnline", online, "headquarterLevel",
                        face.hqLevel, "joinDate", member.joinDate);
}

// What everybody may know of a family.
static Json ForAnybody(Realm& realm, const std::string& id) {
    auto& family = realm.Family(id).Get<FamilyState>();
    // Power and rank are the sums from the last WriteRow, whereas the members below are read live.
    // The two can differ until the row is written again.
    auto row = realm.database.One("SELECT power, rank FROM family WHERE id = ?", id);
    int limit = Families::MemberLimit(realm, id);
    Json members = Json::List();
    for (auto& member : family.members) members.Add(MemberForClient(realm, member));
    return Json::Object("id", id, "name", family.name, "tag", family.tag, "description", family.description, "emblem",
                        "", "type", family.open ? 1 : 2, "level", family.level, "experiance", family.experience,
                        "min_power", family.minRank, "power", row.Long(0), "maxMembers", limit, "max_members", limit,
                        "flag", family.flag, "elo", Json::Object("current", row.Long(1), "best", row.Long(1)),
                        "completionScore", family.completionScore, "members", members);
}

// Builds the full picture for a member: what everybody may see, merged with the treasury, wishes,
// perks and projects. Without a family it returns an empty Json, which the HomeDataPartSquad
// handler tests for.
Json Families::ForMember(ServerPlayer& player) {
    Realm& realm = player.realm;
    std::string id = player.Face().family;
    if (id.empty()) return {};
    // Both calls come before the state is read, so whatever they change is already in the answer.
    FamilyHelp::Settle(realm, id);
    FamilyNeighbours::Wish(realm, id);
    auto& family = realm.Family(id).Get<FamilyState>();
    Json sent = ForAnybody(realm, id), wishes = Json::List(), asked = Json::List(), benefits = Json::List();
    // All wishes go into helpRequests, while cachedHelpRequests holds just those that this player
    // made.
    for (auto& wish : family.helpWishes) {
        wishes.Add(FamilyHelp::HelpForClient(id, wish));
        if (wish.user == player.id)
            asked.Add(Json::Object("id", wish.target, "pID", wish.process, "level", wish.level));
    }
    for (auto& [benefit, level] : realm.Family(id).Get<FamilyBenefitState>().levels)
        benefits.Add(Json::Object("id", benefit, "level", level));
    sent.Merge(Json::Object("goldCoins", family.cash, "blackCredits", family.credits, "techPoints", family.techPoints,
                            "godfatherLeaveDate", family.bossLeftAt, "helpRequests", wishes, "cachedHelpRequests",
                            asked, "benefits", benefits, "giftCount", FamilyGifts::Unopened(player),
                            "weekDealResetDate", FamilyTrade::WeekEnds(player.Now())));
    sent.Set("perks", FamilyPerks::ForClient(realm, id));
    sent.Set("revenges", Battles::DefeatsOf(realm, id));
    sent.Set("bounties", FamilyBounties::ForClient(player));
    sent.Set("projects", FamilyProjects::ForClient(realm, id));
    return sent;
}

// The answer to somebody who has just become a member, so it has to be called after Enter or
// Found. The gold is granted once per player: the flag is kept with the player and not with the
// family, so a second family brings none and the answer then has no goldReward.
Json Families::Entrance(ServerPlayer& player) {
    Json answer = Json::Object("squadData", ForMember(player), "cooldown", FamilyProjects::Timeouts(player));
    bool& rewarded = player.Edit<FamilyPlayerState>().rewarded;
    if (!rewarded) {
        Purse::Grant(player, ResourceType::Gold, Rules::FirstFamilyGift);
        answer.Set("goldReward", Rules::FirstFamilyGift);
    }
    rewarded = true;
    return answer;
}

// Reaches only members who are online. The others get the current state from ForMember when they
// next load it. Somebody who has already left is no longer in the list and hears nothing, so the
// order of Leave and Tell matters.
void Families::Tell(Realm& realm, const std::string& family, const Json& push, const std::string& except) {
    for (auto& member : realm.Family(family).Get<FamilyState>().members)
        if (member.id != except && realm.IsOnline(member.id)) realm.Send(member.id, "SquadUpdated", push);
}
void Families::Tell(Realm& realm, const std::string& family, const std::string& type, const Json& data,
                    const std::string& except) {
    Tell(realm, family, Json::Object("type", type, "data", data), except);
}
// Sends the member's whole entry to the family, the member included. Call it after the change,
// because it reads the state as it is now.
void Families::TellMember(ServerPlayer& player) {
    auto member = Edit(player).Member(player.id);
    Tell(player.realm, player.Face().family, "UpdateMember", MemberForClient(player.realm, *member), "");
}

void Families::TellMemberLimit(Realm& realm, const std::string& family) {
    Tell(realm, family, Json::Object("type", "UpdateMaxMembers", "maxMembers", MemberLimit(realm, family)));
}
// Brings one player's view up to date in two pushes, the limit and then the members with their
// sums, both cut from the same ForAnybody answer.
void Families::ShowMembers(ServerPlayer& player) {
    Json now = ForAnybody(player.realm, player.Face().family);
    player.Push("SquadUpdated", Json::Object("type", "UpdateMaxMembers", "maxMembers", now["maxMembers"]));
    Json data =
        Json::Object("elo", now["elo"], "power", Json::Object("current", now["power"]), "members", now["members"]);
    player.Push("SquadUpdated", Json::Object("type", "SquadDataUpdated", "data", data));
}

// Books experience and cash for both the member and the family. A level costs 20 times its number:
// at level 3 that is 60, so 58 plus 5 makes 63, which leaves 3, raises the family to level 4 and
// brings 100 tech points. One call raises the level by one at most, and what is left over stays
// for later calls.
void Families::Earn(ServerPlayer& player, int experience, int cash) {
    static constexpr int perLevel = 20, techPointsOfLevel = 100;
    std::string id = player.Face().family;
    FamilyState& family = Edit(player);
    family.Member(player.id)->earned += experience;
    family.experience += experience;
    family.cash += cash;
    FamilyRecords::Count(player, FamilyRecords::Experience, experience);
    FamilyRecords::Count(player, FamilyRecords::Cash, cash);
    // Cash and tech points are sent as the amount added, but level and experience further down as
    // the new values.
    if (cash > 0) Tell(player.realm, id, "SquadDataUpdated", Json::Object("familyCash", cash));
    if (family.experience >= family.level * perLevel) {
        family.experience -= family.level * perLevel;
        family.level++;
        family.techPoints += techPointsOfLevel;
        Tell(player.realm, id, "UpdateFamilyTechPoints", Json::Object("amount", techPointsOfLevel));
    }
    Tell(player.realm, id, "SquadExperianceChange",
         Json::Object("level", family.level, "experiance", family.experience));
}

// The amounts come from the content file, in the first row of the list, under the name of the
// deed.
int Families::CashFor(Realm& realm, const std::string& deed) {
    return realm.content.Read("families/game.json")["familyCash"][0][deed].Int();
}
int Families::ChipsFor(Realm& realm, const std::string& deed) {
    return realm.content.Read("families/game.json")["familyChips"][0][deed].Int();
}
// Pays the family in cash and the player in chips for a deed, each looked up under its own name,
// plus one experience. Players without a family get neither, and the early return keeps Earn from
// refusing the whole request.
void Families::Reward(ServerPlayer& player, const std::string& cash, const std::string& chips) {
    if (player.Face().family.empty()) return;
    Earn(player, 1, CashFor(player.realm, cash));
    if (int amount = ChipsFor(player.realm, chips)) Purse::Reward(player, "4", amount);
}

// ---- Rights -------------------------------------------------------------------------------------------------------

static Json RoleRow(Realm& realm, int role) {
    // A row without a role number reads as -1, so it isn't taken for role 0. The row is returned
    // by value because roles ends with this function.
    Json roles = realm.content.Read("families/game.json")["roles"];
    for (auto& row : roles.Items())
        if (row["role"].Int(-1) == role) return row;
    return {};
}
static Json Setting(ServerPlayer& player, const std::string& right) {
    auto family = Families::Of(player);
    if (!family) return {};
    auto member = family->members.Find([&](auto& each) { return each.id == player.id; });
    Json settings = RoleRow(player.realm, member->status)["settings"];
    for (auto& row : settings.Items())
        if (row["settingId"].Text() == right) return row;
    return {};
}
// Only asks, for instance to decide what to offer. Use also counts against the daily limit.
bool Families::May(ServerPlayer& player, const std::string& right) { return Setting(player, right)["enabled"].Bool(); }

// Refuses unless the role has the right, then counts one use. A limit below 1 means no limit and
// nothing is counted. With a limit of 3, the uses find 0, 1 and 2 and pass, and the fourth finds 3
// and is refused.
void Families::Use(ServerPlayer& player, const std::string& right) {
    Json setting = Setting(player, right);
    if (!setting["enabled"].Bool()) throw Refusal("NOT_ALLOWED");
    int limit = setting["limitPer24Hours"].Int();
    if (limit < 1) return;
    auto& member = *Edit(player).Member(player.id);
    // Numbers whole days since 1970 in UTC, so the counts start anew at midnight UTC and not 24
    // hours after the first use. All rights are cleared together.
    if (int64_t today = player.Now() / day; member.usedDay != today) {
        member.usedDay = today;
        member.used.Clear();
    }
    int used = member.used.Get(right, 0);
    if (used >= limit) throw Refusal("enough_for_today");
    member.used.Set(right, used + 1);
}

// A smaller priority is more important: 2 outranks 3, but 2 doesn't outrank 2, so equals can't act
// on each other. A role without a priority counts as 999, near the bottom.
static bool Outranks(Realm& realm, int role, int other) {
    auto importance = [&](int each) { return RoleRow(realm, each)["priority"].Int(999); };
    return importance(role) < importance(other);
}

// Another member of the player's own family.
static FamilyMembership& Other(Request& request) {
    auto member = Families::Edit(request.player).Member(request.Text("user_id"));
    // Refuses the player's own id as well, so callers needn't handle acting on oneself. The result
    // refers to the entry in the family's list: writing to it changes the member, and it mustn't
    // be used once that member has been removed.
    if (!member || member->id == request.player.id) throw Refusal("NOT_FOUND");
    return *member;
}

// ---- Founding, joining, leaving -----------------------------------------------------------------------------------

static void TakeSettings(Request& request, FamilyState& family) {
    family.description = request.Lines("description", Rules::FamilyTextMax);
    // Arrives as "power" but is compared with the player's rank in NeedRank. A value of 250000
    // becomes 100000, and a negative one becomes 0.
    family.minRank = Clamp(request["power"].Int(), 0, 100000);
    family.open = request["type"].Int(1) == 1;
    family.flag = request.Text("flag", 200);
    // A flag that contains a web address has to be a link that Uploads recognises. Other text is
    // taken as it is.
    if (Contains(family.flag, "http") && !Uploads::IsLink(request.realm, family.flag)) throw Refusal("INVALID_REQUEST");
}

// Everything that can be refused on account of the input is checked on a local FamilyState, so a
// refusal leaves no half-made family behind.
static Json Create(Request& request) {
    ServerPlayer& player = request.player;
    if (!player.Face().family.empty()) throw Refusal("ALREADY_DONE");
    FamilyState family;
    TakeSettings(request, family);
    // Turns a backslash followed by the letter n, as two characters, into a real line break.
    family.description = Replace(family.description, "\\n", "\n");
    family.name = request.Name("name", Rules::FamilyNameMax);
    family.tag = ToUpper(request.Text("tag", Rules::FamilyTagMax));
    // The unsigned char matters: isalnum is undefined for negative values, which bytes beyond
    // ASCII can have as plain char.
    bool plain = std::all_of(family.tag.begin(), family.tag.end(), [](unsigned char c) { return isalnum(c); });
    if (Length16(family.name) < Rules::FamilyNameMin || int(family.tag.size()) < Rules::FamilyTagMin || !plain)
        throw Refusal("INVALID_REQUEST");
    FamilyNeighbours::Settle(request.realm);  // whose names are taken, too
    // Names are compared in lower case and tags in upper case, the way WriteRow and this function
    // store them, so a different case doesn't make a name free.
    auto taken = request.realm.database.Ask("SELECT 1 FROM family WHERE name_key = ? OR tag = ?", ToLower(family.name),
                                            family.tag);
    if (!taken.Empty()) throw Refusal("SQUAD_NAME_TAKEN");
    // Paid after the last check of name and tag, so none of those refusals comes when the money is
    // already gone.
    Purse::Take(player, ResourceType::Cash, Rules::FamilyPrice);
    family.techPoints = 100;  // for a first benefit
    Families::Found(player, family);
    FamilyNeighbours::Welcome(player);
    return Families::Entrance(player);
}

// Name and tag stay as founded, since TakeSettings doesn't touch them. The row has to be rewritten
// because searching sorts and counts by open. The player who made the change is left out of the
// push.
static void ChangeSettings(Request& request) {
    ServerPlayer& player = request.player;
    Families::Use(player, "edit_settings");
    FamilyState& family = Families::Edit(player);
    TakeSettings(request, family);
    WriteRow(player.realm, player.Face().family);
    Families::Tell(player.realm, player.Face().family, "SquadDataUpdated",
                   Json::Object("description", family.description, "min_power", family.minRank, "type",
                                family.open ? 1 : 2, "flag", family.flag),
                   player.id);
}

static void NeedRank(ServerPlayer& player, const FamilyState& family) {
    // A rank equal to the minimum is enough.
    if (player.Face().rank < family.minRank) throw Refusal("error_family2");
}

// Joins at once, without anybody's consent, so it has to check openness and rank itself. Enter
// does the rest, and closed families are reached through Apply or an invitation.
static Json JoinOpen(Request& request) {
    FamilyState& family = Existing(request.realm, request.Text("id"));
    if (!family.open) throw Refusal("error_family4");
    NeedRank(request.player, family);
    Families::Enter(request.player, request.Text("id"));
    return Families::Entrance(request.player);
}

static Json ApplicantForClient(Realm& realm, const FamilyApplicant& applicant) {
    ServerPlayer& player = realm.FindPlayer(applicant.user);
    auto& face = player.Face();
    return Json::Object(
        "id", applicant.id, "message", applicant.message, "createdAt", applicant.createdAt, "user",
        Json::Object("id", player.id, "name", face.name, "avatar", face.avatar, "avatarFrame", face.frame, "rank",
                     face.rank, "vipLevel", Perks::VipLevel(player), "premium", Perks::Premium(player)));
}

bool Families::HasApplied(ServerPlayer& player) { return !player.Get<FamilyPlayerState>().applied.Empty(); }
// Records an application with both the family and the player. All refusals come before the first
// change, so a refused application doesn't cost the player an older one.
void Families::Apply(ServerPlayer& player, const std::string& id, const std::string& message) {
    Realm& realm = player.realm;
    if (!player.Face().family.empty()) throw Refusal("ALREADY_DONE");
    FamilyState& family = Existing(realm, id);
    NeedRank(player, family);
    if (family.members.Count() >= MemberLimit(realm, id)) throw Refusal("SQUAD_IS_FULL");
    if (family.applicants.Any([&](auto& each) { return each.user == player.id; })) throw Refusal("ALREADY_DONE");
    auto& own = player.Edit<FamilyPlayerState>();
    if (family.applicants.Count() >= mostApplicants) throw Refusal("LIMIT_REACHED");
    // A player has at most 20 applications waiting. The 21st withdraws the oldest from its family
    // first, so that no entry stays there which the player's list no longer knows.
    if (own.applied.Count() >= mostInvitations) {  // the first one was never answered
        WithdrawApplication(player, own.applied[0]);
        own.applied.RemoveAt(0);
    }
    own.applied.Add(id);
    player.Refresh("SentJoinRequests");
    FamilyApplicant applicant{realm.NewId("join"), player.id, message, player.Now()};
    family.applicants.Add(applicant);
    Tell(realm, id, "NewJoinRequest", ApplicantForClient(realm, applicant));
    FamilyNeighbours::Answer(realm, id, applicant);
}

// The applicant didn't send this request, so the entrance is pushed to them instead of returned.
// No separate removal is needed: Enter withdraws all of their applications, this one included, and
// the members are told.
void Families::Admit(ServerPlayer& applicant, const std::string& family) {
    Enter(applicant, family);
    Json entrance = Entrance(applicant);
    entrance.Set("success", true);
    applicant.Push("JoinSquad", entrance);
}

// Returns a copy, because callers go on to remove the entry. The right is used up only after the
// applicant has been found, so an outdated id doesn't cost one of the day's uses. Accepting,
// declining and inviting share the count of "invitations".
static FamilyApplicant FindApplicant(Request& request) {
    auto& applicants = Families::Edit(request.player).applicants;
    auto found = applicants.Find([id = request.Text("id")](auto& each) { return each.id == id; });
    if (!found) throw Refusal("SQUAD_INVITE_NOT_FOUND");
    Families::Use(request.player, "invitations");
    return *found;
}

static Json JoinRequests(Request& request) {
    Json list = Json::List();
    if (auto family = Families::Of(request.player))
        for (auto& applicant : family->applicants) list.Add(ApplicantForClient(request.realm, applicant));
    return Json::Object("data", list);
}

void Families::Quit(ServerPlayer& player) {
    // Kept before Leave clears it. The push comes after leaving, so it goes to those who remain.
    std::string family = player.Face().family;
    Leave(player);
    Tell(player.realm, family, "RemoveMember", Json::Object("id", player.id, "reason", "left"));
    Chat::Notice(player, family, "leave-squad");
}

// ---- Invitations --------------------------------------------------------------------------------------------------

static Json InvitationForClient(Realm& realm, const FamilyInvitation& invitation) {
    auto& face = realm.FindPlayer(invitation.from).Face();
    // Sender and family are read as they are now, so a new flag or level shows on an old
    // invitation, too.
    auto& family = realm.Family(invitation.family).Get<FamilyState>();
    auto written = DateTime::FromUnixMilliseconds(invitation.createdAt);
    return Json::Object("invitation_id", invitation.id, "type", "invite", "message", invitation.message, "isSystem",
                        false, "timestamp", written.Format("yyyy-MM-dd'T'HH:mm:ss'Z'"), "from",
                        Json::Object("id", invitation.from, "name", face.name, "level", face.hqLevel, "tag", face.tag,
                                     "avatar", face.avatar),
                        "squad",
                        Json::Object("id", invitation.family, "name", family.name, "tag", family.tag, "level",
                                     family.level, "flag", family.flag));
}

// Checks the right first, then that the invited player is free, hasn't muted the sender and would
// fit in. Enter checks for room again on accepting, as the family may have filled up by then.
static void Invite(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = player.Face().family;
    Families::Use(player, "invitations");
    ServerPlayer& invited = request.realm.FindPlayer(request.Text("user_id"));
    if (!invited.Face().family.empty()) throw Refusal("error_user_is_in_family");
    if (Chat::IsMuted(invited, player.id)) throw Refusal("NOT_ALLOWED");
    if (Families::Edit(player).members.Count() >= Families::MemberLimit(request.realm, id))
        throw Refusal("SQUAD_IS_FULL");
    // Nobody would answer for the server's own players, so they join at once and no invitation is
    // stored.
    if (invited.Face().isNeighbour) return Families::Enter(invited, id);
    auto& invitations = invited.Edit<FamilyPlayerState>().invitations;
    // The messages have to be withdrawn before the entries go, as their ids come from these. A new
    // invitation thus replaces the earlier one from the same family.
    for (auto& each : invitations)
        if (each.family == id) Inbox::Withdraw(invited, each.id);
    invitations.RemoveAll([&](auto& each) { return each.family == id; });
    // With 20 waiting, the oldest gives way together with its message, so the list stays at 20.
    if (invitations.Count() >= mostInvitations) {
        Inbox::Withdraw(invited, invitations[0].id);
        invitations.RemoveAt(0);
    }
    invitations.Add({request.realm.NewId("invite"), player.id, id, request.Lines("message", 256), player.Now()});
    auto& invitation = invitations.Last();
    auto& family = *Families::Of(player);
    Inbox::Invite(invited, player,
                  {family.name,
                   "",
                   invitation.message,
                   {},
                   Json::Object("type", "invite", "status", 0, "invitation_id", invitation.id, "squad_id", id, "flag",
                                family.flag)});
    invited.Push("NewMessage", InvitationForClient(request.realm, invitation));
}

// An invitation counts for less than seven days, and only while the family has members. At exactly
// seven days it is over, which matches the check in AcceptInvitation.
static bool IsOpen(ServerPlayer& player, const FamilyInvitation& invitation) {
    return player.Now() - invitation.createdAt < invitationLasts &&
           !player.realm.Family(invitation.family).Get<FamilyState>().members.Empty();
}
static void ForgetOldInvitations(ServerPlayer& player) {
    // Walks a copy, since TakeById removes from the real list. This runs when a player joins, and
    // until then Invitations merely leaves out what is no longer open.
    for (auto& invitation : List(player.Get<FamilyPlayerState>().invitations)) {
        if (IsOpen(player, invitation)) continue;
        TakeById(player.Edit<FamilyPlayerState>().invitations, invitation.id);
        Inbox::Withdraw(player, invitation.id);
    }
}
static Json Invitations(Request& request) {
    Json list = Json::List();
    for (auto& invitation : request.player.Get<FamilyPlayerState>().invitations)
        if (IsOpen(request.player, invitation)) list.Add(InvitationForClient(request.realm, invitation));
    return Json::Object("invites", list);
}

// An invitation stands in for both openness and minimum rank, so neither is checked. If the family
// has been dissolved meanwhile, Enter refuses through Existing.
static Json AcceptInvitation(Request& request) {
    auto& invitations = request.player.Get<FamilyPlayerState>().invitations;
    auto invitation = invitations.Find([id = request.Text("id")](auto& each) { return each.id == id; });
    if (!invitation) throw Refusal("SQUAD_INVITE_NOT_FOUND");
    if (request.player.Now() - invitation->createdAt >= invitationLasts) throw Refusal("SQUAD_INVITE_EXPIRED");
    // The id has to be copied: Register clears the invitations while Enter still needs it for the
    // row and the chat, and a reference into the list would then point at nothing.
    Families::Enter(request.player, std::string(invitation->family));  // which ends all of them
    return Families::Entrance(request.player);
}

// One request declines both: an invitation, or somebody who wants to join.
static void Decline(Request& request) {
    // The player's own invitations are searched first, which needs no right. Only if none has this
    // id is it looked up among the family's applicants, where FindApplicant demands the right. An
    // applicant is then removed on both sides.
    if (auto invitation = TakeById(request.player.Edit<FamilyPlayerState>().invitations, request.Text("id")))
        return Inbox::Withdraw(request.player, invitation->id);
    FamilyApplicant applicant = FindApplicant(request);
    RemoveApplicant(request.realm, request.player.Face().family, applicant.id);
    EndApplication(request.realm.FindPlayer(applicant.user), request.player.Face().family);
}

// Players without a family who can still come back: the one of just that name, then those of about the same strength.
static Json Recommended(Request& request) {
    FamilyNeighbours::Settle(request.realm);
    std::string name = ToLower(request.Text("name"));
    // Those who can come back are the server's players and those with a device or login. The
    // comparison name_key != ?2 is 0 for the exact name and 1 otherwise, so that name sorts first.
    // Then the distance in rank decides: for a rank of 1000, 950 comes before 1200.
    auto rows = request.realm.database.Ask(
        "SELECT id FROM player WHERE family = '' AND id != ?1 AND instr(name_key, ?2) > 0 AND (is_neighbour = 1 OR id "
        "IN (SELECT player FROM device UNION SELECT player FROM login)) ORDER BY name_key != ?2, abs(rank - ?3), id "
        "LIMIT 20",
        request.player.id, name, request.player.Face().rank);
    Json users = Json::List();
    for (auto& row : rows) {
        ServerPlayer& player = request.realm.FindPlayer(row.Text(0));
        auto& face = player.Face();
        // Only an invitation from the asking player's own family that is still open counts, so
        // somebody whose invitation has run out can be invited again.
        bool invited = player.Get<FamilyPlayerState>().invitations.Any(
            [&](auto& each) { return each.family == request.player.Face().family && IsOpen(player, each); });
        users.Add(Json::Object("id", player.id, "name", face.name, "avatar", face.avatar, "avatarFrame", face.frame,
                               "power", face.power, "rank", face.rank, "vipLevel", Perks::VipLevel(player),
                               "hasPremium", Perks::Premium(player), "invited", invited, "invitationSent", invited));
    }
    return Json::Object("users", users);
}

// ---- Roles --------------------------------------------------------------------------------------------------------

struct RoleStep {
    // The setting that the acting player's role must have enabled for this step.
    const char* right;
    int most = INT_MAX;  // members of the role that it leads to
};
// Moves a member one role up with a step of -1 or down with 1. The tables are keyed by the role
// that is reached, so a step to one they don't list, such as Boss, is refused. That role changes
// hands only through Lead.
static Json ChangeRole(Request& request, int step) {
    static const Map<int, RoleStep> promotions{{Soldier, {"promote_to_soldier"}},
                                               {Officer, {"promote_to_officer", Rules::MostOfficers}},
                                               {Commander, {"promote_to_commander", Rules::MostCommanders}},
                                               {Adviser, {"promote_to_adviser", Rules::MostAdvisers}}};
    static const Map<int, RoleStep> demotions{{Commander, {"demote_to_commander", Rules::MostCommanders}},
                                              {Officer, {"demote_to_officer", Rules::MostOfficers}},
                                              {Soldier, {"demote_to_soldier"}},
                                              {PlainMember, {"demote_to_member"}}};
    ServerPlayer& player = request.player;
    FamilyMembership& member = Other(request);
    // The client sends the role it last saw. If that is out of date, the answer is the present
    // role and nothing changes, so two promotions sent at once don't move the member two steps. A
    // request without a status goes through.
    if (request["status"].Int(member.status) != member.status)  // another was faster
        return Json::Object("status", member.status);
    int role = member.status + step;
    auto rule = (step < 0 ? promotions : demotions).Find(role);
    FamilyState& family = Families::Edit(player);
    // The member's present role is compared, not the one to come.
    if (!rule || !Outranks(request.realm, family.Member(player.id)->status, member.status))
        throw Refusal("NOT_ALLOWED");
    // Counts the holders before the change: if most were 2, a third would be refused.
    if (family.members.CountOf([&](auto& each) { return each.status == role; }) >= rule->most)
        throw Refusal("LIMIT_REACHED");
    // Comes after the other checks, so a refused attempt doesn't use up one of the day's.
    Families::Use(player, rule->right);
    member.status = role;
    Chat::Notice(request.realm.FindPlayer(member.id), player.Face().family, step < 0 ? "promote-user" : "demote-user");
    Families::TellMember(request.realm.FindPlayer(member.id));
    return Json::Object("status", role);
}

// Makes the player the one boss. The earlier one, if there is one, falls back to plain member and
// not just one step. Whether the change is allowed is checked in HandOver and TakeOver.
static void Lead(ServerPlayer& player) {
    for (auto& member : Families::Edit(player).members)
        if (member.status == Boss) {
            member.status = PlainMember;
            Families::TellMember(player.realm.FindPlayer(member.id));
        }
    Families::Edit(player).Member(player.id)->status = Boss;
    Families::TellMember(player);
}

static Json HandOver(Request& request) {
    ServerPlayer& heir = request.realm.FindPlayer(Other(request).id);
    if (Families::Edit(request.player).Member(request.player.id)->status != Boss) throw Refusal("NOT_ALLOWED");
    if (heir.Face().isNeighbour) throw Refusal("WONT_LEAD");  // nobody plays for them, nor could take over
    Lead(heir);
    return Json::Object("status", int(Boss));
}

// Lets a member with the right become boss against a price, once the boss has been away or gone
// for long enough. It is refused while the boss is online, or if the player is the boss.
static void TakeOver(Request& request) {
    ServerPlayer& player = request.player;
    Families::Use(player, "overtake");
    Json setting = Setting(player, "overtake");
    FamilyState& family = Families::Edit(player);
    auto boss = family.members.Find([](auto& member) { return member.status == Boss; });
    if (boss && (boss->id == player.id || request.realm.IsOnline(boss->id))) throw Refusal("NOT_ALLOWED");
    // Without a boss the player's own face only gives the reference something to bind to. It is
    // read just in the branch that has a boss.
    auto& face = boss ? request.realm.FindPlayer(boss->id).Face() : player.Face();
    // With a boss the time since they were last seen counts, otherwise the time since bossLeftAt.
    // One of the server's players as boss counts as seen right now.
    auto way = boss ? Rules::FromAbsentBoss(player.Now(), face.isNeighbour ? player.Now() : face.lastSeen,
                                            setting["inactiveGodfatherTimeout"].Int())
                    : Rules::AfterBossLeft(player.Now(), family.bossLeftAt, setting["godfatherLeaveTimeout"].Int());
    if (!way.allowed) throw Refusal("TIMEOUT_IS_ACTIVE");
    // Charged only once the waiting time is known to be over.
    Purse::Take(player, ResourceType::Gold, setting["godfatherLeavePrice"].Int());
    Lead(player);
}

static void Kick(Request& request) {
    ServerPlayer& player = request.player;
    std::string family = player.Face().family;
    FamilyMembership& member = Other(request);
    if (!Outranks(request.realm, Families::Edit(player).Member(player.id)->status, member.status))
        throw Refusal("NOT_ALLOWED");
    Families::Use(player, "kick_member");
    // Looked up while the member's entry still exists, since Leave removes it.
    ServerPlayer& kicked = request.realm.FindPlayer(member.id);
    Json push = Json::Object("type", "kick-member", "data", Json::Object("id", kicked.id, "reason", "kicked"));
    // Sent before Leave on purpose: the kicked player is still in the list and so learns of it as
    // well. The one who kicks is left out.
    Families::Tell(request.realm, family, push, player.id);
    Families::Leave(kicked);
    Chat::Notice(kicked, family, "kick-member");
    // Those who were offline missed the push and find a message instead. The server's own players
    // need none. The family still exists here, because the kicking player is in it.
    if (!kicked.Online() && !kicked.Face().isNeighbour)
        Inbox::Tell(kicked, {Families::Of(player)->name, "", "family_sent_away", {}, {}});
}

// ---- Looking around -----------------------------------------------------------------------------------------------

static Json Search(Request& request) {
    FamilyNeighbours::Settle(request.realm);
    std::string name = ToLower(request.Text("name"));
    // A page has 20 entries unless asked otherwise, and between 1 and 50 in any case. A negative
    // offset starts at the beginning.
    int limit = Clamp(request["limit"].Int(20), 1, 50), offset = std::max(0, request["offset"].Int());
    auto& database = request.realm.database;
    // A name matches by any part of it, a tag only as a whole. Open families come first, then
    // those with the higher sum of ranks, and the id keeps the order steady from page to page.
    auto rows = database.Ask(
        "SELECT id, members, power FROM family WHERE instr(name_key, ?1) > 0 OR tag = ?2 ORDER BY open DESC, rank "
        "DESC, "
        "id LIMIT ?3 OFFSET ?4",
        name, ToUpper(name), limit, offset);
    Json found = Json::List();
    for (auto& row : rows) {
        std::string id = row.Text(0);
        auto& family = request.realm.Family(id).Get<FamilyState>();
        // The position counts over all pages: with an offset of 20, the third entry finds two
        // before it and becomes 23.
        found.Add(Json::Object("id", id, "name", family.name, "tag", family.tag, "min_power", family.minRank, "members",
                               row.Int(1), "members_max", Families::MemberLimit(request.realm, id), "type",
                               family.open ? 1 : 2, "status", family.open ? 1 : 2, "level", family.level, "experiance",
                               family.experience, "flag", family.flag, "position", offset + found.Count() + 1, "power",
                               Json::Object("current", row.Long(2), "best", row.Long(2))));
    }
    // Counts all matches and not just this page, so its condition has to stay the same as that of
    // the query above. In SQLite total() gives 0 where sum() would give null for no rows.
    auto all = database.One("SELECT count(*), total(open) FROM family WHERE instr(name_key, ?1) > 0 OR tag = ?2", name,
                            ToUpper(name));
    return Json::Object("data", found, "total", all.Long(0), "open", all.Long(1));
}

static Json Look(Request& request) {
    std::string id = request.Text("id");
    // Without an id the family of the given player is meant. Existing is then called for its
    // refusal alone.
    if (id.empty()) id = request.realm.FindPlayer(request.Text("player_id")).Face().family;
    Existing(request.realm, id);
    return ForAnybody(request.realm, id);
}

// Ties the names of client requests to the functions above, and adds the player's own state to the
// home data and to the "SentJoinRequests" refresh.
static Subject families("families", [](Subject& on) {
    on.Joining(ForgetOldInvitations);
    on.Home([](ServerPlayer& player, Json& home) {
        auto& own = player.Get<FamilyPlayerState>();
        home["player"].Merge(
            Json::Object("familyRewardClaimed", own.rewarded, "sentJoinRequestSquads", ToJson(own.applied)));
    });
    on.Refresh("SentJoinRequests", [](ServerPlayer& player) {
        return Json::Object("families", ToJson(player.Get<FamilyPlayerState>().applied));
    });
    on.Request("HomeDataPartSquad", [](Request& request) {
        Json family = Families::ForMember(request.player);
        return family.IsNone() ? Json() : Json::Object("squad", family);
    });
    on.Request("CreateSquad", Create);
    on.Request("EditSquadData", ChangeSettings);
    on.Request("JoinSquad", JoinOpen);
    on.Request("JoinRequest", [](Request& request) {
        Families::Apply(request.player, request.Text("id"), request.Lines("message", 256));
    });
    on.Request("LeaveSquad", [](Request& request) { Families::Quit(request.player); });
    on.Request("FindSquad", Search);
    on.Request("SquadData", Look);

    on.Request("GetJoinRequests", JoinRequests);
    // Despite its name this admits an applicant to the player's family. An invitation that the
    // player has received is accepted by "AcceptSquadInvite".
    on.Request("AcceptInvitation", [](Request& request) {
        Families::Admit(request.realm.FindPlayer(FindApplicant(request).user), request.player.Face().family);
    });
    on.Request("DeclineInvitation", Decline);
    on.Request("GetRecommendedUsers", Recommended);
    on.Request("InviteUserToSquad", Invite);
    on.Request("GetSquadInvites", Invitations);
    on.Request("AcceptSquadInvite", AcceptInvitation);

    // A smaller status is a higher role, hence -1 for a promotion.
    on.Request("PromoteSquadMember", [](Request& request) { return ChangeRole(request, -1); });
    on.Request("DemoteSquadMember", [](Request& request) { return ChangeRole(request, 1); });
    on.Request("PassBossRole", HandOver);
    on.Request("OvertakeSquad", TakeOver);
    on.Request("KickSquadMember", Kick);
});
