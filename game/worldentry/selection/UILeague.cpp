#include "game/worldentry/selection/UILeague.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/League.h"
#include "game/gear/ui/ItemButtons.h"

FIELDS(UILeagueBadge, league, division, text, type)
ENUM(UILeagueBadge::Type, Name, RankPoints)
FIELDS(UILeague, _badge, _name, _pointsRequired, _progressLineBadge, _prizeHolder, _prizeHolder2,
       _progressLinePointsReq, _prizeTemplate, positionElements, positionsNormal, positionsShort, divisionparent,
       normalDivision, firstDivision)
OPERATIONS(UILeague, OnBannerClick, OnClickedOnDivison)

void UILeagueBadge::Init(int number, std::optional<int> step) {
    auto sprites = Database::Sprites();
    std::string id = ToText(number);
    Database::Materials()->SetItemSprite("league_" + id, league, sprites->GetLeagueSpriteById(id));
    GameUtility::SafeActive(division, step.has_value());
    if (division && step) division->SetSprite(sprites->GetLeagueDivisionSpriteById(ToText(number == 1 ? 1 : *step)));
    if (!text) return;
    text->SetText(type == Type::RankPoints ? GameUtility::InsertSpaces(3, ToText(_rank))
                                           : Database::LeagueDatabase()->GetLeagueDataById(number)->Name());
}
void UILeagueBadge::InitByRank(int rank) {
    _rank = rank;
    auto place = GameUtility::RankToLeague(rank);
    Init(place.league, place.division);
}

void UILeague::Init(int league, Ptr<UILeagues> parent, int index) { UNBUILT; }
void UILeague::CreateItems(int index) { UNBUILT; }
void UILeague::ClearItems() { UNBUILT; }
void UILeague::SetSelections() { UNBUILT; }
void UILeague::OnManageLockState(bool isLocked) { UNBUILT; }
void UILeague::OnBannerClick() { UNBUILT; }
void UILeague::OnClickedOnDivison(int index) { UNBUILT; }
void UILeague::OnDisabled() { ClearItems(); }
