#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"

#include "game/alliance/FamilyFlag.h"
#include "game/events/live/EventData.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/SimplePopups.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(ShowdownLeaderboardResponse_Meta, name, flag, avatarId, avatar, avatarFrame, vipLevel, hasPremium, score)
FIELDS(ShowdownLeaderboardResponse_Item, meta, value, foreignId, userId)
FIELDS(ShowdownLeaderboardResponse, currentPosition, currentScore, items, meta)
FIELDS(UIWindowAllianceShowdownEvent, BASE(UIWindow))
FIELDS(UIAllianceShowdownEventView, BASE(UIView), _title, _points, _timer, _timerAlternative, _rules, _progress,
       _progressStep, _progressStepParent, _allianceTop, _userAllinace, _localData)
OPERATIONS(UIAllianceShowdownEventView, OpenRewards, OpenLeaderboard, OpenInfo, SetProgress, RequestLeaders)
FIELDS(UIWindowAllianceShowdownTop, BASE(UIWindow))
FIELDS(UIAllianceShowdownLeadersView, BASE(UIView), tabs, _loadingScreen, _leaderContent, _contributorContent)
OPERATIONS(UIAllianceShowdownLeadersView, Open, LoadAndToggleContent)
FIELDS(UIAllianceShowdownLeaders, BASE(Component), _itemParent, _itemTemplate)
FIELDS(UIAllianceShowdownContributors, BASE(Component), _itemParent, _itemTemplate)
FIELDS(UIAllianceTopItem, BASE(UITopItem), _bckg, _flag)
OPERATIONS(UIAllianceTopItem, ShowInfo)
FIELDS(UIAllianceContributorItem, BASE(UITopItem), _bckg, _avatar, _avatarFrame)
OPERATIONS(UIAllianceContributorItem, ShowInfo)
FIELDS(UIShowDownRule, BASE(Component), _title, _icon)
OPERATIONS(UIShowDownRule, ShowInfo)
FIELDS(UIShowDownProgressStep, BASE(Component), _rule, _activeDot, _passiveDot, _date)
FIELDS(UIShowDownReward, BASE(Component), _badge, _rewards)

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

void UIWindowAllianceShowdownTop::Open(int section) { UNBUILT; }

void UIAllianceShowdownLeadersView::Open(int section) { UNBUILT; }
void UIAllianceShowdownLeadersView::LoadAndToggleContent(int index) { UNBUILT; }

void UIAllianceShowdownLeaders::Init(const Shared<ShowdownLeaderboardResponse>& data) { UNBUILT; }
void UIAllianceShowdownLeaders::OnDisabled() { UNBUILT; }

void UIAllianceShowdownContributors::Init(const Shared<ShowdownLeaderboardResponse>& data) { UNBUILT; }
void UIAllianceShowdownContributors::OnDisabled() { UNBUILT; }

void UIAllianceTopItem::Init(int place, const std::string& title, int value, const std::string& flag,
                             const std::string& familyId) {
    UNBUILT;
}
void UIAllianceTopItem::ShowInfo() { UNBUILT; }

void UIAllianceContributorItem::Init(int place, const std::string& title, int value, const std::string& avatar,
                                     const std::string& frame, const std::string& playerId) {
    UNBUILT;
}
void UIAllianceContributorItem::ShowInfo() { UNBUILT; }

void UIShowDownRule::Init(const Shared<ShowdownEventData_Rule>& data, bool asPoints) { UNBUILT; }
void UIShowDownRule::ShowInfo() { UNBUILT; }

void UIShowDownProgressStep::Init(int day, int currentEventDay, int64_t dayUnix,
                                  const Shared<ShowdownEventData_Rule>& rule) {
    UNBUILT;
}

void UIShowDownReward::Init(int league, const Shared<ShowdownEventData_RuleData>& data) { UNBUILT; }
