/*
 * Sells the premium subscription and ends it when its time is over. Buy goes to the store, sends
 * the receipt to the server and hands a granted answer to Take, which writes it into the player's
 * VipInfo. Watch later clears the same fields. Take and an ending in Watch both finish with Show,
 * so that the hut, the workers and the VIP screens follow.
 */
#include "game/economy/vip/VipPremium.h"

#include "game/combat/sim/records/BuildingTypes.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/VipInfo.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

std::string VipPremium::ProductId() {
    // The first subscription in the catalog is the one sold. Without one the throw stops Buy
    // before anything is tracked or bought.
    for (auto& product : IAPConverter::ProductCatalog())
        if (product->Type == engine::ProductKind::Subscription) return product->data->UniversalProductID();
    throw Error("the store has no subscription");
}

static void Show() {
    if (auto hut = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoEngineerHut)) {
        hut->RefreshLevelRenderer();
        hut->OnRefeshAmountIndicator();
    }
    Velmo::Game::Instance->RefreshWorkerCount();
    Managers::Events()->UpdateBuilderValuesEvent->Raise();
    Player::Vip()->OnRefresh();
    // Raised after the fields have changed, since the listening screens read them anew at once.
    VipInfo::OnChanged.Raise();
}
void VipPremium::Take(const Json& answer) {
    auto vip = Player::Vip();
    vip->hasPremium = answer["active"].Bool();
    vip->premiumAutoRenew = false;
    vip->premiumTimeLeft = answer["expiresAt"].Long();
    vip->hadFreeTrial = true;
    Show();
}
void VipPremium::Watch() {
    auto vip = Player::Vip();
    if (!vip->hasPremium || vip->inGracePeriod || TimeHelper::GameTimestamp() < vip->premiumTimeLeft) return;
    // In milliseconds, 604'800'000. The week counts from now and not from the old end: noticed
    // three days late, premium lasts until ten days after that end. Nothing visible changes, so
    // Show is not needed.
    constexpr int64_t week = 7 * 86'400'000;
    if (vip->premiumAutoRenew) return void(vip->premiumTimeLeft = TimeHelper::GameTimestamp() + week);
    vip->hasPremium = false;
    vip->premiumTimeLeft = 0;
    Show();
}
void VipPremium::Buy(LaterCall<bool> done) {
    std::string id = ProductId();
    Network::UnhandledRequest()->TrackSalesV2(id, 1);
    auto answered = [done](Json answer) {
        // An answer that does not mention success counts as granted.
        bool isGranted = answer["success"].Bool(true);
        if (isGranted) Take(answer);
        done(isGranted);
    };
    // The store answers after Buy has returned, so id, done and answered are captured by value. A
    // purchase that fails or brings no product reports false without asking the server.
    LIB::PurchaseProduct(id, PurchaseType::SUBSCRIPTION, [=](bool isBought, Shared<engine::StoreProduct> product) {
        if (!isBought || !product) return done(false);
        Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(product->receipt, id, "SUBSCRIPTION",
                                                                          answered);
    });
}
