#pragma once
#include "game/market/MarketPlaceWindow.h"

class CountdownText;
class UIGameBarFill;
class UISpriteLoader;
struct DecorationItem;

// One consumable to choose.
class ConsumableUnitItem : public Component {
public:
    Ref<Label> txtQuantity, txtLevel;
    Ref<UISpriteLoader> iconItem;
    Ref<SceneObject> blackBg;
    Shared<MarketPlaceItemData> Data;
    Ref<UIGameButton> button;

    void Init(const Shared<MarketPlaceItemData>& data);
    void Refresh();
    void UpdateInteractableUseItem();
};

class UIWindownUseConsumable : public UIWindow {
public:
    List<Shared<MarketPlaceItemData>> ListData;
    int Type = 0;
    std::function<void()> OnUseItemSuccess;
    std::string ObjectId;

    UIWindownUseConsumable* TryOpen(const List<Shared<MarketPlaceItemData>>& listData, int type,
                                    const std::string& objId, std::function<void()> onUseItemSuccess);
};

class PopupUseConsumable : public UIView {
public:
    Ref<Label> txtTitle;
    Ref<RecyclingList> loopGridView;
    bool isInitListGridView = false;
    List<Shared<MarketPlaceItemData>> listConsumable;
    std::string objId;

    void OnOpen() override;
};

class UIStatConsumable : public Component {
public:
    Ref<Label> txtValueEffect;
    Ref<UIGameBarFill> valueEffectBar;
    Ref<Label> txtCooldown;
    Ref<UIGameBarFill> cooldownBar;
    Ref<Label> txtEffectDuration;
    Ref<UIGameBarFill> effectDurationBar;
    Ref<Image> iconConsumable;
    Ref<Label> txtHQLevelRequire, txtItemType, txtDescription;

    void Init(const Shared<MarketPlaceDatabase::ConsumableItemConfig>& configItem);
};

class UIWindownDetailConsumable : public UIWindow {
public:
    Shared<MarketPlaceItemData> SelectedItem;

    UIWindownDetailConsumable* TryOpenWithData(const Shared<MarketPlaceItemData>& item);
};

class UIDetailConsumable : public UIView {
public:
    Ref<Label> txtTitle, txtRarity;
    Ref<Image> iconRarity, borderRarity;
    Ref<SceneObject> efficeRarity;
    Ref<UISpriteLoader> iconConsumable, bigIconConsumable;
    Ref<CountdownText> cooldownConsumable;
    Ref<UIStatConsumable> statConsumable;
    Shared<MarketPlaceDatabase::ConsumableItemConfig> configItem;
    Shared<MarketPlaceItemData> marketItem;

    void OnOpen() override;
};

class UIWindownTrainingCapsule : public UIWindow {
public:
    Shared<MarketPlaceItemData> ItemData;
    std::function<void()> OnUseItemSuccess;

    UIWindownTrainingCapsule* TryOpen(const Shared<MarketPlaceItemData>& itemData,
                                      std::function<void()> onUseItemSuccess);
};

class PopupTrainingCapsule : public UIView {
public:
    Ref<Label> txtContent;
    Ref<UIGameButton> btnCancel, btnClose, btnUse, btnGoToArmy;
    Ref<SceneObject> askObj, goToArmyObj;
    Shared<MarketPlaceItemData> itemData;
    bool isUsed = false;

    void OnOpen() override;
    void OnUse();
    void OnGoToArmy();
};

class UIMarketConsumables : public Component {
public:
    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> commonConsumables, rareConsumables, epicConsumables, legendConsumables;
    int currentTab = 1;
    Shared<MarketPlaceViewData> consumableDatas;

    void Init();
};

class UIMarketDecorations : public Component {
public:
    Ref<UITabs> tabs;
    Ref<UIMarketListItemView> commonDecor, rareDecor, epicDecor, legendDecor;
    int currentTab = 1;
    Shared<MarketPlaceViewData> decorDatas;

    void Init();
};

class PopupSelectDecoration;

// One decoration to choose.
class DecorationUnitItem : public Component {
public:
    Ref<Label> txtLevel;
    Ref<UISpriteLoader> iconItem;
    Ref<UIGameButton> button;
    Ref<Image> placeSign;
    Ref<PopupSelectDecoration> view;
    Shared<DecorationItem> item;
    bool placed = false;

    void Init(const Shared<DecorationItem>& decoration, PopupSelectDecoration* owner);
};

class UIWindowSelectDecoration : public UIWindow {
public:
    int decorationType = 0;
    std::function<void(Shared<DecorationItem>)> callback;

    void OpenFor(int filterDecorationType, std::function<void(Shared<DecorationItem>)> resultCallback);
};

class PopupSelectDecoration : public UIView {
public:
    Ref<Label> txtTitle, loadingText;
    Ref<SceneObject> listGroup;
    Ref<RecyclingList> loopGridView;
    bool isInitListGridView = false;
    int decorationType = 0;
    List<Shared<DecorationItem>> decorationItems;

    void OnOpen() override;
    void Select(const Shared<DecorationItem>& item);
};
