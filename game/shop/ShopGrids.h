#pragma once
#include "engine/ui/UIPart.h"
#include "game/Game.h"

enum class ShopGridLayout_LayoutType { Single = 0, Double = 1, Upright = 2 };
struct ShopGridLayout_Settings {
    float widthRatio = 1;  // of a cell to its height
    int constraintCount = 1;
};

// A shelf that scrolls sideways: one row on phones, two on tablets, three on what is held upright. Its cells are as
// high as the room allows.
class ShopGridLayout : public engine::UIPart {
public:
    using LayoutType = ShopGridLayout_LayoutType;
    using Settings = ShopGridLayout_Settings;

    Settings _singleSettings{0.6734007f, 1}, _doubleSettings{1.36f, 2}, _uprightSettings{0.75f, 3};
    Ref<GridLayout> grid;

    void OnEnabled() override { RefreshLayouts(); }
    void OnResized() override { RefreshLayouts(); }
    void RefreshLayouts();
    void SetLayoutType(LayoutType type);
};
