/*
 * Links the event channels to the parts of the game that react to them. Code announces something
 * through the Tell functions, which raise a channel on the manager held by the hub. On the
 * receiving side, game and system events go to the tutorial, while builder and building-process
 * events go to the engineer hut. OnCreated must run before anything is told, since it makes sure
 * that the channels exist.
 */
#include "game/core/events/EventsManager.h"

#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/world/grid/World.h"
#include "game/world/people/EngineerHut.h"

FIELDS(EventsManager, SimpleGameEvent, SimpleUserClickEvent, SimpleSystemEvent, UpdateBuilderValuesEvent,
       BuildingProcessAddedEvent, BuildingProcessRemovedEvent)
OPERATIONS(EventsManager, OnSimpleGameEventRaised, OnSimpleSystemEventRaised, OnBuilderValuesUpdated,
           OnBuildingProcessAdded, OnBuildingProcessRemoved)

void EventsManager::OnCreated() {
    // A channel already assigned is kept, because listeners may point to that very asset; only an
    // empty one is filled, so that Tell has something to raise.
    for (auto channel : {&SimpleGameEvent, &SimpleUserClickEvent, &SimpleSystemEvent, &BuildingProcessAddedEvent,
                         &BuildingProcessRemovedEvent})
        if (!*channel) *channel = engine::Asset::Create<GameEventString>();
    // Handled apart from the loop because this channel carries no text and so has another type.
    if (!UpdateBuilderValuesEvent) UpdateBuilderValuesEvent = engine::Asset::Create<GameEventVoid>();
}

// Takes a pointer to member, so one function serves several text channels and the channel is read
// from the manager present at the time of the call. Without a manager the message is lost, not
// queued.
static void Tell(Ref<GameEventString> EventsManager::*channel, const std::string& what) {
    if (auto events = Managers::Events()) (events.Get()->*channel)->Raise(what);
}
void EventsManager::TellGame(const std::string& what) { Tell(&EventsManager::SimpleGameEvent, what); }
void EventsManager::TellSystem(const std::string& what) { Tell(&EventsManager::SimpleSystemEvent, what); }
void EventsManager::TellClick(const std::string& elementId) { Tell(&EventsManager::SimpleUserClickEvent, elementId); }

// Looks the hut up on first need and remembers it. While none is found, each call searches again
// and gives null, which callers have to check.
Ptr<EngineerHut> EventsManager::EngineerHutBuilding() {
    if (!_engineerHutBuilding)
        _engineerHutBuilding = As<EngineerHut>(Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoEngineerHut));
    return _engineerHutBuilding;
}

void EventsManager::OnSimpleGameEventRaised(const std::string& id) {
    if (Tutorial::Instance()) Tutorial::Instance()->UniversalEvent(id);
}
// Treated exactly like a game event: the tutorial gets only the id and cannot tell which channel
// it came through.
void EventsManager::OnSimpleSystemEventRaised(const std::string& id) { OnSimpleGameEventRaised(id); }

void EventsManager::OnBuilderValuesUpdated() {
    Ptr<EngineerHut> hut = EngineerHutBuilding();
    if (!hut) return;
    if (hut->AmountIndicator()) hut->AmountIndicator()->OnRefesh();
    hut->CheckAndCreateEnoughWorkers(false);
}
void EventsManager::OnBuildingProcessAdded(const std::string& id) {
    if (Ptr<EngineerHut> hut = EngineerHutBuilding()) hut->OnProcessAdded(id);
}
void EventsManager::OnBuildingProcessRemoved(const std::string& id) {
    if (Ptr<EngineerHut> hut = EngineerHutBuilding()) hut->OnProcessRemoved(id);
}
