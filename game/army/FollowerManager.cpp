/*
 * Keeps what the player has of followers and artillery in step with the server, the buildings and
 * research. An army update goes through RecordsOf and Take, which replace the whole list, while
 * building upgrades and finished research change the records in place. The two managers differ
 * mainly in their unit list, their request and their words; the countdown comes from the base
 * through OnFrame. A record fetched earlier is out of date after the next Take, so fetch it again
 * by id instead of keeping it.
 */
#include "game/army/FollowerManager.h"

#include "game/account/Analytics.h"
#include "game/army/HeroesManager.h"
#include "game/army/upgrades/UIWindowArtilleryResearch.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"
#include "game/world/buildings/Factories.h"
#include "game/world/grid/World.h"
#include "game/world/objects/ReadyBanner.h"

// _dataRef is left out of this list; dataRef() finds it again from the id.
FIELDS(UnitServerData, id, level, isAvailable)
FIELDS(FollowerAssignResponseStructure, follower, uniqueId, altar, totalHiringTime, hiringEndDate, price)
FIELDS(ArtilleryAssignResponseStructure, artillery, uniqueId, altar, totalHiringTime, hiringEndDate, price)
FIELDS(UnitHiringClass, hireStartDate, hireEndDate, unitsHired, unitsToHire)
FIELDS(MultiCharacterManager, BASE(CharacterManager))
FIELDS(FollowerManager, BASE(MultiCharacterManager))
FIELDS(ArtilleryManager, BASE(MultiCharacterManager))

// ---- What the player has

using Levels = List<UnitsHomeDataSingleUnitLevelContainer>;

static bool IsUnlocked(int id) { return Database::Characters()->IsCharacterUnlocked(Player::PrimaryWorld(), id); }
static List<Shared<UnitServerData>> RecordsOf(const List<Ref<CharacterData>>& units, const Levels& levels) {
    List<Shared<UnitServerData>> records;
    for (auto& unit : units) {
        auto record = records.Add(New<UnitServerData>());
        record->id = unit->id();
        record->isAvailable = IsUnlocked(record->id);
        auto known = levels.Find([&](auto& level) { return level.id == record->id; });
        // A kind the server does not list keeps the default level of 1.
        if (known) record->level = known->level;
        // Being listed is enough for infantry, even where the world does not unlock it. Other
        // kinds still depend on IsUnlocked.
        if (known && unit->IsInfantryUnit()) record->isAvailable = true;
    }
    return records;
}
static Shared<UnitServerData> ItemOf(const List<Shared<UnitServerData>>& items, int id) {
    for (auto& item : items)
        if (item->id == id) return item;
    return {};
}
// A research may end on the server a moment before it does here: then its level is here already.
void MultiCharacterManager::Take(const List<Shared<UnitServerData>>& records) {
    auto researched = [this]() -> Shared<UnitServerData> {
        return IsUpgradeActive() ? ItemOf(ServerData, currentUpgradeData->unitID) : nullptr;
    };
    // Read before the list is replaced, since the lambda looks into ServerData as it stands at the
    // call.
    auto before = researched();
    ServerData = records;
    // With the old record at level 3 and the new one at 4, the gain is already in.
    // OnUpgradeFinished just closes the research; FinishUpgradeLogic would raise the level again,
    // to 5.
    if (auto now = researched(); before && now && now->level > before->level) OnUpgradeFinished();
}
void FollowerManager::OnHomeDataReceived(const Levels& levels) {
    Take(RecordsOf(Database::Characters()->FollowerListData, levels));
}
void ArtilleryManager::OnHomeDataReceived(const Levels& levels) {
    Take(RecordsOf(Database::Characters()->GetMachineryList(true), levels));
}

// ---- What new levels of buildings bring

static void Unlock(const Shared<UnitServerData>& unit) {
    // An id without a record is passed over. Otherwise the unit starts at level 1, whatever level
    // its record held.
    if (!unit) return;
    unit->isAvailable = true;
    unit->level = 1;
}
void FollowerManager::OnClubUpgraded(Ptr<Laboratory> club) {
    for (int id : club->levelData()->unlockFollower) Unlock(GetFollowerItem(id));
    club->OnRefeshAmountIndicator();
}
void ArtilleryManager::OnClubUpgraded(Ptr<Velmo::Building> club) {
    for (int id : club->levelData()->unlockArtillery) Unlock(GetArtilleryItem(id));
    club->OnRefeshAmountIndicator();
    // Refreshed even when the window is closed, unlike in RefreshScreens.
    if (auto machines = GameUI::GetWindow<UIWindowArtilleryResearch>()) machines->Refresh();
}
void FollowerManager::SetFlowerAvailable(int id, bool isAvailable) {
    auto unit = GetFollowerItem(id);
    if (!unit) return;
    unit->isAvailable = isAvailable;
    if (!isAvailable) return;
    // The delayed message keeps the id and not the record, as Take may have replaced the record by
    // then.
    Tweens::After(1, this, [id] {
        SystemMessages::AddMessage(
            Words("new_artillery_unlocked", Database::Characters()->GetCharacterData(id)->Name()));
    });
}

// ---- Research

static HeroActionLocalResponse Asked(const char* kind) {
    GameplayAnalytics::LogCustomAction(kind, "UpgradeStarted");
    HeroActionLocalResponse asked;
    // Success here means that the request went out. The server's own answer goes to the callback.
    asked.IsSuccessfull = true;
    return asked;
}
HeroActionLocalResponse FollowerManager::RequestUpgradeFollower(Ptr<CharacterData> item, ResponseCallback callback,
                                                                bool instantUpgrade) {
    // A refused request gives back an empty answer, and the callback is not passed on.
    if (!UnitResearch::IsPossible(*item)) return {};
    Network::HandledRequest()->RequestUpgradeFollower(item->id(), callback, instantUpgrade);
    return Asked("Soldier");
}
HeroActionLocalResponse ArtilleryManager::RequestUpgradeArtillery(Ptr<CharacterData> item, ResponseCallback callback,
                                                                  bool instantUpgrade) {
    if (!UnitResearch::IsPossible(*item)) return {};
    Network::HandledRequest()->RequestUpgradeArtilleryItem(item->id(), callback, instantUpgrade);
    return Asked("Machinery");
}
void FollowerManager::FinishUpgradeLogic() {
    // Kept now because the base call sets unitID to -1, and the banner needs it afterwards.
    int unit = currentUpgradeData->unitID;
    CharacterManager::FinishUpgradeLogic();
    ReadyBanner::TellResearched(unit, GetBuilding(), Words("warning_soliderCompleted"));
}
void ArtilleryManager::FinishUpgradeLogic() {
    int unit = currentUpgradeData->unitID;
    CharacterManager::FinishUpgradeLogic();
    ReadyBanner::TellResearched(unit, GetBuilding(), Words("warning_artilleryCompleted"));
}

bool UnitServerData::IsAvailable() const {
    // Until the tutorial is done the stored flag is ignored, so a unit unlocked meanwhile shows as
    // available once it ends.
    return Tutorial::IsDone() ? isAvailable : id == int(CharacterType::Warrior);
}

Ptr<CharacterData> UnitServerData::dataRef() {
    // A lookup that finds nothing is not remembered, so the next call tries again. An id of 0 is
    // not looked up.
    if (!_dataRef && id > 0) _dataRef = Database::Characters()->GetCharacterData(id);
    return _dataRef;
}

void MultiCharacterManager::OnFrame() {
    CharacterManager::OnFrame();
    OnUpdateUnitUpgrade();
}

Shared<UnitServerData> FollowerManager::GetFollowerItem(int followerId) const { return ItemOf(ServerData, followerId); }
Shared<UnitServerData> ArtilleryManager::GetArtilleryItem(int artilleryId) const {
    return ItemOf(ServerData, artilleryId);
}
