#include "game/economy/offers/TriggerManager.h"

#include "game/net/Packets.h"

ENUM(TriggerEnum, MissionCompleted, MissionLost, UpgradedBuilding, GameSession, BuildBuilding, HeroUnlock)
FIELDS(TriggerManager, BASE(BaseBehaviour), id_specialStartOffer, lose_mission_count)
OPERATIONS(TriggerManager, OnBattelLose)

void TriggerManager::OnTriggerEvent(TriggerEnum trigger, const Any& valueA, const Any& valueB, const Any& valueC) {
    UNBUILT;
}
void TriggerManager::OnRegisterSession() { UNBUILT; }
void TriggerManager::ResetSessions() { UNBUILT; }
void TriggerManager::OnFirstMessage() { UNBUILT; }
void TriggerManager::OnServerResponseSpecialOffer(HandledNetworkResponse& answer) { UNBUILT; }
void TriggerManager::OnBattelLose() { UNBUILT; }
void TriggerManager::OnBuildingUpgrade(BuildingType type, int level) { UNBUILT; }
void TriggerManager::OnBuildingBuilt(BuildingType type, int level, const std::string& processId) { UNBUILT; }
void TriggerManager::OnHeroUnlocked(const std::string& heroId, const std::string& processId) { UNBUILT; }
void TriggerManager::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
