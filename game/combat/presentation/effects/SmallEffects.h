/*
 * Declares components for particle groups, explosions, short-lived objects, fades, spins and
 * shared skeletons, along with plain records that tie a state, a building or an impact to its
 * effects. The components take their parts from templates and are driven through their calls,
 * except where they override OnCreated, OnFirstFrame or OnFrame to act by themselves.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/Visuals.h"

class MaterialAlphaFade;
struct ExplosionColorScheme;
namespace Velmo {
class Producer;
}  // namespace Velmo

namespace Velmo {}

// Small parts of effect templates. None of them decides anything.

// Particle systems that start and die out together.
class ParticleGroup : public Component {
public:
    // Either listed in the template or refilled by GetParticles; the other calls work on what is
    // listed here.
    List<Ref<ParticleSystem>> particleSystems;

    void GetParticles();
    void Play();
    void StopSlowly();
    void SetDuration(float dur);
};

class ExplosionCtrl : public Component {
public:
    struct Settings {
        ColorType color = ColorType::Blue;
        bool hasSmoke = false;
        bool hasOther = false;
        bool hasSmokeUp = false;
        bool hasRadius = false;
        float radius = 0;
    };

    // Init skips smokes, other, systemSmokeUp and systemRadius when they are empty, so a template
    // can leave them out.
    Ref<SceneObject> scaler, smokes, other;
    Ref<ParticleSystem> systemRadius, systemSmokeSides, systemSmokeUp, systemBlackPuddle;
    Settings _settings;
    Shared<ExplosionColorScheme> testScheme;

    void Init(const Settings& settings);
    void TestSetScheme();
    // The first one on an object of that name, this one included.
    template <class T>
    Ptr<T> FindThings(const std::string& name) const {
        // A null result means that no object searched has both the name and the component.
        for (auto* thing : Object()->GetAllBelow<T>(true))
            if (thing->Object()->name == name) return thing;
        return nullptr;
    }
};

class SimpleSmoke : public Component {
public:
    Ref<ParticleSystem> effectParticles;
    float _returnToPoolAfter = 0;

    void Initialize(const Vector3& targetPosition, float returnToPoolAfter);
};

class PSUpgradeEffect : public Component {
public:
    // Gathered once in OnCreated, so systems added below later are left out.
    List<Ref<ParticleSystem>> _ps;

    void SetPSMeshes(Ptr<engine::MeshRenderer> mr);
    void PlayPS();
    void RemovePS() { Object()->Destroy(); }

    void OnCreated() override;
};

// Glows as long as a producer works faster.
class ProducerBoostEffect : public Component {
public:
    // Needed to take the listener off again, so it should change only through SetProducer and
    // Unsubscribe.
    Ref<Velmo::Producer> _producer;

    void SetProducer(Ptr<Velmo::Producer> producer);
    void Subscribe();
    void Unsubscribe();
    void OnProducerEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void Kill();

    void OnFirstFrame() override;
};

class DestroySceneObject : public Component {
public:
    float _destroyDelay = 5;  // seconds

    void Kill() { Object()->Destroy(); }

    void OnCreated() override;
};

class GameSpriteFader : public Component {
public:
    List<Ref<engine::SpriteRenderer>> renderers;
    List<Ref<engine::TextRenderer>> texts;
    List<Ref<engine::Renderer>> materialRenders;
    float alpha = 0;
    // The alpha last written to the parts. It differs from alpha while a value set directly in
    // that field is still to be applied.
    float lastSetFadeValue = 0;

    void SetAlpha(float value);
    void SetAlpha();
};

class MuzzleFlash : public Component {
public:
    Ref<MaterialAlphaFade> _alphaFade;

    void Flash();
    void Hide();
};

class SparkController : public Component {
public:
    void OnParticleCollision(Ptr<SceneObject> particleHolderObject) {}
};

// A short effect that ends by itself.
class QuickParticle : public Component {
public:
    using Type = QuickParticleType;

    Ref<ParticleSystem> assignedParticle;
    int id = 0;
    float lifetime = 1.5f;  // seconds

    // One size makes a square: 3 sets a shape of 3 by 1 by 3.
    void OnSetSize(float size) { OnSetSize(size, size); }
    void OnSetSize(float x, float z);

    void OnFirstFrame() override;
};

class AnimatorEvents : public Component {
public:
    EventList eventToInvoke;

    void OnAnimationTriggerred() { eventToInvoke.Run(); }
    void DoCameraShakeForTutorialIntro();
};

// Hangs skinned models on the skeleton of another.
class BoneTransferer : public Component {
public:
    Ref<engine::SkinnedRenderer> source;
    List<Ref<engine::SkinnedRenderer>> targets;

    void Copy() { Copy(source, targets); }
    // Static, so it can join models without a component. It rewrites the bone lists of targets and
    // leaves other as it is.
    static void Copy(Ptr<engine::SkinnedRenderer> other, const List<Ref<engine::SkinnedRenderer>>& targets);
};

class TrailRotator : public Component {
public:
    void OnFrame() override;
};

class AutoRotate : public Component {
public:
    Vector3 axis{0, 1, 0};
    float Speed = -50;  // degrees a second

    void OnFrame() override;
};

// Effects that come with a state of a unit, and what carries them.
struct UnitsStateVfx {
    std::string StateName;
    // Samples that are copied onto the unit; the copies are kept in BuildingVfx.
    List<Ref<SceneObject>> EffectToAdd;
    // How long the copies stay after the building's effect has ended or contact is lost.
    float EffectDuration = 0;  // seconds
};
struct BuildingVfx {
    Shared<UnitsStateVfx> vfx;
    Ref<SceneObject> building;
    // This entry owns the copies: they are destroyed before it leaves the unit's list.
    List<Ref<SceneObject>> instantiatedVfx;
};
struct GroundImpactVfx {
    std::string ImpactName;
    List<Ref<SceneObject>> GroundEffectToAdd;
    List<Ref<SceneObject>> HitEffectsToAdd;
    List<Ref<SceneObject>> ProjectileTrailsToAdd;
    float EffectDuration = 0;
    float BulletActivationDelay = 0.2f;
};

class TestSplineModifications : public Component {};
