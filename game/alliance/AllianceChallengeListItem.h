/*
 * Declares a list row that holds one task together with the group whose unlock time decides which
 * of its two views is shown.
 */
#pragma once
#include "game/Game.h"

class SimpleUITimer;
class UIProgress;
struct UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks;
struct UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask;

// A task of the alliance challenge.
class AllianceChallengeListItem : public Component {
public:
    Ref<SceneObject> ActiveParent, LockedParent, techPoint, blackCredit;
    Ref<UIProgress> progressBar;
    Ref<Label> rewardAmount, title, description;
    Ref<SimpleUITimer> simpleUiTimer;

    Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks> _taskGroup;
    // May be null: a locked row then shows just its countdown, and the row is hidden once that
    // ends.
    Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask> _task;

    void Initialize(const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks>& taskGroup,
                    const Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask>& task);
    void Refresh();
    void OnLockedTimerEnd();
};
