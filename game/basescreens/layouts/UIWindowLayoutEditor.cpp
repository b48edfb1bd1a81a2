/*
 * Gives the layout slots their names when the view opens, and lets each slot be edited or saved.
 * Editing asks the world loader to build the slot's map; saving writes the primary world's size
 * and buildings as JSON under the same name.
 */
#include "game/basescreens/layouts/UIWindowLayoutEditor.h"

#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/Managers.h"
#include "game/core/storage/FileSaveManager.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/Chunk.h"
#include "game/world/grid/World.h"
#include "game/world/grid/WorldUtility.h"
#include "game/world/objects/Building.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(UIWindowLayoutEditor, BASE(UIWindow))
FIELDS(UILayoutSlotsView, BASE(UIView), layoutItems)
FIELDS(UiLayoutItem, headerText)
OPERATIONS(UiLayoutItem, OnEdit, OnSave)

void UILayoutSlotsView::OnOpen() {
    UIView::OnOpen();
    for (int i = 0; i < layoutItems.Count(); i++) {
        // Slots count from 1, so index 0 becomes "layoutmap-1". Editing and saving both use this
        // name, so changing its form cuts the slot off from layouts saved earlier.
        layoutItems[i]->mapName = "layoutmap-" + ToText(i + 1);
        layoutItems[i]->headerText->SetText(Beside(Words("layout_name"), ToText(i + 1)));
    }
}

void UiLayoutItem::OnEdit() {
    // A slot that hasn't been named yet ignores the press.
    if (!mapName.empty()) Managers::WorldLoader()->RequestBuild(mapName, true);
}
void UiLayoutItem::OnSave() {
    auto world = Player::PrimaryWorld();
    auto& size = world->settings();
    VillageBaseJson layout;
    layout.mapName = mapName;
    layout.settings.winCondition = CombatWinCondition(1);
    layout.settings.isBuildMode = true;
    layout.settings.combatTime = 180;
    layout.settings.sizeWidth = size.sizeWidth;
    layout.settings.sizeHeight = size.sizeHeight;
    for (auto* building : world->GetBuildings(false)) {
        BuildingDataJson record;
        record.id = building->id();
        record.uniqueId = "test";
        record.level = building->level();
        record.useAxis = true;
        // Fills horizontal and vertical from the root chunk's id. The id is split using the
        // world's width and height, the same two sizes that are saved above.
        WorldUtility::IdToAxis(building->rootChunk()->id(), record.horizontal, record.vertical, size.sizeWidth,
                               size.sizeHeight);
        layout.buildings.Add(record);
    }
    FileSaveManager::SaveWorldJson(mapName, ToJson(layout).Write());
}
