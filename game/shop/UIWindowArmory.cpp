/*
 * Runs a tabbed window for the base's purchases and its slide in and out. The view's OnOpen
 * connects the tab callback before it selects the buildings tab, so that this first change can
 * already reach OnTabChanged. The transition's Show measures where tabs and contents stand and
 * keeps those places for Slide, so it has to run before Hide.
 */
#include "game/shop/UIWindowArmory.h"

#include "game/core/hub/GameUI.h"
#include "game/hud/UIShield.h"
#include "game/shop/UIArmoryBuildings.h"
#include "game/shop/UIArmoryFeatured.h"
#include "game/shop/UIArmoryResources.h"
#include "game/shop/UIArmoryShields.h"
#include "game/shop/UIWindowShop.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(UIWindowArmory, BASE(UIWindow))
FIELDS(UIViewArmory, BASE(UIView), tabs, buildings, resources, Shields, txtMaximumShieldTime)
OPERATIONS(UIViewArmory, OpenBuildings, OpenTabs, OpenResources, OpenOffers)
FIELDS(TransitionArmory, BASE(TransitionUI), rectTabs, rectContents)

void UIViewArmory::OnOpen() {
    UIView::OnOpen();
    tabs->OnTabChange = Bound(this, &UIViewArmory::OnTabChanged);
    OpenBuildings();
    RefeshStateNoticeTabs();
}
void UIViewArmory::OnClose() {
    ShopSection::MarkSeen(buildings->shopSections, buildings->_lastSectionType);
    UIView::OnClose();
}
void UIViewArmory::OpenTabs(int index) { tabs->SetActiveTabByIndex(index); }
void UIViewArmory::OpenResources(int index) {
    OpenTabs(index);
    resources->ResetScrollRects();
}
void UIViewArmory::OpenOffers() {
    auto shop = GameUI::GetWindow<UIWindowShop>();
    // Remembers the tab now, because opening the view selects the buildings tab again. On the way
    // back the window opens first, and then the former tab is restored.
    auto comeBack = [window = controller, tab = tabs->CurrTabIndex()] {
        window->Open();
        window->ViewInstance<UIViewArmory>()->OpenTabs(tab);
    };
    controller->GoTo(
        shop, controller, [shop] { shop->Open(ShopPages::Top, true); }, comeBack);
}

// On the builders' tab, while one is left to buy.
void UIViewArmory::RefeshStateNoticeTabs() {
    auto packs = ArmoryPacks::OfType("engineer");
    auto bought = ArmoryPacks::Bought("engineer");
    // A pack id that isn't a number is looked up as 0.
    bool isLeft = packs.Any(
        [&](auto& pack) { return !UIArmoryFeatured::IsEngineerPackPurchased(bought, ParseInt(pack->id).value_or(0)); });
    if (auto builders = tabs->GetTabByIndex(0)) builders->SetNoticeTabVisual(isLeft);
}

// The shields say it themselves.
void UIViewArmory::OnTabChanged(int index) {
    // On tabs 0 to 4 the text shows once the maximum is reached.
    txtMaximumShieldTime->Object()->SetActive(index != 5 && UIArmoryShields::IsReachedMaxShieldTime());
}

// ---- The tabs come from the left, what they show from the right ----------------------------------------------------

void TransitionArmory::Show(std::function<void()> onComplete) {
    Canvas::FitAll();
    engine::Layout::UpdateAll();  // so they have their places
    // Read before the rects are moved aside, since these are the places they return to.
    tabsX = rectTabs->AnchoredPosition().x;
    contentsX = rectContents->AnchoredPosition().x;
    // Each starts its own width away: tabs 200 wide that belong at x = 0 begin at -200, contents
    // 800 wide at 800.
    rectTabs->SetAnchoredX(tabsX - rectTabs->Width());
    rectContents->SetAnchoredX(contentsX + rectContents->Width());
    Object()->Need<CanvasGroup>()->SetAlpha(0);
    Slide(true, std::move(onComplete));
}
void TransitionArmory::Hide(std::function<void()> onComplete) { Slide(false, std::move(onComplete)); }
void TransitionArmory::Slide(bool isShown, std::function<void()> onComplete) {
    constexpr float Duration = 0.35f;
    auto move = [&](Ptr<UIRect> rect, float place, float away) {
        // A slide may begin while the opposite one is running; the old one is stopped, and the
        // rect moves on from where it is.
        Tweens::Cancel(rect);
        Tweens::MoveAnchoredX(rect, isShown ? place : place + away, Duration).Easing(engine::Ease::SineOut).Unscaled();
    };
    move(rectTabs, tabsX, -rectTabs->Width());
    move(rectContents, contentsX, rectContents->Width());
    Tweens::Cancel(Object());
    // isShown serves as the target, 1 or 0. The fade lasts as long as the two moves, so onComplete
    // can hang on it alone.
    Tweens::Alpha(Object()->Need<CanvasGroup>(), isShown, Duration)
        .Easing(engine::Ease::SineOut)
        .Unscaled()
        .OnComplete(std::move(onComplete));
}
