#include "game/army/CharacterManager.h"

#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"

FIELDS(UnitUpgradeData, unitID, processID, time, lastMaximum)
FIELDS(CharacterManager, BASE(BaseBehaviour))

void CharacterManager::FinishUpgradeLogic() { UNBUILT; }
Ptr<Velmo::Building> CharacterManager::GetBuilding() const { return UNBUILT; }
void CharacterManager::OnAddUnitUpgrade(int unitID, double time, const std::string& processID) { UNBUILT; }
void CharacterManager::OnUpdateUnitUpgrade() { UNBUILT; }
void CharacterManager::SpeedupProcess(double seconds) { UNBUILT; }
void CharacterManager::OnInstantFinishUpgrade(int unitID) { UNBUILT; }
void CharacterManager::AddPowerAndStuff(Ptr<CharacterData> data, Ptr<Velmo::Building> b) { UNBUILT; }
void CharacterManager::OnDoStuffAfter(Ptr<Velmo::Building> b, bool isHeroManager) { UNBUILT; }
void CharacterManager::OnUpgradeFinished() { UNBUILT; }

UnitUpgradeData::UnitUpgradeData(int unitID, double time, const std::string& processID)
    : unitID(unitID), processID(processID), time(time) {
    Ptr<CharacterData> data = Database::Characters()->GetCharacterData(unitID);
    lastMaximum = data ? data->GetUpgradeTime() : time;
}

Shared<UnitUpgradeData> CharacterManager::GetActiveUpgrade() {
    for (Ptr<CharacterManager> manager :
         {(Ptr<CharacterManager>)Managers::Heroes(), (Ptr<CharacterManager>)Managers::Followers(),
          (Ptr<CharacterManager>)Managers::Artillery()})
        if (manager && manager->IsUpgradeActive()) return manager->currentUpgradeData;
    return {};
}

Shared<UnitUpgradeData> CharacterManager::OnGetActiveUpgrade(int id) const {
    return currentUpgradeData && currentUpgradeData->unitID == id ? currentUpgradeData : nullptr;
}
