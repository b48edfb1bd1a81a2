#include "game/events/live/UIPopupSeasonRewards.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/events/live/EventData.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIPopupSeasonRewards, BASE(UIWindow), isPlayerRewards, isLocalRewards)
FIELDS(UISeasonRewardsView, BASE(UIView), _leagueTemplate, _placeTemplate)
FIELDS(UIItemSeasonLeagueReward, _badge, _name, _requirement, _rewardList)

void UISeasonRewardsView::OnOpen() {
    UIView::OnOpen();
    auto window = controller->As<UIPopupSeasonRewards>();
    _leagueTemplate->Object()->SetActive(false);
    _placeTemplate->Object()->SetActive(false);
    auto leagues = Database::LeagueDatabase();
    if (!window->isPlayerRewards) return ShowPlaces(*leagues->AllianceGlobalRewards);
    if (window->isLocalRewards) return ShowPlaces(*leagues->playerLocalRewards);
    for (int league = leagues->Leagues().Count() - 1; league > 0; league--)
        for (int i = leagues->GetLeagueDataById(league)->divisions.Count() - 1; i >= 0; i--) {
            if (leagues->GetLeagueDataById(league)->divisions[i]->seasonRewards.Empty()) continue;
            Ref<UIItemSeasonLeagueReward> row =
                SceneObject::CopyOf(_leagueTemplate, _leagueTemplate->Object()->Parent());
            row->Object()->SetActive(true);
            row->Init(league, i);
        }
}
void UISeasonRewardsView::ShowPlaces(const LeagueDatabase::LocalRewardsContainer& bands) {
    for (int i = 0; i < bands.items.Count(); i++) {
        auto& band = *bands.items[i];
        List<Shared<ShowdownEventData_Item>> items;
        for (auto& item : band.items)
            items.Add(New<ShowdownEventData_Item>(ShowdownEventData_Item{item->itemId, item->amount, item->itemType}));
        Ref<UIRewardTier> row = SceneObject::CopyOf(_placeTemplate, _placeTemplate->Object()->Parent());
        row->Object()->SetActive(true);
        row->Init(TitleOfPlaces(band.min, band.max), items, band.min == band.max ? band.min - 1 : -1);
    }
}

void UIItemSeasonLeagueReward::Init(int league, int currentDivision) {
    auto data = Database::LeagueDatabase()->GetLeagueDataById(league);
    auto& division = *data->divisions[currentDivision];
    _badge->Init(league, league == 1 ? 1 : 3 - currentDivision);
    _name->SetText(data->Name());
    _requirement->SetText(Format("{0:N0}+", division.min));
    for (auto& reward : division.seasonRewards) _rewardList->AddItem(reward->id, reward->amount);
}
