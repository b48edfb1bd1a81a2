#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"

FIELDS(UIWindowAllianceShowdownEvent, BASE(UIWindow))
FIELDS(UIAllianceShowdownEventView, BASE(UIView), _title, _points, _timer, _timerAlternative, _rules, _progress,
       _progressStep, _progressStepParent, _allianceTop, _userAllinace, _localData)
OPERATIONS(UIAllianceShowdownEventView, OpenRewards, OpenLeaderboard, OpenInfo, SetProgress, RequestLeaders)
FIELDS(UIAllianceTopItem, BASE(UITopItem), _bckg, _flag)
OPERATIONS(UIAllianceTopItem, ShowInfo)
FIELDS(UIShowDownRule, _title, _icon)
OPERATIONS(UIShowDownRule, ShowInfo)
FIELDS(UIShowDownProgressStep, _rule, _activeDot, _passiveDot, _date)
FIELDS(UIShowDownReward, _badge, _rewards)

void UIWindowAllianceShowdownEvent::Init(const Shared<EventDataModels_Event>& data) { UNBUILT; }

void UIAllianceShowdownEventView::OpenRewards() { UNBUILT; }
void UIAllianceShowdownEventView::OpenLeaderboard() { UNBUILT; }
void UIAllianceShowdownEventView::OpenInfo() { UNBUILT; }
Shared<ShowdownEventData_Rule> UIAllianceShowdownEventView::GetRuleByDay(int day, int extraIndex) { return UNBUILT; }
void UIAllianceShowdownEventView::SetProgress() { UNBUILT; }
void UIAllianceShowdownEventView::RequestLeaders() { UNBUILT; }
void UIAllianceShowdownEventView::OnGetTopSquadsResponse(const HandledNetworkResponse& obj) { UNBUILT; }
void UIAllianceShowdownEventView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIAllianceShowdownEventView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

void UIAllianceTopItem::Init(int place, const std::string& title, int value, const std::string& flag,
                             const std::string& familyId) {
    UNBUILT;
}
void UIAllianceTopItem::ShowInfo() { UNBUILT; }

void UIShowDownRule::Init(const Shared<ShowdownEventData_Rule>& data, bool asPoints) { UNBUILT; }
void UIShowDownRule::ShowInfo() { UNBUILT; }

void UIShowDownProgressStep::Init(int day, int currentEventDay, int64_t dayUnix,
                                  const Shared<ShowdownEventData_Rule>& rule) {
    UNBUILT;
}

void UIShowDownReward::Init(int league, const Shared<ShowdownEventData_RuleData>& data) { UNBUILT; }
