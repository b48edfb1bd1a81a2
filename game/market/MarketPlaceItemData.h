#pragma once
#include "game/market/MarketRecords.h"

// What a trade of a kind costs: a percentage of the ruby price, and some sapphires.
struct MarketFee {
    Json ruby, sapphire;

    float GetRuby() const { return ruby.Float(); }
    int GetSapphire() const;
    static std::string Words(const Shared<MarketFee>& fee);  // "5% + 1 sapphire"; also without one
};

// One market item as every screen shows it.
struct MarketPlaceItemData {
    std::string id;
    std::string createdAt, updatedAt, collectionCreateAt, collectionUpdateAt;
    std::string gameAccountId, walletAddress, collectionItemId, collectionId, nftAddress, chainId, name;
    std::string nameKey;  // the name's text
    MarketItemCategory category = MarketItemCategory::NONE;
    int type = 0;
    int numberId = 0;
    List<std::string> gameImages, thumbnailImages;
    MarketItemRarity rarity{};
    MarketItemColor color = MarketItemColor::NONE;
    MarketItemTheme theme = MarketItemTheme::NONE;
    Shared<MarketFee> fee;
    int64_t craftPrice = 0, floorPrice = 0, price = 0;
    std::string contractAddress;
    int64_t totalVolume = 0;
    float amountListed = 0;
    int64_t totalOwners = 0, totalItems = 0;
    bool active = false;
    float defaultPercentPriceChange = 0;
    int64_t quantity = 0;
    std::string userName, avatar;
    int64_t availableQuantity = 0;
    int duration = 0;
    MarketDurationUnit durationUnit = MarketDurationUnit::MINUTE;
    int level = 0;
    bool IsSelling = false;

    static Shared<MarketPlaceItemData> From(const Shared<MarketCollectionGame>& collection);
    static Shared<MarketPlaceItemData> From(const Shared<MarketCollectionItemGame>& item);
    static Shared<MarketPlaceItemData> From(const Shared<ListingItemGame>& listing);
    void UpdateCollection(const Shared<MarketCollectionGame>& collection);
    void Translate();                 // into the language that the player speaks now
    std::string WrittenName() const;  // players look for it, and lists follow it
    int IdItemConfig() const;
    bool IsSkinCharacter() const;
    bool IsSkinBuilding() const;
    bool IsDefaultSkin() const;
    bool IsOwner() const;
    std::string ColorName() const;
    std::string ThemeName() const;
    std::string FullName() const;
    int64_t ExpireTime() const;
    // A folder and a picture's name for the remote pictures; both empty: no picture.
    std::pair<std::string, std::string> GetIconItem() const;
    std::pair<std::string, std::string> GetBigImageItem() const;
    std::pair<std::string, std::string> GetThumbnailImageItem() const;
    std::pair<std::string, std::string> GetBackgroundImageItem() const;
};

// A list of items as one screen holds it.
struct MarketPlaceViewData {
    List<Shared<MarketPlaceItemData>> results;
    int offset = 0, total = 0;

    static Shared<MarketPlaceViewData> From(const Shared<ListingItemGameResponse>& listings);
    static Shared<MarketPlaceViewData> From(const Shared<MarketCollectionItemGameResponse>& items);
};
