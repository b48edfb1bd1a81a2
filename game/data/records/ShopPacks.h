#pragma once
#include "game/data/player/League.h"

struct ShopPacks_Item {
    std::string itemId;
    std::string item;
    int amount = 0;
    int premiumValue = 0;  // worth in the premium currency
    int level = 0;
    int quantity = 0;

    const std::string& assignedItemID() const { return item.empty() ? itemId : item; }
};
struct ShopPacks_Pack {
    std::string title;  // localisation keys
    std::string subtitle;
    std::string packageId;  // the product in its store
    bool isAvailable = false;
    int available = 0;  // purchases left
    int quantity = 0;
    int bonusValue = 0;
    int64_t expire = 0;  // Unix milliseconds, as the next
    int64_t resetAt = 0;
    List<Shared<ShopPacks_Item>> items;
    int unlockValue = -1;  // a rank; negative: not known yet
    std::string category;  // the key of a division
    int index = -1;

    std::string PackageId() const;  // the same for all stores
    int SortIndex() const;
    int Rank();
    League packLeague();
    std::string Title() const;
    std::string Subtitle() const;
    int TotalItemGoldValue() const;
    static bool IsIconExpirePack(const std::string& id) { return id == "d_starter_spec_offer"; }
    int64_t TimeRemaining() const;  // seconds; negative once it is over
    int GoldAmount() const;
};

// What the shop offers now: value bundles for all, and offers for this player.
struct ShopPacks {
    using Item = ShopPacks_Item;
    using Pack = ShopPacks_Pack;

    List<Shared<Pack>> packs;
    int64_t expireAt = 0;  // Unix milliseconds
    List<Shared<Pack>> offerPacks;
    List<std::string> blockedPacks;

    // Ids are compared in the form that is the same for all stores.
    void OnAddBlockedPack(const std::string& id);
    void OnRemovePack(const std::string& packID);
    Shared<Pack> OnGetPackByID(const std::string& packID) const { return GetOfferPackByID(packID); }
    void AddOfferPack(const Shared<Pack>& pack);
    void RemoveOfferPack(const Shared<Pack>& pack) { offerPacks.Remove(pack); }
    Shared<Pack> GetOfferPackByID(const std::string& id) const;
    Shared<Pack> GetValueBundleByID(const std::string& id) const;
    Shared<Pack> GetHQPack() const;
    Shared<Pack> GetVipPack() const;
};

struct ShopNewPack {  // the answer to the purchase of a value bundle
    List<Shared<ShopPacks_Item>> items;
    Shared<ShopPacks_Pack> nextPack;
};
