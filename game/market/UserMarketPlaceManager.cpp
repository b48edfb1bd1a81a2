#include "game/market/UserMarketPlaceManager.h"

FIELDS(UserMarketPlaceManager, BASE(Referable), dictUpdateCollection, timeFinishCronWeb)
OPERATIONS(UserMarketPlaceManager, OnListedItemExpire)

List<Shared<MarketPlaceItemData>> UserMarketPlaceManager::GetAvailableMarketItemByCategory(
    MarketItemCategory category) {
    return UNBUILT;
}
void UserMarketPlaceManager::UpdateMyListingItem(const Shared<MarketPlaceItemData>& listing) { UNBUILT; }
void UserMarketPlaceManager::OnListedItemExpire(const std::string& listingId) { UNBUILT; }
Routine UserMarketPlaceManager::RequestMyItems(int offset, int limit, std::function<void()> onCallBack) {
    return UNBUILT;
}
Routine UserMarketPlaceManager::RequestMyListingItems(int offset, int limit, std::function<void()> onCallBack) {
    return UNBUILT;
}
void UserMarketPlaceManager::RequestUpdateCollection(const std::string& collectionId,
                                                     std::function<void()> onCallBack) {
    UNBUILT;
}
void UserMarketPlaceManager::UpdateCollection(const Shared<MarketCollectionGame>& collection) { UNBUILT; }
void UserMarketPlaceManager::ListingMarketItem(const Shared<MarketPlaceItemData>& item, int64_t price, int duration,
                                               ResponseCallback onCallback) {
    UNBUILT;
}
void UserMarketPlaceManager::CancelListingMarketItem(const std::string& listingId, ResponseCallback onCallback) {
    UNBUILT;
}
void UserMarketPlaceManager::BuyingMarketItem(const Shared<MarketPlaceItemData>& itemData, int64_t finalPrice,
                                              ResponseCallback callback) {
    UNBUILT;
}
void UserMarketPlaceManager::UsingConsumable(const Shared<MarketPlaceItemData>& itemData, const std::string& objectId,
                                             std::function<void()> onSuccess) {
    UNBUILT;
}
void UserMarketPlaceManager::RequestUseConsumable(const Shared<MarketPlaceItemData>& itemData, const std::string& objId,
                                                  std::function<void()> onSuccess) {
    UNBUILT;
}
void UserMarketPlaceManager::MarketplacePurchaseUpdate(const Json& push) { UNBUILT; }
void UserMarketPlaceManager::MarketplaceItemSold(const Json& push) { UNBUILT; }
void UserMarketPlaceManager::MarketplaceItemListingExpired(const Json& push) { UNBUILT; }
void UserMarketPlaceManager::WebCronRunFinished(const Json& push) { UNBUILT; }
