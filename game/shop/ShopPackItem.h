/*
 * Declares the cards that sell packs: a base with the offer, its data and a clock of how long the
 * card is on, a card that adds the labels, pictures, timers and item list, and two variants, for a
 * league and for a VIP level. Init and OnBuyPack are virtual from the base on, so a holder can
 * fill and sell any of them without knowing which card it has. The methods that only serve the
 * common card's own drawing and its answer from the store are private to it.
 */
#pragma once
#include "engine/platform/Store.h"
#include "game/Game.h"

class InAppPurchaseOfferData;
class SimpleUITimer;
class UIGameButton;
class UIGearRender;
class ItemSetHolder;
class UIItemInfo;
class UILeagueBadge;
class VipPerkListItem;
struct ProgressInfoData;
struct ShopPacks_Item;
struct ShopPacks_Pack;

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

// What players look at and press in the shop.
struct ShopVisits {
    static void View(const std::string& page);
    static void Click(const std::string& product, float secondsSeen);
};

// A pack on sale.
class ShopPackBase : public Component {
public:
    using PackTypeVisual = ShopPackBase_PackTypeVisual;

    // It starts as HammerPack, so a card that isn't told otherwise reports that kind from
    // PackType.
    ShopPackBase_PackTypeVisual packVisual = ShopPackBase_PackTypeVisual::HammerPack;

    Ref<InAppPurchaseOfferData> _inAppData;
    Shared<ShopPacks_Pack> _data;
    float _timeElapsed = 0;  // seconds it was seen

    ShopPackBase_PackTypeVisual PackType() const { return packVisual; }
    std::string packID() const;
    static bool IsFirst(const std::string& id);  // those that follow in a series have numbers
    // Counting starts again whenever the card is enabled, so _timeElapsed covers the present
    // showing and not the sum of earlier ones. A subclass that overrides this or OnFrame has to
    // call the base, or the count stops being right.
    void OnEnabled() override { _timeElapsed = 0; }
    void OnFrame() override { _timeElapsed += Time::Delta(); }
    virtual void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics);
    virtual void OnBuyPack();
};

// How packs look and are bought.
class ShopPackItem : public ShopPackBase {
public:
    Ref<Label> title, textRealPrice, textPackDesc, _lifeTimeLimit, _packValuePercent;
    Ref<UIGameButton> _buttonBuy;
    Ref<SceneObject> _containerPurchased, _ValueBadge, FirstPackBanner, LimitedTimeOverlay;
    Ref<Image> picture, backdrop;
    Ref<UIGearRender> _gearRender;   // turns in place of the picture
    Ref<RawImage> _imageBackground;  // of packs that the server describes
    Ref<SimpleUITimer> _timer, LimitedTimeOverlayTimer;
    Ref<UIItemInfo> itemTemplate;
    Ref<ItemSetHolder> holderHeroSet;

    List<Ref<UIItemInfo>> _listOfItems;
    bool waitForPackBuy = false;
    int itemPriceValue = 0;  // sapphires that the content is worth

    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    void OnBuyPack() override;
    virtual void OnProcessInappResponse(const Json& answer);
    virtual void CreateItems();

protected:
    void CreateItemsFromData(const List<Shared<ShopPacks_Item>>& items);
    void ShowAvailable();

private:
    void ShowGear();
    void ShowTimeLeft();
    void ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product);
    void OnInitServerPack();
};

class ShopPackItemLeague : public ShopPackItem {
public:
    Ref<UILeagueBadge> badge;
    Ref<Label> promotedTo;

    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
};

// What a new VIP level brings, with a pack; beside it the subscription.
class ShopPackItemVIP : public ShopPackItem {
public:
    Ref<Label> textDescLevel, textPremiumPrice;
    Ref<UIGameButton> buttonVIP;
    Ref<VipPerkListItem> perkTemplate;

    List<Ref<VipPerkListItem>> listOfPerks;
    // Kept apart from waitForPackBuy because this card sells two things, the pack and the
    // subscription.
    bool purchasingPremium = false;

    void Init(Ptr<InAppPurchaseOfferData> inAppData, const Shared<ShopPacks_Pack>& data, bool logToAnalytics) override;
    // Not an override: it takes a level, where Init takes the offer and its data.
    void OnInit(int level);
    void OnPurchasePremium();
    void OnRefreshVIP();
};
