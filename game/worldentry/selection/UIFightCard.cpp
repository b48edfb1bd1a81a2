#include "game/worldentry/selection/UIFightCard.h"

#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIFightCard, _title, _button)
FIELDS(UICampaignCard, BASE(UIFightCard), _starsGained)
OPERATIONS(UICampaignCard, OpenMissionMap)
FIELDS(UIEventCenterCard, BASE(UIFightCard), _locked, _lockedInfo, _grayscaleImages)
OPERATIONS(UIEventCenterCard, OpenEventCenter)
FIELDS(UIMultiplayerCard, BASE(UIFightCard), _multiplayerCost, _rank, _leagueBadge, _locked, _lockedInfo,
       _grayscaleImages, _masterLeaguePopupInfoButton, _masterLeagueBadge, _masterLeagueNotif, findMatch,
       ButtonContent1, ButtonContent2, masterLeagueAttacksLeft, MasterLeagueTimer, masterLeagueTimerTimer)
OPERATIONS(UIMultiplayerCard, StartMultiplayer, OpenLeagueInfo)

void UICampaignCard::OpenMissionMap() { UNBUILT; }
void UICampaignCard::Init() { UNBUILT; }

void UIEventCenterCard::SetLockedState(bool locked) { UNBUILT; }
void UIEventCenterCard::OpenEventCenter() { UNBUILT; }
void UIEventCenterCard::Init() { UNBUILT; }

void UIMultiplayerCard::SetLockedState(bool locked) { UNBUILT; }
void UIMultiplayerCard::SetFightData() { UNBUILT; }
void UIMultiplayerCard::StartMultiplayer() { UNBUILT; }
void UIMultiplayerCard::OpenLeagueInfo() { UNBUILT; }
void UIMultiplayerCard::Init() { UNBUILT; }
