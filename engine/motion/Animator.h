#pragma once
#include "base/Base.h"
#include "engine/content/DataAsset.h"
#include "engine/motion/Timeline.h"

namespace engine {
// From one state to another when all conditions hold: "State = 1", "Speed > 0.5", "Shoot" (a trigger or a true bool),
// "!Busy".
struct AnimationTransition {
    std::string to;
    List<std::string> when;
    float after = -1;    // not before this part of the state has run; without conditions: then
    float blend = 0.1f;  // seconds
};

struct AnimationState {
    std::string name;
    std::string clip;  // a clip of the controller, or an asset; empty: the one named like the state
    float speed = 1;
    std::string speedParameter;  // multiplies the speed
    List<AnimationTransition> next;
};

struct AnimationLayer {
    std::string name;
    float weight = 1;
    std::string start;  // the first state when empty
    List<AnimationState> states;
    List<AnimationTransition> any;  // from every state
};

// States, parameters and transitions of a figure, as text below content/animations/:
//
//     { "type": "AnimationController",
//       "parameters": { "State": 0, "WalkCycleTime": 1.0, "IgnoreReload": false, "Shoot": "trigger" },
//       "layers": [ { "states": [ { "name": "Idle", "next": [ { "to": "Run", "when": ["State = 1"] } ] }, … ] } ],
//       "clips": [ { "name": "Idle", "length": 2, "loop": true, "moves": […], "events": […] } ] }
struct AnimationGraph;
class AnimationController : public DataAsset {
public:
    Ref<AnimationController> like;  // has all that this one doesn't say itself
    Json parameters;
    List<AnimationLayer> layers;
    Json clips;

    Ptr<AnimationClip> FindClip(const std::string& name);  // one of its own, or an asset; null when there is none
    void Changed() { graph_.reset(); }                     // after changing states or transitions by code

private:
    friend class Animator;
    void OnLoaded() override;
    void OnDestroyed() override;
    const AnimationGraph& Graph();
    Map<std::string, Ref<AnimationClip>> made_;
    std::shared_ptr<AnimationGraph> graph_;  // made ready when first needed
};

// Drives a figure by parameters. An unknown parameter or state is a log line and nothing else; a trigger stays set
// until a transition uses it; a disabled animator keeps its parameters.
class Animator : public Component {
public:
    Ref<AnimationController> controller;
    float speed = 1;  // 0: only Play and Advance move it
    bool unscaled = false;
    EventList ended;  // a clip that doesn't loop reached its end

    static constexpr float FromStart = -INFINITY;
    static int Hash(std::string_view name);  // of a parameter or state, never 0

    bool HasController() const { return controller != nullptr; }
    void SetController(Ptr<AnimationController> other);

    // ---- Parameters, by name or hash
    void SetInt(std::string_view name, int value) { Set(Hash(name), float(value), name); }
    void SetFloat(std::string_view name, float value) { Set(Hash(name), value, name); }
    void SetBool(std::string_view name, bool value) { Set(Hash(name), value, name); }
    void SetTrigger(std::string_view name) { Set(Hash(name), 1, name); }
    void SetInt(int hash, int value) { Set(hash, float(value)); }
    void SetFloat(int hash, float value) { Set(hash, value); }
    void SetBool(int hash, bool value) { Set(hash, value); }
    void SetTrigger(int hash) { Set(hash, 1); }
    int GetInt(std::string_view name) const { return ToInt(GetFloat(Hash(name))); }
    float GetFloat(std::string_view name) const { return GetFloat(Hash(name)); }
    bool GetBool(std::string_view name) const { return GetFloat(Hash(name)) != 0; }  // also: is the trigger set?
    float GetFloat(int hash) const;

    // ---- States. Layer -1: every layer that has the state.
    void Play(std::string_view state, int layer = -1, float normalizedTime = FromStart);
    void Play(int hash, int layer = -1, float normalizedTime = FromStart);
    // Back to the first states, all parameters to their defaults.
    void Rebind();

    struct Current {
        std::string name;
        int hash = 0;
        float length = 0;          // seconds, at the state's speed
        float normalizedTime = 0;  // whole numbers count the loops
        bool loop = false;
        bool Is(std::string_view state) const { return name == state; }
    };
    Current State(int layer = 0) const;  // an empty one without a controller
    bool IsBlending(int layer = 0) const;

    // ---- What the hands reach for; kept and readable, figures without hands ignore it
    struct Hand {
        Ref<SceneObject> target;
        float positionWeight = 0, rotationWeight = 0;
    };
    Hand leftHand, rightHand;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void Advance(float seconds);  // by hand; the frame loop does it for the enabled ones

private:
    struct Layer {
        int state = -1;
        float time = 0;     // seconds inside the state's clip, loops counted
        bool fresh = true;  // the events at time 0 are still to come
        bool over = false;
        int from = -1;  // blending out of this one
        float fromTime = 0, blend = 0, blended = 0;
        float weight = 1;
    };
    void Set(int hash, float value, std::string_view name = {});
    bool Ready();  // false without a controller
    void Enter(Layer& layer, int state, float blend, float time = 0);
    void AdvanceLayer(int index, float seconds);
    bool TakeTransition(int index);
    bool Enter(int hash, int layer, float blend, float normalizedTime, std::string_view name);

    std::vector<float> values_;  // of the parameters, in the controller's order
    std::vector<Layer> layers_;
    Ref<AnimationController> ready_;  // whose parameters and states these are
};
}  // namespace engine
