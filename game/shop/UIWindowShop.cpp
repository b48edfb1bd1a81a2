#include "game/shop/UIWindowShop.h"

#include "game/hud/UIGameTopBar.h"
#include "game/shop/Briefcases.h"
#include "game/shop/ValueBundles.h"

FIELDS(UIShopTabButton, BASE(UITabButton), _extraEdge, _extraBase, _extraBaseBg, _extraGradient, _dumbNotif, _index,
       _offerId)
OPERATIONS(UIShopTabButton, OnClickididoModofoko)
FIELDS(UIWindowShop, BASE(UIWindow))
OPERATIONS(UIWindowShop, OpenSectionByIndex, OnUnLoadCustomGraphics)
FIELDS(UIShopView, BASE(UIView), _tabsParentScroll, _tabsParent, _briefcasesContent, _valueBundlesContent,
       _valueBundlesExtraContent, _goldContent, _rubies, BackgroundClassic, BackgroundDynamic, _tab)
OPERATIONS(UIShopView, OpenSectionByIndex, OnUnLoadCustomGraphics)

void UIShopTabButton::Init(int index, const std::string& offerId, bool checkNotif) { UNBUILT; }
void UIShopTabButton::OnClickididoModofoko() { UNBUILT; }
void UIShopTabButton::SetVisualState(ButtonState state) {
    UITabButton::SetVisualState(state);
    UNBUILT;
}
void UIShopTabButton::SetNotificationBubbleId(const std::string& id) { UNBUILT; }

Ptr<UIWindowShop> UIWindowShop::Open(int index, bool fromBuyRubies, bool ignoreBackgroundLoad, bool logToAnalytics) {
    return UNBUILT;
}
Ptr<UIWindowShop> UIWindowShop::Open(const std::string& id) { return UNBUILT; }
void UIWindowShop::OpenSectionByIndex(int index) { UNBUILT; }
void UIWindowShop::OpenSection(int index, const std::string& offerId, bool forceInit, bool ignoreBackgroundLoad,
                               bool logToAnalytics) {
    UNBUILT;
}
void UIWindowShop::OpenSection(const std::string& offerId) { UNBUILT; }
void UIWindowShop::RefreshTabs() { UNBUILT; }
void UIWindowShop::RemoveTab(const std::string& id) { UNBUILT; }
void UIWindowShop::ScrollTo(float pos) { UNBUILT; }
void UIWindowShop::OnSetBackground(bool isClassical, const std::string& id) { UNBUILT; }
void UIWindowShop::OnUnLoadCustomGraphics() { UNBUILT; }
Ptr<UIGold> UIWindowShop::GoldContent() {
    auto shop = ViewInstance<UIShopView>();
    return shop ? shop->_goldContent : nullptr;
}
Ptr<UIValueBundles> UIWindowShop::ValueBundles() {
    auto shop = ViewInstance<UIShopView>();
    return shop ? shop->_valueBundlesContent : nullptr;
}
Ptr<UIValueBundles_Extra> UIWindowShop::ValueBundlesExtra() {
    auto shop = ViewInstance<UIShopView>();
    return shop ? shop->_valueBundlesExtraContent : nullptr;
}
Ptr<UIBriefcases> UIWindowShop::BriefcasesContent() {
    auto shop = ViewInstance<UIShopView>();
    return shop ? shop->_briefcasesContent : nullptr;
}

void UIShopView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIShopView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIShopView::Open(int index, bool fromBuyRubies, bool ignoreBackgroundLoad, bool logToAnalytics) { UNBUILT; }
void UIShopView::Open(const std::string& id) { UNBUILT; }
void UIShopView::OpenSectionByIndex(int index) { UNBUILT; }
void UIShopView::OpenSection(int index, const std::string& offerId, bool forceInit, bool ignoreBackgroundLoad,
                             bool logToAnalytics) {
    UNBUILT;
}
void UIShopView::OpenSection(const std::string& offerId) { UNBUILT; }
void UIShopView::CreateTabs() { UNBUILT; }
Ptr<UIShopTabButton> UIShopView::CreateTab(int index, const std::string& offerId) { return UNBUILT; }
Ptr<UIShopTabButton> UIShopView::CreateOfferTab(const std::string& id, bool checkNotif, bool forceShow, int tabID) {
    return UNBUILT;
}
void UIShopView::RefreshTabs() { UNBUILT; }
void UIShopView::RemoveTab(const std::string& id) { UNBUILT; }
void UIShopView::OnSetBackground(bool isClassical, const std::string& id) { UNBUILT; }
void UIShopView::OnUnLoadCustomGraphics() { UNBUILT; }
