#include "game/economy/boosters/PopupMasterLeagueInfo.h"

#include "game/ui/windows/UIWindow.h"

FIELDS(PopupMasterLeagueInfo, BASE(UIWindow), title, bottomContentParent)
Ptr<PopupMasterLeagueInfo> PopupMasterLeagueInfo::Initialize(bool openedByAttack) { return UNBUILT; }
