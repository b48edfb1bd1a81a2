#pragma once
#include "game/ui/windows/UIWindow.h"

// An older inbox, which nothing fills.
class UiWindowInbox : public UIWindow {
public:
    UiWindowInbox() { viewAssetPath = "ui/social/UiWindowInbox"; }
    void Open() override;
    void Close() override;
    bool GoBack() override;
};
