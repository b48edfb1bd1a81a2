/*
 * Lists the consumables the caller passes in and uses the one whose button is pressed. TryOpen
 * stores list, type, target and callback before opening, because the view reads them from the
 * window. A press goes to UserMarketPlaceManager, which checks, asks the player and sends the
 * request.
 */
#include "game/market/UIWindownUseConsumable.h"

#include "game/boot/GameLogic.h"
#include "game/core/util/GameUtility.h"
#include "game/market/MarketConsumables.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindownUseConsumable, BASE(UIWindow), Type, ObjectId)
FIELDS(PopupUseConsumable, BASE(UIView), txtTitle, noItem, unitTemplate)

using Item = Shared<MarketPlaceItemData>;

Ptr<UIWindownUseConsumable> UIWindownUseConsumable::TryOpen(const List<Item>& listData, int type,
                                                            const std::string& objId,
                                                            std::function<void()> onUseItemSuccess) {
    ListData = listData;
    ListData.SortBy([](auto& item) { return item->level; });
    Type = type;
    ObjectId = objId;
    OnUseItemSuccess = std::move(onUseItemSuccess);
    Open();
    return this;
}

void PopupUseConsumable::OnOpen() {
    UIView::OnOpen();
    auto window = controller->As<UIWindownUseConsumable>();
    // Type 3 gives the key consumable_type_3000.
    txtTitle->SetKey(Format("consumable_type_{0}", window->Type * 1000));
    noItem->SetActive(window->ListData.Empty());
    GameUtility::ShowCachedViews(unitTemplate, window->ListData, units,
                                 [this](Ptr<ConsumableUnitItem> unit, const Item& item) {
                                     unit->Init(item);
                                     unit->UpdateInteractableUseItem();
                                     // The click comes later than this call, so the item is
                                     // captured by value and stays alive with the handler.
                                     unit->button->OnClicked.Add(this, [this, item](Ptr<UIGameButton>) { Use(item); });
                                 });
}
void PopupUseConsumable::Use(const Item& item) {
    auto window = Ref<UIWindownUseConsumable>(controller->As<UIWindownUseConsumable>());
    GameLogic::Instance()->UserMarketPlaceManager->UsingConsumable(item, window->ObjectId, [window] {
        // Runs after a successful use, so a no from the player or a refusal by the server leaves
        // the window open. The caller's callback comes before the close.
        if (window->OnUseItemSuccess) window->OnUseItemSuccess();
        window->Close();
    });
}
