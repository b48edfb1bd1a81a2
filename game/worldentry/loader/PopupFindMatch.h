/*
 * A window that sets nothing but the path of its view.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class PopupFindMatch : public UIWindow {
public:
    PopupFindMatch() { viewAssetPath = "ui/worldentry/PopupFindMatch"; }
};
