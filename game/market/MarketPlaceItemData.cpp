#include "game/market/MarketPlaceItemData.h"

FIELDS(MarketFee, ruby, sapphire)
FIELDS(MarketPlaceItemData, id, createdAt, updatedAt, collectionCreateAt, collectionUpdateAt, gameAccountId,
       walletAddress, collectionItemId, collectionId, nftAddress, chainId, name, category, type, numberId, gameImages,
       thumbnailImages, rarity, color, theme, fee, craftPrice, floorPrice, price, contractAddress, totalVolume,
       amountListed, totalOwners, totalItems, active, defaultPercentPriceChange, quantity, userName, avatar,
       availableQuantity, duration, durationUnit, level, IsSelling)
FIELDS(MarketPlaceViewData, results, offset, total)

int MarketFee::GetSapphire() const { return UNBUILT; }
Shared<MarketPlaceItemData> MarketPlaceItemData::From(const Shared<MarketCollectionGame>& collection) {
    return UNBUILT;
}
Shared<MarketPlaceItemData> MarketPlaceItemData::From(const Shared<MarketCollectionItemGame>& item) { return UNBUILT; }
Shared<MarketPlaceItemData> MarketPlaceItemData::From(const Shared<ListingItemGame>& listing) { return UNBUILT; }
void MarketPlaceItemData::UpdateCollection(const Shared<MarketCollectionGame>& collection) { UNBUILT; }
int MarketPlaceItemData::IdItemConfig() const { return UNBUILT; }
bool MarketPlaceItemData::IsSkinCharacter() const { return UNBUILT; }
bool MarketPlaceItemData::IsSkinBuilding() const { return UNBUILT; }
bool MarketPlaceItemData::IsDefaultSkin() const { return UNBUILT; }
bool MarketPlaceItemData::IsOwner() const { return UNBUILT; }
std::string MarketPlaceItemData::ColorName() const { return UNBUILT; }
std::string MarketPlaceItemData::ThemeName() const { return UNBUILT; }
std::string MarketPlaceItemData::FullName() const { return UNBUILT; }
int64_t MarketPlaceItemData::ExpireTime() const { return UNBUILT; }
std::pair<std::string, std::string> MarketPlaceItemData::GetIconItem() const { return UNBUILT; }
std::pair<std::string, std::string> MarketPlaceItemData::GetBigImageItem() const { return UNBUILT; }
std::pair<std::string, std::string> MarketPlaceItemData::GetThumbnailImageItem() const { return UNBUILT; }
std::pair<std::string, std::string> MarketPlaceItemData::GetBackgroundImageItem() const { return UNBUILT; }
Shared<MarketPlaceViewData> MarketPlaceViewData::From(const Shared<ListingItemGameResponse>& listings) {
    return UNBUILT;
}
Shared<MarketPlaceViewData> MarketPlaceViewData::From(const Shared<MarketCollectionItemGameResponse>& items) {
    return UNBUILT;
}
