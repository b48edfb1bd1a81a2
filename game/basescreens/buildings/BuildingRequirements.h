#pragma once
#include "game/ui/hud/UIGameBase.h"

class BuildingData;
class CharacterData;
class UIBuildingRender;
class UIImageLoader;
enum class BuildingType;
namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// The way to what the player has to do at home. Open windows close.
struct WayTo {
    static void Object(Ptr<Velmo::Environment> object);  // selects it
    static void BuildMenu(Ptr<BuildingData> wanted);     // its card
};

// One building that an upgrade still asks for. A press leads to where the player can get it.
class UIBuildingRequirementItem : public Component {
public:
    Ref<Label> _name;
    Ref<UIBuildingRender> _renderer;
    Ref<UIImageLoader> _preRenderer;
    Ref<BuildingData> data;
    bool eAmount = false, eLevel = false, finishBuild = false;  // enough of them, at the level; still being created
    int reqLevel = 0;

    void Initialize(Ptr<BuildingData> b, int level, int amount, bool enoughAmount, bool enoughLevel, bool finishBuild);
    void OnGoTo();
    void OnShowInfo();
};

// The list of them for the next level of a building or unit.
class UIBuildingRequirements : public Component {
public:
    Ref<UIBuildingRequirementItem> prefabItem;
    Ref<SceneObject> itemParent;

    void Initialize(Ptr<Velmo::Building> building);
    void Initialize(Ptr<CharacterData> data);
    static bool HasRequirementsNotMet(Ptr<Velmo::Building> building);  // never for testers
    bool HasBuildingRequirement(Ptr<Velmo::Building> building);
    static bool HasEnoughBuildings(const List<Velmo::Building*>& existingBuildings, int requiredBuildings) {
        return existingBuildings.Count() >= requiredBuildings;
    }
    static bool HasEnoughBuildingsWithLevel(const List<Velmo::Building*>& existingBuildings, int requiredBuildings,
                                            int requiredLevel);

private:
    List<Ref<UIBuildingRequirementItem>> rows;

    void Clear();
    void Add(Ptr<BuildingData> data, int level, int amount, bool enoughAmount, bool enoughLevel, bool finishBuild);
};

// One building or decoration that an upgrade unlocks.
class UiGameUnlocksBuildingTempalte : public Component {
public:
    Ref<Label> _buildingName, _name;
    Ref<SceneObject> newContainer;
    Ref<Label> _amount;
    Ref<UIImageLoader> imageLoader;

    void Initialize(int id, const std::string& name, BuildingType type, int newItems, bool isNew, int level);
    void InitializeDecor(const std::string& id, int type, int level);
};

// The base of the build shop's section items.
class UIGamePopupBase : public UIGameBase {};
