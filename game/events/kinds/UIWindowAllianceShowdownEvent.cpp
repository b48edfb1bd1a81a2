/*
 * Shows a contest of families over several days: the score and the time, the rules, a step for
 * each day and the best families. The window finds the event and holds it with its metadata; the
 * view reads them from there and takes rules and texts from the local definition, which it stores
 * when it opens. Changed data refreshes only the score and the day steps. The best families are
 * asked from the server at each opening of the view, and their rows stay hidden until the answer
 * comes.
 */
#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"

#include "base/Dates.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/kinds/ShowdownLeaderboard.h"
#include "game/events/kinds/UIWindowAllianceShowdownTop.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/live/HoveringAllianceShowdown.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringPeople.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(UIWindowAllianceShowdownEvent, BASE(UIWindow))
FIELDS(UIAllianceShowdownEventView, BASE(UIView), _title, _points, _timer, _timerAlternative, _rules, _progress,
       _progressStep, _allianceTop, _userAllinace, nobody)
OPERATIONS(UIAllianceShowdownEventView, OpenRewards, OpenLeaderboard, OpenInfo)
FIELDS(UIAllianceTopItem, BASE(UITopItem), _bckg, _flag)
OPERATIONS(UIAllianceTopItem, ShowInfo)
FIELDS(UIShowDownRule, _title, _icon)
OPERATIONS(UIShowDownRule, ShowInfo)
FIELDS(UIShowDownProgressStep, _rule, _activeDot, _passiveDot, _date)
FIELDS(UIShowDownReward, _badge, _rewards)

static constexpr int64_t day = 86'400'000;

void UIWindowAllianceShowdownEvent::Init(const Shared<EventDataModels_Event>& data) {
    _data = data;
    _metadata = data->GetMeta<EventDataModels::AllianceEventMeta>();
    // Calls the base directly, as the window's own Open leads back to Init.
    UIWindow::Open();
}
void UIWindowAllianceShowdownEvent::Open() {
    auto event = GameEvents::FindEvent("alliance_event");
    if (event && event->meta.IsObject()) Init(event);
}
void UIWindowAllianceShowdownEvent::RefreshForChanges() {
    if (auto meta = _data->GetMeta<EventDataModels::AllianceEventMeta>()) _metadata = meta;
    auto view = ViewInstance<UIAllianceShowdownEventView>();
    view->ShowScore();
    view->SetProgress();
}

// ---- The event -----------------------------------------------------------------------------------------------------

void UIAllianceShowdownEventView::ShowScore() {
    auto window = controller->As<UIWindowAllianceShowdownEvent>();
    auto event = window->Data();
    _timer->Object()->SetActive(event->active);
    _timerAlternative->Object()->SetActive(!event->active);
    if (event->active) _timer->Initialize(event->endsAt);
    std::string points = GameUtility::NumberToString(Player::hasFamily() ? window->Metadata()->points : 0);
    _points->SetText(points);
    // A copy, so that adding the extra row doesn't lengthen the view's own list of top rows.
    auto rows = _allianceTop;
    rows.Add(_userAllinace);
    // The own family's row repeats the headline, so that the two don't differ when points change
    // after the board was read.
    for (auto& row : rows)
        if (Player::HasThisSquad(row->_familyId)) row->_value->SetText(points);
}
void UIAllianceShowdownEventView::OnOpen() {
    UIView::OnOpen();
    // Has to be set before the steps below: the title, the rules and GetRuleByDay all read it.
    _localData = As<ShowdownEventData>(controller->As<UIWindowAllianceShowdownEvent>()->Data()->LocalData());
    _title->SetText(_localData->Name());
    ShowScore();
    // Rules without a day are left out, since sorting reads the first day of each. Days {3} and
    // {1, 4} put the second rule in front.
    auto rules = _localData->rules.Where([](auto& rule) { return !rule->data->bonus.Empty(); });
    rules.SortBy([](auto& rule) { return rule->data->bonus.First(); });
    for (int i = 0; i < _rules.Count(); i++) {
        _rules[i]->Object()->SetActive(i < rules.Count());
        if (i < rules.Count()) _rules[i]->Init(rules[i], false);
    }
    SetProgress();
    RequestLeaders();
}

// The days in bonus count from 1. When two rules name the same day the first in the list wins, and
// a day without a rule gives null.
Shared<ShowdownEventData_Rule> UIAllianceShowdownEventView::GetRuleByDay(int number) const {
    auto rule = _localData->rules.Find([&](auto& one) { return one->data->bonus.Contains(number); });
    return rule ? *rule : nullptr;
}
void UIAllianceShowdownEventView::SetProgress() {
    auto window = controller->As<UIWindowAllianceShowdownEvent>();
    auto event = window->Data();
    int64_t start = window->Metadata()->startedAt, end = event->active ? event->endsAt : event->lastEndedAt;
    // SecondsUntil is negative once the start has passed, hence the minus. Fifty hours after the
    // start, 180'000'000 / 86'400'000 gives 2, the third day counted from 0. The length is rounded
    // up, so six and a half days make 7 steps.
    int today = int(-TimeUtility::SecondsUntil(start) * 1000 / day), days = int((end - start + day - 1) / day);
    // Between 7 days lie 6 stretches, so day 2 fills 2 of 6. After the end today would run past
    // the last step and is held there; an event of a single day gives 0 of 1, so the full length
    // is never zero.
    _progress->Set(std::min(today, days - 1), std::max(1, days - 1), "");
    List<int> numbers;
    for (int i = 0; i < days; i++) numbers.Add(i);
    GameUtility::ShowCachedViews(_progressStep, numbers, steps_, [&](auto step, int number) {
        // Steps count days from 0 but the rules from 1, hence the one added for the rule.
        step->Init(number, today, start + number * day, GetRuleByDay(number + 1));
    });
}

void UIAllianceShowdownEventView::RequestLeaders() {
    // Hidden first, so a refused answer leaves no sample or old rows on the screen.
    for (auto& row : _allianceTop) row->Object()->SetActive(false);
    _userAllinace->Object()->SetActive(false);
    auto show = [this](HandledNetworkResponse& answer) { OnGetTopSquadsResponse(answer); };
    Network::Ask("AllianceEvent/GetTopSquads", Json::Object("limit", 3), Bound(this, show), false);
}
void UIAllianceShowdownEventView::OnGetTopSquadsResponse(const HandledNetworkResponse& obj) {
    if (!obj.IsSuccessfull) return SystemMessages::AddWarningMessage(obj.errorMessage());
    auto answer = obj.GetData<ShowdownLeaderboardResponse>();
    nobody->SetActive(answer.items.Empty());
    for (int i = 0; i < std::min(_allianceTop.Count(), answer.items.Count()); i++) {
        auto& item = *answer.items[i];
        _allianceTop[i]->Object()->SetActive(true);
        _allianceTop[i]->Init(i + 1, item.meta->name, item.value, item.meta->flag, item.foreignId);
    }
    auto family = Player::Family();
    // With three rows, place 3 is already in the list and only place 4 or worse gets the extra
    // row. A place of 0 gets none either.
    bool isBelow = family && answer.currentPosition > _allianceTop.Count();
    _userAllinace->Object()->SetActive(isBelow);
    if (isBelow)
        _userAllinace->Init(answer.currentPosition, family->name, answer.currentScore, family->flag, family->id);
}

void UIAllianceShowdownEventView::OpenRewards() {
    GameUI::GetWindow<UIWindowRewards>()->Open(_localData->Rewards(), false, true, PopupThemeType::EventYellow);
}
void UIAllianceShowdownEventView::OpenLeaderboard() { GameUI::GetWindow<UIWindowAllianceShowdownTop>()->Open(0); }
void UIAllianceShowdownEventView::OpenInfo() {
    HoveringPopups::BasicInfo()->Init(_localData->Name(), _localData->Description())->Open(HoveringPopups::Touch());
}

// ---- Its parts -----------------------------------------------------------------------------------------------------

void UIAllianceTopItem::Init(int place, const std::string& title, int value, const std::string& flag,
                             const std::string& familyId) {
    UITopItem::Init(place, title, value, false);
    _flag->Show(flag);
    // Kept for the popup and for ShowScore, which finds the own family's row by it.
    _familyId = familyId;
    _name = title;
    auto family = Player::Family();
    bool isOwn = family && family->id == familyId;
    auto colors = Database::Colors();
    GameUtility::SafeImgColor(_bckg, isOwn ? colors->leaderboardHighlightPurple : colors->leaderboardDefault);
}
void UIAllianceTopItem::ShowInfo() {
    HoveringPopups::User()->Init("", _familyId, _name)->Open(HoveringPopups::Touch());
}

void UIShowDownRule::Init(const Shared<ShowdownEventData_Rule>& data, bool asPoints) {
    _data = data;
    // The day steps name the points a rule gives, the list of rules names the rule itself.
    _title->SetText(asPoints ? data->PointsName() : data->Name());
    _icon->SetSprite(data->icon);
}
void UIShowDownRule::ShowInfo() {
    HoveringPopups::AllianceShowdown()->Init(_data)->Open(HoveringPopups::Touch(), PivotPosition::top);
}

void UIShowDownProgressStep::Init(int day, int currentEventDay, int64_t begins,
                                  const Shared<ShowdownEventData_Rule>& rule) {
    // A day to come shows neither dot. On day 2, steps 0 and 1 have the passive one and step 2 the
    // active one.
    _activeDot->SetActive(day == currentEventDay);
    _passiveDot->SetActive(day < currentEventDay);
    _rule->Object()->SetActive(bool(rule));
    if (rule) _rule->Init(rule, true);
    auto date = DateTime::FromUnixMilliseconds(begins);
    _date->SetText(Format("{0}.{1}", date.Day(), date.Month()));
}

// The two lowest leagues count full victories only; all others have a number for each star.
void UIShowDownReward::Init(int league, const Shared<ShowdownEventData_RuleData>& data) {
    _badge->Init(league);
    for (int stars = 1; stars <= _rewards.Count(); stars++) {
        bool isShown = league > 1 || stars == _rewards.Count();
        // The numbers lie in one list: one for league 0, then three for each further league.
        // League 1 has places 1 to 3, of which the third is shown with three labels, and league 2
        // has 4 to 6. A place beyond the list becomes a dash.
        int place = league == 0 ? 0 : league * 3 - 3 + stars;
        _rewards[stars - 1]->SetText(isShown && place < data->points.Count() ? ToText(data->points[place]) : "-");
    }
}
