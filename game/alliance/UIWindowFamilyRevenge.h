#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
struct ServerChatResponse;

class UIWindowFamilyRevenge : public UIWindow {
public:
    Ref<Label> targetName, revengePrice;
    Ref<UIGameButton> revengeButton;

    Shared<ServerChatResponse> assignedData;

    UIWindowFamilyRevenge() { viewAssetPath = "ui/alliance/UIWindowFamilyRevenge"; }
    Ptr<UIWindowFamilyRevenge> Initialize(const Shared<ServerChatResponse>& data);
    void OnButtonRevenge();
};
