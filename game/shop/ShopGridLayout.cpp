/*
 * Lists the fields of the shop's renderer, layout, order and size components by name, names the
 * values of the layout type, and defines the two static instance references that the classes
 * declare. The method bodies consist of UNBUILT alone, so neither layout nor filming is worked out
 * here.
 */
#include "game/shop/ShopGridLayout.h"

// The names in these lists must match the members declared in the header, so renaming a member
// means changing its list too.
FIELDS(ShopRenderer, bRenderer)
FIELDS(ShopBuildingRenderer, _prefab)
ENUM(ShopGridLayout_LayoutType, Single, Double)
FIELDS(ShopGridLayout_Settings, widthRatio, constraintCount)
FIELDS(ShopGridLayout, _singleSettings, _doubleSettings, _treasureLayout, _resourcesLayout, _decorationsLayout,
       _armyLayout, _defensesLayout, _shieldLayout, _treasuryLayout)
FIELDS(ShopItemOrder, parentPanel, singleRow, doubleRow)
FIELDS(ShopItemSize_ScaledItem, item, singleScale, doubleScale)
FIELDS(ShopItemSize, itemsToResize)

Ref<ShopRenderer> ShopRenderer::instance;
Ref<ShopBuildingRenderer> ShopBuildingRenderer::instance;

void ShopRenderer::OnCreated() { UNBUILT; }

void ShopBuildingRenderer::OnCreated() { UNBUILT; }
Ptr<UIBuildingRendererUtil> ShopBuildingRenderer::GetRendererByType(BuildingType type, const std::string& buildingID,
                                                                    int level, bool showOnLoad) {
    // UNBUILT stands here as the returned value and elsewhere as a whole statement, so its
    // definition has to work in both places.
    return UNBUILT;
}
void ShopBuildingRenderer::RemoveRendererDependecy(BuildingType type, const std::string& buildingID) { UNBUILT; }
void ShopBuildingRenderer::DisableAll() { UNBUILT; }

void ShopGridLayout::RefreshLayouts() { UNBUILT; }
void ShopGridLayout::SetLayoutType(ShopGridLayout_LayoutType type) { UNBUILT; }
void ShopGridLayout::RefreshContentDimension() { UNBUILT; }
void ShopGridLayout::HELPER_refresh_content(Ptr<GridLayout> grid) { UNBUILT; }

void ShopItemOrder::Initialize(ShopGridLayout_LayoutType type) { UNBUILT; }

void ShopItemSize::Initialize(ShopGridLayout_LayoutType type) { UNBUILT; }
