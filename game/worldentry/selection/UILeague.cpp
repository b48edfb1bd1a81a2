#include "game/worldentry/selection/UILeague.h"

#include "game/gear/ui/ItemButtons.h"
FIELDS(UILeagueBadge, league, division, text, type)
ENUM(UILeagueBadge::Type, Name, RankPoints)
FIELDS(UILeague, _badge, _name, _pointsRequired, _progressLineBadge, _prizeHolder, _prizeHolder2,
       _progressLinePointsReq, _prizeTemplate, positionElements, positionsNormal, positionsShort, divisionparent,
       normalDivision, firstDivision)
OPERATIONS(UILeague, OnBannerClick, OnClickedOnDivison)

void UILeagueBadge::Init(int league, std::optional<int> division) { UNBUILT; }
void UILeagueBadge::InitByRank(int rank) { UNBUILT; }

void UILeague::Init(int league, Ptr<UILeagues> parent, int index) { UNBUILT; }
void UILeague::CreateItems(int index) { UNBUILT; }
void UILeague::ClearItems() { UNBUILT; }
void UILeague::SetSelections() { UNBUILT; }
void UILeague::OnManageLockState(bool isLocked) { UNBUILT; }
void UILeague::OnBannerClick() { UNBUILT; }
void UILeague::OnClickedOnDivison(int index) { UNBUILT; }
void UILeague::OnDisabled() { ClearItems(); }
