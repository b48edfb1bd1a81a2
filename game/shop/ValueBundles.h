#pragma once
#include "game/ui/windows/UIWindow.h"

class CustomColors;
class InAppPurchaseOfferData;
class ScrollEventCallbacks;
class ShopPackItem;
class UIBasicItem;
class UIGameButton;
class UIValueBundles_Extra;
struct Banner;
struct ShopPacks_Pack;
struct SpriteDatabase_ImageIdPair;

// A pack that returns when its time is over.
class UIValueBundleItem : public Component {
public:
    Ref<Label> textTitle, textGold, textSubtitle, textBonus;
    Ref<SceneObject> holderBonus;
    Ref<Label> textTimeLeft, textAmountLeft, textPrice;
    Ref<SceneObject> itemParent;
    Ref<UIBasicItem> itemTemplate;
    Ref<UIGameButton> buttonBuy;
    Ref<SceneObject> holderSoldOut, holderLocked;
    Ref<Label> textLockedLevel;
    Ref<CustomColors> customColors;
    Ref<Image> banner, bannerShadow;
    Ref<SceneObject> holderAlliance, holderCasual, notification;
    Ref<ScrollEventCallbacks> scroll;

    Shared<ShopPacks_Pack> assignedData;
    Ref<InAppPurchaseOfferData> assignedPurchaseData;
    bool isExtraShopPack = false;
    int _time = 0;  // seconds left
    bool ingoreTimer = false, didInit = false, didCompleteInit = false;
    float _timeElapsed = 0;  // seconds it was seen

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
    void Init(const Shared<ShopPacks_Pack>& data, bool extraShopPack);
    void OnRefresh();
    void RefreshAvailability();
    void ManageNotifications();
    void Buy();
    void DebugInit();
};

class UIValueBundles : public Component {
public:
    using Extra = UIValueBundles_Extra;

    Ref<UIValueBundleItem> itemTemplate;
    Ref<SceneObject> itemParent;
    Ref<Label> textTimer;

    List<Ref<UIValueBundleItem>> listOfItems;
    bool _isInit = false, _needsRefresh = false;
    int _lastSeconds = 0;

    bool NeedsRefresh() const { return _needsRefresh; }
    void SetNeedsRefresh(bool needed) { _needsRefresh = needed; }
    void OnEnabled() override;
    void OnFrame() override;
    void Refresh();
    void OnDestroyPack(const std::string& packID);
};

// Shows one offer with the look of its own.
class UIValueBundles_Extra : public Component {
public:
    Ref<SceneObject> itemParent, itemParentRecharge;

    Ref<ShopPackItem> packItem;

    void OnDisabled() override;
    void Init(const std::string& offerId, bool logToAnalytics);
};

// ---- Offers at home

class UIPackIcon : public Component {
public:
    Ref<Image> icon, iconCoreItems, iconCoreGear;
    Ref<Label> textTime;
    Ref<SceneObject> timeHolder;
    Ref<Label> textSale;
    Ref<RawImage> rawImage;
    Ref<SceneObject> rawContent;
    List<Shared<SpriteDatabase_ImageIdPair>> packImages;

    std::string _packID;
    int64_t _expireTime = 0;  // Unix milliseconds
    Ref<InAppPurchaseOfferData> _data;
    bool isCorePack = false, ignoreActivSet = false;
    int prevTime = -1;
    bool _isVisible = false;

    std::string packID() const { return _packID; }
    bool IsVisible() const { return _isVisible; }
    bool IsHammerPack() const;
    bool IsVipPack() const;
    bool IsLeaguePack() const;
    bool containsGear() const { return IsGearPack(_packID); }
    void OnFrame() override;
    void Init(const std::string& packId, int64_t expireTime);
    void OnRefresh();
    void ToggleVisibility(bool state);
    void ShowPack();
    static bool IsGearPack(const std::string& id);
    static bool HasGearSet(const std::string& id);
};

class UIWindowPackPopup : public UIWindow {
public:
    Shared<ShopPacks_Pack> data;
    Ref<InAppPurchaseOfferData> inAppData;

    void OnOpenWithPackID(const std::string& offerID);
};

// The picture of a banner, downloaded.
class BannerLoader {
public:
    Shared<Banner> _banner;
    bool _isDone = false;
    Ref<Texture> texture;
    Ref<Sprite> _spriteBanner;

    explicit BannerLoader(const Shared<Banner>& banner) : _banner(banner) {}
    bool IsDone() const { return _isDone; }
    Sprite* SpriteBanner() const { return _spriteBanner; }
    Shared<Banner> BannerDatas() const { return _banner; }
    void StartDownloadProcess(Component* host);
    void Dispose();
};
