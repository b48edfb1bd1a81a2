#pragma once
#include "game/ui/windows/UIWindow.h"

class UIUnitInfoButton;
struct CharacterInfo;
struct UnitDonationStatus;

// Gives several units at once.
class UIPopupSendTroops : public UIWindow {
public:
    Ref<UIUnitInfoButton> _templateAviable, _templateAssigned;
    Ref<Label> _txtDonationLimit, _txtCapacity;

    std::string _userId;
    int _startingCapacity = 0, _maxCapacity = 100, _donationsMade = 0, _maxDonations = 5;

    UIPopupSendTroops() { viewAssetPath = "ui/alliance/UIPopupSendTroops"; }
    void OnCreated() override;
    using UIWindow::Open;
    void Open(const Shared<UnitDonationStatus>& status);
    void Init(const List<CharacterInfo>& units);
    void Refresh();
    void AddTroop(Ptr<UIUnitInfoButton> row);
    void RemoveTroop(Ptr<UIUnitInfoButton> row);
    void TransferTroop(Ptr<UIUnitInfoButton> row, Ptr<UIUnitInfoButton> targetTemplate, int amount);
    std::pair<int, int> GetCurrentDonationStats() const;  // capacity used, units given
    void OnButtonDonate();
    void Close() override;
};
