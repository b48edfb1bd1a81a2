#pragma once
#include "game/worldentry/worlds/WorldManager.h"

// The stage of the first battle: two spectres, the villain's laser, a glow and a shield. The tutorial's script plays
// them.
class NewTutorialWorldIdentity : public WorldIdentity {
public:
    Ref<Material> ShieldVisibility;
    Ref<SceneObject> GlowExpand;
    Ref<SceneObject> spectre1Pos, spectre2Pos;
    Ref<SceneObject> spectre1PosAttack, spectre2PosAttack;
    Ref<ParticleSystem> particle1, particle2;
    Ref<ParticleSystem> villanAbilityParticle;
    Ref<SceneObject> spectre1, spectre2;

    void RunGlowScale(float time);
    void PlayVillanAbility();
    void PlaceSpectresNearTarget();
    void DissapearSpectres();
    void ReappearSpectres();
    void PlayPreBlinkAnimation(Ptr<SceneObject> obj, bool isReverse, Ptr<ParticleSystem> system,
                               Ptr<SceneObject> parent = nullptr);
    Ptr<SceneObject> CreateSpectre(Ptr<SceneObject> parent);
    void EnsureSpectresVisible() {}
};
