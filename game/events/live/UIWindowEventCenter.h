#pragma once
#include "game/ui/windows/UIWindow.h"

class NotificationTarget;
class SimpleUITimer;
class UIBackgroundReferences;
class UIEventCard;
class UIEventCardCommandCenter;
class UIEventCenterView;
class UIGameButton;
struct EventDataModels_Event;

// The list of this week's live events.
class UIWindowEventCenter : public UIWindow {
public:
    bool skipMusicChange = false;  // the next window goes on with the music

    UIWindowEventCenter() {
        viewAssetPath = "ui/events/UIEventCenterView";
        _showResouceBar = false;
    }
    void OnOnSkipMusic() { skipMusicChange = true; }
    static void MarkSeen(const std::string& key);  // that event is no news any more
    void RefreshForChanges() override;
};

class UIEventCenterView : public UIView {
public:
    Ref<SceneObject> _cardParent;
    Ref<UIEventCard> _cardTemplate;
    Ref<UIEventCardCommandCenter> _summerCard;
    Ref<SceneObject> _dailyLoginCard;
    Ref<SceneObject> _videoContent;
    List<Ref<UIEventCard>> _intantiatedCards;

    void OnOpen() override;
    void OnClose() override;
    void Init();
};

class UIEventCard : public Component {
public:
    Ref<UIBackgroundReferences> _theme;
    Ref<Image> _largeBanner, _smallBanner, _background, _backgroundWidthStretch;
    Ref<SceneObject> _effectParent;
    Ref<Label> _title, _description;
    Ref<UIGameButton> _button;
    Ref<Label> _buttonLabel;
    Ref<UIGameButton> _infoButton;
    Ref<SimpleUITimer> _timer;
    Ref<Label> _timerLabel;
    Ref<NotificationTarget> _notificationTarget;
    Ref<Image> _badge;
    Ref<Label> _badgeText;
    Ref<CanvasGroup> _content;
    Ref<SceneObject> _locked;
    Ref<Label> _lockedText;
    Shared<EventDataModels_Event> _data;
    bool eventInitAsActive = false;
    Map<std::string, List<int>> listOfCollected;

    std::string EventKey() const;
    void Init(const Shared<EventDataModels_Event>& event);
    void OpenInfo();
    void ShowInfo();
    void OnTimerEnded();
    bool DidWeCollect(int level) const;
    std::string OnCollectReward(int level);  // the id of the event's kind

    void OnCountdownEnded();
};

// The card of the command center's tournaments.
class UIEventCardCommandCenter : public Component {
public:
    bool isSummerCard = false;
    Ref<Image> _badge;
    Ref<Label> _badgeText;

    void Open();
    void OnClick();
    void OnInfo();
};

// Changes a picture or a text, or the object's presence, while an event is listed.
class EventSwitch : public Component {
public:
    std::string eventID;
    bool showOnlyOnEvent = false;
    bool ChangeSprite = false;
    Ref<Sprite> eventSprite;
    bool ChangeString = false;
    std::string eventString;

    void OnCreated() override;
};
