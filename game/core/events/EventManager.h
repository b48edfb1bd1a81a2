#pragma once
#include "game/Game.h"

// Each carries a document, whose keys stand beside the event.
enum class GameEvent {
    DebugWinBattle = 0,
    DebugLoseBattle = 1,
    DebugWinBattle2Stars = 2,
    EndBattle = 3,
    DestroyBuilding = 4,  // Type (the building type's name), Level, IsSinglePlayer
    Build = 5,
    BuyBusiness = 6,
    Upgrade = 7,  // Type, Level
    ResourceUpdated = 8,
    DistrictAttackUpdate = 9,  // District, Perfect, Total, Unlocked
    AchievementProgress = 10,
    AchievementClaimed = 11,
    JobProgress = 12,          // Id, Progress
    ContractJobProgress = 13,  // Id, Progress
    UIStateChange = 14,
    MainJobProgress = 15,  // Id, Progress, Goal
    SideJobProgress = 16,
    LeftFamily = 17,  // no document at all
    DailyJobProgress = 18,
    StartBattle = 19  // BattleTime
};

// Whoever listens twice is called twice; taking off ends all registrations of that listener.
class JSONEvent : public Event<Json> {};

// The bus of the events that have no natural owner: progress of jobs and achievements, a battle that starts, a family
// that was left. Without a manager in the scene every call does nothing.
//
//     EventManager::StartListening(GameEvent::MainJobProgress, this, &JobManager::OnProgress);
//     EventManager::TriggerEvent(GameEvent::Upgrade, Json::Object("Type", ToText(type), "Level", level));
class EventManager : public Component {
public:
    static Ptr<EventManager> Instance();

    template <class... Listener>
    static void StartListening(GameEvent eventType, Listener... listener) {
        if (Ptr<EventManager> manager = Instance()) manager->eventDictionary.Need(eventType).Add(listener...);
    }
    template <class... Listener>
    static void StopListening(GameEvent eventType, Listener... listener) {
        Ptr<JSONEvent> event = eventManager ? eventManager->eventDictionary.Find(eventType) : nullptr;
        if (event) event->RemoveAll(listener...);
    }
    static void TriggerEvent(GameEvent eventType, const Json& dictionary = {});

    Map<GameEvent, JSONEvent> eventDictionary;

private:
    static Ref<EventManager> eventManager;
};
