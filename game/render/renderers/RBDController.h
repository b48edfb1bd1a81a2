#pragma once
#include "game/Game.h"

class VatAnimator;

enum class RBDAnimationType { Collapse = 0, Explode = 1, ExplodeN = 2, ExplodeS = 3, ExplodeW = 4, ExplodeE = 5 };

// One group of pieces, with its materials for each way to fall.
struct RBDSubObject {
    Ref<SceneObject> SiteObject;
    Ref<engine::MeshRenderer> SubObjectMeshRenderer;
    List<Ref<Material>> LitCollapseMats, LitExplodeMats;
    Ref<Material> LitExplodeNMat, LitExplodeSMat, LitExplodeWMat, LitExplodeEMat;
    List<Ref<Material>> UnlitCollapseMats, UnlitExplodeMats;
    Ref<Material> UnlitExplodeNMat, UnlitExplodeSMat, UnlitExplodeWMat, UnlitExplodeEMat;

    Ptr<Material> GetMaterial(RBDAnimationType rbdAnimationType, bool unlit) const;
};

// Plays the destruction of a building: its baked pieces fall or fly, and fade.
class RBDController : public Component {
public:
    List<Ref<VatAnimator>> VatAnimators;
    List<Shared<RBDSubObject>> RbdSubObjects;
    float FadeTimer = 5;  // seconds
    Routine fadeRoutine;

    void PlayRBDAnimation(RBDAnimationType rbdAnimationType);

private:
    Routine FadeLater();
};
