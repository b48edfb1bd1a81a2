#include "game/worldentry/worlds/WorldManager.h"

#include "engine/sound/AudioSource.h"
#include "game/worldentry/worlds/NewTutorialWorldIdentity.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(WorldIdentity, BASE(Component), id, maxMapDragLimitHomeWorld, minMapDragLimitHomeWorld,
       maxMapDragLimitMultiplayer, minMapDragLimitMultiplayer, maxMapDragLimitMission, minMapDragLimitMission,
       maxMapDragLimitDefault, minMapDragLimitDefault, maxZoomLimitHomeWorld, minZoomLimitHomeWorld,
       maxZoomLimitMultiplayer, minZoomLimitMultiplayer, maxZoomLimitMission, minZoomLimitMission, maxZoomLimitDefault,
       minZoomLimitDefault, cameraMaxZoomOffset, AudioAmbianceParent, ambiances)
FIELDS(DistrictWorldIdentity, BASE(WorldIdentity))
FIELDS(DynamicWorldIdentity, BASE(WorldIdentity))
FIELDS(WorldManager, BASE(Component), worldHolder, allWorlds, worldBaseKey, tileMapPrefab, worldPrefabs)

Vector3 WorldIdentity::MaxMapDragLimit() const { return UNBUILT; }
Vector3 WorldIdentity::MinMapDragLimit() const { return UNBUILT; }
float WorldIdentity::MinZoomLimit() const { return UNBUILT; }
float WorldIdentity::MaxZoomLimit() const { return UNBUILT; }
void WorldIdentity::ToggleAmbience(bool state) { UNBUILT; }
void WorldIdentity::SetAmbianceAudioVolume(float volume) { UNBUILT; }
void WorldIdentity::ShowThisWorld() { UNBUILT; }

Ptr<WorldIdentity> WorldManager::GetWorldById(int targetWorldId) const {
    auto world = allWorlds.Find([&](auto& world) { return world->id == targetWorldId; });
    return world ? world->Get() : nullptr;
}
Ptr<PrimaryWorldIdentity> WorldManager::PrimaryWorld() {
    return Instance ? As<PrimaryWorldIdentity>(Instance->GetWorldById(WorldId::primary)) : nullptr;
}
Ptr<NewTutorialWorldIdentity> WorldManager::TutorialWorld() {
    return Instance ? As<NewTutorialWorldIdentity>(Instance->GetWorldById(WorldId::Tutorial)) : nullptr;
}
void WorldManager::SetActiveWorldById(int targetWorldId) { UNBUILT; }
void WorldManager::UpdateDragLimit() { UNBUILT; }
Routine WorldManager::LoadLandByRarity(ELandBiome worldBiome, ELandRarity worldRarity, bool isInit,
                                       std::function<void()> onComplete, std::function<void()> onFallBack) {
    return UNBUILT;
}
float WorldManager::LoadingProgress() const { return UNBUILT; }
void WorldManager::UnloadBaseWorlObject() { UNBUILT; }
Routine WorldManager::LoadBaseWorld() { return UNBUILT; }
Routine WorldManager::LoadBaseWorldObjects() { return UNBUILT; }
void WorldManager::OnCreated() {
    if (Instance) Instance->Destroy();
    Instance = this;
}
void WorldManager::OnFirstFrame() { UNBUILT; }
