#include "game/ui/widgets/UISelectableList.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UISelectableList, needToEnsureSelection, ignoreFirstElement, _initChildrenStatic)
FIELDS(UISelectableMini, SelectionMarker)

void UISelectableList::AddItem(Ptr<UIGameButton> button) { UNBUILT; }
void UISelectableList::InsertItem(int index, Ptr<UIGameButton> button) { UNBUILT; }
void UISelectableList::OnItemSelect(Ptr<UIGameButton> button) { UNBUILT; }
void UISelectableList::OnItemDeselect(Ptr<UIGameButton> button) {
    button->SetVisualState(UIGameButton::ButtonState::Deselected);
}
void UISelectableList::OnClearSelection() { UNBUILT; }
void UISelectableList::OnSelectionChanged() {
    if (OnSelectAction) OnSelectAction(_currentSelection);
}
void UISelectableList::SelectFirstActive() { UNBUILT; }
void UISelectableList::EnsureSelection() { UNBUILT; }
void UISelectableList::ClearAll() { UNBUILT; }
void UISelectableList::OnCreated() { UNBUILT; }
void UISelectableList::SetUp(Ptr<UIGameButton> button) { UNBUILT; }
