#include <gtest/gtest.h>

#include "game/data/player/HomeDataJson.h"
#include "game/data/records/HomeDataRecords.h"
#include "server/core/TestRealm.h"

// Keys of a message that the record doesn't know: misspelt, or sent for nobody.
static List<std::string> Unknown(const std::type_info& type, const Json& sent) {
    List<std::string> unknown;
    for (auto& [key, value] : sent.Members()) {
        bool found = false;
        for (const TypeInfo* info = FindType(type); info && !found; info = info->base)
            for (const FieldInfo* field = info->fields; field && field->key && !found; field++)
                found = key == field->key;
        if (!found) unknown.Add(key);
    }
    return unknown;
}

// What the server sends at the start is what the client's records expect, key by key.
TEST(HomeDocument, FitsTheClientsRecords) {
    TestRealm realm;
    TestPlayer anna(realm);
    Json home = anna.Pushed("GetHomeData");
    HomeDataJson record;
    std::vector<std::string> errors;
    Reading reading;
    reading.errors = &errors;
    EXPECT_TRUE(ReadInto(record, home, reading));
    EXPECT_EQ(Join("\n", errors), "");
    EXPECT_EQ(Join(" ", Unknown(typeid(HomeDataJson), home)), "districts hadFirstSession");  // read one by one
    EXPECT_EQ(Join(" ", Unknown(typeid(PlayerInfo), home["player"])), "");
    EXPECT_EQ(Join(" ", Unknown(typeid(HomeConfig), home["config"])), "disableVideo");
    EXPECT_EQ(record.player->id, anna.id);
    EXPECT_EQ(record.buildings.Count(), 14);
    EXPECT_EQ(record.units.units[0].amount, 20);
    EXPECT_EQ(record.attachments.Count(), 1);
    EXPECT_FALSE(record.vipSystem->wheel == nullptr);
}
