/*
 * Declares the color sets for popups, backgrounds, buttons, tabs, progress bars, shop briefcases
 * and combat heroes, and the database that holds a list of each. An enum value, or a text id for
 * the heroes, is the key by which a caller asks the database for a set. Button and tab styles are
 * plain structs, while the other looks are assets of their own, referenced from the database. A
 * fresh entry has the type None until it is given another.
 */
#pragma once
#include "game/Game.h"

// The looks of popups, buttons and bars. Their values stand in content.

enum class ButtonStyle_Type {
    None = 0,
    Turquoise = 1,
    BlueDark = 2,
    BlueLight = 3,
    Red = 4,
    Yellow = 5,
    BlueDark2 = 6,
    Gray = 7,
    Green = 8
};
// None is what a new TabButtonStyle starts with, so an entry whose type was never set is found
// under None and not under Selected or Deselected.
enum class TabButtonStyle_Type { None = 0, Selected = 1, Deselected = 2 };
enum class PopupThemeType {
    None = 0,
    Blue = 1,
    Orange = 2,
    Gray = 3,
    Purple = 4,
    Red = 5,
    Yellow = 6,
    DarkPurple = 7,
    Green = 8,
    EventGreen = 9,
    EventRed = 10,
    EventBlue = 11,
    EventYellow = 12,
    EventPurple = 13,
    PelleranPirple = 14,
    RedLeague = 15,
    VIPGold = 16,
    ChristmasGreen = 17,
    MixPurpleBlue = 18,
    AnotherGreenBecauseOfPelleran = 19,
    AnotherYellowBecauseOfPelleran = 20,
    DarkGray = 21,
    SoloTournament = 22,
    Holliday = 23
};
// The numbers belong to this enum alone: Green is 3 here, 8 in PopupThemeType and 1 in
// ProgressStyleType. A value must not be cast from one of these enums to another, even where the
// names agree.
enum class BackgroundThemeType {
    None = 0,
    LightBlue = 1,
    LightRed = 2,
    Green = 3,
    LightYellow = 4,
    Purple = 5,
    Blue = 6,
    Red = 7,
    Yellow = 8,
    EventBlue = 9,
    EventPurple = 10,
    EventRed = 11,
    EventOrange = 12,
    EventPurplePlusOrange = 13,
    EventGreen = 14,
    EventYellow = 15,
    GatherGreen = 16,
    GatherRed = 17,
    GatherYellow = 18,
    GatherPurpel = 19,
    GatherBlue = 20,
    LightPurple = 21,
    ChristmasGreen = 22,
    Holliday = 23
};
enum class ProgressStyleType {
    None = 0,
    Green = 1,
    Red = 2,
    Purple = 3,
    Yellow = 4,
    Blue = 5,
    EventGreen = 6,
    EventRed = 7,
    EventPurple = 8,
    EventYellow = 9,
    EventBlue = 10,
    Gold = 11
};
enum class ShopBriefcaseThemeType {
    None = 0,
    Default = 1,
    Premium1 = 2,
    Premium2 = 3,
    Premium3 = 4,
    xmas = 5,
    halloween = 6
};

// Not a DataAsset, unlike the popup themes: the database holds such styles through Shared
// pointers, and its getter returns one, so a caller shares the entry instead of getting a copy of
// it.
struct ButtonStyle {
    using Type = ButtonStyle_Type;

    Type type = Type::None;
    // White is the value of a color that nobody has set, here and in the tab and hero styles.
    Color backgroundColor = Color::White;
    Color backgroundGradientColor = Color::White;
    Color outlineColor = Color::White;
    Color textColor = Color::White;
    Color secondaryAccentColor = Color::White;
};
struct TabButtonStyle {
    using Type = TabButtonStyle_Type;

    Type type = Type::None;
    Color backgroundColor = Color::White;
    Color outlineColor = Color::White;
    Color textColor = Color::White;
};
// Its colors have no initial value of their own here and start with whatever a default Color is,
// not with the explicit white of the button styles.
class PopupTheme : public DataAsset {
public:
    PopupThemeType type = PopupThemeType::None;
    Color edgeColor;
    Color baseColor;
    Color gradientColor;
    Color gradientColor2;
};
class BackgroundTheme : public DataAsset {
public:
    BackgroundThemeType type = BackgroundThemeType::None;
    Color edgeColor;
    Color baseColor;
    Color gradientColor;
};
class ProgressStyle : public DataAsset {
public:
    ProgressStyleType type = ProgressStyleType::None;
    Color baseColor;
    Color progressColor;
    Color progressHighlightColor;
    Color textColor;
    Color base2Color;
    Color base2GradientColor;
    Color baseNodeFront;
    Color baseNodeBack;
    Color baseNodeGradient;
};
class ShopBriefcaseTheme : public DataAsset {
public:
    ShopBriefcaseThemeType type = ShopBriefcaseThemeType::None;
    Color edgeColor;
    Color baseColor;
    Color gradientColor;
    Color gradientColor2;
    Ref<Sprite> headerGraphicSprite;
};
// Found by its text id and not by an enum, so a new hero look needs no change to the code, just
// another entry in the list.
class CombatHeroUITheme : public DataAsset {
public:
    std::string id;
    Color borderColor = Color::White;
    Color BackgroundColor = Color::White;
    Color BackgroundColorFade = Color::White;
    Color LevelShieldColor = Color::White;
    Ref<Sprite> HealtharOverlay;
};

// All styles, looked up by their type; null for a type that has none.
class UIDatabase : public DataAsset {
public:
    List<Ref<PopupTheme>> _popupThemes;
    List<Shared<ButtonStyle>> _buttonStyles;
    List<Shared<TabButtonStyle>> _tabButtonStyles;
    List<Ref<ProgressStyle>> _progressStyles;
    List<Ref<ShopBriefcaseTheme>> _shopBriefcasesStyles;
    // The first entry also serves ids that match none, so reordering this list changes the
    // fallback.
    List<Ref<CombatHeroUITheme>> _combatHeroStyles;
    List<Ref<BackgroundTheme>> _backgroundStyles;

    Ptr<PopupTheme> GetThemeByType(PopupThemeType theme) const;
    Ptr<BackgroundTheme> GetBackgroundThemeByType(BackgroundThemeType theme) const;
    Shared<ButtonStyle> GetButtonStyleByType(ButtonStyle::Type type) const;
    Shared<TabButtonStyle> GetTabButtonStyleByType(TabButtonStyle::Type type) const;
    Ptr<ProgressStyle> GetProgressStyleByType(ProgressStyleType type) const;
    Ptr<ShopBriefcaseTheme> GetShopBriefcaseThemeByType(ShopBriefcaseThemeType type) const;
    Ptr<CombatHeroUITheme> GetCombatHeroTheme(const std::string& theme) const;  // else the first
};
