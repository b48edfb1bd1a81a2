#pragma once
#include "game/hud/HoveringPopup.h"

class CharacterData;
class ChestData;
struct NetworkFiles_FamilyBountiesPackDataBountiesList;
namespace Velmo {
class Building;
}  // namespace Velmo

class HoveringPossibleRewards : public HoveringPopup {
public:
    Ref<Label> _title;
    Ref<Pager> _scroll;
    Ref<SceneObject> _pageContent, _pageDot, _pageContentParent, _pageDotParent;
    List<Ref<SceneObject>> _instantiatedObjects;

    Ptr<HoveringPossibleRewards> Init(Ptr<ChestData> data);
    void Close() override;
};

struct IconWithTextValues {
    Ref<Sprite> icon;
    std::string text, textSpecial;
};

class HoveringBountyLoot : public HoveringPopup {
public:
    List<Ref<Component>> bountiesInfoRewards;
    Ref<Label> BountyInfoHeaderText;

    Ptr<HoveringBountyLoot> Init(const std::string& header,
                                 const List<Shared<NetworkFiles_FamilyBountiesPackDataBountiesList>>& data);
};

class HoveringUpgradeLevelSlot : public Component {
public:
    Ref<Label> textLeft, textRight;
};
class HoveringUpgradeLevels : public HoveringPopup {
public:
    Ref<HoveringUpgradeLevelSlot> slotInfo;
    Ref<SceneObject> parrent;
    Ref<GridLayout> layout;
    List<Ref<HoveringUpgradeLevelSlot>> listOfSlots;

    Ptr<HoveringUpgradeLevels> Init(const List<CharacterData*>& units, Ptr<Velmo::Building> building);
};
