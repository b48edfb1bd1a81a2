/*
 * Plays the family features from the client's side: requests go into a test realm, and the
 * answers, the pushes to other members and the stored state are checked. Ask gives the answer and
 * Refused the error code, while Change and Run reach into the server's state to set up what would
 * take too long to earn. FamilyRealm adds founding and asking to join, and RichFamily starts from
 * two members with money and benefits. Waiting is done by moving the realm's clock, so the order
 * of requests and advances matters in nearly each test.
 */
#include "server/subjects/Families.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/rules/Families.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"
#include "server/subjects/Battles.h"

namespace {

// Type 2 lets people in by request only, type 1 lets them join at once. Tests that need another
// name, tag or type change a copy.
const Json founding = Json::Object("power", 0, "name", "Night Owls", "tag", "owl", "description", "a\\nb", "type", 2,
                                   "flag", "round|blue|sun|gold");

// Players are made on this realm and handed to its helpers, which speak for them by their requests
// and look them up by id.
struct FamilyRealm : TestRealm {
    // Puts exactly the price into the headquarters before asking, because founding is refused with
    // NOT_ENOUGH_RESOURCES otherwise. Whatever honey lay there before is overwritten, not added
    // to.
    void Found(TestPlayer& boss, const Json& wishes = founding) {
        boss.Change([](ServerPlayer& player) {
            for (auto& building : player.Edit<HomeState>().buildings)
                if (building.id == Rules::Headquarters) building.honey = Rules::FamilyPrice;
        });
        boss.Ask("CreateSquad", wishes);
    }
    void FoundOpen(TestPlayer& boss) {  // whoever comes may join
        Json open = founding.Copy();
        open.Set("type", 1);
        Found(boss, open);
    }
    // The id comes from the push that announces the request. The last such push is taken, since
    // somebody may have asked before and the older id would then be the wrong one.
    std::string Request(TestPlayer& player, const std::string& family) {  // to join; the request's id
        player.Ask("JoinRequest", Json::Object("id", family, "message", "hello"));
        return sent.Where([](auto& each) { return each.body["type"].Text() == "NewJoinRequest"; })
            .Last()
            .body["data"]["id"]
            .Text();
    }
    // Copies the state while the realm runs, so a test can look at it afterwards, and changes to
    // the copy don't reach the realm. The member must have a family, as the result of Of is used
    // unchecked. The name hides the Family of the base class, which is why one test has to write
    // Realm::Family.
    FamilyState Family(TestPlayer& member) {
        FamilyState copy;
        Run([&] { copy = *Families::Of(FindPlayer(member.id)); });
        return copy;
    }
};

// The player has to be a member, for the search result is used unchecked. Lower numbers stand
// higher: 0 is the boss, 5 a plain member.
int Role(const FamilyState& family, const TestPlayer& player) {
    return family.members.Find([&](auto& member) { return member.id == player.id; })->status;
}

}  // namespace

TEST(Families, LetRolesDecide) {
    FamilyRealm realm;
    TestPlayer anna(realm), ben(realm), cleo(realm);
    Json taken = founding.Copy();  // by the server's own players
    taken.Set("tag", "LAMP");
    // The name is still the one used below, so the tag alone is enough for this refusal. She
    // couldn't pay yet either, which shows that the name and tag are looked at before the price.
    EXPECT_EQ(anna.Refused("CreateSquad", taken), "SQUAD_NAME_TAKEN");
    EXPECT_EQ(anna.Refused("CreateSquad", founding), "NOT_ENOUGH_RESOURCES");
    anna.Ask("RemoveFinishedUnit", Json::Object("id", 9002, "amount", 2));
    anna.Ask("RecruitUnits", Json::Object("unitId", 9002, "amount", 2));
    realm.clock.Advance(60);  // they are ready, which only comes out while she founds it
    realm.Found(anna);
    std::string id = anna.Ask("HomeDataPartSquad")["squad"]["id"].Text();
    auto of = [](TestPlayer& player) { return Json::Object("user_id", player.id); };

    EXPECT_EQ(ben.Refused("JoinSquad", Json::Object("id", id)), "error_family4");  // by request only
    std::string request = realm.Request(ben, id);
    // Cleo has no family at all here. Further down Ben is refused in the same way, though he is a
    // member: the right comes with the role, not with membership.
    EXPECT_EQ(cleo.Refused("AcceptInvitation", Json::Object("id", request)), "NOT_ALLOWED");
    anna.Ask("AcceptInvitation", Json::Object("id", request));
    EXPECT_EQ(ben.Pushed("JoinSquad")["squadData"]["id"].Text(), id);
    request = realm.Request(cleo, id);
    EXPECT_EQ(cleo.Pushed("SentJoinRequests")["families"][0].Text(), id);
    anna.Ask("DeclineInvitation", Json::Object("id", request));
    // The push carries all requests still waiting for an answer, so an empty list is how the
    // client learns of the refusal.
    EXPECT_TRUE(cleo.Pushed("SentJoinRequests")["families"].Empty()) << "she may ask again";
    request = realm.Request(cleo, id);
    EXPECT_EQ(ben.Refused("AcceptInvitation", Json::Object("id", request)), "NOT_ALLOWED");
    anna.Ask("AcceptInvitation", Json::Object("id", request));

    EXPECT_EQ(ben.Refused("PromoteSquadMember", of(cleo)), "NOT_ALLOWED");
    EXPECT_EQ(ben.Refused("KickSquadMember", of(anna)), "NOT_ALLOWED");
    // Without a status the request means one step up. Ben came in as 5, so four requests take him
    // through 4, 3 and 2 to 1, and only the boss's place would be left.
    for (int role : {4, 3, 2, 1}) EXPECT_EQ(anna.Ask("PromoteSquadMember", of(ben))["status"].Int(), role);
    EXPECT_EQ(anna.Refused("PromoteSquadMember", of(ben)), "NOT_ALLOWED");  // no second boss
    Json member = of(cleo);
    member.Set("status", 5);
    // A status in the request names the role that the asker still sees. Anna raises Cleo from 5 to
    // 4; Ben then asks with the same 5 and gets 4 as well, not 3. Two people who press at the same
    // time don't promote her twice.
    for (auto* player : {&anna, &ben}) EXPECT_EQ(player->Ask("PromoteSquadMember", member)["status"].Int(), 4);
    for (int role : {3, 2}) EXPECT_EQ(anna.Ask("PromoteSquadMember", of(cleo))["status"].Int(), role);
    // Cleo stands at 2 now, and the step to 1 would need the place that Ben holds.
    EXPECT_EQ(anna.Refused("PromoteSquadMember", of(cleo)), "LIMIT_REACHED");  // one adviser

    ben.Ask("SetName", Json::Object("name", "Benjamin"));
    // The others hear of a new name at once, without asking for the family again.
    EXPECT_EQ(anna.Pushed("SquadUpdated")["data"]["name"].Text(), "Benjamin");

    EXPECT_EQ(ben.Refused("OvertakeSquad"), "NOT_ALLOWED");  // the boss is playing
    anna.Ask("LeaveSquad");
    // The family goes on without a boss when she leaves, but nobody may take her place before a
    // waiting time has passed.
    EXPECT_EQ(ben.Refused("OvertakeSquad"), "TIMEOUT_IS_ACTIVE");
    realm.clock.Advance(2 * 24 * 3600);
    // Gold is granted before he tries again, so that the lack of it can't be what stops him once
    // the wait is over.
    ben.Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Gold, 500); });
    ben.Ask("OvertakeSquad");
    EXPECT_EQ(Role(realm.Family(ben), ben), 0);
    ben.Ask("KickSquadMember", of(cleo));
    EXPECT_EQ(cleo.Pushed("SquadUpdated")["type"].Text(), "kick-member");
    EXPECT_TRUE(cleo.Ask("HomeDataPartSquad")["squad"].IsNone());
}

// An invitation is over after a week, or with its family. Then its letter goes, and the family can invite again.
TEST(Families, TakeOldInvitationsBack) {
    FamilyRealm realm;
    TestPlayer anna(realm), ben(realm);
    realm.Run([&] { realm.database.Run("INSERT INTO device VALUES ('phone', ?)", ben.id); });
    realm.Found(anna);
    auto invite = [&] { anna.Ask("InviteUserToSquad", Json::Object("user_id", ben.id, "message", "Come!")); };
    // Searches as Anna for the name that Ben has at the moment, and reads the first hit. The mark
    // belongs to the family that searches, so it has to be Anna who asks.
    auto isInvited = [&] {
        std::string name = ben.Ask("ViewUser", Json::Object("userId", ben.id))["name"].Text();
        return anna.Ask("GetRecommendedUsers", Json::Object("name", name))["users"][0]["invited"].Bool();
    };
    auto letters = [&] {  // beside the first one, after a new start
        realm.Join(ben.id);
        return ben.Ask("GetMessages", Json::Object("isSystem", true))["data"].Count() - 1;
    };
    invite();
    EXPECT_TRUE(isInvited());
    EXPECT_EQ(letters(), 1);
    // Exactly 604,800 seconds: the invitation is already over when the week is full, not a moment
    // later.
    realm.clock.Advance(7 * 24 * 3600);
    EXPECT_FALSE(isInvited());
    EXPECT_EQ(letters(), 0);
    // This works only because the old invitation is gone, and one letter, not two, shows that it
    // went completely.
    invite();
    EXPECT_EQ(letters(), 1);
    anna.Ask("LeaveSquad");
    EXPECT_EQ(letters(), 0);
}

TEST(Families, ShortenWorkAndFillTheHideout) {
    FamilyRealm realm;
    TestPlayer anna(realm), ben(realm);
    realm.Found(anna);
    realm.Run([&] {
        // Sets the benefits directly instead of working for them. Realm:: is needed, because the
        // test's own Family takes a player and gives only a copy, in which the change would be
        // lost.
        for (auto id : {"ACA1", "ADA1", "AGA1"})
            realm.Realm::Family(realm.FindPlayer(anna.id).Face().family).Edit<FamilyBenefitState>().levels.Set(id, 1);
    });
    anna.Ask("AcceptInvitation",
             Json::Object("id", realm.Request(ben, anna.Ask("HomeDataPartSquad")["squad"]["id"].Text())));

    // There is no work on the building yet, and help can only be asked for something that is going
    // on.
    EXPECT_EQ(anna.Refused("CreateHelpRequest", Json::Object("objectId", "s1", "objectType", "building")),
              "PROCESS_NOT_EXIST");
    anna.Ask("UpgradeBuilding", Json::Object("object_id", "s1"));
    // End dates are in milliseconds, so this adds an hour. The work is then long enough that one
    // helper shortens it without ending it.
    anna.Change([](ServerPlayer& player) { player.Edit<ProcessState>().list[0].endDate += 3600 * 1000; });
    // Gives 0 when there is no work on the building, so a finished upgrade and one with no time
    // left look the same to the checks below.
    auto seconds = [&] {
        int left = 0;
        anna.Change([&](ServerPlayer& player) {
            if (auto process = Processes::On(player, "s1")) left = Processes::SecondsLeft(player, *process);
        });
        return left;
    };
    int before = seconds();
    std::string wish =
        anna.Ask("CreateHelpRequest", Json::Object("objectId", "s1", "objectType", "building"))["requestId"].Text();
    EXPECT_EQ(ben.Pushed("SquadUpdated")["data"]["objectMeta"]["building"].Int(), Rules::Headquarters);
    // Nobody can help himself. The request isn't refused, though: the answer just lists no wish
    // that was shortened.
    EXPECT_EQ(anna.Ask("DonateHelpRequest", Json::Object("requestId", wish))["requests"].Count(), 0);
    Json helped = ben.Ask("DonateHelpRequest", Json::Object("requestId", wish))["requests"];
    // What the helper is told and what the owner gains have to be the same number of seconds.
    EXPECT_EQ(seconds(), before - helped[0]["timeReduced"].Int());
    EXPECT_EQ(ben.Ask("DonateHelpRequest", Json::Object("requestId", wish))["requests"].Count(), 0);  // once each

    anna.Change([](ServerPlayer& player) { Purse::GrantItem(player, "2", 100); });
    anna.Ask("UpgradeHero", Json::Object("id", 8000));
    // The building's upgrade is still first in the list, so the hero's is the second. A day more
    // keeps it running while the clock passes the end of the other.
    anna.Change([](ServerPlayer& player) { player.Edit<ProcessState>().list[1].endDate += 86'400'000; });
    wish = anna.Ask("CreateHelpRequest", Json::Object("objectId", "8000", "objectType", "capo"))["requestId"].Text();
    // Ben's help has made the upgrade shorter than this, so it is surely due, but nothing has
    // ended it so far.
    realm.clock.Advance(before);
    for (int times : {1, 0})  // what is done by now ends while he helps with the other work
        EXPECT_EQ(ben.Ask("DonateHelpRequest", Json::Object("requestId", wish))["requests"].Count(), times);
    EXPECT_EQ(seconds(), 0);
    EXPECT_TRUE(realm.sent.Any([&](auto& each) { return each.body["data"]["processFinished"].Bool(); }));

    Json ask = Json::Object("message", "", "instant", false), two = Json::Parse(R"([{"id": 9002, "amount": 2}])");
    anna.Change([](ServerPlayer& player) {
        for (auto& building : player.Edit<HomeState>().buildings) building.isRepaired = true;
    });
    // The server's own players answer such wishes themselves and would fill the hideout. With them
    // gone, the amounts below come from Ben alone.
    realm.Run([&] {  // nobody but people
        auto& members = Families::Edit(realm.FindPlayer(anna.id)).members;
        members.RemoveAll([&](auto& member) { return member.id != anna.id && member.id != ben.id; });
    });
    anna.Ask("RequestUnitDonation", ask);
    EXPECT_EQ(anna.Refused("RequestUnitDonation", ask), "TIMEOUT_IS_ACTIVE");
    ben.Ask("DonateUnits", Json::Object("userId", anna.id, "units", two));
    ben.Ask("DonateUnits", Json::Object("userId", anna.id, "units", two));
    // Four units are there by now, and three more would go over what one giver may send. The gift
    // is refused as a whole, not cut down to what would still fit.
    EXPECT_EQ(ben.Refused("DonateUnits",
                          Json::Object("userId", anna.id, "units", Json::Parse(R"([{"id": 9002, "amount": 3}])"))),
              "donation_limit_reached");
    EXPECT_EQ(anna.Pushed("ReceiveDonatedUnits")["data"][0]["amount"].Int(), 2);
    // Both gifts lie in one entry, 2 + 2 = 4, while each push named only the two that had just
    // come.
    realm.Run([&] { EXPECT_EQ(FamilyHelp::Troops(realm.FindPlayer(anna.id))[0].amount, 4); });

    // In battle, troops that never came can't fall in their place.
    anna.Ask("StartAttackMission", Json::Object("attackId", "55"));
    // The client claims a thousand donated units of level 9. Nothing of that is counted, not even
    // the four that Ben really sent.
    anna.Ask("UsedUnit", Json::Parse(R"({"units":[{"id":9002,"level":9,"type":"donated","amount":1000}]})"));
    EXPECT_TRUE(anna.Get<BattleState>().open.used.Empty());
}

TEST(Families, AskForHelpOneByOne) {
    FamilyRealm realm;
    TestPlayer anna(realm);
    realm.FoundOpen(anna);
    // The family is loaded once before its wishes are read, so that the server's own players have
    // had their chance to ask.
    anna.Ask("HomeDataPartSquad");
    auto wishes = realm.Family(anna).helpWishes;
    for (auto& wish : wishes) EXPECT_EQ(wishes.CountOf([&](auto& other) { return other.user == wish.user; }), 1);
}

TEST(Families, AskForUnitsAnewAfterTheyGotSome) {
    FamilyRealm realm;
    TestPlayer anna(realm);
    realm.FoundOpen(anna);
    // Loads the family each time before looking, because that is when an old wish can give way to
    // a new one.
    auto wish = [&] {
        anna.Ask("HomeDataPartSquad");
        return realm.Family(anna).unitWishes[0];
    };
    FamilyUnitWish first = wish();
    anna.Ask("DonateUnits", Json::Object("userId", first.user, "units", Json::Parse(R"([{"id": 9002, "amount": 2}])")));
    // The wish counts housing space, not units. Two units make 2 here, since each of them takes
    // one.
    EXPECT_EQ(wish().used, 2);
    realm.clock.Advance(3600);
    EXPECT_EQ(wish().used, 0);
}

TEST(Families, RaiseTheirPrivileges) {
    FamilyRealm realm;
    TestPlayer anna(realm);
    realm.Found(anna);
    anna.Change([](ServerPlayer& player) {
        for (auto& building : player.Edit<HomeState>().buildings)
            if (building.id == Rules::Headquarters) building.honey = 100000;
    });
    Json room = Json::Object("perkId", "FAMILY_ROOM");
    auto gifts = [&](int count) {
        for (int i = 0; i < count; i++) anna.Ask("MoneyDonatePerk", room);
    };
    auto family = [&] { return anna.Ask("HomeDataPartSquad")["squad"]; };
    int members = family()["maxMembers"].Int();

    EXPECT_EQ(anna.Refused("UpgradePerk", room), "REQUIREMENT_MISSING");
    // One gift short of a full round, so the rest hasn't begun. The next gift completes the round,
    // and from then on further ones have to wait.
    gifts(Rules::MostPrivilegeGifts - 1);
    EXPECT_EQ(anna.Refused("ResetDonationTimeout"), "ALREADY_DONE") << "there is no rest yet that could end";
    gifts(1);
    EXPECT_EQ(anna.Refused("MoneyDonatePerk", room), "TIMEOUT_IS_ACTIVE");
    // One second more than the rest lasts, so that the check doesn't hang on the exact boundary.
    realm.clock.Advance(Rules::SecondsBetweenPrivilegeGifts + 1);
    gifts(Rules::MostPrivilegeGifts);
    realm.clock.Advance(Rules::SecondsBetweenPrivilegeGifts + 1);
    // Two full rounds have filled this level. The rest is over as well, so it's the limit that
    // refuses and not the time.
    EXPECT_EQ(anna.Refused("MoneyDonatePerk", room), "LIMIT_REACHED");  // it has what it needs

    anna.Ask("UpgradePerk", room);
    // Paying for the upgrade only starts it. The family gets its new place when the upgrade ends.
    EXPECT_EQ(family()["maxMembers"].Int(), members);
    Json hour = room;
    hour.Set("boostTime", "1h");
    Json late = hour.Copy();
    // The request carries the end that the client saw. As it doesn't match the real one, nothing
    // is shortened, and a second member who presses late doesn't speed up what has already
    // changed.
    late.Set("end", 1);
    anna.Ask("BoostSquadPerkUpgrade", late);
    EXPECT_EQ(family()["maxMembers"].Int(), members) << "another was faster";
    anna.Ask("BoostSquadPerkUpgrade", hour);
    EXPECT_EQ(family()["maxMembers"].Int(), members + 1);
    // The gifts are used up by the level they paid for, so the next one is collected from 0 again.
    EXPECT_EQ(family()["perks"][0]["perk_points"].Int(), 0);
    anna.Change([](ServerPlayer& player) {
        auto& tools = player.realm.Family(player.Face().family).Edit<FamilyPerksState>().Get("BUILD_TIME");
        tools.level = 3;
        EXPECT_FLOAT_EQ(Perks::Family(player, "BUILD_TIME"), 0.03f);
        // A level is worth one percent: 3 gives 0.03. With the end set to now, the fourth counts
        // as soon as the value is read, 0.04, before any request has stored it.
        tools.upgradeEndDate = player.Now();
        EXPECT_FLOAT_EQ(Perks::Family(player, "BUILD_TIME"), 0.04f) << "though nobody has looked at it yet";
    });
}

// A family of two people with money to spend, and every benefit.
struct RichFamily : FamilyRealm {
    // The players are built after the realm they live in, since a base class comes first, and
    // before the constructor's body, which already needs both.
    TestPlayer anna{*this}, ben{*this};

    RichFamily() {
        Found(anna);
        anna.Ask("AcceptInvitation",
                 Json::Object("id", Request(ben, anna.Ask("HomeDataPartSquad")["squad"]["id"].Text())));
        anna.Change([](ServerPlayer& player) {
            FamilyState& family = Families::Edit(player);
            family.cash = family.credits = 1000;
            // Takes the ids from the content itself, so that benefits added there later are set
            // here too.
            for (auto& benefit : player.realm.content.Read("families/benefits.json")["benefits"].Items())
                player.realm.Family(player.Face().family)
                    .Edit<FamilyBenefitState>()
                    .levels.Set(benefit["id"].Text(), 1);
        });
        for (auto* player : {&anna, &ben})
            player->Change([](ServerPlayer& rich) { Purse::GrantItem(rich, "4", 1000); });
    }
    // Item "4" is the chips; a player who has none counts as 0.
    static int Chips(TestPlayer& player) { return player.Get<PurseState>().items.Get("4", 0); }
};

TEST(Families, TradeForTheirMembers) {
    RichFamily realm;
    TestPlayer &anna = realm.anna, &ben = realm.ben;
    Json offer = anna.Ask("GetExchangePacks"), terms = offer["techPoints"];
    // Anna uses up the whole limit alone, so Ben's refusal shows that it is shared and not counted
    // for each member.
    for (int i = 0; i < terms["limit"].Int(); i++) anna.Ask("ExchangeTechPoints");
    EXPECT_EQ(ben.Refused("ExchangeTechPoints"), "error_limitReached");  // the family's limit
    EXPECT_EQ(realm.Family(ben).cash, 1000 - terms["cost"].Int() * terms["limit"].Int());

    Json night = Json::Object("itemId", 40001);
    // Nothing is in stock yet, and Ben may not change that. Anna stocks two, he takes one, and one
    // is left.
    EXPECT_EQ(ben.Refused("TakeExchangeItem", night), "error_limitReached");
    EXPECT_EQ(ben.Refused("StockExchangeItem", night), "NOT_ALLOWED");
    EXPECT_EQ(anna.Ask("StockExchangeItem", night)["inStock"].Int(), 1);
    anna.Ask("StockExchangeItem", night);
    Json taken = ben.Ask("TakeExchangeItem", night);
    EXPECT_EQ(taken["itemsLeft"].Int(), 1);
    ben.Change([&](ServerPlayer& player) { EXPECT_EQ(player.Face().shieldUntil, taken["expire"].Long()); });
    // One is still in stock, so it is the running shield that refuses him.
    EXPECT_EQ(ben.Refused("TakeExchangeItem", night), "TIMEOUT_IS_ACTIVE");

    Json boots = Json::Object("itemId", "5", "quantity", 15);
    int chips = realm.Chips(ben);
    ben.Ask("BuyItem", boots);
    // Fifteen pairs for 30 chips, which makes 2 chips each.
    EXPECT_EQ(realm.Chips(ben), chips - 30);
    EXPECT_EQ(ben.Pushed("ReceiveItems")["data"][0]["amount"].Int(), 15);
    EXPECT_EQ(ben.Refused("BuyItem", boots), "error_limitReached");  // enough for today
    anna.Ask("StockItem", Json::Object("stockId", 1, "quantity", 15));
    // One entry for his purchase and one for Anna's stocking; the refused purchase leaves none.
    EXPECT_EQ(ben.Ask("GetStockHistory")["items"].Count(), 2);
    realm.clock.Advance(7 * 24 * 3600);
    anna.Ask("ExchangeTechPoints");
    // The oldest entry comes first. Before this one there are the exchanges up to the limit, two
    // stockings and one taking: with a limit of 5 that makes 8 entries, so the new one has index
    // 8.
    EXPECT_EQ(ben.Ask("GetExchangeHistory")["exchanges"][terms["limit"].Int() + 3]["type"].Text(), "tech_points");
}

TEST(Families, AreNeverFoundedAlone) {
    FamilyRealm realm;
    // Each family needs a name and a tag of its own, hence the number in both. The boss is gone
    // when the lambda returns, so only the id is given back.
    auto found = [&](int number, bool open, int trophies = 0) {
        TestPlayer boss(realm);
        Json wishes = founding.Copy();
        wishes.Merge(Json::Object("name", "Night Owls " + ToText(number), "tag", "owl" + ToText(number), "type",
                                  open ? 1 : 2, "power", trophies));
        realm.Found(boss, wishes);
        auto family = realm.Family(boss);
        // Four come either way: as members beside the boss when the family is open, as applicants
        // when they have to ask.
        EXPECT_EQ(open ? family.members.Count() - 1 : family.applicants.Count(), 4) << number;
        return boss.id;
    };
    auto neighbours = [&] { return realm.database.One("SELECT count(*) FROM player WHERE is_neighbour = 1").Int(0); };
    found(0, false, 500);  // who has fewer doesn't even ask
    for (int number : {1, 2, 3, 4, 5}) found(number, number % 2);
    std::string last = found(6, true);
    int before = neighbours();
    // The boss leaves four neighbours behind. The seventh family takes these in, so the number of
    // them in the database doesn't grow.
    realm.Handle(last, "LeaveSquad", Json::Object());
    found(7, true);
    EXPECT_EQ(neighbours(), before) << "who was left behind comes along";
}

// Neighbours move in for both at once.
TEST(Families, AreFoundedWhileOthersFindTheirOpponentsForALargeWar) {
    FamilyRealm realm;
    // The whole-number division rounds down to a multiple of three hours in milliseconds: 157,407
    // times 10,800,000 gives 1,699,995,600,000. The war's id is made from this time, so the clock
    // has to stand on such a boundary.
    realm.clock.Stop(1'700'000'000'000 / 10'800'000 * 10'800'000);
    std::string war = "war_25_25@" + ToText(realm.clock.Now());
    for (const char* tag : {"one", "two"}) {
        TestPlayer boss(realm);
        Json wishes = founding.Copy(), team = Json::List();
        wishes.Merge(Json::Object("name", std::string("Family ") + tag, "tag", tag, "type", 1));
        realm.Found(boss, wishes);
        // Everybody is registered, the neighbours included. That is still far from 25 a side, so
        // the war needs more of them.
        for (auto& member : realm.Family(boss).members) team.Add(member.id);
        boss.Ask("AllianceWar/Register", Json::Object("warId", war, "team", team));
    }
    realm.clock.Advance(3600);
    TestPlayer anna(realm);
    // There is nothing to compare afterwards: the founding itself has to go through while the war
    // is looking for players too.
    realm.Found(anna);
}

TEST(Families, ShowWhatTheirMembersAreNow) {
    FamilyRealm realm;
    TestPlayer anna(realm), ben(realm);
    realm.FoundOpen(anna);
    Json family = Json::Object("id", anna.Ask("HomeDataPartSquad")["squad"]["id"]);
    ben.Ask("JoinSquad", family);
    Json before = ben.Ask("SquadData", family);
    anna.Change([](ServerPlayer& player) {
        player.EditFace().rank += 300;
        player.EditFace().power += 20;
    });
    // She goes offline after the change, so the family has to be shown with her latest values and
    // not with those from when it was last looked at.
    realm.Leave(anna.id);
    Json now = ben.Ask("SquadData", family);
    EXPECT_EQ(now["elo"]["current"].Int(), before["elo"]["current"].Int() + 300);
    EXPECT_EQ(now["power"].Int(), before["power"].Int() + 20);

    ben.Ask("SquadUpdated");  // looks at the family
    // Keeps the last matching push, as earlier ones may still carry the old numbers.
    for (auto& push : realm.sent)
        if (push.player == ben.id && push.body["type"].Text() == "SquadDataUpdated") now = push.body["data"];
    EXPECT_EQ(now["elo"]["current"].Int(), before["elo"]["current"].Int() + 300);
    // The fallback is true, so a missing field fails here instead of passing for offline.
    EXPECT_FALSE(now["members"][0]["isOnline"].Bool(true));
}

TEST(Families, SendGifts) {
    RichFamily realm;
    TestPlayer &anna = realm.anna, &ben = realm.ben;
    ben.Ask("GetGifts");
    anna.Change([](ServerPlayer& giver) { FamilyGifts::Send(giver, 250); });
    realm.clock.Advance(25 * 3600);  // they have expired
    // A day and an hour later the gift no longer counts as unopened, though nobody has claimed it.
    EXPECT_EQ(ben.Ask("HomeDataPartSquad")["squad"]["giftCount"].Int(), 0);
    ben.Ask("DeleteClaimedGifts");
    anna.Change([](ServerPlayer& giver) { FamilyGifts::Send(giver, 250); });
    Json gift = ben.Pushed("SquadUpdated")["data"];
    EXPECT_EQ(gift["type"].Text(), "gold");
    EXPECT_EQ(gift["sentFrom"].Text(), anna.id);
    Json id = Json::Object("giftId", gift["_id"]), opened = ben.Ask("ClaimGift", id);
    EXPECT_EQ(ben.Refused("ClaimGift", id), "ALREADY_DONE");
    EXPECT_EQ(opened["items"].Count(), 2);  // and a chip
    ben.Change([&](ServerPlayer& player) {
        // At least as much, since he may have had some of the item before.
        EXPECT_GE(Purse::Items(player, opened["items"][0]["item"].Text()), opened["items"][0]["amount"].Int());
    });

    // The last points for the special gift: everybody gets one.
    for (int i = 0; i < 20; i++) {
        anna.Change([](ServerPlayer& giver) { FamilyGifts::Send(giver, 250); });
        ben.Ask("ClaimGift", Json::Object("giftId", ben.Pushed("SquadUpdated")["data"]["_id"]));
        // A giver gets nothing from her own gifts, so the first one that reaches Anna is the
        // special one. Twenty rounds are the most the test waits for it.
        if (anna.Pushed("SquadUpdated")["type"].Text() == "NewGift") break;
    }
    Json special = anna.Pushed("SquadUpdated")["data"];
    EXPECT_EQ(anna.Ask("ClaimGift", Json::Object("giftId", special["_id"]))["items"][0]["item"].Text(), "92");
}

TEST(Families, TakeGiftsWithoutAName) {
    RichFamily realm;
    TestPlayer &anna = realm.anna, &ben = realm.ben;
    anna.Ask("ChangeUserSetting", Json::Object("key", "showNameInGifts", "value", false));
    anna.Change([](ServerPlayer& giver) { FamilyGifts::Send(giver, 250); });
    EXPECT_EQ(ben.Pushed("SquadUpdated")["data"]["sentFrom"].Text("?"), "");
    realm.Join(anna.id);  // the switch stays as it was left
    // The fallback is true, so the check fails if the setting is missing from the home data.
    EXPECT_FALSE(anna.Pushed("GetHomeData")["player"]["settings"]["showNameInGifts"].Bool(true));
    realm.Join(ben.id);
    EXPECT_TRUE(ben.Pushed("GetHomeData")["player"]["settings"]["showNameInGifts"].Bool());
}

TEST(Families, HuntForBounties) {
    RichFamily realm;
    TestPlayer &anna = realm.anna, &ben = realm.ben;
    Json easy = Json::Object("packId", "b1", "difficulty", "easy");
    Json bounty = anna.Ask("GetRandomBounty", easy)["bounty"];
    EXPECT_EQ(ben.Pushed("SquadUpdated")["amount"].Int(), 11);
    // Another pack doesn't help: a member has one bounty at a time.
    EXPECT_EQ(anna.Refused("GetRandomBounty", Json::Object("packId", "b2", "difficulty", "hard")), "ALREADY_DONE");
    // The pack went down to 11 when she took the bounty and stays there, so giving up doesn't put
    // it back.
    EXPECT_EQ(anna.Ask("CancelBounty", Json::Object("bountyId", bounty["id"]))["easyCurrent"].Int(), 11);
    EXPECT_EQ(anna.Refused("GetRandomBounty", easy), "TIMEOUT_IS_ACTIVE");

    auto fulfil = [&] {
        // A second more than half an hour, which gets past the rest after the bounty before.
        realm.clock.Advance(1801);
        int goal = ben.Ask("GetRandomBounty", easy)["bounty"]["goal"].Int(), chips = realm.Chips(ben);
        ben.Change([&](ServerPlayer& player) {
            // The task is drawn at random and may be about battles or recruits, so he does both,
            // each up to the goal. Only the one he has pays its 5 chips.
            for (auto deed : {"BATTLE", "RECRUIT"}) player.Did(deed, goal, Json::Object("kind", "soldier"));
        });
        EXPECT_EQ(realm.Chips(ben), chips + 5);
        return ben.Pushed("UpdateBountiesList");
    };
    EXPECT_EQ(fulfil()["chestProgress"].Int(), 1);
    EXPECT_EQ(ben.Refused("OpenBountyChest"), "REQUIREMENT_MISSING");
    // Nine more make ten in all, which fills the chest. The work was Ben's alone, yet Anna may
    // open it, once.
    for (int i = 0; i < 9; i++) fulfil();
    EXPECT_GT(anna.Ask("OpenBountyChest")["items"].Count(), 0);
    EXPECT_EQ(anna.Refused("OpenBountyChest"), "ALREADY_DONE");

    anna.Change([](ServerPlayer& player) {
        Families::Edit(player).techPoints = 100;
        player.realm.Family(player.Face().family).Edit<FamilyBenefitState>().levels.Clear();
    });
    Json first = Json::Object("id", "EAA1", "level", 0);
    // The request names the level to start from. Sent twice with 0, it buys level 1 once and
    // answers 1 again, so a repeated press doesn't pay for level 2.
    for (int level : {1, 1}) EXPECT_EQ(anna.Ask("BuyBenefit", first)["level"].Int(), level);
    EXPECT_TRUE(realm.sent.Any([&](auto& push) {
        return push.player == ben.id && push.body["type"].Text() == "NewBountyPack" &&
               push.body["packId"].Text() == "b2";
    }));
    ben.Change([](ServerPlayer& player) {
        // Leaves a single building and nothing else at home, so there is neither anything to clear
        // nor anything to build for a hard bounty.
        player.Edit<HomeState>() = {{Home::Building(player, "s1")}, {}, {}};
        Home::EditBuilding(player, "s1").level = 10;
    });
    EXPECT_EQ(ben.Refused("GetRandomBounty", Json::Object("packId", "b2", "difficulty", "hard")), "nothing_to_clear")
        << "nor to build";
    Json leaders = ben.Ask("GetBountyLeaderboard");
    EXPECT_EQ(leaders["data"][0]["members"][0]["feasy"].Int(), 10);
    EXPECT_EQ(leaders["data_global"][0]["squads"][0]["name"].Text(), "Night Owls");
    EXPECT_EQ(anna.Ask("GetFamilyLeaderBoard")["data"][0]["family_cash"][0]["userId"].Text(), ben.id);
    EXPECT_GT(anna.Ask("TopSquads", Json::Object("type", "global"))["currentPosition"].Int(), 0);

    realm.clock.Advance(7 * 86'400);
    // This request comes first after the week has changed, so the old week is closed before the
    // letters are read.
    anna.Ask("GetBountyLeaderboard");
    auto letter = [](TestPlayer& to) { return to.Ask("GetMessages", Json::Object("isSystem", true))["data"][0]; };
    EXPECT_EQ(letter(ben)["title"].Text(), "bounty_chest") << "he had forgotten to open it";
    EXPECT_NE(letter(anna)["title"].Text(), "bounty_chest");
}

TEST(Families, WorkOnBenefitsTogether) {
    FamilyRealm realm;
    TestPlayer anna(realm), ben(realm);
    realm.Found(anna);
    anna.Ask("AcceptInvitation",
             Json::Object("id", realm.Request(ben, anna.Ask("HomeDataPartSquad")["squad"]["id"].Text())));
    anna.Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Cash, 100'000); });

    Json social = Json::Object("category", "social"), others = Json::Object("category", "social", "others", true);
    EXPECT_EQ(anna.Refused("GetRandomBenefits", others), "NOT_ENOUGH_RESOURCES");
    anna.Change([](ServerPlayer& player) { Families::Edit(player).cash = Rules::OtherProjectsPrice; });
    others.Set("than", Json::List());
    // Both requests name the same suggestions as the ones to be replaced. The family has the price
    // just once, so the second would be refused if it were charged again.
    for (int i : {1, 2}) EXPECT_GT(anna.Ask("GetRandomBenefits", others)["benefits"].Count(), 1) << "paid once " << i;
    others.Remove("than");
    EXPECT_EQ(realm.Family(ben).cash, 0);
    // The cash is back, so the refusal that follows can't be about money.
    anna.Change([](ServerPlayer& player) { Families::Edit(player).cash = Rules::OtherProjectsPrice; });
    EXPECT_EQ(anna.Refused("GetRandomBenefits", others), "LIMIT_REACHED") << "there are no others yet";
    Json id = Json::Object("benefitId", anna.Ask("GetRandomBenefits", social)["benefits"][0]);
    EXPECT_EQ(ben.Refused("ChooseBenefit", id), "NOT_ALLOWED");
    anna.Ask("ChooseBenefit", id);
    EXPECT_EQ(ben.Pushed("SquadUpdated")["type"].Text(), "ChooseFamilyBenefit");
    EXPECT_EQ(ben.Refused("GetRandomBenefits", social), "ALREADY_DONE") << "he would be shown what nobody can choose";
    for (int i = 0; i < 5; i++) anna.Ask("ContributeBenefit", id);
    EXPECT_EQ(anna.Refused("ContributeBenefit", id), "TIMEOUT_IS_ACTIVE");
    realm.clock.Advance(3601);
    // Five before the rest and four now; the one after them is the tenth and completes the
    // benefit.
    for (int i = 0; i < 4; i++) anna.Ask("ContributeBenefit", id);
    Json done = anna.Ask("ContributeBenefit", id);
    EXPECT_EQ(done["completionScore"].Int(), 1);
    EXPECT_EQ(ben.Pushed("SquadUpdated")["level"].Int(), 1);
    Json next = Json::Object("benefitId", anna.Ask("GetRandomBenefits", social)["benefits"][0]);
    // The benefit just finished starts a rest for its branch, and a new one can be chosen only
    // when that hour is over.
    EXPECT_EQ(anna.Refused("ChooseBenefit", next), "TIMEOUT_IS_ACTIVE");
    realm.clock.Advance(3601);
    anna.Ask("ChooseBenefit", next);
    anna.Ask("RevokeBenefit", next);
    // Taking the choice back leaves nothing to give to, so this is refused as unknown and not
    // because of a waiting time.
    EXPECT_EQ(anna.Refused("ContributeBenefit", next), "NOT_FOUND");
}
