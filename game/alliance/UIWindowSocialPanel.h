#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

class UIWindowSocialPanel : public UIWindow {
public:
    Ref<UIGameButton> createFamilyButton;

    UIWindowSocialPanel() { viewAssetPath = "ui/alliance/UIWindowSocialPanel"; }
    void OnOpenClan();
    void OnOpenTopFamilies();
    void OnOpenTopPlayers();
    void OnCreateClan();
    void OnOpenBattleReports() {}
};
