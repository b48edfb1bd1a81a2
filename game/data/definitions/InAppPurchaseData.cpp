/*
 * Builds store products from packs sent by the server and works out the size and price of storage
 * refills. An offer first takes its ids from the pack, then picks a template by the package id,
 * and failing that by the pack's own prefab name. Refills are computed from what the storage lacks
 * at the moment of the call, so their results change during play.
 */
#include "game/data/definitions/InAppPurchaseData.h"

#include "game/core/hub/Game.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/shop/ShopPackItem.h"

FIELDS(InAppPurchaseData, BASE(DataAsset), _appleId, _googleId, _price)
FIELDS(InAppPurchaseGoldData, BASE(InAppPurchaseData), _gold, _percentGain)
FIELDS(InAppPurchaseSapphireData, BASE(InAppPurchaseData), _sapphire)
FIELDS(InAppPurchaseSubcription, BASE(InAppPurchaseData), isActive)
FIELDS(InAppPurchaseOfferData, BASE(InAppPurchaseData), _showInShop, _removeAfterPurchase, activeTabType,
       passiveTabType, prefab, dynamicData, overrideVisualType, packLevel, IsCustomPack)
FIELDS(PurchaseStorageRefillData, BASE(DataAsset), _price, _resourceName, _color, _itemPrice, _resourceType,
       _refillPercnetage, _developerId)

std::string InAppPurchaseData::UniversalProductID() const { return IAPConverter::ToUniversalId(_googleId); }
// Both the pack and its iap record are read without a check, so they must be set.
void InAppPurchaseData::CreateWithData(const Shared<ServerDynamicPack>& pack) {
    _price = "$0.01";
    _appleId = pack->iap->apple;
    _googleId = pack->iap->google;
}

// The template decides the look when there is one. The override counts only for an offer without a
// template.
ShopPackBase_PackTypeVisual InAppPurchaseOfferData::PackType() const {
    return prefab ? prefab->Get<ShopPackBase>()->packVisual : overrideVisualType;
}
bool InAppPurchaseOfferData::IsSpecialOffer() const { return dynamicData && dynamicData->prefab == "special_pack"; }
static Ref<SceneObject> HolidayPack(const std::string& packageId) {
    // The checks run in order and the first hit wins: an id with both "blackfriday" and "xmas"
    // gets the Black Friday template. Null means that no holiday applies.
    auto& templates = *Database::PrefabsS();
    if (Contains(packageId, "blackfriday")) return templates.prefabBlackFriday;
    if (Contains(packageId, "thanksgiving")) return templates.prefabThanksGiving;
    bool party = Contains(packageId, "anniversary") || Contains(packageId, "xmas");
    return party ? templates.prefabAnniversary : nullptr;
}
// "icon,rank,division"; what is missing stays.
static void ReadLeague(ServerDynamicPack& pack) {
    auto parts = Split(pack.extraValue, ',');
    // "gold,12" sets the icon to gold and the rank to 12 and leaves the division alone. A rank or
    // division that is not a number also keeps its old value.
    pack.leagueIcon = parts[0];
    if (parts.Count() > 1) pack.leagueRank = ParseInt(parts[1]).value_or(pack.leagueRank);
    if (parts.Count() > 2) pack.leagueDivision = ParseInt(parts[2]).value_or(pack.leagueDivision);
}
void InAppPurchaseOfferData::CreateWithData(const Shared<ServerDynamicPack>& pack) {
    InAppPurchaseData::CreateWithData(pack);
    _showInShop = _removeAfterPurchase = true;
    activeTabType = TabButtonStyle::Type::Selected;
    passiveTabType = TabButtonStyle::Type::Deselected;
    dynamicData = pack;
    IsCustomPack = true;
    prefab = HolidayPack(pack->packageId);
    // A holiday template wins over the prefab name in the pack. Even a league pack then stays in
    // the shop, and its extra value is not read.
    if (prefab) return;

    auto& templates = *Database::PrefabsS();
    overrideVisualType = ShopPackBase_PackTypeVisual::VipPack;
    if (pack->prefab == "core_pack" || pack->prefab == "vip_pack") {
        prefab = pack->prefab == "core_pack" ? templates.prefabCorePack : templates.prefabVipPack;
        // Here the extra value is a plain level; text that is no number keeps the level the offer
        // had.
        packLevel = ParseInt(pack->extraValue).value_or(packLevel);
    } else if (pack->prefab == "league_pack") {
        prefab = templates.prefabLeaguePack;
        _showInShop = false;
        // This writes into the shared pack itself, so everyone who holds the pack sees the league
        // values.
        ReadLeague(*pack);
    } else {
        prefab = templates.prefabDynamicPack;
        overrideVisualType = ShopPackBase_PackTypeVisual::LifeTimeLimitPack;
    }
}

int PurchaseStorageRefillData::GetAmount() const {
    // With 1000 missing and a refill of 25 percent this gives 250.
    return ToInt(float(Velmo::Game::Instance->MissingResource(_resourceType)) * percent());
}
std::string PurchaseStorageRefillData::GetName() {
    _resourceName = _resourceType == ResourceType::Flowers ? "Serum"
                    : _resourceType == ResourceType::Cash  ? "Cash"
                                                           : "";
    return _resourceName;
}
int PurchaseStorageRefillData::GetItemPrice() { return _itemPrice = GameUtility::ResourceToRubies(GetAmount()); }
bool PurchaseStorageRefillData::GetAvailability() {
    // The price is worked out only when at least one unit is missing, so a full storage leaves
    // _itemPrice as it was.
    return Velmo::Game::Instance->MissingResource(_resourceType) >= 1 && GetItemPrice() > 0;
}
Color PurchaseStorageRefillData::color() const { return Database::Colors()->GetColor(_resourceType); }
