#include "game/shop/ShopItemButtons.h"

#include "game/data/config/BuildingRecords.h"
#include "game/data/definitions/BuildingData.h"

ENUM(ShieldType, _none, _shield, _guard, _break)
FIELDS(ShopItemShieldData, BASE(DataAsset), _id, _priceResource, _name, _time, _cooldown, _rubies, type)
FIELDS(ServerShieldContainer, data)
FIELDS(UIButtonShopItem, BASE(UIButton), _selection)
FIELDS(UIButtonShopBuilding, BASE(UIButtonShopItem), _buildingData, _textTitle, _textPrice, _textTime, _textAvailable,
       _textInformation, _constructionInformation, _iconResource, _iconItem)
FIELDS(UIButtonShopResource, BASE(UIButtonShopItem), _data, _textTitle, _textHoney, _textPrice, _updateValue)
FIELDS(UIButtonShopShield, BASE(UIButtonShopItem), _itemData, _textTitle, _textPrice, _iconResource)
OPERATIONS(UIButtonShopShield, OnPurchaseShield)
FIELDS(ShopItemBuilding)

Ptr<Sprite> ShopItemShieldData::resourceIcon() const { return UNBUILT; }
void ShopItemShieldData::ParseServerData(const ServerShieldData& data) {
    _name = data.name;
    _time = data.time;
    _cooldown = data.cooldown;
    _rubies = data.rubies;
    type = ShieldNameToType(data.type);
}
ShieldType ShopItemShieldData::ShieldNameToType(const std::string& name) {
    return name == "shield"  ? ShieldType::_shield
           : name == "guard" ? ShieldType::_guard
           : name == "break" ? ShieldType::_break
                             : ShieldType::_none;
}

void UIButtonShopItem::FadeSelection(float target) { UNBUILT; }

bool UIButtonShopBuilding::enoughCash() const { return UNBUILT; }
void UIButtonShopBuilding::RefreshConstructionInformation() { UNBUILT; }
int UIButtonShopBuilding::GetBuildingID() const { return _buildingData ? _buildingData->id() : -1; }

void UIButtonShopResource::OnFrame() {
    UIButtonShopItem::OnFrame();
    UNBUILT;
}
void UIButtonShopResource::Refresh() { UNBUILT; }
void UIButtonShopResource::RefreshAmount() { UNBUILT; }
void UIButtonShopResource::RefreshTitle() { UNBUILT; }
void UIButtonShopResource::RefreshPrice() { UNBUILT; }
void UIButtonShopResource::RefreshAvailability() { UNBUILT; }

void UIButtonShopShield::Refresh() { UNBUILT; }
void UIButtonShopShield::OnPurchaseShield() { UNBUILT; }
void UIButtonShopShield::OnPurchaseCompleted(HandledNetworkResponse& response) { UNBUILT; }
