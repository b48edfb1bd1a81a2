/*
 * Declares the window of the family contest, its view and the small parts it is built from: rows
 * for families, rules, days and league rewards. The window holds the event and its metadata, the
 * view holds the local definition and the rows, and the parts keep what their popups need.
 */
#pragma once
#include "game/events/live/LeaderboardRows.h"
#include "game/ui/windows/UIWindow.h"

class ShowdownEventData;
class SimpleUITimer;
class UIAllianceTopItem;
class UIFamilyFlag;
class UILeagueBadge;
class UIProgress;
class UIShowDownProgressStep;
class UIShowDownRule;
struct EventDataModels_Event;
struct HandledNetworkResponse;
struct ShowdownEventData_Rule;
struct ShowdownEventData_RuleData;
namespace EventDataModels {
struct AllianceEventMeta;
}  // namespace EventDataModels

// Families collect points for some days, each day by another rule.
class UIWindowAllianceShowdownEvent : public UIWindow {
public:
    Shared<EventDataModels_Event> _data;
    // Replaced when changed data can be read; otherwise the last one stays.
    Shared<EventDataModels::AllianceEventMeta> _metadata;

    UIWindowAllianceShowdownEvent() {
        viewAssetPath = "ui/events/UIAllianceShowdownEventView";
        _showResouceBar = false;
    }
    Shared<EventDataModels_Event> Data() const { return _data; }
    Shared<EventDataModels::AllianceEventMeta> Metadata() const { return _metadata; }
    void Init(const Shared<EventDataModels_Event>& data);
    void Open() override;  // the one that runs
    void RefreshForChanges() override;
};

class UIAllianceShowdownEventView : public UIView {
public:
    Ref<Label> _title, _points;
    Ref<SimpleUITimer> _timer;
    Ref<Label> _timerAlternative;
    List<Ref<UIShowDownRule>> _rules;
    Ref<UIProgress> _progress;
    Ref<UIShowDownProgressStep> _progressStep;  // the sample of a day
    List<Ref<UIAllianceTopItem>> _allianceTop;
    // For the own family when it stands below the rows above; hidden otherwise.
    Ref<UIAllianceTopItem> _userAllinace;
    Ref<SceneObject> nobody;  // has points yet
    // Set in OnOpen; the rules, day steps and buttons need it.
    Ref<ShowdownEventData> _localData;

    void ShowScore();  // and the time
    void OpenRewards();
    void OpenLeaderboard();
    void OpenInfo();
    Shared<ShowdownEventData_Rule> GetRuleByDay(int day) const;  // from 1 on
    void SetProgress();
    void RequestLeaders();
    // Shows only the rows it has data for, so it relies on RequestLeaders having hidden them all.
    void OnGetTopSquadsResponse(const HandledNetworkResponse& obj);

    void OnOpen() override;

private:
    // Made from the sample and used again when the days are shown anew.
    List<Ref<UIShowDownProgressStep>> steps_;
};

class UIAllianceTopItem : public UITopItem {
public:
    Ref<Image> _bckg;
    Ref<UIFamilyFlag> _flag;
    // What the popup is opened with; _familyId also tells the view which row is the player's own.
    std::string _familyId, _name;

    using UITopItem::Init;
    void Init(int place, const std::string& title, int value, const std::string& flag, const std::string& familyId);
    void ShowInfo();
};

class UIShowDownRule : public Component {
public:
    Ref<Label> _title;
    Ref<Image> _icon;
    Shared<ShowdownEventData_Rule> _data;

    void Init(const Shared<ShowdownEventData_Rule>& data, bool asPoints);
    void ShowInfo();
};

class UIShowDownProgressStep : public Component {
public:
    Ref<UIShowDownRule> _rule;
    Ref<SceneObject> _activeDot, _passiveDot;
    Ref<Label> _date;

    // day and currentEventDay count from 0, begins is in milliseconds, and a null rule hides the
    // rule's part.
    void Init(int day, int currentEventDay, int64_t begins, const Shared<ShowdownEventData_Rule>& rule);
};

// What a battle brings in one league.
class UIShowDownReward : public Component {
public:
    Ref<UILeagueBadge> _badge;
    // One for each number of stars, the fewest first; the layout of the points expects three.
    List<Ref<Label>> _rewards;

    void Init(int league, const Shared<ShowdownEventData_RuleData>& data);
};
