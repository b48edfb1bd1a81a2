#include "game/ui/windows/UISingletonManager.h"

// TODO fields: UISingletonManager districtCanvas, environmentNameSelector, _loadingScreen
FIELDS(UISingletonManager, BASE(Component), windowParent, mainSceneCanvas, newsScalerTarget, newsSizeTarget)
OPERATIONS(UISingletonManager, OpenDistricts, ExitDistrict, ToggleMainCanvas)

void UISingletonManager::OpenDistricts(bool withoutBlackout) {
    UNBUILT;
}
void UISingletonManager::ExitDistrict() {
    UNBUILT;
}
void UISingletonManager::CloseDistricts(bool nextIsPrimary) {
    UNBUILT;
}
void UISingletonManager::SetDefaultCanvas(bool isCombatView) {
    UNBUILT;
}
void UISingletonManager::ToggleMainCanvas(bool state) {
    for (auto& canvas : mainSceneCanvas)
        if (canvas) canvas->SetEnabled(state);
}
