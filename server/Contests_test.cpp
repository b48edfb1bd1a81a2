/*
 * Checks that wars and tournaments pay exactly once though the process that runs them is killed
 * again and again. A child process opens the realm, and its Fighter goes from contest to contest
 * until the signal comes. The next Fighter finds the same player and time in the database and goes
 * on from there. At the end the reward messages are compared with the contests begun and with the
 * honey won in the recorded battles.
 */
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <thread>

#include "game/combat/sim/field/CSimulationScenario.h"
#include "game/combat/sim/headless/AutoPlayer.h"
#include "game/combat/sim/headless/CSimulationPacket.h"
#include "game/rules/Families.h"
#include "game/rules/Start.h"
#include "server/core/Home.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Army.h"
#include "server/subjects/Battles.h"

namespace {
// Somebody who fights in wars and tournaments one after the other, and goes on wherever the server was killed.
struct Fighter {
    TestRealm realm;
    std::string id;

    static RealmOptions In(const std::string& database) {
        RealmOptions options;
        options.database = database;
        options.development = true;  // the game's clock is days ahead
        return options;
    }
    explicit Fighter(const std::string& database) : realm(In(database)) {
        auto last = realm.database.One("SELECT max(last_seen) FROM player").Long(0);
        // The clock goes on from when a player was last seen. Otherwise a new process would put
        // the realm back to a time before the contests it has already stored.
        if (last) realm.clock.Stop(last);
        id = realm.database.One("SELECT id FROM player WHERE is_neighbour = 0").Text(0);
        // Also true if the last process was killed before its player was stored.
        if (id.empty()) Begin();
        realm.Join(id);
        // Refused to who has one. The server may have been killed before.
        Ask("CreateSquad", Json::Object("power", 0, "name", "Night Owls", "tag", "owl", "type", 1));
    }
    void Begin() {
        realm.Run([&] {
            ServerPlayer& player = realm.CreatePlayer();
            Home::EditBuilding(player, "s1").level = 4;
            // Just the price of a family, which the CreateSquad request in the constructor needs.
            Home::EditBuilding(player, "s1").honey = Rules::FamilyPrice;
            player.EditFace().hqLevel = 4;
            id = player.id;
        });
    }
    Json Ask(const std::string& name, const Json& body = Json::Object()) { return realm.Handle(id, name, body); }

    void Fight(const std::string& request, const Json& against, const std::string& report) {
        realm.Run([&] {
            // Each fight starts with the same 20 units, so losses in earlier ones can't leave the
            // player without an army.
            auto& units = realm.FindPlayer(id).Edit<ArmyState>().army.units;
            units.Clear();
            Rules::AddUnits(units, Rules::StartUnit, 20);
        });
        Json village = Ask(request, against);
        if (!village["success"].Bool()) return;
        auto army =
            New<CSimulationScenario::AttackerState>(FromJson<CSimulationScenario::AttackerState>(village["state"]));
        // The battle is played here from the village the server sent, by an automatic player. What
        // it did then goes to the server as actions, followed by the report.
        CombatInstance combat(New<CSimulationScenario>(village.Write(), WorldSettingsData::DefaultMultiplayer(), army));
        combat.Logic->ResetField();
        AutoPlayer hand(*combat.Logic, 3);
        do hand.Play();
        while (combat.Logic->RunNextStep());
        Json packet = CSimulationPacket(combat).GeneratePlayerAttack(village["user"]["id"], "1");
        Ask("CombatActions", Json::Object("list", packet["reply"]["actions"]));
        // Playing took no time on the realm's clock, so three minutes are added before the report.
        realm.clock.Advance(180);
        Ask(report, packet);
    }
    // Fights one opponent at most, the first who is not the player and not yet attacked. The next
    // Play takes the one after.
    void FightInTournament() {
        Json users = Ask("SoloTournament/StartMatchmaking")["users"];
        for (auto& user : users.Items())
            if (user["id"].Text() != id && !user["attacked"].Bool())
                return Fight("SoloTournament/Battle", Json::Object("userId", user["id"]), "SoloTournament/BattleReply");
    }
    void FightInWar() {
        // A war's run is named after the full hour in milliseconds, so a fight at 10:37 belongs to
        // the run of 10:00.
        std::string run = "war_5_5@" + ToText(realm.clock.Now() - realm.clock.Now() % 3'600'000);
        Json team = Json::List(), members = Ask("HomeDataPartSquad")["squad"]["members"];
        for (auto& member : members.Items()) team.Add(member["id"]);
        Ask("AllianceWar/Register", Json::Object("warId", run, "team", team));
        Json wars = Ask("AllianceWar/State")["list"];
        for (auto& war : wars.Items())
            for (auto& enemy : war["opponent"]["team"].Items())
                if (!enemy["attacked"].Bool())
                    return Fight("AllianceWar/Battle",
                                 Json::Object("userId", enemy["id"], "squadWarId", war["squadWarId"], "matchId",
                                              war["matchId"], "warId", run),
                                 "AllianceWar/BattleReplay");
    }
    // Time goes on only for who has fought, so that each contest brings something.
    void Play() {
        FightInTournament();
        FightInWar();
        realm.clock.Advance(600);
        realm.Join(id);
    }
    int64_t Count(const char* what) { return realm.database.One(what, id).Long(0); }
    // Counts the player's messages whose subtitle fits a LIKE pattern, in which % stands for any
    // text.
    int64_t Told(const char* about) {
        return realm.database
            .One("SELECT count(*) FROM message WHERE player = ? AND json_extract(body, '$.subtitle') LIKE ?", id, about)
            .Long(0);
    }
    int64_t Begun(const char* kind) {
        return realm.database.One("SELECT value FROM meta WHERE key = ?", std::string("next ") + kind).Long(0);
    }
};
}  // namespace

// Each war and tournament pays once, and just what was won in it, whenever the server dies.
TEST(Contests, PayOnceThoughServersAreKilled) {
    std::string database =
        std::filesystem::temp_directory_path() / ("velmo-contests-" + std::to_string(getpid()) + ".db");
    Random random(5);
    constexpr int kills = 8;
    int64_t fought = 0;
    // Runs 8 rounds, and up to 80 as long as fewer than 3 war battles have ended.
    for (int i = 0; i < kills || (fought < 3 && i < 10 * kills); i++) {  // on a busy machine little happens at first
        pid_t process = fork();
        if (process == 0) {
            Fighter fighter(database);
            while (true) fighter.Play();
        }
        // The life of a process grows by 50 milliseconds a round, so that a slow machine gets to
        // finish battles too.
        std::this_thread::sleep_for(std::chrono::milliseconds(random.Range(50, 600) + 50 * i));
        kill(process, SIGKILL);
        waitpid(process, nullptr, 0);
        // The count waits until the killed process is collected. This Fighter is gone at the end
        // of the statement, so it doesn't hold the database open across the next fork.
        fought =
            Fighter(database).Count("SELECT count(*) FROM battle WHERE attacker = ? AND kind = 'war' AND ended > 0");
    }
    {
        Fighter fighter(database);
        fighter.Play();  // a contest that was entered just before the kill pays only who fights in it
        // Two days go by for the contests to end, and joining again lets the player receive what
        // is due.
        fighter.realm.clock.Advance(2 * 86'400);
        fighter.realm.Join(fighter.id);
        EXPECT_GE(fought, 3);
        // One message for each contest begun: fewer would mean a lost reward, more a double one.
        // War messages are known by the " : " in their subtitle.
        EXPECT_EQ(fighter.Told("solo_tournament"), fighter.Begun("cup"));
        EXPECT_EQ(fighter.Told("% : %"), fighter.Begun("match"));
        // The number of messages says nothing about their amounts, so the rewards of item 90 from
        // wars must add up to the honey of the war battles that ended.
        EXPECT_EQ(
            fighter.Count("SELECT sum(json_extract(value, '$.amount')) FROM message, json_each(body, '$.rewards') "
                          "WHERE player = ? AND json_extract(body, '$.subtitle') LIKE '% : %' AND "
                          "json_extract(value, '$.item') = '90'"),
            fighter.Count("SELECT sum(json_extract(summary, '$.honey')) FROM battle WHERE attacker = ? AND kind = "
                          "'war' AND ended > 0"));
    }
    // SQLite keeps two more files beside the database. The last Fighter ended with its block, so
    // nothing here has them open.
    for (const char* end : {"", "-wal", "-shm"}) std::filesystem::remove(database + end);
}
