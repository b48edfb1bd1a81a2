/*
 * Keeps a player's session notes in SessionState and hands part of them out with the home
 * document. The two requests that store a value share Keep, which works on whichever map it is
 * given. What lands in the variables goes back to the client as a list of keys and values, while
 * of the settings only the choice about names in gifts is sent.
 */
#include "server/subjects/Session.h"

#include "server/core/Subject.h"

FIELDS(SessionState, hadFirstSession, variables, settings)

static void Keep(Map<std::string, std::string>& values, Request& request) {
    // A new name is refused once 100 are kept, but a known one can still be overwritten: the 101st
    // name fails, a change to the 5th goes through. An empty name gets the same refusal.
    std::string key = request.Text("key"), value = request.Text("value", 500);
    if (key.empty() || (values.Count() >= 100 && !values.Contains(key))) throw Refusal("LIMIT_REACHED");
    values.Set(key, value);
}

static Subject session("session", [](Subject& on) {
    on.First<SessionState>([](ServerPlayer&, SessionState& session) {
        session.variables.Set("last_completed_step", "change_username");  // the guided first steps are behind them
    });
    on.Home([](ServerPlayer& player, Json& home) {
        auto& session = player.Get<SessionState>();
        home.Set("hadFirstSession", session.hadFirstSession);
        Json variables = Json::List();
        for (auto& [key, value] : session.variables) variables.Add(Json::Object("key", key, "value", value));
        home.Set("dynamicVariables", variables);
        home["player"]["settings"].Set("showNameInGifts", session.IsNamedInGifts());
    });

    on.Silent("MarkFirstSession", [](Request& request) { request.player.Edit<SessionState>().hadFirstSession = true; });
    on.Silent("SetDynamicVariable",
              [](Request& request) { Keep(request.player.Edit<SessionState>().variables, request); });
    on.Silent("ChangeUserSetting",
              [](Request& request) { Keep(request.player.Edit<SessionState>().settings, request); });
    on.Request("GetServerTime", [](Request& request) { return Json::Object("timestamp", request.player.Now()); });

    // Counted by others, or not at all.
    for (const char* name : {"FcmRegister", "RemoveFcm", "SetStat", "TutorialStep", "TrackPageVisit", "TrackUserEvent",
                             "TrackBuilderMode", "CloseExternal"})
        on.Silent(name, [](Request&) {});
});
