#pragma once
#include "game/ui/windows/UIWindow.h"

class UiLayoutItem;

// A designer's slots for layouts on this device.
class UIWindowLayoutEditor : public UIWindow {
public:
    List<Ref<UiLayoutItem>> layoutItems;

    UIWindowLayoutEditor() { viewAssetPath = "ui/basescreens/UIWindowLayoutEditor"; }
    void Open() override;
};

class UiLayoutItem : public Component {
public:
    Ref<Label> headerText;
    std::string mapName;

    void Initialize(const std::string& map) { mapName = map; }
    void OnLoad() {}
    void OnEdit();
    void OnSave();
};
