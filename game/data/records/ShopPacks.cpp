#include "game/data/records/ShopPacks.h"

#include "game/core/time/TimeHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"

FIELDS(ShopPacks::Item, itemId, item, amount, premiumValue, level, quantity)
FIELDS(ShopPacks::Pack, title, subtitle, packageId, isAvailable, available, quantity, bonusValue, expire, resetAt,
       items, unlockValue, category, index)
FIELDS(ShopPacks, packs, expireAt, offerPacks, blockedPacks)
FIELDS(ShopNewPack, items, nextPack)

std::string ShopPacks_Pack::PackageId() const { return UNBUILT; }
int ShopPacks_Pack::SortIndex() const {
    if (index != -1) return index;
    return Contains(packageId, "building_pack")   ? 1
           : Contains(packageId, "research_pack") ? 2
           : Contains(packageId, "gunsmith_pack") ? 3
                                                  : 0;
}
int ShopPacks_Pack::Rank() { return UNBUILT; }
League ShopPacks_Pack::packLeague() { return GameUtility::RankToLeague(Rank()); }
std::string ShopPacks_Pack::Title() const { return StringExtensions::Translate(title); }
std::string ShopPacks_Pack::Subtitle() const { return StringExtensions::Translate(subtitle); }
int ShopPacks_Pack::TotalItemGoldValue() const {
    int sum = 0;
    for (auto& item : items) sum += item->premiumValue;
    return sum;
}
int64_t ShopPacks_Pack::TimeRemaining() const { return (expire - TimeHelper::GameTimestamp()) / 1000; }
int ShopPacks_Pack::GoldAmount() const {
    for (auto& item : items)
        if (item->assignedItemID() == "92") return item->amount;
    return 0;
}

void ShopPacks::OnAddBlockedPack(const std::string& id) { UNBUILT; }
void ShopPacks::OnRemovePack(const std::string& packID) { UNBUILT; }
void ShopPacks::AddOfferPack(const Shared<Pack>& pack) {
    if (!blockedPacks.Contains(pack->PackageId()) && !offerPacks.Contains(pack)) offerPacks.Add(pack);
}
Shared<ShopPacks::Pack> ShopPacks::GetOfferPackByID(const std::string& id) const { return UNBUILT; }
Shared<ShopPacks::Pack> ShopPacks::GetValueBundleByID(const std::string& id) const { return UNBUILT; }

static Shared<ShopPacks::Pack> LastPackWith(const List<Shared<ShopPacks::Pack>>& packs, const char* part) {
    Shared<ShopPacks::Pack> last;
    for (auto& pack : packs)
        if (Contains(pack->PackageId(), part)) last = pack;
    return last;
}
Shared<ShopPacks::Pack> ShopPacks::GetHQPack() const { return LastPackWith(offerPacks, "d_hq_"); }
Shared<ShopPacks::Pack> ShopPacks::GetVipPack() const { return LastPackWith(offerPacks, "d_vip_"); }
