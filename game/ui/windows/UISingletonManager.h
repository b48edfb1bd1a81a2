#pragma once
#include "game/Game.h"

class DistrictCanvas;
class EnvironmentOutSelectionInfo;
class EnvironmentSelectionInfo;
class UltimateLoadingScreen;
class UIWindow;

// Holds the objects of the interface that a scene has once, and changes between the base and the districts map.
class UISingletonManager : public Component {
public:
    Ref<DistrictCanvas> districtCanvas;
    Ref<SceneObject> windowParent;
    List<Ref<Canvas>> mainSceneCanvas;
    Ref<EnvironmentSelectionInfo> environmentNameSelector;
    Ref<EnvironmentOutSelectionInfo> outsideNameSelector;
    Ref<CanvasScaler> newsScalerTarget;
    Ref<UIRect> newsSizeTarget;
    Ref<UltimateLoadingScreen> _loadingScreen;
    Ref<UIWindow> LastOpenWindow;

    Ptr<UltimateLoadingScreen> LoadingScreen() const { return _loadingScreen; }
    static bool IsLoadingShown();  // the player is on the way to another world
    static bool IsEntering();      // or has just come there, and its display hasn't
    void OpenDistricts(bool withoutBlackout);
    void ExitDistrict();
    void CloseDistricts(bool nextIsPrimary);
    void SetDefaultCanvas(bool isCombatView);
    void ToggleMainCanvas(bool state);
};
