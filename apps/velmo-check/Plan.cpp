/*
 * Holds the game's configuration against itself and lists what doesn't fit: ids that lead nowhere,
 * prices above what storages hold, buildings that overlap in a mission, names without a text.
 * Reading comes first, since it fills the maps of buildings, units, items and storage room that
 * the later checks look things up in. A mistake doesn't stop the run; it becomes a line in the
 * list and the checks go on. At the end a simulated player plays two hours, and his mistakes join
 * the same list.
 */
#include "apps/velmo-check/Plan.h"

#include <cmath>
#include <map>
#include <set>

#include "apps/velmo-check/FirstHours.h"
#include "engine/content/Content.h"
#include "game/combat/sim/objects/CombatTables.h"
#include "game/rules/Buildings.h"

using engine::Content;

namespace {

Json Config(const std::string& name) { return Content::ReadJson("config/" + name + ".json"); }
// Ids are numbers in some files and text in others. This gives both the same form, so that 5200
// and "5200" compare as equal.
std::string IdOf(const Json& json) { return json.IsText() ? json.Text() : json.Write(); }

// One object is good for one run: a second Run would find its own ids in items_ and report them as
// duplicates.
class PlanCheck {
public:
    List<std::string> mistakes;

    void Run() {
        Read();
        Ids();
        Buildings();
        Units();
        Payable();
        Tables();
        Campaign();
        Texts();
        // 7200 seconds with the default seed and without pauses; lost missions count as lost here.
        for (auto& mistake : FirstHours::Play(2 * 3600).Mistakes()) Wrong("first hours", "", mistake);
    }

private:
    void Wrong(const std::string& file, const std::string& id, const std::string& what) {
        // With an id the line reads "file: id: what", without one "file: what".
        mistakes.Add(file + ": " + (id.empty() ? "" : id + ": ") + what);
    }
    // The arguments are evaluated even when all is fine, so a message may only use what can be
    // read in either case. Nothing is thrown or returned: code after a failed check still runs and
    // must cope with the bad value.
    void Expect(bool fine, const std::string& file, const std::string& id, const std::string& what) {
        if (!fine) Wrong(file, id, what);
    }

    // ---- What there is
    void Read() {
        for (const char* folder : {"buildings", "heros", "Followers", "Artillery"})
            for (auto& file : Content::Files(std::string("config/") + folder, ".json")) {
                // "config/buildings/5200.json" becomes "5200": the folder goes first, then the
                // five characters of ".json".
                std::string id = file.substr(file.rfind('/') + 1);
                id.resize(id.size() - 5);
                // Only files whose name begins with a digit are records of a building or unit.
                if (!std::isdigit(id[0])) continue;
                Json record = Content::ReadJson(file);
                (std::string(folder) == "buildings" ? buildings_ : units_)[std::atoi(id.c_str())] = record;
                // Compared as text, so a file name with a leading zero doesn't match its number.
                // The record is kept under the number in the file name, even if its own id
                // differs.
                Expect(IdOf(record["id"]) == id, file, id, "its id is " + IdOf(record["id"]));
            }
        // Items, chests, weapons and armors share one set, because rewards name any of them by the
        // bare id. An id that two of them use would be ambiguous, so a failed insert is a mistake.
        Json items = Config("items/list")["items"], chests = Config("chests/data")["chests"];
        for (const Json& item : items.Items())
            Expect(items_.insert(item["id"].Text()).second, "items/list.json", item["id"].Text(), "stands there twice");
        for (const Json& chest : chests.Items())
            Expect(items_.insert(chest["id"].Text()).second, "chests/data.json", chest["id"].Text(),
                   "is an item already");
        for (const char* folder : {"weapons", "armors"})
            for (auto& file : Content::Files(std::string("config/attachments/") + folder, ".json")) {
                std::string id = file.substr(file.rfind('/') + 1);
                Expect(items_.insert(id.substr(0, id.size() - 5)).second, file, "", "is an item already");
            }
        // Assumes that at each headquarters level all allowed storages stand at that same level.
        // If two are allowed at headquarters 3 and the third level holds 1000, room_[3] is 2000.
        // The payment checks measure prices against this.
        for (int hq = 1; hq <= 10; hq++) {
            const Json& storage = buildings_[5200]["levels"];
            int64_t sum = 0;
            for (int i = 0, count = Allowed(5200, hq); i < count; i++) sum += storage[hq - 1]["capacity"].Int();
            room_[hq] = sum;
        }
    }
    // Ask only for ids that have a record: looking up an unknown one in the map would add an empty
    // building, which later checks would then judge as well.
    int Allowed(int id, int hq) {
        List<int> available;
        for (const Json& count : buildings_[id]["available"].Items()) available.Add(count.Int());
        return Rules::AllowedCount(available, hq);
    }

    // ---- Every id leads somewhere
    void Ids() {
        // Definitions and files are compared in both directions: a file without a definition is a
        // mistake, and so is a definition without a file. Decorations count as defined too, but
        // only the main list is tested for duplicates.
        Json definitions = Content::ReadJson("data/Buildings.json")["AllBuildings"];
        std::set<int> defined;
        for (const Json& each : definitions.Items())
            Expect(defined.insert(each["_id"].Int()).second, "data/Buildings.json", IdOf(each["_id"]),
                   "is defined twice");
        Json decorations = Content::ReadJson("data/Decorations.json")["baseDecorations"];
        for (const Json& each : decorations.Items()) defined.insert(each["_id"].Int());
        for (auto& [id, record] : buildings_)
            Expect(defined.contains(id), "data/Buildings.json", std::to_string(id), "has a file, but no definition");
        for (int id : defined)
            Expect(buildings_.contains(id), "config/buildings", std::to_string(id), "is defined, but has no file");

        // Counts how often building levels unlock each unit. The lists are text with commas:
        // "8001,8002" adds one to each of the two, and empty pieces are skipped.
        std::map<int, int> unlocked;
        for (auto& [id, record] : buildings_)
            for (const Json& level : record["levels"].Items())
                for (const char* list : {"unlockCapo", "unlockFollower", "unlockArtillery"})
                    for (auto& unit : Split(level[list].Text(), ","))
                        if (!unit.empty()) unlocked[std::atoi(unit.c_str())]++;
        Json characters = Content::ReadJson("data/Characters.json");
        for (const char* list : {"HeroListData", "FollowerListData", "MachineryListData"})
            for (const Json& each : characters[list].Items()) {
                int id = each["_id"].Int();
                Expect(units_.contains(id), "data/Characters.json", IdOf(each["_id"]), "has no file");
                int times = unlocked[id];
                // A unit shown in the lists must be unlocked by exactly one building level: with
                // none nobody could get it, and with two the second would give nothing new. One
                // that is kept out of the lists must not be unlocked at all.
                Expect(times == (each["includeInLists"].Bool(true) ? 1 : 0), "config/buildings", IdOf(each["_id"]),
                       Format("is unlocked {0} times", times));
            }
        for (auto& [id, times] : unlocked)
            Expect(units_.contains(id), "config/buildings", std::to_string(id), "is unlocked, but doesn't exist");
        for (auto& [id, record] : units_) {
            Expect(ExtraUnitData::Of(id), "units", std::to_string(id), "can't fight: CombatTables.cpp doesn't know it");
            // The third ability and the passive ones are names of files in the abilities folder,
            // so each needs a file there.
            List<std::string> abilities;
            if (!record["ability3"].Text().empty()) abilities.Add(record["ability3"].Text());
            for (const Json& passive : record["passiveAbilities"].Items()) abilities.Add(passive.Text());
            for (auto& ability : abilities)
                Expect(Content::Has("config/heros/abilities/" + ability + ".json"), "heros", std::to_string(id),
                       "there is no " + ability);
        }
        Rewards("achievements/jobs", Config("achievements/jobs")["mainJobs"]["rewards"], "items", "id");
        Rewards("leagues/leagues", Config("leagues/leagues")["items"], "items", "id");
        // The empty key says that the entries of a chest are ids themselves, not objects that hold
        // one.
        Rewards("chests/data", Config("chests/data")["chests"], "items", "");
        Rewards("shop/recharge_deals", Config("shop/recharge_deals")["data"][0]["cards"], "items", "id");
        for (auto& file : Content::Files("config/events/types", ".json")) {
            Json event = Content::ReadJson(file);
            for (const char* list : {"levels", "prizes"}) Rewards(file, event[list], "items", "itemId");
        }
        // These rows carry their item directly instead of a list of items, so Rewards doesn't fit
        // them.
        for (const char* file : {"vip_system/daily_rewards", "families/shop"}) {
            Json rows = Config(file)["items"];
            for (const Json& row : rows.Items())
                Expect(items_.contains(row["itemId"].Text()), file, IdOf(row["itemId"]), "there is no such item");
        }
        for (const char* wheel : {"free_vip", "paid_vip"}) {
            std::string file = std::string("chests/wheel/") + wheel;
            Json rows = Config(file)["items"];
            Expect(rows.Count() == 16, file, "", "needs a row for each of 16 VIP levels");
            // Chest ids are found among the items because Read put them into the same set.
            Rewards(file, rows, "chests", "chestId");
        }
    }
    // Walks the entries of the named list in each row and looks up their ids. The key names the
    // field with the id; an empty key takes the entry itself. A mistake is reported under the id
    // of the row, not of the entry.
    void Rewards(const std::string& file, const Json& rows, const char* list, const char* key) {
        for (const Json& row : rows.Items())
            for (const Json& item : row[list].Items()) {
                std::string id = IdOf(*key ? item[key] : item);
                Expect(items_.contains(id), file, IdOf(row["id"]), "there is no item " + id);
            }
    }

    void Buildings() {
        int cap = Config("settings/game_settings")["core_max_level_cap"].Int(), cells = 0;
        for (auto& [id, record] : buildings_) {
            std::string name = std::to_string(id);
            const Json& available = record["available"];
            // After the loop over the counts, before holds the last one, which is the number
            // allowed at the highest headquarters level.
            int size = record["size"].Int(), before = 0;
            Expect(size == 1 || (size >= 3 && size <= 5), "config/buildings", name,
                   "can't have size " + std::to_string(size));
            Expect(available.Empty() || available.Count() == 10, "config/buildings", name, "needs ten counts, or none");
            for (const Json& count : available.Items()) {
                Expect(count.Int() >= before, "config/buildings", name, "fewer are allowed at a higher headquarters");
                before = count.Int();
            }
            // The ground that all allowed copies cover together: four of size 3 take 4 * 3 * 3 =
            // 36 cells. A building without counts adds nothing.
            cells += before * size * size;
            int asked = 0, spawned = record["spawnUnit"].Int();
            Expect(!spawned || units_.contains(spawned), "config/buildings", name, "spawns what doesn't exist");
            for (const Json& level : record["levels"].Items()) {
                int needs = level["baseLevelReq"].Int();
                // Later levels may ask for the same headquarters or a higher one, never a lower
                // one. Payable relies on this order when it looks for the best rally point.
                Expect(needs >= asked && needs <= cap, "config/buildings", name,
                       Format("asks for headquarters {0} after {1}", needs, asked));
                asked = needs;
                // These may be built in no time; all others need a build time above zero at every
                // level.
                bool free = size == 1 || id == Rules::Headquarters || id == Rules::EngineerHut || id == 5555 ||
                            available.Empty();
                Expect(free || level["buildTime"].Int() > 0, "config/buildings", name, "takes no time");
                for (auto& need : Rules::Requirements(level["upgradeReq"].Text(), 0))
                    Expect(buildings_.contains(need.id) && need.level <= buildings_[need.id]["levels"].Count(),
                           "config/buildings", name, Format("asks for {0} at level {1}", need.id, need.level));
            }
            int first = record["levels"][0]["baseLevelReq"].Int();
            // Level 1 must ask for exactly the headquarters where the first copy is allowed. If
            // none is allowed at 2 and one at 3, it has to ask for 3: with 2 it would promise what
            // can't be built, with 4 it would hold back what is allowed. At 1 there is no lower
            // level to compare.
            if (!available.Empty() && first > 0)
                Expect(Allowed(id, first) > 0 && (first == 1 || !Allowed(id, first - 1)), "config/buildings", name,
                       Format("level 1 asks for headquarters {0}, where none or more are allowed", first));
        }
        // The buildings may take 1575 cells at most, as 25 of the 1600 are set aside.
        Expect(cells + 25 <= 1600, "config/buildings", "",
               Format("all that is allowed takes {0} of 1600 cells", cells));
    }

    void Units() {
        for (auto& [id, record] : units_) {
            std::string name = std::to_string(id);
            // Ids from 8000 to 8999 are heroes, who need neither space nor hiring times.
            bool hero = id >= 8000 && id < 9000;
            int asked = 0;
            Expect(hero || (record["unitCapacity"].Int() > 0 && record["unitHiringTime"].Count() == 3), "units", name,
                   "needs its space and three hiring times");
            for (const Json& level : record["levels"].Items()) {
                double speed = level["movementSpeed"].Double();
                Expect(speed >= 8 && speed <= 20, "units", name, "moves too slowly or too fast");
                int needs = level["requiredManagerLevel"].Int();
                Expect(needs >= asked && needs <= 10, "units", name,
                       Format("asks for laboratory {0} after {1}", needs, asked));
                asked = needs;
            }
        }
        for (auto& file : Content::Files("config/heros/abilities", ".json"))
            Expect(Content::ReadJson(file)["pulseInterval"].Double() > 0, file, "", "needs a pulse");
    }

    // ---- Nothing costs more than storages hold
    void Payable() {
        for (auto& [id, record] : buildings_) {
            for (int i = 0; i < record["levels"].Count(); i++) {
                const Json& level = record["levels"][i];
                // Headquarters level i + 1 is paid while level i still stands, so its third level
                // must fit into the storages of headquarters 2. Other buildings are measured at
                // the headquarters they ask for. The lowest is 1, because room_ begins there.
                int hq = std::max(1, id == Rules::Headquarters ? i : level["baseLevelReq"].Int());
                Expect(level["buildCost"].Int() <= room_[hq], "config/buildings", std::to_string(id),
                       Format("costs {0}, but storages hold {1} at headquarters {2}", level["buildCost"].Int(),
                              room_[hq], hq));
            }
        }
        // Space for the army by headquarters level; index 0 stays unused. Each fitting level
        // overwrites the one before, so the last that is allowed counts, times the number of rally
        // points. Without a fitting level it stays 0.
        int beds[11] = {};
        for (int hq = 1; hq <= 10; hq++)
            for (const Json& level : buildings_[Rules::RallyPoint]["levels"].Items())
                if (level["baseLevelReq"].Int() <= hq)
                    beds[hq] = level["unitMaximumCapacity"].Int() * Allowed(Rules::RallyPoint, hq);
        for (auto& [id, record] : units_)
            for (int i = 0; i < record["levels"].Count() && id / 1000 != 8; i++) {
                const Json& level = record["levels"][i];
                int hq = std::max(1, level["requiredManagerLevel"].Int());
                // The price of filling all beds with this unit. At 200 each, with 60 beds and 5
                // for each unit, it is 200 * 60 / 5 = 2400. The product is widened first so that
                // it can't overflow an int, and a capacity of 0 is taken as 1 to avoid dividing by
                // zero.
                int64_t army =
                    int64_t(level["unitPriceFlowers"].Int()) * beds[hq] / std::max(1, record["unitCapacity"].Int());
                // A full army may cost at most 30 percent of the storages, reckoned in whole
                // numbers: 2400 needs room for at least 8000.
                Expect(army * 10 <= room_[hq] * 3, "units", std::to_string(id),
                       Format("a full army of level {0} costs {1} of {2}", i + 1, army, room_[hq]));
                // Cash and elixir are compared one by one, since room_ holds the space for a
                // single resource.
                Expect(level["cash"].Int() <= room_[hq] && level["elixir"].Int() <= room_[hq], "units",
                       std::to_string(id), Format("level {0} can't be paid", i + 1));
            }
        int place = 0;
        Json upgrades = Config("upgrades/data")["capos"];
        for (const Json& level : upgrades.Items()) {
            int hq = std::max(1, level["requiredManagerLevel"].Int());
            // The place goes up with every row, not just with bad ones, because arguments are
            // evaluated on each call. It counts from 1.
            Expect(level["cash"].Int() <= room_[hq], "upgrades/data.json", std::to_string(++place), "can't be paid");
        }
    }

    void Tables() {
        Json vip = Config("vip_system/vip_system");
        Expect(vip["levels"].Count() == 16 && vip["premium"].Count() == 16, "vip_system.json", "",
               "needs 16 rows in both lists");
        Expect(vip["levels"][0]["builders"].Int() > 0, "vip_system.json", "0", "leaves a new player without builders");
        Json divisions = Config("leagues/leagues")["items"];
        // Two divisions, then groups of three: 5, 8 or 11 fit, 6 doesn't.
        Expect(divisions.Count() % 3 == 2, "leagues.json", "", "needs two divisions and three for each league above");
        int min = 0;
        for (const Json& division : divisions.Items()) {
            // Both ends belong to a division, so after one that ends at 99 the next must begin at
            // 100. An overlap is reported in the same words as a gap.
            Expect(division["min"].Int() == min, "leagues.json", division["key"].Text(), "leaves a gap before it");
            min = division["max"].Int() + 1;
        }
        Json chests = Config("chests/data")["chests"];
        for (const Json& chest : chests.Items()) {
            // The next headquarters level that still needs chances. A row from 1 to 3 moves it to
            // 4, and the following row must start there. After the last row it has to be 11, so
            // levels 1 to 10 are covered without gaps; a chest without rows stays at 1 and fails.
            int hq = 1;
            for (const Json& row : chest["rarity"].Items()) {
                double sum = 0;
                for (const char* rarity : {"common", "rare", "epic", "legendary"})
                    sum += row["rarityChances"][rarity].Double();
                // The chances are fractions added as doubles, so a tiny difference from 100 is
                // allowed.
                Expect(std::abs(sum - 100) < 1e-6, "chests/data.json", chest["id"].Text(),
                       "its chances aren't 100 together");
                Expect(row["range"]["start"].Int() == hq, "chests/data.json", chest["id"].Text(),
                       "has no chances for headquarters " + std::to_string(hq));
                hq = row["range"]["end"].Int() + 1;
            }
            Expect(hq == 11, "chests/data.json", chest["id"].Text(), "has no chances for the last headquarters levels");
        }
        Expect(Config("items/purchase_rewards")["rewards"].Count() == 10, "purchase_rewards.json", "",
               "needs ten rows");
        std::set<std::string> keys;
        Json settings = Config("settings/general")["settings"];
        for (const Json& setting : settings.Items())
            Expect(keys.insert(setting["key"].Text()).second, "settings/general.json", setting["key"].Text(),
                   "stands there twice");
        Json roles = Config("families/game")["roles"];
        for (const Json& role : roles.Items())
            Expect(role["settings"].Count() == 22, "families/game.json", IdOf(role["role"]), "needs all 22 rights");
    }

    void Campaign() {
        // The headquarters each mission asks for, kept for the order of the districts further
        // down.
        std::map<int, int> asked;
        int last = 0;
        // Stops at the first number without a file, so last is the end of the unbroken row from 1.
        for (int n = 1; Content::Has(Format("config/missions/attack/{0}.json", n)); n++) {
            std::string file = Format("missions/attack/{0}", last = n), id = std::to_string(n);
            Json mission = Config(file);
            asked[n] = mission["requireHQ"].Int();
            Expect(mission["ID"].Text() == id && !mission["districtID"].Text().empty(), file, "",
                   "has the wrong ID or no district");
            // Each mission starts with an empty grid. A building is tested before it takes its
            // cells, so it is compared with those listed earlier and not with itself.
            Rules::Grid grid;
            bool headquarters = false;
            for (const Json& each : mission["buildings"].Items()) {
                int building = each["id"].Int(), position = each["position"].Int();
                if (!buildings_.contains(building)) {
                    Wrong(file, IdOf(each["id"]), "there is no such building");
                    // Without a record there is no size to place, and the lookup below would add
                    // an empty building.
                    continue;
                }
                int size = buildings_[building]["size"].Int();
                headquarters |= building == Rules::Headquarters;
                Expect(grid.Fits(position, size), file, IdOf(each["uniqueId"]), "stands outside or on something else");
                Expect(each["level"].Int() <= buildings_[building]["levels"].Count(), file, IdOf(each["uniqueId"]),
                       "has no such level");
                grid.Take(position, size);
            }
            Expect(headquarters, file, "", "has no headquarters");
        }
        int files = Content::Files("config/missions/attack", ".json").Count();
        // With files 1, 2 and 4, last is 2 but three files are counted, so 3 is reported as
        // missing.
        Expect(last == files, "missions/attack", "", Format("{0} is missing: ids follow each other from 1", last + 1));
        Json districts = Config("districts/game");
        // These run on through all districts: the first node of a district may not ask for less
        // than the last node of the one before.
        int before = 0, defences = 0, nodes = 0;
        for (const Json& district : districts.Items()) {
            // Begins anew in each district, so a node can only ask for one that stands earlier in
            // its own district.
            std::set<int> seen;
            for (const Json& node : district["attackData"].Items()) {
                int id = node["id"].Int();
                Expect(!node.Has("nodeReq") || seen.contains(node["nodeReq"].Int()), "districts/game.json",
                       IdOf(node["id"]), "asks for a node that doesn't come before it");
                Expect(asked[id] >= before, "districts/game.json", IdOf(node["id"]),
                       "asks for a lower headquarters than the node before");
                before = asked[id];
                seen.insert(id);
                nodes++;
            }
            for (const Json& node : district["defenseData"].Items())
                Expect(Content::Has(Format("config/missions/defense/{0}.json", node["id"].Int())) &&
                           node["id"].Int() == ++defences,
                       "districts/game.json", IdOf(node["id"]), "is no defence in its order");
        }
        Expect(nodes == last && defences == 6, "districts/game.json", "", "doesn't hold every mission once");
    }

    // ---- Every name has its words in both languages
    void Texts() {
        // The index is the same as in languages: 0 for EN, 1 for AR.
        std::set<std::string> known[2];
        const char* languages[] = {"EN", "AR"};
        for (int i = 0; i < 2; i++) {
            Json texts = Config(std::string("localization/") + languages[i])["items"];
            for (const Json& text : texts.Items())
                Expect(known[i].insert(text["key"].Text()).second, "localization", text["key"].Text(),
                       std::string("stands twice in ") + languages[i]);
        }
        // An empty key passes, so a record without a name or description is no mistake here; only
        // a key that leads to no text is.
        auto look = [&](const std::string& file, const std::string& key) {
            for (int i = 0; i < 2; i++)
                Expect(key.empty() || known[i].contains(key), file, key, std::string("has no text in ") + languages[i]);
        };
        for (auto all : {&buildings_, &units_})
            for (auto& [id, record] : *all) {
                look(std::to_string(id), record["name"].Text());
                look(std::to_string(id), record["desc"].Text());
            }
        for (const char* folder :
             {"config/missions", "config/heros/abilities", "config/attachments/weapons", "config/attachments/armors"})
            for (auto& file : Content::Files(folder, ".json")) {
                Json record = Content::ReadJson(file);
                look(file, record["name"].Text());
                // Files use one field or the other. The missing one is empty, so joining them
                // gives the key that is there; a file with both would give a joined key that no
                // language knows.
                look(file, record["description"].Text() + record["desc"].Text());
            }
        Json jobs = Config("achievements/jobs")["mainJobs"]["list"];
        std::set<std::string> ids;
        for (const Json& job : jobs.Items()) {
            Expect(ids.insert(job["id"].Text()).second, "achievements/jobs.json", job["id"].Text(),
                   "stands there twice");
            // The title and description of campaign jobs aren't looked up; their ids are still
            // tested for duplicates.
            if (job["hook"].Text() != "CAMPAIGN_MISSION") {
                look("achievements/jobs.json", job["title"].Text());
                look("achievements/jobs.json", job["description"].Text());
            }
        }
    }

    // By the number in the file name. Being ordered maps, they make the mistakes come out sorted
    // by id within a check.
    std::map<int, Json> buildings_, units_;
    // Ids of items, chests, weapons and armors together, as text.
    std::set<std::string> items_;
    std::map<int, int64_t> room_;  // of one resource, by headquarters level
};

}  // namespace

// Each call reads everything again with a fresh object. An empty list means that no check failed.
List<std::string> CheckPlan() {
    PlanCheck check;
    check.Run();
    return check.mistakes;
}
