/*
 * Keeps the packs that the shop offers and answers questions about them. A pack's store id is
 * converted to one common form before packs are looked up or checked against the blocked list, so
 * callers may pass the id of either store. Adding passes through that list, while removal also
 * updates the HUD, the shop window and the badges. A pack's rank comes from its division if it has
 * one, otherwise from the server's pack data.
 */
#include "game/data/records/ShopPacks.h"

#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/hud/HomeUI.h"
#include "game/shop/UIWindowShop.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"

FIELDS(ShopPacks::Item, itemId, item, amount, premiumValue, level, quantity)
FIELDS(ShopPacks::Pack, title, subtitle, packageId, isAvailable, available, quantity, bonusValue, expire, resetAt,
       items, unlockValue, category, index)
FIELDS(ShopPacks, packs, expireAt, offerPacks, blockedPacks)
FIELDS(ShopNewPack, items, nextPack)

std::string ShopPacks_Pack::PackageId() const { return IAPConverter::ToUniversalId(packageId); }
// An index other than -1 wins. Otherwise the raw store id decides, the first matching part counts,
// and an id with none of them gets 0.
int ShopPacks_Pack::SortIndex() const {
    if (index != -1) return index;
    return Contains(packageId, "building_pack")   ? 1
           : Contains(packageId, "research_pack") ? 2
           : Contains(packageId, "gunsmith_pack") ? 3
                                                  : 0;
}

// The middle of the division with that key; none when there is no such division.
static std::optional<int> RankOfDivision(const std::string& key) {
    // The first division with the key is taken, and the halving is integer division: 1000 and 1201
    // give 1100.
    for (auto& league : Database::LeagueDatabase()->Leagues())
        for (auto& division : league->divisions)
            if (division->key == key) return (division->min + division->RealMax()) / 2;
    return {};
}
int ShopPacks_Pack::Rank() {
    // The result is stored in unlockValue, so a later change of category has no effect. If the
    // division isn't found the value stays negative, and the next call searches again.
    if (unlockValue < 0 && !category.empty()) unlockValue = RankOfDivision(category).value_or(unlockValue);
    // An unlockValue of 0 is not looked up again, but still falls back to the rank by package id.
    return unlockValue > 0 ? unlockValue : ServerPackManager::GetLeagueRank(packageId);
}

League ShopPacks_Pack::packLeague() { return GameUtility::RankToLeague(Rank()); }
std::string ShopPacks_Pack::Title() const { return Words(title); }
std::string ShopPacks_Pack::Subtitle() const { return Words(subtitle); }
int ShopPacks_Pack::TotalItemGoldValue() const {
    int sum = 0;
    // Each premiumValue counts once, without being multiplied by the item's amount.
    for (auto& item : items) sum += item->premiumValue;
    return sum;
}
// The division drops fractions towards zero: 1999 ms left gives 1, and anything less than a second
// before or after the end gives 0.
int64_t ShopPacks_Pack::TimeRemaining() const { return (expire - TimeHelper::GameTimestamp()) / 1000; }
int ShopPacks_Pack::GoldAmount() const {
    // Stops at the first match, so amounts of further items with this id are not added.
    for (auto& item : items)
        if (item->assignedItemID() == "92") return item->amount;
    return 0;
}

// Stores the common form, which AddOfferPack compares with. It keeps later adds out but leaves a
// pack that is already offered in place.
void ShopPacks::OnAddBlockedPack(const std::string& id) {
    std::string universal = IAPConverter::ToUniversalId(id);
    if (!blockedPacks.Contains(universal)) blockedPacks.Add(universal);
}
// A badge for an offer that is gone would lead nowhere.
static void ForgetNews(const ShopPacks& packs) {
    auto badges = NotificationRegistry::Instance;
    if (!badges) return;
    constexpr int All = 1000;
    // These lookups have to run after the pack has left offerPacks, or its badge would stay. If
    // another HQ or VIP pack remains, the badge is kept.
    if (!packs.GetHQPack()) badges->RemoveFromSequence("new_hq_pack", All);
    if (!packs.GetVipPack()) badges->RemoveFromSequence("new_vip_pack", All);
    if (!packs.GetOfferPackByID("d_starter_spec_offer")) badges->RemoveFromSequence("hammer_deal_claim", All);
}
void ShopPacks::OnRemovePack(const std::string& packID) {
    auto pack = GetOfferPackByID(packID);
    if (!pack) return Log::Debug("Offer with id: " + packID + " does not exist!");
    // The interface gets the pack's own store id, which may differ in form from packID.
    HudManager::Instance->Home->RemovePack(pack->packageId);
    if (auto shop = GameUI::GetWindow<UIWindowShop>(); shop->isOpen()) shop->RemoveTab(pack->packageId);
    // The local pointer keeps the pack alive past this. The tabs are refreshed afterwards so that
    // they are built from the shortened list.
    RemoveOfferPack(pack);
    GameUI::GetWindow<UIWindowShop>()->RefreshTabs();  // the pack of an earlier level comes forward
    ForgetNews(*this);
}
// The pack must not be null. Blocking goes by the common id, the duplicate check by the pack
// itself.
void ShopPacks::AddOfferPack(const Shared<Pack>& pack) {
    if (!blockedPacks.Contains(pack->PackageId()) && !offerPacks.Contains(pack)) offerPacks.Add(pack);
}

static Shared<ShopPacks::Pack> PackWithId(const List<Shared<ShopPacks::Pack>>& packs, const std::string& id) {
    std::string universal = IAPConverter::ToUniversalId(id);
    auto found = packs.Find([&](auto& pack) { return pack->PackageId() == universal; });
    return found ? *found : nullptr;
}
Shared<ShopPacks::Pack> ShopPacks::GetOfferPackByID(const std::string& id) const { return PackWithId(offerPacks, id); }
Shared<ShopPacks::Pack> ShopPacks::GetValueBundleByID(const std::string& id) const { return PackWithId(packs, id); }

// The order in the list decides, not the number in the id: with "d_hq_3" added before "d_hq_4" the
// latter is returned, and once it is removed, the former. Null if none matches.
static Shared<ShopPacks::Pack> LastPackWith(const List<Shared<ShopPacks::Pack>>& packs, const char* part) {
    Shared<ShopPacks::Pack> last;
    for (auto& pack : packs)
        if (Contains(pack->PackageId(), part)) last = pack;
    return last;
}
Shared<ShopPacks::Pack> ShopPacks::GetHQPack() const { return LastPackWith(offerPacks, "d_hq_"); }
Shared<ShopPacks::Pack> ShopPacks::GetVipPack() const { return LastPackWith(offerPacks, "d_vip_"); }
