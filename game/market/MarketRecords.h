/*
 * Holds the market's data in the shape in which it travels. The central chain is offer, holding,
 * kind: a ListingItemGame points to a MarketCollectionItemGame, which points to a
 * MarketCollectionGame, and the screens' item form is built by walking down it. The other records
 * wrap these in answers, or describe trades, holders and statistics. Apart from the ownership and
 * name helpers of an offer there is no logic here, so a number kept as Json has to be converted by
 * whoever reads it.
 */
#pragma once
#include "game/Game.h"

enum class MarketItemCategory { NONE = 0, SKIN = 1, DECORATION = 2, CONSUMABLE = 3 };
// Starts at 1, so a value-initialized rarity is 0 and equals none of these names until a record or
// config sets it.
enum class MarketItemRarity { COMMON = 1, RARE = 2, EPIC = 3, LEGENDARY = 4 };
// The numbers are also the folder names of the skin banners, so they have to stay in step with the
// pictures.
enum class MarketItemColor { NONE = 0, SUPER_HERO = 1, CANDY = 2, MALLARD = 3, INFERNO = 4, BRONZE = 5 };
enum class MarketItemTheme { NONE = 0, PIRATE = 1, ARMORED = 2 };
// ExpireTime tests for MINUTE and DAY and treats the rest as months, so a new unit needs a branch
// there.
enum class MarketDurationUnit { MINUTE = 0, DAY = 1, MONTH = 2 };

// The records of the market's answers and pushes. A field of kind Json keeps the number or text as it came; dates are
// the texts of the answer.
struct MarketfeeGame {
    // Either may be missing or come as text; MarketFee does the reading.
    Json sapphire, ruby;
};

// One kind of item.
struct MarketCollectionGame {
    std::string id, name;
    // Converted to an enum in UpdateCollection, as are rarity, colour and theme, while type
    // becomes a whole number there.
    Json category;
    int numberId = 0;
    Json type, rarity, color, theme;
    List<std::string> gameImages, thumbnailImages;
    int level = 0;
    // May be null; UpdateCollection then makes an empty fee.
    Shared<MarketfeeGame> fee;
    Json craftPrice, floorPrice;
    std::string contractAddress;
    Json totalVolume, amountListed, totalOwners, totalItems, defaultPercentPriceChange;
    std::string description;
    bool active = false;
    std::string createdAt, updatedAt;
};
struct MarketCollectionGameResponses {
    int limit = 0, offset = 0, total = 0;
    List<Shared<MarketCollectionGame>> results;
};

// One holding of a kind by a wallet.
struct MarketCollectionItemGame {
    std::string id;
    Json quantity, mintTime, mintPrice, latestPrice;
    std::string createdAt, updatedAt;
    // Needed whenever the holding is turned into a market item, because that conversion starts
    // with the kind.
    Shared<MarketCollectionGame> collection;
    std::string walletAddress;
    // Counts the pieces that are free to use or sell. Offering one takes it out of this number,
    // and cancelling the offer brings it back.
    int64_t availableQuantity = 0;
};
struct MarketCollectionItemGameResponse {
    List<Shared<MarketCollectionItemGame>> results;
};

// One offer for sale.
struct ListingItemGame {
    std::string createdAt, updatedAt, id, gameAccountId, walletAddress, collectionItemId;
    // The way from an offer to its kind; both steps must be filled before the offer can be shown
    // as an item.
    Shared<MarketCollectionItemGame> collectionItem;
    std::string nftAddress, chainId;
    Json quantity, price;
    std::string type, status, username, avatar;
    int duration = 0;
    // Stays a text here and becomes a MarketDurationUnit in the item form, with MINUTE as the
    // fallback.
    std::string durationUnit;

    bool isOwner() const { return IsMine(walletAddress, gameAccountId); }
    static bool IsMine(const std::string& wallet, const std::string& gameAccount);
    static std::string NameOf(const std::string& gameAccount, const std::string& name);  // the workshop isn't a player
};
struct ListingItemGameResponse {
    int limit = 0, offset = 0, total = 0;
    List<Shared<ListingItemGame>> results;
};

struct MetaDataItemActivity {
    std::string type;
    int64_t price = 0;
    int quantity = 0;
    std::string listingId, gameAccountId, walletAddress;
    int remainQuantity = 0;
};
struct ItemActivityGame {
    std::string createdAt, updatedAt, id, collectionItemId;
    Shared<MarketCollectionItemGame> collectionItem;
    std::string transHash, contractAddress, nftAddress, chainId;
    Json blockTime;
    // Tells the kind of event as a text, for example CANCEL_LISTING.
    std::string transType, fromAddress, fromAccountId, toAddress, toAccountId;
    Shared<MetaDataItemActivity> metadata;
    std::string status;
    Json price;
    std::string fromUsername, toUsername;
};
struct ItemActivityGameResponse {
    int limit = 0, offset = 0, total = 0;
    List<Shared<ItemActivityGame>> results;
};

struct BuyItemGameResponse {
    std::string id, buyerAccountId, walletAddress;
    Json quantity, price, purchasePrice, feeValue;
    std::string gameListingId;
    Shared<ListingItemGame> gameListing;
};
struct PurchaseUpdateItem {
    Shared<BuyItemGameResponse> gamePurchase;
    // These four stay raw. The typed holding of the side concerned stands next to the item in the
    // two answers below.
    Json ownerBalances, buyerBalances, ownerCollectionItem, buyerCollectionItem;
};
struct MarketplacePurchaseUpdateResponse {
    Shared<PurchaseUpdateItem> item;
    // The holding after the purchase as the buyer has it; the answer for a sale carries the
    // owner's instead.
    Shared<MarketCollectionItemGame> buyerCollectionItem;
};
struct MarketplaceItemSoldResponse {
    Shared<PurchaseUpdateItem> item;
    Shared<MarketCollectionItemGame> ownerCollectionItem;
};
struct CancelListingMarketItemResponse {
    std::string id, gameAccountId, walletAddress, collectionItemId;
    Shared<MarketCollectionItemGame> collectionItem;
    std::string nftAddress, chainId;
    // Plain numbers here, while the same two fields of ListingItemGame are Json, so the records
    // can't be read by the same code unchanged.
    int quantity = 0, price = 0;
    std::string type, status, username, avatar;
    int duration = 0;
    std::string durationUnit;
};

struct ProviderData {
    std::string uid, photoURL, providerId, displayName;
};
struct GameAccountData {
    std::string createdAt, updatedAt, id, username;
    Json email;
    std::string deviceId, web3authId, type, registerType;
    List<Shared<ProviderData>> providerData;
};
struct TopHolderItemData {
    std::string createdAt, updatedAt, id;
    int quantity = 0;
    Json mintTime;
    // The prices are texts in this record but Json in MarketCollectionItemGame.
    std::string mintPrice, latestPrice, collectionId, walletAddress, gameAccountId;
    Shared<GameAccountData> gameAccount;
    std::string status;
    bool isPublic = false;
    std::string username, avatar;
    int legendaryCount = 0;
};
struct TopHolderResponse {
    bool success = false;
    int64_t serverTime = 0;
    int limit = 0, offset = 0;
    std::string sort, order;
    int total = 0;
    List<Shared<TopHolderItemData>> results;
};
struct MarketplaceOverralResultResponse {
    float listingcount = 0, tradecount = 0, transactionvolume = 0, transactioncount = 0;
};
struct MarketplaceOverralResponse {
    bool success = false;
    int64_t serverTime = 0;
    // A single object with the totals, where the other statistics answers hold a list. It is null
    // until an answer fills it.
    Shared<MarketplaceOverralResultResponse> results;
};
struct StatisticsItemDistributionResponse {
    std::string key;
    Json value;
};
struct StatisticsDistributionResponse {
    bool success = false;
    int64_t serverTime = 0;
    List<Shared<StatisticsItemDistributionResponse>> results;
};
struct ViewItemDetailChartItemResponse {
    std::string createdAt;
    int64_t price = 0;
    float percentPriceChange = 0;
};
struct ViewItemDetailChartResponse {
    bool success = false;
    int64_t serverTime = 0;
    List<Shared<ViewItemDetailChartItemResponse>> results;
};
struct StatisticsTopOwnerItem {
    std::string gameAccountId, walletAddress, username, avatar;
    Json count, pc;
};
struct StatisticsTopOwnerResponse {
    bool success = false;
    int64_t serverTime = 0;
    List<Shared<StatisticsTopOwnerItem>> results;
};
struct ChartPointResponse {
    std::string key;  // a date
    int64_t value = 0;
    float changePtc = 0;
};
struct ChartResponse {
    bool success = false;
    int64_t serverTime = 0;
    List<Shared<ChartPointResponse>> results;
};
