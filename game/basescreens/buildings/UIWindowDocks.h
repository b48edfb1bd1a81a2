#pragma once
#include "game/ui/windows/UIWindow.h"

class DeliveryArea;
class DockItem;
class UIGameButton;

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
    Ref<UIGameButton> nextShip;  // while one is under way
    List<Ref<DockItem>> listOfItems;

    void Init(int level);
    void OnNextShip();
    void OnClose() override;
    void OnFrame() override;

private:
    Ref<DeliveryArea> delivery_;
};
