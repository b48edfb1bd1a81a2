#include "game/gear/items/CollectionItem.h"

#include "game/combat/sim/records/Kinds.h"
#include "game/data/definitions/DefinitionKinds.h"

ENUM(CollectionItemType, none, avatars, banners, heroes, boosters, other, resources, artillery, keys, cash_packs,
     notSpecified, scrap, cash, token_packs, golden_ticket, chest, flag, vip_items, elixir_packs, weapon, torso, legs,
     revengeCoin, power_packs, gear_packs, gold_packs, gold_coin_packs, time_boosters, avatar_frames, flags)
ENUM(CollectionItemRarity, none, common, rare, epic, legendary, exotic)
ENUM(CollectionItem_BoosterType, Research, Building, General, None, Cash, Energy, Hero, Army)
FIELDS(CollectionItem, visual, itemId, itemType, itemRarity, description, seconds, boostGroup, amount, attachmentType,
       modelType, attachmentLevel, attachmentModule, attachmentUniqueServerID, avatarGroup, gearItemId, uniqID, price,
       itemName, timeValue)

CollectionItemType CollectionItem::category() const { return UNBUILT; }
CollectionItemRarity CollectionItem::rarity() const { return UNBUILT; }
void CollectionItem::SetRarity(CollectionItemRarity rarity) { UNBUILT; }
bool CollectionItem::isOwned() const { return UNBUILT; }
bool CollectionItem::hasAny() const { return UNBUILT; }
Ptr<Sprite> CollectionItem::GetCategoryIcon() const { return UNBUILT; }
std::string CollectionItem::GetName() const { return UNBUILT; }
std::string CollectionItem::GetNameWithValue() const { return UNBUILT; }
std::string CollectionItem::GetAmountValue() const { return UNBUILT; }
std::string CollectionItem::GetDescription() const { return UNBUILT; }
void CollectionItem::SetDescription(Ptr<Label> textField) const { UNBUILT; }
std::string CollectionItem::RarityString(CollectionItemRarity rarity) { return UNBUILT; }
std::string CollectionItem::GetCategory() const { return UNBUILT; }
std::string CollectionItem::GetWeaponTypeName() const { return UNBUILT; }
void CollectionItem::FinishCollectionItemInit(Shared<ServerCollectionItem> serverItem, bool allAvatars) { UNBUILT; }
CollectionItem::CollectionItem(const Shared<AttachmentServerData>& piece) { UNBUILT; }
CollectionItem::CollectionItem(const Shared<PlayerInventoryItem>& entry) { UNBUILT; }
