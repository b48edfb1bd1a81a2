#pragma once
#include "game/Game.h"

// A list inside other lists: a drag along the other axis moves those.
class ScrollExtension : public ScrollView {
public:
    bool routeToParent = false;

    void OnDragPotential(PointerEvent& event) override;
    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
};

class IScrollContainer {
public:
    virtual Ptr<SceneObject> AddItemSlot(int slot, Ptr<UIRect> content) = 0;
    virtual Ptr<SceneObject> UpdateItem(int index, int slot) = 0;  // -1: nothing to show

protected:
    ~IScrollContainer() = default;
};

// A list that fills the same few slots again and again.
class ScrollRectOptimised : public Component, public DragBegin, public Dragging, public DragEnd {
public:
    EventList OnDragStarted;
    float MomentumPreservanceRate = 0.85f;  // a frame
    Ref<UIRect> Content;
    float ScrollSpeedBoost = 2;
    Ptr<IScrollContainer> _dataContainer = nullptr;
    float _uiItemSize = 0;
    int _uiItemCount = 0, _dataItemCount = 0;
    int _prevFirstItemOffset = 0;
    float _potentialInertia = 0, _currentInertia = 0;
    float _currentScroll = 0;

    float CurrentScroll() const { return _currentScroll; }
    void SetCurrentScroll(float scroll);
    void Init(Ptr<IScrollContainer> container, int count);
    void ResetScroll(int count);
    void Reset();
    void CalculateUIItem(Ptr<SceneObject> slot);

    void OnDragBegin(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
    void OnFrame() override;
    void OnDisabled() override { Reset(); }

private:
    void Render(int first);
};

// Comes to rest with a whole page in view.
class ScrollRectSnap : public Component, public DragBegin, public DragEnd {
public:
    bool _snapInPlace = false;
    Ref<ScrollView> _scrollRect;
    Ref<LinearLayout> _layourGroup;
    Vector2 _size;

    void Snap();

    void OnDragBegin(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
    void OnCreated() override;
    void OnFrame() override;
};

// Comes to rest on a whole row. The camera stands still meanwhile.
class ScrollSnapy : public Component, public DragBegin, public DragEnd {
public:
    Ref<ScrollView> scrollRect;
    Ref<UIRect> rectContent;
    bool didDisableCameraInput = false;

    void OnDragBegin(PointerEvent& event) override;
    void OnDragEnd(PointerEvent& event) override;
};

class SimpleScrollEvents : public Component, public DragBegin, public Dragging, public DragEnd {
public:
    EventList OnDragStarted, OnDragEnded;

    void OnDragBegin(PointerEvent& event) override { OnDragStarted.Run(); }
    void OnDrag(PointerEvent& event) override {}
    void OnDragEnd(PointerEvent& event) override { OnDragEnded.Run(); }
};

// Glides when the wheel turns.
class PixelPerfectScrollRect : public ScrollView {
public:
    bool SmoothScrolling = true;
    float SmoothScrollTime = 0.08f;

    void OnWheel(PointerEvent& event) override;
};

// Fits a row of cards into its width, by making them smaller.
class DynamicHeightList : public Component {
public:
    float DefaultWidth = 202;
    bool OrderFromRightSide = true;
    int ElementOffset = 3;
    float currentPosition = 0;

    void RefreshElements(int count);
};

class EmptyListItem : public Component {
public:
    Ref<Label> itemNr;

    void Initialize(int number) { itemNr->SetText(number); }
};

class ListItemIconWithText : public Component {
public:
    Ref<Image> image;
    Ref<Label> text, text2;

    void Initialize(Ptr<Sprite> sprite, const std::string& text);
    void Initialize(Ptr<Sprite> sprite, const std::string& text, const std::string& text2);
};

// Something large that two fingers make larger and smaller.
class ZoomableContent : public Component {
public:
    float _maxScroll = 1, _minScroll = 0;  // scales
    Ref<UIRect> _rt, _parentRt;

    float CurrentScale() const { return Object()->LocalScale().x; }
    void SetCurrentScale(float scale) { Object()->SetLocalScale(Vector3{scale, scale, 1}); }

    void OnEnabled() override;
    void OnFrame() override;
};
