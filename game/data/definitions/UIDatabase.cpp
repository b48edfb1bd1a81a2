/*
 * Finds the look that belongs to a type or id in the lists of the UI database, and names the enum
 * values and fields of those looks. Six getters hand their list to one shared template and differ
 * only in list and result type. The hero themes go their own way: they are matched by a text id
 * and fall back to an entry instead of to null. Nothing is cached or changed here, so each call
 * walks its list again.
 */
#include "game/data/definitions/UIDatabase.h"

#include "game/ui/widgets/UIGameButton.h"

// The names follow the enumerators in the header one for one, starting at None = 0, so a new value
// has to be entered in both places at the same position.
ENUM(ButtonStyle_Type, None, Turquoise, BlueDark, BlueLight, Red, Yellow, BlueDark2, Gray, Green)
ENUM(TabButtonStyle_Type, None, Selected, Deselected)
ENUM(PopupThemeType, None, Blue, Orange, Gray, Purple, Red, Yellow, DarkPurple, Green, EventGreen, EventRed, EventBlue,
     EventYellow, EventPurple, PelleranPirple, RedLeague, VIPGold, ChristmasGreen, MixPurpleBlue,
     AnotherGreenBecauseOfPelleran, AnotherYellowBecauseOfPelleran, DarkGray, SoloTournament, Holliday)
ENUM(BackgroundThemeType, None, LightBlue, LightRed, Green, LightYellow, Purple, Blue, Red, Yellow, EventBlue,
     EventPurple, EventRed, EventOrange, EventPurplePlusOrange, EventGreen, EventYellow, GatherGreen, GatherRed,
     GatherYellow, GatherPurpel, GatherBlue, LightPurple, ChristmasGreen, Holliday)
ENUM(ProgressStyleType, None, Green, Red, Purple, Yellow, Blue, EventGreen, EventRed, EventPurple, EventYellow,
     EventBlue, Gold)
ENUM(ShopBriefcaseThemeType, None, Default, Premium1, Premium2, Premium3, xmas, halloween)
FIELDS(ButtonStyle, type, backgroundColor, backgroundGradientColor, outlineColor, textColor, secondaryAccentColor)
FIELDS(TabButtonStyle, type, backgroundColor, outlineColor, textColor)
FIELDS(PopupTheme, BASE(DataAsset), type, edgeColor, baseColor, gradientColor, gradientColor2)
FIELDS(BackgroundTheme, BASE(DataAsset), type, edgeColor, baseColor, gradientColor)
FIELDS(ProgressStyle, BASE(DataAsset), type, baseColor, progressColor, progressHighlightColor, textColor, base2Color,
       base2GradientColor, baseNodeFront, baseNodeBack, baseNodeGradient)
FIELDS(ShopBriefcaseTheme, BASE(DataAsset), type, edgeColor, baseColor, gradientColor, gradientColor2,
       headerGraphicSprite)
FIELDS(CombatHeroUITheme, BASE(DataAsset), id, borderColor, BackgroundColor, BackgroundColorFade, LevelShieldColor,
       HealtharOverlay)
FIELDS(UIDatabase, BASE(DataAsset), _popupThemes, _buttonStyles, _tabButtonStyles, _progressStyles,
       _shopBriefcasesStyles, _combatHeroStyles, _backgroundStyles)

template <class Styles, class Type>
static typename Styles::value_type FindStyle(const Styles& styles, Type type) {
    // Entries are tried in list order. Of two with the same type, the earlier one is returned and
    // the later one is never reached.
    for (auto& style : styles)
        if (style->type == type) return style;
    // An empty element of the list's own kind, which the getters pass on as null. Callers must
    // therefore test the result before using it.
    return {};
}
// The list holds Ref elements, so the match is converted to a Ptr on return; the two button
// getters return Shared, just as their lists store it.
Ptr<PopupTheme> UIDatabase::GetThemeByType(PopupThemeType theme) const { return FindStyle(_popupThemes, theme); }
Ptr<BackgroundTheme> UIDatabase::GetBackgroundThemeByType(BackgroundThemeType theme) const {
    return FindStyle(_backgroundStyles, theme);
}
Shared<ButtonStyle> UIDatabase::GetButtonStyleByType(ButtonStyle::Type type) const {
    return FindStyle(_buttonStyles, type);
}
Shared<TabButtonStyle> UIDatabase::GetTabButtonStyleByType(TabButtonStyle::Type type) const {
    return FindStyle(_tabButtonStyles, type);
}
Ptr<ProgressStyle> UIDatabase::GetProgressStyleByType(ProgressStyleType type) const {
    return FindStyle(_progressStyles, type);
}
Ptr<ShopBriefcaseTheme> UIDatabase::GetShopBriefcaseThemeByType(ShopBriefcaseThemeType type) const {
    return FindStyle(_shopBriefcasesStyles, type);
}
Ptr<CombatHeroUITheme> UIDatabase::GetCombatHeroTheme(const std::string& theme) const {
    for (auto& style : _combatHeroStyles)
        if (style->id == theme) return style;
    // An unknown id gets the first theme, which makes the order of this list matter: whatever
    // stands first is the default look.
    return _combatHeroStyles.First();
}
