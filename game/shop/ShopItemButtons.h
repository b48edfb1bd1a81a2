#pragma once
#include "game/ui/widgets/UIGameButton.h"

class GraphicFader;
class PurchaseStorageRefillData;
enum class ResourceType;
struct ServerShieldData;

enum class ShieldType { _none = 0, _shield = 1, _guard = 2, _break = 3 };

// A shield on sale; the server's configuration fills it.
class ShopItemShieldData : public DataAsset {
public:
    int _id = 0;
    ResourceType _priceResource{};
    std::string _name;
    int _time = 0, _cooldown = 0;
    int _rubies = 0;
    ShieldType type = ShieldType::_none;

    Ptr<Sprite> resourceIcon() const;
    void ParseServerData(const ServerShieldData& data);
    static ShieldType ShieldNameToType(const std::string& name);
};
struct ServerShieldContainer {
    List<ServerShieldData> data;
};

class UIButtonShopItem : public UIButton {
public:
    Ref<GraphicFader> _selection;

    void FadeSelection(float target);
};

// Fills a part of the storages.
class UIButtonShopResource : public UIButtonShopItem {
public:
    Ref<PurchaseStorageRefillData> _data;
    Ref<Label> _textTitle, _textHoney, _textPrice;
    Ref<Image> _iconItem;

    int _amount = -1;  // as shown

    void OnInit(Ptr<PurchaseStorageRefillData> data);
    void Refresh();
    void OnBuy();

    void OnFrame() override;  // follows the storages
};

class UIButtonShopShield : public UIButtonShopItem {
public:
    Ref<ShopItemShieldData> _itemData;
    Ref<Label> _textTitle, _textPrice;
    Ref<Image> _iconResource;

    void OnInit(Ptr<ShopItemShieldData> data);
    void Refresh();  // its price, or how long it can't be bought
    void OnPurchaseShield();

    void OnFrame() override;
};
