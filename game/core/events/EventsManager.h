#pragma once
#include "game/core/events/EventChannels.h"

class EngineerHut;

// The game's text channels, and what the game itself does when they are raised: steps go to the tutorial, news about
// builders and their processes to the builders' hut. Texts are plain names or paths: "Combat/Finished".
//
//     EventsManager::TellGame("Environment/Select/5000");
class EventsManager : public Component {
public:
    Ref<GameEventString> SimpleGameEvent;
    Ref<GameEventString> SimpleUserClickEvent;  // the element ids of pressed controls
    Ref<GameEventString> SimpleSystemEvent;
    Ref<GameEventVoid> UpdateBuilderValuesEvent;
    Ref<GameEventString> BuildingProcessAddedEvent;    // the process's id
    Ref<GameEventString> BuildingProcessRemovedEvent;  // the same
    Ref<EngineerHut> _engineerHutBuilding;

    // Raise a text channel; nothing while there is no hub.
    static void TellGame(const std::string& what);
    static void TellSystem(const std::string& what);
    static void TellClick(const std::string& elementId);

    Ptr<EngineerHut> EngineerHutBuilding();  // null while the home world has none

    void OnSimpleGameEventRaised(const std::string& id);
    void OnSimpleSystemEventRaised(const std::string& id);
    void OnBuilderValuesUpdated();
    void OnBuildingProcessAdded(const std::string& id);
    void OnBuildingProcessRemoved(const std::string& id);

    void OnCreated() override;  // makes the channels that the scene doesn't set
};
