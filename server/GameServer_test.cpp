#include "server/GameServer.h"

#include <gtest/gtest.h>

#include "tools/net/NodeScript.h"

TEST(GameServer, ServesPlayersWithTheReferenceClient) {
    GameServer server;
    NodeScript anna("player.js", {server.Address(), "anna's phone"});
    Json login = Json::Parse(anna.Await("login 200 "));
    EXPECT_EQ(login["token"].Text().size(), 64u);
    EXPECT_GT(std::stoi(anna.Await("files 200 ")), 50);
    // The first thing that arrives is the answer to "authenticate": what was asked before it was ignored.
    EXPECT_EQ(anna.Await("event "), R"(Loading {"percent":50})");
    Json home = Json::Parse(anna.Await("event GetHomeData "));
    EXPECT_GT(home["timestamp"].Long(), 1'700'000'000'000);
    anna.Await(R"(event Loading {"percent":100})");
    anna.Order(R"(GetServerTime {"clientTimestamp":1700000000123})");
    EXPECT_EQ(anna.Await("event "), R"(GetServerTime {"success":true,"clientTimestamp":1700000000123})");
    anna.Order(R"(EnvironmentPurchase {"hash":"h","building_id":5310,"position":200})");
    EXPECT_EQ(Json::Parse(anna.Await("event EnvironmentPurchase "))["hash"].Text(), "h");
    anna.Await("event ResourcesUpdate ");
    anna.Order(R"(EnvironmentPurchase {"hash":"h","building_id":5310,"position":200})");
    EXPECT_EQ(anna.Await("event "), R"(EnvironmentPurchase {"success":false,"error_code":"PLACE_TAKEN"})");
    anna.Order("NoSuchRequest {}");
    EXPECT_EQ(anna.Await("event "), R"(NoSuchRequest {"success":false,"error_code":"UNKNOWN_REQUEST"})");

    NodeScript stranger("player.js", {server.Address(), "a stranger", std::string(64, '0')});
    EXPECT_EQ(stranger.Await("disconnect "), "io server disconnect");

    NodeScript web("web-client.js", {server.Address().substr(server.Address().rfind(':') + 1)});
    web.Order(R"(["/renders/buildings/5300-1.png", {"method": "HEAD"}])");
    EXPECT_EQ(web.Await("answer "), "200");
    web.Order(R"(["/files/../../etc/passwd"])");
    EXPECT_TRUE(web.Await("answer ").starts_with("404"));

    // The same device again is the same player, and the older connection has to go.
    NodeScript again("player.js", {server.Address(), "anna's phone"});
    EXPECT_EQ(Json::Parse(again.Await("event GetHomeData "))["player"]["id"].Text(), home["player"]["id"].Text());
    EXPECT_EQ(anna.Await("event FORCE_CLOSE "), R"({"reason":"ANOTHER_DEVICE"})");
    anna.Await("disconnect ");
    again.Order("GetServerTime {}");
    again.Await("event GetServerTime ");
}
