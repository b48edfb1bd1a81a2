#include "game/economy/rewards/ChestItem.h"

#include "game/data/definitions/ChestDatabase.h"
#include "game/gear/equipment/AttachmentServerData.h"

ENUM(ChestType, None, Common, Rare, Epic, Legendary, OverTheTop)
FIELDS(ChestItem_Building, uniqId)
FIELDS(ChestItem, item, itemType, needsRecalibration, building, assignedType, element, assignedRarity, amount, dropItem,
       module, tokens, subStats, tiers, level, id)
FIELDS(ChestItems, items, rewardPoints)
FIELDS(JSON_ChestOpenInventory, success, chestId, itemsLeft, chestContent)
FIELDS(PickChestItemsData, capoId, level, weaponId)
FIELDS(PickChestItems, success, data)
FIELDS(Suitcase, type, model, camera, animator, briefcaseSmoke)
FIELDS(ChestManager, BASE(BaseBehaviour), availableKeyList)
FIELDS(ChestManager::ServerChestKey, amount, type)

std::string ChestItem::type() { return UNBUILT; }
std::string ChestItem::rarity() { return UNBUILT; }
CollectionItemType ChestItem::GetItemType() { return UNBUILT; }
CollectionItemRarity ChestItem::GetItemRarity() { return UNBUILT; }
std::string ChestItem::GetRewardType() { return UNBUILT; }
Shared<CollectionItem> ChestItem::ToCollectionItem() { return UNBUILT; }
Ptr<Sprite> ChestItem::GetItemVisual() { return UNBUILT; }
void ChestItem::Collect() { UNBUILT; }
int ChestManager::OnGetKeyAmount(ChestKeyType keyType) const {
    auto key = availableKeyList.Find([keyType](auto& entry) { return entry->type == keyType; });
    return key ? (*key)->amount : 0;
}
void ChestManager::OnManageKey(ChestKeyType keyType, int amount, bool remove) {
    if (auto key = availableKeyList.Find([keyType](auto& entry) { return entry->type == keyType; }))
        (*key)->amount += remove ? -amount : amount;
    else if (!remove)
        availableKeyList.Add(New<ServerChestKey>(ServerChestKey{amount, keyType}));
}
