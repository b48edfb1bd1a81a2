#include "game/render/quality/QualityListener.h"

FIELDS(QualityListener, BASE(BaseBehaviour))

bool QualityListener::VFXEnabled() { return UNBUILT; }
void QualityListener::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    UNBUILT;
}
void QualityListener::OnDestroyed() {
    UNBUILT;
    BaseBehaviour::OnDestroyed();
}
