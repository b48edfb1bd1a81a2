#include "game/market/MarketPlaceDatabase.h"

ENUM(MarketPlaceDatabase::ConsumableType, GoldStorage, RallyPoint, Shield, OilStorage, Building, GoldCollector, OilRig,
     RecruitUnits, Airdrop)
FIELDS(MarketPlaceDatabase, BASE(DataAsset), CautionConsumableSprt, ColorConfigs, ThemeConfigs, RarityConfigs,
       ConsumableIconItemConfigs, ConsumableConfigs)
FIELDS(MarketPlaceDatabase::ColorConfig, ColorId, SolidColor, GradientColor, GlowColor, LineColors, NameColor,
       BackgroundItem, BackgroundTotalItem, Banner, Icon, SmallIcon, BlurIcon, MaterialFont)
FIELDS(MarketPlaceDatabase::ThemeConfig, Id, Icon, BlurIcon)
FIELDS(MarketPlaceDatabase::RarityConfig, Rarity, TextColor, BackgroundColor, IconColor, BorderColor)
FIELDS(MarketPlaceDatabase::ConsumableIconItemConfig, Type, Icon)
FIELDS(MarketPlaceDatabase::ConsumableItemConfig, Id, ItemType, Name, ItemLevel, MinHqLevel, MaxHqLevel, Rarity,
       RubyInitialPrice, Value, Effect, UseCooldown, EffectDuration, Description)

Shared<MarketPlaceDatabase::ConsumableItemConfig> MarketPlaceDatabase::GetItemConsumableMaxLevel(ConsumableType type) {
    return UNBUILT;
}
std::string MarketPlaceDatabase::ColorConfig::LocalizeName() const { return UNBUILT; }
std::string MarketPlaceDatabase::ThemeConfig::LocalizeName() const { return UNBUILT; }
std::string MarketPlaceDatabase::ConsumableItemConfig::HQLevelRequire() const { return UNBUILT; }
std::string MarketPlaceDatabase::ConsumableItemConfig::LocalizeDescription() const { return UNBUILT; }
