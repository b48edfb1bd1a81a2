/*
 * Keeps one button of a list chosen and tells a callback when the choice changes. Added buttons
 * are made children of the list and report their presses through customEvent to OnItemSelect,
 * which repaints the old and the new button before the callback runs.
 */
#include "game/ui/widgets/UISelectableList.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UISelectableList, needToEnsureSelection, ignoreFirstElement, _initChildrenStatic)
FIELDS(UISelectableMini, SelectionMarker)

void UISelectableList::AddItem(Ptr<UIGameButton> button) {
    _buttons.Add(button);
    SetUp(button);
    if (needToEnsureSelection) EnsureSelection();
}
// Unlike AddItem, this does not choose a button when none is chosen.
void UISelectableList::InsertItem(int index, Ptr<UIGameButton> button) {
    _buttons.Insert(std::max(std::min(index, _buttons.Count() - 1), 0), button);
    SetUp(button);
}
void UISelectableList::SetUp(Ptr<UIGameButton> button) {
    button->Object()->SetActive(true);
    OnItemDeselect(button);
    button->Object()->SetParent(Object(), false);
    button->Object()->SetLocalScale(1);
    button->customEvent.Add(this, [this, item = Ref<UIGameButton>(button)] { OnItemSelect(item); });
}

void UISelectableList::OnItemSelect(Ptr<UIGameButton> button) {
    // Pressing the chosen button again neither repaints it nor repeats the callback.
    if (_currentSelection == button) return;
    if (_currentSelection) OnItemDeselect(_currentSelection);
    _currentSelection = button;
    button->SetVisualState(UIGameButton::ButtonState::Selected);
    OnSelectionChanged();
}
// Changes only the look; the callers take care of _currentSelection.
void UISelectableList::OnItemDeselect(Ptr<UIGameButton> button) {
    button->SetVisualState(UIGameButton::ButtonState::Deselected);
}
// The callback is not told that the choice is gone.
void UISelectableList::OnClearSelection() {
    if (_currentSelection) OnItemDeselect(_currentSelection);
    _currentSelection = nullptr;
}
void UISelectableList::OnSelectionChanged() {
    // The copy keeps the function alive while it runs, because ClearAll replaces OnSelectAction.
    if (auto tell = OnSelectAction) tell(_currentSelection);  // it may empty the list
}
void UISelectableList::SelectFirstActive() {
    for (auto& button : _buttons)
        if (button && button->Object()->IsSelfActive()) return OnItemSelect(button);
}
// Goes by the first child of the scene object, active or not, whereas SelectFirstActive goes by
// the order of _buttons.
void UISelectableList::EnsureSelection() {
    if (_currentSelection || Object()->ChildCount() == 0) return;
    if (auto first = Object()->FirstChild()->Get<UIGameButton>()) OnItemSelect(first);
}

void UISelectableList::ClearAll() {
    _buttons.Clear();
    OnSelectAction = {};
    List<SceneObject*> children = Object()->Children();
    for (int i = ignoreFirstElement ? 1 : 0; i < children.Count(); i++) children[i]->Destroy();
    // A kept first child may be the chosen button; it is still alive and so stays chosen.
    if (_currentSelection && !_currentSelection->IsAlive()) _currentSelection = nullptr;
}
void UISelectableList::OnCreated() {
    if (!_initChildrenStatic) return;
    for (auto* button : Object()->GetAllBelow<UIGameButton>()) AddItem(button);
}
