#include "game/ui/windows/UISingletonManager.h"

#include "game/basescreens/selection/EnvironmentSelectionInfo.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/loader/UltimateLoadingScreen.h"
FIELDS(UISingletonManager, districtCanvas, windowParent, mainSceneCanvas, environmentNameSelector, newsScalerTarget,
       newsSizeTarget, _loadingScreen)
OPERATIONS(UISingletonManager, OpenDistricts, ExitDistrict, ToggleMainCanvas)

void UISingletonManager::OpenDistricts(bool withoutBlackout) { UNBUILT; }
void UISingletonManager::ExitDistrict() { UNBUILT; }
void UISingletonManager::CloseDistricts(bool nextIsPrimary) { UNBUILT; }
void UISingletonManager::SetDefaultCanvas(bool isCombatView) { UNBUILT; }
void UISingletonManager::ToggleMainCanvas(bool state) {
    for (auto& canvas : mainSceneCanvas)
        if (canvas) canvas->SetEnabled(state);
}
