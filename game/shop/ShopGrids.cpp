#include "game/shop/ShopGrids.h"

#include "game/core/util/SceneHelpers.h"

FIELDS(ShopGridLayout_Settings, widthRatio, constraintCount)
FIELDS(ShopGridLayout, _singleSettings, _doubleSettings, _treasureLayout, _resourcesLayout, _decorationsLayout,
       _armyLayout, _defensesLayout, _shieldLayout, _treasuryLayout)
FIELDS(ShopItemOrder, singleRow, doubleRow)
FIELDS(ShopItemSize_ScaledItem, item, singleScale, doubleScale)
FIELDS(ShopItemSize, itemsToResize)

List<Ptr<GridLayout>> ShopGridLayout::Grids() const {
    List<Ptr<GridLayout>> grids;
    for (auto* grid : {&_treasureLayout, &_resourcesLayout, &_decorationsLayout, &_armyLayout, &_defensesLayout,
                       &_shieldLayout, &_treasuryLayout})
        if (*grid) grids.Add(*grid);
    return grids;
}
void ShopGridLayout::RefreshLayouts() {
    SetLayoutType(SystemUtility::IsTablet() ? LayoutType::Double : LayoutType::Single);
}
void ShopGridLayout::SetLayoutType(LayoutType type) {
    auto& settings = type == LayoutType::Double ? _doubleSettings : _singleSettings;
    int rows = std::max(settings.constraintCount, 1);
    float height = Object()->Rect()->Height() / float(rows);
    for (auto& grid : Grids()) {
        grid->SetCellSize({settings.widthRatio * height, height});
        grid->SetRows(rows);
        if (auto order = grid->Object()->Get<ShopItemOrder>()) order->Initialize(type);
        if (auto size = grid->Object()->Get<ShopItemSize>()) size->Initialize(type);
    }
}
void ShopGridLayout::RefreshContentDimension() {
    for (auto& grid : Grids()) {
        int rows = std::max(grid->Rows(), 1), columns = (grid->Object()->ActiveChildCount() + rows - 1) / rows;
        float spacing = float(std::max(columns - 1, 0)) * grid->Spacing().x;
        grid->Object()->Rect()->SetSizeDelta({float(columns) * grid->CellSize().x + spacing, 0});
    }
}

void ShopItemOrder::Initialize(ShopGridLayout::LayoutType type) {
    for (auto& item : type == ShopGridLayout::LayoutType::Double ? doubleRow : singleRow)
        if (item) item->SetLastSibling();
}
void ShopItemSize::Initialize(ShopGridLayout::LayoutType type) {
    for (auto& each : itemsToResize)
        if (each.item)
            each.item->SetLocalScale(type == ShopGridLayout::LayoutType::Double ? each.doubleScale : each.singleScale);
}
