#include "game/events/kinds/UIWindowAllianceChallengeEvent.h"

#include "game/events/live/EventData.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowAllianceChallengeEvent_AllianceChallangeMetaBonus, local_starting_tasks, tasks, claimed)
FIELDS(UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask, key, name, description, requirement, amount,
       currency, value)
FIELDS(UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks, day, unlocksAt, tasks)
FIELDS(UIWindowAllianceChallengeEvent_AllianceChallangeMeta, days, finished, bonuses, tasks)
FIELDS(UIWindowAllianceChallengeEvent, BASE(UIWindow))
FIELDS(UIAllianceChallengeView, BASE(UIView), _title, _rollsTotal, _endTime, _localData, _itemTemplate, listParent,
       _instantiatedSteps, _progress, _hideVideoAfter)
OPERATIONS(UIAllianceChallengeView, Refresh, InitTasks, ShowInfo)
FIELDS(UIAllianceChallengeEventProgressStep, collectButton, _activeDot, tick, techPoint, blackCredit, _checkpoint,
       _amount, currentColor, colorBlue, colorPurple, Back, itemCanvasGroup)

void UIWindowAllianceChallengeEvent::Init(const Shared<EventDataModels_Event>& data) { UNBUILT; }

void UIAllianceChallengeView::Refresh() { UNBUILT; }
void UIAllianceChallengeView::InitTasks() { UNBUILT; }
void UIAllianceChallengeView::ShowInfo() { UNBUILT; }
void UIAllianceChallengeView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIAllianceChallengeEventProgressStep::Init(
    const Shared<AllianceChallengeBonusesItem>& localData,
    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaBonus>& serverData, int progress, int index) {
    UNBUILT;
}
