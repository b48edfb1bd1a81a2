#include "game/economy/offers/SpecialDealManager.h"

#include "game/boot/SystemController.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/offers/TriggerManager.h"
#include "game/economy/purchases/StoreInappPurchase.h"

FIELDS(ShopPackRemoveList, list)
FIELDS(SpecialDealManager, BASE(BaseBehaviour))

using Packs = List<Shared<ShopPacks_Pack>>;

void SpecialDealManager::SetOfferAvailability(const std::string& id, bool available) {
    if (!Player::ShopPacksData.Get()) return;
    for (auto& pack : Player::ShopPacksData->offerPacks)
        if (pack->packageId == id) pack->isAvailable = available;
}
void SpecialDealManager::FilterHomeOfferPacks(Packs& offerPacks, const List<std::string>& bought) {
    for (auto& id : bought) {
        if (GameUtility::IsSpecialPack(id)) continue;
        TriggerManager::OnCompletedOffer(id);
        offerPacks.RemoveAll([&](auto& pack) { return pack->packageId == id; });
    }
}
void SpecialDealManager::FixSomePacks(Packs& offerPacks, const List<std::string>& bought) {
    for (auto& pack : offerPacks) {
        auto product = SystemController::Instance->Purchasing->GetProductData(pack->packageId);
        auto offer = product ? As<InAppPurchaseOfferData>(product->data) : nullptr;
        if (!offer || !offer->canShowInShop()) continue;
        pack->isAvailable = true;
        pack->quantity = 1;
    }
}
// Of the leagues' packs only the three highest stay.
void SpecialDealManager::OrderPacks(Packs& offerPacks) {
    constexpr int MostLeaguePacks = 3;
    auto running =
        offerPacks.Where([](auto& pack) { return Contains(pack->packageId, "d_league") && pack->TimeRemaining() > 0; });
    running.SortBy([](auto& pack) { return pack->unlockValue; });
    for (int i = 0; i < running.Count() - MostLeaguePacks; i++) offerPacks.Remove(running[i]);
}
