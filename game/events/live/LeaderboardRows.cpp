#include "game/events/live/LeaderboardRows.h"

#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UITopItem, _tier, _place, _title, _value)
FIELDS(BestPlayersListItem, textPosition, textUseName, textTrophies, textFamilyName, _background, _outline, _rankBadge,
       _leagueBadge, icoAvatar, icoAvatarFrame, _vipMinIcon, _vipValue, flag, lilButton)
OPERATIONS(BestPlayersListItem, OnClickOnPlayer)
FIELDS(BestFamiliesListItem, _dependency, trophies, memberCount, place, squadName, placeVisual, placeGold, placeSilver,
       placeBronze, id)
OPERATIONS(BestFamiliesListItem, OnClickOnFamily)

void UITopItem::Init(int place, const std::string& title, int value, bool usePlus) { UNBUILT; }

void BestPlayersListItem::Initialize(const Shared<PlayerLeaderboardData>& data, int index,
                                     const std::string& valueToShow, int positionLimit) {
    UNBUILT;
}
void BestPlayersListItem::OnClickOnPlayer() { UNBUILT; }
