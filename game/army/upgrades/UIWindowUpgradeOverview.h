/*
 * A tabbed window whose opening also brings in an optional background image.
 */
#pragma once
#include "game/ui/windows/UITabbedWindow.h"

class UIWindowUpgradeOverview : public UITabbedWindow {
public:
    Ref<Image> backgroundImage;

    UIWindowUpgradeOverview() { viewAssetPath = "ui/army/UIWindowUpgradeOverview"; }
    void Open() override;
};
