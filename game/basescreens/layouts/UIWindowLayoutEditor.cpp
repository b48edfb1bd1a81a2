#include "game/basescreens/layouts/UIWindowLayoutEditor.h"

FIELDS(UIWindowLayoutEditor, BASE(UIWindow), layoutItems)
FIELDS(UiLayoutItem, headerText)
OPERATIONS(UiLayoutItem, OnLoad, OnEdit, OnSave)

void UIWindowLayoutEditor::Open() {
    UIWindow::Open();
    UNBUILT;
}

void UiLayoutItem::OnEdit() { UNBUILT; }
void UiLayoutItem::OnSave() { UNBUILT; }
