#include "game/economy/offers/SpecialDealManager.h"

FIELDS(ShopPackRemoveList, list)
FIELDS(SpecialDealManager, BASE(BaseBehaviour))

void SpecialDealManager::SetOfferAvailability(const std::string& id, bool available) { UNBUILT; }
void SpecialDealManager::FilterHomeOfferPacks(List<Shared<ShopPacks_Pack>>& offerPacks,
                                              const List<std::string>& bought) {
    UNBUILT;
}
void SpecialDealManager::FixSomePacks(List<Shared<ShopPacks_Pack>>& offerPacks, const List<std::string>& bought) {
    UNBUILT;
}
void SpecialDealManager::OrderPacks(List<Shared<ShopPacks_Pack>>& offerPacks) { UNBUILT; }
