#include "game/shop/ShopItemButtons.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/config/BuildingRecords.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIShield.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/localization/LocalizationManager.h"

ENUM(ShieldType, _none, _shield, _guard, _break)
FIELDS(ShopItemShieldData, BASE(DataAsset), _id, _priceResource, _name, _time, _cooldown, _rubies, type)
FIELDS(ServerShieldContainer, data)
FIELDS(UIButtonShopItem, BASE(UIButton), _selection)
FIELDS(UIButtonShopBuilding, BASE(UIButtonShopItem), _buildingData, _textTitle, _textPrice, _textTime, _textAvailable,
       _textInformation, _constructionInformation, _iconResource, _iconItem)
FIELDS(UIButtonShopResource, BASE(UIButtonShopItem), _data, _textTitle, _textHoney, _textPrice, _updateValue)
FIELDS(UIButtonShopShield, BASE(UIButtonShopItem), _itemData, _textTitle, _textPrice, _iconResource)
OPERATIONS(UIButtonShopShield, OnPurchaseShield)

Ptr<Sprite> ShopItemShieldData::resourceIcon() const { return Database::Sprites()->GetResourceSprite(_priceResource); }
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

void UIButtonShopItem::FadeSelection(float target) {
    if (_selection) _selection->FadeAlpha(target);
}
static void Dress(UIButtonShopItem& button, bool isGrey) {
    auto look = isGrey ? Database::Materials()->UIGrayscale : nullptr;
    for (auto* graphic : button.Object()->GetAllBelow<Graphic>(true)) graphic->SetMaterial(look);
}

// ---- A building ----------------------------------------------------------------------------------------------------

bool UIButtonShopBuilding::enoughCash() const { return CashManager::EnoughCash(_buildingData, 1); }
void UIButtonShopBuilding::RefreshConstructionInformation() {
    int built = _buildingData->CurrentBuildingCount();
    int allowed = _buildingData->GetAvailableCount(std::max(1, Player::HeadquarterLevel()));
    bool isComplete = built >= _buildingData->maxAvailable(), canBuild = !isComplete && built < allowed;
    GameUtility::SafeText(_textAvailable, Format("{0}/{1}", built, allowed));
    Dress(*this, !canBuild);
    _textInformation->Object()->SetActive(!isComplete && !canBuild);
    _constructionInformation->SetActive(isComplete || canBuild);
    _textPrice->SetColor(canBuild && !enoughCash() ? Color::Red : Color::White);
    if (isComplete) return;
    auto level = _buildingData->GetLevelData(1);
    _textTime->SetText(TimeUtility::SecondsToReadableTime(level->ConstructionTime()));
    _textPrice->SetText(GameUtility::InsertSpaces(3, ToText(level->constructionCost)));
    _textInformation->SetText(LocalizationManager::GetLocalizedValue(
        "w_buildError2", _buildingData->GetMainBaseLevelAtLargerAvaiable(built)));
}
int UIButtonShopBuilding::GetBuildingID() const { return _buildingData ? _buildingData->id() : -1; }

// ---- What fills the storages ---------------------------------------------------------------------------------------

void UIButtonShopResource::OnFrame() {
    UIButtonShopItem::OnFrame();
    if (_updateValue) Refresh();
}
void UIButtonShopResource::Refresh() {
    if (!_data) return;
    bool isAvailable = _data->avaialbale();
    GameUtility::SafeText(_textHoney, ToText(_data->amount()));
    GameUtility::SafeText(_textTitle, "Refill " +
                                          RichTextUtility::GetColoredText(_data->resourceName(), _data->color()) +
                                          " storages \n by " + ToText(_data->_refillPercnetage) + "%");
    GameUtility::SafeText(_textPrice, ToText(_data->price()));
    GameUtility::SafeActive(_textPrice, isAvailable);
    GameUtility::SafeActive(_textHoney, isAvailable);
    Dress(*this, !isAvailable);
}

// ---- A shield ------------------------------------------------------------------------------------------------------

void UIButtonShopShield::Refresh() {
    if (!_itemData) return;
    GameUtility::SafeText(_textPrice, ToText(_itemData->_rubies));
    GameUtility::SafeSprite(_iconResource, _itemData->resourceIcon());
}
static void Protect(const ShopItemShieldData& shield, HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    int64_t end = response.responseObject["expires"].Long();
    std::string type = response.responseObject["type"].Text();
    GameUI::CloseAllWindows();
    CashManager::PayWithCash(shield._rubies, ResourceType::Gold);
    UIShield::Instance->OnSetShieldData(float(TimeUtility::SecondsUntil(end)), type);
    UIShield::Instance->OnSetShieldCooldown(shield._id, shield._cooldown);
}
void UIButtonShopShield::OnPurchaseShield() {
    auto home = UIShield::Instance;
    if (home->ShieldOnCooldown(_itemData->_id))
        return SystemMessages::AddWarningMessage(LocalizationManager::GetLocalizedValue(
            "warning_protectionCool", home->OnGetShieldCooldownTime(_itemData->_id)));
    Network::HandledRequest()->RequestShield(
        _itemData->_id, Free([shield = _itemData](HandledNetworkResponse& response) { Protect(*shield, response); }));
}
