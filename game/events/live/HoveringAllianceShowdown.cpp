#include "game/events/live/HoveringAllianceShowdown.h"

#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"

FIELDS(HoveringAllianceShowdown, BASE(BaseBehaviour), _battleWidth, _dailyQuestsWidth, _bountyWidth, _title, _body,
       _container, _battleParent, _bountyParent, _questsParent, _bountyRewards, _questRewards, _rewardTemplate)
OPERATIONS(HoveringAllianceShowdown, Close)

HoveringAllianceShowdown* HoveringAllianceShowdown::Init(const Shared<ShowdownEventData_Rule>& rule) {
    return UNBUILT;
}
void HoveringAllianceShowdown::Close() {
    UNBUILT;
}
