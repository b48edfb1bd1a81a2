/*
 * Moves states one at a time between two stacks, so a step back and a step forward cancel out
 * exactly.
 */
#include "game/layout/UndoRedoHandler.h"

FIELDS(LayoutEdited, isEdited)
FIELDS(UndoRedoData, layout)

UndoRedoHandler::UndoRedoHandler(const Shared<UndoRedoData>& initial) { redoStack = {initial}; }

static Shared<UndoRedoData> Pop(UndoRedoHandler::Stack& stack) {
    auto top = stack.Last();
    stack.RemoveAt(stack.Count() - 1);
    return top;
}
// Replacing the whole stack drops the undone states: after A, B, C and one step back, inserting D
// leaves A, B, D.
void UndoRedoHandler::Insert(const Shared<UndoRedoData>& state) {
    undoStack.Add(Pop(redoStack));
    redoStack = {state};
}
Shared<UndoRedoData> UndoRedoHandler::GetPre() {
    if (!CanGoBack()) return {};
    redoStack.Add(Pop(undoStack));
    return redoStack.Last();
}
Shared<UndoRedoData> UndoRedoHandler::GetNext() {
    if (!CanGoOn()) return {};
    undoStack.Add(Pop(redoStack));
    return redoStack.Last();
}
