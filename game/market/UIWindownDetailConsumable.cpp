/*
 * Shows one consumable with its title, rarity, details and the cooldown running for its type. The
 * caller hands the item to the window, and the view fetches it from there on opening and looks up
 * its configuration.
 */
#include "game/market/UIWindownDetailConsumable.h"

#include "game/core/hub/Managers.h"
#include "game/data/definitions/Database.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/market/MarketBadges.h"
#include "game/market/MarketConsumables.h"
#include "game/ui/widgets/Countdowns.h"

FIELDS(UIWindownDetailConsumable, BASE(UIWindow))
FIELDS(UIDetailConsumable, BASE(UIView), txtTitle, rarity, info, cooldownConsumable, statConsumable)

Ptr<UIWindownDetailConsumable> UIWindownDetailConsumable::TryOpenWithData(const Shared<MarketPlaceItemData>& item) {
    // Stored before Open, since the view's OnOpen reads it.
    SelectedItem = item;
    Open();
    return this;
}
void UIDetailConsumable::OnOpen() {
    UIView::OnOpen();
    auto item = controller->As<UIWindownDetailConsumable>()->SelectedItem;
    auto config = item ? Database::MarketPlaceDatabase()->GetConsumableConfig(item->IdItemConfig()) : nullptr;
    // Reached without an item, logged as ID 0, or with an item that has no configuration. The
    // widgets are then left unfilled.
    if (!config) return Log::Info(Format("Dont constain consumable with ID {0}", item ? item->IdItemConfig() : 0));
    txtTitle->SetText(item->name);
    info->Show(*item);
    rarity->Init(item->rarity);
    statConsumable->Init(config);
    auto running = Managers::Consumables()->GetConsumableByType(config->ItemType);
    // The end is in Unix milliseconds. With nothing of this type running, 0 gives the start of
    // 1970, a time long past.
    cooldownConsumable->SetCooldown(DateTime::FromUnixMilliseconds(running ? running->cooldownEndAt : 0));
}
