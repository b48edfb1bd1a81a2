#include "server/subjects/Families.h"

#include "game/rules/Families.h"
#include "server/core/Home.h"
#include "server/core/Perks.h"
#include "server/core/Processes.h"
#include "server/core/Purse.h"
#include "server/core/TestRealm.h"

namespace {

const Json founding = Json::Object("power", 0, "name", "Night Owls", "tag", "owl", "description", "a\\nb", "type", 2,
                                   "flag", "round|blue|sun|gold");

struct FamilyRealm : TestRealm {
    void Found(TestPlayer& boss) {
        boss.Change([](ServerPlayer& player) {
            for (auto& building : player.Edit<HomeState>().buildings)
                if (building.id == Rules::Headquarters) building.honey = Rules::FamilyPrice;
        });
        boss.Ask("CreateSquad", founding);
    }
    std::string Request(TestPlayer& player, const std::string& family) {  // to join; the request's id
        player.Ask("JoinRequest", Json::Object("id", family, "message", "hello"));
        return sent.Where([](auto& each) { return each.body["type"].Text() == "NewJoinRequest"; })
            .Last()
            .body["data"]["id"]
            .Text();
    }
    FamilyState Family(TestPlayer& member) {
        FamilyState copy;
        Run([&] { copy = *Families::Of(FindPlayer(member.id)); });
        return copy;
    }
};

int Role(const FamilyState& family, const TestPlayer& player) {
    return family.members.Find([&](auto& member) { return member.id == player.id; })->status;
}

}  // namespace

TEST(Families, LetRolesDecide) {
    FamilyRealm realm;
    TestPlayer anna(realm), ben(realm), cleo(realm);
    EXPECT_EQ(anna.Refused("CreateSquad", founding), "NOT_ENOUGH_RESOURCES");
    realm.Found(anna);
    std::string id = anna.Ask("HomeDataPartSquad")["squad"]["id"].Text();
    auto of = [](TestPlayer& player) { return Json::Object("user_id", player.id); };

    EXPECT_EQ(ben.Refused("JoinSquad", Json::Object("id", id)), "NOT_ALLOWED");  // by request only
    std::string request = realm.Request(ben, id);
    EXPECT_EQ(cleo.Refused("AcceptInvitation", Json::Object("id", request)), "NOT_ALLOWED");
    anna.Ask("AcceptInvitation", Json::Object("id", request));
    EXPECT_EQ(ben.Pushed("JoinSquad")["squadData"]["id"].Text(), id);
    request = realm.Request(cleo, id);
    EXPECT_EQ(ben.Refused("AcceptInvitation", Json::Object("id", request)), "NOT_ALLOWED");
    anna.Ask("AcceptInvitation", Json::Object("id", request));

    EXPECT_EQ(ben.Refused("PromoteSquadMember", of(cleo)), "NOT_ALLOWED");
    EXPECT_EQ(ben.Refused("KickSquadMember", of(anna)), "NOT_ALLOWED");
    for (int role : {4, 3, 2, 1}) EXPECT_EQ(anna.Ask("PromoteSquadMember", of(ben))["status"].Int(), role);
    EXPECT_EQ(anna.Refused("PromoteSquadMember", of(ben)), "NOT_ALLOWED");  // no second boss
    for (int role : {4, 3, 2}) EXPECT_EQ(anna.Ask("PromoteSquadMember", of(cleo))["status"].Int(), role);
    EXPECT_EQ(anna.Refused("PromoteSquadMember", of(cleo)), "LIMIT_REACHED");  // one adviser

    EXPECT_EQ(ben.Refused("OvertakeSquad"), "NOT_ALLOWED");  // the boss is playing
    anna.Ask("LeaveSquad");
    EXPECT_EQ(ben.Refused("OvertakeSquad"), "TIMEOUT_IS_ACTIVE");
    realm.clock.Advance(2 * 24 * 3600);
    ben.Change([](ServerPlayer& player) { Purse::Grant(player, ResourceType::Gold, 500); });
    ben.Ask("OvertakeSquad");
    EXPECT_EQ(Role(realm.Family(ben), ben), 0);
    ben.Ask("KickSquadMember", of(cleo));
    EXPECT_EQ(cleo.Pushed("SquadUpdated")["type"].Text(), "kick-member");
    EXPECT_TRUE(cleo.Ask("HomeDataPartSquad")["squad"].IsNone());
}

TEST(Families, ShortenWorkAndFillTheHideout) {
    FamilyRealm realm;
    TestPlayer anna(realm), ben(realm);
    realm.Found(anna);
    realm.Run([&] {
        for (auto id : {"ACA1", "ADA1"})
            realm.Realm::Family(realm.FindPlayer(anna.id).Face().family).Edit<FamilyBenefitState>().levels.Set(id, 1);
    });
    anna.Ask("AcceptInvitation",
             Json::Object("id", realm.Request(ben, anna.Ask("HomeDataPartSquad")["squad"]["id"].Text())));

    EXPECT_EQ(anna.Refused("CreateHelpRequest", Json::Object("objectId", "s1", "objectType", "building")),
              "PROCESS_NOT_EXIST");
    anna.Ask("UpgradeBuilding", Json::Object("object_id", "s1"));
    anna.Change([](ServerPlayer& player) { player.Edit<ProcessState>().list[0].endDate += 3600 * 1000; });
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
    EXPECT_EQ(anna.Ask("DonateHelpRequest", Json::Object("requestId", wish))["requests"].Count(), 0);
    Json helped = ben.Ask("DonateHelpRequest", Json::Object("requestId", wish))["requests"];
    EXPECT_EQ(seconds(), before - helped[0]["timeReduced"].Int());
    EXPECT_EQ(ben.Ask("DonateHelpRequest", Json::Object("requestId", wish))["requests"].Count(), 0);  // once each
    realm.clock.Advance(before);
    EXPECT_EQ(seconds(), 0);
    EXPECT_TRUE(ben.Pushed("SquadUpdated")["data"]["processFinished"].Bool());

    Json ask = Json::Object("message", "", "instant", false), two = Json::Parse(R"([{"id": 9002, "amount": 2}])");
    anna.Change([](ServerPlayer& player) {
        for (auto& building : player.Edit<HomeState>().buildings) building.isRepaired = true;
    });
    realm.Run([&] {  // nobody but people
        auto& members = Families::Edit(realm.FindPlayer(anna.id)).members;
        members.RemoveAll([&](auto& member) { return member.id != anna.id && member.id != ben.id; });
    });
    anna.Ask("RequestUnitDonation", ask);
    EXPECT_EQ(anna.Refused("RequestUnitDonation", ask), "TIMEOUT_IS_ACTIVE");
    ben.Ask("DonateUnits", Json::Object("userId", anna.id, "units", two));
    ben.Ask("DonateUnits", Json::Object("userId", anna.id, "units", two));
    EXPECT_EQ(ben.Refused("DonateUnits",
                          Json::Object("userId", anna.id, "units", Json::Parse(R"([{"id": 9002, "amount": 3}])"))),
              "LIMIT_REACHED");
    EXPECT_EQ(anna.Pushed("ReceiveDonatedUnits")["data"][0]["amount"].Int(), 2);
    realm.Run([&] { EXPECT_EQ(FamilyHelp::Troops(realm.FindPlayer(anna.id))[0].amount, 4); });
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
    gifts(Rules::MostPrivilegeGifts);
    EXPECT_EQ(anna.Refused("MoneyDonatePerk", room), "TIMEOUT_IS_ACTIVE");
    realm.clock.Advance(Rules::SecondsBetweenPrivilegeGifts + 1);
    gifts(Rules::MostPrivilegeGifts);
    realm.clock.Advance(Rules::SecondsBetweenPrivilegeGifts + 1);
    EXPECT_EQ(anna.Refused("MoneyDonatePerk", room), "LIMIT_REACHED");  // it has what it needs

    anna.Ask("UpgradePerk", room);
    EXPECT_EQ(family()["maxMembers"].Int(), members);
    Json hour = room;
    hour.Set("boostTime", "1h");
    anna.Ask("BoostSquadPerkUpgrade", hour);
    EXPECT_EQ(family()["maxMembers"].Int(), members + 1);
    EXPECT_EQ(family()["perks"][0]["perk_points"].Int(), 0);
}
