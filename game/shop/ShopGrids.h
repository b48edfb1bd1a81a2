#pragma once
#include "game/Game.h"

// Shelves that scroll sideways: one row on phones, two on tablets, their cells as high as the room allows.

enum class ShopGridLayout_LayoutType { Single = 0, Double = 1 };
struct ShopGridLayout_Settings {
    float widthRatio = 1;  // of a cell to its height
    int constraintCount = 1;
};

class ShopGridLayout : public Component {
public:
    using LayoutType = ShopGridLayout_LayoutType;
    using Settings = ShopGridLayout_Settings;

    Settings _singleSettings{0.6734007f, 1}, _doubleSettings{1.36f, 2};
    Ref<GridLayout> _treasureLayout, _resourcesLayout, _decorationsLayout, _armyLayout, _defensesLayout, _shieldLayout,
        _treasuryLayout;

    void RefreshLayouts();
    void SetLayoutType(LayoutType type);
    void RefreshContentDimension();  // as wide as what is shown

private:
    List<Ptr<GridLayout>> Grids() const;
};

// On a grid: what stands last, and in which order.
class ShopItemOrder : public Component {
public:
    List<Ref<SceneObject>> singleRow, doubleRow;

    void Initialize(ShopGridLayout::LayoutType type);
};

// On a grid: what is drawn larger or smaller.
struct ShopItemSize_ScaledItem {
    Ref<SceneObject> item;
    float singleScale = 1, doubleScale = 1;
};
class ShopItemSize : public Component {
public:
    using ScaledItem = ShopItemSize_ScaledItem;

    List<ShopItemSize_ScaledItem> itemsToResize;

    void Initialize(ShopGridLayout::LayoutType type);
};
