#include "game/core/hub/Game.h"

#include "engine/draw/Camera.h"
#include "game/core/hub/GameUI.h"
#include "game/ui/windows/UIWindow.h"

namespace Velmo {
Ref<Game> Game::Instance;
Ref<::DayCycleManager> Game::DayCycle;
Ref<::GiftManager> Game::GiftManager;
Ref<::Achievements> Game::Achievements;
Shared<HomeDataJson> Game::HomeData;

void Game::OnCreated() {
    BaseBehaviour::OnCreated();
    if (Instance && Instance != this) Instance->Component::Destroy();
    Instance = this;
    UNBUILT;  // the managers
}
void Game::OnFirstFrame() { UNBUILT; }
void Game::OnDestroyed() { UNBUILT; }

World* Game::SecondaryWorld() const { return UNBUILT; }
UIGamePlayer* Game::PlayerUI() { return UNBUILT; }
void Game::ChangeWorld(const WorldSettingsData& settings) { UNBUILT; }
void Game::ChangeWorldToCombat(const WorldSettingsData& settings) { UNBUILT; }
void Game::OnPrimaryWorldChange(bool isPrimary) { Log::Debug(Format("home world: {0}", isPrimary)); }
void Game::SetWorldToInactivePosition(World* world) { UNBUILT; }
void Game::SetWorldToActivePosition(World* world) { UNBUILT; }

void Game::AssignWindows() {
    GameUI::AllWindows.Clear();
    for (auto* window : PopupParent->Object()->GetAllBelow<UIWindow>(true)) GameUI::AllWindows.Add(window);
}

void Game::RefreshDragThreshold() { Pointers::SetThreshold(ToInt(RoundHalfEven(Input::ScreenSize().y * 0.0265f))); }

void Game::SetServerHeroData() { UNBUILT; }
void Game::OnHomeDataLoaded(const Shared<HomeDataJson>& homeData) { UNBUILT; }
void Game::CheckPower() { UNBUILT; }
void Game::OnRequireLinkAccount() { UNBUILT; }

bool Game::RunCoroutine(Routine routine) {
    if (!Instance) return false;
    Instance->StartRoutine(std::move(routine));
    return true;
}
}  // namespace Velmo
