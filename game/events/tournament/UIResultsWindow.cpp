#include "game/events/tournament/UIResultsWindow.h"

#include "game/events/live/LeaderboardRows.h"

namespace SoloTournament {
FIELDS(UIResultsWindow, BASE(UIWindow))
FIELDS(UIResultsView, BASE(UIView), _noContent, _lootHeader, _item)
FIELDS(UIResultsPlayer, BASE(UITopItem), _avatar, _avatarFrame, _avgDestruction, _rewardCash, _rewardEnergy,
       _lootContainer)
OPERATIONS(UIResultsPlayer, Info)

void UIResultsWindow::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UIResultsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIResultsPlayer::Init(int place, const Shared<Results_Item>& data) { UNBUILT; }
}  // namespace SoloTournament
