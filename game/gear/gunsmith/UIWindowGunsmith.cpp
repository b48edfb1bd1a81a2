#include "game/gear/gunsmith/UIWindowGunsmith.h"

#include "game/gear/gunsmith/GenericGunsmith.h"
#include "game/gear/gunsmith/UIGunsmithCrafting.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UITextWithIcon, text, icon)
FIELDS(UIGunsmithItemContainer, label)
FIELDS(UIGunsmithAttachmentList, _tabs, _gInventory)
OPERATIONS(UIGunsmithAttachmentList, Init, InitItems, SelectVisible, RefreshSelectedData, OnInventoryNeedsRefresh,
           ScrollTo, HighlightConentTab, ScrollToBottom)
FIELDS(UIGunsmithView, BASE(UIView), _tabs, noContentPanel, upgradePanel, craftingPanel, _materialIndicators,
       _upgradeBackground, _craftingBackground)
OPERATIONS(UIGunsmithView, Initialize, ReOpen, RefreshMaterials, ToggleContent)
FIELDS(UIWindowGunsmith, BASE(UIWindow))
OPERATIONS(UIWindowGunsmith, ToggleContent, RefreshMaterials)

void UITextWithIcon::Set(const std::string& text, Ptr<Sprite> sprite) { UNBUILT; }
void UIGunsmithAttachmentList::SetCurrentData(const Shared<AttachmentServerData>& data) { UNBUILT; }
List<UICapoAttachment*> UIGunsmithAttachmentList::VisibleButtons() const { return UNBUILT; }
void UIGunsmithAttachmentList::Init(bool resetScroll) { UNBUILT; }
void UIGunsmithAttachmentList::InitItems() { UNBUILT; }
void UIGunsmithAttachmentList::OnItemSelect(const Shared<AttachmentServerData>& data) { UNBUILT; }
void UIGunsmithAttachmentList::SelectWhere(std::function<bool(const Shared<AttachmentServerData>&)> predicate) {
    UNBUILT;
}
void UIGunsmithAttachmentList::SelectVisible() { UNBUILT; }
void UIGunsmithAttachmentList::RefreshSelectedData() { UNBUILT; }
void UIGunsmithAttachmentList::OnInventoryNeedsRefresh() { UNBUILT; }
void UIGunsmithAttachmentList::ExtraItemAction(Ptr<UICapoAttachment> button) { UNBUILT; }
void UIGunsmithAttachmentList::ScrollTo(int type) { UNBUILT; }
void UIGunsmithAttachmentList::HighlightConentTab() { UNBUILT; }
void UIGunsmithAttachmentList::ScrollToBottom() { UNBUILT; }
bool UIGunsmithView::HasAnyGear() const { return UNBUILT; }
void UIGunsmithView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIGunsmithView::Initialize() { UNBUILT; }
void UIGunsmithView::ReOpen() { UNBUILT; }
void UIGunsmithView::RefreshMaterials() { UNBUILT; }
void UIGunsmithView::ToggleContent(int index) { UNBUILT; }
void UIGunsmithView::Open(const Shared<CollectionItem>& item) { UNBUILT; }
void UIGunsmithView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
Ptr<UIGunsmithUpgrade> UIWindowGunsmith::upgradePanel() { return UNBUILT; }
Ptr<UIGunsmithCrafting> UIWindowGunsmith::craftingPanel() { return UNBUILT; }
void UIWindowGunsmith::Open(const Shared<CollectionItem>& item) { UNBUILT; }
void UIWindowGunsmith::ToggleContent(int index) { UNBUILT; }
void UIWindowGunsmith::RefreshMaterials() { UNBUILT; }
