#pragma once
#include "game/market/MarketPlaceDatabase.h"
#include "game/market/MarketPlaceItemData.h"

// The little signs on market cards: colour and theme of a skin, kind of a consumable, rarity of a decoration.
class ColorThemeItem : public Component {
public:
    Ref<Image> icon;
    Ref<Label> name;
    Ref<Image> blurColor;
    Ref<SceneObject> privateTheme, armoredTheme;

    void InitColor(const Shared<MarketPlaceDatabase::ColorConfig>& config, bool isShowDefault = false);
    void InitTheme(const Shared<MarketPlaceDatabase::ThemeConfig>& config, bool isShowDefault = false);
};

class UIColorTheme : public Component {
public:
    Ref<ColorThemeItem> color, theme, bothColor, bothTheme;
    Ref<SceneObject> parentBoth;

    void Init(MarketItemColor colorType, MarketItemTheme themeType);
};

class ConsumableTypeComp : public Component {
public:
    Ref<Label> txtType, txtLevel, txtHqLevelRequire;
    bool isNeedScroll = false;
    Ref<UIRect> rectType, rectLevel, rectHqLevel;

    void Init(const Shared<MarketPlaceItemData>& itemData);
};

class DecorationsTypeComp : public Component {
public:
    Ref<Label> txtRarityItem;
    Ref<Image> iconRarity, borderRarity;
    Ref<SceneObject> efficeRarity;
    Ref<Label> txtLevel;

    void Init(MarketItemRarity rarity, int level);
};

// A price and how it changed.
class UIMarketPrice : public Component {
public:
    Ref<Label> txtRuby, txtPercent;
    Ref<Image> iconPercent;
    Ref<Sprite> spriteUP, spriteDOWN;

    void Init(int64_t ruby, float percent);
};
