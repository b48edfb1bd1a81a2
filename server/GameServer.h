#pragma once
#include "server/core/Realm.h"
#include "server/net/ServerLoop.h"
#include "server/net/SocketServer.h"

struct WebForm;

struct GameServerOptions : RealmOptions {
    std::string host = "127.0.0.1";  // only this machine is served unless told
    int port = 0;                    // game and files; 0: any free one
    int chatPort = 0;
    double patience = 20;  // seconds until a player who doesn't answer any more is gone

    // Troubles for tests and developers.
    double delay = 0;              // seconds before anything is sent
    Set<std::string> lostAnswers;  // requests whose answers never arrive
    Json login;                    // fields laid over every login's answer: maintenance, ban, other versions
    std::string publicAddress;     // what players are told: a name, or "https://game.example:443" of a proxy
};

// The game's server: accounts, files and two kinds of connections around one realm, on a thread of its own.
class GameServer {
public:
    explicit GameServer(const GameServerOptions& options = {});
    ~GameServer();
    GameServer(const GameServer&) = delete;

    std::string Address() const;  // "http://127.0.0.1:40123", for the client's login
    // Runs something with the game's state and waits for it.
    void With(const std::function<void(Realm&)>& run);
    void Close(const std::string& reason = "GRACEFUL_SHUTDOWN");  // sends everybody away

private:
    struct Connection;
    struct Allowance;
    // Whether somebody may ask for that much now. Everything costs at least 1.
    bool Allows(const std::string& who, double cost, double perSecond);
    size_t LongestBody(const HttpRequest& head) const;
    void Authenticate(const Shared<SocketClient>& client, const Json& body);
    void Chat(const Shared<SocketClient>& client, const std::string& name, const std::string& argument);
    void Receive(const Shared<SocketClient>& client, const std::string& name, const std::string& argument);
    void Send(const std::string& player, const std::string& name, const std::string& json);
    HttpAnswer Answer(const HttpRequest& request);
    HttpAnswer Take(const HttpRequest& request, const std::function<Json(WebForm&)>& form);
    Json Login(const HttpRequest& request);
    std::string AddressOf(int port) const;

    GameServerOptions options_;
    std::unique_ptr<Realm> realm_;
    Map<std::string, Shared<SocketClient>> players_, chatters_;  // who is connected
    Map<std::string, Allowance> allowances_;                     // also of those who come again and again
    int port_ = 0, chatPort_ = 0;
    ServerLoop loop_;  // stops before the rest goes
    std::unique_ptr<SocketServer> game_, chat_;
};
