#pragma once
#include "game/ui/windows/UIWindow.h"

class DockItem;

// The six docks of the delivery area.
class UIWindowDocks : public UIWindow {
public:
    UIWindowDocks() { viewAssetPath = "ui/basescreens/UIDocksView"; }
    using UIWindow::Open;
    void Open(int dockLevel);
};

class UIDocksView : public UIView {
public:
    Ref<DockItem> dockItemTemplate;
    List<Ref<DockItem>> listOfItems;

    void Init(int level);
    void OnClose() override;
};
