#pragma once
#include <deque>

#include "game/Game.h"

// The place of one row: rows follow each other from 0 on.
struct FastRect {
    float yMin = 0, height = 0;
    float yMax() const { return yMin + height; }
};

// Who gives a list its rows, from a pool of its own.
class IFastScrollable {
public:
    virtual Ptr<UIRect> InitRow(int index) = 0;  // filled and switched on
    virtual void ReturnRow(int index, Ptr<UIRect> row) = 0;

protected:
    ~IFastScrollable() = default;
};

// A long list of rows with heights of their own. Only those in view exist.
//
//     list->Clear();
//     list->Init(this, heights, 10);
class FastScroll : public Component {
public:
    bool _addPadding = false;  // few rows stand at the far end
    Edges _offset;             // of the bottom: room after the last row
    Ptr<IFastScrollable> _controller = nullptr;
    Ref<ScrollView> _scroll;
    List<FastRect> _rects;
    std::optional<std::deque<Ref<UIRect>>> _visibleRows;  // none after `Clear`
    int _posMultipleir = -1;
    float _spacing = 0, _padding = 0;
    int _firstRowIndex = 0;

    int FirstRowIndex() const { return _firstRowIndex; }
    Ptr<SceneObject> ParentForContent() const { return _scroll->Content()->Object(); }
    float CurrentContentOffset() const;
    void SetCurrentContentOffset(float offset);
    float ContentHeight() const;

    void Init(Ptr<IFastScrollable> controller, float spacing);
    void Init(Ptr<IFastScrollable> controller, const List<FastRect>& rects, float spacing);
    void AddRows(const List<float>& heights);
    void AddRow(float height) { AddRows({height}); }
    void InsertRows(int index, const List<float>& heights);
    void InsertRow(int index, float height) { InsertRows(index, {height}); }
    void RemoveRow(int index);
    int RemoveAllRows();
    void RefreshContent();
    void UpdateRows();
    void ClearPosition();
    float GetRowPosition(int index) const;
    void ScrollTo(int index);
    void ScrollToBottom();
    void Clear();
    void ClearVisible();
    void OnValueChanged(Vector2 position) { UpdateRows(); }
    void SetRectPosition(Ptr<UIRect> row, int index);
    List<UIRect*> GetVisibleItems() const;
    Ptr<UIRect> GetObjectIfVisible(int index) const;

    void OnLateFrame() override;

private:
    float NextTop() const;
    Ref<UIRect> MakeRow(int index);
    void ReturnFront(int index);
    void ReturnBack(int index);
    float _shownHeight = 0;
};
