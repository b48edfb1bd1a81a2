#pragma once
#include "game/Game.h"

class UIBuildingRendererUtil;
enum class BuildingType;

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
