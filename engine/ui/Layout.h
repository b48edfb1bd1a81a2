#pragma once
#include "base/Fields.h"
#include "engine/ui/UIPart.h"

namespace engine {
// Distances from four edges. In content: 12, [left, right, top, bottom] or by name.
struct Edges {
    float left = 0, right = 0, top = 0, bottom = 0;
    float Along(Axis axis) const { return axis == Axis::X ? left + right : top + bottom; }
};

enum class ChildAlign {
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
};

// The layout pass: once a frame before drawing, for what changed.
class Layout {
public:
    static void UpdateAll();                // now
    static void Rebuild(Ptr<UIRect> rect);  // now, this one and what is below it
    static float Minimum(Ptr<const UIRect> rect, Axis axis);
    static float Preferred(Ptr<const UIRect> rect, Axis axis);  // at least the minimum
    static float Flexible(Ptr<const UIRect> rect, Axis axis);

private:
    friend class UIRect;
    static void Queue(Ptr<UIRect> rect);
    static void Insert(Ptr<UIRect> rect);
    static void Forget(Ptr<UIRect> rect);
    static void RebuildBelow(Ptr<UIRect> rect);
};

// Places its active children. Their anchors, positions and, where it controls them, sizes are its to write.
class LayoutGroup : public UIPart {
public:
    Edges Padding() const { return padding_; }
    void SetPadding(const Edges& padding);
    ChildAlign Alignment() const { return alignment_; }

    bool ArrangesChildren() const override { return true; }
    float MinimumSize(Axis axis) const override { return minimum_[int(axis)]; }
    float PreferredSize(Axis axis) const override { return preferred_[int(axis)]; }
    // Nothing in it grows: then it has no opinion.
    float FlexibleSize(Axis axis) const override { return flexible_[int(axis)] > 0 ? flexible_[int(axis)] : -1; }

    Edges padding_;
    ChildAlign alignment_ = ChildAlign::UpperLeft;

protected:
    std::vector<UIRect*> Members() const;  // the children that take part, in their order
    float AlignmentAlong(Axis axis) const;
    void Place(Ptr<UIRect> child, Axis axis, float position, float size) const;  // from the upper left
    void Place(Ptr<UIRect> child, Axis axis, float position) const;              // keeps its size
    float minimum_[2] = {}, preferred_[2] = {}, flexible_[2] = {};
};

// Rows and columns. A controlled child gets the size that it would like, one that isn't controlled keeps its own;
// with `expand` all children share what is left over, but for those whose share is 0.
class LinearLayout : public LayoutGroup {
public:
    float Spacing() const { return spacing_; }
    void SetSpacing(float spacing);
    bool Controls(Axis axis) const { return axis == Axis::X ? controlWidth_ : controlHeight_; }
    bool Expands(Axis axis) const { return axis == Axis::X ? expandWidth_ : expandHeight_; }
    void SetControls(bool width, bool height);
    void SetExpands(bool width, bool height);

    void Measure(Axis axis) override;
    void Arrange(Axis axis) override;

    float spacing_ = 0;
    bool controlWidth_ = true, controlHeight_ = true, expandWidth_ = false, expandHeight_ = false, reversed_ = false;

protected:
    explicit LinearLayout(Axis main) : main_(main) {}

private:
    Axis main_;
};
class RowLayout : public LinearLayout {
public:
    RowLayout() : LinearLayout(Axis::X) {}
};
class ColumnLayout : public LinearLayout {
public:
    ColumnLayout() : LinearLayout(Axis::Y) {}
};

// Cells of one size. A fixed count of columns or rows; with neither, as many columns as fit.
class GridLayout : public LayoutGroup {
public:
    Vector2 CellSize() const { return cellSize_; }
    void SetCellSize(Vector2 size);
    Vector2 Spacing() const { return spacing_; }
    void SetSpacing(Vector2 spacing);
    int Columns() const { return columns_; }
    void SetColumns(int columns);
    int Rows() const { return rows_; }
    void SetRows(int rows);

    void Measure(Axis axis) override;
    void Arrange(Axis axis) override;

    Vector2 cellSize_{100, 100}, spacing_;
    int columns_ = 0, rows_ = 0;
    bool downFirst_ = false;  // fills a column before the next one

private:
    Vector2Int Shape(int count) const;
};

// What one object would like from the layout that it stands in. Negative: as its other parts say.
class LayoutElement : public UIPart {
public:
    void SetIgnored(bool ignored);
    void SetMinimum(Vector2 size);
    void SetPreferred(Vector2 size);
    void SetFlexible(Vector2 share);

    float MinimumSize(Axis axis) const override { return Along(minimum_, axis); }
    float PreferredSize(Axis axis) const override { return Along(preferred_, axis); }
    float FlexibleSize(Axis axis) const override { return Along(flexible_, axis); }
    int LayoutPriority() const override { return priority_; }
    bool IgnoresLayout() const override { return ignored_; }

    bool ignored_ = false;
    Vector2 minimum_{-1, -1}, preferred_{-1, -1}, flexible_{-1, -1};
    int priority_ = 1;
};

enum class Fit { None, Minimum, Preferred };

// Makes its own rectangle as large as its content would like.
class ContentFitter : public UIPart {
public:
    void SetFit(Fit width, Fit height);
    bool ArrangesItself() const override { return true; }
    void Arrange(Axis axis) override;

    Fit width_ = Fit::None, height_ = Fit::None;
};

enum class AspectMode { None, WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent };

// Keeps width : height.
class AspectFitter : public UIPart {
public:
    float Ratio() const { return ratio_; }
    void SetRatio(float ratio);
    bool ArrangesItself() const override { return true; }
    void Arrange(Axis axis) override;
    void OnResized() override;

    AspectMode mode_ = AspectMode::None;
    float ratio_ = 1;
};

// A plate of fixed width in the middle of the screen, but no wider than it.
class FittingPlate : public Component {
public:
    float above_ = 0;  // what it leaves free there when it can

    void OnEnabled() override { Fit(); }
    void OnFrame() override { Fit(); }

private:
    void Fit();
    float width_ = 0, room_ = 0;
};

// Fills the screen but for its notch and rounded corners. Its parent fills all of it.
class SafeArea : public UIPart {
public:
    bool ArrangesItself() const override { return true; }
    void Arrange(Axis axis) override;
    void OnResized() override { Relayout(); }
    void OnEnabled() override;
    void OnDisabled() override;
};
}  // namespace engine

template <>
struct Codec<engine::Edges> {
    static constexpr FieldKind kind = FieldKind::Other;
    static bool Read(engine::Edges& value, const Json& json, Reading& reading);
    static Json Write(const engine::Edges& value);
    static void Visit(engine::Edges&, const RefVisitor&) {}
};
