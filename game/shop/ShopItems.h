#pragma once
#include "engine/platform/Store.h"
#include "game/shop/ShopSections.h"
#include "game/ui/widgets/UIGameButton.h"

class BuildingData;
class GraphicFader;
class InAppPurchaseData;
class InAppPurchaseGoldData;
class NotificationTarget;
class PurchaseStorageRefillData;
class UIBuildingRendererUtil;
class UIElementGoldOutline;
class UIImageLoader;
struct HandledNetworkResponse;
struct ServerCollectionItem;
struct ServerShieldData;
enum class BuildingType;
enum class ResourceType;

// ---- Sapphires, refills, shields and treasures

class ItemShopGoldNew : public Component {
public:
    Ref<InAppPurchaseGoldData> data;
    Ref<UIElementGoldOutline> outline;
    Ref<Label> textPrice, textValue;
    Ref<SceneObject> holderBonus;
    Ref<Label> textBonus, textBonusHeader;
    Ref<Image> imageRef;
    int extraValue = 0;

    int _index = 0;
    float _timeElapsed = 0;  // seconds it was seen

    void OnEnabled() override;
    void OnFrame() override;
    void OnRefresh(int index);
    void Buy();
    void ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
    void OnResponse(const Json& answer);
};

class ItemShopGoldRefillNew : public Component {
public:
    Ref<PurchaseStorageRefillData> data;
    Ref<UIElementGoldOutline> outline;
    Ref<Label> textPrice, textValue;
    int resource = 0;  // 0 gold, 1 oil
    Ref<Image> imageRef;

    int valueIndex = 0;

    void OnRefresh();
    void OnManageSelect(bool visible);
};

class ShopGoldRefillItem : public ShopMainSectionItem {
public:
    Ref<PurchaseStorageRefillData> _data;

    void Initialize() override;
    void OnClick() override;
    void Refresh();
    void TryPurchaseRecource(int refillPrice);
    int GetFillAmount(float percent, ResourceType resource);
};

enum class ShieldType { _none = 0, _shield = 1, _guard = 2, _break = 3 };

// A shield on sale; the server's configuration fills it.
class ShopItemShieldData : public DataAsset {
public:
    int _id = 0;
    ResourceType _priceResource{};
    std::string _name;
    int _time = 0, _cooldown = 0;
    int _rubies = 0;
    ShieldType type = ShieldType::_none;

    Sprite* resourceIcon() const;
    void ParseServerData(const ServerShieldData& data);
    static ShieldType ShieldNameToType(const std::string& name);
};
struct ServerShieldContainer {
    List<ServerShieldData> data;
};

class ShopShieldItem : public ShopMainSectionItem {
public:
    Ref<ShopItemShieldData> _itemData;
    bool cooldownActive = false;
    Ref<Image> ShieldIcon;
    Ref<SceneObject> HolderShieldPrice, HolderCooldown;
    Ref<Label> TextCooldown;

    void Initialize() override;
    void OnClick() override;
    void Refresh();
    void OnTryToActivate();
    void OnPurchaseCompleted(HandledNetworkResponse& response);
    void OnFakePurchase();
};

class ShopShieldV2Item : public ShopMainSectionItem {
public:
    Ref<SceneObject> outline, selectionDecors;
    Ref<Image> amountBackground;
    Ref<UIImageLoader> imageLoader;
    Ref<NotificationTarget> notifTarget;
    Color defautlColor = Color::White, selectedColor = Color::White, maxBuiltColor = Color::White;

    Shared<ServerCollectionItem> shieldItemData;
    ShopSectionType typeOfSection{};

    void Initialize(const Shared<ServerCollectionItem>& data, ShopSectionType section);
    void Initialize() override;
    void Refresh();
    void ToggleState(bool selected);
};

class ShopTreasureItem : public ShopMainSectionItem {
public:
    Ref<InAppPurchaseData> _data;

    void Initialize() override;
    void OnClick() override;
    void Refresh();
    void ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
};

// ---- Buttons that buy

class UIButtonShopItem : public UIButton {
public:
    Ref<GraphicFader> _selection;

    void FadeSelection(float target);
};

class UIButtonShopBuilding : public UIButtonShopItem {
public:
    Ref<BuildingData> _buildingData;
    Ref<Label> _textTitle, _textPrice, _textTime, _textAvailable, _textInformation;
    Ref<SceneObject> _constructionInformation;
    Ref<Image> _iconResource, _iconItem;

    bool enoughCash() const;
    void RefreshConstructionInformation();
    int GetBuildingID() const;
};

class UIButtonShopResource : public UIButtonShopItem {
public:
    Ref<PurchaseStorageRefillData> _data;
    Ref<Label> _textTitle, _textHoney, _textPrice;
    bool _updateValue = false;

    void OnFrame() override;
    void Refresh();
    void RefreshAmount();
    void RefreshTitle();
    void RefreshPrice();
    void RefreshAvailability();
    void TryPurchaseRecource(int refillPrice) {}
};

class UIButtonShopShield : public UIButtonShopItem {
public:
    Ref<ShopItemShieldData> _itemData;
    Ref<Label> _textTitle, _textPrice;
    Ref<Image> _iconResource;

    void Refresh();
    void OnPurchaseShield();
    void OnPurchaseCompleted(HandledNetworkResponse& response);
};

// ---- Buildings in small pictures

class ShopItemBuilding : public Component {};

class ShopRenderer : public Component {
public:
    Ref<ShopItemBuilding> bRenderer;

    bool initialized = false;
    static Ref<ShopRenderer> instance;

    void OnCreated() override;
};

class ShopBuildingRenderer : public Component {
public:
    Ref<UIBuildingRendererUtil> _prefab;

    bool _anyRendererVisible = false;
    List<Ref<UIBuildingRendererUtil>> _renderers;
    List<int> possiblePositions;  // x, free ones
    static Ref<ShopBuildingRenderer> instance;

    void OnCreated() override;
    UIBuildingRendererUtil* GetRendererByType(BuildingType type, const std::string& buildingID, int level,
                                              bool showOnLoad);
    void RemoveRendererDependecy(BuildingType type, const std::string& buildingID);
    void DisableAll();
};

// ---- Grids that fit phones and tablets

enum class ShopGridLayout_LayoutType { Single = 0, Double = 1 };
struct ShopGridLayout_Settings {
    float widthRatio = 0;
    int constraintCount = 0;
};
class ShopGridLayout : public Component {
public:
    using LayoutType = ShopGridLayout_LayoutType;
    using Settings = ShopGridLayout_Settings;

    ShopGridLayout_Settings _singleSettings{0.6734007f, 1}, _doubleSettings{1.36f, 2};
    Ref<GridLayout> _treasureLayout, _resourcesLayout, _decorationsLayout, _armyLayout, _defensesLayout, _shieldLayout,
        _treasuryLayout;

    void RefreshLayouts();
    void SetLayoutType(ShopGridLayout_LayoutType type);
    void RefreshContentDimension();
    void HELPER_refresh_content(GridLayout* grid);
};

class ShopItemOrder : public Component {
public:
    Ref<SceneObject> parentPanel;
    List<Ref<SceneObject>> singleRow, doubleRow;

    void Initialize(ShopGridLayout_LayoutType type);
};

struct ShopItemSize_ScaledItem {
    Ref<SceneObject> item;
    float singleScale = 0, doubleScale = 0;
};
class ShopItemSize : public Component {
public:
    using ScaledItem = ShopItemSize_ScaledItem;

    List<ShopItemSize_ScaledItem> itemsToResize;

    void Initialize(ShopGridLayout_LayoutType type);
};
