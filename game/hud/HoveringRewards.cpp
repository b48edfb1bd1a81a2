#include "game/hud/HoveringRewards.h"

FIELDS(HoveringPossibleRewards, BASE(HoveringPopup), _title, _scroll, _pageContent, _pageDot, _pageContentParent,
       _pageDotParent, _instantiatedObjects)
FIELDS(IconWithTextValues, icon, text, textSpecial)
FIELDS(HoveringBountyLoot, BASE(HoveringPopup), bountiesInfoRewards, BountyInfoHeaderText)
FIELDS(HoveringUpgradeLevelSlot, textLeft, textRight)
FIELDS(HoveringUpgradeLevels, BASE(HoveringPopup), slotInfo, parrent, layout, listOfSlots)
Ptr<HoveringPossibleRewards> HoveringPossibleRewards::Init(Ptr<ChestData> data) { return UNBUILT; }
void HoveringPossibleRewards::Close() {
    HoveringPopup::Close();
    UNBUILT;
}
Ptr<HoveringBountyLoot> HoveringBountyLoot::Init(
    const std::string& header, const List<Shared<NetworkFiles_FamilyBountiesPackDataBountiesList>>& data) {
    return UNBUILT;
}
Ptr<HoveringUpgradeLevels> HoveringUpgradeLevels::Init(const List<CharacterData*>& units,
                                                       Ptr<Velmo::Building> building) {
    return UNBUILT;
}
