#pragma once
#include "game/ui/windows/UIWindow.h"

// Explains the diamond and master leagues.
class PopupMasterLeagueInfo : public UIWindow {
public:
    Ref<Label> title;
    Ref<SceneObject> bottomContentParent;

    PopupMasterLeagueInfo() { viewAssetPath = "ui/economy/PopupMasterLeagueInfo"; }
    Ptr<PopupMasterLeagueInfo> Initialize(bool openedByAttack);
    void Close() override { UIWindow::Close(); }
};
