#pragma once
#include "game/net/Packets.h"

class HandledNetworkAsyncRequests;
class NetworkAsyncHandler;
class NetworkConnector;
class UnhandledNetworkAsyncRequests;

// How the rest of the game reaches the game server. Requests with an answer can always be made: without a connection
// they are answered with a failure. The others are none then.
struct Network {
    // One request and its answer: Network::Ask("WriteGuestbook", Json::Object("line", line), Bound(this,
    // &View::OnDone)).
    static void Ask(const std::string& request, const Json& fields = {}, ResponseCallback callback = {},
                    bool showSpinner = true);
    // The same beside whatever else is asked, so that it never stands in the player's way.
    static void AskAside(const std::string& request, ResponseCallback callback);
    static Ptr<NetworkConnector> Connector();
    static Ptr<HandledNetworkAsyncRequests> HandledRequest();      // requests with an answer
    static Ptr<UnhandledNetworkAsyncRequests> UnhandledRequest();  // requests without one
    static Ptr<NetworkAsyncHandler> Handler();
};
