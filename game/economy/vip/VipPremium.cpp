#include "game/economy/vip/VipPremium.h"

#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/economy/purchases/GameNetworkPurchasing.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/economy/vip/VipInfo.h"
#include "game/hud/HomePanels.h"
#include "game/hud/HomeUI.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

std::string VipPremium::ProductId() {
    for (auto& product : IAPConverter::ProductCatalog())
        if (product->Type == engine::ProductKind::Subscription) return product->data->UniversalProductID();
    throw Error("the store has no subscription");
}

static void Take(const Json& answer) {
    auto vip = Player::Vip();
    vip->hasPremium = answer["active"].Bool();
    vip->premiumAutoRenew = false;
    vip->premiumTimeLeft = answer["expiresAt"].Long();
    vip->hadFreeTrial = true;
    if (auto player = GameUI::Home() ? GameUI::Home()->GetElement<UIGamePlayer>() : nullptr)
        player->OnRefreshVipBackground();
    if (auto hut = Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoEngineerHut)) {
        hut->RefreshLevelRenderer();
        hut->OnRefeshAmountIndicator();
    }
    Velmo::Game::Instance->EventsManager->UpdateBuilderValuesEvent->Raise();
}
void VipPremium::Buy(LaterCall<bool> done) {
    std::string id = ProductId();
    auto answered = [done](Json answer) {
        bool isGranted = answer["success"].Bool(true);
        if (isGranted) Take(answer);
        done(isGranted);
    };
    LIB::PurchaseProduct(id, PurchaseType::SUBSCRIPTION, [=](bool isBought, Shared<engine::StoreProduct> product) {
        if (!isBought || !product) return done(false);
        Network::Connector()->NetworkPurchasing->SendPurchaseDataToServer(product->receipt, id, "SUBSCRIPTION",
                                                                          answered);
    });
}
