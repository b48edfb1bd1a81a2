/*
 * Looks up the market's configs for colours, themes and consumables and turns them into localized
 * text. The lookups walk through lists filled from data and return null when nothing fits, so
 * callers have to check. The text methods build their keys from enum names or type numbers, which
 * ties those names and numbers to the localization.
 */
#include "game/market/MarketPlaceDatabase.h"

#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/ui/localization/Words.h"

ENUM(MarketPlaceDatabase::ConsumableType, GoldStorage, RallyPoint, Shield, OilStorage, Building, GoldCollector, OilRig,
     RecruitUnits, Airdrop)
FIELDS(MarketPlaceDatabase, BASE(DataAsset), CautionConsumableSprt, ColorConfigs, ThemeConfigs, RarityConfigs,
       ConsumableIconItemConfigs, ConsumableConfigs)
FIELDS(MarketPlaceDatabase::ColorConfig, ColorId, SolidColor, GradientColor, GlowColor, LineColors, NameColor,
       BackgroundItem, BackgroundTotalItem, Banner, Icon, SmallIcon, BlurIcon, MaterialFont)
FIELDS(MarketPlaceDatabase::ThemeConfig, Id, Icon, BlurIcon)
FIELDS(MarketPlaceDatabase::RarityConfig, Rarity, TextColor, BackgroundColor, IconColor, BorderColor)
FIELDS(MarketPlaceDatabase::ConsumableIconItemConfig, Type, Icon)
FIELDS(MarketPlaceDatabase::ConsumableItemConfig, KEY(Id, "id"), KEY(ItemType, "item_type"), KEY(Name, "name"),
       KEY(ItemLevel, "item_level"), KEY(MinHqLevel, "min_hq_level"), KEY(MaxHqLevel, "max_hq_level"),
       KEY(Rarity, "rarity"), KEY(RubyInitialPrice, "ruby_initial_price"), KEY(Value, "value"), KEY(Effect, "effect"),
       KEY(UseCooldown, "use_cooldown"), KEY(EffectDuration, "effect_duration"), KEY(Description, "description"))

Shared<MarketPlaceDatabase::ColorConfig> MarketPlaceDatabase::GetColorConfig(MarketItemColor color) const {
    // With a colour listed twice the first config wins.
    for (auto& config : ColorConfigs)
        if (config->ColorId == color) return config;
    return nullptr;
}
Shared<MarketPlaceDatabase::ThemeConfig> MarketPlaceDatabase::GetThemeConfig(MarketItemTheme theme) const {
    for (auto& config : ThemeConfigs)
        if (config->Id == theme) return config;
    return nullptr;
}
Shared<MarketPlaceDatabase::ConsumableItemConfig> MarketPlaceDatabase::GetConsumableConfig(int id) const {
    for (auto& config : ConsumableConfigs)
        if (config->Id == id) return config;
    return nullptr;
}
Shared<MarketPlaceDatabase::ConsumableItemConfig> MarketPlaceDatabase::GetItemConsumableMaxLevel(
    ConsumableType type) const {
    // Each later match replaces the one before, so an unsorted list would give a wrong maximum. It
    // stays null for a type without configs.
    Shared<ConsumableItemConfig> highest;  // they are in the order of their levels
    for (auto& config : ConsumableConfigs)
        if (config->ItemType == type) highest = config;
    return highest;
}

std::string MarketPlaceDatabase::ColorConfig::LocalizeName() const {
    // The name of the enum value is part of the key: one written as Red reads name_color_red, so
    // renaming it loses the words.
    return Words("name_color_" + ToLower(ToText(ColorId)));
}
std::string MarketPlaceDatabase::ThemeConfig::LocalizeName() const {
    return Words("name_theme_" + ToLower(ToText(Id)));
}
std::string MarketPlaceDatabase::ConsumableItemConfig::HQLevelRequire() const {
    // One level is shown as "5", a range as "5 - 10".
    return MinHqLevel == MaxHqLevel ? ToText(MinHqLevel) : Format("{0} - {1}", MinHqLevel, MaxHqLevel);
}
std::string MarketPlaceDatabase::ConsumableItemConfig::LevelObstruction(int headquarters) const {
    // Both ends belong to the range: with 5 to 10, levels 5 and 10 pass while 4 and 11 get a
    // message. Callers take an empty text as permission.
    if (MinHqLevel <= headquarters && headquarters <= MaxHqLevel) return "";
    std::string levels = MinHqLevel == MaxHqLevel ? ToText(MinHqLevel) : Format("{0}-{1}", MinHqLevel, MaxHqLevel);
    return GameUtility::FormatLocalize("toast_noti_cons_hq_level_require", "{level}", levels);
}
std::string MarketPlaceDatabase::ConsumableItemConfig::LocalizeDescription() const {
    // Uses the same thousands as the item types in the market filter, so type number 3 reads
    // description_consumable_type_3000.
    std::string key = Format("description_consumable_type_{0}", int(ItemType) * 1000);
    std::string effect = Format("{0}%", Value);
    using enum ConsumableType;
    switch (ItemType) {
        // These texts have no placeholders to fill.
        case RallyPoint:
        case Building:
            return Words(key);
        case Shield:
            // Here Value holds seconds, so it fills {time} and the percentage made above goes
            // unused.
            return GameUtility::FormatLocalize(key, "{time}", TimeUtility::SecondsToReadableTime(ToLong(Value), 5));
        case GoldStorage:
        case OilStorage:
        case GoldCollector:
        case OilRig:
        case RecruitUnits:
            // The two lists are matched by position: the first value replaces {effect}, the second
            // {time}.
            return GameUtility::FormatLocalize(key, {"{effect}", "{time}"},
                                               {effect, TimeUtility::SecondsToReadableTime(EffectDuration)});
        case Airdrop:
            return GameUtility::FormatLocalize(key, {"{effect}", "{radius}"}, {effect, "XXX"});
        default:
            // A new type has no description until it gets a case here.
            return "";
    }
}
