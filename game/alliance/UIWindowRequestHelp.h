/*
 * Declares the window that holds the building in need of help, and the view that edits, checks and
 * sends the message.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

namespace Velmo {
class Building;
}  // namespace Velmo

// Asks the family to help with a building, in the player's words.
class UIWindowRequestHelp : public UIWindow {
public:
    // May be null; the view checks it before each use.
    Ref<Velmo::Building> selectedBuilding;

    using UIWindow::Open;
    UIWindowRequestHelp() {
        viewAssetPath = "ui/alliance/UIRequestHelpView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    void Open(Ptr<Velmo::Building> building);
};

class UIRequestHelpView : public UIView {
public:
    Ref<Label> textBuildingDesc, textBuildingTime;
    Ref<TextInput> inputField;
    // The seconds last seen by OnFrame, not a running clock.
    int secondsShown = 0;

    void OnOpen() override;
    void OnFrame() override;
    bool ValidateMessage();
    void OnSendRequest();
};
