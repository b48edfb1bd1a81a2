/*
 * Scrolls long contents with few objects, in four ways. The first list measures rows that a
 * provider makes and keeps their sizes by line, the second places cells of one fixed size, the
 * third turns whole pages, and the last gives its cells nothing but a position to show. The two
 * lists reuse their objects as the scroll offset moves: a change of offset, view size or count
 * leads to one method that hands back what left the view and fills what came into it. They look at
 * the offset again late in each frame, so whatever moves the content need not tell them. The other
 * two run their own drags and animations, where a negative time means that nothing is moving.
 */
#include "engine/ui/Lists.h"

#include <cmath>

#include "engine/input/Input.h"
#include "engine/scene/Templates.h"
#include "engine/ui/Canvas.h"

namespace engine {
FIELDS(RecyclingList, BASE(UIPart), row, KEY(spacing_, "spacing"), KEY(columns_, "columns"),
       KEY(cellWidth_, "cellWidth"), KEY(padding_, "padding"), KEY(horizontal_, "horizontal"), KEY(snaps_, "snaps"))
FIELDS(ListCell, BASE(Component))
FIELDS(CellList, BASE(UIPart), cell, KEY(cellSize_, "cellSize"), KEY(spacing_, "spacing"),
       KEY(paddingStart_, "paddingStart"), KEY(paddingEnd_, "paddingEnd"), KEY(horizontal_, "horizontal"))
FIELDS(Pager, BASE(UIPart), changed, content, dots, KEY(vertical_, "vertical"), KEY(spacing_, "spacing"),
       KEY(seconds_, "seconds"))
FIELDS(Carousel, BASE(UIPart), moved, cell, KEY(cellPart_, "cellPart"), KEY(loops_, "loops"),
       KEY(vertical_, "vertical"))

namespace {
// The way of a list: down, or to the right.
float OffsetOf(Ptr<const UIRect> content, bool horizontal) {
    // Offsets grow towards the end of the list. A content anchored at the top moves up for that,
    // so y is taken as it is, while one anchored at the left moves left, so x changes its sign.
    return horizontal ? -content->AnchoredPosition().x : content->AnchoredPosition().y;
}
void SetOffsetOf(Ptr<UIRect> content, bool horizontal, float offset) {
    if (horizontal)
        content->SetAnchoredX(-offset);
    else
        content->SetAnchoredY(offset);
}
// Pins the content to the start edge with its pivot there too, so that a new length grows only
// towards the end. Across the list it stretches with its parent.
void AnchorContent(Ptr<UIRect> content, bool horizontal, float length) {
    if (horizontal) {
        content->SetAnchors({0, 0}, {0, 1});
        content->SetPivot({0, 0.5f});
        content->SetSizeDelta({length, 0});
    } else {
        content->SetAnchors({0, 1}, {1, 1});
        content->SetPivot({0.5f, 1});
        content->SetSizeDelta({0, length});
    }
}
}  // namespace

// ---- RecyclingList ------------------------------------------------------------------------------------------------

Ptr<ScrollView> RecyclingList::View() const { return Object()->GetAbove<ScrollView>(); }
// Rounds up, so that a last line with fewer cells counts: 7 cells in 3 columns make (7 + 2) / 3 =
// 3 lines.
int RecyclingList::LineCount() const { return (count_ + Columns() - 1) / Columns(); }
float RecyclingList::ViewSize() const { return Along(View()->Viewport()->Size(), horizontal_ ? Axis::X : Axis::Y); }
float RecyclingList::Offset() const { return OffsetOf(View()->content, horizontal_); }

// Keeps the offset between the start and the last full view. SetOffsetOf does not clamp, so code
// that must leave a pulled content past its end calls that one instead.
void RecyclingList::SetOffset(float offset) {
    float most = std::max(0.0f, LineStart(LineCount()) - ViewSize());
    SetOffsetOf(View()->content, horizontal_, Clamp(offset, 0, most));
}

// Where a line begins; the one behind the last: how long all is.
float RecyclingList::LineStart(int line) const {
    // The starts are summed up when first asked for and kept until starts_ is cleared, which has
    // to follow a change of the count or of a line's size. With 10 before, 20 behind, a spacing of
    // 5 and two lines of 50 they are 10, 65 and 135.
    if (starts_.empty()) {
        starts_.resize(lines_.size() + 1);
        float start = horizontal_ ? padding_.left : padding_.top;
        for (size_t i = 0; i < lines_.size(); i++) {
            starts_[i] = start;
            start += SizeOf(int(i)) + (i + 1 < lines_.size() ? spacing_ : 0);
        }
        starts_.back() = start + (horizontal_ ? padding_.right : padding_.bottom);
    }
    return starts_[size_t(line)];
}

// Call this before the other methods: without a provider most of them do nothing. It forgets all
// measured sizes and starts at the top.
void RecyclingList::SetUp(int count, Provider provider) {
    if (!View() || !View()->content)
        throw NoneError("the list " + Object()->name + " has no scroll view with a content");
    provider_ = std::move(provider);
    GiveAll();
    Canvas::FitAll();
    Layout::UpdateAll();  // how much is seen decides how many rows there are
    View()->SetHorizontal(horizontal_);
    View()->SetVertical(!horizontal_);
    View()->changed.AddOnce(this, &RecyclingList::Fill);
    if (row && row->IsSelfActive()) row->SetActive(false);  // the sample itself is no row
    // Stands in for the size of lines until one has been measured; MeasureLine then replaces it
    // with the first real size.
    usualSize_ = row && row->Rect() ? Along(row->Rect()->Size(), horizontal_ ? Axis::X : Axis::Y) : 100;
    lines_.clear();
    count_ = 0;
    CountColumns();
    SetCount(count, true);
}

// True when the view's width now asks for another number of columns; with no cell width the number
// from the content stays.
bool RecyclingList::CountColumns() {
    if (cellWidth_ <= 0) return false;
    Axis across = horizontal_ ? Axis::Y : Axis::X;
    // One spacing is added because n columns have only n - 1 gaps: 320 of room with cells of 100
    // and a spacing of 10 gives 330 / 110 = 3.
    float room = Along(View()->Viewport()->Size(), across) - padding_.Along(across) + spacing_;
    int columns = std::max(1, int(room / (cellWidth_ + spacing_)));
    if (columns == columns_) return false;
    // Before columns_ changes, since first_ and the order of rows_ only make sense with the old
    // number.
    GiveAll();
    columns_ = columns;
    return true;
}

// Changes the length and keeps the rows that are still in range without asking for them again;
// RedrawShown is for changed contents. Sizes already measured survive in the lines that remain.
void RecyclingList::SetCount(int count, bool resetPosition) {
    count = std::max(count, 0);
    bool shrinks = count < count_;
    while (first_ + int(rows_.size()) > count && !rows_.empty()) {
        Give(rows_.back());
        rows_.pop_back();
    }
    count_ = count;
    lines_.resize(size_t(LineCount()));
    starts_.clear();
    SizeContent();
    if (resetPosition) View()->Stop();
    if (resetPosition || shrinks) SetOffset(resetPosition ? 0 : Offset());  // else a finger may pull it past its end
    Fill();
}

// Empties the list but keeps the provider, so that SetCount can fill it again.
void RecyclingList::Reset() {
    GiveAll();
    count_ = 0;
    lines_.clear();
    starts_.clear();
    if (!provider_) return;
    View()->Stop();
    SizeContent();
    SetOffset(0);
    HideUnused();
}

// Gives the content the length of all lines. It runs again whenever a measured line differs from
// the estimate.
void RecyclingList::SizeContent() {
    float length = count_ ? LineStart(LineCount()) : 0;  // not even a margin around nothing
    Ptr<UIRect> content = View()->content;
    if (Along(content->Size(), horizontal_ ? Axis::X : Axis::Y) == length && content->SizeDelta().x == 0) return;
    // New anchors and a new pivot give the anchored position another meaning, so the offset is
    // read before and written back after.
    float offset = Offset();
    AnchorContent(content, horizontal_, length);
    SetOffsetOf(content, horizontal_, offset);
}

// Asks the provider again for each row on show, without moving the list.
void RecyclingList::RedrawShown() {
    if (!provider_) return;
    for (size_t i = 0; i < rows_.size(); i++) {
        // Given back just before the new one is asked for: the pool is searched from its end, so a
        // provider that wants the same sample gets the same object again.
        Give(rows_[i]);
        rows_[i] = Ask(first_ + int(i));
    }
    for (int line = first_ / Columns(); line * Columns() < first_ + ShownCount(); line++) MeasureLine(line);
    Place();
    // The new sizes may have opened a gap at the end or pushed rows out of view.
    Fill();
}

// Brings the line of this cell to `offset` behind the start of the view: a line that starts at 500
// with an offset of 40 scrolls to 460. An index out of range is taken as the nearest one.
void RecyclingList::MoveTo(int index, float offset) {
    if (!provider_ || count_ == 0) return;
    View()->Stop();
    // Sizes become known on the way, so that the first try may miss.
    for (int tries = 0; tries < 3; tries++) {
        SetOffset(LineStart(Clamp(index, 0, count_ - 1) / Columns()) - offset);
        Fill();
    }
}

// Null for a cell that has no row at the moment, and also where the provider returned none.
Ptr<SceneObject> RecyclingList::Shown(int index) const {
    int place = index - first_;
    return place >= 0 && place < int(rows_.size()) ? rows_[size_t(place)].object.Get() : nullptr;
}

// ---- Rows

Ptr<SceneObject> RecyclingList::NewRow(std::string_view name) {
    // For the provider to call: takes a used object of the same sample name from the pool, or else
    // copies the sample. That is `row` for its own name or an empty one, then a child of the
    // content, then a template. The pool compares the name as asked, so an empty name and the name
    // of `row` have separate stocks.
    std::string wanted(name);
    for (size_t i = pool_.size(); i-- > 0;)
        if (pool_[i].sample == wanted && pool_[i].object) {
            Ptr<SceneObject> object = pool_[i].object;
            pool_.erase(pool_.begin() + long(i));
            asked_ = wanted;
            object->SetActive(true);
            return object;
        }
    Ptr<SceneObject> content = View()->content->Object();
    Ptr<SceneObject> sample = row && (wanted.empty() || row->name == wanted) ? row.Get() : content->FindChild(wanted);
    if (!sample) sample = Templates::Find(wanted);
    if (!sample) throw Error("the list " + Object()->name + " has no sample " + wanted);
    Ptr<SceneObject> object = sample->Copy(content);
    object->SetActive(true);
    asked_ = wanted;
    return object;
}

// Lets the provider make one row and notes which sample NewRow was asked for, so that Give can
// file it under that name. A row without an object still takes its place in rows_, where the
// position i stands for the cell first_ + i.
RecyclingList::Row RecyclingList::Ask(int index) {
    asked_.clear();
    Ptr<SceneObject> object = nullptr;
    Guard("a list's provider", [&] { object = provider_(*this, index); });
    return {object, asked_};
}

// The object stays active in the pool, since the same pass may take it out again; HideUnused
// switches off what is left over. Clearing the reference keeps a row from being pooled twice.
void RecyclingList::Give(Row& row) {
    if (row.object) pool_.push_back(row);
    row.object = nullptr;
}

void RecyclingList::GiveAll() {
    for (auto& row : rows_) Give(row);
    rows_.clear();
    first_ = 0;
}

void RecyclingList::HideUnused() {
    for (auto& row : pool_)
        if (row.object) row.object->SetActive(false);
}

// Measures the cells of a line that came into view; true when it isn't as large as it was thought to be.
bool RecyclingList::MeasureLine(int line) {
    Axis axis = horizontal_ ? Axis::X : Axis::Y;
    float size = 0;
    // The largest cell decides. Each one gets its width before it is laid out, as the height of a
    // wrapped text depends on it.
    for (int i = line * Columns(); i < std::min((line + 1) * Columns(), count_); i++)
        if (Ptr<SceneObject> object = Shown(i); object && object->Rect()) {
            PlaceAcross(object->Rect(), i % Columns());
            object->Rect()->Rebuild();
            size = std::max(size, Along(object->Rect()->Size(), axis));
        }
    // No cell had a size to offer, so the line keeps the one it was thought to have.
    if (size == 0) size = SizeOf(line);
    // Compared before the new size is stored, or the difference would be gone and starts_ would
    // keep its old sums.
    bool changed = size != SizeOf(line);
    if (!anyKnown_) usualSize_ = size;
    anyKnown_ = true;
    lines_[size_t(line)] = {size, true};
    if (changed) starts_.clear();
    return changed;
}

// Anchored in parts of the content, so that it follows when the view gets wider.
void RecyclingList::PlaceAcross(Ptr<UIRect> rect, int column) {
    float from = horizontal_ ? padding_.top : padding_.left, to = horizontal_ ? padding_.bottom : padding_.right;
    // What each cell gives up of its equal share for margins and gaps. In a width of 330 with
    // margins of 10, a spacing of 5 and 3 columns that is 30 / 3 = 10: shares of 110, cells of
    // 100. Column 1 then starts at 10 + (5 - 10) = 5 within its share, thus at 115, which is 10 +
    // 100 + 5.
    float count = float(Columns()), less = (from + to + spacing_ * (count - 1)) / count;
    float low = float(column) / count, high = float(column + 1) / count;
    float start = from + float(column) * (spacing_ - less);
    Vector2 size = rect->SizeDelta(), position = rect->AnchoredPosition();
    if (horizontal_) {
        // Shares are counted from the top, but y grows upwards, hence 1 - high and 1 - low.
        rect->SetAnchors({0, 1 - high}, {0, 1 - low});
        rect->SetSizeDelta({size.x, -less});
        rect->SetAnchoredPosition({position.x, -start + less * (1 - rect->Pivot().y)});
    } else {
        rect->SetAnchors({low, 1}, {high, 1});
        rect->SetSizeDelta({-less, size.y});
        rect->SetAnchoredPosition({start - less * rect->Pivot().x, position.y});
    }
}

// Sets only the position along the list, whatever the pivot of the row; PlaceAcross has set the
// other one. Needs sizes that are final, so it comes after measuring.
void RecyclingList::Place() {
    for (size_t i = 0; i < rows_.size(); i++) {
        Ptr<SceneObject> object = rows_[i].object;
        if (!object || !object->Rect()) continue;
        Ptr<UIRect> rect = object->Rect();
        float start = LineStart((first_ + int(i)) / Columns());
        if (horizontal_)
            rect->SetAnchoredX(start + rect->Width() * rect->Pivot().x);
        else
            rect->SetAnchoredY(-start - rect->Height() * (1 - rect->Pivot().y));
    }
}

// Makes the rows in view, and only those.
void RecyclingList::Fill() {
    // filling_ stops a second run from inside this one, as providers and changes of the content
    // can lead back here while rows_ is half done.
    if (!provider_ || filling_ || !View() || !View()->content) return;
    // A list pulled past one of its ends is filled as if it still stood just inside it.
    float offset = Clamp(Offset(), 0, std::max(0.0f, LineStart(LineCount()) - 1)), view = ViewSize();
    filledOffset_ = Offset();
    filledView_ = view;
    // With fixed columns the rows are about to be measured at this width, so OnLateFrame need not
    // do it again. When columns depend on the width, it is left to OnLateFrame to notice and count
    // them.
    if (rows_.empty() && cellWidth_ <= 0)
        filledAcross_ = Along(View()->Viewport()->Size(), horizontal_ ? Axis::Y : Axis::X);
    int lines = LineCount();
    auto end = [&](int line) { return LineStart(line) + SizeOf(line); };
    // Lines before and behind the view give their rows back.
    int firstLine = first_ / Columns(), lastLine = firstLine + (int(rows_.size()) + Columns() - 1) / Columns() - 1;
    // With 3 columns, first_ = 6 and 7 rows, the lines are 2 to 4, the last one holding a single
    // cell. After a long jump no line on show is still in view, and walking there row by row would
    // ask for all between.
    bool overlaps = !rows_.empty() && end(lastLine) > offset && LineStart(firstLine) < offset + view;
    filling_ = true;
    if (!overlaps) {
        GiveAll();
        firstLine = 0;
        while (firstLine < lines && end(firstLine) <= offset) firstLine++;
        lastLine = firstLine - 1;
        first_ = firstLine * Columns();
    } else {
        // Whole lines leave at the front, so first_ stays a multiple of the columns. The loops end
        // because some line overlaps the view.
        while (end(firstLine) <= offset) {
            for (int i = 0; i < Columns(); i++) Give(rows_[size_t(i)]);
            rows_.erase(rows_.begin(), rows_.begin() + Columns());
            first_ += Columns();
            firstLine++;
        }
        while (LineStart(lastLine) >= offset + view) {
            while (first_ + int(rows_.size()) > lastLine * Columns()) {
                Give(rows_.back());
                rows_.pop_back();
            }
            lastLine--;
        }
    }
    while (firstLine > 0 && LineStart(firstLine) - spacing_ > offset) {
        firstLine--;
        // Where the old first line starts by the estimate; if the new line turns out to be 80
        // instead of 50, all behind it moves by 30 and the offset has to follow by 30.
        float before = LineStart(firstLine + 1);
        std::vector<Row> line;
        for (int i = 0; i < Columns(); i++) line.push_back(Ask(firstLine * Columns() + i));
        rows_.insert(rows_.begin(), line.begin(), line.end());
        first_ = firstLine * Columns();
        if (MeasureLine(firstLine)) {  // what is seen stays where it is
            float shift = LineStart(firstLine + 1) - before;
            offset += shift;
            SizeContent();
            // Not clamped, so that a drag in progress is not pulled back.
            SetOffsetOf(View()->content, horizontal_, Offset() + shift);
        }
    }
    // A line that was started with fewer cells is completed first.
    while (lastLine + 1 < lines || first_ + int(rows_.size()) < std::min(count_, (lastLine + 1) * Columns())) {
        bool completes = first_ + int(rows_.size()) < std::min(count_, (lastLine + 1) * Columns());
        if (!completes && LineStart(lastLine + 1) >= offset + view) break;
        if (!completes) lastLine++;
        while (first_ + int(rows_.size()) < std::min(count_, (lastLine + 1) * Columns()))
            rows_.push_back(Ask(first_ + int(rows_.size())));
        MeasureLine(lastLine);
    }
    // Only now is it certain which pooled objects no one took. Length and positions follow last,
    // when all sizes of this pass are known.
    HideUnused();
    SizeContent();
    Place();
    filling_ = false;
}

void RecyclingList::OnLateFrame() {
    if (!provider_ || !View() || !View()->content) return;
    float across = Along(View()->Viewport()->Size(), horizontal_ ? Axis::Y : Axis::X);
    if (across != filledAcross_) {  // texts may wrap differently now
        filledAcross_ = across;
        if (CountColumns()) {
            // Other columns put other cells into each line, so no measured size holds any more,
            // and the list starts again at the top.
            lines_.clear();
            SetCount(count_, true);
        }
        for (int line = first_ / Columns(); line * Columns() < first_ + ShownCount(); line++) MeasureLine(line);
        // No view has this size, so that the next check fills again with the new measurements.
        filledView_ = -1;
    }
    if (Offset() != filledOffset_ || ViewSize() != filledView_) Fill();
    float middle = Offset() + ViewSize() / 2, best = 1e9f, target = 0;
    int nearest = -1;
    for (size_t i = 0; i < rows_.size(); i++) {
        int line = (first_ + int(i)) / Columns();
        float center = LineStart(line) + SizeOf(line) / 2, distance = std::fabs(center - middle);
        // A tie keeps the earlier cell, so with several columns the first cell of the nearest line
        // is the one reported.
        if (distance >= best) continue;
        best = distance;
        nearest = first_ + int(i);
        target = center - ViewSize() / 2;
    }
    if (nearest != nearest_) {
        nearest_ = nearest;
        nearestChanged.Raise(nearest);
    }
    // Snapping waits until the finger is off and the list has nearly come to rest.
    if (!snaps_ || nearest < 0 || View()->IsDragged() || View()->Velocity().Length() > 120) return;
    float most = std::max(0.0f, LineStart(LineCount()) - ViewSize()), now = Offset();
    target = Clamp(target, 0, most);
    // Past its ends the list is left to the scroll view.
    if (now < 0 || now > most || now == target) return;
    View()->Stop();
    // Covers a part of the way each frame, a fifth at 60 frames a second, and jumps the last half
    // unit, which it would otherwise only approach.
    float next = Lerp(now, target, Time::UnscaledDelta() * 12);
    SetOffset(std::fabs(target - next) < 0.5f ? target : next);
}

// ---- CellList -----------------------------------------------------------------------------------------------------

Ptr<ScrollView> CellList::View() const { return Object()->GetAbove<ScrollView>(); }

void CellList::SetUp(int count, std::function<void(Ptr<ListCell>, int)> show) {
    show_ = std::move(show);
    if (cell && cell->IsSelfActive()) cell->SetActive(false);
    SetCount(count);
}

// Keeps the offset and shows every visible cell anew, as the records may have changed along with
// their number.
void CellList::SetCount(int count) {
    count_ = std::max(count, 0);
    Ptr<UIRect> content = View()->content;
    float offset = OffsetOf(content, horizontal_);
    // The last cell has no gap behind it: 10 cells of 50 with a spacing of 10 take 590. With no
    // cells this would be negative, hence the 0.
    float length = paddingStart_ + paddingEnd_ + std::max(0.0f, float(count_) * (cellSize_ + spacing_) - spacing_);
    AnchorContent(content, horizontal_, length);
    SetOffsetOf(content, horizontal_, offset);
    View()->SetHorizontal(horizontal_);
    View()->SetVertical(!horizontal_);
    PlaceCells(true);
}

void CellList::Refresh() { PlaceCells(true); }

// Puts the cells on the records in view. With `anew` each used one shows its record again,
// otherwise just those that got another one.
void CellList::PlaceCells(bool anew) {
    if (!cell || !View() || !View()->content) return;
    Ptr<UIRect> content = View()->content;
    Axis axis = horizontal_ ? Axis::X : Axis::Y;
    float view = Along(View()->Viewport()->Size(), axis), step = cellSize_ + spacing_;
    float offset = OffsetOf(content, horizontal_);
    // One more than fit, because the view can cut a cell at both ends: 200 / 60 rounds up to 4, so
    // 5. The lower bound of 1 keeps a step of 0 from dividing.
    int shown = std::min(count_, ToInt(std::ceil(view / std::max(step, 1.0f))) + 1);
    while (int(cells_.size()) < shown) {
        Ptr<SceneObject> object = cell->Copy(content->Object());
        object->SetActive(true);
        cells_.push_back(object->Need<ListCell>());
    }
    int first =
        Clamp(ToInt(std::floor((offset - paddingStart_) / std::max(step, 1.0f))), 0, std::max(count_ - shown, 0));
    for (int i = 0; i < int(cells_.size()); i++) {
        // Each cell keeps its records while it can.
        int index = first + (i - first % int(cells_.size()) + int(cells_.size())) % int(cells_.size());
        bool used = index < first + shown && index < count_;
        Ptr<ListCell> own = cells_[size_t(i)];
        own->Object()->SetActive(used);
        if (!used) {
            // Makes it show its record again when it is next used, and keeps clicks from finding
            // it.
            own->index_ = -1;
            continue;
        }
        float start = paddingStart_ + float(index) * step;
        if (own->index_ != index || anew) {
            own->index_ = index;
            if (Ptr<UIRect> rect = own->Object()->Rect()) {
                rect->SetAnchors(horizontal_ ? Vector2{0, 0} : Vector2{0, 1},
                                 horizontal_ ? Vector2{0, 1} : Vector2{1, 1});
                rect->SetPivot(horizontal_ ? Vector2{0, 0.5f} : Vector2{0.5f, 1});
                rect->SetSizeDelta(horizontal_ ? Vector2{cellSize_, 0} : Vector2{0, cellSize_});
                rect->SetAnchoredPosition(horizontal_ ? Vector2{start, 0} : Vector2{0, -start});
            }
            Guard("a list's cell", [&] {
                if (show_) show_(own, index);
                own->UpdateContent(index);
            });
        }
        // Where the middle of the cell lies in the view: 0 at its start, 0.5 in the middle, 1 at
        // its end. It changes with each scroll, even when the record stays.
        if (view > 0) own->UpdatePosition((start + cellSize_ / 2 - offset) / view);
    }
    shownOffset_ = offset;
    shownView_ = view;
}

// The offset that shows a cell at the start of the view for 0, in the middle for 0.5, at the end
// for 1. A cell of 50 that starts at 600 in a view of 200 gives 600 - 150 * 0.5 = 525, if the
// content is long enough.
float CellList::TargetOf(int index, float alignment) const {
    float view = Along(View()->Viewport()->Size(), horizontal_ ? Axis::X : Axis::Y);
    float start = paddingStart_ + float(Clamp(index, 0, std::max(count_ - 1, 0))) * (cellSize_ + spacing_);
    float most = std::max(0.0f, Along(View()->content->Size(), horizontal_ ? Axis::X : Axis::Y) - view);
    return Clamp(start - (view - cellSize_) * alignment, 0, most);
}

void CellList::JumpTo(int index, float alignment) {
    // Both a running scroll and the view's own momentum would move the content away again.
    scrolling_.Stop();
    View()->Stop();
    SetOffsetOf(View()->content, horizontal_, TargetOf(index, alignment));
    PlaceCells(false);
}

// All arguments are taken by value since the routine outlives the call. The content may be gone
// after a wait, so it is checked before each use.
static Routine MoveContentTo(Ref<UIRect> content, bool horizontal, float to, float seconds,
                             std::function<float(float)> easing) {
    float from = OffsetOf(content, horizontal), time = 0;
    while (time < seconds) {
        co_await NextFrame();
        time += Time::UnscaledDelta();
        float part = Clamp01(time / seconds);
        if (!content) co_return;
        SetOffsetOf(content, horizontal, LerpFree(from, to, easing ? easing(part) : part));
    }
}

void CellList::ScrollTo(int index, float seconds, std::function<float(float)> easing, float alignment) {
    if (seconds <= 0) return JumpTo(index, alignment);
    scrolling_.Stop();
    View()->Stop();
    scrolling_ = StartRoutine(
        MoveContentTo(View()->content, horizontal_, TargetOf(index, alignment), seconds, std::move(easing)));
}

// Climbs from what was hit to the list and reports the first cell on the way that shows a record.
void CellList::OnPointerClick(PointerEvent& event) {
    for (Ptr<SceneObject> object = event.hit; object && object != Object(); object = object->Parent())
        if (auto touched = object->Get<ListCell>(); touched && touched->index_ >= 0) {
            clicked.Raise(touched->index_);
            return;
        }
}

void CellList::OnLateFrame() {
    if (!View() || !View()->content || cells_.empty()) return;
    if (OffsetOf(View()->content, horizontal_) != shownOffset_ ||
        Along(View()->Viewport()->Size(), horizontal_ ? Axis::X : Axis::Y) != shownView_)
        PlaceCells(false);
}

// ---- Pager --------------------------------------------------------------------------------------------------------

float Pager::Step() const { return Along(Rect()->Size(), vertical_ ? Axis::Y : Axis::X) + spacing_; }

void Pager::OnEnabled() {
    UIPart::OnEnabled();
    Reread();
}
void Pager::OnResized() { PlacePages(); }

// Has to run again when pages are added, removed or switched on or off. If the current page is
// gone, the last one takes its place, without raising `changed`.
void Pager::Reread() {
    pages_.clear();
    if (content)
        for (auto* child : content->Object()->RawChildren())
            if (child->IsSelfActive() && child->Rect()) pages_.push_back(child->Rect());
    page_ = Clamp(page_, 0, std::max(PageCount() - 1, 0));
    PlacePages();
    ShowDots();
}

void Pager::PlacePages() {
    for (int i = 0; i < PageCount(); i++) {
        Ptr<UIRect> page = pages_[size_t(i)];
        if (!page) continue;
        // Comes first, because the page's distance is added to the position that it leaves.
        page->Stretch();
        page->SetAnchoredPosition(page->AnchoredPosition() +
                                  (vertical_ ? Vector2{0, -Step() * float(i)} : Vector2{Step() * float(i), 0}));
    }
    // A running turn or a finger keeps control of the content.
    if (time_ < 0 && !dragged_) PlaceContent(Step() * float(page_));
}

void Pager::PlaceContent(float offset) {
    offset_ = offset;
    if (content) SetOffsetOf(content, !vertical_, offset);
}

// Also called for the page already shown, to slide back after a short drag; then neither the dots
// nor `changed` are touched.
void Pager::GoTo(int page, bool atOnce) {
    page = Clamp(page, 0, std::max(PageCount() - 1, 0));
    bool changedPage = page != page_;
    page_ = page;
    // From where the content is now, so that a turn can be interrupted by another without a jump.
    from_ = offset_;
    // -1 means no turn is running. A duration of 0 never starts one, as OnFrame divides by it.
    time_ = atOnce || seconds_ <= 0 ? -1 : 0;
    if (time_ < 0) PlaceContent(Step() * float(page_));
    if (!changedPage) return;
    ShowDots();
    changed.Raise(page_);
}

// The first dot is the sample for the rest. Dots beyond the pages are hidden and kept, and the
// first child of a dot marks the current page.
void Pager::ShowDots() {
    if (!dots || dots->ChildCount() == 0) return;
    Ptr<SceneObject> sample = dots->Child(0);
    while (dots->ChildCount() < PageCount()) sample->Copy(dots);
    for (int i = 0; i < dots->ChildCount(); i++) {
        Ptr<SceneObject> dot = dots->Child(i);
        dot->SetActive(i < PageCount());
        if (Ptr<SceneObject> mark = dot->FirstChild()) mark->SetActive(i == page_);
    }
}

void Pager::OnDragBegin(PointerEvent& event) {
    Vector2 local;
    if (!Rect()->ScreenToLocal(event.position, local)) return;
    dragged_ = true;
    time_ = -1;
    speed_ = 0;
    // Offset plus finger stays constant while dragging: 300 with the finger at 50 makes 350, and
    // at 20 the offset becomes 330.
    dragStart_ = offset_ + (vertical_ ? -local.y : local.x);
}

void Pager::OnDrag(PointerEvent& event) {
    Vector2 local;
    if (!dragged_ || !Rect()->ScreenToLocal(event.position, local)) return;
    float before = offset_, offset = dragStart_ - (vertical_ ? -local.y : local.x);
    float most = Step() * float(std::max(PageCount() - 1, 0));
    // Past either end the content follows at 0.4 of the way, so pulling 100 too far moves it by
    // 40.
    if (offset < 0) offset *= 0.4f;
    if (offset > most) offset = most + (offset - most) * 0.4f;
    PlaceContent(offset);
    if (Time::UnscaledDelta() > 0) speed_ = Lerp(speed_, (offset - before) / Time::UnscaledDelta(), 0.5f);
}

void Pager::OnDragEnd(PointerEvent&) {
    if (!dragged_) return;
    dragged_ = false;
    // A quick flick turns one page, however short it is.
    float step = std::max(Step(), 1.0f);
    int target = ToInt(RoundHalfAway(offset_ / step));
    // A flick is faster than one page per second and counts only if the drag itself didn't reach
    // another page.
    if (target == page_ && std::fabs(speed_) > step) target += speed_ > 0 ? 1 : -1;
    GoTo(Clamp(target, page_ - 1, page_ + 1));
}

void Pager::OnFrame() {
    if (time_ < 0) return;
    time_ += Time::UnscaledDelta();
    // Fast at first, slow at the end: after half the time 1 - 0.125 = 0.875 of the way is done.
    float part = Clamp01(time_ / seconds_), eased = 1 - (1 - part) * (1 - part) * (1 - part);
    PlaceContent(LerpFree(from_, Step() * float(page_), eased));
    if (part >= 1) time_ = -1;
}

// ---- Carousel -----------------------------------------------------------------------------------------------------

void Carousel::SetUp(int count, std::function<void(Ptr<ListCell>, int)> show) {
    show_ = std::move(show);
    count_ = std::max(count, 0);
    if (cell && cell->IsSelfActive()) cell->SetActive(false);
    Show(true);
}

void Carousel::Refresh() { Show(true); }

int Carousel::Index() const {
    if (count_ == 0) return -1;
    // A looping position may run below 0 or beyond the count, and % keeps the sign, so the count
    // is added once more: -1 of 5 becomes 4.
    int index = ToInt(RoundHalfAway(position_));
    return loops_ ? (index % count_ + count_) % count_ : Clamp(index, 0, count_ - 1);
}

void Carousel::UpdatePosition(float position) {
    position_ = position;
    Show(false);
    moved.Raise(position_);
}

void Carousel::ScrollTo(int index, float seconds) {
    from_ = position_;
    to_ = float(index);
    if (loops_ && count_ > 0) {  // the shorter way round
        // With 10 records, going from 9 to 1 gives 2 and ends at 11, not at 1; from 1 to 8 gives
        // 7, more than half, so it goes back 3 to -2, which is record 8.
        float away = ::Repeat(to_ - from_, float(count_));
        to_ = from_ + (away > float(count_) / 2 ? away - float(count_) : away);
    }
    seconds_ = seconds;
    time_ = 0;
    if (seconds > 0) return;
    time_ = -1;
    UpdatePosition(to_);
}

void Carousel::Show(bool anew) {
    if (!cell) return;
    // cellPart_ is the part of the view from one cell to the next: 0.3 needs 4 cells and one more.
    // The lower bound limits them to 21.
    int wanted = count_ == 0 ? 0 : ToInt(std::ceil(1 / std::max(cellPart_, 0.05f))) + 1;
    if (!loops_) wanted = std::min(wanted, count_);
    while (int(cells_.size()) < wanted) {
        Ptr<SceneObject> object = cell->Copy(Object());
        object->SetActive(true);
        cells_.push_back(object->Need<ListCell>());
    }
    // The first place whose middle is not before the start of the view: position 2 with parts of
    // 0.3 gives 0.33, rounded up to 1.
    int first = ToInt(std::ceil(position_ - 0.5f / std::max(cellPart_, 0.05f)));
    if (!loops_) first = std::clamp(first, 0, count_ - wanted);  // as many cells as records: none is spent beyond them
    for (int i = 0; i < int(cells_.size()); i++) {
        int size = int(cells_.size());
        // Each cell keeps its place while that stays in range, also for a negative first: with 5
        // cells and first = -2, cell 3 stands at -2 and cell 0 at 0.
        int place = first + ((i - first) % size + size) % size;
        bool used = i < wanted && (loops_ || (place >= 0 && place < count_));
        Ptr<ListCell> own = cells_[size_t(i)];
        own->Object()->SetActive(used);
        // Also keeps an empty carousel from dividing by its count below.
        if (!used) continue;
        int index = (place % count_ + count_) % count_;
        if (own->index_ != index || anew) {
            own->index_ = index;
            Guard("a carousel's cell", [&] {
                if (show_) show_(own, index);
                own->UpdateContent(index);
            });
        }
        own->UpdatePosition(0.5f + (float(place) - position_) * cellPart_);
    }
}

// A press alone already halts a running scroll, before it is known whether it becomes a drag.
void Carousel::OnDragPotential(PointerEvent&) {
    touched_ = true;
    time_ = -1;
}
void Carousel::OnDragBegin(PointerEvent& event) {
    touched_ = true;
    speed_ = 0;
}
void Carousel::OnDrag(PointerEvent& event) {
    Vector2 now, before;
    if (!Rect()->ScreenToLocal(event.position, now) || !Rect()->ScreenToLocal(event.position - event.delta, before))
        return;
    float size = Along(Rect()->Size(), vertical_ ? Axis::Y : Axis::X);
    float way = vertical_ ? before.y - now.y : now.x - before.x;
    if (size <= 0) return;
    // From a distance to a number of cells: 100 to the left in a width of 400 with parts of 0.25
    // is one cell forward.
    float cells = -way / size / std::max(cellPart_, 0.05f);
    if (Time::UnscaledDelta() > 0) speed_ = Lerp(speed_, cells / Time::UnscaledDelta(), 0.5f);
    UpdatePosition(position_ + cells);
}
void Carousel::OnDragEnd(PointerEvent&) {
    touched_ = false;
    // Adds the way the speed would cover in 0.15 seconds, then takes the nearest cell: 3.2 at 4
    // cells a second becomes 3.8 and ends at 4.
    float target = RoundHalfAway(position_ + speed_ * 0.15f);
    if (!loops_) target = Clamp(target, 0, float(std::max(count_ - 1, 0)));
    from_ = position_;
    to_ = target;
    seconds_ = 0.3f;
    time_ = 0;
}

void Carousel::OnFrame() {
    if (touched_ && !Input::PointerHeld() && Input::TouchCount() == 0) touched_ = false;  // a tap without a drag
    if (time_ < 0) return;
    time_ += Time::UnscaledDelta();
    float part = Clamp01(time_ / seconds_), eased = 1 - (1 - part) * (1 - part) * (1 - part);
    // Before the update, so that a listener of `moved` can start another scroll without having it
    // switched off here.
    if (part >= 1) time_ = -1;
    UpdatePosition(LerpFree(from_, to_, part >= 1 ? 1 : eased));
}
}  // namespace engine
