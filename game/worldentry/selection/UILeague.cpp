/*
 * Shows leagues: a badge for a league or a rank, and a row of the league list with its prizes and
 * the player's progress. A row's Init hides its progress items, loads the league's data, marks the
 * way and then creates the first division's prizes. A click on a division replaces the tiles, and
 * lastIndex remembers which division they belong to. That index also decides which progress item
 * is selected.
 */
#include "game/worldentry/selection/UILeague.h"

#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/League.h"
#include "game/data/player/Player.h"
#include "game/events/live/UISeasonInfoPanel.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/social/UILeagues.h"

FIELDS(UILeagueBadge, league, division, text, type)
ENUM(UILeagueBadge::Type, Name, RankPoints)
FIELDS(UILeague, _badge, _name, _pointsRequired, background, effect, _prizeHolder, _progressLinePointsReq,
       _prizeTemplate)
OPERATIONS(UILeague, OnBannerClick, OnClickedOnDivison)

void UILeagueBadge::Init(int number, std::optional<int> step) {
    auto sprites = Database::Sprites();
    std::string id = ToText(number);
    Database::Materials()->SetItemSprite("league_" + id, league, sprites->GetLeagueSpriteById(id));
    GameUtility::SafeActive(division, step.has_value());
    if (division && step) {  // divisions count through all leagues, their marks within one
        // League 1 has a single mark. Elsewhere a running count is folded into 1 to 3: step 4
        // gives (4 - 1) % 3 + 1 = 1, and step 6 gives 3.
        int place = number == 1 ? 1 : (*step - 1) % 3 + 1;
        division->SetSprite(sprites->GetLeagueDivisionSpriteById(ToText(place)));
    }
    if (!text) return;
    // The points come from _rank, which InitByRank sets; a badge set up through Init alone shows
    // whatever value was there before, 0 at first.
    text->SetText(type == Type::RankPoints ? GameUtility::NumberToString(_rank)
                                           : Database::LeagueDatabase()->GetLeagueDataById(number)->Name());
}
void UILeagueBadge::InitByRank(int rank) {
    // Stored before Init, which reads it for the text.
    _rank = rank;
    auto place = GameUtility::RankToLeague(rank);
    Init(place.league, place.division);
}

std::string TrophiesOnTheWay(int rank, int next, const char* color) {
    // A rank equal to the goal still shows both numbers. With 1200 of 1500 the color applies from
    // the slash on, so the player's own trophies keep the label's color.
    return rank > next ? GameUtility::NumberToString(rank) : Format("{0:N0}<color={2}>/{1:N0}", rank, next, color);
}

// How far the player is on a league's three divisions. `next` is what comes after the player's own.
static void ShowWay(UILeague& row, int league, const League& own, const League& next) {
    using Type = UILeagueProgressItem_Type;
    // Divisions count down towards the top while the items count up: division 3 is item 0 and
    // division 1 is item 2. Without a division the result is 3, which matches none of three items.
    const int ownPlace = league <= 1 ? 0 : 3 - own.division.value_or(0);
    auto show = [&](int place, Type type) {
        row._progressLinePointsReq[place]->Init(type, league == own.league && place == ownPlace, league, own.league);
    };
    // Leagues 0 and 1 use just the first item; the others stay hidden from Init.
    if (league <= 1) return show(0, league == 0 ? Type::Previous : Type::Current);
    const bool isAtTop = next == League(own.league, 3);  // nothing comes after its last division
    // The item being worked towards. If the next division is 2, this is 1, so in that league item
    // 0 is past, 1 is current and 2 is still to come. At the top it is 3, one beyond the last of
    // three items, which makes i - 3 negative and marks them all as past.
    const int current = isAtTop ? 3 : 3 - next.division.value_or(3);
    for (int i = 0; i < row._progressLinePointsReq.Count(); i++) {
        // Other leagues are judged as a whole, by whether they lie before or after the next
        // league.
        const int way = league == next.league ? i - current : league - next.league;
        show(i, way < 0 ? Type::Previous : way > 0 ? Type::Next : Type::Current);
    }
    // At the top there is no next division, and current would point past the three items.
    if (league == next.league && !isAtTop)
        row._progressLinePointsReq[current]->SetRequiredRank(row._data->divisions[current]->min);
}
void UILeague::Init(int league, Ptr<UILeagues> parent) {
    _parent = parent;
    listIndex = league;
    const League own = Player::League();
    // Hidden first because ShowWay may fill only one of them.
    for (auto& item : _progressLinePointsReq) item->Init(UILeagueProgressItem_Type::Hidden, false, league, own.league);
    _badge->Init(league);
    // Must be loaded before ShowWay, which reads the divisions from it, and before CreateItems,
    // which takes the prizes from it.
    _data = Database::LeagueDatabase()->GetLeagueDataById(league);
    _name->SetText(_data->Name());
    ShowWay(*this, league, own, own.GetNextLeague());
    _pointsRequired->SetText(GameUtility::NumberToString(_data->MinRankRequired()) + "+");
    CreateItems(0);
}

// ---- Prizes

Ptr<UIItemInfo> MakeLeaguePrize(Ptr<UIItemInfo> sample, Ptr<SceneObject> holder, const RewardItemNew& prize) {
    auto tile = SceneObject::CopyOf(sample, holder);
    // The copy is switched on by itself, so the sample may stay inactive in the scene.
    tile->Object()->SetActive(true);
    tile->Initialize(Managers::Collection()->GetItemDataById(prize.id), prize.amount);
    return tile;
}
void UILeague::CreateItems(int index) {
    // Set first, since SetSelections reads it. The tiles are added to those already there, so a
    // change of division has to clear them beforehand.
    lastIndex = index;
    for (auto& prize : _data->GetPrizesByIndex(index))
        _instatiatedItems.Add(MakeLeaguePrize(_prizeTemplate, _prizeHolder, *prize));
    SetSelections();
}
void UILeague::ClearItems() {
    // No division has the index -1, so the next one asked for can't be mistaken for the one on
    // display.
    lastIndex = -1;
    for (auto& tile : _instatiatedItems) tile->Object()->Destroy();
    _instatiatedItems.Clear();
}
void UILeague::SetSelections() {
    // In a league that isn't the player's own, every item is deselected, and league 0 is left out
    // altogether.
    bool isOwn = listIndex == Player::League().league;
    for (int i = 0; listIndex > 0 && i < _progressLinePointsReq.Count(); i++)
        _progressLinePointsReq[i]->ToggleSelection(isOwn && i == lastIndex);
}
void UILeague::OnManageLockState(bool isLocked) {
    Ptr<Material> look = isLocked ? Database::Materials()->UIGrayscale.Get() : nullptr;
    for (auto& tile : _instatiatedItems) Database::Materials()->SetMaterial(tile->Object(), look);
    background->SetColor(isLocked ? Color::Gray : Database::Colors()->GetLeagueColor(listIndex));
    effect->SetActive(!isLocked);
}
void UILeague::OnBannerClick() { _parent->OnScrollToPoints(listIndex, true); }
// In other leagues than the player's only the first division's prizes can be seen.
void UILeague::OnClickedOnDivison(int index) {
    int shown = listIndex == Player::League().league ? index : 0;
    // In another league any click becomes 0, which Init has already shown, so the tiles aren't
    // rebuilt.
    if (shown == lastIndex) return;
    ClearItems();
    CreateItems(shown);
}
