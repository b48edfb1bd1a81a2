#include "game/worldentry/selection/UILeague.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/League.h"
#include "game/data/player/Player.h"
#include "game/events/live/UISeasonInfoPanel.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/social/UILeagues.h"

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

// How far the player is on a league's three divisions. `next` is what comes after the player's own.
static void ShowWay(UILeague& row, int league, const League& own, const League& next) {
    using Type = UILeagueProgressItem_Type;
    const int ownPlace = league <= 1 ? 0 : 3 - own.division.value_or(0);
    auto show = [&](int place, Type type) {
        row._progressLinePointsReq[place]->Init(type, league == own.league && place == ownPlace, league, own.league);
    };
    if (league <= 1) return show(0, league == 0 ? Type::Previous : Type::Current);
    const int current = 3 - next.division.value_or(3);
    for (int i = 0; i < row._progressLinePointsReq.Count(); i++) {
        const int way = league == next.league ? i - current : league - next.league;
        show(i, way < 0 ? Type::Previous : way > 0 ? Type::Next : Type::Current);
    }
    if (league == next.league) row._progressLinePointsReq[current]->SetRequiredRank(row._data->divisions[current]->min);
}
void UILeague::Init(int league, Ptr<UILeagues> parent, int index) {
    _parent = parent;
    listIndex = index;
    const League own = Player::League();
    for (auto& item : _progressLinePointsReq) item->Init(UILeagueProgressItem_Type::Hidden, false, league, own.league);
    _badge->Init(league);
    _progressLineBadge->Init(league);
    _data = Database::LeagueDatabase()->GetLeagueDataById(league);
    _name->SetText(_data->Name());
    ShowWay(*this, league, own, own.GetNextLeague());
    divisionparent->SetAnchoredX(league == 0 ? firstDivision : normalDivision);
    auto& widths = Database::LeagueDatabase()->isLastLeague(league) ? positionsShort : positionsNormal;
    for (int i = 0; i < positionElements.Count(); i++)
        positionElements[i]->SetMinimum({widths[i], positionElements[i]->MinimumSize(engine::Axis::Y)});
    _pointsRequired->SetText(GameUtility::NumberToString(_data->MinRankRequired()) + "+");
    CreateItems(0);
}
void UILeague::CreateItems(int index) { UNBUILT; }
void UILeague::ClearItems() { UNBUILT; }
void UILeague::SetSelections() { UNBUILT; }
void UILeague::OnManageLockState(bool isLocked) { UNBUILT; }
void UILeague::OnBannerClick() { UNBUILT; }
void UILeague::OnClickedOnDivison(int index) { UNBUILT; }
void UILeague::OnDisabled() { ClearItems(); }
