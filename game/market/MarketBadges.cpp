#include "game/market/MarketBadges.h"

FIELDS(ColorThemeItem, icon, name, blurColor, privateTheme, armoredTheme)
FIELDS(UIColorTheme, color, theme, bothColor, bothTheme, parentBoth)
FIELDS(ConsumableTypeComp, txtType, txtLevel, txtHqLevelRequire, isNeedScroll, rectType, rectLevel, rectHqLevel)
FIELDS(DecorationsTypeComp, txtRarityItem, iconRarity, borderRarity, efficeRarity, txtLevel)
FIELDS(UIMarketPrice, txtRuby, txtPercent, iconPercent, spriteUP, spriteDOWN)

void ColorThemeItem::InitColor(const Shared<MarketPlaceDatabase::ColorConfig>& config, bool isShowDefault) { UNBUILT; }
void ColorThemeItem::InitTheme(const Shared<MarketPlaceDatabase::ThemeConfig>& config, bool isShowDefault) { UNBUILT; }
void UIColorTheme::Init(MarketItemColor colorType, MarketItemTheme themeType) { UNBUILT; }
void ConsumableTypeComp::Init(const Shared<MarketPlaceItemData>& itemData) { UNBUILT; }
void DecorationsTypeComp::Init(MarketItemRarity rarity, int level) { UNBUILT; }
void UIMarketPrice::Init(int64_t ruby, float percent) { UNBUILT; }
