#include "game/shop/RewardItemUtility.h"

#include "game/data/definitions/CollectionDatabase.h"

void RewardItemUtility::ReceiveItemsFromServer(const Json& json) { UNBUILT; }
void RewardItemUtility::AddToInventory(const std::string& itemId, int itemsAmount, const std::string& forceType,
                                       bool showRewardNotification, bool showFlyingContainer,
                                       Ptr<SceneObject> startingPoint, JobTargetCamera startingPointCamera,
                                       bool addToNewItems) {
    UNBUILT;
}
void RewardItemUtility::AddToInventory(const List<std::string>& items, int itemsAmount, const std::string& forceType) {
    UNBUILT;
}
void RewardItemUtility::AddAttachment(const std::string& serverId, int level, const std::string& rarity,
                                      int attachmentId, const std::string& type, bool showRewardNotification,
                                      const List<Shared<AttachmentServerData_SubStat>>& subStats,
                                      const std::string& element, bool needRecalib) {
    UNBUILT;
}
Ptr<Sprite> RewardItemUtility::GetItemVisual(const std::string& itemType, const std::string& itemId) { return UNBUILT; }
Ptr<Sprite> RewardItemUtility::GetItemVisual(const std::string& id) { return UNBUILT; }
std::string RewardItemUtility::GetRewardType(const std::string& id) { return UNBUILT; }
Shared<ServerCollectionItem> RewardItemUtility::GetRewardServerData(int id) { return UNBUILT; }
