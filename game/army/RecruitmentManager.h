#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/VillageRecords.h"

class Character;
class CharacterData;
class RallyPoint;
enum class CollectionItem_BoosterType;
enum class MovementType;
enum class UnitFactoryGroup;
struct ArmyUnitSyncData;
struct HandledNetworkResponse;
namespace Rules {
struct TrainingRules;
}

enum class ArmyType { None = 0, Ready = 1, Queue = 2, Waiting = 3 };

// One batch of the training queue, as lists of it like to hear of it.
struct RecruitmentManager_UnitRecruitmentContainer {
    std::string batchId;
    int unitId = 0;
    float currentItemTimer = 0;
    float maxTrainTime = 0;
    bool isRecruiting = false;
    int unitAmount = 0;
    int64_t endAt = -1;
    bool backpack = false;
};

// The answer to finishing all training at once.
struct UnitSpeedUpData {
    int rubies = 0;  // what the server took
    int rubiesLeft = 0;
    int timeleft = 0;
};

// The player's army: the units that are ready for battle, the training queue, and the trained ones that wait for
// housing. The server has the last word; what the player does is applied here at once, and the screen that did it sends
// the request. Holders read the army through `currentArmyData` each time.
class RecruitmentManager : public Component {
public:
    using UnitRecruitmentContainer = RecruitmentManager_UnitRecruitmentContainer;
    using MyIntBoolEvent = Event<int, bool>;
    using MyIntIntBoolEvent = Event<int, int, bool>;
    using MyIntIntBoolBoolEvent = Event<int, int, bool, bool>;
    using MyUnitRecruitmentContainer = Event<Shared<UnitRecruitmentContainer>>;

    bool ignoreSync = false;  // while a recruit or remove button is held
    float _calculatedTotalSecondsLeftWithBoosters = 0;
    Event<> OnUnitsChanged;
    MyUnitRecruitmentContainer AddedBatch;
    MyIntIntBoolEvent RemoveBatch;
    MyIntIntBoolBoolEvent RemoveUnitFromBatch;
    Event<int> AddedUnit;
    Event<> AllFinished;
    MyIntBoolEvent ReadyUnitRemoved;
    Event<> HoldRemove;
    int _armyCamps = 0;                            // factories that count for the hiring time
    int _idxRallyPoint = 0;                        // the next camp to place a unit on
    Map<int, List<Ref<Character>>> ArmyCampUnits;  // what stands on the camps, by unit id
    float armyBooster = 0;                         // so fast runs the queue's clock; 0: the boosters aren't known yet
    int currentUniqID = 0;
    float elapsed = 0;
    float hack_trainTimeTotal = 0;  // seconds, what a full progress bar stands for
    ArmySyncData currentArmyData;
    int lastTrainId = 0;
    UnitFactoryGroup CurrentFactoryTraning{};
    Routine removeAllUnitsRoutine;
    Event<Ptr<CharacterData>> OnStartRecruitment, OnUnitRecruited, OnStopRecruitment;  // only at home

    // ---- Housing and amounts. Housing is counted in the space that units take.
    int TotalHousing() const;
    int CurrentArmySize() const;
    int FreeSpaceInArmy() const { return TotalHousing() - CurrentArmySize(); }
    int CurrentHousing() const;  // the queue and the waiting ones too
    static int ReadyUnitCount();
    int CurrentAttackUnitCount() const;  // without healers
    int GetCurrentArmySize(MovementType movementType) const;
    int GetUnitCount(int unitID) const;
    int OnGetUnitLevel(int unitID) const;
    int OnGetUnitIndex(ArmyType type, const std::string& uniqID) const;  // -1 when it isn't there
    bool IsActiveUnitInQueue(const std::string& uniqID) const;
    int ArmyCamps() const { return std::max(1, _armyCamps); }
    std::string OnGetUniqueID();  // a new local id; the server never sees them

    // ---- Changes
    void OnSyncArmy(const ArmySyncData& serverData, bool homeData);
    void CatchUp();  // with what the server said while a button was held; whoever then asks it for more needn't
    void OnAddReadyUnit(int id, int amount, bool fromWaiting);
    void OnAddWaitingUnit(int id, int amount);
    void CheckBackpackTransfer();  // waiting units into free housing
    void OnRemoveReadyUnit(int id, int amount);
    void RegisterDeath(const CharacterInfo& info, bool diedInCombat);
    bool OnRemoveUnit(int amount, const std::string& uniqID, ArmyType type, int itemIndex = 0);
    void OnRefreshArmyCamps();
    void RefreshArmyCamps();  // the badges of all factories and camps
    void OnServerResponse_TrainUnit(const ArmyUnitSyncData& data) {}
    void PrepareRemoveAllUnits() {}

    // ---- Training. All times are seconds.
    float TrainingSecondsLeft() const;  // of the unit in training
    float CurrentArmyTrainingPercent() const;
    float TrainingTotalSecondsLeft() const;
    float GetTrainingTotalSecondsLeft_ForBoost();  // until the free housing is filled
    float CalculatedTotalSecondsLeftWithBoosters() const { return _calculatedTotalSecondsLeftWithBoosters; }
    float TrainingPercentage() const;
    Ptr<CharacterData> CurrentTrainingUnit() const;
    void OnTrainUnit(int unitID, int amount, int64_t addTime);  // milliseconds
    void OnInstantFinishTraining(int time);
    void OnAllBatchesFinished(HandledNetworkResponse& response);
    void OnRemoveAllUnits();
    void OnCreateTimeHack();
    void OnLoadTimeHack();
    void OnUpdateArmyTraining();
    void StartRecruitmentEvent(Ptr<CharacterData> data);
    void StopRecruitmentEvent(Ptr<CharacterData> data);
    void UnitRecruitedEvent(Ptr<CharacterData> data);
    void OnChangedBoosterState(CollectionItem_BoosterType group, float value);

    // ---- The units that stand on the army camps
    void OnManageMapCamp(int id, int amount, bool addToCamp, bool instantPlace);
    void PlaceOnCamp(int id, bool instantPlace, Ptr<RallyPoint> rallyPoint);
    void RemoveFromCamp(int id);
    void OnCheckCampAmounts(bool instantPlace = false);
    void ResetUnitsRenderer();  // gives a model to those that have none
    void PrepareUnitsForBattle();
    void RemoveAllUnitsForTutorial();
    void RemoveAllUnits();

    void OnCreated() override;
    void OnFrame() override { OnUpdateArmyTraining(); }

private:
    Shared<ArmySyncData> missed_;
    Rules::TrainingRules TrainingRules() const;
    void NameNewUnits();
    void TellChanged();  // the event, and the badges on the base
    void FollowServer(const ArmySyncData& server);
    bool TakeAway(List<UnitData>& units, const std::string& uniqID, int amount);
    void LetWaitingIn(int standing = 0);
    bool Unqueue(int amount, const std::string& uniqID, int itemIndex);
    void TrainHead();
    void TellFactories(int unitID);
    Ptr<RallyPoint> NextCamp(int space);
    Routine ManageCampSlowly(int id, int amount, bool addToCamp);
    Routine DestroyCampUnits();
};
