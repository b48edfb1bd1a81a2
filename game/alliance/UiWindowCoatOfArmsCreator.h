/*
 * Declares a window that sets only its view path.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UiWindowCoatOfArmsCreator : public UIWindow {
public:
    UiWindowCoatOfArmsCreator() { viewAssetPath = "ui/alliance/UiWindowCoatOfArmsCreator"; }
};
