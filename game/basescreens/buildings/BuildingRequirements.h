#pragma once
#include "game/ui/hud/UIGameBase.h"

class BuildingData;
class CharacterData;
class FamilyHideout;
class UIBuildingRender;
class UIImageLoader;
class UIUnit;
enum class BuildingType;

namespace Velmo {
class Building;
}

// One building that an upgrade still asks for. A press leads to where the player can get it.
class UIBuildingRequirementItem : public Component {
public:
    Ref<Label> _name;
    Ref<UIBuildingRender> _renderer;
    Ref<UIImageLoader> _preRenderer;
    Ref<BuildingData> data;
    bool eAmount = false, eLevel = false, finishBuild = false;  // enough of them, at the level; still being created
    int reqLevel = 0;

    void Initialize(BuildingData* b, int level, int amount, bool enoughAmount, bool enoughLevel, bool finishBuild);
    void OnGoTo();
};

// The list of them for the next level of a building or unit.
class UIBuildingRequirements : public Component {
public:
    Ref<UIBuildingRequirementItem> prefabItem;
    Ref<SceneObject> itemParent;

    void Initialize(Velmo::Building* building);
    void Initialize(CharacterData* data);
    static bool HasRequirementsNotMet(Velmo::Building* building);  // never for testers
    bool HasBuildingRequirement(Velmo::Building* building);
    static bool HasEnoughBuildings(const List<Ref<Velmo::Building>>& existingBuildings, int requiredBuildings) {
        return existingBuildings.Count() >= requiredBuildings;
    }
    static bool HasEnoughBuildingsWithLevel(const List<Ref<Velmo::Building>>& existingBuildings, int requiredBuildings,
                                            int requiredLevel);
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

// One kind of troops that the family donated.
class ReinforcementItem : public Component {
public:
    Ref<UIUnit> _unitIcon;
    Ref<Label> _amount;
    int currentCount = 0;
    Ref<CharacterData> assignedData;
    int level = 0;

    void Initialize(CharacterData* data, int count, int level);
    void Initialize(CharacterData* data, int count, int level, bool forceAvailable) { Initialize(data, count, level); }
    void UpdateCount(int addValue);
};

// The donated troops of a family hideout. Hiding the list empties it.
class ReinforcementList : public Component {
public:
    Ref<ReinforcementItem> prefab;
    Ref<SceneObject> placeholderPrefab, itemParent;
    List<Ref<ReinforcementItem>> listOfUnits;

    ReinforcementList* Toggle(bool state);
    ReinforcementList* Initialize(FamilyHideout* building);
    void Clear();
    void AddPlaceholders();

    void OnDisabled() override;
};
