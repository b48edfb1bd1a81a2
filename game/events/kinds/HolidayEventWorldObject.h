#pragma once
#include "engine/motion/Particles.h"
#include "game/Game.h"

class GemRollEventData;
struct EventDataModels_Event;

// What stands on the home base while a holiday is celebrated. A touch opens the event. A holiday that comes soon is
// there as a hologram, and bursts out of it once it has begun.
class HolidayEventWorldObject : public Component {
public:
    // Each has the name of its event. What stands below it may have the name of the level that brings it: "3".
    List<Ref<SceneObject>> _visuals;
    Ref<engine::ParticleSystem> _explosion;

    void Init();
    void InitForVisit(int) { Object()->SetActive(false); }
    void SetForLevel(int level);
    void RevealContent();
    void Open();
    void ToggleHudGlowIndicator(bool state);

private:
    void ShowAsHologram(bool shown);

    Shared<EventDataModels_Event> event_;
    List<std::pair<Ref<engine::Renderer>, List<Ref<engine::Material>>>> solid_;  // while it is a hologram
};

// The machine that stands there while sapphires are rolled for. A touch opens the event.
class HalloweenGemRoll : public Component {
public:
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
