#include "game/army/upgrades/UIWindowUpgradeOverview.h"

FIELDS(UIWindowUpgradeOverview, BASE(UITabbedWindow), backgroundImage)
void UIWindowUpgradeOverview::Open() { UITabbedWindow::Open(); }
