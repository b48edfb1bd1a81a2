/*
 * Runs the missions of the districts: it starts attacks and defences, writes their outcome into a
 * record per mission, and pays what they bring. The subject at the end binds the requests to the
 * handlers above it. A normal attack passes from StartAttack through Battles, while the tutorial's
 * scripted one opens no battle and goes straight to Conclude. A defence is opened and settled
 * here, from a result that the server computed. Both kinds share Find, Reward and Answer, so
 * treasure and first-victory rewards follow the same rules. The dock uses the same records, since
 * the number of completed districts chooses its crate.
 */
#include "server/subjects/Campaign.h"

#include "game/combat/sim/records/DefenseDeployStructure.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "server/core/Home.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Battles.h"
#include "server/subjects/Events.h"
#include "server/subjects/FirstSteps.h"
#include "server/subjects/Heroes.h"

// The missions of the districts, and the dock that they open.
struct CampaignNode {
    int stars = 0;
    int progress = 0;  // the most that was destroyed, in percent, or the waves withstood
    // What was already paid out of the mission's treasure. Find subtracts it, so a better attempt
    // later brings only the difference.
    int64_t honeyStolen = 0, flowersStolen = 0;
};
struct CampaignState {
    // Two maps, because attacks and defences are numbered separately and the same id can stand in
    // both. A mission has an entry once a battle of it was concluded, even a lost one.
    Map<std::string, CampaignNode> attacks, defenses;  // by mission
    bool dockRepaired = false;
    // Server time in milliseconds from which a crate can be fetched. It starts at 0, so the first
    // crate is ready as soon as the dock is repaired.
    int64_t nextDelivery = 0;
};
FIELDS(CampaignNode, stars, progress, honeyStolen, flowersStolen)
FIELDS(CampaignState, attacks, defenses, dockRepaired, nextDelivery)

static Json Districts(Realm& realm) { return realm.content.Read("districts/game.json"); }
// The id can come straight from a request and becomes part of a file path, so it has to parse as a
// number before anything is read. A number without a mission gets the same refusal.
static Json Mission(Realm& realm, const char* kind, const std::string& id) {
    if (!ParseInt(id)) throw Refusal("NOT_FOUND");
    Json mission = realm.content.Read(std::string("missions/") + kind + "/" + id + ".json");
    if (mission.IsNone()) throw Refusal("NOT_FOUND");
    return mission;
}
// One star is enough. A mission that was never played falls back to an empty node with no stars
// and counts as not won.
bool Campaign::Won(ServerPlayer& player, const std::string& id) {
    return player.Get<CampaignState>().attacks.Get(id, {}).stars > 0;
}
// Only the attacks of a district count, its defences don't. A district with an empty list of
// attacks would count as completed.
static bool Completed(ServerPlayer& player, const Json& district) {
    auto& nodes = district["attackData"].Items();
    return std::all_of(nodes.begin(), nodes.end(),
                       [&](auto& node) { return Campaign::Won(player, node["id"].Text()); });
}

// The answer is worked out from the missions won each time, not looked up among the items that
// Conclude granted.
bool Campaign::HasAvatar(ServerPlayer& player, const std::string& avatarId) {
    Json districts = Districts(player.realm);
    auto& all = districts.Items();
    return std::any_of(all.begin(), all.end(), [&](auto& district) {
        return district["avatarid"].Text() == avatarId && Completed(player, district);
    });
}

// The mission before it was won; the first of a district needs the district before.
static void RequireOpen(ServerPlayer& player, const std::string& id) {
    // Stays empty until the first district of the file was passed, which is how a mission without
    // a requirement is open there from the start.
    Json before;
    for (auto& district : Districts(player.realm).Items()) {
        for (auto& node : district["attackData"].Items()) {
            if (node["id"].Text() != id) continue;
            // A node that names a required mission needs just that one; a node without one needs
            // every attack of the district listed before. So the order of the districts in the
            // file is the order in which they open.
            bool open = node["nodeReq"].Present() ? Campaign::Won(player, node["nodeReq"].Text())
                                                  : before.IsNone() || Completed(player, before);
            if (!open) throw Refusal("REQUIREMENT_MISSING");
            return;
        }
        before = district;
    }
    // A mission may have a file and still be refused here, when no district lists it among its
    // attacks.
    throw Refusal("NOT_FOUND");
}

// Attacks last 180 seconds whatever their file says. A defence takes its own time limit and falls
// back to 180 when it has none.
static WorldSettingsData SettingsOf(const Json& mission, bool isDefense) {
    WorldSettingsData settings;
    settings.sizeWidth = settings.sizeHeight = Rules::Grid::Width;
    settings.combatType = CombatType::Mission;
    settings.winCondition = isDefense ? CombatWinCondition::HeadquartersRush : CombatWinCondition::Standard;
    settings.combatTime = isDefense ? mission["timeLimit"].Int(180) : 180;
    settings.isDefense = isDefense;
    settings.missionId = mission["ID"].Text();
    settings.districtId = mission["districtID"].Text();
    return settings;
}

// The tutorial plays the first mission by a script of its own, which can't be computed here. It is won once.
static bool IsScripted(Request& request) {
    // Start, check and finish each ask this anew and have to get the same answer within one
    // battle. It turns false when Conclude has stored the first stars; from then on mission 55 is
    // fought and computed like the others.
    return FirstSteps::AreRunning(request.player) && request.Text("attackId") == "55" &&
           !Campaign::Won(request.player, "55");
}
static void StartAttack(Request& request) {
    // No battle is opened for the scripted mission, which is why FinishAttack must not look for
    // one either.
    if (IsScripted(request)) return;
    std::string id = request.Text("attackId");
    Json mission = Mission(request.realm, "attack", id);
    // Both requirements are tested before Battles::Open, so a refused start doesn't touch a battle
    // that is already open.
    RequireOpen(request.player, id);
    if (Home::HeadquartersLevel(request.player) < mission["requireHQ"].Int()) throw Refusal("REQUIREMENT_MISSING");
    Battles::Open(request.player, "mission", id, mission, SettingsOf(mission, false));
}

// What a first victory brings, as the client is told it.
static Json Reward(ServerPlayer& player, const Json& mission) {
    // The list holds only the items. Power and gold are granted here too, but Answer reports them
    // from the mission's own numbers, so the two have to read the same fields.
    Json given = Json::List();
    for (auto& reward : mission["rewards"].Items())
        given.Add(Purse::GrantItem(player, reward["itemId"].Text(), reward["amount"].Int(1)));
    Purse::Grant(player, ResourceType::Power, mission["power"].Int());
    Purse::Grant(player, ResourceType::Gold, mission["sapphire"].Int());
    return given;
}

// The more is destroyed, the more of the mission's treasure is found; what was taken before is gone. Full storages cost
// nobody a prize: what finds no room waits at the headquarters.
static int64_t Find(ServerPlayer& player, ResourceType resource, int64_t treasure, int percent, int64_t& stolen) {
    // With a treasure of 1000, a first attack of 40 percent finds 400. One of 70 percent later
    // finds 700 - 400 = 300, and one of 50 percent after that would give -200, which becomes 0.
    // The division rounds down.
    int64_t found = std::max<int64_t>(0, treasure * percent / 100 - stolen);
    // This changes the caller's node, which is a copy; the caller has to store it afterwards, or
    // the same treasure could be found again.
    stolen += found;
    Purse::Grant(player, resource, found);
    return found;
}

static Json Answer(const Json& mission, bool first, const Json& rewards, int64_t gold, int64_t oil,
                   const Json& heroes) {
    // The sapphires appear among the stolen resources, though they depend on the first victory and
    // not on the percentage.
    int sapphires = first ? mission["sapphire"].Int() : 0;
    return Json::Object("power", first ? mission["power"].Int() : 0, "stolenResources",
                        Json::Object("money", gold, "energy", oil, "sapphire", sapphires), "battleKeys", 0,
                        "briefcaseWheel", Json::List(), "rewards", rewards, "heroes", heroes);
}

// Settles an attack whose result is already known. It doesn't ask whether the mission was open,
// since that belongs to the start.
Json Campaign::Conclude(ServerPlayer& player, const std::string& id, const BattleResult& result) {
    Json mission = Mission(player.realm, "attack", id);
    Json heroes = Battles::PayForBattle(player, result);
    CampaignNode node = player.Get<CampaignState>().attacks.Get(id, {});
    int64_t gold = Find(player, ResourceType::Cash, mission["honey"].Long(), result.percent, node.honeyStolen);
    int64_t oil = Find(player, ResourceType::Flowers, mission["elixir"].Long(), result.percent, node.flowersStolen);
    // Has to be worked out before the stars are raised in the next line. A defeat and then two
    // stars is a first victory; three stars after that improve the record but bring no second
    // reward.
    bool first = node.stars == 0 && result.stars > 0;
    node.stars = std::max(node.stars, result.stars);
    node.progress = std::max(node.progress, result.percent);
    // The record must be stored before Completed is asked below. Otherwise the last mission of a
    // district would still look unwon and its avatar wouldn't be given.
    player.Edit<CampaignState>().attacks.Set(id, node);

    Json answer = Answer(mission, first, first ? Reward(player, mission) : Json::List(), gold, oil, heroes);
    answer.Set("stars", result.stars);
    answer.Set("percent", result.percent);
    const char* won = result.stars > 0 ? "mission" : "";  // also when it isn't the first time
    // A battle in which nothing was destroyed doesn't count as fought.
    if (result.percent > 0) player.Did("BATTLE", 1, Json::Object("stars", result.stars, "won", won));
    if (!first) return answer;
    player.Did("CAMPAIGN_MISSION", 1, Json::Object("attackid", id));
    // A district can become complete only with the first victory in its last unwon attack, and
    // repeated victories have returned above. So its avatar is granted once.
    for (auto& district : Districts(player.realm).Items())
        if (district["id"].Text() == mission["districtID"].Text() && Completed(player, district)) {
            answer.Set("avatarUnlocked", district["avatarid"]);
            Purse::GrantItem(player, district["avatarid"].Text(), 1);
        }
    return answer;
}

// The packet is what the slow step computed. For the scripted mission it is empty and ignored, and
// a full victory is put in its place.
static Json FinishAttack(Request& request, const std::string& packet) {
    if (!IsScripted(request)) return Battles::Finish(request, packet);
    BattleResult victory;
    victory.stars = 3;
    victory.percent = 100;
    return Campaign::Conclude(request.player, request.Text("attackId"), victory);
}

// ---- Defences -----------------------------------------------------------------------------------------------------

static Json StartDefense(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("defenseId");
    if (id.empty()) {  // a district's n-th defence; the files count through all districts
        // With five defences in the first district and four in the second, number 2 of the second
        // becomes mission 5 + 2 = 7.
        int before = 0;
        for (auto& district : Districts(request.realm).Items()) {
            if (district["id"].Text() == request.Text("district")) {
                int number = request["id"].Int();
                // Without the upper bound, a number too high would run on into the defences of the
                // next district.
                if (number < 1 || number > district["defenseData"].Count()) throw Refusal("NOT_FOUND");
                id = ToText(before + number);
            }
            before += district["defenseData"].Count();
        }
    }
    Json mission = Mission(request.realm, "defense", id);
    if (Home::HeadquartersLevel(player) < mission["requireHQ"].Int()) throw Refusal("REQUIREMENT_MISSING");
    // The field of a defence is the player's own village. The mission's name, description and
    // treasure are merged into it, so that one answer carries both.
    Json village = Battles::VillageOf(player, 0);
    village.Merge(Json::Object("districtID", mission["districtID"], "ID", id, "name", mission["name"], "description",
                               mission["description"], "honey", mission["honey"], "elixir", mission["elixir"]));
    Battles::EndOpen(player);  // an earlier one counts first
    WaveEvents::Begin(player, id);
    Json waves = Json::Object("timeLimit", mission["timeLimit"], "waves", mission["waves"]);
    Battles::Open(player, "defense", id, village, SettingsOf(mission, true), waves.Write());
    // Can be read only after Battles::Open, which sets up the open battle.
    village.Set("openedAt", player.Get<BattleState>().open.openedAt);  // who gets it too late gives it back
    return village;
}

// Nobody plays in a defence, so the server knows how it ends. Only whoever stayed to its end has won it.
static Json FinishDefense(Request& request, const std::string& packet) {
    ServerPlayer& player = request.player;
    BattleResult result = Battles::Read(packet);
    // A report that was already answered gets that answer back before anything is changed, so
    // sending it twice doesn't pay twice.
    if (Json answer = Battles::AnswerAgain(player, result.battle); answer.Present()) return answer;
    // The mission comes from the battle that was opened; the report can't name another one.
    OpenBattle battle = player.Get<BattleState>().open;
    Json mission = Mission(request.realm, "defense", battle.opponent);
    int all = mission["waves"].Count();
    // Three things must agree: the computed battle ends with three stars, it is over by now, and
    // the client reports three stars as well. A claim sent too early fails on the computed side,
    // giving up fails on the client's.
    bool won = result.stars == 3 && result.packet["isOver"].Bool() && request["stars"].Int() == 3;
    // The battle ends with its last attacker, mostly before the last wave counts as over.
    int cleared = won ? all : Clamp(request["wavesCleared"].Int(), 0, result.packet["waves"].Int());
    Json heroes = Battles::WoundHeroes(player, result.packet["defenderHeroes"]);

    CampaignNode node = player.Get<CampaignState>().defenses.Get(battle.opponent, {});
    bool first = node.stars == 0 && won;
    // These stars are added for each victory, also a repeated one, while the rewards below depend
    // on the first.
    if (won) {
        node.stars = 3;
        player.Edit<BattleState>().stars += 3;
    }
    node.progress = std::max(node.progress, cleared);
    int percent = won ? 100 : 0;  // the treasure is the victory's
    // With 0 percent Find comes to zero or less and pays nothing, so a defeat after a victory
    // leaves the stolen amounts as they were.
    int64_t gold = Find(player, ResourceType::Cash, mission["honey"].Long(), percent, node.honeyStolen);
    int64_t oil = Find(player, ResourceType::Flowers, mission["elixir"].Long(), percent, node.flowersStolen);
    player.Edit<CampaignState>().defenses.Set(battle.opponent, node);
    Json answer = Answer(mission, first, first ? Reward(player, mission) : Json::List(), gold, oil, heroes);
    // Whoever gave up held out for less than the time that passed.
    int seconds = std::min(result.packet["seconds"].Int(), request["seconds"].Int(INT_MAX));
    if (Json meta = WaveEvents::End(player, battle.opponent, cleared, seconds); meta.Present())
        answer.Set("event", Json::Object("meta", meta));
    // Comes last because it is handed the finished answer, including what the event added.
    Battles::Close(player, answer);
    return answer;
}

// ---- The dock -----------------------------------------------------------------------------------------------------

static Json PickUp(Request& request) {
    ServerPlayer& player = request.player;
    auto& state = player.Edit<CampaignState>();
    // A dock that isn't repaired and a crate that isn't due yet get the same refusal.
    if (!state.dockRepaired || !Processes::IsOver(player, state.nextDelivery)) throw Refusal("ALREADY_DONE");
    int done = 0;
    for (auto& district : Districts(request.realm).Items()) done += Completed(player, district);
    Json tiers = request.realm.content.Read("districts/deliveries.json")["tiers"];
    // The tiers count from one completed district: none or one gives the first tier, three give
    // the third, and more districts than tiers give the last.
    Json prizes = tiers[Clamp(done - 1, 0, tiers.Count() - 1)]["prizes"];
    if (prizes.Empty()) throw Refusal("NOT_FOUND");
    // Range leaves out its upper end, so Count() fits here as it is and the amount below needs the
    // + 1: from 2 to 5 draws 2, 3, 4 or 5.
    Json prize = prizes[request.realm.dice.Range(0, prizes.Count())];
    int amount = request.realm.dice.Range(prize["min"].Int(1), prize["max"].Int(1) + 1);
    // The 24 hours run from this pickup and not from when the crate was due, so missed days don't
    // add up.
    state.nextDelivery = player.Now() + 86'400'000;
    return Json::Object("delivery", Purse::GrantItem(player, prize["itemId"].Text(), amount), "nextTier", done,
                        "nextTierAvailable", state.nextDelivery, "serverTime", player.Now());
}

// Only missions with a record are sent. The same progress goes out under two names, as it means
// percent for an attack and waves for a defence.
static Json NodesFor(const Json& district, const char* list, const Map<std::string, CampaignNode>& nodes) {
    Json sent = Json::Object();
    for (auto& each : district[list].Items())
        if (auto node = nodes.Find(each["id"].Text()))
            sent.Set(each["id"].Text(),
                     Json::Object("isLocked", false, "progress", node->progress, "claimedRewards", node->stars > 0,
                                  "stars", node->stars, "honeyStolen", node->honeyStolen, "flowersStolen",
                                  node->flowersStolen, "wavesCleared", node->progress, "totalWaves", 0));
    return sent;
}

static Subject campaign("campaign", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        auto& state = player.Get<CampaignState>();
        Json progress = Json::Object();
        for (auto& district : Districts(player.realm).Items())
            progress.Set(
                district["id"].Text(),
                Json::Object("attackData", NodesFor(district, "attackData", state.attacks), "defenseData",
                             NodesFor(district, "defenseData", state.defenses), "claimedMilestones", Json::List()));
        home.Set("districts", progress);
        home.Set("delivery",
                 Json::Object("repaired", state.dockRepaired, "tier", 0, "nextTierAvailable", state.nextDelivery));
    });
    on.Silent("StartAttackMission", StartAttack);
    // The first function prepares the slow work, and the text that this work returns reaches the
    // second one as its packet.
    on.Slow(
        "AttackMissionProgress",
        [](Request& request) -> std::function<std::string()> {
            // There is nothing to compute for the scripted mission, so the work is a function that
            // returns an empty packet.
            if (IsScripted(request)) return [] { return std::string(); };
            return Battles::Check(request.player, request.body, "mission");
        },
        FinishAttack);
    on.Request("StartDefenseMission", StartDefense);
    on.Silent("StartDefenseBattle", [](Request& request) {
        auto& battle = request.player.Edit<BattleState>().open;
        // Only the first message sets the start; a repeated one can't move it, and a battle of
        // another kind is left alone.
        if (battle.kind == "defense" && !battle.startedAt) battle.startedAt = request.player.Now();
    });
    on.Slow(
        "DefenseMissionProgress",
        [](Request& request) { return Battles::Check(request.player, request.body, "defense"); }, FinishDefense);

    on.Request("Delivery/FixHarbor", [](Request& request) {
        // The dock depends on this one attack, not on a whole district.
        if (!Campaign::Won(request.player, "57")) throw Refusal("REQUIREMENT_MISSING");
        request.player.Edit<CampaignState>().dockRepaired = true;
        request.player.Did("REPAIR_BUILDING", 1, Json::Object("id", "building_harbor"));
    });
    on.Request("Delivery/Pickup", PickUp);
});
