/*
 * Lets the player pick ready units and donate them to a family member. Units stand in two groups
 * of rows, available and assigned, and a touch moves one unit from one group to the other. The
 * rows themselves are the only record of the choice: totals, limits and the final request are all
 * computed from the assigned rows. The army is reduced only after the server has accepted the
 * donation.
 */
#include "game/alliance/UIPopupSendTroops.h"

#include "game/alliance/UnitDonations.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/UIUnit.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/ProfileRecords.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"

FIELDS(UIPopupSendTroops, BASE(UIWindow))
FIELDS(UISendTroopsView, BASE(UIView), _templateAviable, _templateAssigned, _txtDonationLimit, _txtCapacity)
OPERATIONS(UISendTroopsView, OnButtonDonate)

void UIPopupSendTroops::Open(const Shared<UnitDonationStatus>& status) {
    this->status = status;
    Open();
}
void UIPopupSendTroops::RefreshForChanges() {
    // Refresh reads the status through Status(), which dereferences it, hence the check here.
    if (auto shown = ViewInstance<UISendTroopsView>(); shown && isOpen() && status) shown->Refresh();
}

// Those that were made from the sample and hold units.
static List<UIUnitInfoButton*> Rows(Ptr<UIUnitInfoButton> sample) {
    List<UIUnitInfoButton*> rows;
    // Rows are found as siblings of their sample. One whose amount has fallen to 0 is left out, so
    // RowFor makes a new row and doesn't reuse it.
    for (auto* child : sample->Object()->Parent()->Children())
        if (auto row = child->Get<UIUnitInfoButton>(); row && row != sample && row->Data.amount > 0) rows.Add(row);
    return rows;
}

const UnitDonationStatus& UISendTroopsView::Status() const { return *controller->As<UIPopupSendTroops>()->status; }

void UISendTroopsView::OnOpen() {
    UIView::OnOpen();
    for (auto& sample : {_templateAviable, _templateAssigned}) sample->Object()->SetActive(false);
    // Without a status the window stays without rows, and Refresh must not run.
    if (!controller->As<UIPopupSendTroops>()->status) return;
    auto army = Managers::Recruitment();
    for (auto& ready : army->currentArmyData.units) {
        CharacterInfo unit;
        unit.id = ready.id;
        unit.level = army->OnGetUnitLevel(ready.id);
        RowFor(unit, _templateAviable)->AddUnits(ready.amount);
    }
    Refresh();
}
void UISendTroopsView::Refresh() {
    auto [room, units] = GetCurrentDonationStats();
    // With 20 used, 30 free and assigned rows that take up 10, this reads "30/50".
    _txtCapacity->SetText(Format("{0}/{1}", room, Status().usedCapacity + Status().freeCapacity));
    _txtDonationLimit->SetText(Format("{0}/{1}", units, Status().maxDonations));
}
std::pair<int, int> UISendTroopsView::GetCurrentDonationStats() const {
    int room = Status().usedCapacity, units = Status().donationsMade;
    for (auto* row : Rows(_templateAssigned)) {
        room += row->TotalCapacity();
        units += row->Data.amount;
    }
    return {room, units};
}

void UISendTroopsView::AddTroop(Ptr<UIUnitInfoButton> row) {
    auto [room, units] = GetCurrentDonationStats();
    // Filling the capacity exactly is allowed. With 40 used, 10 free and 5 already assigned, a
    // unit that takes 5 gives 45 + 5 = 50 and passes, and the next is refused without a message.
    // The limit on the number of units does give a warning.
    if (room + row->capacityPerUnit > Status().usedCapacity + Status().freeCapacity) return;
    if (units >= Status().maxDonations) return SystemMessages::AddWarningMessage(Words("w_donationLimitTitle"));
    TransferTroop(row, _templateAssigned);
}
void UISendTroopsView::RemoveTroop(Ptr<UIUnitInfoButton> row) { TransferTroop(row, _templateAviable); }
void UISendTroopsView::TransferTroop(Ptr<UIUnitInfoButton> row, Ptr<UIUnitInfoButton> targetTemplate) {
    // The target row is found and filled first, while the source row still holds the unit.
    RowFor(row->Data, targetTemplate)->AddUnits(1);
    row->AddUnits(-1);
    Refresh();
}
Ptr<UIUnitInfoButton> UISendTroopsView::RowFor(const CharacterInfo& unit, Ptr<UIUnitInfoButton> sample) {
    for (auto* row : Rows(sample))
        if (row->Data.CanStack(unit)) return row;
    auto row = SceneObject::CopyOf(sample, sample->Object()->Parent());
    row->Object()->SetActive(true);
    // A new row starts at 0 because the callers add the units themselves. Moving one unit out of a
    // row of 8 must give a row of 1, not 9.
    CharacterInfo none = unit;
    none.amount = 0;
    row->Init(none);
    // The group decides what a touch does: available rows assign a unit, assigned rows give it
    // back.
    row->customEvent.Add(this,
                         sample == _templateAviable ? &UISendTroopsView::AddTroop : &UISendTroopsView::RemoveTroop);
    return row;
}

void UISendTroopsView::OnButtonDonate() {
    List<CharacterInfo> units;
    int amount = 0;
    for (auto* row : Rows(_templateAssigned)) {
        units.Add(row->Data);
        amount += row->Data.amount;
    }
    if (units.Empty()) return SystemMessages::AddWarningMessage(Words("w_cantDonateNothing"));
    // Captures the units and their sum by value and nothing of the view, as the window has already
    // been left through Back() by the time an answer is handled.
    auto given = [units, amount](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        for (auto& unit : units) Managers::Recruitment()->OnRemoveReadyUnit(unit.id, unit.amount);
        if (auto& donated = Player::Current()->unitDonations) donated->donated += amount;
        UIUnitDonate::TakeThanks(answer);
        SystemMessages::AddMessage(Words("donation_done", amount));
    };
    HandledNetworkAsyncRequests::DonateUnits(Status().user_id, units, Free(given));
    controller->Back();
}
