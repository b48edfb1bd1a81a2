/*
 * Declares the window for shared tasks, its view and the shapes of the metadata it parses. The
 * window holds the event and its metadata, the view asks for them at each refresh, and a step of
 * the bonus ladder is filled from one reward and one bonus.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class AllianceChallengeListItem;
class SimpleUITimer;
class UIAllianceChallengeEventProgressStep;
class UIProgress;
struct AllianceChallengeBonusesItem;
struct EventDataModels_Event;

struct UIWindowAllianceChallengeEvent_AllianceChallangeMetaBonus {
    int local_starting_tasks = 0;  // the tasks of the bonus before; set by the screen
    // Counted from the start of the event, not from the bonus before.
    int tasks = 0;
    bool claimed = false;
};
struct UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask {
    std::string key;
    std::string name;
    std::string description;
    int requirement = 0;
    int amount = 0;
    std::string currency;
    int value = 0;

    // Compares the exact text, so any other spelling counts as a different currency.
    bool IsBlackCredit() const { return currency == "BLACK_CREDITS"; }
    bool IsTechPoint() const { return currency == "TECH_POINTS"; }
};
struct UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks {  // one day
    int day = 0;
    int64_t unlocksAt = 0;
    List<Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask>> tasks;
};
struct UIWindowAllianceChallengeEvent_AllianceChallangeMeta {
    int days = 0;
    int finished = 0;
    List<Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaBonus>> bonuses;
    // Its length decides how many rows the view makes, three for each entry.
    List<Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks>> tasks;
};

// Tasks that a family does together.
class UIWindowAllianceChallengeEvent : public UIWindow {
public:
    using AllianceChallangeMeta = UIWindowAllianceChallengeEvent_AllianceChallangeMeta;
    using AllianceChallangeMetaBonus = UIWindowAllianceChallengeEvent_AllianceChallangeMetaBonus;
    using AllianceChallangeMetaTasks = UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasks;
    using AllianceChallangeMetaTasksTask = UIWindowAllianceChallengeEvent_AllianceChallangeMetaTasksTask;

    Shared<EventDataModels_Event> _data;
    // Replaced as a whole when changed data arrives, so ask the window for it anew instead of
    // keeping it.
    Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMeta> _metadata;

    UIWindowAllianceChallengeEvent() {
        viewAssetPath = "ui/events/UIAllianceChallengeView";
        _showResouceBar = false;
    }
    Shared<EventDataModels_Event> Data() const { return _data; }
    Shared<UIWindowAllianceChallengeEvent_AllianceChallangeMeta> Metadata() const { return _metadata; }
    void Init(const Shared<EventDataModels_Event>& data);
    void Open() override;  // the one that runs
    void RefreshForChanges() override;
};

class UIAllianceChallengeView : public UIView {
public:
    Ref<Label> _title, _rollsTotal;
    Ref<SimpleUITimer> _endTime;
    // Stays hidden; the rows are copies of it under the same parent.
    Ref<AllianceChallengeListItem> _itemTemplate;
    List<Ref<UIAllianceChallengeEventProgressStep>> _instantiatedSteps;  // one for each bonus
    Ref<UIProgress> _progress;
    // Grows by copies of the template, which are kept for the next refresh.
    List<Ref<AllianceChallengeListItem>> Items;

    void Refresh();
    void InitTasks();
    void ShowInfo();

    void OnOpen() override;
};

class UIAllianceChallengeEventProgressStep : public Component {
public:
    Ref<SceneObject> _activeDot, tick, techPoint, blackCredit;
    Ref<Label> _checkpoint, _amount;
    // currentColor is the background of a reached bonus not yet claimed. The amount is purple for
    // black credits and blue for any other currency.
    Color currentColor, colorBlue, colorPurple;
    Ref<Image> Back;
    Ref<CanvasGroup> itemCanvasGroup;

    // progress is the number of finished tasks, compared with the bonus's own threshold.
    void Init(const AllianceChallengeBonusesItem& reward,
              const UIWindowAllianceChallengeEvent_AllianceChallangeMetaBonus& bonus, int progress);
};
