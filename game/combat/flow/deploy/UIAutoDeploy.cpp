#include "game/combat/flow/deploy/UIAutoDeploy.h"

ENUM(AutoDeployState, Disabled, Waiting, Deploying, Controling)
FIELDS(UIAutoDeploy, _stateLabel, _bgImage, _on, _off, _deployRadius)
OPERATIONS(UIAutoDeploy, ToggleState)

void UIAutoDeploy::SetIsEnabled(bool value) { UNBUILT; }
void UIAutoDeploy::DeployTroops(const Vector3& position) { UNBUILT; }
Routine UIAutoDeploy::Deploy(List<Ref<Chunk>> chunks) { return UNBUILT; }
void UIAutoDeploy::OnCombatStarted() { UNBUILT; }
void UIAutoDeploy::OnCombatEnded() { UNBUILT; }
void UIAutoDeploy::OnEnabled() { UNBUILT; }
