#pragma once
#include "server/core/ServerPlayer.h"

// What stands in a message of the inbox.
struct InboxMessage {
    std::string title, subtitle, text;          // of the game itself: keys of texts
    List<std::pair<std::string, int>> rewards;  // items; each message pays once
    Json metadata;                              // of a family's invitation
    int64_t time = 0;                           // when it happened; 0: now
    bool isPaid = false;                        // the rewards only tell what the player has got
    std::string picture;                        // of a banner; empty: none
};

struct Inbox {
    static void Tell(ServerPlayer& player, const InboxMessage& message);                        // from the game
    static void Write(ServerPlayer& player, ServerPlayer& from, const InboxMessage& message);   // from a player
    static void Invite(ServerPlayer& player, ServerPlayer& from, const InboxMessage& message);  // into a family
    static void Withdraw(ServerPlayer& player, const std::string& invitation = "");             // empty: all of them
};
