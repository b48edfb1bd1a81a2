/*
 * Holds a leaderboard answer: the player's own standing, plus a list of entries that each point to
 * the name, picture and rank details shown in a row.
 */
#pragma once
#include "game/Game.h"

struct ShowdownLeaderboardResponse_Meta {
    std::string name;
    std::string flag;
    std::string avatarId;
    std::string avatar;
    std::string avatarFrame;
    int vipLevel = 0;
    bool hasPremium = false;
    int score = 0;

    // A filled avatar takes precedence, and avatarId is used when that is empty.
    std::string AvatarId() const { return avatar.empty() ? avatarId : avatar; }
};
struct ShowdownLeaderboardResponse_Item {
    Shared<ShowdownLeaderboardResponse_Meta> meta;
    int value = 0;
    std::string foreignId;  // of the family or player
    std::string userId;
};
struct ShowdownLeaderboardResponse {
    using Item = ShowdownLeaderboardResponse_Item;
    using Meta = ShowdownLeaderboardResponse_Meta;

    int currentPosition = 0;
    int currentScore = 0;
    List<Shared<ShowdownLeaderboardResponse_Item>> items;
    Shared<ShowdownLeaderboardResponse_Meta> meta;
};
