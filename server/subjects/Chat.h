#pragma once
#include "server/core/ServerPlayer.h"

// What is said on the chat's connection. A room is "global", a family's id, or "solo-tournament:" with its id.
struct Chat {
    static void Say(ServerPlayer& player, const std::string& room, const std::string& text,
                    const std::string& action = "message", const Json& metadata = {});
    // That somebody came, went or rose: "join-squad". The client has the words.
    static void Notice(ServerPlayer& player, const std::string& room, const std::string& action);
    // How many more attacks a call for revenge allows.
    static void TellRevenge(Realm& realm, const std::string& family, const std::string& battle, int attacksRemaining);
    static void ShowFamily(ServerPlayer& player);  // to who has just come
    static bool IsMuted(ServerPlayer& listener, const std::string& speaker);
};
