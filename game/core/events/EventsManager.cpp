#include "game/core/events/EventsManager.h"

FIELDS(EventsManager, SimpleGameEvent, SimpleUserClickEvent, SimpleSystemEvent, UpdateBuilderValuesEvent,
       BuildingProcessAddedEvent, BuildingProcessRemovedEvent)
OPERATIONS(EventsManager, OnSimpleGameEventRaised, OnSimpleSystemEventRaised, OnBuilderValuesUpdated,
           OnBuildingProcessAdded, OnBuildingProcessRemoved)

void EventsManager::OnCreated() {
    for (auto* channel : {&SimpleGameEvent, &SimpleUserClickEvent, &SimpleSystemEvent, &BuildingProcessAddedEvent,
                          &BuildingProcessRemovedEvent})
        if (!*channel) *channel = engine::Asset::Create<GameEventString>();
    if (!UpdateBuilderValuesEvent) UpdateBuilderValuesEvent = engine::Asset::Create<GameEventVoid>();
}

EngineerHut* EventsManager::EngineerHutBuilding() { return UNBUILT; }
void EventsManager::OnSimpleGameEventRaised(const std::string& id) { UNBUILT; }
void EventsManager::OnSimpleSystemEventRaised(const std::string& id) { UNBUILT; }
void EventsManager::OnBuilderValuesUpdated() { UNBUILT; }
void EventsManager::OnBuildingProcessAdded(const std::string& id) { UNBUILT; }
void EventsManager::OnBuildingProcessRemoved(const std::string& id) { UNBUILT; }
