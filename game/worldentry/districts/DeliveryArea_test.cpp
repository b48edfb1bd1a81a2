#include "game/worldentry/districts/DeliveryArea.h"

#include <gtest/gtest.h>

#include "engine/scene/Templates.h"
#include "game/basescreens/buildings/UIWindowDocks.h"
#include "game/basescreens/layouts/UIWindowDeliveryInfo.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"

using State = DeliveryArea::ShipAnimState;

// The dock as it works when it is shown.
TEST(DeliveryArea, AShipComesWaitsAndLeavesWithItsCrateClaimed) {
    TestHome home;
    auto dock = engine::Templates::Make<DeliveryArea>("World/Delivery");
    home.Wait(0.1f);
    dock->Object()->SetActive(true);
    dock->OnManageDockRepair(true);
    auto tick = [&](int times) {
        for (int i = 0; i < times; i++) {
            home.Wait(0.5f);
            dock->SlowUpdate();
        }
    };
    auto claim = [&](int secondsToNext) {
        home.Answers("Delivery/Pickup",
                     Json::Object("delivery", Json::Object("item", "5", "amount", 3), "nextTier", 2,
                                  "nextTierAvailable", TimeHelper::GameTimestamp() + secondsToNext * 1000));
        dock->Interact({}, true);
        home.Wait(0.3f);
    };

    dock->OnStartShipInstant();
    EXPECT_TRUE(dock->GiftAviable());
    claim(60);
    EXPECT_FALSE(dock->GiftAviable());
    EXPECT_EQ(dock->currentShipAnim(), State::LEAVING);
    home.Window<UIWindowDocks>()->Open(0);
    home.Wait(1);
    home.Tap(home.Find<UIGameButton>("nextShip"));
    tick(2);
    auto info = home.Window<UIWindowDeliveryInfo>();
    EXPECT_TRUE(info->isOpen());
    EXPECT_FALSE(info->_timerCaption->Text().empty());
    info->Close();
    home.Window<UIWindowDocks>()->Close();
    tick(28);
    EXPECT_EQ(dock->currentShipAnim(), State::AWAY);
    tick(60);
    EXPECT_EQ(dock->currentShipAnim(), State::DELIVERING);
    tick(32);
    EXPECT_EQ(dock->currentShipAnim(), State::DOCKS);
    EXPECT_TRUE(dock->GiftAviable());
    claim(20);  // the next one comes so soon that it stays
    EXPECT_EQ(dock->currentShipAnim(), State::DOCKS);

    for (int i = 0; i < 2; i++)
        for (auto& mission : Player::DistrictData()->allDistrictData[i]->attackData) mission->stars = 1;
    dock->OnCheckBoatLevel();
    EXPECT_EQ(dock->CurrentDockLvl, 1);
}
