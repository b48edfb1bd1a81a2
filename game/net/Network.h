#pragma once
#include "game/net/Packets.h"

class HandledNetworkAsyncRequests;
class NetworkAsyncHandler;
class NetworkConnector;
class UnhandledNetworkAsyncRequests;

// How the rest of the game reaches the game server. Each is none while there is no connection object.
struct Network {
    static NetworkConnector* Connector();
    static HandledNetworkAsyncRequests* HandledRequest();      // requests with an answer
    static UnhandledNetworkAsyncRequests* UnhandledRequest();  // requests without one
    static NetworkAsyncHandler* Handler();
};
