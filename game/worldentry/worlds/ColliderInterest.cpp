/*
 * Touches on colliders are forwarded here. One component passes the screen position to the
 * interactable found on its target, the other runs bound events unless an open window is allowed
 * to block them.
 */
#include "game/worldentry/worlds/ColliderInterest.h"

#include "base/Profile.h"
#include "game/core/hub/GameUI.h"

FIELDS(ColliderInterest, _target)
FIELDS(ColliderAction, windowsCanBlockRaycast, actionCall)

void ColliderInterest::Interact(float x, float y, bool touchDown) {
    ProfileScope scope("ColliderInterest.Interact");
    auto interactable = _target ? _target->Get<IWorldInteractable>() : nullptr;
    if (!interactable) return Log::Error("Target has to have IWorldInteractable");
    interactable->Interact({x, y}, touchDown);
}

void ColliderAction::Interact() {
    ProfileScope scope("ColliderAction.Interact");
    if (!windowsCanBlockRaycast || !GameUI::IsAnyWindowOpen()) actionCall.Run();
}
