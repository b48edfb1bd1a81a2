#include "game/market/MarketBadges.h"

FIELDS(ColorThemeItem, BASE(Component), icon, name, blurColor, privateTheme, armoredTheme)
FIELDS(UIColorTheme, BASE(Component), color, theme, bothColor, bothTheme, parentBoth)
FIELDS(ConsumableTypeComp, BASE(Component), txtType, txtLevel, txtHqLevelRequire, isNeedScroll, rectType, rectLevel,
       rectHqLevel)
FIELDS(DecorationsTypeComp, BASE(Component), txtRarityItem, iconRarity, borderRarity, efficeRarity, txtLevel)
FIELDS(UIMarketPrice, BASE(Component), txtRuby, txtPercent, iconPercent, spriteUP, spriteDOWN)

void ColorThemeItem::InitColor(const Shared<MarketPlaceDatabase::ColorConfig>& config, bool isShowDefault) { UNBUILT; }
void ColorThemeItem::InitTheme(const Shared<MarketPlaceDatabase::ThemeConfig>& config, bool isShowDefault) { UNBUILT; }
void UIColorTheme::Init(MarketItemColor colorType, MarketItemTheme themeType) { UNBUILT; }
void ConsumableTypeComp::Init(const Shared<MarketPlaceItemData>& itemData) { UNBUILT; }
void DecorationsTypeComp::Init(MarketItemRarity rarity, int level) { UNBUILT; }
void UIMarketPrice::Init(int64_t ruby, float percent) { UNBUILT; }
