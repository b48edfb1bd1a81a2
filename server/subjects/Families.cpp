#include "server/core/Subject.h"

// Nobody can found a family yet; these are what the client waits for at its start.
static Subject families("families", [](Subject& on) {
    on.Request("HomeDataPartSquad", [](Request&) {});
    on.Request("GetSquadInvites", [](Request&) { return Json::Object("invites", Json::List()); });
});
