/*
 * Sends the cards of the deploy bar one unit after the other from a single touch. The switch turns
 * it on, a tap on the field gives the place, and a routine then works through squads and heroes
 * until it ends or is stopped. The state tells which of these phases it is in; State() hides it as
 * Disabled while the switch is off. Every new match starts with the switch off.
 */
#include "game/combat/flow/deploy/UIAutoDeploy.h"

#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventoryHero.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/sim/field/CSimulationEvents.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Words.h"

ENUM(AutoDeployState, Disabled, Waiting, Deploying, Controling)
FIELDS(UIAutoDeploy, inventory, _stateLabel, _on, _deployRadius)
OPERATIONS(UIAutoDeploy, ToggleState)

void UIAutoDeploy::SetIsEnabled(bool value) {
    // Only before the first use in a battle does turning it on move the choice to the next card.
    if (value && !_usedInCurrentCombat) Player::Combat()->SelectNextCombatInventoryItem();
    if (!value && _state == AutoDeployState::Deploying) {  // who isn't sent yet stays
        _deployRoutine.Stop();
        _state = AutoDeployState::Waiting;
    }
    _isEnabled = value;
    _stateLabel->SetKey(value ? "on" : "off");
    _on->SetActive(value);
    // While the switch is on and somebody is left to send, no single card counts as chosen for the
    // display. Otherwise it shows the bar's own choice.
    auto chosen = value && HasAnyToSend() ? nullptr : inventory->SelectedItem();
    Object()->GetAbove<CombatUI>()->OnSelectedUnit(chosen);
}

void UIAutoDeploy::DeployTroops(const Vector3& position) {
    if (_state == AutoDeployState::Deploying) return;
    List<Vector3> cells = CSimulationWorld::Instance->GetDeployableChunks(position, _deployRadius);
    // With no free cell around the place nothing has changed yet: the state stays Waiting, and the
    // player can tap again.
    if (cells.Empty()) {
        CSimulationWorld::Instance->combatDraw->SetShowOutline(true);
        return SystemMessages::AddWarningMessage(Words("warning_battleDeployNope"));
    }
    _usedInCurrentCombat = true;
    _state = AutoDeployState::Deploying;
    // The routine is kept so that the switch, the end of the battle or OnDisabled can stop it.
    _deployRoutine = StartRoutine(Deploy(std::move(cells)));
}

// Squads first, then heroes.
static List<Ref<CombatInventoryItem>> InOrder(const List<Ref<CombatInventoryItem>>& bar) {
    // Items of another kind are left out here, and so both HasAnyToSend and Deploy pass over them.
    List<Ref<CombatInventoryItem>> order = bar.Where([](auto& item) { return As<CombatInventorySquad>(item); });
    order.AddRange(bar.Where([](auto& item) { return As<CombatInventoryHero>(item); }));
    return order;
}

bool UIAutoDeploy::HasAnyToSend() const {
    return InOrder(inventory->Items).Any([](auto& item) { return item->AnyLeft(); });
}

Routine UIAutoDeploy::Deploy(List<Vector3> cells) {
    for (Ref<CombatInventoryItem> item : InOrder(inventory->Items)) {
        // Looked up again after each wait, since a card may be gone or emptied by then.
        if (!item || !item->AnyLeft()) continue;
        for (bool hasMore = true; item && hasMore;) {
            // Each unit gets a random cell of its own, so they don't all land on one spot.
            const Vector3 cell = cells[Random::Shared().Range(0, cells.Count())];
            hasMore = Player::Combat()->DeployOne(cell, item);
            // At this pace 14 units take about 0.7 s, and then comes the longer pause before the
            // next card.
            co_await Seconds(0.05);
        }
        co_await Seconds(0.4);
    }
    // Reached only if nobody stopped the routine; a stopped one goes back to Waiting in
    // SetIsEnabled.
    _state = AutoDeployState::Controling;
}

// For a new battle.
void UIAutoDeploy::Prepare() {
    OnCombatEnded();
    SetIsEnabled(false);
    // Needed after SetIsEnabled, which resets Deploying but would leave Controling from the last
    // battle.
    _state = AutoDeployState::Waiting;
    _usedInCurrentCombat = false;
}

void UIAutoDeploy::OnEnabled() {
    inventory->autoDeploy = this;
    Prepare();
    CSimulationEvents::OnMatchStarted.Add(this, &UIAutoDeploy::Prepare);
    CSimulationEvents::OnCombatFinished.Add(this, &UIAutoDeploy::OnCombatEnded);
}
void UIAutoDeploy::OnDisabled() {
    OnCombatEnded();
    CSimulationEvents::OnMatchStarted.RemoveOwner(this);
    CSimulationEvents::OnCombatFinished.RemoveOwner(this);
}
