/*
 * A window that adds to UIWindow just the path of its view asset.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UITaskReward : public UIWindow {
public:
    UITaskReward() { viewAssetPath = "ui/events/UITaskReward"; }
};
