/*
 * Lists the VIP-point items on sale, to use or to buy, beside a ring, a counter and a bar for the
 * way to the next level. Clicks go to VipPoints; the view itself changes no points but redraws
 * when VipInfo::OnChanged or the inventory event comes. A gained level sets blockPurchase, which
 * locks the rows until OnLevelShown has opened the level popup.
 */
#include "game/economy/vip/UIWindowAddVIP.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/UIPopupNewVipLevel.h"
#include "game/economy/vip/UIPopupUseVipUp.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipProgress.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/events/live/ProgressRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/NumberTexts.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIAddVipListItem, header, description, pointsIcon, ButtonUse, ButtonGold, goldPrice, MultiUseSlider)
OPERATIONS(UIAddVipListItem, OnUseClickUI, OnGoldClickUI)
FIELDS(UIAddVipView, BASE(UIView), ListItemTemplate, ListItemParent, uiRing, intCounter, simpleSlider, nextLevelAt,
       nextPerk)
FIELDS(UIWindowAddVIP, BASE(UIWindow))

// ---- An item -------------------------------------------------------------------------------------------------------

static int Held(const CollectionItem& item) { return Player::Inventory()->GetItemCount(item.itemId); }

void UIAddVipListItem::Initialize(const Shared<CollectionItem>& item) {
    _data = item;
    header->SetText(item->GetNameWithValue());
    pointsIcon->SetSprite(item->visual);
    goldPrice->SetText(GameUtility::NumberToString(item->price));
    Refresh();
}
// Using and buying exclude each other: with none held the row offers the purchase and tells the
// points it brings, with 1 it shows the use button alone, and with 5 the slider runs from 1 to 5.
// Both buttons are off at the highest level and while a new level waits to be shown.
void UIAddVipListItem::Refresh() {
    int held = Held(*_data);
    bool isMost = Database::PlayerDatabase()->maxVipLevel(Player::Vip()->vipLevel);
    bool canAdd = !isMost && !Object()->GetAbove<UIAddVipView>()->blockPurchase;
    description->SetText(held > 0 ? Format("x{0}", held)
                                  : Words("Increase_vip_points_by", GameUtility::NumberToString(_data->amount)));
    for (auto& button : {ButtonUse, ButtonGold}) button->SetInteractionState(canAdd, canAdd ? 1 : 0.5f);
    ButtonUse->Object()->SetActive(held > 0);
    ButtonGold->Object()->SetActive(held < 1);
    MultiUseSlider->Object()->SetActive(held > 1);
    MultiUseSlider->minValue = 1;
    // At least 1, so that the range stays valid with nothing held. The value returns to 1 each
    // time, since an old choice could exceed what is left.
    MultiUseSlider->maxValue = std::max(held, 1);
    MultiUseSlider->SetCurrentValue(1);
}
void UIAddVipListItem::OnUseClickUI() { VipPoints::Use(*_data, MultiUseSlider->CurrentValue()); }
void UIAddVipListItem::OnGoldClickUI() {
    std::function<void()> again = Bound(this, &UIAddVipListItem::OnGoldClickUI);
    if (CashManager::Agrees({.price = _data->price}, again)) VipPoints::Buy(_data);
}

// ---- The window ----------------------------------------------------------------------------------------------------

void UIAddVipView::OnOpen() {
    UIView::OnOpen();
    auto sold = Database::PlayerDatabase()->vipShopItems->items.Where([](auto& item) { return item->enabled; });
    sold.SortBy([](auto& item) { return item->vipPoints; });
    for (auto& each : sold) {
        auto item = Managers::Collection()->GetItemDataById(each->id);
        if (!item) continue;
        auto row = SceneObject::CopyOf(ListItemTemplate, ListItemParent);
        row->Object()->SetActive(true);
        // Initialize ends in Refresh, which looks for the view above the row, so the copy must
        // have its parent by now.
        row->Initialize(item);
        Items.Add(row);
    }
    auto vip = Player::Vip();
    // The level on display. Refresh reckons the bar from it, so it has to be set first.
    lastLevel = vip->vipLevel;
    uiRing->newFart = Database::Sprites()->GeVipIcon(lastLevel, vip->hasPremium);
    uiRing->SwapImages();
    intCounter->Initialize(vip->vipPoints - Database::PlayerDatabase()->GetTargetVipPointsByLevel(lastLevel));
    VipInfo::OnChanged.AddOnce(this, &UIAddVipView::RunAddAnimation);
    InventoryInfo::InventoryUpdateEvent.AddOnce(this, &UIAddVipView::OnItemChanged);
    Refresh();
}
void UIAddVipView::RunAddAnimation() {
    auto vip = Player::Vip();
    // The exchange stores the new level and hands back the old one: going from 3 to 4 it gives 3,
    // which differs, so the ring ranks up. Points within a level only make it jiggle.
    bool isNew = std::exchange(lastLevel, vip->vipLevel) != vip->vipLevel;
    // More points that come in before the new level was shown must not lift the lock.
    blockPurchase |= isNew;
    isNew ? uiRing->RankUp(lastLevel, vip->hasPremium) : uiRing->Jiggle();
    Refresh();
}
void UIAddVipView::OnItemChanged(const Shared<PlayerInventoryItem>& item) {
    for (auto& row : Items)
        if (row->_data->itemId == item->itemId) row->Refresh();
}
void UIAddVipView::OnLevelShown() {
    // Clearing the flag as it is read opens the popup once for each lock, however often this is
    // called.
    if (!std::exchange(blockPurchase, false)) return;
    GameUI::GetWindow<UIPopupNewVipLevel>()->Open();
    Refresh();
}
void UIAddVipView::OnClose() {
    // Closing early must not swallow the popup of a new level.
    OnLevelShown();
    UIView::OnClose();
}
bool UIWindowAddVIP::ShowsNewLevel() { return isOpen() && ViewInstance<UIAddVipView>(); }
void UIAddVipView::Refresh() {
    auto vip = Player::Vip();
    for (auto& row : Items) row->Refresh();
    auto levels = Database::PlayerDatabase();
    bool isMost = levels->maxVipLevel(lastLevel);
    // Counted from the start of the shown level: with levels at 100 and 250 and 160 points held,
    // points is 60 and all is 150. The highest level has no next target, so the bar gets 1 of 1.
    int from = levels->GetTargetVipPointsByLevel(lastLevel), points = vip->vipPoints - from;
    int all = isMost ? 1 : levels->GetTargetVipPointsByLevel(lastLevel + 1) - from;
    intCounter->RunTo(points, 1);
    simpleSlider->Set(isMost ? 1 : points, all, "");
    auto added = isMost ? List<Shared<ProgressInfoData>>() : ProgressBarVip::NewPerks(lastLevel + 1);
    GameUtility::ShowCachedViews(nextPerk, added, nextPerks, [](Ptr<VipSubItem> item, const auto& perk) {
        item->OnInit("", perk->spritons, perk->vipostipos);
    });
    nextLevelAt->SetText(isMost ? "" : Words("vip_next_level_at", GameUtility::NumberToString(all)));
}
