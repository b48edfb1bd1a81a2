#pragma once
#include "game/market/MarketPlaceDatabase.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/net/Packets.h"

// The player's items and listings, kept current by answers and pushes.
class UserMarketPlaceManager : public Referable {
public:
    Shared<MarketPlaceViewData> myItems = New<MarketPlaceViewData>();
    Shared<MarketPlaceViewData> myListingItems = New<MarketPlaceViewData>();
    Map<std::string, int64_t> dictUpdateCollection;
    int64_t timeFinishCronWeb = 0;
    Event<> OnChanged;  // somebody bought, an offer ended, or the game caught up: what is open shows it

    UserMarketPlaceManager();
    const Shared<MarketPlaceViewData>& MyItems() const { return myItems; }
    const Shared<MarketPlaceViewData>& MyListingItems() const { return myListingItems; }
    List<Shared<MarketPlaceItemData>> GetAvailableMarketItemByCategory(MarketItemCategory category);
    void UpdateMyListingItem(const Shared<MarketPlaceItemData>& listing);
    void OnListedItemExpire(const std::string& listingId);
    Routine RequestMyItems(int offset, int limit, std::function<void()> onCallBack);
    Routine RequestMyListingItems(int offset, int limit, std::function<void()> onCallBack);
    void RequestUpdateCollection(const std::string& collectionId, std::function<void()> onCallBack);
    void UpdateCollection(const Shared<MarketCollectionGame>& collection);
    void CatchUp();  // with what happened while nobody told
    void ListingMarketItem(const Shared<MarketPlaceItemData>& item, int64_t price, int duration,
                           ResponseCallback onCallback);
    void CancelListingMarketItem(const std::string& listingId, ResponseCallback onCallback);
    void BuyingMarketItem(const Shared<MarketPlaceItemData>& itemData, int64_t finalPrice, ResponseCallback callback);
    // Why it can't be used now; empty when it can.
    static std::string Obstruction(const MarketPlaceDatabase::ConsumableItemConfig& config);
    void UsingConsumable(const Shared<MarketPlaceItemData>& itemData, const std::string& objectId,
                         std::function<void()> onSuccess);
    void RequestUseConsumable(const Shared<MarketPlaceItemData>& itemData, const std::string& objId,
                              std::function<void()> onSuccess);
    void MarketplacePurchaseUpdate(const Json& push);
    void MarketplaceItemSold(const Json& push);
    void MarketplaceItemListingExpired(const Json& push);
    void WebCronRunFinished(const Json& push);

private:
    void TakeItems(HandledNetworkResponse& answer);
    void TakeListings(HandledNetworkResponse& answer);
    void Translate();
    bool IsUsedUp(const MarketPlaceItemData& item) const;
    void TakeItem(const Shared<MarketPlaceItemData>& item);  // screens go on with what the player had of it
};
