/*
 * Fills one row of the challenge list and switches it between a locked view with a countdown and
 * an active view with progress and reward. Initialize stores the group and the task and decides
 * whether the row shows at all, then Refresh draws it. When the countdown runs out,
 * OnLockedTimerEnd unlocks the group and draws the row again.
 */
#include "game/alliance/AllianceChallengeListItem.h"

#include "game/core/util/GameUtility.h"
#include "game/events/kinds/UIWindowAllianceChallengeEvent.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"

FIELDS(AllianceChallengeListItem, ActiveParent, LockedParent, techPoint, blackCredit, progressBar, rewardAmount, title,
       description, simpleUiTimer)
OPERATIONS(AllianceChallengeListItem, OnLockedTimerEnd)

// A day may have fewer tasks than there are rows.
void AllianceChallengeListItem::Initialize(
    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks>& taskGroup,
    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask>& task) {
    _taskGroup = taskGroup;
    _task = task;
    // A locked row shows even without a task, since its countdown needs only the group. With
    // neither a task nor a lock the row is hidden and Refresh, which would read the task, isn't
    // called.
    Object()->SetActive(task || taskGroup->unlocksAt > 0);
    if (Object()->IsSelfActive()) Refresh();
}
void AllianceChallengeListItem::Refresh() {
    bool isLocked = _taskGroup->unlocksAt > 0;
    GameUtility::SafeActive(LockedParent, isLocked);
    GameUtility::SafeActive(ActiveParent, !isLocked);
    // Returns before the task is touched, because it may be null while the group is locked.
    if (isLocked) return simpleUiTimer->Initialize(_taskGroup->unlocksAt);
    int unit = _task->key == "used_speed_ups" ? 60 : 1;  // seconds are told as minutes
    // Both numbers are cut to whole units: 150 of 600 seconds shows as 2/10. The clamp keeps
    // progress beyond the target from showing more than the target.
    int target = _task->requirement / unit, shown = Clamp(_task->value / unit, 0, target);
    progressBar->Set(
        shown, target,
        Format("<color=#36FFFC>{0}</color>/{1}", GameUtility::NumberToString(shown), GameUtility::ShortNumber(target)));
    rewardAmount->SetText(_task->amount);
    title->SetKey(_task->name);
    description->SetKey(_task->description);
    GameUtility::SafeActive(blackCredit, _task->IsBlackCredit());
    GameUtility::SafeActive(techPoint, !_task->IsBlackCredit());
}
void AllianceChallengeListItem::OnLockedTimerEnd() {
    // Must come before Refresh, which would otherwise start the countdown again. The group is held
    // by a shared pointer, so other holders see the change too.
    _taskGroup->unlocksAt = 0;
    _task ? Refresh() : Object()->SetActive(false);
}
