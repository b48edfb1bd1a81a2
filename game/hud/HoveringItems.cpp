/*
 * Popups that act on items: they recalibrate a sub-stat, use up a stack, buy event coins, or show
 * an item's card with its buttons. Each is filled by its Init or Initialize and keeps just enough
 * to act later. The work itself is mostly done by a window fetched through GameUI, so that window
 * must already hold the right gear, selection or event. Handlers generally close the popup before
 * they pass control on.
 */
#include "game/hud/HoveringItems.h"

#include "game/alliance/UIWindowFamilyShop.h"
#include "game/basescreens/processes/UIWindowUseSpeedup.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/UIPopupUseVipUp.h"
#include "game/events/kinds/UIWindowDefenseEvent.h"
#include "game/events/live/EventData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/gunsmith/Recalibration.h"
#include "game/gear/gunsmith/UIGunsmithUpgrade.h"
#include "game/gear/gunsmith/UIWindowGunsmith.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/ui/ItemInfoPanels.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/gear/ui/UIWindowUseResourcePack.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(HoveringGunsmithCoins, BASE(HoveringPopup), _name, _icon, _coins, _paidPrice, _buttonFree, _buttonPaid,
       recalibrationPrice, _substatId)
OPERATIONS(HoveringGunsmithCoins, RecalibrateFree, RecalibreatePaid)
FIELDS(HoveringUseAmount, BASE(HoveringPopup), _maxAmountLabel, _maxAmount, _type)
OPERATIONS(HoveringUseAmount, UseMax)
FIELDS(HoveringDefenseEventRefill, BASE(HoveringPopup), refillTitle, button1, button2, button3, sprite1, sprite2,
       sprite3, coins1, coins2, coins3, price1, price2, price3)
OPERATIONS(HoveringDefenseEventRefill, OnRefill1, OnRefill2, OnRefill3)
FIELDS(HoveringInventoryQuickView, BASE(HoveringPopup), info)
FIELDS(HoveringAttachmentInfo, BASE(HoveringPopup), info, dismantleButton)
OPERATIONS(HoveringAttachmentInfo, Dismantle)
FIELDS(HoveringBasicItemInfo, BASE(HoveringPopup), info)
OPERATIONS(HoveringBasicItemInfo, Use, OpenChest)
FIELDS(HoveringFamilyShopItem, BASE(HoveringPopup), item)
OPERATIONS(HoveringFamilyShopItem, Use)

// ---- Recalibration

static Ptr<UIWindowGunsmith> Gunsmith() { return GameUI::GetWindow<UIWindowGunsmith>(); }

// Needs the gunsmith window to have its piece of gear in the upgrade panel, because the price
// depends on the rarity of that piece. The sub-stat id is also handed to each coin widget, so that
// all of them refer to the same sub-stat.
Ptr<HoveringGunsmithCoins> HoveringGunsmithCoins::Init(const std::string& substatId) {
    _substatId = substatId;
    recalibrationPrice = Database::Gear()->GetSkipRecalibrationPrice(Gunsmith()->upgradePanel()->Data->Rarity());
    _paidPrice->SetText(recalibrationPrice);
    // For an id the database doesn't know, the name and icon are left as they were.
    if (auto substat = Database::Gear()->GetSubstatDataById(substatId)) {
        _name->SetText(substat->Name());
        _icon->SetSprite(substat->icon);
    }
    for (auto& coin : _coins) coin->Init(substatId);
    // A sub-stat without an entry in the pairs gives an empty optional, that is, no coin. Both
    // buttons are then switched off and given the "add_coin" words as the reason.
    bool hasCoin = RecalibrationData::substatCoinPair.Get(substatId, {}).has_value();
    for (auto& button : {_buttonFree, _buttonPaid})
        button->SetInteractionState(hasCoin, hasCoin ? 1 : 0.5f, hasCoin ? "" : Words("add_coin"));
    _buttonPaid->Object()->SetActive(false);
    return this;
}
void HoveringGunsmithCoins::RecalibrateFree() { Gunsmith()->upgradePanel()->gearCalibration->Recalibrate(); }
// Closes first, then asks CashManager about the price, and recalibrates only if it agrees. The
// callback lets the whole step be run again from the start; it uses this popup and its
// recalibrationPrice, so both must still be there at that time.
void HoveringGunsmithCoins::RecalibreatePaid() {
    Close();
    auto again = [this] { RecalibreatePaid(); };
    if (CashManager::Agrees({.price = recalibrationPrice}, again)) RecalibrateFree();
}

// ---- As many as possible

Ptr<HoveringUseAmount> HoveringUseAmount::Init(int maxAmount, CollectionItemType type) {
    _maxAmount = maxAmount;
    _type = type;
    _maxAmountLabel->SetText(Words("use_max", maxAmount));
    return this;
}
// Each kind of item is used up by the window that belongs to it, so that window must be the one
// the player is working in. A kind not listed uses nothing, and the popup just closes.
void HoveringUseAmount::UseMax() {
    switch (_type) {
        case CollectionItemType::boosters:
            GameUI::GetWindow<UIWindowUseSpeedup>()->ViewInstance<UIUseSpeedupView>()->UseSpeedup(_maxAmount);
            break;
        case CollectionItemType::cash_packs:
        case CollectionItemType::elixir_packs:
        case CollectionItemType::gold_packs:
        case CollectionItemType::gold_coin_packs:
            // No amount is passed for packs: here _maxAmount has served only for the label.
            GameUI::GetWindow<UIWindowUseResourcePack>()->Use();
            break;
        case CollectionItemType::vip_items:
            GameUI::GetWindow<UIPopupUseVipUp>()->ViewInstance<UIUseVipUpView>()->UseVipup(_maxAmount);
            break;
        default:
            break;
    }
    Close();
}

// ---- Coins for the next wave

Ptr<HoveringDefenseEventRefill> HoveringDefenseEventRefill::Initialize(Ptr<DefenseEventData> data,
                                                                       const std::string& eventId) {
    // The event's id decides both the title and the picture of the token; any other id gets the
    // classic look.
    bool undead = eventId == "zombie_defense_event";
    refillTitle->SetKey(undead ? "zombie_defense_mission_refill_title" : "defense_mission_refill_title");
    auto sprites = Database::Sprites();
    auto token = undead ? sprites->DefenseEventTokenHeloween : sprites->DefenseEventTokenClassic;
    struct Offer {
        Ref<UIGameButton> button;
        Ref<Image> picture;
        Ref<Label> coins, price;
    };
    // Gathers the numbered fields by offer, so that one loop can fill them. The order matters: the
    // first button has to show the first price, since OnRefill1 is what it sets off.
    const Offer offers[] = {
        {button1, sprite1, coins1, price1}, {button2, sprite2, coins2, price2}, {button3, sprite3, coins3, price3}};
    auto& prices = data->Coins()->prices;
    for (int i = 0; i < int(std::size(offers)); i++) {
        auto& offer = offers[i];
        // With two prices the third button is hidden and prices[2] is never read. With four, the
        // last has no button and is left out.
        offer.button->Object()->SetActive(i < prices.Count());
        if (i >= prices.Count()) continue;
        offer.picture->SetSprite(token);
        offer.coins->SetText(prices[i]->amount);
        offer.price->SetText(prices[i]->price);
    }
    return this;
}
static Ptr<UIDefenseEventView> DefenseEvent() {
    return GameUI::GetWindow<UIWindowDefenseEvent>()->ViewInstance<UIDefenseEventView>();
}
void HoveringDefenseEventRefill::OnRefill1() {
    Close();  // it would cover the question for the price
    DefenseEvent()->OnRefill1();
}
void HoveringDefenseEventRefill::OnRefill2() {
    // Closed first for the same reason as in OnRefill1.
    Close();
    DefenseEvent()->OnRefill2();
}
void HoveringDefenseEventRefill::OnRefill3() {
    Close();
    DefenseEvent()->OnRefill3();
}

// ---- Cards of items

Ptr<HoveringInventoryQuickView> HoveringInventoryQuickView::Initialize(const Shared<ChestItem>& item,
                                                                       const Shared<CollectionItem>& cItem) {
    info->InitializeAttachment(item, cItem);
    return this;
}

// Takes only an id and looks the attachment up, and Dismantle later works on the data that the
// panel kept from this call.
Ptr<HoveringAttachmentInfo> HoveringAttachmentInfo::Init(const std::string& id, bool canDismantle) {
    info->InitializeAttachment(Managers::Attachments()->GetAttachmentServerDataByID(id), true);
    dismantleButton->Object()->SetActive(canDismantle);
    return this;
}
void HoveringAttachmentInfo::Dismantle() {
    Close();
    auto inventory = GameUI::GetWindow<UIWindowInventory>();
    // OnDismantleAttachment takes no argument, so the attachment has to be placed in the
    // inventory's assignedData before the call.
    inventory->assignedData = New<CollectionItem>(info->_attachmentServerData);
    inventory->OnDismantleAttachment();
}

Ptr<HoveringBasicItemInfo> HoveringBasicItemInfo::Init(const std::string& id) {
    info->Init(id);
    return this;
}
// The panel was given the item's id in Init and carries out the use itself; this method only adds
// the closing.
void HoveringBasicItemInfo::Use() {
    Close();
    info->Use();
}
void HoveringBasicItemInfo::OpenChest() {
    Close();
    // Unlike Use, opening a chest belongs to the inventory window, which receives the item that
    // the panel holds.
    GameUI::GetWindow<UIWindowInventory>()->OpenChest(info->assignedData);
}

// Read from the picker at the moment of the call, so a callback gets the amount chosen by then and
// not the one at Init.
int HoveringFamilyShopItem::AmountValue() const { return item->amountPicker->CurrentValue(); }
Ptr<HoveringFamilyShopItem> HoveringFamilyShopItem::Init(const Shared<UIWindowNewShop_NewFamilyShopItem>& data,
                                                         UIFamilyShopInfo_FamilyButtonAction action,
                                                         std::function<void()> callback, bool canInteract,
                                                         const std::string& noInteractMessage, bool showMaxButton) {
    item->Init(data, action, std::move(callback), canInteract, noInteractMessage, showMaxButton);
    return this;
}
// Sets up a second action on the same panel, with its own callback. The item's data isn't passed
// again, so Init comes first.
Ptr<HoveringFamilyShopItem> HoveringFamilyShopItem::InitSecond(UIFamilyShopInfo_FamilyButtonAction action,
                                                               std::function<void()> callback) {
    item->InitSecond(action, std::move(callback));
    return this;
}
// Only closes the popup; what is to happen with the item lies in the callbacks that were handed to
// the panel.
void HoveringFamilyShopItem::Use() { Close(); }
