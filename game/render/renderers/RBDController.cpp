#include "game/render/renderers/RBDController.h"

#include "game/render/renderers/VatAnimator.h"

ENUM(RBDAnimationType, Collapse, Explode, ExplodeN, ExplodeS, ExplodeW, ExplodeE)
FIELDS(RBDSubObject, SiteObject, SubObjectMeshRenderer, LitCollapseMats, LitExplodeMats, LitExplodeNMat, LitExplodeSMat,
       LitExplodeWMat, LitExplodeEMat, UnlitCollapseMats, UnlitExplodeMats, UnlitExplodeNMat, UnlitExplodeSMat,
       UnlitExplodeWMat, UnlitExplodeEMat)
FIELDS(RBDController, BASE(Component), VatAnimators, RbdSubObjects, FadeTimer)

Ptr<Material> RBDSubObject::GetMaterial(RBDAnimationType rbdAnimationType, bool unlit) const { return UNBUILT; }

void RBDController::PlayRBDAnimation(RBDAnimationType rbdAnimationType) { UNBUILT; }
