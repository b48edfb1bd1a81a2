/*
 * Declares the picture catalogue as one data asset: sprite fields for fixed uses, lists of entries
 * for pictures found by id or rarity, and the methods that choose among them. The small structs in
 * front are the entries of those lists, each pairing a key with a sprite, a pair of sprites, a
 * list of frames or an asset reference. Short methods defined in the class bind one list to one of
 * the static lookups, and that choice settles whether an id must be equal or may merely contain
 * the entry's id. The order of entries matters in lists searched by part and in those whose first
 * or last entry is the fallback.
 */
#pragma once
#include "game/Game.h"
#include "game/data/definitions/DefinitionKinds.h"

// Declaring these enums without their values is enough to pass them by value and to store one, and
// spares users of this header the full definitions. Code that names an enumerator has to include
// the defining header, as the source file does.
enum class CollectionItemRarity;
enum class CollectionItemType;
enum class CollectionItem_BoosterType;
enum class DisplayStatType;
enum class UIBattleLevelOfMission_EMissionState;
enum class CapoAttachmentType;
enum class CharacterGroup;
enum class ResourceType;

// The values are written out, so reordering the names does not change the numbers behind them.
enum class DesignColor { Brown = 0, Blue = 1, Purple = 2 };
enum class ExtrasBitmaskEnum { None = 0, Color = 1 };

// ---- Pictures with what they are looked up by

struct SpriteDatabase_ImageIdPair {
    // The key of the entry. Some lookups want it equal to the wanted id, others accept it as a
    // part of that id, so a short id can match more than intended in the second kind of list.
    std::string id;
    Ref<Sprite> graphic;
    // Starts as None. Neither Icon nor the lookups by id read it or the background colour, so
    // acting on them is left to whoever receives the entry.
    ExtrasBitmaskEnum Extras = ExtrasBitmaskEnum::None;
    Color backgroundColor;

    Ptr<Sprite> Icon() const { return graphic; }
};
// Adds a colour of its own next to the inherited backgroundColor; the two are separate values.
// GetBountyAssets returns entries of this type.
struct SpriteDatabase_ImageIdPairWithColor : SpriteDatabase_ImageIdPair {
    Color color;
};
// Refers to an asset where ImageIdPair holds a sprite. GetAssetById searches lists of these.
struct SpriteDatabase_AssetIdPair {
    std::string id;
    engine::AssetRef<engine::Asset> asset;
};
struct SpriteDatabase_AssetAnimIdPair {
    std::string id;
    // Counts frames in a second, while the pause below is in whole seconds. At the default of 20 a
    // frame lasts 1000 / 20 = 50 ms.
    int fps = 20;
    int pause = 0;  // seconds
    bool isInCrypto = false;
    engine::AssetRef<engine::Asset> asset;  // the sprite sheet
};
// Two halves that belong together; OnSetRankBackground puts both on screen from the same entry.
struct SpriteDatabase_ImageContainer {
    std::string id;
    Ref<Sprite> left;
    Ref<Sprite> right;
};
struct SpriteDatabase_ImageRarityPair {
    // Empty braces give the value 0, which GetScrapIconByRarity treats as common. An entry whose
    // rarity was left unset is therefore found as a common one.
    CollectionItemRarity id{};
    Ref<Sprite> graphic;
};
// Holds the frames themselves, so no sheet has to be cut up, and GetAnimatedSpriteFramesById can
// return them directly.
struct SpriteDatabase_AnimatedAvatar {
    std::string id;
    List<Ref<Sprite>> frames;
};
// An entry may lack its image; GetSpriteById then passes over it, unless it is the first entry and
// serves as the fallback.
struct SpriteToId {
    Ref<Sprite> image;
    std::string id;
};
struct SpriteChestDataIconMap {
    std::string spriteName;
    Ref<Sprite> image;
};
// The key is a number, so lists of these do not fit GetImageById, which compares texts.
struct WeaponModuleSprites {
    int Id = 0;
    Ref<Sprite> image;
};
// Two sprites chosen together by one colour. An entry left at its defaults counts as Brown.
struct DesignSpritesContainer {
    ::DesignColor designColor = ::DesignColor::Brown;
    Ref<Sprite> TabSprite;
    Ref<Sprite> BackgroundSprite;
};

// The pictures that the screens share, and how they are chosen. A miss gives null unless something else is said.
class SpriteDatabase : public DataAsset {
public:
    using ImageIdPair = SpriteDatabase_ImageIdPair;
    using ImageIdPairWithColor = SpriteDatabase_ImageIdPairWithColor;
    using AssetIdPair = SpriteDatabase_AssetIdPair;
    using AssetAnimIdPair = SpriteDatabase_AssetAnimIdPair;
    using ImageContainer = SpriteDatabase_ImageContainer;
    using ImageRarityPair = SpriteDatabase_ImageRarityPair;
    using AnimatedAvatar = SpriteDatabase_AnimatedAvatar;

    // ---- Stats of units
    Ref<Sprite> statFaveTargetNone, statFaveTargetDefence, statFaveTargetResource, statDmgTypeSingle, statDmgTypeArea,
        statHealTypeSingle, statHealTypeArea, statTargetGround, statTargetAir, statTargetAll, statSpeed, statUnitSize,
        statRange, statsIcon_Damage, statsIcon_Heal, statsIcon_Speed;
    // ---- General
    Ref<Sprite> whiteCircle, missingAssetPlaceholder;
    List<Ref<Sprite>> listOfShips, listOfCrates;
    Ref<Sprite> iconExchangeBoost_Cash, iconExchangeBoost_Energy, iconExchangeBoost_Army, iconExchangeBoost_Hero;
    List<Ref<Sprite>> iconsChestSmall_1, iconsChestSmall_2, iconsChestSmall_3, iconsChestSmall_4, iconsChestSmall_5;
    Ref<Sprite> UnknownItem;
    // ---- Resources and currencies
    Ref<Sprite> resourceCash, resourceEnergy, resourceCredit, resourcePower, resourceFamilyTokens, resourceFamilyCash,
        resourcePoints, resourceSpecialPoints, resourceShield, resourceEngineer, resourceMarketRuby, iconReputation,
        iconRank, dailyJobPoints, iconSkullTokens, iconCapoTokens, iconArtileryTokens, iconCashExtra,
        iconUpgradeUniversal, iconFamilyTokens, iconSoldierTokens, iconRewardPoints, iconContractRewardPoints,
        iconVipPoints;
    // The set that the skull tag, scrap and gunsmith coin lookups return when resourceIcon is
    // true. Their counterparts for false are among the inventory fields below, so a new rarity or
    // group needs a field in both sets.
    Ref<Sprite> _capoSkulltagResourceIcon, _soldierSkulltagResourceIcon, _artillerySkulltagResourceIcon,
        _gearMaterialIconCommon, _gearMaterialIconRare, _gearMaterialIconEpic, _gearMaterialIconLegend,
        _gunsmithCoinIconCommon, _gunsmithCoinIconRare, _gunsmithCoinIconEpic, _gunsmithCoinIconLegend;
    // ---- Inventory
    Ref<Sprite> resourceCashInv, resourceEnergyInv, resourceCreditInv, cashRareSmall, cashCommonSmall, cashEpicSmall,
        cashLegendarySmall, elixirRareSmall, elixirCommonSmall, elixirEpicSmall, elixirLegendarySmall, powerCommonPack,
        powerRarePack, powerEpicPack, powerLegendPack, vipRareSmall, vipCommonSmall, vipEpicSmall, vipLegendarySmall,
        boosterCommonSmall, boosterRareSmall, boosterEpicSmall, boosterLegendarySmall, followerTokenRareSmall,
        skullTagSmall, skullTagSoldier, skullTagArtillery, _gearMaterialCommon, _gearMaterialRare, _gearMaterialEpic,
        _gearMaterialLegend, _gunsmithCoinCommon, _gunsmithCoinRare, _gunsmithCoinEpic, _gunsmithCoinLegend;
    // ---- Packs by rarity
    Ref<Sprite> goldPackCommon, goldPackRare, goldPackEpic, goldPackLegendary, crateBronze, crateSilver, crateGold,
        familyCashPackCommon, familyCashPackRare, familyCashPackEpic, familyCashPackLegendary, commonGearPackCommon,
        commonGearPackRare, commonGearPackEpic, commonGearPackLegendary, rareGearPackCommon, rareGearPackRare,
        rareGearPackEpic, rareGearPackLegendary, epicGearPackCommon, epicGearPackRare, epicGearPackEpic,
        epicGearPackLegendary, legendaryGearPackCommon, legendaryGearPackRare, legendaryGearPackEpic,
        legendaryGearPackLegendary, gunsmithTokenCommon, gunsmithTokenRare, gunsmithTokenEpic, gunsmithTokenLegendary,
        cashBoosterCommon, cashBoosterRare, cashBoosterEpic, cashBoosterLegendary, energyBoosterCommon,
        energyBoosterRare, energyBoosterEpic, energyBoosterLegendary, troopBoosterCommon, troopBoosterRare,
        troopBoosterEpic, troopBoosterLegendary, heroBoosterCommon, heroBoosterRare, heroBoosterEpic,
        heroBoosterLegendary;
    // ---- Hero classes and item kinds
    Ref<Sprite> capoClassAssault, capoClassTank, capoClassSupport;
    // GetCollectionItemIcon maps item kinds to these, and some serve several kinds, so replacing
    // collectionItemCapo changes avatars, heroes, avatar frames and flags at once.
    Ref<Sprite> collectionItemCapo, collectionItemBooster, collectionItemOther, collectionItemKey,
        collectionItemCashPack, collectionItemElixirPack, collectionItemPowerPack, collectionItemVipPack,
        collectionItemArtillery, collectionItemScrap, collectionItemContractReward;
    // ---- Jobs
    List<Ref<Sprite>> dailyJobsClosed, dailyJobsOpened;
    // The first entry is what GetSpriteById returns for an unknown id, so keep a picture that
    // suits any job at the front.
    List<SpriteToId> JobSprites;
    // ---- Gear
    Ref<Sprite> ModuleRare, ModuleEpic, ModuleLegend, _weaponPlaceholderIcon, _torsoMaterialsPlaceholderIcon,
        _legsMaterialsPlaceholderIcon, _elementFire, _elementWater, _elementGrass, _gearStatTypeDps,
        _gearStatTypeHealth, _gearStatRate;
    // Both are searched for an equal id, so the order of entries matters only between duplicates,
    // where the first wins.
    List<Shared<ImageIdPair>> _gearSubstatIcons, _modulesIcons;
    // SetBoosterGroupIcon shows one of these two for booster types 1 and 0, in that order, and
    // hides the image for other types.
    Ref<Sprite> _boosterBuildingsGroup, _boosterResearchGroup;
    // ---- World and VIP
    Ref<Sprite> WorldFillerGreen, WorldFillerBlue, WorldFillerYellow, HandMan, HandWoman, vipHoboBackground,
        isPremiumBackground, amountOne, amountMultiple;
    // ---- Lists looked up by id
    List<AnimatedAvatar> _animatedSprites;
    // Among these, _valueBundleBanners2021 is searched by part, so an id that is contained in
    // another has to come after it. Tournament mods, leagues, shop packs, event banners and
    // exchange banners need an equal id.
    List<Shared<ImageIdPair>> _combatEventBanners, _valueBundleBanners2021, _valueBundleBanners, _exchangeBundleBanners,
        _shopPackGraphics, _tournamentMods, _leagues;
    // Searched by part through GetAssetById. The first entry that fits wins, so general ids go
    // last.
    List<Shared<AssetIdPair>> _largeGraphics;
    List<Shared<ImageIdPair>> _leagueDealPopupBackgroundAssets, _rechargeDealPopupBackgroundAssets;
    // Also searched by part, unlike the lists of league sprites around it, which need an equal id.
    List<Shared<AssetIdPair>> _leagueBackgrounds;
    List<Shared<ImageIdPair>> _leagueDivisions, _leaderboardRankBackground, _leaderboardRankBadge;
    // The last entry is the background for ids that are not listed, so add new ranks before it.
    List<ImageContainer> _rewardBackground;
    List<Shared<ImageIdPair>> familyGifts;
    // Looked up by rarity. If a rarity is missing from a list, the matching getter gives null for
    // it.
    List<ImageRarityPair> _rarityLabels, _rarityBorders;
    Ref<Sprite> alliance_bronze_gift;
    // The first entry is the default for unknown ids, so the list has to hold one.
    List<Shared<ImageIdPairWithColor>> _bountyBackgrounds;
    // The two lists behave differently: recharge icons need an equal id and give null on a miss,
    // while arcade rewards match by part and fall back to their first entry.
    List<Shared<ImageIdPair>> _rechargeIcons, _luckyArcadeReward;
    // ---- Events and districts
    Ref<Sprite> unlink;
    List<Ref<Sprite>> DistrictIcons;
    Ref<Sprite> AlianceWars25Icon, AlianceWars50Icon, DefenseEventAvatar, DefenseEventAvatarHalloween;
    List<Ref<Sprite>> ChristmasClues, ChristmasCluesThumbnails;
    Ref<Sprite> DefenseEventTokenClassic, DefenseEventTokenHeloween;
    // ---- Avatars
    List<Shared<ImageIdPair>> _defaultAvatars;
    // IsAnimatedAvatar looks here for an equal id, and GetAnimatedAvatarById for a part of the
    // wanted one. If one id contains another, the longer one has to come first.
    List<Shared<AssetAnimIdPair>> _animAvatarList;
    List<Shared<ImageIdPair>> _avatarFrames;
    Ref<Sprite> envIconRecruit;
    // ---- Shop packs
    Ref<Sprite> _sapphires_pack_1, _sapphires_pack_2, _sapphires_pack_3, _sapphires_pack_4, _sapphires_pack_5,
        _sapphires_pack_6, _gold_pack_1, _gold_pack_2, _gold_pack_3, _gold_pack_4, _gold_pack_5, _gold_pack_6,
        _gold_pack_7, _gold_pack_8, _oil_pack_1, _oil_pack_2, _oil_pack_3, _oil_pack_4, _oil_pack_5, _oil_pack_6,
        _oil_pack_7, _oil_pack_8, _shields_pack_1, _shields_pack_2, _shields_pack_3, _engineer_pack_1;
    List<Shared<ImageIdPair>> _socialSubscriptions;
    // ---- Time spans
    Ref<Sprite> _time_5m, _time_1m, _time_10m, _time_15m, _time_30m, _time_1h, _time_3h, _time_8h, _time_12h, _time_15h,
        _time_24h, _time_1d, _time_3d, _time_7d;
    // ---- Missions and shields
    Ref<Sprite> _missionNodeAvailable, _missionNodeComplete, _missionNodeLocked, _missionAvatarEnemyBattle,
        _shield_icon_1, _shield_icon_2, _shield_icon_3;

    // ---- Over any list: equal ids, or (the second and third) an entry whose id is a part of the wanted one
    static Ptr<Sprite> GetImageById(const std::string& id, const List<Shared<ImageIdPair>>& list);
    // For callers that need more than the sprite. An empty id gives null without matching
    // anything.
    static Shared<ImageIdPair> GetImagePairById(const std::string& id, const List<Shared<ImageIdPair>>& list);
    // A miss gives a default AssetRef, so the caller tests the reference and not a pointer.
    static engine::AssetRef<engine::Asset> GetAssetById(const std::string& id, const List<Shared<AssetIdPair>>& list);
    // Takes entries by value and compares rarities for equality; the first entry with the rarity
    // wins.
    static Ptr<Sprite> GetImageByRarity(CollectionItemRarity rarity, const List<ImageRarityPair>& list);

    // ---- By id
    Ptr<Sprite> GetRechargeIcon(const std::string& id) const { return GetImageById(id, _rechargeIcons); }
    // This getter and most of its neighbours only bind a list to GetImageById. They need an equal
    // id and give null for an unknown one.
    Ptr<Sprite> GetGearSubstatIconById(const std::string& id) const { return GetImageById(id, _gearSubstatIcons); }
    Ptr<Sprite> GetGearModuleIconById(const std::string& id) const { return GetImageById(id, _modulesIcons); }
    Ptr<Sprite> GetExchangeBundleBannerById(const std::string& id) const {
        return GetImageById(id, _exchangeBundleBanners);
    }
    // Matches by part and returns the entry, so a bundle id with an added ending still finds its
    // banner, and the background colour comes with it.
    Shared<ImageIdPair> GetValueBundleBannerById(const std::string& id) const {
        return GetImagePairById(id, _valueBundleBanners2021);
    }
    Ptr<Sprite> GetEventBannerById(const std::string& id) const { return GetImageById(id, _combatEventBanners); }
    Ptr<Sprite> GetTournamentModIconById(const std::string& id) const { return GetImageById(id, _tournamentMods); }
    Ptr<Sprite> GetShopPackGraphicById(const std::string& id) const { return GetImageById(id, _shopPackGraphics); }
    Ptr<Sprite> GetLeagueSpriteById(const std::string& id) const { return GetImageById(id, _leagues); }
    // Covers the still avatars alone. An id that is listed only among the animated ones gives null
    // here and needs GetAnimatedAvatarById.
    Ptr<Sprite> GetAvatarById(const std::string& id) const { return GetImageById(id, _defaultAvatars); }
    Ptr<Sprite> GetSocialSubscriptionImageByType(const std::string& id) const {
        return GetImageById(id, _socialSubscriptions);
    }
    Ptr<Sprite> GetAvatarFrameById(const std::string& id) const { return GetImageById(id, _avatarFrames); }
    Ptr<Sprite> GetLeagueDealPopupBackgroundAsset(const std::string& id) const {
        return GetImageById(id, _leagueDealPopupBackgroundAssets);
    }
    // Goes by part, whereas the background for the league deal popup needs an equal id.
    engine::AssetRef<engine::Asset> GetLeagueBackgroundAsset(const std::string& id) const {
        return GetAssetById(id, _leagueBackgrounds);
    }
    Ptr<Sprite> GetRechargeDealPopupBackgroundAsset(const std::string& id) const {
        return GetImageById(id, _rechargeDealPopupBackgroundAssets);
    }
    // A longer id that contains a listed one finds that entry; on a miss the reference is a
    // default one.
    engine::AssetRef<engine::Asset> GetLargeGraphicsAsset(const std::string& id) const {
        return GetAssetById(id, _largeGraphics);
    }
    Ptr<Sprite> GetLeagueDivisionSpriteById(const std::string& id) const { return GetImageById(id, _leagueDivisions); }
    Ptr<Sprite> GetLeaderboardRankBadgeById(const std::string& id) const {
        return GetImageById(id, _leaderboardRankBadge);
    }
    Ptr<Sprite> GetLeaderboardRankBackgroundById(const std::string& id) const {
        return GetImageById(id, _leaderboardRankBackground);
    }
    Ptr<Sprite> GetLuckyArcadeBonusImage(const std::string& id) const;          // else the first
    Shared<ImageIdPairWithColor> GetBountyAssets(const std::string& id) const;  // else the first
    // Matches by part and gives null on a miss.
    Shared<AssetAnimIdPair> GetAnimatedAvatarById(const std::string& id) const;
    // Stricter than the getter above, as it wants an equal id.
    bool IsAnimatedAvatar(const std::string& id) const;
    List<Ref<Sprite>> GetAnimatedSpriteFramesById(const std::string& id) const;  // empty when there are none
    Ptr<Sprite> GetSpriteById(const std::string& id) const;                      // else the first
    void OnSetRankBackground(const std::string& id, Ptr<Image> leftSide, Ptr<Image> rightSide) const;  // else the last

    Ptr<Sprite> GetRarityLabelBg(CollectionItemRarity rarity) const { return GetImageByRarity(rarity, _rarityLabels); }
    Ptr<Sprite> GetRarityBorder(CollectionItemRarity rarity) const { return GetImageByRarity(rarity, _rarityBorders); }

    // ---- By kind
    static std::string TxtSprite(int resource);  // the picture as a tag in a text
    // Knows a fixed set of lengths and gives null for those in between: 60 and 300 have pictures,
    // 120 has none.
    Ptr<Sprite> GetTimeImageBySeconds(int seconds) const;
    // Knows more kinds than GetResourceSmall, but has no case for FamilyToken, which that one
    // does.
    Ptr<Sprite> GetResourceSprite(ResourceType resourceType) const;
    Ptr<Sprite> GetResourceSmall(ResourceType resource) const;
    // Gives the same picture as the small version, so a change to GetResourceSmall shows in both
    // sizes.
    Ptr<Sprite> GetResourceLarge(ResourceType resource) const { return GetResourceSmall(resource); }
    Ptr<Sprite> GetCurrencySprite(ResourceType currency) const;
    // The text keys are separate from the enum, so a currency added to one overload has to be
    // added to the other by hand.
    Ptr<Sprite> GetCurrencySprite(const std::string& currency) const;
    Ptr<Sprite> GetGearStatType(CapoAttachmentType type) const;
    // Selects by the stat itself, while the overload above derives it from the gear slot. Only
    // this one can give the fire rate picture.
    Ptr<Sprite> GetGearStatType(DisplayStatType type) const;
    Ptr<Sprite> GetCapoClassIcon(CapoClassType type) const;
    // Has no null case of its own: states other than available and complete use the locked
    // picture.
    Ptr<Sprite> GetMissionStateIcon(UIBattleLevelOfMission_EMissionState missionState) const;
    Ptr<Sprite> GetElementIconById(const std::string& id) const;
    Ptr<Sprite> GetPackIconByID(const std::string& id) const;
    Ptr<Sprite> GetShieldIconByPackID(const std::string& packID) const;
    // Also switches the image's object on or off, so callers should not rely on a visibility they
    // set before the call.
    void SetBoosterGroupIcon(CollectionItem_BoosterType type, Ptr<Image> groupImage, CollectionItemRarity rarity) const;
    // Throws for a group it does not know, as do the next four lookups for their own kinds; a null
    // test in the caller does not cover that.
    Ptr<Sprite> GetSkulltagIconByGroup(CharacterGroup group, bool resourceIcon = false) const;
    Ptr<Sprite> GetCommontagIconByGroup(CharacterGroup group) const;
    Ptr<Sprite> GetPlaceholderIconByType(CapoAttachmentType attachmentType) const;
    Ptr<Sprite> GetScrapIconByRarity(CollectionItemRarity rarity, bool resourceIcon = false) const;
    Ptr<Sprite> GetGunsmithCoinByRarity(CollectionItemRarity rarity, bool resourceIcon = false) const;
    static std::string GetJobIconName(const std::string& id);
    // Gives a picture for every level, NoVipLevel included, and leaves visibility alone.
    // SetVipIcon is the one that hides the image.
    Ptr<Sprite> GeVipIcon(int level, bool isPremium) const;
    void SetVipIcon(Ptr<Image> icon, int level, bool isPremium) const;
    // The itemID counts only for keys; for other kinds the type alone decides.
    Ptr<Sprite> GetCollectionItemIcon(CollectionItemType type, const std::string& itemID) const;
    Ptr<Sprite> GetTierIcon(int tier) const { return nullptr; }
    Ptr<Sprite> GetSocialStatusIcon(int status) const { return nullptr; }
    Ptr<Sprite> GetAttachmentTypeIcon(CapoClassType type) const { return nullptr; }
    Ptr<Sprite> GetArmorTypeIcon(CapoAttachmentType type) const { return nullptr; }
    Shared<DesignSpritesContainer> GetDesignContainerByDesignColor(::DesignColor color) const { return nullptr; }
};
