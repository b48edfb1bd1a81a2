/*
 * Declares the reward popups and the small components they repeat as pages or rows. Each popup
 * that builds a list holds a prefab, a place to put the copies and a list of the views made so
 * far. An Init call with new data refills the same popup, so its views are kept between calls.
 */
#pragma once
#include "game/hud/HoveringPopup.h"

// Forward declarations are enough while the header only names these types in references and
// pointers; the source includes the full ones.
class BountiesInfoPanelReward;
class CharacterData;
class ChestData;
class ListItemIconWithText;
struct NetworkFiles_FamilyBountiesPackDataSettingsList;
struct ProgressRewardItem;
namespace Velmo {
class Building;
}  // namespace Velmo

// The sets of gear that a chest may hold, a page for each.
class GearSetPage : public Component {
public:
    Ref<Label> title;
    Ref<Image> weapon, torso, legs;
    List<Ref<Image>> plates;  // behind them, in the colour of the set
};
class HoveringPossibleRewards : public HoveringPopup {
public:
    Ref<Label> _title;
    Ref<Pager> _scroll;
    // The template for a page; the pages made from it are kept in _instantiatedObjects.
    Ref<GearSetPage> _pageContent;
    Ref<SceneObject> _pageDotParent;
    List<Ref<GearSetPage>> _instantiatedObjects;

    Ptr<HoveringPossibleRewards> Init(Ptr<ChestData> data);
};

// One row for HoveringDropChances or HoveringJobRewardsInfo: a picture, its main text and a second
// text passed on beside it.
struct IconWithTextValues {
    Ref<Sprite> icon;
    std::string text, textSpecial;
};
class HoveringDropChances : public HoveringPopup {
public:
    Ref<ListItemIconWithText> _itemPrefab;
    Ref<SceneObject> _parent;
    List<Ref<ListItemIconWithText>> _listItems;

    Ptr<HoveringDropChances> Init(const List<Shared<IconWithTextValues>>& data);
};

// What a step of a track gives.
class HoveringJobRewardsInfo : public HoveringPopup {
public:
    Ref<ListItemIconWithText> _itemPrefab;
    Ref<SceneObject> _parent;
    List<Ref<ListItemIconWithText>> _listItems;
    Ref<Label> pointsText;

    // Builds the rows from a step and ends in Init, which can also be called directly with ready
    // rows but then leaves pointsText alone.
    Ptr<HoveringJobRewardsInfo> Initialize(const Shared<ProgressRewardItem>& step);
    Ptr<HoveringJobRewardsInfo> Init(const List<Shared<IconWithTextValues>>& data);
};

class HoveringBountyLoot : public HoveringPopup {
public:
    // Set up in the popup beforehand; Init only switches them on or off and never adds one.
    List<Ref<BountiesInfoPanelReward>> bountiesInfoRewards;
    Ref<Label> BountyInfoHeaderText;

    Ptr<HoveringBountyLoot> Init(const std::string& header,
                                 const List<Shared<NetworkFiles_FamilyBountiesPackDataSettingsList>>& data);
};

// The units that can be taken further once a building is upgraded.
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
