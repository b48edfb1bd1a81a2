#pragma once
#include "game/Game.h"

class CharacterData;
class FamilyHideout;
class UIUnit;

// One kind of troops that the family donated.
class ReinforcementItem : public Component {
public:
    Ref<UIUnit> _unitIcon;
    Ref<Label> _amount;
    int currentCount = 0;
    Ref<CharacterData> assignedData;
    int level = 0;

    void Initialize(Ptr<CharacterData> data, int count, int level);
    void Initialize(Ptr<CharacterData> data, int count, int level, bool forceAvailable) {
        Initialize(data, count, level);
    }
    void UpdateCount(int addValue);
};

// The donated troops of a family hideout. Hiding the list empties it.
class ReinforcementList : public Component {
public:
    Ref<ReinforcementItem> prefab;
    Ref<SceneObject> placeholderPrefab, itemParent;
    List<Ref<ReinforcementItem>> listOfUnits;

    Ptr<ReinforcementList> Toggle(bool state);
    Ptr<ReinforcementList> Initialize(Ptr<FamilyHideout> building);
    void Clear();
    void AddPlaceholders();

    void OnFrame() override;  // more may arrive
    void OnDisabled() override;

private:
    Ref<FamilyHideout> hideout_;
    int shownUnits_ = 0;
};
