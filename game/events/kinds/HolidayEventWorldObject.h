#pragma once
#include "game/Game.h"

class EventData;
class GemRollEventData;
class NotificationTarget;
class SimpleUITimer;
struct EventDataModels_Event;

struct HolidayEventWorldObject_LevelObjectPair {
    int level = 0;
    Ref<SceneObject> ball;
    bool state = false;  // shown from that level on, else below it
};

// What stands on the home base for the current holiday. A touch opens the event.
class HolidayEventWorldObject : public Component {
public:
    using LevelObjectPair = HolidayEventWorldObject_LevelObjectPair;

    std::string _eventId;
    Ref<SimpleUITimer> _timer;
    Ref<ParticleSystem> _explosion;
    Ref<SceneObject> _content;
    List<HolidayEventWorldObject_LevelObjectPair> _progressIndicators, _visuals;
    Shared<EventDataModels_Event> _eventData;
    bool _timerActive = false;

    virtual void Init();
    virtual void InitHolidaySpecificData(int level) {}
    virtual void Open() {}
    virtual void OnReveal() {}
    virtual void ToggleHudGlowIndicator(bool state) {}
    void InitForVisit(int level);
    bool ReadyForInit();
    void SetForLevel(int level);
    void RevealContent();
    bool CanBeOpened();
};

class AnniversaryEventWorldObject : public HolidayEventWorldObject {
public:
    Ref<SceneObject> _worldOverlay;

    void Init() override;
    void InitHolidaySpecificData(int level) override;
    void Open() override;
    void OnReveal() override;
    void ToggleHudGlowIndicator(bool state) override;
};

class EasterEventWorldObject : public HolidayEventWorldObject {
public:
    Ref<SceneObject> _worldOverlay;

    void Init() override;
    void InitHolidaySpecificData(int level) override;
    void Open() override;
    void ToggleHudGlowIndicator(bool state) override;
};

class XmasEventWorldObject : public HolidayEventWorldObject {
public:
    Ref<SceneObject> _worldOverlay;
    Ref<Component> _rotation;

    void Init() override;
    void InitHolidaySpecificData(int level) override;
    void Open() override;
    void OnReveal() override;
    void ToggleHudGlowIndicator(bool state) override;
};

class HalloweenHolo : public HolidayEventWorldObject {
public:
    Ref<SceneObject> _worldOverlay;

    void Init() override;
    void InitHolidaySpecificData(int level) override;
    void Open() override;
    void OnReveal() override;
    void ToggleHudGlowIndicator(bool state) override;
};

// ---- Objects of the gem rolls

// Never seen, but its kind of event is the base's special one.
class SpecialGemRoll : public Component {
public:
    Ref<GemRollEventData> eventData;
    Ref<NotificationTarget> target;
    Ref<Image> icon;
    int lastId = -1;

    void Init() { Object()->SetActive(false); }
    void OnCoreUpgraded() { Object()->SetActive(false); }
    void OpenGemRollEvent() { Object()->SetActive(false); }
};

class HalloweenGemRoll : public Component {
public:
    Ref<NotificationTarget> target;
    Ref<EventData> eventData;
    Tween lastId;  // the refresh at the event's end

    void Init();
    void OnCoreUpgraded() { Init(); }
    void OpenHalloweenGemRoll();
};
