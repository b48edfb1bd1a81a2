/*
 * Finds the scene's event manager on demand and hands an event's document to whoever listens for
 * that event.
 */
#include "game/core/events/EventManager.h"

ENUM(GameEvent, DebugWinBattle, DebugLoseBattle, DebugWinBattle2Stars, EndBattle, DestroyBuilding, Build, BuyBusiness,
     Upgrade, ResourceUpdated, DistrictAttackUpdate, AchievementProgress, AchievementClaimed, JobProgress,
     ContractJobProgress, UIStateChange, MainJobProgress, SideJobProgress, LeftFamily, DailyJobProgress, StartBattle)
FIELDS(EventManager)

Ref<EventManager> EventManager::eventManager;

Ptr<EventManager> EventManager::Instance() {
    // Searches the scene only while no manager is remembered, so without one each call repeats the
    // search.
    if (!eventManager) eventManager = SceneObject::FindAny<EventManager>();
    return eventManager;
}

void EventManager::TriggerEvent(GameEvent eventType, const Json& dictionary) {
    Ptr<EventManager> manager = Instance();
    // An event without an entry is dropped; it is not kept for listeners that come later.
    Ptr<JSONEvent> event = manager ? manager->eventDictionary.Find(eventType) : nullptr;
    if (event) event->Raise(dictionary);
}
