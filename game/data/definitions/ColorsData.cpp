/*
 * Turns game values such as a rarity, a league, a rank or an id into colours kept in one data
 * asset. The constructor gives the listed Color fields a start value, and the getters then pick a
 * member by number, enum or text, with a fallback or an error for values they don't know.
 * GetExplosionColors and GetColorByType answer from dictionaries that they build from the asset's
 * lists on first use. A list changed after its dictionary is filled has no effect on what these
 * two return.
 */
#include "game/data/definitions/ColorsData.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/generic/Collections.h"

// The field lists below feed the type table that the constructor reads through FindType.
// explosionColorDict and colorTypeDict are left out of the ColorsData list because they are
// derived from explosionColors and colorTypes at run time.
ENUM(ElementType, Fire, Water, Grass)
FIELDS(IconRarityColor, primary, secondary, accent)
FIELDS(ElementColorClass, itemType, worldLED, HQ_Beam, HQ_Blitz, HQ_Glow)
FIELDS(ExplosionColorScheme, radius, sideSmokes, upSmokes)
FIELDS(KeyPairGradient, key, value)
FIELDS(KeyPairColor, key, value)
FIELDS(RimStructure, color, blinkRate, bias)
FIELDS(ColorsData, BASE(DataAsset), _colorBadgeSoon, _colorBadgeActive, _colorBadgeEnded, _league0, _league1, _league2,
       _league3, _league4, _league5, _league6, vipHoboColor, vipPremColor, vipHoboDescColor, vipPremDescColor,
       MainJobColor, SideJobColor, resourceCash, resourceFlowers, resourceGold, _environmentNameColor,
       _environmentLevelColor, rarityCommon, rarityCommonSecondary, rarityCommonText, rarityRare, rarityRareSecondary,
       rarityRareText, rarityEpic, rarityEpicSecondary, rarityEpicText, rarityLegendary, rarityLegendarySecondary,
       rarityLegendaryText, rarityExotic, rarityExoticSecondary, rarityExoticText, iconRarityCommon, iconRarityRare,
       iconRarityEpic, iconRarityLegendary, supportClassColor, tankClassColor, assultClassColor, statsMain,
       statsUpgrade, statsComparisonLess, statsComparisonMore, socialGodfather, socialCoLeader, socialElder,
       socialMember, socialOfficer, socialOutgoingMsg, socialOutgoingPlayerMsg, socialIncomingMessage,
       socialSystemNeutral, socialSystemPositive, socialSystemNegative, socialSystemMemberStatusChange,
       socialSystemAchievement, socialSystemEventNotif, socialDarkBlueText, socialLightBlueText, leaderboardDefault,
       leaderboardHighlight, leaderboardHighlightPurple, levelColor, SorvikOrange, SorvikErrorRed, SorvikUnitAssigned,
       SorvikUnitNotAssigned, SorvikUnitAssignedFollower, SorvikUnitAssignedElsewhere, SorvikUnitHealing, CapoColor,
       ArtileryColor, _healthBarColor, _refundIncompleteColor, _insufficientFunds, _upgradeColor,
       _UnitUpgradeColorGreen, _UnitUpgradeColorRed, _UnitUpgradeColorBlue, shopGreenColor, shopSpecialColor,
       outlineStartColor, online, offline, _elementFire, _elementWater, _elementGrass, standardItemBackground,
       specialItemBackground, NewBlueGreen, NewBlueGreenMid, NewGreen, NewGreenMid, NewRed, NewRedMid, NewBrown,
       NewBrownMid, NewCyan, NewCyanMid, popupLightBannerBase, popupLightBannerHighlight, popupLightFade,
       popupDarkBannerBase, popupDarkBannerHighlight, popupDarkFade, _rankGold, _rankSilver, _rankBronze,
       DistrictsColors, DistrictsColorsForUI, chanceCertain, chanceHigh, chanceMedium, chanceLow, PackHeaderColors,
       PackHeaderGradient, listOfElementColors, explosionColors, colorTypes, colorFullHP, colorHighHP, colorMedium,
       colorLowAdvanced, colorLowHP)
FIELDS(ColorsData::ColorToId, id, color)

// Content replaces them. Until then most are clear.
ColorsData::ColorsData() {
    // Walks the type table up to the entry with a null name and writes through the field's byte
    // offset from this object. Only fields whose type is exactly Color are touched: lists and the
    // IconRarityColor members are passed over, the latter having their own clear defaults. A new
    // Color member must be added to the field list above to be cleared here.
    for (auto field = FindType(typeid(ColorsData))->fields; field->name; field++)
        if (field->type && field->type->Type() == typeid(Color))
            *reinterpret_cast<Color*>(reinterpret_cast<char*>(this) + field->offset) = Color::Clear;
    // These exceptions have to come after the loop, which would otherwise set them back to clear.
    for (auto* color :
         {&NewBlueGreen, &NewBlueGreenMid, &NewGreen, &NewGreenMid, &NewRed, &NewRedMid, &NewBrown, &NewBrownMid,
          &NewCyan, &NewCyanMid, &popupLightBannerBase, &popupLightBannerHighlight, &popupLightFade,
          &popupDarkBannerBase, &popupDarkBannerHighlight, &popupDarkFade, &outlineStartColor})
        *color = Color::White;
    for (auto* color :
         {&_upgradeColor, &_UnitUpgradeColorGreen, &_UnitUpgradeColorRed, &shopGreenColor, &shopSpecialColor})
        *color = Color::Green;
    _insufficientFunds = Color::Red;
    _UnitUpgradeColorBlue = Color::Blue;
}

// The number of the rarity is the index, so the table must keep the order of the enum. For example
// 2 gives rarityEpic, while -1 is caught by the range test before the table is read and gives
// white.
Color ColorsData::GetRarityColor(CollectionItemRarity rarity) const {
    Ptr<const Color> colors[] = {&rarityCommon, &rarityRare, &rarityEpic, &rarityLegendary};
    return int(rarity) < 0 || int(rarity) > 3 ? Color::White : *colors[int(rarity)];
}
// Works as GetRarityColor does, but the table has five entries, so 4 is still in range and gives
// rarityExoticSecondary. A longer table needs a higher bound in the test too.
Color ColorsData::GetSecondaryRarityColor(CollectionItemRarity rarity) const {
    Ptr<const Color> colors[] = {&rarityCommonSecondary, &rarityRareSecondary, &rarityEpicSecondary,
                                 &rarityLegendarySecondary, &rarityExoticSecondary};
    return int(rarity) < 0 || int(rarity) > 4 ? Color::White : *colors[int(rarity)];
}
Color ColorsData::GetTextRarityColor(CollectionItemRarity rarity) const {
    Ptr<const Color> colors[] = {&rarityCommonText, &rarityRareText, &rarityEpicText, &rarityLegendaryText,
                                 &rarityExoticText};
    return int(rarity) < 0 || int(rarity) > 4 ? Color::White : *colors[int(rarity)];
}
// Returns a reference to a member, so there is no white fallback here: 0 and any number outside 1
// to 3 give the common set.
const IconRarityColor& ColorsData::GetIconRarityColor(CollectionItemRarity rarity) const {
    switch (int(rarity)) {
        case 1:
            return iconRarityRare;
        case 2:
            return iconRarityEpic;
        case 3:
            return iconRarityLegendary;
        default:
            return iconRarityCommon;
    }
}
// Leagues count from 0, so 6 gives _league6 and 7 gives white. The bound in the test must stay one
// less than the number of table entries.
Color ColorsData::GetLeagueColor(int league) const {
    Ptr<const Color> colors[] = {&_league0, &_league1, &_league2, &_league3, &_league4, &_league5, &_league6};
    return league < 0 || league > 6 ? Color::White : *colors[league];
}
// Ranks count from 1, unlike leagues. Rank 0, rank 4 and the rest get white at half opacity, which
// differs from the full white of the other getters.
Color ColorsData::GetRankColor(int rank) const {
    return rank == 1 ? _rankGold : rank == 2 ? _rankSilver : rank == 3 ? _rankBronze : Color{1, 1, 1, 0.5f};
}
Color ColorsData::GetClassColor(CapoClassType heroClass) const {
    switch (heroClass) {
        case CapoClassType::Assault:
            return assultClassColor;
        case CapoClassType::Support:
            return supportClassColor;
        case CapoClassType::Tank:
            return tankClassColor;
        default:
            return Color::White;
    }
}
// The numbers 0 to 2 have their own colours. Anything else, negative numbers included, is shown as
// a plain member.
Color ColorsData::GetFamilyRoleColor(int status) const {
    return status == 0 ? socialGodfather : status == 1 ? socialCoLeader : status == 2 ? socialElder : socialMember;
}
// The id must match exactly and in lower case: "fire" is found, "Fire" gives white.
Color ColorsData::GetElementIconById(const std::string& id) const {
    return id == "fire" ? _elementFire : id == "water" ? _elementWater : id == "grass" ? _elementGrass : Color::White;
}
// Unlike its neighbours this one throws instead of falling back, so a caller must pass only cash,
// flowers or gold, or be ready for the Error.
Color ColorsData::GetColor(ResourceType resourceType) const {
    switch (resourceType) {
        case ResourceType::Cash:
            return resourceCash;
        case ResourceType::Flowers:
            return resourceFlowers;
        case ResourceType::Gold:
            return resourceGold;
        default:
            throw Error(Format("Unknown resource type '{0}'.", resourceType));
    }
}
// Entries are matched by part of the text and not by equality, so more than one entry may fit the
// same id; keep the ids in a list distinct enough. An empty id skips the search and gives white,
// as does an id that nothing fits.
Color ColorsData::GetColorById(const std::string& id, const List<ColorToId>& list) {
    auto entry = id.empty() ? nullptr : list.Find([&](auto& color) { return Contains(id, color.id); });
    return entry ? entry->color : Color::White;
}
// An element without an entry of its own gets the first entry, so the list needs at least one. The
// result refers into listOfElementColors and must not be held across a change to that list.
const ElementColorClass& ColorsData::OnGetElementColorData(ElementType element) const {
    auto entry = listOfElementColors.Find([element](auto& colors) { return colors.itemType == element; });
    return entry ? *entry : listOfElementColors.First();
}
// The dictionary is built on the first call, which is why this method can't be const. While
// explosionColors is empty the dictionary stays empty as well, and the next call tries again. A
// type without an entry gives null, which the caller has to test.
Shared<ExplosionColorScheme> ColorsData::GetExplosionColors(ColorType type) {
    if (explosionColorDict.Empty()) explosionColorDict = DictExtensions::GetDictionary(explosionColors);
    return explosionColorDict.Get(type, nullptr);
}
// Uses the same build on first use as GetExplosionColors, here from colorTypes. The fallback has
// an alpha of 0, so an unknown type draws nothing rather than white.
Color ColorsData::GetColorByType(ColorType type) {
    if (colorTypeDict.Empty()) colorTypeDict = DictExtensions::GetDictionary(colorTypes);
    return colorTypeDict.Get(type, Color{0, 0, 0, 0});
}
