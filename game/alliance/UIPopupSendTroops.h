/*
 * Declares the window for donating units and its view. The window holds the receiver's donation
 * status, and the view reads it from there each time and keeps no copy.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIUnitInfoButton;
struct CharacterInfo;
struct UnitDonationStatus;

// Gives a member several units at once.
class UIPopupSendTroops : public UIWindow {
public:
    // Null until the overload of Open below has been given one; the view checks for that before it
    // makes rows.
    Shared<UnitDonationStatus> status;

    UIPopupSendTroops() {
        viewAssetPath = "ui/alliance/UISendTroopsView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    using UIWindow::Open;
    void Open(const Shared<UnitDonationStatus>& status);
    void RefreshForChanges() override;
};

class UISendTroopsView : public UIView {
public:
    Ref<UIUnitInfoButton> _templateAviable, _templateAssigned;
    Ref<Label> _txtDonationLimit, _txtCapacity;

    void OnOpen() override;
    void Refresh();
    void AddTroop(Ptr<UIUnitInfoButton> row);
    void RemoveTroop(Ptr<UIUnitInfoButton> row);
    std::pair<int, int> GetCurrentDonationStats() const;  // capacity used, units given
    void OnButtonDonate();

private:
    const UnitDonationStatus& Status() const;
    void TransferTroop(Ptr<UIUnitInfoButton> row, Ptr<UIUnitInfoButton> targetTemplate);
    // Returns a row of the sample's group that the unit can stack on, or makes an empty one.
    Ptr<UIUnitInfoButton> RowFor(const CharacterInfo& unit, Ptr<UIUnitInfoButton> sample);
};
