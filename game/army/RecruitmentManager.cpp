/*
 * Holds the army as three lists, ready, queue and waiting, and keeps them in step with the server
 * while the player's changes are applied locally. Each entry carries a local id by which screens
 * address it. Units that find no housing go to the waiting list and move in when ready ones leave.
 * A server sync that arrives while `ignoreSync` is set is kept until `CatchUp` applies it. Changes
 * to the ready list are passed on to the models on the camps, and `TellChanged` informs listeners
 * and the badges.
 */
#include "game/army/RecruitmentManager.h"

#include "game/army/FollowerManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/rules/Army.h"
#include "game/world/buildings/RallyPoint.h"
#include "game/world/grid/World.h"

ENUM(ArmyType, None, Ready, Queue, Waiting)
FIELDS(RecruitmentManager_UnitRecruitmentContainer, batchId, unitId, currentItemTimer, maxTrainTime, isRecruiting,
       unitAmount, endAt, backpack)
FIELDS(UnitSpeedUpData, rubies, rubiesLeft, timeleft)
FIELDS(RecruitmentManager)

static Ptr<CharacterData> DataOf(int id) { return Database::Characters()->GetCharacterData(id); }
static int SpaceOf(int id) {
    auto data = DataOf(id);
    // An id without a definition takes no space, so it doesn't count in the sums of housing.
    return data ? data->unitCapacity : 0;
}
static int SpaceOf(const List<UnitData>& units) {
    return Rules::ArmySize(units, [](int id) { return SpaceOf(id); });
}
static bool IsHome() { return Velmo::Game::Instance && Velmo::Game::Instance->isHomeWorld; }

// ---- Housing and amounts

int RecruitmentManager::TotalHousing() const {
    int housing = 0;
    for (auto* camp : Player::PrimaryWorld()->GetRallyPointBuildings())
        if (camp->IsBuilt && !camp->isCreate()) housing += camp->levelData()->unitMaximumCapacity;
    return housing;
}
int RecruitmentManager::CurrentArmySize() const { return SpaceOf(currentArmyData.units); }
int RecruitmentManager::CurrentHousing() const {
    // This may exceed `TotalHousing`, since waiting units are counted though they have no place:
    // 48 ready and 5 waiting make 53, even with housing for 50.
    return CurrentArmySize() + SpaceOf(currentArmyData.queue.slots) + SpaceOf(currentArmyData.waiting);
}
int RecruitmentManager::ReadyUnitCount() {
    // With a space of 1 for every unit, the sum becomes a head count.
    return Rules::ArmySize(Managers::Recruitment()->currentArmyData.units, [](int) { return 1; });
}
int RecruitmentManager::CurrentAttackUnitCount() const {
    // The result is housing space, not a number of units: an army of 40 with two healcopters of 5
    // each gives 40 - 10 = 30.
    return CurrentArmySize() - GetUnitCount(int(CharacterType::Healcopter)) * SpaceOf(int(CharacterType::Healcopter));
}
int RecruitmentManager::GetCurrentArmySize(MovementType movementType) const {
    return Rules::ArmySize(currentArmyData.units, [=](int id) {
        auto data = DataOf(id);
        return data && data->movementType() == movementType ? data->unitCapacity : 0;
    });
}
int RecruitmentManager::GetUnitCount(int unitID) const {
    auto unit = currentArmyData.units.Find([=](auto& each) { return each.id == unitID; });
    return unit ? unit->amount : 0;
}
int RecruitmentManager::OnGetUnitLevel(int unitID) const {
    auto known = currentArmyData.levels.Find([=](auto& each) { return each.id == unitID; });
    return known ? known->level : 0;
}

static int IndexOf(const List<UnitData>& units, const std::string& uniqID) {
    return units.FindIndex([&](auto& each) { return each.uniqID == uniqID; });
}
int RecruitmentManager::OnGetUnitIndex(ArmyType type, const std::string& uniqID) const {
    switch (type) {
        case ArmyType::Ready:
            return IndexOf(currentArmyData.units, uniqID);
        case ArmyType::Queue:
            return IndexOf(currentArmyData.queue.slots, uniqID);
        case ArmyType::Waiting:
            return IndexOf(currentArmyData.waiting, uniqID);
        default:
            return -1;
    }
}
bool RecruitmentManager::IsActiveUnitInQueue(const std::string& uniqID) const {
    // The head of the queue is the one in training. A missing unit has index -1 and so gives
    // false.
    return OnGetUnitIndex(ArmyType::Queue, uniqID) == 0;
}

std::string RecruitmentManager::OnGetUniqueID() {
    // Starts again at 0 instead of overflowing. The first id handed out is "unit_1", as the
    // counter is raised before use.
    currentUniqID = currentUniqID == INT32_MAX ? 0 : currentUniqID + 1;
    return "unit_" + ToText(currentUniqID);
}
void RecruitmentManager::NameNewUnits() {
    // Only entries without an id get one, so those that a screen already knows keep theirs.
    for (auto list : {&currentArmyData.units, &currentArmyData.queue.slots, &currentArmyData.waiting})
        for (auto& unit : *list)
            if (unit.uniqID.empty()) unit.uniqID = OnGetUniqueID();
}

// ---- What the server says

// Entries of the same kind keep their local ids: a screen knows them by these. True when who is there changed.
static bool Follow(List<UnitData>& mine, const List<UnitData>& theirs) {
    // Both kind and amount must agree at every position; a mere change of order counts as a
    // change.
    bool same = mine.Count() == theirs.Count();
    for (int i = 0; same && i < mine.Count(); i++)
        same = mine[i].id == theirs[i].id && mine[i].amount == theirs[i].amount;
    if (same) {
        // When nothing else differs, only the end times are taken over, and the entries with their
        // local ids stay.
        for (int i = 0; i < mine.Count(); i++) mine[i].endDate = theirs[i].endDate;
        return false;
    }
    List<UnitData> before = std::move(mine);
    mine = theirs;
    // Ids are matched by position. If 5 of kind 1 become 4 in the same place, the id stays; if
    // kind 2 moves up into the place of kind 1, it isn't carried over.
    for (int i = 0; i < std::min(mine.Count(), before.Count()); i++)
        if (mine[i].id == before[i].id) mine[i].uniqID = before[i].uniqID;
    return true;
}

void RecruitmentManager::FollowServer(const ArmySyncData& server) {
    auto& mine = currentArmyData;
    bool readyChanged = Follow(mine.units, server.units);
    Follow(mine.queue.slots, server.queue.slots);
    mine.queue.startedAt = server.queue.startedAt;
    Follow(mine.waiting, server.waiting);
    // Comes after all three lists have been replaced, as each may have brought entries without a
    // local id.
    NameNewUnits();
    // Models need checking only when the ready units changed. They are placed instantly while the
    // home data is still being set up.
    if (readyChanged && IsHome()) OnCheckCampAmounts(!Velmo::Game::Instance->IsHomeDataInitDone);
    TellChanged();
}
void RecruitmentManager::CatchUp() {
    // The kept state is taken out before it is applied, so it is used once; with none kept,
    // nothing happens.
    if (auto missed = std::exchange(missed_, nullptr)) FollowServer(*missed);
}
void RecruitmentManager::OnSyncArmy(const ArmySyncData& serverData, bool homeData) {
    // Only the latest held state is kept. Any sync that is applied directly clears it, so that an
    // older state can't overwrite a newer one later.
    missed_ = ignoreSync && !homeData ? New<ArmySyncData>(serverData) : nullptr;
    if (homeData) {
        // Home data replaces the army outright, even while a button is held, and the entries don't
        // keep their former local ids.
        currentArmyData = serverData;
        NameNewUnits();
        armyBooster = 0;
        OnLoadTimeHack();
    } else if (!ignoreSync) {
        FollowServer(serverData);
    }
    // Levels are taken over even when the rest of the sync is held back.
    currentArmyData.levels = serverData.levels;
    Managers::Artillery()->OnHomeDataReceived(serverData.levels);
    Managers::Followers()->OnHomeDataReceived(serverData.levels);
}

// ---- Units come and go

void RecruitmentManager::TellChanged() {
    OnUnitsChanged.Raise();
    auto battle = Player::Combat();
    // The badges belong to the base, so they are left alone in combat; the event is raised
    // regardless.
    if (!battle || !battle->IsCombat()) RefreshArmyCamps();
}

void RecruitmentManager::OnAddReadyUnit(int id, int amount, bool fromWaiting) {
    auto data = DataOf(id);
    if (!data) return;
    // Newly trained units queue up behind those already waiting, even if they would fit. A batch
    // isn't split either: with 12 free, three units of 5 need 15, so all three wait.
    bool others = !fromWaiting && !currentArmyData.waiting.Empty();
    if (others || FreeSpaceInArmy() < amount * data->unitCapacity) return OnAddWaitingUnit(id, amount);
    Rules::AddUnits(currentArmyData.units, id, amount);
    NameNewUnits();
    if (IsHome()) OnManageMapCamp(id, amount, true, false);
}
void RecruitmentManager::OnAddWaitingUnit(int id, int amount) {
    auto& waiting = currentArmyData.waiting;
    // Only the last entry is added to, which keeps the order of arrival: kind 1 after kinds 1 and
    // 2 becomes a third entry.
    if (!waiting.Empty() && waiting.Last().id == id) {
        waiting.Last().amount += amount;
        return;
    }
    UnitData unit;
    unit.id = id;
    unit.amount = amount;
    unit.uniqID = OnGetUniqueID();
    waiting.Add(unit);
}

// Those of the kind that `standing` names take the places of units that just left, whose figures still stand there.
void RecruitmentManager::LetWaitingIn(int standing) {
    auto moved = Rules::Rehouse(currentArmyData, TrainingRules());
    NameNewUnits();
    for (auto& unit : moved)
        if (unit.id != standing && IsHome()) OnManageMapCamp(unit.id, unit.amount, true, false);
}
void RecruitmentManager::CheckBackpackTransfer() {
    LetWaitingIn();
    OnCheckCampAmounts(true);
    RefreshArmyCamps();
    if (TrainingPercentage() >= 1) OnCreateTimeHack();
}

bool RecruitmentManager::TakeAway(List<UnitData>& units, const std::string& uniqID, int amount) {
    int index = IndexOf(units, uniqID);
    if (index < 0) return false;
    // Read before the list changes, since letting others in may alter its entries.
    int id = units[index].id;
    // The amount goes down first, so that the freed space counts when waiting units are let in.
    // Used-up entries are dropped only after that.
    units[index].amount -= amount;
    // Only leaving the ready list frees housing. The kind is passed on so that newcomers of the
    // same kind get no second set of models.
    if (&units == &currentArmyData.units) LetWaitingIn(id);
    units.RemoveAll([](auto& unit) { return unit.amount < 1; });
    TellChanged();
    return true;
}
void RecruitmentManager::OnRemoveReadyUnit(int id, int amount) {
    auto unit = currentArmyData.units.Find([=](auto& each) { return each.id == id; });
    // The id is copied, as it belongs to an entry that `TakeAway` may remove.
    if (unit) TakeAway(currentArmyData.units, std::string(unit->uniqID), amount);
}
void RecruitmentManager::RegisterDeath(const CharacterInfo& info, bool diedInCombat) {
    // A death is treated alike in and out of combat, and may therefore let waiting units in.
    OnRemoveReadyUnit(info.id, info.amount);
}
bool RecruitmentManager::OnRemoveUnit(int amount, const std::string& uniqID, ArmyType type, int itemIndex) {
    OnCreateTimeHack();
    switch (type) {
        case ArmyType::Ready:
            return TakeAway(currentArmyData.units, uniqID, amount);
        case ArmyType::Queue:
            return Unqueue(amount, uniqID, itemIndex);
        case ArmyType::Waiting:
            return TakeAway(currentArmyData.waiting, uniqID, amount);
        default:
            return false;
    }
}

// ---- Factories and camps

void RecruitmentManager::OnRefreshArmyCamps() {
    // Counted afresh each time. Factories that are still being placed don't count, and `ArmyCamps`
    // still answers 1 when none is left.
    _armyCamps = 0;
    for (auto* factory : Player::PrimaryWorld()->GetRecruitmentBuildings())
        if (!factory->isCreate()) _armyCamps++;
}
void RecruitmentManager::RefreshArmyCamps() {
    auto home = Player::PrimaryWorld();
    for (auto* factory : home->GetRecruitmentBuildings()) factory->InitAmountIndicator();
    for (auto* camp : home->GetRallyPointBuildings()) camp->InitAmountIndicator();
}
