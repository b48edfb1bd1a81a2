/*
 * Sends a player who lacks sapphires to get some and tells the asker how it ended. While the view
 * is enabled it listens to the gold container, and a rise above the amount held at the start leads
 * to OnBought, which answers true. Closing the window answers false.
 */
#include "game/shop/UIWindowBuyRubies.h"

#include "game/core/events/EventsManager.h"
#include "game/core/util/ValueContainer.h"
#include "game/economy/resources/CashManager.h"
#include "game/shop/UIArmoryResources.h"

FIELDS(UIWindowBuyRubies, BASE(UIWindow))
FIELDS(UIBuyGemsView, BASE(UIView), sapphires)

UIWindowBuyRubies::UIWindowBuyRubies() {
    viewAssetPath = "ui/shop/UIBuyGemsView";
    _hierarchyPriority = 1;
}
void UIWindowBuyRubies::Open() {
    UIWindow::Open();
    EventsManager::TellGame("UIWindowBuyRubies/Open");
}
void UIWindowBuyRubies::Close() {
    auto callback = std::exchange(responseEvent, {});
    UIWindow::Close();
    if (callback) callback(false);
}
void UIWindowBuyRubies::OnBought() {
    // Taken out before Back, so a Close that follows finds no callback and can't answer false as
    // well.
    auto callback = std::exchange(responseEvent, {});
    Back();
    if (callback) callback(true);
}

void UIBuyGemsView::OnCreated() {
    UIView::OnCreated();
    UIArmoryResources::AddSapphires(sapphires);
}
void UIBuyGemsView::OnEnabled() {
    UIView::OnEnabled();
    // The mark to beat: with 100 held, a change to 100 or 90 is ignored, and 101 counts as bought.
    held = CashManager::ResorceAmount(ResourceType::Gold);
    CashManager::GoldContainer()->onValueChanged.AddListener(this, &UIBuyGemsView::OnAmountChanged);
}
void UIBuyGemsView::OnDisabled() {
    UIView::OnDisabled();
    CashManager::GoldContainer()->onValueChanged.RemoveListener(this, &UIBuyGemsView::OnAmountChanged);
}
void UIBuyGemsView::OnAmountChanged() {
    if (IsCurrent() && CashManager::ResorceAmount(ResourceType::Gold) > held)
        controller->As<UIWindowBuyRubies>()->OnBought();
}
