#include "game/hud/UIFloatingResources.h"

#include "game/gear/items/CollectionItem.h"

FIELDS(UIFloatingResources_FloatingAnimationConstructor, _type, _amount, _isSpread, _startSound, _useCustomSprite,
       _customSprite, _scaleToTargetSize, hasAggresiveFinish, _startPoint, _startCamera, _customEndPoint, _endPoint,
       _endCamera)
FIELDS(UIFloatingResources, PrefabResource, PrefabResourceEmpty, PrefabFloatingInventoryItem, AnimatorCash,
       AnimatorFlowers, AnimatorGold, AnimatorDailyJobReward, AnimatorDoubleAbilityPoints, AnimatorGearMaterialC,
       AnimatorGearMaterialR, AnimatorGearMaterialE, AnimatorGearMaterialL, AnimatorHolidayEvent, mainParent,
       ParentRect)
FIELDS(UIFloatingResourceItem, animator, rectTr, goldObj, oilObj, _finalPositionTarget, _finalObject, _type, isResource,
       scalingType, moreAggresiveFinishScale, _endSound, firstTimer, _firstTarget)

void UIFloatingResources::RunFloatingResourceBunch(ResourceType type, int amount, Ptr<SceneObject> startingPoint,
                                                   JobTargetCamera startingPointCamera, Ptr<SceneObject> finalTargetObj,
                                                   bool isSpread, bool startSound) {
    UNBUILT;
}
void UIFloatingResources::RunFloatingResourceBunch(const UIFloatingResources_FloatingAnimationConstructor& bunch) {
    UNBUILT;
}
void UIFloatingResources::RunFloatingInventoryItem(const Shared<CollectionItem>& item, int amount, int level,
                                                   Ptr<SceneObject> startingPoint, JobTargetCamera startingPointCamera,
                                                   Ptr<SceneObject> finalTargetObj, bool isSpread,
                                                   Ptr<TutorialTarget> forcedTT) {
    UNBUILT;
}
void UIFloatingResources::RunFloatingInventoryItem(const Shared<CollectionItem>& item, int amount, int level,
                                                   const Vector3& formattedPosition, Ptr<SceneObject> finalTargetObj,
                                                   bool isSpread, Ptr<TutorialTarget> forcedTT) {
    UNBUILT;
}
int UIFloatingResources::GetResourcesAmount(int resourceAmount, ResourceType type) { return UNBUILT; }
Vector3 UIFloatingResources::GetPositionByObjectAndCamera(Ptr<SceneObject> tr, JobTargetCamera cam) { return UNBUILT; }
float UIFloatingResources::GetHeadQuartersMultiplier() { return UNBUILT; }
void UIFloatingResources::OnFirstFrame() { UNBUILT; }
