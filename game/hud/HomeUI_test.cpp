#include "game/hud/HomeUI.h"

#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/core/util/ValueContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HomePanels.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/NumberTexts.h"

TEST(HomeUI, CountsWhatThePlayerHas) {
    InterfaceScene scene;
    auto home = HudManager::Instance->Home;
    scene.Wait(1);
    auto cash = CashManager::CashContainer();
    auto shown = [&] { return home->moneyText->Object()->Get<Label>()->Text(); };
    EXPECT_EQ(shown(), "2,500");
    cash->SetCurrent(1500);
    scene.Wait(0.4f);
    EXPECT_GT(shown(), "1,500");
    EXPECT_LT(shown(), "2,500");
    scene.Wait(0.5f);
    EXPECT_EQ(shown(), "1,500");

    auto player = home->GetElement<UIGamePlayer>();
    EXPECT_EQ(player->_username->Text(), Player::Current()->name);
    player->SetTrophies(12000, false);
    scene.Wait(0.6f);
    EXPECT_EQ(player->reputation->Text->Text(), "12,000");
    Player::SetRank(20);
    player->RefreshRank();
    EXPECT_EQ(player->_rank->Text(), "20<color=#61B1AF>/200");
}
