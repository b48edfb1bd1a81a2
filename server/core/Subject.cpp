/*
 * Gathers the subjects of the server and asks them in turn. A `Subject` is a static object that
 * registers itself; the first call of `Subjects::All` sorts them, lets each describe itself and
 * refuses a request with two owners. After that the functions of `Subjects` walk the list: some
 * run whatever is registered, others stop at the first subject that knows the name. The rest reads
 * what clients send, parts of forms and fields of requests, and refuses what is out of bounds.
 */
#include "server/core/Subject.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/rules/Names.h"
#include "server/core/Processes.h"
#include "server/core/Subjects.h"

// A local static exists from its first use, whichever file's subjects are constructed first; a
// global list might not exist yet.
static List<Subject*>& Registered() {
    static List<Subject*> subjects;
    return subjects;
}

Subject::Subject(const char* name, void (*describe)(Subject& on)) : name(name), describe(describe) {
    Registered().Add(this);
}

// Belongs after the requests it names, since `AddRequest` refuses a name that is already in
// `requests`.
void Subject::CarriedOutAhead(const List<std::string>& names, const List<std::string>& pushes) {
    for (auto& name : names) requests[name].corrections = pushes;
}
void Subject::AddRequest(const std::string& request, bool answered, std::function<Json(::Request&)> handler) {
    if (requests.Contains(request)) throw Error(std::string(name) + " answers " + request + " twice");
    requests.Set(request, {answered, std::move(handler)});
}

void Subject::Slow(const std::string& request, std::function<std::function<std::string()>(::Request&)> start,
                   std::function<Json(::Request&, const std::string&)> finish) {
    // Registered without a handler, yet with the check for duplicates. `start` returns the work,
    // and `finish` makes the answer from the work's text.
    AddRequest(request, true, {});
    auto& handler = *requests.Find(request);
    handler.start = std::move(start);
    handler.finish = std::move(finish);
}

// Gathers them once, at the first call, from a copy of the list: a subject constructed later would
// be missing. Sorting by name makes the order independent of the order in which files are
// initialized, which the language leaves open.
const List<Subject*>& Subjects::All() {
    static const List<Subject*> all = [] {
        List<Subject*> subjects = Registered();
        subjects.SortBy([](Ptr<Subject> subject) { return std::string_view(subject->name); });
        Map<std::string, const char*> owners;
        for (auto* subject : subjects) {
            subject->describe(*subject);
            for (auto& [request, handler] : subject->requests) {
                if (auto owner = owners.Find(request))
                    throw Error(request + " is answered by both " + *owner + " and " + subject->name);
                owners.Set(request, subject->name);
            }
        }
        return subjects;
    }();
    return all;
}

List<std::string> Subjects::Requests() {
    List<std::string> names;
    for (auto* subject : All())
        for (auto& [name, handler] : subject->requests) names.Add(name);
    return names;
}
Ptr<const Subject::Handler> Subjects::FindRequest(const std::string& name) {
    for (auto* subject : All())
        if (auto handler = subject->requests.Find(name)) return handler;
    return nullptr;
}
// Other than a request, a type may be known to several subjects, and each of them fills its share,
// in the order of their names.
void Subjects::FillFirst(ServerPlayer& player, const std::type_info& type, void* record) {
    for (auto* subject : All())
        if (auto fill = subject->firsts.Find(&type)) (*fill)(player, record);
}
void Subjects::Settle(ServerPlayer& player, const std::type_info& type) {
    for (auto* subject : All())
        if (auto settle = subject->settles.Find(&type)) (*settle)(player);
}
Json Subjects::RefreshBody(ServerPlayer& player, const std::string& push) {
    for (auto* subject : All())
        if (auto body = subject->refreshes.Find(push)) return (*body)(player);
    throw Error("no subject makes the push " + push);
}

// A subject that fails in what it does beside others mustn't take them with it.
template <class Run>
static void Step(const Subject& subject, const char* what, Run&& run) {
    Guard(std::string("subject ") + subject.name + ", " + what, run);
}

// Each counter is guarded by itself, so that one that fails leaves the deed to the others.
void Subjects::Count(ServerPlayer& player, const Deed& deed) {
    for (auto* subject : All())
        for (auto& count : subject->deeds) Step(*subject, "counting", [&] { count(player, deed); });
}
void Subjects::FillBuilding(ServerPlayer& player, BuildingDataJson& building) {
    for (auto* subject : All())
        if (auto fill = subject->buildings.Find(building.id)) (*fill)(player, building);
}
// Not guarded: the failure of a part reaches the caller instead of making the sum too low.
int64_t Subjects::Power(ServerPlayer& player) {
    int64_t power = 0;
    for (auto* subject : All())
        for (auto& part : subject->powers) power += part(player);
    return power;
}
// The first subject that knows the type takes the process; without one it is logged and nothing
// else happens.
void Subjects::Finished(ServerPlayer& player, const HomeProcess& process) {
    for (auto* subject : All())
        if (auto run = subject->finished.Find(process.type)) return (*run)(player, process);
    Log::Error("No subject knows what to do at the end of " + process.type);
}
const std::function<Json(ServerPlayer&, const std::string&, int)>* Subjects::Granter(const std::string& itemType) {
    for (auto* subject : All())
        if (auto give = subject->granted.Find(itemType)) return give;
    return nullptr;
}
// What no subject fills yet. Lists are there and empty: the client tells a missing one from an empty one.
static constexpr const char* emptyHome = R"({
"player":{"avatarFrame":"","banner":"","country":"","usernameChanges":0,"referral":"","registerGameVersion":"",
 "battle_stars":0,"dailyReward":{"configFile":"daily_rewards.json","streakDays":0,"canClaim":false,"refreshesIn":0},
 "settings":{"showNameInGifts":true},"providers":[],"mutedPlayers":[],"unlockedFlags":[],"specialBuildings":[],
 "attacksSinceLastLogin":[],"offlineDonations":[],"squadDonations":{"count":0,"timeout_start_date":0,
 "timeout_end_date":0},"unitDonations":{"donated":0,"received":0},"briefcaseWheel":[],"freeChests":[],
 "freeChestTimeout":0,"familyChestTimeout":0,"avatarChanges":{"count":0,"resetsAt":0},"seasonRewards":
 {"currentSession":"","sessionEndTime":0},"topRank":{"reached":false,"refresh":0,"limit":10},"growthFund":
 {"active":false,"used":[]},"consumables":[],"familyContributionTimeout":[],"familyDailyReward":{"canClaim":false,
 "nextClaimAt":0,"lastItemId":"","lastAmount":0},"familyRewardClaimed":false,"sentJoinRequestSquads":[],
 "purchaseBonusIndex":0,"powerRewardRequirements":{"small":5,"big":20},"auto_invites":true,"showMessages":false,
 "disableIdle":false,"currentCharacterScheme":0,"currentBuildingScheme":0,"bucketTesting":{"data":[]}},
"capos":[],"attachments":[],"shield":-1,"shield_type":"","shield_cooldowns":[],"config":{"allow_payments":true,
 "allow_android_payments":true,"allow_subscriptions":true,"maxMutedPlayers":50,"events":[],"disableVideo":true},
"events":[],"custom":{"seenAllEvents":true},"districts":{},"milestones":{"dailyReset":0,"dailyStars":0,
 "dailyMilestones":[]},"messages":{"unreadMessages":0,"unreadVoduveMessages":0,"unreadSystemMessages":0},
"delivery":{"repaired":false,"tier":0,"nextTierAvailable":0},"purchaseRewards":{"goldPurchaseRewards":{"amount":0,
 "hqLevel":1},"oilPurchaseRewards":{"amount":0,"hqLevel":1}},"offerPacks":[],"boughtOfferPacks":[],
"expiredOfferPacks":[],"boughtShopPacks":[],"unitRequestExpire":0,"currentElement":"","tournaments":{},
"subEvent":{"isActive":false,"list":[]}})";

// Goes from the general to the special: the empty document, what the face knows, then the
// subjects, whose values may replace the earlier ones. Power is summed anew here instead of taken
// from the face. A power of 400 gives a `squareRoot` of 20.
Json Subjects::HomeDocument(ServerPlayer& player) {
    Json home = Json::Parse(emptyHome);
    home.Set("timestamp", player.Now());
    auto& face = player.Face();
    Json info = home["player"];
    info.Merge(Json::Object("id", player.id, "name", face.name, "tag", face.tag, "avatar", face.avatar, "createdAt",
                            face.createdAt, "lastLogin", face.lastSeen));
    info.Set("rank", Json::Object("current", face.rank, "best", face.rank));
    int64_t power = Power(player);
    info.Set("power", Json::Object("current", power, "best", power, "combat", 0, "units", 0, "building", 0,
                                   "squareRoot", std::sqrt(double(power))));
    for (auto* subject : All())
        for (auto& fill : subject->homes) Step(*subject, "home", [&] { fill(player, home); });
    return home;
}
void Subjects::Joining(ServerPlayer& player) {
    for (auto* subject : All())
        for (auto& run : subject->joining) Step(*subject, "joining", [&] { run(player); });
}
void Subjects::Joined(ServerPlayer& player) {
    for (auto* subject : All())
        for (auto& run : subject->joined) Step(*subject, "joined", [&] { run(player); });
}
// The first matching start wins, and its handler gets the rest of the path: with the start "map/",
// "map/7" arrives as "7". Empty when no start matches.
std::string Subjects::Web(Realm& realm, const std::string& path) {
    for (auto* subject : All())
        for (auto& [start, answer] : subject->webs)
            if (path.starts_with(start)) return answer(realm, path.substr(start.size()));
    return "";
}

Ptr<const Subject::FormHandler> Subjects::FindForm(const std::string& path) {
    for (auto* subject : All())
        if (auto form = subject->forms.Find(path)) return form;
    return nullptr;
}

// Finds a part of a multipart form by its name. Each round takes what lies between two boundaries,
// splits it at the empty line into head and content, and goes on from the second boundary, which
// also begins the next part. A missing boundary, a part without an end and an unknown name give an
// empty text.
std::string WebForm::Part(const std::string& name) const {
    size_t mark = type.find("boundary=");
    if (mark == type.npos) return "";
    // It begins a line and has no other line break, so that the search never looks twice at the same bytes.
    std::string boundary = "\r\n--" + Replace(type.substr(mark + 9), "\"", "");
    // The 4 are the line break and the two dashes; the standard for multipart allows 70 characters
    // after them.
    if (boundary.size() > 4 + 70 || boundary.find('\r', 1) != boundary.npos) return "";
    // At the very start of the body the boundary has no line break before it, hence the 2 less:
    // with `boundary=X`, a `--X` at 0 gives a head at 0 + 5 - 2 = 3.
    for (size_t begin = body.starts_with(boundary.substr(2)) ? 0 : body.find(boundary); begin != body.npos;) {
        size_t head = begin + boundary.size() - (begin == 0 ? 2 : 0), end = body.find(boundary, head);
        if (end == body.npos) return "";
        std::string_view part = std::string_view(body).substr(head, end - head);
        size_t text = part.find("\r\n\r\n");
        if (text == part.npos) return "";
        if (Contains(part.substr(0, text), "name=\"" + name + "\"")) return std::string(part.substr(text + 4));
        begin = end;
    }
    return "";
}

// Broken bytes don't come back unchanged from the way to UTF-16 and back.
static bool IsUtf8(const std::string& text) { return FromUtf16(ToUtf16(text)) == text; }

// It has a few fields. Whoever sends a list of millions would keep everybody waiting until it is read.
Json WebForm::Fields() const {
    // Counts commas and opening brackets outside of texts: `{"a":1,"b":2}` has 2. At 100 it stops,
    // and the result is an empty `Json` without any parsing.
    int values = 0;
    bool inText = false;
    for (size_t i = 0; i < body.size() && values < 100; i++) {
        if (body[i] == '"')
            inText = !inText;
        else if (inText && body[i] == '\\')
            i++;
        else if (!inText)
            values += body[i] == ',' || body[i] == '[' || body[i] == '{';
    }
    return values < 100 ? Json::TryParse(body) : Json();
}

static std::string Readable(const std::string& text, int longest, bool lines) {
    // Bytes are compared as unsigned: where char is signed, those of UTF-8 above 127 would be
    // negative and pass for control characters.
    bool control = std::any_of(text.begin(), text.end(),
                               [&](unsigned char c) { return c == 127 || (c < 32 && !(lines && c == '\n')); });
    if (control || Length16(text) > longest || !IsUtf8(text)) throw Refusal("INVALID_REQUEST");
    return text;
}
// Spaces at the ends are removed, though they count towards `longest`. Whatever else `PlainName`
// would change is refused instead of changed.
std::string Request::Name(const char* key, int longest) const {
    std::string name = Trim(Text(key, longest));
    if (Rules::PlainName(name) != name) throw Refusal("INVALID_REQUEST");
    return name;
}
std::string Request::Text(const char* key, int longest) const { return Readable(body[key].Text(), longest, false); }
// Labels follow tags: what somebody wrote must not change how others see it. A heart stays a heart.
std::string Request::WithoutMarkup(std::string text) {
    // A sign counts as the start of a tag when a letter or a slash follows: "a<b" becomes "a‹b",
    // while "a<3" stays.
    for (size_t i = 0; (i = text.find('<', i)) != text.npos; i++)
        if (i + 1 < text.size() && (isalpha((unsigned char)text[i + 1]) || text[i + 1] == '/')) text.replace(i, 1, "‹");
    return text;
}
std::string Request::Lines(const char* key, int longest) const {
    return WithoutMarkup(Readable(body[key].Text(), longest, true));
}

int Request::Amount(const char* key, int most) const {
    // Checked as 64 bits before it is narrowed: 1e12 is refused and can't wrap into a valid
    // amount.
    int64_t amount = body[key].Long();
    if (amount < 1 || amount > most) throw Refusal("INVALID_REQUEST");
    return int(amount);
}
