#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

// A window with a row of tab buttons; opening it selects the first.
class UITabbedWindow : public UIWindow {
public:
    Ref<SceneObject> TabsList;
    List<Ref<UIGameButton>> AllTabs;
    Ref<UIGameButton> currentTab;

    void OnTabSelected(Ptr<UIGameButton> button);
    virtual void OnButtonSelected(Ptr<UIGameButton> button) {}

    void OnCreated() override;
    void Open() override;
};
