#include "game/gear/items/CollectionMananager.h"

#include "game/gear/items/CollectionItem.h"

FIELDS(CollectionMananager, BASE(BaseBehaviour), allCollectionItems)
OPERATIONS(CollectionMananager, HomeDataReady, Init, InitOverrides)
FIELDS(CreatedRewardsItem, BASE(Component), rewardId, TransformPlace, icon, rewardValue)

void CollectionMananager::HomeDataReady() { UNBUILT; }
void CollectionMananager::Init() { UNBUILT; }
void CollectionMananager::InitOverrides() { UNBUILT; }
Shared<CollectionItem> CollectionMananager::GetItemDataById(const std::string& id) const { return UNBUILT; }
List<Shared<CollectionItem>> CollectionMananager::GetAllItemsByType(CollectionItemType category) const {
    return UNBUILT;
}
List<Shared<CollectionItem>> CollectionMananager::GetAllItemsByCategory(CollectionItemType category,
                                                                        bool includeUnowned) const {
    return UNBUILT;
}
List<Shared<CollectionItem>> CollectionMananager::GetAllItems(bool includeUnowned) const { return UNBUILT; }
List<Shared<CollectionItem>> CollectionMananager::GetBoostersByType(SpeedUpTypeEnum type,
                                                                    CollectionItem_BoosterType onlyType) const {
    return UNBUILT;
}
List<std::string> CollectionMananager::GetCollectionItemsForCraf(CollectionItemType collectionItemType) const {
    return UNBUILT;
}
bool CollectionMananager::HasDescriptionOverride(const std::string& id, ItemDescriptionOverrides& data) const {
    return UNBUILT;
}
