#include "game/market/MarketBadges.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(ColorThemeItem, icon, name, blurColor, privateTheme, armoredTheme)
FIELDS(UIColorTheme, color, theme, bothColor, bothTheme, parentBoth)
FIELDS(ConsumableTypeComp, txtType, txtLevel, txtHqLevelRequire, isNeedScroll, rectType, rectLevel, rectHqLevel)
FIELDS(DecorationsTypeComp, txtRarityItem, iconRarity, borderRarity, efficeRarity, txtLevel)
FIELDS(UIMarketPrice, txtRuby, txtPercent, iconPercent, spriteUP, spriteDOWN)

void ColorThemeItem::InitColor(const Shared<MarketPlaceDatabase::ColorConfig>& config, bool isShowDefault) { UNBUILT; }
void ColorThemeItem::InitTheme(const Shared<MarketPlaceDatabase::ThemeConfig>& config, bool isShowDefault) { UNBUILT; }
void UIColorTheme::Init(MarketItemColor colorType, MarketItemTheme themeType) { UNBUILT; }
void ConsumableTypeComp::Init(const Shared<MarketPlaceItemData>& itemData) { UNBUILT; }
void DecorationsTypeComp::Init(MarketItemRarity rarity, int level) {
    auto configs = Database::MarketPlaceDatabase()->RarityConfigs;
    auto found = configs.Find([&](auto& config) { return config->Rarity == rarity; });
    if (found) {
        auto& look = **found;
        txtRarityItem->SetKey("rarity_" + ToLower(ToText(rarity)));
        txtRarityItem->SetColor(look.TextColor);
        GameUtility::SafeImgColor(iconRarity, look.IconColor);
        GameUtility::SafeImgColor(borderRarity, look.BorderColor);
        if (auto glow = efficeRarity ? efficeRarity->Get<Image>() : nullptr)
            glow->SetColor(look.TextColor.WithAlpha(30 / 255.0f));
        GameUtility::SafeActive(efficeRarity, rarity >= MarketItemRarity::EPIC);
    }
    GameUtility::SafeText(txtLevel, LocalizationManager::GetLocalizedValue("level") + " " + ToText(level));
}
void UIMarketPrice::Init(int64_t ruby, float percent) { UNBUILT; }
