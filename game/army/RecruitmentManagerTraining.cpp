/*
 * Carries the training queue forward between the server's updates. OnUpdateArmyTraining watches
 * the first slot, and TrainHead turns its unit into a ready one when the time is up. All times
 * rest on queue.startedAt, the moment when the first slot's current unit began, and on
 * armyBooster, the speed of training. OnTrainUnit and Unqueue change the slots and their end
 * dates. TellFactories compares the unit in training with the last one and raises the start and
 * stop events when the factory changes.
 */
#include "engine/files/Settings.h"
#include "game/army/RecruitmentManager.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/runtime/Features.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/resources/CashManager.h"
#include "game/events/jobs/JobManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/rules/Army.h"
#include "game/tutorial/Tutorial.h"

// How the training queue gets on between two updates from the server.

static constexpr const char* TimeKey = "HACK_TrainTime";

static Ptr<CharacterData> DataOf(int id) { return Database::Characters()->GetCharacterData(id); }
// A unit without a definition takes no time, so it can't block the queue.
static float SecondsOf(int id) {
    auto data = DataOf(id);
    return data ? data->GetTrainingTime() : 0;
}
static UnitFactoryGroup FactoryOf(int id) {
    auto data = DataOf(id);
    return data ? data->UnitFactoryGroup() : UnitFactoryGroup::None;
}

// Bundles the lookups as functions, so that the rules get their numbers without the database. A
// unit without a definition takes one space.
Rules::TrainingRules RecruitmentManager::TrainingRules() const {
    Rules::TrainingRules rules;
    rules.seconds = SecondsOf;
    rules.space = [](int id) {
        auto data = DataOf(id);
        return data ? data->unitCapacity : 1;
    };
    rules.booster = armyBooster;
    rules.housing = TotalHousing();
    return rules;
}

void RecruitmentManager::OnCreated() {
    UserBoosters::BoostUpdate.Add(this, &RecruitmentManager::OnChangedBoosterState);
}
void RecruitmentManager::OnChangedBoosterState(CollectionItem_BoosterType group, float value) {
    // A booster of 0 means that it wasn't read yet. OnUpdateArmyTraining then fetches the current
    // value itself.
    if (group != CollectionItem_BoosterType::Army || armyBooster == 0) return;
    // Needs the old booster together with the new one, so the field may only be overwritten
    // afterwards.
    Rules::ChangeBooster(currentArmyData, TimeHelper::GameTimestamp(), armyBooster, value);
    armyBooster = value;
}

// ---- How long it takes

float RecruitmentManager::TrainingSecondsLeft() const {
    auto& queue = currentArmyData.queue;
    if (queue.slots.Empty()) return 0;
    // Counted in unboosted seconds: a unit of 60 seconds, begun 20 seconds ago with a booster of
    // 2, has 60 - 2 * 20 = 20 left, which pass in 10. The result may fall below zero, and
    // TrainHead takes zero or less as done.
    return SecondsOf(queue.slots[0].id) - armyBooster * TimeUtility::PreciseSecondsAfter(queue.startedAt);
}
float RecruitmentManager::CurrentArmyTrainingPercent() const {
    auto& slots = currentArmyData.queue.slots;
    float whole = slots.Empty() ? 0 : SecondsOf(slots[0].id);
    // The share that is done: 20 of 60 seconds left give 0.67. A unit that takes no time counts as
    // complete, an empty queue as 0.
    return whole > 0 ? 1 - TrainingSecondsLeft() / whole : slots.Empty() ? 0 : 1;
}
float RecruitmentManager::TrainingTotalSecondsLeft() const {
    auto& queue = currentArmyData.queue;
    if (queue.slots.Empty()) return 0;
    float seconds = 0;
    for (auto& slot : queue.slots) seconds += SecondsOf(slot.id) * float(slot.amount);
    // Only the first unit has run so far, so its time is taken off the sum once. Three units of 10
    // seconds and one of 60 make 90, and 85 after five seconds without a boost.
    return seconds - armyBooster * TimeUtility::PreciseSecondsAfter(queue.startedAt);
}
float RecruitmentManager::GetTrainingTotalSecondsLeft_ForBoost() {
    double seconds = Rules::FillSeconds(currentArmyData, TimeHelper::GameTimestamp(), TrainingRules());
    // The result is also kept in a field, because TrainingPercentage only reads the last one and
    // doesn't calculate it again.
    return _calculatedTotalSecondsLeftWithBoosters = float(seconds);
}
float RecruitmentManager::TrainingPercentage() const {
    if (currentArmyData.queue.slots.Empty() || hack_trainTimeTotal <= 0) return 0;
    // This is the share still left, so it falls towards 0: 30 seconds of a total of 120 give 0.25.
    return _calculatedTotalSecondsLeftWithBoosters / hack_trainTimeTotal;
}
Ptr<CharacterData> RecruitmentManager::CurrentTrainingUnit() const {
    auto& slots = currentArmyData.queue.slots;
    return slots.Empty() ? nullptr : DataOf(slots[0].id);
}
void RecruitmentManager::OnCreateTimeHack() {
    // Fixes the whole that TrainingPercentage divides by, anew with each order. It is saved so
    // that OnLoadTimeHack can bring it back in a later session.
    hack_trainTimeTotal = GetTrainingTotalSecondsLeft_ForBoost();
    engine::Settings::SetFloat(TimeKey, hack_trainTimeTotal);
}
void RecruitmentManager::OnLoadTimeHack() { hack_trainTimeTotal = engine::Settings::Float(TimeKey); }

// ---- The queue

void RecruitmentManager::OnTrainUnit(int unitID, int amount, int64_t addTime) {
    auto& queue = currentArmyData.queue;
    int64_t now = TimeHelper::GameTimestamp();
    // Only an idle queue starts the clock; otherwise the unit in training would lose its progress.
    if (queue.slots.Empty()) queue.startedAt = now;
    // Only the last slot is extended. The same unit further ahead gets a new slot, which keeps the
    // order of training.
    if (queue.slots.Empty() || queue.slots.Last().id != unitID) {
        UnitData slot;
        slot.id = unitID;
        // A new slot begins where the one before it ends, and the added time comes on top below.
        // With an end at 100000 and 30000 more, it ends at 130000.
        slot.endDate = queue.slots.Empty() ? now : queue.slots.Last().endDate;
        slot.uniqID = OnGetUniqueID();
        queue.slots.Add(slot);
    }
    queue.slots.Last().amount += amount;
    queue.slots.Last().endDate += addTime;
    TellChanged();
    OnCreateTimeHack();
}

bool RecruitmentManager::Unqueue(int amount, const std::string& uniqID, int itemIndex) {
    auto& queue = currentArmyData.queue;
    int index = OnGetUnitIndex(ArmyType::Queue, uniqID);
    if (index < 0) return false;
    UnitData& slot = queue.slots[index];
    float each = SecondsOf(slot.id), seconds = each * float(amount);
    // The running unit is hit when the first item of the first slot is taken, or when the whole
    // slot goes.
    bool isTraining = index == 0 && (itemIndex == 0 || slot.amount <= amount);
    if (isTraining) {  // the next one starts from the beginning
        // The running unit gives back only what it still needed. Three units of 60 seconds, the
        // first with 20 left, make 180 + 20 - 60 = 140 seconds. This must be worked out before
        // startedAt is reset, because TrainingSecondsLeft reads it.
        seconds += TrainingSecondsLeft() - each;
        queue.startedAt = TimeHelper::GameTimestamp();
    }
    slot.endDate -= ToLong(seconds * 1000);
    slot.amount -= amount;
    // The reference to the slot is no longer valid after this.
    if (slot.amount < 1) queue.slots.RemoveAt(index);
    TellChanged();
    return true;
}

void RecruitmentManager::OnUpdateArmyTraining() {
    auto features = Velmo::Game::Instance ? Velmo::Game::Instance->Features : nullptr;
    if (!features) return;
    // At least 1, so that 0 can go on meaning "not read yet".
    if (armyBooster == 0)
        armyBooster = std::max(1.0f, features->UserBoosters->GetBoostData(CollectionItem_BoosterType::Army));
    if (!currentArmyData.queue.slots.Empty()) {
        TrainHead();
    } else if (CurrentFactoryTraning != UnitFactoryGroup::None) {
        // Clearing the factory makes sure that the stop is told once and not again on every update
        // with an empty queue.
        CurrentFactoryTraning = UnitFactoryGroup::None;
        lastTrainId = 0;  // the same unit may be next
        StopRecruitmentEvent(nullptr);
    }
    // The refresh below runs about four times a second, in real time, while the queue itself is
    // looked at on every update.
    elapsed -= Time::UnscaledDelta();
    if (elapsed > 0) return;
    elapsed = 0.25f;
    OnRefreshArmyCamps();  // one more factory trains faster
    GetTrainingTotalSecondsLeft_ForBoost();
}

// One unit a frame at most. What was trained meanwhile comes with the server's next update.
void RecruitmentManager::TrainHead() {
    auto& queue = currentArmyData.queue;
    // Copied, because the slot may be gone before the unit is added.
    int id = queue.slots[0].id;
    TellFactories(id);
    if (TrainingSecondsLeft() > 0) return;
    queue.slots[0].amount--;
    // The next unit starts from the full time, whether it is in the same slot or the following
    // one.
    queue.startedAt = TimeHelper::GameTimestamp();
    bool slotIsDone = queue.slots[0].amount < 1;
    if (slotIsDone) {
        queue.slots.RemoveAt(0);
        lastTrainId = 0;
    }
    OnAddReadyUnit(id, 1, false);
    JobManager::JobProgressEvent.Raise();
    // The server counts for jobs what is ready when somebody asks for them.
    Tweens::After(1, Network::Connector(), [] { Network::Connector()->Send("HomeDataPartJobs"); });
    if (slotIsDone && !Tutorial::IsDone()) EventsManager::TellGame("RecruitmentStackEmpty");
    TellChanged();
}

// ---- What the factories are told

void RecruitmentManager::TellFactories(int unitID) {
    // Called on every update while something is trained, so an unchanged unit leaves at once.
    if (unitID == lastTrainId) return;
    // Two units of the same factory follow each other without an event, as the factory simply goes
    // on working.
    if (FactoryOf(unitID) != CurrentFactoryTraning) {
        if (auto last = DataOf(lastTrainId)) StopRecruitmentEvent(last);
        CurrentFactoryTraning = FactoryOf(unitID);
        StartRecruitmentEvent(DataOf(unitID));
    }
    lastTrainId = unitID;
}
// Away from home the events are held back, but the training and the current factory are still kept
// up to date.
static bool IsHome() { return Velmo::Game::Instance && Velmo::Game::Instance->isHomeWorld; }
void RecruitmentManager::StartRecruitmentEvent(Ptr<CharacterData> data) {
    if (!data) return Log::Error("a unit without a definition is trained");
    if (IsHome()) OnStartRecruitment.Raise(data);
}
void RecruitmentManager::StopRecruitmentEvent(Ptr<CharacterData> data) {
    if (IsHome()) OnStopRecruitment.Raise(data);
}
void RecruitmentManager::UnitRecruitedEvent(Ptr<CharacterData> data) {
    if (!IsHome()) return;
    OnUnitRecruited.Raise(data);
    // Takes the head of the queue for the next unit, so the finished one has to be off the queue
    // by now. The factory gets its stop if nothing follows or the next unit belongs to another
    // one.
    auto next = CurrentTrainingUnit();
    if (currentArmyData.queue.slots.Empty() || (next && next->UnitFactoryGroup() != CurrentFactoryTraning))
        StopRecruitmentEvent(data);
}

// ---- The whole queue at once

void RecruitmentManager::OnInstantFinishTraining(int time) {
    Network::HandledRequest()->RequestFinishAllBatches(Bound(this, &RecruitmentManager::OnAllBatchesFinished), time);
}
void RecruitmentManager::OnAllBatchesFinished(HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    auto paid = response.GetData<UnitSpeedUpData>();
    EventsManager::TellGame("RecruitmentStackEmpty");
    // Pays locally first and then compares with the server's balance. With 500 and a price of 30
    // both should have 470; if the server says 465, its number is forced.
    CashManager::PayWithCash(paid.rubies, ResourceType::Gold);
    if (CashManager::ResorceAmount(ResourceType::Gold) != paid.rubiesLeft)
        CashManager::OnForceSetGOLD(paid.rubiesLeft, paid.rubies);
}
void RecruitmentManager::OnRemoveAllUnits() {
    auto answered = [](HandledNetworkResponse& answer) {
        // Only a failure is shown. A success changes nothing here, not even the queue.
        if (!answer.IsSuccessfull) answer.ShowErrorMessage();
    };
    Network::HandledRequest()->RequestRemoveAllBatches(Free(answered));
}
