#include "game/alliance/AllianceChallengeListItem.h"

FIELDS(AllianceChallengeListItem, ActiveParent, LockedParent, techPoint, blackCredit, progressBar, rewardAmount, title,
       description, simpleUiTimer)
OPERATIONS(AllianceChallengeListItem, OnLockedTimerEnd)

bool AllianceChallengeListItem::IsBlackCredit() const { return UNBUILT; }
void AllianceChallengeListItem::Initialize(
    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks>& taskGroup,
    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask>& task) {
    UNBUILT;
}
void AllianceChallengeListItem::Refresh() { UNBUILT; }
void AllianceChallengeListItem::OnLockedTimerEnd() { UNBUILT; }
