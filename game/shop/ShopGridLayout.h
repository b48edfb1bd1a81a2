#pragma once
#include "game/Game.h"

class ShopItemBuilding;
class UIBuildingRendererUtil;
enum class BuildingType;

class ShopRenderer : public Component {
public:
    Ref<ShopItemBuilding> bRenderer;

    bool initialized = false;
    static Ref<ShopRenderer> instance;

    void OnCreated() override;
};

// What films models for the screens, far away from the world: one small stage for each picture that is seen.
class ShopBuildingRenderer : public Component {
public:
    Ref<UIBuildingRendererUtil> _prefab;

    bool _anyRendererVisible = false;
    List<Ref<UIBuildingRendererUtil>> _renderers;
    List<int> possiblePositions;  // x, free ones
    static Ref<ShopBuildingRenderer> instance;

    void OnCreated() override;
    // None when all places are taken. The id is a definition's; without one the type counts.
    Ptr<UIBuildingRendererUtil> GetRendererByType(BuildingType type, const std::string& buildingID, int level,
                                                  bool showOnLoad);
    Ptr<UIBuildingRendererUtil> GetEmptyRenderer(bool showOnLoad);  // for what stands below its `holder`
    void RemoveRenderer(Ptr<UIBuildingRendererUtil> renderer);
    void DisableAll();
};

enum class ShopGridLayout_LayoutType { Single = 0, Double = 1 };
struct ShopGridLayout_Settings {
    float widthRatio = 0;
    int constraintCount = 0;
};
class ShopGridLayout : public Component {
public:
    using LayoutType = ShopGridLayout_LayoutType;
    using Settings = ShopGridLayout_Settings;

    ShopGridLayout_Settings _singleSettings{0.6734007f, 1}, _doubleSettings{1.36f, 2};
    Ref<GridLayout> _treasureLayout, _resourcesLayout, _decorationsLayout, _armyLayout, _defensesLayout, _shieldLayout,
        _treasuryLayout;

    void RefreshLayouts();
    void SetLayoutType(ShopGridLayout_LayoutType type);
    void RefreshContentDimension();
    void HELPER_refresh_content(Ptr<GridLayout> grid);
};

class ShopItemOrder : public Component {
public:
    Ref<SceneObject> parentPanel;
    List<Ref<SceneObject>> singleRow, doubleRow;

    void Initialize(ShopGridLayout_LayoutType type);
};

struct ShopItemSize_ScaledItem {
    Ref<SceneObject> item;
    float singleScale = 0, doubleScale = 0;
};
class ShopItemSize : public Component {
public:
    using ScaledItem = ShopItemSize_ScaledItem;

    List<ShopItemSize_ScaledItem> itemsToResize;

    void Initialize(ShopGridLayout_LayoutType type);
};
