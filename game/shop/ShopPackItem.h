#pragma once
#include "engine/platform/Store.h"
#include "game/ui/widgets/SmallButtons.h"

class CollectionItem;
class Global_Item;
class InAppPurchaseOfferData;
class ItemSetHolder;
class ShopPackSubItem;
class SimpleUITimer;
class UIBackgroundReferences;
class UIBuildingRender;
class UIGameButton;
class UIGearRender;
class UILeagueBadge;
class VipPerkListItem;
struct ProgressInfoData;
struct ShopPacks_Item;
struct ShopPacks_Pack;
enum class VipPerkEnum;

enum class ShopPackBase_PackTypeVisual {
    HammerPack = 0,
    CoreUpgradePack = 1,
    GrowthPack = 2,
    RechargePack = 3,
    LeaguePack = 4,
    VipPack = 5,
    WelcomeBack = 6,
    LifeTimeLimitPack = 7
};
struct ShopPackBase_ShopPackPopupSettings {
    float height = 0, verticalPosition = 0;
};

// A pack on sale.
class ShopPackBase : public Component {
public:
    using PackTypeVisual = ShopPackBase_PackTypeVisual;
    using ShopPackPopupSettings = ShopPackBase_ShopPackPopupSettings;

    ShopPackBase_PackTypeVisual packVisual = ShopPackBase_PackTypeVisual::HammerPack;
    ShopPackBase_ShopPackPopupSettings SettingsForPopup;

    Ref<InAppPurchaseOfferData> _inAppData;
    Shared<ShopPacks_Pack> _data;
    float _timeElapsed = 0;  // seconds it was seen

    ShopPackBase_PackTypeVisual PackType() const { return packVisual; }
    std::string packID() const;
    void OnEnabled() override;
    void OnFrame() override;
    virtual void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics);
    virtual void OnBuyPack();
};

// How most packs look and are bought.
class ShopPackItem : public ShopPackBase {
public:
    bool PurchaseIsNotIAP = false;
    Ref<Label> title, textRealPrice;
    Ref<UIGameButton> _buttonBuy;
    List<Ref<UIGameButton>> listOfButtons;
    Ref<SceneObject> _containerPurchased, transformItemHolder;
    Ref<ScrollView> _scrollRect;
    std::string itemToRenderID;
    Ref<SceneObject> backgroundGear, backgroundNoGear;
    Ref<Label> textPackDesc;
    Ref<ItemSetHolder> holderHeroSet;
    Ref<SimpleUITimer> _timer;
    Ref<Label> _lifeTimeLimit;
    Ref<SceneObject> _ValueBadge;
    Ref<Label> _packValuePercent_Front, _packValuePercent_Back;
    Ref<Image> _packValuePercent_img;
    Ref<SceneObject> _yesTimeLimit, _noTimeLimit;
    Ref<LinearLayout> _itemLayoutGroup;
    Ref<Label> _textHeader_A, _textHeader_B, _textTag_A, _textTag_B;
    Ref<RawImage> _imageBackground;
    Ref<UIGearRender> _gearRender;
    List<Ref<ShopPackSubItem>> _listOfItems;
    Ref<SceneObject> FirstPackBanner;

    bool waitForPackBuy = false, hackNumber1 = false;
    int itemPriceValue = 0;  // sapphires that the content is worth

    bool IsStarterDeal() const { return packID() == "d_starter_spec_offer"; }
    bool hasGearSet() const;
    bool containsGear() const;
    void OnDisabled() override;
    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    void OnBuyPack() override;
    virtual void OnProcessInappResponse(const Json& answer);
    virtual void CreateItems();
    virtual void CreateItemsFromData(const List<Shared<ShopPacks_Item>>& items);
    virtual void OnHidden() {}
    void ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
    void OnInitServerPack(Ptr<InAppPurchaseOfferData> offer);
    void LoadBackgroundGraphic(const std::string& id, Ptr<InAppPurchaseOfferData> offer);
    void OnCloseDeal();
};

class ShopPackItemLeague : public ShopPackItem {
public:
    Ref<SceneObject> LimitedTimeOverlay;
    Ref<SimpleUITimer> LimitedTimeOverlayTimer;
    Ref<Label> LimitedTimeOverlayText;
    Ref<UILeagueBadge> badge;
    Ref<Label> promotedTo;

    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    void TogggleLimitedTimeOverlay(bool state, int64_t expire);
};

// A VIP level, beside the subscription.
class ShopPackItemVIP : public ShopPackItem {
public:
    Ref<UIBackgroundReferences> background;
    Ref<Label> textHeaderLevel, textDescLevel;
    Ref<UIGameButton> buttonPack, buttonVIP;
    Ref<SceneObject> holderVIP, holderLooser, levelItemHolder, packRewardHolder;
    Ref<Label> textPackValue;
    Ref<SimpleUITimer> dealTimer;
    Ref<VipPerkListItem> perkTemplate;

    List<Shared<ProgressInfoData>> listOfPreksToShow;
    std::string currentPackID;
    Shared<ShopPacks_Pack> currentPackData;
    bool purchasingSomething = false;
    float secondsSinceOpenView = 0;

    void OnFrame() override;
    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    void OnInit(int level);
    void OnPurchasePack();
    void OnPurchasePremium();
    void OnRefreshVIP();
    void OnRefreshPrices();
};

// Something that a pack holds.
class ShopPackSubItem : public Component {
public:
    Ref<Global_Item> itemVisual;
    Ref<Image> avatar;
    Ref<SceneObject> avatarHolder;
    Ref<Image> frame;
    Ref<SceneObject> shadow, bg;
    Ref<Image> itemIcon;
    Ref<Label> caption;
    Ref<UIBuildingRender> _building;
    Ref<SceneObject> AlternativeIconParent;
    Ref<Image> ALternativeIconImage;

    Shared<CollectionItem> _data;
    int assignedLevel = 0;
    bool _isBuilding = false;
    int _buildingId = 0;

    Ptr<Image> itemSprite() const;
    void OnInit(const Shared<CollectionItem>& data, const std::string& amount, const std::string& value, int levelValue,
                bool showGroupIcon = false);
    void OnInit(const Shared<CollectionItem>& data, int amount, const std::string& value, int levelValue,
                bool showGroupIcon = false);
    void InitBuilding(int id);
    void OnButtonPress(Ptr<SceneObject> origin);
};

class ShopScrollData : public Component {
public:
    int shopScrollType = -1;
};
