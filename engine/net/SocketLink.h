#pragma once
#include <functional>
#include <memory>
#include <string>

#include "base/net/SocketPacket.h"
#include "engine/net/Socket.h"

namespace engine {

// One opened WebSocket with the protocol's greeting and heartbeat. It lives on the network thread, so a busy frame
// loop loses no connection. Its callbacks come on that thread; Send and Close may be called from any.
class SocketLink {
public:
    struct Callbacks {
        std::function<void(std::string id)> connected;
        std::function<void(SocketPacket packet)> received;
        // The last call. mayReturn: the connection broke, nobody asked for its end.
        std::function<void(SocketFault fault, std::string why, bool mayReturn)> lost;
    };

    static std::shared_ptr<SocketLink> Open(const std::string& address, float timeout, Callbacks callbacks);
    virtual ~SocketLink() = default;
    virtual void Send(std::string frame) = 0;
    virtual void Close() = 0;  // says goodbye after everything sent has left; no callback follows

    // Runs a function on the network thread after some time.
    static void After(float seconds, std::function<void()> run);
};

}  // namespace engine
