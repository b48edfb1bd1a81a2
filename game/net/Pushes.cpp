/*
 * Sorts each message from the server by its name. ReceiveMessage looks the name up first in the
 * session table, then in the one for the parts of the home data, and runs the action it finds
 * under Guard. A name that neither table holds goes to AsyncHandler as an answer.
 */
#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/data/player/HomeDataDownloader.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/net/NetworkConnector.h"

// What the server tells, by its name: to whom it goes. Whatever isn't there answers a request.
using Action = void (*)(const Json& push);
using Actions = Map<std::string, Action>;

// A percent of 50 in a Loading push is stored as 0.5.
static const Actions session{
    {"FORCE_CLOSE", [](const Json& push) { Network::Connector()->HandleForceClose(New<DataPacket>(push)); }},
    {"Loading",
     [](const Json& push) { Network::Connector()->userDataLoading = float(push["percent"].Double() / 100); }},
    {"HomeDataInitDone", [](const Json&) { Velmo::Game::Instance->IsHomeDataInitDone = true; }}};

static const Actions homeData{
    {"GetHomeData", [](const Json& push) { Network::Connector()->HomeDownloader->OnMainPartReceived(push); }},
    {"HomeDataPartSquad", [](const Json& push) { Network::Connector()->HomeDownloader->OnSquadReceived(push); }},
    {"HomeDataPartJobs", [](const Json& push) { Network::Connector()->HomeDownloader->OnJobsReceived(push); }},
    {"GetHomeLandDecorations",
     [](const Json& push) { Network::Connector()->HomeDownloader->OnLandDecorationsReceived(push); }}};

void NetworkConnector::ReceiveMessage(const Shared<DataPacket>& packet, const Json& json) {
    const std::string& name = packet->message;
    // The first match returns, so a push that has an action doesn't reach HandleResponse as well.
    for (auto* actions : {&session, &homeData})
        if (auto action = actions->Find(name)) {
            Guard(name, [&] { (*action)(json); });
            return;
        }
    AsyncHandler->HandleResponse(name, json);
}
