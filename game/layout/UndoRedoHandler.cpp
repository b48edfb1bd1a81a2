#include "game/layout/UndoRedoHandler.h"

FIELDS(LayoutEdited, isEdited)
FIELDS(UndoRedoData, layout)

UndoRedoHandler::UndoRedoHandler(const Shared<UndoRedoData>& initial) { redoStack = cacheRedoStack = {initial}; }

static Shared<UndoRedoData> Pop(UndoRedoHandler::Stack& stack) {
    auto top = stack.Last();
    stack.RemoveAt(stack.Count() - 1);
    return top;
}
void UndoRedoHandler::Insert(const Shared<UndoRedoData>& state) {
    cacheUndoStack = undoStack;
    cacheRedoStack = redoStack;
    undoStack.Add(Pop(redoStack));
    redoStack = {state};
}
Shared<UndoRedoData> UndoRedoHandler::GetPre() {
    if (undoStack.Empty()) return {};
    redoStack.Add(Pop(undoStack));
    return redoStack.Last();
}
Shared<UndoRedoData> UndoRedoHandler::GetNext() {
    if (redoStack.Count() < 2) return {};
    undoStack.Add(Pop(redoStack));
    return redoStack.Last();
}
void UndoRedoHandler::Revert() {
    if (cacheRedoStack.Empty()) return;  // there is always a present state
    undoStack = std::exchange(cacheUndoStack, {});
    redoStack = std::exchange(cacheRedoStack, {});
}
void UndoRedoHandler::Clear() {
    for (auto* stack : {&undoStack, &redoStack, &cacheUndoStack, &cacheRedoStack}) stack->Clear();
}
