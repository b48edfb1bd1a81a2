/*
 * Declares the tables that tell the market how to show and name its items. Each table is a plain
 * list of shared configs, and the getters look one up by colour, theme, id or consumable type.
 * MarketPlaceItemData reads the colour table for the shade of a skin's name, and the consumable
 * table to turn an item's type and level into a config id.
 */
#pragma once
#include "game/market/MarketRecords.h"

// Colours, themes, rarities and consumables of the market.
class MarketPlaceDatabase : public DataAsset {
public:
    // The numbers are the thousands of an item's type: 3001 / 1000 gives 3, so Shield.
    // IdItemConfig compares them that way, and a changed number would lose its configs.
    enum class ConsumableType {
        GoldStorage = 1,
        RallyPoint = 2,
        Shield = 3,
        OilStorage = 4,
        Building = 5,
        GoldCollector = 6,
        OilRig = 7,
        RecruitUnits = 8,
        Airdrop = 9
    };
    struct ColorConfig {
        MarketItemColor ColorId = MarketItemColor::NONE;
        Color SolidColor, GradientColor, GlowColor;
        List<Color> LineColors;
        // FullName paints the name of a skin in NameColor, written as hex without the leading
        // sign.
        Color NameColor, BackgroundItem, BackgroundTotalItem;
        Ref<Sprite> Banner, Icon, SmallIcon, BlurIcon;
        Ref<Material> MaterialFont;

        std::string LocalizeName() const;
    };
    struct ThemeConfig {
        MarketItemTheme Id = MarketItemTheme::NONE;
        Ref<Sprite> Icon, BlurIcon;

        std::string LocalizeName() const;
    };
    struct RarityConfig {
        MarketItemRarity Rarity{};
        Color TextColor;
        Ref<Sprite> BackgroundColor;
        Color IconColor, BorderColor;
    };
    struct ConsumableIconItemConfig {
        ConsumableType Type{};
        Ref<Sprite> Icon;
    };
    // One consumable at one level.
    struct ConsumableItemConfig {
        int Id = 0;
        ConsumableType ItemType{};
        std::string Name;
        // ItemLevel and ItemType together pick the config in IdItemConfig, where the first match
        // in the list wins, so a second config with the same pair would never be found there.
        int ItemLevel = 0, MinHqLevel = 0, MaxHqLevel = 0;
        std::string Rarity;
        int RubyInitialPrice = 0;
        float Value = 0;
        std::string Effect;
        int UseCooldown = 0, EffectDuration = 0;
        std::string Description;

        std::string HQLevelRequire() const;
        std::string LocalizeDescription() const;
        std::string LevelObstruction(int headquarters) const;  // empty: it can be used at that level
    };

    Ref<Sprite> CautionConsumableSprt;
    List<Shared<ColorConfig>> ColorConfigs;
    List<Shared<ThemeConfig>> ThemeConfigs;
    List<Shared<RarityConfig>> RarityConfigs;
    List<Shared<ConsumableIconItemConfig>> ConsumableIconItemConfigs;
    List<Shared<ConsumableItemConfig>> ConsumableConfigs;

    // The result can be tested for null, and FullName does so: without a config it writes the name
    // in white.
    Shared<ColorConfig> GetColorConfig(MarketItemColor color) const;
    Shared<ThemeConfig> GetThemeConfig(MarketItemTheme theme) const;
    Shared<ConsumableItemConfig> GetConsumableConfig(int id) const;
    Shared<ConsumableItemConfig> GetItemConsumableMaxLevel(ConsumableType type) const;
};
