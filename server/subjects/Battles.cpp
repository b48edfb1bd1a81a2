/*
 * Carries a battle between two bases from the search to the stored report, and shows it afterwards
 * in inbox, log and replays. Opening one stores a row with the zipped village and puts an
 * OpenBattle into the player's BattleState, where lines of action then gather. At the end the
 * fight is computed anew from village, army and lines, and the packet that comes out decides loot,
 * ranks, wounds and prizes. Check collects the input, Repeat computes without the player, and
 * Finish applies the outcome. A row whose ended is 0 is still open, and Open ends the player's
 * former battle before it begins the next.
 */
#include "server/subjects/Battles.h"

#include "base/Dates.h"
#include "base/Digest.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationResults.h"
#include "game/combat/sim/field/CSimulationScenario.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CSimulationPacket.h"
#include "game/combat/sim/headless/CombatHost.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Battles.h"
#include "game/rules/Families.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/core/Version.h"
#include "server/subjects/Army.h"
#include "server/subjects/Campaign.h"
#include "server/subjects/Chat.h"
#include "server/subjects/Events.h"
#include "server/subjects/Families.h"
#include "server/subjects/FirstSteps.h"
#include "server/subjects/Heroes.h"
#include "server/subjects/Items.h"
#include "server/subjects/Leagues.h"
#include "server/subjects/Market.h"
#include "server/subjects/Neighbours.h"
#include "server/subjects/Support.h"
#include "server/subjects/Tournament.h"
#include "server/subjects/Wars.h"

FIELDS(OpenBattle, id, kind, opponent, openedAt, begunAt, startedAt, state, settings, waves, actions, used, avenges)
FIELDS(BattleState, open, lastId, lastAnswer, lastOpponents, unseen, dailyReset, dailyStars, dailyPrizes, won, held,
       stars, nextRaid, toldAt)

static constexpr int64_t day = 86'400'000;

// ---- The two sides ------------------------------------------------------------------------------------------------

static bool AreRelated(ServerPlayer& player, ServerPlayer& other) {
    // Players without a family have an empty name here, and two of them would otherwise count as
    // related.
    return !player.Face().family.empty() && player.Face().family == other.Face().family;
}
static Json FaceOf(ServerPlayer& player) {
    auto& face = player.Face();
    // Power is a plain number in this form; VillageOf replaces it by an object with current and
    // best.
    Json user = Json::Object("id", player.id, "name", face.name, "avatar", face.avatar, "avatarFrame", face.frame,
                             "vipLevel", Perks::VipLevel(player), "isPremium", Perks::Premium(player), "power",
                             face.power, "costume", Market::Skins(player));
    if (auto family = Families::Of(player))  // reports and the log each have their own word for its flag
        user.Set("squad",
                 Json::Object("id", face.family, "name", family->name, "flag", family->flag, "flat", family->flag));
    return user;
}

// The base as an attacker of the given rank meets it: capacity already means what can be stolen,
// not what is stored, and the headquarters' part stands apart under resources. Open saves this
// document with the battle and the fight is computed from it, so later changes at home don't reach
// a battle that is under way.
Json Battles::VillageOf(ServerPlayer& player, int attackerRank) {
    auto& home = player.Get<HomeState>();
    auto& face = player.Face();
    Json buildings = Json::List(), obstacles = Json::List(), heroes = Json::List();
    Json resources = Json::Object("crystal", 0);
    int64_t gold = 0, oil = 0;
    for (auto& building : home.buildings) {
        // A local copy, so the scaling and zeroing below leave the player's real buildings alone.
        BuildingDataJson sent = Home::ForClient(player, building);
        sent.heroes.Clear();
        for (bool isGold : {true, false}) {
            ResourceType resource = isGold ? ResourceType::Cash : ResourceType::Flowers;
            // Holds is asked twice, for a producer with true and for a store with false. A
            // building that is neither for this resource is skipped, and its capacity isn't
            // scaled.
            bool produces = Home::Holds(building.id, resource, true);
            if (!produces && !Home::Holds(building.id, resource, false)) continue;
            sent.stealing_coefficient = Rules::StealShare(produces);
            // The cast drops fractions: a capacity of 1001 with a share of 0.5 becomes 500. The
            // totals add up these rounded numbers, so they agree with the buildings.
            sent.capacity = int(float(sent.capacity) * sent.stealing_coefficient);
            (isGold ? gold : oil) += sent.capacity;
        }
        // The headquarters has a field for each of the two resources. Their share goes to the
        // overflow entries, and the fields are emptied so that the same amount isn't listed twice.
        if (building.id == Rules::Headquarters) {
            resources.Set("overflowCash", int(float(sent.honey) * Rules::StealShare(false)));
            resources.Set("overflowFlowers", int(float(sent.flowers) * Rules::StealShare(false)));
            sent.honey = sent.flowers = 0;
        }
        buildings.Add(ToJson(sent));
    }
    for (auto& obstacle : home.obstacles) obstacles.Add(ToJson(Home::ForClient(player, obstacle)));
    // Heroes that aren't ready are left out, so they don't defend.
    for (auto& hero : player.Get<HeroState>().list)
        if (Heroes::Ready(player, hero)) heroes.Add(ToJson(Heroes::ForBattle(player, hero)));
    resources.Set("honey", gold);
    resources.Set("flowers", oil);

    Json user = FaceOf(player);
    user.Set("hasPremium", Perks::Premium(player));
    user.Set("power", Json::Object("current", face.power, "best", face.power));
    // These are the stakes at the time of looking. Conclude works them out again from the ranks at
    // the end, so the outcome can differ a little from what was shown.
    Rules::RankStakes stakes = Rules::StakesOf(attackerRank, face.rank);
    return Json::Object("user", user, "buildings", buildings, "obstacles", obstacles, "landPlots", Json::List(),
                        "capos", heroes, "hqLevel", Home::HeadquartersLevel(player), "power",
                        Json::Object("win", 0, "lose", 0), "rank", Json::Object("win", stakes.win, "lose", stakes.lose),
                        "resources", resources, "hqDropReward", Json::List());
}

// Puts a fixed loot in place of what the base really holds. The village is changed in place: a
// Json passed by value still refers to the same contents, which is why nothing is returned here
// and why Opponent takes an explicit copy.
void Battles::SetLoot(Json village, const Json& loot) {
    for (auto [resource, name] : {std::pair(ResourceType::Cash, "cash"), std::pair(ResourceType::Flowers, "energy")}) {
        List<Json> holders;
        // Stores are only gathered in this pass, since the share of one depends on how many there
        // are. Producers are emptied at once, or they would add to the fixed amount.
        for (auto& building : village["buildings"].Items())
            if (Home::Holds(building["id"].Int(), resource, false))
                holders.Add(building);
            else if (Home::Holds(building["id"].Int(), resource, true))
                Json(building).Set("capacity", 0);
        // Whole numbers only: 1000 over three stores gives 333 each, while the total below still
        // says 1000. Without a store the loop doesn't run, so nothing is divided by zero.
        for (auto& holder : holders) holder.Set("capacity", loot[name].Int() / holders.Count());
        village["resources"].Set(resource == ResourceType::Cash ? "honey" : "flowers", loot[name]);
    }
    // What the headquarters holds would otherwise come on top of the fixed loot.
    village["resources"].Merge(Json::Object("overflowCash", 0, "overflowFlowers", 0));
}

// The army and the heroes that are fit to fight, as the simulation takes them.
static Shared<CSimulationScenario::AttackerState> ArmyOf(ServerPlayer& player) {
    auto state = New<CSimulationScenario::AttackerState>();
    state->vipLevel = Perks::VipLevel(player);
    state->hasPremium = Perks::Premium(player);
    state->abilityPoints = Rules::StartingAbilityPoints;
    auto altar = CombatTableManager::GetBuildingData(Rules::HeroAltar);
    // Points from altars add to the starting ones. A missing altar type or a level without data
    // gives a null pointer and adds nothing.
    for (auto& building : player.Get<HomeState>().buildings)
        if (auto level = altar && building.id == altar->id ? altar->GetLevel(building.level) : nullptr)
            state->abilityPoints += level->startingAbilityPoints;
    // The false marks units as the player's own. Their level is read now and saved with the
    // battle, so an upgrade during the fight doesn't change it.
    for (auto& unit : player.Get<ArmyState>().army.units)
        state->units.Add({unit.id, Army::LevelOf(player, unit.id), unit.amount, false});
    state->units.AddRange(FamilyHelp::Troops(player));
    for (auto& hero : player.Get<HeroState>().list)
        if (Heroes::Ready(player, hero)) state->heroes.Add(Heroes::ForBattle(player, hero));
    return state;
}

// ---- From the search to the report --------------------------------------------------------------------------------

static void Conclude(ServerPlayer& player, const BattleResult& result);

// All that a check needs, without documents, so that it can go to another thread.
struct Recheck {
    // Village, army and waves are JSON as text. Empty waves mean that the player attacks with the
    // army; otherwise Repeat hands over the waves as a defence and doesn't read the army. An empty
    // hash isn't compared.
    std::string battle, village, army, waves, hash;
    WorldSettingsData settings;
    List<std::string> actions;
    // Set where the end is known from outside: by the report and the clock in Check, by the time
    // last seen in CountWaves. When EndOpen computes an unreported attack it stays unset.
    std::optional<int> lastStep;
};

// The army as the battle began, without those who were sent home or to others since.
static CSimulationScenario::AttackerState Remaining(ServerPlayer& player) {
    auto& battle = player.Get<BattleState>().open;
    auto state = FromJson<CSimulationScenario::AttackerState>(Json::Parse(battle.state));
    for (auto& unit : state.units) {
        // Donated units come from FamilyHelp and not from the player's own army, so the count
        // below would measure them against the wrong stock.
        if (unit.IsDonated()) continue;
        // Units already reported as used have left the army but did take part, so they are added
        // to those still there. Of 10 at the start, with 3 ready and 4 used, 7 remain. With 12
        // ready and 4 used it stays at 10, since soldiers trained later don't join.
        int there = 0;
        for (auto& ready : player.Get<ArmyState>().army.units) there += ready.id == unit.id ? ready.amount : 0;
        for (auto& used : battle.used) there += used.id == unit.id && !used.IsDonated() ? used.amount : 0;
        unit.amount = std::min(unit.amount, there);
    }
    return state;
}
// The report says who came along. That counts as far as the player has them.
static std::string Present(ServerPlayer& player, const Json& said) {
    auto state = Remaining(player);
    // Without a report there is nothing to narrow down, and the whole remaining army counts.
    if (said.IsNone()) return ToJson(state).Write();
    auto told = FromJson<CSimulationScenario::AttackerState>(said);
    // The list is emptied and rebuilt from what both sides agree on: kinds the report doesn't
    // mention drop out, and kinds the player doesn't have find no match.
    auto units = std::exchange(state.units, {});
    units.SortBy([](auto& unit) { return unit.level; });  // others may have sent the same kind with several levels
    for (auto& unit : told.units) {
        int present = 0;
        for (auto& able : units) {
            // A told unit may be covered by one of a higher level, but not by a lower one. As the
            // lowest levels come first, the better ones are saved for entries that need them. With
            // 5 of level 2 and 5 of level 4, a told 6 of level 2 takes all 5 and one of level 4,
            // and they fight as level 2.
            if (able.id != unit.id || able.IsDonated() != unit.IsDonated() || able.level < unit.level) continue;
            int amount = Clamp(unit.amount - present, 0, able.amount);
            // What one entry takes is gone for the next, so naming a kind twice in the report
            // doesn't double it.
            able.amount -= amount;
            present += amount;
        }
        if (present > 0) state.units.Add({unit.id, std::max(1, unit.level), present, unit.IsDonated()});
    }
    // Heroes are kept only if they are in the saved army and in the report too. The search tests
    // for null because the told list may have empty places.
    for (auto& hero : std::exchange(state.heroes, {})) {
        auto present = told.heroes.Find([&](auto& each) { return each && each->id == hero->id; });
        if (!present) continue;
        // With level 8 saved, a told 5 counts as 5, a told 12 as 8 and a told 0 as 1.
        hero->level = Clamp((*present)->level, 1, hero->level);  // who grew on the way fights as he came
        state.heroes.Add(hero);
    }
    return ToJson(state).Write();
}

// Gathers the input of a computation from the player and the database into plain values. The
// village is the one saved at the opening, not the opponent's base of today. An empty report
// stands for nobody having reported: full remaining army, no hash and no last step.
static Recheck RecheckOf(ServerPlayer& player, const List<std::string>& actions, const Json& report) {
    auto& battle = player.Get<BattleState>().open;
    auto row = player.realm.database.One("SELECT village FROM battle WHERE id = ?", battle.id);
    Recheck check;
    check.battle = battle.id;
    check.village = Gunzip(row.Text(0));
    check.army = Present(player, report["reply"]["other"]["state"]);
    check.settings = FromJson<WorldSettingsData>(battle.settings);
    check.waves = battle.waves;
    check.actions = actions;
    check.hash = report["reply"]["other"]["expectedHash"].Text();
    // Zero or a missing number means that the report doesn't say where the battle ended.
    if (int last = report["reply"]["other"]["lastStep"].Int(); last > 0) check.lastStep = last;
    return check;
}

// Computes the battle from the copied input alone and returns the packet as text for
// Battles::Read. It touches neither player nor database, which lets it run while the player goes
// on. An Error becomes a packet with success false that still names its battle, so the caller can
// close it.
static std::string Repeat(const Recheck& check) {
    try {
        CombatHost::Report report;
        report.village = Json::Parse(check.village);
        report.settings = check.settings;
        if (check.waves.empty())
            report.attacker = New<CSimulationScenario::AttackerState>(
                FromJson<CSimulationScenario::AttackerState>(Json::Parse(check.army)));
        else
            report.defense = New<DefenseDeployStructure>(FromJson<DefenseDeployStructure>(Json::Parse(check.waves)));
        report.actions = check.actions;
        report.lastStep = check.lastStep;
        auto combat = CombatHost::Repeat(report);
        // A different hash is only logged. What counts is the result computed here, not the one
        // the client saw.
        if (!check.hash.empty() && combat->Results->GetCombatHash() != check.hash)
            Log::Info("A battle ended otherwise than reported");
        int step = combat->Logic->Step(), last = combat->Scenario->other.lastStep;
        // Stopping before the last step means that the fight ended by itself. Reaching it means
        // that it was cut off there, unless that step is the full battle time. With a full time of
        // 5400 steps and a last step of 900, ending at 700 is over and ending at 900 is not.
        bool isOver = step < last || last == CSConverter::Seconds(float(check.settings.combatTime));
        Json packet = CSimulationPacket(*combat).GeneratePlayerAttack(report.village["user"]["id"], GameVersion);
        packet.Merge(Json::Object("waves", combat->Results->WavesCompleted(), "seconds",
                                  step / CSConverter::StepsInSecond, "isOver", isOver));
        // Finish finds by this id whether the battle is still open, so it has to be in failed
        // packets as well.
        packet.Set("battle", check.battle);
        return packet.Write();
    } catch (const Error& error) {
        return Json::Object("success", false, "comment", std::string(error.what()), "battle", check.battle).Write();
    }
}

// Who only looked at the opponent's base can still take revenge.
static void GiveBackRevenge(ServerPlayer& player, const std::string& defeat) {
    auto row = player.realm.database.One("SELECT defender, summary FROM battle WHERE id = ?", defeat);
    // The row of the defeat may have been deleted since; then nothing is given back.
    if (row.Text(0).empty()) return;
    Json summary = Json::Parse(row.Text(1));
    // The two ways to avenge leave different marks. The defender himself had set revenged, which
    // is taken back here. Somebody of the family had joined the avengers and paid a coin, so his
    // name goes, the coin returns and the family is told how many places are free again.
    if (row.Text(0) == player.id) {
        summary.Set("revenged", false);
    } else {
        Json others = Json::List();
        for (auto& avenger : summary["avengers"].Items())
            if (avenger.Text() != player.id) others.Add(avenger);
        summary.Set("avengers", others);
        Purse::GrantItem(player, Rules::RevengeCoin, 1);
        Chat::TellRevenge(player.realm, player.realm.FindPlayer(row.Text(0)).Face().family, defeat,
                          Rules::MostAvengers - others.Count());
    }
    player.realm.database.Run("UPDATE battle SET summary = ? WHERE id = ?", summary.Write(), defeat);
}

// Who was cut off while waves came has held out until then.
static void CountWaves(ServerPlayer& player, const OpenBattle& battle) {
    int64_t left = player.Face().lastSeen;
    if (left <= battle.startedAt) left = player.Now();  // nobody saw it: he is here, or the server was stopped
    // Neither lines nor a report: in a defence only the length of time decides how many waves were
    // withstood.
    Recheck check = RecheckOf(player, {}, {});
    // Milliseconds become steps: at 10 steps in a second, 90,500 ms would be 905. The cap of one
    // day keeps the number within an int and the computation from running on for a base that was
    // left long ago.
    check.lastStep = int(std::min<int64_t>(left - battle.startedAt, day) * CSConverter::StepsInSecond / 1000);
    BattleResult result = Battles::Read(Repeat(check));
    WaveEvents::End(player, battle.opponent, result.packet["waves"].Int(), result.packet["seconds"].Int());
}

// A battle that nobody reported ends by the lines that came in. Without any it never happened.
void Battles::EndOpen(ServerPlayer& player) {
    // A copy, because the open battle is emptied on each way out of here while its id, kind and
    // opponent are still needed.
    OpenBattle battle = player.Get<BattleState>().open;
    if (battle.id.empty()) return;
    // startedAt tells whether the waves have begun to come. CombatActions refuses lines for a
    // defence, so after this it goes on into the branch below, which deletes its row.
    if (battle.kind == "defense")
        battle.startedAt ? CountWaves(player, battle) : WaveEvents::Withdraw(player, battle.opponent);
    // Without a line of action the battle is undone: a war attack is withdrawn, a revenge can be
    // taken again, and the row goes, so no report or log shows it.
    if (battle.actions.Empty()) {
        if (battle.kind == "war") Wars::Withdraw(player);
        if (!battle.avenges.empty()) GiveBackRevenge(player, battle.avenges);
        player.realm.database.Run("DELETE FROM battle WHERE id = ?", battle.id);
        player.Edit<BattleState>().open = {};
        player.Edit<BattleState>().lastId.clear();  // a late report of this one isn't about the one before
        if (battle.kind == "tournament") Tournament::ShowStandings(player);  // nobody is attacked any more
        return;
    }
    // With an empty report the lines that came in are all there is to go by. It is computed here
    // and now, since callers rely on the battle being over when this returns.
    BattleResult result = Battles::Read(Repeat(RecheckOf(player, battle.actions, {})));
    // It is only computed now, but who was away has left it long ago, and his heroes have rested since.
    int64_t late = std::max<int64_t>(0, player.Now() - battle.startedAt - Rules::LongestBattle);
    // late is the time beyond the longest battle: if that were 10 minutes, a battle begun 50
    // minutes ago would be 40 late and one begun 5 minutes ago not at all. Lines exist at this
    // point, so startedAt has been set by CombatActions.
    ServerPlayer::Earlier then(player, player.Now() - late);
    Conclude(player, result);
    Events::Send(player, Json::Parse(player.Get<BattleState>().lastAnswer)["rewards"]);  // no answer brings them
    if (late == 0) return;
    // Another player is robbed only now, and has as long as ever to take revenge.
    bool isRobbed = (battle.kind == "ranked" || battle.kind == "revenge") &&
                    !player.realm.FindPlayer(battle.opponent).Face().isNeighbour;
    // RevengeTime is counted from ended, which is why the date is moved back only where nobody has
    // been robbed.
    if (!isRobbed) player.realm.database.Run("UPDATE battle SET ended = ended - ? WHERE id = ?", late, battle.id);
    for (auto& hurt : result.packet["heroes"].Items())
        for (auto& hero : player.Edit<HeroState>().list)
            if (hero.id == hurt["id"].Int()) hero.healEndsAt -= late;
}

// Freezes army, settings and village for a new battle and makes it the player's open one. The
// former battle is ended first, so that the units and heroes it cost are missing from the new
// army. That also happens if the new one is then refused.
void Battles::Open(ServerPlayer& player, const std::string& kind, const std::string& opponent, const Json& village,
                   const WorldSettingsData& settings, const std::string& waves) {
    EndOpen(player);
    auto army = ArmyOf(player);
    // A defence against waves can be fought without soldiers of one's own; an attack can't.
    if (army->GetMaxUnits() < 1 && waves.empty()) throw Refusal("warning_needArmy");
    OpenBattle battle;
    // The eight random bytes make 16 hex digits. SharedBattle and the replay file ask for nothing
    // but this id, so it must not be possible to count it up.
    battle.id = player.realm.NewId("battle") + "-" + ToHex(RandomBytes(8));  // who knows it may see the battle
    battle.kind = kind;
    battle.opponent = opponent;
    battle.openedAt = player.Now();
    battle.state = ToJson(*army).Write();
    battle.settings = ToJson(settings);
    battle.waves = waves;
    // The 0 is ended and marks the battle as open. The two empty texts are reply and summary,
    // filled by WriteReport; until then the lists of reports pass over the row.
    player.realm.database.Run("INSERT INTO battle VALUES (?, ?, ?, ?, ?, 0, ?, '', '')", battle.id, kind, player.id,
                              opponent, player.Now(), Gzip(village.Write()));
    player.Edit<BattleState>().open = battle;
    if (kind == "ranked" || kind == "revenge") player.EditFace().shieldUntil = 0;  // who attacks can be attacked
}

// Adds what only the attacker gets: his counted army, and the time of opening, which
// LeaveMatchmaking sends back to say which battle is meant. To be called after Open, which sets
// both and has by then stored the village without them.
Json Battles::ForAttacker(ServerPlayer& player, Json village) {
    auto& battle = player.Get<BattleState>().open;
    village.Set("state", Json::Parse(battle.state));
    village.Set("openedAt", battle.openedAt);
    return village;
}

// Takes the lines from a request and refuses the whole list if there are too many or if one is
// longer than 200 bytes. Nothing is cut short, as a fight with a part of its lines would end
// differently.
static List<std::string> Lines(const Json& list) {
    if (list.Count() > CombatHost::MostActions) throw Refusal("INVALID_REQUEST");
    List<std::string> lines;
    for (auto& line : list.Items()) {
        if (line.RawText().size() > 200) throw Refusal("INVALID_REQUEST");
        lines.Add(line.Text());
    }
    return lines;
}

// Missions wait for their first soldier as long as the player likes.
static bool IsOverdue(const OpenBattle& battle, int64_t now) {
    // Other battles count from their opening, so time spent looking at the base is included. A
    // mission without a first line starts at now, which makes its age 0, and it can't be overdue.
    int64_t start = battle.kind != "mission" ? battle.openedAt : battle.startedAt ? battle.startedAt : now;
    return now - start > Rules::LongestBattle;
}

// A line begins with its step, up to the first blank: one that starts with 120 belongs to step
// 120. What isn't a number counts as 0, and the limit of one hour keeps later sums small.
static int StepOf(const std::string& line) {
    return Clamp(ParseInt(line.substr(0, line.find(' '))).value_or(0), 0, CSConverter::Seconds(3600));
}

static constexpr int FirstDelay = CSConverter::Seconds(15);  // what came first may have been slow, and the rest not

// How far a battle against others can be, counted from the first lines that came.
static int StepBy(const OpenBattle& battle, int64_t now) {
    // The first line sets the starting point, 15 seconds are allowed for its delay, and the clock
    // adds the rest. If the first line was of second 4 and came 30 seconds ago, the battle can be
    // at second 49 at most.
    if (battle.actions.Empty()) return 0;
    return StepOf(battle.actions.First()) + FirstDelay +
           int((now - battle.startedAt) * CSConverter::StepsInSecond / 1000);
}

// A line counts when it comes soon after its step. Whoever tells of a battle afterwards may have fought it many times,
// and would tell of the best.
static void AddInTime(OpenBattle& battle, const List<std::string>& lines, int newest, int64_t now) {
    // Lines more than ten seconds behind the newest are dropped: if that one is of second 60, a
    // line of second 49 is too old and one of second 50 still counts.
    static constexpr int patience = CSConverter::Seconds(10);
    for (auto& line : lines) {
        bool isOld = StepOf(line) < newest - patience;
        // Missions take every line. Elsewhere a line must also not run ahead of StepBy. The very
        // first is tested for its age alone, because StepBy has nothing to count from until it is
        // in the list.
        if (battle.kind == "mission" || (!isOld && (battle.actions.Empty() || StepOf(line) <= StepBy(battle, now))))
            battle.actions.Add(line);
    }
}

// First half of handling a report. It reads what is needed from the player and returns a function
// that owns copies of it, so the slow computation doesn't depend on him. The text goes to Finish,
// which has to look again whether the battle is still open.
std::function<std::string()> Battles::Check(ServerPlayer& player, const Json& report, const std::string& kind) {
    auto& battle = player.Get<BattleState>().open;
    // With no battle open this may be a repeated report, so the last one is looked up instead.
    std::string id = battle.id.empty() ? player.Get<BattleState>().lastId : battle.id;
    // The kind comes from the stored row, not from what the report says about itself.
    std::string fought = player.realm.database.One("SELECT kind FROM battle WHERE id = ?", id).Text(0);
    static const Set<std::string> campaign{"mission", "defense"};
    // Missions and defences must be reported under their own kind. The others share one: a report
    // of kind ranked is accepted for a revenge, a war or a tournament, but not for a mission.
    if (campaign.Contains(kind) ? fought != kind : campaign.Contains(fought)) throw Refusal("NOT_FOUND");
    if (battle.id.empty()) return [id] { return Json::Object("success", true, "battle", id).Write(); };  // asked again
    // What was sent during the battle stands; the report only makes up what is missing at its end. It has the lines in
    // another order: those of one step together.
    List<std::string> actions = Lines(report["reply"]["actions"]);
    // Counts how often each line was sent, as the same line can occur twice. With A, A, B sent and
    // A, B, A, C reported, only C is missing; a third A would be missing too.
    Map<std::string, int> sent;
    for (auto& line : battle.actions) sent.Need(line)++;
    List<std::string> missing = actions.Where([&](auto& line) {
        int* left = sent.Find(line);
        return !left || (*left)-- <= 0;
    });
    // True if the report contains everything that was sent. With A and B sent and A and C
    // reported, one of two is found again, so this is another course of the battle and nothing of
    // it is added.
    bool continues = actions.Count() - missing.Count() == battle.actions.Count();
    // The additions go into a copy; the open battle keeps just the lines that came during the
    // fight.
    OpenBattle whole = battle;
    // If the report is the first to bring lines, the clock of the battle starts now, because
    // AddInTime measures against startedAt.
    if (!whole.startedAt) whole.startedAt = player.Now();
    int last = report["reply"]["other"]["lastStep"].Int();
    if (continues && !IsOverdue(battle, player.Now())) AddInTime(whole, missing, last, player.Now());
    Recheck check = RecheckOf(player, whole.actions, report);
    // The steps for which there was time since the opening. A battle with lines is also bound by
    // StepBy, which is usually tighter, as looking around doesn't count there. If the report
    // claims second 170 and the clock allows 120, the fight is computed up to 120; without a claim
    // the clock alone decides.
    int passed = int((player.Now() - battle.openedAt) * CSConverter::StepsInSecond / 1000);
    if (battle.kind == "mission")
        passed += FirstDelay;  // its beginning is only told
    else if (!battle.actions.Empty())
        passed = std::min(passed, StepBy(battle, player.Now()));
    check.lastStep = std::min(check.lastStep.value_or(passed), passed);  // no battle runs ahead of the clock
    return [check] { return Repeat(check); };
}

// Turns the packet into a result. After a failed computation stars and percent stay as
// BattleResult begins, but the packet and the id are there, so the battle can still be concluded.
BattleResult Battles::Read(const std::string& text) {
    BattleResult result;
    result.packet = Json::TryParse(text);
    result.battle = result.packet["battle"].Text();
    if (!result.packet["success"].Bool()) {
        Log::Warning("A battle can't be computed: " + result.packet["comment"].Text());
        return result;
    }
    result.stars = result.packet["stars"].Int();
    result.percent = result.packet["percent"].Int();
    return result;
}

// Takes away the units that fought, wounds the heroes and returns these for the answer. It has to
// run before Close, which empties the list of units already used.
Json Battles::PayForBattle(ServerPlayer& player, const BattleResult& result) {
    if (!FirstSteps::AreRunning(player)) player.Edit<BattleState>().stars += result.stars;  // as the game counts them
    // Units that the client told about during the battle are gone already.
    auto used = player.Get<BattleState>().open.used;
    for (const char* kind : {"followers", "artillery"}) {
        for (auto& entry : result.packet[kind].Items()) {
            // The packet counts everybody who fought, including those UseUnits took during the
            // battle. With 10 fought and 6 already taken, 4 are left to take. Donated units are
            // matched by level as well, since the same kind can come in several levels.
            int id = entry["id"].Int(), left = entry["amount"].Int();
            bool donated = entry["d"].Bool();
            for (auto& known : used)
                if (known.id == id && known.IsDonated() == donated && (!donated || known.level == entry["l"].Int()))
                    left -= known.amount;
            if (donated) {
                FamilyHelp::UseTroops(player, id, entry["l"].Int(), left);
                continue;
            }
            auto ready = player.Get<ArmyState>().army.units.Find([&](auto& each) { return each.id == id; });
            // If more were told than fought, left is zero or below and nothing is taken. The
            // smaller number keeps the army from going below zero when soldiers have left in the
            // meantime.
            if (ready && left > 0) Army::Use(player, id, std::min(left, ready->amount));
        }
    }
    return WoundHeroes(player, result.packet["heroes"]);
}

// hp_lost is a share between 0 and 1. The answer has the rest in percent and the time in whole
// seconds: a loss of 0.25 leaves 75, and 90,500 ms of healing are sent as 90.
Json Battles::WoundHeroes(ServerPlayer& player, const Json& hurt) {
    Json heroes = Json::List();
    for (auto& entry : hurt.Items()) {
        int id = entry["id"].Int();
        float lost = Clamp01(entry["hp_lost"].Float());
        // Wounded first, because the healing time below is read from the hero's new state.
        Heroes::Wound(player, id, lost);
        auto& hero = Heroes::Find(player, id);
        int64_t healedAt = Heroes::HealedAt(player, hero), left = std::max<int64_t>(0, healedAt - player.Now());
        heroes.Add(Json::Object("id", id, "level", hero.level, "hp_left", ToInt((1 - lost) * 100), "heal_time",
                                int(left / 1000), "healEndsAt", healedAt));
    }
    return heroes;
}

// The last step of a battle, after which a repeated report gets the saved answer. Anything that
// needs the open battle, such as WriteReport and PayForBattle, must be done before.
void Battles::Close(ServerPlayer& player, const Json& answer) {
    auto& state = player.Edit<BattleState>();
    // Those without a report, too, or they would be kept for ever.
    player.realm.database.Run("UPDATE battle SET ended = ? WHERE id = ? AND ended = 0", player.Now(), state.open.id);
    // The id has to be moved before open is emptied; AnswerAgain recognises a late report by it.
    state.lastId = state.open.id;
    state.lastAnswer = answer.Write();
    state.open = {};
    player.Refresh("ResourcesUpdate");  // the battle counted loot that may not have arrived
}

// ---- What a ranked battle moves -----------------------------------------------------------------------------------

struct TakenLoot {
    // The same two resources go by several names. Gold is ResourceType::Cash and appears as honey
    // or money in the documents; oil is ResourceType::Flowers and appears as flowers, crystals or
    // energy.
    int64_t gold = 0, oil = 0;
};

// The battle says what each building lost; never more than is still there, since its owner may have spent it. What
// finds no room at the attacker's home stays behind.
static TakenLoot TakeLoot(ServerPlayer& attacker, ServerPlayer& defender, const Json& lootData) {
    TakenLoot loot, room{Home::FreeRoom(attacker, ResourceType::Cash), Home::FreeRoom(attacker, ResourceType::Flowers)};
    // Moves the least of what is wanted, held and free. With 800 wanted, 500 held and room for
    // 300, it takes 300 and the building keeps 200. The room shrinks with it, so it is shared by
    // all buildings and not granted to each anew.
    auto take = [](auto& held, int64_t wanted, int64_t& free, int64_t& taken) {
        int64_t amount = Clamp<int64_t>(wanted, 0, std::min<int64_t>(held, free));
        held -= int(amount);
        free -= amount;
        taken += amount;
    };
    // Comes before the buildings are read, so that the loot is measured against what the producers
    // hold by now.
    Home::SettleProducers(defender);
    auto& buildings = defender.Edit<HomeState>().buildings;
    for (auto& entry : lootData.Items()) {
        std::string uniqueId = entry["id"].Text();
        auto building = buildings.Find([&](auto& each) { return each.uniqueId == uniqueId; });
        // The owner may have removed the building since the village was saved; then its loot is
        // lost to both calls below.
        if (!building) continue;
        // The headquarters keeps the two resources apart, while another building has its stock in
        // capacity, whichever resource it is.
        bool isMain = building->id == Rules::Headquarters;
        take(isMain ? building->honey : building->capacity, entry["honey"].Long(), room.gold, loot.gold);
        take(isMain ? building->flowers : building->capacity, entry["crystals"].Long(), room.oil, loot.oil);
    }
    defender.Refresh("ResourcesUpdate");
    return loot;
}

// One report for both sides; `BattleReports` and the log show it in their own forms.
static void WriteReport(ServerPlayer& player, ServerPlayer& defender, const BattleResult& result, const TakenLoot& loot,
                        int rank = 0, int defenderRank = 0) {
    // Needs the open battle, so it belongs before Close. Both callers also run it before
    // PayForBattle, so the heroes are recorded before the battle's wounds are put on them.
    auto& battle = player.Get<BattleState>().open;
    bool isContest = battle.kind == "war" || battle.kind == "tournament";
    Json units = Json::Object();
    for (const char* kind : {"followers", "artillery"}) {
        Json used = Json::List();
        for (auto& entry : result.packet[kind].Items())
            used.Add(Json::Object("id", entry["id"], "level", entry["l"], "amount", entry["amount"], "type",
                                  entry["d"].Bool() ? CharacterInfo::donated : ""));
        units.Set(kind, used);
    }
    Json heroes = Json::List();
    for (auto& entry : result.packet["heroes"].Items())
        heroes.Add(ToJson(Heroes::ForBattle(player, Heroes::Find(player, entry["id"].Int()))));
    Json summary =
        Json::Object("attacker", FaceOf(player), "defender", FaceOf(defender), "attackerHq",
                     Home::HeadquartersLevel(player), "defenderHq", Home::HeadquartersLevel(defender), "stars",
                     result.stars, "percent", result.percent, "honey", loot.gold, "flowers", loot.oil);
    // A contest is stored as already revenged, which makes Revenge and RevengeHindrance turn it
    // down without a test for its kind.
    summary.Merge(Json::Object("rank", rank, "defenderRank", defenderRank, "units", units, "heroes", heroes,
                               "damagedBuildings", result.packet["damaged_buildings"], "replayVersion",
                               result.packet["replayVersion"], "revenged", isContest,  // which is the answer
                               "isContest", isContest));
    // Date, reply and summary are set together: from here on the battle appears in the lists and
    // can be replayed.
    player.realm.database.Run("UPDATE battle SET ended = ?, reply = ?, summary = ? WHERE id = ?", player.Now(),
                              Gzip(result.packet["reply"].Write()), summary.Write(), battle.id);
}

// Tells of a victory over another player, and returns the rubies that it brings.
static int64_t CountVictory(ServerPlayer& player, const BattleResult& result) {
    // What Did pays out isn't returned by it, so the purse is compared before and after.
    int64_t before = Purse::Amount(player, ResourceType::MarketRuby);
    if (result.stars > 0) player.Did("MULTIPLAYER_BATTLE", 1, Json::Object("result", "win", "stars", result.stars));
    return Purse::Amount(player, ResourceType::MarketRuby) - before;
}

// Of a war or tournament, whose loot is its own.
static void ConcludeContest(ServerPlayer& player, const BattleResult& result) {
    OpenBattle battle = player.Get<BattleState>().open;
    Json answer = Json::Object("id", battle.id, "stars", result.stars, "percent", result.percent, "rank", 0);
    // The contest moves its own loot and points and tells them in its answer, from which
    // stolenResources is read next. Nothing is taken from the opponent's base here; the amounts
    // only go into the report.
    answer.Merge(battle.kind == "war" ? Wars::Conclude(player, result) : Tournament::Conclude(player, result));
    Json taken = answer["stolenResources"];
    WriteReport(player, player.realm.FindPlayer(battle.opponent), result,
                {taken["money"].Int(), taken["energy"].Int()});
    answer.Set("heroes", Battles::PayForBattle(player, result));
    answer.Set("rubies", CountVictory(player, result));
    player.Edit<BattleState>().won += result.stars > 0;
    Battles::Close(player, answer);
    // After Close, as in EndOpen, so that the standings are shown when no battle is open any more.
    if (battle.kind == "tournament") Tournament::ShowStandings(player);
    player.Did("BATTLE", 1, Json::Object("stars", result.stars));
}

// The family reads who has beaten one of its members, and may pay it back.
static void AskForRevenge(ServerPlayer& attacker, ServerPlayer& defender, const std::string& battle) {
    std::string family = defender.Face().family;
    // This also stops when neither side has a family, since both names are then empty.
    if (family == attacker.Face().family || defender.Face().isNeighbour) return;
    if (!Families::May(defender, "mark_for_revenge")) return;
    // The battle's id goes out as replyId and comes back in FamilyRevenge, which finds the defeat
    // by it.
    Json target = Json::Object("id", attacker.id, "name", attacker.Face().name);
    Chat::Say(defender, family, defender.Face().name, "mark-for-revenge",
              Json::Object("replyId", battle, "targetPlayer", target, "attacksRemaining", Rules::MostAvengers));
}

// The first victories of a day bring something out of a case. Tells what, and how many more will.
static Json DailyPrize(ServerPlayer& player, bool won) {
    // Conclude must have started the new day before this, or yesterday's prizes would still count.
    // With 3 prizes a day and 1 given, a victory draws the second and tells that 1 remains; a
    // defeat draws nothing and tells 2.
    Json rules = player.realm.content.Read("leagues/matchmaking.json"), prizes = Json::List();
    int most = rules["dailyPrizes"].Int(), given = player.Get<BattleState>().dailyPrizes;
    if (won && given < most) {
        prizes.Add(Items::DrawFrom(player, rules["prizeCase"].Text()));
        player.Edit<BattleState>().dailyPrizes = ++given;
    }
    return Json::Object("rewards", prizes, "rewardsLimitEnabled", true, "rewardsLimit", most - given, "rewardsLimitMax",
                        most, "rewardsReset", player.Get<BattleState>().dailyReset);
}

// Applies a computed result and closes the battle, whether it was reported, cut off or raided.
// Contests and missions branch off to their own rules; what follows is for ranked battles and
// revenge. The battle is copied first, as Close empties it before the last lines use it.
static void Conclude(ServerPlayer& player, const BattleResult& result) {
    OpenBattle battle = player.Get<BattleState>().open;
    if (battle.kind == "tournament" || battle.kind == "war") return ConcludeContest(player, result);
    if (battle.kind == "mission") return Battles::Close(player, Campaign::Conclude(player, battle.opponent, result));
    ServerPlayer& defender = player.realm.FindPlayer(battle.opponent);
    Rules::RankStakes stakes = Rules::StakesOf(player.Face().rank, defender.Face().rank);
    TakenLoot loot = TakeLoot(player, defender, result.packet["lootData"]);
    // Donated troops that fell in the defence are used up. The result is applied to the defender
    // even though he takes no part in the request.
    for (auto& entry : result.packet["killedUnits"].Items())
        FamilyHelp::UseTroops(defender, entry["id"].Int(), entry["level"].Int(), entry["amount"].Int());
    // TakeLoot has already limited both amounts to the free room at the attacker's home.
    Purse::Grant(player, ResourceType::Cash, loot.gold);
    Purse::Grant(player, ResourceType::Flowers, loot.oil);

    bool won = result.stars > 0;
    // With stakes of 30 to win and 20 to lose, a victory brings 30 and costs the defender 10,
    // while a defeat costs 20 and brings him 10. Losses are capped by the rank: with 12 left, a
    // defeat costs 12, so nobody falls below zero.
    int change = won ? stakes.win : -std::min(stakes.lose, player.Face().rank);
    // A defeat by somebody weaker costs more, too.
    int theirs = won ? -std::min(stakes.win / 3, defender.Face().rank) : stakes.lose / 2;
    // A revenge has loot but moves no ranks.
    if (battle.kind != "ranked") change = theirs = 0;
    WriteReport(player, defender, result, loot, change, theirs);
    if (won) AskForRevenge(player, defender, battle.id);
    if (won && !player.Face().isNeighbour) Families::Reward(player, "pvpBattles", "pvpBattles");
    Leagues::ChangeRank(player, change);
    Leagues::ChangeRank(defender, theirs);
    // The server's own players lose nothing; with a shield they would soon all be out of reach.
    if (int64_t shield = Rules::ShieldAfterAttack(result.percent); shield > 0 && !defender.Face().isNeighbour)
        defender.EditFace().shieldUntil = std::max(defender.Face().shieldUntil, player.Now() + shield * 1000);

    auto& state = player.Edit<BattleState>();
    // The first battle after the reset begins a new day before anything is added. Dividing drops
    // the part of the day that has passed: at 2.5 days the next reset is at 3, which is midnight
    // in UTC.
    if (state.dailyReset <= player.Now()) {
        state.dailyReset = (player.Now() / day + 1) * day;
        state.dailyStars = state.dailyPrizes = 0;
    }
    state.dailyStars += result.stars;
    state.won += won;
    if (!won) defender.Edit<BattleState>().held++;
    // Newest first and five at most; FindOpponent passes over these, so the same base doesn't come
    // up again at once.
    state.lastOpponents.Insert(0, battle.opponent);
    if (state.lastOpponents.Count() > 5) state.lastOpponents.RemoveAt(5);

    int64_t rubies = CountVictory(player, result);
    Json answer = Json::Object("id", battle.id, "stars", result.stars, "percent", result.percent, "rank", change,
                               "topRank", Json::Object("reached", false, "refresh", 0, "limit", 10), "stolenResources",
                               Json::Object("money", loot.gold, "energy", loot.oil, "sapphire", 0), "briefcaseWheel",
                               Json::List());
    // The server's own players draw no prizes, though their answer has the same form.
    answer.Merge(DailyPrize(player, won && !player.Face().isNeighbour));
    answer.Merge(Json::Object("rubies", rubies, "cash", 0, "energy", 0, "battleKeys", 0, "dailyMilestoneStars",
                              state.dailyStars, "heroes", Battles::PayForBattle(player, result)));
    Battles::Close(player, answer);
    if (loot.gold > 0) player.Did("STEAL", int(loot.gold), Json::Object("type", "cash"));
    if (loot.oil > 0) player.Did("STEAL", int(loot.oil), Json::Object("type", "elixir"));
    player.Did("BATTLE", 1, Json::Object("stars", result.stars));
}

// A battle that the server fights by itself, from opening to conclusion in one call. No lines are
// recorded, so if it were left open EndOpen would treat it as never fought. Open refuses it if the
// raider has no army.
void Battles::Raid(ServerPlayer& attacker, ServerPlayer& defender, const std::string& kind, const Json& village) {
    Open(attacker, kind, defender.id, village);
    auto army = New<CSimulationScenario::AttackerState>(
        FromJson<CSimulationScenario::AttackerState>(Json::Parse(attacker.Get<BattleState>().open.state)));
    CombatInstance combat(New<CSimulationScenario>(village.Write(), WorldSettingsData::DefaultMultiplayer(), army));
    combat.Logic->ResetField();
    AutoPlayer hand(*combat.Logic, attacker.realm.dice.Next());
    // The player's hand gets its turn before each step, the first included.
    do hand.Play();
    while (combat.Logic->RunNextStep());
    // This packet has no battle id, which Finish would need; Conclude takes it from the open
    // battle instead.
    Conclude(attacker, Read(CSimulationPacket(combat).GeneratePlayerAttack(defender.id, GameVersion).Write()));
}

void Battles::Raid(ServerPlayer& attacker, ServerPlayer& defender) {
    Raid(attacker, defender, "ranked", VillageOf(defender, attacker.Face().rank));
}

// Soldiers whose player has left fight on; that is over before the owner of the base comes home.
static void EndAttacksOn(ServerPlayer& player) {
    // Attackers who are online and still have time are left to finish; AttackOn tells the owner
    // how long he has to wait for them.
    for (auto& row : player.realm.database.Ask("SELECT attacker, started FROM battle WHERE defender = ? AND ended = 0 "
                                               "AND kind IN ('ranked', 'revenge')",
                                               player.id))
        if (!player.realm.IsOnline(row.Text(0)) || player.Now() - row.Long(1) > Rules::LongestBattle)
            Battles::EndOpen(player.realm.FindPlayer(row.Text(0)));
}

// While somebody is away, a neighbour comes now and then.
static void MaybeRaid(ServerPlayer& player) {
    // Eight hours serve twice: as the shortest absence that brings a raid, and as the shortest
    // time between two.
    static constexpr int64_t pause = 8 * 3600 * 1000;
    auto& state = player.Get<BattleState>();
    int64_t now = player.Now(), away = now - player.Face().lastSeen;
    int unlocked = player.realm.content.Read("settings/game_settings.json")["multiplayer_unlock_level"].Int();
    if (away < pause || state.nextRaid > now || player.Face().shieldUntil > now ||
        Home::HeadquartersLevel(player) <= unlocked)
        return;
    // The earliest moment at which a raid was possible: after leaving, after the shield and after
    // the last pause. It must be worked out before the next line moves nextRaid.
    int64_t vulnerable = std::max({player.Face().lastSeen, player.Face().shieldUntil, state.nextRaid});
    // Set even if no raider is found, so the search isn't repeated with each login.
    player.Edit<BattleState>().nextRaid = now + pause;
    Ptr<ServerPlayer> raider = Neighbours::Raider(player);
    if (!raider) return;
    Battles::Raid(*raider, player);
    // It is only computed now, but happened on the way. Revenge is still possible for a while.
    int64_t then = now - std::min(now - vulnerable, day) / 100 * player.realm.dice.Range(10, 90);
    // Dates the raid into the absence. If the base was open for 10 hours and the dice say 50, it
    // happened 5 hours ago; at most the last day is used. The raid has closed its battle, so its
    // id is now in lastId.
    player.realm.database.Run("UPDATE battle SET started = ?, ended = ? WHERE id = ?", then, then,
                              raider->Get<BattleState>().lastId);
}

// A battle can end otherwise while it is computed, and the next one begin.
Json Battles::AnswerAgain(ServerPlayer& player, const std::string& battle) {
    // Decides what a computed report is good for. If its battle is still open, the empty answer
    // tells the caller to conclude it. If it was the last one, the saved answer comes again.
    // Anything else is refused, also an empty id, which remains when EndOpen has undone the
    // battle.
    auto& state = player.Get<BattleState>();
    if (!battle.empty() && state.open.id == battle) return {};
    if (battle.empty() || state.lastId != battle) throw Refusal("NOT_FOUND");
    player.Refresh("ResourcesUpdate");  // the client may have counted the loot once more
    Json answer = Json::Parse(state.lastAnswer);
    answer.Set("again", true);
    return answer;
}

// Second half of handling a report. A login or a new search may have ended the battle during the
// computation, so AnswerAgain is asked first; otherwise loot and ranks would be counted twice.
Json Battles::Finish(Request& request, const std::string& packet) {
    BattleResult result = Battles::Read(packet);
    if (Json answer = Battles::AnswerAgain(request.player, result.battle); answer.Present()) return answer;
    Conclude(request.player, result);
    return Json::Parse(request.player.Get<BattleState>().lastAnswer);
}

// ---- Opponents ----------------------------------------------------------------------------------------------------

static Ptr<ServerPlayer> FindOpponent(ServerPlayer& player) {
    Neighbours::Settle(player.realm);
    auto& recent = player.Get<BattleState>().lastOpponents;
    int headquarters = Home::HeadquartersLevel(player);
    // Fit means no shield, a headquarters at most one level away and no running attack. One level
    // weighs as much as 100 ranks: for a player of level 7 and rank 500, level 7 with rank 590
    // scores 90 and comes before level 8 with rank 510, which scores 110.
    auto rows = player.realm.database.Ask(
        "SELECT id FROM player WHERE id != ? AND (family = '' OR family != ?) AND shield_until < ? "
        "AND hq_level BETWEEN ? AND ? "
        "AND id NOT IN (SELECT defender FROM battle WHERE ended = 0 AND started > ?) "
        "ORDER BY abs(hq_level - ?) * 100 + abs(rank - ?) LIMIT 20",
        player.id, player.Face().family, player.Now(), headquarters - 1, headquarters + 1,
        player.Now() - Rules::LongestBattle, headquarters, player.Face().rank);
    List<std::string> fitting;
    for (auto& row : rows)
        if (!recent.Contains(row.Text(0)) && !player.realm.IsOnline(row.Text(0))) fitting.Add(row.Text(0));
    if (fitting.Empty()) return nullptr;
    // The opponent kept from an earlier search comes first, if he still fits.
    if (auto& unseen = player.Get<BattleState>().unseen; fitting.Contains(unseen))
        return &player.realm.FindPlayer(unseen);
    // The list is sorted by closeness, so chance chooses only among the best matches.
    return &player.realm.FindPlayer(fitting[player.realm.dice.Range(0, std::min(3, fitting.Count()))]);
}

static void Matchmaking(Request& request) {
    ServerPlayer& player = request.player;
    int headquarters = Home::HeadquartersLevel(player);
    if (headquarters <= request.realm.content.Read("settings/game_settings.json")["multiplayer_unlock_level"].Int())
        throw Refusal("REQUIREMENT_MISSING");
    Json prices = request.realm.content.Read("leagues/matchmaking.json")["matchmakingCost"];
    // Must come before EndOpen: the running battle is what keeps its defender out of the search,
    // and EndOpen may delete it.
    Ptr<ServerPlayer> opponent = FindOpponent(player);  // another one than the player has before him
    Battles::EndOpen(player);
    if (!opponent)
        return player.Push("MatchmakingResponse", Json::Object("success", false, "error_code", "B_TRY_AGAIN_LATER"));
    // A kept opponent means that this search is already paid for, and the mark is used up even if
    // another one was found. Otherwise the price goes by headquarters level: with 10 prices, level
    // 4 pays the fourth and level 12 the last.
    if (std::exchange(player.Edit<BattleState>().unseen, {}).empty())
        Purse::Take(player, ResourceType::Cash, prices[std::min(headquarters, prices.Count()) - 1].Int());
    // Comes before VillageOf, which fixes the loot for this battle.
    Neighbours::Refill(*opponent);
    Json village = Battles::VillageOf(*opponent, player.Face().rank);
    Battles::Open(player, "ranked", opponent->id, village);
    player.Push("MatchmakingResponse", Battles::ForAttacker(player, village));
}

// Several may attack at once; the next one is told when the first is over.
Json Battles::AttackOn(ServerPlayer& player) {
    constexpr int64_t scouting = 30'000;
    for (auto& row : player.realm.database.Ask("SELECT attacker FROM battle WHERE defender = ? AND ended = 0 AND "
                                               "started > ? AND kind IN ('ranked', 'revenge')",
                                               player.id, player.Now() - Rules::LongestBattle)) {
        std::string id = row.Text(0);
        if (!player.realm.IsOnline(id)) continue;
        ServerPlayer& attacker = player.realm.FindPlayer(id);
        auto& battle = attacker.Get<BattleState>().open;
        // begunAt comes from StartBattle and startedAt from the first lines. With neither, the
        // attacker is still looking around and gets 30 seconds from the opening.
        int64_t begun = battle.begunAt ? battle.begunAt : battle.startedAt;
        int64_t end = begun ? begun + Rules::BattleSeconds * 1000 : battle.openedAt + scouting;
        // The attacker's open battle may be another one than the row that was found, so the
        // opponent is compared again.
        if (battle.opponent != player.id || end <= player.Now()) continue;
        auto& face = attacker.Face();
        Json who = Json::Object("id", id, "name", face.name, "avatar", face.avatar, "avatarFrame", face.frame,
                                "headquarter_level", Home::HeadquartersLevel(attacker));
        if (auto family = Families::Of(attacker))
            who.Set("alliance", Json::Object("id", face.family, "name", family->name));
        // Rounded up, so that 1 ms left is still 1 second and 2500 ms are 3. Rounding down would
        // let the owner in too early.
        return Json::Object("login_delay", (end - player.Now() + 999) / 1000, "login_delay_reason",
                            begun ? "under_attack" : "scouting", "attacker", who);
    }
    return {};
}

// Whoever fought bears the name and the picture that he has by now.
static void Rename(Realm& realm, Json user) {
    if (!user.Has("id")) return;  // a mission's
    auto& face = realm.FindPlayer(user["id"].Text()).Face();
    user.Merge(Json::Object("name", face.name, "avatar", face.avatar, "avatarFrame", face.frame));
}
// The fresh names go into the parsed document only; the stored summary keeps the old ones.
static Json ReadSummary(Realm& realm, const std::string& kept) {
    Json summary = Json::Parse(kept);
    for (const char* side : {"attacker", "defender"}) Rename(realm, summary[side]);
    return summary;
}

// A lost defence that can still be avenged.
struct Defeat {
    std::string id, attacker, defender;
    Json summary;
};
// Finds a finished battle that has a report and is young enough. Who may act on it, and whether it
// was lost at all, is left to the caller. The summary is read as stored, without the fresh names
// of ReadSummary, because callers write it back.
static Defeat FindDefeat(ServerPlayer& player, const std::string& id) {
    auto row = player.realm.database.One(
        "SELECT attacker, defender, ended, summary FROM battle WHERE id = ? AND ended > 0 AND summary != ''", id);
    if (row.Text(0).empty()) throw Refusal("NOT_FOUND");
    if (player.Now() - row.Long(2) > Rules::RevengeTime) throw Refusal("expired");
    return {id, row.Text(0), row.Text(1), Json::Parse(row.Text(3))};
}
// The defeat is marked only after Open has succeeded. If the opponent is refused or there is no
// army, its summary stays unchanged and the revenge can be tried again.
static Json Avenge(ServerPlayer& player, const Defeat& defeat) {
    ServerPlayer& opponent = player.realm.FindPlayer(defeat.attacker);
    if (AreRelated(player, opponent)) throw Refusal("NOT_ALLOWED");  // they have made peace since
    if (player.realm.IsOnline(opponent.id)) throw Refusal("OPPONENT_IS_ONLINE");
    if (opponent.Face().shieldUntil > player.Now()) throw Refusal("OPPONENT_HAS_ACTIVE_SHELD");
    Json village = Battles::VillageOf(opponent, player.Face().rank);
    village.Remove("rank");  // no trophies are at stake
    Battles::Open(player, "revenge", opponent.id, village);
    // Set after Open, which begins with an empty OpenBattle. EndOpen needs it to give the revenge
    // back if no line of action came.
    player.Edit<BattleState>().open.avenges = defeat.id;
    player.realm.database.Run("UPDATE battle SET summary = ? WHERE id = ?", defeat.summary.Write(), defeat.id);
    return Battles::ForAttacker(player, village);
}

static Json Revenge(Request& request) {
    Defeat defeat = FindDefeat(request.player, request.Text("battleReportId"));
    // The request must name the real attacker, and only the one who was attacked can take this
    // kind of revenge.
    if (defeat.attacker != request.Text("playerId") || defeat.defender != request.player.id) throw Refusal("NOT_FOUND");
    if (defeat.summary["revenged"].Bool()) throw Refusal("ALREADY_DONE");
    defeat.summary.Set("revenged", true);
    return Avenge(request.player, defeat);
}

static Json FamilyRevenge(Request& request) {
    ServerPlayer& player = request.player;
    Defeat defeat = FindDefeat(player, request.Text("replyId"));
    std::string family = player.Face().family;
    // Membership is checked as it is now: a defender who has left the family can't be avenged by
    // it. One's own defeats belong to Revenge, and contests can't be paid back.
    if (family.empty() || defeat.defender == player.id || defeat.attacker == player.id ||
        defeat.summary["isContest"].Bool() || request.realm.FindPlayer(defeat.defender).Face().family != family)
        throw Refusal("NOT_FOUND");
    // The list doesn't exist until the first member avenges the battle.
    Json avengers = defeat.summary["avengers"].IsList() ? defeat.summary["avengers"] : Json::List();
    for (auto& avenger : avengers.Items())
        if (avenger.Text() == player.id) throw Refusal("ALREADY_DONE");
    if (avengers.Count() >= Rules::MostAvengers) throw Refusal("warning_revengeNope");
    Purse::TakeItems(player, Rules::RevengeCoin, 1);
    avengers.Add(player.id);
    defeat.summary.Set("avengers", avengers);
    // Counted after the player has joined: if 3 may avenge and 1 already had, this tells that 1
    // place is left.
    Chat::TellRevenge(player.realm, family, defeat.id, Rules::MostAvengers - avengers.Count());
    return Avenge(player, defeat);
}
Json Battles::DefeatsOf(Realm& realm, const std::string& family) {
    auto rows = realm.database.Ask(  // which battles first: their summaries lie far behind the villages
        "SELECT id, defender, ended, summary FROM battle WHERE rowid IN (SELECT battle.rowid FROM player JOIN battle "
        "ON defender = player.id WHERE family = ? AND ended > ? AND kind NOT IN ('war', 'tournament') ORDER BY ended "
        "DESC LIMIT 30) AND summary != '' ORDER BY ended DESC",
        family, realm.clock.Now() - Rules::RevengeTime);
    Json defeats = Json::List();
    for (auto& row : rows) {
        Json summary = ReadSummary(realm, row.Text(3)), attacker = summary["attacker"];
        // An attacker who has joined the family since is no longer a target, and a battle without
        // stars was no defeat. Both are sorted out after the limit of 30, so fewer can come.
        bool isMember = realm.FindPlayer(attacker["id"].Text()).Face().family == family;
        if (summary["stars"].Int() == 0 || isMember) continue;
        Json avengers = summary["avengers"].IsList() ? summary["avengers"] : Json::List();
        // The defender's own revenge is shown as one of those made. It is added to the parsed copy
        // and isn't stored.
        if (summary["revenged"].Bool()) avengers.Add(row.Text(1));
        defeats.Add(Json::Object("replyId", row.Text(0), "timestamp", ToText(row.Long(2)), "memberId", row.Text(1),
                                 "targetPlayer", Json::Object("id", attacker["id"], "name", attacker["name"]),
                                 "revengesMade", avengers));
    }
    return defeats;
}

static void UseUnits(Request& request) {
    ServerPlayer& player = request.player;
    auto& battle = player.Edit<BattleState>().open;
    if (battle.id.empty()) throw Refusal("NOT_FOUND");
    for (auto& entry : request["units"].Items()) {
        int id = entry["id"].Int(), amount = entry["amount"].Int();
        bool donated = entry["type"].Text() == CharacterInfo::donated;
        // The level of the player's own units comes from his army, not from the request. For
        // donated ones the request has to name it, since several levels can be there.
        int level = donated ? entry["level"].Int() : Army::LevelOf(player, id);
        // UseTroops returns how many it really took, and just those are noted as used. Remaining
        // adds the noted units back to the army that fought, and PayForBattle subtracts them, so
        // they aren't paid twice.
        if (donated)
            amount = FamilyHelp::UseTroops(player, id, level, amount);
        else
            Army::Use(player, id, amount);
        if (amount > 0) battle.used.Add({id, level, amount, donated});
    }
}

// ---- Reports and replays ------------------------------------------------------------------------------------------

struct Report {
    std::string id;
    // From which side the battle is seen. This decides whose rank change, whose victory and which
    // opponent are shown.
    bool isAttack = false;
    int64_t date = 0;
    Json summary;
};

// In a war or tournament nobody comes to the base itself; they have lists of their own.
static List<Report> Reports(ServerPlayer& player, bool attacks, int limit, int offset) {
    auto rows = player.realm.database.Ask(
        attacks
            ? "SELECT id, ended, summary FROM battle WHERE attacker = ? AND ended > 0 AND summary != '' ORDER BY ended "
              "DESC LIMIT ? OFFSET ?"
            : "SELECT id, ended, summary FROM battle WHERE defender = ? AND ended > 0 AND summary != '' AND "
              "kind NOT IN ('war', 'tournament') ORDER BY ended DESC LIMIT ? OFFSET ?",
        player.id, limit, offset);
    List<Report> reports;
    for (auto& row : rows) reports.Add({row.Text(0), attacks, row.Long(1), ReadSummary(player.realm, row.Text(2))});
    return reports;
}

// Why a lost or won defence can't be avenged now; "-" when it can, nothing when it never can again.
static std::string RevengeHindrance(ServerPlayer& player, const Report& report) {
    if (report.isAttack || report.summary["revenged"].Bool() || player.Now() - report.date > Rules::RevengeTime)
        return "";
    // These are the tests of Avenge in the same order, so what the lists offer agrees with what a
    // request for revenge gets.
    ServerPlayer& attacker = player.realm.FindPlayer(report.summary["attacker"]["id"].Text());
    if (AreRelated(player, attacker)) return "";
    if (player.realm.IsOnline(attacker.id)) return "is_online";
    return attacker.Face().shieldUntil > player.Now() ? "shield" : "-";
}

static bool HasReported(ServerPlayer& player, const Json& summary) {
    for (auto& reporter : summary["reportedBy"].Items())
        if (reporter.Text() == player.id) return true;
    return false;
}
// A battle that looked wrong to one of its sides is noted for the makers, once by each.
static void ReportCheating(Request& request) {
    ServerPlayer& player = request.player;
    Defeat battle = FindDefeat(player, request.Text("replayId"));
    std::string other = request.Text("userId");
    // The player and the one he reports must be the two sides of this battle, whichever of them
    // attacked.
    bool isTheirs = (player.id == battle.attacker && other == battle.defender) ||
                    (player.id == battle.defender && other == battle.attacker);
    if (!isTheirs) throw Refusal("NOT_FOUND");
    if (HasReported(player, battle.summary)) throw Refusal("ALREADY_DONE");
    if (!battle.summary["reportedBy"].IsList()) battle.summary.Set("reportedBy", Json::List());
    battle.summary["reportedBy"].Add(player.id);
    player.realm.database.Run("UPDATE battle SET summary = ? WHERE id = ?", battle.summary.Write(), battle.id);
    Support::Note(player.realm, player.id, Format("Did {0} cheat in the battle {1}?", other, battle.id));
}
// A report with neither heroes nor units has nobody to watch.
bool Battles::HasReplay(const Json& summary) {
    return !summary["heroes"].Empty() || !summary["units"]["followers"].Empty() ||
           !summary["units"]["artillery"].Empty();
}
static Json OwnRank(const Report& report) { return report.summary[report.isAttack ? "rank" : "defenderRank"]; }

static Json InInbox(ServerPlayer& player, const Report& report) {
    Json summary = report.summary;
    std::string hindrance = RevengeHindrance(player, report);
    // The inbox offers revenge only if it is possible at once. With is_online or shield the reason
    // is passed on; if it can never happen again, the reason is empty too.
    bool canRevenge = hindrance == "-";
    Json entry =
        Json::Object("id", report.id, "attacker", summary["attacker"], "defender", summary["defender"], "percent",
                     summary["percent"], "power", 0, "stars", summary["stars"], "userHasShield", hindrance == "shield",
                     "artillery", summary["units"]["artillery"], "followers", summary["units"]["followers"]);
    entry.Merge(Json::Object("heroes", summary["heroes"], "honey", summary["honey"], "flowers", summary["flowers"],
                             "attackWon", summary["stars"].Int() > 0, "date", report.date, "canRevenge", canRevenge,
                             "revengeReason", canRevenge ? "" : hindrance, "replayVersion", summary["replayVersion"],
                             "hasReplay", Battles::HasReplay(summary), "seen", true, "rank", OwnRank(report),
                             "reported", HasReported(player, summary), "reportExpire", report.date + 3 * day));
    return entry;
}

// Copied before the level is added, because Set would otherwise write into the summary that the
// report still uses.
static Json Opponent(const Json& summary, bool isDefender) {
    Json user = summary[isDefender ? "defender" : "attacker"].Copy();
    user.Set("hqLevel", summary[isDefender ? "defenderHq" : "attackerHq"]);
    return user;
}

// What the log says about a battle whoever reads it.
static Json BattleEntry(Realm& realm, const Report& report) {
    Json summary = report.summary;
    Json entry = Json::Object("id", report.id, "attacker_id", summary["attacker"]["id"], "defender_id",
                              summary["defender"]["id"], "created_at",
                              DateTime::FromUnixMilliseconds(report.date).Format("yyyy-MM-ddTHH:mm:ss.fffZ"), "gold",
                              summary["honey"], "oil", summary["flowers"], "percent", summary["percent"]);
    std::string replay = Battles::HasReplay(summary) ? realm.address + "/replays/" + report.id : "";
    // An attack is won with stars and a defence without: 0 stars give false for the attacker and
    // true for the defender, since both sides of the comparison are then false.
    entry.Merge(Json::Object("rank", OwnRank(report), "replayURL", replay, "stars", summary["stars"], "units",
                             summary["units"], "won", (summary["stars"].Int() > 0) == report.isAttack,
                             "damagedBuildings", summary["damagedBuildings"]));
    entry["units"].Set("heroes", summary["heroes"]);
    return entry;
}

static bool IsFavorite(ServerPlayer& player, const std::string& battle) {
    return !player.realm.database.Ask("SELECT 1 FROM favorite WHERE player = ? AND battle = ?", player.id, battle)
                .Empty();
}

static Json InLog(ServerPlayer& player, const Report& report) {
    std::string hindrance = RevengeHindrance(player, report);
    Json entry = BattleEntry(player.realm, report);
    // Unlike the inbox, the log calls a revenge possible even if something hinders it now.
    // Protected then covers both reasons, the shield and being online.
    entry.Merge(Json::Object("can_revenge", !hindrance.empty(), "is_revenge_protected",
                             !hindrance.empty() && hindrance != "-", "is_opponent_online", hindrance == "is_online",
                             "favorite", IsFavorite(player, report.id), report.isAttack ? "defender" : "attacker",
                             Opponent(report.summary, report.isAttack), "costume",
                             report.summary[report.isAttack ? "attacker" : "defender"]["costume"]));
    return entry;
}

static Json LogPage(Request& request) {
    ServerPlayer& player = request.player;
    int limit = Clamp(request["limit"].Int(20), 1, 100), offset = std::max(0, request["offset"].Int());
    Json answer = Json::Object("attack", Json::List(), "defense", Json::List());
    std::string kind = request.Text("kind");
    // The two lists of the answer also serve as the permitted kinds.
    if (!answer.Has(kind)) throw Refusal("INVALID_REQUEST");
    for (auto& report : Reports(player, kind == "attack", limit, offset)) answer[kind].Add(InLog(player, report));
    auto count = [&](const char* statement) { return player.realm.database.One(statement, player.id).Int(0); };
    // The totals count the same rows that the pages are taken from, so the client can work out how
    // many pages there are.
    answer.Set("totalAttack", count("SELECT count(*) FROM battle WHERE attacker = ? AND summary != ''"));
    answer.Set("totalDefense", count("SELECT count(*) FROM battle WHERE defender = ? AND summary != '' AND "
                                     "kind NOT IN ('war', 'tournament')"));
    return answer;
}

static Json ChangeFavorite(Request& request) {
    ServerPlayer& player = request.player;
    auto& database = request.realm.database;
    std::string battle = request.Text("id"), kind = request.Text("kind");
    bool isAttack = kind == "attack";
    // The battle must have a report, and the player must have been on the side he names.
    if (database
            .One(isAttack ? "SELECT count(*) FROM battle WHERE id = ? AND attacker = ? AND summary != ''"
                          : "SELECT count(*) FROM battle WHERE id = ? AND defender = ? AND summary != ''",
                 battle, player.id)
            .Int(0) == 0)
        throw Refusal("NOT_FOUND");
    // Removed in either case and added again below if wished. Marking a battle twice therefore
    // makes no second row, and a favourite that is marked again doesn't count against its own
    // limit.
    database.Run("DELETE FROM favorite WHERE player = ? AND battle = ?", player.id, battle);
    // Attacks and defences have a limit each. Defences in contests aren't in the log, so they
    // don't take up a place.
    auto shown = database.One(
        "SELECT count(*) FROM favorite JOIN battle ON id = favorite.battle WHERE player = ? AND attack = ? AND "
        "(attack OR kind NOT IN ('war', 'tournament'))",
        player.id, isAttack);
    int kept = shown.Int(0);
    if (request["favorite"].Bool()) {
        // The old number is compared and the new one is answered: with 2 kept, this becomes the
        // third and 3 is returned; with 3 kept it is refused.
        if (kept++ >= 3) throw Refusal("LIMIT_REACHED");
        database.Run("INSERT INTO favorite VALUES (?, ?, ?)", player.id, battle, isAttack);
    }
    return Json::Object("favorites", kept);
}

// A battle that somebody shared by its id.
static Json SharedBattle(Request& request) {
    std::string id = request.Text("battleId");
    auto row = request.realm.database.One("SELECT ended, summary FROM battle WHERE id = ? AND summary != ''", id);
    if (row.Text(1).empty()) throw Refusal("NOT_FOUND");
    // Shown from the attacker's side, as the reader may be neither of the two.
    Report report{id, true, row.Long(0), ReadSummary(request.realm, row.Text(1))};
    Json entry = BattleEntry(request.realm, report);
    entry.Merge(Json::Object("attacker", Opponent(report.summary, false), "defender", Opponent(report.summary, true)));
    return entry;
}

static Json Replay(Request& request) {
    std::string id = request.Text("battleReportId");
    auto row = request.realm.database.One("SELECT village, reply, summary FROM battle WHERE id = ? AND ended > 0", id);
    // Battles that were closed without a report have no reply and can't be replayed.
    if (row.Text(1).empty()) throw Refusal("NOT_FOUND");
    // The village is the one saved at the opening, so the replay runs on the base as it was then.
    Json replay = Json::Parse(Gunzip(row.Text(0))), summary = ReadSummary(request.realm, row.Text(2));
    Rename(request.realm, replay["user"]);
    replay.Merge(Json::Object("reply", Json::Parse(Gunzip(row.Text(1))), "replayId", id, "canTriggerReport", false,
                              "attacker", summary["attacker"], "defender", summary["defender"], "stars",
                              summary["stars"]));
    return replay;
}

// Guests see no traps, unless they belong to the family.
Json Battles::ForGuest(Json village, bool isFriend) {
    static const Set<BuildingType> hidden{
        BuildingType::AirBomb,    BuildingType::Mine,         BuildingType::EnergyTrap,
        BuildingType::MiniNuke,   BuildingType::CapoMine,     BuildingType::BarracksTrap,
        BuildingType::TrapSpring, BuildingType::HiddenCannon, BuildingType::DroneTrap};
    Json shown = Json::List();
    for (auto& building : village["buildings"].Items())
        if (isFriend || !hidden.Contains(ExtraBuildingData::Of(building["id"].Int()).type)) shown.Add(building);
    // Soldiers and likes are blanked here; the handler of GetUserMap fills in the real ones
    // afterwards.
    village.Merge(
        Json::Object("buildings", shown, "events", Json::List(), "unitsVisit", Json::List(), "isBaseLiked", false));
    return village;
}

// An opponent who was paid for, but maybe never seen, comes with the next search.
static void KeepForNextSearch(ServerPlayer& player) {
    // Only a ranked opponent costs a search, and once a line of action has come he counts as
    // fought. It must be called before EndOpen, which empties the open battle.
    auto& battle = player.Get<BattleState>().open;
    if (battle.kind == "ranked" && !battle.startedAt) player.Edit<BattleState>().unseen = battle.opponent;
}

static Subject battles("battles", [](Subject& on) {
    // The order matters. The unseen opponent is kept before EndOpen forgets him, and attacks on
    // this base are ended before MaybeRaid, because they may leave a shield that holds a raid off.
    on.Joining([](ServerPlayer& player) {
        KeepForNextSearch(player);  // the line broke
        Battles::EndOpen(player);   // who comes home has left it
        EndAttacksOn(player);
        MaybeRaid(player);
        // Clears away finished battles older than 30 days unless somebody keeps them as a
        // favourite. At most 50 go at a time, so a login doesn't wait long; the rest follow with
        // later ones.
        player.realm.database.Run(
            "DELETE FROM battle WHERE id IN (SELECT id FROM battle WHERE started < ? AND ended > 0 AND id NOT IN "
            "(SELECT battle FROM favorite) LIMIT 50)",
            player.Now() - 30 * day);
    });
    on.Home([](ServerPlayer& player, Json& home) {
        auto& state = player.Get<BattleState>();
        home["player"].Set("battle_stars", state.stars);
        // Conclude resets the day only with the next battle. Until then the stored stars belong to
        // an earlier day and are shown as 0.
        bool today = state.dailyReset > player.Now();
        home.Set("milestones", Json::Object("dailyReset", (player.Now() / day + 1) * day, "dailyStars",
                                            today ? state.dailyStars : 0, "dailyMilestones", Json::List()));
        Json missed = Json::List();
        // Without a mark yet, the time last seen takes its place. Of the ten newest defences,
        // those after it are told as missed.
        if (!state.toldAt) player.Edit<BattleState>().toldAt = player.Face().lastSeen;
        for (auto& report : Reports(player, false, 10, 0))
            if (report.date > state.toldAt) missed.Add(InLog(player, report));
        home["player"].Set("attacksSinceLastLogin", missed);
    });

    on.Request("Matchmaking", Matchmaking);
    on.Request("RevengePlayer", Revenge);
    on.Request("RevengeFamilyMember", FamilyRevenge);
    on.Silent("StartBattle", [](Request& request) {
        // Only the first call counts, so a repeated one can't lengthen the attack that AttackOn
        // reckons with.
        if (auto& battle = request.player.Edit<BattleState>().open; !battle.begunAt)
            battle.begunAt = request.player.Now();
    });
    on.Silent("CombatActions", [](Request& request) {
        auto& battle = request.player.Edit<BattleState>().open;
        bool isOwn = battle.kind != "defense";  // nobody plays in one of those
        if (battle.id.empty() || !isOwn || IsOverdue(battle, request.player.Now())) throw Refusal("NOT_FOUND");
        // The first lines start the clock. This has to happen before AddInTime, which measures
        // against startedAt.
        if (!battle.startedAt) {
            battle.startedAt = request.player.Now();
            // The client counts a mission's army when the field is loaded; some may have become fit on the way.
            if (battle.kind == "mission") battle.state = ToJson(*ArmyOf(request.player)).Write();
        }
        auto lines = Lines(request["list"]);
        // The last line of a batch counts as its newest, so lines that lie far behind it are
        // dropped.
        if (!lines.Empty()) AddInTime(battle, lines, StepOf(lines.Last()), request.player.Now());
        // Lines limits a single batch; this limits the sum of them.
        if (battle.actions.Count() > CombatHost::MostActions) throw Refusal("LIMIT_REACHED");
    });
    on.Silent("UsedUnit", UseUnits);
    on.Silent("DeployHero", [](Request&) {});  // stands in the actions
    on.Silent("LeaveMatchmaking", [](Request& request) {
        auto& battle = request.player.Get<BattleState>().open;
        Json openedAt = request["openedAt"];
        // A late message about an earlier opponent must not end the battle that is open now.
        // Without openedAt, whichever is open is meant.
        if (openedAt.Present() && battle.openedAt != openedAt.Long()) return;  // another one has begun since
        if (request["unseen"].Bool()) KeepForNextSearch(request.player);
        Battles::EndOpen(request.player);
    });
    on.Silent("LeaveBattleResults", [](Request&) {});
    on.Silent("ReplayReportTrigger", [](Request&) {});
    // War and tournament reports are checked as ranked, too: Check accepts under that name
    // whatever is neither mission nor defence.
    for (const char* name : {"BattleReply", "SoloTournament/BattleReply", "AllianceWar/BattleReplay"})
        on.Slow(
            name, [](Request& request) { return Battles::Check(request.player, request.body, "ranked"); },
            Battles::Finish);

    for (const char* name : {"GetUserMap", "SoloTournament/Scout"})
        on.Request(name, [](Request& request) {
            ServerPlayer& owner = request.realm.FindPlayer(request.Text("userId"));
            // Before the village and the army are read, so that guests find soldiers at a
            // neighbour's base as well.
            if (owner.Face().isNeighbour && owner.Get<ArmyState>().army.units.Empty()) Neighbours::Train(owner);
            Json village = Battles::ForGuest(Battles::VillageOf(owner, request.player.Face().rank),
                                             AreRelated(owner, request.player));
            auto liked = request.realm.database.One("SELECT count(*) FROM liked WHERE base = ? AND player = ?",
                                                    owner.id, request.player.id);
            // Comes after ForGuest, which has just set both to empty values.
            village.Merge(
                Json::Object("unitsVisit", ToJson(owner.Get<ArmyState>().army.units), "isBaseLiked", liked.Int(0) > 0));
            return village;
        });
    on.Request("GetCombatReplayByReportId", Replay);
    on.Request("BattleReports", [](Request& request) {
        Json answer = Json::Object("attack", Json::List(), "defense", Json::List());
        for (bool attacks : {true, false})
            for (auto& report : Reports(request.player, attacks, 50, 0))
                answer[attacks ? "attack" : "defense"].Add(InInbox(request.player, report));
        return answer;
    });
    on.Request("ReportBattleReplay", ReportCheating);
    on.Request("GetBattleLogs", LogPage);
    on.Request("ToggleFavorite", ChangeFavorite);
    on.Request("GetBattleByBattleId", SharedBattle);
    // The saved battle as a file.
    on.Web("/replays/", [](Realm& realm, const std::string& id) -> std::string {
        auto row = realm.database.One("SELECT reply FROM battle WHERE id = ? AND ended > 0", id);
        // An unknown battle, a running one and one without a reply all give an empty text.
        if (row.Text(0).empty()) return "";
        Json replay = Json::Parse(Gunzip(row.Text(0)));
        // The reply carries a village of its own, whose owner gets his current name like
        // everywhere else.
        Rename(realm, replay["village"]["user"]);
        return Json::Object("success", true, "data", replay).Write();
    });
});
