/*
 * Lists what a season pays out on one of three boards: families, local players or players of the
 * whole world. The flags on the window choose the board and must be set before it opens, since
 * OnOpen reads them once. Families and local players get a row for each band of places; the world
 * board gets a row for each division with rewards, then the buildings for the best places. Each
 * row is a copy of a template, filled by its own Init.
 */
#include "game/events/live/UIPopupSeasonRewards.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/EventData.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/social/UIWindowLeaderboard.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIPopupSeasonRewards, BASE(UIWindow), isPlayerRewards, isLocalRewards)
FIELDS(UISeasonRewardsView, BASE(UIView), _look, _board, _leagueTemplate, _buildingTemplate, _placeTemplate)
FIELDS(UIItemSeasonLeagueReward, _badge, _name, _requirement, _rewardList)
FIELDS(UISeasonRewardBuildingItem, _picture, _name, _place)

template <class Row>
static Ref<Row> NewRow(const Ref<Row>& sample) {
    // The copy goes beside its sample under the same parent and is switched on, as a copy of a
    // hidden sample would be hidden too.
    Ref<Row> row = SceneObject::CopyOf(sample, sample->Object()->Parent());
    row->Object()->SetActive(true);
    return row;
}

void UISeasonRewardsView::OnOpen() {
    UIView::OnOpen();
    auto window = controller->As<UIPopupSeasonRewards>();
    ShowBoard(*window);
    auto leagues = Database::LeagueDatabase();
    // The session starts with the month: "7_2024" gives 7. An unreadable month becomes 0, and a
    // month without an entry gives an empty list of flags.
    int month = ParseInt(Split(Player::Current()->seasonRewards->currentSession, '_')[0]).value_or(0);
    // Families are tested first, so the local flag has no effect for them.
    if (!window->isPlayerRewards) return ShowPlaces(*leagues->AllianceGlobalRewards, leagues->flags.Get(month, {}));
    if (window->isLocalRewards) return ShowPlaces(*leagues->playerLocalRewards);
    ShowDivisions();
    for (auto& [min, max, building] : leagues->buildingSeasonRewards)
        NewRow(_buildingTemplate)->Init(TitleOfPlaces(min, max), building);
}
// Each board has a look of its own.
void UISeasonRewardsView::ShowBoard(const UIPopupSeasonRewards& window) {
    // Gold is for the world board of players. Local players and families share purple and differ
    // by the title.
    bool isWorld = window.isPlayerRewards && !window.isLocalRewards;
    _look->SetColor(
        Database::UI()->GetThemeByType(isWorld ? PopupThemeType::VIPGold : PopupThemeType::Purple)->baseColor);
    _board->SetText(!window.isPlayerRewards ? Words("families")
                    : window.isLocalRewards ? LocalBoardName()
                                            : Words("whole_world"));
}
void UISeasonRewardsView::ShowDivisions() {
    auto leagues = Database::LeagueDatabase();
    // From the highest league down, stopping before 0: with 7 entries the numbers run from 6 to 1.
    for (int league = leagues->Leagues().Count() - 1; league > 0; league--) {
        auto& divisions = leagues->GetLeagueDataById(league)->divisions;
        // Divisions also run backwards, so the badge numbers made in Init rise from 1 to 3 within
        // a league of three.
        for (int i = divisions.Count() - 1; i >= 0; i--)
            if (!divisions[i]->seasonRewards.Empty()) NewRow(_leagueTemplate)->Init(league, i);
    }
}
void UISeasonRewardsView::ShowPlaces(const LeagueDatabase::LocalRewardsContainer& bands,
                                     const List<std::string>& flags) {
    for (int i = 0; i < bands.items.Count(); i++) {
        auto& band = *bands.items[i];
        List<Shared<ShowdownEventData_Item>> items;
        for (auto& item : band.items)
            items.Add(New<ShowdownEventData_Item>(ShowdownEventData_Item{item->itemId, item->amount, item->itemType}));
        // Bands and flags are matched by index: with three flags, the first three bands each get
        // one more item. Local players have no flags.
        if (i < flags.Count()) items.Add(New<ShowdownEventData_Item>(ShowdownEventData_Item{flags[i], 1}));
        // A band of a single place passes that place counted from 0, so place 1 gives 0. A wider
        // band such as 4 to 10 gives -1.
        NewRow(_placeTemplate)
            ->Init(TitleOfPlaces(band.min, band.max), items, band.min == band.max ? band.min - 1 : -1);
    }
}

void UIItemSeasonLeagueReward::Init(int league, int currentDivision) {
    auto data = Database::LeagueDatabase()->GetLeagueDataById(league);
    // Not checked here: the index must belong to a division of this league, as ShowDivisions
    // ensures.
    auto& division = *data->divisions[currentDivision];
    // Divisions are stored from 0 but shown in reverse: index 0 becomes 3 and index 2 becomes 1.
    // League 1 shows 1 whatever the division.
    _badge->Init(league, league == 1 ? 1 : 3 - currentDivision);
    _name->SetText(data->Name());
    _requirement->SetText(Format("{0:N0}+", division.min));
    // Each call adds to the list, so Init is meant to run once on a fresh copy.
    for (auto& reward : division.seasonRewards) _rewardList->AddItem(reward->id, reward->amount);
}
void UISeasonRewardBuildingItem::Init(const std::string& place, int buildingId) {
    _picture->SetRenderType(BuildingType::None, ToText(buildingId), 0);
    _name->SetText(Database::Buildings()->GetBuildingDataById(buildingId)->Name());
    _place->SetText(place);
}
