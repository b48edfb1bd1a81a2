/*
 * Declares the gunsmith window, its view with two tabs, and the list of gear pieces. The window
 * owns no content: its methods look up the current view and pass the call on. The view switches
 * between panels, and the list keeps the chosen piece that the upgrade panel works on.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class GenericGunsmith;
class UICapoAttachment;
class UIGunsmithCrafting;
class UIGunsmithUpgrade;
class UIItemCounter;
class UITabs;
struct AttachmentServerData;
struct CollectionItem;

// Every gear piece by hero class and slot; one of them is what the gunsmith works on.
class UIGunsmithAttachmentList : public Component {
public:
    Ref<UITabs> _tabs;  // one for each class
    Ref<GenericGunsmith> _gInventory;
    // Null when there are no pieces. Tiles are matched to it by pointer, so it has to be one of
    // the objects in _gInventory.
    Shared<AttachmentServerData> _currentData;

    const Shared<AttachmentServerData>& CurrentData() const { return _currentData; }
    void Init(bool resetScroll);
    void OnItemSelect(const Shared<AttachmentServerData>& data);
    void SelectWhere(std::function<bool(const Shared<AttachmentServerData>&)> predicate);
    void RefreshSelectedData();
    void ScrollToBottom();

private:
    void AddClasses();
    void Look(Ptr<UICapoAttachment> button);
};

// ToggleContent keeps the active tab and the visible panel in step, so panels shouldn't be
// switched on or off elsewhere.
class UIGunsmithView : public UIView {
public:
    Ref<UITabs> _tabs;  // upgrade, crafting
    Ref<SceneObject> noContentPanel;
    Ref<UIGunsmithUpgrade> upgradePanel;
    Ref<UIGunsmithCrafting> craftingPanel;
    List<Ref<UIItemCounter>> _materialIndicators;

    void OnOpen() override;
    void RefreshMaterials();
    void ToggleContent(int index);
    void Open(const Shared<CollectionItem>& item);
    void OnClose() override;
};

// Where the player works on gear.
class UIWindowGunsmith : public UIWindow {
public:
    UIWindowGunsmith() { viewAssetPath = "ui/gear/UIGunsmithView"; }
    Ptr<UIGunsmithUpgrade> upgradePanel();
    Ptr<UIGunsmithCrafting> craftingPanel();
    using UIWindow::Open;
    void Open(const Shared<CollectionItem>& item);
    void RefreshMaterials();
    // Keeps an unfinished dismantling or recalibration; otherwise the active tab is set up again.
    void RefreshForChanges() override;
};
