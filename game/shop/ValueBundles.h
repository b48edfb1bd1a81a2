#pragma once
#include "game/Game.h"

class CustomColors;
class InAppPurchaseOfferData;
class ScrollEventCallbacks;
class ShopPackItem;
class UIBasicItem;
class UIGameButton;
struct ShopPacks_Pack;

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

// Shows one offer with the look of its own.
class UIValueBundles_Extra : public Component {
public:
    Ref<SceneObject> itemParent, itemParentRecharge;

    Ref<ShopPackItem> packItem;

    void OnDisabled() override;
    void Init(const std::string& offerId, bool logToAnalytics);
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
