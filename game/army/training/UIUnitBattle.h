#pragma once
#include "game/army/RecruitmentManager.h"
#include "game/army/training/HoldRhythm.h"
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
    Ref<UIGameButton> buttonRemove;
    Ref<UIUnit> unitVisual;
    Ref<Label> textAmount;
    Ref<UIProgress> progressBarNew;
    Ref<SceneObject> queued;               // it waits for room
    List<Ref<SceneObject>> boostObject;    // a capsule makes the training faster
    Ref<UIReadyUnitsList> readyUnitsList;  // only of ready cards
    Ref<CharacterData> assignedData;
    ArmyType currentType = ArmyType::None;
    HoldRhythm rhythm;
    bool _holdValue = false;
    int server_Amount = 0;  // removed in this hold and not yet sent
    int serverIndex = 0, visualIndex = 0;
    std::string FollowID;  // the `uniqID` of the entry
    int Amount = 0;
    bool NotAvailable = false;  // doesn't fit in the camps

    void OnInit(int unitID, const std::string& followID, ArmyType armyType);
    void OnSetAmount(int amount);
    void OnSetProgress(float timeLeft);
    void OnWaitForProgress();
    void OnRefreshVisual(bool unavailable);
    bool IsHolding() const { return _holdValue; }
    void SetIsHolding(bool value);
    void ForceRemove() { StartRemoving(Amount); }  // the whole stack
    void RemoveAllUnit();                          // the whole stack of a ready card, without the edit mode
    void HandOver(int amount);

    void StartHold() override { StartRemoving(1); }
    void StopHold() override;
    void Click() override;
    int GetId() const override;
    void OnCreated() override;
    void OnFrame() override;
    void OnDisabled() override { StopHold(); }

private:
    void StartRemoving(int amount);
    bool RemoveOneMore();
    void TakePlace();
};

// One row of such cards. It follows what it is told to show, and keeps the cards of stacks that stay.
struct UnitRow {
    struct Stack {
        Ptr<const UnitData> unit;
        int amount;
        bool unavailable;
    };
    void Show(const List<Stack>& stacks, Ptr<UIUnitBattle> sample, Ptr<SceneObject> parent, ArmyType type);
    void Clear() { Show({}, nullptr, nullptr, ArmyType::None); }

    List<Ref<UIUnitBattle>> cards;
};

// The training queue, and beside it what waits for room. They follow the army every frame.
class UIRecruitBatchList : public Component {
public:
    Ref<UIUnitBattle> UnitTemplate;
    Ref<SceneObject> UnitParent_Waiting, UnitParent_Queue;
    Ref<SceneObject> unitPlaceholder;  // shown when both are empty
    UnitRow listOf_Queue, listOf_Waiting;

    void RemoveAll();
    static List<UnitRow::Stack> QueueStacks(
        const RecruitmentManager& army);  // what fits in the camps, and what doesn't

    void OnEnabled() override { OnFrame(); }
    void OnDisabled() override;
    void OnFrame() override;
};

// The ready army. Units are taken away in an edit mode and go when the player saves.
class UIReadyUnitsList : public Component {
public:
    Ref<UIUnitBattle> UnitTemplate;
    Ref<SceneObject> UnitParent;
    Ref<SceneObject> normalBar, editBar;  // the buttons of the two modes
    bool edited = false;
    UnitRow listOf_Ready;
    Map<int, int> RemovedUnits;  // how many of each kind shall go

    const List<UnitData>& Units() const;
    void Edited() { edited = true; }
    void Save();
    void Cancel();
    void RemoveAllUnit();
    void RemoveUnit(int id, int amount);
    int GetRemovedUnit(int id) const { return RemovedUnits.Get(id, 0); }
    void Remove(int id, const std::string& uniqId, int amount);

    void OnEnabled() override { OnFrame(); }
    void OnDisabled() override;
    void OnFrame() override;
};
