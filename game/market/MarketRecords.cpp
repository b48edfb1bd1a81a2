/*
 * Lists the enum values and record fields of the market by name for the ENUM and FIELDS macros,
 * and decides two questions about an offer: whether it is the player's own, and what its seller is
 * called. Both answers are static and take plain ids, so MarketPlaceItemData can use them without
 * holding a listing record.
 */
#include "game/market/MarketRecords.h"

#include "game/boot/GameLogic.h"
#include "game/ui/localization/Words.h"

// Colour and theme names are more than labels: put in lower case they become part of text keys
// and, for colours, of icon names such as 5300-candy. Renaming a value therefore changes which
// texts and pictures are asked for.
ENUM(MarketItemCategory, NONE, SKIN, DECORATION, CONSUMABLE)
ENUM(MarketItemRarity, COMMON, RARE, EPIC, LEGENDARY)
ENUM(MarketItemColor, NONE, SUPER_HERO, CANDY, MALLARD, INFERNO, BRONZE)
ENUM(MarketItemTheme, NONE, PIRATE, ARMORED)
ENUM(MarketDurationUnit, MINUTE, DAY, MONTH)
FIELDS(MarketfeeGame, sapphire, ruby)
FIELDS(MarketCollectionGame, id, name, category, numberId, type, rarity, color, theme, gameImages, thumbnailImages,
       level, fee, craftPrice, floorPrice, contractAddress, totalVolume, amountListed, totalOwners, totalItems,
       defaultPercentPriceChange, description, active, createdAt, updatedAt)
FIELDS(MarketCollectionGameResponses, limit, offset, total, results)
FIELDS(MarketCollectionItemGame, id, quantity, mintTime, mintPrice, latestPrice, createdAt, updatedAt, collection,
       walletAddress, availableQuantity)
FIELDS(MarketCollectionItemGameResponse, results)
FIELDS(ListingItemGame, createdAt, updatedAt, id, gameAccountId, walletAddress, collectionItemId, collectionItem,
       nftAddress, chainId, quantity, price, type, status, username, avatar, duration, durationUnit)
FIELDS(ListingItemGameResponse, limit, offset, total, results)
FIELDS(MetaDataItemActivity, type, price, quantity, listingId, gameAccountId, walletAddress, remainQuantity)
FIELDS(ItemActivityGame, createdAt, updatedAt, id, collectionItemId, collectionItem, transHash, contractAddress,
       nftAddress, chainId, blockTime, transType, fromAddress, fromAccountId, toAddress, toAccountId, metadata, status,
       price, fromUsername, toUsername)
FIELDS(ItemActivityGameResponse, limit, offset, total, results)
FIELDS(BuyItemGameResponse, id, buyerAccountId, walletAddress, quantity, price, purchasePrice, feeValue, gameListingId,
       gameListing)
FIELDS(PurchaseUpdateItem, gamePurchase, ownerBalances, buyerBalances, ownerCollectionItem, buyerCollectionItem)
FIELDS(MarketplacePurchaseUpdateResponse, item, buyerCollectionItem)
FIELDS(MarketplaceItemSoldResponse, item, ownerCollectionItem)
FIELDS(CancelListingMarketItemResponse, id, gameAccountId, walletAddress, collectionItemId, collectionItem, nftAddress,
       chainId, quantity, price, type, status, username, avatar, duration, durationUnit)
FIELDS(ProviderData, uid, photoURL, providerId, displayName)
FIELDS(GameAccountData, createdAt, updatedAt, id, username, email, deviceId, web3authId, type, registerType,
       providerData)
FIELDS(TopHolderItemData, createdAt, updatedAt, id, quantity, mintTime, mintPrice, latestPrice, collectionId,
       walletAddress, gameAccountId, gameAccount, status, isPublic, username, avatar, legendaryCount)
FIELDS(TopHolderResponse, success, serverTime, limit, offset, sort, order, total, results)
FIELDS(MarketplaceOverralResultResponse, listingcount, tradecount, transactionvolume, transactioncount)
FIELDS(MarketplaceOverralResponse, success, serverTime, results)
FIELDS(StatisticsItemDistributionResponse, key, value)
FIELDS(StatisticsDistributionResponse, success, serverTime, results)
FIELDS(ViewItemDetailChartItemResponse, createdAt, price, percentPriceChange)
FIELDS(ViewItemDetailChartResponse, success, serverTime, results)
FIELDS(StatisticsTopOwnerItem, gameAccountId, walletAddress, username, avatar, count, pc)
FIELDS(StatisticsTopOwnerResponse, success, serverTime, results)
FIELDS(ChartPointResponse, key, value, changePtc)
FIELDS(ChartResponse, success, serverTime, results)

bool ListingItemGame::IsMine(const std::string& wallet, const std::string& gameAccount) {
    // One match is enough, the wallet or the game account, since a player can have several wallets
    // and an item may carry only one of the two ids. The login logic must already exist when this
    // is called.
    auto account = GameLogic::Instance()->AuthenLogic;
    // The test for an empty id keeps an item without an account from matching a player whose own
    // WebGameAccountId is still empty.
    return account->UserWallets.Contains(wallet) || (!gameAccount.empty() && gameAccount == account->WebGameAccountId);
}
// Compares the account id and not the name, so a player who calls himself workshop keeps his name.
// Other names are passed on unchanged, even an empty one.
std::string ListingItemGame::NameOf(const std::string& gameAccount, const std::string& name) {
    return gameAccount == "workshop" ? Words("market_workshop") : name;
}
