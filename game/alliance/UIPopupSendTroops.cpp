#include "game/alliance/UIPopupSendTroops.h"

FIELDS(UIPopupSendTroops, BASE(UIWindow), _templateAviable, _templateAssigned, _txtDonationLimit, _txtCapacity)
OPERATIONS(UIPopupSendTroops, OnButtonDonate)

void UIPopupSendTroops::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}
void UIPopupSendTroops::Open(const Shared<UnitDonationStatus>& status) { UNBUILT; }
void UIPopupSendTroops::Init(const List<CharacterInfo>& units) { UNBUILT; }
void UIPopupSendTroops::Refresh() { UNBUILT; }
void UIPopupSendTroops::AddTroop(Ptr<UIUnitInfoButton> row) { UNBUILT; }
void UIPopupSendTroops::RemoveTroop(Ptr<UIUnitInfoButton> row) { UNBUILT; }
void UIPopupSendTroops::TransferTroop(Ptr<UIUnitInfoButton> row, Ptr<UIUnitInfoButton> targetTemplate, int amount) {
    UNBUILT;
}
std::pair<int, int> UIPopupSendTroops::GetCurrentDonationStats() const { return UNBUILT; }
void UIPopupSendTroops::OnButtonDonate() { UNBUILT; }
void UIPopupSendTroops::Close() {
    UIWindow::Close();
    UNBUILT;
}
