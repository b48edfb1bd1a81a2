#pragma once
#include "engine/ui/ScrollView.h"

namespace engine {
// A long list, or grid, that makes only the rows in view. Its provider is asked once for each row that enters the view,
// never ahead. Rows come from samples: inactive children of the content, or templates, found by name.
//
//     list->SetUp(items.Count(), [this](RecyclingList& list, int index) {
//         auto* row = list.NewRow<ItemRow>("Row");
//         row->Show(items[index]);
//         return row->Object();
//     });
class RecyclingList : public UIPart {
public:
    using Provider = std::function<Ptr<SceneObject>(RecyclingList& list, int index)>;  // none: there is no such row

    void SetUp(int count, Provider provider);  // the rows in view exist when it returns
    bool IsSetUp() const { return bool(provider_); }
    int Count() const { return count_; }
    void SetCount(int count, bool resetPosition = false);
    void Reset();        // gives every row back and goes to the start; the next SetCount fills it again
    void RedrawShown();  // asks the provider anew for each row in view
    void MoveTo(int index, float offset = 0);  // the row goes to the start of the view, less the offset
    Ptr<SceneObject> Shown(int index) const;   // none while it isn't in view
    int FirstShown() const { return first_; }
    int ShownCount() const { return int(rows_.size()); }
    int Nearest() const { return nearest_; }  // the row nearest to the view's middle

    // For the provider: a used row of that sample, or a new one. Handlers that it added before are still there.
    Ptr<SceneObject> NewRow(std::string_view sample = "");
    template <class T>
    Ptr<T> NewRow(std::string_view sample = "") {
        return NewRow(sample)->Get<T>();
    }
    Ptr<ScrollView> View() const;

    void OnLateFrame() override;

    Event<int> nearestChanged;
    Ref<SceneObject> row;  // the sample for an empty name
    float spacing_ = 0;
    int columns_ = 1;      // more than one: a grid; its rows are as high as their highest cell
    float cellWidth_ = 0;  // above 0: as many columns as fit, each at least that wide
    Edges padding_;
    bool horizontal_ = false;
    bool snaps_ = false;  // comes to rest with a row in the middle

private:
    struct Row {
        Ref<SceneObject> object;
        std::string sample;
    };
    struct Line {
        float size = 0;
        bool known = false;
    };
    int Columns() const { return std::max(columns_, 1); }
    bool CountColumns();  // false: as many as before
    int LineCount() const;
    float LineStart(int line) const;
    float SizeOf(int line) const { return lines_[size_t(line)].known ? lines_[size_t(line)].size : usualSize_; }
    float Offset() const;
    void SetOffset(float offset);
    float ViewSize() const;
    void SizeContent();
    void Fill();
    Row Ask(int index);
    void Give(Row& row);
    void GiveAll();
    void HideUnused();
    bool MeasureLine(int line);
    void PlaceAcross(Ptr<UIRect> rect, int column);
    void Place();

    Provider provider_;
    int count_ = 0, first_ = 0, nearest_ = -1;
    std::vector<Row> rows_;  // in view, from `first_` on
    std::vector<Row> pool_;
    std::vector<Line> lines_;
    mutable std::vector<float> starts_;
    float usualSize_ = 100;                                       // of lines that never were in view
    float filledOffset_ = 0, filledView_ = 0, filledAcross_ = 0;  // when the rows were last made
    std::string asked_;
    bool anyKnown_ = false, filling_ = false;
};

// One cell of the lists below. A subclass shows a record in UpdateContent.
class ListCell : public Component {
public:
    int Index() const { return index_; }
    virtual void UpdateContent(int index) {}
    virtual void UpdatePosition(float position) {}  // 0 to 1 through the view

private:
    friend class CellList;
    friend class Carousel;
    int index_ = -1;
};

// Records shown in cells of one size. One of them may be selected; taps on cells come here.
class CellList : public UIPart, public PointerClick {
public:
    void SetUp(int count, std::function<void(Ptr<ListCell>, int index)> show = {});
    void SetCount(int count);
    void Refresh();  // shows every record in view anew
    int Count() const { return count_; }
    int Selected() const { return selected_; }
    // 0: the cell goes to the upper end of the view, 0.5 to the middle, 1 to the lower end.
    void JumpTo(int index, float alignment = 0.5f);
    void ScrollTo(int index, float seconds, std::function<float(float)> easing = {}, float alignment = 0.5f);
    Ptr<ScrollView> View() const;
    const std::vector<ListCell*>& Cells() const { return cells_; }

    void OnPointerClick(PointerEvent& event) override;
    void OnLateFrame() override;

    Event<int> clicked, selectedChanged;
    Ref<SceneObject> cell;
    float cellSize_ = 100, spacing_ = 0, paddingStart_ = 0, paddingEnd_ = 0;
    bool horizontal_ = false;

private:
    void PlaceCells(bool anew);
    float TargetOf(int index, float alignment) const;
    int count_ = 0, selected_ = -1;
    float shownOffset_ = 0, shownView_ = 0;
    std::function<void(Ptr<ListCell>, int)> show_;
    std::vector<ListCell*> cells_;
    Routine scrolling_;
};

// Pages as large as the view, one at a time; it reads them from the content's active children.
class Pager : public UIPart, public DragBegin, public Dragging, public DragEnd {
public:
    void Reread();  // after pages came, went or were switched
    int PageCount() const { return int(pages_.size()); }
    int Page() const { return page_; }
    void GoTo(int page, bool atOnce = false);
    void Next() { GoTo(page_ + 1); }
    void Previous() { GoTo(page_ - 1); }

    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
    void OnFrame() override;
    void OnEnabled() override;
    void OnResized() override;

    WidgetEvent<int> changed;
    Ref<UIRect> content;
    Ref<SceneObject> dots;  // its first child is the sample of a dot; each shows its first child when it is the page's
    bool vertical_ = false;
    float spacing_ = 0, seconds_ = 0.3f;

private:
    float Step() const;
    void PlacePages();
    void PlaceContent(float offset);
    void ShowDots();
    std::vector<UIRect*> pages_;
    int page_ = 0;
    float offset_ = 0, from_ = 0, time_ = -1, dragStart_ = 0, speed_ = 0;
    bool dragged_ = false;
};

// Cells that slide by; each is told how far through the view it is and places itself.
class Carousel : public UIPart, public DragPotential, public DragBegin, public Dragging, public DragEnd {
public:
    void SetUp(int count, std::function<void(Ptr<ListCell>, int index)> show = {});
    void Refresh();
    int Count() const { return count_; }
    float Position() const { return position_; }  // the index in the middle, with its fraction
    int Index() const;
    bool IsTouched() const { return touched_; }
    void ScrollTo(int index, float seconds);
    void UpdatePosition(float position);  // now

    void OnDragPotential(PointerEvent& event) override;
    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
    void OnResized() override { UpdatePosition(position_); }
    void OnFrame() override;

    WidgetEvent<float> moved;
    Ref<SceneObject> cell;
    float cellPart_ = 0.25f;  // the distance between two cells, in parts of the view
    bool loops_ = true, vertical_ = false;

private:
    void Show(bool anew);
    int count_ = 0;
    std::function<void(Ptr<ListCell>, int)> show_;
    std::vector<ListCell*> cells_;
    float position_ = 0, from_ = 0, to_ = 0, time_ = -1, seconds_ = 0, speed_ = 0;
    bool touched_ = false;
};
}  // namespace engine
