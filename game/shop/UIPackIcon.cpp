/*
 * Shows an offer as an icon with a picture and a countdown, and opens a window for it when asked.
 * Init has to run first, since the countdown, the picture and ShowPack read the id, end time and
 * offer data it stores. OnFrame then follows the clock and, at zero, has the player's pack records
 * drop the pack. The static helpers need just an id, so they work without an icon.
 */
#include "game/shop/UIPackIcon.h"

#include "game/boot/SystemController.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/shop/ShopPackItem.h"
#include "game/shop/UIWindowPackPopup.h"
#include "game/shop/UIWindowShop.h"

FIELDS(UIPackIcon, icon, textTime, rawImage)
OPERATIONS(UIPackIcon, OnRefresh, ToggleVisibility, ShowPack)

using Kind = ShopPackBase_PackTypeVisual;

bool UIPackIcon::IsHammerPack() const { return _data && _data->PackType() == Kind::HammerPack; }

void UIPackIcon::Init(const std::string& packId, int64_t expireTime) {
    _packID = packId;
    _expireTime = expireTime;
    // The countdown is never negative, so -1 makes the next OnFrame write the label even if the
    // icon showed the same time before.
    prevTime = -1;
    auto offer = LIB::System()->Purchasing->GetInstantOfferByPackageId(packId);
    // Without an offer _data is null: the picture still comes from the id, but ShowPack does
    // nothing.
    _data = offer ? As<InAppPurchaseOfferData>(offer->data) : nullptr;
    OnRefresh();
}
void UIPackIcon::OnRefresh() {
    if (_data && _data->IsCustomPack && _data->dynamicData->HasIconURL())
        ServerPackManager::OnSetTexture(_data->dynamicData->IconName(), rawImage, icon->Object());
    else
        GameUtility::SafeSprite(icon, PictureOf(_packID));
}

// "d_vip_2_deal" is drawn like all packs of its kind; the recharge deal by its level.
Ptr<Sprite> UIPackIcon::PictureOf(const std::string& id) {
    auto& sprites = *Database::Sprites();
    if (Contains(id, "d_recharge_pack_1") && Player::RechargePackData())
        return sprites.GetRechargeIcon(ToText(Player::RechargePackData()->level));
    auto picture = sprites.GetShopPackGraphicById(id);
    // Cuts the id at its last "_" until a picture is found: "d_vip_2_deal" tries "d_vip_2",
    // "d_vip", then "d". If none fits, the result is null.
    for (std::string kind = id; !picture && Contains(kind, "_");) {
        kind.resize(kind.rfind('_'));
        picture = sprites.GetShopPackGraphicById(kind);
    }
    return picture;
}

void UIPackIcon::OnFrame() {
    int left = int(std::max<int64_t>(0, TimeUtility::SecondsUntil(_expireTime)));
    // Stores the new value and compares the old one, so the label changes once a second and the
    // pack is removed once, not in each frame at zero.
    if (left == std::exchange(prevTime, left)) return;
    GameUtility::SafeText(textTime, TimeUtility::SecondsToReadableTime(left, 1));
    if (left == 0) Player::ShopPacksData->OnRemovePack(_packID);  // takes this icon away, too
}

// Of the packs for levels the shop has the latest one.
bool UIPackIcon::IsInShop(const std::string& id) {
    auto& packs = *Player::ShopPacksData;
    auto isThis = [&](const Shared<ShopPacks_Pack>& pack) { return pack && pack->PackageId() == id; };
    if (isThis(packs.GetHQPack()) || isThis(packs.GetVipPack())) return true;
    auto product = LIB::System()->Purchasing->GetInstantOfferByPackageId(id);
    return product && As<InAppPurchaseOfferData>(product->data)->canShowInShop();
}
void UIPackIcon::ShowPack() {
    if (!_data) return;
    if (IsInShop(_packID))
        GameUI::GetWindow<UIWindowShop>()->Open(_packID);
    else
        GameUI::GetWindow<UIWindowPackPopup>()->OnOpenWithPackID(_packID);
}

bool UIPackIcon::HasGearSet(const std::string& id) {
    auto pack = Player::ShopPacksData->GetOfferPackByID(id);
    return pack && pack->items.Any([](auto& item) {
        // Items the catalogue doesn't know are passed over.
        auto known = Managers::Collection()->GetItemDataById(item->assignedItemID());
        return known && known->IsAttachment();
    });
}
