#include "game/army/FollowerManager.h"

#include "game/army/HeroesManager.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/tutorial/Tutorial.h"

FIELDS(UnitServerData, id, level, isAvailable)
FIELDS(FollowerAssignResponseStructure, follower, uniqueId, altar, totalHiringTime, hiringEndDate, price)
FIELDS(ArtilleryAssignResponseStructure, artillery, uniqueId, altar, totalHiringTime, hiringEndDate, price)
FIELDS(UnitHiringClass, hireStartDate, hireEndDate, unitsHired, unitsToHire)
FIELDS(MultiCharacterManager, BASE(CharacterManager))
FIELDS(FollowerManager, BASE(MultiCharacterManager))
FIELDS(ArtilleryManager, BASE(MultiCharacterManager))

void FollowerManager::OnHomeDataReceived(const List<UnitsHomeDataSingleUnitLevelContainer>& levels) { UNBUILT; }
HeroActionLocalResponse FollowerManager::RequestUpgradeFollower(Ptr<CharacterData> item,
                                                                std::function<void(HandledNetworkResponse&)> callback,
                                                                bool instantUpgrade) {
    return UNBUILT;
}
void FollowerManager::OnClubUpgraded(Ptr<Laboratory> club) { UNBUILT; }
void FollowerManager::SetFlowerAvailable(int id, bool isAvailable) { UNBUILT; }
void FollowerManager::FinishUpgradeLogic() { UNBUILT; }

void ArtilleryManager::OnHomeDataReceived(const List<UnitsHomeDataSingleUnitLevelContainer>& levels) { UNBUILT; }
HeroActionLocalResponse ArtilleryManager::RequestUpgradeArtillery(Ptr<CharacterData> item,
                                                                  std::function<void(HandledNetworkResponse&)> callback,
                                                                  bool instantUpgrade) {
    return UNBUILT;
}
void ArtilleryManager::OnClubUpgraded(Ptr<Velmo::Building> club) { UNBUILT; }
void ArtilleryManager::FinishUpgradeLogic() { UNBUILT; }

bool UnitServerData::IsAvailable() const {
    return Tutorial::IsDone() ? isAvailable : id == int(CharacterType::Warrior);
}

Ptr<CharacterData> UnitServerData::dataRef() {
    if (!_dataRef && id > 0) _dataRef = Database::Characters()->GetCharacterData(id);
    return _dataRef;
}

void MultiCharacterManager::OnFrame() {
    CharacterManager::OnFrame();
    OnUpdateUnitUpgrade();
}

static Shared<UnitServerData> ItemOf(const List<Shared<UnitServerData>>& items, int id) {
    for (auto& item : items)
        if (item->id == id) return item;
    return {};
}
Shared<UnitServerData> FollowerManager::GetFollowerItem(int followerId) const { return ItemOf(ServerData, followerId); }
Shared<UnitServerData> ArtilleryManager::GetArtilleryItem(int artilleryId) const {
    return ItemOf(ServerData, artilleryId);
}
