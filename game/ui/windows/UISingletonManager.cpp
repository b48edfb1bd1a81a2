/*
 * Changes the screen between the base and the districts scene, and tells whether a loading cover
 * is in the way. Opening clears windows, popups and HUD at once, but the base's camera and
 * controls go off only in the callback of the scene load. Closing turns them on again, unloads the
 * scene and brings back a HUD. When the current world isn't the home world, a close towards home
 * becomes a plain close followed by the return from combat.
 */
#include "game/ui/windows/UISingletonManager.h"

#include "game/account/Audio.h"
#include "game/basescreens/selection/EnvironmentSelectionInfo.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/runtime/Fader.h"
#include "game/core/runtime/SceneLoader.h"
#include "game/hud/HomeUI.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/input/Controls.h"
#include "game/render/ui/EffectRenderers.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/windows/UIWindow.h"
#include "game/worldentry/districts/DistrictCanvas.h"
#include "game/worldentry/loader/UltimateLoadingScreen.h"

FIELDS(UISingletonManager, districtCanvas, windowParent, mainSceneCanvas, environmentNameSelector, outsideNameSelector,
       newsScalerTarget, newsSizeTarget, _loadingScreen)
OPERATIONS(UISingletonManager, OpenDistricts, ExitDistrict, ToggleMainCanvas)

static constexpr const char* DistrictsScene = "Room";

// The base steps aside while the districts are shown.
static void ShowBase(bool shown) {
    auto game = Velmo::Game::Instance;
    game->MainCamera()->Object()->SetActive(shown);
    game->Controls()->Object()->SetActive(shown);
}
static void AllowCamera(bool allowed) {
    if (SimpleCamera::Instance) SimpleCamera::Instance->inputAllowed = allowed;
}

// Null when the game, the manager or the screen is missing; both questions below then answer no.
static Ptr<UltimateLoadingScreen> Cover() {
    Ptr<UISingletonManager> screens = Velmo::Game::Instance ? Velmo::Game::Instance->UISingleton.Get() : nullptr;
    return screens ? screens->LoadingScreen() : nullptr;
}
bool UISingletonManager::IsLoadingShown() { return Cover() && Cover()->IsActive; }
bool UISingletonManager::IsEntering() { return Cover() && !Cover()->IsLoadingComplete; }
void UISingletonManager::OpenDistricts(bool withoutBlackout) {
    Velmo::Game::Instance->IsDistrictsOpen = true;
    GameUI::CloseAllWindows(false);
    GameUI::CloseAllPopups();
    HudManager::Instance->DisableAll();
    AllowCamera(false);
    // Runs once the districts are loaded, so the base keeps being drawn until there is something
    // to take its place.
    auto onLoaded = [] {
        auto game = Velmo::Game::Instance;
        game->SetWorldToInactivePosition(game->PrimaryWorld());
        ShowBase(false);
        if (EffectRenderers::instance) EffectRenderers::instance->DisableAll();
        if (Fader::instance) Fader::instance->FadeIn(1);
    };
    SceneLoader::LoadScene(DistrictsScene, onLoaded, withoutBlackout);
}
void UISingletonManager::ExitDistrict() { CloseDistricts(true); }
void UISingletonManager::CloseDistricts(bool nextIsPrimary) {
    // The inner call passes false, so it can't come back here. It also skips the home world, its
    // music and the event, and ReturnHomeNow takes over from there.
    if (nextIsPrimary && !WorldSettingsData::Current().isHomeWorld) {  // opened after a victory, from its field
        CloseDistricts(false);
        return HudManager::Instance->Combat->ReturnHomeNow(false);
    }
    auto game = Velmo::Game::Instance;
    game->IsDistrictsOpen = false;
    AllowCamera(true);
    // The base's camera is on again before the districts scene is unloaded.
    ShowBase(true);
    UIWindow::DisableRenderersStatic();
    SceneLoader::UnloadScene(DistrictsScene);
    if (nextIsPrimary) {
        game->SetWorldToActivePosition(game->PrimaryWorld());
        MusicManager::PlayHomeMusic();
    }
    if (districtCanvas) districtCanvas->OnManageDistrictCanvas(false, false);
    SetDefaultCanvas(false);
    // Sent last, when camera, world and HUD are back, because listeners take it as the sign that
    // the base can be used.
    if (nextIsPrimary) EventsManager::TellGame("WorldLoadedAndReadyForAction");
}
void UISingletonManager::SetDefaultCanvas(bool isCombatView) {
    auto hud = HudManager::Instance;
    // The template for the current world is set before the display fades in.
    hud->SetTempalte(WorldSettingsData::Current());
    // Both sides are converted to the common base pointer, since the conditional needs one type.
    Ptr<WorldBaseUI> display = isCombatView ? Ptr<WorldBaseUI>(hud->Combat) : Ptr<WorldBaseUI>(hud->Home);
    if (display) display->FadeInHomeNoDelay(false);
}
void UISingletonManager::ToggleMainCanvas(bool state) {
    for (auto& canvas : mainSceneCanvas)
        if (canvas) canvas->SetEnabled(state);
}
