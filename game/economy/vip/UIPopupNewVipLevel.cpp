/*
 * Shows a VIP level with its new perks, a pack that fits it and the premium offer, and sells the
 * last two. The window only opens the view; Initialize sets the level and pack id, from which the
 * three parts are drawn. Changes of the player's VIP state come in through OnVipChanged, which
 * redraws the premium part or, on a new level, everything. Both purchases share the flag
 * purchasingSomething, so one has to be answered before the next starts.
 */
#include "game/economy/vip/UIPopupNewVipLevel.h"

#include "engine/ui/Theme.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PlayerDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/VipInfo.h"
#include "game/economy/vip/VipPremium.h"
#include "game/economy/vip/VipProgress.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/events/live/ProgressRewards.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/hud/HoveringPopup.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/ShopPackItem.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIPopupNewVipLevel, BASE(UIWindow))
OPERATIONS(UIPopupNewVipLevel, OpenByID)
FIELDS(UIVipLevelupView, BASE(UIView), textHeaderLevel, textDescLevel, levelItemHolder, prefabItem, buttonPack,
       buttonVIP, holderPack, packRewardHolder, prefabPackItem, textPackValue, textBonusValue, holderLooser, holderVIP,
       premiumPrice, background, FirstPackBanner)
OPERATIONS(UIVipLevelupView, OnPurchasePack, OnPurchasePremium)

void UIPopupNewVipLevel::OpenByID(const std::string& packId) {
    // Opening comes first: OnOpen fills the view with the player's own level and no pack id, and
    // the Initialize below then replaces both with those of the pack.
    Open();
    if (auto shown = ViewInstance<UIVipLevelupView>())
        shown->Initialize(ServerPackManager::GetVipPackLevel(packId), packId);
}

// ---- What it shows -------------------------------------------------------------------------------------------------

static Shared<ShopPacks_Pack> PackOf(int level, const std::string& id) {
    auto packs = Player::ShopPacksData.Get();
    if (!packs) return nullptr;
    if (auto pack = packs->GetOfferPackByID(id.empty() ? Format("d_vip_{0}_deal", level) : id)) return pack;
    auto latest = packs->GetVipPack();
    return latest && ServerPackManager::GetVipPackLevel(latest->packageId) == level ? latest : nullptr;
}
void UIVipLevelupView::OnOpen() {
    UIView::OnOpen();
    HoveringPopups::CloseAll();  // it may offer to use more points
    playerLevel = Player::Vip()->vipLevel;
    Initialize(playerLevel, "");
    VipInfo::OnChanged.AddOnce(this, &UIVipLevelupView::OnVipChanged);
    ShopVisits::View("new_vip_reached");
}
void UIVipLevelupView::OnVipChanged() {
    int level = Player::Vip()->vipLevel;
    // The exchange stores the new level and compares the old one with it. From 6 to 7 the whole
    // view is rebuilt with an empty id, so that the pack of level 7 is looked up; at an unchanged
    // level the perks and the pack stay as they are.
    std::exchange(playerLevel, level) == level ? RefreshVIP() : Initialize(level, "");
}
// The fields are set first because the three steps below read them. CreatePerks comes before
// RefreshVIP, which also refreshes the rows just made.
void UIVipLevelupView::Initialize(int level, const std::string& iAP) {
    shownLevel = level;
    currentPackID = iAP;
    // Counts again from zero for what is now shown; OnPurchasePack reports it with the click.
    timeElapsed = 0;
    textHeaderLevel->SetText(Words("main_vipLevel", level));
    CreatePerks();
    RefreshVIP();
    RefreshPack();
}
void UIVipLevelupView::CreatePerks() {
    // Clears the rows of the level shown before, as Initialize can run several times while the
    // view is open.
    levelItemHolder->DestroyChildren();
    auto perks = ProgressBarVip::NewPerks(shownLevel);
    textDescLevel->SetText(Words(perks.Count() == 1 ? "new_perk_solo" : "new_perk_amount", perks.Count()));
    for (auto& perk : perks) {
        auto row = SceneObject::CopyOf(prefabItem, levelItemHolder);
        row->Object()->SetActive(true);
        // Set before Initialize, so the row already knows its perk when it gets the level's data.
        row->perkType = perk->vipostipos;
        row->Initialize(Database::PlayerDatabase()->GetVipDataByLevel(shownLevel), shownLevel);
    }
}
void UIVipLevelupView::RefreshVIP() {
    bool hasPremium = Player::Vip()->hasPremium;
    holderLooser->SetActive(!hasPremium);
    holderVIP->SetActive(hasPremium);
    engine::Theme::Dress(background, hasPremium ? "legendary" : "epic");
    for (auto* perk : levelItemHolder->GetAllBelow<VipPerkListItem>()) perk->OnRefreshVisual();
    premiumPrice->Object()->SetActive(!hasPremium);
    // The mixed text is set only if SetIAPPrice reports success.
    if (!hasPremium && LIB::SetIAPPrice(VipPremium::ProductId(), premiumPrice))
        premiumPrice->Object()->Need<IAPRefresher>()->SetMixedKey("vip_ars_length", true);
}
void UIVipLevelupView::RefreshPack() {
    currentPackData = PackOf(shownLevel, currentPackID);
    holderPack->SetActive(bool(currentPackData));
    // Without a pack the holder stays hidden, and nothing below may run since it all reads the
    // pack.
    if (!currentPackData) return;
    CreateItemsFromData(currentPackData->items);
    FirstPackBanner->SetActive(ShopPackBase::IsFirst(currentPackData->packageId));
    textBonusValue->SetText(Format("{0}%", currentPackData->bonusValue));
    LIB::SetIAPPrice(currentPackData->packageId, buttonPack->mainText);
}
// Builds the tiles and adds up the pack's value from just the items that get one. Items of 500 and
// 200 with a locked chest of 300 give 700.
void UIVipLevelupView::CreateItemsFromData(const List<Shared<ShopPacks_Item>>& items) {
    packRewardHolder->DestroyChildren();
    int itemPriceValue = 0;
    for (auto& each : items) {
        auto item = Managers::Collection()->GetItemDataById(each->assignedItemID());
        // Unknown items and those of the avatar group "special" get no tile and don't count.
        if (!item || item->avatarGroup == "special") continue;
        if (item->itemType == "chest" && Player::Current()->LootboxLocked()) continue;
        // Added once per entry; the amount is not multiplied in.
        itemPriceValue += each->premiumValue;
        auto tile = SceneObject::CopyOf(prefabPackItem, packRewardHolder);
        tile->Object()->SetActive(true);
        tile->Initialize(item, each->amount, each->level);
    }
    textPackValue->SetText(Words("vip_pack_value", GameUtility::NumberToString(itemPriceValue)));
}

// ---- Buying --------------------------------------------------------------------------------------------------------

void UIVipLevelupView::OnPurchasePack() {
    // Needs a pack on show. The id is copied because the store answers later, when RefreshPack may
    // already have put another pack in currentPackData.
    std::string id = currentPackData->packageId;
    if (purchasingSomething) return;
    purchasingSomething = true;
    ShopVisits::Click(id, timeElapsed);
    LIB::PurchaseProduct(id, PurchaseType::STARTER_PACK,
                         Bound(this, [this, id](bool isBought, Shared<engine::StoreProduct> product) {
                             // Cleared before the result is checked, so a cancelled or failed
                             // purchase doesn't block the next one.
                             purchasingSomething = false;
                             if (!isBought || !product) return;
                             // The store's yes isn't the end: the receipt goes to the server, and
                             // OnPackBought closes the window on its answer.
                             Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(
                                 product->receipt, id, "STARTER_PACK", Bound(this, &UIVipLevelupView::OnPackBought));
                         }));
}
void UIVipLevelupView::OnPackBought(const Json& answer) {
    // An answer without a "success" entry counts as a success; an explicit false leaves the pack
    // and the window as they are.
    if (!answer["success"].Bool(true)) return;
    Player::ShopPacksData->OnRemovePack(currentPackData->packageId);
    GameUI::GetWindow<UIPopupNewVipLevel>()->Close();
}
void UIVipLevelupView::OnPurchasePremium() {
    // Tests and sets the flag in one step. The callback clears it whatever the outcome.
    if (std::exchange(purchasingSomething, true)) return;
    VipPremium::Buy(Bound(this, [this](bool) { purchasingSomething = false; }));
}
