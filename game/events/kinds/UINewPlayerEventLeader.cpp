#include "game/events/kinds/UINewPlayerEventLeader.h"

FIELDS(UINewPlayerEventLeader, _username, _avatar, _avatarFrame, _vipIcon, _vipValue)
OPERATIONS(UINewPlayerEventLeader, ShowDetails)

void UINewPlayerEventLeader::Init(const Shared<ShowdownLeaderboardResponse_Meta>& meta) { UNBUILT; }
