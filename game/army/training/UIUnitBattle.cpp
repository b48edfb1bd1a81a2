/*
 * Shows the queue, the waiting units and the ready army as rows of cards, and lets the player take
 * units away. Each frame the lists turn the manager's army data into stacks, and UnitRow::Show
 * matches these to existing cards. Cards for queued and waiting units change the local army first
 * and then tell the server through HandOver. Ready units are only noted in RemovedUnits while the
 * list is edited, and leave on Save. During a hold ignoreSync is raised, which makes other cards
 * refuse taps and holds.
 */
#include "game/army/training/UIUnitBattle.h"

#include "game/army/UIUnit.h"
#include "game/army/training/UIWindowTrainUnits.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/UISounds.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIUnitBattle, buttonRemove, unitVisual, textAmount, progressBarNew, queued, boostObject)
OPERATIONS(UIUnitBattle, ForceRemove, RemoveAllUnit)
FIELDS(UIRecruitBatchList, UnitTemplate, UnitParent_Waiting, UnitParent_Queue, unitPlaceholder)
FIELDS(UIReadyUnitsList, UnitTemplate, UnitParent, normalBar, editBar)
OPERATIONS(UIReadyUnitsList, Edited, Save, Cancel, RemoveAllUnit)

static Ptr<RecruitmentManager> Army() { return Managers::Recruitment(); }
static void RefreshWindow() { GameUI::GetWindow<UIWindowTrainUnits>()->Refresh(); }

// ---- What a card shows

void UIUnitBattle::OnCreated() {
    if (buttonRemove) buttonRemove->isSupportPressAndHold = true;
}
void UIUnitBattle::OnInit(int unitID, const std::string& followID, ArmyType armyType) {
    // The key by which UnitRow::Show finds this card again in later frames.
    FollowID = followID;
    currentType = armyType;
    assignedData = Database::Characters()->GetCharacterData(unitID);
    unitVisual->Init(assignedData, armyType == ArmyType::Ready);
    OnWaitForProgress();
    OnRefreshVisual(armyType == ArmyType::Waiting);
}
void UIUnitBattle::OnRefreshVisual(bool unavailable) {
    NotAvailable = unavailable;
    unitVisual->Object()->Need<CanvasGroup>()->SetAlpha(unavailable ? 0.55f : 1);
    if (queued) queued->SetActive(currentType == ArmyType::Waiting);
}
void UIUnitBattle::OnSetAmount(int amount) {
    // Runs every frame for each card in a row, so the text is rebuilt only when the number
    // changes.
    if (amount == Amount) return;
    Amount = amount;
    textAmount->SetText(Format("x{0}", amount));
}
void UIUnitBattle::OnSetProgress(float timeLeft) {
    float whole = assignedData ? assignedData->GetTrainingTime() : 0;
    progressBarNew->Object()->SetActive(true);
    // With 20 seconds of training and 7.4 left, the bar stands at 12.6 of 20 and the text is made
    // from 8, rounded up so it doesn't reach zero early.
    progressBarNew->Set(whole - timeLeft, whole, TimeUtility::SecondsToReadableTime(ToLong(std::ceil(timeLeft))));
    bool boosted = Managers::Consumables()->EffectOf(MarketPlaceDatabase::ConsumableType::RecruitUnits) > 0;
    for (auto& sign : boostObject) sign->SetActive(boosted);
}
void UIUnitBattle::OnWaitForProgress() {
    if (progressBarNew) progressBarNew->Object()->SetActive(false);
    for (auto& sign : boostObject) sign->SetActive(false);
}
int UIUnitBattle::GetId() const { return assignedData ? assignedData->id() : 0; }

// ---- Taking units away

// The queue moves on while a button is held. Once the whole stack is gone, the last place counts.
void UIUnitBattle::TakePlace() {
    // Removing the last unit of a stack leaves nothing to look up, so the places from the previous
    // call stay for the request still to be sent.
    int index = Army()->OnGetUnitIndex(currentType, FollowID);
    if (index < 0) return;
    serverIndex = index;
    visualIndex = Object()->SiblingIndex();
}
void UIUnitBattle::HandOver(int amount) {
    auto server = Network::Connector();
    // Waiting and queued units go to the server from here. Ready ones are only noted in their
    // list, which sends them when it is saved.
    switch (currentType) {
        case ArmyType::Waiting:
            return server->RequestRemoveReadyBackpackUnits(serverIndex, amount, GetId());
        case ArmyType::Queue:
            return server->RequestRemoveUnitsFromQueue(serverIndex, amount, GetId(), visualIndex);
        default:
            if (readyUnitsList) readyUnitsList->RemoveUnit(GetId(), amount);
    }
}
void UIUnitBattle::Click() {
    if (!buttonRemove->IsActive() || !Tutorial::IsDone() || Army()->ignoreSync) return;
    // The places are read before the removal, which can drop the stack and shift those behind it.
    TakePlace();
    // Gone before the server answers: whoever sees nothing happen taps again, and loses one more.
    if (currentType != ArmyType::Ready && !Army()->OnRemoveUnit(1, FollowID, currentType, visualIndex)) return;
    HandOver(1);
    // Amount is still the number from before this tap, since cards are updated in the lists'
    // OnFrame. A 1 here means the last unit has just left.
    if (Amount <= 1) RestAfterTaps(Object()->Parent()->Parent());  // the next stack moves up
    RefreshWindow();
}
void UIUnitBattle::StartRemoving(int amount) {
    if (!buttonRemove->IsActive() || !Tutorial::IsDone() || Army()->ignoreSync) return;
    TakePlace();
    if (currentType != ArmyType::Ready && !Army()->OnRemoveUnit(amount, FollowID, currentType, visualIndex)) return;
    // The opening amount is sent at once. What the hold removes afterwards gathers in
    // server_Amount until StopHold.
    HandOver(amount);
    rhythm.Start();
    SetIsHolding(true);
    RefreshWindow();
    UISounds::Click();
}
bool UIUnitBattle::RemoveOneMore() {
    if (currentType == ArmyType::Ready) {
        // Noted units are still in the army, so the notes are held against the full count: with 5
        // owned and 5 noted there is nothing more to take.
        if (readyUnitsList->GetRemovedUnit(GetId()) >= Army()->GetUnitCount(GetId())) return false;
        readyUnitsList->RemoveUnit(GetId(), 1);
        return true;
    }
    TakePlace();
    if (!Army()->OnRemoveUnit(1, FollowID, currentType, visualIndex)) return false;
    // Counts only queued and waiting units. Ready ones returned above, so StopHold has nothing to
    // hand over for them.
    server_Amount++;
    return true;
}
void UIUnitBattle::OnFrame() {
    if (readyUnitsList) buttonRemove->Object()->SetActive(readyUnitsList->edited);
    // A failed removal doesn't end the hold. The wait stays used up, so it is tried again each
    // frame, without a sound, until StopHold.
    if (!_holdValue || !rhythm.IsDue(Time::UnscaledDelta()) || !RemoveOneMore()) return;
    rhythm.Acted();
    UISounds::Click();
}
void UIUnitBattle::StopHold() {
    if (!_holdValue) return;
    SetIsHolding(false);
    // The flag is already lowered here. A hold with nothing left to send lets the manager catch up
    // instead.
    if (server_Amount > 0)
        HandOver(std::exchange(server_Amount, 0));
    else if (auto army = Army())
        army->CatchUp();
    RefreshWindow();
}
void UIUnitBattle::SetIsHolding(bool value) {
    _holdValue = value;
    if (auto army = Army()) army->ignoreSync = value;
}
void UIUnitBattle::RemoveAllUnit() {
    if (currentType != ArmyType::Ready) throw Error("only ready units leave all at once");
    // Amount leaves out units already noted for removal: with 10 ready and 2 noted, 8 go now.
    if (Amount > 0) readyUnitsList->Remove(GetId(), FollowID, Amount);
}

// ---- A row of cards

void UnitRow::Show(const List<Stack>& stacks, Ptr<UIUnitBattle> sample, Ptr<SceneObject> parent, ArmyType type) {
    // Takes the old cards out, and each stack then claims its own by uniqID. Cards that no stack
    // claims are destroyed at the end.
    auto left = std::exchange(cards, {});
    for (auto& stack : stacks) {
        int known = left.FindIndex([&](auto& card) { return card && card->FollowID == stack.unit->uniqID; });
        Ref<UIUnitBattle> card = known < 0 ? sample->Object()->Copy(parent)->Get<UIUnitBattle>() : left[known].Get();
        if (known < 0) {
            card->Object()->SetActive(true);
            card->OnInit(stack.unit->id, stack.unit->uniqID, type);
        } else {
            // A queue slot can be split into two stacks with the same uniqID. Taking the card off
            // the list keeps both from claiming the same one.
            left.RemoveAt(known);
        }
        if (card->NotAvailable != stack.unavailable) card->OnRefreshVisual(stack.unavailable);
        card->OnSetAmount(stack.amount);
        // Cards fill the first places under the parent in stack order, and are moved only when out
        // of place.
        if (card->Object()->SiblingIndex() != cards.Count()) card->Object()->SetSiblingIndex(cards.Count());
        cards.Add(card);
    }
    for (auto& card : left)
        if (card) card->Object()->Destroy();
}

// ---- The queue

List<UnitRow::Stack> UIRecruitBatchList::QueueStacks(const RecruitmentManager& army) {
    // Splits each slot into units that still fit the army and units that don't. With room for 10
    // and slots of 4 and 3 units of size 2, the first fits whole and leaves 2; the second gives
    // one unit that fits and two that don't. The stacks point into the army's slots, so they must
    // be used before the queue changes.
    List<UnitRow::Stack> stacks;
    // While units are waiting there is no room for the queue, and an overfull army counts as no
    // room, not as a negative one.
    int room = army.currentArmyData.waiting.Empty() ? std::max(0, army.FreeSpaceInArmy()) : 0;
    for (auto& slot : army.currentArmyData.queue.slots) {
        // A unit of size zero would divide by zero, so it counts as not fitting.
        int space = slot.Capacity(), fits = space > 0 ? std::min(slot.amount, room / space) : 0;
        if (fits > 0) stacks.Add({&slot, fits, false});
        if (fits < slot.amount) stacks.Add({&slot, slot.amount - fits, true});
        // After the first slot that doesn't fit whole, the room is zero, so smaller units further
        // back can't pass it.
        room = fits < slot.amount ? 0 : room - fits * space;
    }
    return stacks;
}
void UIRecruitBatchList::OnFrame() {
    auto& army = *Army();
    listOf_Queue.Show(QueueStacks(army), UnitTemplate, UnitParent_Queue, ArmyType::Queue);
    // Set on every card each frame, because cards are reused: one that moves up gains the progress
    // bar, and one that is no longer first loses it.
    for (int i = 0; i < listOf_Queue.cards.Count(); i++)
        i == 0 ? listOf_Queue.cards[i]->OnSetProgress(army.TrainingSecondsLeft())
               : listOf_Queue.cards[i]->OnWaitForProgress();
    List<UnitRow::Stack> waiting;
    for (auto& unit : army.currentArmyData.waiting) waiting.Add({&unit, unit.amount, true});
    listOf_Waiting.Show(waiting, UnitTemplate, UnitParent_Waiting, ArmyType::Waiting);
    if (unitPlaceholder) unitPlaceholder->SetActive(listOf_Queue.cards.Empty() && waiting.Empty());
}
void UIRecruitBatchList::OnDisabled() {
    listOf_Queue.Clear();
    listOf_Waiting.Clear();
}
void UIRecruitBatchList::RemoveAll() { Army()->OnRemoveAllUnits(); }

// ---- The ready army

const List<UnitData>& UIReadyUnitsList::Units() const { return Army()->currentArmyData.units; }
void UIReadyUnitsList::OnFrame() {
    List<UnitRow::Stack> ready;
    for (auto& unit : Units())
        if (int left = unit.amount - GetRemovedUnit(unit.id); left > 0) ready.Add({&unit, left, false});
    listOf_Ready.Show(ready, UnitTemplate, UnitParent, ArmyType::Ready);
    // Show can make new cards, which don't know their list yet; they need it for the edit mode and
    // for noting removals.
    for (auto& card : listOf_Ready.cards) card->readyUnitsList = this;
    UnitParent->Parent()->SetActive(!ready.Empty());
    normalBar->SetActive(!edited);
    editBar->SetActive(edited);
}
void UIReadyUnitsList::OnDisabled() { listOf_Ready.Clear(); }

void UIReadyUnitsList::RemoveUnit(int id, int amount) {
    if (edited) RemovedUnits.Need(id) += amount;
}
void UIReadyUnitsList::Cancel() {
    edited = false;
    // The army itself was not touched by the notes, so dropping them brings the full amounts back.
    RemovedUnits.Clear();
    RefreshWindow();
}
void UIReadyUnitsList::Save() {
    edited = false;
    // The notes are emptied before anything is removed; otherwise they would be subtracted again
    // from the already smaller stacks.
    for (auto& [id, amount] : std::exchange(RemovedUnits, {})) {
        auto unit = Units().Find([id = id](auto& each) { return each.id == id; });
        // The army may have changed during editing, so 5 noted with 3 left removes 3. The id is
        // copied because the removal may erase the unit that holds it.
        if (unit) Remove(id, std::string(unit->uniqID), std::min(amount, unit->amount));
    }
}
void UIReadyUnitsList::Remove(int id, const std::string& uniqId, int amount) {
    // The server is told only after the local removal succeeded.
    if (amount < 1 || !Army()->OnRemoveUnit(amount, uniqId, ArmyType::Ready)) return;
    Network::Connector()->RequestRemoveReadyUnits(id, amount);
    RefreshWindow();
}
void UIReadyUnitsList::RemoveAllUnit() {
    auto removeAll = [this](bool yes) {
        if (!yes) return;
        RemovedUnits.Clear();
        // Walks over a copy, since Remove changes the list that Units refers to.
        for (auto& unit : List(Units())) Remove(unit.id, unit.uniqID, unit.amount);
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "ok", "cancel", Words("title_confirm_remove_unit"), Words("desc_confirm_remove_unit"), Bound(this, removeAll),
        ValidationType::ValidationBlueButton, 0, false, ValidationFontStyle::RajdhaniMedium);
}
