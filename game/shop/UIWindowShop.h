#pragma once
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIBriefcases;
class UIGold;
class UIValueBundles;
class UIValueBundles_Extra;

// The shop's sections. Offers without a number of their own have 3 to 7, and those from 14 on.
struct ShopPages {
    static constexpr int Top = -1, Briefcases = 0, ValueBundles = 1, Sapphires = 2, FirstOffer = 3, Headquarters = 8,
                         Vip = 9, GrowthFund = 10, StarterOffer = 12, Recharge = 13;
    static bool IsPack(int index) { return index > Sapphires; }
};

// A section of the shop; those of packs carry the pack's id.
class UIShopTabButton : public UITabButton {
public:
    Ref<Image> picture;

    int _index = 0;
    std::string _offerId;

    int Index() const { return _index; }
    std::string OfferId() const { return _offerId; }
    void Init(int index, const std::string& offerId);
    void OnClickididoModofoko();
};

// Briefcases, bundles, sapphires and the offers of the day.
class UIWindowShop : public UIWindow {
public:
    using UIWindow::Open;
    UIWindowShop() { viewAssetPath = "ui/shop/UIShopView"; }
    // Without an index on the best offer.
    Ptr<UIWindowShop> Open(int index, bool logToAnalytics = false);
    Ptr<UIWindowShop> Open(const std::string& id);  // the first tab whose offer contains it
    void OpenSectionByIndex(int index);             // the last one when there is no such section
    void OpenSection(int index, const std::string& offerId = "", bool forceInit = false, bool logToAnalytics = false);
    void OpenSection(const std::string& offerId);
    void RefreshTabs();
    void RemoveTab(const std::string& id);
    void ScrollTo(float pos);  // 1: where the tabs begin
    Ptr<UIGold> GoldContent();
    Ptr<UIValueBundles> ValueBundles();
    Ptr<UIBriefcases> BriefcasesContent();
};

class UIShopView : public UIView {
public:
    Ref<ScrollView> _tabsParentScroll;
    Ref<UIBriefcases> _briefcasesContent;
    Ref<UIValueBundles> _valueBundlesContent;
    Ref<UIValueBundles_Extra> _valueBundlesExtraContent;
    Ref<UIGold> _goldContent;
    Ref<UIShopTabButton> _tab;

    int CurrentOpenSection = ShopPages::Top;
    std::string CurrentOffer;                    // offers change their numbers when others come and go
    List<Ref<UIShopTabButton>> IntantiatedTabs;  // as they stand

    void OnOpen() override;
    void CreateTabs();
    Ptr<UIShopTabButton> TopTab() const;  // the best offer's
    void OpenSection(Ptr<UIShopTabButton> tab, bool forceInit, bool logToAnalytics);
    void OpenItemStore();
    void OpenWheel();
    void OpenOwnCases();
};
