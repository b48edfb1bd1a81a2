#pragma once
#include <functional>
#include <memory>
#include <string>
#include <utility>

#include "base/Base.h"

class ServerLoop;

// A plain HTTP request and its answer.
struct HttpRequest {
    std::string address;                    // who asks, as far as the line tells
    std::string method, path, query, body;  // the path without its query, both as they came
    List<std::pair<std::string, std::string>> headers;
    std::string Header(const std::string& name) const;  // empty when missing; any case
};
struct HttpAnswer {
    int status = 200;
    std::string body;
    std::string type = "application/json";
};

// One player's connection. Emit and Close may be called from any thread; the rest belongs to the server's.
class SocketClient {
public:
    virtual ~SocketClient() = default;
    const std::string& Id() const { return id_; }
    virtual void Emit(const std::string& name, const std::string& json) = 0;  // the argument is a JSON text
    virtual void Close() = 0;    // after everything emitted has left; the player's side doesn't come back by itself
    virtual void Welcome() = 0;  // it is no stranger any more, see `SetStrangers`
    std::shared_ptr<void> data;  // whatever the server keeps about this connection

protected:
    std::string id_;
};

// Listens on one port for Socket.IO connections (WebSocket only) and for plain HTTP requests.
// Handlers are set before Listen and run on the loop's thread; a failing one is logged and ends nothing else.
class SocketServer {
public:
    // The argument is the content of a JSON string, or the JSON text of anything else.
    using Handler = std::function<void(const Shared<SocketClient>& client, const std::string& argument)>;

    explicit SocketServer(ServerLoop& loop);
    ~SocketServer();  // closes everything; no handler runs afterwards
    SocketServer(const SocketServer&) = delete;

    void On(const std::string& name, Handler handler);
    // Events without a handler of their own.
    void OnOther(std::function<void(const Shared<SocketClient>&, const std::string& name, const std::string&)> handler);
    void OnConnect(std::function<void(const Shared<SocketClient>&)> handler);
    void OnDisconnect(std::function<void(const Shared<SocketClient>&)> handler);  // whichever side ended it
    void OnRequest(std::function<HttpAnswer(const HttpRequest&)> handler);

    // Port 0 takes any free one. Returns the port; throws when it is taken. Only this machine is served unless told.
    int Listen(int port = 0, const std::string& host = "127.0.0.1");
    void Broadcast(const std::string& name, const std::string& json);  // from any thread
    void SetLongestMessage(size_t bytes);  // of a connection or request; who sends more is cut off. 64 MB unless set
    // Less for some requests: what is asked is known before its body is read.
    void SetLongestBody(std::function<size_t(const HttpRequest& head)> bytes);
    // A connection that isn't welcomed in time ends, and says little until then. Everybody is welcome unless set.
    void SetStrangers(size_t longestMessage, double seconds);
    void SetHeartbeat(double interval, double patience);  // seconds; 25 and 20 unless set

private:
    struct Inside;
    std::shared_ptr<Inside> inside_;
};
