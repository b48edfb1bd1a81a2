/*
 * Saves the running base into the last layout slot through the window's own button, then parses
 * the stored map. The building count and the position of one known building must match.
 */
#include "game/basescreens/layouts/UIWindowLayoutEditor.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/ui/InterfaceScene.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

TEST(LayoutSlots, KeepTheBaseAsItStands) {
    InterfaceScene scene;
    GameUI::OpenWindow<UIWindowLayoutEditor>();
    scene.Wait(0.5f);
    scene.Tap(scene.Find<UIGameButton>("save"));  // of the last slot
    auto kept = FromJson<VillageBaseJson>(Json::Parse(FileSaveManager::LoadWorldJson("layoutmap-3")));
    EXPECT_EQ(kept.buildings.Count(), scene.hub->PrimaryWorld()->GetBuildings(false).Count());
    auto turret = kept.buildings.Find([](auto& each) { return each.id == 5300; });
    // Ends the test when the building is absent, because the next lines dereference it.
    ASSERT_TRUE(turret);
    EXPECT_EQ(turret->horizontal, 25);
    EXPECT_EQ(turret->vertical, 16);
}
