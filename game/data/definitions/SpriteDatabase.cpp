/*
 * Picks sprites and asset references out of one SpriteDatabase object for callers that hold an id,
 * a rarity, a resource, a level or another kind of key. Lookups by id scan lists of entries,
 * either for an equal id or, through FindByPart, for an entry whose id occurs inside the wanted
 * one. Lookups by kind go straight from a value to a field through a switch, a chain of
 * comparisons or a small table. What happens on a miss differs by method: null, an empty result,
 * the first or last entry of a list, or a thrown Error. Apart from the two setters that fill Image
 * objects and the one that assigns both sides of a background, control ends with handing back a
 * picture, and no method changes the database's own fields.
 */
#include "game/data/definitions/SpriteDatabase.h"

#include "game/combat/sim/records/GearTypes.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "game/gear/items/CollectionItem.h"

// These macro lists repeat, by name, the enumerators and fields declared in the header. A member
// that is added, renamed or removed there has its counterpart here, so the two have to be changed
// together.
ENUM(DesignColor, Brown, Blue, Purple)
ENUM(ExtrasBitmaskEnum, None, Color)
FIELDS(SpriteDatabase::ImageIdPair, id, graphic, Extras, backgroundColor)
FIELDS(SpriteDatabase::ImageIdPairWithColor, BASE(SpriteDatabase_ImageIdPair), color)
FIELDS(SpriteDatabase::AssetIdPair, id, asset)
FIELDS(SpriteDatabase::AssetAnimIdPair, id, fps, pause, isInCrypto, asset)
FIELDS(SpriteDatabase::ImageContainer, id, left, right)
FIELDS(SpriteDatabase::ImageRarityPair, id, graphic)
FIELDS(SpriteDatabase::AnimatedAvatar, id, frames)
FIELDS(SpriteToId, image, id)
FIELDS(SpriteChestDataIconMap, spriteName, image)
FIELDS(WeaponModuleSprites, Id, image)
FIELDS(DesignSpritesContainer, designColor, TabSprite, BackgroundSprite)
FIELDS(SpriteDatabase, BASE(DataAsset), statFaveTargetNone, statFaveTargetDefence, statFaveTargetResource,
       statDmgTypeSingle, statDmgTypeArea, statHealTypeSingle, statHealTypeArea, statTargetGround, statTargetAir,
       statTargetAll, statSpeed, statUnitSize, statRange, statsIcon_Damage, statsIcon_Heal, statsIcon_Speed,
       whiteCircle, missingAssetPlaceholder, listOfShips, listOfCrates, iconExchangeBoost_Cash,
       iconExchangeBoost_Energy, iconExchangeBoost_Army, iconExchangeBoost_Hero, iconsChestSmall_1, iconsChestSmall_2,
       iconsChestSmall_3, iconsChestSmall_4, iconsChestSmall_5, UnknownItem, resourceCash, resourceEnergy,
       resourceCredit, resourcePower, resourceFamilyTokens, resourceFamilyCash, resourcePoints, resourceSpecialPoints,
       resourceShield, resourceEngineer, resourceMarketRuby, iconReputation, iconRank, dailyJobPoints, iconSkullTokens,
       iconCapoTokens, iconArtileryTokens, iconCashExtra, iconUpgradeUniversal, iconFamilyTokens, iconSoldierTokens,
       iconRewardPoints, iconContractRewardPoints, iconVipPoints, _capoSkulltagResourceIcon,
       _soldierSkulltagResourceIcon, _artillerySkulltagResourceIcon, _gearMaterialIconCommon, _gearMaterialIconRare,
       _gearMaterialIconEpic, _gearMaterialIconLegend, _gunsmithCoinIconCommon, _gunsmithCoinIconRare,
       _gunsmithCoinIconEpic, _gunsmithCoinIconLegend, resourceCashInv, resourceEnergyInv, resourceCreditInv,
       cashRareSmall, cashCommonSmall, cashEpicSmall, cashLegendarySmall, elixirRareSmall, elixirCommonSmall,
       elixirEpicSmall, elixirLegendarySmall, powerCommonPack, powerRarePack, powerEpicPack, powerLegendPack,
       vipRareSmall, vipCommonSmall, vipEpicSmall, vipLegendarySmall, boosterCommonSmall, boosterRareSmall,
       boosterEpicSmall, boosterLegendarySmall, followerTokenRareSmall, skullTagSmall, skullTagSoldier,
       skullTagArtillery, _gearMaterialCommon, _gearMaterialRare, _gearMaterialEpic, _gearMaterialLegend,
       _gunsmithCoinCommon, _gunsmithCoinRare, _gunsmithCoinEpic, _gunsmithCoinLegend, goldPackCommon, goldPackRare,
       goldPackEpic, goldPackLegendary, crateBronze, crateSilver, crateGold, familyCashPackCommon, familyCashPackRare,
       familyCashPackEpic, familyCashPackLegendary, commonGearPackCommon, commonGearPackRare, commonGearPackEpic,
       commonGearPackLegendary, rareGearPackCommon, rareGearPackRare, rareGearPackEpic, rareGearPackLegendary,
       epicGearPackCommon, epicGearPackRare, epicGearPackEpic, epicGearPackLegendary, legendaryGearPackCommon,
       legendaryGearPackRare, legendaryGearPackEpic, legendaryGearPackLegendary, gunsmithTokenCommon, gunsmithTokenRare,
       gunsmithTokenEpic, gunsmithTokenLegendary, cashBoosterCommon, cashBoosterRare, cashBoosterEpic,
       cashBoosterLegendary, energyBoosterCommon, energyBoosterRare, energyBoosterEpic, energyBoosterLegendary,
       troopBoosterCommon, troopBoosterRare, troopBoosterEpic, troopBoosterLegendary, heroBoosterCommon,
       heroBoosterRare, heroBoosterEpic, heroBoosterLegendary, capoClassAssault, capoClassTank, capoClassSupport,
       collectionItemCapo, collectionItemBooster, collectionItemOther, collectionItemKey, collectionItemCashPack,
       collectionItemElixirPack, collectionItemPowerPack, collectionItemVipPack, collectionItemArtillery,
       collectionItemScrap, collectionItemContractReward, dailyJobsClosed, dailyJobsOpened, JobSprites, ModuleRare,
       ModuleEpic, ModuleLegend, _weaponPlaceholderIcon, _torsoMaterialsPlaceholderIcon, _legsMaterialsPlaceholderIcon,
       _elementFire, _elementWater, _elementGrass, _gearStatTypeDps, _gearStatTypeHealth, _gearStatRate,
       _gearSubstatIcons, _modulesIcons, _boosterBuildingsGroup, _boosterResearchGroup, WorldFillerGreen,
       WorldFillerBlue, WorldFillerYellow, HandMan, HandWoman, vipHoboBackground, isPremiumBackground, amountOne,
       amountMultiple, _animatedSprites, _combatEventBanners, _valueBundleBanners2021, _valueBundleBanners,
       _exchangeBundleBanners, _shopPackGraphics, _tournamentMods, _leagues, _largeGraphics,
       _leagueDealPopupBackgroundAssets, _leagueBackgrounds, _rechargeDealPopupBackgroundAssets, _leagueDivisions,
       _leaderboardRankBackground, _leaderboardRankBadge, _rewardBackground, familyGifts, _rarityLabels, _rarityBorders,
       alliance_bronze_gift, _bountyBackgrounds, _rechargeIcons, _luckyArcadeReward, unlink, DistrictIcons,
       AlianceWars25Icon, AlianceWars50Icon, DefenseEventAvatar, DefenseEventAvatarHalloween, ChristmasClues,
       ChristmasCluesThumbnails, DefenseEventTokenClassic, DefenseEventTokenHeloween, _defaultAvatars, _animAvatarList,
       _avatarFrames, envIconRecruit, _sapphires_pack_1, _sapphires_pack_2, _sapphires_pack_3, _sapphires_pack_4,
       _sapphires_pack_5, _sapphires_pack_6, _gold_pack_1, _gold_pack_2, _gold_pack_3, _gold_pack_4, _gold_pack_5,
       _gold_pack_6, _gold_pack_7, _gold_pack_8, _oil_pack_1, _oil_pack_2, _oil_pack_3, _oil_pack_4, _oil_pack_5,
       _oil_pack_6, _oil_pack_7, _oil_pack_8, _shields_pack_1, _shields_pack_2, _shields_pack_3, _engineer_pack_1,
       _socialSubscriptions, _time_5m, _time_1m, _time_10m, _time_15m, _time_30m, _time_1h, _time_3h, _time_8h,
       _time_12h, _time_15h, _time_24h, _time_1d, _time_3d, _time_7d, _missionNodeAvailable, _missionNodeComplete,
       _missionNodeLocked, _missionAvatarEnemyBattle, _shield_icon_1, _shield_icon_2, _shield_icon_3)

static constexpr int NoVipLevel = 57;

// ---- Over any list

Ptr<Sprite> SpriteDatabase::GetImageById(const std::string& id, const List<Shared<ImageIdPair>>& list) {
    // The whole id has to be equal, and the first match ends the scan, so a later duplicate is
    // never reached. An entry whose graphic is unset gives null too, so null does not tell a
    // missing id from a missing picture.
    for (auto& pair : list)
        if (pair->id == id) return pair->graphic;
    // An empty list ends here as well.
    return nullptr;
}
// The first entry whose id occurs in the wanted one.
template <class Pairs>
static auto FindByPart(const std::string& id, const Pairs& list) {
    // Starts out as a null entry, which doubles as the "nothing found yet" mark in the loop and as
    // the result of a miss.
    typename Pairs::value_type found;
    // List order decides, not the closeness of the match. With entries "event_1" and then
    // "event_12", the wanted id "event_12" gives "event_1", because that occurs in it and comes
    // first. Longer ids therefore belong ahead of the shorter ones they contain. An empty wanted
    // id matches nothing.
    for (auto& pair : list)
        if (!found && !id.empty() && Contains(id, pair->id)) found = pair;
    // The loop runs to the end of the list, but the test on found keeps the first match from being
    // replaced.
    return found;
}
// Hands back the whole entry, so the caller can also read its extras and background colour. The
// result is null on a miss and has to be tested before use.
Shared<SpriteDatabase::ImageIdPair> SpriteDatabase::GetImagePairById(const std::string& id,
                                                                     const List<Shared<ImageIdPair>>& list) {
    return FindByPart(id, list);
}
engine::AssetRef<engine::Asset> SpriteDatabase::GetAssetById(const std::string& id,
                                                             const List<Shared<AssetIdPair>>& list) {
    // Matching goes by part, as in GetImagePairById, so the order of the list matters here too.
    auto pair = FindByPart(id, list);
    // A miss gives a default AssetRef instead of reading through the null entry.
    return pair ? pair->asset : engine::AssetRef<engine::Asset>();
}
Ptr<Sprite> SpriteDatabase::GetImageByRarity(CollectionItemRarity rarity, const List<ImageRarityPair>& list) {
    // The lambda compares rarities for equality, and the entries are held by value here, unlike
    // the shared entries of the id lists.
    auto pair = list.Find([rarity](auto& entry) { return entry.id == rarity; });
    // Tests the found entry before reading it, so a rarity that is not in the list gives null.
    return pair ? pair->graphic.Get() : nullptr;
}

// ---- By id

Ptr<Sprite> SpriteDatabase::GetLuckyArcadeBonusImage(const std::string& id) const {
    // Goes by part, so an id with something added to a listed one still finds its reward picture.
    auto pair = GetImagePairById(id, _luckyArcadeReward);
    // The fallback entry is read at once, so the reward list must hold at least one entry. Its
    // first entry is the default picture, which makes reordering the list a visible change.
    return (pair ? pair : _luckyArcadeReward.First())->graphic;
}
// Returns the entry and not just its graphic, because the extra color travels with it.
Shared<SpriteDatabase::ImageIdPairWithColor> SpriteDatabase::GetBountyAssets(const std::string& id) const {
    // Only an equal id counts here; the search by part is not used.
    for (auto& pair : _bountyBackgrounds)
        if (pair->id == id) return pair;
    // An unknown or empty id ends up with the first background, so that entry serves as the
    // default and the list should not be empty.
    return _bountyBackgrounds.First();
}
// Uses the looser match by part. With an entry "fox", the id "fox_gold" gets that entry here,
// while IsAnimatedAvatar answers false for it.
Shared<SpriteDatabase::AssetAnimIdPair> SpriteDatabase::GetAnimatedAvatarById(const std::string& id) const {
    return FindByPart(id, _animAvatarList);
}
// Asks for an equal id in the same list that GetAnimatedAvatarById reads, so the two can differ
// for an id that merely contains a listed one.
bool SpriteDatabase::IsAnimatedAvatar(const std::string& id) const {
    return _animAvatarList.Any([&](auto& pair) { return pair->id == id; });
}
// Reads _animatedSprites, which holds ready frames, and not _animAvatarList, whose entries refer
// to an asset.
List<Ref<Sprite>> SpriteDatabase::GetAnimatedSpriteFramesById(const std::string& id) const {
    auto avatar = _animatedSprites.Find([&](auto& entry) { return entry.id == id; });
    // An unknown id gives an empty list, so a caller can loop over the result without a test but
    // must not take a first frame from it blindly.
    return avatar ? avatar->frames : List<Ref<Sprite>>();
}
Ptr<Sprite> SpriteDatabase::GetSpriteById(const std::string& id) const {
    // The image is part of the condition, so an entry with the right id but no picture is passed
    // over and a later one with the same id can still be chosen.
    auto entry = JobSprites.Find([&](auto& sprite) { return sprite.id == id && sprite.image; });
    // The first job sprite stands in for an unknown id. It is returned without a check of its
    // image, so the list must not be empty and its first entry should carry a picture.
    return entry ? entry->image : JobSprites.First().image;
}
// Finds one entry and takes both halves from it, so the left and right pictures cannot come from
// different ranks.
void SpriteDatabase::OnSetRankBackground(const std::string& id, Ptr<Image> leftSide, Ptr<Image> rightSide) const {
    auto found = _rewardBackground.Find([&](auto& entry) { return entry.id == id; });
    // An unknown id takes the last entry, where the other fallbacks by id in this class take the
    // first. The list needs at least one entry, and adding one at the end changes the default.
    auto& background = found ? *found : _rewardBackground.Last();
    // Both images are used without a null test, so the caller has to supply the two of them.
    leftSide->SetSprite(background.left);
    rightSide->SetSprite(background.right);
}

// ---- By kind

std::string SpriteDatabase::TxtSprite(int resource) {
    // The position in this array is the resource number, and the upper bound in the next statement
    // has to follow its length.
    static constexpr const char* names[] = {"cash", "energy", "gem"};
    // The range is tested before the array is read, so -1 or 3 gives an empty text. For 1 the
    // result is <sprite="resources"  name="energy">, a tag that a rich text field can show inline.
    return resource < 0 || resource > 2 ? "" : Format("<sprite=\"resources\"  name=\"{0}\">", names[resource]);
}
Ptr<Sprite> SpriteDatabase::GetTimeImageBySeconds(int seconds) const {
    // Only these exact lengths have a picture; nothing is rounded. 3600 gives the one hour
    // picture, while 3601 and 7200 give null.
    switch (seconds) {
        case 60:
            return _time_1m;
        case 300:
            return _time_5m;
        case 600:
            return _time_10m;
        case 900:
            return _time_15m;
        case 1800:
            return _time_30m;
        case 3600:
            return _time_1h;
        case 10800:
            return _time_3h;
        case 28800:
            return _time_8h;
        case 43200:
            return _time_12h;
        case 54000:
            return _time_15h;
        // A full day, 24 * 3600 = 86400 seconds, uses the picture counted in days.
        case 86400:
            return _time_1d;
        case 259200:
            return _time_3d;
        // Seven days, 7 * 86400 = 604800 seconds, is the longest span with a picture.
        case 604800:
            return _time_7d;
        default:
            return nullptr;
    }
}
Ptr<Sprite> SpriteDatabase::GetResourceSprite(ResourceType resourceType) const {
    // Some kinds and fields carry different names: Flowers shows resourceEnergy, Gold shows
    // resourceCredit and MarketCredits shows resourceFamilyTokens. Go by these pairs when adding a
    // kind, not by the wording.
    switch (resourceType) {
        case ResourceType::Cash:
            return resourceCash;
        case ResourceType::Flowers:
            return resourceEnergy;
        case ResourceType::Gold:
            return resourceCredit;
        case ResourceType::Power:
            return resourcePower;
        case ResourceType::MarketCredits:
            return resourceFamilyTokens;
        case ResourceType::MarketRuby:
            return resourceMarketRuby;
        case ResourceType::Shields:
            return resourceShield;
        case ResourceType::Engineers:
            return resourceEngineer;
        default:
            return nullptr;
    }
}
Ptr<Sprite> SpriteDatabase::GetResourceSmall(ResourceType resource) const {
    // Covers fewer kinds than GetResourceSprite: Power, Shields and Engineers give null here.
    // FamilyToken is handled here and MarketCredits there, and both lead to the same family token
    // picture.
    switch (resource) {
        case ResourceType::Cash:
            return resourceCash;
        case ResourceType::Flowers:
            return resourceEnergy;
        case ResourceType::Gold:
            return resourceCredit;
        case ResourceType::FamilyToken:
            return resourceFamilyTokens;
        default:
            return nullptr;
    }
}
Ptr<Sprite> SpriteDatabase::GetCurrencySprite(ResourceType currency) const {
    // The two tag currencies are settled first because GetResourceSmall has no case for them and
    // would answer null.
    if (currency == ResourceType::CapoTags) return iconCapoTokens;
    if (currency == ResourceType::ArtileryTags) return iconArtileryTokens;
    return GetResourceSmall(currency);
}
// Takes the currency as text, compared exactly and with regard to case. The words differ from the
// enum names: "honey" gives the picture that Cash has in the other overload, and "gold" the one
// that Gold has.
Ptr<Sprite> SpriteDatabase::GetCurrencySprite(const std::string& currency) const {
    if (currency == "capo_upgrade_tokens") return iconCapoTokens;
    if (currency == "artillery_upgrade_tokens") return iconArtileryTokens;
    if (currency == "honey") return resourceCash;
    if (currency == "gold") return resourceCredit;
    if (currency == "family_tokens") return resourceFamilyTokens;
    return nullptr;
}
Ptr<Sprite> SpriteDatabase::GetGearStatType(CapoAttachmentType type) const {
    // A weapon stands for damage; each other attachment except none stands for health. So TORSO
    // and LEGS share one picture, and none gives null.
    if (type == CapoAttachmentType::WEAPON) return _gearStatTypeDps;
    return type == CapoAttachmentType::none ? nullptr : _gearStatTypeHealth.Get();
}
Ptr<Sprite> SpriteDatabase::GetGearStatType(DisplayStatType type) const {
    // Goes by the numeric values of DisplayStatType, so renumbering that enum means changing these
    // cases. Stats other than these three have no picture.
    switch (int(type)) {
        case 0:
            return _gearStatTypeDps;  // damage
        case 13:
            return _gearStatTypeHealth;  // health
        case 15:
            return _gearStatRate;  // fire rate
        default:
            return nullptr;
    }
}
Ptr<Sprite> SpriteDatabase::GetCapoClassIcon(CapoClassType type) const {
    switch (type) {
        case CapoClassType::Assault:
            return capoClassAssault;
        case CapoClassType::Support:
            return capoClassSupport;
        case CapoClassType::Tank:
            return capoClassTank;
        default:
            return nullptr;
    }
}
Ptr<Sprite> SpriteDatabase::GetMissionStateIcon(UIBattleLevelOfMission_EMissionState missionState) const {
    // Anything but 0 and 2 counts as locked, so a state added later shows the locked node until it
    // gets its own case.
    switch (int(missionState)) {
        case 0:
            return _missionNodeAvailable;
        case 2:
            return _missionNodeComplete;
        default:
            return _missionNodeLocked;
    }
}
Ptr<Sprite> SpriteDatabase::GetElementIconById(const std::string& id) const {
    // Tests the three names in turn and compares them exactly, so "Fire" gives null.
    return id == "fire" ? _elementFire : id == "water" ? _elementWater : id == "grass" ? _elementGrass : nullptr;
}
Ptr<Sprite> SpriteDatabase::GetPackIconByID(const std::string& id) const {
    // Ties an id to a pointer to a member and not to a sprite. The table then depends on no
    // particular database and can be one constant shared by all calls.
    struct Pack {
        const char* id;
        Ref<Sprite> SpriteDatabase::*icon;
    };
    using S = SpriteDatabase;
    // A new pack needs a field in the header and a row here. The shield and engineer rows have
    // numeric ids that do not follow the field's number: "40003" leads to _shields_pack_2.
    static constexpr Pack packs[] = {{"sapphires_pack_1", &S::_sapphires_pack_1},
                                     {"sapphires_pack_2", &S::_sapphires_pack_2},
                                     {"sapphires_pack_3", &S::_sapphires_pack_3},
                                     {"sapphires_pack_4", &S::_sapphires_pack_4},
                                     {"sapphires_pack_5", &S::_sapphires_pack_5},
                                     {"sapphires_pack_6", &S::_sapphires_pack_6},
                                     {"gold_pack_1", &S::_gold_pack_1},
                                     {"gold_pack_2", &S::_gold_pack_2},
                                     {"gold_pack_3", &S::_gold_pack_3},
                                     {"gold_pack_4", &S::_gold_pack_4},
                                     {"gold_pack_5", &S::_gold_pack_5},
                                     {"gold_pack_6", &S::_gold_pack_6},
                                     {"gold_pack_7", &S::_gold_pack_7},
                                     {"gold_pack_8", &S::_gold_pack_8},
                                     {"oil_pack_1", &S::_oil_pack_1},
                                     {"oil_pack_2", &S::_oil_pack_2},
                                     {"oil_pack_3", &S::_oil_pack_3},
                                     {"oil_pack_4", &S::_oil_pack_4},
                                     {"oil_pack_5", &S::_oil_pack_5},
                                     {"oil_pack_6", &S::_oil_pack_6},
                                     {"oil_pack_7", &S::_oil_pack_7},
                                     {"oil_pack_8", &S::_oil_pack_8},
                                     {"40002", &S::_shields_pack_1},
                                     {"40003", &S::_shields_pack_2},
                                     {"40004", &S::_shields_pack_3},
                                     {"80001", &S::_engineer_pack_1}};
    // Compares the text of the ids, and the matching row's member pointer is then applied to this
    // object. "gold_pack_3" stops at its row and yields this database's _gold_pack_3.
    for (auto& pack : packs)
        if (id == pack.id) return this->*pack.icon;
    return nullptr;
}
Ptr<Sprite> SpriteDatabase::GetShieldIconByPackID(const std::string& packID) const {
    // Knows the same three ids as the shield rows in GetPackIconByID but gives other pictures:
    // "40002" is _shield_icon_1 here and _shields_pack_1 there. A changed shield id has to be
    // changed in both places.
    return packID == "40002"   ? _shield_icon_1
           : packID == "40003" ? _shield_icon_2
           : packID == "40004" ? _shield_icon_3
                               : nullptr;
}
void SpriteDatabase::SetBoosterGroupIcon(CollectionItem_BoosterType type, Ptr<Image> groupImage,
                                         CollectionItemRarity rarity) const {
    // Works on the numeric values of the booster type, 0 for research and 1 for building; at most
    // one of the flags is true.
    bool research = int(type) == 0, building = int(type) == 1;
    if (research) groupImage->SetSprite(_boosterResearchGroup);
    if (building) groupImage->SetSprite(_boosterBuildingsGroup);
    // For another type the image keeps its old sprite but its object is switched off, so the stale
    // picture does not show. A later call with type 0 or 1 switches it on again, which lets one
    // image be reused.
    groupImage->Object()->SetActive(research || building);
}

// Builds the error and leaves the throw to the caller, so that a default branch visibly ends there
// and needs no return value.
static Error UndefinedKind(const char* kind, const std::string& value) {
    return Error(std::string("Undefined ") + kind + ": " + value);
}
Ptr<Sprite> SpriteDatabase::GetSkulltagIconByGroup(CharacterGroup group, bool resourceIcon) const {
    // The flag selects between two sets of pictures for the same group: the resource icon, or the
    // tag picture from the inventory fields. A group outside these three throws and does not give
    // null, so callers cannot use this to probe for a picture.
    switch (group) {
        case CharacterGroup::Hero:
            return resourceIcon ? _capoSkulltagResourceIcon : skullTagSmall;
        case CharacterGroup::Infantry:
            return resourceIcon ? _soldierSkulltagResourceIcon : skullTagSoldier;
        case CharacterGroup::AircraftAndVehicles:
            return resourceIcon ? _artillerySkulltagResourceIcon : skullTagArtillery;
        default:
            throw UndefinedKind("CharacterGroup", ToText(group));
    }
}
Ptr<Sprite> SpriteDatabase::GetCommontagIconByGroup(CharacterGroup group) const {
    // Uses the same three groups as GetSkulltagIconByGroup and throws in the same way, but has one
    // picture for each and so needs no flag.
    switch (group) {
        case CharacterGroup::Hero:
            return iconCapoTokens;
        case CharacterGroup::Infantry:
            return iconSoldierTokens;
        case CharacterGroup::AircraftAndVehicles:
            return iconArtileryTokens;
        default:
            throw UndefinedKind("CharacterGroup", ToText(group));
    }
}
Ptr<Sprite> SpriteDatabase::GetPlaceholderIconByType(CapoAttachmentType attachmentType) const {
    // One placeholder for each of the three slots. Here none throws, whereas GetGearStatType
    // answers it with null.
    switch (attachmentType) {
        case CapoAttachmentType::WEAPON:
            return _weaponPlaceholderIcon;
        case CapoAttachmentType::TORSO:
            return _torsoMaterialsPlaceholderIcon;
        case CapoAttachmentType::LEGS:
            return _legsMaterialsPlaceholderIcon;
        default:
            throw UndefinedKind("CapoAttachmentType", ToText(attachmentType));
    }
}
Ptr<Sprite> SpriteDatabase::GetScrapIconByRarity(CollectionItemRarity rarity, bool resourceIcon) const {
    // Rarity 2 with the flag set gives _gearMaterialIconEpic, and without it _gearMaterialEpic. A
    // value above 3 or below 0 throws.
    switch (int(rarity)) {  // common to legendary
        case 0:
            return resourceIcon ? _gearMaterialIconCommon : _gearMaterialCommon;
        case 1:
            return resourceIcon ? _gearMaterialIconRare : _gearMaterialRare;
        case 2:
            return resourceIcon ? _gearMaterialIconEpic : _gearMaterialEpic;
        case 3:
            return resourceIcon ? _gearMaterialIconLegend : _gearMaterialLegend;
        default:
            throw UndefinedKind("CapoAttachmentType", ToText(rarity));
    }
}
Ptr<Sprite> SpriteDatabase::GetGunsmithCoinByRarity(CollectionItemRarity rarity, bool resourceIcon) const {
    // Has the same layout as GetScrapIconByRarity, with 0 to 3 running from common to legend, so a
    // new rarity needs a case in both switches.
    switch (int(rarity)) {
        case 0:
            return resourceIcon ? _gunsmithCoinIconCommon : _gunsmithCoinCommon;
        case 1:
            return resourceIcon ? _gunsmithCoinIconRare : _gunsmithCoinRare;
        case 2:
            return resourceIcon ? _gunsmithCoinIconEpic : _gunsmithCoinEpic;
        case 3:
            return resourceIcon ? _gunsmithCoinIconLegend : _gunsmithCoinLegend;
        default:
            throw UndefinedKind("CapoAttachmentType", ToText(rarity));
    }
}

// Sorts a job id into one of four default icon names and returns the name, not a picture. Each
// comparison is for the whole id, so "BATTLE_2" is not taken for a battle.
std::string SpriteDatabase::GetJobIconName(const std::string& id) {
    if (id == "BATTLE" || id == "MULTIPLAYER_BATTLE") return "DEFAULT_COMBAT";
    if (id == "RECRUIT") return "DEFAULT_RECRUIT";
    // The five ids about helping, donating and chatting share one icon. The comparison is by text,
    // since id is a std::string.
    for (auto* social :
         {"ASK_HELP", "CONTRIBUTE_BENEFIT", "DONATE_UNITS", "POST_CHAT_MESSAGE", "CONTRIBUTE_HELP_REQUEST"})
        if (id == social) return "DEFAULT_SOCIAL";
    // Whatever was not recognised above, an empty id included, counts as economy.
    return "DEFAULT_ECONOMY";
}
Ptr<Sprite> SpriteDatabase::GeVipIcon(int level, bool isPremium) const {
    // The level is tested before the premium flag, so level 57 gives resourceCredit even when
    // isPremium is true. For other levels the flag alone decides, and the level plays no part.
    return level == NoVipLevel ? resourceCredit : isPremium ? isPremiumBackground : vipHoboBackground;
}
void SpriteDatabase::SetVipIcon(Ptr<Image> icon, int level, bool isPremium) const {
    // A screen without this image can pass null, and nothing happens.
    if (!icon) return;
    // Both -1 and NoVipLevel mean there is nothing to show, so the object is hidden. Level 0 is
    // shown like other levels, and the object is switched on again after having been hidden.
    icon->Object()->SetActive(level != -1 && level != NoVipLevel);
    // The sprite is set even while the object is hidden. It is chosen from the flag alone, without
    // the resourceCredit case of GeVipIcon.
    icon->SetSprite(isPremium ? isPremiumBackground : vipHoboBackground);
}
Ptr<Sprite> SpriteDatabase::GetCollectionItemIcon(CollectionItemType type, const std::string& itemID) const {
    using Type = CollectionItemType;
    // The pairs hold references to this object's fields, so building the table on each call copies
    // no sprite handles. Several kinds share a picture: avatars, heroes, avatar frames and flags
    // use collectionItemCapo, and a chest looks like a cash pack.
    const std::pair<Type, const Ref<Sprite>&> pictures[] = {{Type::avatars, collectionItemCapo},
                                                            {Type::heroes, collectionItemCapo},
                                                            {Type::avatar_frames, collectionItemCapo},
                                                            {Type::flags, collectionItemCapo},
                                                            {Type::boosters, collectionItemBooster},
                                                            {Type::artillery, collectionItemArtillery},
                                                            {Type::cash_packs, collectionItemCashPack},
                                                            {Type::chest, collectionItemCashPack},
                                                            {Type::scrap, collectionItemScrap},
                                                            {Type::vip_items, collectionItemVipPack},
                                                            {Type::elixir_packs, collectionItemElixirPack},
                                                            {Type::power_packs, collectionItemPowerPack}};
    // Keys are settled ahead of the table because they alone depend on itemID: "1" has the key
    // picture, and any other id gets collectionItemOther.
    if (type == Type::keys) return itemID == "1" ? collectionItemKey : collectionItemOther;
    // Each kind stands in the table once, so the order of rows does not affect the result. A kind
    // without a row gives null.
    for (auto& [kind, picture] : pictures)
        if (kind == type) return picture;
    return nullptr;
}
