#pragma once
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIBriefcases;
class UIGold;
class UIValueBundles;
class UIValueBundles_Extra;

// A section of the shop; those of packs carry the pack's id.
class UIShopTabButton : public UITabButton {
public:
    Ref<SceneObject> _extraEdge, _extraBase, _extraBaseBg, _extraGradient, _dumbNotif;
    int _index = 0;
    std::string _offerId;

    int Index() const { return _index; }
    std::string OfferId() const { return _offerId; }
    void Init(int index, const std::string& offerId, bool checkNotif = false);
    void OnClickididoModofoko();
    void SetVisualState(ButtonState state) override;
    void SetNotificationBubbleId(const std::string& id);
};

// Briefcases, bundles, sapphires and the offers of the day.
class UIWindowShop : public UIWindow {
public:
    using UIWindow::Open;
    UIWindowShop() { viewAssetPath = "ui/shop/UIShopView"; }
    Ptr<UIWindowShop> Open(int index, bool fromBuyRubies = false, bool ignoreBackgroundLoad = false,
                           bool logToAnalytics = false);
    Ptr<UIWindowShop> Open(const std::string& id);  // the first tab whose offer contains it
    void OpenSectionByIndex(int index);
    void OpenSection(int index, const std::string& offerId, bool forceInit = false, bool ignoreBackgroundLoad = false,
                     bool logToAnalytics = false);
    void OpenSection(const std::string& offerId);
    void RefreshTabs();
    void RemoveTab(const std::string& id);
    void ScrollTo(float pos);  // 1: the top
    void OnSetBackground(bool isClassical, const std::string& id);
    void OnUnLoadCustomGraphics();
    Ptr<UIGold> GoldContent();
    Ptr<UIValueBundles> ValueBundles();
    Ptr<UIValueBundles_Extra> ValueBundlesExtra();
    Ptr<UIBriefcases> BriefcasesContent();
};

class UIShopView : public UIView {
public:
    Ref<ScrollView> _tabsParentScroll;
    Ref<SceneObject> _tabsParent;
    Ref<UIBriefcases> _briefcasesContent;
    Ref<UIValueBundles> _valueBundlesContent;
    Ref<UIValueBundles_Extra> _valueBundlesExtraContent;
    Ref<UIGold> _goldContent;
    Ref<Label> _rubies;
    Ref<Image> BackgroundClassic, BackgroundDynamic;
    Ref<UIShopTabButton> _tab;

    int CurrentOpenSection = 0;
    List<Ref<UIShopTabButton>> IntantiatedTabs;
    std::string lastLoadedBg;
    AssetHandle<Sprite> _backgroundLoadOp;
    Ref<UIShopTabButton> _currentTopTab;

    void OnOpen() override;
    void OnClose() override;
    void Open(int index, bool fromBuyRubies, bool ignoreBackgroundLoad, bool logToAnalytics);
    void Open(const std::string& id);
    void OpenSectionByIndex(int index);
    void OpenSection(int index, const std::string& offerId, bool forceInit, bool ignoreBackgroundLoad,
                     bool logToAnalytics);
    void OpenSection(const std::string& offerId);
    void CreateTabs();
    Ptr<UIShopTabButton> CreateTab(int index, const std::string& offerId);
    Ptr<UIShopTabButton> CreateOfferTab(const std::string& id, bool checkNotif, bool forceShow, int tabID);
    void RefreshTabs();
    void RemoveTab(const std::string& id);
    void OnSetBackground(bool isClassical, const std::string& id);
    void OnUnLoadCustomGraphics();
};
