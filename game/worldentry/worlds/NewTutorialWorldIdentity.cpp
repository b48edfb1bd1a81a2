#include "game/worldentry/worlds/NewTutorialWorldIdentity.h"

FIELDS(NewTutorialWorldIdentity, BASE(WorldIdentity), ShieldVisibility, GlowExpand, spectre1Pos, spectre2Pos,
       spectre1PosAttack, spectre2PosAttack, particle1, particle2, villanAbilityParticle, spectre1, spectre2)

void NewTutorialWorldIdentity::RunGlowScale(float time) { UNBUILT; }
void NewTutorialWorldIdentity::PlayVillanAbility() { UNBUILT; }
void NewTutorialWorldIdentity::PlaceSpectresNearTarget() { UNBUILT; }
void NewTutorialWorldIdentity::DissapearSpectres() { UNBUILT; }
void NewTutorialWorldIdentity::ReappearSpectres() { UNBUILT; }
void NewTutorialWorldIdentity::PlayPreBlinkAnimation(Ptr<SceneObject> obj, bool isReverse, Ptr<ParticleSystem> system,
                                                     Ptr<SceneObject> parent) {
    UNBUILT;
}
Ptr<SceneObject> NewTutorialWorldIdentity::CreateSpectre(Ptr<SceneObject> parent) { return UNBUILT; }
