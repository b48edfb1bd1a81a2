/*
 * Takes one dock through repair, a refused claim, a full trip of the ship and a short wait, then
 * checks the boat level. The steps build on each other, and the waits are added up against the 60
 * seconds given in the first successful claim. A change to the timing constants of the dock
 * therefore means counting these waits again.
 */
#include "game/worldentry/districts/DeliveryArea.h"

#include <gtest/gtest.h>

#include "game/basescreens/buildings/UIWindowDocks.h"
#include "game/basescreens/layouts/UIWindowDeliveryInfo.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/TestHome.h"
#include "game/worldentry/districts/DistrictData.h"
#include "game/worldentry/districts/DistrictLogic.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

using State = DeliveryArea::ShipAnimState;

TEST(DeliveryArea, AShipComesToTheRepairedDockWaitsAndLeavesWithItsCrateClaimed) {
    TestHome home;
    auto dock = WorldManager::PrimaryWorld()->TheDock();
    dock->Init(New<DailyDelivery2020>(), 0);
    home.Wait(0.1f);
    ASSERT_TRUE(dock->Object()->IsActive());
    // One star on each mission of the first district comes before the dock can be repaired.
    for (auto& mission : Player::DistrictData()->allDistrictData[0]->attackData) mission->stars = 1;
    dock->SelectDock();
    home.Wait(0.6f);
    EXPECT_FALSE(home.Find<UIGameButton>("recoverHero"));
    home.Answers("Delivery/FixHarbor", Json::Object());
    home.Tap(home.Find<UIGameButton>("repairDock"));
    home.Wait(0.6f);
    EXPECT_TRUE(dock->IsDockFixed());
    // A tick is half a second, the same step as in the countdown of the dock.
    auto tick = [&](int times) { home.Wait(0.5f * float(times)); };
    auto claim = [&](int secondsToNext) {
        home.Answers("Delivery/Pickup",
                     Json::Object("delivery", Json::Object("item", "5", "amount", 3), "nextTier", 2,
                                  "nextTierAvailable", TimeHelper::GameTimestamp() + secondsToNext * 1000));
        dock->Interact({}, true);
        home.Wait(0.3f);
    };

    home.Refuses("Delivery/Pickup", "NOT_FOUND");
    dock->Interact({}, true);
    home.Wait(0.3f);
    EXPECT_TRUE(dock->GiftAviable());  // the crate is still there
    claim(60);
    EXPECT_FALSE(dock->GiftAviable());
    // 60 seconds are more than the shortest trip of 31, so the ship sails.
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
    // With the second and the two ticks before, about 16 seconds have passed since the claim, just
    // over the 15 that leaving takes.
    tick(28);
    EXPECT_EQ(dock->currentShipAnim(), State::AWAY);
    // 30 more seconds make about 46 of the 60, so fewer than 15 are left and the ship has been
    // called.
    tick(60);
    EXPECT_EQ(dock->currentShipAnim(), State::DELIVERING);
    // Another 16 seconds go past the end of the countdown.
    tick(32);
    EXPECT_EQ(dock->currentShipAnim(), State::DOCKS);
    EXPECT_TRUE(dock->GiftAviable());
    claim(20);  // the next one comes so soon that it stays
    EXPECT_EQ(dock->currentShipAnim(), State::DOCKS);

    // With the first two districts completed, the higher index, 1, becomes the level.
    for (int i = 0; i < 2; i++)
        for (auto& mission : Player::DistrictData()->allDistrictData[i]->attackData) mission->stars = 1;
    dock->OnCheckBoatLevel();
    EXPECT_EQ(dock->CurrentDockLvl, 1);
}
