/*
 * Tests the whole server from outside, over real connections to a free port on this machine. Plain
 * requests go through a small blocking HTTP helper; the game's connections are played by Node
 * scripts, which are given orders and whose printed lines are awaited one after the other. Each
 * test starts its own server, so allowances and accounts don't carry over.
 */
#include "server/GameServer.h"

#include <gtest/gtest.h>

#include <boost/asio/io_context.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/http.hpp>

#include "tools/net/NodeScript.h"

// Always connects to this machine and takes only the port from the address. Failures while writing
// or reading land in `fault` and aren't thrown, so a connection that the server cuts gives an
// empty text.
static std::string Post(const std::string& address, const std::string& path, const std::string& body) {
    namespace http = boost::beast::http;
    boost::asio::io_context io;
    boost::beast::tcp_stream line(io);
    line.connect({boost::asio::ip::make_address("127.0.0.1"), uint16_t(atoi(&address[address.rfind(':') + 1]))});
    http::request<http::string_body> request(http::verb::post, path, 11, body);
    // Sets the Content-Length, from which the server can tell how long the body will be.
    request.prepare_payload();
    boost::system::error_code fault;
    http::write(line, request, fault);
    boost::beast::flat_buffer buffer;
    http::response<http::string_body> answer;
    http::read(line, buffer, answer, fault);
    return answer.body();
}

// Accounts cost nothing, so nobody gets them without end; who has one always gets in.
TEST(GameServer, KeepsStrangersShort) {
    GameServer server;
    auto login = [&](const std::string& device) {
        return Json::Parse(Post(server.Address(), "/login", Json::Object("device_id", device).Write()));
    };
    int guests = 0;  // a few more while the machine is busy: there is room for another every ten seconds
    Json answer;
    while (guests < 400 && (answer = login("phone " + ToText(guests))).Has("token")) guests++;
    EXPECT_EQ(answer["error_code"].Text(), "LIMIT_REACHED");
    EXPECT_GE(guests, 300);
    // The allowance for new devices is used up here, yet a known one gets in because it never asks
    // for it.
    EXPECT_TRUE(login("phone 7").Has("token"));
    // Far above the 4096 bytes that a login may have, so no answer comes at all.
    EXPECT_EQ(Post(server.Address(), "/login", std::string(100'000, '[')), "") << "cut off";
}

TEST(GameServer, TakesAReportWithAPicture) {
    GameServer server;
    std::string picture = "[255,216,255";  // of a phone's screen
    // Makes about 3.2 million characters. By size that would cost 391, more than a full allowance
    // of 300; it passes because the cost of a form is capped at 240.
    for (int i = 0; i < 800'000; i++) picture += ",200";
    std::string report = Json::Object("subject", "Boats", "des", "They fly", "screenshot", picture + "]").Write();
    EXPECT_EQ(Post(server.Address(), "/SendBugReport_anonymous", report), R"({"success":true})");
    // The form itself sets no "success"; the server adds it at the end. The 60 left of the
    // allowance are enough for this small request.
    EXPECT_EQ(Post(server.Address(), "/BugReport", "{}"), R"({"total":0,"reports":[],"success":true})");
}

TEST(GameServer, IsFoundBehindAProxy) {
    // A name alone gets a scheme and the server's port, a scheme is kept, and a given port stands
    // for the game's own. The slash at the end must vanish.
    for (auto [given, game] : {std::pair("game.example", "http://game.example:"),
                               {"https://game.example", "https://game.example:"},
                               {"https://game.example:443/", "https://game.example:443"}}) {
        GameServerOptions options;
        options.publicAddress = given;
        EXPECT_TRUE(GameServer(options).Address().starts_with(game)) << given;
    }
}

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
    Json time = Json::Parse(anna.Await("event GetServerTime "));
    EXPECT_EQ(time["clientTimestamp"].Long(), 1'700'000'000'123);
    EXPECT_GE(time["timestamp"].Long(), home["timestamp"].Long());
    anna.Order(R"(EnvironmentPurchase {"hash":"h","building_id":5310,"position":200})");
    EXPECT_EQ(Json::Parse(anna.Await("event EnvironmentPurchase "))["hash"].Text(), "h");
    // Awaited so that the next event is the answer to the second purchase, whose text is compared
    // whole.
    anna.Await("event ResourcesUpdate ");
    // The same cell again, which the first purchase has filled.
    anna.Order(R"(EnvironmentPurchase {"hash":"h","building_id":5310,"position":200})");
    EXPECT_EQ(anna.Await("event "), R"(EnvironmentPurchase {"success":false,"error_code":"PLACE_TAKEN"})");
    anna.Order("NoSuchRequest {}");
    EXPECT_EQ(anna.Await("event "), R"(NoSuchRequest {"success":false,"error_code":"UNKNOWN_REQUEST"})");

    // A token that no login gave out: the server closes the connection without a word.
    NodeScript stranger("player.js", {server.Address(), "a stranger", std::string(64, '0')});
    EXPECT_EQ(stranger.Await("disconnect "), "io server disconnect");

    NodeScript web("web-client.js", {server.Address().substr(server.Address().rfind(':') + 1)});
    web.Order(R"(["/renders/buildings/5300-1.png", {"method": "HEAD"}])");
    EXPECT_EQ(web.Await("answer "), "200");
    // The path must not lead out of the content's files.
    web.Order(R"(["/files/../../etc/passwd"])");
    EXPECT_TRUE(web.Await("answer ").starts_with("404"));

    // The same device again is the same player, and the older connection has to go.
    NodeScript again("player.js", {server.Address(), "anna's phone"});
    EXPECT_EQ(Json::Parse(again.Await("event GetHomeData "))["player"]["id"].Text(), home["player"]["id"].Text());
    EXPECT_EQ(anna.Await("event FORCE_CLOSE "), R"({"reason":"ANOTHER_DEVICE"})");
    anna.Await("disconnect ");
    // The older connection's end must not have taken the player out of the game: the newer one
    // still gets answers.
    again.Order("GetServerTime {}");
    again.Await("event GetServerTime ");
}
