/*
 * Collects the tab buttons from the children of TabsList when created, then marks the chosen one
 * and hands it to the subclass through OnButtonSelected.
 */
#include "game/ui/windows/UITabbedWindow.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UITabbedWindow, BASE(UIWindow), TabsList, UNSTORED(AllTabs))
OPERATIONS(UITabbedWindow, OnTabSelected)

void UITabbedWindow::OnCreated() {
    UIWindow::OnCreated();
    if (!TabsList) return;
    for (Ptr<SceneObject> child : TabsList->Children())
        if (auto tab = child->Get<UIGameButton>()) AllTabs.Add(tab);
}

void UITabbedWindow::Open() {
    UIWindow::Open();
    if (!AllTabs.Empty()) OnTabSelected(AllTabs[0]);
}

void UITabbedWindow::OnTabSelected(Ptr<UIGameButton> button) {
    // Choosing the current tab again does nothing, so a subclass isn't told twice in a row about
    // the same tab.
    if (button == currentTab) return;
    currentTab = button;
    for (auto& tab : AllTabs) {
        tab->SetVisualState(tab == button ? UIGameButton::ButtonState::Selected
                                          : UIGameButton::ButtonState::Deselected);
        if (tab == button) OnButtonSelected(button);
    }
}
