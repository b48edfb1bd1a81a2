#pragma once
#include "game/market/MarketPlaceDatabase.h"
#include "game/market/MarketPlaceItemData.h"

class UISpriteLoader;

// A colour or a theme of a skin.
class ColorThemeItem : public Component {
public:
    Ref<Image> icon;
    Ref<Label> name;

    // The usual look is only named where somebody chooses among all.
    void InitColor(const Shared<MarketPlaceDatabase::ColorConfig>& config, bool isShowDefault = false);
    void InitTheme(const Shared<MarketPlaceDatabase::ThemeConfig>& config, bool isShowDefault = false);

private:
    void Show(bool shown, Ptr<Sprite> picture, const Color& shade, const std::string& words);
};

class UIColorTheme : public Component {
public:
    Ref<ColorThemeItem> color, theme;

    void Init(MarketItemColor colorType, MarketItemTheme themeType, bool isShowDefault = false);
};

class ConsumableTypeComp : public Component {
public:
    Ref<Label> txtType, txtLevel, txtHqLevelRequire;

    void Init(const MarketPlaceItemData& itemData);
};

class DecorationsTypeComp : public Component {
public:
    Ref<Label> txtRarityItem;
    Ref<Image> iconRarity, borderRarity;
    Ref<SceneObject> efficeRarity;
    Ref<Label> txtLevel;

    void Init(MarketItemRarity rarity, int level = 0);  // 0: it has none
};

// Picture, name and signs of an item, the same on all screens of the market.
class MarketItemInfo : public Component {
public:
    bool isLarge = false;  // there is room for a large picture
    Ref<UISpriteLoader> iconItem;
    Ref<Label> txtItemName;
    Ref<UIColorTheme> colorTheme;
    Ref<ConsumableTypeComp> consumableTypeComp;
    Ref<DecorationsTypeComp> decorationsTypeComp;

    void Show(const MarketPlaceItemData& item);
    static void Load(UISpriteLoader& loader, const std::pair<std::string, std::string>& picture);
};

// "+2.50%", green or red, with an arrow.
struct MarketChange {
    static void Show(Ptr<Label> label, Ptr<Image> arrow, float percent);
};

// A price and how it changed.
class UIMarketPrice : public Component {
public:
    Ref<Label> txtRuby, txtPercent;
    Ref<Image> iconPercent;

    void Init(int64_t ruby, float percent);
};
