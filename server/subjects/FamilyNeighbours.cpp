/*
 * Gives the world families of the server's own players and lets them act as members. Settle founds
 * these families once, Welcome fills up the family of a founder, the Answer methods react to
 * applications and wishes, and Wish keeps some wishes open for others. They enter, help and give
 * through the same Families and FamilyHelp methods that serve players, so the limits and counters
 * there apply to them too.
 */
#include "game/combat/sim/objects/CombatTableManager.h"
#include "server/core/Perks.h"
#include "server/core/Subject.h"
#include "server/subjects/Army.h"
#include "server/subjects/Families.h"
#include "server/subjects/Neighbours.h"

struct FamilyNeighbourState {  // of the world
    bool settled = false;
};
FIELDS(FamilyNeighbourState, settled)

struct NeighbourFamily {
    const char *name, *tag, *description, *flag;
    bool open;
};
static constexpr NeighbourFamily neighbourFamilies[] = {
    {"Harbour Lights", "LAMP", "We leave the lamp on for everybody.", "round#blue#lantern#gold", true},
    {"The Copper Pot", "SOUP", "Soup at six. Bring a spoon, and an army.", "shield#red#castle#white", true},
    {"Quiet Anvils", "ANVL", "We build first and talk later.", "edged#night#anvil#white", false},
    {"Salty Otters", "OTTR", "Nobody floats alone.", "banner#violet#wave#gold", true},
};
// FamilyHelp asks for these same ids before it accepts a wish.
static constexpr const char* everyTent[] = {"ACA1", "ADA1", "AGA1"};

void FamilyNeighbours::Settle(Realm& realm) {
    if (realm.World().Get<FamilyNeighbourState>().settled) return;
    // Set before the work, so that a call coming back in here returns at once.
    realm.World().Edit<FamilyNeighbourState>().settled = true;
    Neighbours::Settle(realm);
    // One after the other goes into the next family, and every fifth into none.
    constexpr int families = int(std::size(neighbourFamilies));
    List<std::string> ids;
    auto rows =
        realm.database.Ask("SELECT id FROM player WHERE is_neighbour = 1 AND family = '' ORDER BY hq_level DESC, id");
    for (int i = 0; i < rows.Count(); i++) {
        // With four families the places run 0, 1, 2, 3, 4 and start again. The first round founds
        // the families in order, so ids[place] fits later; player 4 stays out, and player 5 enters
        // the first family.
        int place = i % (families + 1);
        if (place == families) continue;
        ServerPlayer& player = realm.FindPlayer(rows[i].Text(0));
        if (place < ids.Count()) {
            Families::Enter(player, ids[place]);
            continue;
        }
        auto& plan = neighbourFamilies[place];
        FamilyState family;
        family.name = plan.name;
        family.tag = plan.tag;
        family.description = plan.description;
        family.flag = plan.flag;
        family.open = plan.open;
        family.level = 3;
        family.completionScore = int(std::size(everyTent));
        ids.Add(Families::Found(player, family));
        for (auto id : everyTent) realm.Family(ids.Last()).Edit<FamilyBenefitState>().levels.Set(id, 1);
    }
}

// All of the server's own players in a family but one.
static List<std::string> In(Realm& realm, const std::string& family, const std::string& except = "") {
    List<std::string> found;
    for (auto& member : realm.Family(family).Get<FamilyState>().members)
        if (member.id != except && realm.FindPlayer(member.id).Face().isNeighbour) found.Add(member.id);
    return found;
}

// A new family isn't alone for long, and soon has enough members for a war. Who waits for another family's answer isn't
// free, nor who has too few trophies; when too few are, more move in.
void FamilyNeighbours::Welcome(ServerPlayer& founder) {
    constexpr int wanted = 4;
    Realm& realm = founder.realm;
    // Has to come first, or the query below could miss neighbours who aren't there yet.
    Settle(realm);
    const int minRank = Families::Of(founder)->minRank;
    List<ServerPlayer*> free;
    for (auto& row : realm.database.Ask(
             "SELECT id FROM player WHERE family = '' AND is_neighbour = 1 AND rank >= ? ORDER BY hq_level, id",
             minRank)) {
        if (free.Count() == wanted) break;
        ServerPlayer& neighbour = realm.FindPlayer(row.Text(0));
        if (!Families::HasApplied(neighbour)) free.Add(&neighbour);
    }
    while (free.Count() < wanted) free.Add(&Neighbours::MoveIn(realm, founder.Face().hqLevel));
    // Those who have just moved in didn't go through the query, so the rank is tested here before
    // anybody applies. An open family takes all four without that test.
    for (int i = 0; i < wanted; i++)
        if (Families::Of(founder)->open)
            Families::Enter(*free[i], founder.Face().family);
        else if (free[i]->Face().rank >= minRank)
            Families::Apply(*free[i], founder.Face().family, Format("{{says_join{0}}}", i + 1));
}

void FamilyNeighbours::Answer(Realm& realm, const std::string& family, const FamilyApplicant& applicant) {
    // The first neighbour with the right to invite lets the applicant in. If nobody has it, the
    // application stays as it is.
    for (auto& id : In(realm, family))
        if (Families::May(realm.FindPlayer(id), "invitations"))
            return Families::Admit(realm.FindPlayer(applicant.user), family);
}

void FamilyNeighbours::Answer(ServerPlayer& asker, const FamilyHelpWish& wish) {
    // Counts tries and not successes. If the first help ends the work, the others find no wish and
    // Help returns 0.
    int most = 3;
    for (auto& id : In(asker.realm, asker.Face().family, asker.id))
        if (most-- > 0) FamilyHelp::Help(asker.realm.FindPlayer(id), wish.id);
}

// Each sends a few of what the asker could train, too.
void FamilyNeighbours::Answer(ServerPlayer& asker, const FamilyUnitWish& wish) {
    List<int> units;
    for (int unit : CombatTableManager::UnitIds())
        if (GroupOf(unit) == CharacterGroup::Infantry && Army::Unlocked(asker, unit)) units.Add(unit);
    // Counted down here, because wish is the asker's copy and its used doesn't grow with the
    // gifts.
    int room = wish.total;
    for (auto& id : In(asker.realm, asker.Face().family, asker.id)) {
        if (units.Empty() || room < 1) return;
        ServerPlayer& giver = asker.realm.FindPlayer(id);
        int unit = units[asker.realm.dice.Range(0, units.Count())];
        // Must agree with RoomOf in FamilyHelp, or Send could refuse. With room for 10 and a unit
        // of 4, two are sent and 2 places remain. Another unit of 4 then gives 0, but the next
        // neighbour may draw a smaller one.
        int space = std::max(1, CombatTableManager::GetUnitData(unit)->unitCapacity),
            amount = std::min(3, room / space);
        if (amount < 1) continue;
        room -= amount * space;
        FamilyHelp::Send(giver, asker, {{unit, Army::LevelOf(giver, unit), amount, true}});
    }
}

// They have wishes of their own, so that there is always somebody to help.
void FamilyNeighbours::Wish(Realm& realm, const std::string& family) {
    constexpr int atOnce = 3;
    constexpr int64_t pause = 3600 * 1000;
    int64_t now = realm.clock.Now();
    auto neighbours = In(realm, family);
    if (neighbours.Empty() || realm.Family(family).Get<FamilyState>().nextWish > now) return;
    auto& state = realm.Family(family).Edit<FamilyState>();
    state.nextWish = now + pause;
    auto wisher = [&] { return neighbours[realm.dice.Range(0, neighbours.Count())]; };
    // Wishes with a process belong to real work and don't count. Finished ones leave through
    // FamilyHelp::Settle, and this fills up to three again.
    while (state.helpWishes.CountOf([](auto& wish) { return wish.process.empty(); }) < atOnce) {
        FamilyHelpWish wish;
        wish.id = realm.NewId("help");
        // Neighbours without a wish come first; if each has one, somebody asks twice.
        auto idle = neighbours.Where(
            [&](auto& id) { return !state.helpWishes.Any([&](auto& other) { return other.user == id; }); });
        wish.user = idle.Empty() ? wisher() : idle[realm.dice.Range(0, idle.Count())];
        wish.type = "unit";
        wish.level = realm.FindPlayer(wish.user).Face().hqLevel;
        // Level 5 makes 18000 seconds, for which Help reckons 360. No work gets shorter, but the
        // helper still earns his reward.
        wish.seconds = 3600 * wish.level;
        wish.helpersLimit = 5;
        wish.createdAt = now;
        state.helpWishes.Add(wish);
    }
    auto theirs = state.unitWishes.Find([&](auto& wish) { return neighbours.Contains(wish.user); });
    // A wish that nobody has given to stays. One that is partly filled is replaced below.
    if (theirs && !theirs->used) return;
    if (theirs) FamilyHelp::DropUnitWishes(realm.FindPlayer(theirs->user));  // the others gave the rest
    state.unitWishes.Add({realm.NewId("units"), wisher(), "{says_boots}", 0, 20, now, {}});
}
