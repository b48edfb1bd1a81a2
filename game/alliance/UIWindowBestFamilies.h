/*
 * Declares the window that remembers the family touched last and the view that lists and draws
 * families. The memory lies in the window, and the view writes to it through its controller.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class FamilyInfoContainer;
struct FamilyInfo;
class UIFamilyTop;
struct HandledNetworkResponse;

class UIWindowBestFamilies : public UIWindow {
public:
    UIWindowBestFamilies() {
        viewAssetPath = "ui/alliance/UIBestFamiliesView";
        _showResouceBar = false;
    }
    // Null until a first answer has arrived, and again after GoBack.
    Shared<FamilyInfo> shown;  // the one that was touched last
    bool GoBack() override;
    void Close() override;
    void RefreshOnBack() override;
    void RefreshForChanges() override { RefreshOnBack(); }
};

// The best families, and the one that was touched.
class UIBestFamiliesView : public UIView {
public:
    Ref<UIFamilyTop> families;
    Ref<FamilyInfoContainer> familyInfoContainer;

    void OnOpen() override;
    void OnButtonBestPlayers();

private:
    void OnSquadDataReceived(HandledNetworkResponse& answer);
};
