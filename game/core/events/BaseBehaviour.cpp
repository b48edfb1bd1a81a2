/*
 * Ties a component to its own dispatcher while it is enabled, and takes its object out of the
 * scene after telling the listeners.
 */
#include "game/core/events/BaseBehaviour.h"

#include "game/combat/scenebattle/Infantry.h"
#include "game/core/pools/Pooling.h"

FIELDS(BaseBehaviour)

BaseBehaviour::BaseBehaviour() = default;
BaseBehaviour::~BaseBehaviour() = default;

void BaseBehaviour::OnEnabled() { onEvent.AddListener(this, &BaseBehaviour::OnEvent); }

void BaseBehaviour::OnDisabled() { onEvent.RemoveListener(this, &BaseBehaviour::OnEvent); }

void BaseBehaviour::SetLocalPosition(const Vector3& localPosition) { Object()->SetLocalPosition(localPosition); }

void BaseBehaviour::Destroy() {
    onEvent.FireEvent("MONOBEHAVIOUR_DESTROYING", New<DataObject>("monobehaviour", this));
    // A listener of the event just fired may have ended this component; going on would remove its
    // object a second time.
    if (!IsAlive()) return;
    if (As<Infantry>(this))
        Pooling::ReturnObject(Object());
    else
        Object()->Destroy();
}
