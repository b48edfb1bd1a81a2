#include "game/worldentry/worlds/ColliderInterest.h"

FIELDS(ColliderInterest, BASE(Component), _target)
FIELDS(ColliderAction, BASE(Component), windowsCanBlockRaycast)

void ColliderInterest::Interact(float x, float y, bool touchDown) { UNBUILT; }

void ColliderAction::Interact() { UNBUILT; }
