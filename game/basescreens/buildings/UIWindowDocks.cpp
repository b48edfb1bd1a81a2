/*
 * Builds one card per dock by cloning a template and shows a button for the next ship. The window
 * passes the dock level to its view, which looks up the scene's DeliveryArea and fills the list.
 * The view then reconsiders the button each frame and destroys the clones on close.
 */
#include "game/basescreens/buildings/UIWindowDocks.h"

#include "game/basescreens/layouts/UIWindowDeliveryInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/districts/DeliveryArea.h"
#include "game/worldentry/districts/DockItem.h"

FIELDS(UIWindowDocks, BASE(UIWindow))
FIELDS(UIDocksView, BASE(UIView), dockItemTemplate, nextShip)
OPERATIONS(UIDocksView, OnNextShip)

void UIWindowDocks::Open(int dockLevel) {
    UIWindow::Open();
    if (auto view = ViewInstance<UIDocksView>()) view->Init(dockLevel);
}

static void RemoveDocks(UIDocksView& view) {
    for (auto& dock : view.listOfItems)
        if (dock) dock->Object()->Destroy();
    view.listOfItems.Clear();
}
void UIDocksView::Init(int level) {
    constexpr int Docks = 6;
    delivery_ = SceneObject::FindAny<DeliveryArea>();
    // Earlier clones go first, so that a second Init doesn't add six more cards beside the old
    // ones.
    RemoveDocks(*this);
    // Without a template the loop never starts and the list stays empty.
    for (int i = 0; i < Docks && dockItemTemplate; i++) {
        auto dock = SceneObject::CopyOf(dockItemTemplate, dockItemTemplate->Object()->Parent());
        dock->Object()->SetActive(true);
        dock->OnInit(i, level);
        listOfItems.Add(dock);
    }
}
void UIDocksView::OnFrame() {
    UIView::OnFrame();
    nextShip->Object()->SetActive(delivery_ && delivery_->IsDockFixed() && !delivery_->GiftAviable());
}
void UIDocksView::OnNextShip() {
    // Opens on the level after the current one: at dock level 2 it shows level 3.
    if (delivery_) GameUI::GetWindow<UIWindowDeliveryInfo>()->Open(delivery_->CurrentDockLvl + 1);
}
void UIDocksView::OnClose() {
    UIView::OnClose();
    RemoveDocks(*this);
}
