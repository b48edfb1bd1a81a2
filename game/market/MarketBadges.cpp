/*
 * Fills the small parts of a market card: picture, name, the badge that suits the item's category,
 * and the price with its change. MarketItemInfo::Show is the way in for an item; it switches the
 * badges on or off and hands the data to the matching one, which looks up its colours, icons and
 * words in the MarketPlaceDatabase. Cards need not have every part, so optional ones are tested
 * before use. Prices come separately through UIMarketPrice.
 */
#include "game/market/MarketBadges.h"

#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/market/RemoteImages.h"
#include "game/ui/localization/Words.h"

FIELDS(ColorThemeItem, icon, name)
FIELDS(UIColorTheme, color, theme)
FIELDS(ConsumableTypeComp, txtType, txtLevel, txtHqLevelRequire)
FIELDS(DecorationsTypeComp, txtRarityItem, iconRarity, borderRarity, efficeRarity, txtLevel)
FIELDS(MarketItemInfo, isLarge, iconItem, txtItemName, colorTheme, consumableTypeComp, decorationsTypeComp)
FIELDS(UIMarketPrice, txtRuby, txtPercent, iconPercent)

void ColorThemeItem::Show(bool shown, Ptr<Sprite> picture, const Color& shade, const std::string& words) {
    Object()->SetActive(shown);
    GameUtility::SafeSprite(icon, picture);
    GameUtility::SafeImgColor(icon, shade);
    name->SetText(words);  // white: the cards have colours of their own
}
void ColorThemeItem::InitColor(const Shared<MarketPlaceDatabase::ColorConfig>& config, bool isShowDefault) {
    // Without a config the badge is hidden even if isShowDefault is set, because there is nothing
    // to draw. With one, isShowDefault decides whether NONE is shown.
    if (!config) return Object()->SetActive(false);
    Show(isShowDefault || config->ColorId != MarketItemColor::NONE, config->Icon, config->NameColor,
         config->LocalizeName());
}
void ColorThemeItem::InitTheme(const Shared<MarketPlaceDatabase::ThemeConfig>& config, bool isShowDefault) {
    if (!config) return Object()->SetActive(false);
    // White leaves the theme's icon in its own colours, whereas a colour badge tints its icon with
    // NameColor.
    Show(isShowDefault || config->Id != MarketItemTheme::NONE, config->Icon, Color::White, config->LocalizeName());
}
void UIColorTheme::Init(MarketItemColor colorType, MarketItemTheme themeType, bool isShowDefault) {
    auto market = Database::MarketPlaceDatabase();
    color->InitColor(market->GetColorConfig(colorType), isShowDefault);
    theme->InitTheme(market->GetThemeConfig(themeType), isShowDefault);
}

void ConsumableTypeComp::Init(const MarketPlaceItemData& itemData) {
    txtType->SetText(Words(Format("consumable_type_{0}", itemData.type)));
    txtLevel->SetText(Words("level_model", itemData.level));
    auto config = Database::MarketPlaceDatabase()->GetConsumableConfig(itemData.IdItemConfig());
    // An item without a config has no known headquarters level, so the line is hidden rather than
    // left with an old number.
    GameUtility::SafeActive(txtHqLevelRequire, bool(config));
    if (config) GameUtility::SafeText(txtHqLevelRequire, Words("hq_levels", config->HQLevelRequire()));
}
void DecorationsTypeComp::Init(MarketItemRarity rarity, int level) {
    auto configs = Database::MarketPlaceDatabase()->RarityConfigs;
    auto found = configs.Find([&](auto& config) { return config->Rarity == rarity; });
    // A rarity without a config leaves the rarity parts as they are; the level below is set in
    // either case.
    if (found) {
        auto& look = **found;
        txtRarityItem->SetKey("rarity_" + ToLower(ToText(rarity)));
        if (iconRarity) txtRarityItem->SetColor(look.TextColor);  // else it stands on a card of that colour
        GameUtility::SafeImgColor(iconRarity, look.IconColor);
        GameUtility::SafeImgColor(borderRarity, look.BorderColor);
        // The glow takes the text colour at 30 of 255, about 12 percent, so that it only shimmers
        // behind the item.
        if (auto glow = efficeRarity ? efficeRarity->Get<Image>() : nullptr)
            glow->SetColor(look.TextColor.WithAlpha(30 / 255.0f));
        // Compares by the order of the enum, so a rarity added from EPIC upwards glows too.
        GameUtility::SafeActive(efficeRarity, rarity >= MarketItemRarity::EPIC);
    }
    // Level 0 or less means there is no level to show.
    GameUtility::SafeActive(txtLevel, level > 0);
    GameUtility::SafeText(txtLevel, Words("level_model", level));
}

// Its name, or the address where the server has it.
void MarketItemInfo::Load(UISpriteLoader& loader, const std::pair<std::string, std::string>& picture) {
    auto& [folder, name] = picture;
    // An item without a picture leaves the loader untouched, so it starts no load that can't
    // succeed.
    if (name.empty()) return;
    loader.SetFolder(folder);
    Contains(name, "://") ? loader.LoadFromURL(name) : loader.Load(name);
}
void MarketItemInfo::Show(const MarketPlaceItemData& item) {
    using enum MarketItemCategory;
    if (iconItem) Load(*iconItem, isLarge ? item.GetBigImageItem() : item.GetThumbnailImageItem());
    GameUtility::SafeText(txtItemName, item.name.empty() ? "N/A" : item.name);
    // All three badges are set for every item, so a card used again loses the badge of its former
    // category. An item of some other category shows none.
    GameUtility::SafeActive(colorTheme, item.category == SKIN);
    GameUtility::SafeActive(consumableTypeComp, item.category == CONSUMABLE);
    GameUtility::SafeActive(decorationsTypeComp, item.category == DECORATION);
    if (colorTheme && item.category == SKIN) colorTheme->Init(item.color, item.theme);
    if (consumableTypeComp && item.category == CONSUMABLE) consumableTypeComp->Init(item);
    if (decorationsTypeComp && item.category == DECORATION) decorationsTypeComp->Init(item.rarity, item.level);
}

// Zero counts as a rise: it gets the plus sign, the first colour and the arrow turned upwards. The
// plus is added by hand, while a negative number is left to bring its own sign.
void MarketChange::Show(Ptr<Label> label, Ptr<Image> arrow, float percent) {
    const char* color = percent >= 0 ? "84FFBC" : "EB5555";
    GameUtility::SafeText(label, (percent >= 0 ? "+" : "") + GameUtility::FormatNumber(percent) + "%");
    GameUtility::SafeTextColor(label, color);
    GameUtility::SafeImgColor(arrow, color);
    if (arrow) arrow->Object()->SetLocalEuler({0, 0, percent >= 0 ? 180.0f : 0});  // it points down by itself
}
void UIMarketPrice::Init(int64_t ruby, float percent) {
    txtRuby->SetText(GameUtility::NumberToString(ruby));
    MarketChange::Show(txtPercent, iconPercent, percent);
}
