// The small services of the hub: battle numbers, the two home resources, unit upgrades, prompts.
#include "engine/draw/Camera.h"
#include "game/core/hub/Game.h"
#include "game/core/time/TimeUtility.h"

FIELDS(Velmo::Game::MatchmakingData, producersCollected, producersUncollected, storages, matchmakingCost)

namespace Velmo {
// ---- Battles ------------------------------------------------------------------------------------------------------

void Game::InitCombatRandom(int seed) { Instance->_combatRandom = Random(seed); }
float Game::CombatRandomRange(float from, float to) { return UNBUILT; }
void Game::AddDelayedCombatAction(float delay, std::function<void()> action) { UNBUILT; }
Routine Game::WaitForCombatSeconds(float delay) { return UNBUILT; }
int Game::BattleSearchCost() { return UNBUILT; }
void Game::ParseMatchmakingCost() { UNBUILT; }

// ---- The two home resources ---------------------------------------------------------------------------------------

static void TellUnknown(ResourceType kind) {
    if (Log::IsDevelopment()) Log::Error(Format("the hub counts no {0}", kind));
}

int64_t Game::GetResource(ResourceType kind) const {
    if (kind == ResourceType::Cash) return currentCash;
    if (kind == ResourceType::Flowers) return currentFlowers;
    TellUnknown(kind);
    return -1;
}

bool Game::AddResource(int64_t amount, ResourceType kind) {
    if (kind != ResourceType::Cash && kind != ResourceType::Flowers) {
        TellUnknown(kind);
        return false;
    }
    int64_t& current = kind == ResourceType::Cash ? currentCash : currentFlowers;
    int64_t maximum = kind == ResourceType::Cash ? maxCash : maxFlowers;
    if (current >= maximum) return false;
    current = std::min(maximum, amount);
    return true;
}

int64_t Game::MissingResource(ResourceType kind) const {
    if (kind == ResourceType::Cash) return maxCash - currentCash;
    if (kind == ResourceType::Flowers) return maxFlowers - currentFlowers;
    TellUnknown(kind);
    return 0;
}

Shared<PurchaseRewardItem> Game::GetPurchaseRewrd(ResourceType kind) const { return UNBUILT; }
void Game::ResetPurchaseRewardsWhenUpgradeHQ(int hqLevel) { UNBUILT; }
void Game::UpdatePurchaseRewards(ResourceType kind, const Shared<UIArmoryResources_BuyResourceData>& buyResourceData) {
    UNBUILT;
}

// ---- The one running unit upgrade ---------------------------------------------------------------------------------

void Game::OnProcessUnitUpgradeFromServer(const Shared<EnvironmentProcessJson>& process) { UNBUILT; }
bool Game::HasAnyOtherUnitUpgrade() { return UNBUILT; }
Shared<UnitUpgradeData> Game::GetActiveCharacterUpgrade() { return UNBUILT; }
std::string Game::GetOtherUnitUpgradeStr(const std::string& fromName) { return UNBUILT; }

// ---- Screen -------------------------------------------------------------------------------------------------------

void Game::PlayerVisuals::SetAvatar(const std::string& id) { UNBUILT; }
void Game::PlayerVisuals::SetFrame(const std::string& id) { UNBUILT; }
bool Game::PossibleToShowAnythingOnMainSceen() { return UNBUILT; }
int64_t Game::OnGetTroopRequestCooldown() { return TimeUtility::SecondsUntil(UnitRequestExpire); }
void Game::ShakeScreen(float percentage, float duration, ScreenShakeOrigin shakeOrigin) { UNBUILT; }

void Game::ToggleMainGameCamera(bool state, bool toggleGO) {
    engine::Camera* camera = Instance->_mainCamera;
    if (toggleGO)
        camera->Object()->SetActive(state);
    else
        camera->SetEnabled(state);
}

void Game::SetUsername(const std::string& name) { UNBUILT; }
void Game::SetFamilyName(const std::string& name) { UNBUILT; }
void Game::RefreshWorkerCount() { UNBUILT; }
void Game::OnContinueToBingo(const Json& serverData, UIWheel_WheelType wheelType, std::function<void()> callback) {
    UNBUILT;
}
void Game::OnParseOfflineDonations() { UNBUILT; }
void Game::OnShowEnterUsernamePopupPrompt() { UNBUILT; }
void Game::OnShowNotificationAllow(AskForNotifDisplayType type) { UNBUILT; }
}  // namespace Velmo
