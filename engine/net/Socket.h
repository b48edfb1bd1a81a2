#pragma once
#include <functional>
#include <memory>
#include <string>

#include "base/Base.h"

struct SocketPacket;

namespace engine {

enum class SocketState { Initial, Closed, Opening, Open, Paused, Reconnecting };

enum class SocketFault {
    None,
    Internal,  // the connection itself
    Handler,   // a listener failed
    Server,    // the server refused or complained
};

// What a listener hears.
struct SocketMessage {
    std::string name;                       // the event's name
    std::string payload;                    // the JSON text as it came, an array that begins with the name
    std::string arguments;                  // the payload without its name and outer brackets
    SocketFault fault = SocketFault::None;  // of an "error"
    std::string error;                      // of an "error", and the reason of a "disconnect"
};

struct SocketOptions {
    bool reconnect = true;  // after a lost connection; never after Close or when the server sends us away
    int attempts = 3;
    float firstDelay = 1, longestDelay = 5;  // seconds before an attempt, doubled from one to the next
    float timeout = 20;                      // seconds to open the connection
};

// The events of one connection. Besides the server's own events there are "connect", "connecting", "disconnect",
// "reconnect", "reconnecting", "reconnect_attempt", "reconnect_failed" and "error".
// Listeners are called on the main thread, in the order in which they were registered; one that fails is logged,
// raises "error" and stops nobody else. What is added or removed during an event counts from the next one.
class Socket {
public:
    // The listener is whatever Event::Add takes: a function, an object and its operation, an object and a function.
    template <class... Listener>
    void On(const std::string& name, Listener&&... listener) {
        entries_.Add(New<Entry>(name))->event.Add(std::forward<Listener>(listener)...);
    }
    // Every event of the server, none of the connection's own.
    template <class... Listener>
    void OnAny(Listener&&... listener) {
        On("", std::forward<Listener>(listener)...);
    }
    void Off();  // removes every listener
    void Off(const std::string& name);

    // Sends an event with one text argument. While the connection isn't open it is dropped and false returned.
    bool Emit(const std::string& name, const std::string& text);
    const std::string& Id() const { return id_; }  // given by the server; kept after the connection's end

private:
    friend class SocketManager;
    struct Entry {
        std::string name;  // empty for all
        Event<const SocketMessage&> event;
    };
    void Raise(const SocketMessage& message, bool own);

    List<Shared<Entry>> entries_;
    std::string id_;
    Ptr<class SocketManager> manager_ = nullptr;
};

// One connection to a Socket.IO server, over WebSocket only. It is opened by hand.
// Addresses are http, https, ws or wss; certificates are always checked.
class SocketManager {
public:
    explicit SocketManager(const std::string& address, const SocketOptions& options = {});
    ~SocketManager();  // closes without telling anybody
    SocketManager(const SocketManager&) = delete;

    // The socket of the root namespace; always the same until it is forgotten.
    const Shared<Socket>& Root();
    // The next Root() is a fresh socket without listeners; the old one hears nothing more.
    void ForgetSocket();

    void Open();  // does nothing unless the connection is initial or closed
    // Raises "disconnect" before it returns, and nothing when the connection was closed already.
    void Close();
    SocketState State() const { return state_; }
    const std::string& Address() const { return address_; }

private:
    friend class Socket;
    struct Handle;  // how the connection's thread finds back to the manager
    void Connect();
    void OnConnected(const std::string& id);
    void OnPacket(const SocketPacket& packet);
    void OnLost(SocketFault fault, const std::string& why, bool mayReturn);
    void Tell(const std::string& name, const std::string& why = "", SocketFault fault = SocketFault::None);
    void TryAgain();

    std::string address_;
    SocketOptions options_;
    SocketState state_ = SocketState::Initial;
    Shared<Socket> root_;
    std::shared_ptr<Handle> handle_;
    std::shared_ptr<class SocketLink> link_;
    int attempt_ = 0;
};

}  // namespace engine
