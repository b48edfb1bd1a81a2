#include "game/events/live/HoveringAllianceShowdown.h"

#include "game/events/kinds/UIWindowAllianceShowdownEvent.h"

FIELDS(HoveringAllianceShowdown, BASE(HoveringPopup), _battleWidth, _dailyQuestsWidth, _bountyWidth, _title, _body,
       _container, _battleParent, _bountyParent, _questsParent, _bountyRewards, _questRewards, _rewardTemplate)

Ptr<HoveringAllianceShowdown> HoveringAllianceShowdown::Init(const Shared<ShowdownEventData_Rule>& rule) {
    return UNBUILT;
}
void HoveringAllianceShowdown::Close() {
    HoveringPopup::Close();
    UNBUILT;
}
