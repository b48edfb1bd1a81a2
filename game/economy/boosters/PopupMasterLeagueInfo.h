/*
 * Declares a popup whose Initialize marks it as seen and returns it, so calls can be chained.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Explains the diamond and master leagues.
class PopupMasterLeagueInfo : public UIWindow {
public:
    Ref<Label> title;
    Ref<SceneObject> bottomContentParent;

    PopupMasterLeagueInfo();
    static bool WasSeen();
    Ptr<PopupMasterLeagueInfo> Initialize(bool openedByAttack);
    void InitView(Ptr<UIView> view) override;
};
