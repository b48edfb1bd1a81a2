/*
 * Lists the members of the leaderboard types by name for the answer's conversion.
 */
#include "game/events/kinds/ShowdownLeaderboard.h"

FIELDS(ShowdownLeaderboardResponse_Meta, name, flag, avatarId, avatar, avatarFrame, vipLevel, hasPremium, score)
FIELDS(ShowdownLeaderboardResponse_Item, meta, value, foreignId, userId)
FIELDS(ShowdownLeaderboardResponse, currentPosition, currentScore, items, meta)
