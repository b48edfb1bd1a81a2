/*
 * Describes one item with its type and rarity as text, along with the fields that only some kinds
 * use. The small checks compare itemType directly, while category() and rarity() turn the texts
 * into enums for everything else. Nothing derived is stored, so a changed text takes effect at the
 * next call. The pictures and amounts are plain fields and do not follow such a change.
 */
#pragma once
#include "game/Game.h"

enum class CapoAttachmentType;
enum class CapoClassType;
struct AttachmentServerData;
struct PlayerInventoryItem;
struct ServerCollectionItem;

// 3 and 19 are free. A kind's text is its name.
enum class CollectionItemType {
    none = -1,
    avatars = 0,
    banners = 1,
    heroes = 2,
    boosters = 4,  // skip time at once
    other = 5,
    resources = 6,
    artillery = 7,
    keys = 8,
    cash_packs = 9,
    notSpecified = 10,
    scrap = 11,
    cash = 12,
    token_packs = 13,
    golden_ticket = 14,
    chest = 15,
    flag = 16,
    vip_items = 17,
    elixir_packs = 18,
    weapon = 20,
    torso = 21,
    legs = 22,
    revengeCoin = 23,
    power_packs = 24,
    gear_packs = 25,
    gold_packs = 26,
    gold_coin_packs = 27,
    time_boosters = 28,  // run until their end
    avatar_frames = 29,
    flags = 30
};

// The numbers from 0 to 3 are also places in the picture arrays, so they can't be moved. Exotic
// can be stored, but rarity() reports it as legendary.
enum class CollectionItemRarity { none = -1, common = 0, rare = 1, epic = 2, legendary = 3, exotic = 4 };

enum class CollectionItem_BoosterType {
    Research = 0,
    Building = 1,
    General = 2,
    // As a filter in GetBoostersByType it means that no single group is asked for.
    None = 3,
    Cash = 4,
    Energy = 5,
    Hero = 6,
    Army = 7
};

// One item of the catalogue, shared by everybody who shows it.
struct CollectionItem {
    using BoosterType = CollectionItem_BoosterType;

    // May be null, for example before FinishCollectionItemInit or when no picture matches.
    Ref<Sprite> visual;
    std::string itemId, itemType, itemRarity, description;
    // Filled in only for boosters and time_boosters.
    int seconds = 0;
    CollectionItem_BoosterType boostGroup = BoosterType::Research;
    // Either the number held or what a pack contains, depending on whether the item came from an
    // inventory entry or has been completed from its record.
    int amount = 0;
    CapoAttachmentType attachmentType{};
    // Set for gear in the catalogue; neither constructor fills it in.
    CapoClassType modelType{};
    int attachmentLevel = 0, attachmentModule = 0;
    std::string attachmentUniqueServerID;  // of one owned gear piece
    std::string avatarGroup;
    int gearItemId = 0;  // the material that a gear pack holds
    std::string uniqID;
    int price = 0;
    std::string itemName;
    int64_t timeValue = 0;

    CollectionItem() = default;
    explicit CollectionItem(const Shared<AttachmentServerData>& piece);
    explicit CollectionItem(const Shared<PlayerInventoryItem>& entry);

    CollectionItemType category() const;
    CollectionItemRarity rarity() const;
    void SetRarity(CollectionItemRarity rarity);
    // Compares exact lower-case words, so whoever sets itemType must write it that way.
    bool IsAttachment() const { return itemType == "weapon" || itemType == "torso" || itemType == "legs"; }
    bool stackCommonItems() const { return itemType != "weapon"; }
    bool isPackType() const { return itemType == "cash_packs" || itemType == "vip_items"; }
    bool isRewardResource() const {
        return itemType == "resources" || itemType == "keys" || itemType == "scrap" || itemType == "vip_items";
    }
    bool isBannerOrAvatar() const { return itemType == "banners" || itemType == "avatars"; }
    bool isAvatarFrame() const { return itemType == "avatar_frames"; }
    bool isOwned() const;
    bool hasAny() const;

    // Changes what category() and the checks say, but leaves picture, amount and price alone.
    void OnForceType(const std::string& type) { itemType = type; }
    Ptr<Sprite> GetIcon() const { return visual; }
    Ptr<Sprite> GetCategoryIcon() const;
    std::string GetName() const;
    std::string GetNameWithValue() const;
    std::string GetAmountValue() const;
    std::string GetDescription() const;
    void SetDescription(Ptr<Label> textField) const;
    std::string GetRarity() const { return RarityString(rarity()); }
    static std::string RarityString(CollectionItemRarity rarity);
    std::string GetCategory() const;
    std::string GetWeaponTypeName() const;
    void FinishCollectionItemInit(Shared<ServerCollectionItem> serverItem, bool allAvatars = false);
};
