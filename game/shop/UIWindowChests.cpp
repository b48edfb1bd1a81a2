/*
 * Lists the cases a player owns and opens them on the wheel of fortune. The view draws the list
 * when it opens and again at each inventory update, and each card keeps the id of its case for the
 * later tap. When there is nothing to list, the view shows a placeholder; its shop button leads to
 * the page that sells cases.
 */
#include "game/shop/UIWindowChests.h"

#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/shop/UIWindowShop.h"
#include "game/shop/UIWindowWheelOfFortune.h"

FIELDS(ChestWindowItem, icon, chestName, amount)
OPERATIONS(ChestWindowItem, Open)
FIELDS(UIChestsView, BASE(UIView), chestTemplate, holderNone)
OPERATIONS(UIChestsView, OpenShop)
FIELDS(UIWindowChests, BASE(UIWindow))

void UIWindowChests::Close() {
    EventsManager::TellGame("explainUpgradeCapo");
    UIWindow::Close();
}

void UIChestsView::OnOpen() {
    UIView::OnOpen();
    ShowCases();
    InventoryInfo::InventoryUpdateEvent.Add(this, [this](auto&) { ShowCases(); });  // one may come right now
}
void UIChestsView::ShowCases() {
    auto owned = Player::Inventory()->GetOwnedItemsByCategory(CollectionItemType::chest);
    // Items without a definition are dropped here because OnInit uses the definition without
    // checking it. The placeholder below therefore also shows if the player has only such items.
    owned.RemoveAll([](auto& item) { return !Database::Chests()->GetChestDataByID(item->itemId); });
    holderNone->SetActive(owned.Empty());
    GameUtility::ShowCachedViews(chestTemplate, owned, currentChestList,
                                 [](Ptr<ChestWindowItem> card, const Shared<PlayerInventoryItem>& item) {
                                     card->OnInit(item->itemId, item->amount());
                                 });
}
void UIChestsView::OpenShop() {
    auto shop = GameUI::GetWindow<UIWindowShop>();
    // The callback opens the shop at its cases page.
    controller->GoTo(shop, controller, [shop] { shop->Open(ShopPages::Briefcases); });
}

void ChestWindowItem::OnInit(const std::string& id, int count) {
    chestId = id;
    auto chest = Database::Chests()->GetChestDataByID(id);
    icon->SetSprite(chest->ChestVisual()->icon);
    chestName->SetText(chest->Name());
    amount->SetText(Format("x{0}", count));
}
void ChestWindowItem::Open() {
    auto window = GameUI::GetWindow<UIWindowChests>();
    // Copies both fallbacks at the moment of the tap. They are put back after Open, so the
    // reopened window leads back to where it did before the wheel.
    auto reopen = [window, back = window->fallbackWindow, action = window->actionFallback] {
        window->Open();
        window->fallbackWindow = back;
        window->actionFallback = action;
    };
    UIWindowWheelOfFortune::OpenOwned(
        chestId, [window] { window->Close(); }, reopen);
}
