/*
 * Declares a list that keeps one of its buttons chosen, and a small component that shows or hides
 * a selection marker. The list holds the buttons and the current choice, and reports a new choice
 * through OnSelectAction.
 */
#pragma once
#include "game/Game.h"

class UIGameButton;

// Buttons of which one is chosen: languages, flags, chat rooms.
class UISelectableList : public Component {
public:
    List<Ref<UIGameButton>> _buttons;
    // Has to be set again after ClearAll, which empties it.
    std::function<void(Ptr<UIGameButton>)> OnSelectAction;
    Ref<UIGameButton> _currentSelection;
    // Lets AddItem choose the first child as long as nothing is chosen.
    bool needToEnsureSelection = true;
    bool ignoreFirstElement = false;   // `ClearAll` keeps the first child
    bool _initChildrenStatic = false;  // takes the buttons that stand in it already

    const List<Ref<UIGameButton>>& Buttons() const { return _buttons; }
    Ptr<UIGameButton> CurrentSelection() const { return _currentSelection; }
    void AddItem(Ptr<UIGameButton> button);
    void InsertItem(int index, Ptr<UIGameButton> button);
    void OnItemSelect(Ptr<UIGameButton> button);
    void OnItemDeselect(Ptr<UIGameButton> button);
    void OnClearSelection();
    void OnSelectionChanged();
    void SelectFirstActive();
    void EnsureSelection();
    void ClearAll();
    // The scene objects, the choice and the callback stay as they are.
    void ClearListOnly() { _buttons.Clear(); }

    void OnCreated() override;

private:
    void SetUp(Ptr<UIGameButton> button);
};

class UISelectableMini : public Component {
public:
    Ref<SceneObject> SelectionMarker;

    bool Active() const { return SelectionMarker->IsSelfActive(); }
    void SetActive(bool active) { SelectionMarker->SetActive(active); }
};
