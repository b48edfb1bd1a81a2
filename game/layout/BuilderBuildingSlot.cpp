#include "game/layout/BuilderBuildingSlot.h"

#include "game/ui/effects/TweenTools.h"
#include "game/ui/hud/UIImageLoader.h"

FIELDS(CardSelectionSettings, background, outline, text)
FIELDS(BuilderBuildingSlot, rendererRect, textLevel, textAmount, imageLoader, tween, selectedState, deselectedState,
       background, outline, text, unitSelectedOutline)
OPERATIONS(BuilderBuildingSlot, OnClick, OnPlaceInMap, OnPlaceInMapByDrag)

int BuilderBuildingSlot::BuildingID() const { return UNBUILT; }
int BuilderBuildingSlot::BuildingLVL() const { return UNBUILT; }
void BuilderBuildingSlot::OnInit(const std::string& _hashID, std::function<void(bool)> callbackSelected,
                                 std::function<void()> callbackMoving) {
    UNBUILT;
}
void BuilderBuildingSlot::OnAddBuilding(const std::string& hashID) { UNBUILT; }
void BuilderBuildingSlot::OnUpdateAmount() { UNBUILT; }
void BuilderBuildingSlot::OnUpdateAmountState() { UNBUILT; }
void BuilderBuildingSlot::OnClick() { UNBUILT; }
void BuilderBuildingSlot::Select() { UNBUILT; }
void BuilderBuildingSlot::Deselect() { UNBUILT; }
void BuilderBuildingSlot::OnPlaceInMap() { UNBUILT; }
void BuilderBuildingSlot::OnPlaceInMapByDrag() { UNBUILT; }
void BuilderBuildingSlot::OnPlaceInMapWithChunkID(int chunkID) { UNBUILT; }
List<Velmo::Building*> BuilderBuildingSlot::GetBuildings(bool onlyBattle, bool includeDecor, bool forceBroken) const {
    return UNBUILT;
}
Ptr<Velmo::Building> BuilderBuildingSlot::GetBuilding(const std::string& uniqueId, bool includeDecor,
                                                      bool forceBroken) const {
    return UNBUILT;
}
void BuilderBuildingSlot::OnCreated() { UNBUILT; }
