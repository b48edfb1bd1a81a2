/*
 * Builds the shop's tabs from the player's packs and level and shows the panel that belongs to the
 * chosen one. The window's opening methods open the shop if need be, find a tab and hand it to
 * UIShopView::OpenSection, which marks it, switches the panels, clears its notices and sets up its
 * pack. CurrentOpenSection and CurrentOffer remember the choice, and CreateTabs reads them to mark
 * the right tab after a rebuild. Sections without a pack are known by their index, those with one
 * by the pack's id, since the indexes of offers can shift between rebuilds.
 */
#include "game/shop/UIWindowShop.h"

#include "engine/files/Settings.h"
#include "game/account/Analytics.h"
#include "game/boot/SystemController.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/hud/UIGameTopBar.h"
#include "game/shop/Briefcases.h"
#include "game/shop/ShopPackItem.h"
#include "game/shop/UIPackIcon.h"
#include "game/shop/UIWindowChests.h"
#include "game/shop/UIWindowNewShop.h"
#include "game/shop/UIWindowVIP.h"
#include "game/shop/ValueBundles.h"
#include "game/tutorial/TutorialRegistry.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/localization/Words.h"

FIELDS(UIShopTabButton, BASE(UITabButton), picture, _index, _offerId)
OPERATIONS(UIShopTabButton, OnClickididoModofoko)
FIELDS(UIWindowShop, BASE(UIWindow))
OPERATIONS(UIWindowShop, OpenSectionByIndex)
FIELDS(UIShopView, BASE(UIView), _tabsParentScroll, _briefcasesContent, _valueBundlesContent, _valueBundlesExtraContent,
       _goldContent, _tab)
OPERATIONS(UIShopView, OpenItemStore, OpenWheel, OpenOwnCases)

using engine::Settings;

// ---- The sections --------------------------------------------------------------------------------------------------

static void SeeWeeklyDeal() {
    constexpr const char* Seen = "DidNotifAboutWeeklyDeal";
    // The flag is kept in the settings, so only the first visit takes the notice away.
    if (Settings::Int(Seen) != 0) return;
    Settings::SetInt(Seen, 1);
    NotificationRegistry::Instance->RemoveFromSequence("weekly_deal", 1);
}

// What a tab shows and what opening it does. An empty page isn't logged, and a null onOpen means
// that there is nothing to clear.
struct Section {
    std::string title;  // none: the pack's
    const char *badge, *page;
    void (*onOpen)();
};
// Gives the fixed sections their own entry and any other index the shared one for offers. Both are
// static, so the reference stays valid after the call.
static const Section& SectionOf(int index) {
    constexpr int All = 1000;  // the section has the newest, however many were announced
    static const Map<int, Section> sections{
        {ShopPages::Briefcases, {"w_shopBriefcases", "Shop/Lootboxes", "store_lootboxes", SeeWeeklyDeal}},
        {ShopPages::ValueBundles,
         {"w_shopValueBundles", "Shop/ValueBundles", "store_bundles",
          [] { NotificationRegistry::Instance->OnValueBundlesStoreVisited(); }}},
        {ShopPages::Sapphires, {"w_shopGold", "", "store_gems", nullptr}},
        {ShopPages::Headquarters,
         {"w_hq_pack_shop", "Shop/HQPack", "",
          [] { NotificationRegistry::Instance->RemoveFromSequence("new_hq_pack", All); }}},
        {ShopPages::Vip,
         {"another_vip_special_deal", "Shop/VipPack", "",
          [] { NotificationRegistry::Instance->RemoveFromSequence("new_vip_pack", All); }}},
        {ShopPages::GrowthFund,
         {"", "Shop/GrowthFund", "", [] { NotificationRegistry::Instance->RemoveGrowthDeal(); }}},
        {ShopPages::StarterOffer,
         {"", "Shop/HammerDeal", "", [] { NotificationRegistry::Instance->RemoveHammerDeal(); }}},
        {ShopPages::Recharge, {"", "Shop/RechargeDeal", "", nullptr}}};
    static const Section offer{"", "Shop/OfferPack", "store_special", nullptr};
    auto own = sections.Find(index);
    return own ? *own : offer;
}

// Tries the server's button text, then the pack's title, then a word made from the id:
// "d_growth_pack" without the first two becomes "d_growth_pack_name".
static std::string TitleOf(const std::string& offerId) {
    std::string button = ServerPackManager::PackButton(offerId);
    if (!button.empty()) return Words(button);
    auto pack = Player::ShopPacksData->GetOfferPackByID(offerId);
    return pack ? pack->Title() : Words(offerId + "_name");
}

// Null if the store has no product for the id. CreateTabs leaves out packs for which this gives
// nothing.
static Ptr<InAppPurchaseOfferData> OfferOf(const std::string& id) {
    auto product = LIB::System()->Purchasing->GetInstantOfferByPackageId(id);
    return product ? As<InAppPurchaseOfferData>(product->data) : nullptr;
}
void UIShopTabButton::Init(int index, const std::string& offerId) {
    _index = index;
    // The tab keeps the converted id, and the lines below go by it, so it has to be set before the
    // title, the picture and the offer are looked up.
    _offerId = IAPConverter::ToUniversalId(offerId);
    auto& section = SectionOf(index);
    mainText->SetText(section.title.empty() ? TitleOf(_offerId) : Words(section.title));
    GameUtility::SafeSprite(picture, UIPackIcon::PictureOf(_offerId.empty() ? section.title : _offerId));
    if (auto badge = Object()->GetBelow<NotificationTarget>()) badge->RegisterWithId(section.badge);
    // What follows needs a pack: the look of the button and the name under which the tutorial
    // finds the tab.
    if (_offerId.empty()) return;
    if (auto offer = OfferOf(_offerId)) OnSetButtonVisual(offer->activeTabType, offer->passiveTabType);
    // Ids with "d_recharge" in them share one name, so "d_recharge_pack_1" and a later pack of
    // that kind are both found as "Shop/Tab/d_recharge_deal".
    elementId = "Shop/Tab/" + (Contains(_offerId, "d_recharge") ? "d_recharge_deal" : _offerId);
    if (auto target = Object()->GetBelow<TutorialTarget>()) target->RegisterWithId(elementId);
}
void UIShopTabButton::OnClickididoModofoko() {
    GameUI::GetWindow<UIWindowShop>()->OpenSection(_index, _offerId, false, true);
}

// ---- Which there are, from the first one on -------------------------------------------------------------------------

struct ShownSection {
    int index;
    std::string offerId;
};

// Numbers the available offers in the order of the packs and returns those that the shop may show,
// the last pack first.
static List<ShownSection> Offers() {
    List<ShownSection> offers;
    int next = ShopPages::FirstOffer;
    for (auto& pack : Player::ShopPacksData->offerPacks) {
        std::string id = pack->PackageId();
        if (!pack->isAvailable || !ServerPackManager::IsOfferPack(id)) continue;
        // The starter offer has a fixed index but still uses up a number: with packs A, starter
        // and B, A gets FirstOffer and B gets FirstOffer + 2.
        int index = id == "d_starter_spec_offer" ? ShopPages::StarterOffer : next;
        // The indexes from Headquarters to Recharge belong to fixed sections, so the count jumps
        // over them. Without the jump an offer would get the entry of such a section from
        // SectionOf.
        if (++next == ShopPages::Headquarters) next = ShopPages::Recharge + 1;
        // Checked after counting, so an offer that isn't shown leaves a gap and the later ones
        // keep their index.
        if (auto offer = OfferOf(id); offer && offer->canShowInShop()) offers.Add({index, id});
    }
    // Only the order of the tabs is turned round; each offer keeps the index it was given.
    offers.Reverse();
    return offers;
}

void UIShopView::CreateTabs() {
    auto unlocks = Player::Unlocks();
    auto& packs = *Player::ShopPacksData;
    int level = Player::HeadquarterLevel();
    List<ShownSection> shown;
    // A section without a pack is always added, one with a pack only if the store knows its
    // product.
    auto add = [&](int index, const std::string& offerId = "") {
        if (offerId.empty() || OfferOf(offerId)) shown.Add({index, offerId});
    };
    if (Player::RechargePackData()) add(ShopPages::Recharge, "d_recharge_pack_1");
    for (auto& offer : Offers()) shown.Add(offer);
    if (level >= unlocks->bundle_hq_requirement) add(ShopPages::ValueBundles);
    if (level >= unlocks->lootbox_hq_requirement && !Player::Current()->LootboxLocked()) add(ShopPages::Briefcases);
    // Added under no condition, so the list is never empty. The insertion at place 1 below and the
    // fallback to the first tab in TopTab rely on that.
    add(ShopPages::Sapphires);
    add(ShopPages::GrowthFund, "d_growth_pack");
    auto insert = [&](int place, int index, const Shared<ShopPacks_Pack>& pack) {
        if (pack && OfferOf(pack->PackageId())) shown.Insert(place, {index, pack->PackageId()});
    };
    // Both packs go in after the first tab. From Recharge, X, Sapphires the list becomes Recharge,
    // Headquarters, Vip, X, Sapphires; without a headquarters pack it becomes Recharge, X, Vip,
    // Sapphires.
    insert(1, ShopPages::Headquarters, packs.GetHQPack());
    // Without a headquarters pack the list may hold a single section, and place 2 would lie beyond
    // its end.
    insert(std::min(2, shown.Count()), ShopPages::Vip, packs.GetVipPack());

    // The list is emptied before the first tab is destroyed, so it never holds destroyed ones.
    for (auto& old : std::exchange(IntantiatedTabs, {})) old->Object()->Destroy();
    for (auto& section : shown) {
        auto tab = SceneObject::CopyOf(_tab, _tab->Object()->Parent());
        tab->Object()->SetActive(true);
        tab->Init(section.index, section.offerId);
        // A pack is recognized by its id because its index may differ from the last time;
        // CurrentOpenSection then takes over the new index. If the pack is gone, no tab is marked.
        bool isShown = tab->OfferId().empty() ? section.index == CurrentOpenSection : tab->OfferId() == CurrentOffer;
        if (isShown) CurrentOpenSection = section.index;
        tab->SetVisualState(isShown ? UIGameButton::ButtonState::Selected : UIGameButton::ButtonState::Deselected);
        IntantiatedTabs.Add(tab);
    }
}
// Prefers the VIP pack, then the headquarters pack, then the recharge deal, and otherwise takes
// the first tab. It needs the tabs that CreateTabs made.
Ptr<UIShopTabButton> UIShopView::TopTab() const {
    for (int best : {ShopPages::Vip, ShopPages::Headquarters, ShopPages::Recharge})
        if (auto tab = IntantiatedTabs.Find([&](auto& each) { return each->Index() == best; })) return *tab;
    return IntantiatedTabs[0];
}

void UIShopView::OnOpen() {
    UIView::OnOpen();
    CreateTabs();
    // The check is put off because Open with an index or id picks its section right after the
    // window has opened. By then CurrentOpenSection isn't Top any more, and that choice stays.
    Tweens::After(0, this, [this] {  // who comes back asks for no section
        if (CurrentOpenSection == ShopPages::Top) OpenSection(TopTab(), true, false);
    });
}

void UIShopView::OpenSection(Ptr<UIShopTabButton> tab, bool forceInit, bool logToAnalytics) {
    int index = tab->Index();
    // Pressing the open recharge tab again leaves it as it is. Other tabs are set up anew even
    // when they are already open.
    if (!forceInit && index == CurrentOpenSection && index == ShopPages::Recharge) return;
    CurrentOpenSection = index;
    CurrentOffer = tab->OfferId();
    for (auto& each : IntantiatedTabs)
        each->SetVisualState(each == tab ? UIGameButton::ButtonState::Selected : UIGameButton::ButtonState::Deselected);
    // CreateTabs may replace the tabs before this runs, so the tab is held by a Ref and tested.
    Tweens::After(0, this, [this, chosen = Ref<UIShopTabButton>(tab)] {  // once it has its place
        if (chosen) _tabsParentScroll->Reveal(chosen->Object()->Rect());
    });
    GameUtility::SafeActive(_briefcasesContent, index == ShopPages::Briefcases);
    GameUtility::SafeActive(_valueBundlesContent, index == ShopPages::ValueBundles);
    GameUtility::SafeActive(_goldContent, index == ShopPages::Sapphires);
    // The sections with a pack share this one panel, which Init below fills with the tab's pack.
    GameUtility::SafeActive(_valueBundlesExtraContent, ShopPages::IsPack(index));
    auto& section = SectionOf(index);
    if (section.onOpen) section.onOpen();
    if (logToAnalytics && *section.page) ShopVisits::View(section.page);
    if (ShopPages::IsPack(index)) _valueBundlesExtraContent->Init(tab->OfferId(), logToAnalytics);
}
// Who comes back finds the same section.
static void LeadTo(Ptr<UIWindow> next, UIShopView& view) {
    Ref<UIWindowShop> shop = view.controller->As<UIWindowShop>();
    // Index and offer are copied now, since the view may show something else by the time of the
    // return. The offer goes first: its index may belong to another pack after a rebuild, and if
    // it has ended, Open falls back on the top tab.
    auto back = [shop, index = view.CurrentOpenSection, offer = view.CurrentOffer] {
        offer.empty() ? shop->Open(index) : shop->Open(offer);
    };
    shop->GoTo(next, shop, {}, back);
}
void UIShopView::OpenItemStore() { LeadTo(GameUI::GetWindow<UIWindowNewShop>(), *this); }
void UIShopView::OpenOwnCases() { LeadTo(GameUI::GetWindow<UIWindowChests>(), *this); }
void UIShopView::OpenWheel() { LeadTo(GameUI::GetWindow<UIWindowVIP>(), *this); }

// ---- The window ----------------------------------------------------------------------------------------------------

static Ptr<UIShopView> Opened(UIWindowShop& shop) {
    // Opening creates the tabs, so callers can search them as soon as this returns.
    if (!shop.isOpen()) shop.Open();
    return shop.ViewInstance<UIShopView>();
}
// The tab that fits, or the best offer's.
template <class Test>
static Ptr<UIShopTabButton> TabOrTop(UIShopView& shop, Test fits) {
    auto tab = shop.IntantiatedTabs.Find([&](auto& each) { return fits(*each); });
    return tab ? tab->Get() : shop.TopTab();
}
Ptr<UIWindowShop> UIWindowShop::Open(int index, bool logToAnalytics) {
    auto shop = Opened(*this);
    shop->OpenSection(TabOrTop(*shop, [&](auto& tab) { return tab.Index() == index; }), true, logToAnalytics);
    GameplayAnalytics::LogAfterTutorialEvent("TUTDONE_WINDOW_OPEN_SHOP");
    return this;
}
// Part of an id is enough: "d_recharge" finds a tab with "d_recharge_pack_1". If several fit, the
// first tab wins.
Ptr<UIWindowShop> UIWindowShop::Open(const std::string& id) {
    auto shop = Opened(*this);
    shop->OpenSection(TabOrTop(*shop, [&](auto& tab) { return Contains(tab.OfferId(), id); }), true, false);
    return this;
}
// Unlike Open, this has no fallback: if no tab fits, the shop is open but the section stays as it
// was. With an empty offerId the index alone decides.
void UIWindowShop::OpenSection(int index, const std::string& offerId, bool forceInit, bool logToAnalytics) {
    auto shop = Opened(*this);
    auto tab = shop->IntantiatedTabs.Find(
        [&](auto& each) { return each->Index() == index && (offerId.empty() || each->OfferId() == offerId); });
    if (tab) shop->OpenSection(*tab, forceInit, logToAnalytics);
}
// Wants the whole id, where Open is content with a part of it.
void UIWindowShop::OpenSection(const std::string& offerId) {
    auto shop = Opened(*this);
    auto tab = shop->IntantiatedTabs.Find([&](auto& each) { return each->OfferId() == offerId; });
    if (tab) shop->OpenSection(*tab, true, false);
}
// Isn't forced, so an open recharge section stays untouched, and the visit is logged.
void UIWindowShop::OpenSectionByIndex(int index) {
    auto shop = Opened(*this);
    shop->OpenSection(TabOrTop(*shop, [&](auto& tab) { return tab.Index() == index; }), false, true);
}
void UIWindowShop::RefreshTabs() {
    if (!isOpen()) return;
    auto view = ViewInstance<UIShopView>();
    view->CreateTabs();
    // The pack of the next level takes the place of the one that is looked at.
    auto next = view->IntantiatedTabs.Find([&](auto& tab) { return tab->Index() == view->CurrentOpenSection; });
    // These two sections keep their index while their pack changes. CreateTabs compares ids and so
    // marks no tab for a new pack, which leaves it to the step below to open it.
    bool isLevelPack =
        view->CurrentOpenSection == ShopPages::Headquarters || view->CurrentOpenSection == ShopPages::Vip;
    auto shown = view->_valueBundlesExtraContent->packItem;
    // While a purchase is waiting, the old pack stays in the panel.
    if (isLevelPack && next && (*next)->OfferId() != view->CurrentOffer && !(shown && shown->waitForPackBuy))
        view->OpenSection(*next, true, false);
}
void UIWindowShop::RemoveTab(const std::string& id) {
    if (!isOpen()) return;
    auto& tabs = ViewInstance<UIShopView>()->IntantiatedTabs;
    int place = tabs.FindIndex([&](auto& tab) { return tab->OfferId() == id; });
    // The id may have no tab, for example if the shop never showed the pack.
    if (place < 0) return;
    tabs[place]->Object()->Destroy();
    tabs.RemoveAt(place);
    // An offer that ends while it is looked at makes room for the best one; who bought it is led on before.
    auto view = ViewInstance<UIShopView>();
    // Both conditions are read after the half second, so a section chosen in between is kept, and
    // so is a pack whose purchase is still waiting.
    Tweens::After(0.5f, view, [view = view.Get(), id] {
        auto shown = view->_valueBundlesExtraContent->packItem;
        if (view->CurrentOffer == id && !(shown && shown->waitForPackBuy))
            view->OpenSection(view->TopTab(), true, false);
    });
}
void UIWindowShop::ScrollTo(float pos) {
    // The scroll view counts from the other end: pos 0 becomes 1, and 0.25 becomes 0.75.
    ViewInstance<UIShopView>()->_tabsParentScroll->SetNormalizedPosition({1 - pos, 0});
}

// Gives one of the view's panels, named by a pointer to its member, or null while the window has
// no view. The three methods below pass that null on, so callers have to test for it.
template <class T>
static Ptr<T> Panel(UIWindowShop& shop, Ref<T> UIShopView::*panel) {
    auto view = shop.ViewInstance<UIShopView>();
    return view ? (*view).*panel : nullptr;
}
Ptr<UIGold> UIWindowShop::GoldContent() { return Panel(*this, &UIShopView::_goldContent); }
Ptr<UIValueBundles> UIWindowShop::ValueBundles() { return Panel(*this, &UIShopView::_valueBundlesContent); }
Ptr<UIBriefcases> UIWindowShop::BriefcasesContent() { return Panel(*this, &UIShopView::_briefcasesContent); }
