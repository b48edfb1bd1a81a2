#pragma once
#include "game/Game.h"

class GemRollEventData;
struct EventDataModels_Event;

// What stands on the home base while a holiday is celebrated. A touch opens the event.
class HolidayEventWorldObject : public Component {
public:
    List<Ref<SceneObject>> _visuals;  // each has the name of its event

    void Init();
    void InitForVisit(int) { Object()->SetActive(false); }
    void Open();
    void ToggleHudGlowIndicator(bool state);

private:
    Shared<EventDataModels_Event> event_;
};

// The machine that stands there while sapphires are rolled for. A touch opens the event.
class HalloweenGemRoll : public Component {
public:
    int lastId = -1;  // waits for its end

    void Init();
    void OpenHalloweenGemRoll();

private:
    Shared<EventDataModels_Event> event_;
};

// Never seen, but its kind of event is the base's special one.
class SpecialGemRoll : public Component {
public:
    std::string eventId;
    Ref<GemRollEventData> eventData;

    void Init();
    void OnCoreUpgraded() { Object()->SetActive(false); }
    void OpenGemRollEvent() { Object()->SetActive(false); }
};
