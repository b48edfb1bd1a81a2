/*
 * Declares the colour asset and the small records its lists are made of. Lookup goes two ways:
 * single Color members are chosen by the getters through a number or an enum, while lists of
 * records are searched by a key held in the record. The key and value lists are the stored form,
 * and the maps beside them are filled from these lists when first needed. Code that edits such a
 * list later must also clear its map.
 */
#pragma once
#include "game/Game.h"
#include "game/data/definitions/DefinitionKinds.h"

enum class CollectionItemRarity;
enum class ResourceType;

// The numbers are written out, so a new element should get a new number rather than shift these.
enum class ElementType { Fire = 0, Water = 1, Grass = 2 };

// The three colours start clear here because the ColorsData constructor resets only direct Color
// members and doesn't reach into this struct.
struct IconRarityColor {
    Color primary = Color::Clear;
    Color secondary = Color::Clear;
    Color accent = Color::Clear;
};
// itemType is the key that OnGetElementColorData compares. It starts as Fire, so an entry whose
// type is never set is found as a fire entry.
struct ElementColorClass {
    ElementType itemType = ElementType::Fire;
    Color worldLED;
    Color HQ_Beam;
    Color HQ_Blitz;
    Color HQ_Glow;
};
// Handed out by shared pointer from GetExplosionColors, so a change made through that pointer can
// be seen by other holders.
struct ExplosionColorScheme {
    Gradient radius;
    Gradient sideSmokes;
    Gradient upSmokes;
};
// One entry of explosionColors; the key becomes the key of explosionColorDict. An entry with no
// key set counts as Blue.
struct KeyPairGradient {
    ColorType key = ColorType::Blue;
    // May be null, and then GetExplosionColors gives null for this key just as it does for a
    // missing one.
    Shared<ExplosionColorScheme> value;
};
struct KeyPairColor {
    ColorType key = ColorType::Blue;
    Color value;
};
// A plain RimStructure is opaque black, while Default() is white; blinkRate and bias are the same
// in both. Keep the bias in the two places equal when it changes.
struct RimStructure {
    Color color{0, 0, 0, 1};
    float blinkRate = 0;
    float bias = -0.289f;

    static RimStructure Default() { return {Color::White, 0, -0.289f}; }
};

// The colours of the game, and how they are chosen.
class ColorsData : public DataAsset {
public:
    // id is the text searched for within a longer id by GetColorById, so a short one can fit many
    // ids.
    struct ColorToId {
        std::string id;
        Color color;
    };

    // ---- Badges and leagues
    Color _colorBadgeSoon, _colorBadgeActive, _colorBadgeEnded, _league0, _league1, _league2, _league3, _league4,
        _league5, _league6;
    // ---- VIP and jobs
    Color vipHoboColor, vipPremColor, vipHoboDescColor, vipPremDescColor, MainJobColor, SideJobColor;
    // ---- Resources
    Color resourceCash, resourceFlowers, resourceGold, _environmentNameColor, _environmentLevelColor;
    // ---- Rarities
    Color rarityCommon, rarityCommonSecondary, rarityCommonText, rarityRare, rarityRareSecondary, rarityRareText,
        rarityEpic, rarityEpicSecondary, rarityEpicText, rarityLegendary, rarityLegendarySecondary, rarityLegendaryText,
        rarityExotic, rarityExoticSecondary, rarityExoticText;
    // Four sets only; GetIconRarityColor uses the common one for the numbers that have no set.
    IconRarityColor iconRarityCommon, iconRarityRare, iconRarityEpic, iconRarityLegendary;
    // ---- Hero classes and stats
    Color supportClassColor, tankClassColor, assultClassColor, statsMain, statsUpgrade, statsComparisonLess,
        statsComparisonMore;
    // ---- Social
    Color socialGodfather, socialCoLeader, socialElder, socialMember, socialOfficer, socialOutgoingMsg,
        socialOutgoingPlayerMsg, socialIncomingMessage, socialSystemNeutral, socialSystemPositive, socialSystemNegative,
        socialSystemMemberStatusChange, socialSystemAchievement, socialSystemEventNotif, socialDarkBlueText,
        socialLightBlueText, leaderboardDefault, leaderboardHighlight, leaderboardHighlightPurple, levelColor;
    // ---- Army
    Color SorvikOrange, SorvikErrorRed, SorvikUnitAssigned, SorvikUnitNotAssigned, SorvikUnitAssignedFollower,
        SorvikUnitAssignedElsewhere, SorvikUnitHealing, CapoColor, ArtileryColor, _healthBarColor,
        _refundIncompleteColor, _insufficientFunds, _upgradeColor, _UnitUpgradeColorGreen, _UnitUpgradeColorRed,
        _UnitUpgradeColorBlue;
    // ---- Shop and misc
    Color shopGreenColor, shopSpecialColor, outlineStartColor, online, offline, _elementFire, _elementWater,
        _elementGrass, standardItemBackground, specialItemBackground, NewBlueGreen, NewBlueGreenMid, NewGreen,
        NewGreenMid, NewRed, NewRedMid, NewBrown, NewBrownMid, NewCyan, NewCyanMid, popupLightBannerBase,
        popupLightBannerHighlight, popupLightFade, popupDarkBannerBase, popupDarkBannerHighlight, popupDarkFade,
        _rankGold, _rankSilver, _rankBronze;
    // ---- Districts and chances
    List<Color> DistrictsColors, DistrictsColorsForUI;
    Color chanceCertain, chanceHigh, chanceMedium, chanceLow;
    // ---- Lists
    List<ColorToId> PackHeaderColors, PackHeaderGradient;
    // The order matters: the first entry also serves elements that have no entry.
    List<ElementColorClass> listOfElementColors;
    List<KeyPairGradient> explosionColors;
    // Empty until GetExplosionColors is first called. Clear it after changing explosionColors, and
    // it is built again on the next call.
    Map<ColorType, Shared<ExplosionColorScheme>> explosionColorDict;
    List<KeyPairColor> colorTypes;
    // Filled from colorTypes by GetColorByType under the same rule.
    Map<ColorType, Color> colorTypeDict;
    // ---- Health bar
    Color colorFullHP, colorHighHP, colorMedium, colorLowAdvanced, colorLowHP;

    // Start values only: a colour that isn't set afterwards and has no special start value stays
    // invisible.
    ColorsData();

    Color environmentNameColor() const { return _environmentNameColor; }
    Color environmentLevelColor() const { return _environmentLevelColor; }
    Color refundIncompleteColor() const { return _refundIncompleteColor; }
    Color insufficientFunds() const { return _insufficientFunds; }
    Color upgradeColor() const { return _upgradeColor; }
    Color UnitUpgradeColorGreen() const { return _UnitUpgradeColorGreen; }
    Color UnitUpgradeColorRed() const { return _UnitUpgradeColorRed; }
    Color UnitUpgradeColorBlue() const { return _UnitUpgradeColorBlue; }

    // White where nothing else is said.
    Color GetRarityColor(CollectionItemRarity rarity) const;
    Color GetSecondaryRarityColor(CollectionItemRarity rarity) const;
    Color GetTextRarityColor(CollectionItemRarity rarity) const;
    // Gives a reference into this object, valid only as long as the asset lives.
    const IconRarityColor& GetIconRarityColor(CollectionItemRarity rarity) const;
    Color GetLeagueColor(int league) const;
    // Counts from 1 for the best rank.
    Color GetRankColor(int rank) const;
    Color GetClassColor(CapoClassType heroClass) const;
    Color GetFamilyRoleColor(int status) const;
    Color GetElementIconById(const std::string& id) const;
    Color GetColor(ResourceType resourceType) const;  // fails for what is no main resource
    // Static, because it depends only on the list it is given; the two methods below differ just
    // in the list they pass.
    static Color GetColorById(const std::string& id, const List<ColorToId>& list);
    Color GetValueBundleHeaderColor(const std::string& id) const { return GetColorById(id, PackHeaderColors); }
    Color GetValueBundleGradientColor(const std::string& id) const { return GetColorById(id, PackHeaderGradient); }
    const ElementColorClass& OnGetElementColorData(ElementType element) const;
    // Not const, since the first call fills the map. Null for a type without an entry.
    Shared<ExplosionColorScheme> GetExplosionColors(ColorType type);
    Color GetColorByType(ColorType type);  // transparent black for an unknown one
};
