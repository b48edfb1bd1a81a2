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

class UIWindowGunsmith;

class UITextWithIcon : public Component {
public:
    Ref<Label> text;
    Ref<Image> icon;

    void Set(const std::string& text, Ptr<Sprite> sprite);
};

class UIGunsmithItemContainer : public Component {
public:
    Ref<Label> label;
};

// Every gear piece by hero class and slot; one of them is what the gunsmith works on.
class UIGunsmithAttachmentList : public Component {
public:
    Ref<UITabs> _tabs;
    Ref<GenericGunsmith> _gInventory;
    Ref<UIWindowGunsmith> _gunsmith;
    int _comparisonRating = 0;
    Shared<AttachmentServerData> _currentData;

    const Shared<AttachmentServerData>& CurrentData() const { return _currentData; }
    void SetCurrentData(const Shared<AttachmentServerData>& data);
    List<UICapoAttachment*> VisibleButtons() const;
    void Init(bool resetScroll);
    void InitItems();
    void OnItemSelect(const Shared<AttachmentServerData>& data);
    void SelectWhere(std::function<bool(const Shared<AttachmentServerData>&)> predicate);
    void SelectVisible();
    void RefreshSelectedData();
    void OnInventoryNeedsRefresh();
    void ExtraItemAction(Ptr<UICapoAttachment> button);
    void ScrollTo(int type);
    void HighlightConentTab();
    void ScrollToBottom();
    void ClearAll() {}
};

class UIGunsmithView : public UIView {
public:
    Ref<UITabs> _tabs;  // upgrade, crafting
    Ref<SceneObject> noContentPanel;
    Ref<UIGunsmithUpgrade> upgradePanel;
    Ref<UIGunsmithCrafting> craftingPanel;
    List<Ref<UIItemCounter>> _materialIndicators;
    Ref<CanvasGroup> _upgradeBackground, _craftingBackground;

    bool HasAnyGear() const;
    void OnOpen() override;
    void Initialize();
    void ReOpen();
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
    void Open() override { UIWindow::Open(); }
    void Open(const Shared<CollectionItem>& item);
    void ToggleContent(int index);
    void RefreshMaterials();
    void Close() override { UIWindow::Close(); }
};
