#include "apps/velmo-check/FirstHours.h"

#include <cstdio>

#include "engine/content/Content.h"
#include "game/combat/sim/headless/CombatConfiguration.h"
#include "game/combat/sim/objects/CombatTableManager.h"
#include "game/rules/Buildings.h"
#include "game/rules/Start.h"
#include "game/rules/Storages.h"

using CombatTables::BuildingLevelInfo;

static Json ReadConfig(const std::string& name) { return engine::Content::ReadJson("config/" + name + ".json"); }
static Ptr<const BuildingLevelInfo> LevelOf(int id, int level) {
    auto data = CombatTableManager::GetBuildingData(id);
    return level <= data->levels.Count() ? data->GetLevel(level) : nullptr;
}

class GreedyPlayer {
public:
    explicit GreedyPlayer(FirstHours& told) : told_(told) {
        CombatConfiguration::Load(engine::Content::Folder() + "/config");
        for (auto& file : engine::Content::Files("config/buildings", ".json")) {
            int id = std::atoi(file.c_str() + file.rfind('/') + 1);
            auto data = CombatTableManager::GetBuildingData(id);
            if (!data->levels.Empty() && !data->available.Empty()) kinds_.Add(id);
        }
        for (auto& start : Rules::StartBuildings())
            if (!start.broken) buildings_.Add({start.id});
        Json jobs = ReadConfig("achievements/jobs")["mainJobs"];
        for (int i = 0; i < jobs["list"].Count(); i++)
            jobs_.Add({jobs["list"][i], jobs["rewards"][i], jobs["requirements"][i]["hq"].Int()});
        Json districts = ReadConfig("districts/game");
        for (const Json& district : districts.Items())
            for (const Json& node : district["attackData"].Items()) missions_.Add(node["id"].Int());
        Json items = ReadConfig("items/list")["items"];
        for (const Json& item : items.Items())
            if (item["type"].Text() == "engineer") builderPrice_ = item["price"].Int();
        told_.levels.Add({});
    }

    void Play(int seconds) {
        for (now_ = Step; now_ <= seconds; now_ += Step) {
            FinishWork();
            if (now_ % 60 == 0) EmptyCollectors();
            if (now_ % 180 == 0) Fight();
            ClaimJobs();
            HireBuilder();
            while (BuildSomething()) {
            }
            Research();
            Wait();
        }
        for (int id : kinds_)
            if (!Count(id) && Allowed(id)) told_.neverBuilt.Add(std::to_string(id));
    }

private:
    static constexpr int Step = 5;
    struct Building {
        int id = 0, level = 1;
        int done = 0;  // second; 0: nobody works on it
        bool isNew = false;
    };
    struct Plan {
        int id, place;  // -1: a new one
        Ptr<const BuildingLevelInfo> next;
        int rank;  // the lowest first
    };
    struct Job {
        Json about, reward;
        int headquarters;  // its level from which on the job is given
        int done = 0;
    };

    int Headquarters() const { return buildings_.First().level; }
    int Count(int id) const {
        return buildings_.CountOf([&](auto& b) { return b.id == id; });
    }
    int Busy() const {
        return buildings_.CountOf([](auto& b) { return b.done > 0; });
    }
    int Allowed(int id) const {
        return Rules::AllowedCount(CombatTableManager::GetBuildingData(id)->available, Headquarters());
    }

    int64_t Room(int purse) const {
        int64_t room = 0;
        for (auto& b : buildings_)
            if (b.id == (purse ? 5211 : 5200) && !b.isNew) room += LevelOf(b.id, b.level)->capacity;
        return room;
    }
    void Collect(int purse, int64_t amount) {
        purse_[purse] = std::max(purse_[purse], std::min(purse_[purse] + amount, Room(purse)));
    }
    // Full storages cost nobody a prize.
    void Win(const std::string& item, int amount) {
        if (item == "5") tags_ += amount;
        if (item == "90") purse_[0] += amount;
        if (item == "91") purse_[1] += amount;
        if (item == "92") sapphires_ += amount;
    }
    void HireBuilder() {
        if (told_.thirdBuilder || sapphires_ < builderPrice_) return;
        sapphires_ -= builderPrice_;
        builders_++;
        told_.thirdBuilder = now_;
    }
    bool Pay(int64_t gold, int64_t oil) {
        if (purse_[0] < gold || purse_[1] < oil) return false;
        purse_[0] -= gold;
        purse_[1] -= oil;
        return true;
    }

    void FinishWork() {
        for (auto& b : buildings_)
            if (b.done && b.done <= now_) Finish(b);
    }
    void Finish(Building& b) {
        if (!b.isNew) b.level++;
        Did(b.isNew ? "BUILD_BUILDING" : "UPGRADE_BUILDING", std::to_string(b.id), 1);
        b.done = 0;
        b.isNew = false;
        if (b.id == Rules::Headquarters) told_.levels.Add({b.level, now_});
    }

    void EmptyCollectors() {
        for (auto& b : buildings_) {
            if ((b.id != 5201 && b.id != 5210) || b.done) continue;
            Rules::Production production;
            production.ratePerHour = LevelOf(b.id, b.level)->rate;
            int amount = Rules::Produced(0, INT32_MAX, production.PerSecond(), 60000);
            Collect(b.id == 5210, amount);
            Did("COLLECT_PRODUCER", b.id == 5210 ? "elixir" : "cash", amount);
        }
    }

    // Half of the army comes home; the others are trained anew.
    bool SendArmy() {
        int beds = 0;
        for (auto& b : buildings_)
            if (b.id == Rules::RallyPoint) beds += LevelOf(b.id, b.level)->unitMaximumCapacity;
        int price = CombatTableManager::GetUnitData(9002)->GetLevel(soldier_)->unitPriceFlowers;
        if (!Pay(0, price * beds / 2)) return false;
        Did("RECRUIT", "soldier", beds / 2);
        return true;
    }
    void Fight() {
        Json mission = missions_.Empty() ? Json() : ReadConfig(Format("missions/attack/{0}", missions_.First()));
        if (missions_.Empty() || mission["requireHQ"].Int() > Headquarters()) return FightRival();
        if (!SendArmy()) return;
        Did("CAMPAIGN_MISSION", std::to_string(missions_.First()), 1);
        missions_.RemoveAt(0);
        Win("90", mission["honey"].Int());
        Win("91", mission["elixir"].Int());
        Win("92", mission["sapphire"].Int());
        for (const Json& reward : mission["rewards"].Items()) Win(reward["itemId"].Text(), reward["amount"].Int());
        told_.levels.Last().missions++;
    }
    // It takes twice as long to find one, and a seventh of what storages hold comes home.
    void FightRival() {
        if (Headquarters() < 3 || now_ % 360 != 0 || !SendArmy()) return;
        for (int purse : {0, 1}) Collect(purse, Room(purse) / 7);
        Did("MULTIPLAYER_BATTLE", "win", 1);
    }

    void Research() {
        if (researched_ && researched_ <= now_) {
            researched_ = 0;
            soldier_++;
            Did("RESEARCH", "soldier", 1);
        }
        auto laboratory = buildings_.Find([](auto& b) { return b.id == Rules::Laboratory && !b.done; });
        auto data = CombatTableManager::GetUnitData(9002);
        if (researched_ || !laboratory || soldier_ == data->levels.Count()) return;
        auto next = data->GetLevel(soldier_ + 1);
        if (laboratory->level < next->requiredManagerLevel || tags_ < next->common_tag ||
            !Pay(next->cash, next->elixir))
            return;
        tags_ -= next->common_tag;
        researched_ = now_ + next->time;
    }

    // Everything that may be built now: the next headquarters, what it asks for, storages, all else by price, walls.
    List<Plan> Plans() const {
        List<Rules::BuildingRequirement> missing;
        if (auto goal = LevelOf(Rules::Headquarters, Headquarters() + 1))
            missing = Rules::Requirements(goal->upgradeReq, 0).Where([&](auto& wanted) {
                return buildings_.CountOf([&](auto& b) {
                    return b.id == wanted.id && b.level >= wanted.level && !b.isNew;
                }) < wanted.amount;
            });
        List<Plan> plans;
        auto add = [&](int id, int place, int level) {
            auto next = LevelOf(id, level);
            if (!next || next->baseLevelReq > Headquarters()) return;
            if (id == Rules::Headquarters && !missing.Empty()) return;
            bool wanted = missing.Any([&](auto& each) { return each.id == id; });
            int rank = id == Rules::Headquarters         ? 0
                       : wanted                          ? 1
                       : id == 5200 || id == 5211        ? 2
                       : id == Rules::Wall || id == 7014 ? 4
                                                         : 3;
            plans.Add({id, place, next, rank});
        };
        for (int i = 0; i < buildings_.Count(); i++)
            if (!buildings_[i].done) add(buildings_[i].id, i, buildings_[i].level + 1);
        for (int id : kinds_)
            if (Count(id) < Allowed(id)) add(id, -1, 1);
        plans.Sort([](auto& a, auto& b) {
            return std::pair(a.rank, a.next->buildCost) < std::pair(b.rank, b.next->buildCost);
        });
        return plans;
    }

    bool BuildSomething() {
        lacks_.clear();
        int64_t saved[2] = {0, 0};  // for what comes first
        for (auto& plan : Plans()) {
            int purse = Rules::ResourceOf(plan.next->buildResource) == ResourceType::Flowers;
            int64_t price = plan.next->buildCost;
            if (plan.next->buildTime > 0 && Busy() >= builders_) continue;
            if (purse_[purse] - saved[purse] < price) {
                if (lacks_.empty()) lacks_ = purse ? "oil" : "gold";
                saved[purse] += plan.rank < 2 ? price : 0;
                if (plan.rank == 3) saved[purse] = purse_[purse];  // the walls can wait
                continue;
            }
            purse_[purse] -= price;
            told_.levels.Last().steps++;
            if (plan.place < 0) buildings_.Add({plan.id, 1, 0, true});
            Building& b = plan.place < 0 ? buildings_.Last() : buildings_[plan.place];
            b.done = now_ + plan.next->buildTime;
            if (!plan.next->buildTime) Finish(b);
            return true;
        }
        return false;
    }

    void Wait() {
        auto& level = told_.levels.Last();
        int free = builders_ - Busy();
        level.idle += Step * free;
        level.waits[!free              ? "builders"
                    : !lacks_.empty()  ? lacks_
                    : free < builders_ ? "work under way"
                                       : "nothing"] += Step;
        if (free == builders_ && lacks_.empty()) told_.stuck += Step;
    }

    // ---- Main jobs, those of the levels reached so far
    void Did(const std::string& hook, const std::string& value, int amount) {
        for (auto& job : jobs_) {
            const char* wanted = hook == "CAMPAIGN_MISSION" ? "filter2Value" : "filterValue";
            if (job.about["hook"].Text() == hook && job.headquarters <= Headquarters() &&
                (job.about[wanted].Text().empty() || job.about[wanted].Text() == value))
                job.done += amount;
        }
    }
    void ClaimJobs() {
        for (int i = jobs_.Count() - 1; i >= 0; i--) {
            std::string id = jobs_[i].reward["id"].Text();
            if (jobs_[i].done < std::atoi(id.c_str() + id.find('#') + 1)) continue;
            for (const Json& item : jobs_[i].reward["items"].Items()) Win(item["id"].Text(), item["amount"].Int());
            jobs_.RemoveAt(i);
            told_.levels.Last().jobs++;
        }
    }

    FirstHours& told_;
    int now_ = 0;
    int64_t purse_[2] = {Rules::StartGold, Rules::StartOil};
    int sapphires_ = Rules::StartSapphires, builders_ = 2, builderPrice_ = 0;
    int tags_ = 0, soldier_ = 1, researched_ = 0;
    List<Building> buildings_;  // the headquarters first
    List<int> kinds_, missions_;
    List<Job> jobs_;
    std::string lacks_;  // what keeps the next building from being begun
};

FirstHours FirstHours::Play(int seconds) {
    FirstHours told;
    told.seconds = seconds;
    GreedyPlayer(told).Play(seconds);
    return told;
}

void FirstHours::Print() const {
    std::printf("headquarters  reached  buildings  missions  jobs  idle builder minutes, minutes waited for\n");
    for (auto& level : levels) {
        std::printf("%12d  %3d min  %9d  %8d  %4d  %4d ", level.level, level.reached / 60, level.steps, level.missions,
                    level.jobs, level.idle / 60);
        for (auto& [what, time] : level.waits) std::printf("  %s %d", what.c_str(), time / 60);
        std::printf("\n");
    }
    std::printf("waited for builders in %d of %d minutes; the third one came after %d\n", WaitedForBuilders() / 60,
                seconds / 60, thirdBuilder / 60);
    for (auto& id : neverBuilt) std::printf("never built: %s\n", id.c_str());
}

int FirstHours::WaitedForBuilders() const {
    int waited = 0;
    for (auto& level : levels)
        if (auto time = level.waits.find("builders"); time != level.waits.end()) waited += time->second;
    return waited;
}

List<std::string> FirstHours::Mistakes() const {
    List<std::string> mistakes;
    auto reached = [&](int level) { return level <= levels.Count() ? levels[level - 1].reached : INT32_MAX; };
    if (reached(3) > 45 * 60) mistakes.Add("headquarters 3 takes more than 45 minutes");
    if (reached(4) > 2 * 3600) mistakes.Add("headquarters 4 takes more than 2 hours");
    if (levels.Count() > 1 && levels[1].idle >= 3600) mistakes.Add("builders are idle for an hour at headquarters 2");
    if (3 * WaitedForBuilders() > seconds) mistakes.Add("more than a third of the time is waiting for builders");
    if (!thirdBuilder) mistakes.Add("the third builder is out of reach");
    if (stuck) mistakes.Add(Format("there is nothing to do for {0} s", stuck));
    return mistakes;
}
