/*
 * A window whose own part is a title; opening and refreshing it do nothing here.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowLaboratory : public UIWindow {
public:
    Ref<Label> textTitle;

    UIWindowLaboratory() { viewAssetPath = "ui/army/UIWindowLaboratory"; }
    void Open() override {}
    void Refresh() {}
    void SetTitle(const std::string& title);
};
