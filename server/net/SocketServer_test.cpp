/*
 * Runs a real server on a free port of this machine and drives it from outside, with scripted
 * clients started through NodeScript and with bare sockets. Start registers the usual handlers and
 * listens; a test that wants limits or handlers of its own sets them before calling it. Handlers
 * run on the loop's thread while the test waits on another, so results are read from the lines a
 * script prints or polled with WaitFor.
 */
#include "server/net/SocketServer.h"

#include <gtest/gtest.h>

#include <boost/asio.hpp>
#include <list>

#include "server/net/ServerLoop.h"
#include "tools/net/NodeScript.h"

namespace {
struct SocketServerTest : ::testing::Test {
    ServerLoop loop;
    // Declared after the loop it refers to, so it is destroyed first, while the loop still exists.
    SocketServer server{loop};
    // Atomic because the handlers count on the loop's thread and the tests read on theirs.
    std::atomic<int> joined = 0, left = 0;

    std::string Start() {
        server.On("echo", [](const Shared<SocketClient>& client, const std::string& argument) {
            client->Emit("echoed", argument);
        });
        server.On("fail", [](const Shared<SocketClient>&, const std::string&) { throw Error("oops"); });
        server.On("leave", [](const Shared<SocketClient>& client, const std::string&) { client->Close(); });
        server.OnOther([](const Shared<SocketClient>& client, const std::string& name, const std::string& argument) {
            // The argument is wrapped as a JSON string, so the test sees exactly what text the
            // handler was given.
            client->Emit("other", Json::Object("name", name, "text", argument).Write());
        });
        server.OnConnect([this](const Shared<SocketClient>&) { joined++; });
        server.OnDisconnect([this](const Shared<SocketClient>&) { left++; });
        // With the usual 25 seconds the test that waits for two pings would take most of a minute.
        server.SetHeartbeat(0.05, 10);
        return std::to_string(server.Listen());
    }
};
}  // namespace

TEST_F(SocketServerTest, ServesTheReferenceClient) {
    std::string port = Start();
    NodeScript client("socket-client.js", {port}), second("socket-client.js", {port});
    client.Await("connect ");
    second.Await("connect ");
    client.Order(R"(emit echo {"a":"é \"]"})");
    // The escaped quote and the bracket stand inside a string, so neither may end the argument
    // early.
    EXPECT_EQ(client.Await("event "), R"(echoed {"a":"é \"]"})");
    // The error must end nothing but this event: the next answer comes over the same connection.
    client.Order("emit fail 1");
    client.Order("emit SendMessage hello");
    EXPECT_EQ(client.Await("event "), R"(other {"name":"SendMessage","text":"hello"})");
    client.Order("ask echo 5");
    EXPECT_EQ(client.Await("answered"), "");
    client.Await("ping");
    client.Await("ping");  // the second follows an answer to the first
    // Called from the test's thread, not the loop's. The ask above also made the handler emit
    // "echoed 5", so the first wait names its event in full.
    server.Broadcast("news", "[1,2]");
    EXPECT_EQ(client.Await("event news "), "[1,2]");
    EXPECT_EQ(second.Await("event news "), "[1,2]");
    EXPECT_EQ(joined, 2);
    EXPECT_EQ(left, 0);

    second.Order("close");
    // One connection is ended by the player and the next by the server; both have to be counted.
    EXPECT_TRUE(WaitFor([&] { return left == 1; }));
    client.Order("emit leave");
    // This reason is how a Socket.IO client tells the server's own goodbye from a lost line, after
    // which it would connect again.
    EXPECT_EQ(client.Await("disconnect "), "io server disconnect");
    EXPECT_TRUE(WaitFor([&] { return left == 2; }));
}

TEST_F(SocketServerTest, OutlivesLostConnections) {
    std::string port = Start();
    NodeScript client("socket-client.js", {port});
    std::string first = client.Await("connect ");
    client.Order("break");  // in the middle of a message
    // The script comes back by itself but as a new connection, so what follows "connect " differs,
    // and the broken one still counts as left.
    EXPECT_NE(client.Await("connect "), first);
    EXPECT_TRUE(WaitFor([&] { return left == 1; }));
    client.Kill();
    EXPECT_TRUE(WaitFor([&] { return left == 2; }));

    NodeScript sleeper("socket-client.js", {port});
    sleeper.Await("connect ");
    sleeper.Order("sleep");
    // Each message holds 1 << 20 = 1,048,576 letters, about 64 MB in all, for a client that has
    // stopped reading.
    for (int i = 0; i < 64; i++) server.Broadcast("news", Json(std::string(1 << 20, 'x')).Write());
    EXPECT_TRUE(WaitFor([&] { return left == 3; }));  // what it doesn't read would fill the memory
}

TEST_F(SocketServerTest, SendsStrangersAwayAndTakesAndSendsOnlyTexts) {
    // A minute is ample for the guest to greet; the short limit is set only afterwards, for the
    // stranger.
    server.SetStrangers(100, 60);
    server.On("greet", [](const Shared<SocketClient>& client, const std::string&) { client->Welcome(); });
    std::string port = Start();
    NodeScript guest("socket-client.js", {port});
    guest.Await("connect ");
    guest.Order("emit greet 1");
    // The server is already listening, so the change is made on the loop's thread, where its
    // handlers run.
    loop.RunNow([this] { server.SetStrangers(100, 0.1); });
    NodeScript stranger("socket-client.js", {port});
    stranger.Await("connect ");
    stranger.Await("disconnect ");
    // 200 letters and two quotes are more than the 100 a stranger may send, so the echo proves
    // that Welcome lifted the limit.
    std::string words = Json(std::string(200, 'x')).Write();
    guest.Order("emit echo " + words);
    EXPECT_EQ(guest.Await("event "), "echoed " + words);
    // No UTF-8 text contains the byte 0xFF, and a WebSocket client has to fail the connection over
    // such a text, so U+FFFD arrives in its place.
    server.Broadcast("news", "\"An\xFFna\"");  // stored before anybody looked
    EXPECT_EQ(guest.Await("event "), "news \"An\uFFFDna\"");
    // A binary message ends even a welcomed connection.
    guest.Order("bytes");
    guest.Await("disconnect ");
}

// Whoever announces much and sends nothing keeps nobody else from anything.
TEST_F(SocketServerTest, PromisesTakeNoRoomFromOthers) {
    server.OnRequest([](const HttpRequest&) { return HttpAnswer{200, "here"}; });
    std::string port = Start();
    NodeScript guest("socket-client.js", {port}), web("web-client.js", {port});
    guest.Await("connect ");
    boost::asio::io_context context;
    // Keeps the sockets open until the test ends, so all the promises still stand while the others
    // are served.
    std::list<boost::asio::ip::tcp::socket> liars;
    // The first round alone announces 40 × 60,000,000 bytes, 2.4 GB. Each length is below the
    // usual 64 MB limit, so none is too long by itself.
    for (const char* length : {"60000000", "4000000", "100000", "9000"})
        for (int i = 0; i < 40; i++) {
            auto& liar = liars.emplace_back(context);
            liar.connect({boost::asio::ip::make_address("127.0.0.1"), uint16_t(std::stoi(port))});
            // The blank line completes the head, so the server is left waiting for a body that
            // never comes.
            std::string head = Format("POST /a HTTP/1.1\r\nHost: a\r\nContent-Length: {0}\r\n\r\n", length);
            boost::asio::write(liar, boost::asio::buffer(head));
        }
    web.Order(R"(["/a", {"method": "POST", "body": "short"}])");
    EXPECT_EQ(web.Await("answer "), "200 here");
    std::string words = Json(std::string(200'000, 'x')).Write();
    guest.Order("emit echo " + words);
    EXPECT_EQ(guest.Await("event "), "echoed " + words);
}

TEST_F(SocketServerTest, AnswersPlainRequests) {
    server.OnRequest([](const HttpRequest& request) -> HttpAnswer {
        if (request.path == "/fail") throw Error("oops");
        // Glues all parts together so that one comparison checks them. The header is asked for in
        // small letters though it is sent as X-Test.
        return {201, request.method + request.path + request.query + request.body + request.Header("x-test"),
                "text/plain"};
    });
    std::string port = Start();
    NodeScript client("web-client.js", {port});
    client.Order(R"(["/a?b=1", {"method": "POST", "body": "text", "headers": {"X-Test": "yes"}}])");
    // That is "POST", "/a", "b=1", "text" and "yes": the question mark belongs to neither path nor
    // query.
    EXPECT_EQ(client.Await("answer "), "201 POST/ab=1textyes");
    client.Order(R"(["/fail"])");
    // The asker learns only that it failed; the error's own text isn't passed on.
    EXPECT_EQ(client.Await("answer "), R"(500 {"success":false})");
    // Socket.IO's own path is answered by the server itself and doesn't reach the handler above,
    // which would have said 201.
    client.Order(R"(["/socket.io/?EIO=4&transport=polling"])");
    EXPECT_EQ(client.Await("answer 400"), R"({"code":0,"message":"Transport unknown"})");
    EXPECT_THROW(SocketServer(loop).Listen(std::stoi(port)), Error);
}
