#include "game/ui/lists/FastScroll.h"

FIELDS(FastScroll, _addPadding, _offset)
OPERATIONS(FastScroll, ScrollToBottom)

// ---- Where things are ----------------------------------------------------------------------------------------------

float FastScroll::CurrentContentOffset() const {
    return _scroll->Content()->AnchoredPosition().y * float(-_posMultipleir);
}
void FastScroll::SetCurrentContentOffset(float offset) {
    _scroll->Content()->SetAnchoredPosition({0, -offset * float(_posMultipleir)});
}
float FastScroll::ContentHeight() const { return std::abs(_scroll->Viewport()->Height()); }
float FastScroll::GetRowPosition(int index) const { return (_padding + _rects[index].yMin) * float(_posMultipleir); }
void FastScroll::SetRectPosition(Ptr<UIRect> row, int index) {
    row->SetAnchoredPosition({0, GetRowPosition(index)});
    row->SetSizeDelta({0, _rects[index].height});
}
float FastScroll::NextTop() const { return _rects.Empty() ? 0 : _rects.Last().yMax() + _spacing; }

// ---- Rows come and go ----------------------------------------------------------------------------------------------

void FastScroll::Init(Ptr<IFastScrollable> controller, float spacing) {
    _scroll = Get<ScrollView>();
    _scroll->changed.RemoveAll();
    _scroll->changed.Add(this, &FastScroll::OnValueChanged);
    _rects.Clear();
    _controller = controller;
    _spacing = spacing;
    _posMultipleir = _scroll->Content()->Pivot().y < 0.5f ? 1 : -1;
    _firstRowIndex = 0;
    _visibleRows.emplace();
}
void FastScroll::Init(Ptr<IFastScrollable> controller, const List<FastRect>& rects, float spacing) {
    Init(controller, spacing);
    List<float> heights;
    for (auto& rect : rects) heights.Add(rect.height);
    AddRows(heights);
    RefreshContent();
}

void FastScroll::AddRows(const List<float>& heights) { InsertRows(_rects.Count(), heights); }
void FastScroll::InsertRows(int index, const List<float>& heights) {
    ClearVisible();
    bool last = index == _rects.Count();
    float top = last ? NextTop() : _rects[index].yMin, next = top;
    List<FastRect> after(_rects.begin() + index, _rects.end());
    _rects.RemoveRange(index, after.Count());
    for (float height : heights) {
        _rects.Add({next, height});
        next += height + _spacing;
    }
    for (auto& rect : after) rect.yMin += next - top;
    _rects.AddRange(after);
    // What is looked at stays in place.
    if (!last && CurrentContentOffset() > top + 30) SetCurrentContentOffset(CurrentContentOffset() + next - top);
}
void FastScroll::RemoveRow(int index) {
    ClearVisible();
    FastRect removed = _rects[index];
    _rects.RemoveAt(index);
    float gone = removed.height + _spacing;
    for (int i = index; i < _rects.Count(); i++) _rects[i].yMin -= gone;
    if (CurrentContentOffset() > removed.yMin) SetCurrentContentOffset(CurrentContentOffset() - gone);
}
int FastScroll::RemoveAllRows() {
    int count = _rects.Count();
    ClearVisible();
    _rects.Clear();
    return count;
}

void FastScroll::RefreshContent() {
    if (_rects.Empty()) return;
    float total = _rects.Last().yMax(), view = ContentHeight();
    float padding = _addPadding ? std::max(view - total, 0.0f) : 0;
    if (padding != _padding) ClearVisible();
    _padding = padding;
    _scroll->Content()->SetSizeDelta({0, total + padding + _offset.bottom});
    UpdateRows();
}

// ---- What is seen --------------------------------------------------------------------------------------------------

void FastScroll::UpdateRows() {
    if (!_visibleRows) return;
    float from = CurrentContentOffset(), to = from + ContentHeight();
    int first = _rects.FindIndex([&](const FastRect& row) { return row.yMax() >= from; });
    if (first < 0) return;
    int last = first;
    while (last + 1 < _rects.Count() && _rects[last + 1].yMin <= to) last++;

    int oldFirst = _firstRowIndex, oldLast = oldFirst + int(_visibleRows->size()) - 1;
    bool apart = first > oldLast || last < oldFirst;
    if (apart) {
        ClearVisible();
        oldFirst = first;
        oldLast = first - 1;
    }
    _firstRowIndex = first;
    for (; oldFirst < first; oldFirst++) ReturnFront(oldFirst);
    for (; oldLast > last; oldLast--) ReturnBack(oldLast);
    while (oldFirst > first) _visibleRows->push_front(MakeRow(--oldFirst));
    while (oldLast < last) _visibleRows->push_back(MakeRow(++oldLast));
}
Ref<UIRect> FastScroll::MakeRow(int index) {
    Ref<UIRect> row = _controller->InitRow(index);
    SetRectPosition(row, index);
    return row;
}
void FastScroll::ReturnFront(int index) {
    Ref<UIRect> row = _visibleRows->front();
    _visibleRows->pop_front();
    if (row) _controller->ReturnRow(index, row);
}
void FastScroll::ReturnBack(int index) {
    Ref<UIRect> row = _visibleRows->back();
    _visibleRows->pop_back();
    if (row) _controller->ReturnRow(index, row);
}
void FastScroll::ClearVisible() {
    while (_visibleRows && !_visibleRows->empty()) ReturnFront(_firstRowIndex++);
    _firstRowIndex = 0;
}
void FastScroll::Clear() {
    ClearVisible();
    _visibleRows.reset();
}

// The view got another size: with the first layout, or when the device was turned.
void FastScroll::OnLateFrame() {
    if (!_visibleRows || ContentHeight() == _shownHeight) return;
    _shownHeight = ContentHeight();
    RefreshContent();
}

List<UIRect*> FastScroll::GetVisibleItems() const {
    List<UIRect*> rows;
    if (_visibleRows)
        for (auto& row : *_visibleRows) rows.Add(row.Get());
    return rows;
}
Ptr<UIRect> FastScroll::GetObjectIfVisible(int index) const {
    int place = index - _firstRowIndex;
    return _visibleRows && place >= 0 && place < int(_visibleRows->size()) ? (*_visibleRows)[place].Get() : nullptr;
}

// ---- Moving --------------------------------------------------------------------------------------------------------

void FastScroll::ClearPosition() {
    _scroll->SetNormalizedPosition({});
    SetCurrentContentOffset(0);
}
void FastScroll::ScrollTo(int index) {
    _scroll->Stop();
    float farthest = std::max(_scroll->Content()->Height() - ContentHeight(), 0.0f);
    SetCurrentContentOffset(std::min(_padding + _rects[index].yMin, farthest));
    UpdateRows();
}
void FastScroll::ScrollToBottom() {
    _scroll->Stop();
    Tweens::Cancel(Object());
    Tweens::Value(1, 0, 1, [this](float position) { _scroll->SetVerticalPosition(position); })
        .Easing(engine::Ease::SineInOut)
        .Owner(this)
        .Unscaled();
}
