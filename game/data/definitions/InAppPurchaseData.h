/*
 * Describes what can be bought: store products for real money, with the gold, sapphire,
 * subscription and offer kinds built on a common base, and storage refills, which are a separate
 * kind of asset. The base carries the store ids and the price text; an offer adds its template,
 * shop flags and the server pack it came from. Refill getters compute their answer anew and some
 * also store it.
 */
#pragma once
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/data/definitions/UIDatabase.h"

struct ServerDynamicPack;
// A scoped enum declared this way has int beneath it, so it can be stored and returned here
// without its enumerators being known.
enum class ShopPackBase_PackTypeVisual;

// One product of the store.
class InAppPurchaseData : public DataAsset {
public:
    std::string _appleId;
    std::string _googleId;
    std::string _price;  // until the store gives the real one

    const std::string& IdApple() const { return _appleId; }
    const std::string& IdGoogle() const { return _googleId; }
    // The Google id serves as the product id as it stands; UniversalProductID gives the converted
    // form.
    const std::string& ProductID() const { return _googleId; }
    std::string UniversalProductID() const;
    const std::string& Price() const { return _price; }
    void SetPrice(const std::string& price) { _price = price; }
    bool CanRegister() const { return true; }
    // Overrides should call this one first, as the offer does, because it sets the ids and the
    // first price.
    virtual void CreateWithData(const Shared<ServerDynamicPack>& pack);
};

class InAppPurchaseGoldData : public InAppPurchaseData {
public:
    int _gold = 0;
    int _percentGain = 0;

    int Gold() const { return _gold; }
    int PercentGain() const { return _percentGain; }
    void SetPercentGain(int value) { _percentGain = value; }
    void OnSetGoldFromData(int value) { _gold = value; }
};

class InAppPurchaseSapphireData : public InAppPurchaseData {
public:
    int _sapphire = 0;

    int Sapphire() const { return _sapphire; }
    void OnSetSapphireFromData(int value) { _sapphire = value; }
};

class InAppPurchaseSubcription : public InAppPurchaseData {
public:
    bool isActive = false;
};

class InAppPurchaseOfferData : public InAppPurchaseData {
public:
    bool _showInShop = false;
    bool _removeAfterPurchase = false;
    TabButtonStyle::Type activeTabType = TabButtonStyle::Type::Selected;
    TabButtonStyle::Type passiveTabType = TabButtonStyle::Type::Deselected;
    // When set, its ShopPackBase decides the result of PackType, so it must carry that component.
    Ref<SceneObject> prefab;
    ShopPackBase_PackTypeVisual overrideVisualType = ShopPackBase_PackTypeVisual(5);
    int packLevel = 0;
    bool IsCustomPack = false;
    // The server's pack, shared and not copied. It is null for an offer that was not made by
    // CreateWithData, which is why IsSpecialOffer checks it.
    Shared<ServerDynamicPack> dynamicData;

    bool canShowInShop() const { return _showInShop; }
    bool canRemove() const { return _removeAfterPurchase; }
    ShopPackBase_PackTypeVisual PackType() const;
    bool IsSpecialOffer() const;
    void CreateWithData(const Shared<ServerDynamicPack>& pack) override;
};

// Fills a part of a storage for the premium currency.
class PurchaseStorageRefillData : public DataAsset {
public:
    float _price = 0;
    // Overwritten by each GetName call, so a value set here does not show in the result.
    std::string _resourceName;
    Color _color;
    int _itemPrice = 0;
    ResourceType _resourceType = ResourceType::Cash;
    // Whole percent of the missing amount, not of the capacity: 50 fills half of the gap.
    int _refillPercnetage = 0;
    std::string _developerId;

    int GetAmount() const;
    int amount() const { return GetAmount(); }
    std::string GetName();
    std::string resourceName() { return GetName(); }
    // Not const, since it stores the result in _itemPrice before returning it.
    int GetItemPrice();
    int price() { return GetItemPrice(); }
    bool GetAvailability();
    bool avaialbale() { return GetAvailability(); }
    float percent() const { return _refillPercnetage / 100.0f; }
    Color color() const;
    // Shows the _price field, while price() gives the cost in rubies for the current gap.
    std::string readablePrice() const { return "$ " + ToText(_price); }
    const std::string& developerId() const { return _developerId; }
    ResourceType resourceType() const { return _resourceType; }
};
