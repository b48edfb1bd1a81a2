/*
 * Fits the cells of a shelf to the room it has. RefreshLayouts picks a layout from the shape of
 * the screen, and SetLayoutType turns that layout's row count and width ratio into a cell size.
 * Both run again whenever the shelf is enabled or resized.
 */
#include "game/shop/ShopGrids.h"

FIELDS(ShopGridLayout_Settings, widthRatio, constraintCount)
FIELDS(ShopGridLayout, _singleSettings, _doubleSettings, _uprightSettings, grid)

using LayoutType = ShopGridLayout_LayoutType;

void ShopGridLayout::RefreshLayouts() {
    Vector2 screen = Input::ScreenSize();
    constexpr float Tablet = 1.55f;  // is no wider than that
    // 1080x1920 is Upright, 2048x1536 (ratio 1.33) is Double and 1920x1080 (1.78) is Single. A
    // square screen counts as Double.
    SetLayoutType(screen.x < screen.y            ? LayoutType::Upright
                  : screen.x < screen.y * Tablet ? LayoutType::Double
                                                 : LayoutType::Single);
}
void ShopGridLayout::SetLayoutType(LayoutType type) {
    if (!grid) return;
    auto& settings = type == LayoutType::Single   ? _singleSettings
                     : type == LayoutType::Double ? _doubleSettings
                                                  : _uprightSettings;
    // At least one row, since the count divides the height below.
    int rows = std::max(settings.constraintCount, 1);
    // With a height of 600, 20 of padding, spacing 10 and two rows, 570 remain: each cell is 285
    // high and, at ratio 1.36, 387.6 wide.
    float room = Rect()->Height() - grid->padding_.Along(Axis::Y) - float(rows - 1) * grid->Spacing().y;
    float height = std::max(room / float(rows), 1.0f);
    grid->SetRows(rows);
    grid->SetCellSize({settings.widthRatio * height, height});
    grid->Object()->Need<LayoutElement>()->SetMinimum(
        {Rect()->Width(), -1});  // so that few cells can stand in its middle
}
