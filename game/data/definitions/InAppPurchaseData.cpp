#include "game/data/definitions/InAppPurchaseData.h"

#include "game/core/hub/Game.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/economy/offers/ServerPackManager.h"

FIELDS(InAppPurchaseData, BASE(DataAsset), _appleId, _googleId, _price)
FIELDS(InAppPurchaseGoldData, BASE(InAppPurchaseData), _gold, _percentGain)
FIELDS(InAppPurchaseSapphireData, BASE(InAppPurchaseData), _sapphire)
FIELDS(InAppPurchaseSubcription, BASE(InAppPurchaseData), isActive)
FIELDS(InAppPurchaseOfferData, BASE(InAppPurchaseData), _showInShop, _removeAfterPurchase, activeTabType,
       passiveTabType, prefab, dynamicData, overrideVisualType, packLevel, IsCustomPack)
FIELDS(PurchaseStorageRefillData, BASE(DataAsset), _price, _resourceName, _color, _itemPrice, _resourceType,
       _refillPercnetage, _developerId)

std::string InAppPurchaseData::UniversalProductID() const { return UNBUILT; }
void InAppPurchaseData::CreateWithData(const Shared<ServerDynamicPack>& pack) { UNBUILT; }

ShopPackBase_PackTypeVisual InAppPurchaseOfferData::PackType() const { return UNBUILT; }
bool InAppPurchaseOfferData::IsSpecialOffer() const { return UNBUILT; }
void InAppPurchaseOfferData::CreateWithData(const Shared<ServerDynamicPack>& pack) { UNBUILT; }

int PurchaseStorageRefillData::GetAmount() const {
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
    return Velmo::Game::Instance->MissingResource(_resourceType) >= 1 && GetItemPrice() > 0;
}
Color PurchaseStorageRefillData::color() const { return Database::Colors()->GetColor(_resourceType); }
