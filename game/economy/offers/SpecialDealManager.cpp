/*
 * Keeps the player's list of offer packs in step with the server. Home data replaces the whole
 * list and the bought and expired ids, while single messages between two home loads add or remove
 * packs in the list that is there. Additions run through one path that stores the packs, raises
 * their badges and then redraws the home screen and shop views. The remaining methods adjust a
 * list handed in by the caller: they drop bought packs, mark products as available and thin out
 * the league packs.
 */
#include "game/economy/offers/SpecialDealManager.h"

#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/UIPopupNewVipLevel.h"
#include "game/hud/HomeUI.h"
#include "game/shop/UIWindowNewShop.h"
#include "game/shop/UIWindowShop.h"
#include "game/ui/badges/NotificationRegistry.h"

FIELDS(ShopPackRemoveList, list)
FIELDS(SpecialDealManager, BASE(BaseBehaviour))

using Packs = List<Shared<ShopPacks_Pack>>;

// What the server offers now is what there is: it knows what was bought.
void SpecialDealManager::OnHomeDataReceived(const Packs& offerPacks, const List<std::string>& bought,
                                            const List<std::string>& expired) {
    // Both lists are replaced and not merged, so an id that AddBoughtPack noted locally lasts only
    // if the server's list has it too.
    BoughtOfferPacks = bought;
    ExpiredOfferPacks = expired;
    auto packs = New<ShopPacks>();
    packs->offerPacks = offerPacks;
    // The trimming comes before the record is published, so readers of ShopPacksData find no
    // surplus league packs.
    OrderPacks(packs->offerPacks);
    Player::ShopPacksData = packs;
}

static void Announce(const std::string& pack) {
    auto badges = NotificationRegistry::Instance;
    // The checks are independent and the first two match any part of the id: "d_hq_5" adds one to
    // "new_hq_pack". The starter offer must match exactly.
    if (Contains(pack, "d_hq_")) badges->AddToSequence("new_hq_pack", 1);
    if (Contains(pack, "d_vip_")) badges->AddToSequence("new_vip_pack", 1);
    if (pack == "d_starter_spec_offer") badges->AddHammerDeal();
}
void SpecialDealManager::OnReceivedPackFromNetwork(const Json& pack) {
    if (!Player::ShopPacksData.Get()) return;  // the home, which comes next, has it
    // Two shapes arrive here: a message with a packageId is itself the pack, otherwise the packs
    // are in its triggeredPacks. The answer to a seasonal purchase is passed in as well.
    AddPacks(pack["packageId"].Present() ? Packs{New<ShopPacks_Pack>(FromJson<ShopPacks_Pack>(pack))}
                                         : FromJson<ShopTriggerPack>(pack).triggeredPacks);
}
void SpecialDealManager::TakeAgain(const Packs& offerPacks) {
    // Packs already in the list are left out, so they don't raise their badges a second time.
    // ShopPacksData must be set by then.
    AddPacks(offerPacks.Where([](auto& pack) { return !Player::ShopPacksData->GetOfferPackByID(pack->packageId); }));
}
void SpecialDealManager::AddPacks(const Packs& received) {
    for (auto& offer : received) {
        Player::ShopPacksData->AddOfferPack(offer);
        Announce(offer->PackageId());
    }
    // The views read the stored data, so they are refreshed once, after the last pack is in. The
    // two views fetched through ViewInstance are skipped when there is none.
    if (received.Empty()) return;
    GameUI::Home()->OnRefreshPacks();
    GameUI::GetWindow<UIWindowShop>()->RefreshTabs();
    if (auto store = GameUI::GetWindow<UIWindowNewShop>()->ViewInstance<UINewShopView>()) store->ShowOffers();
    if (auto level = GameUI::GetWindow<UIPopupNewVipLevel>()->ViewInstance<UIVipLevelupView>()) level->RefreshPack();
}
void SpecialDealManager::OnRecievedPackRemoveFromNetwork(const Json& pack) {
    if (auto packs = Player::ShopPacksData.Get()) packs->OnRemovePack(pack["packageId"].Text());
}

void SpecialDealManager::SetOfferAvailability(const std::string& id, bool available) {
    if (!Player::ShopPacksData.Get()) return;
    for (auto& pack : Player::ShopPacksData->offerPacks)
        if (pack->packageId == id) pack->isAvailable = available;
}
void SpecialDealManager::FilterHomeOfferPacks(Packs& offerPacks, const List<std::string>& bought) {
    for (auto& id : bought) {
        // Special packs can be bought until they are sold out, so a past purchase doesn't take
        // them off the list.
        if (GameUtility::IsSpecialPack(id)) continue;
        // For the starter offer this sets the flag that ends the counting of lost battles.
        TriggerManager::OnCompletedOffer(id);
        offerPacks.RemoveAll([&](auto& pack) { return pack->packageId == id; });
    }
}
void SpecialDealManager::FixSomePacks(Packs& offerPacks, const List<std::string>& bought) {
    for (auto& pack : offerPacks) {
        auto product = SystemController::Instance->Purchasing->GetProductData(pack->packageId);
        auto offer = product ? As<InAppPurchaseOfferData>(product->data) : nullptr;
        // A pack whose product is unknown, is no offer or may not be shown keeps the values it
        // came with.
        if (!offer || !offer->canShowInShop()) continue;
        pack->isAvailable = true;
        pack->quantity = 1;
    }
}
// Of the leagues' packs only the three highest stay.
void SpecialDealManager::OrderPacks(Packs& offerPacks) {
    constexpr int MostLeaguePacks = 3;
    // Packs that ran out are neither counted nor removed here.
    auto running =
        offerPacks.Where([](auto& pack) { return Contains(pack->packageId, "d_league") && pack->TimeRemaining() > 0; });
    // Ascending order puts the lowest unlockValue first, and the loop removes from that end. With
    // five running packs of values 1 to 5 it removes 1 and 2; with three or fewer the bound is
    // zero or below and nothing goes.
    running.SortBy([](auto& pack) { return pack->unlockValue; });
    for (int i = 0; i < running.Count() - MostLeaguePacks; i++) offerPacks.Remove(running[i]);
}
