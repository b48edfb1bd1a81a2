/*
 * Runs the shop buttons that refill storages and sell shields. OnInit ties a button to its data,
 * and OnFrame keeps calling Refresh so that price, amount and grey look follow the game's state. A
 * resource button only opens the purchase window with a target amount. A shield button makes its
 * own checks, sends a request, and leaves the payment and the effects to Protect once the server
 * has agreed.
 */
#include "game/shop/ShopItemButtons.h"

#include "game/account/Audio.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/BuildingRecords.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/UIShield.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/UIArmoryShields.h"
#include "game/shop/UIWindowBuyResources.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/localization/Words.h"

ENUM(ShieldType, _none, _shield, _guard, _break)
FIELDS(ShopItemShieldData, BASE(DataAsset), _id, _priceResource, _name, _time, _cooldown, _rubies, type)
FIELDS(ServerShieldContainer, data)
FIELDS(UIButtonShopItem, BASE(UIButton), _selection)
FIELDS(UIButtonShopResource, BASE(UIButtonShopItem), _data, _textTitle, _textHoney, _textPrice, _iconItem)
OPERATIONS(UIButtonShopResource, OnBuy)
FIELDS(UIButtonShopShield, BASE(UIButtonShopItem), _itemData, _textTitle, _textPrice, _iconResource)
OPERATIONS(UIButtonShopShield, OnPurchaseShield)

Ptr<Sprite> ShopItemShieldData::resourceIcon() const { return Database::Sprites()->GetResourceSprite(_priceResource); }
// Leaves _id and _priceResource as they are; these must be set elsewhere, as the icon, the
// cooldown and the request depend on them.
void ShopItemShieldData::ParseServerData(const ServerShieldData& data) {
    _name = data.name;
    _time = data.time;
    _cooldown = data.cooldown;
    _rubies = data.rubies;
    type = ShieldNameToType(data.type);
}
// The comparison is exact, so "Shield" or an unknown name gives _none.
ShieldType ShopItemShieldData::ShieldNameToType(const std::string& name) {
    return name == "shield"  ? ShieldType::_shield
           : name == "guard" ? ShieldType::_guard
           : name == "break" ? ShieldType::_break
                             : ShieldType::_none;
}

void UIButtonShopItem::FadeSelection(float target) {
    if (_selection) _selection->FadeAlpha(target);
}
// Replaces the material of the graphics below the button, with null when it isn't grey, so a
// material set by other code is lost. Only the look changes: a grey button can still be pressed,
// which is why the purchase methods check again.
static void Dress(UIButtonShopItem& button, bool isGrey) {
    auto look = isGrey ? Database::Materials()->UIGrayscale : nullptr;
    for (auto* graphic : button.Object()->GetAllBelow<Graphic>(true)) graphic->SetMaterial(look);
}

// ---- What fills the storages ---------------------------------------------------------------------------------------

void UIButtonShopResource::OnInit(Ptr<PurchaseStorageRefillData> data) {
    _data = data;
    _iconItem->SetSprite(Database::Sprites()->GetResourceSprite(data->resourceType()));
    // From 100 percent on the title speaks of filling the storage and shows no number; below that
    // it names the percentage.
    bool isAll = data->_refillPercnetage >= 100;
    _textTitle->SetText(isAll ? Words("fill_storage_to") : Words("fill_room_by", data->_refillPercnetage));
    Refresh();
}
void UIButtonShopResource::Refresh() {
    bool isAvailable = _data->avaialbale();
    // Remembered as the amount on display, so that OnFrame can tell when the storages have moved
    // on.
    _amount = _data->amount();
    _textHoney->SetText(GameUtility::NumberToString(_amount));
    _textPrice->SetText(isAvailable ? GameUtility::NumberToString(_data->price()) : "-");
    Dress(*this, !isAvailable);
}
void UIButtonShopResource::OnFrame() {
    UIButtonShopItem::OnFrame();
    // Without this comparison the labels and materials would be set anew in each frame. _data is
    // null until OnInit has run.
    if (_data && _data->amount() != _amount) Refresh();
}
void UIButtonShopResource::OnBuy() {
    if (!_data->avaialbale()) return SystemMessages::AddWarningMessage(Words("warning_notAvailable"));
    auto resource = _data->resourceType();
    // The window gets the total to reach, not the difference: with 300 in store and 200 to add it
    // opens for 500.
    GameUI::GetWindow<UIWindowBuyResources>()->Open(resource, CashManager::ResorceAmount(resource) + _data->amount());
}

// ---- A shield ------------------------------------------------------------------------------------------------------

void UIButtonShopShield::OnInit(Ptr<ShopItemShieldData> data) {
    _itemData = data;
    _textTitle->SetText(TimeUtility::SecondsToReadableTime(data->_time, 1));
    _iconResource->SetSprite(data->resourceIcon());
    Refresh();
}
void UIButtonShopShield::Refresh() {
    auto home = UIShield::Instance;
    bool rests = home->ShieldHasCoolDown(_itemData->_id);
    // Set on each call, because the remaining cooldown counts down while the button is seen.
    _textPrice->SetText(rests ? home->OnGetShieldCooldownTime(_itemData->_id)
                              : GameUtility::NumberToString(_itemData->_rubies));
    // The icon doubles as a memory of the last look: active means on sale, hidden means resting.
    // If it is active and the shield doesn't rest, the two values differ and nothing has to
    // change; only when they are equal has the state flipped, and icon and grey look are switched.
    if (_iconResource->Object()->IsSelfActive() != rests) return;
    _iconResource->Object()->SetActive(!rests);
    Dress(*this, rests);
}
void UIButtonShopShield::OnFrame() {
    UIButtonShopItem::OnFrame();
    if (_itemData) Refresh();
}
// Applies the server's answer. A failed request shows its error and ends here, so nothing is paid
// and no cooldown begins.
static void Protect(const ShopItemShieldData& shield, HandledNetworkResponse& response) {
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    int64_t end = response.responseObject["expires"].Long();
    std::string type = response.responseObject["type"].Text();
    if (auto& sound = Database::Audio()->ShieldActivation) sound->Play(-1);
    GameUI::CloseAllWindows();
    CashManager::PayWithCash(shield._rubies, ResourceType::Gold);
    UIShield::Instance->OnSetShieldData(float(TimeUtility::SecondsUntil(end)), type);
    // The cooldown is in seconds and the timestamp in milliseconds. Widening before the
    // multiplication matters: 30 days are 2,592,000 seconds, and times 1000 that no longer fits
    // into 32 bits. The rest starts now, not when the protection ends.
    UIArmoryShields::Rest(shield._id, TimeHelper::GameTimestamp() + int64_t(shield._cooldown) * 1000);
}
// The checks run from cooldown over maximum time and tutorial to the price; the first that fails
// ends the attempt before anything is sent.
void UIButtonShopShield::OnPurchaseShield() {
    auto home = UIShield::Instance;
    if (home->ShieldOnCooldown(_itemData->_id))
        return SystemMessages::AddWarningMessage(
            Words("warning_protectionCool", home->OnGetShieldCooldownTime(_itemData->_id)));
    if (UIArmoryShields::IsReachedMaxShieldTime())
        return SystemMessages::AddWarningMessage(Words("reached_max_shield_time"));
    if (!Tutorial::LetsSpendSapphires()) return;
    // Handed to Agrees as a way back into this method, so a repeated attempt passes all the checks
    // again rather than going straight to the request.
    std::function<void()> again = Bound(this, &UIButtonShopShield::OnPurchaseShield);
    if (!CashManager::Agrees({.price = _itemData->_rubies}, again)) return;
    // The callback holds the shield's data and not the button, so the answer can be handled
    // without the button.
    Network::HandledRequest()->RequestShield(
        _itemData->_id, Free([shield = _itemData](HandledNetworkResponse& response) { Protect(*shield, response); }));
}
