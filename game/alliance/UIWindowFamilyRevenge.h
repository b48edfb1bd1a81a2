#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
struct ServerChatResponse;

// Pays an attack on a member back, for a revenge coin.
class UIWindowFamilyRevenge : public UIWindow {
public:
    Shared<ServerChatResponse> assignedData;  // the line that tells of the attack

    UIWindowFamilyRevenge() {
        viewAssetPath = "ui/alliance/UIFamilyRevengeView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    Ptr<UIWindowFamilyRevenge> Initialize(const Shared<ServerChatResponse>& data);
};

class UIFamilyRevengeView : public UIView {
public:
    Ref<Label> targetName, revengePrice;
    Ref<UIGameButton> revengeButton;

    void OnOpen() override;
    void OnButtonRevenge();
};
