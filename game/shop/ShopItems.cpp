/*
 * Shows one sapphire pack and sells it. OnRefresh must come first, since it finds the product that
 * Buy and ProcessInapp use unchecked. Buy reports the click and asks the store; ProcessInapp
 * passes the receipt to the server, whose answer brings the message and redraws the packs.
 */
#include "game/shop/ShopItems.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/hud/UIGameTopBar.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/shop/ShopPackItem.h"
#include "game/shop/UIWindowShop.h"
#include "game/ui/localization/Words.h"

FIELDS(ItemShopGoldNew, data, textPrice, textValue, textBonus, holderBonus, imageRef)
OPERATIONS(ItemShopGoldNew, OnRefresh, Buy)

static Ptr<InAppPurchaseGoldData> SapphirePack(int index) {
    // Only gold packs count, because the index goes down after the cast has succeeded: in a
    // catalogue of offer, gold, offer, gold, index 1 finds the fourth entry.
    for (auto& product : IAPConverter::ProductCatalog())
        if (auto pack = As<InAppPurchaseGoldData>(product->data); pack && index-- == 0) return pack;
    return nullptr;
}
void ItemShopGoldNew::OnRefresh(int index) {
    _index = index;
    // A pack that is already assigned stays; the catalogue is searched only when there is none.
    if (!data) data = SapphirePack(index);
    LIB::SetIAPPrice(data->IdGoogle(), textPrice);
    textValue->SetText(GameUtility::NumberToString(data->Gold()));
    textBonus->SetText(Words("w_storeGoldBonus", ToText(data->PercentGain())));
    holderBonus->SetActive(data->PercentGain() > 0);
    // The icons are numbered from 1, so index 0 shows sapphires_pack_1.
    imageRef->SetSprite(Database::Sprites()->GetPackIconByID(Format("sapphires_pack_{0}", index + 1)));
}
void ItemShopGoldNew::Buy() {
    ShopVisits::Click(data->IdGoogle(), _timeElapsed);
    LIB::PurchaseProduct(data->IdGoogle(), PurchaseType::GOLD, Bound(this, &ItemShopGoldNew::ProcessInapp));
}
void ItemShopGoldNew::ProcessInapp(bool isSuccessfull, const Shared<engine::StoreProduct>& product) {
    // A failed purchase or a missing product sends nothing. The callback keeps a copy of the
    // index, so it needs nothing from this item when the answer arrives.
    if (isSuccessfull && product)
        Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(
            product->receipt, data->IdGoogle(), "GOLD", [index = _index](const Json&) {
                SystemMessages::AddMessage(Words("purchase_success"));
                // Moves on only when the pack just bought is the current one: at 2, buying pack 2
                // makes it 3, while buying pack 0 leaves it at 2.
                if (Player::ShopDoubleGoldIndex == index) Player::ShopDoubleGoldIndex = index + 1;
                if (auto packs = GameUI::GetWindow<UIWindowShop>()->GoldContent()) packs->Refresh();
            });
}
