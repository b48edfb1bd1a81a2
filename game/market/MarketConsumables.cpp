/*
 * Shows consumables of the market: as a button to choose one, as a panel of its effects, and as a
 * list that is asked for over the network. The button takes its look from the item itself but
 * looks up the config to learn whether the headquarters level permits its use. The panel measures
 * a config against the best one of the same type, so that its bars show a share of what is
 * possible.
 */
#include "game/market/MarketConsumables.h"

#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/RemoteImages.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(ConsumableUnitItem, txtQuantity, txtLevel, iconItem, blackBg, Data, button)
OPERATIONS(ConsumableUnitItem, Refresh, UpdateInteractableUseItem)
FIELDS(UIStatConsumable, txtValueEffect, valueEffectBar, txtCooldown, cooldownBar, txtEffectDuration, effectDurationBar,
       iconConsumable, txtHQLevelRequire, txtItemType, txtDescription)
FIELDS(UIMarketConsumables, BASE(MarketRarities))

// ---- One to choose

void ConsumableUnitItem::Init(const Shared<MarketPlaceItemData>& data) {
    // Kept for Refresh and UpdateInteractableUseItem, which work on Data without checking it, so
    // it must be set before they run.
    Data = data;
    engine::Theme::Dress(button->Object(), ToLower(ToText(data->rarity)));
    txtQuantity->SetText(Format("x{0}", data->availableQuantity));
    txtLevel->SetText(data->level);
    auto [folder, name] = data->GetIconItem();
    iconItem->SetFolder(folder);
    iconItem->Load(name);
}
void ConsumableUnitItem::Refresh() { Init(Data); }
void ConsumableUnitItem::UpdateInteractableUseItem() {
    auto config = Database::MarketPlaceDatabase()->GetConsumableConfig(Data->IdItemConfig());
    // An item without a config counts as usable. For levels 5 to 10 and a headquarters of 4 the
    // text is filled, which locks the button and shows blackBg.
    std::string problem = config ? config->LevelObstruction(Player::HeadquarterLevel()) : "";
    button->SetInteractionState(problem.empty(), 1, problem);
    GameUtility::SafeActive(blackBg, !problem.empty());
}

// ---- What it does

// The row with the text comes and goes with its value.
static void ShowRow(Ptr<Label> text, Ptr<UIGameBarFill> bar, float value, float highest, const std::string& words) {
    GameUtility::SafeActiveParent(text, value > 0);
    // Keeps the division below from a zero divisor; otherwise a value of 300 with a highest of
    // 1200 fills a quarter of the bar.
    if (highest <= 0) return;
    GameUtility::SafeText(text, words);
    if (bar) bar->SetBar(bar->Current, value / highest);
}
void UIStatConsumable::Init(const Shared<MarketPlaceDatabase::ConsumableItemConfig>& configItem) {
    auto market = Database::MarketPlaceDatabase();
    auto& config = *configItem;
    // This is the measure for the bars and is used unchecked, so the database must hold at least
    // one config of this type.
    auto best = market->GetItemConsumableMaxLevel(config.ItemType);
    GameUtility::SafeText(txtHQLevelRequire, config.HQLevelRequire());
    // The keys count in thousands: a type with the number 3 reads consumable_type_3000.
    GameUtility::SafeText(txtItemType, Words(Format("consumable_type_{0}", int(config.ItemType) * 1000)));
    GameUtility::SafeText(txtDescription, config.LocalizeDescription());
    auto icon = market->ConsumableIconItemConfigs.Find([&](auto& icon) { return icon->Type == config.ItemType; });
    if (icon) GameUtility::SafeSprite(iconConsumable, (*icon)->Icon);
    auto time = [](int seconds) { return TimeUtility::SecondsToReadableTime(seconds, 5); };
    ShowRow(txtCooldown, cooldownBar, config.UseCooldown, best->UseCooldown, time(config.UseCooldown));
    ShowRow(txtEffectDuration, effectDurationBar, config.EffectDuration, best->EffectDuration,
            time(config.EffectDuration));
    // The Value of a Shield is a time in seconds, not a percentage. Passing 0 hides its row.
    bool isPercentage = config.ItemType != MarketPlaceDatabase::ConsumableType::Shield;
    ShowRow(txtValueEffect, valueEffectBar, isPercentage ? config.Value : 0, best->Value, Format("{0}%", config.Value));
}

void UIMarketConsumables::Request() {
    // Asks once for up to 100 items from the start; OnItems takes the answer.
    Network::HandledRequest()->RequestMarketConsumable(0, 100, Bound(this, &UIMarketConsumables::OnItems));
}
