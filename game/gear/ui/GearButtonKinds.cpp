/*
 * Handles the press of a booster button by opening the speed-up window for the selected building,
 * or does nothing without a selection.
 */
#include "game/gear/ui/GearButtonKinds.h"

#include "game/army/heroes/UICapoAttachment.h"
#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/basescreens/processes/UIWindowUseSpeedup.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/core/hub/GameUI.h"
#include "game/world/objects/Building.h"

FIELDS(UIAttachmentArmor, BASE(UICapoAttachment))
FIELDS(UIAttachmentWeapon, BASE(UICapoAttachment))
FIELDS(UIButtonUseBooster, BASE(UIButtonEnvironment), openType, holderFreeBoost)

void UIButtonUseBooster::OnEvent() {
    auto selected = Velmo::Environment::selected();
    if (!selected) return;
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->HideAllInstantly(false);
    auto speedup = GameUI::GetWindow<UIWindowUseSpeedup>();
    // Type and building are both set on each press and before Open, so the window doesn't start
    // with those of an earlier button.
    speedup->SetOpenType(openType);
    speedup->SetBuilding(selected->GetBuilding());
    speedup->Open();
}
