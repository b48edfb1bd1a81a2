#pragma once
#include "game/ui/windows/UIWindow.h"

class UiLayoutItem;

// A designer's slots for layouts on this device.
class UIWindowLayoutEditor : public UIWindow {
public:
    UIWindowLayoutEditor() {
        viewAssetPath = "ui/basescreens/UILayoutSlotsView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};

class UILayoutSlotsView : public UIView {
public:
    List<Ref<UiLayoutItem>> layoutItems;

    void OnOpen() override;
};

class UiLayoutItem : public Component {
public:
    Ref<Label> headerText;
    std::string mapName;

    void OnEdit();
    void OnSave();  // the base as it stands
};
