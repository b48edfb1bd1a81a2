#include "game/market/MarketConsumables.h"

#include "game/hud/OverviewInventory.h"
#include "game/market/RemoteImages.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(ConsumableUnitItem, BASE(Component), txtQuantity, txtLevel, iconItem, blackBg, Data, button)
OPERATIONS(ConsumableUnitItem, Refresh, UpdateInteractableUseItem)
FIELDS(UIWindownUseConsumable, BASE(UIWindow), ListData, Type, ObjectId)
FIELDS(PopupUseConsumable, BASE(UIView), txtTitle, loopGridView, isInitListGridView, listConsumable, objId)
FIELDS(UIStatConsumable, BASE(Component), txtValueEffect, valueEffectBar, txtCooldown, cooldownBar, txtEffectDuration,
       effectDurationBar, iconConsumable, txtHQLevelRequire, txtItemType, txtDescription)
FIELDS(UIWindownDetailConsumable, BASE(UIWindow), SelectedItem)
FIELDS(UIDetailConsumable, BASE(UIView), txtTitle, txtRarity, iconRarity, borderRarity, efficeRarity, iconConsumable,
       bigIconConsumable, cooldownConsumable, statConsumable, configItem, marketItem)
FIELDS(UIWindownTrainingCapsule, BASE(UIWindow), ItemData)
FIELDS(PopupTrainingCapsule, BASE(UIView), txtContent, btnCancel, btnClose, btnUse, btnGoToArmy, askObj, goToArmyObj,
       itemData, isUsed)
OPERATIONS(PopupTrainingCapsule, OnUse, OnGoToArmy)
FIELDS(UIMarketConsumables, BASE(Component), tabs, commonConsumables, rareConsumables, epicConsumables,
       legendConsumables, currentTab, consumableDatas)
OPERATIONS(UIMarketConsumables, Init)
FIELDS(UIMarketDecorations, BASE(Component), tabs, commonDecor, rareDecor, epicDecor, legendDecor, currentTab,
       decorDatas)
OPERATIONS(UIMarketDecorations, Init)
FIELDS(DecorationUnitItem, BASE(Component), txtLevel, iconItem, button, placeSign, view, item, placed)
FIELDS(UIWindowSelectDecoration, BASE(UIWindow), decorationType)
FIELDS(PopupSelectDecoration, BASE(UIView), txtTitle, loadingText, listGroup, loopGridView, isInitListGridView,
       decorationType)

void ConsumableUnitItem::Init(const Shared<MarketPlaceItemData>& data) { UNBUILT; }
void ConsumableUnitItem::Refresh() { UNBUILT; }
void ConsumableUnitItem::UpdateInteractableUseItem() { UNBUILT; }
UIWindownUseConsumable* UIWindownUseConsumable::TryOpen(const List<Shared<MarketPlaceItemData>>& listData, int type,
                                                        const std::string& objId,
                                                        std::function<void()> onUseItemSuccess) {
    return UNBUILT;
}
void PopupUseConsumable::OnOpen() { UNBUILT; }
void UIStatConsumable::Init(const Shared<MarketPlaceDatabase::ConsumableItemConfig>& configItem) { UNBUILT; }
UIWindownDetailConsumable* UIWindownDetailConsumable::TryOpenWithData(const Shared<MarketPlaceItemData>& item) {
    return UNBUILT;
}
void UIDetailConsumable::OnOpen() { UNBUILT; }
UIWindownTrainingCapsule* UIWindownTrainingCapsule::TryOpen(const Shared<MarketPlaceItemData>& itemData,
                                                            std::function<void()> onUseItemSuccess) {
    return UNBUILT;
}
void PopupTrainingCapsule::OnOpen() { UNBUILT; }
void PopupTrainingCapsule::OnUse() { UNBUILT; }
void PopupTrainingCapsule::OnGoToArmy() { UNBUILT; }
void UIMarketConsumables::Init() { UNBUILT; }
void UIMarketDecorations::Init() { UNBUILT; }
void DecorationUnitItem::Init(const Shared<DecorationItem>& decoration, PopupSelectDecoration* owner) { UNBUILT; }
void UIWindowSelectDecoration::OpenFor(int filterDecorationType,
                                       std::function<void(Shared<DecorationItem>)> resultCallback) {
    UNBUILT;
}
void PopupSelectDecoration::OnOpen() { UNBUILT; }
void PopupSelectDecoration::Select(const Shared<DecorationItem>& item) { UNBUILT; }
