/*
 * Fills a hovering popup with one showdown rule and shows either its battle table, with a row for
 * each league, or its points by step.
 */
#include "game/events/live/HoveringAllianceShowdown.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"
#include "game/events/live/EventData.h"

FIELDS(HoveringAllianceShowdown, BASE(HoveringPopup), _title, _body, _battleParent, _stepParent, _stepRewards,
       _rewardTemplate)

Ptr<HoveringAllianceShowdown> HoveringAllianceShowdown::Init(const Shared<ShowdownEventData_Rule>& rule) {
    _title->SetText(rule->Name());
    _body->SetText(rule->Description());
    bool isBattle = rule->id == "battle";
    _battleParent->SetActive(isBattle);
    _stepParent->SetActive(!isBattle);
    auto& points = rule->data->points;
    // The shorter list sets the limit: five points and three labels fill three labels, and with
    // fewer points the remaining labels keep their text.
    for (int i = 0; i < std::min(points.Count(), _stepRewards.Count()); i++) _stepRewards[i]->SetText(points[i]);
    if (!isBattle) return this;
    List<int> leagues;  // the highest on top
    // Leagues count from 0, so a `LeagueCount` of 4 gives the rows 3, 2, 1, 0.
    for (int league = Database::LeagueDatabase()->LeagueCount - 1; league >= 0; league--) leagues.Add(league);
    GameUtility::ShowCachedViews(_rewardTemplate, leagues, rows_,
                                 [&](auto row, int league) { row->Init(league, rule->data); });
    return this;
}
