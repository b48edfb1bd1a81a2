#include "game/hud/VisitUI.h"

#include "game/data/records/VillageDocuments.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/widgets/UIGameButton.h"

TEST(VisitUI, TellsWhoseBaseItIsAndWhatItHolds) {
    InterfaceScene scene;
    HudManager::Instance->SetVisitTemplate();
    auto display = HudManager::Instance->Visit;
    auto base = New<MultiplayerVillageDataJson>(FromJson<MultiplayerVillageDataJson>(Json::Parse(R"({
        "user": {"id": "u7", "power": {"current": 12450}},
        "power": {"win": 0}, "resources": {"honey": 10000, "overflowCash": 2500, "flowers": 9}})")));
    display->Initialize(base, "rare");
    scene.Wait();
    EXPECT_EQ(display->_textPlayerName->Text(), "Guest");
    EXPECT_FALSE(display->textFamilyName->IsActive());
    EXPECT_EQ(display->_txtLootCash->Text(), "12,500");
    EXPECT_FALSE(display->_txtLootPower->IsActive());

    scene.Tap(display->likeButton);
    scene.Wait();
    EXPECT_EQ(scene.Asked("LikeBase")["userId"].Text(), "u7");
    EXPECT_FALSE(display->likeButton->IsInteractable());

    base->settings.isAllianceWarAttack = base->settings.isAllianceVisit = true;
    display->Initialize(base, "rare");
    EXPECT_FALSE(display->_lootContainer->IsActive());
}
