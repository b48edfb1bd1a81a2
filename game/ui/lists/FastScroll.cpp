#include "game/ui/lists/FastScroll.h"

FIELDS(FastScroll, _addPadding, _offset)
OPERATIONS(FastScroll, ScrollToBottom)

float FastScroll::CurrentContentOffset() const { return UNBUILT; }
void FastScroll::SetCurrentContentOffset(float offset) { UNBUILT; }
float FastScroll::ContentHeight() const { return UNBUILT; }
void FastScroll::Init(Ptr<IFastScrollable> controller, float spacing) { UNBUILT; }
void FastScroll::Init(Ptr<IFastScrollable> controller, const List<FastRect>& rects, float spacing) { UNBUILT; }
void FastScroll::AddRows(const List<float>& heights) { UNBUILT; }
void FastScroll::InsertRows(int index, const List<float>& heights) { UNBUILT; }
void FastScroll::RemoveRow(int index) { UNBUILT; }
int FastScroll::RemoveAllRows() { return UNBUILT; }
void FastScroll::RefreshContent() { UNBUILT; }
void FastScroll::UpdateRows() { UNBUILT; }
void FastScroll::ClearPosition() { UNBUILT; }
float FastScroll::GetRowPosition(int index) const { return UNBUILT; }
void FastScroll::ScrollTo(int index) { UNBUILT; }
void FastScroll::ScrollToBottom() { UNBUILT; }
void FastScroll::Clear() { UNBUILT; }
void FastScroll::ClearVisible() { UNBUILT; }
void FastScroll::SetRectPosition(Ptr<UIRect> row, int index) { UNBUILT; }
List<UIRect*> FastScroll::GetVisibleItems() const { return UNBUILT; }
Ptr<UIRect> FastScroll::GetObjectIfVisible(int index) const { return UNBUILT; }
