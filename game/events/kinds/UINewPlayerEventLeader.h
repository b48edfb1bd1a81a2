/*
 * Declares a row that shows one leading player and keeps that player's details, along with the
 * helper that fills a whole set of rows.
 */
#pragma once
#include "game/Game.h"

struct ShowdownLeaderboardResponse;
struct ShowdownLeaderboardResponse_Meta;

class UINewPlayerEventLeader : public Component {
public:
    Ref<Label> _username;
    Ref<Image> _avatar, _avatarFrame, _vipIcon;
    Ref<Label> _vipValue;
    Shared<ShowdownLeaderboardResponse_Meta> _data;

    void Init(const Shared<ShowdownLeaderboardResponse_Meta>& meta);
    void ShowDetails() {}
    // The best into as many rows as there are.
    static void ShowBest(const List<Ref<UINewPlayerEventLeader>>& rows, const ShowdownLeaderboardResponse& leaders);
};
