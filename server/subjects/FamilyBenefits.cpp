/*
 * Raises the levels of a family's shared benefits in two ways: at once for the family's tech
 * points, or bit by bit with what members give. The second way runs through one project per
 * branch: Draw offers a pool, Choose picks from it, Contribute fills the project and Revoke drops
 * it. Both ways end in Raise, which changes the level and tells the family, and both rely on
 * Objection for what can be had. Levels and projects belong to the family, contribution timers to
 * the player.
 */
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Families.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/Subject.h"
#include "server/subjects/Chat.h"
#include "server/subjects/Families.h"

// What a branch of the tree is working on.
struct FamilyProject {
    // Field order matters, since Choose, Contribute and Revoke refill a project by position:
    // {category, {}, id, 0, 0}.
    std::string category;
    List<std::string> pool;  // to choose from
    std::string id;          // empty: nothing was chosen
    int contribution = 0;
    // In milliseconds. Choose refuses until this time is over; Contribute and Revoke set it when
    // they free the branch.
    int64_t unlockTime = 0;
};
struct FamilyProjectState {
    List<FamilyProject> branches = {{"leadership"}, {"social"}, {"economy"}};

    FamilyProject& Get(const std::string& category) {
        auto branch = branches.Find([&](auto& each) { return each.category == category; });
        if (!branch) throw Refusal("NOT_FOUND");
        return *branch;
    }
};
struct ContributionState {  // a member's
    // One end time per contribution still cooling down, so the limit is on how many run at once.
    List<int64_t> timeouts;
};
FIELDS(FamilyProject, category, pool, id, contribution, unlockTime)
FIELDS(FamilyProjectState, branches)
FIELDS(ContributionState, timeouts)

static Json Book(Realm& realm) { return realm.content.Read("families/benefits.json"); }
static Json BenefitOf(Realm& realm, const std::string& id) {
    Json benefit = realm.content.Row("families/benefits.json", "benefits", id);
    if (benefit.IsNone()) throw Refusal("NOT_FOUND");
    return benefit;
}
static Map<std::string, int>& LevelsOf(ServerPlayer& player) {
    Families::Edit(player);
    return player.realm.Family(player.Face().family).Edit<FamilyBenefitState>().levels;
}

// Why its next level can't be had; empty when it can.
static std::string Objection(ServerPlayer& player, const Json& benefit) {
    auto& levels = LevelsOf(player);
    // Level 0 means not owned: a benefit with three level entries can be raised at 0, 1 and 2 and
    // is refused at 3. This also keeps levels[before] in Buy inside the list.
    if (levels.Get(benefit["id"].Text(), 0) >= benefit["levels"].Count()) return "LIMIT_REACHED";
    for (auto& first : benefit["prereq"].Items())
        if (levels.Get(first.Text(), 0) < 1) return "REQUIREMENT_MISSING";
    // With a completionScore of 10 asked for a tier, 9 is refused and 10 passes. A tier without a
    // row has no such condition.
    Json tiers = Book(player.realm)["tierUnlocks"];
    for (auto& tier : tiers.Items())
        if (tier["tier"].Int() == benefit["tier"].Int() &&
            tier["completionScore"].Int() > Families::Edit(player).completionScore)
            return "REQUIREMENT_MISSING";
    return "";
}
// Checks nothing itself: Buy asks Objection just before, and Contribute relies on Choose having
// asked when the project began.
static int Raise(ServerPlayer& player, const std::string& id) {
    FamilyState& family = Families::Edit(player);
    // Has to come before the level is set, so that producers are settled while the old level still
    // stands.
    for (auto& member : family.members) Home::SettleProducers(player.realm.FindPlayer(member.id));
    family.completionScore++;
    int level = LevelsOf(player).Get(id, 0) + 1;
    LevelsOf(player).Set(id, level);
    Families::Tell(player.realm, player.Face().family, "BenefitUpdate", Json::Object("id", id, "level", level));
    Families::TellMemberLimit(player.realm, player.Face().family);
    Chat::Say(player, player.Face().family, "{name_" + id + "}", "buy-family-benefit");
    // Only the step from 0 to 1 opens a pack, whose id is the first level's value; later raises
    // send no such message.
    if (Json benefit = BenefitOf(player.realm, id); level == 1 && benefit["actionKey"].Text() == "BOUNTY_PACK")
        Families::Tell(player.realm, player.Face().family,
                       Json::Object("type", "NewBountyPack", "packId", benefit["levels"][0]["value"], "data",
                                    Json::Object("locked", false)));
    return level;
}
// Contribution and unlock time are passed in because Contribute may have reset the project by the
// time the family is told.
static void TellContribution(ServerPlayer& player, const std::string& id, int contribution, int64_t unlockTime) {
    Families::Tell(player.realm, player.Face().family,
                   Json::Object("type", "ContributeFamilyBenefit", "id", id, "level", LevelsOf(player).Get(id, 0),
                                "contribution", contribution, "benefitCooldown", unlockTime, "completionScore",
                                Families::Edit(player).completionScore));
}

// ---- For ideas ----------------------------------------------------------------------------------------------------

static Json Buy(Request& request) {
    ServerPlayer& player = request.player;
    Families::Use(player, "benefit_edit");
    std::string id = request.Text("id"), family = player.Face().family;
    Json benefit = BenefitOf(request.realm, id);
    FamilyState& state = Families::Edit(player);
    int before = LevelsOf(player).Get(id, 0);
    // The client names the level it saw. If it saw 2 and the family is at 3 by now, it gets the
    // present points and level back and nothing is spent. Without a level in the request, this
    // test passes.
    if (request["level"].Int(before) != before)  // another was faster, and the next level costs more
        return Json::Object("techPoints", state.techPoints, "level", before);
    if (std::string objection = Objection(player, benefit); !objection.empty()) throw Refusal(objection);
    // Entries count from 0, so at level 2 this reads levels[2], the price of level 3.
    int price = benefit["levels"][before]["price"].Int();
    if (state.techPoints < price) throw Refusal("NOT_ENOUGH_RESOURCES");
    state.techPoints -= price;
    Families::Tell(request.realm, family, "UpdateFamilyTechPoints", Json::Object("amount", -price), player.id);
    int level = Raise(player, id);
    auto& project = request.realm.Family(family).Edit<FamilyProjectState>().Get(benefit["category"].Text());
    // Buying the benefit a branch works on ends that project. Its unlockTime is still the 0 from
    // Choose, so there is no rest as after Contribute or Revoke. A project for another benefit
    // goes on.
    if (project.id == id) project.id.clear();
    TellContribution(player, id, benefit["contributionGoal"].Int(), project.unlockTime);  // nobody works on it any more
    return Json::Object("techPoints", state.techPoints, "level", level);
}

// ---- With what members give ---------------------------------------------------------------------------------------

Json FamilyProjects::ForClient(Realm& realm, const std::string& family) {
    return ToJson(realm.Family(family).Get<FamilyProjectState>().branches);
}
Json FamilyProjects::Timeouts(ServerPlayer& player) { return ToJson(player.Get<ContributionState>().timeouts); }

static FamilyProject& ProjectOf(ServerPlayer& player, const std::string& category) {
    Families::Edit(player);
    return player.realm.Family(player.Face().family).Edit<FamilyProjectState>().Get(category);
}

// Charges the family's cash, not the player's, and needs edit_settings, while Draw itself asks
// just for benefit_view.
static void PayForOthers(ServerPlayer& player) {
    Families::Use(player, "edit_settings");
    FamilyState& family = Families::Edit(player);
    if (family.cash < Rules::OtherProjectsPrice) throw Refusal("NOT_ENOUGH_RESOURCES");
    family.cash -= Rules::OtherProjectsPrice;
    FamilyTrade::TellMoney(player, -Rules::OtherProjectsPrice, "");
}
// Three that could be had now.
static Json Draw(Request& request) {
    ServerPlayer& player = request.player;
    if (!Families::May(player, "benefit_view")) throw Refusal("NOT_ALLOWED");
    FamilyProject& project = ProjectOf(player, request.Text("category"));
    if (!project.id.empty()) throw Refusal("ALREADY_DONE");  // another has chosen
    // A copy, because the pool changes below: it is compared with what the client saw and later
    // shows whether the family must hear of a new pool.
    const List<std::string> before = project.pool;
    bool others = request["others"].Bool();
    if (Json seen = request["than"]; seen.Present() && seen.Write() != ToJson(before).Write())
        others = false;  // another was faster, and has paid
    // Drops ids that can't be had any more. The rest isn't topped up: if one of three is gone, two
    // are offered, and only an empty pool is drawn anew.
    project.pool.RemoveAll([&](auto& id) { return !Objection(player, BenefitOf(request.realm, id)).empty(); });
    List<std::string> known, possible;
    // Kept apart when others are wanted, so that possible holds only ids that weren't on offer.
    if (others) known = project.pool;
    for (auto& benefit : Book(request.realm)["benefits"].Items())
        if (std::string id = benefit["id"].Text();
            benefit["category"].Text() == project.category && !known.Contains(id) && Objection(player, benefit).empty())
            possible.Add(id);
    if (others) {
        if (possible.Empty()) throw Refusal("LIMIT_REACHED");  // nobody pays for what they have seen
        PayForOthers(player);
        project.pool.Clear();
    }
    // New ids go first and known ones fill the gap: with two possible and three known, the pool
    // gets both new ones and one old. Removing each drawn id prevents duplicates; with fewer than
    // three in all, the pool stays shorter.
    if (project.pool.Empty())
        for (auto* from : {&possible, &known})
            while (!from->Empty() && project.pool.Count() < 3) {
                int place = request.realm.dice.Range(0, from->Count());
                project.pool.Add((*from)[place]);
                from->RemoveAt(place);
            }
    if (project.pool != before)
        Families::Tell(request.realm, player.Face().family,
                       Json::Object("type", "NewFamilyBenefitPool", "category", project.category, "benefits",
                                    ToJson(project.pool)),
                       player.id);
    return Json::Object("benefits", ToJson(project.pool));
}

static void Choose(Request& request) {
    ServerPlayer& player = request.player;
    Families::Use(player, "benefit_edit");
    std::string id = request.Text("benefitId");
    FamilyProject& project = ProjectOf(player, BenefitOf(request.realm, id)["category"].Text());
    if (!project.id.empty()) throw Refusal("ALREADY_DONE");
    // Draw doesn't look at unlockTime, so a pool can be seen during the rest, but choosing has to
    // wait.
    if (!Processes::IsOver(player, project.unlockTime)) throw Refusal("TIMEOUT_IS_ACTIVE");
    if (!project.pool.Contains(id)) throw Refusal("NOT_FOUND");
    if (std::string objection = Objection(player, BenefitOf(request.realm, id)); !objection.empty())
        throw Refusal(objection);  // bought meanwhile
    project = {project.category, {}, id, 0, 0};
    Families::Tell(request.realm, player.Face().family, Json::Object("type", "ChooseFamilyBenefit", "id", id),
                   player.id);
}

static Json Contribute(Request& request) {
    ServerPlayer& player = request.player;
    std::string id = request.Text("benefitId");
    Json benefit = BenefitOf(request.realm, id), book = Book(request.realm), size = book["benefitLevels"][0];
    FamilyProject& project = ProjectOf(player, benefit["category"].Text());
    if (project.id != id) throw Refusal("NOT_FOUND");
    auto& timeouts = player.Edit<ContributionState>().timeouts;
    // Finished timers go first so they don't count against the limit. With a limit of 3, three
    // contributions can follow each other directly, and a fourth waits for the earliest timer to
    // end.
    timeouts.RemoveAll([&](int64_t time) { return Processes::IsOver(player, time); });
    if (timeouts.Count() >= book["contributionLimit"].Int()) throw Refusal("TIMEOUT_IS_ACTIVE");
    timeouts.Add(player.Now() + size["cooldown"].Long() * 1000);

    Purse::Take(player, ResourceType::Cash, size["contributionSize"].Int());
    Purse::Grant(player, ResourceType::FamilyToken, Families::ChipsFor(request.realm, "contributions"));
    FamilyRecords::Count(player, FamilyRecords::Donations, size["contributionValue"].Int());
    project.contribution += size["contributionValue"].Int();
    // Kept aside because the reset below sets the project's sum to 0, while the family is still to
    // be told the total reached.
    int contribution = project.contribution;
    Json answer = Json::Object("timeout", timeouts.Last());
    // What exceeds the goal isn't carried over: with a goal of 100 and 30 a time, the fourth
    // contribution makes 120, raises one level and empties the project.
    if (contribution >= benefit["contributionGoal"].Int()) {
        Raise(player, id);
        project = {project.category, {}, "", 0, player.Now() + size["cooldown"].Long() * 1000};
        answer.Set("cooldown", project.unlockTime);
    }
    answer.Set("completionScore", Families::Edit(player).completionScore);
    TellContribution(player, id, contribution, project.unlockTime);
    return answer;
}

static Json Revoke(Request& request) {
    ServerPlayer& player = request.player;
    Families::Use(player, "benefit_edit");
    std::string id = request.Text("benefitId");
    FamilyProject& project = ProjectOf(player, BenefitOf(request.realm, id)["category"].Text());
    if (project.id != id) throw Refusal("NOT_FOUND");
    // Revoking brings the same rest as finishing, and what members gave so far is dropped from the
    // project without being returned.
    int64_t rest = Book(request.realm)["benefitLevels"][0]["cooldown"].Long() * 1000;
    project = {project.category, {}, "", 0, player.Now() + rest};
    Families::Tell(request.realm, player.Face().family,
                   Json::Object("type", "RevokeFamilyBenefit", "id", id, "benefitCooldown", project.unlockTime),
                   player.id);
    return Json::Object("category", project.category, "cooldown", project.unlockTime);
}

static Subject familyBenefits("familyBenefits", [](Subject& on) {
    on.Home([](ServerPlayer& player, Json& home) {
        home["player"].Set("familyContributionTimeout", FamilyProjects::Timeouts(player));
    });
    on.Request("BuyBenefit", Buy);
    on.Request("GetRandomBenefits", Draw);
    on.Request("ChooseBenefit", Choose);
    on.Request("ContributeBenefit", Contribute);
    on.Request("RevokeBenefit", Revoke);
});
