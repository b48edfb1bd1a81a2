/*
 * Drives SocketManager against a Node script acting as the server and checks what the listeners
 * hear. Diary turns events into words in one string, so a test can wait for a word and then
 * compare the whole sequence. The cases cover talking in both directions, ends caused by either
 * side, reconnecting, a failing listener and certificates. Waiting is needed because the
 * connection works on a thread of its own.
 */
#include "engine/net/Socket.h"

#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "tools/net/NodeScript.h"

using namespace engine;

namespace {

SocketOptions Quick(bool reconnect) {
    SocketOptions options;
    options.reconnect = reconnect;
    // Equal delays leave no room for doubling, so each attempt waits 50 milliseconds; the number
    // of attempts stays at its default of 3.
    options.firstDelay = options.longestDelay = 0.05f;
    options.timeout = 5;
    return options;
}

// Writes down what a socket says: names, and the arguments of the server's events.
struct Diary {
    std::string text;
    // The listeners hold a pointer to this diary, so it must stay in place while events can still
    // arrive. Arguments are written only for the server's events.
    void Listen(SocketManager& manager) {
        for (const char* name : {"connect", "connecting", "disconnect", "reconnect", "reconnecting",
                                 "reconnect_attempt", "reconnect_failed", "error"}) {
            manager.Root()->On(name, [this](const SocketMessage& message) { text += message.name + " "; });
        }
        manager.Root()->OnAny([this](const SocketMessage& message) { text += message.name + message.arguments + " "; });
    }
    // Finds the part anywhere. The space in "connect " tells it from "connecting ", but
    // "disconnect " and "reconnect " contain it too, so clear the text where an earlier word could
    // match.
    bool Await(const std::string& part) {
        return WaitFor([&] { return text.find(part) != text.npos; });
    }
};

}  // namespace

TEST(Socket, TalksToTheReferenceServer) {
    NodeScript server("socket-server.js");
    SocketManager manager("http://127.0.0.1:" + server.Port(), Quick(false));
    Diary diary;
    diary.Listen(manager);
    EXPECT_EQ(manager.State(), SocketState::Initial);
    EXPECT_FALSE(manager.Root()->Emit("echo", "{}"));  // dropped
    manager.Open();
    EXPECT_EQ(manager.State(), SocketState::Opening);
    ASSERT_TRUE(diary.Await("connect "));
    EXPECT_EQ(manager.State(), SocketState::Open);
    EXPECT_NE(manager.Root()->Id(), "");

    // The escaped quote and the bracket inside the string check that the arguments aren't cut at
    // the first character that looks like their end.
    manager.Root()->Emit("echo", R"({"a":"é \"]","n":[1,2]})");
    EXPECT_TRUE(diary.Await(R"(echoed{"a":"é \"]","n":[1,2]} )"));
    diary.text.clear();
    manager.Root()->Emit("many", R"({"count":200})");
    EXPECT_TRUE(diary.Await("item{\"i\":199}"));
    size_t place = 0;
    for (int i = 0; i < 200; i++) {  // in order
        // Each item has to start exactly where the last one ended: item 0 takes 12 characters with
        // its space, so item 1 must be found at 12. A gap, a swap or another event in between
        // fails.
        size_t next = diary.text.find("item{\"i\":" + std::to_string(i) + "} ", place);
        ASSERT_EQ(next, place) << i;
        place = diary.text.find(' ', next) + 1;
    }
    manager.Root()->Emit("ask", "");
    EXPECT_TRUE(diary.Await("question{\"id\":7}"));

    // The heartbeat goes on while the main thread is busy loading.
    server.Await("pong");
    server.Await("pong");

    diary.text.clear();
    manager.Close();
    EXPECT_EQ(diary.text, "disconnect ");  // inside the call
    EXPECT_EQ(manager.State(), SocketState::Closed);
    manager.Close();
    EXPECT_EQ(server.Await("left "), "client namespace disconnect");
    // Runs whatever was posted in the meantime; a second "disconnect" would show up in the text.
    MainThread::RunPosted();
    EXPECT_EQ(diary.text, "disconnect ");
}

TEST(Socket, AnEndFromOutsideIsToldOnce) {
    NodeScript server("socket-server.js");
    std::string address = "http://127.0.0.1:" + server.Port();
    for (const char* end : {"leave", "break"}) {
        SocketManager manager(address, Quick(false));
        Diary diary;
        diary.Listen(manager);
        manager.Open();
        ASSERT_TRUE(diary.Await("connect "));
        manager.Root()->Emit(end, "");
        EXPECT_TRUE(diary.Await("disconnect ")) << end;
        EXPECT_EQ(manager.State(), SocketState::Closed);
        manager.Close();
        // Either way the listeners hear one "disconnect" and no "error", and the Close after it
        // adds nothing.
        EXPECT_EQ(diary.text, "connecting connect disconnect ") << end;
    }
}

TEST(Socket, ComesBackAfterALostConnection) {
    auto server = std::make_unique<NodeScript>("socket-server.js");
    std::string port = server->Port();
    SocketManager manager("ws://127.0.0.1:" + port, Quick(true));
    Diary diary;
    diary.Listen(manager);
    manager.Open();
    ASSERT_TRUE(diary.Await("connect "));
    diary.text.clear();
    manager.Root()->Emit("break", "");  // in the middle of a message
    EXPECT_TRUE(diary.Await("reconnect "));
    EXPECT_EQ(diary.text, "disconnect reconnecting reconnect_attempt connect reconnect ");

    diary.text.clear();
    server->Kill();
    EXPECT_TRUE(diary.Await("reconnect_failed "));
    // Three rounds, one for each default attempt, each with its own error because the server is
    // gone.
    EXPECT_EQ(diary.text,
              "disconnect reconnecting reconnect_attempt error reconnecting reconnect_attempt error reconnecting "
              "reconnect_attempt error reconnect_failed ");
    EXPECT_EQ(manager.State(), SocketState::Closed);

    // Takes the same port, as the manager keeps its address.
    server = std::make_unique<NodeScript>("socket-server.js", List<std::string>{port});
    server->Port();
    diary.text.clear();
    manager.Open();
    EXPECT_TRUE(diary.Await("connect "));
    manager.Root()->Emit("leave", "");  // sent away: no way back by itself
    EXPECT_TRUE(diary.Await("disconnect "));
    EXPECT_EQ(manager.State(), SocketState::Closed);
}

TEST(Socket, AFailingListenerStopsNobodyElse) {
    NodeScript server("socket-server.js");
    auto manager = std::make_unique<SocketManager>("http://127.0.0.1:" + server.Port(), Quick(false));
    std::string heard;
    auto socket = manager->Root();
    socket->On("connect", [&] { throw Error("oops"); });
    socket->On("connect", [&] { heard += "second "; });
    socket->On("error", [&](const SocketMessage& message) {
        if (message.fault == SocketFault::Handler) heard += message.error;
    });
    manager->Open();
    // The text also fixes the order: the error is raised only after the second listener has had
    // its turn.
    EXPECT_TRUE(WaitFor([&] { return heard == "second oops"; }));

    manager->ForgetSocket();
    // The test still holds the old socket, so the new one can't have landed at the same place in
    // memory.
    EXPECT_NE(manager->Root().Get(), socket.Get());
    EXPECT_FALSE(socket->Emit("echo", "1"));
    manager->Root()->On("echoed", [&] { manager.reset(); });  // a restart destroys the connection from inside an event
    manager->Root()->Emit("echo", "1");
    EXPECT_TRUE(WaitFor([&] { return !manager; }));
    // The goodbye goes out although the manager is gone, because the link's pending handlers keep
    // it alive.
    EXPECT_EQ(server.Await("left "), "client namespace disconnect");
}

TEST(Socket, ChecksCertificates) {
    TestCertificate certificate;
    NodeScript server("socket-server.js", {"0", certificate.folder});
    SocketManager manager("wss://127.0.0.1:" + server.Port(), Quick(false));
    Diary diary;
    diary.Listen(manager);
    manager.Open();
    EXPECT_TRUE(diary.Await("error "));
    EXPECT_EQ(manager.State(), SocketState::Closed);
    // SocketLink::Open sets up TLS anew on each call, so the same manager can succeed now.
    certificate.Trust();
    manager.Open();
    EXPECT_TRUE(diary.Await("connect "));
}
