#pragma once
#include "game/layout/LayoutRecords.h"

// Whether the editor has greeted the player on this device.
struct LayoutEdited {
    bool isEdited = false;
};

struct UndoRedoData {
    List<Shared<WorldBuilderData>> layout;
};

// The history of one visit to the editor. The present state lies on top of `redoStack`, undone ones below it.
class UndoRedoHandler {
public:
    using Stack = List<Shared<UndoRedoData>>;  // the last is on top

    Stack undoStack, redoStack;

    explicit UndoRedoHandler(const Shared<UndoRedoData>& initial);
    void Insert(const Shared<UndoRedoData>& state);
    Shared<UndoRedoData> GetPre();  // none at the beginning, as the next at the end
    Shared<UndoRedoData> GetNext();
    bool CanGoBack() const { return !undoStack.Empty(); }
    bool CanGoOn() const { return redoStack.Count() > 1; }
};
