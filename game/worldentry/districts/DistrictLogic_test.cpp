/*
 * Plays a small campaign against DistrictLogic to check how won fights open nodes and change the
 * states of districts, then checks how DistrictData reads saved progress. The fixture takes
 * districts as JSON, reports fights as finished missions, and folds a district into a short text
 * for the expectations to compare. The fights of the first test build on each other, so one that
 * is moved or added shifts what follows.
 */
#include "game/worldentry/districts/DistrictLogic.h"

#include <gtest/gtest.h>

#include "engine/TestGround.h"
#include "game/core/generic/Any.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/worldentry/districts/DistrictData.h"

namespace {
struct Campaign : ::testing::Test {
    TestGround ground;
    Ptr<DistrictLogic> logic = SceneObject::MakeWith<DistrictLogic>("Campaign");

    void Add(const char* district) { logic->allDistrictData.Add(New<DistrictData>(Json::Parse(district))); }
    // Damage follows the stars at 30 each, so three stars are stored as the progress of 90 that is
    // read back from node 12.
    void Fight(const std::string& district, const std::string& node, int stars, bool isDefense = false) {
        logic->OnSaveDistrictProgress({{"DistrictID", district},
                                       {"MissionID", node},
                                       {"Stars", stars},
                                       {"Damage", stars * 30},
                                       {"IsDefense", isDefense}},
                                      100, 50);
    }
    // Of each node what was won, or that it is locked; then the district's state.
    std::string Map(const std::string& id) {
        auto district = logic->GetDistrictData(id);
        std::string map;
        // Attack nodes come first, then defence nodes: "301-0" is three open attack nodes with 3,
        // 0 and 1 stars, a locked fourth, and an open defence node not yet won.
        for (auto* nodes : {&district->attackData, &district->defenseData})
            for (auto& node : *nodes) map += node->isLocked ? "-" : ToText(node->stars);
        return map + " " + ToText(district->state);
    }
    std::string Announced() {
        return FileSaveManager::LoadSettings<SimpleUserSettingsClass>("SimpleUserSettings").unlockedDistrict;
    }
};
}  // namespace

TEST_F(Campaign, OpensNodesAndDistrictsAsTheyAreWon) {
    // The fifth attack entry has no id and gets no node, hence four attack signs and one defence
    // sign in the map.
    Add(R"({"id":"District 0","name":"a","avatarid":1,"attackData":[
        {"id":9},{"id":10,"nodeReq":9},{"id":11,"nodeReq":9},{"id":12,"nodeReq":[10,11],"lockType":"hard"},
        {"nodeReq":9}],"defenseData":[{"id":1,"nodeReq":[10,11]}]})");
    // No node 19 exists here, yet node 20 counts as open from the start, while its district is
    // still Locked.
    Add(R"({"id":"District 1","name":"b","avatarid":2,"attackData":[{"id":20,"nodeReq":19}]})");
    logic->allDistrictData[0]->RefreshAttackState();
    logic->allDistrictData[1]->RefreshAttackState();
    logic->RefreshAllDistrictStates();
    EXPECT_EQ(Map("District 0"), "0---- Unlocked");
    EXPECT_EQ(Map("District 1"), "0 Locked");

    Fight("District 0", "9", 3);
    EXPECT_EQ(Map("District 0"), "300-- Unlocked");
    Fight("District 0", "11", 1);
    EXPECT_EQ(Map("District 0"), "301-0 Unlocked") << "one is enough for the defence, not for a hard lock";
    Fight("District 0", "10", 3);
    Fight("District 0", "12", 2);
    EXPECT_EQ(Map("District 0"), "33120 Minimal");
    EXPECT_EQ(Map("District 1"), "0 Unlocked");
    EXPECT_EQ(Announced(), "District 1");
    // Attack stars alone count: 3 + 3 + 1 + 2 is 9 of 12, which makes 75 percent.
    EXPECT_EQ(logic->OnGetDistrictProgress("District 0"), 75);

    Fight("District 0", "11", 3);
    Fight("District 0", "12", 3);
    Fight("District 0", "1", 3, true);
    EXPECT_EQ(Map("District 0"), "33333 Full");
    Fight("District 0", "12", 0);
    auto node = logic->OnGetDistrictAttackNode("District 0", "12");
    EXPECT_EQ(node->stars, 3);
    EXPECT_EQ(node->progress, 90);
    EXPECT_EQ(node->honeyStolen, 300);
    EXPECT_TRUE(node->claimed) << "a later defeat takes nothing back";
    Fight("District 7", "12", 3);  // is told, and changes nothing
    EXPECT_EQ(Map("District 0"), "33333 Full");
}

TEST(DistrictData, ReadsThePlayersProgress) {
    TestGround ground;
    DistrictData district(Json::Parse(R"({"id":"d","name":"a","avatarid":1,"attackData":[{"id":5},{"id":6}]})"));
    // Milestones are read one lower and once each, so 1, 3, 3 becomes 0, 2. Entry 6 lacks isLocked
    // and claimedRewards and is skipped; entry 8 has no node to go to.
    district.ApplyProgress(Json::Parse(R"({"claimedMilestones":[1,3,3],"attackData":{
        "5":{"isLocked":false,"progress":74.9,"claimedRewards":true,"honeyStolen":7},
        "6":{"progress":100},"8":{"isLocked":false,"progress":1,"claimedRewards":true}}})"));
    EXPECT_EQ(district.attackData[0]->stars, 1);
    EXPECT_EQ(district.attackData[0]->honeyStolen, 7);
    EXPECT_EQ(district.attackData[1]->stars, 0) << "what isn't whole is left out";
    EXPECT_EQ(district.collectedMilfIDs, (List<int>{0, 2}));
}
