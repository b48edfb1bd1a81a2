/*
 * Runs the client's network code against a real GameServer inside the test and checks purchases, a
 * lost line, reconnecting, a second device and the chat. The fixture's steps build on each other:
 * Serve gives the address, Login fetches the token and the game and chat URLs with it, and Enter
 * opens the socket and waits for the home data. Callbacks report by TestGround::Tell, and
 * here.Told() hands out what was reported since it was last asked. Since answers come later, the
 * tests wait for conditions with Await.
 */
#include "game/net/NetworkConnector.h"

#include <gtest/gtest.h>

#include "engine/net/Web.h"
#include "game/boot/HelloServer.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SystemController.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/hud/UIWindowInfoPopup.h"
#include "game/net/ChatConnector.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/social/ChatManager.h"
#include "game/ui/InterfaceScene.h"
#include "server/GameServer.h"

namespace {
// The game as it is after its login, beside the real server.
class ConnectionTest : public testing::Test {
protected:
    void SetUp() override {
        // A database in a file outlives the server object, so the server started again later still
        // knows the player and the wall.
        options.database = here.Folder() + "/server.db";
        // The server leaves this request unanswered, which lets a test see what a caller gets
        // then.
        options.lostAnswers = {"Feedback"};
        Serve();
        connector->outlet = {};                                  // to the server, not to the test
        MainSceneHandler::Instance->Object()->SetActive(false);  // another player's base stands there
        auto login = SceneObject::Make("login");
        login->SetActive(false);
        HelloServer::Instance = login->Add<HelloServer>();
        SystemController::Instance = login->Add<SystemController>();
        SystemController::Instance->configuration = engine::AssetStore::Need<ConfigurationContainer>("configuration");
        NetworkConnector::OnDisconnected.Add(TestGround::Teller("lost"));
        Login();
    }
    void Serve() {
        server = std::make_unique<GameServer>(options);
        options.port = std::stoi(server->Address().substr(server->Address().rfind(':') + 1));
    }
    void Login() {
        auto request = engine::WebRequest::Post(server->Address() + "/login", R"({"device_id":"anna's phone"})");
        request->Send();
        ASSERT_TRUE(Await([&] { return request->IsDone(); }));
        Json answer = Json::Parse(request->Data());
        HelloServer::Instance->userToken = answer["token"].Text();
        SystemController::Instance->configuration->gameURL = answer["servers"]["game"].Text();
        SystemController::Instance->configuration->chatURL = answer["servers"]["chat"].Text();
    }
    bool Enter() {
        connector->InitSocket();
        return Await([&] {
            // The socket alone isn't enough: the home data must be complete and no handled request
            // may still be under way, or the next Ask would meet the login's own traffic.
            return connector->userDataLoading == 1 && connector->HomeDownloader->allDone &&
                   !connector->AsyncHandler->isRequesting;
        });
    }
    static bool Await(const std::function<bool()>& condition) { return TestGround::Await(condition); }
    static HandledNetworkResponse Ask(const std::string& request, const Json& fields = Json::Object()) {
        // The callback writes into this local variable, which works because the function waits
        // here for the answer. If none comes, the failure is recorded and an unsuccessful default
        // response is returned.
        std::optional<HandledNetworkResponse> answer;
        Network::Ask(request, fields, Free([&](HandledNetworkResponse& response) { answer = response; }));
        EXPECT_TRUE(Await([&] { return answer.has_value(); })) << request;
        return answer.value_or(HandledNetworkResponse());
    }
    int Walls() {
        int count = 0;
        for (auto& building : connector->HomeDownloader->homeData["buildings"].Items())
            count += building["id"].Int() == 5310;
        return count;
    }

    InterfaceScene here;
    Ptr<NetworkConnector> connector = Network::Connector();
    GameServerOptions options;
    // Members are destroyed in reverse order, so the server goes before the scene whose folder
    // holds its database.
    std::unique_ptr<GameServer> server;
};
}  // namespace

TEST_F(ConnectionTest, PlaysThroughEverythingThatMayHappenToALine) {
    EXPECT_TRUE(connector->isDisconnected());
    ASSERT_TRUE(Enter());
    EXPECT_TRUE(NetworkConnector::CanSendAnythingToGameServer());
    int walls = Walls();

    // The same position, 1388, is used for both purchases: the first is granted and returns the
    // hash, the second finds the place taken.
    Json wall = Json::Object("hash", "7", "building_id", 5310, "position", 30 * 46 + 8);
    EXPECT_EQ(Ask("EnvironmentPurchase", wall).responseObject["hash"].Text(), "7");
    EXPECT_EQ(Ask("EnvironmentPurchase", wall).errorCode, "PLACE_TAKEN");
    // Throws away what was told so far, so the comparison below sees only the feedback and the
    // lost line.
    here.Told();
    Network::HandledRequest()->SendFeedback(
        "Hello?", Free([](HandledNetworkResponse& answer) { TestGround::Tell(answer.errorCode); }));
    // Lets the wait for the feedback's answer run out while the server still stands, hence its
    // error comes before "lost".
    App::StepFor(10.1f);

    server.reset();
    ASSERT_TRUE(Await([&] { return connector->isDisconnected(); }));
    EXPECT_EQ(here.Told(), "NO_RESPONSE_FROM_SERVERS, lost");
    connector->Reconnect(TestGround::Teller("first"));
    App::StepFor(3);  // nobody is there yet
    // The second call takes over from the first, which is still trying: only "second" is told in
    // the end.
    connector->Reconnect(TestGround::Teller("second"));
    Serve();
    ASSERT_TRUE(Await([&] { return !connector->reconnectCoroutine.IsRunning(); }));
    EXPECT_EQ(here.Told(), "second");
    // One more than before: the granted wall survived the restart and the refused one left
    // nothing.
    EXPECT_EQ(Walls(), walls + 1);
}

TEST_F(ConnectionTest, TheNewestDeviceStaysAndTheOtherIsTold) {
    ASSERT_TRUE(Enter());
    engine::SocketManager other(server->Address());
    // Registered before Open, so the connect event can't be missed. The same token makes this a
    // second device of the same player.
    other.Root()->On("connect", [&] {
        other.Root()->Emit("authenticate", Json::Object("token", HelloServer::Instance->userToken).Write());
    });
    other.Open();
    auto popup = here.Window<UIWindowInfoPopup>();
    ASSERT_TRUE(Await([&] { return popup->isOpen(); }));
    EXPECT_TRUE(connector->isDisconnected());
    EXPECT_EQ(here.Told(), "") << "it isn't a lost line";
}

TEST_F(ConnectionTest, ChatsOverALineOfItsOwn) {
    ServerLoop loop;
    SocketServer rooms(loop);
    rooms.On("SendMessage", [](auto&, auto& argument) {
        // The lambda copies the argument, because it runs later on the main thread, when the
        // reference may be gone.
        MainThread::Post([=] { TestGround::Tell(Json::Parse(argument)["msg"].Text()); });
    });
    // This temporary server finds a free port and is gone at the end of the line, so the port is
    // known but nobody listens there.
    int port = SocketServer(loop).Listen();
    SystemController::Instance->configuration->chatURL = "http://127.0.0.1:" + ToText(port);
    auto chat = ChatConnector::instance;
    chat->_autoReconnect = false;  // it gives up at once
    chat->InitSocket();
    ASSERT_TRUE(Await([&] { return chat->isDisconnected(); })) << "nobody is there yet";
    rooms.Listen(port);
    ChatManager::Instance->ShowChat();
    ASSERT_TRUE(Await([&] { return chat->didAuthChat; }));
    // Before the last character the raw text fills 8 places and with it 10, so a limit of 9 drops
    // that character whole. Both "\r\n" and a lone "\r" arrive as "\n".
    chat->SendChatMessage("a\"b\r\nc\rd\U0001F600", "global", 9);  // the last character needs two places
    std::string told;
    ASSERT_TRUE(Await([&] { return !(told = here.Told()).empty(); }));
    EXPECT_EQ(told, "a\"b\nc\nd");
}
