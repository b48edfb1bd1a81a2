#include "game/layout/UndoRedoHandler.h"

FIELDS(LayoutEdited, isEdited)
FIELDS(UndoRedoData, layout)
FIELDS(UndoRedoHandler, undoStack, redoStack, cacheUndoStack, cacheRedoStack)

UndoRedoHandler::UndoRedoHandler(const Shared<UndoRedoData>& initial) {
    redoStack.Add(initial);
    cacheRedoStack = redoStack;
}
void UndoRedoHandler::Insert(const Shared<UndoRedoData>& state) { UNBUILT; }
Shared<UndoRedoData> UndoRedoHandler::GetPre() { return UNBUILT; }
Shared<UndoRedoData> UndoRedoHandler::GetNext() { return UNBUILT; }
void UndoRedoHandler::Revert() { UNBUILT; }
void UndoRedoHandler::Clear() { UNBUILT; }
