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
FIELDS(MarketPlaceDatabase::ConsumableItemConfig, KEY(Id, "id"), KEY(ItemType, "item_type"), KEY(Name, "name"),
       KEY(ItemLevel, "item_level"), KEY(MinHqLevel, "min_hq_level"), KEY(MaxHqLevel, "max_hq_level"),
       KEY(Rarity, "rarity"), KEY(RubyInitialPrice, "ruby_initial_price"), KEY(Value, "value"), KEY(Effect, "effect"),
       KEY(UseCooldown, "use_cooldown"), KEY(EffectDuration, "effect_duration"), KEY(Description, "description"))

Shared<MarketPlaceDatabase::ConsumableItemConfig> MarketPlaceDatabase::GetItemConsumableMaxLevel(ConsumableType type) {
    return UNBUILT;
}
std::string MarketPlaceDatabase::ColorConfig::LocalizeName() const { return UNBUILT; }
std::string MarketPlaceDatabase::ThemeConfig::LocalizeName() const { return UNBUILT; }
std::string MarketPlaceDatabase::ConsumableItemConfig::HQLevelRequire() const { return UNBUILT; }
std::string MarketPlaceDatabase::ConsumableItemConfig::LocalizeDescription() const { return UNBUILT; }
