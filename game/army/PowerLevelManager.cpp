/*
 * Keeps one power total and shows it on the home screen's panel and on any label that subscribed.
 * The server's figure replaces the total, a local loss is subtracted at once, and a gain only
 * sends icons flying or redraws what is known. Display updates run through `OnRefreshValues`,
 * which a pending delayed refresh holds back unless the caller insists.
 */
#include "game/army/PowerLevelManager.h"

#include "game/alliance/FamilyInfo.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HomePanels.h"
#include "game/hud/UIFloatingResources.h"

FIELDS(PowerLevelManager)

// ---- The total

void PowerLevelManager::SetTotalPower(int64_t value) {
    TotalPower = value;
    // Without a family, or without an entry for the player in it, only the total changes.
    auto me = Player::hasFamily() ? Player::Family()->GetCurrentPlayerMemberInfo() : nullptr;
    if (me) me->power = value;
}
void PowerLevelManager::Initialize(const Shared<PowerContainer>& power) {
    TotalPower = power->current;
    // Skips the hold of a delayed refresh, so the first figure is seen at once.
    OnRefreshValues(true, true);
}
void PowerLevelManager::OnHardSetByServer(int64_t newPower) {
    SetTotalPower(newPower);
    Refresh();
}
void PowerLevelManager::RemovePlayerPower(int64_t power, bool withoutRefresh) {
    // The sign of `power` doesn't matter: 50 and -50 both take 50 off.
    SetTotalPower(TotalPower - ToLong(std::abs(float(power))));
    if (!withoutRefresh) Refresh();
}
void PowerLevelManager::AddPlayerPower(int64_t power, Ptr<SceneObject> source) {
    source ? RunAnimation(power, source) : Refresh();
}
void PowerLevelManager::AddPlayerPower(Ptr<CharacterData> charData, int level, Ptr<SceneObject> source) {
    // `level` is the one before the upgrade: from level 3 the power listed for level 4 is shown.
    AddPlayerPower(charData->GetUpgradePower(level + 1), source);
}

// ---- What is seen of it

void PowerLevelManager::Refresh() { OnRefreshValues(false, false); }
void PowerLevelManager::Refresh(float delay) {
    // Until the delay is over, plain refreshes return early, so the new total doesn't show too
    // soon. The callback has to pass `skip`, as the flag is still false when it draws.
    canRefreshNormally = false;
    auto show = [this] {
        OnRefreshValues(false, true);
        canRefreshNormally = true;
    };
    Tweens::After(delay, this, show, true);
}
void PowerLevelManager::SubscribeText(Ptr<Label> powerText) {
    powerText->SetText(GameUtility::NumberToString(TotalPower));
    if (!_subscribedTexts.Contains(powerText)) _subscribedTexts.Add(powerText);
}
void PowerLevelManager::UnsubscribeText(Ptr<Label> powerText) { _subscribedTexts.Remove(powerText); }
void PowerLevelManager::OnRefreshValues(bool instant, bool skip) {
    if (!skip && !canRefreshNormally) return;
    if (auto panel = Velmo::Game::Instance->PlayerUI()) panel->SetTrophies(TotalPower, instant);
    // Labels that are gone leave empty references, which must go before the loop below uses them.
    _subscribedTexts.RemoveAll([](auto& text) { return !text; });
    for (auto& text : _subscribedTexts) text->SetText(GameUtility::NumberToString(TotalPower));
}
void PowerLevelManager::RunAnimation(int64_t amount, Ptr<SceneObject> source) {
    auto hub = Velmo::Game::Instance;
    auto icons = GameUI::FloatingResources();
    if (!icons || !hub->isHomeWorld || hub->IsDistrictsOpen) return;
    icons->RunFloatingResourceBunch(ResourceType::Power, ToInt(amount), source, JobTargetCamera::world, nullptr, true);
}
