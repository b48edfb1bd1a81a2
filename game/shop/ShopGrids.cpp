#include "game/shop/ShopGrids.h"

FIELDS(ShopGridLayout_Settings, widthRatio, constraintCount)
FIELDS(ShopGridLayout, _singleSettings, _doubleSettings, _uprightSettings, grid)

using LayoutType = ShopGridLayout_LayoutType;

void ShopGridLayout::RefreshLayouts() {
    constexpr float ForTwoRows = 640, ForMore = 1240;
    float height = Rect()->Height();
    SetLayoutType(height < ForTwoRows ? LayoutType::Single
                  : height < ForMore  ? LayoutType::Double
                                      : LayoutType::Upright);
}
void ShopGridLayout::SetLayoutType(LayoutType type) {
    if (!grid) return;
    auto& settings = type == LayoutType::Single   ? _singleSettings
                     : type == LayoutType::Double ? _doubleSettings
                                                  : _uprightSettings;
    int rows = std::max(settings.constraintCount, 1);
    float room = Rect()->Height() - grid->padding_.Along(Axis::Y) - float(rows - 1) * grid->Spacing().y;
    float height = std::max(room / float(rows), 1.0f);
    grid->SetRows(rows);
    grid->SetCellSize({settings.widthRatio * height, height});
}
