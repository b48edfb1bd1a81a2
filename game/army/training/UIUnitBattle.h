#pragma once
#include "game/army/RecruitmentManager.h"
#include "game/render/input/DetectMultiTouch_UI.h"

class CharacterData;
class UIGameButton;
class UIProgress;
class UIReadyUnitsList;
class UIUnit;

// A stack of units in the queue, the waiting list or the ready army, with a button that takes units away: one by a tap,
// more and more while it is held.
class UIUnitBattle : public Component, public IPressAndHoldUI {
public:
    static constexpr float interval = 0.12f;  // seconds

    Ref<SceneObject> blackBackground;
    Ref<UIGameButton> buttonRemove;
    Ref<UIUnit> unitVisual;
    Ref<Label> textAmount;
    Ref<UIProgress> progressBarNew;
    Ref<SceneObject> queued;
    List<Ref<SceneObject>> boostObject;
    bool _holdValue = false;
    Ref<UIReadyUnitsList> readyUnitsList;  // only of ready cards
    Ref<CharacterData> assignedData;
    ArmyType currentType = ArmyType::None;
    float holdTimer = 0, intervalSpeedup = 0;
    int server_Amount = 0;  // removed in this hold and not yet sent
    int serverIndex = 0, visualIndex = 0;
    std::string FollowID;  // the `uniqID` of the entry; "-": a part that belongs to none
    int Amount = 0;
    bool NotAvailable = false;  // doesn't fit in the camps

    void OnInit(int unitID, const std::string& followID, ArmyType armyType);
    void OnSetAmount(int amount);
    void OnSetProgress(float timeLeft);
    void OnWaitForProgress();
    void OnRefreshVisual(bool unavailable);
    void OnClearFollowID() { FollowID = "-"; }
    bool IsHolding() const { return _holdValue; }
    void SetIsHolding(bool value);
    void ForceRemove();
    void RemoveAllUnit();
    void HandOver(int amount);

    void StartHold() override;
    void StopHold() override;
    void Click() override;
    int GetId() const override;
    void OnCreated() override;
    void OnFrame() override;
    void OnDestroyed() override;
};

// The training queue, and beside it what waits for room. They follow the army every frame.
class UIRecruitBatchList : public Component {
public:
    Ref<UIUnitBattle> UnitTemplate;
    Ref<SceneObject> UnitParent_Waiting, UnitParent_Queue;
    Ref<RowLayout> queueLayout;
    Ref<SceneObject> unitPlaceholder;
    List<Ref<UIUnitBattle>> listOf_Queue, listOf_Waiting;
    bool delayUpdate = false;

    void RemoveAll();
    void UpdateQueue();
    void UpdateWaiting();

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};

// The ready army. Units are taken away in an edit mode and go when the player saves.
class UIReadyUnitsList : public Component {
public:
    Ref<UIUnitBattle> UnitTemplate;
    Ref<SceneObject> UnitParent;
    bool ignoreFirstElement = false;  // the first child is no card
    bool edited = false;
    List<Ref<UIUnitBattle>> listOf_Ready;
    Map<int, int> RemovedUnits;  // how many of each kind shall go

    const List<UnitData>& Units() const;
    void Edited() { edited = true; }
    void Save();
    void Cancel();
    void RemoveAllUnit();
    void RemoveUnit(int id, int amount);
    int GetRemovedUnit(int id) const { return RemovedUnits.Get(id, 0); }
    void ClearRemovedUnit(int id) { RemovedUnits.Set(id, 0); }
    void Remove(int id, const std::string& uniqId, int amount);

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};
